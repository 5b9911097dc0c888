import {
  amount,
  anything,
  type Check,
  columns,
  dotOwner,
  type Known,
  maybe,
  oneOf,
  paths,
  type References,
  screen,
  things,
  to,
  whole,
  yesOrNo,
} from '../checks';

/** The packages among some things, and those within them. */
function packagesIn(held: string, known: Known, found = new Set<string>()): Set<string> {
  for (const { id, store } of known.rows('item')) {
    if (!`,${held}`.includes(`,3*${id}*`) || found.has(store)) continue;
    found.add(store);
    packagesIn(known.rows('package').find((one) => one.id === store)?.one_prop ?? '', known, found);
  }
  return found;
}

const contents: Check = (cell, known, row) =>
  packagesIn(cell, known).has(row.id)
    ? 'the package holds itself, or one that holds it, and would never be empty'
    : things(cell, known, row);

export const references: References = {
  drop_path: { openModule: screen },
  item: {
    type: oneOf('type of item', [1, 2, 3, 6]),
    is_use: yesOrNo,
    get_path: paths,
    store: to('package', '0'),
    module: dotOwner,
    fuse_item: maybe(things),
    fuse_num: (cell, known, row) => whole(row.fuse_item ? 1 : 0)(cell, known, row),
    ...columns('tips_des ~use ~field', anything),
    '~worth': amount,
  },
  package: { type: oneOf('type of package', [1, 2]), one_prop: contents },
};
