/** Titles, badges of office and emblems. Each tier is more ornate than the one before. */
import {
  type Context,
  ellipse,
  fill,
  GOLD,
  glowing,
  line,
  linear,
  outline,
  paint,
  placed,
  radial,
  roundedBox,
  shadowed,
  VERMILION,
} from './kit/brush';
import { type Hex, withAlpha } from './kit/colour';
import { write } from './kit/text';
import { area } from './parts/area';
import { icon } from './parts/icon';
import { CREAM, CREAM_GROUND } from './parts/medallion';
import { goldRim, rays, waves } from './parts/ornament';
import { quality } from './parts/palette';

export const TITLE = { width: 220, height: 64 };
export const OFFICE = { width: 400, height: 360 };
/** How many tiers of badges and of emblems there are. */
export const OFFICES = 9;
/**
 * `emblem` relies on this limit: its four metals serve three tiers each.
 */
export const EMBLEMS = 12;
export const EMBLEM = { width: 180, height: 140 };

const bothSides = (ctx: Context, draw: () => void) => {
  // Draws the right side as given and its mirror image. `stretchY` is spelt out because it would
  // otherwise follow `stretchX` to -1. Signs and lettering stay outside, or they would be mirrored
  // too.
  for (const to of [-1, 1]) placed(ctx, { stretchX: to, stretchY: 1 }, draw);
};

/** A fan of feathers from (x, y) to the upper right. */
function plumes(ctx: Context, x: number, y: number, count: number, length: number, colour: Hex) {
  // Runs backwards so that the first and longest feather ends on top. Each next one is turned 19
  // degrees further and is 9% of `length` shorter; the path is 50 long, hence the division.
  for (let index = count - 1; index >= 0; index--)
    placed(ctx, { x, y, turn: -38 + index * 19, stretchX: (length * (1 - index * 0.09)) / 50 }, () =>
      paint(ctx, 'M0 0C12-10 34-6 50-10C42 6 18 11 0 0Z', colour, { contour: 1.1, light: 0.5 }),
    );
}

/**
 * `rank` indexes `quality` directly here, while `officeBadge` and `emblem` first map theirs to an
 * index.
 */
export function title(ctx: Context, name: string, sign: string, rank: number) {
  const [light, middle, deep] = quality[rank].tones;
  const band = 'M-78-17Q0-23 78-17L88 0L78 18Q0 23-78 18L-88 0Z';
  placed(ctx, { x: TITLE.width / 2, y: TITLE.height / 2 + 3 }, () => {
    bothSides(ctx, () => {
      // Ribbon tails below rank 4, feathers from there on: rank 4 has three, rank 6 five. They
      // come before the band, which hides their roots.
      if (rank < 4) paint(ctx, 'M70-10L104-8L95 5L104 20L70 18Z', deep);
      else plumes(ctx, 72, 4, rank - 1, 38, rank > 5 ? '#FFB04A' : GOLD);
    });
    glowing(ctx, rank >= 5 ? light : deep, rank >= 5 ? 9 : 3, () =>
      fill(ctx, band, linear(ctx, [0, -22, 0, 22], [middle, deep])),
    );
    // The wider dark line goes first, so 1 of it remains visible on either side of the gold.
    line(ctx, band, '#3A1526', 4.4);
    line(ctx, band, goldRim(ctx, -88, -20, 88, 20), 2.4);
    icon(ctx, sign, -60, -3, 42, [CREAM, light], { ground: deep });
    const letters = linear(ctx, [0, -13, 0, 13], ['#FFFFFF', '#FFF6D8', light]);
    // Centred at 19 rather than 0, because the sign takes up the left end of the band.
    write(ctx, name, 19, 1, 27, letters, { align: 'center', stroke: '#2A1420' });
  });
}

