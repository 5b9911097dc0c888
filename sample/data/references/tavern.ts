import {
  coin,
  columns,
  each,
  heroOdds,
  numbers,
  percent,
  type References,
  things,
  to,
  whole,
} from '../checks';

const TAVERN = 15;

export const references: References = {
  search_config: {
    cost_type: coin,
    again_money: each(',', whole(1)),
    ...columns('_random_1 ~keepsake', things),
    ...columns('seal_item1 seal_item2 seal_item3', to('item')),
    ...columns('~odds ~promise ~met ~met_god', heroOdds(TAVERN)),
    '~seal': numbers(3, percent),
    '~wait': numbers(5),
    '~regular': whole(1),
  },
};
