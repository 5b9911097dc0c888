import type { FederatedWheelEvent } from 'pixi.js';
import { type Finger, type Follower, pointer, SLOP, wheelWay } from '../input/pointer';
import { stageNode } from '../stageNode';
import { stageSize } from '../stageSize';
import type { Ease } from '../time/ease';
import { timer } from '../time/time';
import { type Control, controlOf } from './Control';
import { ScrollMotion } from './ScrollMotion';

export type Axis = 'x' | 'y';

/** Which controls scroll. */
const scrollers = new WeakMap<Control, Scroller>();

/**
 * Scrolls a control's content along one axis, by touch, mouse, wheel and code. Of nested scrollers the innermost one
 * that can move in the drag's direction takes it.
 */
export class Scroller implements Follower {
  /** Length of a page, when dragging comes to rest on whole pages only. */
  page = 0;
  /** Follows the position, where there is one. */
  bar: { place(): void } | undefined;
  private readonly _motion = new ScrollMotion();
  private _axis: Axis | undefined;
  private _ready = false;
  /** The finger's last place, in the control's own pixels. */
  private _last = 0;

  /** `moved` puts the content at its new position. */
  constructor(
    readonly control: Control,
    private readonly _moved: () => void,
  ) {
    scrollers.set(control, this);
  }

  /** The axis along which the player scrolls; none for content that stands still. */
  get axis(): Axis | undefined {
    return this._axis;
  }

  set axis(value: Axis | undefined) {
    if (this._axis === value) return;
    this._axis = value;
    this._getReady();
  }

  /** How far the content has gone, in pixels. */
  get position(): number {
    return this._motion.position;
  }

  /** The same on whole pixels of the screen, so that resting content is drawn sharp. */
  get sharpPosition(): number {
    const { density } = stageSize;
    return Math.round(this._motion.position * density) / density;
  }

  /** Length of the window. */
  get view(): number {
    return this._motion.view;
  }

  get max(): number {
    return this._motion.max;
  }

  /** Tells how long the window and the content are. */
  measure(view: number, content: number) {
    const { position } = this._motion;
    this._motion.resize(view, content - view);
    this._getReady();
    if (this._motion.position !== position) this._tell();
    else this.bar?.place();
  }

  /** Moves to a position at once, or glides there. */
  scrollTo(position: number, duration = 0, curve?: Ease) {
    const before = this._motion.position;
    this._motion.moveTo(position, duration, curve);
    this._run();
    if (this._motion.position !== before) this._tell();
  }

  /** The content before the window grew: what is seen stays where it is. */
  shift(distance: number) {
    this._motion.shift(distance);
  }

  /** Stops all motion, and any drag. */
  stop() {
    pointer.unfollow(this);
    this._motion.endDrag(0);
    this._motion.stop();
    this._run();
  }

  /** Whether there is more to see in a direction. */
  canGo(way: number): boolean {
    const { position, max } = this._motion;
    return this._ready && (way > 0 ? position < max - 0.5 : position > 0.5);
  }

  wheelBy(distance: number) {
    if (!this._motion.running) this.control.notify('scrollstart');
    this._motion.wheelBy(distance);
    this._run();
  }

  move(finger: Finger) {
    const here = this._along(finger.x, finger.y);
    if (!pointer.hasCaptured(this)) {
      if (!this._wants(finger)) return;
      pointer.capture(this);
      pointer.cancelTap(this);
      // The tap tolerance is left out, so that the content doesn't jump.
      const start = this._along(finger.startX, finger.startY);
      this._last = start + Math.sign(here - start) * SLOP;
      this.control.notify('scrollstart');
    }
    this._motion.dragBy(this._last - here, finger.time);
    this._last = here;
    this._tell();
  }

  end(finger: Finger, lost: boolean) {
    this._motion.endDrag(finger.time, lost ? 0 : this.page);
    this._run();
  }

  private readonly _press = () => {
    if (!pointer.follow(this)) return;
    // A press that stops moving content is no tap.
    if (this._motion.running) pointer.cancelTap(this);
    this._motion.startDrag(performance.now());
  };

  /** Whether the drag is long enough along this axis, and no scroller around it has a better claim. */
  private _wants({ startX, startY, x, y }: Finger): boolean {
    const across = Math.abs(this._axis === 'x' ? y - startY : x - startX);
    const along = this._axis === 'x' ? startX - x : startY - y;
    if (Math.abs(along) < SLOP || Math.abs(along) < across) return false;
    return this.canGo(along) || !findScroller(this.control.parent, this._axis, along);
  }

  private _along(x: number, y: number): number {
    return this.control.fromStage(x, y)[this._axis ?? 'y'];
  }

  /** Takes pointer input only while there is something to scroll; otherwise taps go to what lies below. */
  private _getReady() {
    const ready = this._axis !== undefined && this._motion.max > 0;
    if (ready === this._ready) return;
    this._ready = ready;
    if (ready) this.control.listen('press', this.control.node, this._press);
    else this.control.unlisten('press', this.control.node, this._press);
  }

  private _run() {
    if (this._motion.running) timer.frameLoop(1, this, this._step);
  }

  private _step() {
    if (this.control.destroyed) {
      timer.clearAll(this);
      return;
    }
    const { position } = this._motion;
    this._motion.step(timer.delta);
    if (!this._motion.running) timer.clear(this, this._step);
    if (this._motion.position !== position) this._tell();
  }

  private _tell() {
    this._moved();
    this.bar?.place();
    this.control.notify('scroll');
  }
}

/** The innermost scrolled control from here outwards that can go this way. */
function findScroller(from: Control | null, axis: Axis | undefined, way: number): Scroller | undefined {
  for (let one = from; one; one = one.parent) {
    const found = scrollers.get(one);
    if (found && (!axis || found.axis === axis) && found.canGo(way)) return found;
  }
  return undefined;
}

stageNode.on('wheel', (event: FederatedWheelEvent) => {
  const target = controlOf(event.target) ?? null;
  const sideways = Math.abs(event.deltaX) > Math.abs(event.deltaY);
  const way = wheelWay(event, sideways ? event.deltaX : event.deltaY);
  if (!way || event.ctrlKey) return;
  // A plain mouse wheel scrolls rows that only go sideways too.
  const found =
    findScroller(target, sideways ? 'x' : 'y', way) ??
    (sideways ? undefined : findScroller(target, 'x', way));
  found?.wheelBy(way);
});
