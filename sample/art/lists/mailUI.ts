/** The post house, and letters and parcels as they come and go. */
import { mailSkins } from '../../../src/layouts/modules/mailUI/mailUIUI';
import {
  type Context,
  ellipse,
  GOLD,
  line,
  outline,
  paint,
  placed,
  roundedBox,
  TRIM,
  VERMILION,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import { crane } from '../land/sky';
import type { Picture, Pictures } from '../picture';
import { blossom, cottage, lantern } from '../scenes/houses';
import { placePoster } from '../scenes/places';

const PAPER = '#FBEBC8';
const SOFT = { shade: 0.5 };

// Each of these is drawn around (0, 0).

function sealed(ctx: Context) {
  // The envelope is 80 by 54 with its middle at (0, 0), which lets the parcel and the post house
  // turn and shrink it around its centre.
  paint(ctx, roundedBox(-40, -27, 80, 54, 5), PAPER, SOFT);
  // The seams end at y 0 beside the flap's edges and are painted before it, so the flap lies on
  // top. The gold seal follows, covering the flap's tip at y 8.
  line(ctx, 'M-38 25L-10 0M38 25L10 0', withAlpha('#8A5A34', 0.45), 1.5);
  paint(ctx, 'M-39-26H39L0 8Z', '#E8654A', SOFT);
  paint(ctx, ellipse(0, 4, 11), GOLD, { light: 0.6 });
}

/**
 * The order makes the letter stick out: first the back with its raised flap, then the sheet, and
 * last the front, whose edge dips to y 16 and hides the sheet's lower end at y 22.
 */
function opened(ctx: Context) {
  paint(ctx, 'M-38-6L0-36L38-6V30H-38Z', '#C8A878', SOFT);
  paint(ctx, roundedBox(-28, -30, 56, 52, 2), '#FFFDF4', { contour: 1, shade: 0.3 });
  line(ctx, 'M-18-19H18M-18-10H18M-18-1H8', withAlpha('#C8342C', 0.55), 2.4);
  paint(ctx, 'M-38-6L0 16L38-6V34H-38Z', '#EBD3A2', SOFT);
}

function parcel(ctx: Context) {
  paint(ctx, roundedBox(-33, -10, 66, 44, 4), VERMILION);
  paint(ctx, roundedBox(-38, -20, 76, 17, 4), '#E8654A');
  paint(ctx, roundedBox(-7, -20, 14, 54, 1), GOLD, { contour: 1, light: 0.5 });
  // The two loops mirror each other and both start from the top of the lid at y -20.
  for (const bow of ['M0-20C-34-18-24-50 0-22Z', 'M0-20C34-18 24-50 0-22Z'])
    paint(ctx, bow, GOLD, { light: 0.5 });
  // The sealed letter serves again as a tag, at 0.46 of its size about 37 wide.
  placed(ctx, { x: 24, y: 22, turn: -12, stretchX: 0.46 }, sealed);
}

/**
 * Moves a drawing made around (0, 0) to (48, 43), one below the exact middle. The sealed envelope
 * then covers x 8 to 88 and y 16 to 70 of the 96 by 84 picture.
 */
const post = (draw: (ctx: Context) => void): Picture => ({
  width: 96,
  height: 84,
  draw: (ctx) => placed(ctx, { x: 48, y: 43 }, draw),
});

function postHouse(ctx: Context) {
  blossom(ctx, 104, -4, 1.3);
  cottage(ctx, 30, 0, 1.9);
  lantern(ctx, -42, -44, 1.4);
  // The thread ends at y -100, close to the upper edge of the letter hung at -84, and the crane
  // painted after it covers the other end.
  line(ctx, 'M-64-128V-100', TRIM, 2);
  placed(ctx, { x: -66, y: -84, turn: -10, stretchX: 0.72 }, sealed);
  crane(ctx, -72, -126, 1.05);
  crane(ctx, 70, -132, 0.6);
}

export default {
  [mailSkins.sealed]: post(sealed),
  [mailSkins.opened]: post(opened),
  [mailSkins.parcel]: post(parcel),
  'mailUI/banner.png': placePoster({ hour: 'dusk', seed: 48 }, postHouse),
  'mailUI/seal.png': {
    width: 60,
    height: 60,
    draw: (ctx) =>
      placed(ctx, { x: 30, y: 30, turn: -6 }, () => {
        // Contour, light and shade are all 0, so the seal stays flat like a print of red ink.
        paint(ctx, roundedBox(-25, -25, 50, 50, 6), '#C8342C', { contour: 0, lit: 0, shade: 0 });
        outline(ctx, roundedBox(-21, -21, 42, 42, 3), '#FFF3E0', 1.4);
        write(ctx, '信', 0, 0, 34, '#FFF3E0', { align: 'center', face: font.brush });
      }),
  },
} satisfies Pictures;
