import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { CrossChatServer } from '../../core/net/CrossChatServer';
import { CrossChatSocket } from '../../core/net/CrossChatSocket';
import { CrossSocket } from '../../core/net/CrossSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { PacketBase } from '../../formats/PacketBase';
import { FashionModel } from '../../growth/fashion/FashionModel';
import {
  Channel,
  Rqst10300,
  Rqst10301,
  Rqst10303,
  Rqst10304,
  Rqst10306,
  Rqst10309,
  Rqst10310,
  Rqst10311,
  Rspd10300,
  Rspd10301,
  Rspd10302,
  Rspd10303,
  Rspd10304,
  Rspd10305,
  Rspd10306,
  Rspd10310,
  Rspd10311,
} from '../../protocol/chat';
import { Rspd10307, Rspd10308 } from '../../protocol/crossServer';
import type { StruckMallList } from '../../protocol/records';
import { Scene } from '../../world/Scene';
import { ChatModel } from './ChatModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    CHAT_UPDATE: [channel: number];
    CHAT_PRIVATE_DATA: [partners: Rspd10302];
  }
}

const model = ChatModel.instance;
const ownId = () => UserModel.instance.userData?.playerid ?? 0;

/** Speaks with the game server and, for the world channel, with the chat server. */
export class ChatProxy extends ProxyBase {
  static readonly instance = new ChatProxy();

  init() {
    ClientSocket.addRspd(Rspd10300, this, this.onRspd10300);
    ClientSocket.addRspd(Rspd10301, this, this.onRspd10301);
    ClientSocket.addRspd(Rspd10302, this, this.onRspd10302);
    ClientSocket.addRspd(Rspd10303, this, this.onRspd10303);
    ClientSocket.addRspd(Rspd10304, this, this.onRspd10304);
    ClientSocket.addRspd(Rspd10305, this, this.onRspd10305);
    ClientSocket.addRspd(Rspd10306, this, this.onRspd10306);
    ClientSocket.addRspd(Rspd10307, this, this.onRspd10307);
    CrossChatSocket.addRspd(Rspd10308, this, this.onRspd10308);
    CrossChatSocket.addRspd(Rspd10310, this, this.onRspd10310);
    CrossChatSocket.addRspd(Rspd10311, this, this.onRspd10311);
    CrossSocket.addRspd(Rspd10305, this, this.onRspd10305);
  }

  sendCrossChat(request: PacketBase) {
    request.sendCrossChat();
  }

  /** The answer opens the preview. */
  viewLineup(playerId: number) {
    new Rqst10306(playerId).send();
  }

  /** Opens the private tab with a partner, or without one on the list of partners. */
  openPrivateChat(playerId = 0, name = '') {
    model.privateChatId = playerId;
    model.privateChatName = name;
    UIManager.jumpPage(UIEnum.CHAT, Channel.PRIVATE - 1);
  }

  /** The line shows when the server sends it back. */
  say(channel: number, content: string, links: StruckMallList[]) {
    if (channel === Channel.PRIVATE) return new Rqst10304(model.privateChatId, content, links).send();
    if (channel !== Channel.WORLD) return new Rqst10301(channel, content, links).send();
    const { nickname = '', vip = 0, sex = 1 } = UserModel.instance.userData ?? {};
    const head = FashionModel.instance.getRoleHeadById(Scene.my?.struck.skin || sex);
    this.sendCrossChat(new Rqst10311(ownId(), nickname, head, vip, content, links));
  }

  leaveWorld() {
    this.sendCrossChat(new Rqst10309(ownId()));
  }

  /** The player's legion has changed. Whoever reads its channel goes on in that of the new one. */
  changeGang() {
    model.forgetGang();
    UserModel.instance.updateReddotStatus(UIEnum.CHAT, Channel.GANG, 0);
    this.sendNotification(EventEnum.CHAT_UPDATE, Channel.GANG);
    if (model.currentChannel === Channel.GANG) new Rqst10300(Channel.GANG).send();
  }

  onRspd10300({ type, info }: Rspd10300) {
    model.initChatContent(type, info);
    this.sendNotification(EventEnum.CHAT_UPDATE, type);
  }

  onRspd10301({ type, info }: Rspd10301) {
    model.addChatContent(type, info);
    this.sendNotification(EventEnum.CHAT_UPDATE, type);
  }

  onRspd10302(rspd: Rspd10302) {
    this.sendNotification(EventEnum.CHAT_PRIVATE_DATA, rspd);
  }

  onRspd10303(rspd: Rspd10303) {
    model.showPrivateChat(rspd);
    this.sendNotification(EventEnum.CHAT_PRIVATE_INFO);
  }

  onRspd10304(rspd: Rspd10304) {
    model.addPrivateChat(rspd);
    // The server only knows what was read from what was asked for.
    const isHeard = model.isHearing(rspd.playerid) && rspd.info.some((line) => line.playerid !== ownId());
    if (isHeard && model.privateChatId) new Rqst10303(rspd.playerid).send();
    this.sendNotification(EventEnum.CHAT_PRIVATE_INFO);
  }

  onRspd10305(rspd: Rspd10305) {
    model.addSystemTip(rspd);
    this.sendNotification(EventEnum.CHAT_UPDATE_RADIO);
  }

  onRspd10306(rspd: Rspd10306) {
    model.previewInfo = rspd;
    if (ClientSocket.isAwaited(Rspd10306)) UIManager.show(UIEnum.PREVIEW);
  }

  onRspd10307({ ip, port, time, sign }: Rspd10307) {
    CrossChatServer.instance.connect(ip, port, time, sign);
  }

  /** A player who has turned to another tab meanwhile doesn't enter the channel. */
  onRspd10308() {
    if (model.currentChannel === Channel.WORLD) this.sendCrossChat(new Rqst10310(ownId()));
  }

  onRspd10310({ info }: Rspd10310) {
    model.initChatContent(Channel.WORLD, info);
    this.sendNotification(EventEnum.CHAT_UPDATE, Channel.WORLD);
  }

  onRspd10311({ chat_info }: Rspd10311) {
    model.addChatContent(Channel.WORLD, chat_info);
    this.sendNotification(EventEnum.CHAT_UPDATE, Channel.WORLD);
  }
}
