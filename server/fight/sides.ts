/** Who goes into a fight. A side is plain data: it can be kept and sent in again with the life that it has left. */

import { numbersIn } from '../../src/basics/numbers';
import { MonsterBaseVo } from '../../src/config/world';
import { FighterType, SIDE } from '../../src/protocol/battle';
import type { Player } from '../core/Player';
import { recordOf } from '../core/sheets';
import type { Person } from '../features/account/people';
import { headOf } from '../features/account/somebody';
import { type Attributes, withBonuses } from '../features/heroes/attributes';
import { fightersOf } from '../features/heroes/heroes';

export interface Entrant {
  /** 1 to 3 in front, 4 to 6 behind them. */
  slot: number;
  /** A `FighterType`, and the id in its table. */
  type: number;
  id: number;
  faction: number;
  career: number;
  /** Its ordinary skill, and the one that full anger lets loose. */
  skill: number;
  rage: number;
  form?: number;
  isGod?: number;
  attributes: Attributes;
  /** Points of life and anger that it brings along; with life 0 it stays out. Without them it is fresh. */
  life?: number;
  anger?: number;
}

export interface Talisman {
  id: number;
  skill: number;
  /** Its side acts before the other in every slot. */
  strikesFirst?: boolean;
}

export interface Side {
  name: string;
  /** A role's head, or from 1000 on a monster's id. */
  head: number;
  fighters: Entrant[];
  talisman?: Talisman;
}

/** The side with the first strike; none when both have it. */
export function firstStriker(own: Side, foe: Side): Side | undefined {
  const quick = [own, foe].filter(({ talisman }) => talisman?.strikesFirst);
  return quick.length === 1 ? quick[0] : undefined;
}

let talismanOf: (who: Player | Person) => Talisman | undefined;

/** The talisman feature registers here which talisman fights for whom. */
export function talismansFrom(source: typeof talismanOf) {
  talismanOf = source;
}

/** The lineup of a player or of one of the server's people. */
export function teamSide(who: Player | Person): Side {
  const fighters = fightersOf(who).map(({ pos, hero, form, isGod, attributes }): Entrant => {
    const { id, faction, career, skill, skill_id: rage } = hero;
    return { slot: pos, type: FighterType.HERO, id, faction, career, skill, rage, form, isGod, attributes };
  });
  return { name: who.name, head: headOf(who), fighters, talisman: talismanOf(who) };
}

/**
 * Monsters as sheets write them, `position*id,position*id` with the positions 7 to 12, at a fight's strength; without
 * one each has its own. The one that the game has announced leads them, else the boss or the first.
 */
export function monsterSide(foes: string, strength?: number, announced?: number): Side {
  const listed = foes.split(',').map((foe) => {
    const [pos, id] = numbersIn(foe, '*');
    const monster = recordOf(MonsterBaseVo, id);
    if (!monster || !(pos > SIDE && pos <= 2 * SIDE)) throw new Error(`"${foe}" is no monster at a position`);
    return { slot: pos - SIDE, monster };
  });
  const fighters = listed.map(({ slot, monster }): Entrant => {
    const { id, faction, career, hp, at, df, notes } = monster;
    const times = strength ? strength / Number(notes.str) : 1;
    const attributes = withBonuses({ hp: hp * times, att: at * times, def: df * times });
    const [skill, rage] = [Number(notes.skill), Number(notes.rage)];
    return { slot, type: FighterType.MONSTER, id, faction, career, skill, rage, attributes };
  });
  const monsters = listed.map(({ monster }) => monster);
  const leader =
    monsters.find(({ id }) => id === announced) ?? monsters.find(({ is_boss }) => is_boss) ?? monsters[0];
  return { name: leader.name, head: leader.id, fighters };
}
