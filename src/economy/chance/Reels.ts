import { assign } from '../../basics/assign';
import { REELS, STRIP } from '../../layouts/chanceUI/places';

/** Pixels a frame: at which the next reel starts, beyond which a reel holds its speed, and at which it creeps. */
const speeds = { NEXT: 10, TOP: 50, CREEP: 2 };
const HELD_FRAMES = 10;
/** A strip that has passed its rest goes on at this, less its offset. */
const WRAP = -1480;
const MOST = 10 ** REELS.count - 1;

/** The offset at which a reel shows a digit. The 0 follows the 9. */
export const offsetOf = (digit: number) => STRIP.rest - STRIP.cell * ((digit || 10) - 1);

const atRest = () => ({ speed: 1, curSpeed: 1, last: 0, isPlay: false, isOver: false });

/** The motion of the five reels, frame by frame. They start one after another, and each stops on its digit. */
export class Reels {
  private readonly _reels = Array.from({ length: REELS.count }, () => ({
    y: STRIP.rest,
    target: 0,
    ...atRest(),
  }));

  get offsets(): number[] {
    return this._reels.map(({ y }) => y);
  }

  /** How many have not found their digit yet. */
  get turning(): number {
    return this._reels.filter(({ isOver }) => !isOver).length;
  }

  /** They go on from where they stand. An amount with too many digits shows as all nines. */
  start(amount: number) {
    const digits = String(Math.min(amount, MOST)).padStart(REELS.count, '0');
    for (const [index, reel] of this._reels.entries())
      assign(reel, atRest(), { target: offsetOf(Number(digits[index])) });
  }

  rewind() {
    for (const reel of this._reels) reel.y = STRIP.rest;
  }

  step() {
    for (const [index, reel] of this._reels.entries()) {
      reel.isPlay ||= index === 0 || this._reels[index - 1].speed > speeds.NEXT;
      if (!reel.isPlay || reel.isOver) continue;
      if (reel.y > STRIP.rest) reel.y = WRAP - reel.y;
      reel.y += reel.curSpeed;
      if (reel.curSpeed > speeds.TOP && reel.last < HELD_FRAMES) reel.last++;
      else if (reel.speed <= speeds.TOP) reel.curSpeed = ++reel.speed;
      else {
        reel.curSpeed = Math.max(speeds.CREEP, reel.curSpeed - 1);
        reel.isOver = Math.abs(reel.y - reel.target) <= speeds.CREEP;
        if (reel.isOver) reel.y = reel.target;
      }
    }
  }
}
