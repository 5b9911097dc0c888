/** What offers give, painted for their posters: about 200 wide and 170 high, standing on (0, 0). */
import {
  type Context,
  ellipse,
  fill,
  folds,
  GOLD,
  glowing,
  line,
  paint,
  placed,
  roundedBox,
  TRIM,
  VERMILION,
  within,
} from '../kit/brush';
import { type Hex, lighten, withAlpha } from '../kit/colour';

/**
 * Paints single objects from path strings and ellipses in fixed coordinates, with y negative
 * upwards from the ground. Each painter takes only the drawing context and keeps nothing between
 * calls; place and scale on a poster come from `shown`, which looks the painter up by name in the
 * record at the end. Inside a painter the order of calls is the depth: ground shadow and back
 * parts first, then whatever must cover them. Small helpers such as the ingot, the coin and the
 * box take a place and a size and are reused by several painters.
 */
type Painter = (ctx: Context) => void;

/**
 * `wide` is half the width, so the usual 92 gives a shadow 184 across. It has to be the first
 * thing painted, since the object is meant to cover it.
 */
const shadow = (ctx: Context, wide = 92) => fill(ctx, ellipse(0, 2, wide, 11), withAlpha('#1E0A24', 0.4));

/**
 * The point (x, y) is near the foot: the body reaches 46 to each side and 6 below it, so a pile
 * needs rows some 40 apart.
 */
function ingot(ctx: Context, x: number, y: number, size = 1) {
  placed(ctx, { x, y, stretchX: size }, () => {
    paint(ctx, 'M-46-30C-36-20-26-20-20-23H20C26-20 36-20 46-30C48-6 32 6 0 6C-32 6-48-6-46-30Z', '#F2B43A', {
      light: 0.5,
    });
    paint(ctx, 'M-21-22C-20-46 20-46 21-22C12-15-12-15-21-22Z', '#FFD25A', { light: 0.6 });
    line(ctx, 'M-34-14C-26-6-16-3-4-2', withAlpha('#FFF6CF', 0.9), 3);
  });
}

/**
 * The outline and the inner ring are round, so it is the square hole that shows the turn.
 */
function coin(ctx: Context, x: number, y: number, metal: Hex, turn = 0, size = 1) {
  placed(ctx, { x, y, turn, stretchX: size }, () => {
    paint(ctx, ellipse(0, 0, 19), metal, { light: 0.5 });
    line(ctx, ellipse(0, 0, 14), withAlpha('#FFF6CF', 0.7), 2);
    paint(ctx, 'M-5.5-5.5H5.5V5.5H-5.5Z', '#6A3420', { contour: 1, lit: 0 });
  });
}

const COPPER = '#D8884A';

function coins(ctx: Context) {
  shadow(ctx);
  // Each coin lies 10 above the last and is pushed aside by a repeating -2, 0, 2, -1, 1, which
  // makes the pile uneven without chance numbers. Level 3, for example, gives 21 % 5 - 2 = -1. The
  // short pile comes last and so stands in front of the tall one.
  for (const [x, count] of [
    [-58, 5],
    [58, 7],
    [-16, 10],
    [22, 3],
  ])
    for (let level = 0; level < count; level++)
      placed(ctx, { x: x + ((level * 7) % 5) - 2, y: -7 - level * 10 }, () => {
        paint(ctx, 'M-25-5V4C-25 15 25 15 25 4V-5Z', COPPER);
        paint(ctx, ellipse(0, -5, 25, 9), lighten(COPPER, 0.18), { light: 0.4 });
        // Only the top coin gets its hole, because the next coin covers the face of every other
        // one.
        if (level === count - 1) paint(ctx, 'M-7-5L0-8L7-5L0-2Z', '#6A3420', { contour: 0.8, lit: 0 });
      });
  // The cord goes on before the coin at (72, -106), which then hangs in front of it.
  line(ctx, 'M74-88C98-104 98-132 74-140', VERMILION, 5);
  coin(ctx, 72, -106, '#E8A050', 20, 1.1);
  coin(ctx, -66, -82, '#F2B43A', -14, 1.2);
}

function ingots(ctx: Context) {
  shadow(ctx, 104);
  // The rows run from back to front: the ingot at -40 covers the foot of the one at -80, and the
  // three on the ground come last and cover the feet of those behind.
  for (const [x, y] of [
    [-50, -44],
    [50, -44],
    [0, -80],
    [0, -40],
    [-62, -6],
    [62, -6],
    [0, -2],
  ])
    ingot(ctx, x, y, 1.06);
  coin(ctx, -96, -12, '#F2B43A', 10, 0.8);
  coin(ctx, 98, -14, '#F2B43A', -20, 0.8);
}

