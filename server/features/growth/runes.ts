/** Runes: composed from fragments, set into the holes of worn equipment, baptized, quenched and broken through. */

import { clamp, numbersIn } from '../../../src/basics/numbers';
import { RuneConfigVo, RuneQuenchVo } from '../../../src/config/forging';
import { parseRewards } from '../../../src/config/kinds';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  Quenched,
  Rqst12805,
  Rqst12806,
  Rqst12807,
  Rqst12808,
  Rqst12809,
  Rqst12810,
  Rqst12811,
  Rqst12812,
  Rspd12805,
  Rspd12806,
  Rspd12807,
  Rspd12808,
  Rspd12809,
  Rspd12810,
  Rspd12811,
  Rspd12812,
  RUNE_HOLES,
  RUNE_LINES,
  RuneBag,
  RuneWear,
  StruckRuneBaseInfo,
  StruckRuneDetail,
  StruckRuneInfo,
} from '../../../src/protocol/forging';
import { StruckGoodsAddInfo, StruckNatureVo } from '../../../src/protocol/records';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { type Bonus, parseBonuses } from '../heroes/attributes';
import { heroAt, heroShare, wornBy } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { countOf, items, pieceOf, take } from '../items/bag';
import { forge, type Gear, gearAt, gearOf, needForge, wornGearOf } from '../items/gear';

interface Line {
  type: number;
  value: number;
}

interface Rune {
  id: number;
  /** The equipment position that it fits. */
  kind: number;
  lines: Line[];
  breaks: number;
  /** The piece that it was last set into, and the hole. It is spare while nobody wears that piece. */
  piece: string;
  hole: number;
}

const tips = {
  MOST_LOCKS: 286,
  HIGHEST: 287,
  MOST_HOLES: 290,
  NO_SUCH_RUNE: 533,
  TOO_MANY: 534,
};

/** Of one kind; more would not fit into a message. */
const MOST_RUNES = 500;

/** In percent of a line's highest value: what it is rolled at, and the outcomes of quenching with their weights. */
const ROLL = { least: 10, most: 50 };
const QUENCHINGS = [
  { weight: 65, least: 3, most: 8 },
  { weight: 15, least: 0, most: 0 },
  { weight: 20, least: -3, most: -1 },
];

const [config] = records(RuneConfigVo);
/** By kind: its fragment, and what each break adds. */
const fragments = numbersIn(config.notes.fragments, '|');
const breakBonuses = parseBonuses(config.notes.breaks);

const runes = part(
  'runes',
  () => ({ next: 1, owned: [] as Rune[] }),
  (own) => {
    own.owned = own.owned.filter(({ kind }) => attributesFor(kind).length && breakBonuses[kind - 1]);
  },
);

/** The piece that takes over a rune may have fewer holes: until it has that one, the rune is spare. */
const hasHole = (player: Player, { piece, hole }: Rune) => hole <= holesOf(gearOf(player, piece));
const isSpare = (player: Player, rune: Rune) => !pieceOf(player, rune.piece)?.cell || !hasHole(player, rune);
const runesIn = (player: Player, id: string) =>
  runes(player).owned.filter((rune) => rune.piece === id && hasHole(player, rune));
const attributesFor = (kind: number) => records(RuneQuenchVo).filter(({ id }) => id === kind);

function runeOf(player: Player, id: number): Rune {
  const rune = runes(player).owned.find((one) => one.id === id);
  if (!rune) throw new Refusal(tips.NO_SUCH_RUNE);
  return rune;
}

/** A piece that has taken over bought holes has no more of them than may be bought for it. */
export const holesOf = ({ record, boughtHoles }: Gear) =>
  record.runes_hole + Math.min(boughtHoles, record.runes_hole1);

export const runeList = (player: Player, gear: Gear): StruckGoodsAddInfo[] =>
  runesIn(player, gear.id).map(
    ({ id, kind, hole }) => new StruckGoodsAddInfo({ pos: hole, add_module: kind, add_num: id }),
  );

function breakAdd({ kind, breaks }: Rune): StruckNatureVo[] {
  const [type, value] = breakBonuses[kind - 1];
  return breaks ? [new StruckNatureVo({ type, value: value * breaks })] : [];
}

heroShare((player, hero) =>
  wornBy(player, hero)
    .flatMap((id) => runesIn(player, id))
    .flatMap((rune) => [...rune.lines, ...breakAdd(rune)])
    .map(({ type, value }): Bonus => [type, value]),
);

// Holes and the rune bag

on(Rqst12805, (player, { equip_id }) => {
  needForge(player);
  const gear = wornGearOf(player, equip_id);
  if (gear.boughtHoles >= gear.record.runes_hole1 || holesOf(gear) >= RUNE_HOLES)
    throw new Refusal(tips.MOST_HOLES);
  take(player, config.holeCost(holesOf(gear) + 1));
  // The new hole is empty.
  for (const rune of runes(player).owned)
    if (rune.piece === gear.id && !hasHole(player, rune)) Object.assign(rune, { piece: '', hole: 0 });
  forge(player, gear.id, { boughtHoles: gear.boughtHoles + 1 });
  player.send(new Rspd12805({ equip_id }));
});

on(Rqst12810, (player, { type, pos, id, general_pos }) => {
  needForge(player);
  const rune = runeOf(player, id);
  const hero = heroAt(player, general_pos);
  const gear = hero && gearAt(player, hero, rune.kind);
  if (!gear || pos < 1 || pos > holesOf(gear) || type > RuneWear.REPLACE)
    throw new Refusal(sharedTips.WRONG_PLACE);
  const old = runesIn(player, gear.id).find(({ hole }) => hole === pos);
  const takesOff = type === RuneWear.TAKE_OFF;
  if (takesOff ? old !== rune : !isSpare(player, rune)) throw new Refusal(tips.NO_SUCH_RUNE);
  if (old) Object.assign(old, { piece: '', hole: 0 });
  if (!takesOff) Object.assign(rune, { piece: gear.id, hole: pos });
  player.send(new Rspd12810({ type, equipId: gear.id, pos, runeId: takesOff ? 0 : id }));
});

