/** Who plays in the sample world, and what the tables say about their looks. */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Wishes } from './hero/looks';
import type { BackHair, ClassName, Faction, Headgear, WeaponName } from './hero/types';
import type { MonsterLook } from './monsters/monsters';

const TABLES = resolve(import.meta.dirname, '../tables');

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
const FACTIONS: Record<string, Faction> = { 金: 'gold', 木: 'wood', 土: 'earth', 水: 'water', 火: 'fire' };
/** Short words of the table that have a longer name here. */
const HEADGEAR: Record<string, Headgear> = { helm: 'helmet', horn: 'horns' };

type Row = Record<string, string>;

/** The rows of a table, one for each different value of a column: heroes have a row for every star. */
function rowsOf(table: string, column: string): Row[] {
  const [head, ...lines] = readFileSync(resolve(TABLES, `${table}.tsv`), 'utf8')
    .trimEnd()
    .split(/\r?\n/)
    .map((line) => line.split('\t'));
  const rows = lines.map((cells): Row => Object.fromEntries(head.map((name, index) => [name, cells[index]])));
  return [...new Map(rows.reverse().map((row) => [row[column], row])).values()].reverse();
}

export interface Hero {
  /** Names the world's figure, the cards and the head. */
  res: string;
  /** Names the skeleton. */
  spine: string;
  icon: string;
  id: number;
  wishes: Wishes;
}

export const heroes = (): Hero[] =>
  rowsOf('general', 'res').map((row) => ({
    res: row.res,
    spine: row.spine,
    icon: row.icon,
    id: +row.res,
    wishes: {
      class: CLASSES[row['~class']],
      faction: FACTIONS[row['~element']],
      sex: row['~sex'] === 'f' ? 'female' : 'male',
      headgear: HEADGEAR[row['~head']] ?? (row['~head'] as Headgear),
      backHair: row['~hair'] as BackHair,
      weapon: row['~weapon'] as WeaponName,
      quality: +row._quality,
    },
  }));

export interface Monster {
  boss: boolean;
  res: string;
  spine: string;
  icon: string;
  look: MonsterLook;
}

export const monsters = (): Monster[] =>
  rowsOf('monster', 'res').map((row) => ({
    boss: row.is_boss === '1',
    res: row.res,
    spine: row.spine,
    icon: row.icon,
    look: {
      kind: row['~icon'],
      body: row['~body'],
      tint: row['~tint'],
      faction: FACTIONS[row['~element']],
    },
  }));
