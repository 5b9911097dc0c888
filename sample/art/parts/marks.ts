/** Marks of quality, faction and class. */
import { type Context, ellipse, fill, linear, outline, radial, roundedBox, shadowed } from '../kit/brush';
import { darken } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import { icon } from './icon';
import { CREAM, CREAM_GROUND } from './medallion';
import { goldRim } from './ornament';
import { enamel, factions, quality } from './palette';

/** A quality's seal, `size` wide. It is red for all: what is coloured about a hero follows its stars. */
export function seal(ctx: Context, x: number, y: number, size: number, rank: number) {
  const tones = enamel.red;
  // Here (x, y) is the upper left corner, while the faction and class marks take their centre.
  const shape = roundedBox(x, y, size, size, size * 0.2);
  shadowed(ctx, { colour: 'rgba(24,8,30,.5)', blur: 4, down: 2.5 }, () => fill(ctx, shape, tones[2]));
  fill(ctx, shape, linear(ctx, [x, y, x + size, y + size], [tones[1], tones[2]]));
  // The rim stays at 1.6 for seals smaller than 32.
  outline(ctx, shape, goldRim(ctx, x, y, x + size, y + size), Math.max(1.6, size * 0.05));
  // `rank` chooses nothing but the character, 3 giving 珍. It must lie within `quality`, 0 to 6, or
  // reading the entry throws.
  write(ctx, quality[rank].seal, x + size / 2, y + size * 0.52, size * 0.7, '#FFFBEA', {
    align: 'center',
    face: font.brush,
    stroke: darken(tones[2], 0.45),
    strokeWidth: size * 0.12,
  });
}

/** The round mark of a faction, counted from 0. */
export function factionMark(ctx: Context, x: number, y: number, radius: number, faction: number) {
  // Valid from 0 to 4; any other number has no entry to take apart and throws.
  const { sign, tones } = factions[faction];
  shadowed(ctx, { colour: 'rgba(24,8,30,.5)', blur: 4, down: 2.5 }, () =>
    fill(ctx, ellipse(x, y, radius), darken(tones[2], 0.4)),
  );
  // Three discs shrink inwards. With a radius of 50 the dark one reaches 50, the gold 49.5 and the
  // enamel 43, which leaves a gold band 6.5 wide.
  fill(ctx, ellipse(x, y, radius - 0.5), goldRim(ctx, x - radius, y - radius, x + radius, y + radius));
  const spot = [x - radius * 0.3, y - radius * 0.4] as const;
  fill(ctx, ellipse(x, y, radius * 0.86), radial(ctx, x, y, radius, tones, { spot }));
  write(ctx, sign, x, y + 1, radius * 1.08, '#FFFFFF', {
    align: 'center',
    face: font.brush,
    stroke: darken(tones[2], 0.3),
    strokeWidth: radius * 0.2,
  });
}

/** Assassin, archer, mage, controller, healer, lancer, guardian, fighter. */
export const classSigns = [
  'hood',
  'high-shot',
  'fireball',
  'handheld-fan',
  'asian-lantern',
  'spear-feather',
  'checked-shield',
  'wind-slap',
];

export function classMark(ctx: Context, x: number, y: number, size: number, sign: string) {
  // The box starts half a size up and left of (x, y), so the sign drawn at the same point sits in
  // its middle.
  const shape = roundedBox(x - size / 2, y - size / 2, size, size, size * 0.26);
  fill(ctx, shape, '#4A2444');
  outline(ctx, shape, '#E6B45A', 1.5);
  // The sign's longer side takes 0.735 of the box: 29.4 of 40, with 5.3 free at either end. A name
  // without a silhouette throws in `icon`.
  icon(ctx, sign, x, y, size * 0.735, CREAM, { ground: CREAM_GROUND });
}
