import { UserModel } from '../../account/player/UserModel';
import type { FunctionOpenVo } from '../../config/player';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { FINGERTIP } from '../../engine/input/hit';
import { TAB_SIGN, TAB_WIDTH } from '../../layouts/mainUI/bottomUIUI';
import { medallions } from '../../layouts/mainUI/parts';
import type { ScreenFrame } from '../frame/ScreenFrame';
import {
  controlOfRecord,
  dotsOf,
  glowOnWanBa,
  groupOf,
  groups,
  isOpen,
  lightDot,
  onFunctionsChange,
  openModule,
  recordsOf,
} from '../functions';
import type { BottomView } from './BottomView';
import { FunctionRow } from './FunctionRow';

/** The main tabs follow this place; the last digit of theirs counts them. */
const BEFORE_TABS = 410;
const GIFT = 401;

const TAB_DOT = [63, 8] as const;
const DOT = [73, 17] as const;

/** The bottom bar's ways into the functions: what a tap opens, and where a dot stands. */
export class BottomButtons {
  private readonly _row: FunctionRow;

  constructor(
    private readonly _view: BottomView,
    private readonly _frame: ScreenFrame,
  ) {
    this._row = new FunctionRow(_view, (record) => this.funClickHandler(record));
    const beside = (TAB_WIDTH - TAB_SIGN.width) / 2;
    // A finger may slip off the shelf, but not far into what fills a tall phone below it.
    const below = TAB_SIGN.height + FINGERTIP;
    for (const tab of [_view.btn_zc, _view.btn_zs, _view.btn_bz, _view.btn_zz, _view.btn_sj])
      tab.hitArea = { contains: (x, y) => x >= -beside && x < TAB_WIDTH - beside && y >= 0 && y < below };
    onFunctionsChange(this, this.checkFuns);
    MessageManager.on(EventEnum.REDDOT_UPDATE, this, this.updateRedDot);
  }

  private checkFuns() {
    this._row.arrange(recordsOf(groups.ROW));
    for (const record of recordsOf(groups.FOOT))
      controlOfRecord(this._view, record)?.listen('tap', this, this.funClickHandler, [record]);
    for (const record of [...recordsOf(groups.ROW), ...recordsOf(groups.FOOT)]) this._drawDot(record);
    this._row.draw();
  }

  private funClickHandler({ module, pos }: FunctionOpenVo) {
    const { backdrop, slots } = this._frame;
    if (module === UIEnum.CITY) {
      if (backdrop.stands) slots.hideSubModule();
      else UIManager.show(UIEnum.CITY);
    } else if (module === UIEnum.ROLE && UIManager.isShow(module)) slots.hideSubModule();
    else openModule(module, UIManager.swap);
    if (pos > BEFORE_TABS) this._markTab(pos % 10);
  }

  private _markTab(chosen: number) {
    const { img_bt1, img_bt2, img_bt3, img_bt4, img_bt5 } = this._view;
    for (const [index, ground] of [img_bt1, img_bt2, img_bt3, img_bt4, img_bt5].entries())
      ground.skin = `bottomUI/btn_${index + 1}${index + 1 === chosen ? '_1' : ''}.png`;
  }

  /** A page of a function lights that function's control. */
  private updateRedDot(module: string) {
    const { functionByModule, functionOpen } = UserModel.instance;
    const record = functionOpen.get(`${functionByModule.get(module)?.id}_1`);
    if (!record || groupOf(record) < groups.ROW) return;
    this._drawDot(record);
    if (groupOf(record) === groups.ROW) this._row.draw();
  }

  private _drawDot(record: FunctionOpenVo) {
    const control =
      groupOf(record) === groups.ROW ? this._row.buttonOf(record) : controlOfRecord(this._view, record);
    if (!control) return;
    const isLit = isOpen(record) && dotsOf(record) !== 0;
    const [x, y] = record.pos > BEFORE_TABS ? TAB_DOT : DOT;
    lightDot('bottom', control, isLit, x, y);
    if (record.pos === GIFT) glowOnWanBa(control, isLit, medallions.bottom);
  }
}
