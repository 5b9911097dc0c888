import type { Control } from '../../engine/controls/Control';
import { ease } from '../../engine/ease';
import { Handler } from '../../engine/Handler';
import { Tween } from '../../engine/Tween';

/** Milliseconds, and how far a page rises. */
const PAGE = 180;
const RISE = 24;

/** A panel grows to its size while the stage behind it grows dim. */
const PANEL = 240;
const VEIL = 160;
const SMALL = 0.86;

const running = new WeakMap<Control, Entrance>();

/**
 * How a screen comes: a page fades in and rises a little, a panel springs up. Only the view's pivot moves, so that
 * its place stays its owner's.
 */
export class Entrance {
  private _part = 0;

  private constructor(
    private readonly _view: Control,
    private readonly _isPanel: boolean,
    private readonly _veil: Control | undefined,
    private readonly _scale = _view.scaleX,
    private readonly _veilX = _veil?.x ?? 0,
    private readonly _veilY = _veil?.y ?? 0,
  ) {}

  /** `veil` dims the stage behind a panel. */
  static start(view: Control, isPanel: boolean, veil: Control | undefined) {
    Entrance.end(view);
    const one = new Entrance(view, isPanel, veil);
    running.set(view, one);
    one.part = 0;
    const done = Handler.create(undefined, Entrance.end, [view]);
    Tween.to(one, { part: 1 }, isPanel ? PANEL : PAGE, ease.linear, done);
  }

  /** The view stands as if it had never moved. */
  static end(view: Control) {
    const one = running.get(view);
    if (!one) return;
    running.delete(view);
    Tween.clearAll(one);
    if (!view.destroyed) one.part = 1;
  }

  get destroyed(): boolean {
    return this._view.destroyed;
  }

  get part(): number {
    return this._part;
  }

  set part(part: number) {
    this._part = part;
    if (this._isPanel) this._spring(part);
    else {
      this._view.alpha = ease.quadOut(part);
      this._view.pivotY = -RISE * (1 - ease.quadOut(part));
    }
  }

  private _spring(part: number) {
    const view = this._view;
    const size = SMALL + (1 - SMALL) * ease.backOut(part);
    const shift = 1 - 1 / size;
    const x = (view.width / 2) * shift;
    const y = (view.height / 2) * shift;
    view.alpha = Math.min(1, (part * PANEL) / VEIL);
    view.scale(this._scale * size);
    view.pivotX = x;
    view.pivotY = y;
    // The veil stays as large as the stage.
    this._veil?.scale(1 / size).pos(this._veilX / size + x, this._veilY / size + y);
  }
}
