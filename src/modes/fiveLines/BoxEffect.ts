import { Image } from '../../engine/controls/Image';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';

/** Milliseconds up, and as many down. */
const FLIGHT = 300;
const SMALL = 0.5;

const upTo = (limit: number) => Math.floor(Math.random() * limit);

/** A reward that leaps out of an opened box and falls back in. */
export class BoxEffect extends Image {
  start(delay: number) {
    const scale = SMALL + Math.random();
    const top = { x: this.x - 30 + upTo(60), y: this.y - 100 - upTo(80), scaleX: scale, scaleY: scale };
    this.scale(SMALL);
    Tween.to(this as Image, top, FLIGHT, ease.linear, Handler.create(this, this._fall, [this.y]), delay);
  }

  private _fall(y: number) {
    Tween.to(
      this as Image,
      { y, scaleX: SMALL, scaleY: SMALL },
      FLIGHT,
      ease.linear,
      Handler.create(this, this.destroy),
    );
  }
}
