/**
 * The calendar of the tests. Bosses, sign-ins and rankings go by hour, weekday and month, so every test file begins at the
 * same moment in the same zone, with its servers and pages. From there time passes as usual.
 */

/** Not UTC, so that mixing up the two shows, and without summer time. */
const ZONE = 'Asia/Shanghai';
/** A Saturday afternoon: nothing opens, closes or is settled for hours. The setting of that name wins. */
const MOMENT = '2026-12-26T15:00';

/** Milliseconds from the real time to the tests'. Benchmarks and tools leave it at 0. */
let shift = 0;

export function startClock() {
  process.env.TZ = ZONE;
  shift = new Date(process.env.MOMENT ?? MOMENT).getTime() - Date.now();
  moveDate(shift);
}

/** The zone for a page. A process inherits it. */
export const zone = () => (shift ? ZONE : undefined);

/** A script that gives a page or another process the time of this one. */
export const sameTime = () => (shift ? `(${moveDate})(${shift})` : '');

/** Also runs as text, so it uses nothing else of this file. */
function moveDate(by: number) {
  globalThis.Date = new Proxy(Date, {
    get: (real, name) => (name === 'now' ? () => real.now() + by : Reflect.get(real, name)),
    construct: (real, given, made) => Reflect.construct(real, given.length ? given : [real.now() + by], made),
  });
}
