/** The castle, its workshops in their yards, and the frames of its spirits. */
import { gradeSkin, KEEP, SPIRIT, workshopSkin, YARD } from '../../../src/layouts/modules/relicUI/relicUIUI';
import { type Context, fill, placed, roundedBox, within } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import type { BackdropLook } from '../land/backdrop';
import { cell } from '../parts/cell';
import { functionMedallion } from '../parts/medallion';
import { medal, type Picture, type Pictures, vista } from '../picture';
import { keep, workshops } from '../scenes/castle';

const HOURS = ['noon', 'dawn', 'noon', 'dawn', 'dusk', 'night', 'dawn'] as const;

const inside = ({ width, height }: typeof YARD) => roundedBox(4, 3, width - 8, height - 9, 13);

/** A building in a framed landscape, with its doorstep at `x`. */
const standing = (
  draw: (ctx: Context) => void,
  size: typeof YARD,
  look: BackdropLook,
  x: number,
  scale = 1,
): Picture => ({
  ...size,
  draw(ctx, at, state) {
    vista({ landmark: 'none', horizon: 0.68, ...look }).draw(ctx, at, state);
    within(ctx, inside(size), () => placed(ctx, { x, y: size.height - 26, stretchX: scale }, draw));
  },
});

export default {
  'relicUI/img_keep.png': standing(keep, KEEP, { hour: 'dusk', seed: 41 }, 388, 0.8),
  'relicUI/img_castle.png': standing(
    keep,
    { width: 572, height: 230 },
    { hour: 'dawn', seed: 41 },
    286,
    1.08,
  ),
  'relicUI/btn_ksj.png': medal('upgrade', 'jade', '', 52),
  'relicUI/img_wjh.png': {
    ...YARD,
    draw(ctx) {
      fill(ctx, inside(YARD), withAlpha('#2A1430', 0.62));
      functionMedallion(ctx, 228, 116, 30, 'night', 'padlock');
    },
  },
  ...Object.fromEntries(
    workshops.map((draw, index) => [
      workshopSkin(index + 1),
      standing(draw, YARD, { hour: HOURS[index], seed: 50 + index }, 116),
    ]),
  ),
  ...Object.fromEntries(
    [1, 2, 3].map((grade): [string, Picture] => [
      gradeSkin(grade),
      { width: SPIRIT + 20, height: SPIRIT + 20, draw: (ctx) => cell(ctx, 4, 2, SPIRIT + 12, grade) },
    ]),
  ),
} satisfies Pictures;
