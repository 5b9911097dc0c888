import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { ONE_BUTTON } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { friendsaddUI, strangerRowUI } from '../../layouts/modules/friendsUI/friendsaddUI';
import { FriendOperation, Rqst11404, Rqst11405, type StruckFriendInfo } from '../../protocol/friends';
import { nameWidth, WIDEST_NAME } from '../../protocol/nameWidth';
import { FriendsModel } from './FriendsModel';
import { FriendsProxy, Strangers } from './FriendsProxy';
import { showFriend } from './showFriend';

const TOO_LONG = 4;
const NO_NAME = 6;

const model = FriendsModel.instance;

/** Players to apply to: recommended ones, or the one with a name. */
export class FriendsAddMediator extends screen(friendsaddUI) {
  private readonly _rows = rows(
    this.view.list_xx,
    rowOf(strangerRowUI, (row, stranger: StruckFriendInfo) => {
      showFriend(row, stranger);
      this.onTap(row.btn_sq, this.onApplyHandler, stranger.playerid);
    }),
  );

  protected override subscribe() {
    const { ti_sr, btn_ss } = this.view;
    this.hear(EventEnum.ADD_FRIEND, this.flushData);
    this.onTap(btn_ss, this.onFetchHandler);
    ti_sr.listen('confirm', this, this.onFetchHandler).listen('focus', this, this.onFocusHandler);
    new Rqst11404().send();
  }

  override flushData(list: number) {
    if (list === Strangers.RECOMMENDED) this._rows.array = model.RecommendLists;
    if (list === Strangers.FOUND) this._rows.array = model.fetchLists;
  }

  private onFocusHandler() {
    this.view.ti_sr.text = '';
  }

  private onFetchHandler() {
    const name = this.view.ti_sr.text;
    if (this.isLegal(name)) new Rqst11405(name).send();
  }

  private onApplyHandler(playerId: number) {
    FriendsProxy.instance.operate(FriendOperation.APPLY, playerId);
  }

  /** Tells the player what is wrong with a name. */
  private isLegal(name: string): boolean {
    const isEmpty = !name || name === this.view.ti_sr.prompt;
    if (!isEmpty && nameWidth(name) <= WIDEST_NAME) return true;
    TipManager.showAlert(LanguageManager.getLang(isEmpty ? NO_NAME : TOO_LONG), ONE_BUTTON);
    return false;
  }
}
