import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { TabPages } from '../../core/screens/TabPages';
import { friendspublicUI } from '../../layouts/modules/friendsUI/friendspublicUI';
import { FriendsDot } from '../../protocol/friends';
import { FriendsAddMediator } from './FriendsAddMediator';
import { FriendsApplyMediator } from './FriendsApplyMediator';
import { FriendsGiveTipMediator } from './FriendsGiveTipMediator';
import { FriendsInfoMediator } from './FriendsInfoMediator';
import { FriendsLogMediator } from './FriendsLogMediator';

/** The friends, the search for more, their applications and the log. */
export class FriendsModule extends screen(friendspublicUI) {
  override showBg = true;
  private readonly _pages = new TabPages(this, this.view.tab_btn, [
    FriendsInfoMediator,
    FriendsAddMediator,
    FriendsApplyMediator,
    FriendsLogMediator,
  ]);

  override jump(page: number) {
    this._pages.open(page);
  }

  protected override subscribe() {
    this.hear(EventEnum.FRIEND_GIVE_TIP, this._offerGift);
    this.hear(EventEnum.REDDOT_UPDATE, this._drawDots);
    this._drawDots();
  }

  private _offerGift(playerId: number) {
    this.child(FriendsGiveTipMediator).flushData(playerId);
  }

  private _drawDots() {
    for (const tab of Object.values(FriendsDot))
      showDot(this.view.tab_btn.items[tab - 1], UserModel.instance.getReddotStatusBySub(this.name, tab));
  }
}
