/**
 * The frame loop's three clocks, which step together, at most 60 times a second. `frameTimer` is the game's own
 * time, which stands still while the page is hidden; `battleTimer` is the same time at the play speed of a fight;
 * `timer` is real time, for tweens, skeletons and whatever a player waits for.
 */

import { clamp } from '../../basics/numbers';
import { type Probe, probe } from '../diagnostics/probe';
import { STEP, Timer } from './Timer';

export const timer = new Timer();
export const frameTimer = new Timer();
export const battleTimer = new Timer();

/** A display at 60 Hz comes a little early now and then: that still counts as a frame. */
const EARLY = STEP * 0.1;
/** After a pause (a hidden page, a long load) the game goes on where it was instead of catching up. */
const MAX_STEP = 250;
/** Steps that a play-through skips in one frame: between frames, replies and files arrive. */
const MAX_SKIPPED = 30;

/** Milliseconds without a touch after which the game may spare the battery. */
const REST = 2000;

export const time = {
  /** Play speed of a fight; 1 elsewhere. */
  battleSpeed: 1,
  /** Milliseconds on the local clock, without jumps when the device's clock is set. */
  now: () => performance.now(),

  /** From now on the game steps half as often while nobody touches the screen. Some hosts ask for it. */
  sparePower() {
    const fingers = new Set<number>();
    const touched = ({ type, pointerId }: PointerEvent) => {
      if (type === 'pointerdown') fingers.add(pointerId);
      else fingers.delete(pointerId);
      untouchedSince = fingers.size ? Number.POSITIVE_INFINITY : last;
    };
    untouchedSince = last;
    for (const type of ['pointerdown', 'pointerup', 'pointercancel'] as const)
      addEventListener(type, touched, true);
  },
};

/** Later than any frame while a finger is on the screen, and where the battery isn't spared. */
let untouchedSince = Number.POSITIVE_INFINITY;

let last = 0;
/** Time since the last step. */
let passed = 0;
/** Time not yet used by a step; it spreads the steps evenly over a faster display's frames. */
let owed = 0;

/** Called on every display frame. Returns whether the game stepped: faster displays skip some. */
export function advance(now: number): boolean {
  const elapsed = last ? now - last : STEP;
  last = now;
  passed += elapsed;
  owed += elapsed;
  const due = now - untouchedSince > REST ? 2 * STEP : STEP;
  if (owed < due - EARLY) return false;
  owed = clamp(owed - due, -EARLY / 2, STEP);
  const real = passed;
  passed = 0;
  stepClocks(real);
  if (probe) hurry(probe);
  return true;
}

/** Runs the extra steps by which a play-through speeds the game up. */
function hurry(wish: Probe) {
  for (let step = 1; step < wish.speed; step++) stepClocks(STEP);
  for (let step = 0; step < MAX_SKIPPED && wish.skip > 0; step++) {
    wish.skip = Math.max(0, wish.skip - STEP);
    stepClocks(STEP);
  }
}

export function stepClocks(real: number) {
  const step = Math.min(real, MAX_STEP);
  timer.step(real);
  frameTimer.step(step);
  battleTimer.step(step * time.battleSpeed);
  // Also runs what the other clocks' timers have deferred, before the frame is drawn.
  timer.runLater();
  frameTimer.runLater();
}
