/** The smith's block: a stump with an iron plate, a blade that still glows, and the hammer beside it. */
import {
  type Context,
  ellipse,
  fill,
  folds,
  GOLD,
  glowing,
  line,
  paint,
  placed,
  radial,
  STEEL,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';

/**
 * Draws the smith's block from back to front: shadow, stump, plate, glow, blade, hammer and then
 * these sparks. Each spark is x, y and radius in the same square of 190 as the rest. The glow lies
 * under the blade, so that it lights the plate and leaves the metal bright.
 */
const SPARKS = [
  [52, 62, 2.4],
  [64, 44, 1.8],
  [84, 52, 2.8],
  [110, 40, 2],
  [126, 58, 2.4],
  [142, 46, 1.6],
  [38, 76, 1.8],
];

/** In a square of 190, the blade at its middle. */
export function smithBlock(ctx: Context) {
  fill(ctx, ellipse(95, 172, 84, 14), withAlpha('#1E0A24', 0.45));
  paint(ctx, 'M42 116C46 136 42 156 28 172C52 184 138 184 162 172C148 156 144 136 148 116Z', '#8A5A3C', {
    light: 0.3,
    pattern: () =>
      folds(
        ctx,
        'M58 126C60 146 56 160 50 174M78 128V178M100 128C98 150 102 164 100 178M122 126C122 146 128 160 134 174',
        '#8A5A3C',
        3.4,
      ),
  });
  line(ctx, 'M43 138C70 148 120 148 147 138', '#4A3A4C', 8);
  // Two higher and much thinner than the dark band below it, so it reads as light on the band's
  // upper rim.
  line(ctx, 'M44 136C70 146 120 146 146 136', STEEL, 2);
  paint(ctx, ellipse(95, 116, 54, 12), '#D8A870', { light: 0.3 });
  // The pattern repeats the first four corners to paint the lighter top face, so a change to them
  // belongs in both paths.
  paint(ctx, 'M40 92L54 80H140L150 92V112H40Z', '#5A6280', {
    pattern: () => fill(ctx, 'M40 92L54 80H140L150 92Z', '#98A4BC'),
  });
  fill(
    ctx,
    ellipse(92, 86, 64, 30),
    radial(ctx, 92, 86, 62, [withAlpha('#FFB04A', 0.75), withAlpha('#F0602A', 0)]),
  );
  glowing(ctx, '#FF8A2A', 16, () =>
    paint(ctx, 'M20 90L36 80L128 74L138 80L128 90L36 94Z', '#FFA03A', {
      light: 0.75,
      dark: 0.1,
      contour: 1.2,
    }),
  );
  line(ctx, 'M34 87L124 81', '#FFF3C0', 3);
  // Covers the joint: the blade ends at 138 and the grip starts at 142.
  paint(ctx, 'M134 72H142V92H134Z', GOLD);
  paint(ctx, 'M142 76L176 72V84L142 88Z', '#6A3A34');
  // The hammer is drawn upright around its own origin and turned as a whole. Its head reaches 4
  // over the shaft, which hides the end of the wood.
  placed(ctx, { x: 148, y: 132, turn: 24 }, () => {
    paint(ctx, 'M-5-34H5V46H-5Z', '#B4743C');
    paint(ctx, 'M-24-52H24V-30H-24Z', '#6E7690', { light: 0.5 });
    line(ctx, 'M-10-52V-30M10-52V-30', GOLD, 3);
  });
  for (const [x, y, size] of SPARKS)
    glowing(ctx, '#FFB04A', 6, () => fill(ctx, ellipse(x, y, size), '#FFE9A0'));
}
