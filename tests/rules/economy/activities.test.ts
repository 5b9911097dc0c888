/** The hours of the day's events, their notices, the lists of the windows, and the carnival's rows. */
import '../../helpers/display';
import { expect, it } from 'vitest';
import { OpenState, ServiceConfigVo } from '../../../src/config/activities';
import { HappySevenWelfareVo } from '../../../src/config/carnival';
import { EventEnum } from '../../../src/core/EventEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { MessageManager } from '../../../src/core/MessageManager';
import { ActivityModel } from '../../../src/economy/activity/ActivityModel';
import { ActivityProxy } from '../../../src/economy/activity/ActivityProxy';
import { HappySevenModel } from '../../../src/economy/activity/carnival/HappySevenModel';
import { TimedActivity } from '../../../src/economy/activity/TimedActivity';
import { ActivityLimitModule } from '../../../src/economy/limited/ActivityLimitModule';
import { join } from '../../../src/economy/limited/welfare/join';
import { Rspd14301 } from '../../../src/protocol/activities';
import { Rspd14323 } from '../../../src/protocol/carnival';
import { StruckActivityList, StruckCarnivalRewardList } from '../../../src/protocol/records';
import { enter, hear, holds, setClock } from '../../helpers/playing';

const model = ActivityModel.instance;

const event = (id: number, actid: number, hour: number, more: Partial<TimedActivity> = {}) =>
  new TimedActivity({ id, actid, time: [`${hour}`, '00'], duration: 60, open_type: 1, isPush: 1, ...more });
holds(
  TimedActivity,
  event(1, 1, 0, { open_type: 3, lv_limit: 9 }),
  event(8, 6, 12),
  event(9, 6, 18),
  event(14, 8, 12, { lv_limit: 46 }),
);
enter({ lv: 30 });

it.each([
  { time: [11, 59, 59], id: 8, state: OpenState.COMING },
  { time: [12, 0, 0], id: 8, state: OpenState.RUNNING },
  { time: [13, 0, 0], id: 9, state: OpenState.COMING },
  { time: [18, 30, 0], id: 9, state: OpenState.RUNNING },
  { time: [20, 0, 0], id: 9, state: OpenState.OVER },
])('shows of twins at $time the record $id', ({ time, id, state }) => {
  setClock(2030, 5, 1, ...time);
  expect(model.events.map((one) => one.id)).toEqual([id, 1, 14]);
  expect(model.events.slice(0, 2).map(({ openState }) => openState)).toEqual([state, OpenState.COMING]);
  expect(model.getActivityIng(6)?.id).toBe(state === OpenState.RUNNING ? id : undefined);
});

it('announces a running event of the player’s level until it is looked at, and again the next day', () => {
  setClock(2030, 5, 1, 12, 30);
  const [boss, ...others] = model.updateNoticeActivity();
  expect([boss.id, boss.leftTime, others]).toEqual([8, 1800, []]);
  boss.hasTip = true;
  expect(model.updateNoticeActivity()).toEqual([]);
  model.clearState();
  expect(model.updateNoticeActivity()).toEqual([boss]);
});

it('has replaced the running activities by the time the bars hear of them, and only for their own list', () => {
  const heard: string[] = [];
  for (const name of [
    EventEnum.ACTIVITY_INFO,
    EventEnum.ACTIVITY_BTN_UPDATE,
    EventEnum.ZERO_POINTTIME_UPDATE,
  ])
    MessageManager.on(name, heard, () => heard.push(`${name} ${[...model.limitStateInfo]}`));
  ActivityProxy.instance.init();
  model.limitStateInfo = new Set([23]);
  ActivityProxy.instance.onRspd14301(new Rspd14301({ type: 0, list: [new StruckActivityList({ id: 24 })] }));
  hear(new Rspd14301({ type: 1, list: [new StruckActivityList({ id: 1 })] }));
  expect(heard.slice(0, 3)).toEqual([
    'ZERO_POINTTIME_UPDATE 24',
    'ACTIVITY_BTN_UPDATE 24',
    'ACTIVITY_INFO 24',
  ]);
  expect(heard.slice(3)).toEqual(['ACTIVITY_BTN_UPDATE 24', 'ACTIVITY_INFO 24']);
});

it.each([
  { closePay: false, tabs: [7, 5, 21, 6, 22] },
  { closePay: true, tabs: [7, 21, 22] },
])('lists the tabs $tabs with closePay $closePay', ({ closePay, tabs }) => {
  holds(ServiceConfigVo, ...[7, 5, 21, 6, 22].map((id, sort) => new ServiceConfigVo({ id, sort })));
  join();
  GameConfig.argsformat.closePay = closePay;
  const entries = [5, 6, 7, 21, 22, 99].map((id) => new StruckActivityList({ id, type: 2 }));
  expect(new ActivityLimitModule().getList(entries).map(({ id }) => id)).toEqual(tabs);
});

it.each([
  { closePay: false, told: [2, 1, 1], states: { 1: 2, 2: 1, 4: 1 } },
  { closePay: false, told: [1], states: { 1: 1, 2: 0, 4: 0 } },
  { closePay: true, told: [2, 1, 0], states: { 1: 2, 4: 1 } },
])('pairs the entries $told with the carnival’s rows in their order, closePay $closePay', (want) => {
  const rows = [{ num: 4 }, { num: 3, condition: 6, partid: 1 }, { num: 2, condition: 6 }, { num: 1 }];
  holds(HappySevenWelfareVo, ...rows.map((row) => new HappySevenWelfareVo({ day: 1, ...row })));
  GameConfig.argsformat.closePay = want.closePay;
  const list1 = want.told.map((state) => new StruckCarnivalRewardList({ state }));
  HappySevenModel.instance.updateDayInfo(new Rspd14323({ day: 1, list1, list2: list1 }));
  const held = HappySevenModel.instance.getWelfareDatasByDay(1);
  expect(Object.fromEntries(held.map(({ num, state }) => [num, state]))).toEqual(want.states);
});
