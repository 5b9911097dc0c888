import type { CombineConfigVo } from '../../../config/merge';
import { MergeRewardPage } from './MergeRewardPage';

/** Rewards for the power that is gained during the merge event. */
export class OnePowerMediator extends MergeRewardPage {
  protected override threshold({ all_money }: CombineConfigVo) {
    return all_money;
  }

  protected override isPast() {
    return false;
  }
}
