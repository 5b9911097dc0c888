import type { FederatedPointerEvent } from 'pixi.js';
import { clamp } from '../../basics/numbers';
import { type Control, controlOf, type HitArea, type Touch } from '../controls/Control';
import { stageNode } from '../stageNode';
import { timer } from '../time/time';
import { type Finger, type Follower, pointer, SLOP } from './pointer';

/** Where a dragged control may stand, in the pixels of its container. */
export interface Bounds {
  x: number;
  y: number;
  width: number;
  height: number;
}

const nowhere: HitArea = { contains: () => false };

/** The drags under way; a control has one at a time. */
const drags = new Map<Control, Drag>();

/**
 * A drag of one control. Whoever listens for `dragstart`, `drag` or `dragend` hears of it when a finger moves on the
 * control; `Drag.start` makes the control go along.
 */
export class Drag implements Follower {
  private _moved = false;
  private _carried = false;
  private _bounds: Bounds | undefined;
  /** From the finger to the control's place. */
  private _offset = { x: 0, y: 0 };
  /** The control's own hit area while it lets events through. */
  private _hitArea: HitArea | null | undefined;

  private constructor(readonly control: Control) {
    drags.set(control, this);
  }

  /**
   * Makes a control go along with the pressed finger, from its `press` on or later. While it moves it lets events
   * through to what lies below, and when the finger leaves, the control hears `dragend`, after `release` was heard by
   * what lies there.
   */
  static start(control: Control, bounds?: Bounds) {
    const drag = drags.get(control) ?? new Drag(control);
    drag._carried = true;
    drag._bounds = bounds;
    const { x, y } = placeIn(control, pointer);
    drag._offset = { x: control.x - x, y: control.y - y };
    if (!pointer.join(drag)) {
      Drag.stop(control);
      return;
    }
    // What lies in the control can still be tapped while the finger hasn't moved.
    if (drag._moved || !control.contains(pointer.pressed)) drag._letThrough();
  }

  /** Ends a drag from code: the control stays where it is and gets `dragend` before the next frame. */
  static stop(control: Control) {
    const drag = drags.get(control);
    if (!drag?._carried) return;
    drag._putDown();
    pointer.unfollow(drag);
    timer.callLater(drag, drag._tellEnd);
  }

  /** Whether a control is being carried. */
  static has(control: Control): boolean {
    return drags.get(control)?._carried ?? false;
  }

  /** Watches presses on a control that has drag listeners. */
  static hear(control: Control) {
    if (!drags.has(control)) pointer.follow(new Drag(control));
  }

  move(finger: Finger) {
    if (this._carried) this._carry(finger);
    if (!this._moved) {
      if (Math.hypot(finger.x - finger.startX, finger.y - finger.startY) < SLOP) return;
      this._moved = true;
      if (this._carried) this._letThrough();
      pointer.capture(this);
      pointer.cancelTap(this);
      this.control.notify('dragstart', touchOf(this.control, finger));
    }
    this.control.notify('drag', touchOf(this.control, finger));
  }

  end(finger: Finger) {
    this._putDown();
    if (this._carried || this._moved) this.control.notify('dragend', touchOf(this.control, finger));
  }

  private _carry(finger: Finger) {
    const { x, y } = placeIn(this.control, finger);
    let left = x + this._offset.x;
    let top = y + this._offset.y;
    if (this._bounds) {
      const { x, y, width, height } = this._bounds;
      left = clamp(left, x, x + width);
      top = clamp(top, y, y + height);
    }
    this.control.pos(left, top);
  }

  private _letThrough() {
    if (this._hitArea !== undefined) return;
    this._hitArea = this.control.hitArea;
    this.control.hitArea = nowhere;
  }

  private _putDown() {
    if (drags.get(this.control) === this) drags.delete(this.control);
    if (this._hitArea !== undefined) this.control.hitArea = this._hitArea;
    this._hitArea = undefined;
  }

  private _tellEnd() {
    this.control.notify('dragend', touchOf(this.control, pointer));
  }
}

/** A place of the stage in the pixels in which a control's own place is counted. */
function placeIn({ parent }: Control, { x, y }: { x: number; y: number }) {
  return parent ? parent.fromStage(x, y) : { x, y };
}

function touchOf(target: Control, { x, y }: { x: number; y: number }): Touch {
  return { target, x, y, stop() {} };
}

stageNode.on('pointerdowncapture', (event: FederatedPointerEvent) => {
  for (let one = controlOf(event.target) ?? null; one; one = one.parent)
    if (one.listens('drag') || one.listens('dragstart') || one.listens('dragend')) {
      Drag.hear(one);
      return;
    }
});
