/** Titles: the plaque of pop-ups, the ribbon of pages, the headings of their sections. */
import {
  type Context,
  fill,
  fillBox,
  innerEdge,
  linear,
  outline,
  Path2D,
  placed,
  shadowed,
  within,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { titleFace } from '../kit/fonts';
import { widthOf, write, writeGold } from '../kit/text';
import { type Area, area } from './area';
import { goldRim, waves } from './ornament';
import { ink, lacquer } from './palette';

export interface TitleLook {
  size?: number;
  /** Space between the letters. */
  spread?: number;
}

/** A plaque with cusped ends, centred in its area. Without a text it is the bar under a title. */
export function plaqueTitle(
  ctx: Context,
  at: Area,
  text = '',
  { size = at.height * 0.58, spread = 4 }: TitleLook = {},
) {
  const { width, height } = at;
  const [half, rise] = [width / 2, height / 2];
  const side = (to: number) =>
    `C${to * (half - 20)} ${-to * (rise - 10)} ${to * (half - 6)} ${-to * height * 0.16} ${to * (half + 8)} 0` +
    `C${to * (half - 6)} ${to * height * 0.16} ${to * (half - 20)} ${to * (rise - 10)} ${to * (half - 26)} ${to * rise}`;
  const shape = new Path2D(`M${-half + 26} ${-rise}H${half - 26}${side(1)}H${-half + 26}${side(-1)}Z`);
  const [x, y] = [at.x + half, at.y + rise];
  placed(ctx, { x, y }, () => {
    shadowed(ctx, { colour: 'rgba(18,6,28,.55)', blur: 7, down: 4 }, () => fill(ctx, shape, lacquer.deep));
    fill(ctx, shape, linear(ctx, [0, -rise, 0, rise], ['#9A4258', '#7A2C4A', '#4C1A38']));
    within(ctx, shape, () => {
      waves(ctx, area(-half, -rise, width, height), withAlpha('#FFC9A0', 0.13), 26);
      const gloss = linear(ctx, [0, -rise, 0, 0], [withAlpha('#FFD8C0', 0.35), withAlpha('#FFD8C0', 0)]);
      fillBox(ctx, -half - 10, -rise, width + 20, rise, gloss);
    });
    outline(ctx, shape, '#3A1022', 6);
    outline(ctx, shape, goldRim(ctx, -half, -rise, half, rise), 3.4);
    for (const to of [-1, 1])
      placed(ctx, { x: to * (half - 14), stretchX: to, stretchY: 1 }, () =>
        fill(ctx, 'M-10 0L0-6L8 0L0 6Z', linear(ctx, [0, -6, 0, 6], ['#FFF3C4', '#D99A3A'])),
      );
  });
  if (text) writeGold(ctx, text, x + spread / 2, y + 1, size, { align: 'center', spread });
}

/** The lacquer strip that a page's title lies on; without waves where it will be stretched. */
export function titleStrip(ctx: Context, { x, y, width, height }: Area, plain = false) {
  shadowed(ctx, { colour: 'rgba(16,4,24,.6)', blur: 12, down: 5 }, () =>
    fillBox(ctx, x, y, width, height, lacquer.deep),
  );
  fillBox(ctx, x, y, width, height, linear(ctx, [0, y, 0, y + height], ['#8A3C56', '#6A2846', '#421A38']));
  if (!plain) waves(ctx, area(x, y, width, height), withAlpha('#FFC9A0', 0.12), 28);
  const foot = y + height;
  fillBox(
    ctx,
    x,
    foot - 5,
    width,
    5,
    linear(ctx, [0, foot - 5, 0, foot + 1], ['#FFF3C4', '#E9AE46', '#8A5018']),
  );
  fillBox(ctx, x, y, width, 2.5, linear(ctx, [0, y, 0, y + 2], ['#F6D080', '#A86A28']));
}

const RIBBON_POINT = 38;

/** How wide the ribbon of a page's title is, with its point. */
export const ribbonWidth = (ctx: Context, text: string, size = 38) =>
  widthOf(ctx, text, size, titleFace(size), 4) + 40 + RIBBON_POINT;

/** The red ribbon at the left edge that bears a page's title; it is as long as the title, within its area. */
export function ribbonTitle(ctx: Context, { x, y, width, height }: Area, text: string) {
  const scale = height / 66;
  placed(ctx, { x, y, stretchX: scale }, () => {
    const room = width / scale;
    const size = ribbonWidth(ctx, text) > room ? (38 * (room - 80)) / (ribbonWidth(ctx, text) - 80) : 38;
    const end = ribbonWidth(ctx, text, size) - RIBBON_POINT;
    const shape = new Path2D(
      `M0 0H${end}C${end + 8} 16 ${end + 22} 26 ${end + 38} 32C${end + 22} 38 ${end + 8} 50 ${end} 66H0Z`,
    );
    shadowed(ctx, { colour: 'rgba(16,4,24,.6)', blur: 6, right: 1, down: 3 }, () =>
      fill(ctx, shape, '#4A1428'),
    );
    fill(ctx, shape, linear(ctx, [0, 0, 0, 66], ['#E8654A', '#BC3430', '#821C2C']));
    within(ctx, shape, () => waves(ctx, area(0, 0, end + 50, 70), withAlpha('#FFE0A0', 0.16), 26));
    outline(ctx, shape, goldRim(ctx, 0, 0, end + 20, 66), 3);
    writeGold(ctx, text, 20, 34, size, { spread: 4, stroke: '#5A1020', strokeWidth: 7 });
  });
}

/** A red heading on parchment between two fading lines of the given length. */
export function heading(ctx: Context, x: number, y: number, text: string, length = 190, size = 25) {
  const half = widthOf(ctx, text, size) / 2 + (size > 24 ? 20 : 14);
  for (const to of [-1, 1]) {
    const from = x + to * half;
    const end = from + to * length;
    const thread = linear(ctx, [from, 0, end, 0], [withAlpha('#C8894A', 0.95), withAlpha('#C8894A', 0)]);
    fillBox(ctx, Math.min(from, end), y - 0.8, length, 1.6, thread);
    placed(ctx, { x: from, y }, () => fill(ctx, 'M-7 0L0-6L7 0L0 6Z', '#D9973A'));
  }
  write(ctx, text, x, y, size, ink.heading, { align: 'center', spread: 3 });
}

/** A parchment ribbon with a point to the right: the task on the main screen. */
export function parchmentRibbon(ctx: Context, { x, y, width, height }: Area) {
  const end = width - 28;
  const middle = height / 2;
  placed(ctx, { x, y }, () => {
    const shape = new Path2D(
      `M0 0H${end}C${end + 8} 8 ${end + 14} 18 ${width} ${middle}C${end + 14} ${height - 18} ${end + 8} ${height - 8} ${end} ${height}H0Z`,
    );
    shadowed(ctx, { colour: 'rgba(20,6,28,.5)', blur: 6, down: 3 }, () => fill(ctx, shape, '#3A1C3A'));
    fill(ctx, shape, linear(ctx, [0, 0, width, 0], ['#FFF6DE', '#F8E8C4', '#EFD6A2']));
    innerEdge(ctx, shape, withAlpha('#FFFFFF', 0.9), { down: 2, blur: 1.5 });
    outline(ctx, shape, goldRim(ctx, 0, -10, width, height), 2.4);
  });
}
