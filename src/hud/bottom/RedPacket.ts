import { moments } from '../../account/player/neighbours';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';
import { timer } from '../../engine/time/time';

/** Milliseconds from one shake to the next, and from one of its steps to the next. */
const PAUSE = 3000;
const RATE = 25;
const STEPS = 10;
const DEGREES = 15;

/** The red packet that shakes while one is on offer. */
export class RedPacket {
  private _hasRedBag = false;
  private _steps = 0;

  constructor(private readonly _button: Control) {
    _button.listen('tap', undefined, () => UIManager.show(UIEnum.RED_PACKAGE));
    MessageManager.on(EventEnum.RED_PACKAGE_TIP, this, this.onShowRedPackageTip);
    // A server tells a new visit of a packet, but not that there is none.
    moments.resumed.push(() => this.onShowRedPackageTip(false));
    this.draw();
  }

  draw() {
    this._button.visible = this._hasRedBag && !UIManager.isShow(UIEnum.CITY);
  }

  private onShowRedPackageTip(isOffered: boolean) {
    this._hasRedBag = isOffered;
    this.draw();
    if (isOffered) timer.loop(PAUSE, this, this.shakeRedPackage);
    else timer.clear(this, this.shakeRedPackage);
  }

  private shakeRedPackage() {
    this._steps = 0;
    timer.loop(RATE, this, this.updateShake);
  }

  private updateShake() {
    const isOver = ++this._steps >= STEPS;
    this._button.rotation = isOver ? 0 : DEGREES * (Math.random() < 0.5 ? 1 : -1);
    if (isOver) timer.clear(this, this.updateShake);
  }
}
