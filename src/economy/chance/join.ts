import { EventEnum } from '../../core/EventEnum';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { hallTab, huntTab } from '../../layouts/actdailyUI/drawPages';
import { diceTab, goldScratchTab, peachTab, scratchTab, wheelTab } from '../../layouts/actlimitUI/gamePages';
import { Activity } from '../../protocol/activities';
import * as wire from '../../protocol/chance';
import { ActivityProxy } from '../activity/ActivityProxy';
import { addPage } from '../activity/activityPages';
import { DailyGameMediator } from './DailyGameMediator';
import { DailyTreaMediator } from './DailyTreaMediator';
import { LimitPearchMediator } from './LimitPearchMediator';
import { LimitRichestMediator } from './LimitRichestMediator';
import { LimitScratchMediator } from './LimitScratchMediator';
import { LimitTurntableMediator } from './LimitTurntableMediator';
import { tellLeftDraws } from './leftDraws';
import { OneMuchMediator } from './OneMuchMediator';

declare module '../../core/EventEnum' {
  interface EventArgs {
    RICHEST_INFO: [wire.Rspd14308];
    RICHEST_RESULT: [wire.Rspd14309];
    TREA_RESULT: [wire.Rspd14311];
    TURNTABLE_RESULT: [wire.Rspd14312];
    SCRATCH_INFO: [wire.Rspd14313];
    SCRATCH_RESULT: [wire.Rspd14314];
    SCRATCH_BUY_SUCESS: [wire.Rspd14331];
    ONE_MUCH_INFO_UPDATE: [wire.Rspd14328];
    ONE_MUCH_REWARD_UPDATE: [wire.Rspd14329];
  }
}

export function join() {
  const proxy = ActivityProxy.instance;
  proxy.relay(wire.Rspd14308, EventEnum.RICHEST_INFO);
  proxy.relay(wire.Rspd14309, EventEnum.RICHEST_RESULT);
  proxy.relay(wire.Rspd14311, EventEnum.TREA_RESULT);
  proxy.relay(wire.Rspd14312, EventEnum.TURNTABLE_RESULT);
  proxy.relay(wire.Rspd14313, EventEnum.SCRATCH_INFO);
  proxy.relay(wire.Rspd14314, EventEnum.SCRATCH_RESULT);
  proxy.relay(wire.Rspd14328, EventEnum.ONE_MUCH_INFO_UPDATE);
  proxy.relay(wire.Rspd14329, EventEnum.ONE_MUCH_REWARD_UPDATE);
  proxy.relay(wire.Rspd14331, EventEnum.SCRATCH_BUY_SUCESS);

  tellLeftDraws();

  addPage(DailyTreaMediator, huntTab, Activity.HUNT);
  addPage(DailyGameMediator, hallTab, Activity.GAME_HALL);
  addPage(LimitTurntableMediator, wheelTab, Activity.WHEEL);
  addPage(LimitRichestMediator, diceTab, Activity.DICE);
  addPage(LimitScratchMediator, scratchTab, Activity.SCRATCH);
  addPage(LimitScratchMediator, goldScratchTab, Activity.SCRATCH_2);
  addPage(LimitPearchMediator, peachTab, Activity.PEACHES);
  UIManager.register(UIEnum.ONEMUCH, OneMuchMediator);
}
