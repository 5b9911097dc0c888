import '../../helpers/display';
import { beforeEach, expect, test, vi } from 'vitest';
import { addDotCheck } from '../../../src/account/player/dotChecks';
import { moments, neighbours } from '../../../src/account/player/neighbours';
import { TaskModel } from '../../../src/account/player/TaskModel';
import { UserModel } from '../../../src/account/player/UserModel';
import { AttraddBaseVo, FunctionOpenVo, GameConfigVo } from '../../../src/config/player';
import { GuideVo, TaskVo } from '../../../src/config/tasks';
import { EventEnum } from '../../../src/core/EventEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { MessageManager } from '../../../src/core/MessageManager';
import { TipManager } from '../../../src/core/prompts/TipManager';
import type { UIBase } from '../../../src/core/screens/UIBase';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import {
  Rspd10700,
  Rspd10701,
  Rspd10702,
  Rspd10703,
  Rspd10705,
  Rspd11801,
  Rspd11802,
  Rspd11803,
  Rspd11804,
  StruckMoney,
} from '../../../src/protocol/player';
import { idList, StruckReward } from '../../../src/protocol/records';
import { MapTypeEnum } from '../../../src/protocol/scene';
import { Rspd11200, StruckTaskInfo } from '../../../src/protocol/tasks';
import { enter, hear, holds, sent } from '../../helpers/playing';

const model = UserModel.instance;
const show = vi.spyOn(UIManager, 'show').mockImplementation(() => {});
const data = vi.spyOn(UIManager, 'flushdata').mockImplementation(() => {});
const toast = vi.spyOn(TipManager.install, 'showPrompt').mockImplementation(() => {});

holds(GameConfigVo, new GameConfigVo({ free_vip1: 10, free_vip2: 22, free_vip3: 35 }));
holds(AttraddBaseVo, new AttraddBaseVo({ lv: 1, exp: 200 }));
holds(
  FunctionOpenVo,
  new FunctionOpenVo({ id: 2, sub: 1, module: UIEnum.ROLE }),
  new FunctionOpenVo({ id: 2, sub: 8, module: UIEnum.LINGBAO }),
  new FunctionOpenVo({ id: 3, sub: 1, module: UIEnum.FREE_VIP }),
  new FunctionOpenVo({ id: 4, sub: 1, module: UIEnum.BA_MEN, conditionType: 1, condition: ['33'] }),
);
holds(TaskVo, new TaskVo({ id: 1075, guide: 7 }), new TaskVo({ id: 1076, guide: 8 }));
holds(GuideVo, new GuideVo({ id: 7 }), new GuideVo({ id: 8 }));

const earn = (type: number, value: number) =>
  hear(new Rspd10700({ moneylist: [new StruckMoney({ type, value })] }));

beforeEach(() => {
  vi.clearAllMocks();
  sent.length = 0;
  for (const name of Object.keys(neighbours)) delete neighbours[name as keyof typeof neighbours];
});

test('what comes before the player record waits for it, unless the record tells the same', () => {
  const jump = vi.spyOn(UIManager, 'jumpPage').mockImplementation(() => {});
  earn(0, 5);
  for (const reply of [Rspd10701, Rspd10702, Rspd10703, Rspd10705, Rspd11801, Rspd11802, Rspd11803])
    hear(new reply());
  expect([model.userData, sent, jump.mock.calls]).toEqual([undefined, [], []]);
  enter({ coin: 7, lv: 3 });
  expect([model.userData?.coin, model.userData?.lv]).toEqual([7, 3]);
  expect(jump).toHaveBeenCalledExactlyOnceWith(UIEnum.EARNING, 1);
});

test('bars, first requests and then those of features follow the record, each time', () => {
  const log = (what: number) => () => sent.push(what);
  MessageManager.on(EventEnum.USER_DATA_COMPLETED, sent, log(1));
  moments.asked.push(log(3));
  const first = [1, 11200, 13100, 10004, 11803, 14800, 10008, 10003, 3];
  enter();
  enter();
  expect(sent).toEqual([...first, ...first]);
  expect(GameConfig.roleID).toBe('12345');
  moments.newDay.push(log(4));
  sent.length = 0;
  hear(new Rspd11804());
  expect(sent).toEqual([11803, 11200, 4]);
});

