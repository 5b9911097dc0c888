import { ClientSocket } from '../../../src/core/net/ClientSocket';
import '../../helpers/display';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { neighbours } from '../../../src/account/player/neighbours';
import { UserModel } from '../../../src/account/player/UserModel';
import {
  GeneralBaseVo,
  GeneralConfigVo,
  GeneralCultureVo,
  GeneralUpstarVo,
  KarmaVo,
  SoulVo,
} from '../../../src/config/heroes';
import { BaseItemVo, EquipmentVo } from '../../../src/config/items';
import { FunctionOpenVo } from '../../../src/config/player';
import { GuideVo, TaskPromptVo } from '../../../src/config/tasks';
import { MonsterBaseVo } from '../../../src/config/world';
import { SpineEffect } from '../../../src/core/effects/SpineEffect';
import { GameConfig } from '../../../src/core/GameConfig';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import { CardGeneralRender } from '../../../src/heroes/CardGeneralRender';
import { GeneralModel } from '../../../src/heroes/GeneralModel';
import { trainingTab, updateTip } from '../../../src/heroes/heroDots';
import { heroNeighbours } from '../../../src/heroes/heroNeighbours';
import { join } from '../../../src/heroes/join';
import { GoodsModel } from '../../../src/items/GoodsModel';
import { GoodsProxy } from '../../../src/items/GoodsProxy';
import { Rspd10804, Rspd10805 } from '../../../src/protocol/bag';
import { Rspd10902, Rspd10904, Rspd10910 } from '../../../src/protocol/heroes';
import {
  StruckGeneral,
  StruckGeneralPos,
  StruckGoods,
  StruckStringList,
} from '../../../src/protocol/records';
import { enter, hear, holds, sent } from '../../helpers/playing';

const [CARD, TEA, SAND, OIL, DEW, FLAME] = [4001, 4002, 4003, 4004, 4005, 4006].map((id) => id + 100);
const SWORD = 500;

const line = (id: number, values: Partial<GeneralBaseVo> = {}) =>
  new GeneralBaseVo({ id, reborn: id, star: 2, count: 1, spine: id, ...values });
holds(
  GeneralBaseVo,
  line(10, { count: 3, next: 11, karma: ['1001', '7'] }),
  line(11, { reborn: 10, spine: 10, star: 3, soul: 1, attack_limit: 1, consume: 2 }),
  line(32),
  line(132),
);
holds(MonsterBaseVo, new MonsterBaseVo({ id: 32, spine: 900 }), new MonsterBaseVo({ id: 77, spine: 901 }));
holds(KarmaVo, new KarmaVo({ id: 1001, need: '132,' }), new KarmaVo({ id: 7, need: `${SWORD},` }));
holds(BaseItemVo, ...[CARD, TEA, SAND, OIL, DEW, FLAME].map((id) => new BaseItemVo({ id })));
holds(EquipmentVo, new EquipmentVo({ id: SWORD }));
holds(
  GeneralConfigVo,
  new GeneralConfigVo({
    ...{ exp_card2: CARD, cultrue1: TEA, cultrue_max: 3, star_id: SAND, god_item: FLAME },
    ...{ soul_id: OIL, soul_max: 3, soul_star_max: 5, scrutiny_id2: DEW, scrutiny_cost: 2 },
  }),
);
holds(
  GeneralCultureVo,
  new GeneralCultureVo({ lv: 0, type: 1, cost: 2 }),
  new GeneralCultureVo({ lv: 1, type: 3, cost: 1, generals: 2 }),
  new GeneralCultureVo({ lv: 2, type: 1, cost: 1, role_lv: 11 }),
);
holds(GeneralUpstarVo, new GeneralUpstarVo({ id: 2, cost: 1, coin: 100 }));
holds(SoulVo, new SoulVo({ id: 1, lv: 2, type: 0, cost: 1 }), new SoulVo({ id: 1, lv: 2, type: 1, cost: 3 }));
holds(TaskPromptVo, new TaskPromptVo({ id: 17, second: '132,140' }));
const opens = (sub: number, level: number, module: string = UIEnum.GENERAL) =>
  new FunctionOpenVo({ id: 3, sub, module, conditionType: 1, condition: [String(level)] });
holds(FunctionOpenVo, opens(1, 1), opens(32, 5), opens(33, 99), opens(40, 20, UIEnum.GENERAL_POS));

