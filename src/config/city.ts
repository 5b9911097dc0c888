import { whole } from '../basics/numbers';
import { text, u16 } from '../formats/kinds';
import { table } from './table';

export const Building = { LEGION: 1, SEARCH: 2, MATERIAL: 3, QUESTION: 4, SUTRA: 5, FIVELINES: 6 } as const;

/** Seconds in which a building is first put up. */
export const FIRST_BUILD = 5;

/** One level of one building of the main city. A building that doesn't stand yet goes by its first. */
export class CityVo extends table('city', {
  type: u16,
  rank: u16,
  /** The player's level from which work on it may begin. */
  lv: u16,
  /** Of the sutra route: the highest chapter that this level allows. */
  open: text,
  /** Minutes from this level to the next. */
  time: u16,
  name: text,
}) {}

/** Seconds of work that take a building from its level to the next. */
export const workOf = (row: CityVo, level: number): number => (level ? row.time * 60 : FIRST_BUILD);

/** The gold that ends this many seconds of work at once: every minute that is begun counts. */
export const speedPrice = (seconds: number, cost: string): number =>
  Math.max(0, Math.ceil(seconds / 60)) * whole(cost.split('*')[2]);
