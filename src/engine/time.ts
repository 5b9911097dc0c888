/**
 * The frame loop's three clocks. `frameTimer` counts the game's frames, at most 60 a second, and the time between
 * them; `battleTimer` is the same time at the play speed of a fight; `timer` is real time, for tweens, skeletons
 * and whatever a player waits for.
 */
import { Timer } from './Timer';

export const timer = new Timer();
export const frameTimer = new Timer();
export const battleTimer = new Timer();

const STEP = 1000 / 60;
/** After a pause (a hidden page, a long load) the game goes on where it was instead of catching up. */
const LONGEST_STEP = 250;

export const time = {
  /** Play speed of a fight; 1 elsewhere. */
  battleSpeed: 1,
  /** Milliseconds on the local clock, without jumps when the device's clock is set. */
  now: () => performance.now(),
};

let last = 0;
let owed = 0;

/** Called on every picture of the display. Answers whether a game frame ran: faster displays skip some. */
export function advance(now: number): boolean {
  const elapsed = last ? now - last : STEP;
  last = now;
  timer.step(elapsed);
  owed += elapsed;
  // A display at 60 Hz comes a little early now and then: that still counts as a frame.
  if (owed < STEP * 0.9) return false;
  const step = Math.min(owed, LONGEST_STEP);
  owed = Math.max(0, Math.min(owed - STEP, STEP * 0.5));
  frameTimer.step(step);
  battleTimer.step(step * time.battleSpeed);
  return true;
}
