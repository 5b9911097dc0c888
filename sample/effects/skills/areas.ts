/** Skills that cover a whole side, and what they leave on each target. */
import { type Context, curveThrough, fill, type Point, placed } from '../../art/kit/brush';
import { withAlpha } from '../../art/kit/colour';
import { radians } from '../../figures/rig/geometry';
import { blade, burst, fading, flare, glow, motes, type Stuff, shining, struck, wave } from '../light';
import { spikes, streak } from './blows';
import type { Shape } from './shape';

/**
 * Builds the broad effects as shapes: functions of a stuff and a seed that return size, timing and
 * a draw for one frame at a given time. The draws layer light from the shared helpers, and take
 * spikes and streak from the blows. Their beats follow each other by subtracting a start from the
 * time, so local times may be below zero; ribbon, blown and driveOut leave out what has not begun.
 * Nothing is remembered from one frame to the next.
 */
export const gust: Shape = (stuff, seed) => ({
  width: 260,
  height: 300,
  frames: 11,
  interval: 55,
  density: 0.75,
  draw(ctx, time) {
    const strength = Math.min(1, time * 6) * fading(time, 0.6);
    for (const [y, delay, bend] of [
      [-90, 0, 1],
      [-20, 0.1, -1],
      [50, 0.05, 1],
      [110, 0.16, -1],
    ])
      ribbon(ctx, stuff, y, bend, time - delay, strength);
    blown(ctx, stuff, seed, 26, time, 300);
  },
});

/** A gust seen as a ribbon of light, thickest in its middle. */
function ribbon(
  ctx: Context,
  { core, light, deep }: Stuff,
  y: number,
  bend: number,
  time: number,
  strength: number,
) {
  const [tail, head] = [struck(Math.max(0, time - 0.25), 0.75), struck(time, 0.6)];
  // A piece shorter than 0.03 of the way, about 7.6 units, is not worth an outline and is left
  // out.
  if (head - tail < 0.03 || strength <= 0) return;
  const steps = 16;
  const band = (half: number) => {
    const upper: Point[] = [];
    const lower: Point[] = [];
    for (let step = 0; step <= steps; step++) {
      const along = tail + ((head - tail) * step) / steps;
      const x = -126 + along * 252;
      const middle = y + Math.sin(along * 6) * 17 * bend;
      // The half width is zero at the first and last step and full at step 8, so the band is
      // pointed at both ends however long it is.
      const width = half * Math.sin((Math.PI * step) / steps) ** 0.7;
      upper.push([x, middle - width]);
      // Putting each lower point in front turns that edge around, so the joined points run once
      // around the band.
      lower.unshift([x, middle + width]);
    }
    return curveThrough([...upper, ...lower], true, 0.6);
  };
  shining(ctx, () => {
    fill(ctx, band(15), withAlpha(deep, 0.35 * strength));
    fill(ctx, band(8), withAlpha(light, 0.6 * strength));
    fill(ctx, band(3), withAlpha(core, strength));
  });
}

function blown(
  ctx: Context,
  stuff: Stuff,
  seed: number,
  count: number,
  time: number,
  height: number,
  size = 1.1,
) {
  motes(ctx, stuff, seed, count, (chance) => {
    const [up, late, grown, wild] = [chance(), chance(), chance(), chance()];
    const life = (time - late * 0.45) / 0.55;
    // This must come before the alpha is worked out, since the fractional power of a negative sine
    // is NaN.
    if (life <= 0 || life >= 1) return null;
    return {
      x: -130 + life * 260,
      y: (up - 0.5) * height * 0.92 + Math.sin(life * 7 + wild * 6) * 18,
      turn: life * 360 * (wild - 0.3),
      size: size * (0.6 + grown * 0.8),
      alpha: Math.sin(Math.PI * life) ** 0.6,
    };
  });
}

/** The sky falls down: a whirl of all that the faction has, with a burst in the middle. */
export const storm: Shape = (stuff, seed) => ({
  width: 300,
  height: 340,
  frames: 15,
  interval: 60,
  density: 0.7,
  draw(ctx, time) {
    const strength = Math.min(1, time * 5) * fading(time, 0.72);
    shining(ctx, () => glow(ctx, 0, 0, 150, stuff.deep, 0.7 * strength));
    for (const [radius, start, speed, thick] of [
      [128, 0, 420, 24],
      [96, 120, 560, 20],
      [62, 240, 760, 16],
    ])
      placed(ctx, { stretchX: 1, stretchY: 1.12 }, () => {
        // The second blade is the first one turned by half a circle. With 105 degrees each, gaps
        // of 75 stay open between them.
        for (const half of [0, 180])
          blade(
            ctx,
            radius,
            start + half + time * speed,
            start + half + 105 + time * speed,
            thick,
            stuff,
            strength * 0.85,
          );
      });
    motes(ctx, stuff, seed, 52, (chance) => {
      const [near, offset, grown, late] = [chance(), chance(), chance(), chance()];
      const radius = 30 + near * 110;
      // The turn gets slower with the distance: a mote halfway out, at radius 85, makes 490
      // degrees over the effect.
      const angle = offset * 360 + time * (620 - near * 260);
      return {
        x: Math.cos(radians(angle)) * radius,
        y: Math.sin(radians(angle)) * radius * 1.15 - time * 30,
        turn: angle + 90,
        size: 0.8 + grown * 0.8,
        alpha: strength * Math.min(1, Math.max(0, (time - late * 0.3) * 8)),
      };
    });
    // The burst in the middle is the second beat. It starts at half time, while the whirl around
    // it is still turning.
    const hit = time - 0.5;
    if (hit > 0) {
      flare(ctx, 0, 0, 130 * struck(hit, 0.2), stuff, fading(hit, 0.08, 0.4));
      wave(ctx, 138 * struck(hit, 0.4), 9 * fading(hit, 0, 0.5), stuff, fading(hit, 0.1, 0.5));
    }
    driveOut(ctx, stuff, time - 0.34);
  },
});

