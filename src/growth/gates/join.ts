import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { EightModule } from './EightModule';
import { EightProxy } from './EightProxy';

export function join() {
  EightProxy.instance.init();
  UIManager.register(UIEnum.BA_MEN, EightModule);
}
