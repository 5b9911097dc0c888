import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { EncountModule } from './EncountModule';

export function join() {
  UIManager.register(UIEnum.ENCOUNTER, EncountModule);
}