/**
 * Each entry holds x, y and size. Their index sets the delay in driveOut, so a new entry in the
 * middle also holds back those after it.
 */
const GROWTHS = [
  [-94, 84, 0.8],
  [90, 80, 0.8],
  [-54, 120, 1],
  [56, 124, 1],
  [0, 150, 1.2],
];

/** The element itself breaks out of the ground, from the sides to the middle. */
function driveOut(ctx: Context, { growth }: Stuff, time: number) {
  if (!growth) return;
  GROWTHS.forEach(([x, y, size], index) => {
    // Each growth starts 0.045 after the one before. At a local time of 0.1 the third has 0.01
    // behind it, and the fourth has not begun.
    const risen = struck(time - index * 0.045, 0.16);
    if (risen <= 0) return;
    ctx.save();
    // The alpha hangs on the common time, so the growths vanish together although they came up in
    // turn. It is set between save and restore and does not leak into later drawing.
    ctx.globalAlpha = fading(time, 0.42, 0.62);
    placed(
      ctx,
      { x, y, turn: x * 0.12, stretchX: size * (0.6 + 0.4 * risen), stretchY: size * risen },
      growth,
    );
    ctx.restore();
  });
}

/** The second beat of the greatest storms. */
export const echo: Shape = (stuff, seed) => ({
  width: 300,
  height: 300,
  frames: 11,
  interval: 50,
  density: 0.6,
  draw(ctx, time) {
    flare(ctx, 0, 0, 140 * struck(time, 0.3), stuff, fading(time, 0.1, 0.6));
    // The rings differ in nothing but their delay, which moves their growth and their fading by
    // the same amount.
    for (const delay of [0, 0.12, 0.24])
      wave(
        ctx,
        144 * struck(time - delay, 0.7),
        8 * fading(time, delay, delay + 0.7),
        stuff,
        fading(time, delay + 0.1, delay + 0.7),
      );
    spikes(ctx, stuff, seed, 17, 140 * struck(time, 0.35), fading(time, 0.2, 0.65));
    burst(ctx, stuff, seed, 40, time, { reach: 148, size: 1.3 });
  },
});

export const sparks: Shape = (stuff, seed) => ({
  width: 250,
  height: 240,
  frames: 12,
  interval: 50,
  density: 0.75,
  draw(ctx, time) {
    for (const [x, y, delay] of [
      [0, 0, 0],
      [-62, -46, 0.16],
      [60, -34, 0.26],
      [6, 58, 0.36],
    ])
      placed(ctx, { x, y, stretchX: delay ? 0.66 : 1 }, () => {
        // A late spark lives faster, so that it ends with the others: with a delay of 0.16, time
        // 0.58 is the middle of its life.
        const life = (time - delay) / (1 - delay);
        if (life <= 0) return;
        flare(ctx, 0, 0, 56 * struck(life, 0.25), stuff, fading(life, 0.1, 0.5));
        // The x of the spark makes its seed differ from those of the other three.
        burst(ctx, stuff, seed + x, 16, life, { reach: 84, weight: 30 });
      });
  },
});

/** A dash: lines of light along the ground. */
export const trail: Shape = (stuff, seed) => ({
  width: 250,
  height: 100,
  frames: 9,
  interval: 45,
  draw(ctx, time) {
    for (const [y, delay, half] of [
      [-22, 0.06, 5],
      [0, 0, 11],
      [24, 0.1, 6],
    ])
      placed(ctx, { y }, () => {
        // The tail below follows this clock 0.22 later. The middle line has no delay and the
        // greatest width, so it leads the other two.
        const flight = time - delay;
        const head = -118 + 228 * struck(flight, 0.45);
        streak(
          ctx,
          stuff,
          -118 + 228 * struck(Math.max(0, flight - 0.22), 0.6),
          head,
          half,
          fading(flight, 0.4, 0.85),
        );
      });
    // The sparks are thrown within 30 degrees around 180, back along the way that the dash has
    // come.
    burst(ctx, stuff, seed, 14, time - 0.1, { reach: 110, from: 150, to: 210, weight: -10 });
  },
});
