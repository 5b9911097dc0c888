import { PopMenu } from '../../core/screens/PopMenu';
import type { Control } from '../../engine/controls/Control';
import type { Tab } from '../../engine/controls/Tab';
import { FriendOperation } from '../../protocol/friends';
import { FriendsProxy } from '../friends/FriendsProxy';
import { ChatProxy } from './ChatProxy';

/** The menu at a head in the chat: see that player's lineup, or ask to be friends. */
export class ChatTipPanelMediator {
  static readonly instance = new ChatTipPanelMediator();

  private _menu: PopMenu<number> | undefined;

  setView(box: Control, entries: Tab) {
    this._menu = new PopMenu(box, entries, [
      (playerId) => ChatProxy.instance.viewLineup(playerId),
      (playerId) => FriendsProxy.instance.operate(FriendOperation.APPLY, playerId),
    ]);
    this._menu.staysOpen = true;
  }

  swap(head: Control, playerId: number) {
    this._menu?.swap(head, playerId);
  }

  hide() {
    this._menu?.hide();
  }
}
