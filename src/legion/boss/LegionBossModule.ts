/*
 * Shows the bosses in a list and the selected one in full, and sends the summons or the challenge.
 * A reply arrives through updateView, which stores it, refills the list and settles the selection;
 * _select then draws the boss. The stored reply and the selected boss together yield the state
 * through stateOf, which the drawing, the button's label and its tap handler share. Until both are
 * there, these three do nothing with the button. Between replies, onLoop keeps the label and the
 * day's countdown moving.
 */
import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import type { LeagueBossVo } from '../../config/legion';
import { sharedTips } from '../../config/sharedTips';
import { MonsterBaseVo } from '../../config/world';
import { Tables } from '../../core/data/Tables';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showProgress, showTone } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { DateUtils } from '../../core/values/DateUtils';
import { layout } from '../../engine/build';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { GoodsMonsterSmallRender } from '../../items/cells/forms';
import { GoodsScaleState } from '../../items/cells/GoodsBaseRender';
import { bossCellUI, leaguebossUIUI } from '../../layouts/league/leaguebossUI';
import { BossCode, Duty, Rqst13615, type Rspd13615 } from '../../protocol/legion';
import { byRisingId, LegionModel } from '../LegionModel';
import { LegionProxy } from '../LegionProxy';
import { tell } from '../showLegion';
import { say } from '../wording';
import { currentBoss, isLocked, stateOf } from './bossState';
import { LegionBossCall } from './LegionBossCall';
import { LegionBossRank } from './LegionBossRank';

const model = LegionModel.instance;

const tips = { BEATEN: 124 };
const lines = { OPENS_AT: 56, SECONDS: 147, CHALLENGE: 238, SUMMON: 239 };
/** Milliseconds between looks at the clock: often enough that no second is skipped. */
const TICK = 250;
const FIGURE_SCALE = 0.9;

class BossCell extends layout(bossCellUI) {
  private readonly _monster = this.spr_wj.addChild(new GoodsMonsterSmallRender());

  constructor() {
    super();
    assign(this._monster, {
      name: 'goods_view',
      enabledName: false,
      scaleState: GoodsScaleState.NORMAL,
    });
    this._monster.hasImgBg(false);
  }

  draw(boss: LeagueBossVo) {
    const locked = isLocked(boss);
    this.img_lock.visible = this.box_locked.visible = locked;
    // A locked boss is passed as undefined, so the cell is not told which monster waits behind the
    // lock.
    this._monster.dataSource = locked ? undefined : boss.id;
    this.lb_name.text = locked ? '' : (Tables.byId(MonsterBaseVo).get(boss.id)?.name ?? '');
    this.lb_jstj.text = say(lines.OPENS_AT, boss.condition);
  }
}

/** The legion's bosses: an officer summons one, and every member challenges it. */
export class LegionBossModule extends screen(leaguebossUIUI) {
  private readonly _cells = rows<LeagueBossVo>(this.view.list_wj, BossCell, (boss) =>
    this.onSelectGeneral(boss),
  );
  private readonly _avatar = new CardGeneralRender().standOn(this.view.spr_card, FIGURE_SCALE);
  private _rspd: Rspd13615 | undefined;
  private _vo: LeagueBossVo | undefined;

  protected override subscribe() {
    const { view } = this;
    // The mark is moved by _select through selectedIndex, because a tapped boss may be locked and
    // refused.
    this._cells.selectEnable = false;
    this.onTap(view.btn_zh, this.onClickHandler);
    this.onTap(view.btn_shph, this.onHurtHandler);
    this.onTap(view.lb_zhmy, this.onCallHandler);
    this.onTap(view.btn_tips, () => UIManager.flushdata(UIEnum.PANEL_TIP, model.config.boss_des));
    this.hear(EventEnum.LEGION_BOSS_UPDATE, this.updateView);
    this.every(TICK, this.onLoop);
    this.keepAsking(this._ask);
  }

  protected override unSubscribe() {
    this._avatar.stopEeffect();
  }

  /**
   * Worked out anew at each read, so it follows the last reply and the present selection without
   * being stored. It is undefined until both exist, and callers must check for that.
   */
  private get _state() {
    return this._rspd && this._vo && stateOf(this._rspd, this._vo);
  }

