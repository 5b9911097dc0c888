import { SpineEnum } from '../../core/effects/SpineEnum';
import { GameConfig } from '../../core/GameConfig';
import { countDown } from '../../core/screens/countDown';
import { screen } from '../../core/screens/screen';
import { DateUtils } from '../../core/values/DateUtils';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { showGoods } from '../../items/cells/strip';
import { bosswaitUIUI } from '../../layouts/copyUI/bossUI/bossmainUIUI';
import type { Rspd13500 } from '../../protocol/boss';
import { BossModel } from './BossModel';
import { BossProxy } from './BossProxy';

const NOBODY = '虚位以待';
const SLEEPER_SCALE = 0.95;
/** Milliseconds of the idle animation in which a beast's eyes are shut, and from one look at whether it is loaded to the next. */
const BLINK = { start: 1410, end: 1480, every: 200 };

const model = BossModel.instance;

/** While the boss sleeps: when it wakes, and who did best last time. */
export class BossPassMediator extends screen(bosswaitUIUI) {
  private readonly _sleeper = new CardGeneralRender().standOn(this.view.spr_card, SLEEPER_SCALE);

  override flushData({ left_time, frist_name, kill_name }: Rspd13500) {
    const { lb_name, lb_name1, lb_name2, lb_sm, box_jl } = this.view;
    lb_name.visible = left_time > 0;
    countDown(lb_name, GameConfig.severTime + left_time, {
      format: (seconds) => DateUtils.secondsFormat('h小时 m分 s秒', seconds),
      ended: () => this._wakes(),
    });
    lb_name1.text = frist_name || NOBODY;
    lb_name2.text = kill_name || NOBODY;
    lb_sm.text = model.timedBoss.detail;
    showGoods(box_jl, model.timedBoss.item1);
  }

  protected override subscribe() {
    // Asleep it is a statue, held in the moment of a blink.
    this._sleeper.dataSource = model.monster;
    this._sleeper.gray = true;
    this.every(BLINK.every, this._closeEyes);
  }

  protected override unSubscribe() {
    this._sleeper.stopEeffect();
  }

  private _closeEyes() {
    this._sleeper.changePlay(SpineEnum.WAIT, true, true, BLINK.start, BLINK.end);
  }

  private _wakes() {
    this.hide();
    BossProxy.instance.askState();
  }
}
