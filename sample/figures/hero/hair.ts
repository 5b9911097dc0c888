/**
 * Hair behind the head, hair before it. `strand` is the line along which loose hair swings, from its root to its tip;
 * a tail swings only to the left of `skullEnds`.
 */
import { ellipse, fill, folds, line, paint, placed, roundedBox, VERMILION } from '../../art/kit/brush';
import { contourOf, lighten, mix, withAlpha } from '../../art/kit/colour';
import type { Ctx, Point } from '../rig/types';
import type { BackHair, Fringe } from './types';

/**
 * The plain back of the head, for styles that need no more than a base: it closes off the root of
 * `tail` and is all that `none` shows.
 */
const SKULL = 'M-38-268C-46-248-44-228-36-212L10-222L36-240L36-290L-30-296Z';

/**
 * Back hair and fringes share this signature. `skin` matters to the few that show a bare scalp;
 * the others leave it out.
 */
type HairPaint = (ctx: Ctx, colour: string, skin: string) => void;

/** Seeds on their stalks, from one angle to the other; 0 is to the right, 270 above. */
function seeds(ctx: Ctx, x: number, y: number, reach: number, from: number, to: number) {
  // `to` itself is left out. From 0 to 360 in steps of 11 makes 33 rays, the last at 352, so none
  // falls on the first.
  for (let turn = from, ray = 0; turn < to; turn += 11, ray++)
    placed(ctx, { x, y, turn }, () => {
      // Four lengths take turns to make the ball look ragged. With a reach of 64 they are about
      // 66.6, 49.9, 58.9 and 42.2; all lie beyond the stalk's start at half the reach, which a new
      // factor has to respect as well.
      const far = reach * [1.04, 0.78, 0.92, 0.66][ray % 4];
      line(ctx, `M${reach * 0.5} 0H${far}`, '#B89E6E', 1.3);
      line(ctx, `M${far} 0L${far + 5}-5M${far} 0H${far + 7}M${far} 0L${far + 5} 5`, '#FFFFFF', 2.2);
    });
}

/**
 * `strand` may be empty, as for `knot` or `bald`, where nothing hangs loose, so whoever reads it
 * can't count on a first point. Its points go from root to tip and have to follow the lock that
 * `paint` draws, or the swing won't match the picture.
 */
interface BackHairPaint {
  strand: Point[];
  skullEnds?: number;
  paint: HairPaint;
}

/** Hair down to the nape, under whatever is tied up. */
const NAPE =
  'M-8-308C-46-308-54-274-50-246C-50-230-50-220-46-208C-42-206-36-208-32-214L34-232C46-262 40-304-8-308Z';

