import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { askPrice } from '../../core/prompts/askPrice';
import { TipManager } from '../../core/prompts/TipManager';
import { countDown, stopCountDown } from '../../core/screens/countDown';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showReward } from '../../core/screens/show';
import { DateUtils } from '../../core/values/DateUtils';
import { time } from '../../engine/time/time';
import { arenamainUIUI } from '../../layouts/copyUI/arenaUI/arenamainUIUI';
import { Rqst13800, Rqst13801, Rqst13803, Rqst13804 } from '../../protocol/arena';
import { MoneyTypeEnum } from '../../protocol/things';
import { ArenaItemRender, challenge } from './ArenaItemRender';
import { ArenaModel } from './ArenaModel';
import { ArenaRecordMediator } from './ArenaRecordMediator';
import { ArenaShopMediator } from './ArenaShopMediator';

const tips = { ASK_BUY: 197 };
const UNTIL_RESTORED = 261;
const SHOP_PAGE = 1;
/** The list opens so that the player's rank is this row of those in view. */
const OWN_ROW = 4;

const model = ArenaModel.instance;

/** The arena's ladder: whom the player can challenge, how often, and what their rank brings. */
export class ArenaModule extends screen(arenamainUIUI) {
  override showBg = true;
  private readonly _ladder = rows(this.view.list_list, ArenaItemRender, challenge);
  /** When the opponents were last changed. */
  private _preCoolTime = Number.NEGATIVE_INFINITY;
  /** Others were asked for: they come in the ladder's last rows. */
  private _isChanging = false;

  constructor() {
    super();
    this.onTap(this.view.btn_zb, this._openRecord);
    this.onTap(this.view.btn_jjsd, this._openShop);
    this.onTap(this.view.btn_hyp, this._refresh);
    this.onTap(this.view.btn_j, this._buy);
  }

  override jump(page: number) {
    if (page === SHOP_PAGE) this._openShop();
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.ARENA_INFO, this._draw);
    // A refused challenge means that the ladder has changed meanwhile.
    this.restDuring([Rqst13803, Rqst13804], [this.view.btn_j], this._ask);
    this.keepAsking(this._ask);
  }

  protected override unSubscribe() {
    stopCountDown(this.view.lb_hf);
    this._ladder.array = [];
    this._isChanging = false;
  }

  private _ask() {
    new Rqst13800().send();
  }

  private _draw() {
    const { arenaInfo: info, configVo } = model;
    if (!info) return;
    const { view } = this;
    this._ladder.array = [...info.warfare_info, undefined];
    this.moveOnce(info.now_rank, () => this._ladder.scrollTo(Math.max(0, info.now_rank - OWN_ROW)));
    if (this._isChanging) this._ladder.scrollTo(this._ladder.length);
    this._isChanging = false;
    view.lb_pm.text = info.now_rank;
    view.lb_num.text = `${info.count}/${configVo.num_limit}`;
    const [first, second] = configVo.getRewardsByRank(info.now_rank);
    showReward(view.lb_yb, first);
    showReward(view.lb_jjb, second);
    countDown(view.lb_hf, model.restoreAt, {
      format: (left) =>
        left ? DateUtils.secondsFormat('m:s', left) + LanguageManager.getLang(UNTIL_RESTORED) : '',
      ended: () => this._ask(),
    });
  }

  private _refresh() {
    if (time.now() - this._preCoolTime < model.configVo.coolTime * 1000)
      return TipManager.install.showTip(sharedTips.COOLING_DOWN);
    this._preCoolTime = time.now();
    this._isChanging = true;
    new Rqst13801().send();
  }

  private _buy() {
    const { arenaInfo: info, configVo } = model;
    if (!info) return;
    if (info.count >= configVo.num_limit) TipManager.install.showTip(sharedTips.CHALLENGES_FULL);
    else if (info.last_count < 1) TipManager.install.showTip(sharedTips.NO_PURCHASE_LEFT_TODAY);
    else askPrice(tips.ASK_BUY, MoneyTypeEnum.GOLD, configVo.buy_cost, () => new Rqst13803().send());
  }

  private _openRecord() {
    this.child(ArenaRecordMediator).show();
  }

  private _openShop() {
    this.child(ArenaShopMediator).show();
  }
}
