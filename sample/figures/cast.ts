/** The heroes and monsters of the tables, with the columns that describe their looks. */
import { Sheet } from '../data/Sheet';
import type { Wishes } from './hero/looks';
import { PERSONS } from './hero/persons';
import type { ClassName, Faction, WeaponName } from './hero/types';
import type { MonsterLook } from './monsters/monsters';

export const CLASSES: Record<string, ClassName> = {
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

/** The rows of a table, one for each different value of a column: heroes have a row for every star. */
export function rowsOf(table: string, column: string): Record<string, string>[] {
  const rows = new Map<string, Record<string, string>>();
  for (const { cells } of new Sheet(`sample/tables/${table}.tsv`).rows)
    if (!rows.has(cells[column])) rows.set(cells[column], cells);
  return [...rows.values()];
}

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
      weapon: row['~weapon'] as WeaponName,
      quality: +row._quality,
      ...PERSONS[+row.res],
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
