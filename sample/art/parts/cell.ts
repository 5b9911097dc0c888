/** Item cells: a rim in the colour of the quality, gold corners from quality 4, a glow from 5. */
import {
  type Context,
  fill,
  fillBox,
  innerEdge,
  keeping,
  line,
  linear,
  outline,
  placed,
  radial,
  roundedBox,
  shadowed,
  within,
} from '../kit/brush';
import { darken, lighten, mix, withAlpha } from '../kit/colour';
import { write } from '../kit/text';
import { goldRim } from './ornament';
import { quality, type Tones } from './palette';

/**
 * Paints an item cell from back to front: glow, shadowed base, rim, dark ground, rays and icon,
 * then edges and corners. The rank picks the tones and, from fixed steps on, the extras; without
 * one the cell is grey and has no rays. Measures are mostly shares of the size, so cells look
 * alike at many sizes. The caller supplies the icon as a callback, while the flag and the plus are
 * separate calls that go on top of a finished cell.
 */
const emptyTones: Tones = ['#B8A6A0', '#7E6A70', '#4A3A46'];
/**
 * Drawn for the upper left corner of a cell of 80, with (0, 0) at the corner itself. It reaches up
 * to 4 outside the cell.
 */
const CELL_CORNER = 'M-2 24C-4 10-3-4 10-3C16-3 20-3 24-2C20 2 16 3 13 4C15 8 10 13 6 11C5 15 3 20-2 24Z';

/** A cell of the given quality; an empty one without. `draw` paints the icon at 68% of the cell. */
export function cell(
  ctx: Context,
  x: number,
  y: number,
  size: number,
  rank?: number,
  draw?: (x: number, y: number, size: number) => void,
  { glow = true } = {},
) {
  // Tested against undefined, so a rank of 0 counts as a quality. Any rank given must have an
  // entry in quality.
  const [light, middle, deep] = rank === undefined ? emptyTones : quality[rank].tones;
  const radius = size * 0.16;
  const middleX = x + size / 2;
  const middleY = y + size / 2;
  // Adds light to what is already there, so it must come before the cell. The mode is changed
  // inside keeping, so that the layers after it paint normally.
  if (glow && rank !== undefined && rank >= 5)
    keeping(ctx, () => {
      ctx.globalCompositeOperation = 'lighter';
      const glow = radial(
        ctx,
        middleX,
        middleY,
        size * 0.86,
        [withAlpha(middle, 0.75), withAlpha(middle, 0)],
        { from: size * 0.3 },
      );
      // The box ends 0.9 of the size from the middle and the gradient is already clear at 0.86, so
      // no straight edge shows.
      fillBox(ctx, x - size * 0.4, y - size * 0.4, size * 1.8, size * 1.8, glow);
    });
  const outer = roundedBox(x, y, size, size, radius);
  shadowed(ctx, { colour: 'rgba(24,8,30,.5)', blur: size * 0.08, down: size * 0.04 }, () =>
    fill(ctx, outer, deep),
  );
  const rim =
    rank === undefined
      ? linear(ctx, [x, y, x, y + size], ['#9C8A86', '#6A5660'])
      : linear(
          ctx,
          [x, y, x + size, y + size],
          [
            [0, lighten(light, 0.5)],
            [0.35, light],
            [0.6, middle],
            [1, deep],
          ],
        );
  fill(ctx, outer, rim);
  outline(ctx, roundedBox(x + 0.5, y + 0.5, size - 1, size - 1, radius), darken(deep, 0.5), 1.3);
  // About 5 on a cell of 80: the width of the rim that stays visible around the ground.
  const edge = size * 0.062;
  const inside = roundedBox(x + edge, y + edge, size - 2 * edge, size - 2 * edge, radius * 0.68);
  const ground =
    rank === undefined
      ? linear(ctx, [x, y, x, y + size], ['#4E3B4A', '#6A5560'])
      : radial(
          ctx,
          middleX,
          middleY,
          size * 0.72,
          [
            // Dark, so that a thing stands out that has the colour of its quality.
            [0, mix(middle, deep, 0.45)],
            [0.5, mix(deep, middle, 0.12)],
            [1, darken(deep, 0.45)],
          ],
          { spot: [x + size * 0.4, y + size * 0.34] },
        );
  fill(ctx, inside, ground);
  // The rays go below the icon, and both are cut at the inner edge. The callback gets the middle,
  // not a corner, and 54.4 as the size in a cell of 80.
  within(ctx, inside, () => {
    if (rank !== undefined) faintRays(ctx, middleX, middleY, size, light);
    draw?.(middleX, middleY, size * 0.68);
  });
  // After the icon, so that the shade of the rim falls on it and it seems to lie inside the cell.
  innerEdge(ctx, inside, withAlpha(darken(deep, 0.6), 0.8), { right: 1.5, down: 2.5, blur: 4 });
  innerEdge(ctx, inside, withAlpha(light, 0.5), { right: -1, down: -1.5, blur: 2 });
  outline(ctx, inside, withAlpha(darken(deep, 0.55), 0.9), 1.2);
  // Last and outside the clip, because the ornaments overlap the rim and stand out beyond the
  // cell.
  if (rank !== undefined && rank >= 4) goldCorners(ctx, x, y, size);
}

