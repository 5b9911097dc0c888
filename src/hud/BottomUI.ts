import { TaskModel } from '../account/TaskModel';
import { UserModel } from '../account/UserModel';
import type { FunctionOpenVo } from '../config/player';
import { EventEnum } from '../core/EventEnum';
import { Layers } from '../core/Layers';
import { MessageManager } from '../core/MessageManager';
import { UIBase } from '../core/UIBase';
import { UIManager } from '../core/UIManager';
import { build } from '../engine/build';
import type { Button } from '../engine/controls/Button';
import { Image } from '../engine/controls/Image';
import { bottombarUI } from '../layouts/bottombarUI';
import { Rqst11201 } from '../protocol/tasks';
import { FunctionsPage } from './FunctionsPage';
import { functionButton, showDot } from './functionButton';
import { hideBehindPages } from './pages';

/** Places of the table whose buttons stand here: the row of functions, and the foot, where the main tabs are last. */
const ROW = 3;
const FOOT = 4;
const FIRST_TAB = 411;

const STEP = 98;
const TAB = 144;
const COLUMNS = 6;
const ROW_HEIGHT = 96;

const MAIN = 1;
const DONE = 1;

/** The foot of the main screen: the task in hand, the functions of every day, the main tabs. */
export class BottomUI extends UIBase {
  private readonly _view = build(bottombarUI);
  private readonly _buttons: [button: Button, record: FunctionOpenVo, dot: number][] = [];
  private readonly _all = new FunctionsPage();

  constructor() {
    super(Layers.popContainer);
    this._enableUI = true;
    this._view.btn_zh.listen('tap', this._all, this._all.show);
    this._view.box_task.listen('tap', this, this._doTask);
    MessageManager.on(EventEnum.USER_DATA_COMPLETED, this, this._draw);
    MessageManager.on(EventEnum.UPDATE_LV, this, this._draw);
    MessageManager.on(EventEnum.REDDOT_UPDATE, this, this._drawDots);
    MessageManager.on(EventEnum.REDDOT_UPDATE_INIT, this, this._drawDots);
    MessageManager.on(EventEnum.TASK_INFO_UPDATE_MAIN, this, this._drawTask);
    hideBehindPages(this._view.box_world);
  }

  override getView() {
    return this._view;
  }

  private _draw() {
    const model = UserModel.instance;
    for (const [button] of this._buttons) button.destroy();
    this._buttons.length = 0;
    this._view.box_tab.removeChildren();
    const foot = model.functionByPos.get(FOOT) ?? [];
    for (const [index, record] of foot.filter(({ pos }) => pos >= FIRST_TAB).entries()) {
      const ground = this._view.box_tab.addChild(new Image());
      ground.skin = `bottomUI/btn_${index + 1}.png`;
      ground.x = index * TAB;
      const sign = this._view.box_tab.addChild(functionButton('bottomUI', record));
      sign.pos(index * TAB, 22);
      const name = this._view.box_tab.addChild(new Image());
      name.skin = `bottomUI/${record.btn.replace('btn_', '')}.png`;
      name.pos(index * TAB + 24, 92);
      name.mouseEnabled = false;
      this._buttons.push([sign, record, 96]);
    }
    const rest = [...(model.functionByPos.get(ROW) ?? []), ...foot.filter(({ pos }) => pos < FIRST_TAB)];
    const open = rest.filter(
      ({ id, btn }) => btn.startsWith('btn_') && model.checkFunctionOpen(id, 1, false),
    );
    for (const [index, record] of open.entries()) {
      const button = this._view.box_btn.addChild(functionButton('bottomUI', record));
      button.pos((index % COLUMNS) * STEP, -Math.floor(index / COLUMNS) * ROW_HEIGHT);
      this._buttons.push([button, record, 56]);
    }
    this._view.box_task.y = 960 - Math.floor(Math.max(0, open.length - 1) / COLUMNS) * ROW_HEIGHT;
    this._drawDots();
    this._drawTask();
  }

  private _drawDots() {
    for (const [button, record, dot] of this._buttons) showDot(button, record, dot);
  }

  private _drawTask() {
    const { mainVo, mainTask } = TaskModel.instance;
    this._view.box_task.visible = !!mainVo;
    if (!mainVo || !mainTask) return;
    this._view.lb_task.text = mainVo.task;
    this._view.lb_state.text =
      mainTask.TaskState === DONE ? '点击领取奖励' : `${mainTask.FinishNum}/${mainTask.NeedNum}`;
  }

  /** Claims a finished task; else leads to where it is done. */
  private _doTask() {
    const { mainVo, mainTask } = TaskModel.instance;
    if (!mainVo || !mainTask) return;
    if (mainTask.TaskState === DONE) new Rqst11201(mainTask.TaskId, MAIN).send();
    else UIManager.open(mainVo.module);
  }
}
