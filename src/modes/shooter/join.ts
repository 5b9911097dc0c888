import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { FpsModule } from './FpsModule';

export function join() {
  UIManager.register(UIEnum.FPS, FpsModule);
}