test.each([
  ['a clock that lags', -1, 0],
  ['a clock that is past it', 2, 2],
  ['a clock of the next time zone', -3600, -3600],
])('the new day finds %s past midnight', (_, before, after) => {
  const midnight = new Date(2026, 11, 27).getTime() / 1000;
  const seen: number[] = [];
  const look = () => seen.push(GameConfig.severTime - midnight);
  enter();
  GameConfig.setSeverTime(midnight + before);
  MessageManager.on(EventEnum.NEW_DAY, seen, look);
  hear(new Rspd11804());
  MessageManager.off(EventEnum.NEW_DAY, seen, look);
  expect(seen).toEqual([after]);
});

test('heroes are looked at again once the coin has moved by more than 50 000', () => {
  const seen: number[] = [];
  addDotCheck(UIEnum.GENERAL_TRAIN, () => seen.push(model.userData!.coin));
  enter({ coin: 1_000_000 });
  for (const coin of [50_000, 50_001, 100_001, 100_002]) earn(0, coin);
  expect(seen).toEqual([50_001, 100_002]);
});

test.each([
  [50, 0.25],
  [500, 1],
  [-5, 0],
])('%i experience fill the bar of 200 by %f', (exp, share) => {
  enter({ exp });
  expect(model.levelShare).toBe(share);
});

test('a level without a limit has an empty bar', () => {
  enter({ lv: 99, exp: 5 });
  expect(model.levelShare).toBe(0);
});

test('levels bring a talisman, a free VIP and the eight gates to notice', () => {
  const lit = (name: string, tab: number) => model.getReddotStatusBySub(name, tab);
  const rise = (lv: number) => hear(new Rspd10701({ lv }));
  neighbours.vip = { hasFreeVipEffect: false };
  neighbours.world = { map: { type: MapTypeEnum.ASSIST } };
  enter({ lv: 8 });
  rise(9);
  expect([lit(UIEnum.LINGBAO, 8), lit(UIEnum.FREE_VIP, 1), show.mock.calls]).toEqual([false, false, []]);
  rise(10);
  rise(11);
  expect([lit(UIEnum.LINGBAO, 8), lit(UIEnum.FREE_VIP, 1)]).toEqual([true, true]);
  expect([neighbours.vip.hasFreeVipEffect, show.mock.calls]).toEqual([true, [[UIEnum.FREE_VIP]]]);
  // The next gift is marked when its level is reached.
  model.userData!.vip = 1;
  model.updateReddotStatus(UIEnum.FREE_VIP, 1, 0);
  expect([21, 22].map((lv) => [rise(lv), lit(UIEnum.FREE_VIP, 1)][1])).toEqual([false, true]);
  // A leap also passes the levels between.
  rise(34);
  expect(lit(UIEnum.BA_MEN, 1)).toBe(true);
});

test('more power is shown with how much it is, except over the panel that shows it itself', () => {
  enter({ power: 100 });
  hear(new Rspd10702({ power: 150 }));
  expect(data).toHaveBeenCalledWith(UIEnum.POWER_UP, expect.objectContaining({ power: 150, addpower: 50 }));
  data.mockClear();
  vi.spyOn(UIManager, 'isShow').mockReturnValueOnce(true);
  hear(new Rspd10702({ power: 160 }));
  expect([model.userData?.power, data.mock.calls]).toEqual([160, []]);
});

test('power that summoned heroes bring is told when they have been seen', () => {
  enter({ power: 100 });
  const shown = vi.spyOn(UIManager, 'isShow').mockImplementation((name) => name === UIEnum.RECRUIT);
  hear(new Rspd10702({ power: 150, att: '30', causelist: idList([11]) }));
  hear(new Rspd10702({ power: 170, att: '12', causelist: idList([21]) }));
  expect(data).not.toHaveBeenCalled();
  shown.mockReturnValue(false);
  MessageManager.event(EventEnum.HIDE, { name: UIEnum.RECRUIT } as UIBase);
  const sum = { power: 170, addpower: 70, att: '42', causelist: idList([11, 21]) };
  expect(data.mock.calls).toEqual([[UIEnum.POWER_UP, expect.objectContaining(sum)]]);
  shown.mockRestore();
});

