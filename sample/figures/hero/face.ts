/** The head without its hair: skin, and on it the features, which change with the expression. */
import { ellipse, fill, folds, line, linear, Path2D, paint, placed, radial } from '../../art/kit/brush';
import { contourOf, darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import type { Ctx } from '../rig/types';
import type { Look } from './types';

type FacePaint = (ctx: Ctx, look: Look) => void;

const FACE =
  'M-34-268C-37-247-34-232-23-221C-13-212 0-205 10-204.500C19-205 32-216 38-230C42-241 42-252 42-264C42-288 20-300 2-300C-20-300-34-288-34-268Z';
const EYES = [
    { x: -7, width: 1 },
    { x: 27, width: 0.78 },
  ],
  EYE_LINE = -241;

export function paintFace(ctx: Ctx, look: Look) {
  paint(ctx, FACE, look.skin, { light: 0.3, dark: 0.06, shade: 0.35, shadeWidth: 0.7 });
  ctx.save();
  ctx.clip(new Path2D(FACE));
  // The hair throws a warm shadow on the forehead.
  ctx.fillStyle = linear(
    ctx,
    [0, -292, 0, -248],
    [
      [0, withAlpha('#A0483F', 0.62)],
      [1, withAlpha('#C06A50', 0)],
    ],
  );
  ctx.fillRect(-50, -300, 110, 60);
  ctx.restore();
  for (const [x, radius, strength] of [
    [-17, 11, 0.55],
    [32, 8, 0.5],
  ]) {
    ctx.fillStyle = radial(ctx, x, -227, radius, [
      [0, withAlpha('#F2705C', strength)],
      [1, withAlpha('#F2705C', 0)],
    ]);
    ctx.fillRect(x - radius, -227 - radius, 2 * radius, 2 * radius);
  }
  line(ctx, 'M15.500-229.500C17.500-227.500 17-226 14.500-225.500', withAlpha('#B25A48', 0.85), 1.5);
  if (look.mark) paintForeheadMark(ctx, look.mark);
}

function paintForeheadMark(ctx: Ctx, colour: string) {
  fill(ctx, 'M11-276C14.500-270 14.500-266 11-260C7.500-266 7.500-270 11-276Z', colour);
  fill(ctx, ellipse(4.8, -268, 1.8, 2.8), colour);
  fill(ctx, ellipse(17, -268, 1.6, 2.8), colour);
}

const lashColour = (look: Look) => mix(look.hairColour, '#2A1018', 0.7);
const eyeSize = (look: Look) => (look.sex === 'female' ? [9, 11.4] : [7.8, 9]);

/** Expressions of the eyes; the brows belong to them. */
export const EYES_SHOWN: Record<string, FacePaint> = {
  open(ctx: Ctx, look: Look) {
    for (const eye of EYES) paintOpenEye(ctx, look, eye);
    paintBrows(ctx, look, look.brow === 'stern' ? 'stern' : 'calm', 0);
  },
  fierce(ctx: Ctx, look: Look) {
    for (const eye of EYES) paintOpenEye(ctx, look, eye, 0.8);
    paintBrows(ctx, look, 'stern', 2);
  },
  shut(ctx: Ctx, look: Look) {
    const [width, height] = eyeSize(look);
    for (const eye of EYES)
      placed(ctx, { x: eye.x, y: EYE_LINE + height * 0.35, stretchX: eye.width, stretchY: 1 }, () => {
        line(
          ctx,
          `M${-width * 1.15}-1C${-width * 0.6} 4 ${width * 0.6} 4 ${width * 1.05}-1`,
          lashColour(look),
          2.6,
        );
        line(
          ctx,
          `M${-width * 1.15}-1L${-width * 1.5}-3M${width * 0.1} 3L${width * 0.1} 5.500`,
          lashColour(look),
          1.4,
        );
      });
    paintBrows(ctx, look, 'calm', 1.5);
  },
  hurt(ctx: Ctx, look: Look) {
    const colour = lashColour(look);
    line(ctx, `M-15-247L-1-241L-15-236`, colour, 2.8);
    line(ctx, `M33-247L21-241L33-236`, colour, 2.8);
    paintBrows(ctx, look, 'hurt', 0);
  },
};

function paintOpenEye(
  ctx: Ctx,
  look: Look,
  { x, width: narrowing }: { x: number; width: number },
  openness = 1,
) {
  const [fullWidth, fullHeight] = eyeSize(look),
    width = fullWidth * narrowing,
    height = fullHeight * openness,
    lash = lashColour(look);
  placed(ctx, { x, y: EYE_LINE + (fullHeight - height) * 0.5 }, () => {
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
    paintIris(ctx, look.colours.eye, width, fullHeight);
    ctx.restore();
    fill(ctx, ellipse(-width * 0.2, -height * 0.4, width * 0.27, height * 0.24), '#fff');
    fill(ctx, ellipse(width * 0.46, height * 0.34, width * 0.13, height * 0.11), 'rgba(255,255,255,.85)');
    fill(
      ctx,
      `M${-width * 1.5} ${-height * 0.34}C${-width * 1.2} ${-height * 0.3} ${-width * 1.1} ${-height * 0.2} ${-width * 1.02} ${height * 0.12}C${-width * 0.85} ${-height * 0.62} ${-width * 0.3} ${-height * 0.86} ${width * 0.15} ${-height * 0.84}C${width * 0.7} ${-height * 0.84} ${width * 0.95} ${-height * 0.4} ${width * 1.06} 0C${width * 1.2} ${-height * 0.6} ${width * 0.8} ${-height * 1.22} ${width * 0.1} ${-height * 1.22}C${-width * 0.5} ${-height * 1.22} ${-width * 0.95} ${-height * 0.95} ${-width * 1.12} ${-height * 0.55}C${-width * 1.25} ${-height * 0.45} ${-width * 1.35} ${-height * 0.4} ${-width * 1.5} ${-height * 0.34}Z`,
      lash,
    );
    line(
      ctx,
      `M${-width * 0.4} ${height * 1.06}C0 ${height * 1.16} ${width * 0.4} ${height * 1.1} ${width * 0.66} ${height * 0.86}`,
      withAlpha(lash, 0.5),
      0.9,
    );
  });
}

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
  fill(
    ctx,
    ellipse(width * 0.16, height * 0.66, width * 0.46, height * 0.2),
    withAlpha(lighten(colour, 0.8), 0.8),
  );
}

