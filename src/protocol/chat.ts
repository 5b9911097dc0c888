/** What players say to each other, and what the server says to all. */
import { text, u16 } from '../formats/kinds';
import { reply } from '../formats/message';

/** A notice: its line in `radio_content`, and its parameters joined by commas. */
export class Rspd10305 extends reply(10305, { id: u16, parm: text }) {}
