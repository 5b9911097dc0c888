import { assign } from '../../basics/assign';
import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';

/** Milliseconds, and how far a page rises. */
export const PAGE = 180;
const RISE = 24;

/** A panel grows to its size while the stage behind it grows dim. */
const PANEL = 240;
const VEIL = 160;
const SMALL = 0.86;

const running = new WeakMap<Control, Entrance>();

/** What the entrance changes of a view. */
const MOVED = ['alpha', 'scaleX', 'scaleY', 'pivotX', 'pivotY'] as const;
type Pose = Record<(typeof MOVED)[number], number>;

/**
 * A screen's opening animation: a page fades in and rises a little, a panel springs up. It starts with the next frame
 * and ends at whatever position, scale and alpha the screen has set meanwhile.
 */
export class Entrance {
  private _part = 0;
  /** The pose that the screen gave its view, and the one that the entrance wrote last. */
  private readonly _own = {} as Pose;
  private _written: Partial<Pose> = {};

  private constructor(
    private readonly _view: Control,
    private readonly _isPanel: boolean,
    private readonly _veil: Control | undefined,
    private readonly _veilX = _veil?.x ?? 0,
    private readonly _veilY = _veil?.y ?? 0,
  ) {}

  /** `veil` dims the stage behind a panel. */
  static start(view: Control, isPanel: boolean, veil: Control | undefined) {
    Entrance.end(view);
    const one = new Entrance(view, isPanel, veil);
    running.set(view, one);
    timer.callLater(one, one._draw);
    const done = Handler.create(undefined, Entrance.end, [view]);
    Tween.to(one, { part: 1 }, isPanel ? PANEL : PAGE, ease.linear, done);
  }

  static isRunning(view: Control): boolean {
    return running.has(view);
  }

  /** Stops the animation and restores the view's own pose. */
  static end(view: Control) {
    const one = running.get(view);
    if (!one) return;
    running.delete(view);
    Tween.clearAll(one);
    timer.clearAll(one);
    one.part = 1;
  }

  get destroyed(): boolean {
    return this._view.destroyed;
  }

  get part(): number {
    return this._part;
  }

  set part(part: number) {
    this._part = part;
    this._draw();
  }

  private _draw() {
    const view = this._view;
    if (view.destroyed) return;
    for (const key of MOVED) if (view[key] !== this._written[key]) this._own[key] = view[key];
    this._written = this._isPanel ? this._spring() : this._rise();
    assign(view, this._written);
  }

  private _rise(): Pose {
    const { alpha, pivotY } = this._own;
    const part = ease.quadOut(this._part);
    return { ...this._own, alpha: alpha * part, pivotY: pivotY - RISE * (1 - part) };
  }

  private _spring(): Pose {
    const { alpha, scaleX, scaleY, pivotX, pivotY } = this._own;
    const size = SMALL + (1 - SMALL) * ease.backOut(this._part);
    const shift = 1 - 1 / size;
    const x = pivotX + (this._view.width / 2 - pivotX) * shift;
    const y = pivotY + (this._view.height / 2 - pivotY) * shift;
    // The veil stays as large as the stage.
    this._veil?.scale(1 / size).pos((this._veilX - pivotX) / size + x, (this._veilY - pivotY) / size + y);
    return {
      alpha: alpha * Math.min(1, (this._part * PANEL) / VEIL),
      scaleX: scaleX * size,
      scaleY: scaleY * size,
      pivotX: x,
      pivotY: y,
    };
  }
}
