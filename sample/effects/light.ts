/** Building blocks of effects: additive light, and each element's colours and particles (its `Stuff`). */
import {
  type Context,
  curveThrough,
  ellipse,
  fill,
  line,
  linear,
  type Point,
  paint,
  placed,
  radial,
  type Shape,
} from '../art/kit/brush';
import { chanceOf } from '../art/kit/chance';
import { withAlpha } from '../art/kit/colour';
import { clamp, radians, smoothStep } from '../figures/rig/geometry';

/**
 * `STUFF` is a record over these names, so a new one compiles once it has colours and a mote
 * there.
 */
export type Element = 'gold' | 'wood' | 'earth' | 'water' | 'fire' | 'lamp';

export interface Stuff {
  /** Colours of its light: the core, the body and the fading edge. */
  core: string;
  light: string;
  deep: string;
  /** Draws one particle (a leaf, drop, ember or splinter), about ten pixels long, pointing right. */
  mote: (ctx: Context) => void;
  /** What a great storm drives out of the ground: stands on (0, 0), about a hundred pixels tall. */
  growth?: (ctx: Context) => void;
}

/**
 * The shared look of solid particles and growths: a thin contour with moderate shade and light.
 */
const solid = (ctx: Context, shape: Shape, colour: string) =>
  paint(ctx, shape, colour, { contour: 0.9, shade: 0.6, lit: 0.6 });

/**
 * Motes are drawn around (0, 0) and point right, because `motes` turns them by degrees: a turn of
 * -90 makes them point up. Growths rise from (0, 0) towards negative y.
 */
export const STUFF: Record<Element, Stuff> = {
  gold: {
    core: '#FFFBE0',
    light: '#FFDF80',
    deep: '#E2952E',
    mote: (ctx) =>
      fill(ctx, 'M-8 0Q-1.500-1.500 0-8Q1.500-1.500 8 0Q1.500 1.500 0 8Q-1.500 1.500-8 0Z', '#FFF3B8'),
    // A sword thrust into the ground: its tip lies at y 8, below the surface, and its pommel ends
    // at -100.
    growth(ctx) {
      solid(ctx, 'M-9 0L-11-58H11L9 0L0 8Z', '#E4EDF2');
      line(ctx, 'M0 2V-56', '#9AB0BE', 1.6);
      solid(ctx, 'M-26-56C-10-66 10-66 26-56L22-48C8-54-8-54-22-48Z', '#F2C04A');
      solid(ctx, 'M-5-60H5V-86H-5Z', '#8A3A34');
      solid(ctx, ellipse(0, -92, 8), '#F2C04A');
    },
  },
  wood: {
    core: '#F6FFE0',
    light: '#A4E67A',
    deep: '#2F9A58',
    mote: (ctx) => {
      solid(ctx, 'M-9 0C-4-7 4-6 10 0C4 5-4 6-9 0Z', '#7CCB5E');
      line(ctx, 'M-8 0H6', '#D9F5B0', 0.9);
    },
    growth(ctx) {
      // Three stacked segments, each with its foot at `y`, half as wide as `half` says and 29
      // tall. Both sides bend in by up to 2 towards the middle, which leaves the joints thicker.
      for (const [y, half] of [
        [0, 8],
        [-30, 7.2],
        [-58, 6.4],
      ])
        solid(
          ctx,
          `M${-half} ${y}C${-half + 2} ${y - 10} ${-half + 2} ${y - 20} ${-half} ${y - 29}H${half}C${half - 2} ${y - 20} ${half - 2} ${y - 10} ${half} ${y}Z`,
          '#7CCB5E',
        );
      for (const leaf of [
        'M4-58C16-84 34-84 44-76C34-62 18-56 4-58Z',
        'M-4-32C-18-56-36-54-46-44C-34-32-18-28-4-32Z',
        'M0-84C-14-92-16-108-8-120C6-110 8-98 0-84Z',
      ])
        solid(ctx, leaf, '#4FAE5E');
    },
  },
  earth: {
    core: '#FFF4DC',
    light: '#F0C27A',
    deep: '#9A5A30',
    mote: (ctx) => solid(ctx, 'M-7-2L-1-6L6-3L7 3L0 6L-6 3Z', '#C08A58'),
    growth(ctx) {
      solid(ctx, 'M-34 2L-26-34L-12-28L-8 4Z', '#A87446');
      solid(ctx, 'M-20 4L-12-62L2-104L16-58L24 4Z', '#C08A58');
      // A darker face laid over the right half of the tall rock. It has to follow that rock and
      // precede the small one that overlaps its foot.
      solid(ctx, 'M2-104L16-58L24 4L6 4Z', '#93603A');
      solid(ctx, 'M16 4L24-40L34-30L40 2Z', '#A87446');
    },
  },
  water: {
    core: '#F2FDFF',
    light: '#8FDDF5',
    deep: '#2F86C8',
    mote: (ctx) => {
      fill(ctx, 'M-9 0C-3-1 1-5 5-4C10-3 10 3 5 4C1 5-3 1-9 0Z', '#A9E6FA');
      fill(ctx, ellipse(4, -1.2, 1.8, 1.2), '#FFFFFF');
    },
    growth(ctx) {
      solid(
        ctx,
        'M-44 4C-40-52-6-100 38-88C48-84 52-72 44-62C38-74 22-72 20-56C18-38 34-14 50 4Z',
        '#5FB4E0',
      );
      line(ctx, 'M-28 0C-22-44 0-74 26-78M-8 0C-6-30 2-50 12-58', '#D8F6FF', 3);
      for (const [x, y, size] of [
        [40, -88, 8],
        [50, -74, 6],
        [26, -94, 6],
      ])
        fill(ctx, ellipse(x, y, size), '#F4FDFF');
    },
  },
  fire: {
    core: '#FFF6CC',
    light: '#FFB040',
    deep: '#E8442A',
    mote: (ctx) => {
      fill(ctx, 'M-10 0C-4-2 0-5 5-4C9-2 9 2 5 4C0 5-4 2-10 0Z', '#FF8A34');
      fill(ctx, ellipse(4, 0, 3, 2), '#FFF0A8');
    },
    growth(ctx) {
      // Three nested tongues from the outside in, each paler and smaller than the one before.
      // Another order would bury the bright core.
      solid(
        ctx,
        'M-28 2C-42-36-8-54-14-104C14-84 16-62 18-50C26-58 26-68 24-78C46-44 40-14 28 2Q0 14-28 2Z',
        '#F0582C',
      );
      fill(
        ctx,
        'M-18 2C-24-26-2-40-4-70C12-52 10-38 14-30C20-34 20-40 20-44C30-24 26-8 18 2Q0 8-18 2Z',
        '#FFB040',
      );
      fill(ctx, 'M-9 2C-12-16 2-22 2-40C12-26 14-10 9 2Q0 6-9 2Z', '#FFF2B0');
    },
  },
  lamp: {
    core: '#FFFDF0',
    light: '#FFD27A',
    deep: '#F07A3A',
    mote: (ctx) => fill(ctx, 'M-7 0Q-1-1 0-7Q1-1 7 0Q1 1 0 7Q-1 1-7 0Z', '#FFF6D0'),
  },
};

