/** A fighter's attributes, how bonuses add to them, and the power that they give. */

import { numbersIn, sumOf } from '../../../src/basics/numbers';
import { StruckNatureVo } from '../../../src/protocol/records';

/** Attributes by their type in messages and tables. Types 4 to 6 raise the first three by a percentage. */
export const attributeTypes = {
  att: 1,
  def: 2,
  hp: 3,
  hit: 7,
  dodge: 8,
  crit: 9,
  critDamage: 10,
  critResist: 11,
  reflect: 12,
  lifeSteal: 13,
  breakAtt: 14,
  breakDef: 15,
  breakHp: 16,
  damageBonus: 17,
  damageReduction: 18,
  extraDamage: 19,
  confuse: 20,
  confuseResist: 21,
  stun: 22,
  stunResist: 23,
  /** More damage against the element that the fighter's own beats. No message carries it. */
  restraint: 29,
} as const;

/** Attack, defence and life are whole numbers, all others hundredths of a percent. */
export type Attributes = Record<keyof typeof attributeTypes, number>;
export type Figures = Pick<Attributes, 'att' | 'def' | 'hp'>;

/** An attribute type and how much is added to it. */
export type Bonus = readonly [type: number, value: number];

/** A hundred percent. */
export const WHOLE = 10000;

const percentTypes = { att: 4, def: 5, hp: 6 } as const;
const names = Object.keys(attributeTypes) as (keyof Attributes)[];
const rates = names.filter((name) => !(name in percentTypes));

/** Attack, defence and life, each raised by a number. */
export const flat = (att: number, def: number, hp: number): Bonus[] => [
  [attributeTypes.att, att],
  [attributeTypes.def, def],
  [attributeTypes.hp, hp],
];

/** Attack, defence and life, each raised by hundredths of a percent. */
export const percent = (att: number, def: number, hp: number): Bonus[] => [
  [percentTypes.att, att],
  [percentTypes.def, def],
  [percentTypes.hp, hp],
];

const parsed = new Map<string, readonly Bonus[]>();

/** Bonuses as sheets write them: `type*value,type*value`. Each text is read once. */
export function parseBonuses(text = ''): readonly Bonus[] {
  let bonuses = parsed.get(text);
  if (!bonuses) {
    bonuses = text
      .split(',')
      .filter(Boolean)
      .map((one) => numbersIn(one, '*') as [number, number]);
    parsed.set(text, bonuses);
  }
  return bonuses;
}

/** Numbers are added first; then all percentages of a figure count together. */
export function withBonuses(own: Figures, bonuses: readonly Bonus[] = []): Attributes {
  const sums: number[] = [];
  for (const [type, value] of bonuses) sums[type] = (sums[type] ?? 0) + value;
  const all = Object.fromEntries(names.map((name) => [name, sums[attributeTypes[name]] ?? 0])) as Attributes;
  for (const name of ['att', 'def', 'hp'] as const)
    all[name] = Math.round((own[name] + all[name]) * (1 + (sums[percentTypes[name]] ?? 0) / WHOLE));
  return all;
}

/** Two percent of any rate, such as critical hits, are worth one percent of power. */
export function powerFrom(attributes: Attributes): number {
  const { att, def, hp } = attributes;
  const sum = sumOf(rates, (name) => attributes[name]);
  return Math.round((0.4 * hp + 4 * att + 6 * def) * (1 + sum / (2 * WHOLE)));
}

/** Bonuses added up by type, as replies carry them. */
export function totalsOf(bonuses: readonly Bonus[]): StruckNatureVo[] {
  const sums: number[] = [];
  for (const [type, value] of bonuses) sums[type] = (sums[type] ?? 0) + value;
  return sums.flatMap((value, type) => new StruckNatureVo({ type, value }));
}
