/** Four-legged species. Heads are painted around (68, -130), about 110 wide, and look to the right. */
import {
  ellipse,
  fill,
  folds,
  GOLD,
  line,
  type Placing,
  paint,
  placed,
  STEEL,
  TRIM,
  VERMILION,
} from '../../art/kit/brush';
import { darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import type { Ctx } from '../rig/types';
import type { BeastColours, BeastPainter, BeastSpecies } from './beast';
import { eyesShown, type Features, mouthsShown } from './features';

/** Eyes and mouth in the colours of the beast. */
function featured(features: Omit<Features, 'skin' | 'iris'>, iris = '#FFB42E') {
  // The features are built afresh on each call, because the skin is the coat handed over at
  // painting time and isn't known when the species is defined. Names are looked up as plain
  // strings, so 'open', 'bite' and the rest have to match the keys that eyesShown and mouthsShown
  // return.
  const of =
    (make: typeof eyesShown, name: string): BeastPainter =>
    (ctx, { coat }) =>
      make({ ...features, skin: coat, iris })[name](ctx);
  // CROC and BULL pass no mouth, yet they still get rest and bite painters here; what those draw
  // is left to mouthsShown.
  return {
    eyes: { open: of(eyesShown, 'open'), shut: of(eyesShown, 'shut'), hurt: of(eyesShown, 'hurt') },
    mouth: { rest: of(mouthsShown, 'rest'), bite: of(mouthsShown, 'bite') },
  };
}

/**
 * The parts that have to shift together when a head is raised. Whatever sits on the head, such as
 * antlers in behind, belongs here; back, markings and tail stay with the body.
 */
type Head = Pick<BeastSpecies, 'head' | 'eyes' | 'mouth' | 'ears' | 'behind'>;

/** A head that a longer neck carries higher; the neck itself stays where it grows. */
function carried(place: Placing, { head, eyes, mouth, ears, behind }: Head, neck: BeastPainter): Head {
  // Wraps a painter so that it runs inside the shared placing. Head, eyes, mouth and ears get the
  // same one, so they keep their positions relative to each other and can be written as if there
  // were no long neck.
  const moved =
    (draw: BeastPainter): BeastPainter =>
    (ctx, colours) =>
      placed(ctx, place, () => draw(ctx, colours));
  // Rebuilds a table under the same keys, so a caller that asks for 'shut' or 'bite' still finds
  // it after the move.
  const all = (pictures: Record<string, BeastPainter>) =>
    Object.fromEntries(Object.entries(pictures).map(([name, draw]) => [name, moved(draw)]));
  return {
    head: moved(head),
    eyes: all(eyes),
    mouth: all(mouth),
    ears: ears && { near: moved(ears.near), far: moved(ears.far) },
    // Antlers first, in the raised frame, then the neck over them in the frame of the body. The
    // neck is painted even if the head has nothing behind it, so the result always has a behind.
    behind(ctx, colours) {
      if (behind) moved(behind)(ctx, colours);
      neck(ctx, colours);
    },
  };
}

/** A thin tail with a brush of hair, painted upright from (0, 0). */
const tufted =
  (tuft: (colours: BeastColours) => string, size = 1): BeastPainter =>
  (ctx, colours) => {
    // Stroked twice: 13 wide in a dark tone, then 9 wide in the coat, which leaves an edge of 2
    // along both sides. The path ends at (-14, -120), and the brush below is placed at (-13, -122)
    // to cover that end.
    const way = 'M0 0C-20-40-26-80-14-120';
    line(ctx, way, darken(colours.coat, 0.45), 13);
    line(ctx, way, colours.coat, 9);
    // The size scales the brush alone; the stalk keeps its length and width. RHINO passes 0.55 and
    // NIAN 1.1 for the same drawing.
    placed(ctx, { x: -13, y: -122, stretchX: size }, () => {
      const colour = tuft(colours);
      paint(
        ctx,
        'M-8 14C-26 2-32-22-18-48C-18-38-12-32-5-32C-12-56 0-78 26-94C16-74 20-62 21-48C27-52 30-57 33-64C38-34 26 0 8 14C2 18-4 18-8 14Z',
        colour,
        { light: 0.3 },
      );
      folds(ctx, 'M-2 8C-14-4-16-16-14-26M4 8C0-14 2-34 8-60M10 6C18-8 22-20 24-36', colour, 2.2);
    });
  };

const round = (near: string, far: string): BeastSpecies['ears'] => {
  const ear =
    (shape: string): BeastPainter =>
    (ctx, { coat }) =>
      paint(ctx, shape, coat, {
        // The inner ear is measured from the box that paint hands over, so one rule fits the near
        // and the far shape. In a box 40 wide and 50 high it is centred 20.8 across and 28 down,
        // with radii of 10.4 and 15.
        pattern: (_, { left, top, width, height }) =>
          fill(
            ctx,
            ellipse(left + width * 0.52, top + height * 0.56, width * 0.26, height * 0.3),
            mix(darken(coat, 0.3), '#8A3A40', 0.4),
          ),
      });
  return { near: ear(near), far: ear(far) };
};

/**
 * Centre shared by the locks of paintMane and the curls of STONE_LION, so moving it moves both
 * manes. METEOR has a centre of its own at (62, -148).
 */
const MANE = { x: 70, y: -150 };

/** Long locks that fall from the crown to both sides, the hindmost first. */
export function paintMane(ctx: Ctx, colours: string[]) {
  // Later colours lie over earlier ones and are shorter, so the first shows at the outer edge. The
  // list may hold up to six: the sixth ring still has a count of 1, while a seventh would divide
  // by 0 below. An empty list paints nothing.
  colours.forEach((colour, ring) => {
    // Counts steps, not locks: the loop includes 0, so the first ring has seven locks on a side,
    // the second six and the third five.
    const count = 6 - ring;
    // From the chin upwards, so that upper locks lie on lower ones.
    for (let lock = count; lock >= 0; lock--)
      for (const side of [1, -1]) {
        // Degrees from the crown, with half a step added per ring so that the locks of one ring
        // fall between those of the ring behind. They run from 4 to 154 in the first ring, from 19
        // to 169 in the second and from 41.5 to 191.5 in the third.
        const turn = 4 + ((lock + ring * 0.5) / count) * 150;
        // The sine peaks where turn / 1.4 is 90, at a turn of 126, and makes locks there 28 per
        // cent longer: 112.6 instead of 88 in the first ring. The fourth power keeps that growth
        // near the jaw; at a turn of 29 it adds less than half a per cent. The length must stay
        // above 0, since the path below writes its minus signs as text.
        const long = (88 - ring * 15) * (1 + 0.28 * Math.sin((turn * Math.PI) / 180 / 1.4) ** 4);
        // A side of -1 mirrors the lock as well as its turn, so both halves match. stretchY is
        // spelled out as 1 to keep the mirroring sideways.
        placed(ctx, { ...MANE, turn: side * turn, stretchX: side, stretchY: 1 }, () =>
          paint(
            ctx,
            `M-28-20C-46-${long * 0.62}-24-${long * 1.08} 42-${long * 1.14}C24-${long * 0.92} 40-${long * 0.56} 30-20Z`,
            colour,
            {
              contour: 1.2,
              light: 0.22,
              dark: 0.2,
              shade: 0.6,
              // The strands are measured by the same length as the lock and end at 0.98 and 0.94
              // of it, short of the tip at 1.14.
              pattern: () =>
                folds(
                  ctx,
                  `M-14-30C-24-${long * 0.6}-12-${long * 0.84} 14-${long * 0.98}M8-30C4-${long * 0.5} 2-${long * 0.76} 18-${long * 0.94}`,
                  colour,
                  2,
                ),
            },
          ),
        );
      }
  });
}

/** The mask of all great cats: a broad nose, cheeks that end in fur, a pale muzzle. */
const CHEEKS =
  'M16-158C16-188 42-208 72-208C104-208 126-190 126-160C132-152 140-146 150-142C142-138 138-136 138-130C132-128 130-126 130-120C122-120 120-118 118-112C106-98 94-92 80-91C62-92 48-98 36-112C32-118 28-120 18-120C18-126 14-130 4-132C10-136 10-148 16-158Z';

/**
 * STONE_LION, NIAN and METEOR spread this object and then replace single parts, so the eyes, mouth
 * and ears given here serve four beasts. A change to the face has to suit what the others paint
 * around it.
 */
export const LION: BeastSpecies = {
  // paintMane puts the last colour in front, so this order makes the mane brighten towards the
  // face.
  behind: (ctx, { socks }) => paintMane(ctx, [darken(socks, 0.18), socks, lighten(socks, 0.2)]),
  head(ctx, { coat, fur }) {
    paint(ctx, CHEEKS, coat, {
      light: 0.3,
      // The blaze and the cheek patches run beyond the outline of the mask, to x 0 and 160 where
      // it ends at 4 and 150. They belong in its pattern for that reason, and not after it as free
      // fills.
      pattern() {
        fill(
          ctx,
          'M56-216C66-186 62-158 64-136H100C100-158 98-186 104-216Z',
          withAlpha(lighten(coat, 0.45), 0.6),
        );
        fill(
          ctx,
          'M0-136C24-136 40-132 50-126L34-90H0ZM152-146C136-140 120-132 114-126L128-90H160Z',
          withAlpha(fur, 0.8),
        );
        folds(ctx, 'M58-196C62-190 64-184 64-176M104-196C100-190 98-184 98-176', coat, 2.6);
      },
    });
    paint(
      ctx,
      'M46-120C50-136 66-138 82-132C98-138 112-134 116-120C116-106 104-98 94-100C90-92 74-92 70-100C58-98 46-106 46-120Z',
      fur,
      { contour: 1.2, light: 0.4 },
    );
    // The nose reaches from -141 down to -123 and overlaps the upper edge of the muzzle, so it has
    // to come after it.
    paint(ctx, 'M66-141C76-146 90-146 98-141C98-130 90-125 82-123C74-125 66-130 66-141Z', '#5A2434', {
      contour: 1.2,
    });
    // Roots of the whiskers, mirrored about x 81: 58 pairs with 104, and 62 with 100.
    for (const [x, y] of [
      [58, -116],
      [62, -109],
      [104, -116],
      [100, -109],
    ])
      fill(ctx, ellipse(x, y, 1.8), darken(coat, 0.5));
  },
  ...featured({
    eyes: [
      [44, -156, 16],
      [108, -156, 14],
    ],
    mouth: [82, -111, 34],
    teeth: 'fangs',
    brow: 'stern',
  }),
  ears: round(
    'M16-182C2-206 10-228 30-226C46-220 52-204 48-190Z',
    'M96-194C98-218 116-230 130-218C136-204 126-188 114-182Z',
  ),
  tail: tufted(({ socks }) => socks),
  tails: [-40],
};

const curl = (ctx: Ctx, x: number, y: number, size: number, colour: string) => {
  paint(ctx, ellipse(x, y, size), colour, { light: 0.4 });
  // The spiral is drawn for a disc with a radius of 20 and scaled to the wanted one: a size of 11
  // gives a factor of 0.55.
  placed(ctx, { x, y, stretchX: size / 20 }, () =>
    line(ctx, 'M-11 5C-14-12 12-14 11 2C10 11-5 11-5 2C-5-3 3-4 4 1', darken(colour, 0.4), 2.6),
  );
};

/** Carved, with a mane of curls. */
export const STONE_LION: BeastSpecies = {
  ...LION,
  behind(ctx, { coat }) {
    // The wide ring comes first so that the narrow one lies on it. The sign of the tone picks the
    // direction: -0.14 darkens the outer curls by 0.14, and 0.06 lightens the inner ones.
    for (const [count, radius, size, tone] of [
      [15, 80, 21, -0.14],
      [13, 60, 19, 0.06],
    ])
      for (let index = 0; index < count; index++) {
        // Fifteen curls stand 24 degrees apart, which is about 33 between centres on a radius of
        // 80. That is less than their width of 42, so they overlap; fewer or smaller curls would
        // open gaps in the ring.
        const angle = (index / count) * Math.PI * 2;
        const [x, y] = [MANE.x - 2 + Math.cos(angle) * radius, MANE.y + 2 + Math.sin(angle) * radius * 0.94];
        curl(ctx, x, y, size, tone < 0 ? darken(coat, -tone) : lighten(coat, tone));
      }
  },
  head(ctx, colours) {
    // The lion's head goes first, because the three curls are laid on its brow. It gets the whole
    // set of colours, since it reads the fur as well as the coat.
    LION.head(ctx, colours);
    for (const [x, size] of [
      [50, 11],
      [74, 13],
      [98, 11],
    ])
      curl(ctx, x, -200, size, lighten(colours.coat, 0.16));
  },
  back(ctx) {
    paint(ctx, 'M20-122C40-108 70-108 92-122L88-100C66-90 46-90 26-100Z', VERMILION);
    paint(ctx, ellipse(60, -92, 11), GOLD);
  },
  // Replaces the tufted tail but keeps the tails of LION, which aren't set again here. Curls are
  // stacked from the root upwards, later ones over earlier ones.
  tail(ctx, { coat }) {
    for (const [x, y, size] of [
      [0, -10, 18],
      [-8, -40, 20],
      [-4, -72, 19],
      [8, -100, 16],
      [-20, -92, 13],
    ])
      curl(ctx, x, y, size, coat);
  },
};

/** A tine or a beam: thick at its root, pointed, bent by the middle point. */
const tine = ([x, y, bendX, bendY, toX, toY, width]: number[]) =>
  `M${x - width} ${y}Q${bendX - width * 0.7} ${bendY} ${toX} ${toY}Q${bendX + width * 0.7} ${bendY} ${x + width} ${y}Z`;

/**
 * Root, bend, tip and half the width at the root, in the order tine reads them. The third row
 * becomes M37.5 -194Q-11.95 -246 10 -318Q-0.05 -246 54.5 -194Z, a beam 17 wide at its root. Rows
 * are painted in turn, so a beam lies over the two tines listed before it.
 */
const ANTLERS = [
  [22, -236, -6, -236, -22, -262, 6],
  [12, -262, 24, -276, 24, -302, 5.5],
  [46, -194, -6, -246, 10, -318, 8.5],
  [38, -208, 56, -218, 58, -242, 5.5],
  [118, -236, 146, -236, 162, -262, 6],
  [128, -262, 116, -276, 116, -302, 5.5],
  [98, -194, 146, -246, 130, -318, 8.5],
  [104, -208, 88, -218, 86, -242, 5.5],
];

const antlers = (ctx: Ctx, colour: string) => {
  for (const one of ANTLERS) paint(ctx, tine(one), colour, { light: 0.45, dark: 0.4 });
};

function leafyAntlers(ctx: Ctx) {
  antlers(ctx, '#C99A62');
  // These points are written out beside the tines and don't follow ANTLERS, so the two lists have
  // to be changed together. A leaf grows upwards from (0, 0) before it is turned.
  for (const [x, y, turn] of [
    [-2, -244, -50],
    [20, -282, 30],
    [142, -244, 50],
    [122, -282, -30],
    [50, -222, 20],
  ])
    placed(ctx, { x, y, turn }, () =>
      paint(ctx, 'M0 4C-12-6-10-20 0-28C10-20 12-6 0 4Z', '#6DBB58', { contour: 1.3 }),
    );
}

/**
 * Drawn in the low position, before carried lifts it. It has no behind of its own; deerWith adds
 * one.
 */
const DEER_HEAD: Head = {
  head(ctx, { coat, fur }) {
    paint(
      ctx,
      'M26-168C26-194 48-208 74-206C100-206 116-190 118-168C122-150 138-140 142-124C144-106 128-98 110-99C94-100 84-112 70-120C44-126 26-144 26-168Z',
      coat,
      {
        light: 0.35,
        pattern() {
          fill(ctx, 'M82-120C96-128 130-134 150-124V-90H90Z', withAlpha(fur, 0.95));
          fill(
            ctx,
            'M84-210C78-180 92-150 118-134L130-142C112-160 108-184 108-210Z',
            withAlpha(lighten(coat, 0.5), 0.55),
          );
          fill(ctx, 'M20-150C40-140 60-132 80-118L40-110Z', withAlpha(fur, 0.6));
        },
      },
    );
    paint(ctx, 'M120-126C126-134 142-132 144-122C142-114 130-112 124-116Z', '#4A2434', { contour: 1.2 });
    fill(ctx, 'M75-200C82-190 82-182 75-172C68-182 68-190 75-200Z', withAlpha('#FFF6E0', 0.9));
  },
  ...featured({
    eyes: [
      [56, -158, 14],
      [109, -164, 10.5],
    ],
    mouth: [120, -106, 18],
    brow: 'none',
  }),
  ears: round(
    'M32-182C10-206-16-206-34-196C-26-174 2-160 28-164Z',
    'M112-188C130-210 152-210 166-200C160-180 138-168 118-170Z',
  ),
};

/**
 * Painted in the frame of the body, so its upper end has to meet the head where carried puts it. A
 * new placing in deerWith may need a new path here.
 */
const NECK = 'M14-106C6-134 14-168 38-186L96-166C84-146 88-112 82-84C66-62 28-70 14-106Z';

/**
 * DEER and QILIN share the head and the neck and differ in the antlers they pass. These go through
 * carried as behind, so they rise with the head and are painted before the neck.
 */
const deerWith = (behind: BeastPainter) =>
  carried({ x: 18, y: -24, stretchX: 0.86 }, { ...DEER_HEAD, behind }, (ctx, { coat, fur }) => {
    paint(ctx, NECK, coat, {
      pattern: () =>
        fill(ctx, 'M96-170C74-150 66-120 40-76L90-56Z', withAlpha(mix(fur, '#FFF9EE', 0.6), 0.95)),
    });
    paint(ctx, 'M38-96L46-64L54-82L62-56L70-80L80-68L84-104C70-88 52-88 38-96Z', mix(fur, '#FFF9EE', 0.7), {
      contour: 1.2,
    });
  });

export const DEER: BeastSpecies = {
  ...deerWith(leafyAntlers),
  markings(ctx) {
    for (const [x, y] of [
      [-54, -104],
      [-36, -114],
      [-16, -108],
      [-42, -92],
      [4, -112],
      [-22, -92],
    ])
      fill(ctx, ellipse(x, y, 4.4), withAlpha('#FFF6E0', 0.9));
  },
  tail: (ctx, { fur }) =>
    paint(ctx, 'M0 8C-28-4-34-34-22-66C-18-54-12-52-8-50C-4-62 4-68 12-72C12-46 22-12 0 8Z', fur),
  tails: [-34],
  hooves: true,
};

const CAMEL_HEAD: Head = {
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
      [58, -166, 13],
      [104, -170, 10.5],
    ],
    mouth: [122, -124, 26],
    brow: 'none',
  }),
  ears: round(
    'M26-184C10-196 8-210 18-216C32-212 38-200 40-190Z',
    'M88-196C92-210 104-214 110-206C110-194 102-188 96-186Z',
  ),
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
    // A hump has its crown at x 2 of its own drawing, so the crowns land at -40 + 2 = -38 and at
    // 16 + 2 * 0.92, about 18. These numbers have to follow when a hump is moved or resized.
    for (const x of [-38, 18]) fill(ctx, ellipse(x, -166, 14, 6), withAlpha(socks, 0.5));
  },
  ...carried({ x: 34, y: -34, stretchX: 0.84 }, CAMEL_HEAD, (ctx, { coat, socks }) => {
    paint(
      ctx,
      'M22-108C26-70 58-46 82-66C98-82 96-120 106-156L58-186C50-160 56-134 44-118C38-110 30-112 22-108Z',
      coat,
      { light: 0.3 },
    );
    // The shag that hangs from its throat
    paint(
      ctx,
      'M60-98C56-74 60-56 54-40C64-46 68-44 70-34C76-44 82-44 88-38C86-60 104-84 102-124C92-104 76-92 60-98Z',
      mix(socks, coat, 0.25),
      { contour: 1.4 },
    );
  }),
  tail: tufted(({ socks }) => socks, 0.6),
  tails: [-150],
};