/** A box of lacquer with fittings of gold; open, its light shines out. */
function box(ctx: Context, x: number, y: number, size: number, colour: Hex) {
  placed(ctx, { x, y, stretchX: size }, () => {
    paint(ctx, 'M-52-54H52V0H-52Z', colour, { light: 0.3 });
    // Both sides come from one path mirrored by the sign. In these strings the minus of a y also
    // parts it from the x before it, so a coordinate that is zero or positive needs a space, as
    // after `side * 52`.
    for (const side of [-1, 1]) {
      paint(ctx, `M${side * 52} 0V-20L${side * 32} 0Z`, GOLD, { contour: 1.2 });
      line(
        ctx,
        `M${side * 38}-38C${side * 20}-46 ${side * 18}-24 ${side * 30}-24C${side * 38}-26 ${side * 32}-34 ${side * 28}-31`,
        withAlpha(TRIM, 0.8),
        3,
      );
    }
    paint(ctx, 'M-58-72H58V-52H-58Z', lighten(colour, 0.1), { light: 0.35 });
    line(ctx, 'M-58-54H58', GOLD, 4);
    paint(ctx, ellipse(0, -50, 13), GOLD, { light: 0.5 });
    paint(ctx, 'M-3-50H3V-34H-3Z', '#B8762A', { contour: 1 });
  });
}

function gifts(ctx: Context) {
  shadow(ctx, 104);
  box(ctx, -30, 0, 1.06, '#A82C3A');
  box(ctx, 52, 0, 0.84, '#2F7A7E');
  // The third box stands on the lid of the first: that lid's top is at -72, which at size 1.06
  // comes to about -76.
  box(ctx, -22, -76, 0.78, '#6A3A9A');
  // The two envelopes turn around their lower ends at -60, the height of the right box's lid (72
  // times 0.84), so they fan out from it.
  for (const [x, turn] of [
    [40, 8],
    [66, 24],
  ])
    placed(ctx, { x, y: -60, turn }, () => {
      paint(ctx, 'M-17-62H17V0H-17Z', '#E0402C', { light: 0.35 });
      paint(ctx, 'M-17-62H17V-46Q0-34-17-46Z', '#C02A28', { contour: 1.2 });
      paint(ctx, ellipse(0, -36, 8), GOLD, { light: 0.5 });
    });
}

/**
 * The hoard lies inside only through the order of painting: lid, light, ingots and gems first,
 * then the front wall. The light reaches down to -52 and the wall starts at -74, so the wall cuts
 * it off; painted earlier, the wall would have the treasure lying before it.
 */
function chest(ctx: Context) {
  shadow(ctx, 100);
  paint(ctx, 'M-74-76L-62-142C-30-158 30-158 62-142L74-76Z', '#7A2A34', { light: 0.25 });
  line(ctx, 'M-60-140C-30-154 30-154 60-140', GOLD, 6);
  glowing(ctx, '#FFD25A', 26, () => fill(ctx, ellipse(0, -78, 68, 26), '#FFE9A0'));
  for (const [x, y] of [
    [-36, -78],
    [36, -78],
    [0, -88],
  ])
    ingot(ctx, x, y, 0.72);
  for (const [x, y, colour] of [
    [-18, -84, '#3EC0A0'],
    [22, -80, '#D84A8A'],
    [-52, -82, '#4A90E0'],
  ] as const)
    paint(ctx, `M${x - 10} ${y}L${x} ${y - 14}L${x + 10} ${y}L${x} ${y + 13}Z`, colour, { light: 0.6 });
  paint(ctx, 'M-78-74H78L70 0H-70Z', '#A83A40', { light: 0.3 });
  // `x` is the left edge of a strap 12 wide, so -58 and 46 are mirror images: one ends at -46, the
  // other at 58.
  for (const x of [-58, 46]) paint(ctx, `M${x}-74H${x + 12}V0H${x}Z`, GOLD, { contour: 1.2 });
  line(ctx, 'M-78-72H78', GOLD, 7);
  paint(ctx, ellipse(0, -54, 16), GOLD, { light: 0.5 });
  paint(ctx, 'M-4-56H4V-44H-4Z', '#5A2420', { contour: 0 });
}

