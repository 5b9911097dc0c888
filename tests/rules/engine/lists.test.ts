import '../../helpers/display';
import { describe, expect, it } from 'vitest';
import { Box } from '../../../src/engine/controls/Box';
import type { Control } from '../../../src/engine/controls/Control';
import { LinePlaces } from '../../../src/engine/controls/LinePlaces';
import { List } from '../../../src/engine/controls/List';
import { ScrollMotion } from '../../../src/engine/controls/ScrollMotion';
import { Handler } from '../../../src/engine/Handler';
import { ease } from '../../../src/engine/time/ease';

const STEP = 1000 / 60;

/** A window of 400 over content of 2000, where a finger has just dragged by `speed` pixels a millisecond. */
function thrown(speed: number, from = 0, page = 0) {
  const motion = new ScrollMotion();
  motion.resize(400, 1600);
  motion.moveTo(from);
  motion.startDrag(0);
  for (let time = 10; time <= 50; time += 10) motion.dragBy(speed * 10, time);
  motion.endDrag(55, page);
  return motion;
}

/** Runs until it rests; returns how far it went on the way. */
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
    motion.startDrag(0);
    motion.dragBy(-100, 10);
    const first = -motion.position;
    motion.dragBy(-100, 20);
    expect(first).toBeLessThan(60);
    expect(-motion.position - first).toBeLessThan(first);
    motion.dragBy(400, 30);
    expect(motion.position).toBe(200);
    motion.endDrag(500);
    expect(motion.running).toBe(false);
  });

  it('comes to rest on the next page in the direction of the throw', () => {
    for (const [speed, from, to] of [
      [1, 400, 800],
      [-1, 400, 0],
      [0.01, 400, 400],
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

class Row extends Box {
  constructor() {
    super();
    this.size(200, 40);
    this.addChild(new Box()).name = 'selectBox';
  }
}

/** A list of rows of 40 with gaps of 10 in a window of 200, and what it reported. */
function listOf(count: number) {
  const list = new List<number>();
  const drawn: number[] = [];
  const chosen: number[] = [];
  Object.assign(list, { repeatX: 1, spaceY: 10, vScrollBarSkin: ' ' });
  list.size(200, 200);
  list.itemRender = Row;
  list.renderHandler = Handler.create(undefined, (cell: Control, index: number) => {
    expect(cell.dataSource).toBe(index);
    drawn.push(index);
  });
  list.selectHandler = Handler.create(undefined, (index: number) => chosen.push(index));
  list.array = Array.from({ length: count }, (_, index) => index);
  return { list, drawn, chosen, take: () => drawn.splice(0).sort((a, b) => a - b) };
}

const selected = ({ cells }: List<number>) =>
  cells.filter((cell) => cell.getChildByName('selectBox')!.visible).map((cell) => cell.dataSource);

describe('List', () => {
  it('has cells only for the rows in view, and draws only those that come into it', () => {
    const { list, take } = listOf(10_000);
    expect(take()).toEqual([0, 1, 2, 3]);
    list.scrollPosition = 75;
    expect(take()).toEqual([4, 5]);
    expect([list.startIndex, list.cells.length, list.getCell(0)]).toEqual([1, 5, undefined]);
    list.scrollTo(5000);
    expect([list.startIndex, list.cells.length, list.getCell(5000)?.y]).toEqual([5000, 4, 250_000]);
    list.scrollTo(20_000);
    expect(list.cells.at(-1)?.dataSource).toBe(9999);
    take();
    list.array = [0, 1];
    expect([list.scrollPosition, take()]).toEqual([0, [0, 1]]);
  });

  it('draws again for a new array, a new choice and on request', () => {
    const { list, take } = listOf(3);
    expect(take()).toEqual([0, 1, 2]);
    list.refresh();
    expect(take()).toEqual([0, 1, 2]);
    list.selectedIndex = 1;
    expect(take()).toEqual([0, 1, 2]);
    list.array = [0];
    expect(take()).toEqual([0]);
  });

  it('runs its handler when the choice changes, by tap or in code, and marks the chosen row', () => {
    const { list, chosen } = listOf(100);
    const tap = (index: number) => {
      const cell = list.getCell(index) as Control;
      cell.notify('tap', { target: cell, x: 0, y: 0, stop() {} });
    };
    list.selectedIndex = 2;
    list.selectedIndex = 2;
    tap(2);
    tap(3);
    expect([chosen, selected(list)]).toEqual([[2, 3], [3]]);
    list.selectedIndex = -1;
    tap(3);
    expect([chosen, selected(list)]).toEqual([[2, 3, -1, 3], [3]]);
    list.scrollTo(50);
    expect(selected(list)).toEqual([]);
    list.selectEnable = false;
    tap(51);
    expect(list.selectedIndex).toBe(3);
  });

  it('follows the height that a row takes while it is drawn', () => {
    const { list } = listOf(50);
    list.renderHandler = Handler.create(undefined, (cell: Control, index: number) => {
      cell.height = index % 2 ? 100 : 40;
    });
    list.refresh();
    expect(list.cells.map((cell) => cell.y)).toEqual([0, 50, 160]);
    list.scrollTo(50);
    const last = list.cells.at(-1) as Control;
    expect([last.dataSource, last.y + last.height - list.scrollPosition]).toEqual([49, 200]);
  });

  it('without a scroll bar shows as many items as it has places', () => {
    const { list } = listOf(100);
    Object.assign(list, { vScrollBarSkin: '', repeatX: 2, repeatY: 3 });
    expect(list.cells.map((cell) => [cell.x, cell.y])).toEqual([
      [0, 0],
      [200, 0],
      [0, 50],
      [200, 50],
      [0, 100],
      [200, 100],
    ]);
  });
});
