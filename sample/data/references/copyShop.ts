import { above, anything, coin, type Keys, oneOf, type References, thing, whole } from '../checks';
import { shelves } from '../shops';

export const keys: Keys = { '~shelves': ['shop', 'goods'] };

const hour = whole(0, 23);

export const references: References = {
  copy_shop_config: {
    cost_money: coin,
    refresh_time1: hour,
    refresh_time2: (...cell) => hour(...cell) ?? above('refresh_time1')(...cell),
  },
  '~shelves': {
    shop: oneOf('shop with shelves', shelves),
    goods: thing,
    price: whole(1, 0xffff),
    weight: whole(1),
    note: anything,
  },
};
