import type { Control } from './controls/Control';
import { Tween } from './time/Tween';
import { timer } from './time/time';

/** Takes a control off the stage and resets it for a pool. Its content stays. */
export function renew(control: Control) {
  control.removeSelf();
  control.unlistenAll();
  Tween.clearAll(control);
  timer.clearAll(control);
  control.pos(0, 0).scale(1);
  control.pivotX = 0;
  control.pivotY = 0;
  control.rotation = 0;
  control.alpha = 1;
  control.visible = true;
  control.gray = false;
  control.disabled = false;
  control.resting = false;
  control.mouseEnabled = undefined;
  control.mouseThrough = false;
  control.hitArea = null;
  control.mask = null;
  control.name = '';
  control.dataSource = undefined;
  control.node.filters = null;
  control.node.blendMode = 'inherit';
}