  /** The first reply selects the current boss, and a later one another that has come: else the player's choice stands. */
  updateView(rspd: Rspd13615) {
    // The id is the configured boss's while the reply has state 0 or names no boss. An id that
    // bossVos lacks gives undefined, which isLocked takes as not locked.
    const boss = model.bossVos.get(currentBoss(rspd));
    // A boss above the legion's level gives way to the configured one: with condition 5 at level
    // 3, 5 > 3 locks it.
    const current = isLocked(boss) ? model.bossVos.get(model.config.boss_id) : boss;
    // Stored before _select runs, since _state reads it; the list is filled first too, since
    // _select looks the boss up there.
    this._rspd = rspd;
    this._cells.array = byRisingId(model.bossVos);
    this.moveOnce(current, () => (this._vo = current));
    // Runs even when the selection stays the same, so that the player's choice is drawn from the
    // new reply.
    this._select(this._vo);
  }

  onSelectGeneral(boss: LeagueBossVo) {
    // A tap on a locked boss leaves the former selection as it is.
    if (!isLocked(boss)) this._select(boss);
  }

  onLoop() {
    const state = this._state;
    // Needs no reply, so it comes ahead of the state check and counts from the start.
    this.view.lb_time.text = DateUtils.secondsFormat('h:m:s', UserModel.instance.curDaySurplus);
    if (!state) return;
    // Rounded up, so 12.3 seconds left read 13 and the last fraction still reads 1. When readyAt
    // is 0 the rest is not positive, and the label names the action instead.
    const rest = Math.ceil(state.readyAt - GameConfig.severTime);
    this.view.btn_zh.label =
      rest > 0 ? rest + say(lines.SECONDS) : say(state.isUp ? lines.CHALLENGE : lines.SUMMON);
  }

  onClickHandler() {
    const state = this._state;
    if (!state || !this._vo) return;
    // The order narrows the cases. isOver is true of a beaten boss too, so once isBeaten is ruled
    // out the lock remains, and the condition is the right thing to tell. readyAt is above 0 just
    // for a current boss that is up, so the wait must be checked ahead of the challenge. What is
    // left is the summons, which needs the deputy's duty.
    if (state.isBeaten) tell(tips.BEATEN);
    else if (state.isOver) tell(sharedTips.OPENS_AT_LEGION_LEVEL, this._vo.condition);
    else if (state.readyAt > GameConfig.severTime) tell(sharedTips.BOSS_RESTS);
    else if (state.isUp) new Rqst13615(this._vo.id).send();
    else if (LegionProxy.install.mayAct(Duty.DEPUTY, sharedTips.OFFICERS_ONLY))
      new Rqst13615(BossCode.SUMMON).send();
    // Other members summon and beat it too: after a refusal the page is behind.
    this._ask();
  }

  /**
   * Serves both the repeated asking and the one after a tap; either reply ends in updateView.
   */
  private _ask() {
    LegionProxy.install.askWithLevel(new Rqst13615(BossCode.ASK));
  }

  onHurtHandler() {
    if (!this._vo) return;
    this.child(LegionBossRank).flushData(this._vo.id);
  }

  onCallHandler() {
    this.child(LegionBossCall).show();
  }

  private _select(boss: LeagueBossVo | undefined) {
    // Must come before _state is read below, because the getter works from this field.
    this._vo = boss;
    const { view, _state: state } = this;
    // Without a boss or a reply the former drawing stays, but the selection is already stored for
    // the next reply.
    if (!boss || !state) return;
    const monster = Tables.byId(MonsterBaseVo).get(boss.id);
    // indexOf compares by identity, so the boss has to be the very object that the list holds; a
    // copy would give -1.
    this._cells.selectedIndex = this._cells.array.indexOf(boss);
    this._avatar.dataSource = monster;
    view.spr_card.gray = state.isOver;
    view.img_name.skin = monster?.nameSkin ?? '';
    // Life is a percentage, hence the maximum of 100.
    showProgress(view.pgb_hp, state.life, 100, `${state.life}%`);
    view.lb_rs.text = state.fighters;
    // The player may look at other bosses, but the button acts on the current one alone.
    view.btn_zh.disabled = !state.isCurrent;
    showTone(view.btn_zh, state.isUp ? 'danger' : 'grand', 'great');
    // Writes the label at once; otherwise the former boss's label would stand until the next tick,
    // up to 250 ms later.
    this.onLoop();
  }
}
