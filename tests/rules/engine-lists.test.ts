import { describe, expect, it } from 'vitest';
import { LinePlaces } from '../../src/engine/controls/LinePlaces';
import { ScrollMotion } from '../../src/engine/controls/ScrollMotion';
import { ease } from '../../src/engine/ease';

const STEP = 1000 / 60;

/** A window of 400 over content of 2000, where a finger has just drawn by `speed` pixels a millisecond. */
function thrown(speed: number, from = 0, page = 0) {
  const motion = new ScrollMotion();
  motion.resize(400, 1600);
  motion.moveTo(from);
  motion.hold(0);
  for (let time = 10; time <= 50; time += 10) motion.draw(speed * 10, time);
  motion.release(55, page);
  return motion;
}

/** Runs until it rests; answers how far it went on the way. */
function settle(motion: ScrollMotion) {
  let furthest = motion.position;
  let nearest = motion.position;
  for (let i = 0; i < 600 && motion.running; i++) {
    motion.step(STEP);
    furthest = Math.max(furthest, motion.position);
    nearest = Math.min(nearest, motion.position);
  }
  expect(motion.running).toBe(false);
  return { furthest, nearest };
}

describe('ScrollMotion', () => {
  it('runs on when thrown and comes to rest within the content', () => {
    const motion = thrown(1.5);
    settle(motion);
    expect(motion.position).toBeGreaterThan(600);
    expect(motion.position).toBeLessThan(1600);
  });

  it('bounces at both ends and comes back exactly', () => {
    const down = thrown(5, 1200);
    const { furthest } = settle(down);
    expect(furthest).toBeGreaterThan(1620);
    expect(furthest).toBeLessThan(1900);
    expect(down.position).toBe(1600);

    const up = thrown(-1, 20);
    expect(settle(up).nearest).toBeLessThan(-10);
    expect(up.position).toBe(0);
  });

  it('gives way ever less beyond an end, and throws nothing when the finger rested', () => {
    const motion = new ScrollMotion();
    motion.resize(400, 1600);
    motion.hold(0);
    motion.draw(-100, 10);
    const first = -motion.position;
    motion.draw(-100, 20);
    expect(first).toBeLessThan(60);
    expect(-motion.position - first).toBeLessThan(first);
    motion.draw(400, 30);
    expect(motion.position).toBe(200);
    motion.release(500);
    expect(motion.running).toBe(false);
  });

  it('comes to rest on the next page in the direction of the throw', () => {
    for (const [speed, from, to] of [
      [1, 400, 800],
      [-1, 400, 0],
      [0.01, 420, 400],
    ]) {
      const motion = thrown(speed, from, 400);
      settle(motion);
      expect(motion.position).toBe(to);
    }
  });

  it('glides to a place in the given time, also when content above it grows meanwhile', () => {
    const motion = new ScrollMotion();
    motion.resize(400, 1600);
    motion.moveTo(1000, 500, ease.linear);
    motion.step(250);
    expect(motion.position).toBeCloseTo(500);
    motion.shift(100);
    motion.step(250);
    expect(motion.position).toBe(1100);
    expect(motion.running).toBe(false);
  });
});

describe('LinePlaces', () => {
  it('finds the line at a position whether lines are equal or not', () => {
    const lines = new LinePlaces();
    lines.set(10_000, 70, 10);
    expect([lines.startOf(9999), lines.lineAt(799_920), lines.total]).toEqual([799_920, 9999, 799_990]);

    expect(lines.measure(2, 200)).toBe(true);
    expect(lines.measure(3, 70)).toBe(false);
    expect([lines.startOf(2), lines.startOf(3), lines.total]).toEqual([160, 370, 800_120]);
    expect([159, 160, 369, 370, 9e9].map((place) => lines.lineAt(place))).toEqual([1, 2, 2, 3, 9999]);
    expect(lines.measure(2, 70)).toBe(true);
    expect(lines.startOf(3)).toBe(240);
  });
});
