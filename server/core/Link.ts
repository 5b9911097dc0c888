import type { Duplex } from 'node:stream';
import type { WebSocket } from 'ws';
import { ByteBuffer } from '../../src/formats/ByteBuffer';
import type { Route } from '../../src/formats/PacketBase';
import type { Readable } from '../../src/formats/record';
import { Rspd10005 } from '../../src/protocol/login';
import { warnOnce } from './faults';
import type { Player } from './Player';
import { linkHandlers, playerHandlers } from './registry';
import type { World } from './World';

const HEADER_SIZE = 4;
const MAX_FRAME_SIZE = 0xffff;
/** Bytes that may wait for a client that doesn't read. */
const MAX_BUFFERED = 8_000_000;
/** A broadcast to more receivers than this is batched. */
const BATCHED_FROM = 20;
/** This many batches leave at a time, and requests are answered in between. */
const FLUSHED_AT_ONCE = 20;

/** Connections that hold broadcasts back for some milliseconds, to send them in one packet with the next ones. */
class Batch {
  private readonly _links = new Set<Link>();

  constructor(private readonly _time: number) {}

  add(link: Link) {
    link.hold();
    if (!this._links.size) setTimeout(() => this._flush(), this._time);
    this._links.add(link);
  }

  private _flush() {
    let count = 0;
    for (const link of this._links) {
      if (count++ === FLUSHED_AT_ONCE) break;
      this._links.delete(link);
      link.flush();
    }
    if (this._links.size) setImmediate(() => this._flush());
  }
}

/** What moves must be seen soon; a line of chat may come a little later. */
export const batches = { MOVES: new Batch(15), TALK: new Batch(200) };

/** One connection. Its first login decides whether it is a player's game, battle or chat connection. */
export class Link {
  /** The account, server and channel of a login that was accepted. */
  account: { uid: string; sid: string; partid: number } | undefined;
  player: Player | undefined;
  route: Route = 'main';
  private _isFlushing = false;

  constructor(
    readonly world: World,
    private readonly _socket: WebSocket,
    /** The TCP stream under the WebSocket. */
    private readonly _stream: Duplex,
    /** Where the client reaches this server. */
    readonly address: { ip: string; port: number },
    /** The client runs on this machine, and is no page from elsewhere. */
    readonly isLocal: boolean,
    /** The network address to count its deeds by. */
    readonly caller: string,
  ) {
    _socket.on('close', () => this._cleanUp());
    // An error is always followed by `close`, which does the cleaning up.
    _socket.on('error', () => {});
  }

  /** One message of the client. What can't be understood is dropped; the connection stays. */
  receive(data: Uint8Array) {
    // Messages still in flight when the server closed the connection are dropped.
    if (!this._isOpen || data.length < HEADER_SIZE || data.length > MAX_FRAME_SIZE) return;
    const bytes = new ByteBuffer(data);
    bytes.readU16();
    const id = bytes.readU16();
    const { player, world } = this;
    const forLink = linkHandlers.get(id);
    const forPlayer = playerHandlers[this.route].get(id);
    const rqst = readAs(forLink ?? forPlayer, bytes);
    if (!rqst) {
      const why =
        (forLink ?? forPlayer) ? 'ends before its fields' : `has no answer on the route ${this.route}`;
      if (this.isLocal) warnOnce(`Request ${id} ${why}`);
      return;
    }
    // Whoever speaks sees their own line at once.
    this._flushTogether();
    if (forLink) world.guard(() => forLink.run(this, rqst));
    else if (forPlayer && player?.[this.route] === this) world.act(player, () => forPlayer.run(player, rqst));
  }

  /** The reply leaves when the request that it belongs to has succeeded. */
  send(reply: Readable) {
    if (!this._isOpen) return;
    const frame = frameOf(reply);
    if (!frame) return;
    this.world.afterwards(() => {
      this._flushTogether();
      this._write(frame);
    });
  }

  /**
   * Broadcasts a reply, encoded once. To many receivers it is batched with the next ones: a packet each costs too much.
   */
  static sendAll(links: Link[], reply: Readable, batch = batches.MOVES) {
    const frame = frameOf(reply);
    if (!frame) return;
    links[0]?.world.afterwards(() => {
      for (const link of links) {
        if (links.length > BATCHED_FROM) batch.add(link);
        link._write(frame);
      }
    });
  }

  /** Ends the connection and says why. */
  kick(code: number) {
    this.send(new Rspd10005({ code }));
    this.close();
  }

  close() {
    this.world.afterwards(() => {
      this._cleanUp();
      this._socket.close();
    });
  }

  /** Takes the connection's role out of the game. Leaving the game also closes its battle and chat connections. */
  leaveRole() {
    const { player, route } = this;
    this.player = undefined;
    if (player?.[route] !== this) return;
    player[route] = undefined;
    if (route === 'main') for (const other of [player.cross, player.chat]) other?.close();
  }

  private get _isOpen(): boolean {
    return this._socket.readyState === this._socket.OPEN;
  }

  private _write(frame: Buffer) {
    if (this._socket.bufferedAmount > MAX_BUFFERED) this._socket.terminate();
    else if (this._isOpen) this._socket.send(frame);
  }

  /** All that a request brings leaves at once, with what was gathered before. */
  private _flushTogether() {
    if (this._isFlushing) return;
    this._isFlushing = true;
    this.hold();
    process.nextTick(() => {
      this._isFlushing = false;
      this.flush();
    });
  }

  /** Gathers what is written from now on, until `flush`. */
  hold() {
    if (!this._stream.writableCorked) this._stream.cork();
  }

  flush() {
    while (this._stream.writableCorked) this._stream.uncork();
  }

  private _cleanUp() {
    this.world.links.delete(this);
    this.leaveRole();
  }
}

/** Nothing, and a line in the log, when it can't be written: what can't reach one player undoes nobody else's deed. */
function frameOf(reply: Readable): Buffer | undefined {
  const { id } = reply.constructor as unknown as { id: number };
  const bytes = new ByteBuffer();
  bytes.onMisfit = (what) => warnOnce(`Reply ${id}: ${what}`);
  bytes.writeU16(0);
  bytes.writeU16(id);
  try {
    reply.writeToByte(bytes);
    if (bytes.length > MAX_FRAME_SIZE) throw new RangeError(`${bytes.length} bytes are too many`);
  } catch (error) {
    console.error(`Reply ${id} can't be sent:`, error);
    return undefined;
  }
  const { length } = bytes;
  bytes.position = 0;
  bytes.writeU16(length);
  return Buffer.from(bytes.data);
}

/** Decodes a message; undefined when it is truncated or has no handler. */
function readAs(answer: { request: { read(bytes: ByteBuffer): unknown } } | undefined, bytes: ByteBuffer) {
  try {
    return answer?.request.read(bytes);
  } catch {
    return undefined;
  }
}
