import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { friendslogUI, logActions, logRowUI } from '../../layouts/modules/friendsUI/friendslogUI';
import {
  FriendsDot,
  GiftCode,
  LogOrder,
  LogType,
  Rqst11402,
  Rqst11409,
  type StruckFellowSend,
} from '../../protocol/friends';
import { FriendsModel } from './FriendsModel';
import { showCard } from './showFriend';

const model = FriendsModel.instance;

function actionOf({ type, code }: StruckFellowSend): string {
  if (type !== LogType.GIFT) return logActions.replay;
  return code === GiftCode.GIVEN ? logActions.giveAgain : logActions.giveBack;
}

/** The gifts and spars of late: a gift can be returned, a spar watched again. */
export class FriendsLogMediator extends screen(friendslogUI) {
  private readonly _rows = rows(
    this.view.list_xx,
    rowOf(logRowUI, (row, entry: StruckFellowSend) => {
      showCard(row, entry.playerName, entry);
      row.lb_nr.text = model.logLine(entry);
      row.btn_sq.label = actionOf(entry);
      this.onTap(row.btn_sq, this.onSendHandler, entry);
    }),
  );

  protected override subscribe() {
    this.hear(EventEnum.FRIEND_LOG_UPDATE, this.flushData);
    this.onTap(this.view.btn_qkrz, this.onClearHandler);
    this.keepAsking(this._fetch);
    // A gift that was just given makes an entry.
    this.hear(EventEnum.UPDATE_FRIEND_INFO, this._fetch);
    this.hear(EventEnum.REDDOT_UPDATE, this._dotsChanged);
  }

  override flushData() {
    this._rows.array = model.logLists;
    this.view.lb_num.text = `${model.logLists.length}/${model.friendsConfigVo.log_limit}`;
  }

  private _fetch() {
    new Rqst11402(LogOrder.FETCH).send();
    UserModel.instance.updateReddotStatus(UIEnum.FRIENDS, FriendsDot.LOG, 0);
  }

  /** The server announces a new entry only by the dot. */
  private _dotsChanged() {
    if (UserModel.instance.getReddotStatusBySub(UIEnum.FRIENDS, FriendsDot.LOG)) this._fetch();
  }

  private onSendHandler({ type, playerid, time }: StruckFellowSend) {
    if (type === LogType.GIFT) MessageManager.event(EventEnum.FRIEND_GIVE_TIP, playerid);
    else new Rqst11409(playerid, time).send();
  }

  private onClearHandler() {
    if (model.logLists.length) new Rqst11402(LogOrder.CLEAR).send();
  }
}