function peach(ctx: Context, x: number, y: number, size: number, turn = 0) {
  placed(ctx, { x, y, turn, stretchX: size }, () => {
    // The leaves come before the fruit, which covers the point where they meet at (0, -8).
    for (const leaf of ['M0-8C-12-44-54-44-66-22C-44-4-16 2 0-8Z', 'M0-8C12-44 50-48 64-28C44-6 16 2 0-8Z'])
      paint(ctx, leaf, '#5FAE56', {
        light: 0.3,
        pattern: () => folds(ctx, 'M0-8L-50-24M0-8L48-28', '#5FAE56', 3),
      });
    paint(ctx, 'M4-92C18-78 50-66 50-34C50-8 28 6 0 6C-28 6-50-8-50-34C-50-66-12-72 4-92Z', '#FFD0A8', {
      light: 0.5,
      dark: 0.1,
      pattern() {
        glowing(ctx, '#F0506A', 26, () =>
          fill(
            ctx,
            'M4-94C30-76 56-60 52-30L30-44L0-62L-36-56C-30-70-6-76 4-94Z',
            withAlpha('#F2607A', 0.75),
          ),
        );
        line(ctx, 'M4-90C-14-64-18-30-2 4', withAlpha('#C84A5A', 0.6), 3.4);
      },
    });
  });
}

function peaches(ctx: Context) {
  shadow(ctx, 104);
  paint(ctx, 'M-40-12H40L52 0H-52Z', '#3E86A8');
  paint(ctx, 'M-104-34C-90-4 90-4 104-34Z', '#CFE6F0', {
    light: 0.5,
    pattern: () => line(ctx, 'M-96-26C-60-6 60-6 96-26', '#3E86BE', 4),
  });
  // The two outer peaches come first, so the larger one in the middle overlaps both.
  peach(ctx, -50, -36, 0.92, -8);
  peach(ctx, 52, -36, 0.92, 8);
  peach(ctx, 0, -46, 1.22);
}

function riceParcel(ctx: Context, x: number, y: number, size: number, turn: number) {
  placed(ctx, { x, y, turn, stretchX: size }, () => {
    paint(
      ctx,
      'M0-84C10-84 16-76 22-66L56-10C62 2 54 8 42 8H-42C-54 8-62 2-56-10L-22-66C-16-76-10-84 0-84Z',
      '#5E9A4A',
      {
        light: 0.35,
        pattern() {
          fill(ctx, 'M0-90L-8 10H70Z', withAlpha('#3A6E3A', 0.45));
          folds(ctx, 'M-6-78L-44 4M-4-78L-26 8M6-78L20 8M8-76L40 4', '#4E8A40', 2.6);
        },
      },
    );
    line(ctx, 'M-36-34L36-26M-48-12L50-20M-20-58L24-52', '#E8553F', 4.6);
    line(ctx, 'M2-28C-22-50-34-30 2-28C34-52 42-28 2-28L-8-8M2-28L16-10', '#E8553F', 4);
  });
}

function riceParcels(ctx: Context) {
  shadow(ctx, 104);
  paint(ctx, 'M-106-22C-80 6 80 6 106-22Z', '#C88A50', {
    light: 0.35,
    pattern: () => folds(ctx, 'M-90-14H90M-70-5H70', '#C88A50', 3),
  });
  // Here the middle parcel is the one behind: it is set higher and painted first, and the two
  // lower ones cover its corners.
  riceParcel(ctx, 0, -50, 1.05, 4);
  riceParcel(ctx, -54, -20, 0.94, -8);
  riceParcel(ctx, 54, -20, 0.94, 10);
}

function lantern(ctx: Context) {
  // This one hangs from its cord instead of standing, so unlike the others it has no shadow on the
  // ground.
  line(ctx, 'M0-176V-150', '#7A1F2A', 5);
  glowing(ctx, '#FFB04A', 30, () =>
    paint(ctx, 'M-40-142C-96-126-96-52-40-36H40C96-52 96-126 40-142Z', '#E8452E', {
      light: 0.5,
      pattern() {
        fill(ctx, ellipse(0, -88, 44, 50), withAlpha('#FFD27A', 0.5));
        line(ctx, 'M-24-142C-52-120-52-58-24-36M0-142V-36M24-142C52-120 52-58 24-36', '#FFC86A', 3);
      },
    }),
  );
  // The two caps follow the body because they hide its cut ends at -142 and -36.
  paint(ctx, 'M-44-152H44V-138H-44Z', GOLD, { light: 0.5 });
  paint(ctx, 'M-44-40H44V-27H-44Z', GOLD, { light: 0.5 });
  // The strand at x 0 counts as false in the test and ends at 4, while the other four stop at -4,
  // so the tassel is longest in the middle.
  for (const x of [-30, -15, 0, 15, 30]) line(ctx, `M${x}-26V${x ? -4 : 4}`, '#F2B441', 6);
  paint(ctx, 'M0-116L24-88L0-60L-24-88Z', GOLD, { light: 0.5 });
}

