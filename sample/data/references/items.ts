import {
  amount,
  anything,
  type Check,
  columns,
  dotOwner,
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

/** What a package holds, but for itself: it would never be empty. */
const contents: Check = (cell, known, row) => {
  const opened = known.rows('item').flatMap(({ id, store }) => (store === row.id ? `3*${id}` : []));
  const itself = opened.find((one) => `,${cell}`.includes(`,${one}*`));
  return itself ? `the package holds itself, ${itself}` : things(cell, known, row);
};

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
