/** One thing as the focus of a screen. */
import type { Entry } from '../../formats/layout';
import { sizeOf } from './arrange';
import type { Spacing } from './groups';
import { POPUP_WIDTH, SHOWCASE_FOOT } from './look';
import { banner, type Landscape, landscape } from './pictures';
import { at, change, type Piece, type Within } from './piece';

/** Where the thing stands, in percent of the width. */
const ACROSS = { middle: 50, right: 78 };

type ShowcaseOptions = Landscape & Spacing & { width?: number; height: number; side?: keyof typeof ACROSS };

/**
 * A `banner` in which `thing` stands on a jade disc in rays, beside or under the other children. A thing without a size
 * is the place of a figure's feet.
 */
export function showcase<T extends Entry, const C extends readonly Entry[]>(
  { side = 'right', width = POPUP_WIDTH, ...options }: ShowcaseOptions,
  thing: T,
  ...child: C
): Piece<'Image', Within<[T, ...C]>> {
  const x = (width * ACROSS[side]) / 100 - (sizeOf(thing, 'width') ?? 0) / 2;
  const y = options.height - SHOWCASE_FOOT - (sizeOf(thing, 'height') ?? 0);
  const skin = landscape('showcase', options, width, options.height, ACROSS[side]);
  const centred = side === 'middle' && ({ align: 'center', justify: 'start' } as const);
  const framed = banner({ width, ...centred, ...options }, at(Math.round(x), y, thing), ...child);
  return change(framed, { skin } as object) as never;
}
