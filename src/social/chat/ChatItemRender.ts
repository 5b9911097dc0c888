import { UserModel } from '../../account/player/UserModel';
import { layout } from '../../engine/build';
import { Box } from '../../engine/controls/Box';
import { GoodsTool } from '../../items/GoodsTool';
import { PAGE_WIDTH } from '../../layouts/kit/look';
import { BUBBLE, otherschatUIUI, ownchatUIUI } from '../../layouts/modules/chatUI/chatmainUIUI';
import { Channel, type StruckChatInfoData } from '../../protocol/chat';
import { showHeadOf, showVip } from '../showPerson';
import { ChatModel } from './ChatModel';
import { ChatTipPanelMediator } from './ChatTipPanelMediator';
import { readLink } from './markup';

const LEAST_HEIGHT = 104;

const model = ChatModel.instance;

/** Opens the tip of the thing that a link names. */
export const openLink = (address: string) => GoodsTool.showInfo(readLink(address));

class ChatSelfRender extends layout(ownchatUIUI) {}

class ChatOtherRender extends layout(otherschatUIUI) {
  /** Those who speak to the world may live on another server. */
  openMenu(playerId: number) {
    if (model.currentChannel !== Channel.WORLD && playerId > 0)
      ChatTipPanelMediator.instance.swap(this.img_d1, playerId);
  }
}

/** A line in its bubble: another's at the left, the player's own at the right. */
export class ChatItemRender extends Box {
  private _own: ChatSelfRender | undefined;
  private _other: ChatOtherRender | undefined;

  constructor() {
    super();
    this.size(PAGE_WIDTH, LEAST_HEIGHT);
  }

  draw(line: StruckChatInfoData) {
    const isOwn = line.playerid === UserModel.instance.userData?.playerid;
    const view = isOwn ? this._ownView() : this._otherView(line.playerid);
    for (const child of this.children) child.visible = child === view;
    showHeadOf(view.img_head, line.head);
    showVip(view.img_vip, line.vip);
    view.lb_name.text = line.name;
    view.txt_nr.innerHTML = model.tanslateChatContent(line.content, line.goods);
    view.txt_nr.listen('link', this, openLink);
    this._fitBubble(view, isOwn);
  }

  private _ownView() {
    this._own ??= this.addChild(new ChatSelfRender());
    return this._own;
  }

  private _otherView(playerId: number) {
    this._other ??= this.addChild(new ChatOtherRender());
    this._other.img_d1.listen('tap', this._other, this._other.openMenu, [playerId]);
    return this._other;
  }

  private _fitBubble(view: ChatSelfRender | ChatOtherRender, isOwn: boolean) {
    const { txt_nr, img_d2 } = view;
    const { side, across, tail, down, y, below } = BUBBLE;
    txt_nr.height = txt_nr.contextHeight;
    img_d2.size(Math.max(txt_nr.contextWidth, across) + 2 * across + tail, txt_nr.height + 2 * down + below);
    img_d2.x = isOwn ? PAGE_WIDTH - side - img_d2.width : side;
    txt_nr.pos(img_d2.x + across + (isOwn ? 0 : tail), y + down);
    view.height = Math.max(LEAST_HEIGHT, y + img_d2.height);
    this.height = view.height;
  }
}
