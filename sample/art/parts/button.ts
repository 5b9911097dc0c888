/** Buttons in every colour and state. */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  innerEdge,
  keeping,
  line,
  linear,
  outline,
  Path2D,
  placed,
  radial,
  roundedBox,
  type Shadow,
  shadowed,
  within,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { type Font, font } from '../kit/fonts';
import { widthOf, write } from '../kit/text';
import { type Area, area } from './area';
import { goldRim, waves } from './ornament';
import { type ButtonTone, buttonTones } from './palette';

/**
 * Paints rectangular buttons, round ones with a sign and the ribbon that leads back, all in layers
 * from back to front. For a rectangular button the look passes from button to its helpers: shadow,
 * face, diamonds if there is room, and the caption on top. Each helper fills in its own defaults,
 * so a field left out is decided where it is used. Colours come from buttonTones as light, middle,
 * deep and lip, where the lip also serves as the outline of captions and signs.
 */
export interface ButtonLook {
  tone?: ButtonTone;
  pressed?: boolean;
  /** Size of the caption. */
  size?: number;
  face?: Font;
  /** Space between the caption's letters. */
  spread?: number;
  radius?: number;
  stroke?: string;
  strokeWidth?: number;
  shadow?: Shadow;
  /** Small diamonds beside the caption, on wide buttons only. */
  diamonds?: boolean;
}

export function button(ctx: Context, at: Area, caption: string, look: ButtonLook = {}) {
  const { x, y, width, height } = at;
  // The corners grow with the height, 13.6 at 40, and stop at 20.
  const { tone = 'main', pressed = false, radius = Math.min(20, height * 0.34) } = look;
  keeping(ctx, () => {
    // A pressed button shrinks about its own middle: the origin goes there, the scale applies, and
    // the origin goes back. The extra 2 lies inside the scale and so sinks the button by 1.9.
    // Everything drawn later moves along, until keeping ends.
    if (pressed) {
      ctx.translate(x + width / 2, y + height / 2);
      ctx.scale(0.95, 0.95);
      ctx.translate(-x - width / 2, -y - height / 2 + 2);
    }
    // A pressed button lies close to the ground, so its short shadow takes precedence over one
    // given in the look.
    const shadow = pressed ? { blur: 3, down: 1 } : (look.shadow ?? { blur: 9, down: 5 });
    shadowed(ctx, shadow, () => fill(ctx, roundedBox(x, y, width, height, radius), '#3A1526'));
    buttonFace(ctx, at, tone, pressed, radius);
    // Measured with the same captionSize that buttonCaption uses, so that the check fits the
    // letters drawn.
    const free = width - widthOf(ctx, caption, captionSize(at, caption, look), look.face);
    // More than 84 free means over 42 on each side. The diamonds reach 31 in from the edge, which
    // leaves at least 11 before the caption.
    if (look.diamonds !== false && width > 145 && free > 84) buttonDiamonds(ctx, at);
    buttonCaption(ctx, at, caption, look);
  });
}

/**
 * Height of the darker edge under the face: 5.1 on a button of 60, never less than 3. The face is
 * shortened by it and the caption raised by a part of it, so both must use this function.
 */
const lipOf = (height: number) => Math.max(3, height * 0.085);