function key(ctx: Context) {
  shadow(ctx, 60);
  // The key is drawn upright and turned as a whole, which keeps its paths on straight axes. The
  // shadow stays outside this block, or it would tilt with the key.
  placed(ctx, { x: 8, y: -76, turn: 38 }, () => {
    glowing(ctx, '#FFD25A', 22, () => paint(ctx, 'M-9-26H9V84H-9Z', '#F2B43A', { light: 0.5 }));
    paint(ctx, 'M9 48H36V58H24V66H36V80H9Z', '#F2B43A', { light: 0.5 });
    paint(
      ctx,
      'M0-92C16-92 24-82 22-72C36-70 40-54 32-44C28-32 14-26 0-26C-14-26-28-32-32-44C-40-54-36-70-22-72C-24-82-16-92 0-92Z',
      '#FFC84A',
      {
        light: 0.5,
      },
    );
    paint(ctx, 'M0-72L13-56L0-40L-13-56Z', '#3EC0A0', { light: 0.6 });
    line(ctx, 'M0-92C-8-112 8-112 0-92', VERMILION, 5);
  });
}

function wheel(ctx: Context) {
  shadow(ctx, 70);
  paint(ctx, 'M-14-60L-46 0H46L14-60Z', '#7A2A34');
  placed(ctx, { y: -94 }, () => {
    paint(ctx, ellipse(0, 0, 80), GOLD, { light: 0.5 });
    // Eight wedges, 45 degrees apart, fill the circle: a wedge reaches 27 to each side at a height
    // of 65, about 22.5 degrees either way. With four colours in turn, opposite wedges match, as 0
    // and 4 do. Odd wedges carry a coin, even ones a lozenge, and the gold disc of radius 80 stays
    // visible as a rim 10 wide.
    for (let part = 0; part < 8; part++)
      placed(ctx, { turn: part * 45 }, () => {
        fill(ctx, 'M0 0L-27-65A70 70 0 0 1 27-65Z', ['#E0483A', '#FFF0D0', '#3E9A8A', '#FFE08A'][part % 4]);
        if (part % 2) coin(ctx, 0, -46, '#F2B43A', 0, 0.6);
        else paint(ctx, 'M-9-46L0-58L9-46L0-34Z', '#FFE9A0', { contour: 1.2 });
      });
    paint(ctx, ellipse(0, 0, 17), GOLD, { light: 0.6 });
    // The pointer is outside the loop's turns, so it stays at the top of the wheel, across the
    // rim.
    paint(ctx, 'M0-98L-13-76H13Z', VERMILION);
  });
}

function dice(ctx: Context) {
  shadow(ctx, 96);
  const die = (x: number, y: number, size: number, turn: number) =>
    placed(ctx, { x, y, turn, stretchX: size }, () => {
      // The first path is the whole outline of the die. The lighter top and the darker right face
      // are laid over it, and what is left uncovered is the left face.
      paint(ctx, 'M0-92L48-68V-16L0 8L-48-16V-68Z', '#F6E8D0');
      paint(ctx, 'M0-92L48-68L0-44L-48-68Z', '#FFFBF0', { light: 0.6 });
      paint(ctx, 'M0-44L48-68V-16L0 8Z', '#E6CFB0');
      fill(ctx, ellipse(0, -68, 15, 8), VERMILION);
      // Four spots for the left face, set lower towards the middle edge to follow the slant of
      // that face; the three after them belong to the right face.
      for (const [spotX, spotY] of [
        [-34, -48],
        [-14, -18],
        [-34, -26],
        [-14, -38],
      ])
        fill(ctx, ellipse(spotX, spotY, 5, 7), '#3A2A5A');
      for (const [spotX, spotY] of [
        [14, -38],
        [24, -30],
        [34, -22],
      ])
        fill(ctx, ellipse(spotX, spotY, 5, 7), '#3A2A5A');
    });
  die(-42, -4, 1, -6);
  die(50, -2, 0.86, 10);
  // The third die is smaller and comes last, so it lies over the upper corners of the two below.
  die(8, -74, 0.78, 16);
}

