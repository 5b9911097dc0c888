/** Where heroes arrive: a sky for each rarity, the name plate, the lanterns that rise, the cells of ten. */
import { FEET, TEN_CELL } from '../../../src/layouts/popupUI/recruitUI/results';
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  glowing,
  line,
  linear,
  outline,
  paint,
  radial,
  roundedBox,
  shadowed,
} from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { type Hex, mix, withAlpha } from '../kit/colour';
import { distance, range, tinted } from '../land/hills';
import { cloud, skyLantern } from '../land/sky';
import { area } from '../parts/area';
import { corners, goldRim, rays } from '../parts/ornament';
import { lacquerBox } from '../parts/panel';
import type { Picture, Pictures } from '../picture';

/** From the zenith to the glow behind the hero. */
const skies: readonly (readonly [Hex, Hex, Hex])[] = [
  ['#101A3E', '#24507E', '#8FD0E0'],
  ['#1C1040', '#5E2E8C', '#F0A8D8'],
  ['#2E0A22', '#A82A30', '#FFC466'],
];

function dais(ctx: Context, light: Hex) {
  for (const [down, half, colour] of [
    [40, 270, '#3A2448'],
    [22, 270, '#6A4A72'],
    [14, 220, '#4A2C56'],
    [-2, 220, '#9A7690'],
  ] as const)
    paint(ctx, ellipse(FEET.x, FEET.y + down, half, half * 0.2), colour);
  glowing(ctx, light, 18, () => {
    for (const half of [206, 150])
      outline(ctx, ellipse(FEET.x, FEET.y - 2, half, half * 0.2), '#FFE9B0', 2.4);
  });
}

const sky = ([deep, middle, light]: (typeof skies)[number], rarity: number, alone = true): Picture => ({
  width: 720,
  height: 1280,
  draw(ctx, { width, height }) {
    const chance = chanceOf(141 + rarity);
    const heart = FEET.y - 250;
    fillBox(
      ctx,
      0,
      0,
      width,
      height,
      radial(ctx, FEET.x, heart, 700, [
        [0, light],
        [0.42, middle],
        [1, deep],
      ]),
    );
    for (let star = 0; star < 130; star++)
      fill(
        ctx,
        ellipse(chance() * width, chance() * 700, 0.6 + chance() * 1.4),
        withAlpha('#FFF6E0', 0.3 + chance() * 0.6),
      );
    if (rarity) rays(ctx, FEET.x, heart, [760, 520], 0.14 * rarity);
    for (const radius of [270, 284])
      outline(ctx, ellipse(FEET.x, heart, radius), withAlpha('#FFE9B0', 0.5), radius > 280 ? 1.2 : 3);
    range(
      ctx,
      chance,
      { left: -60, right: width + 60, base: 900, height: 330 },
      tinted(distance.near, mix(deep, middle, 0.5), 0.8),
      {
        count: 8,
        trees: 3,
        profile: (along) => 0.2 + Math.abs(along - 0.5) * 1.8,
      },
    );
    for (let lamp = 0; lamp < 4 + rarity * 8; lamp++)
      skyLantern(ctx, chance() * width, 160 + chance() * 520, 0.3 + chance() * 0.4);
    fillBox(ctx, 0, 740, width, 540, linear(ctx, [0, 740, 0, 960], [withAlpha(deep, 0), deep]));
    if (alone) dais(ctx, light);
    for (const [x, y, size] of [
      [50, 850, 1.5],
      [680, 860, 1.5],
      [170, 890, 1],
      [560, 896, 1],
    ])
      cloud(ctx, x, y, size, mix(light, middle, 0.45), 0.8);
    corners(ctx, area(14, 14, width - 28, height - 28), 1.5);
  },
});

const plate: Picture = {
  width: 400,
  height: 92,
  draw(ctx) {
    const shape = 'M44 6H356C364 22 378 36 396 43C378 50 364 64 356 80H44C36 64 22 50 4 43C22 36 36 22 44 6Z';
    shadowed(ctx, { blur: 6, down: 4 }, () => fill(ctx, shape, '#821C2C'));
    fill(ctx, shape, linear(ctx, [0, 6, 0, 80], ['#E8654A', '#BC3430', '#821C2C']));
    outline(ctx, shape, goldRim(ctx, 0, 0, 400, 90), 3.4);
    line(ctx, 'M280 43H350M315 35l8 8l-8 8l-8-8Z', '#F8D080', 2);
  },
};

const halo: Picture = {
  width: TEN_CELL.width + 32,
  height: TEN_CELL.height + 32,
  draw(ctx) {
    const shape = roundedBox(13, 12, TEN_CELL.width + 6, TEN_CELL.height + 2, 18);
    for (const colour of ['#FF8A34', '#FFE14D']) glowing(ctx, colour, 10, () => fill(ctx, shape, '#FFE894'));
  },
};

export default {
  ...Object.fromEntries(skies.map((colours, rarity) => [`recruitUI/sky${rarity}.jpg`, sky(colours, rarity)])),
  'recruitUI/sky_ten.jpg': sky(skies[1], 1, false),
  'recruitUI/plate.png': plate,
  'recruitUI/bz1.png': halo,
  'recruitUI/cell.png': {
    ...TEN_CELL,
    draw: (ctx, at) => lacquerBox(ctx, area(2, 1, at.width - 4, at.height - 6), 14),
  },
  'recruitUI/lamp.png': { width: 128, height: 128, draw: (ctx) => skyLantern(ctx, 64, 64, 1.4) },
  'recruitUI/flash.png': {
    width: 16,
    height: 16,
    stretched: true,
    draw: (ctx) => fillBox(ctx, 0, 0, 16, 16, '#FFF6D8'),
  },
} satisfies Pictures;
