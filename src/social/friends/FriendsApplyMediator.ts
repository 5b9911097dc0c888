import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { applicantRowUI, friendsapplyUI } from '../../layouts/modules/friendsUI/friendsapplyUI';
import { EVERYBODY, FriendOperation, Rqst11401, type StruckFriendInfo } from '../../protocol/friends';
import { FriendsModel } from './FriendsModel';
import { FriendsProxy, Strangers } from './FriendsProxy';
import { showFriend } from './showFriend';

/** Those who want to be the player's friends. */
export class FriendsApplyMediator extends screen(friendsapplyUI) {
  private readonly _rows = rows(
    this.view.list_xx,
    rowOf(applicantRowUI, (row, applicant: StruckFriendInfo) => {
      showFriend(row, applicant);
      this.onTap(row.btn_ty, this._answer, FriendOperation.ACCEPT, applicant.playerid);
      this.onTap(row.btn_jj, this._answer, FriendOperation.REFUSE, applicant.playerid);
    }),
  );

  protected override subscribe() {
    this.hear(EventEnum.ADD_FRIEND, this.flushData);
    this.onTap(this.view.btn_qbty, this._answer, FriendOperation.ACCEPT_ALL, EVERYBODY);
    this.onTap(this.view.btn_qbjj, this._answer, FriendOperation.REFUSE_ALL, EVERYBODY);
    this.keepAsking(() => new Rqst11401().send());
  }

  override flushData(list: number) {
    if (list !== Strangers.APPLICANTS) return;
    const applicants = FriendsModel.instance.applyFriendLists;
    this._rows.array = applicants;
    this.view.lb_num.text = applicants.length;
  }

  private _answer(operation: number, playerId: number) {
    FriendsProxy.instance.operate(operation, playerId);
  }
}
