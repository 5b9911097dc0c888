/*
 * Three boxes of `PLACE` size stand side by side without a gap, and the first two carry an arrow
 * to the next.
 */
import { arrow, at, banner, line, POPUP_WIDTH, popup, stack } from '../../kit';
import { PLACE } from '../parts';

/**
 * The arrow starts 24 before the right edge, at 160, to straddle the seam.
 */
const step = <N extends string, A extends string>(name: N, onward: A) =>
  stack({ name, ...PLACE }, at(PLACE.width - 24, 196, arrow(onward)));

/** What a hero becomes, star by star. */
export const upstarUIUI = popup(
  '升星预览',
  banner(
    { hour: 'dusk', seed: 3, bright: true, width: POPUP_WIDTH, height: 380, pad: [20, 0, 0, 0] },
    line(
      { gap: 0, justify: 'center' },
      step('box_card1', 'img_lux1'),
      step('box_card2', 'img_lux2'),
      stack({ name: 'box_card3', ...PLACE }),
    ),
  ),
);
