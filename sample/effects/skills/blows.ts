/** Close-range skills: cuts, thrusts and blows. */
import { type Context, fill, placed } from '../../art/kit/brush';
import { withAlpha } from '../../art/kit/colour';
import { blade, burst, fading, flare, glow, motes, type Stuff, shining, struck, wave } from '../light';
import type { Shape } from './shape';

/** One sweep: the light runs along the blade's way, then dies from its tail. */
function cut(
  ctx: Context,
  stuff: Stuff,
  time: number,
  radius: number,
  from: number,
  to: number,
  thickness: number,
) {
  const head = struck(time, 0.4);
  // The tail sets off 0.22 after the head. Until then Math.max holds its clock at 0, so the arc
  // grows from its starting angle before it closes up from behind.
  const tail = struck(Math.max(0, time - 0.22), 0.5);
  // With from -168 and to 6, a head at 0.5 and a tail still at 0 give an arc from -168 to -81
  // degrees.
  blade(
    ctx,
    radius,
    from + (to - from) * tail,
    from + (to - from) * head,
    thickness,
    stuff,
    fading(time, 0.4, 0.9),
  );
}

export const slash: Shape = (stuff, seed) => ({
  width: 190,
  height: 180,
  frames: 9,
  interval: 45,
  draw(ctx, time) {
    placed(ctx, { turn: -18 }, () => {
      placed(ctx, { x: -10, y: 46, stretchY: 0.9 }, () => cut(ctx, stuff, time, 84, -168, 6, 34));
    });
    flare(ctx, 10, 0, 46 * struck(time, 0.5), stuff, fading(time, 0.3, 0.8));
    burst(ctx, stuff, seed, 12, time - 0.15, { reach: 78, from: -60, to: 110, size: 0.9 });
  },
});

export const cross: Shape = (stuff, seed) => ({
  width: 230,
  height: 220,
  frames: 12,
  interval: 45,
  draw(ctx, time) {
    // The turns 38 and 142 add up to 180, so the second stroke mirrors the first and the two form
    // an X. It follows 0.2 later.
    for (const [turn, delay] of [
      [38, 0],
      [142, 0.2],
    ])
      placed(ctx, { turn }, () => {
        const flight = time - delay;
        const head = -112 + 224 * struck(flight, 0.3);
        const tail = -112 + 224 * struck(Math.max(0, flight - 0.3), 0.6);
        // The second stroke's flight is negative until time 0.2, and this check keeps it from
        // being drawn before its turn.
        if (flight > 0) streak(ctx, stuff, tail, head, 15, fading(flight, 0.45, 0.8));
      });
    const hit = time - 0.36;
    if (hit > 0) {
      flare(ctx, 0, 0, 96 * struck(hit, 0.25), stuff, fading(hit, 0.1, 0.5));
      wave(ctx, 98 * struck(hit, 0.5), 6 * fading(hit, 0, 0.55), stuff, fading(hit, 0.1, 0.55));
    }
    burst(ctx, stuff, seed, 22, hit * 1.6, { reach: 104, size: 1.1 });
  },
});

/** A tall wave of light that rolls over a whole rank. */
export const crescent: Shape = (stuff, seed) => ({
  width: 170,
  height: 300,
  frames: 10,
  interval: 50,
  density: 0.75,
  draw(ctx, time) {
    // Blades and motes both take their place from x, so the motes trail the wave wherever it has
    // got to.
    const x = -50 + 70 * struck(time, 0.9);
    // The arc's centre lies 62 left of x. Its radius of 128, narrowed by 0.72 to about 92, brings
    // the front some 30 to the right of x.
    placed(ctx, { x: x - 62, stretchX: 0.72, stretchY: 1.1 }, () => {
      blade(ctx, 128, -78, 78, 46 * struck(time, 0.3), stuff, fading(time, 0.5));
      blade(ctx, 104, -62, 62, 20, stuff, fading(time, 0.3, 0.8) * 0.5);
    });
    motes(ctx, stuff, seed, 20, (chance) => {
      const [height, late, size] = [chance(), chance(), chance()];
      // A mote lives for 0.6 and starts up to 0.4 late: with late at 0.5 it runs from time 0.2 to
      // 0.8.
      const life = (time - late * 0.4) / 0.6;
      if (life <= 0 || life >= 1) return null;
      // Larger motes fall back further: over its life a mote drifts 30 units left with size at 0,
      // and nearly 90 with size close to 1.
      return {
        x: x - 10 - life * 60 * (0.5 + size),
        y: (height - 0.5) * 250,
        turn: 180 + life * 200,
        size: 0.7 + size * 0.6,
        alpha: 1 - life,
      };
    });
  },
});

/** A turning wheel of blades. */
export const wheel: Shape = (stuff, seed) => ({
  width: 240,
  height: 300,
  frames: 13,
  interval: 50,
  density: 0.75,
  draw(ctx, time) {
    const size = struck(time, 0.35);
    const strength = fading(time, 0.62);
    placed(ctx, { turn: -14, stretchX: 0.82 * size, stretchY: 1.12 * size }, () => {
      shining(ctx, () => glow(ctx, 0, 0, 118, stuff.deep, 0.55 * strength));
      // Three blades of 104 degrees, set 120 apart, leave gaps of 16 degrees between them.
      for (const arm of [0, 120, 240])
        blade(ctx, 108, arm + time * 640, arm + 104 + time * 640, 40, stuff, strength);
      // The inner blades start midway between the outer ones and turn at 900 instead of 640
      // degrees, so they overtake them by 260 as time goes from 0 to 1.
      for (const arm of [60, 180, 300])
        blade(ctx, 66, arm + time * 900, arm + 80 + time * 900, 22, stuff, strength * 0.8);
    });
    flare(ctx, 0, 0, 64 * size, stuff, strength);
    burst(ctx, stuff, seed, 26, time * 1.05 - 0.2, { reach: 126, size: 1.15 });
  },
});

