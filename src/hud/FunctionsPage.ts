import { UserModel } from '../account/player/UserModel';
import { type ScreenEntry, screens } from '../config/screens';
import { EventEnum } from '../core/EventEnum';
import { rowOf, rows } from '../core/screens/rows';
import { screen } from '../core/screens/screen';
import { UIManager } from '../core/screens/UIManager';
import { functionCellUI, functionsUI } from '../layouts/functionsUI';

const isOpen = ({ name }: ScreenEntry) => UserModel.instance.checkFunctionOpenByName(name, 1, false);
const isFunction = ({ name }: ScreenEntry) => UserModel.instance.functionByModule.has(name);

const FunctionCell = rowOf(functionCellUI, ({ btn_open }, entry: ScreenEntry) => {
  btn_open.label = entry.title ?? '';
  btn_open.gray = !isOpen(entry);
  btn_open.listen('tap', UIManager, UIManager.show, [entry.name]);
});

/**
 * Every screen of the game: the functions that are open; then, grey, those that still tell what they wait for; then
 * what other screens bring up.
 */
export class FunctionsPage extends screen(functionsUI) {
  private readonly _rows = rows(this.view.list, FunctionCell);
  private readonly _screens = Object.values<ScreenEntry>(screens).filter(
    ({ title, layer }) => title && layer && layer !== 'stage',
  );

  constructor() {
    super();
    this._enableUI = true;
    this.name = 'functions';
  }

  protected override subscribe() {
    this._draw();
    this.hear(EventEnum.UPDATE_LV, this._draw);
  }

  private _draw() {
    const rank = (entry: ScreenEntry) => (isFunction(entry) ? (isOpen(entry) ? 0 : 1) : 2);
    this._rows.array = [...this._screens].sort((a, b) => rank(a) - rank(b));
  }
}
