/** Another player's lineup. */
import { heroPlaceUI, places } from './generalUI/parts';
import { banner, line, POPUP_WIDTH, popup, portrait, text } from './kit';

/**
 * Two rows of places need 2 × 286 + 4 = 576, which fits the 590 that the banner's padding of 6 and
 * 24 leaves of 620.
 */
export const detailpopUIUI = popup(
  '阵容预览',
  line({ justify: 'center', gap: 16 }, portrait(102), text('lb_name', 'big')),
  banner(
    {
      hour: 'dusk',
      seed: 22,
      bright: true,
      width: POPUP_WIDTH,
      height: 620,
      pad: [6, 4, 24, 4],
      align: 'center',
    },
    places('list_zr', heroPlaceUI, 3, 2, 4),
  ),
);
