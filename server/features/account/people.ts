/**
 * "People" are the simulated players of a server. They have names, teams and power, and grow with the server's age,
 * each at their own pace. They aren't saved: they are generated from the server's id.
 */

import { Sheet } from '../../../sample/data/Sheet';
import { GeneralBaseVo } from '../../../src/config/heroes';
import { Random } from '../../core/Random';
import { records } from '../../core/sheets';
import type { World } from '../../core/World';
import { serverOf } from './servers';

export interface Person {
  /** Lower than any player's id. */
  id: number;
  name: string;
  sex: number;
  lv: number;
  vip: number;
  power: number;
  /** The team, by hero record ids. */
  heroes: number[];
}

const PEOPLE = 200;
const TEAM = 6;
const HIGHEST_VIP = 8;
const MOST_GROWTH = 14;

/** The level that a diligent player has after this many days. */
const levelsByDay = [
  [1, 22],
  [20, 50],
  [90, 80],
  [365, 120],
];

const nameParts = Object.fromEntries(
  new Sheet('sample/texts/names.tsv').rows.map(({ cells }) => [cells.part, cells.names.split(' ')]),
);
/** The first star step of every hero. */
const heroes = records(GeneralBaseVo).filter(({ id, reborn }) => id === reborn);

/** Cached by server, for the day on which they were generated. */
const known = new Map<string, { age: number; people: Person[] }>();

export function peopleOf(world: World, sid: string): Person[] {
  const server = serverOf(world, sid);
  if (!server) return [];
  const age = Math.max(1, world.clock.day() - world.clock.dayOf(server.openTime) + 1);
  let group = known.get(sid);
  if (group?.age !== age) {
    group = { age, people: settle(Number(sid.slice(1)), age) };
    known.set(sid, group);
  }
  return group.people;
}

/** The same people as they were on an earlier day of their server. */
export const peopleOn = (sid: string, day: number): Person[] =>
  settle(Number(sid.slice(1)), Math.max(1, day));

function settle(number: number, age: number): Person[] {
  const random = new Random({ chance: number * 7919 });
  const names = new Set<string>();
  return Array.from({ length: PEOPLE }, (_, index) => {
    const sex = random.between(1, 2);
    let name: string;
    do name = random.pick(nameParts.surname) + random.pick(nameParts[sex === 1 ? 'male' : 'female']);
    while (names.has(name));
    names.add(name);
    const diligence = 0.3 + 0.7 * random.fraction();
    const lv = Math.max(1, Math.round(levelAfter(age) * diligence));
    const vip = Math.floor(HIGHEST_VIP * random.fraction() ** 4);
    const power = powerAt(lv, 0.8 + 0.4 * random.fraction());
    const team = new Set<number>();
    while (team.size < TEAM) team.add(random.pick(heroes).id);
    const inPlay = [...team].slice(0, 1 + Math.floor(lv / 5));
    return { id: index + 1, name, sex, lv, vip, power, heroes: inPlay };
  });
}

function levelAfter(age: number): number {
  const next = levelsByDay.findIndex(([day]) => day > age);
  if (next < 1) return levelsByDay[levelsByDay.length - 1][1];
  const [[dayA, levelA], [dayB, levelB]] = [levelsByDay[next - 1], levelsByDay[next]];
  return levelA + ((levelB - levelA) * Math.log(age / dayA)) / Math.log(dayB / dayA);
}

/** Power follows the stages' strength. From level 20 on a factor stands in for all other growth. */
export function powerAt(level: number, luck: number): number {
  const growth = Math.min(MOST_GROWTH, Math.max(1, level / 20) ** 3.3);
  return Math.round(2000 * luck * growth * (1 + level / 12) ** 2.6);
}
