/*
 * Connects the activities to the rest of the game: replies, the two windows, the red dots and the
 * change of day. Model and proxy are shared instances, so the callbacks left here work on the same
 * state as the windows.
 */
import { addDotCheck } from '../../account/player/dotChecks';
import { moments, neighbours } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Activity } from '../../protocol/activities';
import { ActivityDailyModule } from './ActivityDailyModule';
import { ActivityModel } from './ActivityModel';
import { ActivityModule } from './ActivityModule';
import { ActivityProxy } from './ActivityProxy';

export function join() {
  const model = ActivityModel.instance;
  const proxy = ActivityProxy.instance;
  proxy.init();
  UIManager.register(UIEnum.ACTIVITY, ActivityModule);
  UIManager.register(UIEnum.ACTIVITY_DAILY, ActivityDailyModule);
  neighbours.activities = model;
  addDotCheck(UIEnum.ACTIVITY, () => model.updateNoticeActivity());
  addDotCheck(UIEnum.ACTIVITY_LIMIT, () => model.updatelimitTip());
  addDotCheck(UIEnum.SILKROAD, () => model.updateExchangeTip(Activity.SILK_ROAD));
  addDotCheck(UIEnum.SACRIFICE, () => model.updateExchangeTip(Activity.SACRIFICE));
  // The old day's state is cleared first, and then the running activities are asked for anew.
  moments.newDay.push(
    () => model.clearState(),
    () => proxy.askRunning(),
  );
}
