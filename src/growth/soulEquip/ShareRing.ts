import { assign } from '../../basics/assign';
import { Box } from '../../engine/controls/Box';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';

const HALF_TURN = 180;

/** A ring that fills from the top, against the clock: two half rings, each turning into its half of the view. */
export class ShareRing {
  private readonly _halves: Image[];

  constructor(holder: Control) {
    const radius = holder.width / 2;
    this._halves = [0, radius].map((left) => {
      const side = holder.addChild(new Box().size(radius, 2 * radius).pos(left, 0));
      side.clip = true;
      const half = side.addChild(new Image().size(2 * radius, 2 * radius));
      assign(half, { skin: 'soulUI/half_ring.png', pivotX: radius, pivotY: radius });
      return half.pos(radius - left, radius);
    });
  }

  /** From 0, a sliver, to 1. */
  set share(value: number) {
    const degrees = Math.max(1, Math.min(1, value) * 2 * HALF_TURN);
    this._halves[0].rotation = -Math.min(degrees, HALF_TURN);
    this._halves[1].rotation = -Math.max(degrees, HALF_TURN);
  }
}
