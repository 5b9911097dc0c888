import { Container } from 'pixi.js';
import type { Control } from './controls/Control';
import { Handler } from './Handler';
import { Stage } from './Stage';
import { stageNode } from './stageNode';
import { ease } from './time/ease';
import { Tween } from './time/Tween';

/** Above the stage; it takes no input. */
const layer = new Container({ label: 'leaving', eventMode: 'none' });
const leaving = new Map<Control, Leaving>();

/** Fades out views that were taken off the stage, on a layer above it, so that the next view shows through. */
export class Leaving {
  private _isLast = false;

  private constructor(private readonly _view: Control) {}

  static start(view: Control, duration: number) {
    Leaving.end(view);
    if (!Stage.app || view.destroyed) return;
    const one = new Leaving(view);
    leaving.set(view, one);
    Stage.app.stage.addChild(layer).position.copyFrom(stageNode.position);
    layer.addChild(view.node);
    Tween.to(one, { alpha: 0 }, duration, ease.quadIn, Handler.create(undefined, Leaving.end, [view]));
  }

  /** Ends a view's fade at once and restores it, so that it can be shown again. */
  static end(view: Control) {
    const one = leaving.get(view);
    if (!one) return;
    leaving.delete(view);
    Tween.clearAll(one);
    if (!view.destroyed) {
      if (view.node.parent === layer) layer.removeChild(view.node);
      view.alpha = 1;
    }
    if (one._isLast) view.destroy();
  }

  /** Destroys a view that isn't needed any more, as soon as it has faded away. */
  static destroy(view: Control) {
    const one = leaving.get(view);
    if (one) one._isLast = true;
    else view.destroy();
  }

  get destroyed(): boolean {
    return this._view.destroyed;
  }

  get alpha(): number {
    return this._view.alpha;
  }

  set alpha(value: number) {
    this._view.alpha = value;
  }
}
