import { beforeEach, describe, expect, it, vi } from 'vitest';
import '../../helpers/display';
import { addDotCheck } from '../../../src/account/player/dotChecks';
import { reach } from '../../../src/account/player/neighbours';
import { GeneralBaseVo } from '../../../src/config/heroes';
import { BaseItemVo, EquipmentVo, GemstoneVo } from '../../../src/config/items';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { StringUtils } from '../../../src/core/values/StringUtils';
import { timer } from '../../../src/engine/time/time';
import { GoodsModel } from '../../../src/items/GoodsModel';
import { GoodsProxy } from '../../../src/items/GoodsProxy';
import { GoodsTool } from '../../../src/items/GoodsTool';
import { ListMode } from '../../../src/items/goodsLists';
import { Rspd10800, Rspd10804, Rspd10805 } from '../../../src/protocol/bag';
import { StruckGoods, StruckStringList } from '../../../src/protocol/records';
import { hear, holds } from '../../helpers/playing';

const model = GoodsModel.install;
const [HERO, FRAGMENT, ITEM, GEM, EQUIP] = [1, 2, 3, 4, 5];

holds(
  BaseItemVo,
  new BaseItemVo({ id: 4002, type: 3 }),
  new BaseItemVo({ id: 10, type: 3, quality: 5, melting: 9, module: UIEnum.FASHION, use_type: 30 }),
  new BaseItemVo({ id: 11, type: 3, is_use: 1, module: UIEnum.MOUNT }),
  new BaseItemVo({ id: 20, type: 1, quality: 1, fuse_num: 30 }),
  new BaseItemVo({ id: 21, type: 1, quality: 4, fuse_num: 30 }),
);
holds(GemstoneVo, new GemstoneVo({ id: 40 }));
holds(
  EquipmentVo,
  new EquipmentVo({ id: 50, pos: 2, quality: 1 }),
  new EquipmentVo({ id: 51, pos: 1, quality: 1 }),
  new EquipmentVo({ id: 52, pos: 4, quality: 3 }),
);
holds(GeneralBaseVo, ...[100, 200, 300, 400].map((id) => new GeneralBaseVo({ id, reborn: id })));

const slots: Record<string, number> = { captain: 1, fighter: 2, helper: 7 };
model.team = {
  emptySlots() {},
  fillSlots() {},
  getPosByID: (id) => slots[id] ?? 0,
  isIntoByGoodsID: (line, orAssists) => line === 100 || (!!orAssists && line === 200),
  setNeedCurKarmaIdArr() {},
  isNeedKarmaByGoodsid: (id) => id === 400,
  forgetCopies() {},
};
GoodsProxy.install.init();

const entry = (id: string, type: number, goods_id: number, rest: Partial<StruckGoods> = {}) =>
  new StruckGoods({ id, type, goods_id, num: 1, ...rest });
const gain = (...goodslist: StruckGoods[]) => hear(new Rspd10805({ goodslist }));
const lose = (...ids: string[]) =>
  hear(new Rspd10804({ idlist: ids.map((Id) => new StruckStringList({ Id })) }));

beforeEach(() => {
  lose(...model.goodslist.keys());
  timer.runLater();
});

it('reads reward strings, with coins as money type 0', () => {
  const text = '0*1*500,0*0*7,5*50*2,11*5';
  expect(model.formatStrToGoods(StringUtils.cutString(text, ',', '*')).join(' ')).toBe(
    '3,4002,500 3,4003,7 5,50,2 3,11,5',
  );
  const rewards = GoodsTool.getRewardByString(text);
  expect(rewards.map(({ type, id, num }) => [type, id, num]).join(' ')).toBe('0,1,500 0,0,7 5,50,2 3,11,5');
  expect(GoodsTool.filterData(rewards[0])?.id).toBe(4002);
  expect(GoodsTool.getRewardByString('')).toEqual([]);
});

it('takes a bag that comes in several replies, and after a restart in place forgets the old one', () => {
  const hearBag = (...goodsInfo: StruckGoods[]) => hear(new Rspd10800({ goodsInfo }));
  hearBag(entry('a', ITEM, 10));
  hearBag(entry('b', ITEM, 10));
  expect([...model.goodslist.keys()]).toEqual(['a', 'b']);
  reach('resumed');
  hearBag(entry('c', ITEM, 10));
  expect([...model.goodslist.keys()]).toEqual(['c']);
});