export const ROUND = Math.PI * 2;

/** A sine wave with one period in the time from 0 to 1, shifted by `lag`. */
export const swing = (time: number, lag = 0) => Math.sin((time + lag) * ROUND);

/** Draws with additive blending. */
export function shining(ctx: Context, draw: () => void) {
  // Saving and restoring keeps the blend mode from leaking into later drawing. It also undoes an
  // alpha or a shadow that `draw` sets, which `flare` relies on.
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  draw();
  ctx.restore();
}

export function glow(ctx: Context, x: number, y: number, radius: number, colour: string, strength = 1) {
  // Animated callers pass values that shrink to 0 or below. A canvas gradient rejects a negative
  // radius, so nothing is drawn then. The blend mode is left to the caller, who wraps this in
  // `shining` for added light.
  if (radius <= 0 || strength <= 0) return;
  const share = clamp(strength, 0, 1);
  ctx.fillStyle = radial(ctx, x, y, radius, [
    [0, withAlpha(colour, share)],
    [0.3, withAlpha(colour, share * 0.5)],
    [0.65, withAlpha(colour, share * 0.14)],
    [1, withAlpha(colour, 0)],
  ]);
  // The square reaches past the circle, but the last stop is transparent and holds for everything
  // outside, so no corners show.
  ctx.fillRect(x - radius, y - radius, radius * 2, radius * 2);
}

/** A glow with a white heart and four fine rays. */
export function flare(
  ctx: Context,
  x: number,
  y: number,
  radius: number,
  { core, light }: Stuff,
  strength = 1,
) {
  // Lets callers fade a flare out by its numbers alone, without a test of their own.
  if (radius <= 0 || strength <= 0) return;
  shining(ctx, () => {
    glow(ctx, x, y, radius, light, strength * 0.8);
    glow(ctx, x, y, radius * 0.4, core, strength);
    // The rays grow short rather than grey.
    const long = radius * Math.min(1, 0.25 + strength);
    // The waist of a ray is 7 percent of its length. At a strength of 0.1 a radius of 100 gives
    // rays 35 long, and from 0.75 on they have their full 100.
    const thin = long * 0.07;
    const ray = (turn: number, far: number) =>
      placed(ctx, { x, y, turn }, () =>
        fill(
          ctx,
          `M${-far} 0C${-thin} ${-thin * 0.4}-1 ${-thin} 0 ${-thin}C1 ${-thin} ${thin} ${-thin * 0.4} ${far} 0C${thin} ${thin * 0.4} 1 ${thin} 0 ${thin}C-1 ${thin} ${-thin} ${thin * 0.4} ${-far} 0Z`,
          core,
        ),
      );
    // Applies to the rays alone: the two glows above carry the strength in their colours. Rays are
    // at full alpha from a strength of 0.625.
    ctx.globalAlpha = Math.min(1, strength * 1.6);
    ray(0, long);
    ray(90, long);
    ray(45, long * 0.4);
    ray(135, long * 0.4);
  });
}

