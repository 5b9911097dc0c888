/**
 * What stands where on a map that is walked on, from its row in the table of maps. The picture and the walk grid both
 * follow from this plan, so nobody walks through a rock or is stopped by air.
 */
import { MapGridEnum, type WalkGrid } from '../../src/formats/walkGrid';
import { type Chance, chanceOf, pick } from '../art/kit/chance';

export type Cell = readonly [x: number, y: number];

/** In cells: the ground that a thing takes, and how far up and aside it hides who stands behind it. */
export const things = {
  pine: { width: 1, depth: 1, up: 3, aside: 1 },
  blossom: { width: 1, depth: 1, up: 3, aside: 1 },
  bamboo: { width: 2, depth: 1, up: 4, aside: 0 },
  boulder: { width: 2, depth: 1, up: 1, aside: 0 },
  crag: { width: 4, depth: 2, up: 3, aside: 0 },
  lantern: { width: 1, depth: 1, up: 1, aside: 0 },
  pagoda: { width: 3, depth: 2, up: 4, aside: 0 },
  hall: { width: 6, depth: 2, up: 2, aside: 0 },
  pond: { width: 8, depth: 5, up: 0, aside: 0 },
} as const;

/** `x` is its first column and `y` its last row, on which its foot stands. */
export interface Thing {
  kind: keyof typeof things;
  x: number;
  y: number;
  seed: number;
}

export interface Plan {
  cols: number;
  rows: number;
  /** Rows that the mountains take. */
  horizon: number;
  /** Where players arrive, the paved middle, and the roads through the monsters' places. */
  arrival: Cell;
  square: Cell;
  roads: Cell[][];
  /** From the back to the front. */
  things: Thing[];
  grid: WalkGrid;
}

export interface Outline {
  seed: number;
  cols: number;
  rows: number;
  arrival: Cell;
  /** Stay free, and the ring road leads through them. */
  places: readonly Cell[];
  landmark: string;
}

/** Rows at the top that the mountains take, where the places leave room. */
const HORIZON = 7;
/** Cells that stay free around the middle of a road and of a square. */
const ROAD = 1.6;
export const SQUARE = 4;
/** Around the place of arrival, where not even a tree may lean in: who arrives is seen. */
const CLEARING = 2.5;

const TREES: readonly Thing['kind'][] = ['pine', 'blossom', 'bamboo'];
const WILD: readonly Thing['kind'][] = [
  'pine',
  'pine',
  'pine',
  'blossom',
  'blossom',
  'bamboo',
  'boulder',
  'boulder',
];

export function planOf({ seed, cols, rows, arrival, places, landmark }: Outline): Plan {
  const chance = chanceOf(seed);
  const square = middleOf(places);
  const gates = [0, 1, 2, 3].map((quarter) => places[Math.floor((quarter * places.length) / 4)]);
  const nearest = [...places].sort((a, b) => apart(a, arrival) - apart(b, arrival))[0];
  const roads = [[...places, places[0]], [arrival, nearest], ...gates.map((gate) => [square, gate])];
  const horizon = Math.min(HORIZON, ...places.map(([, y]) => y - 1));
  const land = new Land(cols, rows, horizon, chance, arrival);
  for (const road of roads) for (let at = 1; at < road.length; at++) land.keepAlong(road[at - 1], road[at]);
  land.keepAround(square, SQUARE + 0.5);
  land.keepAround(arrival, CLEARING);

  const per = (cells: number) => Math.round((cols * rows) / cells);
  for (const [x, y] of [square, arrival, ...gates]) for (const _ of [0, 1]) land.putNear('lantern', x, y, 5);
  if (landmark === 'lamps') for (const [x, y] of places) land.putNear('lantern', x, y, 3);
  land.putNear('hall', square[0] + 3, square[1] - 4, 6);
  land.putNear('pagoda', arrival[0] - 1, arrival[1] - 3, 6);
  land.scatter(['pond'], per(700));
  land.scatter(['pagoda', 'hall'], per(1500));
  land.scatter(['crag'], per(260));
  land.scatter(WILD, per(42));
  return {
    cols,
    rows,
    horizon,
    arrival,
    square,
    roads,
    grid: land.grid,
    things: land.things.sort((a, b) => a.y - b.y),
  };
}

/** Whether a cell of a thing's ground is its own: a pond leaves the corners free. */
export function covers({ kind, x, y }: Thing, col: number, row: number): boolean {
  const { width, depth } = things[kind];
  const across = (col + 0.5 - x - width / 2) / (width / 2);
  const along = (row - 0.5 - y + depth / 2) / (depth / 2);
  return kind !== 'pond' || Math.hypot(across, along) <= 1;
}

