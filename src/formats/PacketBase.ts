import { ByteBuffer } from './ByteBuffer';

/** Where a finished frame goes: the game server, or one of the two cross-server connections. */
export type Route = 'main' | 'cross' | 'chat';

const HEAD = 4;
const LONGEST_FRAME = 0xffff;

/**
 * The base of every message. A frame is its own length and the message id (16 bits each), then the fields.
 * The sockets register themselves in `routes`, so that a message can be sent without knowing them. They empty what
 * they send: a message goes out once.
 */
export class PacketBase {
  static readonly routes: Record<Route, (frame: ByteBuffer, id: number, request: PacketBase) => void> = {
    main: () => {},
    cross: () => {},
    chat: () => {},
  };
  /** Told about a message with a text, a list or a length beyond what the frame can carry. */
  static refused: (id: number, reason: string) => void = () => {};

  bytes!: ByteBuffer;
  private _id = 0;
  private _refused = false;

  writeHead(id: number) {
    this._id = id;
    this.bytes = new ByteBuffer();
    this.bytes.writeU16(0);
    this.bytes.writeU16(id);
  }

  readFromByte(_bytes: ByteBuffer) {}

  send() {
    this.sendOn('main');
  }

  sendCross() {
    this.sendOn('cross');
  }

  sendCrossChat() {
    this.sendOn('chat');
  }

  sendOn(route: Route) {
    const length = this.bytes.length;
    if (this._refused || length < HEAD) return;
    if (length > LONGEST_FRAME) return this.refuse(`a frame of ${length} bytes is too long`);
    this.bytes.position = 0;
    this.bytes.writeU16(length);
    PacketBase.routes[route](this.bytes, this._id, this);
  }

  /** A message that the protocol can't carry is reported once and never sent. */
  protected refuse(reason: string) {
    this._refused = true;
    PacketBase.refused(this._id, reason);
  }
}
