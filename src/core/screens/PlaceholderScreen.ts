import { build } from '../../engine/build';
import { placeholderUI } from '../../layouts/placeholderUI';
import { TraceUtils } from '../TraceUtils';
import { Layers } from './Layers';
import { UIBase } from './UIBase';
import { type ScreenEntry, screens } from './UIEnum';

/** A plain page with the screen's title and a way back, in the place of every screen that has no class yet. */
export class PlaceholderScreen extends UIBase {
  private readonly _view = build(placeholderUI);

  constructor(name: string) {
    const known = Object.values<ScreenEntry>(screens).find((screen) => screen.name === name);
    super(Layers.get(known?.layer ?? 'uiContainer'));
    if (!known) TraceUtils.trace(`${name}不存在，表格路径不对`);
    this._view.lb_title.text = known?.title ?? '';
    this._view.lb_name.text = name;
    this._view.btn_return.listen('tap', this, this.hide);
  }

  override getView() {
    return this._view;
  }
}