function lots(ctx: Context) {
  shadow(ctx, 62);
  // Each stick turns around its foot at -62, and the cup painted afterwards starts at -92, so
  // about 30 of each stick is hidden in it. The paths write a minus sign before `tall - 62` and
  // the like, so `tall` must stay above 62, or two signs would meet and spoil the path.
  for (const [x, turn, tall] of [
    [-26, -18, 100],
    [-12, -8, 118],
    [2, 2, 108],
    [16, 10, 122],
    [28, 20, 98],
  ])
    placed(ctx, { x, y: -62, turn }, () => {
      paint(ctx, `M-7 0V-${tall - 8}Q0-${tall + 2} 7-${tall - 8}V0Z`, '#F0D09A', { light: 0.4 });
      // The red tip repeats the rounded end of the stick and begins 14 below its shoulder; for a
      // stick of 100 it runs from -78 over the shoulder at -92.
      paint(ctx, `M-7-${tall - 22}V-${tall - 8}Q0-${tall + 2} 7-${tall - 8}V-${tall - 22}Z`, VERMILION, {
        contour: 1,
      });
      line(ctx, `M0-${tall - 32}V-${tall - 62}`, '#7A3A2A', 2.6);
    });
  paint(ctx, 'M-48-92H48L42 0H-42Z', '#A8322E', { light: 0.35 });
  paint(ctx, ellipse(0, -92, 48, 9), '#5A1A20', { lit: 0 });
  line(ctx, 'M-47-80H47M-43-12H43', GOLD, 6);
  paint(ctx, 'M0-70L22-46L0-22L-22-46Z', GOLD, { light: 0.5 });
}

function incense(ctx: Context) {
  shadow(ctx, 76);
  // `lean` moves only the upper end: the stick at -16 starts at x -16 and ends at -21. The ember
  // and the start of the smoke use the same sum and stay on the tip.
  for (const [x, lean] of [
    [-16, -5],
    [0, 0],
    [16, 5],
  ]) {
    line(ctx, `M${x}-74L${x + lean}-126`, '#A8603A', 5);
    glowing(ctx, '#FF8A2A', 10, () => fill(ctx, ellipse(x + lean, -128, 4), '#FFC86A'));
    line(ctx, `M${x + lean}-136C${x - 18}-150 ${x + 18}-162 ${x}-178`, withAlpha('#FFFFFF', 0.6), 5);
  }
  // Legs and handles come before the bowl so that it covers their joints, and the rim at the end
  // covers the lower ends of the sticks.
  for (const x of [-44, 0, 44]) paint(ctx, `M${x - 9}-22L${x - 6} 0H${x + 6}L${x + 9}-22Z`, '#B8883E');
  for (const side of [-1, 1])
    line(ctx, `M${side * 54}-72C${side * 90}-100 ${side * 92}-46 ${side * 62}-46`, '#B8883E', 9);
  paint(ctx, 'M-66-72C-78-20-40-12 0-12C40-12 78-20 66-72Z', '#D8A24A', {
    light: 0.45,
    pattern: () => line(ctx, 'M-58-42H-34V-28H-46M-24-42H0V-28H-12M10-42H34V-28H22M44-42H60', '#8A5A24', 4),
  });
  paint(ctx, 'M-72-84H72V-68H-72Z', '#E8BC62', { light: 0.5 });
}

function bundle(ctx: Context) {
  shadow(ctx, 84);
  // The same line is drawn twice, 12 wide in dark and 8 wide in a lighter brown, which leaves an
  // edge of 2 on each side of the pole.
  line(ctx, 'M-86-8L74-150', '#5A3020', 12);
  line(ctx, 'M-86-8L74-150', '#B4743C', 8);
  paint(ctx, 'M0-88C50-88 80-54 70-24C64 0 34 4 0 4C-34 4-64 0-70-24C-80-54-50-88 0-88Z', '#3E86A8', {
    light: 0.35,
    pattern() {
      // Each blossom is five petals turned by 72 degrees around its own middle, with every petal
      // set 6 away from that point.
      for (const [x, y] of [
        [-44, -50],
        [-20, -20],
        [16, -52],
        [44, -26],
        [-52, -14],
        [14, -8],
      ])
        for (let petal = 0; petal < 5; petal++)
          placed(ctx, { x, y, turn: petal * 72 }, () =>
            fill(ctx, ellipse(0, -6, 4, 5), withAlpha('#FFF0D8', 0.85)),
          );
      folds(ctx, 'M-14-84C-34-66-42-44-40-22M14-84C34-66 42-44 40-22', '#3E86A8', 4);
    },
  });
  for (const side of [-1, 1])
    paint(
      ctx,
      `M0-92C${side * 20}-134 ${side * 54}-140 ${side * 68}-126C${side * 58}-100 ${side * 26}-84 0-86Z`,
      '#4E9ABC',
      {
        light: 0.35,
      },
    );
  // The knot is painted last because it covers the place where the two ears of cloth meet.
  paint(ctx, ellipse(0, -90, 17, 13), '#5FAECC', { light: 0.4 });
}

