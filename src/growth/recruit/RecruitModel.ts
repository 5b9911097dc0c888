import type { StruckReward } from '../../protocol/records';

/** Where the queued heroes come from. The first three are the kinds of summons. */
export const ResultType = { NONE: 0, NORMAL: 1, SENIOR: 2, TEN: 3, TAVERN: 4, REWARD: 6 } as const;

export const ResultScreen = { NONE: 0, GRID: 1, HERO: 2, CARD: 3 } as const;

/** The heroes that have come and wait to be shown, by their record ids. */
export class RecruitModel {
  static readonly instance = new RecruitModel();

  type: number = ResultType.NONE;
  readonly tenGenerals: number[] = [];
  /** Shown one by one, the last first. */
  readonly normalGenerals: number[] = [];

  addGeneral(rewards: readonly Pick<StruckReward, 'id'>[], type: number) {
    this.type = type;
    this.normalGenerals.push(...rewards.map(({ id }) => id));
  }

  /** The screen that is next. */
  checkRecruit() {
    if (this.normalGenerals.length)
      return this.type === ResultType.TAVERN ? ResultScreen.CARD : ResultScreen.HERO;
    return this.tenGenerals.length ? ResultScreen.GRID : ResultScreen.NONE;
  }
}
