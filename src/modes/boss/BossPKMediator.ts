import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { countDown } from '../../core/screens/countDown';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost, showProgress } from '../../core/screens/show';
import { DateUtils } from '../../core/values/DateUtils';
import type { Control } from '../../engine/controls/Control';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { showGoods } from '../../items/cells/strip';
import { bosscomeUIUI, bossRankUI } from '../../layouts/copyUI/bossUI/bossmainUIUI';
import { ink, qualityInkOnPaper } from '../../layouts/kit/look';
import { BossAttack, Rqst13501, type Rspd13500, type StruckBossRank } from '../../protocol/boss';
import { MoneyTypeEnum } from '../../protocol/things';
import { BossModel } from './BossModel';
import { BossProxy } from './BossProxy';

/** Milliseconds between two looks at the boss. */
const LOOK = 5000;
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
  /** When the player may strike again, by the server's clock. */
  private _readyAt = 0;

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
    countDown(lb_time2, GameConfig.severTime + left_time, {
      format: (seconds) => `${DateUtils.secondsFormat('h:m:s', seconds)}后离开`,
      ended: () => this._left(),
    });
    lb_lv.text = `LV${boss_lv}`;
    lb_wdpm.text = rank ? `已进榜第${rank}名` : '未进榜';
    lb_wdsh.text = rank ? hurt : '0';
    this._readyAt = GameConfig.severTime + player_cd;
    this._drawCooldown();
  }

  protected override subscribe() {
    this.hear(EventEnum.BOSS_RESULT, this._drawCooldown);
    this.restDuring([Rqst13501], [this.view.btn_tz, this.view.btn_sb]);
    // Others strike too, and may fell it.
    this.every(LOOK, () => BossProxy.instance.askState());
    this._figure.dataSource = model.monster;
    this.view.img_name.skin = model.monster?.plateSkin ?? '';
  }

  protected override unSubscribe() {
    this._figure.stopEeffect();
  }

  private _drawCooldown() {
    const { btn_tz, lb_time } = this.view;
    btn_tz.disabled = lb_time.visible = this._isCooling;
    countDown(lb_time, this._readyAt, {
      format: (seconds) => `${String(seconds).padStart(2, '0')}秒`,
      ended: () => this._rested(),
    });
  }

  private _rested() {
    this._drawCooldown();
    BossProxy.instance.askState();
  }

  private get _isCooling(): boolean {
    return this._readyAt > GameConfig.severTime;
  }

  private _left() {
    this.view.lb_time2.text = '已离开';
    this.hide();
    BossProxy.instance.askState();
  }

  private _attack() {
    if (this._isCooling) TipManager.install.showTip(sharedTips.BOSS_RESTS);
    else new Rqst13501(BossAttack.NORMAL).send();
  }

  private _attackMultiple() {
    if (TipManager.checkMoney(model.timedBoss.consume, MoneyTypeEnum.GOLD))
      new Rqst13501(BossAttack.MULTIPLE).send();
  }
}
