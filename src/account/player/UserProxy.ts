import { MINUTE } from '../../basics/seconds';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { CrossSocket } from '../../core/net/CrossSocket';
import { suspense } from '../../core/prompts/suspense';
import { TipManager } from '../../core/prompts/TipManager';
import type { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Entry, session } from '../../core/session';
import { TraceUtils } from '../../core/TraceUtils';
import { DateUtils } from '../../core/values/DateUtils';
import { purseFields } from '../../core/values/MoneyUtil';
import { Rqst13100, Rspd13100, Rspd13101 } from '../../protocol/city';
import { Rqst10003 } from '../../protocol/login';
import {
  Rqst10004,
  Rqst10006,
  Rqst10008,
  Rqst11803,
  Rspd10002,
  Rspd10004,
  Rspd10006,
  Rspd10008,
  Rspd10700,
  Rspd10701,
  Rspd10702,
  Rspd10703,
  Rspd10705,
  Rspd10706,
  Rspd11800,
  Rspd11801,
  Rspd11802,
  Rspd11803,
  Rspd11804,
  Rspd12201,
} from '../../protocol/player';
import { StruckReward } from '../../protocol/records';
import { Rqst11600, Rspd11602 } from '../../protocol/redPackets';
import { MapTypeEnum } from '../../protocol/scene';
import {
  Rqst11200,
  Rqst11202,
  Rqst14800,
  Rspd11200,
  Rspd11202,
  Rspd11203,
  Rspd14800,
  Rspd14801,
  TaskLine,
  TaskState,
} from '../../protocol/tasks';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../protocol/things';
import { CityModel } from './CityModel';
import { checkDots } from './dotChecks';
import { neighbours, reach } from './neighbours';
import type { PowerChange } from './PowerupModule';
import { renewed } from './renewed';
import { DAY_POINTS, TaskModel } from './TaskModel';
import { UserModel } from './UserModel';
import { worldIsCovered } from './worldIsCovered';

declare module '../../core/EventEnum' {
  interface EventArgs {
    USER_DATA_COMPLETED: [];
    UPDATE_MONEY: [type: number];
    UPDATE_LV: [from: number, to: number];
    UPDATE_POWER: [];
    UPDATE_VIP: [];
    UPDATE_MY_NAME: [];
    SYSTEMPREVIEW_UPDATE: [];
    ACTIVITY_BTN_UPDATE: [];
    GET_CODE_REWARD: [];
    TASK_INFO_UPDATE_MAIN: [];
    TASK_INFO_UPDATE: [];
    ACHIEVEMENT_INFO_UPDATE: [];
    RED_PACKAGE_TIP: [isShown: boolean];
    /** Midnight has passed, and the clock says so: what counts by days begins anew. */
    NEW_DAY: [];
    /** Functions may have opened or closed, as the day or the running events have changed. */
    ZERO_POINTTIME_UPDATE: [];
    CITY_INFO_UPDATE: [];
    /** Any notice, also a passing one. Whether it refused a request that goes in turn, `TURN_ENDED` tells. */
    SERVER_NOTICE: [tip: number];
  }
}

/** The heroes' red dots are recomputed when the coin has changed by more than this. */
const COIN_STEP = 50_000;

/** A talisman may be chosen every so many levels. */
const TALISMAN_STEP = 5;
const TALISMAN_TAB = 8;

/** The main task that offers the first charge. */
const CHARGE_TASK = 1075;
const FIRST_PACK = 1;
const TAKEN = 2;

/** Where gained things are shown: `code` of their message. */
const gains = { AT_ONCE: 0, IN_POPUP: 1, WITH_BATTLE: 2 };

/** Heroes that came by a gift, not by a summons. */
const GAINED = 6;

/**
 * Seconds by which the client's clock may be behind the server's: a device that slept has not heard the time yet. More
 * than that is another time zone, in which the day isn't over.
 */
