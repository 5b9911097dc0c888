import { UserModel } from '../account/player/UserModel';
import { PlotConfigVo } from '../config/battle';
import { RechargeVipVo } from '../config/recharge';
import { Tables } from '../core/data/Tables';
import { suspense } from '../core/prompts/suspense';
import { storage } from '../engine/browser/storage';
import { time } from '../engine/time/time';
import {
  BattleResult,
  Rspd10200,
  type StruckBattle_Att,
  type StruckBattle_Def,
  type StruckBattleArrayInfo,
} from '../protocol/battle';
import type { StruckReward } from '../protocol/records';

declare module '../core/EventEnum' {
  interface EventArgs {
    /** A fighter is to be put on the field. */
    ADD_GENNERAL: [fighter: Fighter];
    /** A blow has reached one of its targets. */
    GENNERAL_BUFF: [target: StruckBattle_Def, skill: number, attacker: Fighter | undefined];
  }
}

/** A fighter of the report, with what the client adds to it. */
export interface Fighter extends StruckBattleArrayInfo {
  /** The half cell on which it stands. */
  x?: number;
  y?: number;
  /** It joins a fight that is under way. */
  aloneAdd?: boolean;
  /** Life in points: only in the story, whose damage the client works out. */
  life?: number;
  life_max?: number;
}

/** A step of the report. Only the story has steps in which somebody joins or speaks. */
export interface BattleStep extends StruckBattle_Att {
  addGeneral?: Fighter;
  dialogue?: string;
}

/**
 * The course of a fight: both sides stand (`intro`) and wait for files or dice (`ready`), the steps are `playing` and
 * `over`; the player has `left` for the result, is back in the scene, and there may be something to celebrate.
 */
type Phase = 'none' | 'intro' | 'ready' | 'playing' | 'over' | 'left' | 'celebration';

/** Pixels of the field's grid. */
export const HALF_CELL = 25;

const SPEEDS = [1, 2, 4];
/** Above this VIP level all speeds are open; below it the level's privilege may open the second. */
const FAST_VIP = 6;
const FASTER_BATTLES = [1, 3];

/** The fight that is being played, and how the player likes to watch. */
export class BattleModel {
  static readonly install = new BattleModel();

  /** The home of every position: column and row in half cells. */
  readonly pos: readonly (readonly [x: number, y: number])[] = [
    [7, 7],
    [9, 21],
    [9, 31],
    [9, 41],
    [4, 18],
    [4, 28],
    [4, 38],
    [20, 21],
    [20, 31],
    [20, 41],
    [25, 18],
    [25, 28],
    [25, 38],
    [22, 7],
  ];

  /** Its steps are taken off as they are played. */
  rspd = new Rspd10200();
  curBattleInfo: BattleStep | undefined;
  /** What the fight has brought, until the win screen shows it. */
  reward: StruckReward[] = [];
  /** The skill whose effect is starting. */
  curSkillId = 0;
  private _phase: Phase = 'none';

  /** While the operators' motion bench is shown: the delay of its blows and the length of its attacks. */
  battleTest = false;
  battleDelayTime = 0;
  actData: { ztime?: number } | undefined;

  /** An effect and a motion that an operator tries out in place of every skill's own, and the story in place of every report. */
  readonly tried: { magic?: string; act?: string; plot?: boolean; attack?: boolean } = {};

  get phase(): Phase {
    return this._phase;
  }

  /** No step is taken but while it is `playing`, and news waits until it is `none`. */
  set phase(phase: Phase) {
    this._phase = phase;
    suspense.inFight = phase !== 'none';
  }

  get isStory(): boolean {
    return this.rspd.result === BattleResult.STORY;
  }

  get plotConfig(): PlotConfigVo {
    return Tables.one(PlotConfigVo);
  }

  /** 1, 2 or 4: figures move this many times as fast, effects and numbers don't. */
  get playSpeed(): number {
    return time.battleSpeed;
  }

  set playSpeed(value: number) {
    time.battleSpeed = SPEEDS.includes(value) ? value : 1;
  }

  /** Which speeds the player may choose: 0 only the first, 1 also the second, 2 all. */
  get isAddSpeed(): number {
    const vip = UserModel.instance.userData?.vip ?? 0;
    if (vip > FAST_VIP) return 2;
    return FASTER_BATTLES.includes(Tables.byId(RechargeVipVo).get(vip)?.privilege ?? 0) ? 1 : 0;
  }

  /** Takes the speed that the role chose last on this device. */
  recallSpeed() {
    this.playSpeed = Number(storage.get(speedKey()));
  }

  chooseSpeed(speed: number) {
    this.playSpeed = speed;
    storage.set(speedKey(), String(this.playSpeed));
  }
}

const speedKey = () => `access${UserModel.instance.userData?.playerid}`;
