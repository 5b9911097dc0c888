import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MuchGodModule } from './MuchGodModule';
import { MuchGodProxy } from './MuchGodProxy';

export function join() {
  MuchGodProxy.instance.init();
  UIManager.register(UIEnum.MUCH_GOD, MuchGodModule);
}
