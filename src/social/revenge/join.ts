import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RevengeModule } from './RevengeModule';
import { RevengeProxy } from './RevengeProxy';

export function join() {
  RevengeProxy.instance.init();
  UIManager.register(UIEnum.REVENGE, RevengeModule);
}
