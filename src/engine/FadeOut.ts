import { Container } from 'pixi.js';
import type { Control } from './controls/Control';
import { Sprite } from './controls/Sprite';
import { Handler } from './Handler';
import { Stage } from './Stage';
import { stageNode } from './stageNode';
import { ease } from './time/ease';
import { Tween } from './time/Tween';

/** Above the stage; it takes no input. */
const layer = new Container({ label: 'fading', eventMode: 'none' });
const fading = new Map<Control, FadeOut>();

/**
 * Fades out views that were taken off the stage: on a layer above it, so that the next view shows through, or where they
 * lay, beneath the next one.
 */
export class FadeOut {
  private _destroysView = false;

  /** `_place` holds a view that fades where it lay. */
  private constructor(
    private readonly _view: Control,
    private readonly _place: Control | undefined,
  ) {}

  /** `lay`: where the view was taken from, if it is to fade there, beneath what comes over it. */
  static start(view: Control, duration: number, lay?: { parent: Control; index: number }) {
    FadeOut.end(view);
    // With a parent it was shown again while it closed.
    if (!Stage.app || view.destroyed || view.parent) return;
    const place = lay?.parent.addChildAt(new Sprite(), lay.index);
    const one = new FadeOut(view, place);
    fading.set(view, one);
    if (!place) Stage.app.stage.addChild(layer).position.copyFrom(stageNode.position);
    (place?.node ?? layer).addChild(view.node);
    Tween.to(one, { alpha: 0 }, duration, ease.quadIn, Handler.create(undefined, FadeOut.end, [view]));
  }

  /** Ends a view's fade at once and restores it, so that it can be shown again. */
  static end(view: Control) {
    const one = fading.get(view);
    if (!one) return;
    fading.delete(view);
    Tween.clearAll(one);
    if (!view.destroyed) {
      if (!view.parent) view.node.removeFromParent();
      view.alpha = 1;
    }
    one._place?.destroy();
    if (one._destroysView) view.destroy();
  }

  /** Ends the fades of all that lay in a control, when nothing comes over it any more or it is shown again. */
  static endWithin(control: Control) {
    for (const [view, { _place }] of fading) if (_place && control.contains(_place.parent)) FadeOut.end(view);
  }

  /** Destroys a view that isn't needed any more, as soon as it has faded away. */
  static destroy(view: Control) {
    const one = fading.get(view);
    if (one) one._destroysView = true;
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
