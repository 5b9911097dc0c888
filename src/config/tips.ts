import { text, u8, u16 } from '../formats/kinds';
import { table } from './table';

/** A short notice: an alert with buttons (`type` 1) or a toast (2). */
export class TipVo extends table('tip', {
  id: u16,
  type: u8,
  content: text,
  /** 1 confirm, 2 cancel, 3 both. */
  button: u8,
  /** Seconds after which an alert closes by itself; 0 never. */
  time: u8,
  confirm: text,
  cancel: text,
}) {}
