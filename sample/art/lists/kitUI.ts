/** What the kit of layouts is made of: buttons without captions, grounds, tabs, bars. */
import {
  type ButtonSize,
  barTones,
  buttonSizes,
  buttonSkin,
  qualityCard,
  rankSkins,
  signs,
  type Tone,
  tones,
} from '../../../src/layouts/kit/look';
import { fill, fillBox, linear, outline, roundedBox, shadowed } from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { distance, range, tinted } from '../land/hills';
import { pagoda } from '../land/landmarks';
import { cloud, crane, sun } from '../land/sky';
import { area } from '../parts/area';
import type { Sign } from '../parts/button';
import { medallion, portraitFrame } from '../parts/medallion';
import { type Enamel, quality } from '../parts/palette';
import { lacquerBox } from '../parts/panel';
import {
  darkPlate,
  face,
  label,
  meter,
  type Picture,
  type Pictures,
  paperRow,
  roundFace,
  sunkField,
  tabFace,
  thing,
  tick,
} from '../picture';
import { placePoster, winnersSteps } from '../scenes/places';

/** Drawn at this size whatever layouts ask, and stretched by its borders. */
const stretching = (picture: Picture, width = picture.width, height = picture.height): Picture => ({
  ...picture,
  width,
  height,
  stretched: true,
});

/**
 * Makes one pair of file name and picture for each tone in each size. The flattening takes away
 * one level only, so the pairs stay whole for Object.fromEntries below: three tones in two sizes
 * would give six pairs.
 */
const buttons = (Object.keys(tones) as Tone[]).flatMap((tone) =>
  (Object.keys(buttonSizes) as ButtonSize[]).map((size) => {
    const { width, height } = buttonSizes[size];
    // Spreading false adds nothing, so only the great size carries a radius here and the other
    // sizes leave it to the face.
    const look = { width, height, ...(size === 'great' && { radius: 30 }) };
    return [buttonSkin(tone, size), stretching(face('', tone, look))];
  }),
);

const lacquer: Picture = {
  width: 96,
  height: 96,
  // The box keeps 3 free at the left and right, 2 above and 6 below: in the 96 by 96 picture it is
  // 90 by 88 and starts at (3, 2).
  draw: (ctx, at) => lacquerBox(ctx, area(3, 2, at.width - 6, at.height - 8), 16),
};

const arrow: Picture = {
  width: 48,
  height: 44,
  draw: (ctx) => {
    // The shaft runs from y 15 to 29 and the head from 4 to 40, both even around y 22, which is
    // half the picture's height. Whoever moves one side has to move the other.
    const shape = 'M4 15H23V4L44 22L23 40V29H4Z';
    // The shading spans y 4 to 40, just the height of the head, so its lightest and darkest tones
    // fall on the arrow's own tips.
    fill(ctx, shape, linear(ctx, [0, 4, 0, 40], ['#FFF3C4', '#F2B441', '#C8741E']));
    outline(ctx, shape, '#7A3E14', 2);
  },
};

const divider: Picture = {
  width: 320,
  height: 4,
  draw: (ctx, { width }) => {
    // The colour stays the same and only its alpha changes, so the thread thins out towards both
    // ends without turning grey.
    const thread = [0, 0.9, 0.9, 0].map((alpha) => withAlpha('#C8894A', alpha));
    fillBox(ctx, 0, 1, width, 2, linear(ctx, [0, 0, width, 0], thread));
  },
};

const portrait: Picture = {
  width: 100,
  height: 100,
  // In the 100 by 100 picture this gives the centre (50, 49) and the radius 45, which leaves 5 at
  // the sides, 4 above and 6 below.
  draw: (ctx, { width, height }) => portraitFrame(ctx, width / 2, height / 2 - 1, width / 2 - 5),
};

/** Letter paper, ruled in red around its edge. */
const letter: Picture = {
  width: 120,
  height: 120,
  draw: (ctx, { width, height }) => {
    // The paper sits 3 from the sides, 2 from the top and 6 from the bottom of the picture, which
    // gives the shadow beneath it more room below.
    const paper = roundedBox(3, 2, width - 6, height - 8, 6);
    shadowed(ctx, { colour: 'rgba(90,50,30,.4)', blur: 4, down: 2.5 }, () => fill(ctx, paper, '#FFFDF4'));
    outline(ctx, paper, '#DDBE86', 1.2);
    // Both red rules are measured from the paper and not from the picture: this broad one runs 11
    // inside each edge of it, the thin one after it 17. That is why their heights shrink by 2 more
    // than their widths.
    outline(ctx, roundedBox(14, 13, width - 28, height - 30, 2), withAlpha('#C8342C', 0.75), 3);
    outline(ctx, roundedBox(20, 19, width - 40, height - 42, 1), withAlpha('#C8342C', 0.5), 1);
  },
};

