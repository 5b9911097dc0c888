import { text, u8, u16 } from '../formats/kinds';
import { joined } from './kinds';
import { table } from './table';

/** An event of the day: when it opens, for whom, and where it leads. */
export class ActivityVo extends table('activity', {
  id: u8,
  /** The event's red-dot tab in its screen. */
  type: u8,
  /** Events of one kind at several hours share this number. */
  actid: u8,
  actname: text,
  lv_limit: u8,
  /** 1 or 2: opens daily at `time` for `duration` minutes. */
  open_type: u8,
  open_time: text,
  num_perday: u8,
  pass: text,
  time: joined(':'),
  duration: u16,
  isPush: u8,
  module: text,
  name: u8,
  /** The building of the main city that the event needs. */
  cityId: u8,
  detail: text,
}) {}
