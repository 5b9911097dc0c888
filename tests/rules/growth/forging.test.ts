import '../../helpers/display';
import { expect, it, vi } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { EquipConfigVo, EquipStrengthVo, RuneConfigVo } from '../../../src/config/forging';
import { BaseItemVo, EquipmentVo, GemstoneVo } from '../../../src/config/items';
import { EventEnum } from '../../../src/core/EventEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { Box } from '../../../src/engine/controls/Box';
import { ForgingDiamondMediator } from '../../../src/growth/forging/ForgingDiamondMediator';
import { ForgingModel } from '../../../src/growth/forging/ForgingModel';
import { ForgingProxy } from '../../../src/growth/forging/ForgingProxy';
import { ForgingRuneMediator } from '../../../src/growth/forging/runes/ForgingRuneMediator';
import { RuneWatch } from '../../../src/growth/forging/runes/RuneWatch';
import { GoodsModel } from '../../../src/items/GoodsModel';
import { Rqst12805, Rspd12800, Rspd12802, Rspd12806, StruckEquipInfo } from '../../../src/protocol/forging';
import { StruckGeneral, StruckGoods } from '../../../src/protocol/records';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { enter, hear, holds, sent } from '../../helpers/playing';
import { tap } from '../../helpers/tap';

const CAP = 12;
const materials = { prop_id1: 1, prop_id2: 2, prop_id3: 3, value1: 10, value2: 50, value3: 200 };
holds(EquipConfigVo, new EquipConfigVo({ upgrade_max: CAP, enchant_max: CAP, ...materials }));
holds(
  EquipStrengthVo,
  ...Array.from({ length: CAP + 1 }, (_, lv) => new EquipStrengthVo({ lv, cost: lv + 1 })),
);
holds(BaseItemVo, ...[1, 2, 3].map((id) => new BaseItemVo({ id })));
/** A gem's id is its type and its level. */
holds(
  GemstoneVo,
  ...[11, 15, 16, 21, 31, 41].map((id) => new GemstoneVo({ id, type: Math.floor(id / 10), lv: id % 10 })),
);
holds(EquipmentVo, new EquipmentVo({ id: 51, runes_hole: 1, runes_hole1: 1 }));
holds(RuneConfigVo, new RuneConfigVo({ lock_number: 1, lock_cost1: '3*1*1' }));
enter({ lv: 50, coin: 1000 });
UserModel.instance.init();
ForgingProxy.instance.init();

const model = ForgingModel.instance;
const bag = GoodsModel.install;

function own(type: number, ...ids: number[]) {
  for (const entry of bag.goodslist.values()) bag.remove(entry);
  for (const id of ids) bag.store(new StruckGoods({ id: String(id), goods_id: id, type, num: 2 }));
}

it("prices ten steps up to the player's level and the cap, where the dots go out", () => {
  own(GoodsTypeEnum.ITEM, 3);
  expect([0, CAP - 2, CAP].map((level) => model.strengthCost(level))).toEqual([55, 23, 0]);
  enter({ lv: 5, coin: 1000 });
  expect([0, 3, 5].map((level) => model.strengthCost(level))).toEqual([15, 9, 6]);
  enter({ lv: 50, coin: 1000 });
  expect([CAP - 1, CAP].map((level) => model.equipStrengthTipRed(level))).toEqual([true, false]);
  expect([CAP - 1, CAP].map((level) => model.equipEnchantTipRed(level))).toEqual([true, false]);
});

it.each([
  { owned: [1, 2], index: 1, exp: 60 },
  { owned: [1, 3], index: 0, exp: 20 },
  { owned: [3], index: 2, exp: 60 },
  { owned: [], index: 0, exp: 0 },
])('previews the second material, or the first of $owned', ({ owned, ...preview }) => {
  own(GoodsTypeEnum.ITEM, ...owned);
  const chosen = model.refineMaterial(1);
  expect({ index: chosen, exp: model.refineGain(chosen, 60) }).toEqual(preview);
});

it.each([
  [[], 11, true],
  [[15, 21], 11, false],
  [[15, 21], 31, true],
  [[15, 21, 31], 41, false],
  [[15, 21, 31], 16, true],
])('gems %j and %i in the bag: dot %s', ([gem1Id = 0, gem2Id = 0, gem3Id = 0], spare, isDue) => {
  own(GoodsTypeEnum.GEMSTONE, spare);
  expect(model.equipStoneTipRed(new StruckEquipInfo({ gem1Id, gem2Id, gem3Id }))).toBe(isDue);
});

it('keeps the chosen place in the grid of gems until the one made of a used-up stack has come', () => {
  own(GoodsTypeEnum.GEMSTONE, 11, 15);
  const page = new ForgingDiamondMediator(new Box());
  page.show();
  const { list_box } = page.view;
  tap(list_box.cells[1]);
  bag.remove(bag.goodslist.get('15')!);
  MessageManager.event(EventEnum.BAG_GOODS_UPDATE);
  bag.store(new StruckGoods({ id: '16', goods_id: 16, type: GoodsTypeEnum.GEMSTONE, num: 1, lv: 6 }));
  MessageManager.event(EventEnum.BAG_GOODS_UPDATE);
  expect(list_box.selectedIndex).toBe(1);
  page.hide();
});

it.each([
  [5, [7, 5, 7, 5], 7, 2],
  [9, [9, 5, 5], 9, 1],
  [5, [5, 5, 5, 7], 5, 3],
  [1, [1, 1, 1, 1], 3, 0],
])('a piece of level %i among %j shows set %i with %i pieces', (own, worn, level, count) => {
  expect(model.getSuit(own, worn)).toEqual({ level, count });
});

it('asks once for red dots, never twice at a time, and again after a change of clothes', () => {
  const hero = new StruckGeneral({ id: '7' });
  sent.length = 0;
  model.checkRedDotByGeneral(hero);
  model.askEquips(hero.id);
  hear(new Rspd12800({ general_id: hero.id }));
  model.checkRedDotByGeneral(hero);
  expect(sent).toEqual([12800]);
  hear(new Rspd12802({ general: hero.id }));
  expect(sent).toEqual([12800, 12800]);
});

it.each([
  [2, []],
  [1, [Rqst12805.id]],
])('with %i rune holes of at most two, a tap on a closed one sends %j', (rune_holes, requests) => {
  own(GoodsTypeEnum.EQUIP, 51);
  hear(new Rspd12800({ equips: [new StruckEquipInfo({ id: '51', rune_holes })] }));
  const page = new ForgingRuneMediator(new Box());
  page.show();
  page.flushData('51');
  sent.length = 0;
  tap(page.view.list_1.cells[rune_holes]);
  expect(sent).toEqual(requests);
  page.hide();
});

it('draws only the rune that a page works on', () => {
  const draw = vi.fn();
  const watch = new RuneWatch(draw);
  watch.watch(5);
  for (const id of [6, 5]) watch.told(new Rspd12806({ id }));
  expect(draw.mock.calls.map(([rune]) => rune?.id)).toEqual([undefined, 5]);
});
