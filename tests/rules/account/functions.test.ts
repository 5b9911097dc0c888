import { StruckTaskInfo } from '../../../src/protocol/tasks';
import '../../helpers/display';
import { beforeEach, expect, test, vi } from 'vitest';
import { TaskModel } from '../../../src/account/player/TaskModel';
import { UserModel } from '../../../src/account/player/UserModel';
import { FunctionOpenVo } from '../../../src/config/player';
import { TaskVo } from '../../../src/config/tasks';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { Rspd13100 } from '../../../src/protocol/city';
import { StruckGoodsAddInfo } from '../../../src/protocol/records';
import { enter, hear, holds, seconds, setClock } from '../../helpers/playing';

const model = UserModel.instance;
const tip = vi.spyOn(TipManager.install, 'showTip').mockImplementation(() => {});

const vo = (id: number, sub: number, module: string, conditionType = 0, condition = '', pos = 0) =>
  new FunctionOpenVo({
    id,
    sub,
    module,
    conditionType,
    condition: condition.split('-'),
    pos,
    btn: `btn_${id}`,
  });

holds(TaskVo, new TaskVo({ id: 1066, task: '给英雄穿上装备', nextId: 1067 }));
/** A function for each kind of condition, by its id; then those that show how the table is ordered. */
holds(
  FunctionOpenVo,
  vo(1, 1, UIEnum.BAG, 1, '20'),
  vo(2, 1, UIEnum.SEARCH, 2, '20'),
  vo(3, 1, UIEnum.HAPPY_SEVEN, 3, '1-7-20'),
  vo(4, 1, UIEnum.VIP, 4, '20'),
  vo(5, 1, UIEnum.COMBINE, 5, '2026-3-1-2026-3-31'),
  vo(6, 1, UIEnum.FORGE, 6, '1067'),
  vo(7, 1, UIEnum.SILKROAD, 7, '1-3-20'),
  vo(8, 1, UIEnum.MAIL, 99),
  vo(9, 2, UIEnum.WING, 1, '28'),
  vo(9, 3, UIEnum.WING, 1, '37'),
  vo(10, 2, UIEnum.ACTIVITY_DAILY, 0, '', 210),
  vo(10, 18, UIEnum.ACTIVITY_DAILY, 0, '', 205),
  vo(10, 1, UIEnum.ACTIVITY_DAILY, 0, '', 210),
  vo(32, 1, UIEnum.COSTGIFT, 0, '', 205),
  vo(36, 1, UIEnum.COSTGIFT, 0, '', 201),
);

beforeEach(() => {
  tip.mockClear();
  model.reddotDic.clear();
  TaskModel.instance.mainTask = undefined;
  enter({ lv: 20 });
  model.openTime = seconds(2026, 3, 1, 12);
  setClock(2026, 3, 31, 23, 59, 59);
});

const build = () => hear(new Rspd13100({ build_info: [new StruckGoodsAddInfo({ pos: 2, add_module: 1 })] }));
const take = (TaskId: number) => {
  TaskModel.instance.mainTask = new StruckTaskInfo({ TaskId });
};
const level = (lv: number) => enter({ lv });

test.each<[name: string, id: number, isOpen: boolean, told: number | undefined, before?: () => void]>([
  ['a level that is reached', 1, true, undefined],
  ['a level that is not', 1, false, 86, () => level(19)],
  ['a building of a level that is not reached', 2, false, 86, () => level(19)],
  ['a building that does not stand', 2, false, 84],
  ['a building that stands', 2, true, undefined, build],
  ['the last of the first days', 3, true, undefined, () => setClock(2026, 3, 7, 23, 59, 59)],
  ['the day after them', 3, false, undefined, () => setClock(2026, 3, 8)],
  ['the day after them with a reward left', 3, true, undefined, () => model.writeReddot(3, 2, 1)],
  [
    'first days while nobody knows when the server opened',
    3,
    false,
    undefined,
    () => {
      model.openTime = undefined;
    },
  ],
  ['a level without words', 4, false, undefined, () => level(19)],
  ['the last second of a window', 5, true, undefined],
  ['the midnight after it', 5, false, undefined, () => setClock(2026, 4, 1)],
  ['a task before there is one', 6, true, undefined],
  ['a task that is still to come', 6, false, 212, () => take(1066)],
  ['a task that is there', 6, true, undefined, () => take(1067)],
  ['an unknown condition', 8, true, undefined],
  ['no record', 77, true, undefined],
])('%s', (_, id, isOpen, told, before) => {
  before?.();
  expect(model.checkFunctionOpen(id)).toBe(isOpen);
  expect(tip.mock.calls.map(([shown]) => shown)).toEqual(told ? [told] : []);
  tip.mockClear();
  model.checkFunctionOpen(id, 1, false);
  expect(tip).not.toHaveBeenCalled();
});

test('the tip names the task before the one that opens a function', () => {
  take(1066);
  model.checkFunctionOpen(6);
  expect(tip).toHaveBeenCalledWith(212, undefined, '给英雄穿上装备');
});

test('the tip names the level; a screen without a function of its own goes by its first page', () => {
  expect(model.checkFunctionOpenByName(UIEnum.WING)).toBe(false);
  expect(tip).toHaveBeenCalledWith(86, undefined, '28');
  level(28);
  expect(model.checkFunctionOpenByName(UIEnum.WING)).toBe(true);
  expect(model.checkFunctionOpenByName(UIEnum.WING, 3)).toBe(false);
});

test('functions are found by their screen, and pages with buttons of their own join the activities in order', () => {
  const { functionByModule, functionByPos } = model;
  expect(functionByModule.get(UIEnum.ACTIVITY_DAILY)?.sub).toBe(1);
  expect(['', '_32', '_36'].map((end) => functionByModule.get(UIEnum.COSTGIFT + end)?.id)).toEqual([
    36, 32, 36,
  ]);
  expect(functionByPos.get(2)?.map(({ id, sub }) => `${id}_${sub}`)).toEqual([
    '36_1',
    '32_1',
    '10_18',
    '10_1',
  ]);
});

test('how long a function stays open', () => {
  const left = (id: number) => model.surplusTime(model.functionOpen.get(`${id}_1`)!);
  setClock(2026, 3, 6, 23);
  expect([left(3), left(4)]).toEqual([3600 + 86_400, 0]);
  setClock(2026, 3, 8);
  expect(left(3)).toBe(0);
  expect(left(5)).toBe(23 * 86_400);
});
