/** The posters of the month card and the lifelong card. */
import { icon } from '../parts/icon';
import type { Pictures } from '../picture';
import { poster } from '../scenes/poster';

export default {
  'privilegecardUI/img_yktq.png': poster({ hour: 'night', seed: 30, lake: true }, 250, (ctx, x, y) =>
    icon(ctx, 'moon', x, y, 170, ['#FFE9A0', '#FFF6CF', '#F4C868']),
  ),
  'privilegecardUI/img_zsktq.png': poster({ hour: 'dusk', seed: 12 }, 250, (ctx, x, y) =>
    icon(ctx, 'asian-lantern', x, y, 200, ['#E8502E', '#FFB25A', '#F4C868']),
  ),
} satisfies Pictures;
