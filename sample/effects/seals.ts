/** The tavern's seals. Stone n has four effects: n01 it flies, n02 it works, n03 it breaks, n04 it holds. */
import { type Context, placed } from '../art/kit/brush';
import { icon } from '../art/parts/icon';
import type { Effect } from './effect';
import { beam, burst, fading, flare, glow, STUFF, type Stuff, shining, struck, wave } from './light';

/**
 * The position gives the first digit of the effect's name, so the order must stay.
 */
const stones: readonly [colour: string, stuff: Stuff][] = [
  ['#3F8EDC', STUFF.water],
  ['#C9D2DC', STUFF.lamp],
  ['#F4C868', STUFF.gold],
];

const RING = { width: 380, height: 380, density: 0.6 };

/**
 * The four effects are returned in the order of their numbers; `SEALS` names them by position.
 */
function effectsOf(colour: string, stuff: Stuff): Effect[] {
  const stone = (ctx: Context, size = 84) => {
    shining(ctx, () => glow(ctx, 0, 0, size * 0.8, stuff.light, 0.9));
    icon(ctx, 'rune-stone', 0, 0, size, [colour, '#FFF6E0']);
  };
  const circle = (ctx: Context, radius: number, turn: number, strength = 1) =>
    placed(ctx, { turn }, () => {
      wave(ctx, radius, 4, stuff, strength);
      wave(ctx, radius * 0.86, 2, stuff, strength);
      // Each chord spans a quarter of the inner ring. Eight of them, 45 degrees apart, form two
      // crossed squares, with a flare outside every corner.
      for (let side = 0; side < 8; side++)
        placed(ctx, { turn: side * 45 }, () => {
          beam(ctx, `M${radius * 0.86} 0L0 ${radius * 0.86}`, stuff, 1.6, strength * 0.7);
          flare(ctx, radius, 0, 20, stuff, strength);
        });
    });
  return [
    { width: 140, height: 140, frames: 1, interval: 100, loops: true, draw: (ctx) => stone(ctx) },
    {
      ...RING,
      frames: 8,
      interval: 55,
      loops: true,
      draw(ctx, time) {
        // The figure looks the same after 45 degrees, so an eighth of a round is enough to close
        // the loop.
        circle(ctx, 156 + 6 * Math.sin(time * 2 * Math.PI), time * 45);
        placed(ctx, { turn: 14 * Math.sin(time * 2 * Math.PI) }, () => stone(ctx));
      },
    },
    {
      ...RING,
      frames: 10,
      interval: 60,
      draw(ctx, time) {
        circle(ctx, 156 + 20 * time, 0, fading(time, 0, 0.5));
        burst(ctx, STUFF.earth, 7, 30, time, { reach: 150, weight: 70, size: 2 });
      },
    },
    {
      ...RING,
      frames: 12,
      interval: 60,
      draw(ctx, time) {
        // The circle draws in from 156 to 31 by time 0.45 and is gone by 0.5, while the flare
        // grows over it.
        circle(ctx, 156 * (1 - 0.8 * struck(time, 0.45)), time * 180, fading(time, 0.3, 0.5));
        flare(ctx, 0, 0, 186 * struck(time, 0.6), stuff, fading(time, 0.5));
        // Waits until 0.35, since `burst` draws nothing for a negative time, and is stretched to
        // end with the effect.
        burst(ctx, STUFF.gold, 9, 40, (time - 0.35) / 0.65, { reach: 175, size: 1.4 });
      },
    },
  ];
}

/**
 * Stone 0 with step 2 becomes '103'.
 */
export const SEALS: Record<string, Effect> = Object.fromEntries(
  stones.flatMap((look, stone) =>
    effectsOf(...look).map((effect, step) => [`${stone + 1}0${step + 1}`, effect]),
  ),
);
