import { type Keys, type References, screen, things } from '../checks';

export const references: References = {
  happyseven_welfare: { reward: things, mod: screen },
  happyseven_challenge: { reward: things, module: screen },
  happyseven_shop: { condition: things },
};

export const keys: Keys = {
  happyseven_welfare: ['day', 'num', 'partid'],
  happyseven_challenge: ['day', 'num'],
};
