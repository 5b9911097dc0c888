/** The red dots of talismans and soul equipment, and replies that come before their state. */
import '../../helpers/display';
import { expect, it, vi } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { FunctionOpenVo } from '../../../src/config/player';
import { SoulConfigVo, SoulCostVo } from '../../../src/config/soulEquip';
import { TalismanConfigVo, TalismanPromoteVo } from '../../../src/config/talisman';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { SoulEquipProxy } from '../../../src/growth/soulEquip/SoulEquipProxy';
import { LingBaoModel } from '../../../src/growth/talisman/LingBaoModel';
import { LingBaoProxy } from '../../../src/growth/talisman/LingBaoProxy';
import { StruckArtifactInfo } from '../../../src/protocol/records';
import { Rspd12704 } from '../../../src/protocol/soulEquip';
import { Rspd11900, Rspd11901, Rspd11902, Rspd11903 } from '../../../src/protocol/talisman';
import { enter, hear, holds } from '../../helpers/playing';

/** Of every item. */
let owned = 0;
vi.spyOn(TipManager, 'checkGoods').mockImplementation((_, count) => owned >= count);

holds(
  FunctionOpenVo,
  new FunctionOpenVo({ id: 2, sub: 8, module: UIEnum.LINGBAO }),
  new FunctionOpenVo({ id: 42, sub: 1, module: UIEnum.SOULEQUIP }),
);
holds(TalismanConfigVo, new TalismanConfigVo({ god_max: 2, god_max_star: 2, max_lv: 2 }));
holds(
  TalismanPromoteVo,
  ...[1, 2].flatMap((type) =>
    [1, 2].flatMap((lv) => [1, 2].map((star) => new TalismanPromoteVo({ type, lv, star, cost: 5 }))),
  ),
);
holds(SoulConfigVo, new SoulConfigVo({ cost: [10, 20, 30, 5, 5, 5], maxlv: 60 }));
holds(SoulCostVo, new SoulCostVo({ id: 0, item_cost: 1 }));

UserModel.instance.init();
LingBaoProxy.instance.init();
SoulEquipProxy.install.init();
enter({ lingbao: 101 });

const lit = (screen: string, tabs: number[]) =>
  tabs.filter((tab) => UserModel.instance.getReddotStatusBySub(screen, tab));

it('leaves changes of the talisman to its state while that is unknown', () => {
  for (const early of [new Rspd11901({ id: 102 }), new Rspd11902({ lv: 2 }), new Rspd11903({ lv: 2 })])
    hear(early);
  expect(LingBaoModel.instance.rspd).toBeUndefined();
});

it.each([
  ['both can rise', { lv: 1, plv: 2, pstar: 1 }, 5, [9, 10]],
  ['an item is missing', { lv: 1, plv: 2, pstar: 1 }, 4, []],
  ['the stage holds the level back', { lv: 1, plv: 1, pstar: 2 }, 5, [9]],
  ['the god power is at its top', { lv: 1, plv: 2, pstar: 2 }, 5, [10]],
])("marks the talisman's tabs when %s", (_, state, items, tabs) => {
  owned = items;
  hear(new Rspd11900({ type: 1, id: 101, ...state }));
  expect(lit(UIEnum.LINGBAO, [8, 9, 10])).toEqual(tabs);
});

it.each([
  ['the first can be paid', [], 10, [1]],
  ['only later ones can be paid', [1, 2], 29, [2]],
  ['all are awake', [1, 2, 3, 4, 5, 6], 99, [2]],
])("marks the beasts' tabs when %s", (_, awake, items, tabs) => {
  owned = items;
  hear(new Rspd12704({ list: awake.map((type) => new StruckArtifactInfo({ type, lv: 1 })) }));
  expect(lit(UIEnum.SOULEQUIP, [1, 2, 3])).toEqual(tabs);
});
