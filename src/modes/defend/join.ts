/*
 * Wires the defend mode into the game: the proxy starts to hear replies, and two screens are
 * registered under their UIEnum names.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { DefendCopyMediator } from './DefendCopyMediator';
import { DefendModule } from './DefendModule';
import { DefendProxy } from './DefendProxy';

export function join() {
  DefendProxy.instance.init();
  UIManager.register(UIEnum.DEFEND, DefendModule);
  UIManager.register(UIEnum.DEFEND_COPY, DefendCopyMediator);
}