export const CROC: BeastSpecies = {
  back(ctx, { socks }) {
    // Seven plates, starting at x -76 and ending with 38. They are 20 wide but 19 apart, so
    // neighbours lap by 1. The first is M-76-108L-68-138L-56-110Z.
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
    // Sockets for the eyes, with centres within 2 units of those given to featured below. Both
    // have to move together, and the sockets must follow the skull so that they rise over it.
    for (const [x, y] of [
      [46, -180],
      [84, -178],
    ])
      paint(ctx, ellipse(x, y, 18, 15), coat);
    // Six teeth, at x 70 to 160, with their points down: the first has its base at -121 and its
    // point at -108. The slope of 0.05 lifts the row towards the snout, so the last one has them
    // at -125.5 and -112.5.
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
      // The bands narrow with the tail: 48, 46, 32 and 18 wide from the root to the tip.
      pattern: () => folds(ctx, 'M-28-20H20M-32-52H14M-28-86H4M-24-116H-6', socks, 3),
    });
  },
  tails: [-64],
};

/**
 * Shape and colour are fixed when the species is defined, and the colours of the beast are
 * ignored, so horns look the same on any coat.
 */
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
    // The ring is stroked twice, 6 wide and then 3.4 in gold, which leaves a dark edge of 1.3 on
    // both sides. Its ends at x 64 and 88 lie between the nostrils at 56 and 94.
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
  hooves: true,
  // Its tail burns, and it can't find water.
  tail(ctx, colours) {
    tufted(({ coat }) => coat)(ctx, colours);
    // The fire starts 18 higher than the brush of the tail and is painted after it, so the hair
    // shows below the flames.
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
  markings(ctx, { coat }) {
    folds(ctx, 'M-26-128C-16-104-18-80-30-58M30-126C18-104 18-80 26-56', coat, 4);
    for (const [x, y] of [
      [-58, -104],
      [-44, -114],
      [-60, -86],
      [-42, -94],
      [2, -110],
      [-4, -92],
      [10, -78],
    ])
      fill(ctx, ellipse(x, y, 4, 3), withAlpha(lighten(coat, 0.4), 0.6));
  },
  head(ctx, { coat, fur, socks }) {
    paint(
      ctx,
      'M8-158C10-190 40-206 70-200C94-196 106-184 118-172C140-168 160-156 162-134C164-112 148-100 124-98C96-96 66-94 44-102C20-112 6-130 8-158Z',
      coat,
      {
        light: 0.3,
        pattern: () => fill(ctx, 'M60-90C84-118 130-124 170-134V-90Z', withAlpha(fur, 0.5)),
      },
    );
    // A plate of armour, riveted on long ago
    paint(ctx, 'M58-204C84-204 104-188 120-172L112-148C98-164 84-172 66-172Z', mix(socks, STEEL, 0.35), {
      // Repeats the outline of the plate as its border. The path is written twice, so both copies
      // have to be changed together.
      pattern: () => line(ctx, 'M58-204C84-204 104-188 120-172L112-148C98-164 84-172 66-172Z', TRIM, 5),
    });
    paint(
      ctx,
      'M118-166C114-206 130-244 170-268C158-232 166-196 156-150C146-160 130-166 118-166Z',
      '#F6EAD0',
      {
        dark: 0.45,
        pattern: () =>
          folds(ctx, 'M112-184C126-192 146-190 160-180M116-202C128-210 146-208 160-200', '#C8A878', 3),
      },
    );
    paint(ctx, 'M88-192C84-212 92-230 108-242C106-222 112-206 112-180Z', '#F6EAD0', { dark: 0.45 });
    folds(
      ctx,
      'M26-180C16-160 18-132 32-114M40-106C46-122 44-136 36-146M128-152C136-158 142-158 148-152',
      coat,
      3,
    );
    paint(ctx, ellipse(148, -132, 6, 5), darken(coat, 0.5), { contour: 0 });
  },
  ...featured({
    eyes: [
      [60, -150, 12],
      [112, -152, 9.5],
    ],
    mouth: [124, -110, 44],
    brow: 'stern',
  }),
  ears: round(
    'M18-184C-2-206 4-232 20-236C40-224 48-204 44-190Z',
    'M72-198C70-220 82-234 96-230C104-216 98-200 90-194Z',
  ),
  tail: tufted(({ socks }) => socks, 0.55),
  tails: [-140],
};

