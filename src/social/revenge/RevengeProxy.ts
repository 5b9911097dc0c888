import { BattleModel } from '../../battle/BattleModel';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { Turns } from '../../core/net/Turns';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import {
  RevengeList,
  Rqst13200,
  Rqst13201,
  Rqst13203,
  Rspd13200,
  Rspd13201,
  Rspd13202,
  Rspd13203,
  Rspd13205,
  type StruckRevengeInfo,
} from '../../protocol/revenge';
import { challengesLeft, RevengeModel } from './RevengeModel';

const model = RevengeModel.instance;

/** Speaks of revenge with the server, from the first opening of its screen on. */
export class RevengeProxy {
  static readonly instance = new RevengeProxy();

  /** The list that was asked for last. */
  private _list: number = RevengeList.REVENGE;
  /** The other one, when it was asked for before that came: a reply doesn't say which it brings. */
  private _next?: number;

  init() {
    ClientSocket.addRspd(Rspd13200, this, this.onRspd13200);
    ClientSocket.addRspd(Rspd13201, this, this.onRspd13201);
    ClientSocket.addRspd(Rspd13202, this, this.onRspd13202);
    ClientSocket.addRspd(Rspd13203, this, this.onRspd13203);
    ClientSocket.addRspd(Rspd13205, this, this.onRspd13205);
  }

  /** `list`: a `RevengeList`. */
  ask(list: number) {
    if (list !== this._list && Turns.isUnderWay(Rqst13200)) {
      this._next = list;
      return;
    }
    this._list = list;
    new Rqst13200(list).send();
  }

  /** `order`: a `NemesisOrder`. */
  mark(order: number, { playerId }: StruckRevengeInfo) {
    new Rqst13201(order, playerId).send();
  }

  challenge(list: number, foe: StruckRevengeInfo) {
    if (challengesLeft(foe)) new Rqst13203(foe.playerId, list).send();
    else TipManager.install.showTip(sharedTips.NO_CHALLENGE_LEFT);
  }

  onRspd13200(rspd: Rspd13200) {
    model.updateRevengeList(rspd, this._list);
    MessageManager.event(EventEnum.UPDATE_REVENGE_INFO);
    MessageManager.event(EventEnum.UPDATE_REVENGE_CASE_REWARD);
    const next = this._next;
    this._next = undefined;
    if (next) this.ask(next);
  }

  onRspd13201(rspd: Rspd13201) {
    model.updateRevengeState(rspd);
    MessageManager.event(EventEnum.UPDATE_REVENGE_STATE);
  }

  onRspd13202(rspd: Rspd13202) {
    model.updateStock(rspd);
    if (rspd.rewards.length) UIManager.flushdata(UIEnum.GAINREWARD, [rspd.rewards]);
    MessageManager.event(EventEnum.UPDATE_REVENGE_CASE_REWARD);
  }

  onRspd13203({ goods }: Rspd13203) {
    BattleModel.install.reward = goods;
    MessageManager.event(EventEnum.UPDATE_REVENGE_STATE);
    MessageManager.event(EventEnum.UPDATE_REVENGE_INFO);
  }

  /** The list that was paid for doesn't come by itself. */
  onRspd13205() {
    this.ask(RevengeList.REVENGE);
  }
}
