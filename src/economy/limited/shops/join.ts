import { UIEnum } from '../../../core/screens/UIEnum';
import { UIManager } from '../../../core/screens/UIManager';
import {
  dayOfferTab,
  goldKeyTab,
  soulBoxTab,
  superExchangeTab,
  valuePackTab,
} from '../../../layouts/actlimitUI/shopPages';
import { Activity } from '../../../protocol/activities';
import { addPage } from '../../activity/activityPages';
import { DailyGoldkeyMediator } from './DailyGoldkeyMediator';
import { DailyOfferMediator } from './DailyOfferMediator';
import { DailySoulboxMediator } from './DailySoulboxMediator';
import { DailySuperEXchangeMediator } from './DailySuperEXchangeMediator';
import { DailyValueMediator } from './DailyValueMediator';
import { SacrificeMediator } from './SacrificeMediator';
import { SilkroadMediator } from './SilkroadMediator';

export function join() {
  addPage(DailySoulboxMediator, soulBoxTab, Activity.SOUL_BOX);
  addPage(DailyGoldkeyMediator, goldKeyTab, Activity.GOLD_KEY);
  addPage(DailySuperEXchangeMediator, superExchangeTab, Activity.SUPER_EXCHANGE);
  addPage(DailyOfferMediator, dayOfferTab, Activity.DAY_OFFER);
  addPage(DailyValueMediator, valuePackTab, Activity.VALUE_PACK);
  UIManager.register(UIEnum.SILKROAD, SilkroadMediator);
  UIManager.register(UIEnum.SACRIFICE, SacrificeMediator);
}
