import { UserModel } from '../../account/player/UserModel';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import {
  EVERYBODY,
  FriendOperation,
  FriendsDot,
  Rqst11401,
  Rqst11403,
  Rspd11400,
  Rspd11401,
  Rspd11402,
  Rspd11403,
  Rspd11404,
  Rspd11405,
} from '../../protocol/friends';
import { FriendsModel } from './FriendsModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** One of the `Strangers` lists is new. */
    ADD_FRIEND: [list: number];
    /** Asks for the gift's pop-up: for a friend, or for `EVERYBODY`. */
    FRIEND_GIVE_TIP: [playerId: number];
  }
}

/** The lists of those who aren't friends yet. */
export const Strangers = { RECOMMENDED: 1, APPLICANTS: 2, FOUND: 3 } as const;

const model = FriendsModel.instance;

/** Hears the lists of friends, and what came of the player's operations on them. */
export class FriendsProxy extends ProxyBase {
  static readonly instance = new FriendsProxy();

  init() {
    ClientSocket.addRspd(Rspd11400, this, this.onRspd11400);
    ClientSocket.addRspd(Rspd11401, this, this.onRspd11401);
    ClientSocket.addRspd(Rspd11402, this, this.onRspd11402);
    ClientSocket.addRspd(Rspd11403, this, this.onRspd11403);
    ClientSocket.addRspd(Rspd11404, this, this.onRspd11404);
    ClientSocket.addRspd(Rspd11405, this, this.onRspd11405);
  }

  /** `operation`: a `FriendOperation`. */
  operate(operation: number, playerId: number = EVERYBODY) {
    new Rqst11403(playerId, operation).send();
  }

  onRspd11400({ friendLists }: Rspd11400) {
    model.friendInfos = friendLists;
    this.sendNotification(EventEnum.UPDATE_FRIEND_INFO);
  }

  onRspd11401({ applyFriendLists }: Rspd11401) {
    model.applyFriendLists = applyFriendLists;
    this._applicantsChanged();
  }

  onRspd11402({ logLists }: Rspd11402) {
    model.updateLogList(logLists);
    this.sendNotification(EventEnum.FRIEND_LOG_UPDATE);
  }

  onRspd11403({ type, playerId }: Rspd11403) {
    if (type === FriendOperation.DELETE) model.updateFellow(playerId);
    if (type <= FriendOperation.APPLY) return this.sendNotification(EventEnum.UPDATE_FRIEND_INFO);
    if (type >= FriendOperation.ACCEPT_ALL) return new Rqst11401().send();
    model.updateApplyFellow(playerId);
    this._applicantsChanged();
  }

  onRspd11404({ recommendLists }: Rspd11404) {
    model.RecommendLists = recommendLists;
    this.sendNotification(EventEnum.ADD_FRIEND, Strangers.RECOMMENDED);
  }

  onRspd11405({ friendList }: Rspd11405) {
    model.fetchLists = friendList;
    if (!friendList.length) TipManager.install.showTip(sharedTips.NOBODY_FOUND);
    this.sendNotification(EventEnum.ADD_FRIEND, Strangers.FOUND);
  }

  private _applicantsChanged() {
    const hasSome = model.applyFriendLists.length > 0;
    UserModel.instance.updateReddotStatus(UIEnum.FRIENDS, FriendsDot.APPLICATIONS, Number(hasSome));
    this.sendNotification(EventEnum.ADD_FRIEND, Strangers.APPLICANTS);
  }
}
