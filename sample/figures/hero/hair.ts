/**
 * Hair behind the head, hair before it. `strand` is the line along which loose hair swings, from its root to its tip;
 * a tail swings only to the left of `skullEnds`.
 */
import { ellipse, fill, folds, line, paint } from '../../art/kit/brush';
import { lighten, mix, withAlpha } from '../../art/kit/colour';
import type { Ctx, Point } from '../rig/types';
import type { BackHair, Fringe } from './types';

const SKULL = 'M-38-268C-46-248-44-228-36-212L10-222L36-240L36-290L-30-296Z';

interface BackHairPaint {
  strand: Point[];
  skullEnds?: number;
  paint: (ctx: Ctx, colour: string) => void;
}

export const BACK_HAIR: Record<BackHair, BackHairPaint> = {
  long: {
    strand: [
      [-18, -236],
      [-44, -190],
      [-72, -146],
      [-112, -104],
    ],
    paint(ctx: Ctx, colour: string) {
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
  // Under a hood only the nape shows.
  none: {
    strand: [],
    paint(ctx: Ctx, colour: string) {
      paint(ctx, SKULL, colour, { dark: 0.5 });
    },
  },
};

export function paintTopKnot(ctx: Ctx, colour: string) {
  paint(ctx, ellipse(-20, -320, 22, 17), colour, {
    pattern: () => folds(ctx, 'M-40-324C-30-312-12-310 0-318M-36-332C-26-320-10-320 0-328', colour, 1.6),
  });
}

/** The band of light that runs round smooth hair. */
function shine(ctx: Ctx, colour: string) {
  fill(
    ctx,
    'M-38-262C-34-284-18-298 6-299C18-299 28-296 36-290L33-285C26-289 20-290 14-290L10-284L6-290.500C0-290-6-288-11-286L-13-279L-17-283C-24-278-29-271-32-261Z',
    withAlpha(mix(lighten(colour, 0.55), '#FFE6B8', 0.25), 0.5),
  );
}

const fringe = (outline: string, strands: string) => (ctx: Ctx, colour: string) =>
  paint(ctx, outline, colour, {
    pattern() {
      shine(ctx, colour);
      folds(ctx, strands, colour, 1.5);
    },
  });

export const FRINGES: Record<Fringe, (ctx: Ctx, colour: string) => void> = {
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
};
