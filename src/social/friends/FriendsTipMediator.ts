import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { PopMenu } from '../../core/screens/PopMenu';
import type { Control } from '../../engine/controls/Control';
import type { Tab } from '../../engine/controls/Tab';
import { FriendOperation, Rqst11407, type StruckFriendInfo } from '../../protocol/friends';
import { ChatProxy } from '../chat/ChatProxy';
import { FriendsProxy } from './FriendsProxy';

/** What can be done with a friend: see the lineup, spar, give the gift, talk, part. */
export class FriendsTipMediator extends PopMenu<StruckFriendInfo> {
  constructor(box: Control, entries: Tab) {
    super(box, entries, [
      ({ playerid }) => ChatProxy.instance.viewLineup(playerid),
      ({ playerid }) => new Rqst11407(playerid).send(),
      ({ playerid }) => MessageManager.event(EventEnum.FRIEND_GIVE_TIP, playerid),
      ({ playerid, nickname }) => ChatProxy.instance.openPrivateChat(playerid, nickname),
      ({ playerid }) => FriendsProxy.instance.operate(FriendOperation.DELETE, playerid),
    ]);
  }
}
