import type { Keys } from '../checks';

export const keys: Keys = { '~talk': ['kind', 'text'] };
