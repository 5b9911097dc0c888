/** Four-legged species. Heads are painted around (68, -130), about 110 wide, and look to the right. */
import { ellipse, fill, folds, GOLD, line, paint, placed, TRIM, VERMILION } from '../../art/kit/brush';
import { darken, lighten, withAlpha } from '../../art/kit/colour';
import type { BeastColours, BeastPainter, BeastSpecies } from './beast';
import { eyesShown, type Features, mouthsShown } from './features';

/** Eyes and mouth in the colours of the beast. */
function featured(features: Omit<Features, 'skin' | 'iris'>, iris = '#FFC83A') {
  const of =
    (make: typeof eyesShown, name: string): BeastPainter =>
    (ctx, { coat }) =>
      make({ ...features, skin: coat, iris })[name](ctx);
  return {
    eyes: { open: of(eyesShown, 'open'), shut: of(eyesShown, 'shut'), hurt: of(eyesShown, 'hurt') },
    mouth: { rest: of(mouthsShown, 'rest'), bite: of(mouthsShown, 'bite') },
  };
}

/** A thin tail with a tuft, painted upright from (0, 0). */
const tufted =
  (tuft: (colours: BeastColours) => string, size = 1): BeastPainter =>
  (ctx, colours) => {
    const way = 'M0 0C-20-40-26-80-14-120';
    line(ctx, way, darken(colours.coat, 0.45), 13);
    line(ctx, way, colours.coat, 9);
    placed(ctx, { x: -13, y: -122, stretchX: size }, () =>
      paint(ctx, 'M0 14C-24 6-30-22-12-52C-8-40 0-44 4-58C12-44 26-30 24-8C22 6 10 14 0 14Z', tuft(colours)),
    );
  };

const round = (near: string, far: string): BeastSpecies['ears'] => {
  const ear =
    (shape: string): BeastPainter =>
    (ctx, { coat }) =>
      paint(ctx, shape, coat);
  return { near: ear(near), far: ear(far) };
};

const SKULL =
  'M14-146C10-186 40-204 70-204C104-204 130-184 126-146C124-116 104-92 70-90C36-92 16-116 14-146Z';

export const LION: BeastSpecies = {
  behind(ctx, { socks }) {
    const [x, y] = [64, -146];
    for (const [count, radius, tone] of [
      [15, 80, 0],
      [13, 62, 0.2],
    ])
      for (let lock = 0; lock < count; lock++)
        placed(ctx, { x, y, turn: (lock * 360) / count }, () =>
          paint(
            ctx,
            `M${-radius * 0.3} ${-radius * 0.45}C${-radius * 0.3} ${-radius * 0.9} ${-radius * 0.05} ${-radius} ${radius * 0.1} ${-radius * 1.14}C${radius * 0.34} ${-radius * 0.95} ${radius * 0.3} ${-radius * 0.6} ${radius * 0.26} ${-radius * 0.45}Z`,
            lighten(socks, 0.12 + tone),
            {
              contour: 1.5,
            },
          ),
        );
  },
  head(ctx, { coat, fur }) {
    paint(ctx, SKULL, coat, { light: 0.3 });
    paint(ctx, 'M50-128C60-140 92-140 106-128C116-116 104-98 80-96C58-96 42-112 50-128Z', fur, {
      contour: 1.2,
    });
    fill(ctx, 'M68-136H94C92-126 84-122 81-122C76-122 70-128 68-136Z', '#5A2A34');
  },
  ...featured({
    eyes: [
      [46, -154, 12],
      [98, -154, 10.5],
    ],
    mouth: [81, -112, 36],
    teeth: 'fangs',
    brow: 'stern',
  }),
  ears: round(
    'M18-186C6-206 16-222 32-218C44-212 46-200 44-190Z',
    'M92-194C94-214 112-222 122-210C126-198 118-186 110-182Z',
  ),
  tail: tufted(({ socks }) => socks),
  tails: [-40],
};

/** Carved, with a ball of curls for a mane. */
export const STONE_LION: BeastSpecies = {
  ...LION,
  behind(ctx, { coat }) {
    for (let curl = 0; curl < 15; curl++) {
      const angle = (curl / 15) * Math.PI * 2;
      const [x, y] = [64 + Math.cos(angle) * 66, -148 + Math.sin(angle) * 66];
      paint(ctx, ellipse(x, y, 20), darken(coat, 0.06));
      line(
        ctx,
        `M${x - 8} ${y}C${x - 8} ${y - 10} ${x + 8} ${y - 10} ${x + 8} ${y}C${x + 8} ${y + 7} ${x - 1} ${y + 7} ${x - 1} ${y}`,
        darken(coat, 0.35),
        2,
      );
    }
  },
  back(ctx) {
    paint(ctx, 'M26-122C40-112 70-112 88-122L84-104C66-96 46-96 30-104Z', VERMILION);
    paint(ctx, ellipse(58, -96, 10), GOLD);
  },
};