function buttonFace(
  ctx: Context,
  { x, y, width, height }: Area,
  tone: ButtonTone,
  pressed: boolean,
  radius: number,
) {
  const [light, middle, deep, lip] = buttonTones[tone];
  // The layers nest: the gold rim, then the body in the lip's colour, then the face. Each inset
  // leaves a strip of the layer below in sight, and the radius shrinks with it so that the corners
  // stay parallel.
  const rim = roundedBox(x + 1.2, y + 1.2, width - 2.4, height - 2.4, radius - 1);
  fill(ctx, rim, goldRim(ctx, x, y, x + width * 0.3, y + height));
  outline(ctx, roundedBox(x + 0.7, y + 0.7, width - 1.4, height - 1.4, radius), '#43182A', 1.4);
  const body = roundedBox(x + 4.4, y + 4.4, width - 8.8, height - 8.8, radius - 3.6);
  fill(ctx, body, lip);
  // Shorter than the body at the bottom only, which is where the lip shows.
  const face = roundedBox(x + 4.4, y + 4.4, width - 8.8, height - 8.8 - lipOf(height), radius - 3.8);
  // Pressed, the gradient turns round and starts with the deep tone at the top, so the face looks
  // hollow.
  const tones = pressed
    ? [deep, middle]
    : ([
        [0, light],
        [0.45, middle],
        [1, deep],
      ] as const);
  fill(ctx, face, linear(ctx, [0, y + 4, 0, y + height - 6], tones));
  within(ctx, face, () => {
    const gloss = linear(
      ctx,
      [0, y, 0, y + height * 0.5],
      [withAlpha('#FFFFFF', pressed ? 0.08 : 0.42), withAlpha('#FFFFFF', 0.04)],
    );
    // The gloss ends at 0.46 of the height, just where the waves begin. Both reach beyond the face
    // and need the clip.
    fill(ctx, ellipse(x + width / 2, y + height * 0.06, width * 0.56, height * 0.4), gloss);
    waves(ctx, area(x, y + height * 0.45, width, height), withAlpha('#FFFFFF', 0.09), 20);
  });
  // A bright edge at the upper left and a dark one at the lower right make the face stand out;
  // pressed, the bright one nearly goes.
  innerEdge(ctx, face, withAlpha('#FFFFFF', pressed ? 0.1 : 0.85), { right: 1, down: 1.8, blur: 1.2 });
  innerEdge(ctx, face, withAlpha(lip, 0.5), { right: -1, down: -2, blur: 3 });
  outline(ctx, body, withAlpha(lip, 0.9), 1.2);
}

function buttonDiamonds(ctx: Context, { x, y, width, height }: Area) {
  // The right pair is drawn as it is and the left one mirrored, so on both sides the smaller
  // diamond points to the caption.
  for (const to of [-1, 1])
    placed(
      ctx,
      { x: x + width / 2 + to * (width / 2 - 17), y: y + height / 2 - 1, stretchX: to, stretchY: 1 },
      () => {
        fill(ctx, 'M-6 0L0-5L6 0L0 5Z', withAlpha('#FFF6D2', 0.75));
        fill(ctx, 'M-14 0L-10-3L-6.5 0L-10 3Z', withAlpha('#FFF6D2', 0.5));
      },
    );
}

/**
 * A size in the look wins. Otherwise height and width both limit it: four letters get 21 on 150 ×
 * 50, but 18 on 100 × 50. Counting at least two letters keeps a single one from being given the
 * full width and avoids dividing by zero.
 */
const captionSize = ({ width, height }: Area, caption: string, { size }: ButtonLook) =>
  size ?? Math.round(Math.min(height * 0.42, (width - 30) / Math.max(2, caption.length)));

function buttonCaption(ctx: Context, { x, y, width, height }: Area, caption: string, look: ButtonLook) {
  const tone = look.tone ?? 'main';
  const size = captionSize({ x, y, width, height }, caption, look);
  // Captions of two letters are spaced out unless the look says otherwise: at size 20 by 3.6, with
  // the text moved 1.8 to the right.
  const spread = look.spread ?? (caption.length === 2 ? size * 0.18 : 0);
  write(
    ctx,
    caption,
    x + width / 2 + spread / 2,
    y + height / 2 - lipOf(height) * 0.4 + 1,
    size,
    tone === 'disabled' ? '#F3EDE6' : '#FFFFFF',
    {
      align: 'center',
      face: look.face ?? font.bold,
      stroke: look.stroke ?? buttonTones[tone][3],
      strokeWidth: look.strokeWidth ?? Math.max(3, size * 0.17),
      spread,
    },
  );
}

/** Signs on round buttons, drawn on a field of 52 × 52 around (0, 0). */
const sign = {
  close: 'M-7-7L7 7M7-7L-7 7',
  plus: 'M0-10V10M-10 0H10',
  minus: 'M-10 0H10',
  previous: 'M5-10L-6 0L5 10',
  next: 'M-5-10L6 0L-5 10',
  up: 'M-10 5L0-6L10 5',
  down: 'M-10-5L0 6L10-5',
  back: 'M11 7C11-4 2-7-9-5M-3-11L-10-5L-4 2',
  swap: 'M-9-5H9M4-10L10-5L4 0M9 7H-9M-4 2L-10 7L-4 12',
  check: 'M-10 0L-3 8L11-8',
  more: 'M-10 0H-9.9M0 0H.1M10 0H10.1',
  play: 'M-5-9L9 0L-5 9Z',
  query: 'M-6-5C-6-13 7-13 7-5C7 0 0 0 0 5M0 11V11.1',
} as const;
/**
 * The names double as the keys by which roundButton finds its path, so a new path above can be
 * used at once.
 */
