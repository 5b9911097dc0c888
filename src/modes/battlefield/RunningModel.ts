import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import { OpenState } from '../../config/activities';
import { RunningBossVo, RunningConfigVo } from '../../config/battlefield';
import { LoginFont } from '../../core/data/LoginFont';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { ActivityModel } from '../../economy/activity/ActivityModel';
import type { TimedActivity } from '../../economy/activity/TimedActivity';
import { type Rspd14601, type Rspd14608, type Rspd14618, WIDEST_LINE } from '../../protocol/battlefield';
import { nameWidth } from '../../protocol/nameWidth';

/** The activities of the day's two openings. */
const OPENINGS = { FIRST: 14, SECOND: 15 };
const KEPT_LINES = 50;

/** The player's visit to the battlefield, as the servers have told it. */
export class RunningModel {
  static readonly instance = renewed(new RunningModel());

  /** On a map of the battle server, also during its fights. */
  running = false;
  /** From the game server's leave to enter until the map has come. */
  isEntering = false;
  info: Rspd14601 | undefined;
  /** When the income ends, in seconds of the server's clock. */
  overTime = 0;
  /** When each boss is back, by the server's clock. One that stands was back before. */
  readonly bossList = new Map<number, number>();
  /** The newest first. */
  chatList: Rspd14608[] = [];
  /** The dice that the next duel waits for. */
  firstHand: Pick<Rspd14618, 'num' | 'num2' | 'name'> | undefined;

  get configVo(): RunningConfigVo {
    return Tables.one(RunningConfigVo);
  }

  get bossVos(): ReadonlyMap<number, RunningBossVo> {
    return Tables.byId(RunningBossVo);
  }

  /** The bosses of the player's war zone. */
  getBossArr(): readonly RunningBossVo[] {
    return Tables.group(RunningBossVo, 'area').get(this.info?.area ?? 1) ?? [];
  }

  /** The player's bracket; -1 for none. */
  get dan(): number {
    return this.configVo.danOf(UserModel.instance.level);
  }

  get activityVo(): TimedActivity | undefined {
    const { activityDatas } = ActivityModel.instance;
    const first = activityDatas.get(OPENINGS.FIRST);
    return first?.openState === OpenState.OVER ? activityDatas.get(OPENINGS.SECOND) : first;
  }

  get costBuyCount(): number {
    return this.configVo.getAttackCost(this.info?.buy_count ?? 0);
  }

  /** Whether a line may be sent; the player is told when it is too long. */
  isLegal(text: string): boolean {
    const width = nameWidth(text.trim());
    if (width > WIDEST_LINE) TipManager.install.showPrompt(LoginFont.creatfail4);
    return width > 0 && width <= WIDEST_LINE;
  }

  addLine(line: Rspd14608) {
    this.chatList = [line, ...this.chatList].slice(0, KEPT_LINES);
  }

  /** Seconds until a boss is back; 0 while it stands. */
  secondsToBoss(id: number): number {
    return Math.max(0, (this.bossList.get(id) ?? 0) - GameConfig.severTime);
  }
}
