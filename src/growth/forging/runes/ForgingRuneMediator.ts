import { EventEnum } from '../../../core/EventEnum';
import { Turns } from '../../../core/net/Turns';
import { askPrice } from '../../../core/prompts/askPrice';
import { TipManager } from '../../../core/prompts/TipManager';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { runeHoleUI, runemainUIUI, runeSkin } from '../../../layouts/modules/forgingUI/runes';
import { Rqst12805, Rqst12810, RuneWear, type StruckEquipInfo } from '../../../protocol/forging';
import type { StruckGoodsAddInfo } from '../../../protocol/records';
import { ForgingModel } from '../ForgingModel';
import { PlaceMenu } from '../PlaceMenu';
import { celebrate, NO_EQUIP_CHOSEN, showPiece } from '../showForge';
import { RuneBagMediator } from './RuneBagMediator';
import { RuneBaptizeMediator } from './RuneBaptizeMediator';
import { RuneBreakMediator } from './RuneBreakMediator';
import { RuneQuenchingMediator } from './RuneQuenchingMediator';
import { byHole, NO_RUNE } from './showRune';

const tips = { MOST_HOLES: 290, ASK_OPEN: 294, IN_ORDER: 295 };
/** How far the frame stands above the button of the page that is shown. */
const FRAME_ABOVE = 6;

const model = ForgingModel.instance;

/** The rune holes of a piece. A first tap chooses a hole, a second acts on it; the page below works on its rune. */
export class ForgingRuneMediator extends screen(runemainUIUI) {
  private _selectEquipInfo: StruckEquipInfo | undefined;
  private _selectIdx = 0;
  private _tabIdx = 0;
  private readonly _menu = new PlaceMenu(this.view.box_btn, this.container);
  private readonly _pages = [
    { button: this.view.btn_xl, page: new RuneBaptizeMediator(this.view) },
    { button: this.view.btn_cl, page: new RuneQuenchingMediator(this.view) },
  ];
  private readonly _holes = rows(
    this.view.list_1,
    rowOf(runeHoleUI, (cell, rune: StruckGoodsAddInfo | undefined, index) => {
      cell.img_lock.visible = !this._isOpen(index);
      cell.img_jia.visible = this._isOpen(index) && !rune;
      cell.img_fw.skin = rune ? runeSkin(rune.add_module) : '';
      cell.selectEffect.visible = index === this._selectIdx;
    }),
    (_, index) => this.onSelectRuneHandler(index),
  );

  protected override subscribe() {
    const { view } = this;
    for (const [index, { button }] of this._pages.entries())
      this.onTap(button, this.onSlectTabHandler, index);
    this.onTap(view.btn_hc, () => this.showBag());
    this.onTap(view.btn_gh, () => this.showBag(RuneWear.REPLACE));
    this.onTap(view.btn_xx, this._takeOff);
    this.onTap(view.btn_tp, this.onBreakHandler);
    this.hear(EventEnum.RUNE_STATE, this.updateRuneState);
  }

  protected override unSubscribe() {
    for (const { page } of this._pages) page.hide();
  }

  override flushData(equipId: string) {
    this._selectEquipInfo = model.getEquipById(equipId);
    showPiece(this.view.spr_zb, this._selectEquipInfo?.id);
    this._choose(0);
  }

  private get _rune(): StruckGoodsAddInfo | undefined {
    return this._holes.array[this._selectIdx];
  }

  private _isOpen(index: number): boolean {
    return index < (this._selectEquipInfo?.rune_holes ?? 0);
  }

  private _choose(index: number) {
    this._selectIdx = index;
    this._menu.close();
    this._holes.array = byHole(this._selectEquipInfo?.rune_list);
    this.onSlectTabHandler(this._tabIdx);
  }

  private updateRuneState() {
    this._choose(this._selectIdx);
    celebrate(this.view.spr_zb);
  }

  private onSlectTabHandler(index: number) {
    const { button, page } = this._pages[index];
    if (index !== this._tabIdx) this._pages[this._tabIdx].page.hide();
    this._tabIdx = index;
    this.view.selectBox_xg.y = button.y - FRAME_ABOVE;
    page.show();
    page.flushData(this._rune);
    page.view.lb_jia.visible = !!this._selectEquipInfo;
  }

  private onSelectRuneHandler(index: number) {
    if (!this._selectEquipInfo) return;
    if (!this._isOpen(index)) this._offerHole(this._selectEquipInfo, index);
    else if (index !== this._selectIdx) this._choose(index);
    else if (this._rune) this._menu.openUnder(this._holes.cells[index]);
    else this.showBag(RuneWear.PUT_ON);
  }

  private _offerHole({ id, rune_holes }: StruckEquipInfo, index: number) {
    if (Turns.isUnderWay(Rqst12805)) return;
    const { runes_hole, runes_hole1 } = model.recordOf(id);
    if (rune_holes >= runes_hole + runes_hole1) return TipManager.install.showTip(tips.MOST_HOLES);
    if (index !== rune_holes) return TipManager.install.showTip(tips.IN_ORDER);
    const [price] = model.runeConfigVo.holeCost(index + 1);
    const openHoleHandler = () => new Rqst12805(id).send();
    if (price) askPrice(tips.ASK_OPEN, price.id, price.num, openHoleHandler);
    else openHoleHandler();
  }

  /** Without a way to wear a rune, the bag only composes. */
  private showBag(wear?: number) {
    if (!this._selectEquipInfo) return TipManager.install.showTip(NO_EQUIP_CHOSEN);
    const popup = this.child(RuneBagMediator);
    popup.show();
    popup.flushData(this._selectEquipInfo.id, this._selectIdx + 1, wear);
  }

  private _takeOff() {
    const { _rune: rune, _selectEquipInfo: info } = this;
    if (rune && info)
      new Rqst12810(RuneWear.TAKE_OFF, rune.pos, rune.add_num, model.wearerPos(info.id)).send();
  }

  private onBreakHandler() {
    if (!this._rune) return TipManager.install.showTip(NO_RUNE);
    const popup = this.child(RuneBreakMediator);
    popup.show();
    popup.flushData(this._rune.add_num);
  }
}