/** In a winged hat and with the beard that everybody knows, an ingot in his hands. */
function wealthGod(ctx: Context) {
  shadow(ctx, 90);
  paint(ctx, 'M-34-92C-76-84-92-30-88 0H88C92-30 76-84 34-92Z', '#D8302C', {
    light: 0.3,
    pattern() {
      fill(ctx, 'M-14-96L0-60L14-96L24 6H-24Z', '#F2B441');
      line(ctx, 'M-88-10C-40 0 40 0 88-10', TRIM, 9);
      folds(ctx, 'M-52-70C-60-44-60-24-56-6M52-70C60-44 60-24 56-6', '#D8302C', 4);
    },
  });
  // The wings of the hat and the ears come before face and hat, which cover their inner ends.
  for (const side of [-1, 1]) {
    paint(
      ctx,
      `M${side * 22}-148C${side * 54}-166 ${side * 84}-160 ${side * 92}-146C${side * 80}-134 ${side * 50}-132 ${side * 22}-138Z`,
      '#3A2440',
      {
        pattern: () => line(ctx, `M${side * 30}-146H${side * 84}`, TRIM, 3),
      },
    );
    paint(ctx, ellipse(side * 37, -112, 8, 12), '#F8CFA8');
  }
  paint(ctx, 'M-37-122C-38-84-22-72 0-72C22-72 38-84 37-122Z', '#FFDCB8', { light: 0.4 });
  paint(
    ctx,
    'M-38-126C-44-150-30-164-24-166C-20-186 20-186 24-166C30-164 44-150 38-126C14-134-14-134-38-126Z',
    '#C8282C',
    {
      light: 0.3,
      pattern: () => line(ctx, 'M-40-128C-14-138 14-138 40-128', TRIM, 9),
    },
  );
  paint(ctx, 'M0-166L10-152L0-138L-10-152Z', '#3EC0A0', { light: 0.6 });
  // `x` is the middle of an eye; the cheek uses 1.6 times that, so an eye at 15 has its blush at
  // 24, further out.
  for (const x of [-15, 15]) {
    line(ctx, `M${x - 8}-110Q${x}-119 ${x + 8}-110`, '#2A1020', 3.4);
    line(ctx, `M${x - 9}-121Q${x}-127 ${x + 9}-121`, '#2A1020', 4);
    fill(ctx, ellipse(x * 1.6, -101, 7, 4.5), withAlpha('#F2607A', 0.5));
  }
  paint(ctx, ellipse(0, -103, 6, 5), '#FFC8A0', { contour: 1.2 });
  // Beard, then mouth, then moustache: the mouth would vanish under the beard if it came earlier.
  paint(ctx, 'M-30-96C-16-100-8-94 0-96C8-94 16-100 30-96C32-68 16-54 0-34C-16-54-32-68-30-96Z', '#2E2034', {
    pattern: () => folds(ctx, 'M-14-88C-12-70-6-58 0-46M14-88C12-70 6-58 0-46M0-84V-52', '#5A4660', 2.6),
  });
  paint(ctx, 'M-9-91Q0-83 9-91Q0-78-9-91Z', '#D8504A', { contour: 1 });
  line(ctx, 'M-4-97C-16-100-30-92-38-80M4-97C16-100 30-92 38-80', '#2E2034', 5);
  // The ingot goes on before sleeves and hands. It reaches 44 to each side and the hands are
  // centred at 35, so they lie over its ends and seem to hold it.
  ingot(ctx, 0, -12, 0.96);
  for (const side of [-1, 1]) {
    paint(
      ctx,
      `M${side * 84}-34C${side * 70}-60 ${side * 52}-44 ${side * 36}-24L${side * 40}-2C${side * 60} 2 ${side * 84}-4 ${side * 84}-34Z`,
      '#E8483A',
      {
        light: 0.3,
      },
    );
    paint(ctx, ellipse(side * 35, -14, 10, 9), '#FFDCB8');
  }
}

/** A lord's hair crown, its long pin through it. */
function crown(ctx: Context) {
  shadow(ctx, 76);
  // The pin is a dark line of 11 with a light one of 6 on top, leaving 2.5 of edge on each side.
  // It has to precede the crown, which hides its middle.
  line(ctx, 'M-104-52H104', '#8A5420', 11);
  line(ctx, 'M-104-52H104', '#FFE08A', 6);
  paint(ctx, ellipse(-104, -52, 10), '#3EC0A0', { light: 0.6 });
  paint(
    ctx,
    'M-64-34C-78-84-56-132-40-150L-22-104L0-172L22-104L40-150C56-132 78-84 64-34L58-14H-58Z',
    '#F2B43A',
    {
      light: 0.5,
      pattern() {
        folds(ctx, 'M-40-140C-52-104-54-70-46-36M40-140C52-104 54-70 46-36', '#F2B43A', 4);
        line(
          ctx,
          'M-30-48C-48-70-30-92-20-76C-14-64-28-60-28-68M30-48C48-70 30-92 20-76C14-64 28-60 28-68',
          '#A8641E',
          4,
        );
      },
    },
  );
  paint(ctx, 'M0-128L16-98L0-66L-16-98Z', '#E0402C', { light: 0.6 });
  paint(ctx, 'M-74-38C-40-26 40-26 74-38L66 0C36 10-36 10-66 0Z', '#FFC84A', { light: 0.5 });
  // The gem at x 0 counts as false in the test and is red; the two beside it are green.
  for (const [x, y] of [
    [-42, -14],
    [0, -10],
    [42, -14],
  ])
    paint(ctx, ellipse(x, y, 9, 8), x ? '#3EC0A0' : '#E0402C', { light: 0.6 });
}