/** A line of light: a wide faint band under a narrow white one. */
export function beam(ctx: Context, shape: Shape, { core, light, deep }: Stuff, width: number, strength = 1) {
  // A canvas ignores a line width of 0 and keeps its former one, so a beam that has shrunk to
  // nothing must stop here.
  if (strength <= 0 || width <= 0) return;
  shining(ctx, () => {
    // Widest first: a width of 10 gives strokes of 32, 18, 10 and 4.5. As the light is additive,
    // the strokes sum up towards the middle.
    line(ctx, shape, withAlpha(deep, 0.22 * strength), width * 3.2);
    line(ctx, shape, withAlpha(light, 0.4 * strength), width * 1.8);
    line(ctx, shape, withAlpha(light, 0.75 * strength), width);
    line(ctx, shape, withAlpha(core, strength), width * 0.45);
  });
}

/**
 * The light of a blade that swept over a part of a circle, thickest in its middle. Angles in degrees, 0 to the
 * right, clockwise.
 */
export function blade(
  ctx: Context,
  radius: number,
  from: number,
  to: number,
  thickness: number,
  { core, light, deep }: Stuff,
  strength = 1,
) {
  // The sweep may run either way, hence the absolute value. Below 2 degrees there is no shape
  // worth closing.
  if (strength <= 0 || Math.abs(to - from) < 2) return;
  const steps = 26;
  const outer: Point[] = [];
  const inner: Point[] = [];
  for (let step = 0; step <= steps; step++) {
    const share = step / steps;
    const angle = radians(from + (to - from) * share);
    // Fuller towards the end where the blade just is.
    const width = thickness * Math.sin(Math.PI * share ** 1.5) ** 0.8;
    // The outer edge is appended and the inner one put in front, so that both lists joined run out
    // along the rim and back inside it. The width is 0 at both ends, where the edges meet in a
    // point.
    outer.push([Math.cos(angle) * radius, Math.sin(angle) * radius]);
    inner.unshift([Math.cos(angle) * (radius - width), Math.sin(angle) * (radius - width)]);
  }
  const shape = curveThrough([...outer, ...inner], true, 0.4);
  // Squeezes the colour stops into the band of the blade. With radius 100 and thickness 30 the
  // band starts at 0.7, and `at(0.35)` is 0.7 + 0.3 * 0.35 = 0.805. A thickness above the radius
  // starts at the middle.
  const inside = Math.max(0, (radius - thickness) / radius);
  const at = (share: number) => inside + (1 - inside) * share;
  // The shadow gives the blade its soft rim and would stick to all later drawing without the
  // restore.
  ctx.save();
  ctx.shadowColor = light;
  ctx.shadowBlur = thickness * 0.5;
  fill(
    ctx,
    shape,
    radial(ctx, 0, 0, radius * 1.001, [
      [at(0), withAlpha(deep, 0.1 * strength)],
      [at(0.35), withAlpha(deep, 0.75 * strength)],
      [at(0.65), withAlpha(light, 0.95 * strength)],
      [at(0.86), withAlpha(core, strength)],
      [1, withAlpha(core, 0.9 * strength)],
    ]),
  );
  ctx.restore();
}

/** A ring that runs outwards and grows thin. */
export function wave(ctx: Context, radius: number, width: number, stuff: Stuff, strength = 1, flat = 1) {
  // A ring that has not started yet comes with radius 0 and stays unseen. `flat` below 1 lowers
  // the ellipse.
  if (radius <= 1) return;
  beam(ctx, ellipse(0, 0, radius, radius * flat), stuff, width, strength);
}

/**
 * Where one particle is in this frame, measured from the current origin. `size` is a factor on the
 * drawing of the mote.
 */
export interface Mote {
  x: number;
  y: number;
  /** In degrees. */
  turn: number;
  size: number;
  alpha: number;
}

