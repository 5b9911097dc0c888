/** Pictures. Only `picture` with a skin of the feature's own needs a line in an art list. */
import type { Entry } from '../../formats/layout';
import { type GroupOptions, group } from './groups';
import { type Enamel, GAP, PAGE_WIDTH, type TagTone } from './look';
import { drawn, type Named, type Own, type Piece, piece, type Within } from './piece';
import { widthOfText } from './texts';

type Shown<N extends string> = Piece<'Image', Named<N, 'Image'>>;

/** A picture; with `''` as its skin the screen sets one. */
export function picture<N extends string>(
  name: N,
  skin: string,
  width: number,
  height = width,
  options: Own<'Image'> = {},
): Shown<N> {
  return piece('Image', name, { skin: skin || undefined, width, height, ...options });
}

/** A painted thing: the name of a game-icons picture, in the colours of an enamel. */
export function emblem<N extends string>(
  name: N,
  icon: string,
  enamel: Enamel = 'gold',
  size = 96,
): Shown<N> {
  return picture(name, drawn('emblem', icon, enamel), size);
}

/** A stamp across a row: red for what is done, grey for what is not reached. */
export function seal<N extends string>(
  name: N,
  content: string,
  tone: 'red' | 'grey' | 'green' = 'red',
): Shown<N> {
  return picture(name, drawn('seal', tone, content), 124, 84);
}

/** A small coloured label with fixed words. */
export function tag<N extends string>(name: N, content: string, tone: TagTone = 'warm'): Shown<N> {
  return picture(name, drawn('tag', tone, content), widthOfText(content, 20) + 22, 36);
}

/** Gold letters of the title face, for use on pictures and lacquer. */
export function goldTitle(content: string, size = 40): Piece<'Image'> {
  const width = widthOfText(content, size + 2) + Math.round(size * 0.4);
  return picture('', drawn('gold', size, content), width, Math.ceil(size * 1.4));
}

/** From what is to what will be. */
export const arrow = <N extends string = ''>(name = '' as N): Shown<N> =>
  picture(name, 'kitUI/arrow.png', 48, 44);

/** A thread between two sections. */
export const divider = (): Piece<'Image'> => piece('Image', '', { skin: 'kitUI/divider.png', height: 4 });

/** A landscape: every seed gives another. */
export interface Landscape {
  hour: 'dawn' | 'noon' | 'dusk' | 'night';
  seed: number;
  lake?: boolean;
}

export const landscape = (
  kind: 'vista' | 'poster' | 'scene' | 'stage',
  { hour, seed, lake }: Landscape,
  ...size: number[]
) => drawn(kind, hour, seed, lake ? 'lake' : 'meadow', ...size);

/**
 * A landscape in a gold frame with a column on it, darker at the left: the head of an event, the door to a mode. A
 * `hero`, by the `res` of the table, stands at the right.
 */
export function banner<const C extends readonly Entry[], N extends string = ''>(
  options: Landscape & Omit<GroupOptions<N>, 'ground'> & { hero?: number },
  ...child: C
): Piece<'Image', Named<N, 'Image'> | Within<C>> {
  const { hour, seed, lake, hero, name = '', width = PAGE_WIDTH, height = 190, ...spacing } = options;
  const look = { hour, seed, lake };
  const skin = hero
    ? landscape('poster', look, width, height, hero)
    : landscape('vista', look, width, height);
  const { arrangement } = group(
    'column',
    { gap: GAP.small, pad: [16, 28, 20, 28], align: 'start', ...spacing },
    [],
  );
  return piece('Image', name, { skin, width, height }, { arrangement, child });
}
