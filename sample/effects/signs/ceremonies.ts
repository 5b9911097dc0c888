/** Effects of rewards, summons and cleared stages. */
import { lantern } from '../../art/frames';
import {
  type Context,
  ellipse,
  fill,
  GOLD,
  line,
  linear,
  outline,
  paint,
  placed,
  radial,
  roundedBox,
  VERMILION,
} from '../../art/kit/brush';
import { mix, withAlpha } from '../../art/kit/colour';
import { cloud } from '../../art/land/sky';
import { area } from '../../art/parts/area';
import { plaqueTitle } from '../../art/parts/title';
import { radians } from '../../figures/rig/geometry';
import type { Effect } from '../effect';
import { burst, fading, flames, flare, glow, motes, STUFF, shining, struck, swing, wave } from '../light';
import { rise } from './growth';

/**
 * Draws reward, summons and cleared-stage effects as layered pictures, each computed afresh from a
 * time that runs from 0 to 1. Draw order is depth: backgrounds and glows come first, the main
 * figure and its sparks later. The two summons effects share one canvas and one lantern routine,
 * so the second can take over where the first stops. The cleared-stage effect draws the turning
 * rays by calling their own draw inside a wider placement. Looping effects must show the same
 * picture at time 1 as at time 0.
 */
const { lamp, gold, water } = STUFF;

/** Rays that turn behind a prize; one eighth of a round closes the loop. */
export const rays: Effect = {
  width: 380,
  height: 380,
  frames: 8,
  interval: 90,
  loops: true,
  density: 0.5,
  draw(ctx, time) {
    shining(ctx, () => {
      glow(ctx, 0, 0, 186, lamp.light, 0.75);
      for (let ray = 0; ray < 16; ray++) {
        // Even rays are 186 long and odd ones 150, so the pattern repeats only after two rays, or
        // 45 degrees. Turning by a single ray, 22.5 degrees, would swap long and short at the seam
        // of the loop.
        const long = ray % 2 ? 150 : 186;
        placed(ctx, { turn: ray * 22.5 + time * 45 }, () =>
          fill(
            ctx,
            `M0-3L${long} ${ray % 2 ? -13 : -22}V${ray % 2 ? 13 : 22}L0 3Z`,
            linear(
              ctx,
              [0, 0, long, 0],
              [withAlpha(lamp.core, 0.75), withAlpha(lamp.light, 0.3), withAlpha(lamp.light, 0)],
            ),
          ),
        );
      }
    });
  },
};

/**
 * Spread first in both summons effects, so a later key such as the 11 frames of answer overrides
 * the value here.
 */
const SUMMONS = { width: 340, height: 340, frames: 14, interval: 60, density: 0.85 };

/**
 * The lantern is laid out in small units and scaled by size / 34, so size 110 enlarges it about
 * 3.2 times. The body is painted over the gold box, which is 28 high against the body's 24,
 * leaving 2 units visible as caps at top and bottom.
 */
function lampOfCalling(ctx: Context, size: number) {
  placed(ctx, { stretchX: size / 34 }, () => {
    line(ctx, 'M0-18V22M-2 14V21M2 14V21', VERMILION, 1);
    paint(ctx, roundedBox(-5, -14, 10, 28, 1.5), GOLD, { contour: 0.4, shade: 0, lit: 0 });
    fill(ctx, ellipse(0, 0, 14, 12), radial(ctx, -1, -1, 15, ['#FFF6C8', '#FF9A44', VERMILION]));
    for (const rib of [4, 9.5, 14]) outline(ctx, ellipse(0, 0, rib, 12), withAlpha('#FFE49A', 0.7), 0.5);
  });
}

