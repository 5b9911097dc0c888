import { screen } from '../core/screens/screen';
import { TraceUtils } from '../core/TraceUtils';
import type { Touch } from '../engine/controls/Control';
import { Stage } from '../engine/Stage';
import { TestlogUI } from '../layouts/popupUI/TestlogUI';

/** Shows operators the client's log as it was when the viewer opened or was last refreshed. */
export class LogManager extends screen(TestlogUI) {
  private static _instance: LogManager | undefined;
  /** Where the finger holds the view. */
  private _held = { x: 0, y: 0 };

  static get instance(): LogManager {
    LogManager._instance ??= new LogManager();
    return LogManager._instance;
  }

  private constructor() {
    super(Stage.root);
    this.name = 'TestlogUI';
    this.view.btn_qd.listen('tap', this, this.flushData);
    // The game behind it stays in sight and in reach.
    this.view.img_black.removeSelf();
    const title = this.view.getChildByName('img_bt');
    title.listen('dragstart', this, this._grip).listen('drag', this, this._drag);
  }

  override show() {
    this.flushData();
    super.show();
  }

  override flushData() {
    const { txt_nr } = this.view;
    txt_nr.text = TraceUtils.records.map((line) => `${line}\n`).join('');
  }

  private _grip({ x, y }: Touch) {
    this._held = { x: x - this.view.x, y: y - this.view.y };
  }

  private _drag({ x, y }: Touch) {
    this.view.pos(x - this._held.x, y - this._held.y);
  }
}
