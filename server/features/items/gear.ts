/** Equipment: who wears which piece, what the forge has made of it, and what that gives its hero. */

import { sumOf } from '../../../src/basics/numbers';
import { EquipRefineVo, EquipStrengthVo, EquipSuitVo } from '../../../src/config/forging';
import { EquipmentVo, GemstoneVo } from '../../../src/config/items';
import { sharedTips } from '../../../src/config/sharedTips';
import { GEM_SOCKETS, Rqst12802, Rspd12802, Wear } from '../../../src/protocol/forging';
import { StruckReward, StruckStringList } from '../../../src/protocol/records';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { taskOpening } from '../account/functions';
import { type Bonus, parseBonuses, powerFrom } from '../heroes/attributes';
import { attributesOf, fights, type Hero, heroOf, heroShare, lineupOf, wornBy } from '../heroes/heroes';
import { measure } from '../hud/deeds';
import { bag, details, give, pieceOf, tellPieces, traces } from './bag';

/** What the forge has made of a piece. It stays with the piece, whoever wears it. */
interface Forged {
  strength: number;
  refine: number;
  refineExp: number;
  /** Record ids by socket; 0 for an empty one. */
  gems: readonly number[];
  /** Rune holes beyond those that it comes with. */
  boughtHoles: number;
}

export interface Gear extends Readonly<Forged> {
  /** Its instance id in the bag. */
  readonly id: string;
  readonly record: EquipmentVo;
  /** The instance id of its hero; empty for none. */
  readonly wearer: string;
}

const tips = { NO_SUCH_GEAR: 530, NOTHING_BETTER: 531 };

const UNFORGED: Forged = {
  strength: 0,
  refine: 0,
  refineExp: 0,
  gems: GEM_SOCKETS.map(() => 0),
  boughtHoles: 0,
};

/** Refuses the forge's work until the main task that opens it. */
export const needForge = taskOpening('FORGE');

const forged = part('gear', () => ({}) as Record<string, Partial<Forged>>);
traces.push(forged);

/** A piece by an instance id, which may come from a client: refuses one that isn't the player's. */
export function gearOf(player: Player, id: string): Gear {
  const piece = pieceOf(player, id);
  if (piece?.type !== GoodsTypeEnum.EQUIP) throw new Refusal(tips.NO_SUCH_GEAR);
  const record = recordOf(EquipmentVo, piece.id) ?? new EquipmentVo();
  return { ...UNFORGED, ...forged(player)[id], id, record, wearer: piece.cell ?? '' };
}

/** The same for a piece that has to be worn: the forge works on no other. */
export function wornGearOf(player: Player, id: string): Gear {
  const gear = gearOf(player, id);
  if (!gear.wearer) throw new Refusal(tips.NO_SUCH_GEAR);
  return gear;
}

export const outfitOf = (player: Player, hero: Hero): Gear[] =>
  wornBy(player, hero).map((id) => gearOf(player, id));

export const gearAt = (player: Player, hero: Hero, pos: number): Gear | undefined =>
  outfitOf(player, hero).find(({ record }) => record.pos === pos);

/** All that the lineup wears. */
export const allWorn = (player: Player): Gear[] => lineupOf(player).flatMap((hero) => outfitOf(player, hero));

export function forge(player: Player, id: string, change: Partial<Forged>) {
  forged(player)[id] = { ...forged(player)[id], ...change };
}

export const gems = (id: number, num = 1) => new StruckReward({ type: GoodsTypeEnum.GEMSTONE, id, num });

// What it gives

const strengthRows = new Map(records(EquipStrengthVo).map((row) => [row.lv, row]));
const refineRows = new Map(records(EquipRefineVo).map((row) => [`${row.pos}_${row.lv}`, row]));

export const strengthRow = (lv: number) => strengthRows.get(lv) ?? new EquipStrengthVo();
export const refineRow = (pos: number, lv: number) => refineRows.get(`${pos}_${lv}`) ?? new EquipRefineVo();
export const gemsIn = (gear: Gear) => gear.gems.flatMap((id) => recordOf(GemstoneVo, id) ?? []);

function bonusesOf(gear: Gear): Bonus[] {
  const { record, strength, refine } = gear;
  return [
    [record.getNatureType() ?? 0, (record.getValue() ?? 0) + strengthRow(strength).ratio],
    ...refineRow(record.pos, refine).getNatrues(),
    ...gemsIn(gear).map(({ notes }): Bonus => [Number(notes.attr), Number(notes.value)]),
  ];
}

/** Pieces of one level make a set. */
const setBonuses = (outfit: Gear[]): Bonus[] =>
  records(EquipSuitVo)
    .filter(({ type, count }) => outfit.filter(({ record }) => record.lv === type).length >= count)
    .flatMap(({ notes }) => parseBonuses(notes.bonus));

