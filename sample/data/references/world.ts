import { columns, each, level, oneOf, parts, type References, whole } from '../checks';

const point = parts('-', whole(), whole());
const points = each(',', point);

export const references: References = {
  map: {
    lv: level,
    type: oneOf('type of map', [0, 1, 2, 3]),
    ...columns('_min_pos mon_pos move_point', points),
    ...columns('brothPos revivePos', point),
  },
};
