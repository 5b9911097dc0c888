import { EventEnum } from '../../../core/EventEnum';
import { contestsTab, levelRushTab, wealthGodTab } from '../../../layouts/actlimitUI/openingPages';
import { Opening, Rspd14320, Rspd14321, Rspd14322 } from '../../../protocol/opening';
import { ActivityProxy } from '../../activity/ActivityProxy';
import { addOpeningPage } from '../../activity/activityPages';
import { DailyTimelevelMediator } from './DailyTimelevelMediator';
import { DailyWealthMediator } from './DailyWealthMediator';
import { LimitContestMediator } from './LimitContestMediator';

declare module '../../../core/EventEnum' {
  interface EventArgs {
    OPEN_RANK_INFO: [Rspd14320];
    LEVELING_INFO: [Rspd14321];
    WEALTH_INFO: [Rspd14322];
  }
}

export function join() {
  const proxy = ActivityProxy.instance;
  proxy.relay(Rspd14320, EventEnum.OPEN_RANK_INFO);
  proxy.relay(Rspd14321, EventEnum.LEVELING_INFO);
  proxy.relay(Rspd14322, EventEnum.WEALTH_INFO);
  addOpeningPage(LimitContestMediator, contestsTab, Opening.CONTESTS);
  addOpeningPage(DailyTimelevelMediator, levelRushTab, Opening.LEVEL_RUSH);
  addOpeningPage(DailyWealthMediator, wealthGodTab, Opening.WEALTH_GOD);
}
