import { type Keys, type References, things } from '../checks';

export const keys: Keys = { '~shelves': ['shop', 'goods'] };

export const references: References = { '~shelves': { goods: things } };
