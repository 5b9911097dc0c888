/** What effects need of the figures and the ground that they play on. */
import { CELL } from '../formats/walkGrid';

export interface Point {
  x: number;
  y: number;
}

/** A figure that casts an effect or is reached by one. */
export interface MagicHost extends Readonly<Point> {
  /** Its facing, 0 to 7 clockwise from up. */
  readonly dir?: number;
  /** Pictures are drawn for blows that go to the right; this one's go to the left. */
  readonly strikesLeftwards?: boolean;
  /** Nothing once it has left the display. */
  readonly parent: unknown;
  /** The answer may be one object that the figure fills again at the next question. */
  getMagicPoint(point: string): Point;
}

export { CELL };

export const centreOf = (column: number, row: number): Point => ({
  x: (column + 0.5) * CELL,
  y: (row + 0.5) * CELL,
});

/** Figures in a fight count half cells, so their place tells it. */
export const cellOf = ({ x, y }: Readonly<Point>): Point => ({
  x: x / CELL - 0.5,
  y: y / CELL - 0.5,
});

/** A figure's point, to keep. */
export function pointOn(host: MagicHost, point: string): Point {
  const { x, y } = host.getMagicPoint(point);
  return { x, y };
}

export const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The screen angle in degrees from one point to another, clockwise from the right. */
export const angleTo = (from: Point, to: Point) => (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;

export const distanceTo = (from: Point, to: Point) => Math.hypot(to.x - from.x, to.y - from.y);
