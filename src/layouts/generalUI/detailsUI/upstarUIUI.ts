import { arrow, at, banner, line, POPUP_WIDTH, popup, stack } from '../../kit';
import { PLACE } from '../parts';

const step = <N extends string>(name: N) => stack({ name, ...PLACE }, at(PLACE.width - 24, 196, arrow()));

/** What a hero becomes, star by star. */
export const upstarUIUI = popup(
  '升星预览',
  banner(
    { hour: 'dusk', seed: 3, width: POPUP_WIDTH, height: 380, pad: [20, 0, 0, 0] },
    line(
      { gap: 0, justify: 'center' },
      step('box_card1'),
      step('box_card2'),
      stack({ name: 'box_card3', ...PLACE }),
    ),
  ),
);