export const DEER: BeastSpecies = {
  behind(ctx) {
    for (const branch of [
      'M44-196C20-236 22-266 0-292M24-240C8-244-6-240-18-250M20-262C32-274 34-290 30-304',
      'M96-198C116-236 112-266 134-292M114-240C130-242 142-238 154-248M116-262C104-274 102-290 106-304',
    ]) {
      line(ctx, branch, '#5A3428', 13);
      line(ctx, branch, '#C99A62', 9);
      line(ctx, branch, withAlpha('#FFE9B0', 0.6), 2);
    }
    for (const [x, y] of [
      [-18, -250],
      [30, -306],
      [106, -306],
      [154, -250],
      [0, -294],
    ])
      paint(ctx, ellipse(x, y, 9, 7), '#7CCB5E', { contour: 1.4 });
  },
  head(ctx, { coat, fur }) {
    paint(
      ctx,
      'M20-152C18-190 46-206 72-204C100-202 118-184 120-158C124-138 136-128 136-112C132-96 112-90 92-92C54-92 24-114 20-152Z',
      coat,
      { light: 0.35 },
    );
    paint(ctx, 'M84-112C100-126 124-126 136-114C132-98 112-92 96-93C84-94 78-102 84-112Z', fur, {
      contour: 0,
      lit: 0,
    });
    paint(ctx, ellipse(131, -118, 9, 7), '#4A2434', { contour: 1.3 });
    for (const [x, y] of [
      [56, -188],
      [72, -194],
      [88, -188],
    ])
      fill(ctx, ellipse(x, y, 4), withAlpha('#FFF6E0', 0.85));
  },
  ...featured({
    eyes: [
      [56, -152, 13],
      [102, -152, 11],
    ],
    mouth: [112, -100, 18],
    brow: 'calm',
  }),
  ears: round(
    'M22-178C-8-196-24-190-34-178C-20-164 2-160 20-162Z',
    'M112-186C134-202 152-198 162-188C152-174 132-166 116-168Z',
  ),
  tail: (ctx, { fur }) => paint(ctx, 'M0 8C-26-6-28-42-8-62C14-50 20-10 0 8Z', fur),
  tails: [-20],
  bib: '#FFF6E6',
};

export const CAMEL: BeastSpecies = {
  back(ctx, { coat, socks }) {
    for (const [x, size] of [
      [-40, 1],
      [16, 0.92],
    ])
      placed(ctx, { x, y: -112, stretchX: size }, () =>
        paint(ctx, 'M-34 10C-32-40-16-62 2-62C20-62 34-40 36 10Z', coat),
      );
    for (const x of [-38, 18]) fill(ctx, ellipse(x, -166, 14, 6), withAlpha(socks, 0.5));
  },
  behind(ctx, { coat }) {
    paint(ctx, 'M24-112C20-80 34-60 54-62C70-72 84-96 84-130L40-150Z', coat);
  },
  head(ctx, { coat, fur, socks }) {
    paint(
      ctx,
      'M22-160C24-192 50-204 76-200C96-196 108-184 122-172C140-162 150-148 146-134C138-118 112-114 88-116C52-116 24-130 22-160Z',
      coat,
      { light: 0.35 },
    );
    paint(ctx, 'M98-132C112-146 138-146 147-136C142-120 118-115 104-117C94-120 92-126 98-132Z', fur, {
      contour: 1.2,
    });
    fill(ctx, ellipse(136, -146, 4, 3), darken(socks, 0.4));
    paint(ctx, 'M34-194C36-216 56-222 70-214C84-222 96-212 94-198C74-206 52-204 34-194Z', socks);
  },
  ...featured({
    eyes: [
      [58, -164, 12],
      [100, -166, 10],
    ],
    mouth: [122, -124, 26],
    brow: 'none',
  }),
  ears: round(
    'M26-184C10-196 8-210 18-216C32-212 38-200 40-190Z',
    'M88-196C92-210 104-214 110-206C110-194 102-188 96-186Z',
  ),
  tail: tufted(({ socks }) => socks, 0.6),
  tails: [-150],
};

