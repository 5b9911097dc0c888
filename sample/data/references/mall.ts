import {
  coin,
  columns,
  each,
  heroOdds,
  type Ladders,
  maybe,
  oneOf,
  parts,
  type References,
  thingBy,
  to,
  whole,
} from '../checks';
import { resets } from '../shops';

const SUMMONED = 16;

export const references: References = {
  shop: {
    item_id: thingBy('GoodsType'),
    type: oneOf('page of the mall', [1, 2]),
    bindleCount: whole(1),
    // What is free needs a limit.
    cost: (cell, known, row) => whole(row.times === '0' ? 1 : 0)(cell, known, row),
    '~reset': (cell, known, row) =>
      oneOf(
        'time at which a limit begins anew',
        row.times === '0' ? ['', ...Object.values(resets)] : Object.values(resets),
      )(cell, known, row),
  },
  quick_battle: { ...columns('cost1type cost2type', coin), ...columns('time1 time2', whole(1)) },
  shop_pub: {
    item_id: to('item'),
    needCount: whole(1),
    ...columns('~odds ~sure', maybe(heroOdds(SUMMONED))),
    '~first': maybe(each(',', parts('*', to('general'), to('general')))),
  },
};

export const ladders: Ladders = { quick_battle: { steps: ['id'] } };
