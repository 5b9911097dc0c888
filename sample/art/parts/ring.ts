/** The ring of light that a fighter stands in. */
import { type Context, ellipse, fillBox, outline, placed, radial } from '../kit/brush';
import { type Hex, lighten, withAlpha } from '../kit/colour';

/**
 * The circles are drawn round the origin and squashed to 0.3 of their height, so the line of
 * radius 50 comes out 100 wide and 30 high.
 */
export function standingRing(ctx: Context, x: number, y: number, colour: Hex) {
  placed(ctx, { x, y, stretchX: 1, stretchY: 0.3 }, () => {
    const shades = [0.6, 0.25, 0].map((alpha) => withAlpha(colour, alpha));
    fillBox(ctx, -64, -64, 128, 128, radial(ctx, 0, 0, 62, shades, { from: 6 }));
    outline(ctx, ellipse(0, 0, 50), withAlpha(lighten(colour, 0.5), 0.85), 3.2);
  });
}