export const BACK_HAIR: Record<BackHair, BackHairPaint> = {
  long: {
    strand: [
      [-18, -236],
      [-44, -190],
      [-72, -146],
      [-112, -104],
    ],
    paint(ctx: Ctx, colour: string) {
      // The outline ends in two locks, one at -106, -150 and a longer one at -126, -102; `strand`
      // runs down into the longer.
      paint(
        ctx,
        'M-6-308C-46-308-56-276-54-246C-54-206-70-172-106-150C-94-148-84-151-75-157C-82-132-98-112-126-102C-90-96-62-114-48-140C-50-122-58-106-70-94C-38-104-18-138-14-176L30-212L36-240C46-262 40-304-6-308Z',
        colour,
        {
          dark: 0.5,
          pattern() {
            folds(
              ctx,
              'M-44-256C-42-214-60-176-92-154M-34-240C-32-196-56-144-108-106M-24-226C-22-180-36-130-60-104',
              colour,
            );
            line(ctx, 'M-50-250C-50-212-64-180-88-158', withAlpha(lighten(colour, 0.5), 0.4), 2);
          },
        },
      );
    },
  },
  tail: {
    strand: [
      [-40, -300],
      [-88, -290],
      [-98, -238],
      [-122, -184],
    ],
    skullEnds: -48,
    paint(ctx: Ctx, colour: string) {
      paint(
        ctx,
        'M-10-304C-34-336-72-336-92-306C-108-280-104-248-124-218C-108-222-100-232-96-240C-96-218-108-196-126-180C-94-188-74-216-68-248C-66-272-54-288-30-290Z',
        colour,
        {
          dark: 0.5,
          pattern() {
            folds(
              ctx,
              'M-34-304C-66-308-80-284-84-256C-87-236-96-212-114-192M-30-296C-58-296-70-276-74-252',
              colour,
            );
            line(
              ctx,
              'M-32-314C-62-318-82-300-88-272C-91-254-98-238-108-228',
              withAlpha(lighten(colour, 0.5), 0.5),
              2,
            );
          },
        },
      );
      // Painted after the tail to cover its root. The skull stays to the right of -48, where
      // `skullEnds` lies, so it keeps still while the tail swings.
      paint(ctx, SKULL, colour, { dark: 0.5 });
    },
  },
  short: {
    strand: [
      [-20, -250],
      [-42, -226],
      [-60, -208],
    ],
    paint(ctx: Ctx, colour: string) {
      paint(
        ctx,
        'M-8-308C-46-308-54-274-50-246C-50-230-54-220-62-210C-50-210-40-212-32-218L34-232C46-262 40-304-8-308Z',
        colour,
        { dark: 0.5 },
      );
    },
  },
  bun: {
    strand: [
      [-24, -240],
      [-48, -212],
      [-78, -172],
    ],
    paint(ctx: Ctx, colour: string) {
      paint(
        ctx,
        'M-8-308C-46-308-54-274-50-246C-50-216-60-190-82-170C-62-168-42-184-34-206L34-232C46-262 40-304-8-308Z',
        colour,
        { dark: 0.5 },
      );
      // The bun goes on top of the loose hair, and the small one after it overlaps its lower left
      // side.
      paint(ctx, ellipse(-20, -322, 24, 20), colour, {
        pattern: () => folds(ctx, 'M-42-326C-32-312-10-308 2-318M-38-334C-26-320-8-320 2-328', colour, 1.8),
      });
      paint(ctx, ellipse(-46, -304, 14, 12), colour);
    },
  },
  twin: {
    strand: [
      [-52, -286],
      [-66, -236],
      [-68, -196],
      [-94, -158],
    ],
    skullEnds: -44,
    paint(ctx: Ctx, colour: string) {
      // Both knots come first, then the hanging tail, then the hair of the head, which covers the
      // inner ends of them all. Only the left knot has a tail, and `strand` follows that one.
      paint(ctx, ellipse(-38, -302, 20, 19), colour, {
        pattern: () => folds(ctx, 'M-52-308C-42-296-30-296-24-304', colour, 1.6),
      });
      paint(ctx, ellipse(42, -305, 16, 17), colour);
      paint(
        ctx,
        'M-48-292C-76-282-82-246-74-214C-70-194-78-172-96-156C-66-158-44-192-46-226C-48-250-42-270-38-284Z',
        colour,
        {
          dark: 0.5,
          pattern: () => folds(ctx, 'M-54-280C-68-256-62-226-62-206C-62-190-70-174-82-164', colour),
        },
      );
      paint(ctx, 'M-8-308C-44-308-50-274-46-246L-36-212L34-232C46-262 40-304-8-308Z', colour, { dark: 0.5 });
    },
  },
  /** A man's: tied up on the crown. */
  knot: {
    strand: [],
    paint(ctx, colour) {
      paint(ctx, ellipse(-8, -328, 17, 16), colour, {
        pattern: () => folds(ctx, 'M-22-334C-16-322-2-320 8-326M-18-340C-12-330 0-328 8-334', colour, 1.6),
      });
      paint(ctx, NAPE, colour, { dark: 0.5 });
      // The band goes on last and hides the join: the knot ends at -312, just above the top of the
      // head hair at -308.
      paint(ctx, roundedBox(-21, -317, 27, 8, 3), VERMILION, { contour: 1.3 });
    },
  },
  braid: {
    strand: [
      [-40, -228],
      [-60, -186],
      [-70, -142],
      [-84, -100],
    ],
    paint(ctx, colour) {
      // Counts down, so that the tip is painted first and each knot overlaps the one below it.
      // Knot 6 sits at about -76, -114 with a half width of 9.6, knot 0 at -44, -222 with 15. They
      // are 26 high but only 18 apart, so no gap opens between them.
      for (let knot = 6; knot >= 0; knot--) {
        const [x, y] = [-44 - knot * 5.4, -222 + knot * 18];
        paint(ctx, ellipse(x, y, 15 - knot * 0.9, 13), colour, {
          dark: 0.5,
          pattern: () =>
            folds(
              ctx,
              `M${x - 14} ${y - 8}L${x + 2} ${y + 8}M${x + 12} ${y - 10}L${x} ${y + 6}`,
              colour,
              1.6,
            ),
        });
      }
      // The loose end starts at -106 and the band, from -112 to -104, covers where it leaves the
      // braid. The nape comes after both and hides the topmost knot's root.
      paint(ctx, 'M-86-106C-92-94-94-84-92-74C-82-78-74-90-72-104Z', colour);
      paint(ctx, roundedBox(-88, -112, 18, 8, 3), VERMILION, { contour: 1.3 });
      paint(ctx, NAPE, colour, { dark: 0.5 });
    },
  },
  /** Two rings stand on the crown. */
  loops: {
    strand: [],
    paint(ctx, colour) {
      for (const [x, y] of [
        [-32, -326],
        [26, -330],
      ]) {
        // Three strokes on one ring: 14 wide in the contour colour, 10 in the hair's own, which
        // leaves a dark edge of 2 on either side, and a thin light one moved up and to the left.
        // Nothing is filled, so the middle stays open.
        line(ctx, ellipse(x, y, 15, 19), contourOf(colour), 14);
        line(ctx, ellipse(x, y, 15, 19), colour, 10);
        line(ctx, ellipse(x - 1.5, y - 1.5, 15, 19), withAlpha(lighten(colour, 0.5), 0.7), 2);
      }
      paint(ctx, NAPE, colour, { dark: 0.5 });
    },
  },
  /** Wound up like a snail's house. */
  spiral: {
    strand: [],
    paint(ctx, colour) {
      // From the smallest coil at the top to the widest at the bottom: each is painted over the
      // foot of the one above, and the nape over the last.
      for (const [x, y, width, height] of [
        [-13, -352, 9, 7],
        [-12, -343, 17, 9],
        [-11, -331, 25, 11],
        [-9, -317, 33, 14],
      ])
        paint(ctx, ellipse(x, y, width, height), colour, {
          // The groove is worked out from the size of the coil, so it runs from edge to edge of
          // each, ending 4 higher on the right.
          pattern: () =>
            folds(
              ctx,
              `M${x - width} ${y}C${x - width / 2} ${y + height} ${x + width / 2} ${y + height / 2} ${x + width} ${y - 4}`,
              colour,
              2,
            ),
        });
      paint(ctx, NAPE, colour, { dark: 0.5 });
    },
  },
  mane: {
    strand: [
      [-30, -260],
      [-62, -220],
      [-86, -176],
    ],
    paint(ctx, colour) {
      // One outline holds both the head and the jagged locks, so this style does without `NAPE`.
      paint(
        ctx,
        'M-6-318C-36-344-64-334-78-310C-72-310-68-308-66-304C-88-298-98-274-96-252C-88-258-82-258-78-254C-96-234-100-206-90-182C-82-192-76-196-70-196C-72-180-68-166-56-156C-50-172-42-182-30-186L36-196L46-246C52-300 30-318-6-318Z',
        colour,
        {
          dark: 0.5,
          pattern: () =>
            folds(
              ctx,
              'M-30-308C-50-306-66-290-78-274M-40-286C-58-270-76-244-82-212M-42-252C-50-226-60-200-60-174',
              colour,
              2.2,
            ),
        },
      );
    },
  },
  /** A dandelion's: one breath, and it flies. */
  puff: {
    strand: [],
    paint(ctx, colour) {
      paint(ctx, ellipse(-1, -268, 66, 60), colour, { light: 0.5, dark: 0.15 });
      // The seeds go all the way round and over the ball. The longest stalks reach about 67 and
      // their tufts 7 more, which breaks up the smooth edge at 66.
      seeds(ctx, -1, -268, 64, 0, 360);
    },
  },
  bald: {
    strand: [],
    // The back of the head in the skin colour; the hair colour isn't used.
    paint: (ctx, _, skin) =>
      paint(ctx, 'M-8-290C-38-290-44-266-42-246C-41-228-38-214-30-208L34-226L40-260Z', skin, { dark: 0.2 }),
  },
  // Under a hood only the nape shows.
  none: {
    strand: [],
    paint(ctx: Ctx, colour: string) {
      paint(ctx, SKULL, colour, { dark: 0.5 });
    },
  },
};

