/*
 * Connects the travel replies before registering the two screens, travel and treasure, which send
 * their requests through the same proxy.
 */
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TravelModule } from './TravelModule';
import { TravelProxy } from './TravelProxy';
import { TreasureModule } from './TreasureModule';

export function join() {
  TravelProxy.instance.init();
  UIManager.register(UIEnum.TRAVEL, TravelModule);
  UIManager.register(UIEnum.TREASURE, TreasureModule);
}
