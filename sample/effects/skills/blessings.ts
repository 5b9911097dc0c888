/** Skills for allies: healing and shields. */
import { asPath, type Context, fill, paint, placed } from '../../art/kit/brush';
import { mix, withAlpha } from '../../art/kit/colour';
import { beam, burst, fading, glow, motes, type Stuff, shining, struck, wave } from '../light';
import type { Shape } from './shape';

export const drops: Shape = (stuff, seed) => ({
  width: 130,
  height: 190,
  frames: 11,
  interval: 60,
  pivot: [0, 46],
  draw(ctx, time) {
    // The first factor climbs from 0 to 1 over the first sixth: at time 0.1 it is 0.6, and from
    // there on Math.min holds it at 1 and leaves the dimming to fading.
    const strength = Math.min(1, time * 6) * fading(time, 0.65);
    placed(ctx, { y: 62 }, () => {
      shining(ctx, () =>
        placed(ctx, { stretchX: 1, stretchY: 0.3 }, () => glow(ctx, 0, 0, 62, stuff.light, 0.9 * strength)),
      );
      wave(ctx, 20 + 36 * struck(time, 0.9), 3.4, stuff, strength, 0.3);
    });
    floating(ctx, stuff, seed, 17, time, 62, -80, 92);
  },
});

/** Lights that rise from the ground around somebody. */
function floating(
  ctx: Context,
  stuff: Stuff,
  seed: number,
  count: number,
  time: number,
  from: number,
  to: number,
  width: number,
) {
  // The callback takes its three draws before it can return early, so each call uses the same
  // number of them whatever the time.
  motes(ctx, stuff, seed, count, (chance) => {
    const [across, late, grown] = [chance(), chance(), chance()];
    // A mote lives for half the time and starts up to 0.5 late: with late at 0.6 it runs from time
    // 0.3 to 0.8.
    const life = (time - late * 0.5) / 0.5;
    // Besides hiding motes before and after their life, this keeps the sine in alpha from going
    // negative, where a power of 0.7 would give NaN.
    if (life <= 0 || life >= 1) return null;
    // The grown draw sets both size and height of rise. From 62 to -80, a mote with grown at 0
    // ends near 62 - 142 * 0.7 = -37, one close to 1 near -80.
    return {
      x: (across - 0.5) * width + Math.sin(life * 5 + across * 9) * 7,
      y: from + (to - from) * life * (0.7 + grown * 0.3),
      turn: -90 + Math.sin(life * 6 + grown * 5) * 40,
      size: 0.6 + grown * 0.6,
      alpha: Math.sin(Math.PI * life) ** 0.7,
    };
  });
}

/** A flower of light opens on the ground. */
export const bloom: Shape = (stuff, seed) => ({
  width: 190,
  height: 230,
  frames: 14,
  interval: 60,
  pivot: [0, 62],
  density: 0.75,
  draw(ctx, time) {
    const strength = Math.min(1, time * 6) * fading(time, 0.7);
    const open = struck(time, 0.5);
    placed(ctx, { y: 74, stretchX: 1, stretchY: 0.34 }, () => {
      shining(ctx, () => glow(ctx, 0, 0, 92, stuff.light, 0.8 * strength));
      // Two rings of eight petals. The outer one is turned by 22.5, half the 45 degrees between
      // petals, so its petals show in the gaps of the shorter inner ring.
      for (const [size, lag] of [
        [1, 22.5],
        [0.62, 0],
      ])
        for (let petal = 0; petal < 8; petal++)
          placed(ctx, { turn: petal * 45 + lag + time * 30, stretchX: open * size }, () => {
            // The petal lies along the x axis from 10 to 86, so stretchX changes its length but
            // not its breadth while the flower opens.
            const shape = 'M10 0C26-20 62-24 86 0C62 24 26 20 10 0Z';
            fill(ctx, shape, withAlpha(mix(stuff.light, stuff.core, 0.3), 0.55 * strength));
            beam(ctx, shape, stuff, 2, strength * 0.7);
          });
    });
    shining(ctx, () => {
      // Three upright shafts: a round glow of 92 squeezed to 0.22 is about 20 wide to each side.
      for (const x of [-44, 0, 44])
        placed(ctx, { x, y: -10, stretchX: 0.22, stretchY: 1 }, () =>
          glow(ctx, 0, 0, 92, stuff.light, 0.55 * strength),
        );
    });
    floating(ctx, stuff, seed, 30, time, 70, -104, 140);
  },
});

