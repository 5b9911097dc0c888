import { moments } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ArmsModule } from './ArmsModule';
import { ArmsProxy } from './ArmsProxy';

export function join() {
  UIManager.register(UIEnum.ARMS, ArmsModule);
  // A payment may be confirmed at any time.
  moments.entered.push(() => ArmsProxy.instance);
}
