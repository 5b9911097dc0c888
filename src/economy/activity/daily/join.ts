/*
 * Ties each daily activity to the page class that shows it and to the layout of its tab, by
 * handing all three to addPage. Nothing is drawn or asked for here.
 */
import * as layouts from '../../../layouts/actdailyUI/claimPages';
import { Activity } from '../../../protocol/activities';
import { addPage } from '../activityPages';
import { DailyExchangeMediator } from './DailyExchangeMediator';
import { DailyGradeMediator } from './DailyGradeMediator';
import { DailyGrowupMediator } from './DailyGrowupMediator';
import { DailyLoginMediator } from './DailyLoginMediator';
import { DailyLvPacjMediator } from './DailyLvPacjMediator';
import { DailyOnlineMediator } from './DailyOnlineMediator';
import { DailySevenSignMediator } from './DailySevenSignMediator';
import { DailySignMediator } from './DailySignMediator';

export function join() {
  addPage(DailySignMediator, layouts.signTab, Activity.SIGN);
  addPage(DailyLoginMediator, layouts.loginsTab, Activity.LOGINS);
  // The same class as for LOGINS. The activity given here is what sets the two apart, since the
  // page ignores replies whose activityid isn't its own _type.
  addPage(DailyLoginMediator, layouts.festivalTab, Activity.FESTIVAL_LOGINS);
  addPage(DailySevenSignMediator, layouts.giftsTab, Activity.LOGIN_GIFTS);
  addPage(DailyOnlineMediator, layouts.onlineTab, Activity.ONLINE);
  addPage(DailyGradeMediator, layouts.levelsTab, Activity.LEVELS);
  addPage(DailyGrowupMediator, layouts.fundTab, Activity.FUND);
  addPage(DailyLvPacjMediator, layouts.packsTab, Activity.LEVEL_PACKS);
  addPage(DailyExchangeMediator, layouts.coinsTab, Activity.COINS);
}
