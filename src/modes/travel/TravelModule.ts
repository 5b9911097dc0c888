import { limitPrice } from '../../config/travel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { askFirst } from '../../core/prompts/askPrice';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { DateUtils } from '../../core/values/DateUtils';
import { VipModel } from '../../economy/vip/VipModel';
import { timer } from '../../engine/time/time';
import { travelUIUI } from '../../layouts/modules/travelUI/travelUIUI';
import { MoneyTypeEnum } from '../../protocol/things';
import { Rqst14102, Rqst14103, type Rspd14100, type Rspd14102, TravelKind } from '../../protocol/travel';
import { TravelModel } from './TravelModel';
import { TravelProxy } from './TravelProxy';
import { TravelWalk } from './TravelWalk';

const tips = { NEEDS_VIP: 166, COOLING: 179, AT_LIMIT: 187, BUY: 188, NO_STAMINA: 189 };
const texts = { MINUTES: 146, SECONDS: 147, UNTIL_REGAIN: 260 };

const model = TravelModel.instance;

/** Travel: stamina, the ways to spend it, and the walk that follows. */
export class TravelModule extends screen(travelUIUI) {
  private readonly _walk = new TravelWalk(this.view.spr_walk, this.view.brn_xb);
  private readonly _btnLbl = this.view.btn_yl.label;
  /** Its `time` is counted down here. */
  private _info: Rspd14100 | undefined;
  private _coolTotalTime = 0;

  protected override subscribe() {
    const { view } = this;
    this.hear(EventEnum.TRAVEL_BODY_INFO, this.updateInfo);
    this.hear(EventEnum.TRAVEL_REWARD_INFO, this.updateTravelInfo);
    this.hear(EventEnum.UPDATE_LV, this.RqstTravelInfo);
    this.onTap(view.btn_yl, this.onTravelHandler);
    this.onTap(view.btn_yjyl1, this.onOneKeyTravelHandler);
    this.onTap(view.btn_zj, this.onAddTravellimitHandler);
    this.onTap(view.brn_xb, this.onTreasureHandler);
    this.restDuring([Rqst14103], [view.btn_zj]);
    this.RqstTravelInfo();
    this._walk.resetAvator();
  }

  protected override unSubscribe() {
    this._walk.stop();
    if (UIManager.isShow(UIEnum.TREASURE)) UIManager.hide(UIEnum.TREASURE);
    // The reply lights the red dot once a point is back.
    if (this._info && !this._info.count) timer.once((this._info.time + 1) * 1000, this, this.RqstTravelInfo);
  }

  private RqstTravelInfo() {
    TravelProxy.instance.ask();
  }

  private updateInfo(info: Rspd14100) {
    const { view } = this;
    const { count, limit, idlist, time } = info;
    this._info = info;
    view.lb_tl.text = `${count}/${limit}`;
    view.pgb_jd.value = limit ? count / limit : 0;
    showDot(view.btn_yl, count);
    showDot(view.brn_xb, idlist.length);
    if (!time) return this._endRegain();
    this.every(1000, this._countRegain);
    this._countRegain();
  }

  private updateTravelInfo({ count, time, idlist, splices }: Rspd14102) {
    if (this._info) this.updateInfo(Object.assign(this._info, { count, time, idlist }));
    this._walk.addAvators(splices);
  }

  private _countRegain() {
    if (!this._info?.time) {
      this._endRegain();
      return this.RqstTravelInfo();
    }
    const [minutes, seconds, until] = Object.values(texts).map((id) => LanguageManager.getLang(id));
    this.view.lb_hf.text = DateUtils.secondsFormat(`m${minutes}s${seconds}`, --this._info.time) + until;
  }

  private _endRegain() {
    timer.clear(this, this._countRegain);
    this.view.lb_hf.text = '';
  }

  /** Goes on while the screen is hidden. */
  private _cool(seconds: number) {
    this._coolTotalTime = seconds;
    this.view.btn_yl.label = seconds ? seconds + LanguageManager.getLang(texts.SECONDS) : this._btnLbl;
    if (seconds) timer.once(1000, this, this._cool, [seconds - 1]);
  }

  private onTravelHandler() {
    if (!this._info) return;
    if (!this._info.count) return TipManager.install.showTip(tips.NO_STAMINA);
    if (this._coolTotalTime) return TipManager.install.showTip(tips.COOLING);
    this._cool(model.configVo.cd);
    TravelProxy.instance.send(new Rqst14102(TravelKind.ONCE));
  }

  private onOneKeyTravelHandler() {
    if (!this._info) return;
    if (VipModel.instance.vip < model.configVo.vip_limit) return TipManager.install.showTip(tips.NEEDS_VIP);
    if (!this._info.count) return TipManager.install.showTip(tips.NO_STAMINA);
    TravelProxy.instance.send(new Rqst14102(TravelKind.ONE_KEY));
  }

  private onAddTravellimitHandler() {
    if (!this._info) return;
    const { cur, vips } = VipModel.instance;
    if (cur.legendary_num <= this._info.limit) return TipManager.install.showTip(tips.AT_LIMIT);
    const price = limitPrice(this._info.limit, [...vips.values()], cur);
    if (!TipManager.checkMoney(price, MoneyTypeEnum.GOLD)) return;
    askFirst(tips.BUY, () => TravelProxy.instance.send(new Rqst14103()), price);
  }

  private onTreasureHandler() {
    UIManager.show(UIEnum.TREASURE);
  }
}
