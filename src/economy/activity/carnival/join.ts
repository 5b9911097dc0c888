/*
 * Starts listening for the carnival's replies and registers its window, so both work once join has
 * run.
 */
import { UIEnum } from '../../../core/screens/UIEnum';
import { UIManager } from '../../../core/screens/UIManager';
import { HappSevenModule } from './HappSevenModule';
import { HappySevenProxy } from './HappySevenProxy';

export function join() {
  HappySevenProxy.instance.init();
  UIManager.register(UIEnum.HAPPY_SEVEN, HappSevenModule);
}
