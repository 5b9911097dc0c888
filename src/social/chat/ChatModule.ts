import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { Handler } from '../../engine/Handler';
import { chatUIUI } from '../../layouts/modules/chatUI/chatUIUI';
import { Channel } from '../../protocol/chat';
import { ChatBaseMediator } from './ChatBaseMediator';
import { ChatModel } from './ChatModel';
import { ChatNoticeMediator } from './ChatNoticeMediator';
import { ChatPrivateMediator } from './ChatPrivateMediator';
import { ChatTipPanelMediator } from './ChatTipPanelMediator';

const model = ChatModel.instance;

/** The chat: four channels that share one page, and the notices. A tab's channel is its index + 1. */
export class ChatModule extends screen(chatUIUI) {
  override showBg = true;
  private _channel: ChatBaseMediator | undefined;
  private _partners: ChatPrivateMediator | undefined;
  private _notices: ChatNoticeMediator | undefined;

  constructor() {
    super();
    ChatTipPanelMediator.instance.setView(this.view.box_cz, this.view.btn_ej);
    this.view.tab_btn.selectHandler = Handler.create(this, this._turn);
  }

  /** Enters the tab anew when it is the chosen one: the private tab may have another partner. */
  override jump(page: number) {
    const { tab_btn } = this.view;
    this.show();
    if (tab_btn.selectedIndex === page) this._turn(page);
    else tab_btn.selectedIndex = page;
  }

  protected override subscribe() {
    this.hear(EventEnum.REDDOT_UPDATE, this._drawDots);
    this.view.tab_btn.selectedIndex = Channel.NOTICES - 1;
  }

  protected override unSubscribe() {
    this.view.tab_btn.selectedIndex = -1;
  }

  private _turn(index: number) {
    // The channel's page must still know which channel it leaves.
    for (const page of [this._channel, this._partners, this._notices]) page?.hide();
    ChatTipPanelMediator.instance.hide();
    model.currentChannel = index + 1;
    if (index < 0) return;
    model.hearPrivate();
    this._drawDots();
    if (model.currentChannel === Channel.NOTICES) {
      this._notices ??= new ChatNoticeMediator(this.view);
      return this._notices.show();
    }
    this._channel ??= new ChatBaseMediator(this.view);
    this._channel.jump(index);
    if (model.currentChannel !== Channel.PRIVATE || model.privateChatId) return;
    this._partners ??= new ChatPrivateMediator(this.view);
    this._partners.show();
  }

  /** What arrives in the channel that is being read is no news, unless another private partner says it. */
  private _drawDots() {
    const user = UserModel.instance;
    const hasNews = (channel: number) => user.getReddotStatusBySub(this.name, channel);
    const isRead = model.currentChannel !== Channel.PRIVATE || !model.hasUnheard;
    if (isRead && hasNews(model.currentChannel)) user.updateReddotStatus(this.name, model.currentChannel, 0);
    for (const [index, tab] of this.view.tab_btn.items.entries()) showDot(tab, hasNews(index + 1));
  }
}