on(Rqst12811, (player, { type, pos: kind }) => {
  const fragment = fragments[kind - 1];
  if (!fragment) throw new Refusal(sharedTips.WRONG_PLACE);
  const ofKind = () => runes(player).owned.filter((rune) => rune.kind === kind);
  if (type === RuneBag.COMPOSE) {
    needForge(player);
    if (ofKind().length >= MOST_RUNES) throw new Refusal(tips.TOO_MANY);
    take(player, [items(fragment, config.compose)]);
    create(player, kind);
    did(player, 'rune');
  }
  const spare = ofKind()
    .filter((rune) => isSpare(player, rune))
    .reverse()
    .map((rune) => {
      const values = rune.lines.map((line) => new StruckNatureVo(line));
      return new StruckRuneInfo({
        num: 1,
        id: rune.id,
        values,
        breakTimes: rune.breaks,
        break_add: breakAdd(rune),
      });
    });
  player.send(new Rspd12811({ num: countOf(player, GoodsTypeEnum.ITEM, fragment), runes: spare }));
});

on(Rqst12812, (player, { equip_id }) => {
  const detail = runesIn(player, gearOf(player, equip_id).id).map((rune) => {
    const attr_info = rune.lines.map(
      ({ type, value }, index) =>
        new StruckGoodsAddInfo({ pos: index + 1, add_module: type, add_num: value }),
    );
    return new StruckRuneDetail({ pos: rune.hole, attr_info, break: rune.breaks, break_add: breakAdd(rune) });
  });
  player.send(new Rspd12812({ detail }));
});

function create(player: Player, kind: number): Rune {
  const own = runes(player);
  const rune = { id: own.next++, kind, lines: roll(player, kind, []), breaks: 0, piece: '', hole: 0 };
  own.owned.push(rune);
  return rune;
}

/** Gives a piece a new rune for its first hole. */
export function setNewRune(player: Player, gear: Gear) {
  Object.assign(create(player, gear.record.pos), { piece: gear.id, hole: 1 });
}

// Working on a rune

on(Rqst12806, (player, { id }) => tell(player, runeOf(player, id)));

on(Rqst12807, (player, { id, locks }) => {
  needForge(player);
  const rune = runeOf(player, id);
  const locked = new Set(locks.map((lock) => lock.id - 1));
  if ([...locked].some((index) => !rune.lines[index])) throw new Refusal(sharedTips.WRONG_PLACE);
  if (locked.size > config.lock_number) throw new Refusal(tips.MOST_LOCKS);
  take(player, [...parseRewards(config.clear_cost), ...config.lockCost(locked.size)]);
  const kept = rune.lines.map((line, index) => (locked.has(index) ? line : undefined));
  rune.lines = roll(player, rune.kind, kept);
  player.send(new Rspd12807());
  tell(player, rune);
});

on(Rqst12808, (player, { id, pos }) => {
  needForge(player);
  const rune = runeOf(player, id);
  const line = rune.lines[pos - 1];
  if (!line) throw new Refusal(sharedTips.WRONG_PLACE);
  const highest = attributesFor(rune.kind).find((row) => row.runes_quality === line.type)?.max_red ?? 0;
  if (line.value >= highest) throw new Refusal(tips.HIGHEST);
  take(player, parseRewards(config.quenching_cost));
  const before = line.value;
  const outcome = player.random.pickWeighted(QUENCHINGS, ({ weight }) => weight);
  line.value = clamp(before + shareOf(player, highest, outcome), 1, highest);
  player.send(new Rspd12808());
  tell(player, rune, { pos, by: line.value - before });
});

on(Rqst12809, (player, { id }) => {
  needForge(player);
  const rune = runeOf(player, id);
  if (rune.breaks >= config.break__max) throw new Refusal(sharedTips.NO_MORE);
  take(player, parseRewards(config.break_cost));
  rune.breaks++;
  player.send(new Rspd12809());
  tell(player, rune);
});

const shareOf = (player: Player, whole: number, { least, most }: typeof ROLL) =>
  player.random.between(Math.round((whole * least) / 100), Math.round((whole * most) / 100));

/** Rerolls the lines that aren't locked; no attribute comes twice. */
function roll(player: Player, kind: number, kept: (Line | undefined)[]): Line[] {
  const left = attributesFor(kind).filter((row) => !kept.some((line) => line?.type === row.runes_quality));
  const newLine = (): Line => {
    const [row] = left.splice(player.random.between(0, left.length - 1), 1);
    return { type: row.runes_quality, value: shareOf(player, row.max_red, ROLL) };
  };
  return Array.from({ length: RUNE_LINES }, (_, index) => kept[index] ?? newLine());
}

function tell(player: Player, rune: Rune, quenched?: { pos: number; by: number }) {
  const list = rune.lines.map((line, index) => new StruckRuneBaseInfo({ ...line, pos: index + 1 }));
  if (quenched) {
    const state = [Quenched.LOWERED, Quenched.UNCHANGED, Quenched.RAISED][Math.sign(quenched.by) + 1];
    Object.assign(list[quenched.pos - 1], { state, addValue: Math.abs(quenched.by) });
  }
  player.send(new Rspd12806({ id: rune.id, list, count: rune.breaks, break_add: breakAdd(rune) }));
}
