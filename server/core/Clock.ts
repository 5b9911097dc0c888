import { DAY } from '../../src/basics/seconds';

/** Seconds by which a clock may be put right at once, and for which a longer leap of the machine's must last. */
const CORRECTION = 10;
const LASTING = 60;

/**
 * The game's time: the machine's, plus the offset of the developer command `shift`. Days begin at local midnight.
 *
 * Either may be wrong for a while. So ask for what was done by `since`, and for what is to come by `until`: what was
 * noted down while the clock was ahead is then past, and not shut until that time comes.
 */
export class Clock {
  /** The machine's time at which its steady counter was 0, and where that stood when the two began to disagree. */
  private _zero = Date.now() / 1000 - counter();
  private _leapt: number | undefined;

  constructor(private readonly _state: () => { shift: number; day: number }) {}

  /** Whole seconds since 1970. */
  now(): number {
    return Math.floor(this.exact());
  }

  /** The same with fractions, for what lasts only a few seconds. */
  exact(): number {
    return this._machineTime() + this._state().shift;
  }

  shift(seconds: number) {
    this._state().shift += seconds;
  }

  /** Seconds since something was done. */
  since(time: number): number {
    const passed = this.now() - time;
    return passed < -CORRECTION ? Number.POSITIVE_INFINITY : Math.max(0, passed);
  }

  /** Seconds until something that is never planned further ahead than `longest`; 0 when it is due. */
  until(time: number, longest: number): number {
    const left = time - this.now();
    return left > longest + CORRECTION ? 0 : Math.max(0, left);
  }

  /** The day that the game is in. It goes on when the clock is put back over its midnight: nobody has a day twice. */
  day(): number {
    const state = this._state();
    const today = this.dayOf(this.now());
    if (today !== state.day && today !== state.day - 1) state.day = today;
    return state.day;
  }

  /** The local calendar day of a time, counted from 1970. */
  dayOf(time: number): number {
    const date = new Date(time * 1000);
    return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / (DAY * 1000);
  }

  /**
   * The moment at which a day begins, or at which its clocks show this many seconds: days on which they are changed are
   * an hour longer or shorter.
   */
  startOf(day: number, seconds = 0): number {
    const date = new Date(day * DAY * 1000);
    const [year, month, of] = [date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()];
    return new Date(year, month, of, 0, 0, seconds).getTime() / 1000;
  }

  /** A leap isn't followed at once: however soon it is over, it would end events and begin days for good. */
  private _machineTime(): number {
    const counted = counter();
    const leap = Date.now() / 1000 - counted - this._zero;
    if (Math.abs(leap) < CORRECTION) this._leapt = undefined;
    else if (this._leapt === undefined) {
      this._leapt = counted;
      console.log(
        `The machine's clock leaps by ${Math.round(leap)} seconds. The game follows only if that lasts.`,
      );
    }
    if (this._leapt === undefined || counted - this._leapt >= LASTING) this._zero += leap;
    return counted + this._zero;
  }
}

/**
 * Notes down which day (or week) it is, and returns whether that is a new one. It isn't when the clock has been put back,
 * nor when it is right again after that: `if (begins(own, 'day', clock.day())) …`
 */
export function begins<What extends string>(
  own: Record<What, number> & { before?: number },
  what: What,
  now: number,
): boolean {
  const { [what]: last, before } = own;
  if (now === last) return false;
  Object.assign(own, { [what]: now, before: last });
  return now > last && now !== before;
}

/** Seconds that pass evenly, whatever is done to the machine's clock. */
const counter = () => performance.now() / 1000;
