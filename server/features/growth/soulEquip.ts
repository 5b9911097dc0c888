/** Soul equipment: six beasts that are activated in order, fed, refined, and worn by one hero of the lineup each. */

import { clamp, numbersIn, sumOf } from '../../../src/basics/numbers';
import { GeneralBaseVo } from '../../../src/config/heroes';
import { BaseItemVo, EquipmentVo } from '../../../src/config/items';
import { sharedTips } from '../../../src/config/sharedTips';
import { SoulConfigVo, SoulCostVo, SoulLvVo, SoulNatureVo } from '../../../src/config/soulEquip';
import { Rqst12613 } from '../../../src/protocol/operator';
import { StruckGoodsAddInfo, StruckReward } from '../../../src/protocol/records';
import {
  BEASTS,
  Dress,
  MELT_CELLS,
  RefinePay,
  Rqst12700,
  Rqst12701,
  Rqst12702,
  Rqst12703,
  Rqst12704,
  Rqst12705,
  Rspd12700,
  Rspd12701,
  Rspd12702,
  Rspd12703,
  Rspd12704,
  Rspd12705,
  SOUL_LINES,
  StruckArtifactInfo,
} from '../../../src/protocol/soulEquip';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, Refusal } from '../../core/registry';
import { levelLeft, recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { needs, onOperator } from '../devtools/operator';
import { refundOfPiece } from '../economy/recycling';
import { flat } from '../heroes/attributes';
import {
  describePieces,
  fights,
  type Hero,
  heroDetails,
  heroOf,
  heroShare,
  lineupOf,
} from '../heroes/heroes';
import { onBenched } from '../heroes/lineup';
import { measure } from '../hud/deeds';
import { freeOf, give, items, kindOf, money, shown, single, take, takePiece } from '../items/bag';

const tips = {
  AT_THE_TOP: 133,
  NO_MATERIAL: 134,
  NOT_ACTIVATED: 135,
  ALL_LOCKED: 136,
  NO_MELTING: 752,
  WRONG_WEARER: 753,
  ACTIVATED: 754,
};
/** The lowest value of the lowest quality, as a part of its bound. */
const LEAST_SHARE = 0.4;
/**
 * Any other number in an operator's request rerolls the lines.
 */
const OperatorDeed = { ACTIVATE: 0, LEVEL: 1 };

const [config] = records(SoulConfigVo);
const opening = openingOf('SOULEQUIP');
/**
 * By level. The `exp` of a row is what the step from the level before costs, not a running total.
 */
const levels = new Map(records(SoulLvVo).map((one) => [one.lv, one]));
const natures = records(SoulNatureVo).filter(({ id }) => id);
/** How often each quality is rolled. */
const odds = numbersIn(config.notes.odds);

/**
 * `exp` counts from the current level on: each step up subtracts its cost, and the top level
 * resets it to 0.
 */
interface Beast {
  lv: number;
  exp: number;
  /** The instance id of its wearer, or empty. */
  general: string;
  /** By position. */
  lines: Record<number, [type: number, value: number]>;
}

/** The activated ones, by their number. */
export const beasts = part(
  'soulEquip',
  () => ({}) as Record<number, Beast>,
  (own) => {
    // A stored level needs a row in the sheet, or `heroShare` would give the wearer neither the
    // level's attributes nor the lines.
    for (const beast of Object.values(own)) beast.lv = levelLeft([...levels.keys()], beast.lv);
  },
);

const newBeast = (lv = 1): Beast => ({ lv, exp: 0, general: '', lines: {} });

function beastOf(player: Player, type: number): Beast {
  const beast = beasts(player)[type];
  if (!beast) throw new Refusal(tips.NOT_ACTIVATED);
  return beast;
}

/** The number of the beast that a hero wears; 0 for none. */
const wornBeast = (player: Player, { id }: Hero) =>
  BEASTS.find((type) => beasts(player)[type]?.general === id) ?? 0;

/**
 * Positions that were not rolled yet are left out, so a beast fresh from its activation yields an
 * empty list.
 */
const linesOf = ({ lines }: Beast, positions: readonly number[] = SOUL_LINES) =>
  positions
    .filter((pos) => lines[pos])
    .map((pos) => new StruckGoodsAddInfo({ pos, add_module: lines[pos][0], add_num: lines[pos][1] }));

/**
 * Object keys are strings, so the type is turned back into a number. Experience and lines are not
 * in this list; `tellBeast` sends them.
 */
function tellBeasts(player: Player) {
  const list = Object.entries(beasts(player)).map(
    ([type, { lv, general }]) => new StruckArtifactInfo({ type: Number(type), lv, general }),
  );
  player.send(new Rspd12704({ list }));
}

/** Also sent for a beast that isn't activated: the screen waits for it before it offers the activation. */
function tellBeast(player: Player, type: number) {
  // The new beast made here goes into the reply and is not stored, so asking activates nothing.
  const beast = beasts(player)[type] ?? newBeast();
  player.send(new Rspd12700({ type, exp: beast.exp, nature: linesOf(beast) }));
}

on(Rqst12704, tellBeasts);
on(Rqst12700, (player, { type }) => tellBeast(player, type));

on(Rqst12705, (player, { type }) => {
  opening.require(player);
  if (beasts(player)[type]) throw new Refusal(tips.ACTIVATED);
  // `find` gives the first beast still missing, so with the first two activated just the third
  // passes. The test above has to come first, or an activated beast would be reported as not
  // activated.
  if (type !== BEASTS.find((one) => !beasts(player)[one])) throw new Refusal(tips.NOT_ACTIVATED);
  take(player, [items(config.debris_id, config.cost[type - 1])]);
  beasts(player)[type] = newBeast();
  player.send(new Rspd12705({ type, lv: beasts(player)[type].lv }));
});

/** The experience that a beast still takes. */
const roomOf = ({ lv, exp }: Beast) =>
  sumOf([...levels.values()], (level) => (level.lv > lv && level.lv <= config.maxlv ? level.exp : 0)) - exp;

/**
 * Takes as much of a material as there is room for, and returns the experience that it gives. A request names no copies,
 * so the weakest go; what was spent on them joins `returns`.
 */
function melt(player: Player, thing: StruckReward, room: number, returns: StruckReward[]): number {
  const { type, id } = thing;
  const record = recordOf(BaseItemVo, id) ?? recordOf(GeneralBaseVo, id) ?? recordOf(EquipmentVo, id);
  // The type in the request has to match the id's own kind, because it decides below how the goods
  // are taken. A count of 0 is refused as well.
  if (!record?.melting || kindOf(id) !== type || !thing.num) throw new Refusal(tips.NO_MELTING);
  // Rounds up, so the last copy may overshoot: with room for 250 and 100 a copy, 3 of 5 are taken
  // and give 300. Once an earlier material has filled the room, this gives 0.
  const num = clamp(Math.ceil(room / record.melting), 0, thing.num);
  if (single.includes(type)) {
    const copies = describePieces(player, freeOf(player, thing));
    if (copies.length < num) throw new Refusal(sharedTips.TOO_FEW);
    copies.sort((a, b) => a.pow - b.pow || a.lv - b.lv || a.GoodAddList.length - b.GoodAddList.length);
    for (const copy of copies.slice(0, num)) {
      // The refund is worked out by id, so it comes before `takePiece` removes the piece.
      returns.push(...refundOfPiece(player, copy.id));
      takePiece(player, copy.id);
    }
  } else if (num) take(player, [new StruckReward({ type, id, num })]);
  return record.melting * num;
}

on(Rqst12701, (player, { type, cost_list }) => {
  const beast = beastOf(player, type);
  if (beast.lv >= config.maxlv) throw new Refusal(tips.AT_THE_TOP);
  if (!cost_list.length || cost_list.length > MELT_CELLS) throw new Refusal(tips.NO_MATERIAL);
  const returns: StruckReward[] = [];
  // The room is worked out anew for each entry, as the ones before it have raised `exp`.
  for (const thing of cost_list) beast.exp += melt(player, thing, roomOf(beast), returns);
  if (returns.length) give(player, returns, shown.AT_ONCE);
  // At level 3 with 250, and rows 4, 5 and 6 asking 100, 120 and 150, the beast ends at level 5
  // with 30. Each level up to `maxlv` needs its row.
  while (beast.lv < config.maxlv && beast.exp >= levels.get(beast.lv + 1)!.exp)
    beast.exp -= levels.get(++beast.lv)!.exp;
  // Drops what the last copy gave beyond the top level.
  if (beast.lv === config.maxlv) beast.exp = 0;
  player.send(new Rspd12701({ type, lv: beast.lv, exp: beast.exp }));
});

function refine({ random }: Player, { lines }: Beast, positions: readonly number[]) {
  for (const pos of positions) {
    const { id, bounds } = random.pick(natures);
    const band = random.pickWeighted([...odds.keys()], (index) => odds[index]);
    // Band 0 has no bound below it, so it starts at 40% of its own. Bounds of 100, 200 and 300
    // give the ranges 40 to 99, 100 to 199 and 200 to 299.
    lines[pos] = [
      id,
      random.between(bounds[band - 1] ?? Math.ceil(bounds[0] * LEAST_SHARE), bounds[band] - 1),
    ];
  }
}

on(Rqst12702, (player, { type, cost, lock }) => {
  const beast = beastOf(player, type);
  const open = SOUL_LINES.filter((pos) => !lock.some(({ id }) => id === pos));
  // The row is chosen by how many lines stay locked. They are counted from the open ones, so a
  // position locked twice, or one that doesn't exist, doesn't change the price.
  const price = recordOf(SoulCostVo, SOUL_LINES.length - open.length);
  if (!open.length || !price) throw new Refusal(tips.ALL_LOCKED);
  take(player, [
    cost === RefinePay.GOLD
      ? money(MoneyTypeEnum.GOLD, price.gole_cost)
      : items(config.refine_id, price.item_cost),
  ]);
  refine(player, beast, open);
  player.send(new Rspd12702({ type, nature: linesOf(beast, open) }));
});

on(Rqst12703, (player, { type, dress, general }) => {
  const beast = beastOf(player, type);
  const wearer = dress === Dress.OFF ? undefined : heroOf(player, general);
  // A hero who already wears a beast is refused, even if it is this one. A beast worn by someone
  // else passes straight to the new hero, as `general` is overwritten.
  if (wearer && (!fights(wearer) || wornBeast(player, wearer))) throw new Refusal(tips.WRONG_WEARER);
  beast.general = wearer?.id ?? '';
  player.send(new Rspd12703({ type, general_id: beast.general }));
});

onBenched((player, leaver, newcomer) => {
  const beast = beasts(player)[wornBeast(player, leaver)];
  if (!beast) return;
  // The beast stays with the place in the lineup: the newcomer gets it, or no one if there is no
  // newcomer.
  beast.general = newcomer?.id ?? '';
  tellBeasts(player);
});

heroDetails.push((player, hero) => ({ godEquip: wornBeast(player, hero) }));

heroShare((player, hero) => {
  const beast = beasts(player)[wornBeast(player, hero)];
  const level = beast && levels.get(beast.lv);
  // Lines are already pairs of attribute type and value, so they join the level's attributes as
  // they stand.
  return level ? [...flat(level.att, level.def, level.life), ...Object.values(beast.lines)] : [];
});

measure('soul_beast', (player) => Object.keys(beasts(player)).length);

onOperator(Rqst12613, (player, { id, type, raio }) => {
  needs(BEASTS.some((one) => one === id));
  if (type === OperatorDeed.ACTIVATE) beasts(player)[id] ??= newBeast();
  else if (type === OperatorDeed.LEVEL)
    Object.assign(beastOf(player, id), { lv: Math.min(raio || 1, config.maxlv), exp: 0 });
  else {
    const beast = beastOf(player, id);
    refine(player, beast, SOUL_LINES);
    // Works on the lines that `refine` has just filled: their types stay and the values give way
    // to `raio`. With 0 the rolled values stay too.
    if (raio) for (const pos of SOUL_LINES) beast.lines[pos] = [beast.lines[pos][0], raio];
  }
  tellBeasts(player);
  tellBeast(player, id);
});

onVeteran((player) => {
  const wearers = lineupOf(player);
  // Levels for the first three beasts, in the order of the lineup. With fewer than three heroes
  // the remaining beasts have no wearer.
  for (const [index, lv] of [24, 16, 9].entries()) {
    const beast = { ...newBeast(lv), general: wearers[index]?.id ?? '' };
    refine(player, beast, SOUL_LINES);
    beasts(player)[BEASTS[index]] = beast;
  }
  tellBeasts(player);
});
