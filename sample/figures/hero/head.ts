/** Heads are painted a little too large and then drawn smaller, towards the neck. */
import { placed } from '../../art/kit/brush';
import type { Ctx, Painter, Point } from '../rig/types';

export const NECK: Point = [4, -206];
const SIZE = 0.93;

export const inHead = (draw: Painter) => (ctx: Ctx) =>
  placed(ctx, { x: NECK[0] * (1 - SIZE), y: NECK[1] * (1 - SIZE), stretchX: SIZE }, draw);
export const headPoint = ([x, y]: Point): Point => [
  NECK[0] + (x - NECK[0]) * SIZE,
  NECK[1] + (y - NECK[1]) * SIZE,
];