export const CROC: BeastSpecies = {
  back(ctx, { socks }) {
    for (let x = -76; x < 50; x += 19)
      paint(ctx, `M${x}-108L${x + 8}-138L${x + 20}-110Z`, lighten(socks, 0.2), { contour: 1.4 });
  },
  head(ctx, { coat, fur }) {
    paint(
      ctx,
      'M16-142C18-172 44-186 70-182C92-178 104-166 126-162C160-160 186-150 190-134C186-116 150-108 116-106C66-102 18-112 16-142Z',
      coat,
      { light: 0.3 },
    );
    paint(ctx, 'M30-120C70-110 140-112 188-130C180-112 144-102 104-101C64-100 34-108 30-120Z', fur, {
      contour: 1.3,
      lit: 0,
    });
    for (const [x, y] of [
      [46, -180],
      [84, -178],
    ])
      paint(ctx, ellipse(x, y, 18, 15), coat);
    for (let x = 70; x < 178; x += 18)
      paint(
        ctx,
        `M${x}-${121 + (x - 70) * 0.05}L${x + 5}-${108 + (x - 70) * 0.05}L${x + 11}-${121 + (x - 70) * 0.05}Z`,
        '#FFFBEA',
        { contour: 1, shade: 0 },
      );
    for (const x of [174, 182]) fill(ctx, ellipse(x, -148, 3, 2), darken(coat, 0.6));
  },
  ...featured({
    eyes: [
      [46, -182, 11],
      [85, -180, 9.5],
    ],
    brow: 'stern',
  }),
  tail(ctx, { coat, socks }) {
    paint(ctx, 'M-18 14C-40-30-46-90-16-160C-2-120 20-60 20 4C10 18-8 20-18 14Z', coat, {
      pattern: () => folds(ctx, 'M-28-20H20M-32-52H14M-28-86H4M-24-116H-6', socks, 3),
    });
  },
  tails: [-64],
};

const horned =
  (shapes: string[], colour: string): BeastPainter =>
  (ctx) => {
    for (const horn of shapes) paint(ctx, horn, colour, { dark: 0.5 });
  };

export const BULL: BeastSpecies = {
  behind: horned(
    [
      'M28-184C-6-188-26-206-24-236C-8-218 16-214 42-206Z',
      'M108-190C140-192 160-208 160-238C144-220 122-216 98-208Z',
    ],
    '#F6E4B8',
  ),
  head(ctx, { coat, fur, socks }) {
    paint(
      ctx,
      'M20-154C18-190 44-206 70-206C98-206 124-190 120-154C118-134 122-122 116-108C106-92 34-92 28-108C20-122 24-134 20-154Z',
      coat,
      { light: 0.25, dark: 0.45 },
    );
    paint(ctx, 'M32-116C42-132 104-132 116-116C116-98 96-92 74-92C50-92 32-98 32-116Z', fur, {
      contour: 1.4,
    });
    for (const x of [56, 94]) fill(ctx, ellipse(x, -114, 6, 5), darken(socks, 0.4));
    line(ctx, 'M64-106C64-88 88-88 88-106', '#8A5420', 6);
    line(ctx, 'M64-106C64-88 88-88 88-106', GOLD, 3.4);
    paint(ctx, 'M44-200C50-222 64-214 70-228C78-214 92-222 98-200C84-190 56-190 44-200Z', socks);
  },
  ...featured({
    eyes: [
      [48, -156, 12],
      [94, -156, 10.5],
    ],
    brow: 'stern',
  }),
  ears: round(
    'M22-176C-4-172-18-160-20-150C-2-146 14-150 24-160Z',
    'M116-178C140-174 154-162 156-152C138-148 124-154 114-162Z',
  ),
  // Its tail burns, and it can't find water.
  tail(ctx, colours) {
    tufted(({ coat }) => coat)(ctx, colours);
    placed(ctx, { x: -12, y: -140 }, () => {
      paint(
        ctx,
        'M0 30C-30 20-36-10-20-36C-16-24-8-26-8-40C-4-52 0-58 2-72C20-50 40-24 32 6C28 22 14 32 0 30Z',
        '#F0602A',
        { light: 0.35, dark: 0.2 },
      );
      fill(ctx, 'M2 20C-14 14-16-8-6-22C2-12 8-16 10-28C22-8 22 14 2 20Z', '#FFD66B');
    });
  },
  tails: [-30],
};