function almanac(ctx: Context) {
  shadow(ctx, 74);
  paint(ctx, roundedBox(-62, -150, 124, 150, 7), '#A8322E', { light: 0.3 });
  paint(ctx, 'M-52-122H52V-10H-52Z', '#FFF4DC', { light: 0.3 });
  line(ctx, 'M-40-136H40', GOLD, 7);
  // Twenty days in rows of five: day 13 is in column 3 of row 2, at (19.5, -54). Days 0 to 12 are
  // filled discs and the other seven are open rings.
  for (let day = 0; day < 20; day++) {
    const [x, y] = [-39 + (day % 5) * 19.5, -106 + Math.floor(day / 5) * 26];
    if (day < 13) paint(ctx, ellipse(x, y, 8), VERMILION, { contour: 1, light: 0.4 });
    else line(ctx, ellipse(x, y, 7), '#C8A078', 2.4);
  }
  line(ctx, 'M-40-160V-142M40-160V-142M-40-160Q0-188 40-160', '#7A1F2A', 5);
}

/** A round shield of lacquer with a rim and a boss of gold. */
function shield(ctx: Context) {
  // No ground shadow here, because the callers paint their own; `brokenShield` runs this twice and
  // would otherwise get two.
  paint(ctx, ellipse(0, -84, 66), GOLD, { light: 0.5 });
  paint(ctx, ellipse(0, -84, 54), '#A8322E', { light: 0.35 });
  // Twelve rivets, 30 degrees apart, at a distance of 60, which is the middle of the gold rim
  // between 54 and 66.
  for (let rivet = 0; rivet < 12; rivet++)
    placed(ctx, { y: -84, turn: rivet * 30 }, () => fill(ctx, ellipse(0, -60, 3.6), '#7A4412'));
  line(ctx, ellipse(0, -84, 38), withAlpha('#FFE08A', 0.8), 3);
  paint(ctx, ellipse(0, -84, 19), GOLD, { light: 0.6 });
}

/** Two straight swords with tassels, crossed over a shield. */
function swords(ctx: Context) {
  shadow(ctx, 80);
  shield(ctx);
  // Each sword is drawn upright and turned around a point on its blade near the shield's middle,
  // by 42 degrees to either side. The one leaning right comes second and lies on top. Within a
  // sword the guard follows the blade to cover its lower end.
  for (const side of [-1, 1])
    placed(ctx, { y: -80, turn: side * 42 }, () => {
      paint(ctx, 'M-8 46L-9-84L0-104L9-84L8 46Z', '#D3DEE6', { light: 0.6 });
      line(ctx, 'M0 42V-88', withAlpha('#51667A', 0.7), 2);
      paint(ctx, 'M-25 44C-10 38 10 38 25 44L20 56H-20Z', GOLD, { light: 0.5 });
      paint(ctx, roundedBox(-6, 55, 12, 28, 4), '#5A2C4A');
      paint(ctx, ellipse(0, 87, 8), GOLD, { light: 0.5 });
      line(ctx, 'M0 94V112', VERMILION, 7);
    });
}

/** The same shield in two halves. */
function brokenShield(ctx: Context) {
  shadow(ctx, 84);
  // A piece of path without a beginning: each half puts its own outer corner before it and closes
  // the outline after it. As both use the same points, the broken edges fit each other.
  const crack = 'L10-152L-10-118L14-92L-12-60L8-30L-4 10';
  for (const [x, turn, half] of [
    [-10, -9, `M-90-170${crack}L-90 10Z`],
    [12, 13, `M90-170${crack}L90 10Z`],
  ] as const)
    placed(ctx, { x, turn }, () => {
      // The whole shield is painted for each half and only the part on that half's side is kept.
      // The dark line of the crack is kept to the shield's round, since its path starts above the
      // rim.
      within(ctx, half, () => shield(ctx));
      within(ctx, ellipse(0, -84, 66), () => line(ctx, `M10-170${crack}`, '#4A1A2A', 4));
    });
}

