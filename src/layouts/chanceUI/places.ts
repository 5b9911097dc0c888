/** Where things lie on the boards of the games. Layouts, pages and painters all go by these. */
export type Place = readonly [x: number, y: number];

export const BOARD = { width: 620, height: 674 };
/** From here down a board holds its buttons. */
export const FOOT = 560;

/** Middles of the cells of a frame of this many columns and rows, clockwise from the upper left. */
function ring(columns: number, rows: number, top: number, stepY: number): Place[] {
  const stepX = 98;
  const left = (BOARD.width - (columns - 1) * stepX) / 2;
  const side = (length: number, place: (index: number) => Place) =>
    Array.from({ length: length - 1 }, (_, index) => place(index));
  return [
    ...side(columns, (index) => [index, 0]),
    ...side(rows, (index) => [columns - 1, index]),
    ...side(columns, (index) => [columns - 1 - index, rows - 1]),
    ...side(rows, (index) => [0, rows - 1 - index]),
  ].map(([column, row]) => [left + column * stepX, top + row * stepY]);
}

export const huntPlaces = ring(6, 5, 72, 106);
/** The two cells of the great prizes. */
export const HUNT_CORNERS = [6, 15];

export const squarePlaces = ring(6, 6, 62, 89);

/** A grid of five by five: its corner, and the side of a cell. */
export interface Grid {
  x: number;
  y: number;
  step: number;
}
export const COLUMNS = 5;
export const HALL: Grid = { x: 65, y: 40, step: 98 };
export const CARD: Grid = { x: 105, y: 128, step: 82 };
/** The card's paper reaches this far beyond its cells. */
export const CARD_RIM = { x: 70, y: 16 };

/** The middle of a cell, counted from 1 and row by row. */
export const placeIn = ({ x, y, step }: Grid, cell: number): Place => [
  x + (((cell - 1) % COLUMNS) + 0.5) * step,
  y + (Math.floor((cell - 1) / COLUMNS) + 0.5) * step,
];

/** `face` is the radius within the rim; the first sector ends straight up. */
export const WHEEL = { x: 310, y: 286, radius: 266, face: 230, sectors: 8, sector: 45 };
export const wheelPlaces = Array.from({ length: WHEEL.sectors }, (_, index): Place => {
  const angle = ((index - 0.5) * WHEEL.sector * Math.PI) / 180;
  return [Math.round(WHEEL.x + 162 * Math.sin(angle)), Math.round(WHEEL.y - 162 * Math.cos(angle))];
});
/** The light on the first sector, and where in it the wheel's hub lies. */
export const BEAM = { width: 196, height: 262, pivotX: 180, pivotY: 246 };

export const peachPlaces: readonly Place[] = [
  [160, 212],
  [312, 190],
  [462, 214],
  [92, 346],
  [238, 332],
  [386, 334],
  [530, 350],
  [166, 466],
];

/** The machine of the reels, and the window of the first of them. */
export const MACHINE = { width: 572, height: 330 };
export const REELS = { count: 5, x: 50, y: 104, width: 88, height: 156, step: 96 };
/** A reel's digits lie `cell` apart, and with the offset `rest` it shows a 1. */
export const STRIP = { cell: 98, rest: -200 };
