import { Socket } from '../../engine/browser/socket';
import { probe } from '../../engine/diagnostics/probe';
import { reportFault, traceOnce } from '../../engine/diagnostics/trace';
import { Handler, type Method } from '../../engine/Handler';
import { ByteBuffer } from '../../formats/ByteBuffer';
import { PacketBase, type Route } from '../../formats/PacketBase';
import type { Readable } from '../../formats/record';
import { whereabouts } from '../screens/whereabouts';
import { TraceUtils } from '../TraceUtils';
import { firstAnswers } from './firstAnswers';
import { Turns } from './Turns';

/** A message that the server sends; its class knows its id. */
type Reply<T> = (new () => T & Readable) & { readonly id: number };

interface Registration {
  reply: Reply<unknown>;
  handler: Handler<[rspd: unknown]>;
}

/** The server's time comes every 20 seconds: too often for the log. */
const HEARTBEAT = 10003;

/**
 * A connection that carries messages: it sends frames, reads each received one as the reply of its id and calls the
 * one handler of that id. What can't be sent or read is dropped, a handler that throws is reported; nothing is tried again.
 */
export abstract class GameSocket {
  protected readonly link = new Socket({
    opened: () => this.onOpen(),
    received: (data) => this.receive(data),
    failed: () => this.onError(),
    closed: () => {
      this._turns.clear();
      this.onClose();
    },
  });
  private readonly _turns: Turns;
  /** The page from which each kind of request was last sent. */
  private readonly _asked = new Map<number, number>();
  private readonly _registered = new Map<number, Registration>();

  /** `sent` and `received` begin the connection's lines in the log. */
  protected constructor(
    route: Route,
    private readonly _words: { sent: string; received: string },
  ) {
    if (probe) probe.sockets = { ...probe.sockets, [route]: this };
    this._turns = new Turns(route);
    PacketBase.routes[route] = (frame, id, request) => {
      if (!this.isOpen || !this._turns.take(id, request)) return;
      this._asked.set(id, whereabouts.page);
      if (this._registered.has(id)) firstAnswers.asked(id);
      TraceUtils.log(`${this._words.sent}${id}  ${frame.length}`);
      this.send(frame);
    };
  }

  get isOpen(): boolean {
    return this.link.isOpen;
  }

  /** The ids of the replies that have a handler. */
  get heard(): number[] {
    return [...this._registered.keys()];
  }

  /** Whether the player still is where this was asked for. Only then may the reply open a screen or choose something. */
  isAwaited({ id }: { readonly id: number }): boolean {
    return this._asked.get(id) === whereabouts.page;
  }

  /** Calls a method at every reply of its kind. Each kind has one handler: the latest. */
  addRspd<T, C>(reply: Reply<T>, caller: C, method: Method<C, [], [rspd: T]>) {
    this._registered.get(reply.id)?.handler.clear();
    const handler = Handler.create<C, [], [rspd: unknown]>(
      caller,
      method as Method<C, [], [unknown]>,
      [],
      false,
    );
    this._registered.set(reply.id, { reply, handler });
  }

  remvoeRspd(reply: Reply<unknown>) {
    this._registered.get(reply.id)?.handler.clear();
    this._registered.delete(reply.id);
  }

  send(frame: ByteBuffer) {
    if (!this.link.isOpen) return;
    this.link.send(frame.data);
    frame.clear();
  }

  /** A dead line may tell its end only after the next has begun, when nobody hears it: what waits for it ends now. */
  close() {
    this.link.close();
    this._turns.clear();
  }

  /** Handles one frame: its length (unused), its id and its fields. */
  receive(data: ArrayBuffer) {
    const bytes = new ByteBuffer(data);
    if (bytes.length < 4) return traceOnce('A message without an id was dropped');
    bytes.readU16();
    const id = bytes.readU16();
    if (id !== HEARTBEAT) TraceUtils.log(`${this._words.received}${id}  ${bytes.length}`);
    this._turns.heard(id);
    firstAnswers.heard(id);
    const known = this._registered.get(id);
    if (!known || this._turns.isOvertaken(id)) return;
    const rspd = new known.reply() as Readable;
    try {
      rspd.readFromByte(bytes);
    } catch (error) {
      return traceOnce(`Message ${id} ends before its fields and was dropped: ${(error as Error).name}`);
    }
    try {
      known.handler.run(rspd);
    } catch (error) {
      reportFault(error);
    }
  }

  protected abstract onOpen(): void;
  protected abstract onError(): void;
  protected abstract onClose(): void;
}

PacketBase.refused = (id, reason) => {
  const text = `Message ${id} was not sent: ${reason}`;
  TraceUtils.trace(text);
  probe?.report(text);
};
