import { clamp } from '../../basics/numbers';
import { DAY } from '../../basics/seconds';
import {
  AttraddBaseVo,
  FunctionOpenVo,
  GameConfigVo,
  ModuleMutexVo,
  SystemPreviewVo,
} from '../../config/player';
import { sharedTips } from '../../config/sharedTips';
import { deedBefore, TaskVo } from '../../config/tasks';
import { Tables } from '../../core/data/Tables';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import type { Rspd10002, Rspd11802 } from '../../protocol/player';
import { CityModel } from './CityModel';
import { dayNumber, midnight, midnightOf, sinceMidnight } from './days';
import { checkDots } from './dotChecks';
import { type FunctionIndex, indexFunctions } from './functionIndex';
import { neighbours } from './neighbours';
import { TaskModel } from './TaskModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** A function's dots have changed; `name` is its screen. */
    REDDOT_UPDATE: [name: string];
    REDDOT_UPDATE_INIT: [];
  }
}

/** When a function opens: `conditionType` of the table. */
const FunOpenConditionTypeEnum = {
  LEVEL: 1,
  CHECKPOINT: 2,
  OPENTIME1: 3,
  OPENTIME2: 4,
  TIME: 5,
  TASK: 6,
  COMBINE: 7,
};

/** Tips that say what is missing. */
const tips = { BUILDING: 84, TASK: 212 };

/** Kinds of looks, and the first look id that is a fashion. */
export const looks = { BODY: 1, WING: 2, MOUNT: 3, TITLE: 4 };
const LAST_PLAIN_LOOK = 200;
const LAST_PLAIN_WORN = 30;

/** The player's own state, as the server last told it, and what follows from it. */
export class UserModel {
  static readonly instance = new UserModel();

  /** Absent until the player is in the game. */
  userData: Rspd10002 | undefined;
  /** When the server opened, in seconds. */
  openTime: number | undefined;
  offRewards: Rspd11802 | undefined;
  /** The next preview whose reward can be claimed. */
  systemPreviewID: number | undefined;
  /** Red dots: a bit mask per function, one bit per tab. */
  readonly reddotDic = new Map<number, number>();
  private _functions: FunctionIndex | undefined;
  private _mutex: ReadonlyMap<string, number> | undefined;

  init() {
    UIManager.checkFunction = (name, sub, tell) => this.checkFunctionOpenByName(name, sub, tell);
    MoneyUtil.purse = () => this.userData;
  }

  /** 0 until the player is in the game. */
  get level(): number {
    return this.userData?.lv ?? 0;
  }

  // ── Tables

  get attraddBaseVos(): ReadonlyMap<number, AttraddBaseVo> {
    return Tables.by(AttraddBaseVo, 'lv');
  }

  get currentAttraddBase(): AttraddBaseVo | undefined {
    return this.attraddBaseVos.get(this.level);
  }

  /** How much of the level is filled with experience, from 0 to 1. */
  get levelShare(): number {
    const share = (this.userData?.exp ?? 0) / (this.currentAttraddBase?.exp || Number.POSITIVE_INFINITY);
    return clamp(share, 0, 1);
  }

  get gameConfigVo(): GameConfigVo {
    return Tables.one(GameConfigVo);
  }

  /** The slot of each screen that closes others. */
  get mutex(): ReadonlyMap<string, number> {
    this._mutex ??= new Map(Tables.all(ModuleMutexVo).map(({ name, arrangement }) => [name, arrangement]));
    return this._mutex;
  }

  get systemPreviewVos(): ReadonlyMap<number, SystemPreviewVo> {
    return Tables.byId(SystemPreviewVo);
  }

  get functionOpen() {
    return this._index.functionOpen;
  }

  get functionByPos() {
    return this._index.functionByPos;
  }

  get functionByModule() {
    return this._index.functionByModule;
  }

  private get _index(): FunctionIndex {
    this._functions ??= indexFunctions(Tables.all(FunctionOpenVo));
    return this._functions;
  }

  // ── Time

  get severTime(): number {
    return GameConfig.severTime;
  }