/** A dome of light with scales. */
export const shield: Shape = (stuff, seed) => ({
  width: 170,
  height: 200,
  frames: 12,
  interval: 60,
  pivot: [0, 66],
  draw(ctx, time) {
    const strength = Math.min(1, time * 5) * fading(time, 0.7);
    // Goes into stretchX alone, so the dome widens towards its full size while its height stays
    // the same.
    const size = 0.7 + 0.3 * struck(time, 0.35);
    const dome = 'M-70 70C-78-20-46-84 0-84C46-84 78-20 70 70C40 82-40 82-70 70Z';
    placed(ctx, { stretchX: size }, () => {
      fill(ctx, dome, withAlpha(stuff.light, 0.2 * strength));
      // The clip cuts the scales off at the dome's edge. It has to be restored before the outline
      // is drawn, or the outer half of that line would be cut away too.
      ctx.save();
      ctx.clip(asPath(dome));
      // The height of a bright band that travels down from -110 to 130 as time goes from 0 to 1.
      const flash = -110 + time * 240;
      for (let row = -6; row < 7; row++)
        for (let column = -4; column < 5; column++) {
          // Odd rows are shifted by 13, half the column step. In negative rows the remainder is -1
          // and the shift goes left, which gives the same pattern.
          const [x, y] = [column * 26 + (row % 2) * 13, row * 15];
          // At time 0.5 the band is at 10: the row at y 0 gets 1 - 10 / 44 = 0.77, while the row
          // at 90 falls to the floor of 0.16.
          const lit = Math.max(0.16, 1 - Math.abs(y - flash) / 44);
          beam(
            ctx,
            `M${x - 11} ${y}L${x} ${y - 9}L${x + 11} ${y}L${x} ${y + 9}Z`,
            stuff,
            1,
            strength * lit * 0.8,
          );
        }
      ctx.restore();
      beam(ctx, dome, stuff, 4, strength);
    });
    floating(ctx, stuff, seed, 12, time, 70, -80, 130);
  },
});

/** A rampart that comes down in front of a rank. */
export const wall: Shape = (stuff, seed) => ({
  width: 230,
  height: 260,
  frames: 12,
  interval: 50,
  draw(ctx, time) {
    const strength = fading(time, 0.66);
    const fall = struck(time, 0.3);
    const stone = mix(stuff.deep, stuff.light, 0.35);
    ctx.save();
    // Fades wall and runes as one, which is why the beam inside gets a strength of 1. The restore
    // below ends it before the dust and the ring, which have their own fading.
    ctx.globalAlpha = Math.min(1, time * 8) * strength;
    // The wall hangs 150 above its place while fall is 0, 30 above it at 0.8, and stands at 1.
    placed(ctx, { y: -150 * (1 - fall), stretchX: 1 }, () => {
      paint(ctx, 'M-62-96H-36V-78H-14V-96H14V-78H36V-96H62V66L0 96L-62 66Z', stone, {
        contour: 2.4,
        light: 0.45,
      });
      paint(ctx, 'M-46-60H46V56L0 78L-46 56Z', mix(stone, stuff.core, 0.3), { contour: 1.4 });
      placed(ctx, { y: 4 }, () => {
        beam(ctx, 'M-24-24H24M-24 2H-6M6 2H24M-24 28H24', stuff, 5, 1);
      });
    });
    ctx.restore();
    // A second clock that starts with the impact: at time 0.5 it reads 0.24. Move it together with
    // the speed of fall, or ring and sparks no longer match the landing.
    const hit = time - 0.26;
    if (hit > 0) {
      placed(ctx, { y: 84, stretchX: 1, stretchY: 0.4 }, () =>
        wave(ctx, 108 * struck(hit, 0.5), 9 * fading(hit, 0, 0.6), stuff, fading(hit, 0.1, 0.6)),
      );
      placed(ctx, { y: 80 }, () =>
        burst(ctx, stuff, seed, 26, hit * 1.4, { reach: 112, from: 180, to: 360, weight: 60, size: 1.2 }),
      );
    }
  },
});
