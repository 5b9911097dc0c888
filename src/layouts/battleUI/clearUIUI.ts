import type { Entry } from '../../formats/layout';
import { at, words } from '../kit';
import { veil } from './veil';

/** A chapter is cleared. A tap anywhere closes it. */
export const clearUIUI = {
  type: 'Dialog',
  props: { width: 720, height: 1280 },
  child: [
    veil,
    { type: 'Sprite', props: { var: 'spr_zy', x: 360, y: 580 } },
    at(0, 860, words('点击任意位置继续', 'light', { width: 720, height: 40, align: 'center' })),
  ],
} as const satisfies Entry;
