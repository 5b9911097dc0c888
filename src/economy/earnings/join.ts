import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { EarningModule } from './EarningModule';

export function join() {
  UIManager.register(UIEnum.EARNING, EarningModule);
}
