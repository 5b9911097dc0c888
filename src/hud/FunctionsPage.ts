import { UserModel } from '../account/player/UserModel';
import { type ScreenEntry, screens } from '../config/screens';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { UIBase } from '../core/screens/UIBase';
import { UIManager } from '../core/screens/UIManager';
import { build } from '../engine/build';
import type { Button } from '../engine/controls/Button';
import type { Control } from '../engine/controls/Control';
import { Handler } from '../engine/Handler';
import { functionsUI } from '../layouts/functionsUI';

const isOpen = ({ name }: ScreenEntry) => UserModel.instance.checkFunctionOpenByName(name, 1, false);
const isFunction = ({ name }: ScreenEntry) => UserModel.instance.functionByModule.has(name);

/**
 * Every screen of the game: the functions that are open; then, grey, those that still tell what they wait for; then
 * what other screens bring up.
 */
export class FunctionsPage extends UIBase {
  private readonly _view = build(functionsUI);
  private readonly _screens = Object.values<ScreenEntry>(screens).filter(
    ({ title, layer }) => title && layer && layer !== 'stage',
  );

  constructor() {
    super(Layers.uiContainer);
    this._enableUI = true;
    this.name = 'functions';
    this._view.btn_return.listen('tap', this, this.hide);
    this._view.list.renderHandler = Handler.create(this, this._drawCell, [], false);
  }

  override getView() {
    return this._view;
  }

  protected override subscribe() {
    this._draw();
    MessageManager.on(EventEnum.UPDATE_LV, this, this._draw);
  }

  protected override unSubscribe() {
    MessageManager.off(EventEnum.UPDATE_LV, this, this._draw);
  }

  private _draw() {
    const rank = (screen: ScreenEntry) => (isFunction(screen) ? (isOpen(screen) ? 0 : 1) : 2);
    this._view.list.array = [...this._screens].sort((a, b) => rank(a) - rank(b));
  }

  private _drawCell(cell: Control) {
    const screen = cell.dataSource as ScreenEntry;
    const button = cell.getChildByName<Button>('btn_open');
    button.label = screen.title ?? '';
    button.gray = !isOpen(screen);
    button.listen('tap', UIManager, UIManager.show, [screen.name]);
  }
}
