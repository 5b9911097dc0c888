import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { friendRowUI, friendsmainUIUI } from '../../layouts/modules/friendsUI/friendsmainUIUI';
import { EVERYBODY, Rqst11400, type StruckFriendInfo } from '../../protocol/friends';
import { FriendsModel } from './FriendsModel';
import { FriendsTipMediator } from './FriendsTipMediator';
import { showFriend } from './showFriend';

const NO_FRIENDS = 7;

const model = FriendsModel.instance;

/** The player's friends, each with a menu, and the gift to all. */
export class FriendsInfoMediator extends screen(friendsmainUIUI) {
  private readonly _menu = new FriendsTipMediator(this.view.box_cz, this.view.btn_sjyl);
  private readonly _rows = rows(
    this.view.list_xx,
    rowOf(friendRowUI, (row, friend: StruckFriendInfo) => {
      showFriend(row, friend);
      row.img_ys.visible = friend.is_send > 0;
      this.onTap(row.btn_gd, () => this._menu.swap(row.btn_gd, friend));
    }),
  );

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_FRIEND_INFO, this.flushData);
    this.onTap(this.view.btn_yjsl, this.onSendHandler);
    this.restAtFirst(this.view.btn_yjsl);
    this.keepAsking(() => new Rqst11400().send());
  }

  protected override unSubscribe() {
    this._menu.hide();
  }

  override flushData() {
    this._rows.array = model.friendInfos ?? [];
    this.view.lb_num.text = `${this._rows.length}/${model.friendsConfigVo.fellow_limit}`;
  }

  private onSendHandler() {
    if (!model.friendInfos?.length) TipManager.install.showTip(NO_FRIENDS);
    else if (!model.ungifted) TipManager.install.showTip(sharedTips.GIFTS_USED_UP);
    else MessageManager.event(EventEnum.FRIEND_GIVE_TIP, EVERYBODY);
  }
}
