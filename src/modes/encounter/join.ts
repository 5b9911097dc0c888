/*
 * Starts the encounter proxy's listening and registers the encounter screen under its UIEnum name.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { EncountModule } from './EncountModule';
import { EncountProxy } from './EncountProxy';

export function join() {
  EncountProxy.instance.init();
  UIManager.register(UIEnum.ENCOUNTER, EncountModule);
}