export const scales: BeastPainter = (ctx) => {
  for (let row = 0; row < 6; row++)
    for (let column = 0; column < 9; column++) {
      // Odd rows shift by 9, half the width of a scale, so their arcs hang between those above. x
      // runs from -84 to 60 in even rows and to 69 in odd ones; y runs from -126 to -71. The
      // opacity falls from 0.85 to 0.2 in the last row, so the scales fade towards the belly.
      const [x, y] = [-84 + column * 18 + (row % 2) * 9, -126 + row * 11];
      line(ctx, `M${x - 9} ${y}Q${x} ${y + 17} ${x + 9} ${y}`, withAlpha(TRIM, 0.85 - row * 0.13), 2.2);
    }
};

/** The beast of the new year: all that is loud and red, and terribly tired. */
export const NIAN: BeastSpecies = {
  ...LION,
  behind(ctx, colours) {
    // Fixed colours replace the shades of socks that LION uses. The horns come after the mane, so
    // its locks don't cover them.
    paintMane(ctx, ['#2F8C86', '#F2B441', '#5FC4A8']);
    horned(
      [
        'M34-196C10-236 16-278 52-306C44-270 58-236 66-206Z',
        'M90-204C92-242 116-276 154-288C134-256 128-226 116-196Z',
      ],
      '#F6E4B8',
    )(ctx, colours);
  },
  head(ctx, colours) {
    // The jewel and the gold lines lie on the lion's face, so that has to be painted first.
    LION.head(ctx, colours);
    paint(ctx, 'M74-214C86-200 88-188 74-174C60-188 62-200 74-214Z', '#7FF0D0', { contour: 1.6, light: 0.5 });
    line(ctx, 'M20-142C30-134 34-126 32-116M142-140C132-134 128-126 128-116', GOLD, 3.4);
  },
  markings: scales,
  tail: tufted(() => '#F2B441', 1.1),
  tails: [-66, -34, -2],
};

