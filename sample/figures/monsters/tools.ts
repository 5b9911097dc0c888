/** What little ones fight with: whatever lay around. Painted upright with the gripping hand at (0, 0). */
import { ellipse, fill, GOLD, line, paint, roundedBox, STEEL, VERMILION } from '../../art/kit/brush';
import type { HeldWeapon } from '../hero/types';

/**
 * Gives each tool its picture and the few numbers that say how it is held. The names are the keys
 * of TOOLS, so a name added here doesn't compile until it has a tool there. A tool goes through
 * held, which fills in what they have in common, and its paint draws around the hand at (0, 0),
 * with negative y above the grip and positive y below it. The edge is given in those same
 * coordinates, so it has to be moved whenever the picture is.
 */
export type ToolName =
  | 'club'
  | 'ladle'
  | 'cleaver'
  | 'spear'
  | 'pestle'
  | 'torch'
  | 'shovel'
  | 'branch'
  | 'coin'
  | 'halberd'
  | 'broom'
  | 'gourd';

/**
 * The tool is spread last, so its own rests wins over -64, as with the spear, halberd and broom.
 * The type leaves painted out, because -90 belongs to the upright way in which all of them are
 * drawn.
 */
const held = (tool: Omit<HeldWeapon, 'painted'>): HeldWeapon => ({ painted: -90, rests: -64, ...tool });

/**
 * An edge starts at the end far from the hand and runs towards it, except the spear's, which lies
 * across its point.
 */
