import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { levelText } from '../../core/values/levelText';
import { layout } from '../../engine/build';
import { ink } from '../../layouts/kit/look';
import { chatprivateUIUI, partnerRowUI } from '../../layouts/modules/chatUI/chatprivateUIUI';
import { PartnerList, Rqst10302, type Rspd10302, type StruckPrivateChatList } from '../../protocol/chat';
import { showHead, showOnline, showVip } from '../showPerson';
import { openLink } from './ChatItemRender';
import { ChatModel } from './ChatModel';
import { ChatProxy } from './ChatProxy';
import { ChatTipPanelMediator } from './ChatTipPanelMediator';
import { onPaper } from './markup';

const NOTHING_SAID = 35;

const menu = ChatTipPanelMediator.instance;

class PartnerRow extends layout(partnerRowUI) {
  draw({ playerid, name, head, vip, lv, state, content, goods }: StruckPrivateChatList) {
    const { txt_nr } = this;
    showHead(this.img_head, head);
    showVip(this.img_vip, vip);
    showOnline(this.lb_zt, state);
    this.lb_name.text = name;
    this.lb_lv.text = levelText(lv);
    // Of a long line only the beginning is seen.
    txt_nr.overflow = 'hidden';
    txt_nr.innerHTML =
      onPaper(ChatModel.instance.tanslateChatContent(content, goods)) ||
      LanguageManager.getLang(NOTHING_SAID);
    txt_nr.color = content ? ink.body : ink.faint;
    txt_nr.listen('link', this, openLink);
    this.img_d1.listen('tap', menu, menu.swap, [this.img_d1, playerid]);
    this.btn_sl.listen('tap', ChatProxy.instance, ChatProxy.instance.openPrivateChat, [playerid, name]);
  }
}

/** The partners of private chats with their last lines. It stands in the channel's place while none is chosen. */
export class ChatPrivateMediator extends screen(chatprivateUIUI) {
  private readonly _rows = rows(this.view.list_lb, PartnerRow);
  private _asked: number = PartnerList.ALL;

  protected override subscribe() {
    const { view } = this;
    MessageManager.event(EventEnum.CHAT_PRIVATE_SHOW, false);
    this.hear(EventEnum.CHAT_PRIVATE_DATA, this.flushData);
    this.hear(EventEnum.CHAT_PRIVATE_INFO, this._renew);
    this.hear(EventEnum.UPDATE_FRIEND_INFO, this._renewFriends);
    this.onTap(view.lb_sllb, this._ask, PartnerList.ALL);
    this.onTap(view.lb_zjsl, this._ask, PartnerList.RECENT);
    this.onTap(view.lb_qkjl, this._ask, PartnerList.CLEAR);
    this._ask(PartnerList.ALL);
  }

  protected override unSubscribe() {
    MessageManager.event(EventEnum.CHAT_PRIVATE_SHOW, true);
  }

  override flushData({ type, list }: Rspd10302) {
    if (type === this._asked) this._rows.array = list;
  }

  private _ask(type: number) {
    const { selectBox1, selectBox2, selectBox3 } = this.view;
    for (const [index, mark] of [selectBox1, selectBox2, selectBox3].entries()) mark.visible = index === type;
    this._asked = type;
    this._rows.clear();
    new Rqst10302(type).send();
  }

  /** Somebody has spoken meanwhile. */
  private _renew() {
    if (this._asked === PartnerList.CLEAR) this._ask(PartnerList.RECENT);
    else new Rqst10302(this._asked).send();
  }

  /** The whole list also has the friends who have never spoken. */
  private _renewFriends() {
    if (this._asked === PartnerList.ALL) this._renew();
  }
}
