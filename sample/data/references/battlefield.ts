import { above, anything, columns, level, type References, things, to, whole, words } from '../checks';

export const references: References = {
  kf_battle_config: {
    map_id: to('map'),
    plat_limit: above('gold_limit'),
    dia_limit: above('plat_limit'),
    master_limit: above('dia_limit'),
    ...columns('~chest ~kill ~boss', things),
    ...columns('~chests ~kills', whole()),
    '~talk': words,
  },
  kf_boss: { id: to('monster') },
  fps: { id: to('skill'), range: whole(1) },
  fps_config: { lv: level, map_id: to('map'), reward: anything },
  collect: { map: to('map'), '~weapon': to('fps'), '~supply': whole(1, 4), '~count': whole(1) },
};
