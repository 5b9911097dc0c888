import '../../helpers/display';
import { beforeEach, expect, test } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { FunctionOpenVo } from '../../../src/config/player';
import { EventEnum } from '../../../src/core/EventEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { Rspd11803 } from '../../../src/protocol/player';
import { StruckReddot } from '../../../src/protocol/records';
import { enter, hear, holds } from '../../helpers/playing';

const FROM_20 = { conditionType: 1, condition: ['20'] };

holds(
  FunctionOpenVo,
  new FunctionOpenVo({ id: 5, sub: 1, module: UIEnum.BAG }),
  new FunctionOpenVo({ id: 5, sub: 3, module: UIEnum.BAG, ...FROM_20 }),
  new FunctionOpenVo({ id: 6, sub: 1, module: UIEnum.VIP, ...FROM_20 }),
);

const model = UserModel.instance;
const heard: (string | undefined)[] = [];
const note = (name?: string) => heard.push(name);
MessageManager.on(EventEnum.REDDOT_UPDATE, heard, note);
MessageManager.on(EventEnum.REDDOT_UPDATE_INIT, heard, () => note());

const tell = (...dots: [id: number, page: number, state: number][]) =>
  hear(new Rspd11803({ list: dots.map(([id, page, state]) => new StruckReddot({ id, page, state })) }));

beforeEach(() => {
  enter({ lv: 20 });
  model.reddotDic.clear();
  heard.length = 0;
});

test('a dot is a bit, up to the 32nd, and only a change is told', () => {
  for (const tab of [1, 32, 32]) model.updateReddotStatus(UIEnum.BAG, tab, 1);
  expect(model.reddotDic.get(5)).toBe(2 ** 31 + 1);
  expect([1, 2, 32].map((tab) => model.getReddotStatusBySub(UIEnum.BAG, tab))).toEqual([true, false, true]);
  model.updateReddotStatus(UIEnum.BAG, 32, 0);
  model.updateReddotStatus(UIEnum.BAG, 2, 0);
  expect([model.reddotDic.get(5), heard.length]).toEqual([1, 3]);
});

test('a closed tab keeps what it has, until it opens or all is cleared', () => {
  model.updateReddotStatus(UIEnum.BAG, 3, 1);
  enter({ lv: 19 });
  model.updateReddotStatus(UIEnum.BAG, 3, 0);
  model.updateReddotStatus(UIEnum.VIP, 1, 1);
  model.updateReddotStatus(UIEnum.MAIL, 1, 1);
  expect([...model.reddotDic]).toEqual([[5, 4]]);
  model.resetReddot(UIEnum.BAG);
  expect(model.getReddotStatus(UIEnum.BAG)).toBe(0);
});

test('the server writes dots whatever is open; they show once the function is', () => {
  enter({ lv: 19 });
  tell([6, 2, 1], [6, 2, 1], [5, 3, 1], [5, 3, 0], [99, 1, 1]);
  expect([...model.reddotDic]).toEqual([
    [6, 2],
    [5, 0],
    [99, 1],
  ]);
  expect(heard).toEqual([UIEnum.VIP, UIEnum.VIP, UIEnum.BAG, UIEnum.BAG, undefined]);
  expect(model.getReddotStatus(UIEnum.VIP)).toBe(0);
  enter({ lv: 20 });
  expect(model.getReddotStatus(UIEnum.VIP)).toBe(2);
});
