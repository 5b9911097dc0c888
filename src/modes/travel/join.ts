import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TravelModule } from './TravelModule';
import { TreasureModule } from './TreasureModule';

export function join() {
  UIManager.register(UIEnum.TRAVEL, TravelModule);
  UIManager.register(UIEnum.TREASURE, TreasureModule);
}
