import { clamp } from '../../basics/numbers';
import { type Ease, ease } from '../time/ease';

/** How long momentum lasts: after this time a third of the speed is left. In milliseconds, as all times here. */
const MOMENTUM = 500;
/** Below this speed, in pixels per millisecond, scrolling stops. */
const MIN_SPEED = 0.01;
/** How fast the content comes back from beyond an end. */
const SPRING = 80;
/** The fraction of a drag that the content follows beyond an end. */
const ELASTICITY = 0.55;
/** A fling's speed is measured over this last stretch of the drag. */
const FLING_SPAN = 100;
/** No fling when the finger rested this long before release. */
const FLING_PAUSE = 100;
/** How fast the content follows the wheel. */
const WHEEL = 60;
/** Time to come to rest on a page. */
const PAGE_TURN = 320;
/** A page turns when it is dragged by this fraction of its length, or released at this speed. */
const PAGE_DISTANCE = 0.2;
const PAGE_SPEED = 0.3;

interface Glide {
  from: number;
  to: number;
  passed: number;
  duration: number;
  curve: Ease;
}

/**
 * Scroll physics along one axis: dragging, momentum, and an elastic overscroll at both ends. The position runs from 0
 * to `max`.
 */
export class ScrollMotion {
  position = 0;
  /** The last position: how much longer the content is than its window. */
  max = 0;
  /** Length of the window. */
  view = 0;
  private _speed = 0;
  private _isDragging = false;
  /** The dragged position without resistance; beyond the ends the content follows it ever less. */
  private _dragged = 0;
  /** The position at which the drag began. */
  private _dragStart = 0;
  private _samples: { time: number; position: number }[] = [];
  private _glide: Glide | undefined;
  private _wheel: number | undefined;

  /** Whether it moves by itself. */
  get running(): boolean {
    return (
      !this._isDragging &&
      (this._speed !== 0 || !!this._glide || this._wheel !== undefined || this.position !== this._clamped())
    );
  }

  /** Where a glide or the wheel is taking it, else where it is. */
  get target(): number {
    return this._glide?.to ?? this._wheel ?? this.position;
  }

  /** Starts a drag. */
  startDrag(time: number) {
    this.stop();
    this._isDragging = true;
    this._dragStart = this.position;
    const beyond = this.position - this._clamped();
    // Undoes the overscroll's resistance, to find the drag position.
    this._dragged = this.position - beyond + undoRubberBand(beyond, this.view);
    this._samples = [{ time, position: this._dragged }];
  }

  /** Continues a drag by this many pixels. */
  dragBy(distance: number, time: number) {
    this._dragged += distance;
    const inside = clamp(this._dragged, 0, this.max);
    this.position = inside + rubberBand(this._dragged - inside, this.view);
    this._samples.push({ time, position: this._dragged });
    while (this._samples.length > 2 && time - this._samples[0].time > FLING_SPAN) this._samples.shift();
  }

  /** The finger leaves: the content runs on, or comes to rest on a whole page when pages have a length. */
  endDrag(time: number, page = 0) {
    this._isDragging = false;
    const [first] = this._samples;
    const last = this._samples.at(-1);
    const span = last && first ? last.time - first.time : 0;
    if (last && first && span > 0 && time - last.time < FLING_PAUSE)
      this._speed = (last.position - first.position) / span;
    this._samples = [];
    if (page > 0 && this.position === this._clamped()) this._turnPage(page);
  }

  /** Moves to a position at once, or in the given time. */
  moveTo(position: number, duration = 0, curve: Ease = ease.sineInOut) {
    const to = clamp(position, 0, this.max);
    this.stop();
    if (duration > 0) this._glide = { from: this.position, to, passed: 0, duration, curve };
    else this.position = to;
  }

  /** The wheel asks for this many pixels more. */
  wheelBy(distance: number) {
    const to = (this._wheel ?? this.position) + distance;
    this.stop();
    this._wheel = clamp(to, 0, this.max);
  }

