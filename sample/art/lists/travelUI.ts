/** The sea of travel and the name boards of its isles. */
import { area } from '../parts/area';
import { lacquerBox } from '../parts/panel';
import type { Pictures } from '../picture';
import { isles } from '../scenes/isles';

export default {
  'travelUI/bg.jpg': isles,
  'travelUI/d.png': { width: 50, height: 104, draw: (ctx) => lacquerBox(ctx, area(3, 2, 44, 97), 10) },
} satisfies Pictures;
