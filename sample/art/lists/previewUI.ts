/** The head of the previews: rays in which the chosen function's sign stands. */
import { HEAD } from '../../../src/layouts/modules/previewUIUI';
import { glow } from '../../effects/light';
import type { Pictures } from '../picture';
import { poster } from '../scenes/poster';

export default {
  'previewUI/head.png': poster(
    { hour: 'night', seed: 7, landmark: 'none' },
    HEAD.height,
    (ctx, x, y) => glow(ctx, x, y - 30, 150, '#FFD890', 0.8),
    0.79,
  ),
} satisfies Pictures;
