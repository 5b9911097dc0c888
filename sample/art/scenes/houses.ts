/** The six buildings of the main city, and what stands around houses. Each is drawn with its doorstep on (0, 0). */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  glowing,
  line,
  linear,
  paint,
  placed,
  radial,
  roundedBox,
} from '../kit/brush';
import { type Hex, withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import { pine } from '../land/ground';
import { eaves, gate, hall, pagoda } from '../land/landmarks';
import { icon } from '../parts/icon';
import { factionMark } from '../parts/marks';

/**
 * Draws props and buildings out of filled outlines, with y falling as things rise, so heights are
 * negative. The props take a place and a size and move the context themselves, while the buildings
 * draw around the origin and leave the placing to the caller. The buildings share small parts such
 * as a stepped base, lit windows and flags, and paint from back to front. They are reached through
 * the list at the end, where building 1 has index 0.
 */
const STONE = '#C9B79C';
const TIMBER = '#8A4A30';
const LAMP = '#FFD98C';

/**
 * The place given is the middle of the lantern's body, not its foot, because it hangs. The glow
 * reaches 24 around it, or 38.4 at size 1.6.
 */
export function lantern(ctx: Context, x: number, y: number, size = 1) {
  placed(ctx, { x, y, stretchX: size }, () => {
    fill(ctx, ellipse(0, 0, 24), radial(ctx, 0, 0, 24, [withAlpha('#FFB25A', 0.6), withAlpha('#FFB25A', 0)]));
    line(ctx, 'M0-13V15', '#E6AE46', 1.6);
    paint(ctx, ellipse(0, 0, 8, 9), '#E8502E', {
      contour: 0.8,
      fill: radial(ctx, -1, -1, 10, ['#FFE9A0', '#FF8A44', '#D8402C']),
    });
  });
}

export function jar(ctx: Context, x: number, y: number, size = 1) {
  placed(ctx, { x, y, stretchX: size }, () => {
    paint(ctx, 'M-8 0C-19-12-16-24-7-28H7C16-24 19-12 8 0Z', '#7A4636');
    paint(ctx, 'M-9-27L-7-35H7L9-27Z', '#D8402C', { contour: 1 });
    fill(ctx, 'M0-21L7-14L0-7L-7-14Z', '#E8654A');
  });
}

/**
 * The crowns come after the trunk and hide the ends of its branches. At size 1 the tree is about
 * 71 high.
 */
export function blossom(ctx: Context, x: number, y: number, size: number, colour: Hex = '#F2A6B4') {
  placed(ctx, { x, y, stretchX: size }, () => {
    fill(ctx, ellipse(2, 0, 26, 7), withAlpha('#1E0A24', 0.22));
    line(ctx, 'M0 0C3-14-4-22 0-36M0-18L13-32', '#4A2A34', 5);
    for (const [left, top, radius] of [
      [2, -56, 19],
      [-18, -42, 16],
      [20, -41, 17],
      [0, -36, 15],
    ])
      paint(ctx, ellipse(left, top, radius, radius * 0.8), colour, { contour: 0.8, light: 0.45 });
  });
}

/**
 * Here x is the middle of the window but y is its top: `lit(ctx, -48, -54, 28, 26)` covers -62 to
 * -34 across and -54 to -28 down.
 */
function lit(ctx: Context, x: number, y: number, width: number, height: number) {
  glowing(ctx, withAlpha(LAMP, 0.9), 8, () => fillBox(ctx, x - width / 2, y, width, height, LAMP));
  line(ctx, `M${x} ${y}v${height}M${x - width / 2} ${y + height / 2}h${width}`, withAlpha(TIMBER, 0.7), 1.2);
}

/** A small dwelling with white walls. */
export function cottage(ctx: Context, x: number, y: number, size: number, roof: Hex = '#3A5470') {
  placed(ctx, { x, y, stretchX: size }, () => {
    fill(ctx, ellipse(4, 0, 46, 9), withAlpha('#1E0A24', 0.25));
    paint(ctx, 'M-32 0V-34H32V0Z', '#F0DDC0', { contour: 1 });
    fillBox(ctx, -22, -22, 14, 22, '#6A3430');
    lit(ctx, 14, -23, 16, 13);
    eaves(ctx, -33, 38, 24, 20, roof, size);
  });
}

/**
 * Brings its own shadow on the ground, so a building on a terrace paints none; the mine and the
 * altar, which have no terrace, paint theirs.
 */
function terrace(ctx: Context, half: number, height: number) {
  fill(ctx, ellipse(4, 0, half + 12, 13), withAlpha('#1E0A24', 0.3));
  paint(ctx, `M${-half} 0L${6 - half} ${-height}H${half - 6}L${half} 0Z`, STONE);
  // One step for each 6 of height begun: a height of 22 gives four, 64, 58, 52 and 46 wide. Each
  // starts 3 further in, which keeps them centred. Above a height of 66 the width would turn
  // negative.
  for (let step = 0; step * 6 < height; step++)
    paint(ctx, roundedBox(step * 3 - 32, -step * 6 - 2, 64 - step * 6, 7, 1), '#EFE0C0', { contour: 0.7 });
}

function flag(ctx: Context, x: number, tall: number, colour: Hex, sign: string, to = 1) {
  line(ctx, `M${x} -6V${-tall}M${x} ${8 - tall}h${to * 32}`, '#4A2A34', 3.4);
  // The cloth is moved to the chosen side and not mirrored, since mirroring would reverse the
  // written sign.
  placed(ctx, { x: x + to * 17, y: 10 - tall }, () => {
    paint(ctx, 'M-13 0H13V54L0 46L-13 54Z', colour, { contour: 1 });
    write(ctx, sign, 0, 22, 22, '#FFF3C8', { align: 'center', face: font.brush });
  });
}

function legionHall(ctx: Context) {
  terrace(ctx, 118, 22);
  flag(ctx, -92, 190, '#D8402C', '义', -1);
  flag(ctx, 92, 190, '#D8402C', '盟');
  hall(ctx, 0, -20, 1.14, { wall: '#B23A30', roof: '#D69A36' });
  for (const x of [-98, 98]) lantern(ctx, x, -58);
}

/**
 * Built upwards, storey by storey, so that each roof covers the top of the wall beneath it. The
 * lanterns and jars come last, in front of everything.
 */
function tavern(ctx: Context) {
  terrace(ctx, 92, 10);
  flag(ctx, 62, 214, '#2F6A9A', '酒');
  paint(ctx, 'M-72-10V-72H72V-10Z', '#A8603A');
  for (const x of [-48, 48]) lit(ctx, x, -54, 28, 26);
  fillBox(ctx, -19, -60, 38, 50, linear(ctx, [0, -60, 0, -10], ['#FFE9A0', '#F6A93A']));
  fill(ctx, 'M-20-62H-1V-40H-20ZM1-62H20V-40H1Z', '#2F6A9A');
  eaves(ctx, -70, 88, 58, 18, '#7A3050', 1);
  paint(ctx, 'M-54-86V-132H54V-86Z', '#F0DDC0');
  for (const x of [-32, 0, 32]) lit(ctx, x, -122, 22, 24);
  line(ctx, 'M-60-98H60M-60-88H60M-60-98v10M-30-98v10M0-98v10M30-98v10M60-98v10', '#B23A30', 3);
  eaves(ctx, -130, 74, 34, 34, '#7A3050', 1);
  line(ctx, 'M-34-164H34', '#F2C261', 4);
  for (const [x, y] of [
    [-86, -52],
    [86, -52],
    [-72, -113],
    [72, -113],
  ])
    lantern(ctx, x, y);
  for (const [x, y, size] of [
    [-70, 4, 1],
    [-48, 8, 0.75],
    [66, 6, 0.9],
  ])
    jar(ctx, x, y, size);
}

function mine(ctx: Context) {
  fill(ctx, ellipse(6, 0, 112, 14), withAlpha('#1E0A24', 0.3));
  paint(ctx, 'M-96 0L-84-84L-52-120L-26-172L16-186L52-136L80-104L106 0Z', '#7C8CA0');
  // The shaded side of the rock has no contour, so that no hard line runs down its middle.
  paint(ctx, 'M16-186L52-136L80-104L106 0H48L36-96Z', '#5E6C8A', { contour: 0 });
  pine(ctx, -34, -146, 0.42, -1);
  fill(ctx, 'M-40 0V-62Q0-96 40-62V0Z', radial(ctx, 0, -16, 70, ['#FFD98C', '#C8622E', '#3A1C3A']));
  gate(ctx, 0, 0, 0.98, { wall: TIMBER, roof: '#3F7A5E' });
  // Each crystal is drawn from its foot at the origin, so the turn tilts it about the point where
  // it sits in the rock.
  for (const [x, y, turn, colour] of [
    [66, -92, 20, '#6FC6FF'],
    [78, -70, 44, '#DB9BFF'],
    [-70, -70, -30, '#82E0B0'],
    [22, -150, 8, '#FFE14D'],
  ] as const)
    placed(ctx, { x, y, turn }, () =>
      glowing(ctx, colour, 10, () =>
        paint(ctx, 'M-7 0V-20L0-30L7-20V0Z', colour, { light: 0.6, contour: 1 }),
      ),
    );
  // The rails spread from 24 apart at the mouth to 48 at the front, which makes them seem to come
  // nearer.
  line(ctx, 'M-12-8L-24 12M12-8L24 12M-18 0H18M-24 8H24', '#5A3A34', 3);
  icon(ctx, 'ore', 70, -18, 60, ['#A8603A', '#F4C868', '#6E655F']);
  icon(ctx, 'wooden-crate', -70, -14, 40, ['#C08A58', '#E6B87A']);
}

function pavilion(ctx: Context) {
  for (const [x, tall] of [
    [-92, 150],
    [-78, 186],
    [-62, 160],
    [68, 178],
    [84, 140],
  ]) {
    line(ctx, `M${x} -4V${-tall}`, '#2F7A4A', 6);
    // A joint every 27, with leaves only above 80. The odd spacing flips the parity each time, so
    // leaves change sides: on a stalk of 150 they sit at 94 on the left, 121 on the right and 148
    // on the left. An even spacing would put them all on one side.
    for (let y = 40; y <= tall; y += 27) {
      line(ctx, `M${x - 3} ${-y}h6`, '#BFEFA0', 2);
      if (y > 80)
        placed(ctx, { x, y: -y, stretchX: y % 2 ? 1 : -1, stretchY: 1 }, () =>
          paint(ctx, 'M0 0C8-16 20-18 28-14C20-4 10 0 0 0Z', '#5CBA62', { contour: 0.8 }),
        );
    }
  }
  // Painted after the bamboo, to stand in front of the stalks' feet.
  terrace(ctx, 80, 16);
  fillBox(ctx, -50, -96, 100, 80, radial(ctx, 0, -56, 62, ['#FFF0C0', '#E8A860']));
  paint(ctx, roundedBox(-17, -86, 34, 54, 2), '#FFF8E6', { contour: 1 });
  write(ctx, '道', 0, -59, 30, '#3A2030', { align: 'center', face: font.brush });
  for (const x of [-56, -32, 32, 56])
    paint(ctx, roundedBox(x - 4, -100, 8, 84, 1), '#B23A30', { contour: 1 });
  eaves(ctx, -96, 78, 34, 26, '#2F8578', 1);
  eaves(ctx, -122, 50, 3, 46, '#2F8578', 1);
  paint(ctx, ellipse(0, -172, 7), '#F2C261');
  for (const x of [-76, 76]) lantern(ctx, x, -78, 0.9);
}

function sutraTower(ctx: Context) {
  fill(
    ctx,
    ellipse(0, -130, 96),
    radial(ctx, 0, -130, 96, [withAlpha('#FFE9A0', 0.7), withAlpha('#FFE9A0', 0)]),
  );
  terrace(ctx, 84, 14);
  pagoda(ctx, 0, -12, 1.36, 4, { wall: '#E8C890', roof: '#A8402E', lamp: '#FF9A44' });
  for (const to of [-1, 1]) {
    line(ctx, `M${to * 20} -150L${to * 92} -20`, '#FFF3D6', 1.2);
    // The steps of 9.4 across and 17 down follow the slope of the cord, which falls 130 over 72,
    // so the pennants stay on it. A change to either end of the cord needs new steps here.
    for (const [index, colour] of ['#3E94D0', '#FFF6E0', '#E8502E', '#4FAE5E', '#F4C868'].entries())
      fill(ctx, `M${to * (44 + index * 9.4)} ${-107 + index * 17}l${to * 7} 12l${to * 9}-12Z`, colour);
  }
}

function altar(ctx: Context) {
  fill(ctx, ellipse(4, -4, 108, 22), withAlpha('#1E0A24', 0.3));
  // The wide tier comes first and the narrow one stands on it. Each is a dark disc with a lighter
  // one 8 higher, which leaves the rim showing as its side.
  for (const [y, half] of [
    [-10, 100],
    [-24, 80],
  ]) {
    paint(ctx, ellipse(0, y, half, 20), '#8C7F90');
    paint(ctx, ellipse(0, y - 8, half, 18), '#D9CDBE');
  }
  glowing(ctx, '#DB9BFF', 22, () => paint(ctx, ellipse(0, -100, 70), '#9A8CB0'));
  fill(ctx, ellipse(0, -100, 55), radial(ctx, 0, -100, 55, ['#FFFFFF', '#C8A0FF', '#5A3AB0', '#232A62']));
  for (let arm = 0; arm < 5; arm++) {
    placed(ctx, { y: -100, turn: arm * 72 }, () =>
      line(ctx, 'M0 0C18-10 36 4 34 36', withAlpha('#FFFFFF', 0.55), 2.4),
    );
    // Sine across and minus cosine down start at the top and go clockwise, like the arms' turns of
    // 72 degrees. Mark 0 is at (0, -170) and mark 1 near (66.6, -121.6), on the rim of the disc.
    const angle = (arm * 2 * Math.PI) / 5;
    factionMark(ctx, Math.sin(angle) * 70, -100 - Math.cos(angle) * 70, 20, arm);
  }
}

/** By the building's number, from 1. */
export const houses = [legionHall, tavern, mine, pavilion, sutraTower, altar];
