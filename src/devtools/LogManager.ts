import { UIBase } from '../core/screens/UIBase';
import { TraceUtils } from '../core/TraceUtils';
import { build } from '../engine/build';
import type { Touch } from '../engine/controls/Control';
import { Stage } from '../engine/Stage';
import { TestlogUI } from '../layouts/popupUI/TestlogUI';

/** Room below the last line, so that it can be scrolled fully into view. */
const BELOW = 200;

/** Shows operators the client's log as it was when the viewer opened or was last refreshed. */
export class LogManager extends UIBase {
  private static _instance: LogManager | undefined;
  private readonly _view = build(TestlogUI);
  /** Where the finger holds the view. */
  private _held = { x: 0, y: 0 };

  static get instance(): LogManager {
    LogManager._instance ??= new LogManager();
    return LogManager._instance;
  }

  private constructor() {
    super(Stage.root);
    this.name = 'TestlogUI';
    this._view.btn_gb.listen('tap', this, this.hide);
    this._view.btn_qd.listen('tap', this, this.flushData);
    // The game behind it stays in sight and in reach.
    this._view.img_black.removeSelf();
    const title = this._view.getChildByName('img_bt');
    title.listen('dragstart', this, this._grip).listen('drag', this, this._drag);
  }

  override getView() {
    return this._view;
  }

  override show() {
    this.flushData();
    super.show();
  }

  override flushData() {
    const { txt_nr } = this._view;
    txt_nr.text = TraceUtils.records.map((line) => `${line}\n`).join('');
    txt_nr.height = txt_nr.textHeight + BELOW;
  }

  private _grip({ x, y }: Touch) {
    this._held = { x: x - this._view.x, y: y - this._view.y };
  }

  private _drag({ x, y }: Touch) {
    this._view.pos(x - this._held.x, y - this._held.y);
  }
}
