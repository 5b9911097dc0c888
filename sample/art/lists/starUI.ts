/** The night sky of the star maps, and each constellation unlit, in small, and as its lit stars and links. */
import {
  type Constellation,
  constellations,
  RING,
} from '../../../src/layouts/modules/roleUI/starUI/constellations';
import { flare, glow, STUFF } from '../../effects/light';
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  glowing,
  line,
  linear,
  outline,
  placed,
  radial,
} from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { cloud } from '../land/sky';
import { icon } from '../parts/icon';
import { factionMark } from '../parts/marks';
import { goldRim } from '../parts/ornament';
import { factions, lacquer } from '../parts/palette';
import type { Picture, Pictures } from '../picture';

const SIGNS = ['ringing-bell', 'pine-tree', 'mountains', 'circling-fish', 'flame'];
const STATUS_BAR = 46;

const sky: Picture = {
  width: 720,
  height: 1280,
  draw(ctx, { width, height }) {
    const chance = chanceOf(14);
    fillBox(
      ctx,
      0,
      0,
      width,
      height,
      linear(ctx, [0, 0, 0, height], ['#141838', '#232A62', '#3A3470', '#6A3E6E']),
    );
    // The river of stars runs from the upper right to the lower left.
    for (let index = 0; index < 36; index++)
      glow(
        ctx,
        760 - index * 22 + chance() * 90 - 45,
        80 + index * 29,
        90 + chance() * 110,
        index % 3 ? '#7C8CE0' : '#D890D0',
        0.1,
      );
    for (let index = 0; index < 520; index++) {
      const y = chance() * 1150;
      const x = index % 2 ? chance() * width : 820 - y * 0.76 + (chance() + chance() - 1) * 170;
      fill(ctx, ellipse(x, y, 0.6 + chance() ** 4 * 2), withAlpha('#FFF6E0', 0.3 + chance() * 0.6));
    }
    for (const [x, y, size] of [
      [70, 1130, 1.3],
      [640, 1110, 1.5],
      [360, 1170, 1.2],
    ]) {
      cloud(ctx, x, y, size, '#B0A4E0', 0.4);
    }
    fillBox(ctx, 0, 0, width, STATUS_BAR, lacquer.deep);
  },
};

const around = (size: number, draw: (ctx: Context) => void, scale = 1): Picture => ({
  width: size,
  height: size,
  draw: (ctx) => placed(ctx, { x: size / 2, y: size / 2, stretchX: scale }, draw),
});

/** A dial of gold with the element's mark on its rim. */
function ring(ctx: Context, radius: number, element: number) {
  const [, middle, deep] = factions[element].tones;
  const gold = goldRim(ctx, -radius, -radius, radius, radius);
  const depths = [withAlpha(middle, 0.55), withAlpha(deep, 0.6), withAlpha('#141838', 0.85)];
  fill(ctx, ellipse(0, 0, radius), radial(ctx, 0, 0, radius, depths));
  glowing(ctx, middle, 10, () => outline(ctx, ellipse(0, 0, radius), gold, 3.4));
  outline(ctx, ellipse(0, 0, radius * 0.93), withAlpha('#F4C868', 0.5), 1.2);
  for (let mark = 0; mark < 56; mark++)
    placed(ctx, { turn: (mark * 360) / 56 }, () =>
      line(ctx, `M0 ${radius}V${radius * (mark % 2 ? 0.97 : 0.93)}`, withAlpha('#F4C868', 0.7), 1.4),
    );
  factionMark(ctx, -radius * 0.7, -radius * 0.7, 14 + radius * 0.07, element);
}

function figure(ctx: Context, { points }: Constellation, element: number, isLit: boolean) {
  const [light, middle, deep] = factions[element].tones;
  const chain = `M${points.join('L')}`;
  fill(ctx, chain, withAlpha(middle, 0.26));
  glow(ctx, 0, 10, 130, light, 0.35);
  icon(ctx, SIGNS[element], element === 3 ? -30 : 0, element === 3 ? 0 : 20, 150, [light, middle], {
    ground: deep,
  });
  line(ctx, chain, withAlpha(light, isLit ? 0.9 : 0.28), isLit ? 5 : 2);
  for (const [x, y] of points) {
    if (isLit) glow(ctx, x, y, 30, middle);
    fill(ctx, ellipse(x, y, isLit ? 9 : 7), isLit ? '#FFFBEA' : '#232A62');
    outline(ctx, ellipse(x, y, isLit ? 9 : 7), withAlpha(light, 0.7), 2);
  }
}

function picturesOf(constellation: Constellation, element: number): [string, Picture][] {
  const { word } = constellation;
  const [light, middle] = factions[element].tones;
  const beam = [
    withAlpha(middle, 0),
    withAlpha(middle, 0.5),
    '#FFFBEA',
    withAlpha(middle, 0.5),
    withAlpha(middle, 0),
  ];
  const pictures: Pictures = {
    ring: around(RING.small, (ctx) => ring(ctx, RING.small / 2 - 12, element)),
    map: around(RING.small - 60, (ctx) => figure(ctx, constellation, element, true), 0.44),
    dd: around(RING.large, (ctx) => {
      ring(ctx, RING.large / 2 - 14, element);
      figure(ctx, constellation, element, false);
    }),
    star: around(72, (ctx) => {
      glow(ctx, 0, 0, 35, middle);
      flare(ctx, 0, 0, 33, { ...STUFF.lamp, light });
      fill(ctx, ellipse(0, 0, 9), radial(ctx, 0, 0, 9, ['#FFFFFF', light]));
    }),
    link: {
      width: 16,
      height: 22,
      stretched: true,
      draw: (ctx, { width, height }) =>
        fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, height], beam)),
    },
  };
  return Object.entries(pictures).map(([kind, picture]) => [`starUI/${kind}_${word}.png`, picture]);
}

export default {
  'starUI/img_bg.jpg': sky,
  ...Object.fromEntries(constellations.flatMap(picturesOf)),
} satisfies Pictures;
