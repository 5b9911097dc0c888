import type { ByteBuffer } from './ByteBuffer';
import type { AnyKind, ValueOf } from './kinds';
import { PacketBase } from './PacketBase';
import { type Fields, type RecordClass, record } from './record';

type Field = readonly [name: string, kind: AnyKind];

type Arguments<F extends readonly Field[]> = { -readonly [I in keyof F]: ValueOf<F[I][1]> };

type Members<F extends readonly Field[]> = { [P in F[number] as P[0]]: ValueOf<P[1]> };

export interface RequestClass<F extends readonly Field[]> {
  new (...values: Arguments<F>): PacketBase & Members<F>;
  readonly id: number;
  readonly fields: Fields;
  /** For the server: reads the fields of a received body. */
  read(bytes: ByteBuffer): Members<F>;
}

export interface ReplyClass<F extends Fields = Fields> extends RecordClass<F> {
  readonly id: number;
}

/** The ids of all requests that are declared. */
export const requestIds = new Set<number>();
const replyIds = new Set<number>();

/**
 * Declares a request by its id and its fields in wire order, which are also its constructor's arguments:
 * `export class Rqst10001 extends request(10001, ['sex', u8], ['name', text]) {}`
 */
export function request<const F extends readonly Field[]>(id: number, ...fields: F): RequestClass<F> {
  if (requestIds.has(id)) throw new Error(`Two requests have the number ${id}`);
  requestIds.add(id);
  class Base extends PacketBase {
    static readonly id = id;
    static readonly fields = Object.fromEntries(fields);

    static read(bytes: ByteBuffer) {
      const values: Record<string, unknown> = {};
      for (const [name, kind] of fields) values[name] = kind.read(bytes);
      return values;
    }

    constructor(...values: unknown[]) {
      super();
      this.writeHead(id);
      const own = this as unknown as Record<string, unknown>;
      try {
        for (const [i, [name, kind]] of fields.entries()) {
          own[name] = values[i];
          kind.write(this.bytes, values[i]);
        }
      } catch (error) {
        this.refuse((error as Error).message);
      }
    }
  }
  return Base as unknown as RequestClass<F>;
}

interface Rule<Values> {
  /** Tells those that are never held back, such as questions. */
  readonly free?: (request: Values) => boolean;
  /** The replies that end the wait, where it isn't the request's own. */
  readonly until?: readonly number[];
}

interface Turn<Values> extends Rule<Values> {
  /** The reply doesn't say what it answers: while that to a later request is to come, it is dropped. */
  readonly onlyLast?: boolean;
  /** A late reply would pass for that to the next, which costs real money: silence alone ends no wait. */
  readonly isOrder?: boolean;
}

/** A request that goes in turn: only for its answer can buttons rest. */
export interface InTurn {
  readonly id: number;
  readonly goesInTurn: true;
}

/** The requests that go in turn, by id. */
export const turns = new Map<number, Turn<never>>();

/**
 * Declares a request whose price or effect depends on the last answer. While one is under way the next is dropped: the
 * player has not seen what it would cost. It waits for a question's answer too, and for all of `until`, in their order.
 * `class Rqst10001 extends inTurn(request(10001, ['sex', u8])) {}`
 */
export function inTurn<const F extends readonly Field[]>(
  Request: RequestClass<F>,
  turn: Turn<Members<F>> = {},
): RequestClass<F> & InTurn {
  turns.set(Request.id, turn);
  return Object.assign(Request, { goesInTurn: true } as const);
}

/** Declares a request that only asks, for pages whose buttons rest until its answer. */
export const question = <const F extends readonly Field[]>(
  Request: RequestClass<F>,
): RequestClass<F> & InTurn => inTurn(Request, { free: () => true });

/** The same for one whose reply doesn't say what it answers. */
export const vagueQuestion = <const F extends readonly Field[]>(
  Request: RequestClass<F>,
): RequestClass<F> & InTurn => inTurn(Request, { free: () => true, onlyLast: true });

/** The requests that claim something, by id. */
export const claims = new Map<number, Rule<never>>();

/**
 * Declares a request that claims a reward, or buys what is sold once. Others may follow at once, but the same one isn't
 * sent again before its answer, the first that comes of `until`: it would be refused, as if there had been nothing to
 * claim.
 */
export function claim<const F extends readonly Field[]>(
  Request: RequestClass<F>,
  rule: Rule<Members<F>> = {},
): RequestClass<F> {
  claims.set(Request.id, rule);
  return Request;
}

/** Declares a reply by its id and its fields in wire order: `class Rspd10001 extends reply(10001, { code: u8 }) {}` */
export function reply<const F extends Fields>(id: number, fields: F): ReplyClass<F> {
  if (replyIds.has(id)) throw new Error(`Two replies have the number ${id}`);
  replyIds.add(id);
  return Object.assign(record(fields), { id });
}