/**
 * Stands apart from `BACK_HAIR`, so it can be painted on its own, over whatever hair is there.
 */
export function paintTopKnot(ctx: Ctx, colour: string) {
  paint(ctx, ellipse(-20, -320, 22, 17), colour, {
    pattern: () => folds(ctx, 'M-40-324C-30-312-12-310 0-318M-36-332C-26-320-10-320 0-328', colour, 1.6),
  });
}

/** A head without hair, or with a shadow of it; the forehead goes on without a line. */
const dome =
  (shadow = 0): HairPaint =>
  (ctx, colour, skin) => {
    // `top` and `edge` share the curve over the skull, but `top` goes on along the forehead. A
    // change to that curve has to be made in both.
    const top =
      'M-44-250C-50-288-26-309 4-309C34-309 49-290 45-258C38-272 22-276 2-276C-16-276-28-268-32-252C-36-256-41-255-44-250Z';
    const edge = 'M-45-250C-50-288-26-309 4-309C34-309 49-290 45-258';
    // The line comes first, and the fill, with no contour of its own, covers its inner half. So
    // the skull gets an outline and the forehead none.
    line(ctx, edge, contourOf(skin), 2.6);
    // A `shadow` of 0 leaves pure skin; 0.32 moves it about a third of the way to a greyed hair
    // colour.
    paint(ctx, top, mix(skin, mix(colour, '#6A6478', 0.4), shadow), {
      contour: 0,
      shade: 0,
      light: 0.3,
      dark: 0,
    });
    // The gloss weakens as the shadow grows: 0.4 on a bald head, 0.24 at 0.32. Above 0.8 the
    // strength would turn negative.
    fill(ctx, ellipse(-12, -294, 14, 6), withAlpha('#FFFFFF', 0.4 - shadow / 2));
  };

