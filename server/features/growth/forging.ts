/** The forge: worn pieces are strengthened, refined and set with gems; gems are compounded and split. */

import { clamp } from '../../../src/basics/numbers';
import { EquipConfigVo } from '../../../src/config/forging';
import { EquipmentVo, GemCompoundVo, GemstoneVo } from '../../../src/config/items';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  Inlay,
  MANY_STEPS,
  Rqst10806,
  Rqst10807,
  Rqst12800,
  Rqst12801,
  Rqst12803,
  Rqst12804,
  Rspd10806,
  Rspd10807,
  Rspd12800,
  Rspd12801,
  Rspd12803,
  Rspd12804,
  Strengthen,
  StruckEquipInfo,
  StruckMapList,
} from '../../../src/protocol/forging';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { moneyOf, wealth } from '../account/money';
import { heroOf, lineupOf } from '../heroes/heroes';
import { did, measure } from '../hud/deeds';
import { countOf, give, items, money, shown, take, tellPieces } from '../items/bag';
import {
  allWorn,
  forge,
  type Gear,
  gearAt,
  gearOf,
  gems,
  gemsIn,
  needForge,
  outfitOf,
  putOn,
  refineRow,
  strengthRow,
  wornGearOf,
} from '../items/gear';
import { canRise } from '../items/items';
import { holesOf, runeList, setNewRune } from './runes';

const tips = {
  PLAYER_LEVEL: 55,
  STRONGEST: 56,
  SAME_GEM: 75,
  NOTHING_WORN: 143,
  NO_GEMS: 274,
  LOWEST_GEM: 275,
};

/** A veteran's lineup wears the set of this level, and gems of that one. */
const VETERAN = { SET: 10, REFINE: 20, GEM: 5 };

const [config] = records(EquipConfigVo);

on(Rqst12800, (player, { general_id }) => {
  const equips = outfitOf(player, heroOf(player, general_id)).map((gear) => describe(player, gear));
  player.send(new Rspd12800({ general_id, equips }));
});

function describe(player: Player, gear: Gear): StruckEquipInfo {
  const [gem1Id, gem2Id, gem3Id] = gear.gems;
  return new StruckEquipInfo({
    id: gear.id,
    strength_lv: gear.strength,
    refine_lv: gear.refine,
    refine_exp: gear.refineExp,
    gem1Id,
    gem2Id,
    gem3Id,
    rune_list: runeList(player, gear),
    rune_holes: holesOf(gear),
  });
}

on(Rqst12801, (player, { type, id }) => {
  needForge(player);
  if (type === Strengthen.ALL_WORN) strengthen(player, outfitOf(player, heroOf(player, id)), Infinity);
  else strengthen(player, [wornGearOf(player, id)], type === Strengthen.TEN ? MANY_STEPS : 1);
});

/** Takes up to this many steps, always on the weakest piece, as far as the player's level and coins reach. */
function strengthen(player: Player, pieces: Gear[], most: number) {
  if (!pieces.length) throw new Refusal(tips.NOTHING_WORN);
  const limit = Math.min(wealth(player).lv, config.upgrade_max);
  const levels = pieces.map(({ strength }) => strength);
  let [steps, price] = [0, 0];
  for (; steps < most; steps++) {
    const weakest = Math.min(...levels);
    const { cost } = strengthRow(weakest);
    // The first step is always attempted, so that `take` refuses with what is missing.
    if (weakest >= limit || (steps && price + cost > moneyOf(player, MoneyTypeEnum.COIN))) break;
    price += cost;
    levels[levels.indexOf(weakest)]++;
  }
  if (!steps) throw new Refusal(limit < config.upgrade_max ? tips.PLAYER_LEVEL : tips.STRONGEST);
  take(player, [money(MoneyTypeEnum.COIN, price)]);
  const equip_list = pieces.flatMap(({ id, strength }, index) =>
    levels[index] > strength ? new StruckMapList({ key: id, value: levels[index] }) : [],
  );
  for (const { key, value } of equip_list) forge(player, key, { strength: value });
  did(player, 'strengthen', steps);
  tellPieces(
    player,
    equip_list.map(({ key }) => key),
  );
  player.send(new Rspd12801({ equip_list }));
}

