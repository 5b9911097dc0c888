/*
 * Shows what the selected beast costs in fragments against what is owned, and sends the activation
 * request. flushData draws everything anew from the models, both when the page is brought up and
 * when the owned goods change, so no state is held here. Beasts are activated in order: one test
 * both greys the button and guards the tap.
 */
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showDot, showProgress } from '../../core/screens/show';
import { showGoods } from '../../items/cells/strip';
import { GoodsModel } from '../../items/GoodsModel';
import { GoodsTool } from '../../items/GoodsTool';
import { activationUIUI } from '../../layouts/modules/soulUI/soulUI';
import { Rqst12705 } from '../../protocol/soulEquip';
import { SoulEquipModel } from './SoulEquipModel';

const COLLECT_TEXT = 271;

const model = SoulEquipModel.install;
/**
 * Beast 1 has none before it; beast 3 is open once the model holds an entry for beast 2.
 */
const isNext = (beast: number) => beast === 1 || !!model.getInfoByID(beast - 1);

/** The fragments that wake a beast. */
export class SoulEquipActiveMediator extends screen(activationUIUI) {
  override flushData() {
    const { view } = this;
    const { debris_id, cost } = model.config;
    // Beasts count from 1 and the costs from 0, so beast 3 pays cost[2].
    const needed = cost[model.selectID - 1];
    const owned = GoodsModel.install.getGoodsCount(debris_id);
    view.lb_xhsl.text = LanguageManager.getLang(COLLECT_TEXT, needed);
    view.lb_name.text = GoodsModel.install.baseItem.get(debris_id)?.name ?? '';
    showGoods(view.spr_item, [debris_id]);
    showProgress(view.pgb_jd, owned, needed);
    view.btn_js.gray = !isNext(model.selectID);
    showDot(view.btn_js, !view.btn_js.gray && owned >= needed);
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.OWNED_UPDATE, this.flushData);
    this.onTap(this.view.btn_js, this._activate);
    this.restDuring([Rqst12705], [this.view.btn_js]);
    this.onTap(this.view.lb_hqtj, () => GoodsTool.showPath(model.config.debris_id));
  }

  private _activate() {
    const { selectID: beast, config } = model;
    // The order is tested before the goods, so a beast out of turn names the one to activate
    // first, even when fragments are short too.
    if (!isNext(beast))
      TipManager.install.showTip(sharedTips.ANOTHER_FIRST, undefined, model.getName(beast - 1));
    else if (TipManager.checkGoods(config.debris_id, config.cost[beast - 1])) new Rqst12705(beast).send();
  }
}
