/** What stands around a hero: the seal of its quality, its name plate, its faction, the pennant of the deified, the signs of its talents. */
import type { HeroLight } from '../../../src/layouts/generalUI/parts';
import { ellipse, fill, linear, outline, placed, radial, shadowed } from '../kit/brush';
import { type Hex, withAlpha } from '../kit/colour';
import { area } from '../parts/area';
import { pennant } from '../parts/badge';
import { seal } from '../parts/marks';
import { goldRim } from '../parts/ornament';
import { type Enamel, enamel, quality } from '../parts/palette';
import { digits, faction, medal, type Picture, type Pictures } from '../picture';
import { cloudStand } from '../scenes/moonGate';

const qualitySeal = (rank: number): Picture => ({
  width: 68,
  height: 68,
  // The seal takes 61 of the 68 units and starts at (3, 2), which leaves a little more room below
  // and to the right.
  draw: (ctx) => seal(ctx, 3, 2, 61, rank),
});

const namePlate: Picture = {
  width: 172,
  height: 58,
  draw: (ctx) =>
    placed(ctx, { x: 3, y: 2 }, () => {
      // A plate 50 high whose right end runs out to a point at (164, 25); moved by (3, 2), it
      // still leaves a margin for the shadow.
      const shape = 'M0 0H144C148 10 154 20 164 25C154 30 148 40 144 50H0Z';
      // A flat dark copy casts the shadow, then the gradient covers it, so the shadow is laid down
      // once and under everything else.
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

/** A disc of light with a ring of flames: the more flames, the higher the form. */
const halo = (colour: Hex, flames: number, size = 220): Picture => ({
  width: size,
  height: size,
  // All measures inside are for a disc of 220 and the stretch fits them to the size: 330 for the
  // god gives 1.5, so the shape needs no numbers of its own.
  draw: (ctx) =>
    placed(ctx, { x: size / 2, y: size / 2, stretchX: size / 220 }, () => {
      // The light fades to nothing at 110, which is half of 220, so the picture's edge never cuts
      // it off visibly.
      const light = radial(ctx, 0, 0, 110, [
        [0, withAlpha(colour, 0.85)],
        [0.6, withAlpha(colour, 0.5)],
        [1, withAlpha(colour, 0)],
      ]);
      fill(ctx, ellipse(0, 0, 110), light);
      outline(ctx, ellipse(0, 0, 74), '#FFF1C0', 3);
      // Flames are spread evenly over the full turn: 8 of them stand 45 degrees apart. With 0 the
      // loop does not run, so the division is never reached. They reach from 78 to 104, between
      // the ring at 74 and the rim of the light.
      for (let flame = 0; flame < flames; flame++)
        placed(ctx, { turn: (flame / flames) * 360 }, () =>
          fill(ctx, 'M-9 -78Q-6 -92 0 -104Q6 -92 9 -78Q0 -82 -9 -78Z', '#FFF1C0'),
        );
    }),
});

/**
 * Record makes the compiler ask for a picture for every HeroLight. Forms 4 to 6 take the quality
 * colour one index lower, so 4 uses quality[3].
 */
const halos: Record<HeroLight, Picture> = {
  4: halo(quality[3].tones[1], 0),
  5: halo(quality[4].tones[1], 8),
  6: halo(quality[5].tones[1], 16),
  attack: halo(enamel.red[1], 12),
  defence: halo(enamel.azure[1], 12),
  god: halo(enamel.plum[1], 20, 330),
};

/**
 * The names count differently: natures carry their attribute type, which has gaps, quality seals
 * start at 0, and factions start at 1 although their index starts at 0. All of them share one
 * folder, and a repeated key would replace the earlier picture.
 */
export default {
  ...Object.fromEntries(
    natures.map(([type, sign, colour]) => [`detailsUI/nature${type}.png`, medal(sign, colour, '', 64)]),
  ),
  ...Object.fromEntries(
    Object.entries(halos).map(([light, picture]) => [`detailsUI/halo_${light}.png`, picture]),
  ),
  'detailsUI/img_name.png': namePlate,
  'detailsUI/soul.png': medal('spiral-bloom', 'azure', '', 190),
  'detailsUI/stand.png': cloudStand,
  'detailsUI/fc_zdl.png': digits('gold', { glyphs: '0123456789.万亿', cell: 24, height: 40 }),
  'detailsUI/fs.png': { width: 48, height: 84, draw: (ctx) => pennant(ctx, area(4, 2, 40, 74), '魔神') },
  ...Object.fromEntries([0, 1, 2, 3, 4, 5].map((rank) => [`detailsUI/${rank}.png`, qualitySeal(rank)])),
  ...Object.fromEntries([0, 1, 2, 3, 4].map((index) => [`detailsUI/sx${index + 1}.png`, faction(index, 70)])),
} satisfies Pictures;
