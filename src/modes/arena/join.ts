import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ArenaModule } from './ArenaModule';

export function join() {
  UIManager.register(UIEnum.ARENA, ArenaModule);
}
