/** A fox with a fan of tails, and two flames that it throws. */
import { ellipse, fill, folds, line, linear, paint, placed, VERMILION } from '../../art/kit/brush';
import { mix, withAlpha } from '../../art/kit/colour';
import type { Ctx } from '../rig/types';
import type { BeastColours, BeastPainter, BeastSpecies } from './beast';

const DARK = '#3A1220';
const PALE = '#FFFBF2';

/**
 * The tail is laid down in fur, and its coloured tip is a gradient in the pattern rather than a
 * second shape. The coat is opaque at y -184, has 0.8 of its strength halfway at -122 and is gone
 * at -60.
 */
function paintTail(ctx: Ctx, { fur, coat }: BeastColours) {
  paint(ctx, 'M-14 6C-40-34-54-96-32-150C-16-180 10-186 22-172C42-140 36-60 16 6C8 14-6 14-14 6Z', fur, {
    pattern() {
      ctx.fillStyle = linear(
        ctx,
        [0, -184, 0, -60],
        [
          [0, coat],
          [0.5, withAlpha(coat, 0.8)],
          [1, withAlpha(coat, 0)],
        ],
      );
      // The rectangle covers y -200 to -60, so its lower edge falls where the gradient has faded
      // to nothing; ending it higher would leave a hard line across the tail.
      ctx.fillRect(-60, -200, 130, 140);
      folds(ctx, 'M2-10C-16-50-24-100-8-150M12-20C16-70 14-120 8-150', fur);
    },
  });
}

/** The head was drawn for a sitting fox; here it is carried further ahead. */
const HEAD = { x: 38, y: 12, stretchX: 0.94 };
/**
 * Wraps a painter without drawing anything yet: the painter it returns applies HEAD whenever it
 * runs. Head, ears, eyes and mouths all pass through it, so a change to HEAD moves them together.
 */
const inHead =
  (draw: BeastPainter): BeastPainter =>
  (ctx, colours) =>
    placed(ctx, HEAD, () => draw(ctx, colours));

const EARS = {
  nearEar: [
    'M-22-178C-46-214-50-250-36-276C-10-262 8-234 14-196Z',
    'M-20-194C-34-220-38-242-32-258C-16-246-4-226 0-206Z',
  ],
  farEar: [
    'M42-200C48-238 66-264 90-276C100-250 94-214 74-178Z',
    'M54-206C58-228 70-246 84-258C88-240 82-218 70-196Z',
  ],
};

/**
 * Takes its pair in the order outside, inside. The inside is filled second, since the coat would
 * cover it otherwise.
 */
const ear = ([outside, inside]: string[]) =>
  inHead((ctx, { coat }) => {
    paint(ctx, outside, coat);
    fill(ctx, inside, '#FFE3CC');
  });

function paintHead(ctx: Ctx, { coat, fur }: BeastColours) {
  paint(
    ctx,
    'M-26-190C-8-212 58-214 78-190C86-176 88-164 104-152C98-148 96-146 98-138C92-138 88-136 88-126C76-124 62-112 50-100C42-92 24-92 16-100C4-112-10-122-26-124C-24-134-30-136-38-136C-36-146-40-148-50-150C-34-162-34-176-26-190Z',
    mix(fur, coat, 0.55),
    {
      light: 0.3,
      dark: 0.25,
      pattern() {
        fill(
          ctx,
          'M-60-146C-30-156-8-150 8-142C20-136 26-146 32-158C38-146 46-136 56-142C72-150 92-156 112-148L90-90H-20Z',
          PALE,
        );
        folds(ctx, 'M-10-198C0-190 8-188 14-180M64-198C56-190 50-188 46-180', coat, 2.2);
      },
    },
  );
  fill(ctx, 'M33-196C38-186 38-180 33-170C28-180 28-186 33-196Z', VERMILION);
  for (const x of [23, 43]) fill(ctx, ellipse(x, -184, 2.2, 3.6), VERMILION);
  fill(ctx, 'M26-123C29-126 39-126 42-123C41-117 37-114 34-113C31-114 27-117 26-123Z', DARK);
}

/**
 * Each pair is the eye's centre and its stretchX; a negative stretch mirrors the eye as well as
 * narrowing it. The outer corner drawn at -21 lands at 2 - 21 = -19 for one eye and at 60 + 18.06
 * = 78.06 for the other.
 */
const EYES = [
  [2, 1],
  [60, -0.86],
];
const EYES_SHOWN: Record<string, BeastPainter> = {
  open(ctx, { glow }) {
    for (const [x, width] of EYES)
      placed(ctx, { x, y: -154, stretchX: width, stretchY: 1 }, () => {
        fill(ctx, 'M-21-11C-12-13 6-8 17 5C8 11-8 10-14 3C-17-1-19-6-21-11Z', DARK);
        fill(ctx, 'M-14-6C-7-7 6-3 12 4C5 8-6 7-10 2Z', glow);
        fill(ctx, ellipse(0, 1, 2.6, 5.5), DARK);
        fill(ctx, ellipse(-2, -2, 1.7), '#fff');
        line(ctx, 'M-21-12L-29-19', VERMILION, 3.4);
      });
  },
  shut(ctx) {
    for (const [x, width] of EYES)
      placed(ctx, { x, y: -154, stretchX: width, stretchY: 1 }, () => {
        line(ctx, 'M-18-4C-10 5 6 8 16 4', DARK, 3.4);
        line(ctx, 'M-20-8L-28-14', VERMILION, 3.2);
      });
  },
  hurt(ctx) {
    for (const [x, width] of EYES)
      placed(ctx, { x, y: -154, stretchX: width, stretchY: 1 }, () =>
        line(ctx, 'M-14-10L8 0L-12 9', DARK, 3.6),
      );
  },
};
const MOUTHS_SHOWN: Record<string, BeastPainter> = {
  rest: (ctx) =>
    line(ctx, 'M34-113V-108M34-108C30-103 25-103 22-106M34-108C38-103 43-103 46-106', '#6A2430', 1.9),
  bite(ctx) {
    paint(ctx, 'M20-110C28-104 40-104 48-110C48-96 42-86 34-86C26-86 20-96 20-110Z', '#8A2434', {
      contour: 1.6,
      lit: 0,
    });
    fill(ctx, ellipse(34, -92, 6, 4), '#F08A80');
    // Two fangs hang from the upper lip, nine to each side of the mouth's middle at 34. For x 25
    // the path is M22-107L25-98L28-107Z.
    for (const x of [25, 43]) fill(ctx, `M${x - 3}-107L${x}-98L${x + 3}-107Z`, '#fff');
  },
};

const allInHead = (pictures: Record<string, BeastPainter>) =>
  Object.fromEntries(Object.entries(pictures).map(([name, draw]) => [name, inHead(draw)]));

/**
 * The head parts are already wrapped in HEAD here, so whoever draws them must not shift them
 * again. The tail is not wrapped; one drawing serves all five entries of tails, which lie 26
 * apart.
 */
export const FOX: BeastSpecies = {
  head: inHead(paintHead),
  eyes: allInHead(EYES_SHOWN),
  mouth: allInHead(MOUTHS_SHOWN),
  ears: { near: ear(EARS.nearEar), far: ear(EARS.farEar) },
  tail: paintTail,
  tails: [-104, -78, -52, -26, 0],
  wisps: true,
  bib: PALE,
};