export const TOOLS: Record<ToolName, HeldWeapon> = {
  club: held({
    edge: [
      [0, -76],
      [0, -30],
    ],
    paint(ctx) {
      paint(ctx, 'M-7 24L-16-70C-18-92 18-92 18-70L7 24Z', '#9A6A3E', { light: 0.3 });
      // The four studs at the sides poke out a little past the wood: the first reaches -13 - 4.5 =
      // -17.5, where the club ends at about -15.4.
      for (const [x, y] of [
        [-13, -64],
        [14, -56],
        [-10, -40],
        [11, -32],
        [2, -76],
      ])
        paint(ctx, ellipse(x, y, 4.5), '#D8DDE2', { contour: 1.3 });
    },
  }),
  ladle: held({
    edge: [
      [4, -88],
      [0, -40],
    ],
    paint(ctx) {
      // The dark stroke is wider by 2 on either side and starts 2 lower, so it frames the handle
      // at its butt as well.
      line(ctx, 'M0 26L2-66', '#5A3428', 9);
      line(ctx, 'M0 24L2-66', '#B9C2C8', 5);
      paint(ctx, 'M-22-84C-20-60 24-60 26-84Z', '#AEB6BC', { light: 0.5 });
      // The opening spans 2 - 24 = -22 to 2 + 24 = 26, just the ends of the bowl's upper edge, so
      // the two must change together.
      paint(ctx, ellipse(2, -84, 24, 7), '#7C858C', { contour: 1.4 });
    },
  }),
  cleaver: held({
    edge: [
      [20, -84],
      [20, -34],
    ],
    paint(ctx) {
      paint(ctx, roundedBox(-5, -22, 10, 46, 4), '#6A3A2A');
      paint(ctx, 'M-10-20L-14-84C2-94 22-92 30-84C30-60 28-38 20-22Z', STEEL, { light: 0.6 });
      fill(ctx, ellipse(-3, -74, 3.4), '#51667A');
    },
  }),
  spear: held({
    rests: -74,
    eager: 2,
    edge: [
      [-5, -124],
      [5, -124],
    ],
    paint(ctx) {
      line(ctx, 'M0-96V70', '#2A1420', 8);
      line(ctx, 'M0-96V70', '#8A5A34', 5);
      // Reaches down to -88, over the top of the shaft at -96; the red tuft then hides the joint.
      paint(ctx, 'M-10-96C-8-116-4-130 0-142C4-130 8-116 10-96L0-88Z', STEEL, { light: 0.6 });
      paint(ctx, 'M-8-90C-12-80-14-72-12-62C-6-68-2-74 0-84C2-74 6-68 12-62C14-72 12-80 8-90Z', VERMILION, {
        dark: 0.45,
      });
    },
  }),
  pestle: held({
    edge: [
      [0, -80],
      [0, -30],
    ],
    paint(ctx) {
      paint(ctx, 'M-6 34C-10 20-9-20-12-60C-14-88 14-88 12-60C9-20 10 20 6 34C3 40-3 40-6 34Z', '#E8DCC0', {
        light: 0.5,
      });
      line(ctx, 'M-10-40H10M-9-34H9', GOLD, 2.6);
    },
  }),
  torch: held({
    edge: [
      [0, -110],
      [0, -60],
    ],
    paint(ctx) {
      paint(ctx, 'M-5 34L-8-56H8L5 34Z', '#4A2A26', { light: 0.3 });
      paint(
        ctx,
        'M0-134C12-112 26-98 22-74C18-56-18-56-22-74C-24-92-8-96-10-112C-4-110 0-120 0-134Z',
        '#F26A2A',
        { light: 0.4, dark: 0.2 },
      );
      // With contour, lit and shade at 0 the inner flame stays flat and without an outline, so it
      // looks like light and not like a solid thing.
      paint(ctx, 'M2-104C8-92 14-86 12-74C8-64-10-64-12-74C-12-86 0-88 2-104Z', '#FFD66B', {
        contour: 0,
        lit: 0,
        shade: 0,
      });
    },
  }),
  shovel: held({
    edge: [
      [0, -100],
      [0, -50],
    ],
    paint(ctx) {
      line(ctx, 'M0 40V-54', '#2A1420', 9);
      line(ctx, 'M0 40V-54', '#9A6A3E', 6);
      // The middle of its lower edge hangs to -50 and so covers the end of the shaft at -54.
      paint(ctx, 'M-18-54C-20-78-12-96 0-108C12-96 20-78 18-54Q0-46-18-54Z', '#B9C2C8', { light: 0.5 });
      line(ctx, 'M0-98V-60', '#7C858C', 2);
    },
  }),
  branch: held({
    edge: [
      [0, -90],
      [0, -40],
    ],
    paint(ctx) {
      line(ctx, 'M0 28C4-10-4-40 2-86M1-40L18-62M-1-56L-16-72', '#3A2420', 10);
      line(ctx, 'M0 28C4-10-4-40 2-86M1-40L18-62M-1-56L-16-72', '#8A6240', 6.5);
      // Each leaf starts 10 below its point and ends 20 above it, leaning by half its turn: the
      // second goes from (22, -60) to (28, -90), close to the twig that ends at (18, -62).
      for (const [x, y, turn] of [
        [2, -94, 0],
        [22, -70, 12],
        [-20, -80, -12],
      ])
        paint(
          ctx,
          `M${x} ${y + 10}C${x - 12} ${y} ${x - 6 + turn} ${y - 14} ${x + turn / 2} ${y - 20}C${x + 10 + turn} ${y - 12} ${x + 12} ${y} ${x} ${y + 10}Z`,
          '#6DB45E',
          { light: 0.4 },
        );
    },
  }),
  coin: held({
    edge: [
      [0, -70],
      [0, -20],
    ],
    paint(ctx) {
      line(ctx, 'M0 22V-20', '#7A2E2A', 6);
      paint(ctx, ellipse(0, -48, 30), GOLD, { light: 0.5 });
      paint(ctx, ellipse(0, -48, 22), '#F0C65A', { contour: 1.4, light: 0.4 });
      // The hole is 16 square around the coin's own middle at -48. It is painted on, not cut out,
      // so nothing behind the coin shows through.
      paint(ctx, 'M-8-56H8V-40H-8Z', '#6A3A1E', { contour: 1.2, lit: 0 });
    },
  }),
  halberd: held({
    rests: -74,
    edge: [
      [26, -104],
      [10, -60],
    ],
    paint(ctx) {
      line(ctx, 'M0-90V56', '#2A1420', 8);
      line(ctx, 'M0-90V56', '#6A3A48', 5);
      paint(ctx, 'M-2-70C10-84 26-90 34-108C42-88 38-62 22-46C16-52 8-54-2-54Z', STEEL, { light: 0.6 });
      // The point is broken off.
      paint(ctx, 'M-7-88L-9-104L-3-98L1-110L5-100L8-88Z', STEEL, { light: 0.6 });
    },
  }),
  broom: held({
    rests: -74,
    edge: [
      [0, -120],
      [0, -80],
    ],
    paint(ctx) {
      line(ctx, 'M0-70V66', '#2A1420', 8);
      line(ctx, 'M0-70V66', '#9A6A3E', 5);
      paint(
        ctx,
        'M-8-66C-22-92-30-116-30-138C-12-130-8-142 0-140C8-142 12-130 30-138C30-116 22-92 8-66Z',
        '#D8B060',
        { light: 0.3 },
      );
      // The upper binding is wider, 32 against 24, as the bristles spread towards the top.
      line(ctx, 'M-12-74H12M-16-86H16', VERMILION, 3);
    },
  }),
  gourd: held({
    edge: [
      [0, -90],
      [0, -30],
    ],
    // Nothing is drawn below the hand, as the gourd has no handle and ends at -4.
    paint(ctx) {
      paint(ctx, roundedBox(-5, -94, 10, 14, 3), '#6A3A2A');
      paint(ctx, 'M0-84C16-84 20-66 10-54C30-48 32-6 0-4C-32-6-30-48-10-54C-20-66-16-84 0-84Z', '#E08A3A', {
        light: 0.5,
      });
      // The cord crosses at -54, where the outline is narrowest, and sticks out 1 unit on both
      // sides.
      line(ctx, 'M-11-54C-4-50 4-50 11-54M10-52C20-44 24-30 20-18', VERMILION, 4);
    },
  }),
};
