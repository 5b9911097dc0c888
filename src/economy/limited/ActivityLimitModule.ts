import { buttonUIUI } from '../../layouts/actlimitUI/buttonUIUI';
import { Activity, ActivityList } from '../../protocol/activities';
import { Opening } from '../../protocol/opening';
import { ActivityWindow } from '../activity/ActivityWindow';

const PAID = [Activity.DAY_TOP_UP, Activity.TOTAL_TOP_UP, Activity.SOUL_BOX, Opening.CONTESTS];

/** The window of the activities that take turns, and of a new server's events. */
export class ActivityLimitModule extends ActivityWindow {
  constructor() {
    super(buttonUIUI, ActivityList.LIMITED, PAID);
  }
}
