import type { Keys } from '../checks';

export const keys: Keys = { city: ['type', 'rank'] };
