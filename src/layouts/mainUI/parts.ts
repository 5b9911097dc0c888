/** What both bars are made of. They lie over the scene, so every place is given. */
import type { Entry } from '../../formats/layout';
import { alone } from '../kit/arrange';
import { type Named, type Own, type Piece, piece, type Within } from '../kit/piece';

/** A whole screen without a frame. */
export function overlay<const C extends readonly Entry[]>(
  name: string,
  ...child: C
): Piece<'View', Within<C>> {
  return piece('View', '', { name, width: 720, height: 1280 }, { child: child.map(alone) });
}

/** Holds controls that are shown, hidden and moved together. */
export function box<N extends string, const C extends readonly Entry[]>(
  name: N,
  props: Own<'Box'>,
  ...child: C
): Piece<'Box', Named<N, 'Box'> | Within<C>> {
  return piece('Box', name, props, { child });
}

/** A button that is one picture, which bears its name. */
export function face<N extends string>(
  atlas: string,
  name: N,
  x: number,
  y: number,
  { width, height }: { width: number; height: number },
): Piece<'Button', Named<N, 'Button'>> {
  return piece('Button', name, { skin: `${atlas}/${name}.png`, stateNum: 1, x, y, width, height });
}

export function clip<N extends string>(
  name: N,
  props: Own<'FontClip'>,
): Piece<'FontClip', Named<N, 'FontClip'>> {
  return piece('FontClip', name, props);
}

/** The buttons of functions: the picture's size, and the middle and radius of the medallion in it. */
export const medallions = {
  bottom: { width: 108, height: 112, x: 54, y: 54, radius: 37 },
  top: { width: 92, height: 104, x: 46, y: 48, radius: 37 },
  small: { width: 64, height: 74, x: 32, y: 30, radius: 26 },
} as const;
