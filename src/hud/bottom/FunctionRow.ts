import type { FunctionOpenVo } from '../../config/player';
import { UIEnum } from '../../core/screens/UIEnum';
import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { buttonOfRecord, controlOfRecord, dotsOf, isOpen, lightDot } from '../functions';
import type { BottomView } from './BottomView';

const INTERVAL = 94;
const PER_PAGE = 5;
/** A page slides out to here, and the next one in from here, each in this many milliseconds. */
const OUTSIDE = PER_PAGE * INTERVAL;
const SLIDE = 500;

/** The open functions of every day, five to a page, and the switch that turns the pages. */
export class FunctionRow {
  /** The functions that have a place, in their order. */
  private _placed: readonly FunctionOpenVo[] = [];
  /** From 0: the page that is seen, and the one that the switch has asked for. */
  private _shown = 0;
  private _page = 0;

  constructor(
    private readonly _view: BottomView,
    private readonly _open: (record: FunctionOpenVo) => void,
  ) {
    _view.box_row.clip = true;
    _view.btn_zh.listen('tap', this, this.btnStateHandler);
  }

  /** The chat has its button at the side, also where the table counts it to the row. */
  buttonOf(record: FunctionOpenVo): Control | undefined {
    if (record.module === UIEnum.CHAT) return controlOfRecord(this._view, record);
    return buttonOfRecord(this._view.box_btn, 'bottomUI', record);
  }

  arrange(records: readonly FunctionOpenVo[]) {
    this._placed = records.filter((record) => record.module !== UIEnum.CHAT && isOpen(record));
    for (const record of records) {
      const button = this.buttonOf(record)?.listen('tap', this, this._tapped, [record]);
      if (button && record.module !== UIEnum.CHAT && !this._placed.includes(record)) button.visible = false;
    }
    this._page = Math.min(this._page, this._maxBtnCode - 1);
    this._shown = Math.min(this._shown, this._maxBtnCode - 1);
  }

  /** The switch has a dot while a button of another page has one. */
  draw() {
    let waits = false;
    for (const [index, record] of this._placed.entries()) {
      const button = buttonOfRecord(this._view.box_btn, 'bottomUI', record);
      button.x = (index % PER_PAGE) * INTERVAL;
      button.visible = Math.floor(index / PER_PAGE) === this._shown;
      waits ||= !button.visible && dotsOf(record) !== 0;
    }
    lightDot('bottom', this._view.btn_zh, waits, 45, 5);
  }

  private get _maxBtnCode(): number {
    return Math.max(1, Math.ceil(this._placed.length / PER_PAGE));
  }

  /** While the row slides, whoever aims at one button would hit another. */
  private _tapped(record: FunctionOpenVo) {
    if (record.module === UIEnum.CHAT || this._view.box_btn.x === 0) this._open(record);
  }

  /** Over the city the switch stands alone, and first brings the bar back. */
  private btnStateHandler() {
    const { box_state, box_btn } = this._view;
    if (!box_state.visible) {
      box_state.visible = true;
      return;
    }
    if (this._maxBtnCode === 1) return;
    this._page = (this._page + 1) % this._maxBtnCode;
    Tween.clearAll(box_btn);
    Tween.to<Control>(
      box_btn,
      { x: OUTSIDE },
      SLIDE,
      ease.linear,
      Handler.create(this, this.tweenOverHandeler),
    );
  }

  private tweenOverHandeler() {
    this._shown = this._page;
    this.draw();
    Tween.to<Control>(this._view.box_btn, { x: 0 }, SLIDE);
  }
}
