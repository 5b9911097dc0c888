import { renewed } from '../../account/player/renewed';
import { FightsoulConfigVo, FightsoulRewardVo, isSettling, SoulReward } from '../../config/fightSoul';
import { sharedTips } from '../../config/sharedTips';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import type { Rspd14400, StruckFigthSoulEnemy } from '../../protocol/fightSoul';
import type { StruckReward } from '../../protocol/records';

export const soulTips = {
  BEATEN: 214,
  COOLING: 218,
  FULL: 230,
  ASK_REFRESH: 241,
  ASK_BUY: 242,
};

const rewardsOf = (kind: number) => Tables.group(FightsoulRewardVo, 'type').get(kind) ?? [];

/** The fight-soul hall as the server last told it, and its tables. */
export class FightSoulModel {
  static readonly install = renewed(new FightSoulModel());

  rspd: Rspd14400 | undefined;

  get configVos(): FightsoulConfigVo {
    return Tables.one(FightsoulConfigVo);
  }

  /** The rewards of the ranking, by rising place; of two for one place the later counts. */
  get rewardVos(): FightsoulRewardVo[] {
    const byPlace = new Map(rewardsOf(SoulReward.RANK).map((one) => [one.condition, one]));
    return [...byPlace.values()].sort((a, b) => a.condition - b.condition);
  }

  /** The rewards of the dans, from the first on. */
  get stepRewardArr(): readonly FightsoulRewardVo[] {
    return rewardsOf(SoulReward.DAN);
  }

  get winReward(): StruckReward[] {
    return this.configVos.streakReward(this.rspd?.win ?? 0);
  }

  /** Whether a fight that left this many wins in a row has opened a box. Then the count is kept, for `winReward`. */
  reachBox(win: number): boolean {
    if (!this.rspd || win <= this.rspd.win || win % 2) return false;
    this.rspd.win = win;
    return true;
  }

  /** The tip that says why an opponent can't be challenged now; nothing when they can. */
  whyNot({ state }: Pick<StruckFigthSoulEnemy, 'state'>, now = GameConfig.severTime): number | undefined {
    if (state) return soulTips.BEATEN;
    if (isSettling(now)) return sharedTips.CLOSED;
    return this.rspd?.count ? undefined : sharedTips.NO_CHALLENGE_LEFT;
  }
}
