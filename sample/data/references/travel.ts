import { type References, things } from '../checks';

export const references: References = { '~jigsaws': { reward: things, extras: things, first: things } };
