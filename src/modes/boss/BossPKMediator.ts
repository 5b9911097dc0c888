import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost, showProgress } from '../../core/screens/show';
import { DateUtils } from '../../core/values/DateUtils';
import type { Control } from '../../engine/controls/Control';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { showGoods } from '../../items/cells/strip';
import { bosscomeUIUI, bossRankUI } from '../../layouts/copyUI/bossUI/bossmainUIUI';
import { ink, qualityInkOnPaper } from '../../layouts/kit/look';
import { BossAttack, Rqst13501, type Rspd13500 } from '../../protocol/boss';
import type { StruckBossRank } from '../../protocol/records';
import { MoneyTypeEnum } from '../../protocol/things';
import { BossModel } from './BossModel';
import { BossProxy } from './BossProxy';
import { ServerCountdown } from './ServerCountdown';

const COOLING = 131;
const FIGURE_SCALE = 1.2;
/** The first three places have the colours of the best qualities. */
const PODIUM = [6, 5, 3].map((quality) => qualityInkOnPaper[quality]);

const model = BossModel.instance;

const RankRow = rowOf(bossRankUI, (row, { rank, name, hurt }: StruckBossRank) => {
  row.lb_pm.text = rank;
  row.lb_name.text = name;
  row.lb_sh.text = hurt;
  row.lb_pm.color = row.lb_name.color = PODIUM[rank - 1] ?? ink.body;
});

/** While the boss is up: its figure and life, the damage ranking, and the two attacks. */
export class BossPKMediator extends screen(bosscomeUIUI) {
  private readonly _figure = new CardGeneralRender().standOn(this.view.spr_card, FIGURE_SCALE);
  private readonly _ranking = rows(this.view.list_sh, RankRow);
  private readonly _leave = new ServerCountdown(
    (seconds) => {
      this.view.lb_time2.text = `${DateUtils.secondsFormat('h:m:s', seconds)}后离开`;
    },
    () => this._left(),
  );
  /** Runs on while the page is hidden. */
  private readonly _cooldown = new ServerCountdown(
    (seconds) => {
      this.view.lb_time.text = `${String(seconds).padStart(2, '0')}秒`;
    },
    () => this._cooledDown(),
  );

  constructor(container: Control) {
    super(container);
    this.onTap(this.view.btn_tz, this._attack);
    this.onTap(this.view.btn_sb, this._attackMultiple);
  }

  override flushData({ rank_info, left_time, player_cd, boss_hp, boss_lv, rank, hurt }: Rspd13500) {
    const { lb_xh, pgb_jd, lb_time2, lb_lv, lb_wdpm, lb_wdsh, box_jl } = this.view;
    const { consume, item1 } = model.timedBoss;
    this._ranking.array = rank_info;
    showCost(lb_xh, MoneyTypeEnum.GOLD, consume, `消耗${consume}`);
    showGoods(box_jl, item1);
    showProgress(pgb_jd, boss_hp, 100, `${boss_hp}%`);
    lb_time2.visible = left_time > 0;
    if (left_time > 0) this._leave.start(left_time);
    else this._leave.stop();
    lb_lv.text = `LV${boss_lv}`;
    lb_wdpm.text = rank ? `已进榜第${rank}名` : '未进榜';
    lb_wdsh.text = rank ? hurt : '0';
    if (player_cd > 0) this._cooldown.start(player_cd);
    else this._cooldown.stop();
    this._drawCooldown();
  }

  protected override subscribe() {
    this.hear(EventEnum.BOSS_RESULT, this._drawCooldown);
    this._figure.dataSource = model.monster;
    this.view.img_name.skin = model.monster?.nameSkin ?? '';
  }

  protected override unSubscribe() {
    this._leave.stop();
    this._figure.stopEeffect();
  }

  private _drawCooldown() {
    this.view.btn_tz.disabled = this.view.lb_time.visible = this._cooldown.isRunning;
  }

  private _cooledDown() {
    this._drawCooldown();
    BossProxy.instance.askState();
  }

  private _left() {
    this.view.lb_time2.text = '已离开';
    this.hide();
    BossProxy.instance.askState();
  }

  private _attack() {
    if (this._cooldown.isRunning) TipManager.install.showTip(COOLING);
    else BossProxy.instance.send(new Rqst13501(BossAttack.NORMAL));
  }

  private _attackMultiple() {
    if (TipManager.checkMoney(model.timedBoss.consume, MoneyTypeEnum.GOLD))
      BossProxy.instance.send(new Rqst13501(BossAttack.MULTIPLE));
  }
}
