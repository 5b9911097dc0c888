/** The head without its hair: skin, and on it the features, which change with the expression. */
import { ellipse, fill, line, linear, Path2D, paint, placed, radial } from '../../art/kit/brush';
import { darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import type { Ctx } from '../rig/types';
import type { Brows, Eyes, Jaw, Look, Nose } from './types';

/**
 * Eyes and mouths share this signature, so `lowered` can wrap a mouth painter and hand back
 * something that is called in just the same way.
 */
type FacePaint = (ctx: Ctx, look: Look) => void;

/** `jaw` runs from temple to temple; a longer one carries the mouth `lower`. */
const JAWS: Record<Jaw, { jaw: string; lower: number }> = {
  soft: {
    jaw: 'C-37-247-34-232-23-221C-13-212 0-205 10-204.500C19-205 32-216 38-230C42-241 42-252',
    lower: 0,
  },
  slim: { jaw: 'C-37-246-33-230-23-218C-13-207 1-199 11-198C19-199 30-212 36-227C41-240 42-252', lower: 3 },
  square: { jaw: 'C-37-247-37-230-31-216C-24-203-8-195 9-194C23-194 34-203 39-217C43-232 43-250', lower: 6 },
  round: { jaw: 'C-42-247-43-226-31-213C-18-202-4-199 10-199C26-199 41-211 45-227C48-241 46-253', lower: 2 },
  long: { jaw: 'C-35-252-36-240-29-228C-25-212-9-195 8-192C19-193 29-209 33-225C39-238 42-252', lower: 7 },
};
/**
 * A jaw string starts at the left temple and stops two control points into its last curve; the `
 * 42-264` that follows is the end point of that curve, at the right temple. A new jaw has to break
 * off at the same place, or the numbers after it are read as the wrong points.
 */
const faceOf = ({ jaw }: Look) =>
  `M-34-268${JAWS[jaw].jaw} 42-264C42-288 20-300 2-300C-20-300-34-288-34-268Z`;

/**
 * `x` is the middle of an eye and `width` a factor on its breadth: the eye at 27 is narrowed to
 * 0.78, so a half width of 9 becomes about 7 there. The sign of `x` also decides which way
 * `paintOpenEye` tilts.
 */
const EYES = [
    { x: -7, width: 1 },
    { x: 27, width: 0.78 },
  ],
  EYE_LINE = -241;

/** Lines that years draw around eyes, mouth and forehead. */
const WRINKLES =
  'M-12-275C0-279 16-279 27-275M-7-268C3-271 14-271 22-268M-16-229C-9-225-1-226 4-229M-26-243L-32-246M-26-239L-32-238M0-222C-4-217-5-213-3-208M26-222C29-217 29-214 28-209';

/**
 * Paints what stays the same in each expression, from the skin up to the forehead mark. Eyes,
 * brows, glasses and mouth are left to `EYES_SHOWN` and `MOUTHS_SHOWN`, whose painters need this
 * skin beneath them and so have to come after it.
 */
export function paintFace(ctx: Ctx, look: Look) {
  const { skin, old } = look;
  const face = faceOf(look);
  const manly = look.sex === 'male';
  paint(ctx, face, skin, { light: 0.3, dark: 0.06, shade: 0.35, shadeWidth: 0.7 });
  ctx.save();
  // The shadow and the stubble are drawn larger than the head, and the clip trims them to its
  // outline. It has to be lifted before the ear, which sticks out beyond that outline and would be
  // cut off.
  ctx.clip(new Path2D(face));
  // The hair throws a warm shadow on the forehead.
  ctx.fillStyle = linear(
    ctx,
    [0, -292, 0, -248],
    [
      [0, withAlpha('#A0483F', look.fringe === 'bald' ? 0 : BARE.includes(look.fringe) ? 0.2 : 0.62)],
      [1, withAlpha('#C06A50', 0)],
    ],
  );
  // The gradient has faded out at -248 and the rectangle ends at -240, so its lower edge doesn't
  // show. `bald` is itself listed in `BARE`, which is why it is tested first: it gets strength 0,
  // the other bare foreheads 0.2 and covered ones 0.62.
  ctx.fillRect(-50, -300, 110, 60);
  if (look.beard === 'stubble')
    fill(
      ctx,
      'M-40-236C-24-222-10-224 2-222C10-226 20-226 26-222C34-224 40-230 46-238V-180H-40Z',
      withAlpha(mix(look.hairColour, '#3A3048', 0.5), 0.22),
    );
  ctx.restore();
  paintEar(ctx, look);
  const blush = old || manly ? 0.34 : 0.55;
  const rosy = mix(skin, '#F0503C', 0.7);
  // Each cheek is x, radius and strength. The farther one is smaller and a little paler: with a
  // blush of 0.55 it gets 0.495.
  for (const [x, radius, strength] of [
    [-17, 11, blush],
    [32, 8, blush * 0.9],
  ]) {
    ctx.fillStyle = radial(ctx, x, -227, radius, [
      [0, withAlpha(rosy, strength)],
      [1, withAlpha(rosy, 0)],
    ]);
    // The square just encloses the circle of the gradient: for -17 and radius 11 it starts at -28,
    // -238 and is 22 wide. The colour has faded to nothing at the radius, so the corners stay
    // bare.
    ctx.fillRect(x - radius, -227 - radius, 2 * radius, 2 * radius);
  }
  const crease = withAlpha(darken(skin, 0.45), 0.6);
  if (old) line(ctx, WRINKLES, crease, 1.5);
  if (look.freckles)
    for (const [x, y] of [
      [-19, -229],
      [-13, -226],
      [-8, -230],
      [25, -229],
      [31, -227],
    ])
      fill(ctx, ellipse(x, y, 1.5), withAlpha('#A8502E', 0.75));
  // The nose goes down half as far as the mouth, to keep its place between eyes and mouth: a
  // `long` jaw lowers the mouth by 7 and the nose by 3.5.
  placed(ctx, { y: JAWS[look.jaw].lower * 0.5 }, () => NOSES[look.nose](ctx, skin));
  if (look.mark) paintForeheadMark(ctx, look.mark);
}

/** Fringes that leave the forehead free. */
const BARE: Look['fringe'][] = ['swept', 'receding', 'crop', 'block', 'flame', 'tuft', 'bald'];

/**
 * Lies over the edge of the face and hides the outline there, so it has to follow the skin.
 */
function paintEar(ctx: Ctx, { skin }: Look) {
  paint(ctx, 'M-30-250C-41-256-45-244-41-236C-39-229-33-226-29-230Z', skin, { light: 0.25, contour: 1.5 });
  line(ctx, 'M-33-246C-39-247-39-238-34-235', withAlpha(darken(skin, 0.45), 0.6), 1.5);
}

/**
 * The line is a reddened dark of the skin itself, so it suits pale and dark skins alike.
 */
const noseLine = (ctx: Ctx, shape: string, skin: string, width = 1.7) =>
  line(ctx, shape, mix(darken(skin, 0.4), '#B25A48', 0.5), width);
/**
 * The shapes are drawn for a jaw whose `lower` is 0; `paintFace` shifts them for the others.
 */
const NOSES: Record<Nose, (ctx: Ctx, skin: string) => void> = {
  button: (ctx, skin) => noseLine(ctx, 'M15.500-229.500C17.500-227.500 17-226 14.500-225.500', skin, 1.5),
  straight(ctx, skin) {
    fill(ctx, 'M15-242L20-229C20-225 13-225 12-227Z', withAlpha(darken(skin, 0.3), 0.3));
    noseLine(ctx, 'M17-239C18-234 21-230 20-227.500C19-225.500 16-225.500 13-226', skin);
  },
  broad(ctx, skin) {
    // The body of the nose has a contour of 0 so that it melts into the cheeks; the line drawn
    // after it marks just the nostrils and the underside.
    paint(
      ctx,
      'M9-237C13-242 18-242 20-237C26-234 28-226 23-224C18-221 10-221 7-224C3-227 5-234 9-237Z',
      skin,
      {
        contour: 0,
        lit: 0.6,
        shade: 0.7,
        fill: withAlpha(mix(skin, '#E8705A', 0.3), 0.8),
      },
    );
    noseLine(ctx, 'M6-229C4-225 8-222.500 12-223C16-221.500 20-222 22-224C26-224 27-228 25-231', skin, 1.9);
  },
  hooked(ctx, skin) {
    fill(ctx, 'M14-246L24-228C22-223 13-224 11-227Z', withAlpha(darken(skin, 0.3), 0.35));
    noseLine(ctx, 'M15-245C22-240 25-232 23-226C20-223 17-225 12-226', skin, 1.9);
  },
};

/**
 * The place is fixed, since the jaws differ only below the temples and the forehead is common to
 * them all.
 */
function paintForeheadMark(ctx: Ctx, colour: string) {
  fill(ctx, 'M11-276C14.500-270 14.500-266 11-260C7.500-266 7.500-270 11-276Z', colour);
  fill(ctx, ellipse(4.8, -268, 1.8, 2.8), colour);
  fill(ctx, ellipse(17, -268, 1.6, 2.8), colour);
}

/**
 * Seven tenths of the way to a dark brown, so that even white hair gives lashes that stand out on
 * the skin.
 */
const lashColour = (look: Look) => mix(look.hairColour, '#2A1018', 0.7);

interface EyeShape {
  /**
   * Half measures: the outline runs from -width to width, so 9 makes an eye 18 broad before it is
   * narrowed.
   */
  size: [width: number, height: number];
  /** A drawn-out corner, as of make-up. */
  lashes?: boolean;
  /** How much of the eye the lid covers. */
  lid?: number;
  /** The outer corner stands higher. */
  tilt?: number;
}
const EYE_SHAPES: Record<Eyes, EyeShape> = {
  large: { size: [9, 11.4], lashes: true },
  almond: { size: [10, 8.8], lashes: true, tilt: 7 },
  round: { size: [8, 9.6] },
  keen: { size: [8.4, 7], tilt: 6, lid: 0.12 },
  small: { size: [5.6, 5.8] },
  sleepy: { size: [8.6, 8.6], lid: 0.46 },
  merry: { size: [8.4, 8] },
};

/** Expressions of the eyes; the brows belong to them. */
export const EYES_SHOWN: Record<string, FacePaint> = {
  open(ctx: Ctx, look: Look) {
    // Merry eyes have no open form here: they show the lid that a smile pushes up.
    if (look.eyes === 'merry') closed(ctx, look, -1);
    else for (const eye of EYES) paintOpenEye(ctx, look, eye);
    paintBrows(ctx, look, look.brow === 'stern' ? 'stern' : 'calm', 0);
    paintGlasses(ctx, look);
  },
  fierce(ctx: Ctx, look: Look) {
    // Opened to 0.8 of their height. Merry eyes are no exception here and are drawn open too, from
    // their own `size`.
    for (const eye of EYES) paintOpenEye(ctx, look, eye, 0.8);
    paintBrows(ctx, look, 'stern', 2);
    paintGlasses(ctx, look);
  },
  shut(ctx: Ctx, look: Look) {
    closed(ctx, look, 1);
    paintBrows(ctx, look, 'calm', 1.5);
    paintGlasses(ctx, look);
  },
  hurt(ctx: Ctx, look: Look) {
    const colour = lashColour(look);
    // Two angles whose tips point at the nose. They stand at fixed places and take nothing but the
    // lash colour from the look, whatever the shape of the eyes.
    line(ctx, `M-15-247L-1-241L-15-236`, colour, 2.8);
    line(ctx, `M33-247L21-241L33-236`, colour, 2.8);
    paintBrows(ctx, look, 'hurt', 0);
    paintGlasses(ctx, look);
  },
};

/** Lids that are down, or pushed up by a smile (-1). */
function closed(ctx: Ctx, look: Look, down: 1 | -1) {
  const { size, lashes } = EYE_SHAPES[look.eyes];
  // The floor of 7.4 keeps the line of a `small` eye, with its half width of 5.6, from shrinking
  // to a dash.
  const [width, height] = [Math.max(7.4, size[0]), size[1]];
  for (const eye of EYES)
    placed(ctx, { x: eye.x, y: EYE_LINE + height * 0.35, stretchX: eye.width, stretchY: down }, () => {
      // The curve starts at -1 and sags to 3.5 in the middle. A `stretchY` of -1 turns it over,
      // and the same line becomes the arch of a smiling eye.
      const lid = `M${-width * 1.15}-1C${-width * 0.6} 5 ${width * 0.6} 5 ${width * 1.05}-1`;
      line(ctx, lid, lashColour(look), 2.8);
      if (lashes && down > 0)
        line(
          ctx,
          `M${-width * 1.15}-1L${-width * 1.5}-3M${width * 0.1} 3L${width * 0.1} 5.500`,
          lashColour(look),
          1.4,
        );
    });
}

function paintOpenEye(
  ctx: Ctx,
  look: Look,
  { x, width: narrowing }: { x: number; width: number },
  openness = 1,
) {
  const { size, lashes, lid = 0, tilt = 0 } = EYE_SHAPES[look.eyes],
    [fullWidth, fullHeight] = size,
    width = fullWidth * narrowing,
    height = fullHeight * openness,
    lash = lashColour(look);
  // Half of the lost height is added to y, so the upper edge sinks more than the lower one rises.
  // A `large` eye at 0.8 goes from 11.4 to 9.12 and moves down by 1.14: its top comes down by
  // 3.42, its bottom goes up by 1.14. The opposite signs of `turn` raise the outer corner on both
  // sides.
  placed(ctx, { x, y: EYE_LINE + (fullHeight - height) * 0.5, turn: x < 0 ? tilt : -tilt }, () => {
    const white = new Path2D(
      `M${-width} ${height * 0.1}C${-width * 0.95} ${-height * 0.7} ${-width * 0.35} ${-height} ${width * 0.1} ${-height}C${width * 0.75} ${-height} ${width} ${-height * 0.45} ${width} ${height * 0.1}C${width * 0.85} ${height * 0.8} ${width * 0.4} ${height} 0 ${height}C${-width * 0.5} ${height} ${-width * 0.85} ${height * 0.75} ${-width} ${height * 0.1}Z`,
    );
    fill(
      ctx,
      white,
      linear(
        ctx,
        [0, -height, 0, height],
        [
          [0, '#B9A2B8'],
          [0.5, '#FFFDF8'],
          [1, '#FFFFFF'],
        ],
      ),
    );
    ctx.save();
    ctx.clip(white);
    // The iris gets the full height even when the eye narrows, so the clip cuts it off as lids
    // would, instead of its being squashed.
    paintIris(ctx, look.colours.eye, width, fullHeight);
    // The lower edge of the lid: 0 would put it at the top of the eye, 1 at the bottom. `sleepy`
    // has a height of 8.6 and 0.46, which gives about -0.7, just above the middle.
    const lidded = -height + 2 * height * lid;
    if (lid) {
      ctx.fillStyle = mix(look.skin, '#B0605A', 0.25);
      ctx.fillRect(-width * 2, -height * 2, width * 4, height * 2 + lidded);
      line(ctx, `M${-width * 2} ${lidded}H${width * 2}`, lash, 2.6);
    }
    // The lash line and the lashes reach beyond the white, so the clip has to end before they are
    // drawn.
    ctx.restore();
    // This highlight spans -0.64 to -0.16 of the height. The lid of `sleepy` comes down to -0.08
    // and would carry it on the skin, so it is left out there; that of `keen` ends at -0.76 and
    // stays clear of it.
    if (lid < 0.4) fill(ctx, ellipse(-width * 0.2, -height * 0.4, width * 0.27, height * 0.24), '#fff');
    fill(ctx, ellipse(width * 0.46, height * 0.34, width * 0.13, height * 0.11), 'rgba(255,255,255,.85)');
    const upper = `M${-width * 1.08} ${height * 0.1}C${-width * 0.95} ${-height * 0.75} ${-width * 0.35} ${-height * 1.05} ${width * 0.1} ${-height * 1.05}C${width * 0.75} ${-height * 1.05} ${width} ${-height * 0.5} ${width * 1.08} 0`;
    // With lashes the line becomes a filled band that swells towards the top and runs out to a
    // point at the left; without them an even stroke follows the edge of the white.
    if (lashes)
      fill(
        ctx,
        `M${-width * 1.5} ${-height * 0.34}C${-width * 1.2} ${-height * 0.3} ${-width * 1.1} ${-height * 0.2} ${-width * 1.02} ${height * 0.12}C${-width * 0.85} ${-height * 0.62} ${-width * 0.3} ${-height * 0.86} ${width * 0.15} ${-height * 0.84}C${width * 0.7} ${-height * 0.84} ${width * 0.95} ${-height * 0.4} ${width * 1.06} 0C${width * 1.2} ${-height * 0.6} ${width * 0.8} ${-height * 1.22} ${width * 0.1} ${-height * 1.22}C${-width * 0.5} ${-height * 1.22} ${-width * 0.95} ${-height * 0.95} ${-width * 1.12} ${-height * 0.55}C${-width * 1.25} ${-height * 0.45} ${-width * 1.35} ${-height * 0.4} ${-width * 1.5} ${-height * 0.34}Z`,
        lash,
      );
    else line(ctx, upper, lash, 2.8);
    line(
      ctx,
      `M${-width * 0.4} ${height * 1.06}C0 ${height * 1.16} ${width * 0.4} ${height * 1.1} ${width * 0.66} ${height * 0.86}`,
      withAlpha(lash, 0.5),
      0.9,
    );
  });
}

/**
 * Draws around the middle of the eye and counts on the caller's clip, since the iris is slightly
 * taller than the white. It sits a little to the right, which gives the look its direction.
 */
function paintIris(ctx: Ctx, colour: string, width: number, height: number) {
  fill(
    ctx,
    ellipse(width * 0.14, height * 0.02, width * 0.8, height * 1.02),
    linear(
      ctx,
      [0, -height, 0, height],
      [
        [0, darken(colour, 0.78)],
        [0.4, darken(colour, 0.35)],
        [1, lighten(colour, 0.5)],
      ],
    ),
  );
  fill(ctx, ellipse(width * 0.16, 0, width * 0.34, height * 0.46), darken(colour, 0.88));
  // The glow begins at 0.46 of the height, just where the pupil ends, so it lights the lower iris
  // and leaves the pupil dark.
  fill(
    ctx,
    ellipse(width * 0.16, height * 0.66, width * 0.46, height * 0.2),
    withAlpha(lighten(colour, 0.8), 0.8),
  );
}

const BROW_SHAPES: Record<Brows, { thick: number; arch: number; y: number }> = {
  fine: { thick: 2.6, arch: 0, y: -260 },
  arched: { thick: 3, arch: 4, y: -260 },
  straight: { thick: 4.4, arch: -3, y: -256 },
  thick: { thick: 6.4, arch: 0, y: -257 },
  bushy: { thick: 8.6, arch: 1, y: -257 },
};
/** How high the outer end, the middle and the inner end stand. */
const MOODS = { stern: [-4, -4, 6], calm: [2, -6, -1], hurt: [6, 0, -6] };

/**
 * Heights grow downwards, so a positive `lower` brings the brows nearer to the eyes. `thick` brows
 * in a `stern` mood with 2 stand at -259 outside, -259 in the middle and -249 inside: the low
 * inner end makes the frown.
 */
function paintBrows(ctx: Ctx, look: Look, mood: keyof typeof MOODS, lower: number) {
  const { thick, arch, y } = BROW_SHAPES[look.brows];
  const colour = look.old ? look.hairColour : mix(mix(look.hairColour, '#4A2A20', 0.4), '#2A1218', 0.35);
  const [outer, middle, inner] = MOODS[mood].map((height) => y + lower + height);
  // Each pair runs from the outer end to the inner one, so the second goes from right to left and
  // one set of heights serves both brows.
  for (const [from, to] of [
    [-20, 4],
    [37, 18],
  ]) {
    const across = (from + to) / 2;
    const tuft = look.brows === 'bushy' ? 7 : 0;
    // A control point draws the curve only half of the way, so twice `thick` there gives about 1.2
    // times `thick` in the middle. Both edges meet in a point at the outer end.
    const brow = `M${from} ${outer + tuft}Q${across} ${middle - 4 - arch} ${to} ${inner}L${to} ${inner + thick * 0.7}Q${across} ${middle - 4 - arch + thick * 2} ${from} ${outer + tuft}Z`;
    // Old brows keep the plain hair colour, so a darker line goes beneath the fill to set them off
    // from the skin.
    if (look.old) line(ctx, brow, darken(colour, 0.5), 2);
    fill(ctx, brow, colour);
  }
}

function paintGlasses(ctx: Ctx, { glasses }: Look) {
  if (!glasses) return;
  for (const [x, width] of [
    [-7, 14],
    [28, 11.5],
  ]) {
    fill(ctx, ellipse(x, -240, width, 13.5), 'rgba(214,240,255,.28)');
    // The gold is half as wide as the brown under it, which leaves a dark edge of 1 on either
    // side.
    line(ctx, ellipse(x, -240, width, 13.5), '#5A3210', 4);
    line(ctx, ellipse(x, -240, width, 13.5), '#F2C65A', 2);
  }
  line(ctx, 'M7-242C10-246 13-246 16.500-242M-21-243L-34-247', '#8A5414', 2.6);
}

/**
 * Mouths are drawn for a `lower` of 0 and moved as a whole, so that a new mouth needs no thought
 * for the jaw.
 */
const lowered =
  (draw: FacePaint): FacePaint =>
  (ctx, look) =>
    placed(ctx, { y: JAWS[look.jaw].lower }, () => draw(ctx, look));

export const MOUTHS_SHOWN: Record<string, FacePaint> = {
  rest: lowered((ctx, look) => {
    // The look's own mouth counts only at rest; `shout` and `hurt` are the same for everyone,
    // apart from the shift for the jaw. A mouth that is neither `grin` nor `firm` falls through to
    // the soft smile below.
    if (look.mouth === 'grin') return paintGrin(ctx);
    if (look.mouth === 'firm')
      return line(
        ctx,
        'M7-215.500C11-216.800 15-216.800 19-215.500',
        '#8A3A36',
        look.sex === 'male' ? 2.3 : 1.9,
      );
    line(ctx, 'M7-217C11-213.600 15.500-213.600 19-217.500', '#A23C38', 1.9);
    if (look.sex === 'female')
      line(ctx, 'M10.500-212C12.500-211.200 14.500-211.300 16-212', withAlpha('#D8604E', 0.6), 1.6);
  }),
  shout: lowered((ctx) => {
    const mouth =
      'M6-218C10-220 17-220 20-218.500C21-212 18-207.500 13.500-207.500C8.500-207.500 5.500-212 6-218Z';
    fill(ctx, mouth, '#7A1F2A');
    fill(
      ctx,
      'M7-217.700C11-219 16-219 19.300-217.800L18.600-215.400C15-216.200 11-216.200 7.400-215.400Z',
      '#fff',
    );
    fill(ctx, ellipse(13, -209.6, 3.4, 1.9), '#E0685E');
    // The outline comes last, to cover the edges of teeth and tongue.
    line(ctx, mouth, '#5A1A20', 1.2);
  }),
  hurt: lowered((ctx) =>
    line(ctx, 'M7-212.500C9-217 11.500-213 13.500-215.500C15.500-218 17-214 20-214.500', '#8A2F32', 2),
  ),
};

function paintGrin(ctx: Ctx) {
  fill(
    ctx,
    'M5-217C10-215 17-215 21-218C20-211 15-208.500 12-208.800C8.500-209.500 6-212.500 5-217Z',
    '#8A2A30',
  );
  fill(
    ctx,
    'M6.500-216.400C11-214.600 16-214.600 20-217L19-214.600C15-213.200 10.500-213.300 7.600-214.200Z',
    '#fff',
  );
  line(ctx, 'M4-217.500C10-214.800 17-214.800 22-218.500', '#5A1A20', 1.3);
}
