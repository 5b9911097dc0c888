/** Small signs that sit on other things: red dots, stars, tags, ribbons. */
import {
  type Context,
  ellipse,
  fill,
  linear,
  outline,
  Path2D,
  placed,
  radial,
  roundedBox,
  shadowed,
} from '../kit/brush';
import { darken, type Hex, lighten, withAlpha } from '../kit/colour';
import { widthOf, write } from '../kit/text';
import type { Area } from './area';
import { goldRim } from './ornament';

/**
 * Draws small marks directly on the given context, each from back to front: a shadowed base, a
 * face in a gradient, then rim, gloss or letters. The dot and the star take a centre and scale
 * with their radius. Tag, pennant and stamp take an area and choose the size of the letters
 * themselves, so that longer texts shrink to fit. Pennant and stamp first move the origin, the
 * others work in the caller's coordinates.
 */
export function redDot(ctx: Context, x: number, y: number, radius = 9) {
  shadowed(ctx, { colour: 'rgba(60,0,0,.6)', blur: 4, down: 2 }, () =>
    fill(ctx, ellipse(x, y, radius + 1.6), '#FFF3DC'),
  );
  // The brightest point sits up and to the left, within the dot, which makes it look round.
  const spot = [x - radius * 0.3, y - radius * 0.4] as const;
  fill(ctx, ellipse(x, y, radius), radial(ctx, x, y, radius, ['#FF9A7A', '#EE3A2A', '#B8141C'], { spot }));
  // The stroke of an exclamation mark, from 0.56 of the radius above the centre to 0.12 below. Its
  // point follows from 0.25 to 0.59, so a gap stays open between them.
  fill(
    ctx,
    roundedBox(x - radius * 0.14, y - radius * 0.56, radius * 0.28, radius * 0.68, radius * 0.14),
    '#FFFFFF',
  );
  fill(ctx, ellipse(x, y + radius * 0.42, radius * 0.17), '#FFFFFF');
}

export function star(ctx: Context, x: number, y: number, radius: number, lit = true) {
  const shape = new Path2D();
  // Ten corners, 36° apart and starting at the top: even ones are tips, odd ones notches at 0.52
  // of the radius, which makes a plump star.
  for (let point = 0; point < 10; point++) {
    const angle = -Math.PI / 2 + (point * Math.PI) / 5;
    const reach = point % 2 ? radius * 0.52 : radius;
    shape.lineTo(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach);
  }
  shape.closePath();
  // Round joins keep the thick outline from ending in long spikes at the tips.
  ctx.lineJoin = 'round';
  // The outline is centred on the edge and the face then covers its inner half, so about 0.21 of
  // the radius shows outside. Leave that much room around a star.
  outline(ctx, shape, lit ? '#6A2A0C' : '#3A2436', radius * 0.42);
  // An unlit star ends here, flat and without gloss.
  if (!lit) {
    fill(ctx, shape, linear(ctx, [x, y - radius, x, y + radius], ['#7A6676', '#54425A']));
    return;
  }
  fill(
    ctx,
    shape,
    linear(ctx, [x - radius, y - radius, x + radius * 0.5, y + radius], ['#FFFBD6', '#FFD84F', '#F08A1E']),
  );
  fill(
    ctx,
    ellipse(x - radius * 0.2, y - radius * 0.28, radius * 0.2, radius * 0.14),
    withAlpha('#FFFFFF', 0.75),
  );
}

/** Colours of tags by what they say. */
const tagTones = {
  good: ['#3E9A62', '#1C6A40'],
  plain: ['#3E86BE', '#1E4E86'],
  warm: ['#F2A03A', '#B8601A'],
  hot: ['#E0483A', '#9C1C28'],
  rare: ['#8A5AC8', '#4C2A8A'],
  past: ['#A39A9A', '#6A5E66'],
} as const satisfies Record<string, readonly [Hex, Hex]>;
/**
 * Follows the table: a new row there is a new tone here, and must be a pair of light and deep.
 */
