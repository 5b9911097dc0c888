/**
 * The frame clock: seconds of play since the start, and how long the current frame lasts. A frame that took long
 * (the page was hidden, the phone was busy) counts as a short one, so nothing ever jumps past an obstacle.
 */
import { clamp } from '../../basics/numbers';

const LONGEST_STEP = 0.05;

export class Clock {
  now = 0;
  tick = 0;

  advance(seconds: number) {
    this.tick = clamp(seconds, 0, LONGEST_STEP);
    this.now += this.tick;
  }
}

/** The one clock that every timer and animation follows. */
export const clock = new Clock();
