import { UserModel } from '../../account/player/UserModel';
import { clamp } from '../../basics/numbers';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { GameConfig } from '../../core/GameConfig';
import { suspense } from '../../core/prompts/suspense';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { timer } from '../../engine/time/time';
import { onemuchUIUI } from '../../layouts/activity/onemuchUIUI';
import { Activity } from '../../protocol/activities';
import {
  BEST_RETURN,
  Rqst14328,
  Rqst14329,
  type Rspd14328,
  type Rspd14329,
  SPINS,
} from '../../protocol/chance';
import { MoneyTypeEnum } from '../../protocol/things';
import { ActivityModel } from '../activity/ActivityModel';
import { showTimeLeft } from '../activity/showTimeLeft';
import { Reels } from './Reels';

const texts = { USED_UP: '本次活动最多摇奖7次', ENDED: '该活动已结束', TURNING: '正在滚动中,请稍后再操作' };

const toast = (text: string) => TipManager.install.showPrompt(text);

/** Seven spins at rising prices; five reels tell how much each returns. */
export class OneMuchMediator extends screen(onemuchUIUI) {
  private readonly _reels = new Reels();
  private readonly _strips = this._reels.offsets.map((_, index) => this.view[`box_${index + 1}`]);
  /** The number of the next spin. */
  private _curCount = 1;
  private _cost = 0;
  private _ends = 0;
  /** The spin that the reels are showing. */
  private _result: Rspd14329 | undefined;

  override hide() {
    super.hide();
    this._finish();
    this._reels.rewind();
    this._placeStrips();
  }

  protected override subscribe() {
    for (const strip of this._strips) strip.parent!.clip = true;
    this.onTap(this.view.btn_buy, this.onClickHandler);
    // Refused, it may be that the activity has ended.
    this.restDuring([Rqst14329], [this.view.btn_buy], this._ask);
    this.restAtFirst(this.view.btn_buy);
    this.hear(EventEnum.ONE_MUCH_INFO_UPDATE, this._told);
    this.hear(EventEnum.ONE_MUCH_REWARD_UPDATE, this.resultHandler);
    UserModel.instance.updateReddotStatus(UIEnum.ONEMUCH, 1, 0);
    this._ask();
  }

  private _ask() {
    new Rqst14328().send();
  }

  private _told({ count, endtime }: Rspd14328) {
    this._curCount = count;
    this._ends = endtime;
    showTimeLeft(this.view.lb_time, endtime, { past: 'zeros' });
    this.view.btn_buy.disabled = !!this._result;
    this.updateView();
  }

  private updateView() {
    const { view } = this;
    const spin = clamp(this._curCount, 1, SPINS);
    const price = ActivityModel.instance.special.get(Activity.REELS)?.[spin - 1]?.reward;
    this._cost = price?.num ?? 0;
    view.lb_yao.text = `还可以摇${SPINS + 1 - this._curCount}次`;
    const money = price?.id ?? MoneyTypeEnum.DIAMOND;
    const isUsedUp = this._curCount > SPINS;
    showCost(view.lb_xy, money, isUsedUp ? 0 : this._cost, `本次需投入${this._cost}`);
    view.btn_buy.gray = isUsedUp;
    view.img_hb2.skin = MoneyEnum.getMoneyIconPath(money);
    view.fc_num.value = BEST_RETURN * this._cost;
  }

  private onClickHandler() {
    if (this._curCount > SPINS) return toast(texts.USED_UP);
    if (this._ends <= GameConfig.severTime) return toast(texts.ENDED);
    if (this._result) return toast(texts.TURNING);
    if (!TipManager.checkMoney(this._cost, MoneyTypeEnum.DIAMOND)) return;
    suspense.hold('reply');
    new Rqst14329().send();
  }

  private resultHandler(rspd: Rspd14329) {
    this._finish();
    this._result = rspd;
    suspense.hold('animation');
    this.view.btn_buy.disabled = true;
    this._reels.start(rspd.reward[0]?.num ?? 0);
    SoundManager.playCue('roll');
    timer.stepLoop(this, this.onTimer);
  }

  private onTimer() {
    const { turning } = this._reels;
    this._reels.step();
    this._placeStrips();
    if (this._reels.turning === turning) return;
    SoundManager.playCue(this._reels.turning ? 'tick' : 'success');
    if (!this._reels.turning) this._finish();
  }

  /** Tells the prize of the spin that is under way, wherever its reels are. */
  private _finish() {
    timer.clear(this, this.onTimer);
    this.view.btn_buy.disabled = false;
    if (!this._result) return;
    suspense.release();
    this._curCount = this._result.count;
    TipManager.install.showPrompt(this._result.reward);
    this._result = undefined;
    this.updateView();
  }

  private _placeStrips() {
    for (const [index, y] of this._reels.offsets.entries()) this._strips[index].y = y;
  }
}
