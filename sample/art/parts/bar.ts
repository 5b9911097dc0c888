/** Bars for life, anger, experience and progress. */
import {
  type Context,
  ellipse,
  fill,
  innerEdge,
  linear,
  outline,
  radial,
  roundedBox,
  shadowed,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import type { Area } from './area';
import { goldRim } from './ornament';
import type { Tones } from './palette';

/**
 * Draws a bar in two steps that the caller puts together: first trough for the groove, then
 * barFill over it. Neither knows the value shown, so the caller shortens the area for barFill to
 * the share reached. The order matters, since the groove is filled solid and would hide the bar.
 * The knob is drawn around a point and needs no area.
 */
const barTones = {
  life: ['#D9FF9A', '#62CC4A', '#1E8A3A'],
  enemy: ['#FFB59A', '#E8483A', '#9C1A28'],
  anger: ['#FFF2A0', '#FFB02E', '#D85A14'],
  experience: ['#C9F4FF', '#48B4E8', '#1E62B4'],
  progress: ['#FFF4B8', '#F2B441', '#B46A1C'],
} as const satisfies Record<string, Tones>;
/**
 * Follows the table's keys, so a new row there is at once a tone that barFill accepts.
 */
export type BarTone = keyof typeof barTones;

/** The dark groove that a bar fills, with a gold rim of 2 around it. */
export function trough(ctx: Context, { x, y, width, height }: Area, rim = true) {
  const radius = height / 2;
  // The rim is a solid plate 2 larger on every side, and the groove covers all but its edge. It
  // lies outside the area, so neighbours need that room.
  if (rim)
    shadowed(ctx, { colour: 'rgba(20,6,26,.5)', blur: 4, down: 2 }, () =>
      fill(
        ctx,
        roundedBox(x - 2, y - 2, width + 4, height + 4, radius + 2),
        goldRim(ctx, x, y, x + width, y + height),
      ),
    );
  const groove = roundedBox(x, y, width, height, radius);
  fill(ctx, groove, '#2C1426');
  innerEdge(ctx, groove, 'rgba(0,0,0,.7)', { down: 2, blur: 3 });
  outline(ctx, groove, '#2A0F24', 1);
}

/** What fills the groove, as far as the area reaches. */
export function barFill(ctx: Context, { x, y, width, height }: Area, tone: BarTone) {
  const [light, middle, deep] = barTones[tone];
  const radius = height / 2;
  fill(
    ctx,
    roundedBox(x, y, width, height, radius),
    linear(
      ctx,
      [0, y, 0, y + height],
      [
        [0, light],
        [0.4, middle],
        [1, deep],
      ],
    ),
  );
  // The streak keeps 0.6 of the radius free at both ends: a bar of 100 × 20 gets 88. At 10 × 20
  // the result would be -2, so it stops at 0.
  const streak = Math.max(0, width - radius * 1.2);
  fill(
    ctx,
    roundedBox(x + radius * 0.6, y + height * 0.14, streak, height * 0.2, height * 0.1),
    withAlpha('#FFFFFF', 0.5),
  );
}

/** The knob of a slider. */
export function knob(ctx: Context, x: number, y: number, radius = 17) {
  shadowed(ctx, { colour: 'rgba(24,8,30,.5)', blur: 6, down: 3 }, () =>
    fill(ctx, ellipse(x, y, radius), '#5A2A1A'),
  );
  // One smaller than the disc below it, which stays visible as a thin dark edge.
  fill(ctx, ellipse(x, y, radius - 1), goldRim(ctx, x - radius, y - radius, x + radius * 0.6, y + radius));
  // The highlight is moved up and to the left within the red centre, to match a light from above.
  const spot = [x - radius * 0.18, y - radius * 0.3] as const;
  fill(
    ctx,
    ellipse(x, y, radius * 0.62),
    radial(ctx, x, y, radius * 0.7, ['#FF9A7A', '#DC4A38', '#9C2424'], { spot }),
  );
}
