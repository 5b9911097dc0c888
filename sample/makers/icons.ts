/**
 * One picture for every thing of the tables, at `icon/<folder>/<icon>.png`, where `<icon>` is the record's own number:
 *
 * - `prop/` items; `equipment/` equipment and its fragments; `gemstone/` gems; `skill/` skills and effects in fights
 * - `preview/` functions that open soon; `task/` tasks and achievements
 * - `general/sx1` to `sx5` factions and `zy1` to `zy8` classes (heroes' heads lie there too, made with the figures)
 * - `prop/1` to `6` and `prop/small1` to `small6` the frames of item cells by quality, `prop/0` the mark of a fragment;
 *   `cell/0` to `6`, `cell/empty` and the same with `small` before them are the frames of all qualities
 */
import { type Context, sheet } from '../art/kit/brush';
import { seedOf } from '../art/kit/chance';
import { twins } from '../art/kit/encode';
import { cell, fragmentFlag } from '../art/parts/cell';
import { type Currency, coin } from '../art/parts/coin';
import { classMark, classSigns, factionMark } from '../art/parts/marks';
import type { Enamel } from '../art/parts/palette';
import {
  effectIcon,
  gemIcon,
  previewIcon,
  ringIcon,
  type SkillGrade,
  skillIcon,
  thingIcon,
  tokenIcon,
} from '../art/things';
import { Sheet } from '../data/Sheet';
import { type Files, type Job, maker } from '../maker';

/** As large as the largest place that shows them. */
const THING = 90;
const SKILL = 84;
const EFFECT = 40;
const CELL = 80;
const SMALL_CELL = 68;
const MARK = 48;
/** Where equipment is worn. */
const RING = '3';
/** Jobs that the pictures are shared out among, by their paths: a new row makes only its own job anew. */
const BATCHES = 48;

type Order =
  | { kind: 'thing' | 'token' | 'ring'; sign: string; tint: string }
  | { kind: 'money'; money: Currency }
  | { kind: 'gem'; sign: string; tint: string; level: number }
  | { kind: 'skill'; sign: string; colour: Enamel; grade: SkillGrade }
  | { kind: 'effect'; sign: string; tint: string; good: boolean }
  | { kind: 'preview'; sign: string; colour: Enamel }
  | { kind: 'cell'; rank: number | null; size: number }
  | { kind: 'fragment' }
  | { kind: 'faction' | 'class'; index: number };

interface Wanted {
  path: string;
  order: Order;
}

const elements: Record<string, Enamel> = { 金: 'gold', 木: 'jade', 土: 'earth', 水: 'azure', 火: 'red' };
/** Money looks the same in a cell as in the bar above. */
const currencies: Record<string, Currency | undefined> = { 4002: 'gold', 4003: 'copper', 4004: 'stone' };
const previews: Enamel[] = ['red', 'azure', 'plum', 'gold', 'jade', 'night'];

const rowsOf = (table: string) => new Sheet(`sample/tables/${table}.tsv`).rows.map(({ cells }) => cells);

function gradeOf(id: number, name: string): SkillGrade {
  if (name.endsWith('·真')) return 'awakened';
  return id >= 2000 ? 'anger' : 'plain';
}