  stop() {
    this._speed = 0;
    this._glide = undefined;
    this._wheel = undefined;
  }

  /** The content before the window grew by this many pixels: what is seen stays where it is. */
  shift(distance: number) {
    this.position += distance;
    this._dragged += distance;
    for (const mark of this._samples) mark.position += distance;
    if (this._wheel !== undefined) this._wheel += distance;
    if (this._glide) {
      this._glide.from += distance;
      this._glide.to += distance;
    }
  }

  /** The content or its window has a new length. */
  resize(view: number, max: number) {
    const resting = !this._isDragging && !this.running;
    this.view = view;
    this.max = Math.max(0, max);
    if (resting) this.position = this._clamped();
  }

  /** Moves on by this many milliseconds. */
  step(elapsed: number) {
    if (this._isDragging || elapsed <= 0) return;
    if (this._glide) this._stepGlide(this._glide, elapsed);
    else if (this._wheel !== undefined) this._stepWheel(this._wheel, elapsed);
    else if (this.position !== this._clamped()) this._springBack(elapsed);
    else if (this._speed !== 0) this._stepMomentum(elapsed);
  }

  private _stepGlide(glide: Glide, elapsed: number) {
    glide.passed += elapsed;
    const part = Math.min(1, glide.passed / glide.duration);
    this.position = glide.from + (glide.to - glide.from) * glide.curve(part);
    if (part < 1) return;
    this._glide = undefined;
    this.position = clamp(glide.to, 0, this.max);
  }

  private _stepWheel(to: number, elapsed: number) {
    this.position += (to - this.position) * (1 - Math.exp(-elapsed / WHEEL));
    if (Math.abs(to - this.position) > 0.5) return;
    this.position = to;
    this._wheel = undefined;
  }

  private _stepMomentum(elapsed: number) {
    const left = Math.exp(-elapsed / MOMENTUM);
    this.position += this._speed * MOMENTUM * (1 - left);
    this._speed *= left;
    if (Math.abs(this._speed) < MIN_SPEED) this._speed = 0;
  }

  /** A critically damped spring. A fast return carries on into the content. */
  private _springBack(elapsed: number) {
    const end = this._clamped();
    const beyond = this.position - end;
    const pull = this._speed + beyond / SPRING;
    const left = Math.exp(-elapsed / SPRING);
    const now = (beyond + pull * elapsed) * left;
    this._speed = (pull - (beyond + pull * elapsed) / SPRING) * left;
    if (now * beyond <= 0) {
      this.position = end + now;
      return;
    }
    const rests = Math.abs(now) < 0.5 && Math.abs(this._speed) < MIN_SPEED;
    this.position = rests ? end : end + now;
    if (rests) this._speed = 0;
  }

  /** To the next page when the finger went far enough or left fast, else back. */
  private _turnPage(page: number) {
    const way = this.position - this._dragStart;
    const isFling = Math.abs(this._speed) > PAGE_SPEED && this._speed * way > 0;
    const turns = isFling || (Math.abs(way) > page * PAGE_DISTANCE && this._speed * way >= 0);
    const here = Math.round(this._dragStart / page);
    this.moveTo((here + (turns ? Math.sign(way) : 0)) * page, PAGE_TURN, ease.cubicOut);
  }

  private _clamped(): number {
    return clamp(this.position, 0, this.max);
  }
}

/** Overscroll for a drag distance: it grows ever slower, up to the window's length. */
function rubberBand(beyond: number, view: number): number {
  if (!view) return 0;
  return Math.sign(beyond) * view * (1 - 1 / ((Math.abs(beyond) * ELASTICITY) / view + 1));
}

function undoRubberBand(beyond: number, view: number): number {
  const part = Math.min(0.99, Math.abs(beyond) / (view || 1));
  return (Math.sign(beyond) * view * (1 / (1 - part) - 1)) / ELASTICITY;
}
