import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { CrossChatServer } from '../../core/net/CrossChatServer';
import { firstAnswers } from '../../core/net/firstAnswers';
import { rows, showEnd } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { StringUtils } from '../../core/values/StringUtils';
import { AfterWriting } from '../../engine/input/AfterWriting';
import { device } from '../../engine/input/device';
import { timer } from '../../engine/time/time';
import { GoodsModel } from '../../items/GoodsModel';
import { channelNotes, chatmainUIUI } from '../../layouts/modules/chatUI/chatmainUIUI';
import { Channel, Rqst10300, Rqst10303, Rqst10310 } from '../../protocol/chat';
import { ChatFaceMediator } from './ChatFaceMediator';
import { ChatItemRender } from './ChatItemRender';
import { ChatModel } from './ChatModel';
import { ChatProxy } from './ChatProxy';
import { ChatShowItemMediator } from './ChatShowItemMediator';
import { Draft } from './Draft';
import { faceCode } from './markup';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** False while the list of partners stands in the channel's place. */
    CHAT_PRIVATE_SHOW: [isSeen: boolean];
  }
}

const SEND = 313;
/** Milliseconds in which new lines are gathered for one drawing. */
const GATHER = 100;
/** Where the bar stands above a phone's keyboard. */
const LIFTED_Y = 115;

const model = ChatModel.instance;

/** The page of the world, the server, the legion and a private chat: its lines and the bar to write in. */
export class ChatBaseMediator extends screen(chatmainUIUI) {
  private readonly _lines = rows(this.view.list_content, ChatItemRender);
  private readonly _faces = new ChatFaceMediator(this.view.img_d, this.view.list_lb);
  private readonly _draft = new Draft();
  private readonly _barY = this.view.box_xy.y;
  private readonly _afterWriting = new AfterWriting(() => this._lowerBar());
  private _isGathering = false;

  /** Enters the channel of a tab. What is kept of it shows until its history comes. */
  override jump(page: number) {
    const channel = page + 1;
    this.show();
    this._setSeen(true);
    this.view.lb_pd.text = StringUtils.replace(channelNotes[page], model.privateChatName);
    this._drawLines();
    this._drawCoolDown();
    if ([false, model.hasLocalData, model.hasGangData][page]) return;
    // Only the answer tells that nobody has spoken yet.
    if (!this._lines.length) this._lines.clear();
    firstAnswers.during(this, () => this._ask(channel));
  }

  override flushData(channel: number) {
    if (channel !== model.currentChannel || this._isGathering) return;
    this._isGathering = true;
    timer.once(GATHER, this, this._drawLines);
  }

  protected override subscribe() {
    const { view } = this;
    this.hear(EventEnum.CHAT_UPDATE, this.flushData);
    this.hear(EventEnum.CHAT_PRIVATE_INFO, () => this.flushData(Channel.PRIVATE));
    this.hear(EventEnum.CHAT_PRIVATE_SHOW, this._setSeen);
    this.hear(EventEnum.CHAT_SHOW_ITEM, this._addThing);
    this.hear(EventEnum.CHAT_FACE, this._addFace);
    this.onTap(view.btn_fs, this._send);
    this.onTap(view.btn_zs, this._offerThings);
    this.onTap(view.btn_bq, () => this._faces.swap());
    this.onTap(view.lb_sllb, () => ChatProxy.instance.openPrivateChat());
    view.input_nr.listen('confirm', this, this._send);
    view.input_nr.listen('focus', this, this._focused).listen('blur', this, this._blurred);
  }

  protected override unSubscribe() {
    if (model.currentChannel === Channel.WORLD) ChatProxy.instance.leaveWorld();
    this._faces.hide();
    this.view.input_nr.blur();
    this.view.input_nr.text = '';
    this._draft.clear();
    this._lowerBar();
    timer.clearAll(this);
  }

  private _ask(channel: number) {
    if (channel === Channel.WORLD) {
      CrossChatServer.instance.reconnect();
      // The lines come from there, once the connection stands.
      firstAnswers.asked(Rqst10310.id);
    } else if (channel !== Channel.PRIVATE) new Rqst10300(channel).send();
    else if (model.privateChatId) new Rqst10303(model.privateChatId).send();
  }

  private _setSeen(isSeen: boolean) {
    this.view.visible = isSeen;
  }

  private _drawLines() {
    this._isGathering = false;
    this._lines.array = model.linesOf(model.currentChannel);
    showDot(this.view.lb_sllb, model.currentChannel === Channel.PRIVATE && model.hasUnheard);
    showEnd(this._lines);
  }

  private _drawCoolDown() {
    const seconds = this._draft.secondsLeft(model.currentChannel);
    this.view.btn_fs.label = seconds ? `${seconds}s` : LanguageManager.getLang(SEND);
    if (seconds) timer.once(1000, this, this._drawCoolDown);
  }

  // ── Writing

  private _send() {
    const { input_nr } = this.view;
    const typed = input_nr.text === input_nr.prompt ? '' : input_nr.text;
    if (!this._draft.send(model.currentChannel, typed)) return;
    input_nr.text = '';
    this._drawCoolDown();
  }

  private _offerThings() {
    this.child(ChatShowItemMediator).show();
  }

  private _addThing(instance: string) {
    const entry = GoodsModel.install.goodslist.get(instance);
    if (entry) this.view.input_nr.text += this._draft.pick(entry.type, entry.goods_id);
  }

  private _addFace(face: number) {
    this.view.input_nr.text += faceCode(face);
  }

  private _focused() {
    if (!this.view.input_nr.text) this._draft.clear();
    if (!device.mobile) return;
    this._afterWriting.stop();
    this.view.box_xy.y = LIFTED_Y;
  }

  private _blurred() {
    if (!this.view.input_nr.text) this._draft.clear();
    if (this.view.box_xy.y !== this._barY) this._afterWriting.begin();
  }

  private _lowerBar() {
    this.view.box_xy.y = this._barY;
  }
}
