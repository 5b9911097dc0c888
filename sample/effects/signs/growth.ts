/** Effects for a rise in power, stars or level. */
import { type Context, placed } from '../../art/kit/brush';
import type { Effect } from '../effect';
import {
  beam,
  burst,
  fading,
  flames,
  flare,
  glow,
  motes,
  STUFF,
  type Stuff,
  shining,
  struck,
  swing,
  wave,
} from '../light';

/**
 * Describes effects as records of canvas size, frame count and interval, with a draw that paints
 * one frame from the time it is given. No state is kept here between frames. The two looping
 * effects share rise for their motes, while the others pass their own timings to flares, waves and
 * bursts.
 */
const { lamp, gold, fire } = STUFF;

export const powerFire: Effect = {
  width: 380,
  height: 150,
  frames: 12,
  interval: 70,
  loops: true,
  pivot: [0, 10],
  density: 0.75,
  draw(ctx, time) {
    placed(ctx, { y: 44 }, () => flames(ctx, fire, time, 310, 96, 9));
    rise(ctx, fire, 3, 14, time, 320, 130, 60);
  },
};

/** Motes that rise without end. */
export function rise(
  ctx: Context,
  stuff: Stuff,
  seed: number,
  count: number,
  time: number,
  width: number,
  height: number,
  from: number,
) {
  motes(ctx, stuff, seed, count, (chance) => {
    const [across, offset, grown] = [chance(), chance(), chance()];
    // Each mote runs through the same climb at its own offset: with offset 0.7, time 0.5 gives
    // life 0.2. Time 1 gives the same life as time 0, so the loop closes. The sine in alpha is
    // zero at both ends of life, which hides the jump from top to bottom.
    const life = (time + offset) % 1;
    return {
      x: (across - 0.5) * width + Math.sin(life * 6 + across * 20) * 6,
      y: from - life * height,
      turn: -90,
      size: 0.4 + grown * 0.5,
      alpha: Math.sin(Math.PI * life) ** 0.8,
    };
  });
}

export const powerUp: Effect = {
  width: 340,
  height: 130,
  frames: 12,
  interval: 70,
  loops: true,
  density: 0.8,
  draw(ctx, time) {
    // The streak of light crosses from -190 to 190, so it starts and ends outside the half width
    // of 170, and its strength is zero there as well.
    const glint = -190 + time * 380;
    placed(ctx, { x: glint, turn: 18, stretchX: 0.16, stretchY: 1 }, () =>
      shining(ctx, () => glow(ctx, 0, 0, 76, lamp.core, 0.75 * Math.sin(Math.PI * time))),
    );
    rise(ctx, lamp, 11, 16, time, 300, 110, 56);
    for (const [x, y, lag] of [
      [-138, -26, 0],
      [128, 22, 0.4],
      [66, -38, 0.7],
    ]) {
      // The clamp keeps both the size and the strength of the flare from going below zero.
      const life = Math.max(0, swing(time, lag));
      flare(ctx, x, y, 26 * life, lamp, life);
    }
  },
};

export const starUp: Effect = {
  width: 130,
  height: 130,
  frames: 12,
  interval: 50,
  draw(ctx, time) {
    flare(ctx, 0, 0, 60 * struck(time, 0.35), lamp, fading(time, 0.2, 0.75));
    wave(ctx, 58 * struck(time, 0.7), 5 * fading(time, 0.1), lamp, fading(time, 0.3));
    burst(ctx, gold, 4, 16, time, { reach: 62, weight: 12, size: 0.9 });
  },
};

export const levelUp: Effect = {
  width: 220,
  height: 300,
  frames: 15,
  interval: 60,
  pivot: [0, 116],
  density: 0.7,
  draw(ctx, time) {
    // The first factor reaches full strength at a sixth of the time; at 0.1 it is 0.6.
    const strength = Math.min(1, time * 6) * fading(time, 0.68);
    placed(ctx, { y: 112, stretchX: 1, stretchY: 0.3 }, () => {
      wave(ctx, 40 + 60 * struck(time, 0.7), 6, lamp, strength);
      wave(ctx, 20 + 40 * struck(time, 0.9), 4, gold, strength);
    });
    placed(ctx, { y: 10, stretchX: 0.42, stretchY: 1 }, () =>
      shining(ctx, () => glow(ctx, 0, 0, 138, lamp.light, 0.8 * strength)),
    );
    for (const [lag, size] of [
      [0, 1],
      [0.16, 0.8],
      [0.32, 0.6],
    ]) {
      // The clamp holds a late arrow at its start until its lag has passed: at time 0.2 the third
      // one still gets 0.
      const life = struck(Math.max(0, time - lag), 0.7);
      placed(ctx, { y: 84 - life * 150, stretchX: size }, () =>
        beam(ctx, 'M-42 18L0-18L42 18', lamp, 8, strength * fading(life, 0.7)),
      );
    }
    burst(ctx, gold, 9, 24, time - 0.1, { reach: 120, from: 200, to: 340, weight: 40, size: 1.1 });
  },
};

export const tap: Effect = {
  width: 90,
  height: 90,
  frames: 7,
  interval: 40,
  draw(ctx, time) {
    wave(ctx, 36 * struck(time, 0.8), 3 * fading(time, 0.1), lamp, fading(time, 0.3));
    burst(ctx, lamp, 2, 6, time, { reach: 36, weight: 4, size: 0.6 });
  },
};
