import { columns, each, numbers, percent, type References, seconds, things, to, whole } from '../checks';

/** One of several gifts, each as likely. */
const gifts = each('|', things);

export const references: References = {
  encounter_config: {
    ...columns('gold_key sliver_key box_id', to('item')),
    itemInfos: each(',', to('item')),
    ...columns('~revenge ~nemesis ~chest', gifts),
    '~loot': things,
    '~odds': (cell, known, row) => numbers(row['~loot'].split(',').length, percent)(cell, known, row),
    '~every': seconds,
    '~daily': whole(),
  },
};
