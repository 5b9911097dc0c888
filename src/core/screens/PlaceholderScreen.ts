import { findScreen, type ScreenName } from '../../config/screens';
import { build } from '../../engine/build';
import { placeholderUI } from '../../layouts/placeholderUI';
import { Layers } from './Layers';
import { UIBase } from './UIBase';

/** A plain page with the screen's title and a way back, in the place of every screen that has no class yet. */
export class PlaceholderScreen extends UIBase {
  private readonly _view = build(placeholderUI);

  constructor(name: ScreenName) {
    const known = findScreen(name);
    super(Layers.get(known?.layer ?? 'uiContainer'));
    this._view.lb_title.text = known?.title ?? '';
    this._view.lb_name.text = name;
    this._view.btn_return.listen('tap', this, this.hide);
  }

  override getView() {
    return this._view;
  }
}
