/*
 * Shows a tool window in which an operator types command lines, and runs them through the `orders`
 * table. A line goes from the input to `isGMOrder`, which splits it, looks up its command and
 * writes the remark into the help area; the caller then displays the answer. The help button
 * explains the typed command from a table that is loaded on first use and kept in `_data`. Until a
 * load succeeds, each press starts one, and its callback repeats the press.
 */
import { assign } from '../../basics/assign';
import { ByteUtils } from '../../core/data/ByteUtils';
import { LoaderManager } from '../../core/data/LoaderManager';
import { GameConfig } from '../../core/GameConfig';
import { Layers } from '../../core/screens/Layers';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TraceUtils } from '../../core/TraceUtils';
import { LogPanel } from '../../engine/browser/LogPanel';
import { Handler } from '../../engine/Handler';
import { consoleHelp, type GMTableVo } from '../../formats/dataFiles';
import { GMorderUIUI } from '../../layouts/popupUI/GMorderUIUI';
import { LogManager } from '../LogManager';
import { makeToolWindow } from '../toolWindow';
import { OrderLine } from './OrderLine';
import { orders } from './orders';

const HELP_FILE = `${GameConfig.dataPath}gm.data`;
const NO_HELP = 'can not find gm table!';

/** The operators' console. Operator mode only shows it: what its commands ask of the server, the server decides. */
export class GMManager extends screen(GMorderUIUI) {
  override readonly isTool = true;
  private _data: Map<string, GMTableVo> | undefined;

  /** The one that the screen manager shows. */
  static get instance(): GMManager {
    const screens = UIManager.allModuleInstance;
    // A command may run before the window was ever shown, so a missing window is created here and
    // stored under its name in the screen manager's own map.
    if (!screens.has(UIEnum.GM_PANEL))
      screens.set(UIEnum.GM_PANEL, assign(new GMManager(), { name: UIEnum.GM_PANEL }));
    return screens.get(UIEnum.GM_PANEL) as GMManager;
  }

  /** Runs a line and returns what its command has to show. What was amiss stands in the help area. */
  static isGMOrder(text: string): string {
    const { instance } = GMManager;
    if (!GameConfig.isGM) {
      instance.hide();
      return '';
    }
    const line = new OrderLine(text);
    // `hasOwn` keeps words such as `toString` from finding the functions that every object
    // inherits.
    const answer = Object.hasOwn(orders, line.command)
      ? orders[line.command](line)
      : line.refuse('没有这个命令');
    // Written even when the remark is empty, so a line without faults wipes the help or complaint
    // of the one before.
    instance._tell(line.remark);
    // Commands also return whatever sending or showing gives back; only a text counts as an
    // answer.
    return typeof answer === 'string' ? answer : '';
  }

  constructor() {
    super(Layers.topContainer);
    const { view } = this;
    makeToolWindow(view);
    view.input_nr.listen('confirm', this, this.onOKHandler);
    this.onTap(view.btn_qd, this.onOKHandler);
    this.onTap(view.btn_tips, this.onShowTipHandler);
    this.onTap(view.btn_lg, this.onLogHandler);
    this.onTap(view.btn_qx, this.onProtocolHandler);
    this.onTap(view.btn_qc, this.onClearHandler);
  }

  onOKHandler() {
    const line = this.view.input_nr.text;
    // Without an answer the typed line itself is echoed.
    this.view.lb_nr.text = GMManager.isGMOrder(line) || line;
  }

  onShowTipHandler() {
    if (!('isGM' in GameConfig.argsformat)) return this._tell(NO_HELP);
    // Ends here for now: `initNotice` calls this method again once the table is there.
    if (!this._data) return this.loadGMInfo();
    const line = this.view.input_nr.text;
    const help = this._data.get(line.split(' ')[0]);
    if (help) this._tell(help.info, help.keyName);
    else this._tell(`can not find  [${line}]  \ncode infomation in tabel, \nplease add it!`);
  }

  onLogHandler() {
    if (TraceUtils.hasLog) LogPanel.toggle();
    else LogManager.instance.show();
    this.hide();
  }

  onProtocolHandler() {
    UIManager.show(UIEnum.TEST_PROTOCOL);
    this.hide();
  }

  onClearHandler() {
    this.view.input_nr.text = '';
  }

  private loadGMInfo() {
    LoaderManager.load<ArrayBuffer>(HELP_FILE, Handler.create(this, this.initNotice));
  }

  /** A file that is missing or damaged is asked for again the next time. */
  private initNotice(file?: ArrayBuffer) {
    try {
      const records = consoleHelp.read(ByteUtils.decompress(file ?? new ArrayBuffer(0)));
      this._data = new Map(records.map((help) => [help.key, help]));
    } catch {
      // Returning here matters: with `_data` still unset, the call at the end would start the next
      // load at once, and a missing file would be requested without end.
      return this._tell(NO_HELP);
    } finally {
      // Runs after the early return too, so the next press doesn't depend on what this load left
      // behind.
      LoaderManager.clearRes(HELP_FILE);
    }
    this.onShowTipHandler();
  }

  private _tell(text: string, title = '') {
    this.view.lb_nr1.text = title;
    this.view.txt_nr.text = text;
  }
}
