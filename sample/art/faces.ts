/** The faces of the chat: a paper lantern in eighteen moods, drawn in a square of `FACE_SIZE`. */
import { type Context, ellipse, fill, line, paint, placed, radial, roundedBox } from './kit/brush';
import { type Hex, lighten, withAlpha } from './kit/colour';

export const FACE_SIZE = 72;

const INK = '#4A1C22';
const [WARM, RED, PALE, ROSE] = ['#FFC23C', '#F2683C', '#9FD0EC', '#FFA58C'];

/** Draws around the middle of the lantern. */
type Feature = (ctx: Context) => void;

/**
 * Draws nothing yet: it returns a feature that strokes the shape once a face calls it with a
 * context.
 */
const stroke =
  (shape: string, width = 3, colour = INK): Feature =>
  (ctx) =>
    line(ctx, shape, colour, width);
/**
 * Shade 0 switches off the crisp shade of `paint`, while its gradient and lit edge remain.
 */
const patch =
  (shape: string, colour: Hex): Feature =>
  (ctx) =>
    paint(ctx, shape, colour, { contour: 1.3, shade: 0 });
/**
 * The height takes the absolute value because a stretch of -1 should mirror sideways only;
 * `placed` would otherwise copy the -1 to the height and turn the feature upside down.
 */
const at =
  (x: number, y: number, feature: Feature, stretchX = 1): Feature =>
  (ctx) =>
    placed(ctx, { x, y, stretchX, stretchY: Math.abs(stretchX) }, feature);

/** The left eye is the right one's mirror, unless it is another. */
const eyes =
  (right: Feature, left = right): Feature =>
  (ctx) => {
    at(12, -3, right)(ctx);
    // The -1 mirrors the eye, so every eye is described as the right one. With `eye.open` the
    // glints land at 11 and -11, both towards the nose.
    at(-12, -3, left, -1)(ctx);
  };

/**
 * Each eye is drawn around its own (0, 0); `eyes` moves it to its place.
 */
const eye = {
  open: ((ctx) => {
    fill(ctx, ellipse(0, 0, 3.6, 4.8), INK);
    fill(ctx, ellipse(-1, -1.8, 1.4), '#FFFBEE');
  }) as Feature,
  wide: ((ctx) => {
    // Three discs from large to small, so the order matters: the white one leaves a rim of 1.4 and
    // the last is the pupil.
    fill(ctx, ellipse(0, -1, 7.6), INK);
    fill(ctx, ellipse(0, -1, 6.2), '#FFFBEE');
    fill(ctx, ellipse(0, -1, 2.4), INK);
  }) as Feature,
  glad: stroke('M-5 2Q0 -6 5 2'),
  shut: stroke('M-5 0Q0 5 5 0'),
  flat: stroke('M-5 0H5'),
  tight: stroke('M5 -4L-4 0L5 4'),
  dizzy: stroke('M0 0Q3 -1 2 2Q-2 5 -4 0Q-3 -7 4 -5Q8 -2 6 3', 2),
  star: patch('M0 -8L2.4 -2.4L8 0L2.4 2.4L0 8L-2.4 2.4L-8 0L-2.4 -2.4Z', '#FFF6D0'),
  heart: patch('M0 7C-12 -1 -5 -10 0 -3C5 -10 12 -1 0 7Z', '#E8344C'),
  coin: ((ctx) => {
    paint(ctx, ellipse(0, 0, 7.5), '#E6952E', { contour: 1.4 });
    fill(ctx, roundedBox(-2.4, -2.4, 4.8, 4.8, 0.6), INK);
  }) as Feature,
};

/**
 * Unlike the eyes, mouths are not moved by `at`: their coordinates count from the middle of the
 * lantern, with y growing downwards.
 */
const mouth = {
  smile: stroke('M-7 8Q0 15 7 8'),
  laugh: ((ctx) => {
    fill(ctx, 'M-10 6H10Q9 19 0 19Q-9 19 -10 6Z', INK);
    fill(ctx, ellipse(0, 15.5, 5, 3), '#F2687A');
  }) as Feature,
  cat: stroke('M-8 8Q-4 14 0 8Q4 14 8 8', 2.6),
  flat: stroke('M-6 11H6'),
  sad: stroke('M-7 14Q0 6 7 14'),
  wavy: stroke('M-9 12Q-6 7 -3 12T3 12T9 12', 2.4),
  smirk: stroke('M-6 11Q3 14 9 6'),
  round: ((ctx) => fill(ctx, ellipse(0, 12, 4, 5), INK)) as Feature,
};

