import { moments } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RedPackageProxy } from './RedPackageProxy';
import { RedpackageModule } from './RedpackageModule';

export function join() {
  moments.entered.push(() => RedPackageProxy.instance);
  UIManager.register(UIEnum.RED_PACKAGE, RedpackageModule);
}
