import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MuchGodModule } from './MuchGodModule';

export function join() {
  UIManager.register(UIEnum.MUCH_GOD, MuchGodModule);
}
