import { Layers } from '../core/Layers';
import { UIBase } from '../core/UIBase';
import { type ScreenEntry, screens } from '../core/UIEnum';
import { UIManager } from '../core/UIManager';
import { build } from '../engine/build';
import type { Button } from '../engine/controls/Button';
import type { Control } from '../engine/controls/Control';
import { Handler } from '../engine/Handler';
import { functionsUI } from '../layouts/functionsUI';

/** Lists every screen of the game, so that each can be opened before its own button stands somewhere. */
export class FunctionsPage extends UIBase {
  private readonly _view = build(functionsUI);

  constructor() {
    super(Layers.uiContainer);
    this._enableUI = true;
    this.name = 'functions';
    this._view.btn_return.listen('tap', this, this.hide);
    this._view.list.renderHandler = Handler.create(this, this._drawCell, [], false);
    this._view.list.array = Object.values<ScreenEntry>(screens).filter(
      ({ title, layer }) => title && layer && layer !== 'stage',
    );
  }

  override getView() {
    return this._view;
  }

  private _drawCell(cell: Control) {
    const { name, title = '' } = cell.dataSource as ScreenEntry;
    const button = cell.getChildByName<Button>('btn_open');
    button.label = title;
    button.unlistenAll(this);
    button.listen('tap', this, () => UIManager.show(name));
  }
}