/** It fell from the sky and still glows. */
export const METEOR: BeastSpecies = {
  ...LION,
  behind(ctx) {
    // Twelve locks at steps of 30 degrees close the circle, starting at -20. They reach 1.2 times
    // the radius: 100.8 for 84 and 72 for 60.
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
    // The larger flame has to come first, or it would hide the yellow one; this way about 29 of
    // orange shows around it.
    flame(84, '#F0602A');
    flame(60, '#FFC24A');
  },
  back(ctx) {
    // The size sets width and height of a flame alike. With 30 the path starts at M-15 8 and rises
    // to a tip at (-12, -51), so the middle one, with 38, stands highest at about 65.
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

/** Antlers of gold, a mane, scales and the tail of an ox: it only comes where there is peace. */
export const QILIN: BeastSpecies = {
  ...deerWith((ctx) => antlers(ctx, GOLD)),
  tail: NIAN.tail,
  tails: [-58, -24],
  markings: scales,
  hooves: true,
  wisps: true,
  // From the crown down along the neck
  back(ctx, { socks }) {
    // These points are in the frame of the body, because carried doesn't move the back; they have
    // to be adjusted by hand if the head is placed anew. A size above 1.05 also picks the lighter
    // shade, so the three middle tufts stand out from the first and the last.
    for (const [x, y, turn, size] of [
      [66, -206, -30, 1],
      [44, -196, -52, 1.1],
      [34, -172, -66, 1.16],
      [26, -146, -82, 1.12],
      [24, -122, -100, 1],
    ])
      placed(ctx, { x, y, turn, stretchX: size }, () =>
        paint(ctx, 'M-18 6C-26-26-14-56 22-74C14-52 26-28 18 6Z', lighten(socks, size > 1.05 ? 0.15 : 0.03), {
          light: 0.35,
          pattern: () => folds(ctx, 'M-4 0C-8-24-2-44 10-58', socks, 2.4),
        }),
      );
  },
};