/** The band of light that runs round smooth hair. */
function shine(ctx: Ctx, colour: string) {
  // The band lies at a fixed place, so it suits outlines that keep to the usual line of the skull,
  // as most made by `fringe` roughly do.
  fill(
    ctx,
    'M-38-262C-34-284-18-298 6-299C18-299 28-296 36-290L33-285C26-289 20-290 14-290L10-284L6-290.500C0-290-6-288-11-286L-13-279L-17-283C-24-278-29-271-32-261Z',
    withAlpha(mix(lighten(colour, 0.55), '#FFE6B8', 0.25), 0.5),
  );
}

/**
 * Makes a painter from two paths, the outline and the strands on it. The colour arrives only when
 * it is called, so one entry serves every look.
 */
const fringe =
  (outline: string, strands: string): HairPaint =>
  (ctx, colour) =>
    paint(ctx, outline, colour, {
      pattern() {
        // The shine goes under the strands, so that their lines run across the light without a
        // break.
        shine(ctx, colour);
        folds(ctx, strands, colour, 1.5);
      },
    });

/**
 * The keys matter to the face as well: `BARE` there lists the fringes that leave the forehead
 * free, and any other throws the strong shadow. A new open fringe has to be entered in both
 * places.
 */
export const FRINGES: Record<Fringe, HairPaint> = {
  sweep: fringe(
    'M-42-222C-50-256-47-299-12-312C16-321 47-309 50-274C51-262 49-250 46-240C45-254 42-266 34-277C32-265 27-258 17-252C20-261 21-270 19-279C9-264-8-255-25-253C-28-243-28-234-28-224C-29-212-33-204-39-196C-43-206-41-212-42-222Z',
    'M14-304C18-294 20-284 20-276M8-305C2-284-14-266-32-256M-2-306C-22-294-36-272-36-244M22-303C32-294 38-282 40-268',
  ),
  parted: fringe(
    'M-43-216C-52-254-47-299-12-312C16-321 47-309 50-274C53-256 50-238 46-222C44-210 45-200 50-190C40-196 37-210 38-224C39-246 34-270 15-287C4-270-12-260-26-255C-29-240-27-226-29-212C-31-196-38-182-52-172C-50-186-46-198-43-216Z',
    'M14-306C15-298 15-292 15-288M10-305C0-284-18-268-34-260M2-307C-24-296-38-272-38-240M20-305C34-294 42-276 43-250',
  ),
  spikes: fringe(
    'M-46-226C-56-240-56-252-52-262C-60-262-68-266-74-274C-64-276-58-282-56-290C-64-294-70-302-72-314C-60-310-50-312-42-318C-44-326-42-336-36-346C-28-334-18-330-8-330C-4-338 4-344 16-346C14-336 18-330 24-326C32-330 42-330 52-324C46-320 46-314 48-308C56-304 60-296 62-284C54-288 52-284 52-276C52-262 50-250 47-240C45-254 41-265 34-275C32-264 27-257 19-251C21-262 20-270 17-278C10-266 1-257-8-252C-6-260-6-266-7-273C-15-262-23-255-31-251C-32-243-31-235-33-222C-40-220-44-222-46-226Z',
    'M-30-330C-34-310-34-290-42-272M-6-322C-12-306-20-290-34-276M6-324C2-302-2-288-6-274M20-318C21-304 20-290 18-280M36-314C42-300 42-288 42-274M-58-304C-46-300-40-294-36-286',
  ),
  bangs: fringe(
    'M-43-218C-52-254-47-299-12-312C16-321 47-309 50-274C52-256 49-238 45-218C41-228 41-242 40-253C32-249 24-249 17-251L13-257L9-250C2-248-5-249-11-251L-14-257L-18-251C-22-251-25-252-28-254C-30-240-28-228-30-216C-31-206-36-198-43-190C-46-200-42-208-43-218Z',
    'M-14-306C-26-292-32-274-32-258M-2-308C-10-292-14-274-14-260M10-308C12-292 13-274 13-260M24-305C34-292 38-274 40-258',
  ),
  swept: fringe(
    'M-44-250C-52-282-46-300-12-312C16-321 47-309 50-274C51-262 49-250 46-242C44-254 42-264 38-272C28-284 8-288-8-282C-20-276-27-266-30-251C-34-256-40-256-44-250Z',
    'M36-276C24-296 4-306-18-304M20-283C8-298-14-298-30-288M0-285C-14-290-30-282-38-264',
  ),
  receding: fringe(
    'M-44-250C-52-282-46-300-12-312C16-319 44-309 48-284C50-268 48-252 46-244C45-258 44-272 40-284C32-297 26-301 18-298C14-293 8-293 2-300C-12-299-25-284-30-251C-34-256-40-256-44-250Z',
    'M34-292C24-304 4-310-14-306M-4-299C-18-298-32-284-38-264',
  ),
  crop: fringe(
    'M-43-248C-49-286-30-308 4-309C34-309 49-290 47-248C44-262 42-270 37-277L28-275L20-281L12-276L2-282L-6-276L-16-279C-26-272-30-262-31-250C-36-255-40-254-43-248Z',
    'M-14-300L-10-284M4-304L6-286M22-300L20-286M-28-288L-24-274',
  ),
  block: fringe(
    'M-44-248L-53-304C-54-328-48-333-36-333L42-336C54-336 57-328 56-312L47-246C44-256 42-264 39-272H-24C-30-266-31-258-31-250C-35-255-40-254-44-248Z',
    'M-34-326L-28-280M-14-328L-12-278M8-328V-278M30-328L26-278',
  ),
  flame: fringe(
    'M-44-246C-62-262-66-292-56-316C-52-304-48-300-42-300C-50-324-38-350-18-366C-20-348-16-338-8-332C-4-354 10-374 30-382C24-364 28-348 36-338C42-344 48-352 52-362C62-338 62-310 54-286C52-270 50-256 46-244C44-256 42-266 37-276C26-285 4-288-10-281C-22-275-28-264-30-251C-34-255-40-254-44-246Z',
    'M-34-300C-32-290-30-282-34-270M-20-340C-26-320-18-304-14-288M4-350C-2-326 4-308 8-290M26-360C18-334 24-312 26-290M48-336C42-318 42-300 42-282',
  ),
  icicles: fringe(
    'M-43-214C-52-254-47-299-12-312C16-321 47-309 50-274C52-256 50-230 45-200C42-222 41-240 39-256L34-238L29-262L22-240L17-264L9-236L3-264L-6-234L-12-262L-20-236L-27-256C-30-236-30-212-38-182C-44-202-43-208-43-214Z',
    'M-14-306C-26-292-32-274-32-258M-2-308C-10-292-14-274-14-264M10-308C12-292 13-274 12-264M24-305C34-292 38-274 40-258',
  ),
  curls(ctx, colour) {
    // The order is the layering: the outer curls go from the left over the crown to the right,
    // then the four on the forehead are laid on top of them.
    for (const [x, y, radius] of [
      [-41, -250, 12],
      [-46, -270, 14],
      [-38, -292, 16],
      [-18, -307, 17],
      [6, -313, 17],
      [30, -306, 16],
      [46, -288, 14],
      [48, -266, 11],
      [36, -282, 12],
      [16, -290, 13],
      [-6, -288, 13],
      [-25, -274, 12],
    ])
      paint(ctx, ellipse(x, y, radius), colour, {
        // Part of the curl's line scales with `radius` and part is fixed, so small and large curls
        // don't look like copies of each other.
        pattern: () =>
          folds(
            ctx,
            `M${x - radius * 0.5} ${y}C${x - 4} ${y - radius * 0.7} ${x + radius * 0.6} ${y - 4} ${x + 2} ${y + 4}`,
            colour,
            1.6,
          ),
      });
  },
  /** Of a dandelion, thinner than air. */
  down(ctx, colour) {
    paint(
      ctx,
      'M-44-234C-62-290-30-326 4-326C42-326 68-290 48-236C46-254 42-264 34-268C24-262 16-270 8-264C0-270-10-262-18-266C-28-260-32-250-44-234Z',
      colour,
      { light: 0.5, dark: 0.1, contour: 1.3 },
    );
    // From 196 to 348 the rays keep to the upper half, so no seed hangs in the face: 14 of them,
    // the last at 339.
    seeds(ctx, 2, -262, 58, 196, 348);
  },
  /** A shaved boy keeps a forelock and a sprout. */
  tuft(ctx, colour, skin) {
    // `dome` returns a painter, which is called at once. The shaved scalp has to come first; then
    // the sprout, the band over its foot at -304, and last the forelock, which falls over the
    // forehead.
    dome(0.32)(ctx, colour, skin);
    paint(ctx, 'M-6-304C-20-326-12-342-22-356C0-352 16-330 8-304Z', colour);
    paint(ctx, roundedBox(-9, -312, 19, 8, 3), VERMILION, { contour: 1.3 });
    paint(
      ctx,
      'M2-302C-12-300-18-288-14-272C-6-280 4-280 10-266C14-276 22-278 32-274C32-290 20-304 2-302Z',
      colour,
    );
  },
  bald: dome(),
};
