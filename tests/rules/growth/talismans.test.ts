/** The red dots of talismans, soul equipment, mounts and wings, and replies that come before their state. */
import '../../helpers/display';
import { expect, it, vi } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { MountConfigVo, MountSkillVo } from '../../../src/config/mount';
import { FunctionOpenVo } from '../../../src/config/player';
import { SoulConfigVo, SoulCostVo } from '../../../src/config/soulEquip';
import { TalismanConfigVo, TalismanPromoteVo } from '../../../src/config/talisman';
import { Wings_configVo, Wings_skillVo, WingsVo } from '../../../src/config/wing';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { MountProxy } from '../../../src/growth/mount/MountProxy';
import { RoleTab } from '../../../src/growth/role/roleTabs';
import { SoulEquipProxy } from '../../../src/growth/soulEquip/SoulEquipProxy';
import { LingBaoModel } from '../../../src/growth/talisman/LingBaoModel';
import { LingBaoProxy } from '../../../src/growth/talisman/LingBaoProxy';
import { WingProxy } from '../../../src/growth/wing/WingProxy';
import { Rspd11502, Rspd11503 } from '../../../src/protocol/mount';
import { Rspd12704, StruckArtifactInfo } from '../../../src/protocol/soulEquip';
import { Rspd11900, Rspd11901, Rspd11902, Rspd11903 } from '../../../src/protocol/talisman';
import { Rspd11300, Rspd11301, Rspd11302, Rspd11303 } from '../../../src/protocol/wing';
import { enter, hear, holds } from '../../helpers/playing';

/** Of every item. */
let owned = 0;
vi.spyOn(TipManager, 'checkGoods').mockImplementation((_, count) => owned >= count);

holds(
  FunctionOpenVo,
  new FunctionOpenVo({ id: 2, sub: 8, module: UIEnum.LINGBAO }),
  new FunctionOpenVo({ id: 42, sub: 1, module: UIEnum.SOULEQUIP }),
  new FunctionOpenVo({ id: 2, sub: RoleTab.MOUNT_SKILL, module: UIEnum.MOUNT }),
  new FunctionOpenVo({ id: 2, sub: RoleTab.WING, module: UIEnum.WING }),
  new FunctionOpenVo({ id: 2, sub: RoleTab.WING_SKILL, module: UIEnum.WING }),
);
holds(MountConfigVo, new MountConfigVo({ maxSkillRank: 1, maxSkillStar: 2 }));
holds(MountSkillVo, ...[0, 1, 2].map((star) => new MountSkillVo({ rank: 1, star, cost: 5 + star })));
holds(
  Wings_configVo,
  new Wings_configVo({ wings_max_rank: 1, wings_max_star: 3, skill_max_rank: 1, skill_max_lv: 3 }),
);
holds(WingsVo, ...[1, 2, 3].map((star) => new WingsVo({ rank: 1, star, cost: 4 + star })));
holds(Wings_skillVo, ...[1, 2, 3].map((lv) => new Wings_skillVo({ rank: 1, lv, cost: 4 + lv })));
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
MountProxy.instance.init();
WingProxy.instance.init();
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

it.each([
  [
    "the mount's skill",
    UIEnum.MOUNT,
    RoleTab.MOUNT_SKILL,
    new Rspd11502({ level: 1 }),
    new Rspd11503({ stage: 1, star: 1 }),
  ],
  [
    'the wing',
    UIEnum.WING,
    RoleTab.WING,
    new Rspd11300({ wing_stage: 1, wing_star: 1 }),
    new Rspd11301({ stage: 1, star: 2 }),
  ],
  [
    "the wing's skill",
    UIEnum.WING,
    RoleTab.WING_SKILL,
    new Rspd11302({ skill_stage: 1, skill_level: 1 }),
    new Rspd11303({ stage: 1, level: 2 }),
  ],
])('%s loses its mark with a step whose next one costs too much', (_, screen, tab, state, step) => {
  owned = 5;
  hear(state);
  expect(lit(screen, [tab])).toEqual([tab]);
  hear(step);
  expect(lit(screen, [tab])).toEqual([]);
});
