/*
 * Connects the tower's reply handlers, then registers its screen under UIEnum.TOWER.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TowerModule } from './TowerModule';
import { TowerProxy } from './TowerProxy';

export function join() {
  TowerProxy.instance.init();
  UIManager.register(UIEnum.TOWER, TowerModule);
}
