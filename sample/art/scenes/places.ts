/** What stands in the rays of a screen's own poster, and says what the place is. */
import {
  type Context,
  ellipse,
  fill,
  GOLD,
  line,
  paint,
  placed,
  roundedBox,
  TRIM,
  VERMILION,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import type { BackdropLook } from '../land/backdrop';
import { eaves } from '../land/landmarks';
import type { Picture } from '../picture';
import { lantern } from './houses';
import { poster } from './poster';

/** A place is drawn for a poster of this height, and grows with it. */
const HEIGHT = 190;

/** A poster with a place whose foot is at (0, 0); it has some 160 above that and 120 to each side. */
export const placePoster = (look: BackdropLook, draw: (ctx: Context) => void, across = 0.76): Picture =>
  poster(
    { landmark: 'none', ...look },
    HEIGHT,
    (ctx, x, _y, height) => placed(ctx, { x, y: height * 0.9, stretchX: height / HEIGHT }, draw),
    across,
  );

export const groundShade = (ctx: Context, reach: number) =>
  fill(ctx, ellipse(2, 0, reach, 9), withAlpha('#1E0A24', 0.35));

/** Three steps, and a cup on the highest. */
export function winnersSteps(ctx: Context) {
  groundShade(ctx, 124);
  for (const [x, height, colour, place] of [
    [-74, 52, '#3C86BC', '贰'],
    [74, 40, '#3FA07A', '叁'],
    [0, 72, VERMILION, '壹'],
  ] as const) {
    paint(ctx, roundedBox(x - 37, -height, 74, height, 3), colour);
    paint(ctx, roundedBox(x - 41, -height - 6, 82, 10, 4), GOLD, { light: 0.5 });
    write(ctx, place, x, 3 - height / 2, 30, '#FFF3C8', { align: 'center', face: font.brush });
  }
  for (const handle of ['M-26-142C-54-144-48-112-18-112', 'M26-142C54-144 48-112 18-112']) {
    line(ctx, handle, '#6A3A14', 9);
    line(ctx, handle, TRIM, 5);
  }
  paint(ctx, 'M-6-104H6C6-92 12-88 22-86V-79H-22V-86C-12-88-6-92-6-104Z', GOLD, { light: 0.5 });
  paint(ctx, 'M-31-150H31C31-118 20-102 0-100C-20-102-31-118-31-150Z', '#F4BE48', { light: 0.6 });
  paint(ctx, ellipse(0, -128, 9), VERMILION, { contour: 1 });
}

/** A roofed board with bills on it. */
export function noticeBoard(ctx: Context) {
  groundShade(ctx, 108);
  for (const x of [-84, 84]) paint(ctx, roundedBox(x - 6, -124, 12, 126, 2), '#B23A30');
  paint(ctx, roundedBox(-80, -116, 160, 96, 3), '#8A5230');
  for (const [x, turn, colour, sign] of [
    [-51, -5, '#FFF8E6', '告'],
    [51, 6, '#FFF8E6', '示'],
    [0, 1, '#E8654A', '喜'],
  ] as const)
    placed(ctx, { x, y: -68, turn }, () => {
      paint(ctx, roundedBox(-23, -36, 46, 74, 2), colour, { contour: 0.8, shade: 0.4 });
      write(ctx, sign, 0, -10, 32, '#4A2030', { align: 'center', face: font.brush });
      line(ctx, 'M-12 14V30M0 14V26M12 14V30', withAlpha('#4A2030', 0.5), 2.4);
    });
  eaves(ctx, -120, 106, 70, 28, '#2F8578', 1);
  line(ctx, 'M-70-148H70', '#F2C261', 4);
  for (const x of [-106, 106]) lantern(ctx, x, -98, 1.4);
}
