/** Heads are painted too large and then drawn smaller, towards the neck: a giant's most of all. */
import { placed } from '../../art/kit/brush';
import type { Ctx, Painter, Point } from '../rig/types';
import type { Build, Look } from './types';

export const NECK: Point = [4, -206];
const SIZES: Record<Build, number> = { child: 0.97, slight: 0.93, strong: 0.89, stout: 0.91, giant: 0.83 };
export const headSize = ({ build }: Look) => SIZES[build];

export const inHead = (look: Look, draw: Painter) => (ctx: Ctx) => {
  const size = headSize(look);
  placed(ctx, { x: NECK[0] * (1 - size), y: NECK[1] * (1 - size), stretchX: size }, draw);
};
export const headPoint =
  (look: Look) =>
  ([x, y]: Point): Point => [
    NECK[0] + (x - NECK[0]) * headSize(look),
    NECK[1] + (y - NECK[1]) * headSize(look),
  ];
