/*
 * Shows what a hero's reset would return and sends the reset when confirmed. flushData remembers
 * the hero, asks with Rqst10909 and opens the popup; the answer comes with GENERAL_ATTR_RESET to
 * update, which builds the cells. _confirm sends RESET as a type of Rqst10908, the request that
 * refining uses too.
 */
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { GeneralModel } from '../../heroes/GeneralModel';
import { showGoods } from '../../items/cells/strip';
import { GoodsTool } from '../../items/GoodsTool';
import { refundUI, resetUIUI } from '../../layouts/generalUI/growupUI/popups';
import { GAP, POPUP_WIDTH } from '../../layouts/kit/look';
import { StruckGeneral } from '../../protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../protocol/things';
import { Refining, Rqst10908, Rqst10909, type Rspd10909 } from '../../protocol/training';

type Refund = [type: number, id: number, count: number];

const model = GeneralModel.instance;

const RefundCell = rowOf(refundUI, (row, [type, id, count]: Refund) => {
  showGoods(row.spr_item1, [[type, id]]);
  row.lb_sl1.text = `X${count}`;
});

/** What a reset of a hero's aptitudes would give back, and the button that does it. */
export class GeneralTrainAttrReset extends screen(resetUIUI) {
  private readonly _refunds = rows(this.view.list_dj, RefundCell);
  private _hero = new StruckGeneral();

  constructor() {
    super();
    this.view.img_icon3.skin = GoodsTool.getGoodsIconPath([GoodsTypeEnum.ITEM, model.config.scrutiny_reset]);
    this.view.lb_sl3.text = 'x1';
    this.onTap(this.view.btn_qd, this._confirm);
  }

  override flushData(hero: StruckGeneral) {
    this._hero = hero;
    // Otherwise the refunds of the hero shown before would stay until the reply comes.
    this._refunds.array = [];
    new Rqst10909(hero.id).send();
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.GENERAL_ATTR_RESET, this.update);
  }

  update({ normal, total, money, general }: Rspd10909) {
    const refunds: Refund[] = [
      [GoodsTypeEnum.ITEM, model.config.scrutiny_id1, normal],
      [GoodsTypeEnum.ITEM, model.config.scrutiny_id2, total],
    ];
    // Diamonds and copies get a cell when there are some; the two refining items above have theirs
    // even at 0.
    if (money) refunds.push([GoodsTypeEnum.MONEY, MoneyTypeEnum.DIAMOND, money]);
    if (general) refunds.push([GoodsTypeEnum.GENERAL, model.recordOf(this._hero).reborn, general]);
    const list = this._refunds;
    // One gap fewer than cells: three cells of 80 with gaps of 10 make 3 * 90 - 10 = 260, and a
    // popup 500 wide then puts x at 120.
    list.width = refunds.length * ((refundUI.props.width ?? 0) + GAP.small) - GAP.small;
    list.x = (POPUP_WIDTH - list.width) / 2;
    list.array = refunds;
  }

  private _confirm() {
    // Without the item the popup stays open.
    if (!TipManager.checkGoods(model.config.scrutiny_reset, 1)) return;
    new Rqst10908(Refining.RESET, this._hero.id, []).send();
    this.hide();
  }
}
