import { UserModel } from '../../account/player/UserModel';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { CrossChatServer } from '../../core/net/CrossChatServer';
import { CrossChatSocket } from '../../core/net/CrossChatSocket';
import { TipManager } from '../../core/prompts/TipManager';
import { goods } from '../../core/values/goods';
import { timer } from '../../engine/time/time';
import { Channel } from '../../protocol/chat';
import { nameWidth } from '../../protocol/nameWidth';
import { StruckMallList } from '../../protocol/records';
import { ChatModel } from './ChatModel';
import { ChatProxy } from './ChatProxy';
import { writeLine } from './markup';

const tips = { TOO_SOON: 252, NOT_CONNECTED: 720, NOT_LINKABLE: 721 };
const texts = { TOO_LONG: 4, SENSITIVE: 5 };
/** A link carries the id in 16 bits. */
const HIGHEST_ID = 0xffff;

const model = ChatModel.instance;

function refuse(tip: number, ...values: number[]): false {
  TipManager.install.showTip(tip, undefined, ...values);
  return false;
}

function refuseText(text: number): false {
  TipManager.install.showPrompt(LanguageManager.getLang(text));
  return false;
}

/** The line that is being written: the things picked for it, and whether it may go out. */
export class Draft {
  private _picked: StruckMallList[] = [];
  /** By channel, when its cool-down ends. */
  private readonly _coolEnds = new Map<number, number>();

  /** Returns the words that stand for the thing in the field. */
  pick(type: number, id: number): string {
    if (id > HIGHEST_ID) {
      refuse(tips.NOT_LINKABLE);
      return '';
    }
    this._picked.push(new StruckMallList({ id: type, count: id }));
    return ` ${goods.name(type, id)} `;
  }

  clear() {
    this._picked = [];
  }

  /** Whole seconds until the player may speak in a channel again. */
  secondsLeft(channel: number): number {
    const left = Math.round((this._coolEnds.get(channel) ?? 0) - timer.now);
    return Math.max(0, Math.ceil(left / 1000));
  }

  /** Returns whether the line went out; if not, the player has been told why and keeps it. */
  send(channel: number, typed: string): boolean {
    if (!this._maySpeak(channel) || !this._isSayable(typed)) return false;
    if (channel === Channel.WORLD && !CrossChatSocket.isOpen) {
      CrossChatServer.instance.ensure();
      return refuse(tips.NOT_CONNECTED);
    }
    const { content, links } = writeLine(typed, this._picked);
    ChatProxy.instance.say(channel, content, links);
    this._coolEnds.set(channel, timer.now + model.chatConfigVo.coolTime(channel));
    this.clear();
    return true;
  }

  private _maySpeak(channel: number): boolean {
    const { lv = 0, corps = 0 } = UserModel.instance.userData ?? {};
    const { worldLimit } = model.chatConfigVo;
    const isFreeAtHome = PlatformEnum.isTolvane || PlatformEnum.isTolvaneQV;
    const needsLevel = channel === Channel.WORLD || (channel === Channel.LOCAL && !isFreeAtHome);
    if (this.secondsLeft(channel)) return refuse(tips.TOO_SOON);
    if (needsLevel && lv < worldLimit) return refuse(sharedTips.OPENS_AT_LEVEL, worldLimit);
    if (channel === Channel.PRIVATE) return model.privateChatId !== 0;
    if (channel === Channel.GANG && corps < 1) return refuse(sharedTips.NO_LEGION);
    return true;
  }

  private _isSayable(typed: string): boolean {
    if (!typed.trim()) return false;
    if (nameWidth(typed) > model.chatConfigVo.maxWord) return refuseText(texts.TOO_LONG);
    if (LanguageManager.hasSensitiveWord(typed)) return refuseText(texts.SENSITIVE);
    return true;
  }
}
