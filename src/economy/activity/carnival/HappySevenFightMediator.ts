/*
 * Gives the shared carnival page a day's challenges from HappySevenModel, the claim request built
 * from a row's day and num, and the module that a row leads to.
 */
import type { HappySevenChallengeVo } from '../../../config/carnival';
import { UIManager } from '../../../core/screens/UIManager';
import { GoalState, Rqst14325 } from '../../../protocol/carnival';
import { CarnivalPage } from './CarnivalPage';
import { HappySevenModel } from './HappySevenModel';

/** A day's goals. */
export class HappySevenFightMediator extends CarnivalPage<HappySevenChallengeVo> {
  protected rowsOf(day: number) {
    return HappySevenModel.instance.getChallengeDatasByDay(day);
  }

  /**
   * A row that is READY is not done yet; CLAIMED alone counts.
   */
  protected isDone({ state }: HappySevenChallengeVo) {
    return state === GoalState.CLAIMED;
  }

  protected claim({ day, num }: HappySevenChallengeVo) {
    return new Rqst14325(day, num);
  }

  protected goTo({ module }: HappySevenChallengeVo) {
    UIManager.open(module);
  }
}
