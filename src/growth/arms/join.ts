import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ArmsModule } from './ArmsModule';
import { ArmsProxy } from './ArmsProxy';

export function join() {
  ArmsProxy.instance.init();
  UIManager.register(UIEnum.ARMS, ArmsModule);
}
