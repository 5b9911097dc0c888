import { Button } from '../../engine/controls/Button';
import { Tween } from '../../engine/time/Tween';

const PRESSED = 0.8;
const DURATION = 100;

/** A button that shrinks while it is pressed. */
export class ButtonRunTime extends Button {
  constructor() {
    super();
    this.anchorX = 0.5;
    this.anchorY = 0.5;
    this.listen('press', this, this._scaleTo, [PRESSED]);
    this.listen('release', this, this._scaleTo, [1]);
    this.listen('leave', this, this._scaleTo, [1]);
  }

  private _scaleTo(size: number) {
    Tween.clearAll(this);
    Tween.to<ButtonRunTime>(this, { scaleX: size, scaleY: size }, DURATION);
  }
}
