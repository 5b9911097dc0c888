import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MaterialCopyModule } from './MaterialCopyModule';

export function join() {
  UIManager.register(UIEnum.MATERIAL, MaterialCopyModule);
}
