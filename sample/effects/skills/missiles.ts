/** Projectiles. Each points to the right; the game rotates it towards its target. */
import { asPath, type Context, paint, placed, roundedBox } from '../../art/kit/brush';
import { mix } from '../../art/kit/colour';
import { beam, blade, flare, glow, motes, type Stuff, shining, wave } from '../light';
import { streak } from './blows';
import type { Shape } from './shape';

export const arrow: Shape = (stuff, seed) => ({
  width: 150,
  height: 60,
  frames: 6,
  interval: 50,
  loops: true,
  pivot: [40, 0],
  draw(ctx, time) {
    // The thickness swings between 7 and 9 and comes back to 8 after a full sine turn, so the loop
    // closes without a jump.
    streak(ctx, stuff, -72, 52, 8 + Math.sin(time * Math.PI * 2), 1);
    flare(ctx, 46, 0, 24, stuff, 0.9);
    trailing(ctx, stuff, seed, 9, time, 100, 22);
  },
});

/** Motes that stay behind something that flies. */
function trailing(
  ctx: Context,
  stuff: Stuff,
  seed: number,
  count: number,
  time: number,
  length: number,
  spread: number,
) {
  motes(ctx, stuff, seed, count, (chance) => {
    const [offset, side, size] = [chance(), chance(), chance()];
    // The remainder wraps each mote round to its start, which makes the trail repeat when time
    // passes 1: an offset of 0.7 at time 0.5 gives a life of 0.2.
    const life = (time + offset) % 1;
    // Alpha is 0 at both ends of a life and peaks at 0.8 when life is 0.2, so the leap from the
    // end of the trail back to x 40 is not seen.
    return {
      x: 40 - life * length,
      y: (side - 0.5) * spread * (0.4 + life),
      turn: 180 + (side - 0.5) * 120,
      size: (0.45 + size * 0.4) * (1 - life * 0.6),
      alpha: Math.min(1, life * 5) * (1 - life),
    };
  });
}

export const volley: Shape = (stuff, seed) => ({
  width: 180,
  height: 120,
  frames: 6,
  interval: 50,
  loops: true,
  pivot: [50, 0],
  draw(ctx, time) {
    for (const [y, x] of [
      [-30, -16],
      [30, -22],
      [0, 16],
    ])
      placed(ctx, { x, y }, () => {
        streak(ctx, stuff, -66, 50, 9, 1);
        flare(ctx, 46, 0, 26, stuff, 0.9);
      });
    // One wide trail serves all three arrows; its spread of 90 fans out to 63 above and below by
    // the end of a life.
    trailing(ctx, stuff, seed, 18, time, 130, 90);
  },
});

export const charm: Shape = (stuff, seed) => ({
  width: 110,
  height: 90,
  frames: 8,
  interval: 50,
  loops: true,
  draw(ctx, time) {
    shining(ctx, () => glow(ctx, 0, 0, 42, stuff.deep, 0.8));
    // Two opposite blades make one full turn as time goes from 0 to 1, so the last frame leads
    // back into the first.
    for (const start of [0, 180]) blade(ctx, 27, start + time * 360, start + 130 + time * 360, 11, stuff, 1);
    flare(ctx, 0, 0, 24, stuff, 1);
    trailing(ctx, stuff, seed, 7, time, 80, 40);
  },
});

/** A paper charm with a ring of light, and what it binds. */
export const seal: Shape = (stuff, seed) => ({
  width: 150,
  height: 130,
  frames: 8,
  interval: 50,
  loops: true,
  draw(ctx, time) {
    shining(ctx, () => glow(ctx, 0, 0, 64, stuff.deep, 0.9));
    // Turning by 45 degrees is enough to close the loop, because the eight rays stand 45 apart and
    // each ends where its neighbour began. Change the number of rays and this angle together.
    placed(ctx, { turn: time * 45 }, () => {
      wave(ctx, 50, 3, stuff, 0.9);
      for (let ray = 0; ray < 8; ray++)
        placed(ctx, { turn: ray * 45 }, () => beam(ctx, 'M40 0H47', stuff, 3, 0.9));
    });
    placed(ctx, { turn: Math.sin(time * Math.PI * 2) * 8 }, () => {
      paint(ctx, roundedBox(-15, -27, 30, 54, 3), '#FFF0C0', { contourColour: stuff.deep });
      const ink = mix(stuff.deep, '#A81E28', 0.5);
      ctx.strokeStyle = ink;
      ctx.lineWidth = 2.6;
      ctx.lineCap = 'round';
      for (const stroke of ['M-8-18H8M0-18V-8M-7-8H7', 'M-7 0C0-4 7 4-1 7C-8 10 8 12 6 19'])
        ctx.stroke(asPath(stroke));
    });
    trailing(ctx, stuff, seed, 9, time, 110, 80);
  },
});

/** It is turned by its bearing, and so points up. */
export const bullet: Shape = (stuff) => ({
  width: 30,
  height: 70,
  frames: 3,
  interval: 40,
  loops: true,
  pivot: [0, -14],
  draw(ctx, time) {
    // Streak and flare are drawn pointing right, as for the other missiles, and this turn makes
    // them point up.
    placed(ctx, { turn: -90 }, () => {
      streak(ctx, stuff, -32, 20 + time * 3, 6, 1);
      flare(ctx, 18, 0, 13, stuff, 1);
    });
  },
});
