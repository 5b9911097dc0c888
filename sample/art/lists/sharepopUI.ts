/** An arrow to the corner in which an app keeps its menu. */
import { line, placed } from '../kit/brush';
import { area } from '../parts/area';
import { goldWords, type Pictures } from '../picture';

export default {
  'sharepopUI/guide.png': {
    width: 300,
    height: 260,
    draw(ctx) {
      line(ctx, 'M130 160Q236 150 250 24M220 56L250 22L272 62', '#FFE14D', 8);
      placed(ctx, { y: 180 }, () => goldWords('点右上角分享', 40).draw(ctx, area(0, 0, 300, 60), 'normal'));
    },
  },
} satisfies Pictures;
