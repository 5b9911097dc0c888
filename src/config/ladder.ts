/** What the growth of mounts and wings has in common: ranks with steps in each, and what a step gives. */

export type Place = readonly [rank: number, step: number];
export type Nature = readonly [type: number, value: number];

/** Ranks from 1, each with the steps from `firstStep` to `topStep`. */
export class Ladder {
  constructor(
    readonly topRank: number,
    readonly topStep: number,
    readonly firstStep = 1,
  ) {}

  /** Nothing at the top. */
  after([rank, step]: Place): Place | undefined {
    if (step < this.topStep) return [rank, step + 1];
    return rank < this.topRank ? [rank + 1, this.firstStep] : undefined;
  }
}

/** A level that experience fills. `cost` items are fed at a time. */
export interface LevelRecord {
  res_id: number;
  name: string;
  exp: number;
  cost: number;
  /** Attack, defence and life, in hundredths of a percent. */
  natures: readonly Nature[];
}

/** A step of a skill. `cost` is the price of leaving it. */
export interface SkillRecord {
  cost: number;
  natures: readonly Nature[];
  /** The rarer attributes. Those of a rank's top step are the gift of that rank. */
  extras: readonly Nature[];
}

/** A skill as client and server both see it. */
export interface Skill {
  ladder: Ladder;
  itemId: number;
  at(place: Place): SkillRecord | undefined;
}

/** The attribute types of the rarer attributes, in the order in which they are named. */
const EXTRAS = { damage: 17, reduction: 18, crit: 9, critResist: 11, dodge: 8, hit: 7, confuseResist: 21 };

export const extrasOf = (values: Partial<typeof EXTRAS>): Nature[] =>
  Object.entries(EXTRAS)
    .map(([name, type]): Nature => [type, values[name as keyof typeof EXTRAS] ?? 0])
    .filter(([, value]) => value > 0);

type Three = readonly [att: number, def: number, hp: number];

export const ratioNatures = (ratios: Three): Nature[] => ratios.map((value, index) => [4 + index, value]);

/** Attack, defence and life, each as a number and then as a ratio. */
export const pairedNatures = (flat: Three, ratios: Three): Nature[] =>
  ratioNatures(ratios).flatMap((ratio, index): Nature[] => [[1 + index, flat[index]], ratio]);

/** The gift of every rank that has one. */
export function giftsOf({ ladder, at }: Skill): { rank: number; extras: readonly Nature[] }[] {
  return Array.from({ length: ladder.topRank }, (_, index) => ({
    rank: index + 1,
    extras: at([index + 1, ladder.topStep])?.extras ?? [],
  })).filter(({ extras }) => extras.length);
}
