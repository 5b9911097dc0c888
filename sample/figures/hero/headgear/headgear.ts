/** What heroes wear on the head, by name. */
import { COMMON } from './common';
import { FASHIONS } from './fashions';
import { KEEPERS } from './keepers';
import type { HeadgearPaint } from './pieces';
import { TRADES } from './trades';
import { TREASURES } from './treasures';

/**
 * Merges five collections into one record, where a later one wins if a name repeats; the
 * `Headgear` type follows from its keys.
 */
const ALL = { ...COMMON, ...FASHIONS, ...KEEPERS, ...TRADES, ...TREASURES };

export type Headgear = keyof typeof ALL;
export const HEADGEAR: Record<Headgear, HeadgearPaint> = ALL;
