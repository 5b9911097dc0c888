import { EventEnum } from '../../../core/EventEnum';
import { TipManager } from '../../../core/prompts/TipManager';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { showAttributes, showShortage } from '../../../core/screens/show';
import { bagRuneUI, runebagUIUI, runeSkin } from '../../../layouts/modules/forgingUI/runes';
import {
  Rqst12810,
  Rqst12811,
  type Rspd12811,
  RuneBag,
  type StruckRuneInfo,
} from '../../../protocol/forging';
import { ForgingModel } from '../ForgingModel';
import { celebrate } from '../showForge';
import { breaksText, RUNE_DECIMALS, showBreakBonus } from './showRune';

const tips = { TOO_FEW_FRAGMENTS: 285, NONE_CHOSEN: 289 };

const model = ForgingModel.instance;

/** The spare runes that fit a piece. One is chosen for a hole, or a new one composed from fragments. */
export class RuneBagMediator extends screen(runebagUIUI) {
  private _equipId = '';
  private _equipPos = 0;
  private _pos = 0;
  private _type: number | undefined;
  /** The fragments; unknown until the server has told of the bag. */
  private _spliceNum: number | undefined;
  private readonly _runes = rows(
    this.view.list_item,
    rowOf(bagRuneUI, (cell, _: StruckRuneInfo, index) => {
      cell.spr_item1.skin = runeSkin(this._equipPos);
      cell.lb_name1.text = model.runeNames[this._equipPos - 1];
      cell.selectBox_xg.visible = index === this.view.list_item.selectedIndex;
    }),
    (_, index) => this.onSlectHandler(index),
  );

  protected override subscribe() {
    this.onTap(this.view.btn_hc, this.onCompoundHandler);
    this.onTap(this.view.btn_qd, this.onCheckHandler);
    this.hear(EventEnum.RUNE_BAG, this.updateBag);
    // Only the server knows which items of the bag are the fragments.
    this.hear(EventEnum.OWNED_UPDATE, this._look);
    this.restDuring([Rqst12811], [this.view.btn_hc]);
  }

  /** `wear`: how the chosen rune goes into the hole; without it none can be chosen. */
  override flushData(equipId: string, hole: number, wear?: number) {
    this._equipId = equipId;
    this._equipPos = model.recordOf(equipId).pos;
    this._pos = hole;
    this._type = wear;
    this._spliceNum = undefined;
    this.view.btn_qd.visible = wear !== undefined;
    this.view.img_sl.text = '';
    this._runes.array = [];
    this.onSlectHandler(this._runes.selectedIndex);
    this._look();
  }

  private _look() {
    new Rqst12811(RuneBag.LOOK, this._equipPos).send();
  }

  private updateBag({ num, runes }: Rspd12811) {
    const { compose } = model.runeConfigVo;
    if (num < (this._spliceNum ?? 0)) celebrate(this.view.spr_item2, 'success');
    this._spliceNum = num;
    this.view.img_sl.text = `${num}/${compose}`;
    showShortage(this.view.img_sl, num < compose);
    this._runes.array = runes;
    this.onSlectHandler(this._runes.selectedItem ? this._runes.selectedIndex : 0);
  }

  private onSlectHandler(index: number) {
    const { view } = this;
    this._runes.selectedIndex = index;
    const rune = this._runes.selectedItem;
    view.spr_item2.skin = runeSkin(this._equipPos);
    view.lb_item.text = model.runeNames[this._equipPos - 1];
    view.lb_num.text = breaksText(rune?.breakTimes);
    showAttributes(view.list_sx, rune?.values ?? [], { decimals: RUNE_DECIMALS });
    showBreakBonus(view.lb_sx1, view.lb_sz1, rune?.break_add);
  }

  private onCompoundHandler() {
    if ((this._spliceNum ?? 0) < model.runeConfigVo.compose)
      TipManager.install.showTip(tips.TOO_FEW_FRAGMENTS);
    else new Rqst12811(RuneBag.COMPOSE, this._equipPos).send();
  }

  private onCheckHandler() {
    const rune = this._runes.selectedItem;
    if (!rune || this._type === undefined) return TipManager.install.showTip(tips.NONE_CHOSEN);
    new Rqst12810(this._type, this._pos, rune.id, model.wearerPos(this._equipId)).send();
    this.hide();
  }
}
