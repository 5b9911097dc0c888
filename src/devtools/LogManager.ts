import { assign } from '../basics/assign';
import { screen } from '../core/screens/screen';
import { TraceUtils } from '../core/TraceUtils';
import { Flow } from '../engine/controls/Flow';
import { Label } from '../engine/controls/Label';
import { Stage } from '../engine/Stage';
import { TestlogUI } from '../layouts/popupUI/TestlogUI';
import { makeToolWindow } from './toolWindow';

/** A label is drawn as one picture, and the whole log would be higher than a device's largest. */
const LINES_OF_LABEL = 30;

/** Shows operators the client's log as it was when the viewer opened or was last refreshed, with the latest lines in sight. */
export class LogManager extends screen(TestlogUI) {
  private static _instance: LogManager | undefined;

  static get instance(): LogManager {
    LogManager._instance ??= new LogManager();
    return LogManager._instance;
  }

  private readonly _labels = [this.view.txt_nr];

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
    const { records } = TraceUtils;
    const { width, fontSize, color, leading, parent } = this.view.txt_nr;
    while (this._labels.length * LINES_OF_LABEL < records.length)
      this._labels.push(
        parent!.addChild(assign(new Label(), { width, fontSize, color, leading, wordWrap: true })),
      );
    for (const [index, label] of this._labels.entries()) {
      label.text = records.slice(index * LINES_OF_LABEL, (index + 1) * LINES_OF_LABEL).join('\n');
      label.visible = !!label.text;
    }
    if (parent instanceof Flow) parent.arrange();
    this.view.panel_nr.scrollTo(Number.POSITIVE_INFINITY);
  }
}
