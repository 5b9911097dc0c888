import { DAY } from '../../src/basics/seconds';

/** The game's time: real time plus the offset of the developer command `shift`. Days begin at local midnight. */
export class Clock {
  constructor(private readonly _state: () => { shift: number }) {}

  /** Whole seconds since 1970. */
  now(): number {
    return Math.floor(Date.now() / 1000) + this._state().shift;
  }

  shift(seconds: number) {
    this._state().shift += seconds;
  }

  /** The local calendar day of a time, counted from 1970. */
  day(time = this.now()): number {
    const date = new Date(time * 1000);
    return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / (DAY * 1000);
  }

  /** The moment at which a day begins. */
  startOf(day: number): number {
    const date = new Date(day * DAY * 1000);
    return new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()).getTime() / 1000;
  }
}
