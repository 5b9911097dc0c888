import type { CombineConfigVo, CombineRewardVo } from '../../../config/merge';
import { MergeRewardPage } from './MergeRewardPage';

/** A gift for every day of the merge event on which the player tops up. The days keep their order. */
export class CombineReMediator extends MergeRewardPage {
  protected override threshold({ daily_money }: CombineConfigVo) {
    return daily_money;
  }

  protected override sorted(goals: CombineRewardVo[]) {
    return goals;
  }
}
