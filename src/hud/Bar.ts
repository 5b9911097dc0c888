import { Layers } from '../core/screens/Layers';
import { Screen } from '../core/screens/screen';
import type { Control } from '../engine/controls/Control';

/** A bar of the main screen: it lies among the pop-ups for the whole run, without a name for the screen manager. */
export abstract class Bar<View extends Control> extends Screen<View> {
  constructor(view: View) {
    super(view, Layers.popContainer);
    this._enableUI = true;
    this.reportTaps();
  }

  override layout() {
    super.layout(true);
  }
}
