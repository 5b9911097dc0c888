import { Layers } from '../../core/screens/Layers';
import { UIBase } from '../../core/screens/UIBase';
import { build } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import type { Text } from '../../engine/controls/Text';
import { Handler } from '../../engine/Handler';
import { tipsUIUI } from '../../layouts/tipsUIUI';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    PANEL_TIP: [text: string];
  }
}

const FOOT = 10;

/** A feature's long help text, scrolling on a panel. */
export class PanelTipModule extends UIBase {
  private readonly _view = build(tipsUIUI);

  constructor() {
    super(Layers.popContainer);
    this._view.btn_gb.listen('tap', this, this.hide);
    this._view.list_nr.renderHandler = Handler.create(this, this._drawText, [], false);
  }

  override getView() {
    return this._view;
  }

  override flushData(text: string) {
    this._view.list_nr.array = [text];
    this._view.list_nr.scrollTo(0);
    this.show();
  }

  private _drawText(cell: Control) {
    const text = cell as Text;
    text.text = String(cell.dataSource);
    text.height = text.textHeight + FOOT;
  }
}
