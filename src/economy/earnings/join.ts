import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { EarningModule } from './EarningModule';
import { EarningProxy } from './EarningProxy';

export function join() {
  EarningProxy.instance.init();
  UIManager.register(UIEnum.EARNING, EarningModule);
}