const MOST_LAG = 10 * MINUTE;

const OFFLINE_PAGE = 1;
/** Idle income passes unseen while one of these is open. */
const BUSY_WITH = [UIEnum.POWER_UP, UIEnum.LOADING_BAR, UIEnum.ONEMUCH] as const;
const ENTERED = 2;

const mapType = () => neighbours.world?.map?.type;

/** Tabs of the task screen. */
const tabs = { TASKS: 1, ACHIEVEMENTS: 2 };
const showTaskDot = (tab: number, hasReward: boolean) =>
  UserModel.instance.updateReddotStatus(UIEnum.TASK, tab, Number(hasReward));

/** Hears everything that the server tells of the player. */
export class UserProxy {
  static readonly install = renewed(new UserProxy());

  /** The coin when the heroes' red dots were last computed. */
  private _updateCoin = 0;
  /** The free VIP level was offered in this run. */
  freeVipInited = false;
  /** Power that has come while summoned heroes were being shown. */
  private _heldPower: PowerChange | undefined;
  /** What has come before the player's record. */
  private _early: (() => void)[] = [];

  init() {
    MessageManager.on(EventEnum.HIDE, this, this._heroesSeen);
    ClientSocket.addRspd(Rspd10002, this, this.onRspd10002);
    ClientSocket.addRspd(Rspd10004, this, this.onRspd10004);
    ClientSocket.addRspd(Rspd10006, this, this.onRspd10006);
    ClientSocket.addRspd(Rspd10008, this, this.onRspd10008);
    // What these change is part of the record: before it has arrived they tell nothing that it won't.
    this._hear(Rspd10700, this.onRspd10700, false);
    this._hear(Rspd10701, this.onRspd10701, false);
    this._hear(Rspd10702, this.onRspd10702, false);
    this._hear(Rspd10705, this.onRspd10705, false);
    this._hear(Rspd12201, this.onRspd12201, false);
    this._hear(Rspd10703, this.onRspd10703);
    this._hear(Rspd10706, this.onRspd10706);
    this._hear(Rspd11200, this.onRspd11200);
    this._hear(Rspd11202, this.onRspd11202);
    // No server need tell what comes after a claim.
    this._hear(Rspd11203, () => new Rqst11202().send());
    this._hear(Rspd14801, () => new Rqst14800().send());
    this._hear(Rspd11602, this.onRspd11602);
    this._hear(Rspd11800, this.onRspd11800);
    this._hear(Rspd11801, this.onRspd11801);
    this._hear(Rspd11802, this.onRspd11802);
    this._hear(Rspd11803, this.onRspd11803);
    this._hear(Rspd11804, this.onRspd11804);
    this._hear(Rspd13100, this.onRspd13100);
    this._hear(Rspd13101, this.onRspd13100);
    this._hear(Rspd14800, this.onRspd14800);
    CrossSocket.addRspd(Rspd11800, this, this.onRspd11800);
  }

  /** Hears a reply once the player's record is there; an earlier one waits for it. */
  private _hear<T>(
    reply: Parameters<typeof ClientSocket.addRspd<T, UserProxy>>[0],
    method: (rspd: T) => void,
    waits = true,
  ) {
    ClientSocket.addRspd(reply, this, (rspd: T) => {
      if (session.isPlaying) method.call(this, rspd);
      else if (waits) this._early.push(() => method.call(this, rspd));
    });
  }

  private get _record(): Rspd10002 {
    return UserModel.instance.userData!;
  }

  // ── Entering the game

  onRspd10002(record: Rspd10002) {
    GameConfig.roleID = String(record.playerid);
    GameConfig.roleName = record.nickname;
    UserModel.instance.userData = record;
    session.at = Entry.PLAYING;
    PlatformEnum.login();
    TraceUtils.log('User Data Completed');
    MessageManager.event(EventEnum.USER_DATA_COMPLETED);
    this._askForState();
    reach('asked');
    for (const hear of this._early.splice(0)) hear();
  }

