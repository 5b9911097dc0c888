/** The small round map that shows where one is. */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  innerEdge,
  line,
  linear,
  outline,
  shadowed,
  within,
} from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { distance, hill } from '../land/hills';
import { goldRim } from './ornament';

export function smallMap(ctx: Context, x: number, y: number, radius: number, seed = 5) {
  shadowed(ctx, { colour: 'rgba(20,6,28,.6)', blur: 6, down: 4 }, () =>
    fill(ctx, ellipse(x, y, radius), '#4A1E24'),
  );
  // A whole disc of gold; the face later covers its inner 88%, which leaves a rim 6 wide at radius
  // 50.
  fill(ctx, ellipse(x, y, radius), goldRim(ctx, x - radius, y - radius, x + radius, y + radius));
  outline(ctx, ellipse(x, y, radius), '#4A1E24', 1.4);
  const face = ellipse(x, y, radius * 0.88);
  // The landscape is laid out for a radius of 50, so at radius 75 each of its measures grows by
  // 1.5.
  const unit = radius / 50;
  within(ctx, face, () => {
    fillBox(
      ctx,
      x - radius,
      y - radius,
      radius * 2,
      radius * 2,
      linear(ctx, [0, y - radius, 0, y + radius], ['#F8E6BE', '#E0C48C']),
    );
    // One source of chance serves all the hills in turn, so adding or reordering them can change
    // the others.
    const chance = chanceOf(seed);
    // The hills with the lowest feet come last, so they lie in front.
    for (const [right, down, height] of [
      [-30, 6, 34],
      [-2, -6, 30],
      [30, 2, 38],
      [-12, 36, 28],
      [20, 42, 30],
    ])
      hill(
        ctx,
        chance,
        { x: x + right * unit, base: y + down * unit, height: height * unit, width: height * 1.1 * unit },
        distance.middle,
        { fade: 0.5, depth: 0.3 },
      );
    // The river runs from 48 left of the centre to 52 right of it. Both ends pass the face's
    // radius of 44, so the clip hides them.
    const left = x - 48 * unit;
    line(
      ctx,
      `M${left} ${y + 24 * unit}q${26 * unit} ${-12 * unit} ${50 * unit} ${-2 * unit}t${50 * unit} ${-4 * unit}`,
      '#7FB8C8',
      5 * unit,
    );
  });
  innerEdge(ctx, face, 'rgba(60,20,30,.5)', { right: 1.5, down: 3, blur: 5 });
}

/** The red pin of the player's own place; its tip is at (x, y). */
export function mapPin(ctx: Context, x: number, y: number, scale = 1) {
  // Offsets are scaled from the tip, so the tip stays at (x, y) at any scale.
  const at = (right: number, down: number) => `${x + right * scale} ${y + down * scale}`;
  const pin = `M${at(0, 0)}C${at(-6, -8)} ${at(-10, -12)} ${at(-10, -18)}C${at(-10, -24)} ${at(-6, -28)} ${at(0, -28)}C${at(6, -28)} ${at(10, -24)} ${at(10, -18)}C${at(10, -12)} ${at(6, -8)} ${at(0, 0)}Z`;
  // The fill covers the inner half of this line, leaving 1 of white at any scale.
  outline(ctx, pin, '#FFFFFF', 2);
  fill(ctx, pin, '#E23A2C');
}
