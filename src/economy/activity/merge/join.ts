import { UIEnum } from '../../../core/screens/UIEnum';
import { UIManager } from '../../../core/screens/UIManager';
import { CombineMoudle } from './CombineMoudle';

export function join() {
  UIManager.register(UIEnum.COMBINE, CombineMoudle);
}
