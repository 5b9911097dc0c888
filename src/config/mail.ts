import { text, u8 } from '../formats/kinds';
import { table } from './table';

/** A letter of the game's own, with placeholders in braces. */
export class MailBaseVo extends table('mail_content', {
  mainId: u8,
  title: text,
  sender: text,
  content: text,
}) {}
