import { assign } from '../../basics/assign';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { ClientSocket } from '../../core/net/ClientSocket';
import { CrossSocket } from '../../core/net/CrossSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Handler } from '../../engine/Handler';
import { timer } from '../../engine/time/time';
import * as field from '../../protocol/battlefield';
import { Rqst10403 } from '../../protocol/crossServer';
import { StruckReward } from '../../protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../protocol/things';
import { Assist } from '../../world/Assist';
import { CollectAvatar } from '../../world/actors/CollectAvatar';
import { SceneModel } from '../../world/SceneModel';
import { RunningModel } from './RunningModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    RUNNING_KILL_COUNT: [rspd: field.Rspd14600];
    RUNNING_CHAT_UPDATE: [line: field.Rspd14608];
    RUNNING_RANKLOG_UPDATE: [rspd: field.Rspd14612];
    RUNNING_CHEER_UPDATE: [rspd: field.Rspd14614];
    RUNNING_HURT_UPDATE: [rspd: field.Rspd14615];
  }
}

const tips = { REALLY_LEAVE: 257, UNREACHABLE: 931 };
/** Milliseconds in which the game server may take the player back after the battle server has closed the connection. */
const WAY_BACK = 5000;

const model = RunningModel.instance;

/** Speaks with the game server about the way to the battlefield, and with the battle server about all else. */
export class RunningProxy extends ProxyBase {
  static readonly instance = new RunningProxy();

  init() {
    ClientSocket.addRspd(field.Rspd14600, this, (rspd) =>
      this.sendNotification(EventEnum.RUNNING_KILL_COUNT, rspd),
    );
    ClientSocket.addRspd(field.Rspd14601, this, this.onRspd14601);
    for (const socket of [ClientSocket, CrossSocket])
      socket.addRspd(field.Rspd14617, this, (rspd) => UIManager.flushdata(UIEnum.KF_CRAZY_RESULT, rspd));
    CrossSocket.addRspd(field.Rspd14602, this, this.onRspd14602);
    CrossSocket.addRspd(field.Rspd14604, this, this.onRspd14604);
    CrossSocket.addRspd(field.Rspd14605, this, () => this.sendNotification(EventEnum.COLLECT_UPDATE, 0));
    CrossSocket.addRspd(field.Rspd14606, this, this.onRspd14606);
    CrossSocket.addRspd(field.Rspd14607, this, this.onRspd14607);
    CrossSocket.addRspd(field.Rspd14608, this, this.onRspd14608);
    CrossSocket.addRspd(field.Rspd14610, this, () => this._change({ hp: field.FULL_HEALTH }));
    CrossSocket.addRspd(field.Rspd14611, this, this.onRspd14611);
    CrossSocket.addRspd(field.Rspd14612, this, (rspd) =>
      this.sendNotification(EventEnum.RUNNING_RANKLOG_UPDATE, rspd),
    );
    CrossSocket.addRspd(field.Rspd14613, this, this.onRspd14613);
    CrossSocket.addRspd(field.Rspd14614, this, (rspd) =>
      this.sendNotification(EventEnum.RUNNING_CHEER_UPDATE, rspd),
    );
    CrossSocket.addRspd(field.Rspd14615, this, (rspd) =>
      this.sendNotification(EventEnum.RUNNING_HURT_UPDATE, rspd),
    );
    CrossSocket.addRspd(field.Rspd14618, this, this.onRspd14618);
    this.addNotification(EventEnum.MAP_CHANGE, this._arrived);
    this.addNotification(EventEnum.CROSS_SOCKET_CLOSE, this._disconnected);
    this.addNotification(EventEnum.SOCKET_CLOSE, this._forgetVisit);
  }

  // ── In and out

  enter() {
    if (model.activityVo) new field.Rqst14601(model.activityVo.id).send();
  }

  /** Leaves the battle server, once the player has agreed. */
  leave() {
    const answered = (agreed: boolean) => agreed && new Rqst10403().sendCross();
    TipManager.install.showTip(tips.REALLY_LEAVE, Handler.create(this, answered));
  }

  private _arrived() {
    timer.clear(this, this._offerRestart);
    if (!SceneModel.install.onBattlefield) return;
    model.isEntering = false;
    UIManager.hide(UIEnum.KF_CRAZY_BASE);
  }

  private _disconnected() {
    if (model.running) return timer.once(WAY_BACK, this, this._offerRestart);
    // The player still stands on the old map.
    if (model.isEntering) TipManager.install.showTip(tips.UNREACHABLE);
    model.isEntering = false;
  }

  /**
   * Nobody has taken the player back, so only a new login leads on. Hosts that restart in place begin one only when the
   * game's connection has ended too.
   */
  private _offerRestart() {
    if (!model.running) return;
    this._forgetVisit();
    ClientSocket.close();
  }

  /** A visit ends with the game's connection: what is left of it must not end the next one. */
  private _forgetVisit() {
    timer.clear(this, this._offerRestart);
    model.running = model.isEntering = false;
    CrossSocket.close();
  }

  // ── Replies

  onRspd14601(rspd: field.Rspd14601) {
    model.info = rspd;
    model.isEntering = !model.running;
    model.overTime = GameConfig.severTime + rspd.time;
    model.bossList.clear();
    // A new day has come on the battlefield.
    if (model.running) new field.Rqst14613().sendCross();
    this.sendNotification(EventEnum.RUNNING_INFO_UPDATE);
  }

  onRspd14602({ kill_count }: field.Rspd14602) {
    this._change({ kill_count });
  }

  onRspd14604({ code, mon_id }: field.Rspd14604) {
    const { target } = Assist;
    if (!(target instanceof CollectAvatar) || target.struck.id !== mon_id) return;
    if (code === 1) target.hasBegun = true;
    else target.collectUpdate(false);
  }

  onRspd14606({ attack_hp }: field.Rspd14606) {
    UIManager.hide(UIEnum.KF_CRAZY_REVIVE);
    UIManager.hide(UIEnum.KF_CRAZY_FIGHT_LOG);
    this._change({ hp: attack_hp });
  }

  onRspd14607({ count, code }: field.Rspd14607) {
    const { info } = model;
    if (!info) return;
    if (code === field.AttackCount.BOUGHT && count > info.boss_skill) info.buy_count++;
    info.boss_skill = count;
    this.sendNotification(EventEnum.RUNNING_BOSS_UPDATE);
  }

  onRspd14608(line: field.Rspd14608) {
    model.addLine(line);
    this.sendNotification(EventEnum.RUNNING_CHAT_UPDATE, line);
  }

  onRspd14611({ exp }: field.Rspd14611) {
    TipManager.install.showPrompt(
      new StruckReward({ type: GoodsTypeEnum.MONEY, id: MoneyTypeEnum.EXP, num: exp }),
    );
    this._change({ exp: (model.info?.exp ?? 0) + exp });
  }

  onRspd14613({ bossInfo }: field.Rspd14613) {
    for (const { boosid, time } of bossInfo) model.bossList.set(boosid, GameConfig.severTime + time);
    this.sendNotification(EventEnum.RUNNING_BOSS_UPDATE);
  }

  onRspd14618(dice: field.Rspd14618) {
    GameConfig.isNeedFirst = true;
    model.firstHand = dice;
  }

  private _change(values: Partial<field.Rspd14601>) {
    if (!model.info) return;
    assign(model.info, values);
    this.sendNotification(EventEnum.RUNNING_INFO_UPDATE);
  }
}