export const thrust: Shape = (stuff, seed) => ({
  width: 280,
  height: 110,
  frames: 9,
  interval: 45,
  draw(ctx, time) {
    const head = -126 + 252 * struck(time, 0.45);
    // The tail rests at -126 until time 0.25, so the streak first lengthens from its start and
    // then shrinks as the tail catches up.
    const tail = -126 + 252 * struck(Math.max(0, time - 0.25), 0.6);
    const strength = fading(time, 0.45);
    streak(ctx, stuff, tail, head, 13, strength);
    flare(ctx, head, 0, 40, stuff, strength);
    burst(ctx, stuff, seed, 12, time - 0.2, { reach: 60, from: -50, to: 50 });
  },
});

/** Pointed at its head, running out behind. */
export function streak(
  ctx: Context,
  { core, light, deep }: Stuff,
  tail: number,
  head: number,
  half: number,
  strength: number,
) {
  // While head and tail almost coincide there is no length to draw: the curve's control point at
  // head - width * 3 would lie behind the tail.
  if (head - tail < 4 || strength <= 0) return;
  // Width sets the thickness and also how far the point reaches past head, so a thicker streak
  // ends further forward than its head value.
  const shape = (width: number) =>
    `M${tail} 0Q${head - width * 3} ${-width} ${head - width} ${-width * 0.8}Q${head + width * 0.6} ${-width * 0.3} ${head + width} 0Q${head + width * 0.6} ${width * 0.3} ${head - width} ${width * 0.8}Q${head - width * 3} ${width} ${tail} 0Z`;
  shining(ctx, () => {
    // Three nested outlines share one tail. With half at 13 their widths are 22.1, 13 and 6.5, and
    // their tips lie just as far beyond head.
    fill(ctx, shape(half * 1.7), withAlpha(deep, 0.4 * strength));
    fill(ctx, shape(half), withAlpha(light, 0.8 * strength));
    fill(ctx, shape(half * 0.5), withAlpha(core, strength));
  });
}

export const lance: Shape = (stuff, seed) => ({
  width: 340,
  height: 170,
  frames: 12,
  interval: 48,
  density: 0.75,
  draw(ctx, time) {
    const charge = time < 0.25 ? time / 0.25 : 1;
    // The charging light stays until 0.3 although the flight begins at 0.2, so the two overlap and
    // no gap shows between them.
    if (time < 0.3) flare(ctx, -120, 0, 50 * charge, stuff, 1);
    const flight = time - 0.2;
    // Everything below runs on the flight's clock, and this return keeps it from being drawn while
    // the lance is still charging.
    if (flight <= 0) return;
    const head = -150 + 300 * struck(flight, 0.28);
    const strength = fading(flight, 0.4, 0.8);
    streak(ctx, stuff, -160 + 280 * struck(Math.max(0, flight - 0.25), 0.6), head, 24, strength);
    // Rings left along the path: each stands 80 further right and starts 0.06 later than the one
    // before, in the order in which the lance passes them.
    for (const [x, delay] of [
      [-70, 0.05],
      [10, 0.11],
      [90, 0.17],
    ])
      placed(ctx, { x, stretchX: 0.34, stretchY: 1 }, () =>
        wave(ctx, 66 * struck(flight - delay, 0.5), 5, stuff, fading(flight, delay + 0.1, delay + 0.55)),
      );
    burst(ctx, stuff, seed, 26, flight * 1.2 - 0.08, { reach: 150, from: -30, to: 30 });
  },
});

export const bash: Shape = (stuff, seed) => ({
  width: 190,
  height: 180,
  frames: 9,
  interval: 45,
  draw(ctx, time) {
    flare(ctx, 0, 0, 90 * struck(time, 0.35), stuff, fading(time, 0.15, 0.7));
    spikes(ctx, stuff, seed, 11, 78 * struck(time, 0.4), fading(time, 0.25, 0.75));
    wave(ctx, 82 * struck(time, 0.7), 8 * fading(time, 0.1), stuff, fading(time, 0.3));
    burst(ctx, stuff, seed + 1, 14, time, { reach: 84, weight: 34, size: 1.1 });
  },
});

/** Rays of uneven length, as drawn around a blow. */
export function spikes(
  ctx: Context,
  { core, light }: Stuff,
  seed: number,
  count: number,
  radius: number,
  strength: number,
) {
  if (strength <= 0) return;
  shining(ctx, () => {
    for (let index = 0; index < count; index++) {
      // Taken from seed and index and not from a random draw, so a ray keeps its length and angle
      // from frame to frame instead of flickering. The value lies between 0 and 1.
      const uneven = Math.abs(Math.sin(seed + index * 2.4));
      // Eleven rays stand about 33 degrees apart and are moved by at most 14, so they cannot
      // change places.
      placed(ctx, { turn: (index * 360) / count + uneven * 14 }, () => {
        const long = radius * (0.6 + uneven * 0.4);
        fill(
          ctx,
          `M${radius * 0.2} ${-radius * 0.07}L${long} 0L${radius * 0.2} ${radius * 0.07}Z`,
          withAlpha(light, 0.7 * strength),
        );
        // The bright core has 0.8 of the ray's length. Even the shortest ray, at 0.6 of the
        // radius, leaves it 0.48, well beyond the base at 0.2.
        fill(
          ctx,
          `M${radius * 0.2} ${-radius * 0.03}L${long * 0.8} 0L${radius * 0.2} ${radius * 0.03}Z`,
          withAlpha(core, strength),
        );
      });
    }
  });
}
