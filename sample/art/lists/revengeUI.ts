/** The chest of revenge, in its own light. */
import { icon } from '../parts/icon';
import { rays } from '../parts/ornament';
import type { Pictures } from '../picture';

export default {
  'revengeUI/img_box.png': {
    width: 320,
    height: 260,
    draw(ctx) {
      rays(ctx, 160, 130, [130, 100], 0.9);
      icon(ctx, 'locked-chest', 160, 130, 200, ['#D94A38', '#F4C868', '#FFF0B0']);
    },
  },
} satisfies Pictures;
