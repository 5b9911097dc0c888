import type { ByteBuffer } from '../formats/ByteBuffer';

/** State of the whole run that is no setting. */
export class Global {
  /** The login message was sent. */
  static isInited = false;
  /** A restart without a page reload is under way. */
  static meiZuReload = false;
  /** The cross-server socket is connected. */
  static crossing = false;
  /** The unpacked data archive: a table's bytes by its name, until it is read. */
  static fileData: Record<string, ByteBuffer> = {};
}
