import type { WebSocket } from 'ws';

const REQUESTS_A_SECOND = 100;
/** The burst, in seconds' worth of requests: on entering the game every feature sends one at once. */
const SECONDS_SAVED = 10;
const PAUSE = 20;

/** The rate limit of one connection. Requests beyond it are delayed, never dropped. */
export class Budget {
  private _left = Number.POSITIVE_INFINITY;
  private _time = performance.now();
  private readonly _waiting: Uint8Array[] = [];

  constructor(
    private readonly _socket: WebSocket,
    private readonly _serve: (data: Uint8Array) => void,
    private readonly _rate = REQUESTS_A_SECOND,
  ) {}

  spend(data: Uint8Array) {
    if (this._waiting.push(data) === 1) this._work();
  }

  private _work() {
    const now = performance.now();
    this._left = Math.min(this._left + ((now - this._time) / 1000) * this._rate, this._rate * SECONDS_SAVED);
    this._time = now;
    const isOpen = this._socket.readyState === this._socket.OPEN;
    for (const data of this._waiting.splice(0, isOpen ? Math.floor(this._left) : this._waiting.length)) {
      if (!isOpen) break;
      this._left--;
      this._serve(data);
    }
    if (!this._waiting.length) return this._socket.resume();
    this._socket.pause();
    setTimeout(() => this._work(), PAUSE);
  }
}