const cheeks: Feature = (ctx) => {
  // Half transparent, so the colour of the paper shows through the blush.
  for (const x of [-20, 20]) fill(ctx, ellipse(x, 7, 5.5, 3.4), withAlpha('#F0405A', 0.5));
};
const drop = patch('M0 -8Q7 2 4 5Q0 8 -4 5Q-7 2 0 -8Z', '#7FD4FF');
/**
 * Both brows are in one path, the second begun by its own `M`, so no mirroring is needed.
 */
const frown = stroke('M-19 -13L-6 -8M19 -13L6 -8');
const tears = stroke('M-13 2V19M13 2V19', 5, '#E4F6FF');
const glasses = patch('M-23 -9H23V-3Q21 5 12 5Q4 5 2 -4H-2Q-4 5 -12 5Q-21 5 -23 -3Z', '#3A2450');
const tongue = patch('M0 11H8Q9 20 4 20Q-1 20 0 11Z', '#F2687A');
/**
 * The last piece is only 0.5 long; the round ends of `line` make it the dot of the question mark.
 */
const asking = stroke('M21 -24Q22 -31 28 -30Q34 -27 27 -21V-18M27 -12V-11.5', 3.4, '#6FC6FF');
const snore = stroke('M20 -29H31L20 -18H31', 3.2, '#6FC6FF');
const hand = at(27, 12, (ctx) => paint(ctx, ellipse(0, 0, 6.5, 8), WARM));

/** In the order of their numbers: the paper's colour, and what is drawn on it. */
export const moods: [Hex, ...Feature[]][] = [
  [WARM, eyes(eye.open), mouth.smile, cheeks],
  [WARM, eyes(eye.glad), mouth.laugh, cheeks],
  [WARM, eyes(eye.glad), mouth.cat, cheeks],
  [WARM, eyes(eye.flat), mouth.flat, at(24, -15, drop)],
  [PALE, tears, eyes(eye.tight), mouth.sad],
  [PALE, eyes(eye.dizzy), mouth.wavy],
  [WARM, eyes(eye.star), mouth.laugh],
  [ROSE, eyes(eye.heart), mouth.smile],
  [WARM, eyes(eye.tight, eye.open), tongue, mouth.smile],
  [WARM, eyes(eye.flat, eye.open), mouth.wavy, asking],
  [WARM, eyes(eye.open), mouth.sad, at(-17, 8, drop, 0.7)],
  [PALE, eyes(eye.shut), mouth.round, snore],
  [RED, eyes(eye.open), frown, mouth.sad],
  [WARM, eyes(eye.wide), mouth.round],
  [WARM, eyes(eye.coin), mouth.laugh],
  [WARM, glasses, mouth.smirk],
  [ROSE, eyes(eye.shut), mouth.cat, cheeks],
  [WARM, eyes(eye.glad), mouth.smile, hand],
];

export function drawFace(ctx: Context, number: number) {
  // Numbers begin at 1, so 1 takes the first mood. A number outside the list finds no entry, and
  // taking it apart throws.
  const [paper, ...features] = moods[number - 1];
  // Moves the origin to (36, 36), the point from which all features count.
  placed(ctx, { x: FACE_SIZE / 2, y: FACE_SIZE / 2 }, () => {
    line(ctx, 'M-5 -29Q0 -38 5 -29', '#E6AE46', 2.2);
    paint(ctx, roundedBox(-11, 22, 22, 10, 3), '#D8402C');
    paint(ctx, roundedBox(-13, -31, 26, 10, 3), '#D8402C');
    // Painted after the loop and both collars, so that it covers their inner edges: the lower
    // collar begins at 22, the body ends at 26.
    paint(ctx, ellipse(0, 0, 31, 26), paper, {
      fill: radial(ctx, 0, 0, 32, [lighten(paper, 0.65), paper]),
      pattern: () => line(ctx, 'M-10 -26Q-36 0 -10 26M10 -26Q36 0 10 26', withAlpha(INK, 0.12), 1.4),
    });
    // Later features lie over earlier ones, so their order in `moods` counts: the tongue comes
    // before the smile, whose line then crosses it.
    for (const feature of features) feature(ctx);
  });
}
