import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { EightModule } from './EightModule';

export function join() {
  UIManager.register(UIEnum.BA_MEN, EightModule);
}
