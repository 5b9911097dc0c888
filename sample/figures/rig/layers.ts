/** Shorthands for declaring layers. */
import { netOf } from './mesh';
import type { Layer, Matrix, Painter, Picture, Weigh } from './types';

/** With one painter, or several by name when the layer changes its picture. */
export const layer = (
  name: string,
  bone: string,
  paint: Painter | Record<string, Painter>,
  more?: Partial<Layer>,
): Layer => ({
  name,
  bone,
  pictures: typeof paint === 'function' ? { [name]: paint } : paint,
  ...more,
});

/** Bends with the bones that `weigh` names for each point. */
export const soft = (weigh: Weigh, columns: number, rows: number, laid?: Matrix) => ({
  soft: (picture: Picture) => netOf(picture, weigh, columns, rows, laid),
});
