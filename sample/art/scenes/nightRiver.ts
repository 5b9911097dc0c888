/** A river at night with lanterns on their way up: it stands while something loads. */
import { fillBox, linear } from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { bough, water } from '../land/ground';
import { distance, hill, mist, range, tinted } from '../land/hills';
import { bridge, pagoda } from '../land/landmarks';
import { cloud, moon, skyLantern, sun } from '../land/sky';
import type { Picture } from '../picture';

/**
 * Paints a night landscape from back to front: sky and stars, moon and clouds, tinted hills, a
 * pagoda, then the river with its bridge, and lanterns in the air and on the water. One stream of
 * chance numbers, begun from the seed, runs through stars, hills, river and lanterns in that
 * order. The same seed and count therefore give the same picture, and an added draw changes what
 * is painted after it.
 */
const [WIDTH, HEIGHT] = [720, 1280];

/** Other seeds give other hills; `lanterns` says how many there are. */
export const nightRiver = (seed = 51, lanterns = 34): Picture => ({
  width: WIDTH,
  height: HEIGHT,
  draw: (ctx) => {
    const chance = chanceOf(seed);
    // Both hill palettes pass through the same dark blue, so the far range and the middle hills
    // belong to one night.
    const night = (colours: Parameters<typeof tinted>[0]) => tinted(colours, '#1E2E5E', 0.55);
    fillBox(
      ctx,
      0,
      0,
      WIDTH,
      HEIGHT,
      linear(ctx, [0, 0, 0, 820], ['#141C44', '#2A4476', '#6E7EA4', '#E0A890']),
    );
    for (let star = 0; star < 70; star++) {
      const size = 1 + chance() * 1.6;
      fillBox(ctx, chance() * WIDTH, chance() * 420, size, size, withAlpha('#FFF6DC', 0.3 + chance() * 0.6));
    }
    sun(ctx, 520, 250, 62, moon);
    cloud(ctx, 150, 250, 1.1, '#A9B8D4', 0.75, '#E9D0A0');
    cloud(ctx, 590, 330, 0.9, '#A9B8D4', 0.75, '#E9D0A0');
    range(ctx, chance, { left: -60, right: 780, base: 760, height: 380 }, night(distance.far), {
      count: 8,
      cut: 'pillar',
      fat: 1.25,
      gold: 0.6,
      depth: 0.3,
      fold: 0.6,
    });
    mist(ctx, 740, 200, WIDTH, '#D8A8A0', 0.6);
    for (const [x, height, width] of [
      [70, 360, 250],
      [660, 400, 270],
      [210, 190, 190],
      [540, 170, 180],
    ])
      hill(ctx, chance, { x, base: 860, height, width }, night(distance.middle), { cut: 'bell', trees: 4 });
    pagoda(ctx, 372, 812, 1.1, 5, { wall: '#7A3044', roof: '#24385E' });
    water(ctx, chance, { top: 806, bottom: HEIGHT, width: WIDTH }, ['#8A88A8', '#161B3E'], '#FFD9A0');
    mist(ctx, 806, 90, WIDTH, '#E8B8A0', 0.7);
    bridge(ctx, 170, 850, 1.05, '#8C8098');
    for (let lamp = 0; lamp < lanterns; lamp++) {
      // The power pulls values towards 0, which makes small lanterns more frequent than large
      // ones: a draw of 0.5 becomes about 0.33 and gives a scale of 0.66. A greater count takes
      // more draws here and so moves the floating lamps below, but not the hills.
      const near = chance() ** 1.6;
      skyLantern(ctx, chance() * WIDTH, 120 + chance() * 640 + near * 60, 0.3 + near * 1.1);
    }
    // Lamps that float on the river, with their light on the water.
    for (let lamp = 0; lamp < 14; lamp++) {
      // One number sets place, size and reflection together. At 0.5 the lamp lies at 1015 and its
      // light is 11 wide and 80 long, fading out just where the box ends.
      const near = chance();
      const [x, y] = [chance() * WIDTH, 850 + near * 330];
      fillBox(
        ctx,
        x - 3 - near * 5,
        y,
        6 + near * 10,
        50 + near * 60,
        linear(ctx, [0, y, 0, y + 50 + near * 60], [withAlpha('#FFC565', 0.5), withAlpha('#FFC565', 0)]),
      );
      skyLantern(ctx, x, y, 0.35 + near * 0.6);
    }
    bough(ctx, 736, 10, 1.05, -1, chanceOf(9), ['#E6D0E0', '#B98AB0', '#7A4A82']);
    fillBox(
      ctx,
      0,
      900,
      WIDTH,
      380,
      linear(ctx, [0, 900, 0, HEIGHT], [withAlpha('#1A1230', 0), withAlpha('#1A1230', 0.8)]),
    );
  },
});