heroShare((player, hero) => {
  const outfit = outfitOf(player, hero);
  return outfit.length ? [...outfit.flatMap(bonusesOf), ...setBonuses(outfit)] : [];
});

details[GoodsTypeEnum.EQUIP] = (player, id) => ({ lv: gearOf(player, id).strength });

measure('equip_worn', (player) => allWorn(player).length);

// Wearing

on(Rqst12802, (player, { type, id, general, change }) => {
  const takesOff = type === Wear.TAKE_OFF || type === Wear.TAKE_OFF_AND_GEMS;
  const old = takesOff || type === Wear.REPLACE ? wornGearOf(player, takesOff ? id : change) : undefined;
  const hero = heroOf(player, old?.wearer ?? general);
  if (!fights(hero)) throw new Refusal(sharedTips.WRONG_SLOT);
  if (old) takeOff(player, old, type === Wear.TAKE_OFF);
  if (type === Wear.BEST) wearBest(player, hero);
  else if (type === Wear.PUT_ON || type === Wear.REPLACE)
    putOn(player, hero, gearOf(player, id), old?.record.pos);
  else if (!takesOff) throw new Refusal(sharedTips.WRONG_SLOT);
  const equip_info = wornBy(player, hero).map((Id) => new StruckStringList({ Id }));
  player.send(new Rspd12802({ general: hero.id, equip_info }));
});

export function putOn(player: Player, hero: Hero, gear: Gear, pos = gear.record.pos) {
  if (gear.wearer) throw new Refusal(tips.NO_SUCH_GEAR);
  if (gear.record.pos !== pos || gearAt(player, hero, pos)) throw new Refusal(sharedTips.WRONG_SLOT);
  bag(player).pieces[gear.id].cell = hero.id;
  tellPieces(player, [gear.id]);
}

function takeOff(player: Player, gear: Gear, keepsGems: boolean) {
  if (!keepsGems) {
    give(
      player,
      gemsIn(gear).map(({ id }) => gems(id)),
    );
    forge(player, gear.id, { gems: UNFORGED.gems });
  }
  bag(player).pieces[gear.id].cell = '';
  tellPieces(player, [gear.id]);
}

/**
 * The pieces that fit a slot trade, so that one of them has the finest kind, the most that the forge has made of any, and
 * the most bought holes. Only runes stay where they are, so it is the one with which the hero is strongest. Of these
 * changes it makes those that do most together, as a broken set may cost more than a better piece brings.
 */
function wearBest(player: Player, hero: Hero) {
  const value = ({ record }: Gear) => record.getValue() ?? 0;
  const work = (gear: Gear) => sumOf(bonusesOf(gear), ([, bonus]) => bonus) - value(gear);
  const { pieces } = bag(player);
  const spare = Object.entries(pieces)
    .filter(([, { type, cell }]) => type === GoodsTypeEnum.EQUIP && !cell)
    .map(([id]) => gearOf(player, id));
  const usable = [...outfitOf(player, hero), ...spare];

  const put = (gears: readonly Gear[]) => {
    for (const { id, record, wearer, ...made } of gears) {
      Object.assign(pieces[id], { id: record.id, cell: wearer });
      forge(player, id, made);
    }
  };
  const strongest = (choices: Gear[][]) => {
    const powers = choices.map((choice) => {
      const before = choice.map(({ id }) => gearOf(player, id));
      put(choice);
      const power = powerFrom(attributesOf(player, hero));
      put(before);
      return power;
    });
    return choices[powers.indexOf(Math.max(...powers))];
  };

  let choices: Gear[][] = [[]];
  for (const pos of new Set(spare.map(({ record }) => record.pos))) {
    const fitting = usable.filter(({ record }) => record.pos === pos);
    const most = (worth: typeof value) =>
      fitting.reduce((best, gear) => (worth(gear) > worth(best) ? gear : best));
    const [finest, forged, pierced] = [value, work, ({ boughtHoles }: Gear) => boughtHoles].map(most);
    const traders = [...new Set([fitting[0], finest, forged, pierced])];
    if (traders.every(({ wearer }) => wearer)) continue;
    const trades = traders.map((own) =>
      traders.map((gear) => {
        const after = (best: Gear) => (gear === own ? best : gear === best ? own : gear);
        const [{ record }, { boughtHoles }] = [after(finest), after(pierced)];
        return { ...after(forged), id: gear.id, record, boughtHoles, wearer: gear === own ? hero.id : '' };
      }),
    );
    const trade = strongest(trades);
    choices = choices.flatMap((others) => [[...others, ...trade], others]);
  }

  const best = strongest(choices);
  if (!best.length) throw new Refusal(tips.NOTHING_BETTER);
  put(best);
  for (const gear of best)
    if (gear.wearer) tellPieces(player, [gear.id]);
    else takeOff(player, gear, false);
}
