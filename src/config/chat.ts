import { text, u8, u16 } from '../formats/kinds';
import { table } from './table';

/** A notice to everybody, with placeholders in braces. */
export class RadioContentVo extends table('radio_content', {
  id: u16,
  type: u8,
  /** 1: for the list of notices only, not for the line across the screen. */
  info: u8,
  client_type: u8,
  content: text,
}) {}

export class ChatConfigVo extends table('chat_config', {
  /** The level from which one may speak to the world and to the server. */
  worldLimit: u16,
  /** Seconds between two lines, by channel. */
  chatCoolTime_1: u16,
  chatCoolTime_2: u16,
  chatCoolTime_3: u16,
  chatCoolTime_4: u16,
  /** The longest line; a wide character counts two. */
  maxWord: u16,
  /** Lines of a channel that the server keeps. */
  record_limit: u16,
  face_num: u8,
}) {
  /** In milliseconds. */
  coolTime(channel: number): number {
    const seconds = [this.chatCoolTime_1, this.chatCoolTime_2, this.chatCoolTime_3, this.chatCoolTime_4];
    return 1000 * (seconds[channel - 1] ?? 0);
  }
}
