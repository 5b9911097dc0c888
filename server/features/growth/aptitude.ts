/** A hero's aptitudes add to its attack, defence and life. They are refined up to limits, which a breakthrough raises. */
import { clamp, numbersIn } from '../../../src/basics/numbers';
import { GeneralConfigVo } from '../../../src/config/heroes';
import { sharedTips } from '../../../src/config/sharedTips';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import {
  Refining,
  Rqst10908,
  Rqst10909,
  Rspd10908,
  Rspd10909,
  TrainingFunction,
} from '../../../src/protocol/training';
import type { Link } from '../../core/Link';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, on, onSecond, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { operatorTraining } from '../devtools/operator';
import { type Figures, flat, WHOLE } from '../heroes/attributes';
import { type Hero, heroOf, heroShare, lineupOf, train } from '../heroes/heroes';
import { needOpen } from '../heroes/lineup';
import { did } from '../hud/deeds';
import { give, items, money, shown, take, tellPieces, traces } from '../items/bag';
import { takeCopies } from './training';

const tips = { FULL: 62, BROKEN_THROUGH: 292, NOT_FULL: 293, NOTHING_TO_RESET: 548 };

/** Requests count them from 1 in this order. */
const KINDS = ['att', 'def', 'hp'] as const;
type Kind = (typeof KINDS)[number];

const VETERAN_PERCENT = 20;

interface Aptitude {
  values: Figures;
  /** The result of the last normal refining, until the player keeps it or does anything else. */
  offer?: Figures;
  isbreak: number;
  /** What a reset gives back. */
  spent: { normal: number; total: number; money: number; general: number };
}

const aptitudes = part('aptitude', () => ({}) as Record<string, Aptitude>);
traces.push(aptitudes);

/** Auto refining ends with the connection that asked for it. */
const running = new WeakMap<Link, { id: string; guarded: Kind[] }>();

const config = () => records(GeneralConfigVo)[0];
const each = (value: (kind: Kind) => number): Figures => ({
  att: value('att'),
  def: value('def'),
  hp: value('hp'),
});

const aptitudeOf = (player: Player, id: string): Aptitude =>
  aptitudes(player)[id] ?? {
    values: each(() => 0),
    isbreak: 0,
    spent: { normal: 0, total: 0, money: 0, general: 0 },
  };

/** The hero's aptitude, to be changed. */
function own(player: Player, { id }: Hero): Aptitude {
  aptitudes(player)[id] = aptitudeOf(player, id);
  train(player, id, { isRefined: true });
  return aptitudes(player)[id];
}

function limitsOf({ record }: Hero, isbreak = 0): Figures {
  const first = { att: record.attack_limit, def: record.def_limit, hp: record.hp_limit };
  return each((kind) => first[kind] * (isbreak || 1));
}

function isFull(hero: Hero, { values, isbreak }: Aptitude): boolean {
  const limits = limitsOf(hero, isbreak);
  return KINDS.every((kind) => values[kind] >= limits[kind]);
}

heroShare((player, { id }) => {
  const { att, def, hp } = aptitudeOf(player, id).values;
  return flat(att, def, hp);
});

const operations: Record<number, (player: Player, hero: Hero, guarded: Kind[]) => void> = {
  [Refining.NORMAL](player, hero) {
    own(player, hero).offer = refine(player, hero, 'normal');
  },
  [Refining.ADVANCED](player, hero) {
    own(player, hero).values = refine(player, hero, 'total');
  },
  [Refining.KEEP](player, { id }) {
    const aptitude = aptitudeOf(player, id);
    aptitude.values = aptitude.offer ?? aptitude.values;
  },
  [Refining.AUTO](player, hero, guarded) {
    const aptitude = own(player, hero);
    const [before, rolled] = [aptitude.values, refine(player, hero, 'normal')];
    aptitude.values = each((kind) => Math.max(rolled[kind], guarded.includes(kind) ? before[kind] : 0));
  },
  [Refining.BREAK_BY_DIAMONDS](player, hero) {
    breakThrough(player, hero).money = config().break_cost;
    take(player, [diamonds(config().break_cost)]);
  },
  [Refining.BREAK_BY_COPIES](player, hero) {
    breakThrough(player, hero).general = hero.record.breakcost;
    takeCopies(player, hero, hero.record.breakcost);
  },
  [Refining.RESET]: reset,
};

on(Rqst10908, (player, { type, id, idlist }) => {
  const guarded = KINDS.filter((_, index) => idlist.some((option) => option.id === index + 1));
  if (player.main) running.delete(player.main);
  if (type === Refining.AUTO) refineByItself(player, heroOf(player, id).id, guarded);
  else operate(player, type, id);
});

onSecond((player) => {
  const auto = player.main && running.get(player.main);
  if (auto) refineByItself(player, auto.id, auto.guarded);
});