  private _askForState() {
    new Rqst11200().send();
    new Rqst13100().send();
    new Rqst10004().send();
    new Rqst11803().send();
    new Rqst14800().send();
    new Rqst10008().send();
    if (ChannelFlags.isBriskoZK || ChannelFlags.isCorvaleZK || ChannelFlags.isBrastel) new Rqst10006().send();
    new Rqst10003().send();
  }

  onRspd10004({ opentime }: Rspd10004) {
    UserModel.instance.openTime = opentime;
  }

  onRspd10006({ time }: Rspd10006) {
    TraceUtils.trace(`creteRole:${time}`);
    GameConfig.createRoleTime = time;
    PlatformEnum.updateRoleCallWithBack(ENTERED);
  }

  onRspd10008({ combineTime }: Rspd10008) {
    if (combineTime)
      TraceUtils.trace(`合服时间：${DateUtils.dateFormat('Y-M-D h:m:s:S', combineTime * 1000)}`);
    GameConfig.combineTime = combineTime;
    MessageManager.event(EventEnum.ACTIVITY_BTN_UPDATE);
  }

  // ── Money, level, power, name

  onRspd10700({ moneylist }: Rspd10700) {
    for (const { type, value } of moneylist) {
      const field = purseFields[type as keyof typeof purseFields];
      if (field) this._record[field] = value;
      if (type === MoneyTypeEnum.COIN && Math.abs(value - this._updateCoin) > COIN_STEP) {
        this._updateCoin = value;
        checkDots(UIEnum.GENERAL_TRAIN);
      }
      if (type === MoneyTypeEnum.DIAMOND) checkDots(UIEnum.FASHION);
      MessageManager.event(EventEnum.UPDATE_MONEY, type);
    }
  }

  onRspd10701({ lv }: Rspd10701) {
    const before = this._record.lv;
    this._record.lv = lv;
    PlatformEnum.upadateLevel();
    this.checkFreeVip();
    MessageManager.event(EventEnum.UPDATE_LV, [before, lv]);
    MessageManager.event(EventEnum.SYSTEMPREVIEW_UPDATE);
    neighbours.world?.my?.levelEffect();
    if (lv - (lv % TALISMAN_STEP) > before && !this._record.lingbao)
      UserModel.instance.updateReddotStatus(UIEnum.LINGBAO, TALISMAN_TAB, 1);
    this.checkRedDot(before);
  }

  /** The first VIP levels are gifts. All are marked, and the first one is offered, once. */
  checkFreeVip() {
    const { vip, lv } = this._record;
    const needed = UserModel.instance.gameConfigVo.levelOfFreeVip(vip);
    if (needed === undefined || lv < needed) return;
    const { isForbid, isH5WanBa } = ChannelFlags;
    if (!isForbid || isH5WanBa) UserModel.instance.updateReddotStatus(UIEnum.FREE_VIP, 1, 1);
    if (vip || isForbid || this.freeVipInited) return;
    this.freeVipInited = true;
    if (!neighbours.vip) return;
    const { vip: model } = neighbours;
    model.hasFreeVipEffect = true;
    const fly = () => {
      model.hasFreeVipEffect = true;
      UIManager.show(UIEnum.FREE_VIP);
    };
    if (mapType() === MapTypeEnum.ASSIST) suspense.tell(fly, () => UIManager.cancel(UIEnum.FREE_VIP));
  }

  /** The dots that a level itself lights. What it opens brings its own: see `openings.ts`. */
  checkRedDot(before: number) {
    neighbours.activities?.checkRedDotByLevel(before);
    // Lineup slots, hero levels and culture all wait for the player's level.
    checkDots(UIEnum.GENERAL);
    checkDots(UIEnum.GENERAL_TRAIN);
    const gates = UserModel.instance.functionByModule.get(UIEnum.BA_MEN)?.condition[0];
    const level = GameConfig.parseInt(gates ?? 0);
    if (before < level && level <= this._record.lv)
      UserModel.instance.updateReddotStatus(UIEnum.BA_MEN, 1, 1);
  }

