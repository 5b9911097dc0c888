import { type Keys, type References, to } from '../checks';

export const keys: Keys = { market_recovery: ['id', 'quality'], market_return: ['type', 'level'] };

export const references: References = {
  market_config: { fleshCardId: to('item') },
  market_equitment: { item_id: to('item') },
};
