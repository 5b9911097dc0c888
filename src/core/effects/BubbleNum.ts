import { assign } from '../../basics/assign';
import type { Control } from '../../engine/controls/Control';
import { Label } from '../../engine/controls/Label';
import { Handler } from '../../engine/Handler';
import { Pool } from '../../engine/Pool';
import { renew } from '../../engine/renew';
import { Tween } from '../../engine/time/Tween';

const POOL = 'BubbleNum';
const DURATION = 600;

/** A short text that rises and is gone: a gain, a loss. */
export class BubbleNum extends Label {
  static create(value: string | number, con: Control, vx: number, vy: number, color = '#00ff00', dis = 70) {
    const bubble = Pool.take(POOL, () => new BubbleNum());
    con.addChild(bubble);
    bubble.text = value;
    bubble.color = color;
    bubble.pos(vx, vy);
    Tween.to(bubble, { y: vy - dis }, DURATION, undefined, Handler.create(bubble, bubble.recovery));
    return bubble;
  }

  constructor() {
    super();
    assign<BubbleNum>(this, { fontSize: 24, bold: true, stroke: 4, strokeColor: '#2a1420' });
    this.mouseEnabled = false;
  }

  recovery() {
    Tween.clearAll(this);
    renew(this);
    this.mouseEnabled = false;
    Pool.give(POOL, this);
  }
}
