import type { ArenaRewardVo } from '../../config/arena';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost, showMoney } from '../../core/screens/show';
import { GoodsBagRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { shopexchangeRowUI, shopexchangeUIUI } from '../../layouts/copyUI/arenaUI/arenashopUIUI';
import { Rqst13808, Rqst13809 } from '../../protocol/arena';
import { MoneyTypeEnum } from '../../protocol/things';
import { ArenaModel } from './ArenaModel';
import { checkArenaCoins } from './arenaCoins';

const tips = { TAKEN: 191, RANK_TOO_LOW: 192 };
const texts = { EXCHANGE: 269, EXCHANGED: 270 };

const model = ArenaModel.instance;

/** Offers that the player's best rank unlocks, each to be taken once. */
export class ArenaExchangeMediator extends screen(shopexchangeUIUI) {
  private readonly _offers = rows(
    this.view.kist,
    rowOf(shopexchangeRowUI, (row, offer: ArenaRewardVo) => {
      const taken = model.exchanged.has(offer.id);
      row.lb_dqpm.text = offer.buy_count;
      (taken ? showMoney : showCost)(row.lb_jjb, MoneyTypeEnum.FIGHT, offer.pay);
      showGoods(row.list_icon, offer.reward, { form: GoodsBagRender });
      row.img_lock.visible = model.isLocked(offer);
      row.btn_lq.visible = !row.img_lock.visible;
      row.btn_lq.gray = taken;
      row.btn_lq.label = LanguageManager.getLang(taken ? texts.EXCHANGED : texts.EXCHANGE);
      this.onTap(row.btn_lq, this.onExchangeHandler, offer);
      this.onTap(row.img_lock, this.onExchangeHandler, offer);
    }),
  );

  override flushData() {
    this.view.lb_pm.text = model.bestRank;
    this._offers.array = model.copyWarfareRewards;
  }

  protected override subscribe() {
    this.hear(EventEnum.ARENA_EXCHANGE_INFO, this.flushData);
    this.keepAsking(() => new Rqst13808().send());
  }

  private onExchangeHandler(offer: ArenaRewardVo) {
    if (model.exchanged.has(offer.id)) TipManager.install.showTip(tips.TAKEN);
    else if (model.isLocked(offer)) TipManager.install.showTip(tips.RANK_TOO_LOW);
    else if (checkArenaCoins(offer.pay)) new Rqst13809(offer.id).send();
  }
}
