/*
 * Offers two ways to pay for a breakthrough, diamonds or copies of the hero, and sends the chosen
 * one as the type of Rqst10908. The diamond price is the same for all heroes and is set once in
 * the constructor; flushData fills in the copies for one hero, presets that way and opens the
 * popup.
 */
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { GeneralModel } from '../../heroes/GeneralModel';
import { showGoods } from '../../items/cells/strip';
import { destinybreakUIUI } from '../../layouts/generalUI/growupUI/popups';
import type { StruckGeneral } from '../../protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../protocol/things';
import { Refining, Rqst10908 } from '../../protocol/training';

const { BREAK_BY_DIAMONDS, BREAK_BY_COPIES } = Refining;

const model = GeneralModel.instance;

/** The player chooses how to pay for raising a hero's aptitude limits. */
export class GeneralTrainAttrBreak extends screen(destinybreakUIUI) {
  private _generalId = '';
  private _select: number = BREAK_BY_COPIES;

  constructor() {
    super();
    const { view } = this;
    showGoods(view.spr_item1, [[GoodsTypeEnum.MONEY, MoneyTypeEnum.DIAMOND]]);
    view.lb_sl1.text = `X${model.config.break_cost}`;
    this.onTap(view.cb_xz1, this._choose, BREAK_BY_DIAMONDS);
    this.onTap(view.cb_xz2, this._choose, BREAK_BY_COPIES);
    this.onTap(view.btn_qd, this._confirm);
    this.onTap(view.btn_qx, this.hide);
  }

  override flushData(hero: StruckGeneral) {
    const { reborn, breakcost } = model.recordOf(hero);
    this._generalId = hero.id;
    showGoods(this.view.spr_item2, [[GoodsTypeEnum.GENERAL, reborn]]);
    this.view.lb_sl2.text = `X${breakcost}`;
    // Presets copies again, whatever was picked the last time.
    this._choose(BREAK_BY_COPIES);
    this.show();
  }

  /**
   * Sets both boxes from the one choice, so that ticking one clears the other.
   */
  private _choose(way: number) {
    this._select = way;
    this.view.cb_xz1.selected = way === BREAK_BY_DIAMONDS;
    this.view.cb_xz2.selected = way === BREAK_BY_COPIES;
  }

  private _confirm() {
    // Only the server knows which copies it may take.
    if (
      this._select === BREAK_BY_COPIES ||
      TipManager.checkMoney(model.config.break_cost, MoneyTypeEnum.DIAMOND)
    )
      new Rqst10908(this._select, this._generalId, []).send();
    // Closes also when the diamonds fall short and nothing was sent.
    this.hide();
  }
}
