/** The road through the hills that the player walks on the main screen: far hills, then the strip of the fight. */
import { type Context, ellipse, fill, fillBox, line, linear, shadowed } from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { hillGreens, meadow, pine, softHills } from '../land/ground';
import { distance, hill, mist, range } from '../land/hills';
import { pagoda } from '../land/landmarks';
import { cloud, sun } from '../land/sky';

/**
 * Paints the main screen's landscape from back to front on a page of 720 by 1280. Each belt of
 * hills is followed by a mist that pales its feet before the next belt covers them. One seeded
 * generator runs through the ranges, hills, meadow and pebbles, so a step added or moved among
 * them changes what the later ones draw.
 */
const WIDTH = 720;

export function road(ctx: Context) {
  const chance = chanceOf(31);
  const sky = [
    [0, '#3F78A4'],
    [0.35, '#8FB2C2'],
    [0.7, '#F4D6A8'],
    [1, '#FFF0D0'],
  ] as const;
  fillBox(ctx, 0, 0, WIDTH, 1280, linear(ctx, [0, 0, 0, 640], sky));
  sun(ctx, 548, 238, 50, { face: '#FFFDF0', rim: '#FFE2A2', halo: '#FFE7B0' });
  cloud(ctx, 430, 120, 0.8, '#FFF6E4', 0.9);
  cloud(ctx, 360, 300, 1.1, '#FFF6E4', 0.7);
  // Only the top colour differs from the usual far hills; both far ranges share it.
  const haze = { ...distance.far, top: '#9DB3C6' };
  range(ctx, chance, { left: 240, right: 780, base: 560, height: 260 }, haze, {
    count: 6,
    cut: 'pillar',
    fat: 1.25,
    gold: 0.6,
    depth: 0.3,
    fold: 0.5,
  });
  range(ctx, chance, { left: -60, right: 300, base: 560, height: 230 }, haze, {
    count: 4,
    cut: 'dome',
    gold: 0.6,
    depth: 0.3,
    fold: 0.5,
  });
  mist(ctx, 550, 140, WIDTH, '#FFF0D0', 0.75);
  for (const [x, base, height, width, cut] of [
    [420, 640, 270, 190, 'bell'],
    [690, 650, 310, 210, 'dome'],
    [560, 650, 190, 190, 'dome'],
    [60, 650, 250, 220, 'bell'],
    [250, 650, 200, 200, 'dome'],
  ] as const)
    hill(ctx, chance, { x, base, height, width }, distance.middle, { cut, trees: 3 });
  // Stands on the third hill above, whose top is at about 650 - 190 = 460. It comes before the
  // next mist, which then drifts over that hill's foot.
  pagoda(ctx, 560, 470, 0.74, 4);
  mist(ctx, 640, 130, WIDTH, '#FFEFD0', 0.75);
  // The tall hills stand at the edges and the lowest, 90 high, in the middle, which keeps the view
  // to the pagoda open.
  for (const [x, base, height, width] of [
    [-10, 870, 230, 240],
    [735, 870, 250, 240],
    [130, 880, 130, 170],
    [610, 880, 120, 170],
    [360, 880, 90, 200],
  ])
    hill(ctx, chance, { x, base, height, width }, distance.near, { cut: 'dome', trees: 5, fade: 0.3 });
  mist(ctx, 840, 110, WIDTH, '#F8E3BC', 0.6);
  pine(ctx, 52, 868, 1.25);
  pine(ctx, 676, 872, 1.05, -1);
  const edge = [
    [-20, 862],
    [110, 868],
    [260, 880],
    [400, 874],
    [560, 868],
    [740, 858],
  ] as const;
  meadow(ctx, chance, edge, 1280, {
    flowers: 70,
    turf: '#74B070',
    rock: '#3C7A74',
    deep: '#26203E',
    thick: 90,
    grass: 130,
  });
  // The upper edge of the road, used twice: closed into a shape by the lower edge, then drawn
  // alone as a line of light. The lower edge starts straight below its end at x 740, so both have
  // to move together.
  const track = 'M-20 912C120 896 300 930 440 914C560 902 640 918 740 904';
  shadowed(ctx, { colour: 'rgba(40,60,50,.4)', blur: 6, down: 2 }, () =>
    fill(ctx, `${track}V946C640 962 540 944 430 956C300 968 130 940-20 958Z`, withAlpha('#F3DEB0', 0.85)),
  );
  line(ctx, track, withAlpha('#FFF9E4', 0.9), 2);
  for (let stone = 0; stone < 26; stone++)
    fill(
      ctx,
      ellipse(chance() * 720, 922 + chance() * 24, 2 + chance() * 5, 1.4 + chance() * 2),
      withAlpha('#C9A56C', 0.5),
    );
  // Has to come last, since the meadow reaches down to 1280 and would cover these hills.
  meadowsBefore(ctx);
}

/** Soft hills between the road and the bars, and dusk where the bars lie. */
function meadowsBefore(ctx: Context) {
  softHills(ctx, 980, WIDTH, hillGreens);
  fillBox(
    ctx,
    0,
    980,
    WIDTH,
    200,
    linear(ctx, [0, 980, 0, 1180], [withAlpha('#1E1030', 0), withAlpha('#1E1030', 0.62)]),
  );
  // Both ends have the same colour and only the opacity falls, from 0.55 to nothing at 180, so the
  // shade fades without changing its hue.
  fillBox(
    ctx,
    0,
    0,
    WIDTH,
    180,
    linear(ctx, [0, 0, 0, 180], [withAlpha('#1C2440', 0.55), withAlpha('#1C2440', 0)]),
  );
}