function paintBrows(ctx: Ctx, look: Look, mood: 'stern' | 'calm' | 'hurt', lower: number) {
  const colour = mix(mix(look.hairColour, '#4A2A20', 0.4), '#2A1218', 0.35),
    thickness = look.sex === 'female' ? 2.4 : 3.6;
  const y = (look.sex === 'female' ? -260 : -258) + lower;
  const brows = {
    stern: [
      `M-19 ${y - 3}C-10 ${y - 7}-2 ${y - 2} 4 ${y + 5}C-4 ${y + 2}-10 ${y}-19 ${y - 3}Z`,
      `M18 ${y + 5}C23 ${y - 3} 29 ${y - 6} 36 ${y - 4}C30 ${y - 1} 24 ${y + 1} 18 ${y + 5}Z`,
    ],
    calm: [
      `M-19 ${y + 2}C-12 ${y - 5}-4 ${y - 6} 3 ${y - 1}C-4 ${y - 6 + thickness}-12 ${y - 5 + thickness}-19 ${y + 2}Z`,
      `M19 ${y - 1}C24 ${y - 6} 30 ${y - 5} 35 ${y + 1}C30 ${y - 5 + thickness} 24 ${y - 6 + thickness} 19 ${y - 1}Z`,
    ],
    hurt: [
      `M-19 ${y + 5}C-12 ${y + 2}-4 ${y - 4} 4 ${y - 5}C-2 ${y}-10 ${y + 5}-19 ${y + 5}Z`,
      `M18 ${y - 5}C25 ${y - 4} 31 ${y + 1} 36 ${y + 5}C30 ${y + 5} 23 ${y} 18 ${y - 5}Z`,
    ],
  };
  for (const brow of brows[mood]) fill(ctx, brow, colour);
}

export const MOUTHS_SHOWN: Record<string, FacePaint> = {
  rest(ctx: Ctx, look: Look) {
    if (look.mouth === 'grin') return paintGrin(ctx);
    if (look.mouth === 'firm')
      return line(ctx, 'M8-215.500C11-216.500 15-216.500 18-215.500', '#8A3A36', 1.9);
    line(ctx, 'M7-217C11-213.600 15.500-213.600 19-217.500', '#A23C38', 1.8);
    if (look.sex === 'female')
      line(ctx, 'M10.500-212C12.500-211.200 14.500-211.300 16-212', withAlpha('#D8604E', 0.6), 1.6);
  },
  shout(ctx: Ctx) {
    const mouth =
      'M6-218C10-220 17-220 20-218.500C21-212 18-207.500 13.500-207.500C8.500-207.500 5.500-212 6-218Z';
    fill(ctx, mouth, '#7A1F2A');
    fill(
      ctx,
      'M7-217.700C11-219 16-219 19.300-217.800L18.600-215.400C15-216.200 11-216.200 7.400-215.400Z',
      '#fff',
    );
    fill(ctx, ellipse(13, -209.6, 3.4, 1.9), '#E0685E');
    line(ctx, mouth, '#5A1A20', 1.2);
  },
  hurt(ctx: Ctx) {
    line(ctx, 'M7-212.500C9-217 11.500-213 13.500-215.500C15.500-218 17-214 20-214.500', '#8A2F32', 2);
  },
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

export function paintBeard(ctx: Ctx, look: Look) {
  paint(
    ctx,
    'M-27-228C-22-216-12-206-4-203C-4-186 0-168 14-152C22-166 26-184 27-202C33-208 38-218 39-230C33-223 27-220 22-219C17-223 8-223 4-219C-6-219-17-219-27-228Z',
    look.hairColour,
    {
      light: 0.25,
      contourColour: contourOf(look.hairColour),
      pattern: () =>
        folds(
          ctx,
          'M4-204C6-190 10-174 14-160M16-206C17-190 17-178 15-164M-14-216C-6-208-2-206 2-206',
          look.hairColour,
          1.4,
        ),
    },
  );
  line(ctx, 'M7-212.500C11-210.500 15-210.500 18.500-213', '#5A1F22', 1.9);
}
