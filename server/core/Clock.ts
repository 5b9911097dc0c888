import { DAY } from '../../src/basics/seconds';

/** The game's time: real time plus the offset of the developer command `shift`. Days begin at local midnight. */
export class Clock {
  constructor(private readonly _state: () => { shift: number }) {}

  /** Whole seconds since 1970. */
  now(): number {
    return Math.floor(this.exact());
  }

  /** The same with fractions, for what lasts only a few seconds. */
  exact(): number {
    return Date.now() / 1000 + this._state().shift;
  }

  shift(seconds: number) {
    this._state().shift += seconds;
  }

  /** The local calendar day of a time, counted from 1970. */
  day(time = this.now()): number {
    const date = new Date(time * 1000);
    return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / (DAY * 1000);
  }

  /**
   * The moment at which a day begins, or at which its clocks show so many seconds: days on which they are changed are an
   * hour longer or shorter.
   */
  startOf(day: number, seconds = 0): number {
    const date = new Date(day * DAY * 1000);
    const [year, month, of] = [date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()];
    return new Date(year, month, of, 0, 0, seconds).getTime() / 1000;
  }
}
