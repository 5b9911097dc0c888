/** The notice board. */
import { titledFrame } from '../frames';
import { type Pictures, veil } from '../picture';

export default {
  'noticeUI/img_bd.png': veil,
  'noticeUI/img_dd.png': titledFrame(40),
} satisfies Pictures;