/** Particles. Every frame uses the same seed, so that each one keeps its path. */
export function motes(
  ctx: Context,
  { mote, light }: Stuff,
  seed: number,
  count: number,
  fly: (chance: () => number, index: number) => Mote | null,
) {
  // All particles draw from this one sequence. `fly` must therefore take equally many numbers for
  // each particle in every frame, even if it then returns null; otherwise all later particles
  // would jump.
  const chance = chanceOf(seed);
  for (let index = 0; index < count; index++) {
    const at = fly(chance, index);
    if (!at || at.alpha <= 0.02 || at.size <= 0.02) continue;
    shining(ctx, () => glow(ctx, at.x, at.y, 11 * at.size, light, at.alpha * 0.45));
    ctx.save();
    // A canvas ignores an alpha outside 0 to 1 and would keep the one set before, hence the clamp.
    ctx.globalAlpha = clamp(at.alpha, 0, 1);
    placed(ctx, { x: at.x, y: at.y, turn: at.turn, stretchX: at.size }, mote);
    ctx.restore();
  }
}

/** Particles thrown from the middle, with drag and gravity. */
export function burst(
  ctx: Context,
  stuff: Stuff,
  seed: number,
  count: number,
  time: number,
  { reach = 80, weight = 20, size = 1, from = 0, to = 360 },
) {
  // Callers delay a burst by passing `time - 0.1` or the like, so a negative time means that it
  // has not begun.
  if (time <= 0) return;
  motes(ctx, stuff, seed, count, (chance) => {
    const [spread, speed, lasts, grown] = [chance(), chance(), chance(), chance()];
    const angle = from + (to - from) * spread;
    // Particles burn out at different moments, between time 0.55 and 1, depending on `lasts`.
    const life = time / (0.55 + lasts * 0.45);
    if (life >= 1) return null;
    // Drag: fast at first, then slower. With reach 80, speed 1 and life 0.5 it is 80 * (1 - 0.5 **
    // 2.4), about 65, so four fifths of the way are done at half of the life.
    const far = reach * (0.35 + speed * 0.65) * (1 - (1 - life) ** 2.4);
    const x = Math.cos(radians(angle)) * far;
    // Gravity grows with the square of the life and adds `weight` pixels downwards at its end.
    const y = Math.sin(radians(angle)) * far + weight * life * life;
    const turn = angle + life * (grown - 0.5) * 300;
    return { x, y, turn, size: size * (0.6 + grown * 0.7) * (1 - life * 0.5), alpha: 1 - life ** 3 };
  });
}

/** Tongues of fire along a line. */
export function flames(
  ctx: Context,
  stuff: Stuff,
  time: number,
  width: number,
  height: number,
  count: number,
) {
  shining(ctx, () => {
    // From the outside in: wide dark tongues, then lighter and smaller ones inside them.
    for (const [layer, colour, share] of [
      [0, stuff.deep, 1],
      [1, stuff.light, 0.72],
      [2, stuff.core, 0.42],
    ] as const)
      for (let index = 0; index < count; index++) {
        const along = (index + 0.5) / count;
        // Tongues are tallest in the middle of the line. With five of them the outermost has
        // `along` 0.1 and about 0.56 of the height.
        const full = Math.sin(Math.PI * along) ** 0.5;
        // Flickers between 0.44 and 1. Odd tongues flicker twice per loop and even ones once;
        // whole numbers are needed for the loop to close.
        const lick = 0.72 + 0.28 * Math.sin(time * ROUND * (index % 2 ? 2 : 1) + index * 2.3 + layer * 0.6);
        const x = (along - 0.5) * width;
        // In the outer layer a tongue is 1.9 times as wide as the distance to the next, so
        // neighbours overlap into one fire.
        const half = (width / count) * 0.95 * share;
        const tall = height * full * lick * share;
        const lean = 8 * Math.sin(time * ROUND + index * 1.7);
        // The foot lies at y 0 and the tip at `-tall`, moved sideways by `lean`. The gradient is
        // nearly clear at the tip and densest at the foot.
        fill(
          ctx,
          `M${x - half} 0C${x - half * 1.1} ${-tall * 0.42} ${x - half * 0.1 + lean * 0.3} ${-tall * 0.55} ${x + lean} ${-tall}C${x + half * 0.5 + lean * 0.4} ${-tall * 0.6} ${x + half * 1.2} ${-tall * 0.4} ${x + half} 0Q${x} ${half * 0.7} ${x - half} 0Z`,
          linear(
            ctx,
            [0, -tall, 0, 0],
            [withAlpha(colour, 0.1), withAlpha(colour, 0.5), withAlpha(colour, 0.62)],
          ),
        );
      }
  });
}

/**
 * 1 up to `from`, 0 after `to`, with a smooth fall between them.
 */
export const fading = (time: number, from: number, to = 1) => 1 - smoothStep(from, to, time);
/** An ease-out curve: the progress of a blow. */
export const struck = (time: number, until: number) => 1 - (1 - clamp(time / until, 0, 1)) ** 3;
