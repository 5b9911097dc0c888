import type { WebSocket } from 'ws';

const REQUESTS_A_SECOND = 100;
/** The burst, in seconds' worth of requests: on entering the game every feature sends one at once. */
const BURST = 10;
const RETRY_TIME = 20;

/** The rate limit of one connection. Requests beyond it are delayed, never dropped. */
export class RateLimiter {
  private _allowance = Number.POSITIVE_INFINITY;
  private _refilled = performance.now();
  private readonly _waiting: Uint8Array[] = [];

  constructor(
    private readonly _socket: WebSocket,
    private readonly _serve: (data: Uint8Array) => void,
    private readonly _rate = REQUESTS_A_SECOND,
  ) {}

  add(data: Uint8Array) {
    if (this._waiting.push(data) === 1) this._serveWaiting();
  }

  private _serveWaiting() {
    const now = performance.now();
    this._allowance = Math.min(
      this._allowance + ((now - this._refilled) / 1000) * this._rate,
      this._rate * BURST,
    );
    this._refilled = now;
    const isOpen = this._socket.readyState === this._socket.OPEN;
    for (const data of this._waiting.splice(0, isOpen ? Math.floor(this._allowance) : this._waiting.length)) {
      if (!isOpen) break;
      this._allowance--;
      this._serve(data);
    }
    if (!this._waiting.length) return this._socket.resume();
    this._socket.pause();
    setTimeout(() => this._serveWaiting(), RETRY_TIME);
  }
}