test('what fights by themselves bring is told on the quiet map only, and changes no money', () => {
  enter({ coin: 7 });
  const told = () => {
    toast.mockClear();
    hear(new Rspd10703({ moneylist: [new StruckMoney({ type: 0, value: 60 })] }));
    return toast.mock.calls.length;
  };
  expect(told()).toBe(1);
  neighbours.world = { map: { type: MapTypeEnum.BATTLE } };
  expect([told(), model.userData?.coin]).toEqual([0, 7]);
});

test('gained things are shown where the server says; heroes have a screen of their own', () => {
  enter();
  const [hero, item] = [1, 3].map((type) => new StruckReward({ type, id: 12200, num: 1 }));
  const gain = (code: number) => hear(new Rspd11801({ goods: [hero, item], code }));
  const addGeneral = vi.fn();
  gain(0);
  neighbours.recruit = { addGeneral };
  neighbours.battle = { reward: [] };
  for (const code of [0, 1, 2, 3]) gain(code);
  expect(toast.mock.calls).toEqual([[[hero, item]], [[item]]]);
  expect(addGeneral.mock.calls).toEqual([[[hero], 6]]);
  expect(data.mock.calls).toEqual([[UIEnum.GAINREWARD, [[hero, item]]]]);
  expect(neighbours.battle.reward).toEqual([hero, item]);
});

test('the first charge is offered at its task, but not on entering, when it was taken, or without payment', () => {
  const tell = (TaskId: number, TaskState = 0) =>
    hear(new Rspd11200({ task_info: [new StruckTaskInfo({ TaskId, TaskState, TaskThread: 1 })] }));
  const initGuideView = vi.fn();
  neighbours.guide = { initGuideView, challenged() {}, beginAnew() {} };
  neighbours.packs = { info: { 1: 0 } };
  enter();
  tell(1075);
  expect(show).not.toHaveBeenCalled();
  GameConfig.argsformat.closePay = true;
  tell(1075);
  expect(show).not.toHaveBeenCalled();
  GameConfig.argsformat.closePay = false;
  tell(1075);
  tell(1075, 1);
  neighbours.packs = { info: { 1: 2 } };
  tell(1075);
  expect(show.mock.calls).toEqual([[UIEnum.FIRST_CHARGE]]);
  tell(1076);
  expect(
    initGuideView.mock.calls.map(([step]) => step.id),
    'a new task begins its guide',
  ).toEqual([7, 8]);
  expect(TaskModel.instance.task.size, 'no daily task, no points').toBe(0);
});

test.each<[look: [id: number, type: number, sex: number], pictures: number]>([
  [[0, 1, 2], 201],
  [[5, 1, 2], 501],
  [[200, 1, 1], 20_001],
  [[250, 1, 1], 150],
  [[251, 1, 1], 101],
  [[7, 0, 2], 201],
  [[0, 3, 1], 900],
  [[250, 3, 1], 50],
  [[6, 2, 1], 61],
  [[3, 4, 1], 30],
])('look %j has the pictures %i', (look, pictures) => {
  neighbours.fashions = { fashionDatas: new Map([[250, { resources: 50 }]]), headPath: () => '' };
  neighbours.titles = { titleDatas: new Map([[3, { resources: 30 }]]) };
  neighbours.mounts = { getMountVo: (level) => ({ res_id: 900 + level }) };
  neighbours.wings = { getWingVo: (rank, star) => ({ res_id: rank * 10 + star }) };
  expect(model.getUserSkin(...look)).toBe(pictures);
});

test('a rename reaches the record and the figure', () => {
  const my = { struck: { nickname: '', skin: 31, wing_stage: 30, month_state: 0 }, updateName: vi.fn() };
  neighbours.world = { my: { ...my, levelEffect() {} } };
  enter();
  hear(new Rspd10705({ name: '山外客' }));
  expect([model.userData?.nickname, my.struck.nickname, my.updateName.mock.calls.length]).toEqual([
    '山外客',
    '山外客',
    1,
  ]);
  expect([1, 2, 3, 4].map((pos) => model.getFashionIdByPos(pos))).toEqual([31, 0, 0, 0]);
});
