/*
 * Gives the shared carnival page a day's gifts as HappySevenModel filters them for the channel,
 * with the claim request and the way to a top-up.
 */
import type { HappySevenWelfareVo } from '../../../config/carnival';
import { ChannelFlags } from '../../../core/host/ChannelFlags';
import { UIManager } from '../../../core/screens/UIManager';
import { GoalState, Rqst14324 } from '../../../protocol/carnival';
import { askToTopUp, topUpTips } from '../../vip/askToTopUp';
import { CarnivalPage } from './CarnivalPage';
import { HappySevenModel } from './HappySevenModel';

/** A day's gifts: the free one, and those for topping up. */
export class HappySevenWelfareMediator extends CarnivalPage<HappySevenWelfareVo> {
  protected rowsOf(day: number) {
    return HappySevenModel.instance.getWelfareDatasByDay(day);
  }

  /**
   * READY counts here as well as CLAIMED, while the challenges count CLAIMED alone.
   */
  protected isDone({ state }: HappySevenWelfareVo) {
    return state !== GoalState.NOT_YET;
  }

  protected claim({ day, num }: HappySevenWelfareVo) {
    return new Rqst14324(day, num, 0);
  }

  /**
   * Without a positive partid, even the isH5WanBa channel gets the top-up prompt.
   */
  protected goTo({ partid, mod }: HappySevenWelfareVo) {
    if (ChannelFlags.isH5WanBa && partid > 0) UIManager.open(mod);
    else askToTopUp(topUpTips.NEEDS_TOP_UP);
  }
}