/** Uses as many of a material as the level still needs; what is left over counts for the next. */
on(Rqst12803, (player, { id, type }) => {
  needForge(player);
  const gear = wornGearOf(player, id);
  const material = config.materials[type - 1];
  if (!material) throw new Refusal(sharedTips.TOO_FEW);
  if (gear.refine >= config.enchant_max) throw new Refusal(sharedTips.FINEST);
  const needed = (lv: number) => refineRow(gear.record.pos, lv).exp;
  const wanted = Math.ceil((needed(gear.refine) - gear.refineExp) / material.exp);
  const num = clamp(wanted, 1, countOf(player, GoodsTypeEnum.ITEM, material.id));
  take(player, [items(material.id, num)]);
  let [lv, exp] = [gear.refine, gear.refineExp + num * material.exp];
  while (lv < config.enchant_max && exp >= needed(lv)) exp -= needed(lv++);
  if (lv === config.enchant_max) exp = 0;
  forge(player, id, { refine: lv, refineExp: exp });
  did(player, 'refine');
  player.send(new Rspd12803({ id, lv, exp }));
});

/** A piece's gems, and what its strengthening and refining have cost. */
export function spentOnGear(gear: Gear): StruckReward[] {
  const spent = gemsIn(gear).map(({ id }) => gems(id));
  for (let lv = 0; lv < gear.strength; lv++) spent.push(money(MoneyTypeEnum.COIN, strengthRow(lv).cost));
  let exp = gear.refineExp;
  for (let lv = 0; lv < gear.refine; lv++) exp += refineRow(gear.record.pos, lv).exp;
  for (const material of [...config.materials].reverse()) {
    spent.push(items(material.id, Math.floor(exp / material.exp)));
    exp %= material.exp;
  }
  return spent.filter(({ num }) => num);
}

on(Rqst12804, (player, { type, id, gem_id, pos }) => {
  needForge(player);
  const gear = wornGearOf(player, id);
  const old = gear.gems[pos - 1];
  const gem = type === Inlay.PUT_IN ? recordOf(GemstoneVo, gem_id) : undefined;
  const takesOut = type === Inlay.TAKE_OUT && old && old === gem_id;
  if (old === undefined || !(gem || takesOut)) throw new Refusal(sharedTips.WRONG_PLACE);
  if (gem) {
    if (gemsIn(gear).some((other) => other.id !== old && other.type === gem.type))
      throw new Refusal(tips.SAME_GEM);
    take(player, [gems(gem.id)]);
    did(player, 'inlay');
  }
  if (old) give(player, [gems(old)]);
  const now = gem?.id ?? 0;
  forge(player, id, { gems: gear.gems.map((held, index) => (index === pos - 1 ? now : held)) });
  player.send(new Rspd12804({ id, gem_id: now, pos }));
});

on(Rqst10806, (player, { id }) => {
  needForge(player);
  const lower = recordOf(GemCompoundVo, recordOf(GemCompoundVo, id)?.lastID ?? 0);
  if (!lower) throw new Refusal(tips.LOWEST_GEM);
  take(player, [gems(id)]);
  give(player, [gems(lower.id, lower.cost)], shown.AT_ONCE);
  player.send(new Rspd10806());
});

/** Compounds from the lowest level up, so that what is made counts for the next level. */
on(Rqst10807, (player, { type }) => {
  needForge(player);
  const [spent, gained]: StruckReward[][] = [[], []];
  let step = recordOf(GemCompoundVo, config.lowestGems[type - 1]);
  for (let made = 0; step; step = recordOf(GemCompoundVo, step.nextID)) {
    const owned = countOf(player, GoodsTypeEnum.GEMSTONE, step.id);
    const next = canRise(step) ? Math.floor((owned + made) / step.cost) : 0;
    const change = made - next * step.cost;
    if (change) (change > 0 ? gained : spent).push(gems(step.id, Math.abs(change)));
    made = next;
  }
  if (!gained.length) throw new Refusal(tips.NO_GEMS);
  take(player, spent);
  give(player, gained, shown.AT_ONCE);
  player.send(new Rspd10807());
});

measure('gem_level', (player) =>
  allWorn(player)
    .flatMap(gemsIn)
    .reduce((sum, { lv }) => sum + lv, 0),
);

/** A set for every hero, with levels, a socket and holes left to fill. */
onVeteran((player) => {
  const set = records(EquipmentVo).filter(({ lv }) => lv === VETERAN.SET);
  const stones = records(GemstoneVo).filter(({ lv }) => lv === VETERAN.GEM);
  for (const hero of lineupOf(player))
    for (const { id: recordId, pos } of set.filter(({ pos }) => !gearAt(player, hero, pos))) {
      const [id] = give(player, [new StruckReward({ type: GoodsTypeEnum.EQUIP, id: recordId, num: 1 })]);
      forge(player, id, {
        strength: Math.max(0, wealth(player).lv - MANY_STEPS - hero.pos - pos),
        refine: VETERAN.REFINE - hero.pos,
        gems: [stones[pos - 1].id, stones[pos + 2].id, 0],
      });
      putOn(player, hero, gearOf(player, id));
      setNewRune(player, gearOf(player, id));
    }
});
