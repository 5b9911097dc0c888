import { screen } from '../core/screens/screen';
import { TraceUtils } from '../core/TraceUtils';
import { Stage } from '../engine/Stage';
import { TestlogUI } from '../layouts/popupUI/TestlogUI';
import { makeToolWindow } from './toolWindow';

/** Shows operators the client's log as it was when the viewer opened or was last refreshed. */
export class LogManager extends screen(TestlogUI) {
  private static _instance: LogManager | undefined;

  static get instance(): LogManager {
    LogManager._instance ??= new LogManager();
    return LogManager._instance;
  }

  private constructor() {
    super(Stage.root);
    this.name = 'TestlogUI';
    this.view.btn_qd.listen('tap', this, this.flushData);
    makeToolWindow(this.view);
  }

  override show() {
    this.flushData();
    super.show();
  }

  override flushData() {
    const { txt_nr } = this.view;
    txt_nr.text = TraceUtils.records.map((line) => `${line}\n`).join('');
  }
}
