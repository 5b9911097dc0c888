/** The sea of travel and the name boards of its isles. */
import { cloud } from '../land/sky';
import { area } from '../parts/area';
import { lacquerBox } from '../parts/panel';
import type { Pictures } from '../picture';
import { isles } from '../scenes/isles';

export default {
  'travelUI/bg.jpg': isles,
  'travelUI/cloud.png': { width: 230, height: 66, draw: (ctx) => cloud(ctx, 110, 44, 1, '#FFFFFF', 1) },
  'travelUI/d.png': { width: 50, height: 104, draw: (ctx) => lacquerBox(ctx, area(3, 2, 44, 97), 10) },
} satisfies Pictures;
