import { TaskModel } from '../account/player/TaskModel';
import { UserModel } from '../account/player/UserModel';
import type { FunctionOpenVo } from '../config/player';
import type { ScreenName } from '../config/screens';
import { LanguageManager } from '../core/data/LanguageManager';
import { EventEnum } from '../core/EventEnum';
import { Effect } from '../core/effects/Effect';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { UIBase } from '../core/screens/UIBase';
import { UIManager } from '../core/screens/UIManager';
import { build } from '../engine/build';
import { Image } from '../engine/controls/Image';
import { bottombarUI } from '../layouts/bottombarUI';
import { Rqst11201 } from '../protocol/tasks';
import { ButtonGrid } from './ButtonGrid';
import { FunctionsPage } from './FunctionsPage';
import { onFunctionsChange, openFunctions } from './openFunctions';
import { hideBehindPages } from './pages';
import { ScreenSlots } from './ScreenSlots';

/** Rows of the table whose buttons stand here: the functions of every day, and the foot, where the tabs are last. */
const FUNCTIONS = 3;
const FOOT = 4;
const FIRST_TAB = 411;

const TAB_WIDTH = 144;
const COLUMNS = 6;
const ROW_HEIGHT = 96;

/** The task in hand stands above the buttons. */
const TASK_Y = 960;

const MAIN = 1;
const DONE = 1;
const DONE_TEXT = 129;
const DONE_COLOUR = '#1c8a3a';
const OPEN_COLOUR = '#c8322a';

/** The foot of the main screen: the task in hand, the functions of every day, the main tabs. */
export class BottomUI extends UIBase {
  private readonly _view = build(bottombarUI);
  private readonly _tabs = new ButtonGrid(this._view.box_tab, {
    atlas: 'bottomUI',
    columns: 5,
    stepX: TAB_WIDTH,
    stepY: 0,
    dotX: 24,
  });
  private readonly _buttons = new ButtonGrid(this._view.box_btn, {
    atlas: 'bottomUI',
    columns: COLUMNS,
    stepX: 98,
    stepY: -ROW_HEIGHT,
    dotX: 18,
  });
  private readonly _all = new FunctionsPage();
  /** What lies behind each main tab, by the tab's screen. */
  private readonly _grounds = new Map<ScreenName, Image>();

  constructor() {
    super(Layers.popContainer);
    this._enableUI = true;
    new ScreenSlots();
    this._view.btn_qb.listen('tap', this._all, this._all.show);
    this._view.box_task.listen('tap', this, this._doTask);
    hideBehindPages(this._view.box_state);
    MessageManager.on(EventEnum.USER_DATA_COMPLETED, this, this._buildTabs);
    MessageManager.on(EventEnum.SHOW, this, this._markTabs);
    MessageManager.on(EventEnum.HIDE, this, this._markTabs);
    MessageManager.on(EventEnum.TASK_INFO_UPDATE_MAIN, this, this._drawTask);
    onFunctionsChange(this, this._drawButtons);
  }

  override getView() {
    return this._view;
  }

  override layout() {
    super.layout(true);
  }

  /** The main tabs are always there; a closed one tells what it waits for. */
  private _buildTabs() {
    const tabs = (UserModel.instance.functionByPos.get(FOOT) ?? []).filter(isTab);
    for (const [index, { btn, module }] of tabs.entries()) {
      const screen = UIManager.nameOf(module);
      if (!screen || this._grounds.has(screen)) continue;
      const x = index * TAB_WIDTH;
      this._grounds.set(screen, this._view.box_ground.addChild(new Image()).pos(x, 0));
      const name = this._view.box_ground.addChild(new Image()).pos(x + 24, 88);
      name.skin = `bottomUI/${btn.replace('btn_', '')}.png`;
    }
    this._tabs.show(tabs);
    this._markTabs();
  }

  /** The tab of an open page is lit. */
  private _markTabs() {
    for (const [index, [module, ground]] of [...this._grounds].entries())
      ground.skin = `bottomUI/btn_${index + 1}${UIManager.isShow(module) ? '_1' : ''}.png`;
  }

  private _drawButtons() {
    const open = openFunctions(FUNCTIONS, FOOT).filter((record) => !isTab(record));
    this._buttons.show(open);
    this._view.box_task.y = TASK_Y - Math.floor(Math.max(0, open.length - 1) / COLUMNS) * ROW_HEIGHT;
  }

  private _drawTask() {
    const { mainVo, mainTask } = TaskModel.instance;
    const { box_task, lb_nr, lb_jl, lb_zt } = this._view;
    box_task.visible = !!mainVo;
    if (!mainVo || !mainTask) return;
    const isDone = mainTask.TaskState === DONE;
    lb_nr.text = mainVo.task;
    lb_jl.text = mainVo.reward1;
    lb_zt.text = isDone ? LanguageManager.getLang(DONE_TEXT) : `${mainTask.FinishNum}/${mainTask.NeedNum}`;
    lb_zt.color = isDone ? DONE_COLOUR : OPEN_COLOUR;
    if (isDone) Effect.addEffect('task', box_task);
    else Effect.removeEffect('task', box_task);
  }

  /** Claims a finished task; else leads to where it is done. */
  private _doTask() {
    const { mainVo, mainTask } = TaskModel.instance;
    if (!mainVo || !mainTask) return;
    if (mainTask.TaskState === DONE) new Rqst11201(mainTask.TaskId, MAIN).send();
    else UIManager.open(mainVo.module);
  }
}

const isTab = ({ pos }: FunctionOpenVo) => pos >= FIRST_TAB;
