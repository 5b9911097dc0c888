import type { WebSocket } from 'ws';

const REQUESTS_A_SECOND = 100;
/** The burst, in seconds' worth of requests: on entering the game every feature sends one at once. */
const BURST = 10;
const RETRY_TIME = 20;

/** How many requests are left to each player, whose next connection brings no new ones. */
const allowances = new WeakMap<object, { left: number; refilled: number }>();

/**
 * Limits the requests that come on a connection. Those beyond the rate are delayed, never dropped. A costly one counts
 * once for each millisecond that it keeps the server busy, since everybody else waits for it.
 */
export class RateLimiter {
  private readonly _waiting: Uint8Array[] = [];

  constructor(
    private readonly _socket: WebSocket,
    private readonly _serve: (data: Uint8Array) => void,
    /** The player, or the connection before its login. */
    private readonly _who: () => object,
    private readonly _rate = REQUESTS_A_SECOND,
  ) {}

  add(data: Uint8Array) {
    if (this._waiting.push(data) === 1) this._serveWaiting();
  }

  private _serveWaiting() {
    const now = performance.now();
    const who = this._who();
    const own = allowances.get(who) ?? { left: Number.POSITIVE_INFINITY, refilled: now };
    allowances.set(who, own);
    own.left = Math.min(own.left + ((now - own.refilled) / 1000) * this._rate, this._rate * BURST);
    own.refilled = now;
    const isOpen = this._socket.readyState === this._socket.OPEN;
    for (const data of this._waiting.splice(0, isOpen ? Math.floor(own.left) : this._waiting.length)) {
      if (!isOpen) break;
      const before = process.cpuUsage();
      this._serve(data);
      const { user, system } = process.cpuUsage(before);
      own.left -= Math.max(1, (user + system) / 1000);
    }
    if (!this._waiting.length) return this._socket.resume();
    this._socket.pause();
    setTimeout(() => this._serveWaiting(), RETRY_TIME);
  }
}
