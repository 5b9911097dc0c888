/** Red packets that players hand out. */
import { u8 } from '../formats/kinds';
import { reply } from '../formats/message';

/** Whether the main screen shows the mark of a red packet: 0 yes, else no. */
export class Rspd11602 extends reply(11602, { code: u8 }) {}
