import type { Entry } from '../formats/layout';

/** A hero on show: a frame of its quality, and the figure that the card puts in front of it. */
export const cardUIUI = {
  type: 'View',
  props: { width: 210, height: 250 },
  child: [
    { type: 'Image', props: { var: 'img_kpk', skin: 'publicUI/card_frame.png', width: 210, height: 250 } },
  ],
} as const satisfies Entry;
