/** Looping glows on buttons and item cells. */
import { type Context, fillBox, linear, outline, placed, roundedBox } from '../../art/kit/brush';
import { withAlpha } from '../../art/kit/colour';
import { radians } from '../../figures/rig/geometry';
import type { Effect } from '../effect';
import { beam, flare, glow, motes, STUFF, type Stuff, shining, swing, wave } from '../light';

/**
 * Builds looping glows sized to the button or cell they surround. For boxes, a position along the
 * rounded edge is turned into a point, and a row of shrinking glows at successive points forms
 * each running light with its tail. Round buttons need no such path: their lights simply turn
 * about the centre. Loops close because each light ends where another began, or because a part has
 * faded out when it jumps back.
 */
const { lamp } = STUFF;

/** A light that runs around a box, with a tail behind it. `share` 0 to 1 along the edge from the upper left. */
function aroundBox(share: number, width: number, height: number, radius: number): [number, number] {
  // The straight parts exclude the corners, so radius must not exceed half the width or height, or
  // these lengths turn negative.
  const [w, h] = [width - 2 * radius, height - 2 * radius];
  const arc = (Math.PI * radius) / 2;
  // The double remainder wraps negative shares, which the tail produces near the start: -0.1
  // becomes 0.9.
  let way = (((share % 1) + 1) % 1) * (2 * w + 2 * h + 4 * arc);
  // Sides run clockwise from the upper left, and the corner at the same index in the loop below
  // must be the one that follows each side.
  const sides: [number, number, number, number, number][] = [
    [-w / 2, -height / 2, 1, 0, w],
    [width / 2, -h / 2, 0, 1, h],
    [w / 2, height / 2, -1, 0, w],
    [-width / 2, h / 2, 0, -1, h],
  ];
  for (const [index, [x, y, stepX, stepY, length]] of sides.entries()) {
    if (way <= length) return [x + stepX * way, y + stepY * way];
    way -= length;
    if (way <= arc) {
      // For a 76 by 76 box with radius 12, a way of 60 passes the 52-unit top side and leaves 8 on
      // the first corner: -90 degrees plus 8 / 12 radian, about -52 degrees. With radius 0 this
      // division is never reached, because way is still above 0 and the arc is 0.
      const turn = radians(index * 90 - 90) + way / radius;
      const corner = [
        [w / 2, -h / 2],
        [w / 2, h / 2],
        [-w / 2, h / 2],
        [-w / 2, -h / 2],
      ][index];
      return [corner[0] + Math.cos(turn) * radius, corner[1] + Math.sin(turn) * radius];
    }
    way -= arc;
  }
  // Catches a remainder left by rounding after the last corner and returns the starting point.
  return [-w / 2, -height / 2];
}

function runningLight(
  ctx: Context,
  stuff: Stuff,
  time: number,
  box: [number, number, number],
  size = 1,
  lights = 2,
) {
  shining(ctx, () => {
    const steps = 24;
    // Four units as a share of the square-cornered perimeter; rounded corners make the real
    // spacing slightly smaller.
    const apart = 4 / (box[0] + box[1]) / 2;
    for (let light = 0; light < lights; light++)
      for (let step = 0; step < steps; step++) {
        // Over one loop each light advances by 1 / lights, to the place where the next one
        // started, so the seam is hidden.
        const [x, y] = aroundBox((time + light) / lights - step * apart, ...box);
        const strength = 0.75 * (1 - step / steps) ** 1.6;
        // The radius shrinks from 13 to 3.8 at the last of the 24 steps; beyond 32 steps it would
        // become negative.
        glow(ctx, x, y, (13 - step * 0.4) * size, stuff.light, strength * 0.7);
        glow(ctx, x, y, 5 * size, stuff.core, strength);
      }
  });
}

export const boxGlow = (
  stuff: Stuff,
  width: number,
  height: number,
  radius: number,
  frames = 16,
): Effect => ({
  width: width + 36,
  height: height + 36,
  frames,
  interval: 70,
  loops: true,
  density: 0.8,
  draw(ctx, time) {
    const box = roundedBox(-width / 2, -height / 2, width, height, radius);
    beam(ctx, box, stuff, 2.2, 0.4 + 0.2 * swing(time));
    runningLight(ctx, stuff, time, [width, height, radius], 1, width > 160 ? 3 : 2);
  },
});

/** The rim of the rarest things: light runs round it and sparks rise from its corners. */
export const rareGlow = (stuff: Stuff): Effect => ({
  width: 108,
  height: 108,
  frames: 14,
  interval: 70,
  loops: true,
  draw(ctx, time) {
    const box = roundedBox(-38, -38, 76, 76, 12);
    shining(ctx, () => {
      // Keeps the shadow on the rim alone, away from the running light and motes drawn next.
      ctx.save();
      ctx.shadowColor = stuff.deep;
      ctx.shadowBlur = 12 + 3 * swing(time);
      outline(ctx, box, withAlpha(stuff.light, 0.85), 3);
      ctx.restore();
    });
    runningLight(ctx, stuff, time, [76, 76, 12], 0.9);
    motes(ctx, stuff, 5, 9, (chance) => {
      const [across, offset, grown] = [chance(), chance(), chance()];
      // Each mote wraps at its own moment, and its alpha is 0 at both ends of life, which hides
      // the jump from top to bottom.
      const life = (time + offset) % 1;
      return {
        x: (across - 0.5) * 84,
        y: 44 - life * 88,
        turn: -90,
        size: 0.3 + grown * 0.35,
        alpha: Math.sin(Math.PI * life) * 0.9,
      };
    });
  },
});

/** A ring that breathes around a round button. It fades out at the foot, where the button's caption stands. */
export const roundGlow = (radius: number): Effect => ({
  width: radius * 2 + 44,
  height: radius * 2 + 44,
  frames: 14,
  interval: 70,
  loops: true,
  draw(ctx, time) {
    wave(ctx, radius, 3, lamp, 0.7 + 0.3 * swing(time));
    for (const start of [0, 0.5])
      placed(ctx, { turn: (time + start) * 360 }, () => flare(ctx, radius, 0, 17, lamp, 1));
    const spread = radius + 17 * time;
    wave(ctx, spread, 2.4 * (1 - time), lamp, 0.6 * (1 - time));
    const [fades, gone, reach] = [radius * 0.35, radius * 0.7, radius + 22];
    // From here on drawing erases, so this must stay the last step. With radius 40 the erasing
    // starts at 14 below the centre and is complete from 28 down.
    ctx.globalCompositeOperation = 'destination-out';
    const foot = linear(ctx, [0, fades, 0, gone], [withAlpha('#000000', 0), '#000000']);
    fillBox(ctx, -reach, fades, 2 * reach, reach, foot);
  },
});
