import { timer } from '../../engine/time/time';
import { claims, type InTurn, turns } from '../../formats/message';
import { PacketBase, type Route } from '../../formats/PacketBase';
import { Rqst10003, Rspd10003 } from '../../protocol/login';
import { Rspd11800 } from '../../protocol/player';
import { EventEnum } from '../EventEnum';
import { MessageManager } from '../MessageManager';

declare module '../EventEnum' {
  interface EventArgs {
    /** A request that is declared `inTurn` went out. */
    TURN_BEGAN: [request: number];
    /** The next may go out. Not `answered`: it was refused, or lost with the connection. */
    TURN_ENDED: [request: number, answered: boolean];
  }
}

/** Milliseconds after which a request without an answer counts as refused. */
const SILENCE = 5000;

interface Turn {
  /** The replies that must still come, in their order. */
  readonly awaits: number[];
  /** A notice has come that may be the refusal. */
  isDoubtful: boolean;
  /** How often the time had been asked for when the last of them went out. */
  times: number;
}

interface Claim {
  readonly until: readonly number[];
  readonly frame: string;
}

/**
 * A connection's requests that are declared `inTurn`. One of each kind is under way at a time: until its reply, its
 * refusal, the end of the connection or a long silence.
 */
export class Turns {
  private static readonly _all = new Set<number>();
  private readonly _underWay = new Map<number, Turn>();
  private readonly _claims = new Set<Claim>();
  /** How often the time was asked for, and told in answer: a moved clock is told unasked. */
  private _asked = 0;
  private _told = 0;

  constructor(private readonly _route: Route) {}

  /** Whether one of these kinds is under way: then what the page shows is about to change. */
  static isUnderWay(...requests: readonly InTurn[]): boolean {
    return requests.some(({ id }) => Turns._all.has(id));
  }

  /** Whether a request may go out now. */
  take(id: number, request: PacketBase): boolean {
    if (id === Rqst10003.id) this._asked++;
    // What is written by hand in the protocol tester is no hasty tap.
    if (request.constructor === PacketBase) return true;
    const claim = claims.get(id);
    if (claim)
      return !!claim.free?.(request as never) || this._claim(claim.until ?? [id], String(request.bytes.data));
    const rule = turns.get(id);
    if (!rule) return true;
    const isFree = !!rule.free?.(request as never);
    const turn = this._underWay.get(id);
    if (turn && !isFree) return false;
    if (turn) {
      turn.awaits.push(id);
      this._limit(id, turn);
    } else this._begin(id, isFree ? [id] : [...(rule.until ?? [id])]);
    return true;
  }

  /**
   * The server answers in order, and a notice doesn't say what it is about. So the time is asked for after one: when
   * that comes before the reply, there will be none.
   */
  heard(reply: number) {
    if (reply === Rspd10003.id) this._told = Math.min(this._told + 1, this._asked);
    const waiting = [...this._claims];
    // A notice may refuse any of them; a reply answers the first that waits for it.
    const ended =
      reply === Rspd11800.id ? waiting : waiting.filter(({ until }) => until.includes(reply)).slice(0, 1);
    for (const claim of ended) this._endClaim(claim);
    if (reply === Rspd11800.id && ended.length) MessageManager.event(EventEnum.CLAIM_REFUSED);
    let isDoubtful = false;
    // Whoever hears of an end may send the next at once, which this reply doesn't answer.
    for (const [id, turn] of [...this._underWay]) {
      if (turn.awaits[0] === reply) {
        turn.awaits.shift();
        // Of several questions of a kind the notice may still have refused one.
        turn.isDoubtful &&= turn.awaits.includes(reply);
        if (!turn.awaits.length) this._end(id, true);
      } else if (reply === Rspd11800.id) isDoubtful = turn.isDoubtful = true;
      else if (reply === Rspd10003.id && turn.isDoubtful && this._told > turn.times) this._end(id, false);
    }
    if (isDoubtful) new Rqst10003().sendOn(this._route);
  }

  /**
   * Whether a reply that was heard is dropped: the player has asked for something else since. After a notice it counts,
   * as there may be no further one.
   */
  isOvertaken(reply: number): boolean {
    return !!turns.get(reply)?.onlyLast && this._underWay.get(reply)?.isDoubtful === false;
  }

  /** The connection has ended. */
  clear() {
    this._asked = this._told = 0;
    for (const claim of this._claims) this._endClaim(claim);
    for (const id of [...this._underWay.keys()]) this._end(id, false);
  }

  private _claim(until: readonly number[], frame: string): boolean {
    if ([...this._claims].some((other) => other.frame === frame)) return false;
    const claim = { until, frame };
    this._claims.add(claim);
    timer.once(SILENCE, claim, () => this._endClaim(claim));
    return true;
  }

  private _endClaim(claim: Claim) {
    this._claims.delete(claim);
    timer.clearAll(claim);
  }

  private _begin(id: number, awaits: number[]) {
    const turn: Turn = { awaits, isDoubtful: false, times: 0 };
    this._underWay.set(id, turn);
    Turns._all.add(id);
    this._limit(id, turn);
    MessageManager.event(EventEnum.TURN_BEGAN, id);
  }

  private _limit(id: number, turn: Turn) {
    turn.times = this._asked;
    timer.clearAll(turn);
    timer.once(SILENCE, turn, () => {
      if (!turns.get(id)?.isOrder) return this._end(id, false);
      // As after a notice. Where nobody tells the time either, the heartbeat gives the line up.
      turn.isDoubtful = true;
      new Rqst10003().sendOn(this._route);
    });
  }

  private _end(id: number, answered: boolean) {
    const turn = this._underWay.get(id);
    if (!turn) return;
    this._underWay.delete(id);
    Turns._all.delete(id);
    timer.clearAll(turn);
    MessageManager.event(EventEnum.TURN_ENDED, [id, answered]);
  }
}