  /** Set at every heartbeat: whatever waits for a time is checked again. */
  set severTime(_time: number) {
    if (!GameConfig.canUIScale) return;
    checkDots(UIEnum.CITY);
    checkDots(UIEnum.ACTIVITY);
  }

  /** The day since the server opened, from 1 even if its clock is behind; no number before that is known. */
  get openDays(): number {
    return Math.max(1, dayNumber(this.openTime ?? Number.NaN, this.severTime));
  }

  get openTimes(): number {
    return this.severTime - midnight(this.openTime ?? Number.NaN);
  }

  get combineDays(): number {
    return dayNumber(GameConfig.combineTime ?? Number.NaN, this.severTime);
  }

  get combineTimes(): number {
    return this.severTime - midnight(GameConfig.combineTime ?? Number.NaN);
  }

  /** Seconds until midnight. */
  get curDaySurplus(): number {
    return DAY - sinceMidnight(this.severTime);
  }

  // ── Looks

  /** The number of the pictures that show a look. */
  getUserSkin(id: number, type: number, sex: number): number {
    const { titles, fashions, mounts, wings } = neighbours;
    const fashion = id > LAST_PLAIN_LOOK ? (fashions?.fashionDatas.get(id)?.resources ?? 0) : undefined;
    if (type === looks.TITLE) return titles?.titleDatas.get(id)?.resources ?? 0;
    if (type === looks.MOUNT) return fashion ?? mounts?.getMountVo(id)?.res_id ?? 0;
    if (type === looks.WING) return fashion ?? wings?.getWingVo(id, 1)?.res_id ?? 0;
    if (type === 0 || id === 0) return sex * 100 + 1;
    // Nobody goes without a body: one that the tables don't know is the sex's own.
    return fashion === undefined ? id * 100 + 1 : sex * 100 + (fashion || 1);
  }

  /** The fashion that the player wears: 1 body, 2 wing, 3 mount; 0 for none. */
  getFashionIdByPos(pos: number): number {
    const struck = this.userData && neighbours.world?.my?.struck;
    if (!struck) return 0;
    const worn = [0, struck.skin, struck.wing_stage, struck.month_state][pos] ?? 0;
    return worn > LAST_PLAIN_WORN ? worn : 0;
  }

  // ── Open functions

  checkFunctionOpenByName(name: string, sub = 1, tell = true): boolean {
    if (GameConfig.debug || !this.userData) return true;
    const record = this.functionByModule.get(name);
    return !record || this.checkFunctionOpen(record.id, sub === 1 ? record.sub : sub, tell);
  }

  /** Whether the player may use a function or one of its pages; if not, a tip says what is missing. */
  checkFunctionOpen(id: number, sub = 1, tell = true): boolean {
    const record = this.functionOpen.get(`${id}_${sub}`);
    if (!record) return true;
    const missing = this._missing(record);
    if (missing && tell) {
      const [first] = record.condition;
      const needed = missing === tips.TASK ? deedBefore(Tables.all(TaskVo), Number(first)) : first;
      TipManager.install.showTip(missing, undefined, needed);
    }
    return missing === undefined;
  }

  /** Whether a function is closed for a reason that no tip tells. */
  isClosedSilently(name: string): boolean {
    const record = this.functionByModule.get(name);
    return !!record && this._missing(record) === 0;
  }

