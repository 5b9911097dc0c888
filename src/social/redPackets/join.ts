/*
 * Starts the red packet proxy's listening, then registers `RedpackageModule` as the red packet
 * screen.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RedPackageProxy } from './RedPackageProxy';
import { RedpackageModule } from './RedpackageModule';

export function join() {
  RedPackageProxy.instance.init();
  UIManager.register(UIEnum.RED_PACKAGE, RedpackageModule);
}
