/*
 * Lists the players with whom a score is open or settled, shows the stock of chests and keys, and
 * opens the nemeses and the chest as child screens. Orders go out mostly through `RevengeProxy`,
 * whose replies change the model and fire events that lead here to a redraw or a new request. The
 * model holds one list for both kinds, so `listed` decides whether it is drawn.
 */
import { EventEnum } from '../../core/EventEnum';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { Handler } from '../../engine/Handler';
import { GoodsTool } from '../../items/GoodsTool';
import { revengeRowUI, revengeUIUI } from '../../layouts/modules/revengeUI/revengeUIUI';
import {
  NemesisOrder,
  REFRESH_PRICE,
  RevengeList,
  Rqst13205,
  type StruckRevengeInfo,
} from '../../protocol/revenge';
import { MoneyTypeEnum } from '../../protocol/things';
import { SceneModel } from '../../world/SceneModel';
import { enemyMidiator } from './enemyMidiator';
import { RevengeModel } from './RevengeModel';
import { RevengeProxy } from './RevengeProxy';
import { revengeBoxMidiator } from './revengeBoxMidiator';
import { showFoe, showStock } from './showRevenge';

const proxy = RevengeProxy.instance;

const RevengeRow = rowOf(revengeRowUI, (row, foe: StruckRevengeInfo) => {
  showFoe(row, foe);
  row.btn_tz.visible = !foe.isPass;
  row.img_done.visible = !!foe.isPass;
  // The mark button needs a falsy `isEnemy`, and the image exactly 1; the two are never shown
  // together.
  row.btn_bj.visible = !foe.isEnemy;
  row.img_cd.visible = foe.isEnemy === 1;
  row.btn_tz.listen('tap', proxy, proxy.challenge, [RevengeList.REVENGE, foe]);
  row.btn_bj.listen('tap', proxy, proxy.mark, [NemesisOrder.MARK, foe]);
});

/** Those with whom the player has a score to settle. */
export class RevengeModule extends screen(revengeUIUI) {
  override showBg = true;

  private readonly _rows = rows(this.view.list_lb, RevengeRow);

  constructor() {
    super();
    const { view } = this;
    view.spr_item.skin = GoodsTool.getGoodsIconPath([SceneModel.install.encounterConfigVo.box_id]);
    this.onTap(view.btn_cd, this._showNemeses);
    this.onTap(view.btn_open, this._showChest);
    this.onTap(view.btn_sx, this._offerRefresh);
  }

  protected override subscribe() {
    // A mark, a removal or a finished challenge only asks for the list again; the rows follow with
    // its reply.
    this.hear(EventEnum.UPDATE_REVENGE_STATE, this._ask);
    this.restDuring([Rqst13205], [this.view.btn_sx]);
    this.hear(EventEnum.UPDATE_REVENGE_INFO, this._draw);
    // The stock has its own event, since `onRspd13202` changes it without bringing a new list.
    this.hear(EventEnum.UPDATE_REVENGE_CASE_REWARD, () => showStock(this.view));
    // Chests and keys lie in the bag, but only the server counts them.
    this.hear(EventEnum.BAG_GOODS_UPDATE, this._ask);
    this.keepAsking(this._ask);
  }

  private _ask() {
    proxy.ask(RevengeList.REVENGE);
  }

  /** Under the nemeses the page keeps its own rows. */
  private _draw() {
    const { listed, revengeList } = RevengeModel.instance;
    if (listed === RevengeList.REVENGE) this._rows.array = revengeList;
  }

  private _showNemeses() {
    this.child(enemyMidiator).show();
  }

  private _showChest() {
    this.child(revengeBoxMidiator).show();
  }

  private _offerRefresh() {
    // The price is checked before the question, so the alert appears only if the check passes.
    if (!TipManager.checkMoney(REFRESH_PRICE, MoneyTypeEnum.GOLD)) return;
    const question = `是否消耗${REFRESH_PRICE}元宝立即刷新列表？`;
    TipManager.showAlert(question, ONE_BUTTON, Handler.create(this, this._refresh));
  }

  /**
   * Only a confirmed answer sends the order. The new list isn't awaited here: `onRspd13205` in the
   * proxy asks for it.
   */
  private _refresh(confirmed: boolean) {
    if (confirmed) new Rqst13205().send();
  }
}