  /** The tip of what a function still waits for: 0 for one without words, nothing when it is open. */
  private _missing({ id, module, conditionType, condition }: FunctionOpenVo): number | undefined {
    const parts = condition.map((part) => GameConfig.parseInt(part));
    const { level } = this;
    const unless = (isOpen: boolean, tip = 0) => (isOpen ? undefined : tip);
    switch (conditionType) {
      case FunOpenConditionTypeEnum.LEVEL:
        return unless(level >= parts[0], sharedTips.OPENS_AT_LEVEL);
      case FunOpenConditionTypeEnum.CHECKPOINT:
        if (level < parts[0]) return sharedTips.OPENS_AT_LEVEL;
        return unless(CityModel.install.getCityLvlByModuleName(module) > 0, tips.BUILDING);
      case FunOpenConditionTypeEnum.OPENTIME1: {
        const hasReward = module === UIEnum.HAPPY_SEVEN && (this.reddotDic.get(id) ?? 0) > 0;
        return unless(level >= parts[2] && (hasReward || isWithin(this.openDays, parts)));
      }
      case FunOpenConditionTypeEnum.OPENTIME2:
        return unless(level >= parts[0]);
      case FunOpenConditionTypeEnum.TIME: {
        const [y1, m1, d1, y2, m2, d2] = parts;
        const now = this.severTime;
        return unless(midnightOf(y1, m1, d1) <= now && now < midnightOf(y2, m2, d2 + 1));
      }
      case FunOpenConditionTypeEnum.TASK: {
        const { mainTask } = TaskModel.instance;
        return unless(!mainTask || mainTask.TaskId >= parts[0], tips.TASK);
      }
      case FunOpenConditionTypeEnum.COMBINE:
        return unless(level >= parts[2] && isWithin(this.combineDays, parts));
      default:
        return undefined;
    }
  }

  /** Seconds until a function closes again. */
  surplusTime({ conditionType, condition }: FunctionOpenVo): number {
    const parts = condition.map((part) => GameConfig.parseInt(part));
    if (conditionType === FunOpenConditionTypeEnum.TIME)
      return midnightOf(parts[3], parts[4], parts[5]) - this.severTime;
    if (conditionType !== FunOpenConditionTypeEnum.OPENTIME1 || parts[1] < this.openDays) return 0;
    return this.curDaySurplus + (parts[1] - this.openDays) * DAY;
  }

  // ── Red dots

  /** A feature tells that something waits on a tab, or no longer does. Closed tabs keep what they have. */
  updateReddotStatus(name: string, tab: number, status: number) {
    const record = this.functionByModule.get(name);
    if (record && this.checkFunctionOpenByName(name, tab, false)) this._setDot(record.id, tab, status, name);
  }

  updateReddotStatusByID(id: number, tab: number, status: number) {
    const module = this.functionOpen.get(`${id}_${tab}`)?.module;
    if (module !== undefined && this.checkFunctionOpenByName(module, 1, false))
      this._setDot(id, tab, status, module);
  }

  resetReddot(name: string) {
    const record = this.functionByModule.get(name);
    if (!record || !this.checkFunctionOpenByName(name, 1, false)) return;
    this.reddotDic.set(record.id, 0);
    MessageManager.event(EventEnum.REDDOT_UPDATE, name);
  }

  getReddotStatus(name: string): number {
    const record = this.functionByModule.get(name);
    return record && this.checkFunctionOpenByName(name, 1, false) ? (this.reddotDic.get(record.id) ?? 0) : 0;
  }

  getReddotStatusBySub(name: string, tab: number): boolean {
    return has(this.getReddotStatus(name), tab);
  }

  getReddotStatusById(id: number, tab: number): boolean {
    const module = this.functionOpen.get(`${id}_${tab}`)?.module;
    if (module === undefined || !this.checkFunctionOpenByName(module, 1, false)) return false;
    return this.readReddot(id, tab);
  }

  /** Whether a tab's bit is set, whatever is open. */
  readReddot(id: number, tab: number): boolean {
    return has(this.reddotDic.get(id) ?? 0, tab);
  }

  /** Sets or clears a tab's bit whatever is open. Returns whether that changed anything. */
  writeReddot(id: number, tab: number, status: number): boolean {
    const word = this.reddotDic.get(id) ?? 0;
    if ((status !== 0 && status !== 1) || has(word, tab) === (status === 1)) return false;
    this.reddotDic.set(id, (word ^ bitOf(tab)) >>> 0);
    return true;
  }

  private _setDot(id: number, tab: number, status: number, name: string) {
    if (this.writeReddot(id, tab, status)) MessageManager.event(EventEnum.REDDOT_UPDATE, name);
  }
}

function isWithin(day: number, [first, last]: number[]): boolean {
  return first <= day && day <= last;
}

function bitOf(tab: number): number {
  return 1 << (tab - 1);
}

/** The highest bit makes the masked value negative, so it is only compared with 0. */
function has(word: number, tab: number): boolean {
  return (word & bitOf(tab)) !== 0;
}