/** An embroidered square under an official's hat, whose wings grow with the rank. */
export function officeBadge(ctx: Context, rank: number, sign: string) {
  // Spreads nine ranks over seven qualities: 2 and 3 share one, as do 4 and 5. A rank outside 1 to
  // 9 finds no quality and throws.
  const [light, middle, deep] = quality[[0, 1, 1, 2, 2, 3, 4, 5, 6][rank - 1]].tones;
  placed(ctx, { x: OFFICE.width / 2, y: 218 }, () => {
    if (rank >= 6) rays(ctx, 0, -30, [190, 150], 0.7);
    bothSides(ctx, () => {
      // Rank 3 begins with two feathers of length 87; from rank 6 on the count stays at five while
      // the length still grows, to 129 at rank 9.
      if (rank >= 3) plumes(ctx, 66, 20, Math.min(5, rank - 1), 66 + rank * 7, rank >= 7 ? GOLD : light);
      line(ctx, 'M62 70V104', '#7A1828', 4);
      paint(ctx, 'M55 102H69L74 134H50Z', VERMILION);
      paint(ctx, ellipse(62, 100, 8), GOLD);
    });
    const square = roundedBox(-84, -80, 168, 168, 24);
    shadowed(ctx, {}, () => fill(ctx, square, deep));
    paint(ctx, square, middle, {
      fill: radial(ctx, 0, 0, 120, [light, middle, deep]),
      // The waves reach down to 96 but the square ends at 88; `paint` clips the pattern to the
      // shape.
      pattern: () => waves(ctx, area(-84, 36, 168, 60), withAlpha('#FFFFFF', 0.35), 30),
    });
    outline(ctx, square, '#4A1E24', 12);
    outline(ctx, square, goldRim(ctx, -84, -80, 84, 88), 8);
    icon(ctx, sign, 0, 10, 112, CREAM, { ground: CREAM_GROUND });
    placed(ctx, { y: -72 }, () => {
      const felt = rank >= 9 ? '#8E1E30' : '#3A2E52';
      // Half the span of the hat's wings: 96 at rank 2, where they first appear, and 166 at rank
      // 9.
      const reach = 76 + rank * 10;
      bothSides(ctx, () => {
        const flap = `M40-36Q${reach - 30}-62 ${reach}-52Q${reach + 14}-36 ${reach - 4}-26Q80-22 40-30Z`;
        // The pattern is clipped to the flap, so only the inner half of the gold line, 3 wide, can
        // be seen.
        if (rank > 1) paint(ctx, flap, felt, { pattern: () => rank >= 5 && line(ctx, flap, GOLD, 6) });
      });
      // The hat is built from the back: crown, brim, the band along its lower edge, then the
      // jewel, which grows by 1 with each rank.
      paint(ctx, 'M-38-40C-46-120 46-120 38-40Z', felt, { light: 0.35 });
      paint(ctx, 'M-58 0C-64-76 64-76 58 0Q0 12-58 0Z', felt, { light: 0.35 });
      paint(ctx, 'M-59-16Q0-4 59-16L58 0Q0 12-58 0Z', rank >= 4 ? GOLD : '#8A5A34');
      paint(ctx, ellipse(0, -22, 7 + rank, 8 + rank), middle, { light: 0.6 });
    });
  });
}

/** A shield with a beast; higher tiers grow wings and a crown. */
export function emblem(ctx: Context, tier: number, sign: string) {
  // Two tiers share a quality: 1 and 2 take index 1, 11 and 12 take index 6.
  const [light, middle, deep] = quality[Math.ceil(tier / 2)].tones;
  const metal = ['#C98A50', '#CBD8E0', GOLD, '#FFD25A'][Math.ceil(tier / 3) - 1];
  const shield = 'M0-48Q20-36 42-40C46 10 32 42 0 58C-32 42-46 10-42-40Q-20-36 0-48Z';
  placed(ctx, { x: EMBLEM.width / 2, y: 74 }, () => {
    bothSides(ctx, () =>
      plumes(ctx, 28, -2, 1 + Math.ceil(tier / 3), 40 + tier * 1.7, tier > 10 ? light : metal),
    );
    // Painted before the shield, which covers the foot of the crown.
    if (tier >= 7) paint(ctx, 'M-22-40L-28-64L-12-54L0-71L12-54L28-64L22-40Z', metal, { light: 0.5 });
    glowing(ctx, tier >= 9 ? middle : deep, tier >= 9 ? 12 : 4, () =>
      paint(ctx, shield, metal, { light: 0.5 }),
    );
    // The same shield at 84% leaves a rim of the metal around it, nearly 7 wide at the sides and
    // about 9 at the foot.
    placed(ctx, { stretchX: 0.84 }, () =>
      paint(ctx, shield, middle, { fill: radial(ctx, 0, -6, 62, [light, middle, deep]) }),
    );
    icon(ctx, sign, 0, 0, 54, CREAM, { ground: deep });
  });
}
