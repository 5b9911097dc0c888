import { CombineConfigVo, CombineRewardVo } from '../../../config/merge';
import { Tables } from '../../../core/data/Tables';

/** The tables of the merge event, and what its window tells its pages. */
export class ComBineModel {
  static readonly instance = new ComBineModel();

  /** The tab that is shown. */
  _combineId = 0;
  /** Yuan topped up during the event. */
  _money = 0;

  get combineConfig() {
    return Tables.byId(CombineConfigVo);
  }

  get combineReward() {
    return Tables.by(CombineRewardVo, 'id_1', 'id_2');
  }

  get combineRankReward() {
    return Tables.group(CombineRewardVo, 'id_1');
  }
}
