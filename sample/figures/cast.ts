/** The heroes and monsters of the tables, with the columns that describe their looks. */
import { Sheet } from '../data/Sheet';
import type { Wishes } from './hero/looks';
import type { BackHair, ClassName, Faction, Headgear, WeaponName } from './hero/types';
import type { MonsterLook } from './monsters/monsters';

const CLASSES: Record<string, ClassName> = {
  刺客: 'assassin',
  弹射: 'archer',
  群攻: 'mage',
  控制: 'charmer',
  治疗: 'healer',
  穿刺: 'lancer',
  防御: 'guardian',
  横扫: 'reaper',
};
export const FACTIONS: Record<string, Faction> = {
  金: 'gold',
  木: 'wood',
  土: 'earth',
  水: 'water',
  火: 'fire',
};
/** Short words of the table that have a longer name here. */
const HEADGEAR: Record<string, Headgear> = { helm: 'helmet', horn: 'horns' };

/** The rows of a table, one for each different value of a column: heroes have a row for every star. */
export function rowsOf(table: string, column: string): Record<string, string>[] {
  const rows = new Map<string, Record<string, string>>();
  for (const { cells } of new Sheet(`sample/tables/${table}.tsv`).rows)
    if (!rows.has(cells[column])) rows.set(cells[column], cells);
  return [...rows.values()];
}

/** Details of single heroes, for which the table has no column. */
const OWN: Record<string, Partial<Wishes>> = {
  1140: { beard: true, hairColour: '#E8E4DC' },
  1171: { weapon: 'door' },
  1181: { weapon: 'plough' },
  // The three archers among whom a new player chooses: a stalking huntress, a calm lady and a show-off.
  1220: {
    headgear: 'hat',
    backHair: 'tail',
    cape: '#2E6A58',
    brow: 'stern',
    mouth: 'firm',
    stance: { sink: 22, lean: 11, farStep: 20, nearStep: -20, farAim: 44, farReach: 0.95, farWeapon: -48 },
  },
  1320: {
    dress: 'robe',
    quiver: false,
    ribbon: '#CDF1F1',
    hairColour: '#E9DFD2',
    mouth: 'smile',
    stance: { sink: 1, lean: -2, farAim: 58, farReach: 0.8, farWeapon: -92, nearAim: 62, nearReach: 0.6 },
  },
  1420: {
    scarf: '#F2B441',
    hairColour: '#7A3E2A',
    fringe: 'spikes',
    mouth: 'grin',
    stance: {
      sink: 6,
      lean: -7,
      farStep: 12,
      nearStep: -14,
      farAim: -24,
      farReach: 1,
      farWeapon: -100,
      nearAim: 112,
      nearReach: 0.62,
    },
  },
  1230: { weapon: 'blossom' },
  1250: { weapon: 'teapot' },
  1281: { weapon: 'axe', beard: true },
  1330: { weapon: 'brush' },
  1340: { beard: true },
  1350: { weapon: 'teapot' },
  1370: { weapon: 'anchor' },
  1371: { weapon: 'bricks', beard: true },
  1380: { weapon: 'oar' },
  1381: { weapon: 'oar', beard: false },
  1430: { beard: true, hairColour: '#4A1E26', mouth: 'grin' },
  1470: { weapon: 'wok', beard: true },
  1480: { beard: false, hairColour: '#4A1E26', skin: '#FFE0C6', fringe: 'sweep', mouth: 'grin' },
  1551: { beard: true },
  1571: { weapon: 'bricks' },
};

export interface Hero {
  /** Names the world's figure, the cards and the head. */
  res: string;
  /** Names the skeleton. */
  spine: string;
  icon: string;
  name: string;
  id: number;
  wishes: Wishes;
}

export const heroes = (): Hero[] =>
  rowsOf('general', 'res').map((row) => ({
    res: row.res,
    spine: row.spine,
    icon: row.icon,
    name: row.name,
    id: +row.res,
    wishes: {
      class: CLASSES[row['~class']],
      faction: FACTIONS[row['~element']],
      sex: row['~sex'] === 'f' ? 'female' : 'male',
      headgear: HEADGEAR[row['~head']] ?? (row['~head'] as Headgear),
      backHair: row['~hair'] as BackHair,
      weapon: row['~weapon'] as WeaponName,
      quality: +row._quality,
      ...OWN[row.res],
    },
  }));

export interface Monster {
  boss: boolean;
  res: string;
  spine: string;
  icon: string;
  name: string;
  look: MonsterLook;
}

export const monsters = (): Monster[] =>
  rowsOf('monster', 'res').map((row) => ({
    boss: row.is_boss === '1',
    res: row.res,
    spine: row.spine,
    icon: row.icon,
    name: row.name,
    look: {
      seed: +row.res,
      class: CLASSES[row['~class']],
      kind: row['~icon'],
      body: row['~body'],
      tint: row['~tint'],
      faction: FACTIONS[row['~element']],
    },
  }));
