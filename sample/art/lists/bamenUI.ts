/** The eight gates, shut and open, and the wheel of trigrams between them. */
import { GATE } from '../../../src/layouts/modules/bamenUI/bamenmainUI';
import { glow } from '../../effects/light';
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  GOLD,
  glowing,
  line,
  outline,
  paint,
  placed,
  radial,
  roundedBox,
  TRIM,
} from '../kit/brush';
import { type Hex, lighten } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import { eaves } from '../land/landmarks';
import { goldRim } from '../parts/ornament';
import { enamel } from '../parts/palette';
import type { Picture, Pictures } from '../picture';

/** Each gate has the colour of its incense. */
const GATES: Record<string, Hex> = {
  开: '#D94A38',
  休: '#F0862E',
  生: '#4DAF52',
  伤: '#9A5AE0',
  杜: '#7C9CC0',
  景: '#E8BC2C',
  死: '#6A5488',
  惊: '#2F9C9C',
};

/**
 * Spreads the fields of GATE from the layout and adds only the drawing. The origin moves to the
 * middle of the sill, 6 above the bottom edge, so the doorway stands in negative y, from -80 up to
 * -8 down.
 */
const gate = (sign: string, colour: Hex): Picture => ({
  ...GATE,
  draw: (ctx, at, state) =>
    placed(ctx, { x: at.width / 2, y: at.height - 6 }, () => {
      const isOpen = state === 'pressed';
      // The halo goes down first, so that frame, leaves and roof all stand in front of it.
      if (isOpen) glow(ctx, 0, -54, 62, lighten(colour, 0.5));
      paint(ctx, roundedBox(-52, -9, 104, 11, 3), '#D9CDBE');
      if (isOpen) fillBox(ctx, -34, -80, 68, 72, radial(ctx, 0, -42, 52, ['#FFFFFF', '#FFE9A0', colour]));
      // One half is drawn at positive x and mirrored for the left, so a change to a leaf or post
      // shows on both sides.
      for (const to of [-1, 1])
        placed(ctx, { stretchX: to, stretchY: 1 }, () => {
          // An open leaf is a sliver from x 24 to 34, leaving the lit doorway visible between the
          // two. A shut one reaches x 0, where it meets its mirror image.
          paint(ctx, isOpen ? 'M34-80L24-72V-14L34-8Z' : 'M0-80H34V-8H0Z', '#7A3030', { contour: 1 });
          if (!isOpen) for (const y of [-68, -44, -20]) fill(ctx, ellipse(27, y, 2.4), TRIM);
          paint(ctx, roundedBox(33, -84, 10, 76, 2), '#B23A30', { contour: 1 });
        });
      eaves(ctx, -80, 56, 28, 28, colour, 1);
      write(ctx, sign, 0, -42, 40, isOpen ? '#8A2A1C' : '#FFF3C8', {
        align: 'center',
        face: font.brush,
        stroke: isOpen ? '#FFFBEA' : '#3A1526',
      });
    }),
});

/**
 * Draws about the origin, which the export puts at the centre of a 250 square. The radius of 106
 * leaves 19 on each side for the glow and the rim.
 */
function wheel(ctx: Context) {
  const [light, middle, deep] = enamel.night;
  glowing(ctx, light, 16, () => fill(ctx, ellipse(0, 0, 106), radial(ctx, 0, 0, 106, [light, middle, deep])));
  outline(ctx, ellipse(0, 0, 106), goldRim(ctx, -106, -106, 106, 106), 5);
  // A bit is a whole line of the trigram.
  [7, 3, 2, 1, 0, 4, 5, 6].forEach((bits, index) => {
    placed(ctx, { turn: 22.5 + index * 45 }, () => {
      for (const row of [0, 1, 2]) {
        const y = -72 - row * 10;
        line(ctx, (bits >> row) & 1 ? `M-17 ${y}H17` : `M-17 ${y}H-5M5 ${y}H17`, TRIM, 5);
      }
    });
  });
  paint(ctx, ellipse(0, 0, 56), '#FFF3D6', { shade: 0.4 });
  // The outer arc takes the right half. The two small arcs then push the dark out to the left
  // below and cut it back above, which is why the dot above is dark and the one below pale.
  fill(ctx, 'M0-56A56 56 0 0 1 0 56A28 28 0 0 1 0 0A28 28 0 0 0 0-56Z', '#3A1C4A');
  fill(ctx, ellipse(0, -28, 8), '#3A1C4A');
  fill(ctx, ellipse(0, 28, 8), '#FFF3D6');
  outline(ctx, ellipse(0, 0, 57), GOLD, 3.4);
}

/**
 * A gate's number is its position in GATES, so 开 gives gate1 and 惊 gives gate8. Reordering that
 * table would put other gates under the same file names.
 */
export default {
  'bamenUI/wheel.png': { width: 250, height: 250, draw: (ctx) => placed(ctx, { x: 125, y: 125 }, wheel) },
  ...Object.fromEntries(
    Object.entries(GATES).map(([sign, colour], index) => [
      `bamenUI/gate${index + 1}.png`,
      gate(sign, colour),
    ]),
  ),
} satisfies Pictures;
