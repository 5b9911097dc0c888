/*
 * Shows the refined lines of one beast, lets them be locked, and sends rolls paid with items or
 * gold. onSelectHandler asks for a beast's details; update takes the answer and starts afresh,
 * while updateOne lays a roll's result over what is held. Both end in _take, which redraws lines
 * and price from _data and _locked. The beast shown is kept in _beast, apart from the model's
 * selection, which this page sets only when a beast that is not activated is chosen.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showCost, showItemCost } from '../../core/screens/show';
import { NatureEnum } from '../../core/values/NatureEnum';
import type { Control } from '../../engine/controls/Control';
import { refiningUIUI } from '../../layouts/modules/soulUI/soulUI';
import { idList, type StruckGoodsAddInfo } from '../../protocol/records';
import {
  RefinePay,
  Rqst12700,
  Rqst12702,
  type Rspd12700,
  type Rspd12702,
  SOUL_LINES,
} from '../../protocol/soulEquip';
import { MoneyTypeEnum } from '../../protocol/things';
import { BeastRow } from './BeastRow';
import { refinedLine } from './refinedLine';
import { ShareRing } from './ShareRing';
import { SoulEquipModel } from './SoulEquipModel';

const EMPTY_TEXT = 30;
const ALL_LOCKED = 136;
const WHITE = '#ffffff';

const model = SoulEquipModel.install;

/** Rolls a beast's five attributes anew, but for the locked ones. It covers its screen, and has its own row of beasts. */
export class SoulEquipNatureMediator extends screen(refiningUIUI) {
  private readonly _row = new BeastRow(this.view.list_hq, this.view, (beast) => this.onSelectHandler(beast));
  /**
   * Positions count from 1 and the rings from 0, so position 3 is drawn by _rings[2].
   */
  private readonly _rings = SOUL_LINES.map((pos) => new ShareRing(this.view[`img_pie${pos}`]));
  /**
   * The locked positions of the beast shown. They live only here until a roll sends them, and new
   * details clear them.
   */
  private readonly _locked = new Set<number>();
  private readonly _data = new Map<number, StruckGoodsAddInfo>();
  private _beast = 1;

  constructor(container: Control, parentNode: { onClose(): void }) {
    super(container);
    const { view } = this;
    // Its ground takes the taps that would reach the screen beneath.
    this.onTap(view.getChildByName('img_scene')!, () => {});
    this.onTap(view.btn_return, () => parentNode.onClose());
    this.onTap(view.btn_ptxl, this.onClickHandler, RefinePay.ITEM);
    this.onTap(view.btn_gjxl, this.onClickHandler, RefinePay.GOLD);
    for (const pos of SOUL_LINES) this.onTap(view[`btn_lock${pos}`], this.onLockHandler, pos);
  }

  override flushData() {
    // Shown first, because onSelectHandler hides the page again when the beast is not activated.
    this.show();
    this.onSelectHandler(model.selectID);
  }

  protected override subscribe() {
    this.hear(EventEnum.SOULEQUIP_ONE_UPDATE, this.update);
    const { view } = this;
    // A lock that is set now would come too late for the roll that is under way.
    const locks = SOUL_LINES.map((pos) => view[`btn_lock${pos}`]);
    this.restDuring([Rqst12700, Rqst12702], [view.btn_ptxl, view.btn_gjxl, ...locks]);
    this.hear(EventEnum.SOULEQUIP_NATURE_UPDATE, this.updateOne);
  }

  private onSelectHandler(beast: number) {
    if (!model.getInfoByID(beast)) {
      // There is nothing to refine on such a beast, so it is handed to the main screen. The model
      // must hold it before the event goes out, because the handler there selects whatever
      // selectID names.
      model.selectID = beast;
      this.hide();
      return MessageManager.event(EventEnum.SOULEQUIP_ACTIVE_UPDATE);
    }
    // Set before the request, since update accepts only details of this beast.
    this._beast = beast;
    this._row.show(beast);
    this.view.lb_hqmc.text = model.getTitle(beast);
    this.view.img_sq.skin = model.config.getIcon(beast);
    new Rqst12700(beast).send();
  }

  private update({ type, nature }: Rspd12700) {
    if (type !== this._beast) return;
    // _take overwrites just the positions it is given, so without clearing, locks and lines of the
    // former beast could remain.
    this._locked.clear();
    this._data.clear();
    this._take(nature);
  }

  private updateOne({ type, nature }: Rspd12702) {
    if (type !== this._beast) return;
    SoundManager.playCue('upgrade');
    // Nothing is cleared here: the locks hold for the next roll, and a position missing from the
    // reply keeps its line.
    this._take(nature);
  }

  private _take(lines: readonly StruckGoodsAddInfo[]) {
    for (const line of lines) this._data.set(line.pos, line);
    this.updateNature();
    this.updateCost();
  }

  private updateNature() {
    const { view } = this;
    for (const pos of SOUL_LINES) {
      const { record, quality, colour, value, share } = refinedLine(this._data.get(pos));
      const detail = view[`lb_detail${pos}`];
      // A record without an id marks an empty position, which gets a fixed text in white instead
      // of a name and value.
      detail.text = record.id
        ? `${NatureEnum.getNameByType(record.id)}+${value}`
        : LanguageManager.getLang(EMPTY_TEXT);
      detail.color = record.id ? colour : WHITE;
      view[`btn_lock${pos}`].skin = this._locked.has(pos) ? 'soulUI/img_close.png' : 'soulUI/img_open.png';
      view[`img_color${pos}`].skin = `soulUI/img_quality${quality}.png`;
      view[`img_skill${pos}`].skin = record.icon;
      this._rings[pos - 1].share = share;
    }
  }

  /** With all lines locked there is no price, and the last one stays. */
  private updateCost() {
    const { lb_cost1, lb_cost2 } = this.view;
    // Prices are found by the number of locked lines: with two locked, the record with id 2
    // applies.
    const price = model.costVos.get(this._locked.size);
    if (!price) return;
    showCost(lb_cost1, MoneyTypeEnum.GOLD, price.gole_cost, `x${price.gole_cost}`);
    showItemCost(lb_cost2, model.config.refine_id, price.item_cost, `x${price.item_cost}`);
  }

  private onLockHandler(pos: number) {
    // delete tells whether the lock was there, so one call both tests and opens it; only a
    // position that was open is then locked.
    if (!this._locked.delete(pos)) this._locked.add(pos);
    // The empty list stores nothing and just redraws the locks and the price.
    this._take([]);
  }

  private onClickHandler(pay: number) {
    // Tested before the price, because with all lines locked there is none and the tap would end
    // without a word.
    if (this._locked.size === SOUL_LINES.length) return TipManager.install.showTip(ALL_LOCKED);
    const price = model.costVos.get(this._locked.size);
    if (!price) return;
    // Only the chosen means of payment is checked.
    const canPay =
      pay === RefinePay.GOLD
        ? TipManager.checkMoney(price.gole_cost, MoneyTypeEnum.GOLD)
        : TipManager.checkGoods(model.config.refine_id, price.item_cost);
    // The set remembers the order of the taps; filtering SOUL_LINES sends the locks in the order
    // of the positions instead.
    const locks = idList(SOUL_LINES.filter((pos) => this._locked.has(pos)));
    if (canPay) new Rqst12702(this._beast, pay, locks).send();
  }
}
