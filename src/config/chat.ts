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
