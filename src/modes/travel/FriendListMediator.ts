/*
 * Lets the player pick the friend who gets one jigsaw fragment. The opener hands the gift to
 * flushData, which keeps it and shows the list; opening asks for the friends, and the rows fill
 * when the update event comes. A tap on a row's button sends the gift and hides the list.
 */
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import type { LayoutOf } from '../../engine/build';
import { givelistUIUI, giveRowUI } from '../../layouts/modules/jigsawUI/jigsawUIUI';
import { Rqst11400, type StruckFriendInfo } from '../../protocol/friends';
import { Rqst14105 } from '../../protocol/travel';
import { FriendsModel } from '../../social/friends/FriendsModel';
import { showFriend } from '../../social/friends/showFriend';

/** A fragment to give, and how many of it the player has. */
export interface Gift {
  map: number;
  fragment: number;
  count: number;
}

const NOT_OWNED = 190;

/** The friends, of whom one gets a fragment. */
export class FriendListMediator extends screen(givelistUIUI) {
  private readonly _friends = rows(
    this.view.list_lb,
    rowOf(giveRowUI, (row, friend: StruckFriendInfo) => this.updateItem(row, friend)),
  );
  private _gift: Gift | undefined;

  override flushData(gift: Gift) {
    this._gift = gift;
    this.show();
  }

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_FRIEND_INFO, this.updateFriendsInfo);
    new Rqst11400().send();
  }

  private updateFriendsInfo() {
    // A friend list that is not there yet gives an empty list.
    this._friends.array = FriendsModel.instance.friendInfos ?? [];
  }

  private updateItem(row: LayoutOf<typeof giveRowUI>, friend: StruckFriendInfo) {
    showFriend({ ...row, img_vipd: row.img_vip }, friend);
    // Set after showFriend, so the image shows whatever that call left.
    row.img_vip.visible = true;
    this.onTap(row.btn_zs, this.onSendHandler, friend.playerid);
  }

  private onSendHandler(playerid: number) {
    // No gift and a count of 0 both stop here with a tip, and the list stays open.
    if (!this._gift?.count) return TipManager.install.showTip(NOT_OWNED);
    new Rqst14105(playerid, this._gift.map, this._gift.fragment).send();
    this.hide();
  }
}
