import { buttonUIUI } from '../../layouts/actdailyUI/buttonUIUI';
import { Activity, ActivityList } from '../../protocol/activities';
import { ActivityWindow } from './ActivityWindow';

/** The window of the activities that are always there. */
export class ActivityDailyModule extends ActivityWindow {
  constructor() {
    super(buttonUIUI, ActivityList.DAILY, [Activity.FUND]);
  }
}
