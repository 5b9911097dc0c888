import { DAY } from '../../basics/seconds';
import type { Label } from '../../engine/controls/Label';
import { timer } from '../../engine/time/time';
import { GameConfig } from '../GameConfig';
import { DateUtils } from '../values/DateUtils';

/** Milliseconds between two reads of the clock: often enough that no second is skipped. */
const LOOK = 250;

export interface CountdownOptions {
  /** Formats the seconds left; by default 05:04:03, with any days before it. */
  format?: (seconds: number) => string;
  /**
   * Runs once, when the time is up while the label is on the stage. Zero stands for its whole second, so that the server
   * is surely past the moment too.
   */
  ended?: () => void;
}

function clockWords(seconds: number): string {
  const days = seconds >= DAY ? `${DateUtils.floorDateFormat(seconds)} ` : '';
  return days + DateUtils.secondsFormat('h:m:s', seconds % DAY);
}

const running = new WeakMap<Label, Countdown>();

/**
 * Lets a label count down to a time of the server, in seconds. It stops by itself when the label leaves the stage, so
 * start it whenever the screen or the row draws; a second start on the same label replaces the first.
 */
export function countDown(label: Label, until: number, options: CountdownOptions = {}) {
  stopCountDown(label);
  running.set(label, new Countdown(label, until, options));
}

/** For a label that shows something else from now on. */
export function stopCountDown(label: Label) {
  const countdown = running.get(label);
  if (countdown) timer.clearAll(countdown);
}

class Countdown {
  constructor(
    private readonly _label: Label,
    private readonly _until: number,
    private readonly _options: CountdownOptions,
  ) {
    // `ended` isn't called for a time that has already passed: a screen that requests new data then would loop.
    if (this._write() > 0) timer.loop(LOOK, this, this._tick);
  }

  private _tick() {
    if (!this._label.onStage) return timer.clearAll(this);
    if (this._write() >= 0) return;
    timer.clearAll(this);
    this._options.ended?.();
  }

  private _write(): number {
    const left = this._until - GameConfig.severTime;
    this._label.text = (this._options.format ?? clockWords)(Math.max(0, left));
    return left;
  }
}