  onRspd10702(rspd: Rspd10702) {
    const addpower = rspd.power - this._record.power;
    this._record.power = rspd.power;
    MessageManager.event(EventEnum.UPDATE_POWER);
    suspense.tell(() => this._tellPower(Object.assign(rspd, { addpower })));
  }

  private _tellPower(change: PowerChange) {
    // The panel of a training step says it already.
    if (UIManager.isDue(UIEnum.UPGRADE_PANEL)) return;
    if (!UIManager.isDue(UIEnum.RECRUIT)) return UIManager.flushdata(UIEnum.POWER_UP, change);
    // The notice would cover the heroes who have come, so it follows them.
    const held = this._heldPower;
    this._heldPower = change;
    if (!held) return;
    change.addpower += held.addpower;
    for (const figure of ['att', 'def', 'hp'] as const)
      change[figure] = String(Number(change[figure]) + Number(held[figure]));
    change.causelist = [...held.causelist, ...change.causelist];
  }

  private _heroesSeen({ name }: UIBase) {
    const change = this._heldPower;
    if (name !== UIEnum.RECRUIT || !change) return;
    this._heldPower = undefined;
    UIManager.flushdata(UIEnum.POWER_UP, change);
  }

  /** What automatic fights brought: only shown, and only where it doesn't disturb. */
  onRspd10703({ moneylist }: Rspd10703) {
    if ((mapType() ?? MapTypeEnum.ASSIST) !== MapTypeEnum.ASSIST || worldIsCovered()) return;
    if (UIManager.isCelebrating || BUSY_WITH.some((name) => UIManager.isShow(name))) return;
    const rewards = moneylist.map(
      ({ type, value }) => new StruckReward({ type: GoodsTypeEnum.MONEY, id: type, num: value }),
    );
    TipManager.install.showPrompt(rewards);
  }

  onRspd10705({ name }: Rspd10705) {
    this._record.nickname = name;
    const avatar = neighbours.world?.my;
    if (avatar) {
      avatar.struck.nickname = name;
      avatar.updateName();
    }
    MessageManager.event(EventEnum.UPDATE_MY_NAME);
  }

  onRspd10706() {
    MessageManager.event(EventEnum.GET_CODE_REWARD);
  }

  onRspd12201({ level }: Rspd12201) {
    this._record.vip = level;
    MessageManager.event(EventEnum.UPDATE_VIP);
  }

  // ── Notices

  onRspd11800({ id, param }: Rspd11800) {
    TipManager.install.showSystemTip(id, param);
    MessageManager.event(EventEnum.SERVER_NOTICE, id);
  }

  onRspd11801({ goods, code }: Rspd11801) {
    if (code === gains.IN_POPUP)
      suspense.tell(
        () => UIManager.flushdata(UIEnum.GAINREWARD, [goods]),
        () => UIManager.cancel(UIEnum.GAINREWARD),
      );
    if (code === gains.WITH_BATTLE && neighbours.battle) neighbours.battle.reward = goods;
    if (code === gains.AT_ONCE) this._showGains(goods);
  }

  /** Heroes have a screen of their own. */
  private _showGains(goods: StruckReward[]) {
    const { recruit } = neighbours;
    const toast = (things: StruckReward[]) =>
      suspense.tell(
        () => TipManager.install.showPrompt(things),
        () => TipManager.install.clearPrompt(),
      );
    if (!recruit) return toast(goods);
    const heroes = goods.filter(({ type }) => type === GoodsTypeEnum.GENERAL);
    if (heroes.length) {
      suspense.tell(() => {
        recruit.addGeneral(heroes, GAINED);
        UIManager.show(UIEnum.RECRUIT);
      });
    }
    toast(goods.filter(({ type }) => type !== GoodsTypeEnum.GENERAL));
  }

