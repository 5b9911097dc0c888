import { renewed } from '../../account/player/renewed';
import { ChatConfigVo, RadioContentVo } from '../../config/chat';
import { Tables } from '../../core/data/Tables';
import { suspense } from '../../core/prompts/suspense';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { traceOnce } from '../../engine/diagnostics/trace';
import {
  Channel,
  type Rspd10303,
  type Rspd10304,
  type Rspd10305,
  type Rspd10306,
  type StruckChatInfoData,
} from '../../protocol/chat';
import type { StruckMallList } from '../../protocol/records';
import { readLine, readNotice } from './markup';

/** `info` of the notices that are only for the chat. */
const LIST_ONLY = 1;
/** `type` of an operator's words. */
const OPERATORS = 1;

type Lines = StruckChatInfoData[];

/** The recent lines of every channel and partner, oldest first, and the notices. */
export class ChatModel {
  static readonly WORLD = Channel.WORLD;
  static readonly LOCAL = Channel.LOCAL;
  static readonly GANG = Channel.GANG;
  static readonly instance = renewed(new ChatModel());

  readonly MaxLen = 30;
  hasLocalData = false;
  hasGangData = false;
  /** The channel of the chosen tab; 0 while the chat is closed. */
  currentChannel = 0;
  /** The partner of the private tab; with 0 it lists the partners. */
  privateChatId = 0;
  privateChatName = '';
  previewInfo: Rspd10306 | undefined;
  private _world: Lines = [];
  private _local: Lines = [];
  private _gang: Lines = [];
  private _notices: string[] = [];
  private readonly _private = new Map<number, Lines>();
  /** The partners who have spoken while the player was elsewhere. */
  private readonly _unheard = new Set<number>();

  get chatConfigVo(): ChatConfigVo {
    return Tables.one(ChatConfigVo);
  }

  get radioVos(): ReadonlyMap<number, RadioContentVo> {
    return Tables.byId(RadioContentVo);
  }

  // ── Channels

  getWorldChannel(): Lines {
    return this._world;
  }

  getLocalChannel(): Lines {
    return this._local;
  }

  getGangChannel(): Lines {
    return this._gang;
  }

  getPrivateChatDatasByID(playerId: number): Lines | undefined {
    return this._private.get(playerId);
  }

  /** What a channel shows now. */
  linesOf(channel: number): Lines {
    if (channel === Channel.WORLD) return this.getWorldChannel();
    if (channel === Channel.LOCAL) return this.getLocalChannel();
    if (channel === Channel.GANG) return this.getGangChannel();
    return this.getPrivateChatDatasByID(this.privateChatId) ?? [];
  }

  initChatContent(type: number, lines: Lines) {
    this._keep(type, lines);
    if (type === Channel.LOCAL) this.hasLocalData = true;
    if (type === Channel.GANG) this.hasGangData = true;
  }

  addChatContent(type: number, lines: Lines) {
    this._keep(type, [...this.linesOf(type), ...lines]);
  }

  /** A legion's lines are not for the next one, which may bear the id of one that was dissolved. */
  forgetGang() {
    this._gang = [];
    this.hasGangData = false;
  }

  showPrivateChat({ playerid, list }: Rspd10303) {
    this._private.set(playerid, [...list]);
  }

  addPrivateChat({ playerid, info }: Rspd10304) {
    this._private.set(playerid, [...(this._private.get(playerid) ?? []), ...info].slice(-this.MaxLen));
    const isOwn = info.every((line) => line.playerid !== playerid);
    if (!isOwn && !this.isHearing(playerid)) this._unheard.add(playerid);
  }

  /** Whether the player has a partner's conversation open, or the list with everybody's last lines. */
  isHearing(partner: number): boolean {
    return this.currentChannel === Channel.PRIVATE && [0, partner].includes(this.privateChatId);
  }

  /** Called when the private tab shows another conversation, or the list. */
  hearPrivate() {
    for (const partner of this._unheard) if (this.isHearing(partner)) this._unheard.delete(partner);
  }

  get hasUnheard(): boolean {
    return this._unheard.size > 0;
  }

  tanslateChatContent(text: string | undefined, links: readonly StruckMallList[]): string {
    return readLine(text ?? '', links, this.chatConfigVo.face_num);
  }

  // ── Notices

  getRadioChannel(): string[] {
    return this._notices;
  }

  addSystemTip(notice: Rspd10305) {
    const text = this.addSystem(notice);
    if (text) this._notices = [...this._notices, text].slice(-this.MaxLen);
  }

  /** Returns the notice's text, which most notices also show on the broadcast line. */
  addSystem({ id, parm }: Rspd10305): string {
    const template = this.radioVos.get(id);
    if (!template) {
      traceOnce(`No notice ${id}`);
      return '';
    }
    const text = readNotice(template.content, parm);
    if (template.info !== LIST_ONLY) this.showRadio(text, template.type === OPERATORS);
    return text;
  }

  showRadio(text: string, isUrgent = false) {
    suspense.after(() => UIManager.flushdata(UIEnum.RADIO, [text, isUrgent]));
  }

  private _keep(type: number, lines: Lines) {
    const newest = lines.slice(-this.MaxLen);
    if (type === Channel.WORLD) this._world = newest;
    if (type === Channel.LOCAL) this._local = newest;
    if (type === Channel.GANG) this._gang = newest;
  }
}
