/*
 * Runs the travel screen: replies arrive as events, fill the stamina display and start the walk,
 * while taps check their conditions locally before a request is sent. The latest stamina reply is
 * held in _info, and the travel, one-key and limit handlers do nothing until it is there. Two
 * clocks are used side by side: the server's for regaining stamina and the device's for the rest
 * between single travels.
 */
import { assign } from '../../basics/assign';
import { sharedTips } from '../../config/sharedTips';
import { limitPrice } from '../../config/travel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { askFirst } from '../../core/prompts/askPrice';
import { TipManager } from '../../core/prompts/TipManager';
import { countDown } from '../../core/screens/countDown';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { DateUtils } from '../../core/values/DateUtils';
import { VipModel } from '../../economy/vip/VipModel';
import { time, timer } from '../../engine/time/time';
import { travelUIUI } from '../../layouts/modules/travelUI/travelUIUI';
import { MoneyTypeEnum } from '../../protocol/things';
import { Rqst14102, Rqst14103, type Rspd14100, type Rspd14102, TravelKind } from '../../protocol/travel';
import { TravelModel } from './TravelModel';
import { TravelProxy } from './TravelProxy';
import { TravelWalk } from './TravelWalk';

const tips = { NEEDS_VIP: 166, AT_LIMIT: 187, BUY: 188, NO_STAMINA: 189 };
/**
 * updateInfo unpacks the translated words by position, so the order of these keys must match its
 * minutes, seconds and until.
 */
const texts = { MINUTES: 146, SECONDS: 147, UNTIL_REGAIN: 260 };

/** Milliseconds between two looks at the clock. */
const LOOK = 250;

const model = TravelModel.instance;

/** Travel: stamina, the ways to spend it, and the walk that follows. */
export class TravelModule extends screen(travelUIUI) {
  private readonly _walk = new TravelWalk(this.view.spr_walk, this.view.brn_xb);
  /**
   * The button's own label, read before _drawRest first replaces it with a countdown, so that it
   * can be put back.
   */
  private readonly _btnLbl = this.view.btn_yl.label;
  private _info: Rspd14100 | undefined;
  /** When a point of stamina is back, by the server's clock. */
  private _regainAt = 0;
  /** When the player may travel again, by the device's clock: the server's whole seconds would take up to one away. */
  private _restedAt = 0;

  protected override subscribe() {
    const { view } = this;
    this.hear(EventEnum.TRAVEL_BODY_INFO, this.updateInfo);
    this.hear(EventEnum.TRAVEL_REWARD_INFO, this.updateTravelInfo);
    this.onTap(view.btn_yl, this.onTravelHandler);
    this.onTap(view.btn_yjyl1, this.onOneKeyTravelHandler);
    this.onTap(view.btn_zj, this.onAddTravellimitHandler);
    this.onTap(view.brn_xb, this.onTreasureHandler);
    this.restDuring([Rqst14103], [view.btn_zj]);
    this.restDuring([Rqst14102], [view.btn_yl, view.btn_yjyl1]);
    this.every(LOOK, this._drawRest);
    this.keepAsking(this.RqstTravelInfo);
    // Puts one traveller in the middle until a travel reply starts the walk.
    this._walk.resetAvator();
  }

  protected override unSubscribe() {
    // Ends the walk's timer and tweens, which would otherwise go on after the screen has closed.
    this._walk.stop();
    if (UIManager.isShow(UIEnum.TREASURE)) UIManager.hide(UIEnum.TREASURE);
    // The reply lights the red dot once a point is back.
    if (this._info && !this._info.count)
      timer.once((this._regainAt - GameConfig.severTime + 1) * 1000, this, this.RqstTravelInfo);
  }

  private RqstTravelInfo() {
    TravelProxy.instance.ask();
  }

  private updateInfo(info: Rspd14100) {
    const { view } = this;
    const { count, limit, idlist, time } = info;
    this._info = info;
    view.lb_tl.text = `${count}/${limit}`;
    // A limit of 0 gives an empty bar instead of a division by zero; 3 of 12 points gives 0.25.
    view.pgb_jd.value = limit ? count / limit : 0;
    showDot(view.btn_yl, count);
    showDot(view.brn_xb, idlist.length);
    // The reply tells the seconds still to wait, so they are added to the server's present time to
    // get a fixed moment.
    this._regainAt = GameConfig.severTime + time;
    const [minutes, seconds, until] = Object.values(texts).map((word) => LanguageManager.getLang(word));
    countDown(view.lb_hf, this._regainAt, {
      // With a time of 0 there is nothing to wait for, and the line stays blank.
      format: (left) => (time ? DateUtils.secondsFormat(`m${minutes}s${seconds}`, left) + until : ''),
      ended: () => this.RqstTravelInfo(),
    });
  }

  private updateTravelInfo({ count, time, idlist, splices }: Rspd14102) {
    // Lays the new count, time and idlist over the last stamina reply, whose limit stays in use.
    // Before the first such reply only the walk starts.
    if (this._info) this.updateInfo(assign(this._info, { count, time, idlist }));
    this._walk.addAvators(splices);
  }

  private _drawRest() {
    // Rounded up, so 2300 ms left reads as 3 and the label comes back only when the rest is really
    // over.
    const left = Math.ceil((this._restedAt - time.now()) / 1000);
    this.view.btn_yl.label = left > 0 ? left + LanguageManager.getLang(texts.SECONDS) : this._btnLbl;
  }

  private onTravelHandler() {
    if (!this._info) return;
    if (!this._info.count) return TipManager.install.showTip(tips.NO_STAMINA);
    if (this._restedAt > time.now()) return TipManager.install.showTip(sharedTips.COOLING_DOWN);
    // Set before the request goes out, so a second tap is refused without waiting for the reply.
    // The configured cd is in seconds, hence the factor of 1000.
    this._restedAt = time.now() + model.configVo.cd * 1000;
    // Shows the countdown at once instead of at the next look, up to 250 ms later.
    this._drawRest();
    new Rqst14102(TravelKind.ONCE).send();
  }

  private onOneKeyTravelHandler() {
    if (!this._info) return;
    // The VIP level is checked before stamina, so a player who lacks both gets the VIP tip. This
    // way of travelling neither checks nor sets _restedAt.
    if (VipModel.instance.vip < model.configVo.vip_limit) return TipManager.install.showTip(tips.NEEDS_VIP);
    if (!this._info.count) return TipManager.install.showTip(tips.NO_STAMINA);
    new Rqst14102(TravelKind.ONE_KEY).send();
  }

  private onAddTravellimitHandler() {
    if (!this._info) return;
    const { cur, vips } = VipModel.instance;
    // The current VIP entry caps the limit; once the limit has reached legendary_num, no more can
    // be bought.
    if (cur.legendary_num <= this._info.limit) return TipManager.install.showTip(tips.AT_LIMIT);
    const price = limitPrice(this._info.limit, [...vips.values()], cur);
    // Without enough gold the purchase ends here, before the question is asked.
    if (!TipManager.checkMoney(price, MoneyTypeEnum.GOLD)) return;
    askFirst(tips.BUY, () => new Rqst14103().send(), price);
  }

  private onTreasureHandler() {
    UIManager.show(UIEnum.TREASURE);
  }
}
