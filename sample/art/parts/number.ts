/** Numbers of damage, healing and power, as whole words and as sheets of single glyphs. */
import { type Context, linear, placed, shadowed } from '../kit/brush';
import type { Hex } from '../kit/colour';
import { font } from '../kit/fonts';
import { widthOf, write } from '../kit/text';

/** Three tones of the letters from top to foot, and their stroke. */
const numberTones = {
  hit: ['#FFFFFF', '#FFE3C8', '#FF9A6A', '#7A1626'],
  critical: ['#FFFCE0', '#FFE04A', '#FF7A1A', '#7A1010'],
  heal: ['#F6FFE0', '#A6F27A', '#2FA84A', '#0E4A2A'],
  advantage: ['#F4FBFF', '#8AD4FF', '#3A7AE0', '#12245E'],
  miss: ['#FFFFFF', '#E2D8E8', '#9C8AB0', '#3A2A52'],
  gold: ['#FFFBE6', '#FFE49A', '#E89A34', '#3A1526'],
} as const satisfies Record<string, readonly [Hex, Hex, Hex, Hex]>;
export type NumberTone = keyof typeof numberTones;

const SLANT = -0.12;
/** How much wider than its letters a word is with its stroke and its slant, as a part of its size. */
const BEYOND = 0.38;

/** Letters around (0, 0), leaning forward. */
function slanted(
  ctx: Context,
  text: string,
  size: number,
  tone: NumberTone,
  face: typeof font.title | typeof font.brush,
) {
  const [light, middle, deep, stroke] = numberTones[tone];
  const letters = linear(ctx, [0, -size * 0.42, 0, size * 0.42], [light, middle, deep]);
  ctx.transform(1, 0, SLANT, 1, 0, 0);
  shadowed(ctx, { colour: 'rgba(20,4,20,.6)', blur: size * 0.13, down: size * 0.07 }, () =>
    write(ctx, text, 0, 0, size, stroke, { align: 'center', face, stroke, strokeWidth: size * 0.26 }),
  );
  if (face === font.title)
    write(ctx, text, 0, 0, size, letters, {
      align: 'center',
      face,
      stroke: light,
      strokeWidth: size * 0.035,
    });
  write(ctx, text, 0, 0, size, letters, { align: 'center', face });
}

/** A single brushed word, such as 暴击, centred in a box of the given width and height. */
export function damageWord(ctx: Context, width: number, height: number, word: string, tone: NumberTone) {
  const size = Math.min(height * 0.76, width / (word.length + BEYOND));
  placed(ctx, { x: width / 2, y: height / 2 }, () => slanted(ctx, word, size, tone, font.brush));
}

/** One glyph in the middle of a cell. Each cell of a sheet is as wide as the others. */
export function damageGlyph(ctx: Context, width: number, height: number, glyph: string, tone: NumberTone) {
  const size = height * 0.72;
  const wide = widthOf(ctx, glyph, size, font.title);
  placed(
    ctx,
    { x: width / 2, y: height / 2, stretchX: Math.min(1, width / (wide + size * BEYOND)), stretchY: 1 },
    () => slanted(ctx, glyph, size, tone, font.title),
  );
}