/**
 * Twelve rays, one every 30° and each about 11° wide. They are as long as the whole cell and so
 * pass its corners, which is why this must be called within the clip.
 */
function faintRays(ctx: Context, x: number, y: number, size: number, colour: string) {
  keeping(ctx, () => {
    ctx.globalAlpha = 0.13;
    ctx.fillStyle = colour;
    for (let ray = 0; ray < 12; ray++) {
      const angle = (ray * Math.PI) / 6;
      ctx.beginPath();
      ctx.moveTo(x, y);
      ctx.lineTo(x + Math.cos(angle) * size, y + Math.sin(angle) * size);
      ctx.lineTo(x + Math.cos(angle + 0.2) * size, y + Math.sin(angle + 0.2) * size);
      ctx.fill();
    }
  });
}

function goldCorners(ctx: Context, x: number, y: number, size: number) {
  // A thin gold line just inside the outer edge, which joins the four ornaments.
  const rim = roundedBox(x + size * 0.012, y + size * 0.012, size * 0.976, size * 0.976, size * 0.16);
  outline(ctx, rim, goldRim(ctx, x, y, x + size, y + size), size * 0.03);
  for (const [right, down] of [
    [0, 0],
    [1, 0],
    [0, 1],
    [1, 1],
  ])
    placed(
      ctx,
      {
        x: x + right * size,
        y: y + down * size,
        stretchX: ((right ? -1 : 1) * size) / 80,
        stretchY: ((down ? -1 : 1) * size) / 80,
      },
      () => {
        // The negative stretch mirrors the one path into the other corners. The gradient is given
        // in the path's own coordinates and turns with it, so the bright end is at each outer
        // corner.
        fill(ctx, CELL_CORNER, linear(ctx, [-2, -2, 12, 14], ['#FFFBE0', '#F4BF50', '#B26C20']));
        line(ctx, CELL_CORNER, '#5E3012', 1);
      },
    );
}

/** The gold flag at the upper left that marks a fragment. */
export function fragmentFlag(ctx: Context, x: number, y: number, size: number) {
  // Path and letter are laid out for a cell of 80; at 40 the flag is half as large.
  const scale = size / 80;
  placed(ctx, { x, y, stretchX: scale }, () => {
    const shape = 'M0 8C0 3 3 0 8 0H30C30 5 27 7 24 7C26 13 20 17 15 13C15 18 10 20 7 19C9 25 5 29 0 30Z';
    fill(ctx, shape, linear(ctx, [0, 0, 26, 26], ['#FFF6D0', '#D9973A']));
    line(ctx, shape, '#5A2C10', 1.2);
    write(ctx, '片', 8.4, 9.2, 11.6, '#5A2410');
  });
}

/** The plus of a cell that waits for something. */
export function cellPlus(ctx: Context, x: number, y: number, size: number) {
  const [middleX, middleY, arm] = [x + size / 2, y + size / 2, size * 0.2];
  const shape = `M${middleX - arm} ${middleY}H${middleX + arm}M${middleX} ${middleY - arm}V${middleY + arm}`;
  // Dark below and gold above: on a cell of 80 the strokes are 13 and 8 wide, which leaves an edge
  // of 2.5 along the arms.
  line(ctx, shape, '#3A1E38', size * 0.1625);
  line(ctx, shape, '#F6CF7C', size * 0.1);
}
