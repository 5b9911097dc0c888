import { anything, columns, EVERY_SHEET, type References, to, whole } from '../checks';

/** Columns that mean the same wherever they stand. Most are notes for who edits the tables. */
export const references: References = {
  [EVERY_SHEET]: {
    ...columns('~note ~name ~screen ~params ~when', anything),
    faction: whole(1, 5),
    career: whole(1, 8),
    quality: whole(0, 6),
    exp: whole(1),
    vip_limit: to('recharge_vip'),
  },
};
