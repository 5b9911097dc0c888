/** What stands around a hero: the seal of its quality, its name plate, its faction, the pennant of the deified, the signs of its talents. */
import { fill, linear, outline, placed, shadowed } from '../kit/brush';
import { area } from '../parts/area';
import { pennant } from '../parts/badge';
import { seal } from '../parts/marks';
import { goldRim } from '../parts/ornament';
import type { Enamel } from '../parts/palette';
import { digits, faction, medal, type Picture, type Pictures } from '../picture';
import { cloudStand } from '../scenes/moonGate';

const qualitySeal = (rank: number): Picture => ({
  width: 68,
  height: 68,
  draw: (ctx) => seal(ctx, 3, 2, 61, rank),
});

const namePlate: Picture = {
  width: 172,
  height: 58,
  draw: (ctx) =>
    placed(ctx, { x: 3, y: 2 }, () => {
      const shape = 'M0 0H144C148 10 154 20 164 25C154 30 148 40 144 50H0Z';
      shadowed(ctx, { blur: 4, down: 2.5 }, () => fill(ctx, shape, '#3A1C3A'));
      fill(ctx, shape, linear(ctx, [0, 0, 164, 0], ['#6A3456', '#542A4C']));
      outline(ctx, shape, goldRim(ctx, 0, 0, 148, 50), 2.2);
    }),
};

/** Signs of attributes, by their types. */
const natures: [type: number, sign: string, colour: Enamel][] = [
  [0, 'star-swirl', 'plum'],
  [1, 'straight-sword', 'red'],
  [2, 'shield', 'azure'],
  [3, 'nested-hearts', 'jade'],
  [7, 'archery-target', 'earth'],
  [8, 'wingfoot', 'night'],
  [9, 'lightning-helix', 'gold'],
  [11, 'turtle-shell', 'earth'],
];

export default {
  ...Object.fromEntries(
    natures.map(([type, sign, colour]) => [`detailsUI/nature${type}.png`, medal(sign, colour, '', 64)]),
  ),
  'detailsUI/img_name.png': namePlate,
  'detailsUI/soul.png': medal('spiral-bloom', 'azure', '', 190),
  'detailsUI/stand.png': cloudStand,
  'detailsUI/fc_zdl.png': digits('gold', { glyphs: '0123456789.万亿', cell: 24, height: 40 }),
  'detailsUI/fs.png': { width: 48, height: 84, draw: (ctx) => pennant(ctx, area(4, 2, 40, 74), '魔神') },
  ...Object.fromEntries([0, 1, 2, 3, 4, 5].map((rank) => [`detailsUI/${rank}.png`, qualitySeal(rank)])),
  ...Object.fromEntries([0, 1, 2, 3, 4].map((index) => [`detailsUI/sx${index + 1}.png`, faction(index, 70)])),
} satisfies Pictures;
