import { type References, things, to } from '../checks';

export const references: References = {
  kf_battle_config: { map_id: to('map'), '~chest': things, '~kill': things, '~boss': things },
  kf_boss: { id: to('monster') },
  fps: { id: to('skill') },
  fps_config: { map_id: to('map') },
  collect: { map: to('map') },
};