export const RHINO: BeastSpecies = {
  back(ctx, { coat }) {
    paint(
      ctx,
      'M-76-92C-76-128-40-138 0-132C30-136 56-134 62-112C40-100 20-104 0-100C-30-96-60-84-76-92Z',
      lighten(coat, 0.12),
    );
    line(ctx, 'M-30-130C-38-116-38-106-34-96M20-132C14-118 14-110 18-102', TRIM, 3.6);
  },
  head(ctx, { coat, fur, socks }) {
    paint(
      ctx,
      'M16-150C18-186 48-202 74-198C98-194 112-180 128-164C148-150 154-128 142-112C124-94 84-92 60-96C30-100 14-122 16-150Z',
      coat,
      { light: 0.3 },
    );
    paint(ctx, 'M118-168C122-200 138-224 162-238C160-206 158-176 144-152Z', '#F6EAD0', { dark: 0.45 });
    paint(ctx, 'M92-186C92-204 100-216 112-224C114-206 112-190 106-180Z', '#F6EAD0', { dark: 0.45 });
    folds(ctx, 'M30-178C22-160 22-130 34-112M96-104C112-108 128-114 138-124', socks, 2.6);
    fill(ctx, ellipse(138, -134, 5, 4), darken(coat, 0.55));
    fill(ctx, ellipse(66, -112, 14, 7), withAlpha(fur, 0.5));
  },
  ...featured({
    eyes: [
      [56, -152, 9.5],
      [98, -154, 8.5],
    ],
    mouth: [112, -108, 34],
    brow: 'none',
  }),
  ears: round(
    'M24-184C10-204 14-222 26-224C40-214 44-200 42-192Z',
    'M76-196C76-214 86-224 96-220C100-208 94-196 88-192Z',
  ),
  tail: tufted(({ socks }) => socks, 0.55),
  tails: [-140],
};

/** The beast of the new year: all that is loud and red, and terribly tired. */
export const NIAN: BeastSpecies = {
  ...LION,
  behind(ctx, colours) {
    const flame = (turn: number, radius: number, colour: string) =>
      placed(ctx, { x: 64, y: -148, turn }, () =>
        paint(
          ctx,
          `M-20-30C-26-${radius * 0.7} 0-${radius * 0.8}-8-${radius * 1.2}C18-${radius} 26-${radius * 0.6} 20-30Z`,
          colour,
          { contour: 1.5 },
        ),
      );
    for (let lock = 0; lock < 13; lock++) flame(lock * 27.7, 84, lock % 2 ? '#F2B441' : '#4FAE9A');
    horned(
      [
        'M34-200C20-240 30-270 56-290C52-262 58-230 60-206Z',
        'M92-202C96-236 116-260 142-270C128-244 120-220 112-198Z',
      ],
      '#F6E4B8',
    )(ctx, colours);
  },
  head(ctx, colours) {
    LION.head(ctx, colours);
    paint(ctx, ellipse(70, -190, 11), '#7FF0D0', { contour: 1.6 });
    line(ctx, 'M22-138C32-128 36-122 34-112M118-138C112-128 110-122 114-112', GOLD, 3.4);
  },
  tail: tufted(() => '#F2B441', 1.3),
  tails: [-66, -34, -2],
};

/** It fell from the sky and still glows. */
export const METEOR: BeastSpecies = {
  ...LION,
  behind(ctx) {
    const flame = (radius: number, colour: string) => {
      for (let lock = 0; lock < 12; lock++)
        placed(ctx, { x: 62, y: -148, turn: lock * 30 - 20 }, () =>
          paint(
            ctx,
            `M-22-20C-34-${radius * 0.6}-12-${radius * 0.8}-30-${radius * 1.2}C4-${radius * 1.05} 24-${radius * 0.6} 20-20Z`,
            colour,
            { contour: 0.8, light: 0.3, dark: 0.15 },
          ),
        );
    };
    flame(84, '#F0602A');
    flame(60, '#FFC24A');
  },
  back(ctx) {
    for (const [x, size] of [
      [-58, 30],
      [-26, 38],
      [10, 32],
    ])
      placed(ctx, { x, y: -110 }, () =>
        paint(
          ctx,
          `M${-size * 0.5} 8C${-size}-${size * 0.6}-${size * 0.2}-${size}-${size * 0.4}-${size * 1.7}C${size * 0.4}-${size * 1.2} ${size * 0.8}-${size * 0.5} ${size * 0.5} 8Z`,
          '#F0602A',
          { dark: 0.2 },
        ),
      );
  },
  tail(ctx) {
    paint(
      ctx,
      'M-14 6C-44-30-30-70-52-112C-20-104-16-130-20-170C14-140 40-90 26-40C20-10 6 14-14 6Z',
      '#F0602A',
      { light: 0.3, dark: 0.2 },
    );
    fill(ctx, 'M-6-4C-24-34-12-62-22-92C4-80 4-100 4-124C24-92 26-50 14-20C10-4 0 4-6-4Z', '#FFC24A');
  },
  tails: [-50],
};