/**
 * A map while things are being placed. They keep a cell's distance from each other, so every free cell can be reached.
 */
class Land {
  readonly things: Thing[] = [];
  readonly grid: number[][];
  private readonly _taken: boolean[][];

  constructor(
    private readonly _cols: number,
    private readonly _rows: number,
    private readonly _horizon: number,
    private readonly _chance: Chance,
    private readonly _arrival: Cell,
  ) {
    const filled = <T>(of: (row: number) => T) =>
      Array.from({ length: _rows }, (_, row) => new Array<T>(_cols).fill(of(row)));
    this.grid = filled<number>((row) => (row < _horizon ? MapGridEnum.OBSTACLE : 0));
    this._taken = filled((row) => row <= _horizon);
  }

  keepAround([x, y]: Cell, radius: number) {
    const reach = Math.ceil(radius);
    for (const [col, row] of this._cells(
      Math.round(x) - reach,
      Math.round(y) - reach,
      2 * reach + 1,
      2 * reach + 1,
    ))
      if (apart([col, row], [x, y]) <= radius) this._taken[row][col] = true;
  }

  keepAlong(from: Cell, to: Cell) {
    const steps = Math.ceil(apart(from, to) * 2) || 1;
    for (let step = 0; step <= steps; step++)
      this.keepAround(
        [from[0] + ((to[0] - from[0]) * step) / steps, from[1] + ((to[1] - from[1]) * step) / steps],
        ROAD,
      );
  }

  scatter(kinds: readonly Thing['kind'][], count: number) {
    for (let made = 0; made < count; made++)
      this.putNear(
        pick(this._chance, kinds),
        this._cols / 2,
        this._rows / 2,
        Math.max(this._cols, this._rows) / 2,
      );
  }

  /** Gives up where there is no room. */
  putNear(kind: Thing['kind'], x: number, y: number, radius: number) {
    const near = (middle: number) => Math.round(middle + (this._chance() * 2 - 1) * radius);
    for (let tries = 0; tries < 60; tries++) if (this._put(kind, near(x), near(y))) return;
  }

  private _put(kind: Thing['kind'], x: number, y: number): boolean {
    const { width, depth, up, aside } = things[kind];
    const top = y - depth + 1;
    if (x < 1 || x + width >= this._cols || top < 0 || y >= this._rows - 1) return false;
    const hidden = this._cells(x - aside, top - up, width + 2 * aside, up);
    if (this._cells(x, top, width, depth).some(([col, row]) => this._taken[row][col])) return false;
    if (hidden.some(([col, row]) => row >= this._horizon && this.grid[row][col] & MapGridEnum.OBSTACLE))
      return false;
    // Only a tree may lean over a road: a rock there would look like the end of it.
    if (!TREES.includes(kind) && hidden.some(([col, row]) => this._taken[row][col])) return false;
    if (hidden.some((cell) => apart(cell, this._arrival) <= CLEARING)) return false;
    const thing = { kind, x, y, seed: Math.floor(this._chance() * 1e6) };
    this.things.push(thing);
    for (const [col, row] of this._cells(x, top, width, depth))
      if (covers(thing, col, row)) this.grid[row][col] |= MapGridEnum.OBSTACLE;
    for (const [col, row] of hidden) this.grid[row][col] |= MapGridEnum.OCCLUSION;
    for (const [col, row] of [...hidden, ...this._cells(x - 1, top - 1, width + 2, depth + 2)])
      this._taken[row][col] = true;
    return true;
  }

  /** The cells of a rectangle that lie on the map. */
  private _cells(left: number, top: number, width: number, height: number): Cell[] {
    const cells: Cell[] = [];
    for (let row = Math.max(0, top); row < Math.min(this._rows, top + height); row++)
      for (let col = Math.max(0, left); col < Math.min(this._cols, left + width); col++)
        cells.push([col, row]);
    return cells;
  }
}

const apart = (a: Cell, b: Cell) => Math.hypot(a[0] - b[0], a[1] - b[1]);

function middleOf(cells: readonly Cell[]): Cell {
  const mean = (axis: 0 | 1) => Math.round(cells.reduce((sum, cell) => sum + cell[axis], 0) / cells.length);
  return [mean(0), mean(1)];
}

/** From the cells of a row of the table of maps. */
export function outlineOf(row: Readonly<Record<string, string>>): Outline {
  const cell = (text: string) => text.split(/[-x]/).map(Number) as unknown as Cell;
  const [cols, rows] = cell(row['~cells']);
  const places = row.mon_pos.split(',').map(cell);
  return {
    seed: Number(row.res),
    cols,
    rows,
    arrival: cell(row.brothPos),
    places,
    landmark: row['~landmark'],
  };
}
