/**
 * Heads, tails and backs of the little ones. A head is painted around (10, -196), about 120 wide; it looks to the
 * right, so the far eye is the smaller one.
 */
import {
  curveThrough,
  ellipse,
  fill,
  folds,
  GOLD,
  line,
  paint,
  placed,
  TRIM,
  VERMILION,
} from '../../art/kit/brush';
import { darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import { blossom, leaf } from '../hero/headgear/pieces';
import type { Ctx } from '../rig/types';
import { pointsOf } from './creature';
import { type LittleColours, paintVest, SKULL, type Species } from './little';

/** With tufts at the cheeks. */
const FURRY_SKULL =
  'M-52-196C-56-236-30-264 8-264C48-264 76-236 72-196C76-188 82-184 88-176C78-176 76-172 78-162C69-164 65-159 64-150C55-150 44-132 10-132C-24-132-35-150-45-150C-46-159-50-164-59-162C-57-172-59-176-69-176C-63-184-57-188-52-196Z';

/**
 * The near eye has to be given first; the far one sits at the same height with 0.86 of its size.
 * For the rat, eyes(-2, 42, -196, 15) gives [-2, -196, 15] and [42, -196, 12.9].
 */
const eyes = (near: number, far: number, y: number, size: number): Species['features']['eyes'] => [
  [near, y, size],
  [far, y, size * 0.86],
];

/**
 * The point (x, y) is the middle of the snout, not a root: the left pair starts 18 before it and
 * the right pair 22 beyond. In each pair one hair rises outwards and the other sinks. At (62,
 * -152) the upper hairs run from x 44 to 10 on the left and from 84 to 112 on the right.
 */
function whiskers(ctx: Ctx, x: number, y: number, colour: string) {
  line(
    ctx,
    `M${x - 18} ${y}L${x - 52} ${y - 9}M${x - 18} ${y + 5}L${x - 50} ${y + 9}`,
    withAlpha(colour, 0.8),
    2,
  );
  line(
    ctx,
    `M${x + 22} ${y}L${x + 50} ${y - 8}M${x + 22} ${y + 5}L${x + 48} ${y + 9}`,
    withAlpha(colour, 0.8),
    2,
  );
}

/** Rows of points that stand off a round back. */
function spines(ctx: Ctx, { hair }: LittleColours, [x, y]: [number, number], radius: number, long: number) {
  // Each spine is drawn pointing down from the centre, so taking 90 off the turn makes 180 mean
  // left, 270 up and 360 right; the fan runs over the top and leaves the underside bare. The inner
  // row comes first and the outer ones overlap it. Each row starts 6 degrees later than the one
  // before, which keeps the spines from lining up and gives 12, 12 and 11 of them. With radius 54
  // and long 26 the outer tips end 80 from the centre and the inner ones at 63.8.
  for (const [row, share] of [0.7, 0.86, 1].entries())
    for (let turn = 178 + row * 6; turn < 372; turn += 17)
      placed(ctx, { x, y, turn: turn - 90 }, () =>
        paint(
          ctx,
          `M-8 ${radius * share - 12}L0 ${radius * share + long}L8 ${radius * share - 12}Z`,
          mix(hair, '#F6E8D0', row * 0.16),
          {
            contour: 1.3,
          },
        ),
      );
}

const thinTail = (along: string, width: number): NonNullable<Species['tail']> => ({
  line: along,
  paint(ctx, { pale, skin }) {
    const way = curveThrough(pointsOf(along));
    // The dark stroke goes first and is 3.5 wider, so 1.75 of it stays visible on either side as
    // an outline. For the rat that is 10.5 under 7.
    line(ctx, way, darken(skin, 0.45), width + 3.5);
    line(ctx, way, mix(pale, skin, 0.4), width);
  },
});

/* ---- from fields and ponds ---- */

export const RAT: Species = {
  behind(ctx, { skin }) {
    for (const [x, y, size] of [
      [-44, -246, 34],
      [62, -248, 29],
    ]) {
      paint(ctx, ellipse(x, y, size), skin);
      fill(ctx, ellipse(x + 2, y + 3, size * 0.66), '#F4B6A6');
    }
  },
  head(ctx, { skin, pale }) {
    paint(
      ctx,
      'M-48-184C-54-232-24-258 10-256C42-254 62-228 74-196C86-178 104-170 104-158C102-146 82-138 56-134C20-128-40-134-48-184Z',
      skin,
      { light: 0.3 },
    );
    paint(ctx, 'M20-160C40-178 70-180 100-164C104-150 78-138 50-136C30-136 16-146 20-160Z', pale, {
      contour: 0,
      shade: 0.5,
      lit: 0,
    });
    paint(ctx, ellipse(103, -162, 9, 8), '#E8766C', { contour: 1.5 });
    whiskers(ctx, 62, -152, darken(skin, 0.3));
  },
  features: { eyes: eyes(-2, 42, -196, 15), mouth: [68, -146, 22], teeth: 'buck' },
  tail: thinTail('-24,-66 -70,-40 -104,-62 -132,-34', 7),
  tool: 'ladle',
};

export const FROG: Species = {
  head(ctx, { skin, pale }) {
    // The bulges for the eyes come before the head, whose upper edge near y -240 then covers about
    // their lower halves. The eyes themselves are set in features, at x -22 and 46 and y -240, so
    // a bulge that moves needs its eye moved with it.
    for (const [x, size] of [
      [-24, 27],
      [44, 24],
    ])
      paint(ctx, ellipse(x, -238, size), skin);
    paint(
      ctx,
      'M-62-176C-62-222-26-240 10-240C48-240 82-220 80-176C78-144 46-130 10-130C-28-130-62-144-62-176Z',
      skin,
      { light: 0.3 },
    );
    paint(ctx, 'M-56-164C-30-150 48-150 76-164C70-142 42-131 10-131C-24-131-52-142-56-164Z', pale, {
      contour: 0,
      lit: 0,
    });
    for (const x of [4, 20]) fill(ctx, ellipse(x, -192, 2.6, 1.8), darken(skin, 0.5));
  },
  features: { eyes: eyes(-22, 46, -240, 17), mouth: [12, -158, 92], brow: 'none' },
  tool: 'coin',
};

/**
 * A spread copies one level deep. The head is replaced as a whole and so calls FROG.head itself
 * before adding the warts, and features is spread once more to keep the frog's eyes and mouth
 * beside the new brow and teeth. The copies are made when the module loads, so FROG has to be
 * declared above.
 */
export const TOAD: Species = {
  ...FROG,
  head(ctx, colours) {
    FROG.head(ctx, colours);
    for (const [x, y, size] of [
      [-44, -202, 8],
      [-32, -218, 5],
      [66, -200, 7],
      [8, -224, 6],
      [-50, -182, 5],
    ])
      paint(ctx, ellipse(x, y, size), lighten(colours.skin, 0.28), { contour: 1.2 });
  },
  features: { ...FROG.features, brow: 'stern', teeth: 'fangs' },
  tool: 'torch',
};

/**
 * One fan of spines surrounds the body at (-8, -104) and a second the head at (2, -196). The roots
 * of the head's outer row lie 42 from that centre and the tips 80, while the face reaches about 46
 * above it, so the upper spines stand some 34 clear of the brow.
 */
export const HEDGEHOG: Species = {
  back: (ctx, colours) => spines(ctx, colours, [-8, -104], 44, 26),
  behind: (ctx, colours) => spines(ctx, colours, [2, -196], 54, 26),
  head(ctx, { skin, pale }) {
    paint(
      ctx,
      'M-40-188C-40-228-12-244 14-242C44-240 58-216 68-194C82-184 100-178 98-166C96-150 70-138 44-136C4-134-38-146-40-188Z',
      mix(skin, pale, 0.6),
      { light: 0.35 },
    );
    paint(ctx, ellipse(97, -170, 9, 8), '#4A2434', { contour: 1.4 });
    paint(ctx, ellipse(-22, -228, 13), skin);
    fill(ctx, ellipse(-21, -226, 7), '#F4B6A6');
  },
  features: { eyes: eyes(8, 46, -194, 14), mouth: [66, -152, 22] },
  tool: 'spear',
};

/**
 * Face, eyes and mouth are the hedgehog's; apart from the tool, what differs is how far the spines
 * reach. Around the head the outer tips end at 52 + 58 = 110 from the centre, against 80 for the
 * hedgehog, and on the back at 100 against 70.
 */
export const PORCUPINE: Species = {
  ...HEDGEHOG,
  back: (ctx, colours) => spines(ctx, colours, [-8, -104], 44, 56),
  behind: (ctx, colours) => spines(ctx, colours, [0, -200], 52, 58),
  tool: 'branch',
};

export const MOLE: Species = {
  head(ctx, { skin, pale }) {
    paint(
      ctx,
      'M-50-178C-54-232-22-258 12-256C48-254 68-224 78-192C90-180 106-176 104-162C100-144 66-132 34-132C-14-130-48-142-50-178Z',
      skin,
      { light: 0.35, dark: 0.45 },
    );
    paint(ctx, 'M34-156C52-172 80-176 102-166C100-148 74-138 54-138C40-138 30-146 34-156Z', pale, {
      contour: 0,
      lit: 0,
    });
    // The star on the snout has eight rays 45 degrees apart, each reaching from 3 to 15 out of the
    // centre. The disc of radius 6 painted next hides where they meet, so both have to keep the
    // same centre, (104, -168).
    for (let ray = 0; ray < 8; ray++)
      placed(ctx, { x: 104, y: -168, turn: ray * 45 }, () =>
        paint(ctx, ellipse(9, 0, 6, 3.6), '#F08A80', { contour: 1 }),
      );
    paint(ctx, ellipse(104, -168, 6), '#E8766C', { contour: 1.2 });
    // It works below ground: a lamp on its forehead.
    line(ctx, 'M-46-214C-20-240 40-244 70-212', '#5A2A34', 9);
    paint(ctx, ellipse(16, -236, 14), GOLD);
    paint(ctx, ellipse(17, -236, 8), '#FFF3B8', { contour: 1.2 });
  },
  features: { eyes: eyes(14, 50, -190, 8), mouth: [72, -148, 20], teeth: 'buck' },
  tool: 'shovel',
};

export const RABBIT: Species = {
  behind(ctx, { skin }) {
    for (const ear of [
      [
        'M-34-236C-62-286-58-336-40-348C-18-336-4-286-8-242Z',
        'M-30-250C-46-290-46-320-38-334C-26-322-18-288-18-254Z',
      ],
      [
        'M26-244C28-294 50-338 68-342C82-326 72-270 52-234Z',
        'M36-256C40-292 54-322 64-328C70-312 62-276 50-250Z',
      ],
    ]) {
      paint(ctx, ear[0], skin);
      fill(ctx, ear[1], '#F7B7B0');
    }
  },
  head(ctx, { skin, pale }) {
    paint(ctx, SKULL, skin, { light: 0.4 });
    paint(ctx, ellipse(24, -158, 30, 19), pale, { contour: 0, lit: 0, shade: 0.4 });
    fill(ctx, 'M16-172H34C34-164 28-160 25-160C22-160 16-164 16-172Z', '#E8766C');
    for (const x of [-24, 56]) fill(ctx, ellipse(x, -168, 9, 6), withAlpha('#F2705C', 0.4));
  },
  features: { eyes: eyes(-8, 48, -196, 15), mouth: [25, -154, 20], teeth: 'buck' },
  tail: { line: '-30,-74 -52,-70', paint: (ctx, { pale }) => paint(ctx, ellipse(-48, -74, 17), pale) },
  tool: 'pestle',
};

/* ---- from woods and mountains ---- */

export const MONKEY: Species = {
  // The ears are centred where the outline of FURRY_SKULL crosses y -196, at x -52 and 72, so half
  // of each disc lies outside the head. The king, the ape and the cloud ape inherit them, so a
  // change here shows on those three too.
  behind(ctx, { skin, pale }) {
    for (const x of [-52, 72]) {
      paint(ctx, ellipse(x, -196, 21), skin);
      fill(ctx, ellipse(x, -194, 12), mix(pale, '#F4B6A6', 0.5));
    }
  },
  head(ctx, { skin, pale }) {
    paint(ctx, FURRY_SKULL, skin, { light: 0.3 });
    paint(
      ctx,
      'M10-214C22-236 62-232 62-198C62-186 58-178 60-166C58-142 38-136 14-136C-12-136-32-144-32-166C-30-178-34-186-34-198C-34-230-4-238 10-214Z',
      pale,
      { contour: 1.5, dark: 0.2 },
    );
    line(ctx, 'M10-170C12-167 16-167 18-170', darken(skin, 0.45), 2.6);
    paint(
      ctx,
      'M-16-254C-22-270-14-284-4-288C-4-280 0-276 6-274C6-286 14-296 26-298C22-288 26-282 34-280C32-268 28-260 22-254Z',
      skin,
    );
    folds(ctx, 'M-40-214C-38-226-32-236-24-242M60-214C58-226 52-236 44-242', skin, 2.4);
  },
  features: { eyes: eyes(-8, 40, -196, 15), mouth: [14, -156, 46] },
  tail: {
    line: '-22,-72 -66,-52 -96,-84 -84,-124',
    paint(ctx, { skin }) {
      // This curve is written out by hand and is not derived from the points in line above, so a
      // new course for the tail has to be entered in both. The dark stroke of 15 under the one of
      // 11 leaves an outline of 2 on either side.
      const way = 'M-18-70C-60-36-104-60-98-98C-94-124-70-126-70-108';
      line(ctx, way, darken(skin, 0.5), 15);
      line(ctx, way, skin, 11);
    },
  },
  tool: 'branch',
};

/** It soaks all its peaches in wine and invites whoever comes by. */
export const MONKEY_KING: Species = {
  ...MONKEY,
  head(ctx, colours) {
    MONKEY.head(ctx, colours);
    for (const x of [-18, 50]) fill(ctx, ellipse(x, -172, 11, 7), withAlpha('#E8403C', 0.5));
    for (const [x, y, turn] of [
      [-44, -236, -70],
      [-22, -256, -30],
      [46, -256, 34],
      [68, -236, 74],
    ])
      leaf(ctx, x, y, turn, 34, '#5FA04E');
    for (const [x, y, size] of [
      [-46, -228, 9],
      [-20, -248, 11],
      [12, -256, 13],
      [43, -248, 11],
      [66, -228, 9],
    ])
      blossom(ctx, x, y, size, '#FFD3DC');
  },
  tool: 'gourd',
};

/** A monkey grown large and grave. */
export const APE: Species = {
  ...MONKEY,
  // This replaces the monkey's head instead of adding to it, but the ears still come from
  // MONKEY.behind, centred at x -52 and 72. The outline has to keep its sides near x -56 and 76
  // for them to stick out. The tail has to be named with undefined below, because leaving it out
  // would keep the monkey's tail from the spread.
  head(ctx, { skin, pale }) {
    paint(
      ctx,
      'M-56-196C-58-240-32-272 10-272C54-272 80-240 76-196C82-188 88-184 92-174C82-174 80-170 82-160C72-162 68-156 68-148C58-148 46-128 10-128C-26-128-38-148-48-148C-48-156-52-162-62-160C-60-170-62-174-72-174C-68-184-62-188-56-196Z',
      skin,
      { light: 0.25, dark: 0.45 },
    );
    const grey = mix(pale, skin, 0.45);
    paint(
      ctx,
      'M-34-210C-8-226 32-226 58-210C62-190 56-176 60-160C54-140 34-134 12-134C-12-134-34-140-38-160C-34-176-40-190-34-210Z',
      grey,
      { contour: 1.6 },
    );
    paint(ctx, 'M-40-212C-10-234 34-234 64-212C36-220-12-220-40-212Z', darken(skin, 0.2), { contour: 1.4 });
    for (const x of [6, 20]) fill(ctx, ellipse(x, -172, 4, 3), darken(skin, 0.6));
  },
  features: { eyes: eyes(-8, 40, -196, 12), mouth: [14, -152, 50], teeth: 'fangs', brow: 'none' },
  tail: undefined,
  tool: 'cleaver',
};

/** It mends the plank road above the clouds, and some of them have caught in its fur. */
export const CLOUD_APE: Species = {
  ...APE,
  head(ctx, colours) {
    APE.head(ctx, colours);
    paint(
      ctx,
      'M-28-150C-30-132-20-112-2-104C4-98 18-98 26-104C44-112 54-132 50-150C40-138 28-134 12-134C-6-134-18-138-28-150Z',
      lighten(colours.skin, 0.7),
      { pattern: () => folds(ctx, 'M-6-130C-4-120 2-112 8-106M28-130C26-120 22-112 16-106', colours.skin) },
    );
    for (const [x, y, size] of [
      [-44, -232, 1],
      [-16, -260, 1.2],
      [26, -266, 1.25],
      [62, -238, 1],
    ])
      placed(ctx, { x, y, stretchX: size }, () => {
        paint(ctx, ellipse(0, 0, 17, 15), '#F4FAFF', { light: 0.5 });
        line(ctx, 'M-9 3C-9-8 8-9 8 1C8 8-2 8-2 1', '#8FB4D0', 2.6);
      });
  },
};

export const BEAR: Species = {
  behind(ctx, { hair }) {
    for (const x of [-44, 62]) paint(ctx, ellipse(x, -246, 22), hair);
  },
  head(ctx, { skin, hair }) {
    paint(
      ctx,
      'M-56-178C-60-232-28-262 10-262C50-262 80-232 76-178C72-146 42-132 10-132C-26-132-52-146-56-178Z',
      skin,
      { light: 0.4 },
    );
    // The dark patches lean together at the top and apart at the bottom, and the far one is
    // reduced to 0.88. They are centred at x -14 and 44, so that the eyes from features, at -12
    // and 42, fall inside them.
    for (const [x, turn, size] of [
      [-14, 28, 1],
      [44, -28, 0.88],
    ])
      placed(ctx, { x, y: -194, turn, stretchX: size }, () => fill(ctx, ellipse(0, 2, 19, 25), hair));
    paint(ctx, ellipse(22, -160, 25, 18), '#FFFBF2', { contour: 0, lit: 0, shade: 0.5 });
    fill(ctx, ellipse(24, -170, 9, 6), '#2A1420');
  },
  features: { eyes: eyes(-12, 42, -196, 11), mouth: [24, -154, 24], brow: 'none' },
  tail: { line: '-30,-74 -48,-72', paint: (ctx, { hair }) => paint(ctx, ellipse(-46, -74, 15), hair) },
  tool: 'branch',
};

export const IMP: Species = {
  // Three overlaps depend on the order: the skull goes over the ears, the hair over the skull, and
  // the horns stand on top of the hair.
  head(ctx, { skin, hair }) {
    for (const ear of [
      'M-46-196C-84-208-98-198-106-214C-84-226-60-222-40-210Z',
      'M58-196C86-210 100-204 110-218C90-230 70-226 50-212Z',
    ])
      paint(ctx, ear, skin);
    paint(ctx, SKULL, skin, { light: 0.3, dark: 0.35 });
    paint(
      ctx,
      'M-52-206C-66-222-62-240-70-254C-54-252-50-260-54-276C-38-268-32-274-30-290C-18-278-8-282 0-298C8-284 20-284 32-294C32-280 40-274 56-276C52-264 58-256 74-256C66-244 72-226 68-206C60-222 44-232 30-226C22-236-4-236-12-226C-28-232-44-222-52-206Z',
      hair,
      { dark: 0.4 },
    );
    for (const horn of [
      'M-14-258C-26-272-26-290-16-304C-8-292 2-282 6-262Z',
      'M30-262C34-282 44-292 54-300C60-284 54-270 46-254Z',
    ])
      paint(ctx, horn, '#F3E2B8', { dark: 0.5 });
    paint(ctx, ellipse(18, -172, 7, 5), darken(skin, 0.2), { contour: 1.3 });
  },
  features: { eyes: eyes(-10, 40, -192, 17), mouth: [16, -152, 62], teeth: 'fangs', brow: 'stern' },
};

/* ---- from the water ---- */

/** It carries a dish of water on its head and is polite enough to bow. */
export const KAPPA: Species = {
  back(ctx, { hair }) {
    paint(ctx, 'M-20-146C-58-142-70-104-54-72C-40-54-16-52 0-60Z', hair, { light: 0.3 });
    folds(ctx, 'M-52-112L-22-108M-48-84L-18-86M-36-134L-20-118', hair, 2.6);
  },
  head(ctx, { skin, pale, hair }) {
    paint(ctx, SKULL, skin, { light: 0.3 });
    for (const fin of [
      'M-46-190C-74-206-88-196-96-180C-84-178-80-168-72-160C-62-166-52-168-46-170Z',
      'M66-190C88-204 104-196 112-180C100-178 96-168 88-162C80-168 72-170 66-170Z',
    ]) {
      paint(ctx, fin, mix(skin, '#F2C05A', 0.35));
    }
    paint(
      ctx,
      'M-54-214C-60-226-50-234-58-244C-44-246-40-252-44-264C-28-258-12-262-4-270C12-262 32-262 46-266C46-254 54-248 70-246C64-236 76-226 70-212C50-236-30-236-54-214Z',
      hair,
    );
    // The dish is two flat ellipses: the pale rim and, 1 higher and 8 narrower on either side, the
    // water. The hair has to come before them, or it would cover the dish.
    paint(ctx, ellipse(8, -256, 34, 10), pale);
    paint(ctx, ellipse(8, -257, 26, 6), '#8FDDF5', { contour: 1.2 });
    // The beak is drawn here, with the line below as its slit, and features has no mouth, so a
    // change to the kappa's mouth belongs in these two calls.
    paint(ctx, 'M-4-164C8-178 34-178 48-162C38-146 8-146-4-164Z', '#F2B441', { contour: 1.6 });
    line(ctx, 'M0-161C14-154 32-154 44-160', '#8A4A1E', 2.2);
  },
  features: { eyes: eyes(-12, 46, -196, 15), mouth: undefined },
  tool: 'coin',
};

/** It keeps a ferry without a boat, and wears the fares. */
export const TOLL_KAPPA: Species = {
  ...KAPPA,
  dress(ctx, colours) {
    paintVest(ctx, colours);
    line(ctx, 'M-20-140C-16-112 0-100 12-100C24-100 38-112 42-142', VERMILION, 3);
    for (const [x, y] of [
      [-15, -120],
      [0, -105],
      [22, -104],
      [36, -120],
    ]) {
      paint(ctx, ellipse(x, y, 9), GOLD, { light: 0.5 });
      // The square hole is 5 wide and starts 2.5 to the left of the middle and 2.5 above it, which
      // centres it: on the coin at (0, -105) it spans x -2.5 to 2.5 and y -107.5 to -102.5.
      fill(ctx, `M${x - 2.5} ${y - 2.5}h5v5h-5Z`, '#6A3A1E');
    }
  },
};

export const SHRIMP: Species = {
  behind(ctx, { skin }) {
    for (const feeler of ['M20-246C4-318-60-338-112-316', 'M40-246C56-320 20-350-30-352']) {
      line(ctx, feeler, darken(skin, 0.4), 5);
      line(ctx, feeler, lighten(skin, 0.25), 2.6);
    }
  },
  head(ctx, { skin, pale }) {
    paint(
      ctx,
      'M-46-176C-58-226-30-258 6-262C40-268 72-290 112-296C100-270 84-250 78-226C76-204 80-184 70-162C56-140 30-132 6-134C-24-136-42-148-46-176Z',
      skin,
      { light: 0.35 },
    );
    paint(ctx, 'M-40-166C-12-150 40-150 72-164C64-142 34-134 8-135C-16-136-34-148-40-166Z', pale, {
      contour: 0,
      lit: 0,
    });
    folds(ctx, 'M-34-228C-10-212-4-186-10-160M-8-252C14-236 24-212 20-190', skin, 2.6);
    // The drill master's headband.
    paint(ctx, 'M-48-214C-20-230 50-236 80-220L79-206C50-222-20-216-50-200Z', VERMILION, { contour: 1.4 });
  },
  features: { eyes: eyes(2, 48, -188, 15), mouth: [24, -152, 36], brow: 'stern' },
  tail: {
    line: '-18,-76 -62,-64 -84,-28',
    paint(ctx, { skin }) {
      // The rings run from the tip to the body and grow from 17 to 25, so each one nearer the body
      // overlaps the last. The tail fan is painted after them and lies over the outermost ring.
      for (const [x, y, size] of [
        [-78, -34, 17],
        [-64, -54, 21],
        [-42, -70, 25],
      ])
        paint(ctx, ellipse(x, y, size, size * 0.8), skin);
      paint(
        ctx,
        'M-80-30C-104-30-112-14-108-4C-94-2-84-8-78-18C-80-2-72 8-62 10C-58-6-66-24-80-30Z',
        lighten(skin, 0.2),
      );
    },
  },
  tool: 'halberd',
};

/* ---- what was somebody or something else ---- */

export const SKELETON: Species = {
  head(ctx, { skin }) {
    paint(
      ctx,
      'M-50-198C-54-240-26-264 10-264C46-264 74-240 70-198C70-180 60-174 56-162C50-140 36-132 12-132C-12-132-28-140-34-162C-38-174-50-180-50-198Z',
      skin,
      { light: 0.35 },
    );
    fill(ctx, 'M12-176L4-164H20Z', '#3A2438');
    // One bone was put in the wrong place.
    line(ctx, 'M-30-228L-16-218L-20-206L-8-200', '#8A7A78', 2.6);
    paint(ctx, 'M-56-222C-58-256-30-280 10-280C50-280 78-256 76-222C50-240-30-240-56-222Z', '#7C8EA0', {
      light: 0.4,
    });
    line(ctx, 'M-56-224C-30-242 50-242 76-224', TRIM, 4);
    paint(ctx, 'M4-280C0-300 6-316 18-322C30-314 30-296 20-280Z', VERMILION);
  },
  features: { eyes: eyes(-12, 40, -196, 17), mouth: [12, -150, 44], hollow: true, brow: 'none' },
  dress(ctx, { skin }) {
    // Both control points hang 10 below the ends, so a rib sags by three quarters of that: the
    // first goes from y -130 down to -122.5 in the middle.
    for (const y of [-130, -116, -102])
      line(ctx, `M-26 ${y}C-6 ${y + 10} 22 ${y + 10} 38 ${y}`, darken(skin, 0.45), 4);
    paint(ctx, 'M-36-82C-10-72 24-72 50-82L56-44C30-34-16-34-42-44Z', '#5A4A6A', { dark: 0.4 });
    line(ctx, 'M-36-80C-10-70 24-70 50-80', TRIM, 4);
  },
  tool: 'spear',
};

export const BAMBOO: Species = {
  head(ctx, { skin, hair }) {
    paint(
      ctx,
      'M-40-132C-46-140-46-150-42-156C-44-186-44-210-42-238C-46-246-46-254-40-262H60C66-254 66-246 62-238C64-210 64-186 62-156C66-150 66-140 60-132Z',
      skin,
      { light: 0.35 },
    );
    folds(ctx, 'M-43-156C-20-150 40-150 63-156M-43-238C-20-232 40-232 63-238', skin, 3);
    paint(ctx, ellipse(10, -261, 49, 8), lighten(skin, 0.5), { contour: 1.5 });
    // In this loop leaf is a path string and hides the imported function of the same name, which
    // therefore can't be called here.
    for (const leaf of [
      'M40-262C60-300 92-312 116-306C104-284 76-266 46-256Z',
      'M34-262C36-300 58-328 78-336C78-306 62-276 44-258Z',
      'M-20-260C-40-292-70-302-92-298C-80-276-54-262-26-254Z',
    ])
      paint(ctx, leaf, hair, { light: 0.4 });
  },
  features: { eyes: eyes(-8, 38, -204, 14), mouth: [14, -170, 36], brow: 'stern' },
  tool: 'spear',
};

export const POKER: Species = {
  behind(ctx) {
    paint(
      ctx,
      'M-52-190C-74-230-58-262-66-292C-40-282-34-300-32-328C-10-310-2-322 8-352C24-324 34-318 52-332C50-304 62-292 86-292C74-262 88-232 66-190Z',
      '#F0602A',
      { light: 0.3, dark: 0.2 },
    );
    fill(
      ctx,
      'M-34-200C-46-236-34-256-36-276C-18-268-10-282-4-300C8-284 20-284 34-296C34-272 46-262 56-264C48-240 56-222 48-200Z',
      '#FFC24A',
    );
  },
  head(ctx, { skin }) {
    paint(ctx, SKULL, skin, { light: 0.3 });
    for (const crack of ['M-40-200L-24-190L-30-174', 'M56-214L44-204L50-192']) line(ctx, crack, '#FF9A3A', 3);
  },
  features: { eyes: eyes(-8, 42, -194, 15), mouth: [16, -154, 48], hollow: true, brow: 'stern' },
  tool: 'torch',
};

/** A long coat with a braided hem, tied with a sash. */
function paintCoat(ctx: Ctx, { vest, sash }: LittleColours) {
  // The puppet and the stone boy use this function directly as their dress, so its parameters must
  // keep fitting that method. The sash is painted last; the folds of the coat begin at y -66,
  // about its lower edge, and so seem to spring from the tie.
  paint(
    ctx,
    'M-36-146C-46-104-48-68-56-38C-20-26 36-26 68-38C60-72 56-112 44-148C20-138-12-138-36-146Z',
    vest,
    { dark: 0.4, pattern: () => folds(ctx, 'M-26-66C-30-54-32-44-34-32M40-66C44-54 46-44 48-32', vest) },
  );
  line(ctx, 'M-52-46C-20-34 36-34 64-46', GOLD, 4);
  line(ctx, 'M-16-144L18-112L12-78M34-146L18-112', TRIM, 5);
  paint(ctx, 'M-44-84C-12-72 30-72 58-84L60-72C28-60-12-60-46-72Z', sash);
}

export const PUPPET: Species = {
  head(ctx, { skin, hair }) {
    paint(ctx, SKULL, skin, { light: 0.35 });
    folds(ctx, 'M-40-214C-10-226 40-226 66-212M-34-236C-8-248 34-248 58-236', skin, 1.8);
    // The lines of the jaw stand 22 to either side of x 14, the middle of the mouth in features,
    // and have to move with it.
    line(ctx, 'M-8-166V-138M36-166V-138', darken(skin, 0.5), 3);
    paint(
      ctx,
      'M-54-208C-60-250-30-278 10-278C52-278 80-250 74-208C64-236 44-246 10-246C-24-246-44-236-54-208Z',
      hair,
    );
    paint(ctx, ellipse(10, -288, 15, 13), hair);
    for (const x of [-26, 58]) fill(ctx, ellipse(x, -172, 8), '#E8553F');
    // The string starts at the top of the hair knot, y -300, and runs up to -420, so the puppet's
    // drawing takes far more room above than its head alone.
    line(ctx, 'M10-300V-420', withAlpha('#FFF8E6', 0.8), 2);
  },
  features: { eyes: eyes(-8, 42, -196, 14), mouth: [14, -154, 36], brow: 'none' },
  dress: paintCoat,
  tool: 'club',
};

/** Sweeps nine thousand steps a day. */
export const STONE_BOY: Species = {
  head(ctx, { skin, hair }) {
    paint(ctx, SKULL, skin, { light: 0.4 });
    paint(
      ctx,
      'M-54-196C-64-246-30-274 10-272C52-272 84-246 74-194C66-212 58-222 46-226C34-220 22-220 10-226C-2-220-16-220-26-226C-38-222-46-214-54-196Z',
      hair,
      {
        light: 0.35,
        pattern: () =>
          folds(ctx, 'M10-270V-228M-18-264C-26-250-28-240-26-228M38-264C46-250 48-240 46-228', hair),
      },
    );
    for (const x of [-30, 52]) {
      paint(ctx, ellipse(x, -268, 20, 18), hair, { light: 0.35 });
      // The ribbon is built from the bun's x and follows when a bun moves sideways, but its height
      // is fixed at y -254 and has to be changed along with the bun's -268.
      line(ctx, `M${x - 15}-254C${x - 6}-246 ${x + 6}-246 ${x + 15}-254`, VERMILION, 6);
    }
    fill(ctx, ellipse(56, -240, 13, 8), withAlpha('#6DB45E', 0.85));
    fill(ctx, ellipse(-38, -164, 9, 12), withAlpha('#6DB45E', 0.6));
  },
  features: { eyes: eyes(-10, 42, -190, 14), mouth: [16, -152, 30] },
  dress: paintCoat,
  tool: 'broom',
};

/** It carries the drum that tells of rain. */
export const DRUMMER: Species = {
  ...IMP,
  back(ctx) {
    // The drums stand in an arc on the left, the middle one furthest out. Rim, skin and swirl are
    // placed from the same point, so another drum takes just one more entry.
    for (const [x, y] of [
      [-66, -196],
      [-84, -136],
      [-70, -78],
    ]) {
      paint(ctx, ellipse(x, y, 25), VERMILION);
      paint(ctx, ellipse(x, y, 18), '#FBE6BF', { contour: 1.5 });
      line(
        ctx,
        `M${x - 8} ${y}C${x - 8} ${y - 10} ${x + 8} ${y - 10} ${x + 8} ${y}C${x + 8} ${y + 6} ${x} ${y + 6} ${x} ${y}`,
        '#5A4A8E',
        2.4,
      );
    }
  },
  tool: 'club',
};