/** A landscape in pale ink that fades into the parchment on all sides. */
const hills: Picture = {
  width: 620,
  height: 360,
  draw: (ctx, { width, height }) => {
    // Both ranges are handed this one chance, so the shape of the second may depend on what the
    // first has taken from it. Keep their order if the hills are to stay as they are.
    const chance = chanceOf(8);
    const span = { left: 0, right: width };
    const wash = (share: number) => tinted(distance.middle, '#D8B67C', share);
    // From here the landscape is built from back to front: the sun, the far range on a base 50
    // above the bottom, the pagoda, then the near range on a base 10 above the bottom. Each covers
    // what it overlaps of those before it.
    sun(ctx, width * 0.6, 110, 30, { face: '#F8DC9C', rim: '#F0C070', halo: '#F6D8A8' });
    range(ctx, chance, { ...span, base: height - 50, height: 270 }, wash(0.8), {
      cut: 'pillar',
      fat: 1.5,
      depth: 0,
    });
    pagoda(ctx, width * 0.74, height - 60, 0.9, 4, { wall: '#B8845A', roof: '#6E8A80' });
    range(ctx, chance, { ...span, base: height - 10, height: 150 }, wash(0.5), {
      count: 6,
      fat: 1.5,
      depth: 0,
    });
    cloud(ctx, width * 0.24, 130, 0.8);
    // The x of a crane is a share of the width and its y a plain distance from the top: 0.4 of 620
    // puts the first one at 248, 56 down.
    for (const [x, y] of [
      [0.4, 56],
      [0.47, 84],
    ])
      crane(ctx, width * x, y, 0.6);
    // Only the alpha of these colours matters, since they are used as a mask; the white itself is
    // never seen.
    const mask = (alphas: number[]) => alphas.map((alpha) => withAlpha('#FFFFFF', alpha));
    // From this line on, drawing no longer adds anything: what is already there is kept only as
    // far as the new shape is opaque. The whole landscape must therefore be finished before it,
    // and anything painted after it in this method would cut the picture again.
    ctx.globalCompositeOperation = 'destination-in';
    // The two masks multiply. The middle keeps 1 from this one and 0.5 from the next, so the hills
    // are at most half opaque, and at the four edges one of the factors is 0.
    fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, width, 0], mask([0, 1, 1, 1, 1, 1, 1, 1, 0])));
    fillBox(
      ctx,
      0,
      0,
      width,
      height,
      linear(ctx, [0, 0, 0, height], mask([0, 0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 0])),
    );
  },
};

/** Gold, silver and bronze. */
const metals: Enamel[] = ['gold', 'grey', 'earth'];

/** A medal on two red ribbons; the place is written over its middle. */
const rankMedal = (metal: Enamel): Picture => ({
  width: 68,
  height: 68,
  // The ribbons come before the medal, whose disc reaches down to about y 60 and so hides their
  // upper ends, which start at y 40. The two paths mirror each other around x 34, so that each
  // pair of matching x values adds up to 68.
  draw: (ctx) => {
    for (const ribbon of ['M18 40L4 60L15 59L19 67L32 48Z', 'M50 40L64 60L53 59L49 67L36 48Z']) {
      fill(ctx, ribbon, linear(ctx, [0, 40, 0, 67], ['#821C2C', '#E8654A']));
      outline(ctx, ribbon, '#5A1424', 1.4);
    }
    medallion(ctx, 34, 33, 27, metal);
  },
});

/**
 * Names come from the same helpers and lists that the layouts export, so a new tone, sign or
 * quality gets its picture here without another line. The rank skins are the exception: they take
 * their metal by position, and with three metals a fourth skin would be handed undefined. Captions
 * are left empty, and a key that appears twice would keep its later picture.
 */
export default {
  ...Object.fromEntries(buttons),
  ...Object.fromEntries(
    Object.entries(signs).map(([sign, tone]) => [
      `kitUI/round_${sign}.png`,
      roundFace(sign as Sign, tone, 58),
    ]),
  ),
  ...Object.fromEntries(barTones.map((tone) => [`kitUI/bar_${tone}.png`, stretching(meter(tone, 120, 30))])),
  ...Object.fromEntries(
    quality.map(({ tones }, rank) => [qualityCard(rank), stretching(paperRow({ tint: tones[1] }))]),
  ),
  'kitUI/card.png': stretching(paperRow()),
  'kitUI/card_chosen.png': stretching(paperRow({ chosen: true })),
  'kitUI/sunk.png': stretching(sunkField),
  'kitUI/plate.png': stretching(darkPlate, 96, 38),
  'kitUI/lacquer.png': stretching(lacquer),
  'kitUI/letter.png': stretching(letter),
  'kitUI/hills.png': hills,
  'kitUI/podium.png': placePoster({ hour: 'dusk', seed: 36 }, winnersSteps),
  'kitUI/tab_foot.png': tabFace('foot', '', { width: 180, height: 82 }),
  'kitUI/tab_half.png': tabFace('foot', '', { width: 360, height: 82 }),
  'kitUI/tab_head.png': tabFace('head', '', { width: 160, height: 64 }),
  'kitUI/tab_side.png': tabFace('side', '', { width: 164, height: 64 }),
  ...Object.fromEntries(rankSkins.map((skin, index) => [skin, rankMedal(metals[index])])),
  'kitUI/knob.png': roundFace(undefined, 'grand', 46),
  'kitUI/slider.png': stretching(meter('progress', 120, 24)),
  'kitUI/portrait.png': portrait,
  'kitUI/vip.png': label('', 'hot'),
  'kitUI/check.png': tick,
  'kitUI/arrow.png': arrow,
  'kitUI/divider.png': divider,
  'kitUI/empty.png': thing('scroll-unfurled', ['#E6CFA0', '#D8BC88'], { size: 150 }),
} satisfies Pictures;
