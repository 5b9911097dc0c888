/** The pieces of the panel over a fight: the two sides' banners, the round's shield, speed and skipping. */
import { type Context, fill, fillBox, linear, outline, placed, shadowed, within } from '../kit/brush';
import { type Hex, withAlpha } from '../kit/colour';
import { write, writeGold } from '../kit/text';
import type { Picture } from '../picture';
import { area } from './area';
import { medallion, portraitFrame } from './medallion';
import { goldRim, waves } from './ornament';
import type { Enamel } from './palette';

/**
 * Describes the panel's pieces as pictures: a size in their own units and a `draw` that paints
 * from (0, 0) when it is called. The banner and the shield are layered alike, with a flat dark
 * shape that casts this shadow, a gradient over it and a gold rim last. The round buttons share
 * one builder that sets a sign and a caption on a medallion.
 */
const SHADOW = { blur: 6, down: 3 };

/** Points to the right, or mirrored to the left. */
export const sideBanner = (colours: readonly Hex[], mirrored = false): Picture => ({
  width: 304,
  height: 86,
  // Mirroring moves the origin to the right edge and flips x, so the tip at 300 lands at 304 - 300
  // = 4. The colours flip too: the first one then lies at the right.
  draw: (ctx, { width }) =>
    placed(ctx, mirrored ? { x: width, stretchX: -1, stretchY: 1 } : {}, () => {
      const flag = 'M-4 4H262C272 16 284 28 300 38C284 48 272 60 262 76H-4Z';
      shadowed(ctx, SHADOW, () => fill(ctx, flag, '#341A35'));
      fill(ctx, flag, linear(ctx, [0, 0, width, 0], colours));
      // The scallops fill a plain rectangle, so they are held to the flag or they would show
      // beside its tapering tip.
      within(ctx, flag, () => waves(ctx, area(0, 4, width, 74), withAlpha('#FFFFFF', 0.1), 28));
      outline(ctx, flag, goldRim(ctx, 0, 4, width, 76), 2.8);
    }),
});

export const roundShield: Picture = {
  width: 152,
  height: 112,
  draw: (ctx, { width, height }) => {
    const shield = 'M26 4H126C128 26 140 36 146 48C134 70 112 88 76 100C40 88 18 70 6 48C12 36 24 26 26 4Z';
    shadowed(ctx, SHADOW, () => fill(ctx, shield, '#4A1A38'));
    fill(ctx, shield, linear(ctx, [0, 0, 0, height], ['#8A3C56', '#5C2446', '#341A35']));
    outline(ctx, shield, goldRim(ctx, 0, 0, width, height), 3.2);
    write(ctx, '回合', width / 2, 22, 20, '#F6D9A8', { align: 'center' });
  },
};

export const headRing: Picture = {
  width: 80,
  height: 80,
  // The empty callback paints nothing, so the ring keeps the default ground of `portraitFrame`.
  draw: (ctx) => portraitFrame(ctx, 40, 40, 37, () => {}),
};

/** Darkens the field's foot. */
export const dusk: Picture = {
  width: 16,
  height: 150,
  stretched: true,
  draw: (ctx, { width, height }) => {
    // Both ends are the same colour and only the opacity changes, which keeps the fade from
    // shifting in hue.
    const shade = linear(ctx, [0, 0, 0, height], [withAlpha('#1A0E2A', 0), withAlpha('#1A0E2A', 0.85)]);
    fillBox(ctx, 0, 0, width, height, shade);
  },
};

/**
 * `sign` paints around (0, 0), which is moved to the medallion's centre first.
 */
const captioned = (caption: string, colour: Enamel, sign: (ctx: Context) => void): Picture => ({
  width: 96,
  height: 106,
  draw: (ctx) => {
    medallion(ctx, 48, 44, 41, colour);
    placed(ctx, { x: 48, y: 44 }, sign);
    write(ctx, caption, 48, 90, 22, '#FFF6E0', { align: 'center', stroke: '#2A1420' });
  },
});

export const speedButton = (speed: number) =>
  captioned('加速', 'azure', (ctx) =>
    writeGold(ctx, `×${speed}`, 0, 0, 38, { align: 'center', stroke: '#12305A' }),
  );

export const skipButton = captioned('跳过', 'red', (ctx) => {
  const arrows = 'M-18-13L-4 0L-18 13ZM-2-13L12 0L-2 13ZM14-13H18V13H14Z';
  // The stroke goes first; the fill then hides its inner half and leaves 3.5 of the 7 outside.
  outline(ctx, arrows, '#5A1020', 7);
  fill(ctx, arrows, '#FFF4D8');
});