  /** The dots that the server computes: written as they come, also for what isn't open yet. */
  onRspd11803({ list }: Rspd11803) {
    const { functionOpen } = UserModel.instance;
    for (const { id, page, state } of list) {
      TraceUtils.log('reddot', id, page, state);
      UserModel.instance.writeReddot(id, page, state);
      const record = functionOpen.get(`${id}_1`) ?? functionOpen.get(`${id}_2`);
      if (record) MessageManager.event(EventEnum.REDDOT_UPDATE, record.module);
    }
    MessageManager.event(EventEnum.REDDOT_UPDATE_INIT);
  }

  onRspd11802(rspd: Rspd11802) {
    UserModel.instance.offRewards = rspd;
    UIManager.jumpPage(UIEnum.EARNING, OFFLINE_PAGE);
  }

  /** A new day: what counts by days is asked for again. The clock lags a little, and must not still show the old day. */
  onRspd11804() {
    const { severTime, curDaySurplus } = UserModel.instance;
    if (curDaySurplus <= MOST_LAG) GameConfig.setSeverTime(severTime + curDaySurplus);
    new Rqst11803().send();
    new Rqst11200().send();
    reach('newDay');
    MessageManager.event(EventEnum.NEW_DAY);
    MessageManager.event(EventEnum.ZERO_POINTTIME_UPDATE);
  }

  onRspd11602({ code }: Rspd11602) {
    MessageManager.event(EventEnum.RED_PACKAGE_TIP, code === 0);
    if (code === 0 && UIManager.isShow(UIEnum.RED_PACKAGE)) new Rqst11600().send();
  }

  // ── Tasks and the city

  onRspd11200({ task_info, integral }: Rspd11200) {
    const model = TaskModel.instance;
    let isOther = false;
    let isNewMain = false;
    for (const entry of task_info) {
      if (entry.TaskThread !== TaskLine.MAIN) {
        model.task.set(entry.TaskId, entry);
        isOther = true;
        continue;
      }
      const before = model.mainTask;
      isNewMain ||= before?.TaskId !== entry.TaskId;
      model.mainTask = entry;
      MessageManager.event(EventEnum.TASK_INFO_UPDATE_MAIN);
      const offersCharge = entry.TaskId === CHARGE_TASK && entry.TaskState === TaskState.UNDER_WAY;
      const { packs } = neighbours;
      const isOffered = !PlatformEnum.isWithoutPayment && packs && packs.info[FIRST_PACK] !== TAKEN;
      if (before && offersCharge && isOffered) UIManager.show(UIEnum.FIRST_CHARGE);
    }
    if (isOther) {
      model.task.set(DAY_POINTS, integral);
      MessageManager.event(EventEnum.TASK_INFO_UPDATE);
      showTaskDot(tabs.TASKS, model.hasReward);
    }
    if (isNewMain && model.mainVo) neighbours.guide?.initGuideView(model.guideVos.get(model.mainVo.guide));
  }

  onRspd11202({ task_list }: Rspd11202) {
    for (const entry of task_list) TaskModel.instance.setAchievement(entry);
    MessageManager.event(EventEnum.ACHIEVEMENT_INFO_UPDATE);
    showTaskDot(tabs.ACHIEVEMENTS, TaskModel.instance.hasAchievementReward);
  }

  onRspd13100({ build_info }: Rspd13100 | Rspd13101) {
    for (const building of build_info) CityModel.install.info.set(building.pos, building);
    MessageManager.event(EventEnum.CITY_INFO_UPDATE);
    checkDots(UIEnum.CITY);
  }

  onRspd14800({ id }: Rspd14800) {
    UserModel.instance.systemPreviewID = id;
    MessageManager.event(EventEnum.SYSTEMPREVIEW_UPDATE);
  }
}
