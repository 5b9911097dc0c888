/*
 * Draws the hall from the shared model and turns taps into requests. _ask requests the hall, and
 * the redraw follows when FIGHTSOUL_INFO_UPDATE calls update, so a tap that sends a request leaves
 * the view as it was. Challenges, refreshes and purchases are first checked against the model,
 * with a tip for the reason when one is held back.
 */
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { askFirst } from '../../core/prompts/askPrice';
import { TipManager } from '../../core/prompts/TipManager';
import { countDown, stopCountDown } from '../../core/screens/countDown';
import { peek } from '../../core/screens/peek';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { tintCard, tints } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { fightsoulFoeUI, fightsoulmainUIUI } from '../../layouts/copyUI/fightsoulUI/fightsoulmainUIUI';
import { boxSkin } from '../../layouts/copyUI/fightsoulUI/parts';
import { ShopPage } from '../../protocol/copyShop';
import {
  Rqst14400,
  Rqst14401,
  Rqst14402,
  Rqst14405,
  Rqst14410,
  type StruckFigthSoulEnemy,
} from '../../protocol/fightSoul';
import { MoneyTypeEnum } from '../../protocol/things';
import { FightSoulModel, soulTips } from './FightSoulModel';
import { FightSoulRewardMediator } from './FightSoulRewardMediator';
import { FightSoulWinMediator } from './FightSoulWinMediator';
import { showDan, showOpponent } from './showSoul';

const texts = { INTEGRAL: 302, TOP_DAN: 303 };
/** The wins in a row that open a box; the bar begins at the first. */
const WINS_A_BOX = 2;
/** So faint a head is that the seal over it can be read. */
const BEATEN_ALPHA = 0.25;

const model = FightSoulModel.install;

const FoeCell = rowOf(fightsoulFoeUI, (cell, foe: StruckFigthSoulEnemy) => {
  showOpponent(cell, foe);
  tintCard(cell.img_bg, foe.state ? undefined : tints.PURPLE);
  // Both cases are written out here and below, so a cell that showed a beaten opponent is restored
  // when it gets another one.
  cell.img_lock.visible = cell.img_head.gray = !!foe.state;
  cell.img_head.alpha = cell.img_d1.alpha = foe.state ? BEATEN_ALPHA : 1;
});

/** The fight-soul hall: a tap on one of six opponents challenges them. */
export class FightSoulModule extends screen(fightsoulmainUIUI) {
  override showBg = true;
  private readonly _foes = rows(this.view.list_a, FoeCell, (foe) => this._challenge(foe));

  constructor() {
    super();
    const { view } = this;
    this.onTap(view.btn_jia, this._buy);
    this.onTap(view.btn_change, this._refresh);
    this.onTap(view.btn_reward, this._openRewards);
    this.onTap(view.btn_rank, () => new Rqst14405().send());
    this.onTap(view.btn_log, () => UIManager.show(UIEnum.FIGHTSOUL_LOG));
    this.onTap(view.btn_shop, () => UIManager.flushdata(UIEnum.COPY_SHOP, ShopPage.FIGHT_SOUL));
    // The buttons are counted from 0 and the preview's boxes from 1, hence the added 1.
    peek(
      [view.btn_box1, view.btn_box2, view.btn_box3],
      (index) => this.child(FightSoulWinMediator, view).flushData(index + 1),
      () => this.child(FightSoulWinMediator, view).hide(),
    );
  }

  protected override subscribe() {
    this.hear(EventEnum.FIGHTSOUL_INFO_UPDATE, this.update);
    this.restDuring([Rqst14402, Rqst14410], [this.view.btn_change, this.view.btn_jia]);
    // A challenge names only a place, where somebody else may stand by then.
    this.restDuring([Rqst14402], [this._foes]);
    this.keepAsking(this._ask);
  }

  protected override unSubscribe() {
    stopCountDown(this.view.lb_time);
    // These screens are opened from this one, the ranking by way of a reply, and close along with
    // it.
    for (const child of [UIEnum.FIGHTSOUL_RANK, UIEnum.FIGHTSOUL_LOG, UIEnum.COPY_SHOP])
      UIManager.hide(child);
  }

  private _ask() {
    new Rqst14400().send();
  }

  private update() {
    const { rspd, configVos: config } = model;
    // The notification can come before there is a hall: the reply to a purchase sends it even
    // then.
    if (!rspd) return;
    const { view } = this;
    const dan = config.step(rspd.integral);
    // The entry at the current dan is the score shown as needed. With five entries, dan 5 finds
    // nothing, and the text for the top dan appears instead.
    const needed = config.stepArr.at(dan);
    showDan(view.img_segment, view.img_name, dan);
    view.lb_cup.text = `(${rspd.soul_count}/${config.soul_max})`;
    view.lb_integral.text = rspd.integral;
    view.lb_need.text =
      needed === undefined
        ? LanguageManager.getLang(texts.TOP_DAN)
        : needed + LanguageManager.getLang(texts.INTEGRAL);
    view.lb_count.text = `${rspd.count}/${config.count}`;
    // When the time has run out the hall is asked for again, which brings a new time and another
    // redraw.
    countDown(view.lb_time, rspd.time, { ended: () => this._ask() });
    // The bar starts from the first box: with a soul_max of 6, two wins give 0, four give (4 - 2)
    // / (6 - 2) = 0.5 and six give 1. Fewer than two would fall below 0 without the max.
    view.pb_jdt.value = Math.max(0, rspd.win - WINS_A_BOX) / (config.soul_max - WINS_A_BOX);
    // The first box changes its skin at 2 wins in a row, the second at 2 * 2 = 4.
    view.btn_box1.skin = boxSkin(rspd.win >= WINS_A_BOX ? 4 : 1);
    view.btn_box2.skin = boxSkin(rspd.win >= 2 * WINS_A_BOX ? 5 : 2);
    this._foes.array = rspd.list;
  }

  private _challenge(foe: StruckFigthSoulEnemy) {
    // The reasons are tried in a fixed order, beaten, then settling, then no challenge left, so a
    // single tip appears even if several hold.
    const tip = model.whyNot(foe);
    if (tip) TipManager.install.showTip(tip);
    else new Rqst14401(foe.pos).send();
  }

  private _refresh() {
    // The end of the wait minus the server's clock: an end at 1000 seen at 940 leaves 60, which
    // goes into the tip. At 0 or below the refresh is offered.
    const left = (model.rspd?.time ?? 0) - GameConfig.severTime;
    if (left > 0) TipManager.install.showTip(soulTips.COOLING, undefined, left);
    else
      askFirst(soulTips.ASK_REFRESH, () => {
        new Rqst14402().send();
        // The opponents come with the hall, so it is asked for after the refresh; the other way
        // round the reply could still hold the old ones.
        this._ask();
      });
  }

  private _buy() {
    const { rspd, configVos: config } = model;
    if (!rspd) return;
    // The price comes up after three checks: the count is below its maximum, a purchase remains,
    // and the money suffices. At 5 of 5 the tip is FULL, however many purchases remain.
    if (rspd.count >= config.count) TipManager.install.showTip(soulTips.FULL);
    else if (!rspd.refresh_count) TipManager.install.showTip(sharedTips.NO_PURCHASE_LEFT);
    else if (TipManager.checkMoney(config.count_cost, MoneyTypeEnum.GOLD))
      askFirst(soulTips.ASK_BUY, () => new Rqst14410().send(), config.count_cost, rspd.refresh_count);
  }

  private _openRewards() {
    this.child(FightSoulRewardMediator).flushData();
  }
}
