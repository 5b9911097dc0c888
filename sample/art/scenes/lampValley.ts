/** The valley of lamps: the first thing that a player sees. Three friends on a meadow before the palace of lamps. */
import { type Context, fillBox, linear } from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { bough, meadow } from '../land/ground';
import { distance, hill, mist, range } from '../land/hills';
import { pagoda } from '../land/landmarks';
import { cloud, crane, skyLantern, sun } from '../land/sky';
import type { Picture } from '../picture';
import { stand } from './heroes';

/**
 * Paints a tall landscape from back to front: sky, sun and far range, then hills and pagodas with
 * mist between the layers, then the meadow, three figures, two boughs and a dark veil over the
 * foot. All of it is set in fixed coordinates, and a later layer covers an earlier one, so the
 * order of calls in `draw` is part of the picture. Range, hills and meadow share one stream of
 * chance numbers, while each bough has its own.
 */
const [WIDTH, HEIGHT] = [720, 1280];

function farAway(ctx: Context, chance: () => number) {
  const sky = [
    [0, '#2F5E8E'],
    [0.3, '#7E9DB8'],
    [0.6, '#F0C79A'],
    [0.85, '#FFE6B6'],
    [1, '#FFEFCF'],
  ] as const;
  fillBox(ctx, 0, 0, WIDTH, HEIGHT, linear(ctx, [0, 0, 0, 700], sky));
  sun(ctx, 372, 418, 96, { face: '#FFFDF0', rim: '#FFE09A', halo: '#FFDF9A' });
  cloud(ctx, 110, 330, 1, '#FFEED2', 0.8);
  cloud(ctx, 640, 300, 1.1, '#FFEED2', 0.85);
  range(
    ctx,
    chance,
    { left: -60, right: 780, base: 660, height: 330 },
    { ...distance.far, top: '#9DB0C8' },
    {
      count: 8,
      cut: 'pillar',
      gold: 0.6,
      depth: 0.3,
      fold: 0.5,
      fat: 1.2,
      // Lowest in the middle, to leave the sky open behind the palace: 0.55 at 0.5, rising evenly
      // to 1.18 at 0 and at 1.
      profile: (along) => 0.55 + 1.26 * Math.abs(along - 0.5),
    },
  );
  mist(ctx, 650, 180, WIDTH, '#FFEBC8', 0.6);
}

function palace(ctx: Context, chance: () => number) {
  hill(ctx, chance, { x: 372, base: 760, height: 250, width: 250 }, distance.middle, {
    cut: 'dome',
    trees: 5,
  });
  pagoda(ctx, 372, 524, 1.28, 5);
  pagoda(ctx, 300, 566, 0.62, 3);
  pagoda(ctx, 446, 562, 0.66, 3);
  // These hills come after the pagodas and before the nearer row, whose bases lie lower, at 980
  // and 990; moving a row changes what hides what.
  for (const [x, base, height, width, cut] of [
    [40, 840, 430, 250, 'bell'],
    [690, 850, 480, 280, 'bell'],
    [150, 850, 270, 200, 'dome'],
    [590, 850, 250, 190, 'dome'],
  ] as const)
    hill(ctx, chance, { x, base, height, width }, distance.middle, { cut, trees: 4 });
  mist(ctx, 810, 200, WIDTH, '#FFE6BE', 0.75);
  for (const [x, base, height, width, cut] of [
    [-20, 980, 360, 260, 'dome'],
    [745, 980, 330, 280, 'dome'],
    [110, 990, 210, 200, 'bell'],
    [640, 990, 190, 190, 'bell'],
  ] as const)
    hill(ctx, chance, { x, base, height, width }, distance.near, { cut, trees: 4, fade: 0.3 });
  cloud(ctx, 250, 700, 0.9, '#FFF3DC', 0.95);
  cloud(ctx, 520, 742, 1.1, '#FFF3DC', 0.95);
  for (const [x, y, scale] of [
    [96, 470, 0.9],
    [196, 420, 0.6],
    [250, 500, 0.45],
    [540, 470, 0.55],
    [600, 410, 0.85],
    [480, 350, 0.4],
    [150, 600, 0.5],
    [664, 540, 0.6],
    [560, 600, 0.4],
    [60, 330, 0.4],
  ])
    skyLantern(ctx, x, y, scale);
  crane(ctx, 230, 370, 0.7);
  crane(ctx, 190, 396, 0.45);
  crane(ctx, 520, 330, 0.4, -1);
}

/** Clouds rise over the foot of the picture, where the buttons lie. */
function foot(ctx: Context) {
  // The three clouds above 1040 are pale, the two at 1080 and 1086 darker, so the bank dims
  // downwards even before the dusk is laid over it.
  for (const [x, y, scale] of [
    [90, 1010, 1.7],
    [640, 1004, 1.8],
    [360, 1030, 2.1],
    [200, 1080, 2],
    [560, 1086, 2.1],
  ])
    cloud(ctx, x, y, scale, y < 1040 ? '#E9C9C4' : '#B88AA6', 0.9, '#FFE2B0');
  const dusk = [withAlpha('#2A1430', 0), withAlpha('#2A1430', 0.72), withAlpha('#1E0F22', 0.95)];
  fillBox(ctx, 0, 930, WIDTH, HEIGHT - 930, linear(ctx, [0, 930, 0, HEIGHT], dusk));
  fillBox(
    ctx,
    0,
    0,
    WIDTH,
    300,
    linear(ctx, [0, 0, 0, 300], [withAlpha('#23324E', 0.35), withAlpha('#23324E', 0)]),
  );
}

export const lampValley: Picture = {
  width: WIDTH,
  height: HEIGHT,
  draw: (ctx) => {
    // The three painters below draw from this one stream in turn, so an extra draw in `farAway`
    // also changes the hills of `palace` and the meadow. The boughs keep their shape, as they have
    // seeds of their own.
    const chance = chanceOf(23);
    farAway(ctx, chance);
    palace(ctx, chance);
    const edge = [
      [-20, 930],
      [70, 900],
      [190, 888],
      [360, 880],
      [520, 888],
      [650, 902],
      [740, 934],
    ] as const;
    meadow(ctx, chance, edge, HEIGHT, { flowers: 40, turf: '#6CA86C', rock: '#2E5E68', deep: '#1E1230' });
    stand(ctx, { who: '1480', x: 176, y: 898, scale: 0.92, flip: true, time: 300 });
    stand(ctx, { who: '1150', x: 540, y: 898, scale: 0.9, time: 900 });
    // The middle figure comes last, lower and larger than the two beside it, so it stands in front
    // where they overlap.
    stand(ctx, { who: '1330', x: 356, y: 912, scale: 1.06 });
    bough(ctx, -16, -6, 1.1, 1, chanceOf(4));
    bough(ctx, 736, 30, 0.95, -1, chanceOf(9));
    foot(ctx);
  },
};
