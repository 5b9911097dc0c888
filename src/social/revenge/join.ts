import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RevengeModule } from './RevengeModule';

export function join() {
  UIManager.register(UIEnum.REVENGE, RevengeModule);
}