function wanted(): Wanted[] {
  const list: Wanted[] = [];
  const add = (path: string, order: Order) => list.push({ path: `icon/${path}.png`, order });
  for (const row of rowsOf('item')) {
    if (row.type === '1' || row.type === '2') continue;
    const money = currencies[row.icon];
    const kind = /币$/.test(row.name) ? 'token' : 'thing';
    add(
      `prop/${row.icon}`,
      money ? { kind: 'money', money } : { kind, sign: row['~icon'], tint: row['~tint'] },
    );
  }
  // The shooter's weapons and supplies; a weapon that lies about looks as it does in the hand.
  const arms = [...rowsOf('fps'), ...rowsOf('collect').filter((row) => row['~weapon'] === '0')];
  for (const row of arms)
    add(`prop/${row.icon ?? row.res}`, { kind: 'thing', sign: row['~icon'], tint: row['~tint'] });
  for (const row of rowsOf('equipment'))
    add(`equipment/${row.icon}`, {
      kind: row.pos === RING ? 'ring' : 'thing',
      sign: row['~icon'],
      tint: row['~tint'],
    });
  for (const row of rowsOf('gemstone'))
    add(`gemstone/${row.icon}`, { kind: 'gem', sign: row['~icon'], tint: row['~tint'], level: +row.lv });
  for (const row of rowsOf('skill')) {
    const colour = elements[row['~element']] ?? 'plum';
    add(`skill/${row.icon}`, {
      kind: 'skill',
      sign: row['~icon'],
      colour,
      grade: gradeOf(+row.id, row.name),
    });
  }
  for (const row of rowsOf('league_skill'))
    add(`skill/${row.icon}`, {
      kind: 'skill',
      sign: row['~icon'],
      colour: elements[row['~element']],
      grade: 'plain',
    });
  for (const row of rowsOf('buff'))
    if (row.icon !== '0')
      add(`skill/${row.icon}`, {
        kind: 'effect',
        sign: row['~icon'],
        tint: row['~tint'],
        good: row.is_good === '1',
      });
  rowsOf('function_prevrew').forEach((row, index) => {
    add(`preview/${row._skin}`, {
      kind: 'preview',
      sign: row['~icon'],
      colour: previews[index % previews.length],
    });
  });
  for (const row of rowsOf('task_thread'))
    add(`task/${row.icon}`, {
      kind: 'preview',
      sign: row['~icon'],
      colour: previews[+row.icon % previews.length],
    });
  for (let rank = 0; rank < 7; rank++) {
    if (rank) add(`prop/${rank}`, { kind: 'cell', rank, size: CELL });
    add(`prop/small${rank}`, { kind: 'cell', rank, size: SMALL_CELL });
    add(`cell/${rank}`, { kind: 'cell', rank, size: CELL });
    add(`cell/small${rank}`, { kind: 'cell', rank, size: SMALL_CELL });
  }
  add('cell/empty', { kind: 'cell', rank: null, size: CELL });
  add('cell/smallempty', { kind: 'cell', rank: null, size: SMALL_CELL });
  add('prop/0', { kind: 'fragment' });
  for (let index = 0; index < 5; index++) add(`general/sx${index + 1}`, { kind: 'faction', index });
  for (let index = 0; index < classSigns.length; index++)
    add(`general/zy${index + 1}`, { kind: 'class', index });
  return [...new Map(list.map((each) => [each.path, each])).values()];
}

/** Gold corners reach a little beyond the cell. */
function frame(ctx: Context, size: number, rank?: number) {
  const margin = rank !== undefined && rank >= 4 ? size * 0.05 : 1;
  cell(ctx, margin, margin, size - margin * 2 - 1, rank, undefined, { glow: false });
}

function draw(ctx: Context, size: number, order: Order) {
  switch (order.kind) {
    case 'thing':
      return thingIcon(ctx, size, order.sign, order.tint);
    case 'token':
      return tokenIcon(ctx, size, order.sign, order.tint);
    case 'ring':
      return ringIcon(ctx, size, order.sign, order.tint);
    case 'money':
      return coin(ctx, size / 2, size / 2 - 1, size * 0.8, order.money);
    case 'gem':
      return gemIcon(ctx, size, order.sign, order.tint, order.level);
    case 'skill':
      return skillIcon(ctx, size, order.sign, order.colour, order.grade);
    case 'effect':
      return effectIcon(ctx, size, order.sign, order.tint, order.good);
    case 'preview':
      return previewIcon(ctx, size, order.sign, order.colour);
    case 'cell':
      return frame(ctx, size, order.rank ?? undefined);
    case 'fragment':
      return fragmentFlag(ctx, 0, 0, CELL);
    case 'faction':
      return factionMark(ctx, size / 2, size / 2 - 1, size / 2 - 2.5, order.index);
    case 'class':
      return classMark(ctx, size / 2, size / 2, size - 2, classSigns[order.index]);
  }
}

const sizes = {
  thing: THING,
  token: THING,
  ring: THING,
  money: THING,
  gem: THING,
  skill: SKILL,
  effect: EFFECT,
  preview: THING,
  fragment: 34,
  faction: MARK,
  class: MARK,
};

export default maker<Wanted[]>({
  jobs() {
    const jobs = Array.from(
      { length: BATCHES },
      (_, index): Job<Wanted[]> => ({ name: `${index}`, args: [] }),
    );
    for (const one of wanted()) jobs[seedOf(one.path) % BATCHES].args.push(one);
    return jobs;
  },

  make(list) {
    const files: Files = {};
    for (const { path, order } of list) {
      const size = order.kind === 'cell' ? order.size : sizes[order.kind];
      Object.assign(
        files,
        twins(path, (fineness) => sheet(size, size, (ctx) => draw(ctx, size, order), fineness)),
      );
    }
    return files;
  },
});
