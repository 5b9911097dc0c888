import { expect, test, vi } from 'vitest';
import { trace } from '../../../src/engine/diagnostics/trace';
import { Pool } from '../../../src/engine/Pool';
import { Timer } from '../../../src/engine/time/Timer';
import { advance, battleTimer, frameTimer, time, timer } from '../../../src/engine/time/time';

const nobody = {};

let now = 1;
/** The next picture of the display, this many milliseconds after the last. */
function show(elapsed: number) {
  now += elapsed;
  advance(now);
}

test('a timer belongs to an owner and a method: the second replaces the first, unless it is asked not to', () => {
  const clock = new Timer();
  const seen: string[] = [];
  const note = (text: string) => seen.push(text);
  const other = (text: string) => seen.push(text);
  clock.once(100, nobody, note, ['replaced']);
  clock.once(200, nobody, note, ['second']);
  clock.once(100, nobody, note, ['own'], { replace: false });
  clock.once(100, {}, note, ['another owner']);
  clock.once(100, nobody, other, ['another method']);
  clock.step(100);
  clock.step(100);
  expect(seen).toEqual(['own', 'another owner', 'another method', 'second']);

  clock.loop(10, nobody, note, ['cancelled']);
  clock.loop(10, nobody, other, ['cancelled']);
  clock.once(10, {}, note, ['stays']);
  clock.clearAll(nobody);
  clock.step(10);
  expect(seen.slice(4)).toEqual(['stays']);
});

test('a repeat fires at most once a frame and keeps its beat', () => {
  const clock = new Timer();
  const beats: number[] = [];
  clock.loop(100, nobody, () => beats.push(clock.now));
  for (const elapsed of [90, 20, 350, 30, 20]) clock.step(elapsed);
  expect(beats).toEqual([110, 460, 510]);
});

test('a method that throws, ends its timer or starts another hinders no other timer', () => {
  trace.write = () => {};
  vi.stubGlobal('reportError', () => {});
  const clock = new Timer();
  const seen: string[] = [];
  const stop = () => clock.clear(nobody, late);
  const late = () => seen.push('cleared');
  clock.frameLoop(1, nobody, () => {
    throw new Error('a figure that fails');
  });
  clock.frameOnce(1, nobody, stop);
  clock.frameOnce(1, nobody, late);
  clock.frameLoop(1, nobody, () => seen.push('goes on'));
  clock.step(16);
  clock.step(16);
  expect(seen).toEqual(['goes on', 'goes on']);
});

test('what is asked for later runs once, after all timers of the frame', () => {
  const seen: string[] = [];
  const redraw = () => seen.push('redraw');
  for (const clock of [timer, frameTimer])
    clock.frameOnce(1, nobody, () => {
      timer.callLater(nobody, redraw);
      timer.callLater(nobody, redraw);
      seen.push('frame');
    });
  show(20);
  expect(seen).toEqual(['frame', 'redraw', 'frame', 'redraw']);
});

test.each([30, 60, 75, 90, 120, 144, 240])('a display of %i Hz gets at most 60 steps a second', (rate) => {
  const before = { steps: frameTimer.frame, game: frameTimer.now, fight: battleTimer.now };
  time.battleSpeed = 2;
  for (let picture = 0; picture < rate * 10; picture++) show(1000 / rate);
  time.battleSpeed = 1;
  const steps = (frameTimer.frame - before.steps) / 10;
  expect(steps).toBeLessThan(60.5);
  expect(steps).toBeGreaterThan(Math.min(rate, 59) - 1);
  // No time is lost or counted twice, whatever the display; a fight runs at its own speed.
  const passed = frameTimer.now - before.game;
  expect(Math.abs(passed - 10_000)).toBeLessThan(50);
  expect(battleTimer.now - before.fight).toBeCloseTo(passed * 2);
});

test('after a pause the game goes on where it was, and real time has passed', () => {
  const before = { game: frameTimer.now, real: timer.now };
  show(60_000);
  expect(timer.now - before.real).toBeGreaterThanOrEqual(60_000);
  expect(frameTimer.now - before.game).toBeLessThan(300);
});

test('a pool hands out what it was given, once', () => {
  const create = vi.fn(() => ({}));
  const one = Pool.take('thing', create);
  Pool.give('thing', one);
  Pool.give('thing', one);
  expect(Pool.take('thing', create)).toBe(one);
  expect(Pool.take('thing', create)).not.toBe(one);
  expect(create).toHaveBeenCalledTimes(2);
});

test('a host may have the battery spared: half the steps while nobody touches the screen', () => {
  const page = new EventTarget();
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  const stepsInTwoSeconds = () => {
    const before = frameTimer.frame;
    for (let picture = 0; picture < 120; picture++) show(1000 / 60);
    return frameTimer.frame - before;
  };
  const finger = (pointerId: number, type: string) =>
    page.dispatchEvent(Object.assign(new Event(type), { pointerId }));
  time.sparePower();
  expect(stepsInTwoSeconds()).toBeGreaterThan(110);
  expect(stepsInTwoSeconds()).toBeLessThan(65);
  for (const id of [1, 2]) finger(id, 'pointerdown');
  finger(2, 'pointerup');
  for (const _ of [1, 2]) expect(stepsInTwoSeconds()).toBeGreaterThan(110);
  finger(1, 'pointerup');
  expect(stepsInTwoSeconds()).toBeGreaterThan(110);
  expect(stepsInTwoSeconds()).toBeLessThan(65);
});
