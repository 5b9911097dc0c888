import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TowerModule } from './TowerModule';

export function join() {
  UIManager.register(UIEnum.TOWER, TowerModule);
}