const model = GeneralModel.instance;
const bag = GoodsModel.install;
const dispatch = vi.spyOn(UIManager, 'dispatch').mockImplementation(() => {});
UserModel.instance.init();
join();

const own = (id: string, goods_id: number, num = 1) =>
  bag.store(new StruckGoods({ id, goods_id, num, type: goods_id > 4000 ? 3 : goods_id === SWORD ? 5 : 1 }));
const hero = (id: string, goods_id: number, pos: number, values: Partial<StruckGeneral> = {}) => {
  own(id, goods_id);
  return new StruckGeneral({ id, goods_id, pos, lv: 1, ...values });
};
const report = (...list: StruckGeneral[]) => hear(new Rspd10902({ list }));
const assist = (id: string, pos: number) =>
  hear(new Rspd10910({ change: [new StruckGeneralPos({ id, pos })] }));
const isLit = (tab: number) => UserModel.instance.getReddotStatusBySub(UIEnum.GENERAL, tab);

beforeEach(() => {
  enter({ lv: 10, coin: 100 });
  for (const entry of bag.goodslist.values()) bag.remove(entry);
  model.emptySlots();
  model.cultrueDic.clear();
  dispatch.mockClear();
});

describe('what the server tells', () => {
  it('starts the story of a new role once, even with an empty list', () => {
    const startPlot = vi.fn();
    heroNeighbours.story = { startPlot };
    GameConfig.createRole = true;
    report();
    GameConfig.createRole = true;
    report();
    expect(startPlot).toHaveBeenCalledOnce();
  });

  it('swaps, benches and moves heroes between slots', () => {
    report(hero('a', 10, 1), hero('b', 32, 2));
    report(hero('a', 10, 2), hero('b', 32, 1));
    expect(model.generalArr.map(({ id }) => id)).toEqual(['b', 'a']);
    report(hero('b', 32, 9));
    assist('b', 7);
    assist('b', 9);
    expect([model.intoCount, model.getPosByID('b'), model.karmaGeneral.get(7)]).toEqual([1, 9, undefined]);
    expect([model.isIntoByGoodsID(32), model.isIntoByGoodsID(32, true)]).toEqual([false, true]);
  });

  it('opens a hero for whoever still waits for it, and celebrates a new soul form once', () => {
    const isAwaited = vi.spyOn(ClientSocket, 'isAwaited').mockReturnValue(false);
    const screens = (type: number, id: string) => {
      dispatch.mockClear();
      hear(new Rspd10902({ list: [hero(id, 10, 1)], type }));
      return dispatch.mock.calls.map(([name]) => name);
    };
    for (const type of [1, 2]) expect(screens(type, 'a')).toEqual([]);
    hear(new Rspd10904({ id: 'a' }));
    expect(screens(0, 'a'), 'a new form whose page was left').toEqual([]);
    isAwaited.mockReturnValue(true);
    expect(screens(2, 'a')).toEqual([UIEnum.GENERAL_TRAIN]);
    expect(screens(0, 'a'), 'news that nobody asked for').toEqual([]);
    sent.length = 0;
    hear(new Rspd10904({ id: 'a' }));
    expect(sent).toEqual([]);
    expect(screens(1, 'a')).toEqual([UIEnum.GENERAL_INFO, UIEnum.UPGRADE_PANEL]);
    expect(screens(1, 'a')).toEqual([UIEnum.GENERAL_INFO]);
  });

  it("shows the guide's hint once, and only for the hero that it names", () => {
    const guideVo = Object.assign(new GuideVo({ id: 141, content: 'hint' }), { contentID: 17 });
    neighbours.guide = { guideVo, initGuideView() {}, challenged() {}, beginAnew() {} };
    const alert = vi.spyOn(TipManager, 'showAlert');
    report(hero('a', 32, 1));
    expect(alert).not.toHaveBeenCalled();
    report(hero('b', 132, 2));
    report();
    expect(alert).toHaveBeenCalledOnce();
  });
});

