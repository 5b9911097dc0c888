import { clamp, whole } from '../../basics/numbers';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { STEP_BUTTONS } from '../../core/screens/Stepper';
import { screen } from '../../core/screens/screen';
import { showGoods } from '../../items/cells/strip';
import { GoodsModel } from '../../items/GoodsModel';
import { choiceUIUI } from '../../layouts/popupUI/choiceUIUI';
import { StruckGoods } from '../../protocol/records';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    SOULEQUIP_COUNTCHOICE: [entry: StruckGoods];
  }
}

/** How many of a stack are melted. However it closes it answers once: unconfirmed, with the stack as it came. */
export class SoulEquipCountChoice extends screen(choiceUIUI) {
  private _entry: StruckGoods | undefined;
  private _count = 0;
  private _most = 0;

  override flushData(entry: StruckGoods) {
    const { view } = this;
    // A second stack was tapped while the pop-up was on its way: the first goes back.
    if (this.isShow) this._answer();
    const [cell] = showGoods(view.spr_item, [entry]);
    this._entry = entry;
    view.lb_name.text = cell.data?.name ?? '';
    view.lb_name.color = cell.nameColor;
    this._drawStack();
    this._set(entry.num);
    this.show();
  }

  protected override subscribe() {
    for (const [name, step] of STEP_BUTTONS) this.onTap(this.view[name], () => this._set(this._count + step));
    this.onTap(this.view.btn_qrgm, this._confirm);
    this.view.input_sl.listen('change', this, this._typed);
    this.view.input_sl.listen('blur', this, () => this._set(this._count));
    this.hear(EventEnum.OWNED_UPDATE, this._drawStack);
  }

  protected override unSubscribe() {
    this._answer();
  }

  private _answer() {
    MessageManager.event(EventEnum.SOULEQUIP_COUNT_UPDATE, this._entry);
  }

  private _drawStack() {
    this._most = GoodsModel.install.goodslist.get(this._entry?.id ?? '')?.num ?? 0;
    this.view.lb_yysl.text = this._most;
    if (this._count > this._most) this._set(this._most);
  }

  /** An emptied field stays empty until it is left: a 0 in it would join what is typed next. */
  private _typed() {
    const { text } = this.view.input_sl;
    this._set(whole(text));
    if (!text) this.view.input_sl.text = '';
  }

  private _set(count: number) {
    this._count = clamp(count, 0, this._most);
    this.view.input_sl.text = this._count;
  }

  private _confirm() {
    this._entry = this._count ? new StruckGoods({ ...this._entry, num: this._count }) : undefined;
    this.hide();
  }
}