/** Cloud boots with wings: a thousand miles a day. */
function boots(ctx: Context) {
  shadow(ctx, 92);
  // The smaller, higher boot is the far one and has to come first.
  for (const [x, y, size] of [
    [34, -16, 0.9],
    [-30, 0, 1],
  ])
    placed(ctx, { x, y, stretchX: size }, () => {
      // Three feathers spread from one point inside the boot's shaft, so the boot, painted after
      // them, hides their roots. `long` scales the whole outline, width excepted.
      for (const [turn, long] of [
        [-84, 62],
        [-62, 74],
        [-40, 70],
      ])
        placed(ctx, { x: -24, y: -70, turn }, () =>
          paint(
            ctx,
            `M0 6C-14-${long * 0.3}-12-${long * 0.8} 0-${long}C10-${long * 0.7} 12-${long * 0.3} 0 6Z`,
            '#FFF6E0',
            {
              light: 0.5,
            },
          ),
        );
      paint(
        ctx,
        'M-34-128H20C18-92 20-62 30-48C52-42 74-40 80-22C82-10 78-6 70-6H-34C-40-44-38-88-34-128Z',
        '#2F6AA8',
        {
          light: 0.35,
          pattern: () => folds(ctx, 'M-18-60C0-52 14-50 26-52M-22-84C-8-78 6-78 16-82', '#2F6AA8', 3),
        },
      );
      paint(ctx, 'M-38-8H72C84-10 82-30 92-28C98-14 92 6 76 6H-32C-40 6-42 0-38-8Z', '#FFF6E0');
      paint(ctx, 'M-40-132H25L22-108H-37Z', GOLD, { light: 0.5 });
      line(ctx, 'M36-24C24-24 24-40 38-38C48-36 46-26 58-26', '#FFE08A', 4);
    });
}

/** A stall under a striped awning, laden for the day. */
function stall(ctx: Context) {
  shadow(ctx, 100);
  for (const x of [-78, 78]) paint(ctx, roundedBox(x - 5, -132, 10, 132, 3), '#8A4A2A');
  paint(ctx, 'M-70-128H70V-52H-70Z', '#4A2440', { lit: 0 });
  paperLantern(ctx, -40, -122);
  paperLantern(ctx, 40, -122);
  box(ctx, -36, -50, 0.5, '#2F7A7E');
  ingot(ctx, 32, -58, 0.8);
  // The counter comes after the goods and hides their lowest edge: it starts at -54 and the box
  // behind it stands at -50.
  paint(ctx, 'M-92-54H92L86 0H-86Z', '#B4643A', { light: 0.4 });
  line(ctx, 'M-88-36H88M-86-16H86', withAlpha('#5A2420', 0.5), 3);
  // The stripes are counted from the middle, -3 to 3, and are 27 wide at the top and 36 at the
  // bottom, so the awning widens from 162 to 216. Stripe 0 goes from -81 to -54 above and from
  // -108 to -72 below. Painted last, the awning covers the tops of the posts and of the lantern
  // cords.
  for (let stripe = 0; stripe < 6; stripe++) {
    const [left, right] = [stripe - 3, stripe - 2];
    paint(
      ctx,
      `M${left * 27}-172H${right * 27}L${right * 36}-126C${right * 36}-108 ${left * 36}-108 ${left * 36}-126Z`,
      stripe % 2 ? '#FFF0D0' : '#D8402C',
      { light: 0.3 },
    );
  }
}

/**
 * Being a constant, it exists only once the module has run this far; `stall` may stand above it
 * because it is not called while the module loads. The cord goes first and shows 7 above and 7
 * below the lantern.
 */
const paperLantern = (ctx: Context, x: number, y: number) => {
  line(ctx, `M${x} ${y}V${y + 40}`, GOLD, 3);
  paint(ctx, ellipse(x, y + 20, 12, 13), '#F2A03C', { light: 0.6 });
};

/**
 * The keys are the names that `shown` accepts, and a name that is not found here is taken for a
 * figure's number, so renaming a painter changes what a poster shows. `satisfies` checks that each
 * entry is a painter and still keeps the exact keys for `keyof typeof prizes`.
 */
export const prizes = {
  almanac,
  boots,
  brokenShield,
  bundle,
  chest,
  coins,
  crown,
  dice,
  gifts,
  incense,
  ingots,
  key,
  lantern,
  lots,
  peaches,
  riceParcels,
  stall,
  swords,
  wealthGod,
  wheel,
} satisfies Record<string, Painter>;
