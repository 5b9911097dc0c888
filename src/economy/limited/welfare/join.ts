import { UIEnum } from '../../../core/screens/UIEnum';
import { UIManager } from '../../../core/screens/UIManager';
import { dayTopUpTab, tenDrawsTab, totalTopUpTab } from '../../../layouts/actlimitUI/welfarePages';
import { Activity } from '../../../protocol/activities';
import { addPage } from '../../activity/activityPages';
import { DailyCostgift } from './DailyCostgift';
import { DailyDayRechargeMediator } from './DailyDayRechargeMediator';
import { DailyTengetMediator } from './DailyTengetMediator';
import { DailyTotalRechargeMediator } from './DailyTotalRechargeMediator';

export function join() {
  const { DAY_TOP_UP, DAY_TOP_UP_2, TOTAL_TOP_UP, WEEK_TOP_UP, CYCLE_TOP_UP, TEN_DRAWS } = Activity;
  addPage(DailyDayRechargeMediator, dayTopUpTab, DAY_TOP_UP, DAY_TOP_UP_2);
  addPage(DailyTotalRechargeMediator, totalTopUpTab, TOTAL_TOP_UP, WEEK_TOP_UP, CYCLE_TOP_UP);
  addPage(DailyTengetMediator, tenDrawsTab, TEN_DRAWS);
  UIManager.register(UIEnum.COSTGIFT, DailyCostgift);
}