/** A summons begins: lights gather in a lantern. */
export const calling: Effect = {
  ...SUMMONS,
  draw(ctx, time) {
    motes(ctx, lamp, 21, 60, (chance) => {
      const [start, late, grown] = [chance(), chance(), chance()];
      // Each mote lives for half the run: with late at 0.6 it starts at time 0.3 and ends at 0.8.
      // All three chances are drawn before the early return, so a hidden mote uses as many as a
      // visible one.
      const life = (time - late * 0.5) / 0.5;
      if (life <= 0 || life >= 1) return null;
      // The power makes the fall inward start slowly and speed up: at half its life a mote is
      // still about 107 of 160 units out.
      const radius = 160 * (1 - life ** 1.6);
      const angle = start * 360 + life * 260;
      return {
        x: Math.cos(radians(angle)) * radius,
        y: Math.sin(radians(angle)) * radius,
        turn: angle + 120,
        size: 0.8 + grown * 0.6,
        alpha: Math.min(1, life * 4),
      };
    });
    // The wave and its six flares share this radius, which shrinks from 140 to 90, so the flares
    // stay on the ring.
    const ring = 140 - time * 50;
    placed(ctx, { turn: time * 200 }, () => {
      wave(ctx, ring, 4, lamp, time);
      for (let mark = 0; mark < 6; mark++)
        placed(ctx, { turn: mark * 60 }, () => flare(ctx, ring, 0, 20, lamp, time));
    });
    shining(ctx, () => glow(ctx, 0, 0, 120 * time, lamp.light, time));
    // Base size 110 is also where answer starts its lantern; change both together to keep the
    // handover smooth.
    lampOfCalling(ctx, 110 * struck(time, 0.4));
  },
};

/** A summons ends: the lantern bursts into light. */
export const answer: Effect = {
  ...SUMMONS,
  frames: 11,
  draw(ctx, time) {
    if (time < 0.3) lampOfCalling(ctx, 110 + time * 90);
    flare(ctx, 0, 0, 168 * struck(time, 0.4), gold, fading(time, 0.55));
    // The second wave trails the first by 0.16, so struck receives a negative time until then.
    for (const lag of [0, 0.16])
      wave(ctx, 150 * struck(time - lag, 0.8), 9 * fading(time, lag), gold, fading(time, 0.3));
    burst(ctx, gold, 31, 60, time, { reach: 160, weight: 10, size: 1.3 });
  },
};

/** One more lamp is lit: a chapter is cleared. */
export const cleared: Effect = {
  width: 600,
  height: 600,
  frames: 8,
  interval: 110,
  loops: true,
  density: 0.8,
  draw(ctx, time, direction) {
    // The stretch of 1.58 widens the 380 canvas of the rays to about 600, the width of this
    // effect.
    placed(ctx, { stretchX: 1.58 }, () => rays.draw(ctx, time, direction));
    placed(ctx, { y: -40, stretchX: 1.8, turn: 2 * swing(time) }, () => lantern(ctx));
    for (const side of [-1, 1]) cloud(ctx, side * 150, 96, 1.3, '#FFF1D6', 1, '#E2A445');
    plaqueTitle(ctx, area(-190, 84, 380, 96), '章节通关', { size: 60, spread: 8 });
  },
};

/** The lamp of the soul: a lotus with a flame that never stands still. */
export const soulLamp: Effect = {
  width: 240,
  height: 260,
  frames: 14,
  interval: 80,
  loops: true,
  density: 0.85,
  draw(ctx, time) {
    shining(ctx, () => glow(ctx, 0, -10, 118, water.light, 0.6 + 0.12 * swing(time)));
    placed(ctx, { y: 12 + 4 * swing(time) }, () => {
      placed(ctx, { y: -4 }, () => flames(ctx, water, time, 62, 104, 3));
      // Petals are painted from the outermost pair to the middle one, so each inner petal overlaps
      // its neighbours. The outer ones are mixed further towards violet, which sets them back.
      for (const [turn, tone] of [
        [-66, 0.3],
        [66, 0.3],
        [-34, 0.15],
        [34, 0.15],
        [0, 0],
      ])
        placed(ctx, { y: 58, turn }, () =>
          paint(ctx, 'M0 8C-26-12-22-52 0-74C22-52 26-12 0 8Z', mix('#F9B4C8', '#8A4A8E', tone), {
            light: 0.5,
          }),
        );
      paint(ctx, 'M-46 60C-20 72 20 72 46 60C36 82-36 82-46 60Z', '#4FA77A');
    });
    rise(ctx, water, 12, 13, time, 150, 190, 84);
  },
};
