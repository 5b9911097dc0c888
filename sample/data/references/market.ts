import { coin, type Keys, percent, type References, seconds, thingBy, to, whole } from '../checks';

export const keys: Keys = { market_recovery: ['id', 'quality'], market_return: ['type', 'level'] };

export const references: References = {
  market_config: {
    coolTime: seconds,
    fleshCardId: to('item'),
    cultureId: to('item'),
    upgradeStoneId: to('item'),
  },
  market_equitment: {
    buy_limit: to('pass', '0'),
    item_id: thingBy('item_type'),
    cointype: coin,
    count: whole(1),
    price: whole(1),
  },
  market_return: { value: percent },
  market_recovery: { '~coins': whole() },
};