export type Sign = keyof typeof sign;

/**
 * The default tone depends on the mark before it: close is drawn as danger, anything else, or no
 * mark, as second.
 */
export function roundButton(
  ctx: Context,
  x: number,
  y: number,
  radius: number,
  mark?: Sign,
  tone: ButtonTone = mark === 'close' ? 'danger' : 'second',
) {
  const [light, middle, deep, lip] = buttonTones[tone];
  shadowed(ctx, { blur: 4, down: 2.5 }, () => fill(ctx, ellipse(x, y, radius), '#3A1526'));
  fill(ctx, ellipse(x, y, radius - 0.8), goldRim(ctx, x - radius, y - radius, x + radius * 0.6, y + radius));
  outline(ctx, ellipse(x, y, radius - 0.4), '#43182A', 1.3);
  const face = ellipse(x, y, radius - 4.4);
  const spot = [x - radius * 0.35, y - radius * 0.45] as const;
  // The gradient's centre is moved up and left, so that the button looks domed.
  fill(ctx, face, radial(ctx, x, y, radius, [light, middle, deep], { spot }));
  innerEdge(ctx, face, withAlpha('#FFFFFF', 0.75), { right: 1, down: 1.8, blur: 1.4 });
  innerEdge(ctx, face, withAlpha(lip, 0.7), { right: -1, down: -3, blur: 3 });
  outline(ctx, face, lip, 1);
  if (mark)
    placed(ctx, { x, y, stretchX: radius / 26 }, () => {
      // The sign is drawn twice, dark at 8 and light at 4.6, which leaves an edge of 1.7. The
      // scale is 1 at a radius of 26 and applies to these widths too. The strokes of 0.1 in more
      // and query appear as dots only with round line ends.
      line(ctx, sign[mark], lip, 8);
      line(ctx, sign[mark], '#FFF8E4', 4.6);
    });
}

/** The way back: a blue ribbon on the right edge that answers the title ribbon on the left. */
export function wayBack(ctx: Context, at: Area) {
  const { width, height } = at;
  placed(ctx, { x: at.x, y: at.y }, () => {
    // The left side runs to a point at half the height, while the right side is straight to lie
    // against the edge of the screen.
    const shape = new Path2D(
      `M${width} 0H24C18 14 10 ${height * 0.42} 0 ${height / 2}C10 ${height * 0.58} 18 ${height - 14} 24 ${height}H${width}Z`,
    );
    shadowed(ctx, { colour: 'rgba(16,4,24,.6)', blur: 5, right: -1, down: 3 }, () =>
      fill(ctx, shape, '#2A1430'),
    );
    fill(ctx, shape, linear(ctx, [0, 0, 0, height], ['#5FA3C8', '#2F6A9A', '#1E3F6E']));
    // The waves and the gloss are laid over the whole rectangle, so the clip is what keeps them
    // off the pointed side.
    within(ctx, shape, () => {
      waves(ctx, area(0, 0, width, height), withAlpha('#FFFFFF', 0.12), 24);
      const gloss = linear(
        ctx,
        [0, 0, 0, height * 0.5],
        [withAlpha('#FFFFFF', 0.35), withAlpha('#FFFFFF', 0)],
      );
      fillBox(ctx, 0, 0, width, height * 0.5, gloss);
    });
    outline(ctx, shape, goldRim(ctx, 0, 0, width, height), 3);
    // Slightly right of the middle, as the point takes room on the left. The arrow has its drawn
    // size at a height of 54 and grows with it.
    placed(ctx, { x: width * 0.56, y: height / 2, stretchX: height / 54 }, () => {
      const arrow = 'M14 10C14-4 4-8-10-6M-2-15L-12-6L-4 4';
      line(ctx, arrow, '#12305A', 9.5);
      line(ctx, arrow, '#FFF8E4', 5.4);
    });
  });
}
