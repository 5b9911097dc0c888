/** What the client makes of the tables and replies of the paid features. */
import '../../helpers/display';
import { afterEach, expect, it, vi } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { PlatformProxy } from '../../../src/channels/PlatformProxy';
import { ShopBaseVo, ShopPubVo } from '../../../src/config/mall';
import { MarketEquipVo } from '../../../src/config/market';
import { RechargeVo } from '../../../src/config/recharge';
import { ChannelFlags } from '../../../src/core/host/ChannelFlags';
import { ShopModel } from '../../../src/economy/mall/ShopModel';
import { MuchGodModel } from '../../../src/economy/market/MuchGodModel';
import { FirstChargeProxy } from '../../../src/economy/packs/FirstChargeProxy';
import { Purchase } from '../../../src/economy/vip/Purchase';
import { VipModel } from '../../../src/economy/vip/VipModel';
import { Control } from '../../../src/engine/controls/Control';
import { Stage } from '../../../src/engine/Stage';
import { stepClocks } from '../../../src/engine/time/time';
import { GoodsModel } from '../../../src/items/GoodsModel';
import { Rspd14505 } from '../../../src/protocol/channels';
import { Rspd14300 } from '../../../src/protocol/packs';
import { StruckMallList } from '../../../src/protocol/records';
import { hear, holds, sent } from '../../helpers/playing';

const WANBA = 8900;

afterEach(() => {
  ChannelFlags.partid = 0;
  ChannelFlags.isIOS = false;
});

FirstChargeProxy.instance.init();
PlatformProxy.instance.init();

it('keeps the top-ups of the review from everybody, and the dearest from iOS', () => {
  holds(RechargeVo, ...[6, 25, 588, 648, 998].map((reward, id) => new RechargeVo({ id, reward, type: 1 })));
  const prices = () => VipModel.instance.recharge.get(1)?.map(({ reward }) => reward);
  expect(prices()).toEqual([6, 588, 998]);
  ChannelFlags.isIOS = true;
  expect(prices()).toEqual([6, 588]);
});

it('lists articles by their id, and finds an item in the one read last', () => {
  holds(ShopBaseVo, ...[9, 12, 4].map((id) => new ShopBaseVo({ id, item_id: 5, type: 1 })));
  expect(ShopModel.instance.getShopsByType(1).map(({ id }) => id)).toEqual([4, 9, 12]);
  expect(ShopModel.instance.getShopVoByID(5)?.id).toBe(4);
});

it('sells again what a new list of purchases leaves out, but no special offer', () => {
  const [shop, market] = [ShopModel.instance, MuchGodModel.instance];
  const listed = (...ids: number[]) => ids.map((id) => new StruckMallList({ id, count: 5 }));
  for (const ids of [[4, 12], [12]]) shop.updateShop(listed(...ids));
  expect(shop.getShopsByType(1).map(({ count }) => count)).toEqual([0, 0, 5]);
  holds(
    MarketEquipVo,
    ...[1, 3].map((kind) => new MarketEquipVo({ id: kind, mart_type: kind, buy_count: 5 })),
  );
  for (const ids of [[1, 3], []]) market.storePurchases(listed(...ids));
  expect(
    [1, 3].flatMap((kind) => market.getMarketEquipByType(kind).map((one) => market.useTimes(one))),
  ).toEqual([0, 5]);
});

it.each([
  { normalTimes: 2, freeAt: 0, ticket: 0, dots: [1] },
  { normalTimes: 0, freeAt: 0, ticket: 0, dots: [0, 1] },
  { normalTimes: 0, freeAt: 90, ticket: 3, dots: [0, 0, 1] },
  { normalTimes: 0, freeAt: 90, ticket: 0, dots: [0, 0, 0] },
])('marks only the first summons that can be had: %o', ({ ticket, dots, ...counters }) => {
  holds(ShopPubVo, ...[1, 2, 3].map((id) => new ShopPubVo({ id, item_id: id })));
  vi.spyOn(GoodsModel.install, 'getGoodsCount').mockImplementation((id) => Number(id === ticket));
  const written = vi.spyOn(UserModel.instance, 'updateReddotStatus').mockClear();
  Object.assign(ShopModel.instance, counters).checkRed();
  expect(written.mock.calls.map(([, , status]) => status)).toEqual(dots);
});

it.each([
  [0, 1, [2]],
  [0, 6, []],
  [0, 3, [4]],
  [WANBA, 1, []],
  [WANBA, 5, []],
  [WANBA, 6, [2]],
])('on channel %i, claiming pack %i asks about %o', (partid, type, next) => {
  ChannelFlags.partid = partid;
  const ask = vi.spyOn(FirstChargeProxy.instance, 'ask').mockClear();
  hear(new Rspd14300({ type, code: 2 }));
  expect(ask.mock.calls.flat()).toEqual(next);
});

it("claims a host's reward only once, but always asks about it", () => {
  const proxy = PlatformProxy.instance;
  hear(new Rspd14505({ result: 1, type: 2 }));
  sent.length = 0;
  proxy.rqst14505(2, 1);
  expect(sent).toEqual([]);
  proxy.rqst14505(2, 0);
  proxy.rqst14505(0, 1);
  expect(sent).toEqual([14505, 14505]);
});

it.each([
  ['leaves the page pays nothing', () => {}, 0],
  ['stays while it asks anew still pays', (page: Control) => Stage.root.addChild(page), 1],
])('who has tapped a price and %s', (_, putBack, payments) => {
  const pay = vi.spyOn(VipModel.instance, 'pay').mockClear().mockReturnValue();
  const page = Stage.root.addChild(new Control());
  const purchase = new Purchase(page, () => {});
  purchase.begin(28);
  page.removeSelf();
  putBack(page);
  stepClocks(20);
  Stage.root.addChild(page);
  purchase.answered(28);
  expect(pay).toHaveBeenCalledTimes(payments);
});
