import { ChallengeType } from '../../../src/config/carnival';
import {
  above,
  coin,
  type Keys,
  type Ladders,
  oneOf,
  price,
  type References,
  screen,
  telling,
  things,
  whole,
} from '../checks';
import { deed, reachable } from '../goals';

export const references: References = {
  happyseven_welfare: { reward: things, mod: screen },
  happyseven_challenge: {
    type: oneOf('type of challenge', Object.values(ChallengeType)),
    view: telling('condition'),
    reward: things,
    module: screen,
    '~deed': (cell, known, row) =>
      (row.type === `${ChallengeType.TODAY}` ? deed : reachable(Number(row.condition)))(cell, known, row),
  },
  happyseven_shop: { condition: price, old_price: above('now_price'), type: coin, buy: whole(1) },
};

export const keys: Keys = {
  happyseven_welfare: ['day', 'num', 'partid'],
  happyseven_challenge: ['day', 'num'],
};

export const ladders: Ladders = { happyseven_shop: { steps: ['day'] } };