export type TagTone = keyof typeof tagTones;

/**
 * Leaves 0.65 of a letter free on each side. The size is only for measuring, since tag takes its
 * own from the area: a height of 20 gives letters of 13 at most.
 */
export const tagWidth = (ctx: Context, text: string, size = 17) => widthOf(ctx, text, size) + size * 1.3;

export function tag(ctx: Context, { x, y, width, height }: Area, text: string, tone: TagTone) {
  const [light, deep] = tagTones[tone];
  const shape = roundedBox(x, y, width, height, height * 0.3);
  shadowed(ctx, { colour: 'rgba(24,8,30,.4)', blur: 4, down: 2 }, () => fill(ctx, shape, deep));
  fill(ctx, shape, linear(ctx, [0, y, 0, y + height], [lighten(light, 0.3), light, deep]));
  outline(ctx, shape, '#FFE9B4', 1.4);
  // Limited by height and by room per letter: in 60 × 24 two letters get 15.6, five get 10.4.
  // Counting at least one letter avoids dividing by zero for an empty text.
  const size = Math.min(height * 0.65, (width - 8) / Math.max(1, text.length));
  write(ctx, text, x + width / 2, y + height / 2 + 1, size, '#FFFBEE', {
    align: 'center',
    stroke: darken(deep, 0.4),
    strokeWidth: 2.6,
  });
}

/** A red pennant with letters under each other. */
export function pennant(ctx: Context, at: Area, text: string) {
  const { width, height } = at;
  placed(ctx, { x: at.x, y: at.y }, () => {
    // The foot is notched: its middle lies 0.26 of the width above the two tips.
    const shape = new Path2D(`M0 0H${width}V${height}L${width / 2} ${height - width * 0.26}L0 ${height}Z`);
    shadowed(ctx, { colour: 'rgba(20,6,28,.5)', blur: 6, down: 3 }, () => fill(ctx, shape, '#8A1E2A'));
    fill(ctx, shape, linear(ctx, [0, 0, 0, height], ['#E8604A', '#9A2230']));
    outline(ctx, shape, goldRim(ctx, 0, 0, width, height), 2);
    const size = Math.min(width * 0.56, (height - width * 0.4) / text.length);
    // The centre of the first letter, chosen so that the column is centred above the notch. For 40
    // × 120 and two letters of 22.4 it is about 41.6, and the second follows at 68.
    const first = (height - width * 0.26 - size * 1.18 * (text.length - 1)) / 2;
    [...text].forEach((letter, index) => {
      const y = first + index * size * 1.18;
      write(ctx, letter, width / 2, y, size, '#FFF0C8', { align: 'center' });
    });
  });
}

/** A red stamp pressed at a slant: done, claimed, sold out. */
export function stamp(ctx: Context, { x, y, width, height }: Area, text: string, colour: Hex = '#C8342C') {
  // The origin moves to the middle of the area so that the stamp turns about its own centre.
  placed(ctx, { x: x + width / 2, y: y + height / 2, turn: -12 }, () => {
    // The height is also held to 0.42 of the width, so a square area of 100 gets a stamp of 90 ×
    // 42.
    const [wide, high] = [width * 0.9, Math.min(height * 0.62, width * 0.42)];
    ctx.globalAlpha = 0.92;
    outline(ctx, roundedBox(-wide / 2, -high / 2, wide, high, high * 0.2), colour, Math.max(2, high * 0.07));
    outline(
      ctx,
      roundedBox(-wide / 2 + high * 0.1, -high * 0.4, wide - high * 0.2, high * 0.8, high * 0.14),
      withAlpha(colour, 0.7),
      1.2,
    );
    // On that stamp three letters are limited by the width and get 25.2, two by the height and get
    // about 26.
    const size = Math.min(high * 0.62, (wide * 0.84) / text.length);
    write(ctx, text, 0, 1, size, colour, {
      align: 'center',
      stroke: withAlpha('#FFF6E0', 0.9),
      strokeWidth: 2,
    });
  });
}
