/*
 * Hooks the material mode into the program: its message handlers first, then its screen module.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MaterialCopyModule } from './MaterialCopyModule';
import { MaterialProxy } from './MaterialProxy';

export function join() {
  MaterialProxy.instance.init();
  UIManager.register(UIEnum.MATERIAL, MaterialCopyModule);
}
