/*
 * Makes the arena reachable: its replies get their handlers and its screen is registered.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ArenaModule } from './ArenaModule';
import { ArenaProxy } from './ArenaProxy';

export function join() {
  ArenaProxy.instance.init();
  UIManager.register(UIEnum.ARENA, ArenaModule);
}
