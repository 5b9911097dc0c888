/** Pictures. Only `picture` with a skin of the feature's own needs a line in an art list. */
import type { Entry } from '../../formats/layout';
import { type GroupOptions, group } from './groups';
import { type Enamel, GAP, MEDAL, PAGE_WIDTH, POPUP_WIDTH, type TagTone } from './look';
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

/** A painted still life, by its name in `sample/art/scenes/prizes.ts`: for places where an emblem would look flat. */
export const prize = (what: string, size: number): Piece<'Image'> => picture('', drawn('prize', what), size);

/** A medallion for each kind of entry, all in one place; `showBadge` chooses. */
export function badges<N extends string>(
  name: N,
  kinds: Record<string, readonly [icon: string, enamel: Enamel]>,
  size = 64,
): Piece<'Box', Named<N, 'Box'>> {
  const scale = size / MEDAL.diameter;
  const place = {
    x: size / 2 - MEDAL.x * scale,
    y: size / 2 - MEDAL.y * scale,
    scaleX: scale,
    scaleY: scale,
  };
  const all = Object.entries(kinds).map(([kind, [icon, enamel]]) =>
    picture('', drawn('medal', icon, enamel), MEDAL.width, MEDAL.height, { name: kind, ...place }),
  );
  return group('stack', { name, width: size, height: size }, all) as never;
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
  kind: 'vista' | 'view' | 'poster' | 'showcase' | 'scene' | 'stage',
  { hour, seed, lake }: Landscape,
  ...details: (number | string)[]
) => drawn(kind, hour, seed, lake ? 'lake' : 'meadow', ...details);

/** What stands at the right: a hero or beast by the `res` of its table, or a thing of `sample/art/scenes/prizes.ts`. */
export type Prized = Landscape & { hero?: number; prize?: string };
/** `bright`: figures stand all over it, so that no side is darkened for words. */
type BannerLook = (Prized & { bright?: boolean }) | { skin: string };

function bannerSkin(look: BannerLook, ...size: number[]): string {
  if ('skin' in look) return look.skin;
  const shown = look.prize ?? look.hero;
  if (shown) return landscape('poster', look, ...size, shown);
  return landscape(look.bright ? 'view' : 'vista', look, ...size);
}

/**
 * A landscape in a gold frame with a column on it, darker at the left: the head of an event, the door to a mode. Its
 * `hero` or `prize` stands at the right. With a `skin` it is a poster of the feature's own.
 */
export function banner<const C extends readonly Entry[], N extends string = ''>(
  options: BannerLook & Omit<GroupOptions<N>, 'ground'>,
  ...child: C
): Piece<'Image', Named<N, 'Image'> | Within<C>> {
  const { name = '', width = PAGE_WIDTH, height = 190, justify = 'center' } = options;
  const { gap = GAP.small, pad = [16, 28, 20, 28], align = 'start' } = options;
  const { arrangement } = group('column', { gap, pad, align, justify }, []);
  const skin = bannerSkin(options, width, height);
  return piece('Image', name, { skin, width, height }, { arrangement, child });
}

/** The head of a ranking in a pop-up: the winners' steps, and at their left the player's own figures. */
export const podium = <const C extends readonly Entry[]>(...child: C) =>
  banner(
    { skin: 'kitUI/podium.png', width: POPUP_WIDTH, height: 166, gap: 0, pad: [8, 28, 12, 28] },
    ...child,
  );
