import { GameConfig } from '../../core/GameConfig';
import { timer } from '../../engine/time/time';

/** Milliseconds between looks at the clock. */
const LOOK = 250;

/** Counts seconds by the server's clock, shown or not. Zero lasts its whole second, so the server is surely past it. */
export class ServerCountdown {
  private _until = 0;

  constructor(
    private readonly _write: (seconds: number) => void,
    private readonly _ended: () => void,
  ) {}

  get isRunning(): boolean {
    return this._until > 0;
  }

  start(seconds: number) {
    this._until = GameConfig.severTime + seconds;
    this._write(seconds);
    timer.loop(LOOK, this, this._tick);
  }

  stop() {
    this._until = 0;
    timer.clearAll(this);
  }

  private _tick() {
    const left = this._until - GameConfig.severTime;
    if (left >= 0) return this._write(left);
    this.stop();
    this._ended();
  }
}
