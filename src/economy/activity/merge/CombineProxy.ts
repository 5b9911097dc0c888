/*
 * Listens for four replies about the merge event and passes them on as notifications for the
 * pages. Info and ranking go out as they came; a list of rewards also sets the red dot of its tab,
 * and the answer to a claim leads to a new request for that list. Pages send their claims through
 * claim, and init has to run before replies can reach the handlers.
 */
import { UserModel } from '../../../account/player/UserModel';
import { EventEnum } from '../../../core/EventEnum';
import { ClientSocket } from '../../../core/net/ClientSocket';
import { ProxyBase } from '../../../core/net/ProxyBase';
import { UIEnum } from '../../../core/screens/UIEnum';
import { GoalState } from '../../../protocol/carnival';
import { Rqst14333, Rqst14334, Rspd14332, Rspd14333, Rspd14334, Rspd14335 } from '../../../protocol/merge';
import { ComBineModel } from './ComBineModel';

declare module '../../../core/EventEnum' {
  interface EventArgs {
    COMBINE_INFO: [Rspd14332];
    COMBINE_BUY_INFO: [Rspd14333];
    COMBINE_BUY_RESULT: [claim: { activtyid: number }];
    COMBINE_RANK: [Rspd14335];
    COMBINE_TIME: [end: number];
    COMBINE_MONEY: [yuan: number];
  }
}

/** Turns the replies of the merge event into events for its window and pages. */
export class CombineProxy extends ProxyBase {
  static readonly instance = new CombineProxy();

  /** The tab of the last claim, whose reply doesn't name it. */
  private _claimed = 0;

  init() {
    ClientSocket.addRspd(Rspd14332, this, this.onRspd14332);
    ClientSocket.addRspd(Rspd14333, this, this.onRspd14333);
    ClientSocket.addRspd(Rspd14334, this, this.onRspd14334);
    ClientSocket.addRspd(Rspd14335, this, this.onRspd14335);
  }

  claim(tab: number, row: number) {
    // Kept before the request goes out, because onRspd14334 reads it both for the new list and for
    // its event.
    this._claimed = tab;
    new Rqst14334(tab, row).send();
  }

  onRspd14332(rspd: Rspd14332) {
    this.sendNotification(EventEnum.COMBINE_INFO, rspd);
  }

  onRspd14333(rspd: Rspd14333) {
    const isDue = rspd.list.some(({ state }) => state === GoalState.READY);
    // One row that is ready is enough for the dot, and Number makes it 1 or 0. This runs for every
    // list that arrives, also for a tab other than the current one.
    UserModel.instance.updateReddotStatus(UIEnum.COMBINE, rspd.activtyid, Number(isDue));
    // A list for another tab still sets its dot above, but leaves the window's end time and money
    // alone.
    if (rspd.activtyid === ComBineModel.instance._combineId) this._tellWindow(rspd);
    this.sendNotification(EventEnum.COMBINE_BUY_INFO, rspd);
  }

  /** The dot needs to know what is left, also when the page is closed by then. */
  onRspd14334() {
    new Rqst14333(this._claimed).send();
    this.sendNotification(EventEnum.COMBINE_BUY_RESULT, { activtyid: this._claimed });
  }

  onRspd14335(rspd: Rspd14335) {
    this.sendNotification(EventEnum.COMBINE_RANK, rspd);
    this._tellWindow(rspd);
  }

  private _tellWindow({ endtime, money }: Rspd14333 | Rspd14335) {
    this.sendNotification(EventEnum.COMBINE_TIME, endtime);
    this.sendNotification(EventEnum.COMBINE_MONEY, money);
  }
}
