/** A page of the world map: five regions as islands on old paper, and the way from each to the next. */
import { BOXES, PAGE, PLACES } from '../../../src/layouts/modules/mapUI/mapUIUI';
import { blob } from '../../maps/scenery';
import {
  type Context,
  fill,
  fillBox,
  innerEdge,
  keeping,
  line,
  linear,
  outline,
  type Point,
  placed,
  roundedBox,
  shadowed,
  within,
} from '../kit/brush';
import { type Chance, chanceOf } from '../kit/chance';
import { type Hex, mix, withAlpha } from '../kit/colour';
import { pine } from '../land/ground';
import { type Cut, distance, hill, tinted } from '../land/hills';
import { bridge, gate, hall, pagoda, waterfall } from '../land/landmarks';
import { cloud, crane, skyLantern } from '../land/sky';
import { area } from '../parts/area';
import { goldRim, waves } from '../parts/ornament';

interface Look {
  ground: Hex;
  cut: Cut;
  /** Drawn before its hills, around the middle of its foot. */
  landmark(ctx: Context): void;
}

const lamps = (ctx: Context) => {
  for (const [x, y] of [
    [-34, -44],
    [36, -52],
    [20, -30],
  ])
    skyLantern(ctx, x, y, 0.4);
};

const looks: readonly Look[] = [
  { ground: '#86BE78', cut: 'bell', landmark: (ctx) => gate(ctx, 4, 0, 0.32) },
  { ground: '#6FB0A4', cut: 'pillar', landmark: (ctx) => pagoda(ctx, 4, 0, 0.42, 3) },
  {
    ground: '#E8EEF4',
    cut: 'bell',
    landmark: (ctx) => fill(ctx, 'M2-48Q-8-30-2-20T-10 0H12Q16-14 8-24T2-48Z', '#F0683A'),
  },
  { ground: '#D8B070', cut: 'dome', landmark: (ctx) => hall(ctx, 0, 0, 0.34) },
  { ground: '#EAD6A6', cut: 'dome', landmark: (ctx) => bridge(ctx, 0, -4, 0.36) },
  {
    ground: '#C9D8EC',
    cut: 'pillar',
    landmark: (ctx) => {
      cloud(ctx, 0, -4, 0.3, '#FFFAEE', 1);
      crane(ctx, 46, -48, 0.3);
    },
  },
  { ground: '#C98A5C', cut: 'pillar', landmark: (ctx) => hall(ctx, 0, 0, 0.32, { roof: '#B4782C' }) },
  {
    ground: '#8C7CB4',
    cut: 'dome',
    landmark: (ctx) => {
      bridge(ctx, 0, -4, 0.3);
      lamps(ctx);
    },
  },
  { ground: '#5C8CC4', cut: 'pillar', landmark: (ctx) => waterfall(ctx, 2, -54, 2, 9) },
  {
    ground: '#F2CE7A',
    cut: 'dome',
    landmark: (ctx) => {
      pagoda(ctx, 0, 0, 0.4, 4);
      lamps(ctx);
    },
  },
];

const seas: readonly (readonly Hex[])[] = [
  ['#BFE0D8', '#7FB8C0'],
  ['#B4B8E0', '#6C78B4'],
];

/** `page` counts from 0. */
export function worldMapPage(ctx: Context, page: number) {
  const chance = chanceOf(page + 3);
  const { width, height } = PAGE;
  const first = page * 5;
  // Each region stands just above its name.
  const feet = PLACES.slice(first, first + 5).map(
    ({ name: [x, y] }): Point => [BOXES[page].x + x + 42 - PAGE.x, BOXES[page].y + y - 8 - PAGE.y],
  );
  const paper = roundedBox(1, 1, width - 2, height - 2, 12);
  within(ctx, paper, () => {
    fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, height], seas[page]));
    waves(ctx, area(0, 0, width, height), withAlpha('#FFFFFF', 0.16), 16);
    keeping(ctx, () => {
      ctx.setLineDash([1, 8]);
      feet.slice(1).forEach(([x, y], index) => {
        const [fromX, fromY] = feet[index];
        const sag = Math.abs(x - fromX) > 250 ? 70 : 16;
        line(ctx, `M${fromX} ${fromY}Q${(x + fromX) / 2} ${(y + fromY) / 2 + sag} ${x} ${y}`, '#FFF8E0', 4);
      });
    });
    for (const [x, y] of [
      [40, 300],
      [470, 30],
      [300, 290],
      [60, 24],
    ])
      cloud(ctx, x, y, 0.34, '#FFFAEE', 0.8);
    feet.forEach(([x, y], index) => {
      placed(ctx, { x, y }, () => island(ctx, chance, looks[first + index]));
    });
  });
  innerEdge(ctx, paper, 'rgba(40,30,60,.45)', { down: 2, blur: 8 });
  outline(ctx, paper, goldRim(ctx, 0, 0, width, height), 2);
}

function island(ctx: Context, chance: Chance, { ground, cut, landmark }: Look) {
  const shore = blob(chance, 0, -4, 62, 24, 0.12, 12);
  shadowed(ctx, { colour: 'rgba(30,50,80,.45)', blur: 4, down: 5 }, () => line(ctx, shore, '#F6E8C0', 5));
  fill(ctx, shore, linear(ctx, [0, -28, 0, 20], [mix(ground, '#FFFFFF', 0.25), ground]));
  const colours = tinted(distance.middle, ground, 0.4);
  for (const [x, height, width] of [
    [-28, 46, 54],
    [30, 40, 50],
    [0, 62, 58],
  ])
    hill(ctx, chance, { x, base: -6, height, width }, colours, { cut, fade: 0.25, depth: 0.3 });
  landmark(ctx);
  pine(ctx, -46, 0, 0.2, 1);
  pine(ctx, 46, 0, 0.17, -1);
}
