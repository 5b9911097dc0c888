/**
 * What tasks, titles and events may ask for. The server's features can report nothing else, so that a goal which stands
 * here is counted.
 */
import { sum } from '../../src/basics/numbers';
import { EQUIP_POSITIONS } from '../../src/protocol/forging';
import { ASSIST_SLOTS, LINEUP_SLOTS } from '../../src/protocol/heroes';
import { MoneyTypeEnum } from '../../src/protocol/things';
import { among, type Check, type Known, oneOf, to } from './checks';

/** What a player does. Each time counts. */
export const deeds = [
  'aptitude',
  'arena',
  'arena_win',
  'battlefield',
  'boss',
  'boss_visit',
  'culture',
  'daily_claim',
  'defend',
  'deify',
  'encounter',
  'fightsoul',
  'fightsoul_win',
  'friend_apply',
  'friend_gift',
  'gates',
  'guild_donate',
  'hero_feed',
  'hero_star',
  'hunt',
  'inlay',
  'login',
  'market',
  'material',
  'mind',
  'mount',
  'office',
  'pay',
  'preview',
  'question_gift',
  'question_spar',
  'quick_battle',
  'rank_look',
  'realm',
  'realm_roll',
  'redbox',
  'refine',
  'relic',
  'revenge',
  'rune',
  'shop_buy',
  'spend_gold',
  'stage_fight',
  'star_map',
  'strengthen',
  'summon',
  'summon_high',
  'summon_ten',
  'sutra',
  'sutra_fight',
  'tavern_card',
  'tavern_hero',
  'tavern_seal',
  'tower_fight',
  'travel',
  'wing',
  'wing_sharpen',
  'world_chat',
] as const;

/** Deeds that are also counted by what they are about, such as `material(3)`, and what that may be. */
export const deedsAbout = {
  material: among('material', 'id'),
  shop_spend: oneOf('kind of money', Object.values(MoneyTypeEnum)),
  travel_map: to('map'),
} satisfies Record<string, Check>;

export type Deed = (typeof deeds)[number] | `${keyof typeof deedsAbout}(${number})`;

type Top = (known: Known, about: number) => number;

const highest =
  (table: string, column: string): Top =>
  (known) =>
    Math.max(...known.rows(table).map((row) => Number(row[column])));
const rowsIn =
  (table: string): Top =>
  (known) =>
    known.rows(table).length;
const endless: Top = () => Number.POSITIVE_INFINITY;
const worn = LINEUP_SLOTS.length * EQUIP_POSITIONS.length;

/** Figures that can be read at any time, and how far the tables let each rise. Some are about something: `hero_star(6)`. */
export const figures = {
  assist: () => ASSIST_SLOTS.length,
  building: (known, type) =>
    Math.max(0, ...known.rows('city').flatMap((row) => (Number(row.type) === type ? Number(row.rank) : []))),
  daily_points: (known) =>
    sum(
      known.rows('task_thread').flatMap(({ id, integral }) => (/^2\d{3}$/.test(id) ? Number(integral) : [])),
    ),
  equip_worn: () => worn,
  fashion: rowsIn('base_fashion'),
  gem_level: (known) => worn * highest('equipment', 'hole')(known, 0) * highest('gemstone', 'lv')(known, 0),
  guild: () => 1,
  hero_kinds: (known) => new Set(known.rows('general').map(({ reborn }) => reborn)).size,
  hero_level: (known, level) =>
    level <= highest('general_config', 'lv_max')(known, 0) ? endless(known, 0) : 0,
  hero_star: (known, star) => known.rows('general').filter((row) => Number(row.star) === star).length,
  level: highest('attradd', 'lv'),
  lineup: () => LINEUP_SLOTS.length,
  login_day: endless,
  main_task: highest('task_thread', 'id'),
  mount: highest('mounts', 'level'),
  power: endless,
  soul_beast: (known) => known.rows('soul_config')[0]?.cost.split(',').length ?? 0,
  stage: highest('pass', 'id'),
  sutra_chapter: (known) =>
    Math.min(highest('sutra', 'chapter')(known, 0), highest('city', 'open')(known, 0)),
  talisman: highest('talisman', 'pos'),
  title: rowsIn('title'),
  tower: highest('tower', 'id'),
  vip: highest('recharge_vip', 'id'),
  wing: highest('wings', 'rank'),
} satisfies Record<string, Top>;

export type Figure = keyof typeof figures;

/** Deeds that can't be done for ever. */
const tops: Partial<Record<string, Top>> = {
  ...figures,
  preview: rowsIn('function_prevrew'),
  sutra: rowsIn('sutra'),
};

/** What a goal asks for: `level>=10` from the beginning on, `summon+1` from when the task was taken. */
export interface Goal {
  deed: string;
  needed: number;
  fromNow: boolean;
}

const GOAL = /^(\w+(?:\(\d+\))?)(>=|\+)([1-9]\d*)$/;

export function readGoal(text: string): Goal {
  const [, deed, sign, needed] = GOAL.exec(text) ?? [];
  if (!deed) throw new Error(`"${text}" is no goal`);
  return { deed, needed: Number(needed), fromNow: sign === '+' };
}

/** Splits `material(3)` into what is done and what that is about. */
export const partsOf = (deed: string): string[] => /^(\w+)(?:\((\d+)\))?$/.exec(deed)?.slice(1) ?? [];

export function isDeed(word: string): word is Deed {
  const [name, about] = partsOf(word);
  return about ? Object.hasOwn(deedsAbout, name) : (deeds as readonly string[]).includes(name);
}

/** What counts only when it is done: a figure that merely stands wouldn't. */
export const deed: Check = (cell, known, row) => {
  const [name, about] = partsOf(cell);
  if (!isDeed(cell)) return `nobody counts the deed "${cell}"`;
  return about ? deedsAbout[name as keyof typeof deedsAbout](about, known, row) : undefined;
};

/** What is reached once and for all: a figure, or a deed done this often. No higher than the tables let it rise. */
export const reachable =
  (needed: number): Check =>
  (cell, known, row) => {
    const [name, about] = partsOf(cell);
    const top = tops[name]?.(known, Number(about));
    if (!Object.hasOwn(figures, name)) {
      const mistake = deed(cell, known, row);
      if (mistake) return mistake;
    }
    return top !== undefined && needed > top ? `${cell} can't be more than ${top}` : undefined;
  };

/** A goal as `~goal` has it. */
export const goal: Check = (cell, known, row) => {
  if (!GOAL.test(cell)) return `"${cell}" is no goal such as level>=10 or summon+1`;
  const { deed: what, needed, fromNow } = readGoal(cell);
  return (fromNow ? deed : reachable(needed))(what, known, row);
};
