/**
 * A finger that goes on tapping means what it saw there at first, not what has come beneath it since: a pop-up, the
 * page behind one that has closed, the row that moved up. Such taps are dropped until the finger has rested.
 */
import { type Control, controlOf } from '../controls/Control';
import { probe } from '../diagnostics/probe';
import { stageNode } from '../stageNode';
import { hitAt } from './hit';

/** How near a tap must be to the last one, in design pixels. */
const SAME_PLACE = 30;
/** Milliseconds in which a player sees that something else has come. */
const GLANCE = 400;
/** A row that moves up looks like the one before it: whoever taps in this rhythm hasn't noticed. */
const RHYTHM = 800;

/** Where a finger was put down, and on what. */
export interface Aim {
  target: Control | undefined;
  x: number;
  y: number;
  /** Milliseconds on the clock of the events. */
  time: number;
}

/** The last tap that counted. */
let meant: Aim | undefined;
/** When the last tap came, counted or not, and the first of those that followed each other in one rhythm. */
let latest = 0;
let began = 0;

/** Whether a tap is to be dropped. */
export function isHasty(tap: Aim): boolean {
  const pause = tap.time - latest;
  latest = tap.time;
  const goesOn = !!meant && Math.hypot(tap.x - meant.x, tap.y - meant.y) < SAME_PLACE;
  if (!goesOn || pause >= RHYTHM) began = tap.time;
  if (meant && goesOn && isMissed(tap, meant, pause)) return true;
  meant = tap;
  return false;
}

function isMissed({ target, time }: Aim, before: Aim, pause: number): boolean {
  let shown = 0;
  let changed = 0;
  for (let one = target ?? null; one; one = one.parent) {
    shown = Math.max(shown, one.shownAt);
    changed = Math.max(changed, one.changedAt);
  }
  if (changed > began && !target?.goesOn) return true;
  // A neighbour of what was tapped, which is still there, is another choice.
  const hasGone =
    target !== before.target && (hitAt(before.x, before.y) ?? controlOf(stageNode)) !== before.target;
  return (hasGone || shown > before.time) && (pause < GLANCE || time - shown < GLANCE);
}

// A play-through looks before each tap, faster than any player could.
if (probe)
  probe.rest = () => {
    meant = undefined;
  };
