import { screen } from '../../core/screens/screen';
import { DateUtils } from '../../core/values/DateUtils';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { showGoods } from '../../items/cells/strip';
import { bosswaitUIUI } from '../../layouts/copyUI/bossUI/bossmainUIUI';
import type { Rspd13500 } from '../../protocol/boss';
import { BossModel } from './BossModel';
import { BossProxy } from './BossProxy';
import { ServerCountdown } from './ServerCountdown';

const NOBODY = '虚位以待';
const SLEEPER_SCALE = 0.95;

const model = BossModel.instance;

/** While the boss sleeps: when it wakes, and who did best last time. */
export class BossPassMediator extends screen(bosswaitUIUI) {
  private readonly _sleeper = new CardGeneralRender().standOn(this.view.spr_card, SLEEPER_SCALE);
  private readonly _wait = new ServerCountdown(
    (seconds) => {
      this.view.lb_name.text = DateUtils.secondsFormat('h小时 m分 s秒', seconds);
    },
    () => {
      this.hide();
      BossProxy.instance.askState();
    },
  );

  override flushData({ left_time, frist_name, kill_name }: Rspd13500) {
    const { lb_name, lb_name1, lb_name2, lb_sm, box_jl } = this.view;
    lb_name.visible = left_time > 0;
    if (left_time > 0) this._wait.start(left_time);
    else this._wait.stop();
    lb_name1.text = frist_name || NOBODY;
    lb_name2.text = kill_name || NOBODY;
    lb_sm.text = model.timedBoss.detail;
    showGoods(box_jl, model.timedBoss.item1);
  }

  protected override subscribe() {
    // Asleep it is a statue.
    this._sleeper.dataSource = model.monster;
    this._sleeper.gray = true;
  }

  protected override unSubscribe() {
    this._wait.stop();
    this._sleeper.stopEeffect();
  }
}
