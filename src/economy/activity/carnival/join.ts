import { UIEnum } from '../../../core/screens/UIEnum';
import { UIManager } from '../../../core/screens/UIManager';
import { HappSevenModule } from './HappSevenModule';

export function join() {
  UIManager.register(UIEnum.HAPPY_SEVEN, HappSevenModule);
}
