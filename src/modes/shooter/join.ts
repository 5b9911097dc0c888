import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { FpsModule } from './FpsModule';
import { FpsProxy } from './FpsProxy';

export function join() {
  FpsProxy.install.init();
  UIManager.register(UIEnum.FPS, FpsModule);
}
