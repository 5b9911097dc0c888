/** What a skill does, read from the notes of the table `skill`, and whom it reaches. */
import { SkillVo } from '../../src/config/skills';
import type { Random } from '../core/Random';
import { recordOf } from '../core/sheets';
import type { Combatant } from './Combatant';

/** `12*20*2*100@allies` is a buff with strength, rounds and chance; `drain*30` a keyword with its amount. */
export interface SkillEffect {
  what: string;
  amount: number;
  rounds: number;
  chance: number;
  /** hit, self, allies, fallen, or kill: the caster, if the skill killed somebody. */
  whom: string;
}

export interface Skill {
  id: number;
  aim: string;
  /** Damage or healing as a multiple of attack. */
  rate: number;
  effects: SkillEffect[];
  /** It is for its own side. */
  helps: boolean;
  /** Its user steps up to the target. */
  isClose: boolean;
}

const CLOSE_ACTS = [1, 2, 7, 8];
/** Slots of a rank. */
const RANK = 3;

const read = new Map<number, Skill>();

export function skillOf(id: number): Skill {
  let skill = read.get(id);
  if (!skill) {
    const record = recordOf(SkillVo, id);
    if (!record) throw new Error(`There is no skill ${id}`);
    const { aim, rate, effects = '' } = record.notes;
    skill = {
      id,
      aim,
      rate: Number(rate) / 100,
      effects: effects.split(',').filter(Boolean).map(readEffect),
      helps: /^(allies|low)/.test(aim),
      isClose: CLOSE_ACTS.includes(record.act),
    };
    read.set(id, skill);
  }
  return skill;
}

function readEffect(text: string): SkillEffect {
  const [words, whom = 'self'] = text.split('@');
  const [what, amount = 0, rounds = 0, chance = 100] = words.split('*');
  return { what, amount: Number(amount), rounds: Number(rounds), chance: Number(chance) / 100, whom };
}

/** The amount of one of a skill's keywords as a fraction (100 is 1); 0 when it lacks the keyword. */
export const shareOf = (skill: Skill, word: string): number =>
  (skill.effects.find(({ what }) => what === word)?.amount ?? 0) / 100;

const rankOf = ({ entrant }: Combatant) => Math.floor((entrant.slot - 1) / RANK);
const fileOf = ({ entrant }: Combatant) => (entrant.slot - 1) % RANK;

/** Whom a skill reaches among the living of a side. Whoever stands in front shields those behind. */
export function targetsOf({ aim }: Skill, user: Combatant, side: Combatant[], random: Random): Combatant[] {
  const [, kind, count] = /^(\D+)(\d*)$/.exec(aim) ?? [];
  const by = (measure: (one: Combatant) => number) => [...side].sort((a, b) => measure(a) - measure(b));
  const [nearest] = by((one) => rankOf(one) * RANK + Math.abs(fileOf(one) - fileOf(user)));
  switch (kind) {
    case 'near':
      return [nearest];
    case 'rank':
      return side.filter((one) => rankOf(one) === rankOf(nearest));
    case 'line':
      return side.filter((one) => fileOf(one) === fileOf(nearest));
    case 'weak':
      return by((one) => one.life).slice(0, 1);
    case 'strong':
      return by((one) => -one.life).slice(0, 1);
    case 'low':
      return by((one) => one.life / one.own.hp).slice(0, Number(count));
    case 'rand': {
      const lots = new Map(side.map((one) => [one, random.fraction()]));
      return by((one) => lots.get(one) ?? 0).slice(0, Number(count));
    }
    case 'all':
    case 'allies':
      return side;
    default:
      throw new Error(`"${aim}" is no aim of a skill`);
  }
}
