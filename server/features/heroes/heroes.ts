/**
 * The heroes that a player owns, their places, and their attributes and power. Every feature that makes heroes
 * stronger adds its share here (`heroShare`, `teamShare`); the client and the next fight follow by themselves.
 */

import { clamp, sumOf } from '../../../src/basics/numbers';
import { GeneralBaseVo, GeneralConfigVo, GeneralUpgradeVo } from '../../../src/config/heroes';
import { ASSIST_SLOTS, LINEUP_SLOTS, Rspd10902 } from '../../../src/protocol/heroes';
import { Rspd10702 } from '../../../src/protocol/player';
import {
  idList,
  StruckGeneral,
  StruckGeneralPos,
  StruckGoods,
  StruckStringList,
} from '../../../src/protocol/records';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { derived } from '../../core/derived';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { onSettle, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import type { Person } from '../account/people';
import { measure } from '../hud/deeds';
import { bag, describe, details, pieceOf, reservations, tellPieces, traces } from '../items/bag';
import { type Attributes, type Bonus, percent, powerFrom, WHOLE, withBonuses } from './attributes';
import { ownBonuses, ownFigures, type Training, UNTRAINED } from './heroGrowth';

/** A hero as it is now. A copy with other values (`{ ...hero, lv: hero.lv + 1 }`) previews what it would become. */
export interface Hero extends Readonly<Training> {
  /** Its instance id in the bag. */
  readonly id: string;
  readonly record: GeneralBaseVo;
  /** 1 to 6 in the lineup, 7 to 12 assisting, 0 neither. */
  readonly pos: number;
}

/** A hero as it goes into a fight. */
export interface TeamHero {
  pos: number;
  hero: GeneralBaseVo;
  lv: number;
  /** The soul form. */
  form: number;
  isGod: number;
  attributes: Attributes;
}

const NO_SUCH_HERO = 540;

const trainings = part(
  'heroes',
  () => ({}) as Record<string, Partial<Training>>,
  (own) => {
    const levels = records(GeneralUpgradeVo).length;
    for (const training of Object.values(own)) if (training.lv) training.lv = Math.min(training.lv, levels);
  },
);
traces.push(trainings);
/** Instance ids by slot. */
const slots = part('lineup', () => ({}) as Record<number, string>);

// Who is owned, and who stands where

const owns = (player: Player, instance: string) => pieceOf(player, instance)?.type === GoodsTypeEnum.GENERAL;

/** A hero by an instance id, which may come from a client: refuses one that isn't the player's. */
export function heroOf(player: Player, instance: string): Hero {
  if (!owns(player, instance)) throw new Refusal(NO_SUCH_HERO);
  return {
    ...UNTRAINED,
    ...trainings(player)[instance],
    id: instance,
    record: recordOf(GeneralBaseVo, bag(player).pieces[instance].id) ?? new GeneralBaseVo(),
    pos: slotOf(player, instance),
  };
}

export const heroesOf = (player: Player): Hero[] =>
  Object.keys(bag(player).pieces)
    .filter((instance) => owns(player, instance))
    .map((instance) => heroOf(player, instance));

/** The slot that a hero holds; 0 for none. */
export const slotOf = (player: Player, instance: string): number =>
  Number(Object.entries(slots(player)).find(([, held]) => held === instance)?.[0] ?? 0);

/** The instance ids in all slots. */
export const slotted = (player: Player): string[] => Object.values(slots(player));

export function heroAt(player: Player, pos: number): Hero | undefined {
  const instance = slots(player)[pos];
  return instance && owns(player, instance) ? heroOf(player, instance) : undefined;
}

export const lineupOf = (player: Player): Hero[] => LINEUP_SLOTS.flatMap((pos) => heroAt(player, pos) ?? []);
export const assistsOf = (player: Player): Hero[] => ASSIST_SLOTS.flatMap((pos) => heroAt(player, pos) ?? []);
export const fights = (hero: Hero): boolean => LINEUP_SLOTS.includes(hero.pos);

/** Puts a hero into a slot, or with 0 into none, without checks or messages. */
export function place(player: Player, instance: string, pos: number) {
  delete slots(player)[slotOf(player, instance)];
  if (pos) slots(player)[pos] = instance;
}

/** The instance ids of all worn equipment, by the hero who wears it. */
const outfits = derived((player) => {
  const worn: Record<string, string[]> = {};
  for (const [instance, { type, cell }] of Object.entries(bag(player).pieces))
    if (cell && type === GoodsTypeEnum.EQUIP) worn[cell] = [...(worn[cell] ?? []), instance];
  return worn;
});

/** The instance ids of the equipment that a hero wears. Only heroes of the lineup wear any. */
export const wornBy = (player: Player, hero: Hero): readonly string[] =>
  (fights(hero) && outfits(player)[hero.id]) || [];

/** Changes how far a hero is trained. */
export function train(player: Player, instance: string, change: Partial<Training>) {
  trainings(player)[instance] = { ...trainings(player)[instance], ...change };
}

/** The copies of a hero's first star step that may be consumed for it: in no slot, and with nothing spent on them. */
export const spareCopies = (player: Player, { id, record }: Hero): Hero[] =>
  heroesOf(player).filter(
    (copy) =>
      copy.record.id === record.reborn &&
      copy.id !== id &&
      !copy.pos &&
      Object.entries(UNTRAINED).every(([name, value]) => copy[name as keyof Training] === value),
  );

/** Sets the level of the whole lineup. */
export function trainTeam(player: Player, level: number) {
  const lv = clamp(level, 1, records(GeneralConfigVo)[0].lv_max);
  for (const { id } of lineupOf(player)) train(player, id, { lv });
}

// Attributes and power

type Share = (player: Player, hero: Hero) => readonly Bonus[];
type TeamShare = (player: Player) => readonly Bonus[];

const heroShares: Share[] = [];
const teamShares: TeamShare[] = [];

/** Adds what a feature gives to a single hero, such as its equipment. */
export const heroShare = (share: Share) => heroShares.push(share);

/** Adds what a feature gives to every hero of the lineup, such as a mount. */
export const teamShare = (share: TeamShare) => teamShares.push(share);

/** What every hero of the lineup gets: worked out once for all of them. */
const teamBonuses = derived((player) => teamShares.flatMap((share) => share(player)));

/** A hero's attributes with everything that makes it stronger. */
export const attributesOf = (
  player: Player,
  hero: Hero,
  ofTeam: readonly Bonus[] = fights(hero) ? teamBonuses(player) : [],
): Attributes =>
  withBonuses(ownFigures(hero.record, hero), [
    ...ownBonuses(hero.record, hero),
    ...heroShares.flatMap((share) => share(player, hero)),
    ...ofTeam,
  ]);

/** The lineup with its attributes. */
const readied = derived((player) => {
  const ofTeam = teamBonuses(player);
  return lineupOf(player).map((hero) => ({ hero, attributes: attributesOf(player, hero, ofTeam) }));
});

/** The power of the lineup. */
export const powerOf = (player: Player): number =>
  sumOf(readied(player), ({ attributes }) => powerFrom(attributes));

/** The strongest hero of a class, as rankings have it: `value` is the record's id. */
interface Champion {
  value: number;
  general_power: number;
  general_level: number;
}

/**
 * How strong the lineup was after the player's last action. Lists, maps and rankings show a player to others by it, so
 * that nobody's request works out somebody else's heroes, or fails over them.
 */
const strength = part('strength', () => ({
  /** -1 until it is known. */
  power: -1,
  /** By class. */
  champions: {} as Record<number, Champion>,
}));

/** The strongest hero of each class. */
export function championsAmong(heroes: readonly Pick<StruckGeneral, 'goods_id' | 'power' | 'lv'>[]) {
  const champions: Record<number, Champion> = {};
  for (const { goods_id, power, lv } of heroes) {
    const career = recordOf(GeneralBaseVo, goods_id)?.career ?? 0;
    if (power > (champions[career]?.general_power ?? 0))
      champions[career] = { value: goods_id, general_power: power, general_level: lv };
  }
  return champions;
}

const strengthIn = (lineup: readonly StruckGeneral[]) => ({
  power: sumOf(lineup, ({ power }) => power),
  champions: championsAmong(lineup),
});

export function strengthOf(player: Player) {
  const own = strength(player);
  // A player of an earlier server, who hasn't been here since.
  if (own.power < 0)
    try {
      Object.assign(own, strengthIn(team(player)));
    } catch (error) {
      console.error(error);
      own.power = 0;
    }
  return own;
}

/** The lineup of a player, or of one of the people who live on a server, ready to fight. */
export function fightersOf(who: Player | Person): TeamHero[] {
  if (!(who instanceof Player)) return fightersOfPerson(who);
  return readied(who).map(({ hero, attributes }) => {
    const { pos, record, lv, form, isGod } = hero;
    return { pos, hero: record, lv, form, isGod, attributes };
  });
}

/** A simulated person has only a level and a power: one percentage stands in for all other growth. */
function fightersOfPerson({ heroes, lv, power }: Person): TeamHero[] {
  const team = heroes.flatMap((id) => recordOf(GeneralBaseVo, id) ?? []).sort((a, b) => b.def - a.def);
  const figures = team.map((hero) => ownFigures(hero, { ...UNTRAINED, lv }));
  const rest = WHOLE * (power / sumOf(figures, (own) => powerFrom(withBonuses(own))) - 1);
  return team.map((hero, index) => ({
    pos: LINEUP_SLOTS[index],
    hero,
    lv,
    form: 0,
    isGod: 0,
    attributes: withBonuses(figures[index], percent(rest, rest, rest)),
  }));
}

// What the client is told

/** What other features add to a hero's description, such as its soul equipment. */
export const heroDetails: ((player: Player, hero: Hero) => Partial<StruckGeneral>)[] = [];

export function describeHero(
  player: Player,
  hero: Hero,
  attributes = attributesOf(player, hero),
): StruckGeneral {
  const { id, record, lv, pos, form, isGod, streng, soul_lv, soul_star } = hero;
  const { att, def, hp } = attributes;
  const equip = wornBy(player, hero).map((Id) => new StruckStringList({ Id }));
  return Object.assign(
    new StruckGeneral({ id, goods_id: record.id, lv, pos, state: form, isGod, streng, soul_lv, soul_star }),
    { equip, att, def, hp, power: powerFrom(attributes) },
    ...heroDetails.map((more) => more(player, hero)),
  );
}

export const team = derived((player) =>
  readied(player).map(({ hero, attributes }) => describeHero(player, hero, attributes)),
);

export const assists = (player: Player): StruckGeneralPos[] =>
  assistsOf(player).map(({ id, pos }) => new StruckGeneralPos({ id, pos }));

reservations.push((player, instance) => slotOf(player, instance) > 0);

details[GoodsTypeEnum.GENERAL] = (player, instance) => {
  const hero = heroOf(player, instance);
  return { lv: hero.lv, pow: Math.min(powerFrom(attributesOf(player, hero)), 0xffffffff) };
};

/**
 * Pieces as the client holds them. Of a large bag most are heroes without training, who are alike by their record, and
 * to work each out would take long.
 */
export function describePieces(player: Player, instances: readonly string[]): StruckGoods[] {
  const { pieces } = bag(player);
  const alike = new Map<number, StruckGoods>();
  return instances.map((id) => {
    const { type, id: record } = pieces[id];
    if (type !== GoodsTypeEnum.GENERAL || trainings(player)[id] || slotOf(player, id))
      return describe(player, id);
    const one = alike.get(record) ?? describe(player, id);
    alike.set(record, one);
    return new StruckGoods({ ...one, id });
  });
}

const figures = ['power', 'att', 'def', 'hp'] as const;

/** The fate bonds that strengthen the lineup, by the id of their record. */
export const bondsOfTeam: ((player: Player) => number[])[] = [];

/** The lineup as it was last sent to the client. */
const told = new WeakMap<
  Player,
  Record<(typeof figures)[number], number> & {
    lineup: readonly StruckGeneral[];
    heroes: Map<string, string>;
    bonds: number[];
  }
>();

onSettle((player) => {
  const lineup = team(player);
  const before = told.get(player);
  if (before?.lineup === lineup) return;
  const [power, att, def, hp] = figures.map((figure) => sumOf(lineup, (hero) => hero[figure]));
  const heroes = new Map(lineup.map((one) => [one.id, JSON.stringify(one)]));
  const bonds = bondsOfTeam.flatMap((read) => read(player));
  const now = { lineup, power, att, def, hp, heroes, bonds };
  told.set(player, now);
  Object.assign(strength(player), strengthIn(lineup));
  if (!before) return;

  // Heroes who leave are sent first, so that their slots are free for those who follow.
  const leavers = [...before.heroes.keys()]
    .filter((id) => !now.heroes.has(id) && owns(player, id))
    .map((id) => describeHero(player, heroOf(player, id)));
  const list = [...leavers, ...lineup.filter(({ id }) => before.heroes.get(id) !== now.heroes.get(id))];
  if (list.length) {
    tellPieces(
      player,
      list.map(({ id }) => id),
    );
    player.send(new Rspd10902({ list }));
  }
  if (before.power === power) return;
  // Several heroes may have the same bond: each that wakes counts.
  const awake = [...bonds];
  for (const id of before.bonds) if (awake.includes(id)) awake.splice(awake.indexOf(id), 1);
  player.send(
    new Rspd10702({
      power,
      att: String(att - before.att),
      def: String(def - before.def),
      hp: String(hp - before.hp),
      causelist: idList(awake),
    }),
  );
}, 'power');

measure('power', powerOf);
measure('lineup', (player) => lineupOf(player).length);
measure('assist', (player) => assistsOf(player).length);
measure('hero_level', (player, level) => {
  const trained = trainings(player);
  return countHeroes(player, (instance) => (trained[instance]?.lv ?? UNTRAINED.lv) >= Number(level));
});
measure('hero_star', (player, star) =>
  countHeroes(player, (_, id) => (recordOf(GeneralBaseVo, id)?.star ?? 0) >= Number(star)),
);

/** Runs after every request, for tasks, so it avoids building `Hero` objects. */
function countHeroes(player: Player, counts: (instance: string, id: number) => boolean): number {
  const { pieces } = bag(player);
  let count = 0;
  for (const instance in pieces) {
    const { type, id } = pieces[instance];
    if (type === GoodsTypeEnum.GENERAL && counts(instance, id)) count++;
  }
  return count;
}