it('activates bonds by whole ids: by a friend in any slot, by what the hero wears', () => {
  const first = hero('a', 10, 1, { equip: [new StruckStringList({ Id: 'sword' })] });
  report(first, hero('b', 32, 2));
  model.setNeedCurKarmaIdArr();
  expect([32, 132].map((id) => model.isNeedKarmaByGoodsid(id))).toEqual([false, true]);
  expect([1001, 7, 99].map((id) => model.isActivationKarma(id, first))).toEqual([false, false, false]);
  own('sword', SWORD);
  own('c', 132);
  assist('c', 12);
  expect([1001, 7].map((id) => model.isActivationKarma(id, first))).toEqual([true, true]);
  expect(model.isActivationKarma(7)).toBe(false);
  expect(model.getStarList(11)).toEqual([1, 1, 1, 0]);
});

describe('red dots', () => {
  it.each<[string, number, number, Partial<StruckGeneral>, [id: number, num: number][], boolean]>([
    ['level', 0, 10, { lv: 9 }, [[CARD, 1]], true],
    ["level at the player's", 0, 10, { lv: 10 }, [[CARD, 1]], false],
    ['culture', 1, 10, {}, [[TEA, 2]], true],
    ['culture without enough', 1, 10, {}, [[TEA, 1]], false],
    ["culture beyond the player's level", 1, 10, { streng: 2 }, [[TEA, 9]], false],
    ['culture at its end', 1, 10, { streng: 3 }, [[TEA, 9]], false],
    [
      'breakthrough with a copy too few',
      1,
      10,
      { streng: 1 },
      [
        [TEA, 1],
        [10, 1],
      ],
      false,
    ],
    [
      'breakthrough',
      1,
      10,
      { streng: 1 },
      [
        [TEA, 1],
        [10, 2],
      ],
      true,
    ],
    ['star', 2, 10, {}, [[SAND, 1]], true],
    ['soul star', 2, 11, { soul_lv: 2 }, [[OIL, 1]], true],
    ['soul level, which costs more', 2, 11, { soul_lv: 2, soul_star: 5 }, [[OIL, 1]], false],
    ['aptitude', 3, 11, {}, [[DEW, 2]], true],
    ['aptitude of a hero without any', 3, 10, {}, [[DEW, 2]], false],
    ['deifying', 4, 11, {}, [[FLAME, 2]], true],
    ['deifying a god', 4, 11, { isGod: 1 }, [[FLAME, 2]], false],
  ])('%s', (_, kind, record, values, things, lit) => {
    for (const [id, num] of things) own(`thing${id}`, id, num);
    report(hero('a', record, 4, values));
    expect(isLit(5 + 6 * kind)).toBe(lit);
    report(hero('a', record, 0));
    expect(isLit(trainingTab(4, kind))).toBe(false);
  });

  it("forgets the server's count of copies when one comes or leaves", () => {
    const copy = new StruckGoods({ id: 'copy', goods_id: 10, num: 1, type: 1 });
    const news = [
      new Rspd10805({ goodslist: [copy] }),
      new Rspd10804({ idlist: [new StruckStringList({ Id: copy.id })] }),
    ];
    GoodsProxy.install.init();
    for (const change of news) {
      model.cultrueDic.set(11, 2).set(32, 2);
      hear(change);
      expect(Object.fromEntries(model.cultrueDic)).toEqual({ 11: -1, 32: 2 });
    }
  });

  it('tells of a free slot only while it is open, and of an assist only for a bond', () => {
    const isHinted = (lv: number) => {
      enter({ lv });
      updateTip();
      return isLit(1);
    };
    report(hero('a', 10, 1));
    own('b', 32);
    expect([4, 5].map(isHinted)).toEqual([false, true]);
    report(hero('b', 32, 2));
    expect(isLit(1)).toBe(false);
    expect(isHinted(20)).toBe(false);
    own('c', 132);
    expect([19, 20].map(isHinted)).toEqual([false, true]);
  });
});

it('finds the figure of a card, and loads an idle one only once', () => {
  const load = vi.spyOn(SpineEffect.prototype, 'load').mockImplementation(() => {});
  const card = new CardGeneralRender();
  const sources = [
    { goods_id: 10 },
    { id: 11 },
    { mod_id: 32, type: 2 },
    { id: 32 },
    { mod_id: 32, type: 1 },
  ];
  for (const source of [...sources, { id: 77 }, { spine: 5 }]) card.dataSource = source;
  card.changePlay('attack');
  card.scaleX = -1;
  card.dataSource = { spine: 5 };
  expect(load.mock.calls.flat()).toEqual([10, 900, 32, 901, 5, 5]);
  expect(card.scaleX).toBe(1);
});
