/** The game's name in brushed gold letters over a red ribbon. */
import { type Context, ellipse, fill, linear, outline, placed, radial, shadowed } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import { goldRim } from '../parts/ornament';
import type { Picture } from '../picture';

/** Each letter with its place and size, as they stand on a field of 440 × 224. */
const letters = [
  ['云', 92, 112, 150],
  ['灯', 222, 102, 176],
  ['志', 354, 116, 146],
] as const;

export const logo = (motto = '万灯照山海  一卷入仙途'): Picture => ({
  width: 440,
  height: 224,
  draw: (ctx, at) => {
    // The layout is made for a width of 440, so a picture asked for at 880 is drawn at a factor of
    // 2.
    placed(ctx, { stretchX: at.width / 440 }, () => {
      // The glow is stretched sideways only: its radius of 108 becomes 216 to the left and right,
      // from x 6 to 438, which just stays inside the field.
      placed(ctx, { x: 222, y: 108, stretchX: 2, stretchY: 1 }, () =>
        fill(
          ctx,
          ellipse(0, 0, 108),
          radial(ctx, 0, 0, 108, [withAlpha('#FFF3CC', 0.6), withAlpha('#FFF3CC', 0)]),
        ),
      );
      name(ctx);
      placed(ctx, { x: 222, y: 204 }, () => {
        // One path serves for both the fill and the gold outline, so the two cannot drift apart.
        // Its points reach 166 to each side of x 222.
        const ribbon = 'M-150-15H150L166 0L150 15H-150L-166 0Z';
        shadowed(ctx, { colour: 'rgba(30,8,30,.5)', blur: 4, down: 2 }, () =>
          fill(ctx, ribbon, linear(ctx, [0, -15, 0, 15], ['#D8503A', '#A82A30'])),
        );
        outline(ctx, ribbon, goldRim(ctx, -150, -15, 150, 15), 2.4);
        write(ctx, motto, 0, 1, 19, '#FFF3D4', { align: 'center', face: font.title, spread: 2 });
      });
    });
  },
});

/** Dark outline, gold rim, red gap, then the face, each for all letters before the next. */
function name(ctx: Context) {
  const face = font.brush;
  const align = 'center';
  for (const [letter, x, y, size] of letters)
    shadowed(ctx, { colour: 'rgba(30,8,30,.55)', blur: 12, down: 6 }, () =>
      write(ctx, letter, x, y, size, '#4A1428', { face, align, stroke: '#4A1428', strokeWidth: 26 }),
    );
  // A stroke lies half outside the letter's edge, so the widths 26, 14, 8 and 3 reach 13, 7, 4 and
  // 1.5 beyond it, and each coat must be narrower than the one below to leave a band of it in
  // sight.
  for (const [letter, x, y, size] of letters) {
    const rim = linear(ctx, [0, y - size / 2, 0, y + size / 2], ['#FFF2BE', '#E9A93C', '#9A5418']);
    write(ctx, letter, x, y, size, rim, { face, align, stroke: rim, strokeWidth: 14 });
    write(ctx, letter, x, y, size, '#6A1C2C', { face, align, stroke: '#6A1C2C', strokeWidth: 8 });
  }
  for (const [letter, x, y, size] of letters) {
    // The gradient follows each letter's own place and size: for the middle one, 102 and 176, it
    // runs from 22.8 to 181.2.
    const gold = linear(
      ctx,
      [0, y - size * 0.45, 0, y + size * 0.45],
      ['#FFFFFF', '#FFF3C4', '#FFC95A', '#F08A2E'],
    );
    write(ctx, letter, x, y, size, gold, { face, align, stroke: gold, strokeWidth: 3 });
  }
}
