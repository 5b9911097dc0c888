/** Days as the game counts them: from one local midnight to the next, always 86 400 seconds. All times in seconds. */
import { DAY, HOUR, MINUTE } from '../../basics/seconds';

/** The local midnight that began the day of a moment. */
export function midnight(time: number): number {
  return time - sinceMidnight(time);
}

export function sinceMidnight(time: number): number {
  const date = new Date(time * 1000);
  return date.getHours() * HOUR + date.getMinutes() * MINUTE + date.getSeconds();
}

/** How many days something has lasted, its first day being 1. */
export function dayNumber(since: number, now: number): number {
  return Math.floor((now - midnight(since)) / DAY) + 1;
}

/** The midnight that begins a date; days past the end of a month roll over. */
export function midnightOf(year: number, month: number, day: number): number {
  return new Date(year, month - 1, day).getTime() / 1000;
}