on(Rqst10909, (player, { id }) =>
  player.send(new Rspd10909(aptitudeOf(player, heroOf(player, id).id).spent)),
);

function operate(player: Player, type: number, id: string, guarded: Kind[] = []) {
  const hero = heroOf(player, id);
  if (type !== Refining.ASK && type !== Refining.STOP) {
    needOpen(player, TrainingFunction.APTITUDE);
    if (!operations[type] || !hero.record.attack_limit) throw new Refusal(sharedTips.NO_SUCH_STEP);
    operations[type](player, hero, guarded);
    tellPieces(player, [id]);
  }
  const aptitude = aptitudeOf(player, id);
  if (type !== Refining.NORMAL) delete aptitude.offer;
  const { offer, values, isbreak } = aptitude;
  player.send(new Rspd10908({ id, old_id: id, type, isbreak, ...(offer ?? values) }));
}

/** One step. The first that is refused ends the run: the player sees why, and the page hears that it has stopped. */
function refineByItself(player: Player, id: string, guarded: Kind[]) {
  const { world, main } = player;
  if (!main) return;
  if (world.act(player, () => operate(player, Refining.AUTO, id, guarded)))
    running.set(main, { id, guarded });
  else {
    running.delete(main);
    world.guard(() => operate(player, Refining.STOP, id), player);
  }
}

/** Pays for a refining and rolls it. The table gives its least and greatest change, as shares of the first limits. */
function refine(player: Player, hero: Hero, way: 'normal' | 'total'): Figures {
  const { scrutiny_id1, scrutiny_id2, scrutiny_cost, notes } = config();
  const aptitude = own(player, hero);
  if (isFull(hero, aptitude)) throw new Refusal(tips.FULL);
  take(player, [items(way === 'normal' ? scrutiny_id1 : scrutiny_id2, scrutiny_cost)]);
  aptitude.spent[way] += scrutiny_cost;
  did(player, 'aptitude');
  const [least, most] = numbersIn(way === 'normal' ? notes.refine1 : notes.refine2);
  const [first, limits] = [limitsOf(hero), limitsOf(hero, aptitude.isbreak)];
  return each((kind) => {
    const value = aptitude.values[kind];
    // An aptitude at its limit can't fall again, or all three would seldom be full together.
    if (value >= limits[kind]) return value;
    const change = Math.round((first[kind] * player.random.between(least, most)) / WHOLE);
    return clamp(value + change, 0, limits[kind]);
  });
}

/** Returns the record of what was spent on the hero, for the caller to add the price to. */
function breakThrough(player: Player, hero: Hero): Aptitude['spent'] {
  const aptitude = own(player, hero);
  if (aptitude.isbreak) throw new Refusal(tips.BROKEN_THROUGH);
  if (!isFull(hero, aptitude)) throw new Refusal(tips.NOT_FULL);
  aptitude.isbreak = Number(config().notes.break_factor);
  return aptitude.spent;
}

/** What was spent on a hero's aptitudes. */
export function spentOnAptitude(player: Player, { id, record }: Hero): StruckReward[] {
  const { scrutiny_id1, scrutiny_id2 } = config();
  const { normal, total, money: paid, general } = aptitudeOf(player, id).spent;
  const copies = new StruckReward({ type: GoodsTypeEnum.GENERAL, id: record.reborn, num: general });
  return [items(scrutiny_id1, normal), items(scrutiny_id2, total), diamonds(paid), copies].filter(
    ({ num }) => num,
  );
}

function reset(player: Player, hero: Hero) {
  if (!aptitudes(player)[hero.id]) throw new Refusal(tips.NOTHING_TO_RESET);
  take(player, [items(config().scrutiny_reset, 1)]);
  give(player, spentOnAptitude(player, hero), shown.AT_ONCE);
  delete aptitudes(player)[hero.id];
  train(player, hero.id, { isRefined: false });
}

const diamonds = (num: number) => money(MoneyTypeEnum.DIAMOND, num);

function fillLineup(player: Player, percent: number) {
  for (const hero of lineupOf(player).filter(({ record }) => record.attack_limit)) {
    const aptitude = own(player, hero);
    const limits = limitsOf(hero, aptitude.isbreak);
    aptitude.values = each((kind) => Math.round((limits[kind] * percent) / 100));
  }
}

command(
  'aptitude 100',
  "The aptitudes of the lineup's heroes, in percent of their limits",
  (player, [percent]) => fillLineup(player, clamp(Number(percent) || 0, 0, 100)),
);

onVeteran((player) => fillLineup(player, VETERAN_PERCENT));

/** Operators can only undo it. */
const OPERATOR_MODULE = 5;
operatorTraining[OPERATOR_MODULE] = (player, { id }, lv) => {
  if (!lv) delete aptitudes(player)[id];
};