it('follows changes and removals, and counts fragments of heroes apart', () => {
  gain(entry('a', FRAGMENT, 20, { num: 5 }), entry('b', ITEM, 10), entry('a', FRAGMENT, 20, { num: 12 }));
  lose('b', 'b', 'unknown');
  expect([model.getGoodsCount(10), model.getGoodsCount(20), model.getGoodsCount('20', true)]).toEqual([
    0, 0, 12,
  ]);
  expect(model.getOwned(model.baseItem.get(20)!)).toBe(12);
  expect(model.getGoodsByIndex(ITEM)).toEqual([]);
});

describe('lists', () => {
  beforeEach(() => {
    gain(
      entry('twin', HERO, 100, { pow: 90 }),
      entry('cousin', HERO, 200, { pow: 80 }),
      entry('friend', HERO, 400, { pow: 60 }),
      entry('stranger', HERO, 300, { pow: 70 }),
      entry('helper', HERO, 200, { pow: 20 }),
      entry('fighter', HERO, 100, { pow: 10 }),
      entry('captain', HERO, 300, { pow: 10 }),
      entry('armour', EQUIP, 50),
      entry('sword', EQUIP, 51),
      entry('rare', EQUIP, 52),
      entry('first', EQUIP, 52, { cell: 'fighter' }),
      entry('seventh', EQUIP, 50, { cell: 'helper' }),
      entry('high', GEM, 40, { lv: 5 }),
      entry('pair', GEM, 40, { lv: 1, num: 2 }),
      entry('precious', ITEM, 10),
      entry('usable', ITEM, 11),
      entry('unknown', ITEM, 999),
      entry('short', FRAGMENT, 21, { num: 29 }),
      entry('whole', FRAGMENT, 20, { num: 30 }),
    );
  });

  it.each([
    [HERO, ListMode.ALL, 'fighter captain helper twin cousin stranger friend'],
    [HERO, ListMode.SPARE, 'twin cousin stranger friend'],
    [HERO, ListMode.LINEUP, 'cousin stranger friend'],
    [HERO, ListMode.ASSIST, 'friend stranger'],
    [HERO, ListMode.WEAR, 'captain fighter'],
    [EQUIP, ListMode.ALL, 'seventh first rare sword armour'],
    [EQUIP, ListMode.SPARE, 'rare sword armour'],
    [GEM, ListMode.ALL, 'pair high'],
    [GEM, ListMode.INLAY, 'high pair'],
    [GEM, ListMode.MELT, ''],
    [ITEM, ListMode.ALL, 'usable precious'],
    [ITEM, ListMode.MELT, 'precious'],
    [FRAGMENT, ListMode.ALL, 'whole short'],
  ])('type %i in mode %i: %s', (type, mode, ids) => {
    expect(
      model
        .getGoodsByIndex(type, mode)
        .map(({ id }) => id)
        .join(' '),
    ).toBe(ids);
  });
});

describe('red dots', () => {
  const checked = vi.fn();
  for (const [member, name] of Object.entries(UIEnum)) addDotCheck(name, () => checked(member));

  it.each([
    ['an item its screens and its use', entry('a', ITEM, 10), ['FASHION', 'SILKROAD', 'MIND']],
    ['a hero the lineup and training', entry('a', HERO, 300), ['GENERAL', 'GENERAL_TRAIN']],
    ['a usable item the bag, once it is gone', entry('a', ITEM, 11), [], ['BAG']],
    ['equipment none', entry('a', EQUIP, 50), []],
  ])('fifty changes check, once, and the loss again: %s', (_, changed, screens, lost = screens) => {
    const checkedBy = (change: () => void) => {
      checked.mockClear();
      change();
      timer.runLater();
      return checked.mock.calls.flat();
    };
    const gains = () => {
      for (let push = 0; push < 50; push++) gain(changed);
    };
    expect([checkedBy(gains), checkedBy(() => lose('a'))]).toEqual([screens, lost]);
  });
});
