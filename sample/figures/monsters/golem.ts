/** Boulders that a rune holds together. */

import { ellipse, fill, glowing, line, Path2D, paint } from '../../art/kit/brush';
import { lighten, shadeOf, withAlpha } from '../../art/kit/colour';
import { paintShadow } from '../hero/drapery';
import type { Ctx, Figure, Point } from '../rig/types';
import { bonesAt, creature, painted, pointsOf } from './creature';
import { HEAVY_REST, heavyMotions } from './heavy';

const COLOURS = { stone: '#8A9FB0', glow: '#7FF0D0', moss: '#6DB45E' };

type Colours = typeof COLOURS;

// Flat facets around an off-centre peak, each as bright as it faces the lamp.
function boulder(ctx: Ctx, { corners: line, peak }: Stone, colour: string) {
  const corners = pointsOf(line);
  const count = corners.length;
  const outline = new Path2D();
  // Goes 16% of the way to a neighbouring corner, which is where the rounding begins or ends. From
  // 20,-48 towards 68,-46 that gives 27.68,-47.68, and the middle 68% of the side stays straight.
  const towards = ([fromX, fromY]: Point, [toX, toY]: Point): Point => [
    fromX + (toX - fromX) * 0.16,
    fromY + (toY - fromY) * 0.16,
  ];
  corners.forEach((corner, index) => {
    // Adding count - 1 instead of subtracting one keeps the first index from going negative: with
    // six corners, index 0 gives 5, the last corner.
    const enter = towards(corner, corners[(index + count - 1) % count]);
    const leave = towards(corner, corners[(index + 1) % count]);
    if (index) outline.lineTo(...enter);
    else outline.moveTo(...enter);
    outline.quadraticCurveTo(...corner, ...leave);
  });
  outline.closePath();
  paint(ctx, outline, colour, {
    shade: 0,
    dark: 0.3,
    pattern: () =>
      corners.forEach((corner, index) => {
        // Facets reach the true corners, a little past the rounded outline. The remainder joins
        // the last corner to the first, so the ring closes.
        paintFacet(ctx, peak, corner, corners[(index + 1) % count], colour);
      }),
  });
}

/**
 * Turns the side from one corner to the next by a right angle to get its outward direction, then
 * measures that against a lamp at the upper left. A level top side faces 0,-1 and gets light 0.83,
 * so it is brightened with alpha 0.51; a level bottom side gets -0.83 and is darkened as much.
 */
function paintFacet(ctx: Ctx, peak: Point, from: Point, to: Point, colour: string) {
  const facing = [to[1] - from[1], from[0] - to[0]];
  const light = (facing[0] * -0.55 + facing[1] * -0.83) / Math.hypot(...facing);
  fill(
    ctx,
    `M${peak}L${from}L${to}Z`,
    light > 0 ? withAlpha(lighten(colour, 0.7), light * 0.62) : withAlpha(shadeOf(colour), -light * 0.62),
  );
  // Draws just the ridge to the first corner, because the ridge to the second belongs to the next
  // facet. Drawing both would double every line.
  line(ctx, `M${peak}L${from}`, withAlpha(lighten(colour, 0.5), 0.3), 1.1);
}

/**
 * Corners must run clockwise on screen, because paintFacet takes the outward side from their
 * order; listed the other way, a stone would be lit from the lower right. Neighbouring corners
 * must differ, or a side of length zero ends up as a divisor.
 */
interface Stone {
  corners: string;
  /** Where the facets meet. */
  peak: Point;
}

const STONES: Record<string, Stone> = {
  farArm: { corners: '66,-170 98,-184 124,-160 122,-128 92,-112 62,-126', peak: [88, -152] },
  farFist: { corners: '92,-118 128,-116 148,-88 140,-50 104,-40 82,-66', peak: [112, -88] },
  nearFoot: { corners: '-64,-44 -14,-48 -4,-14 -12,3 -66,3 -74,-14', peak: [-42, -28] },
  farFoot: { corners: '20,-48 68,-46 82,-16 74,3 22,3 14,-18', peak: [44, -28] },
  body: {
    corners: '-46,-206 18,-214 70,-194 96,-136 84,-72 44,-34 -26,-32 -72,-62 -90,-124 -76,-176',
    peak: [-14, -142],
  },
  head: { corners: '-32,-232 -14,-268 26,-278 64,-262 78,-226 64,-192 16,-184 -22,-198', peak: [14, -238] },
  nearArm: { corners: '-96,-178 -126,-176 -148,-150 -138,-118 -106,-108 -84,-130', peak: [-122, -148] },
  nearFist: { corners: '-106,-112 -142,-108 -164,-78 -152,-40 -116,-32 -92,-62', peak: [-134, -82] },
};
const MOSS: Record<string, string> = {
  body: 'M-92-140C-96-180-62-212-18-214C-30-200-42-200-46-188C-56-190-60-176-68-172C-74-160-82-156-92-140Z',
  head: 'M-28-242C-24-272 6-292 36-286C58-280 74-262 72-242C62-252 52-244 44-252C34-242 24-254 12-246C0-240-12-252-28-242Z',
  nearArm: 'M-140-166C-130-186-106-188-90-174C-98-168-106-172-112-164C-122-172-130-162-140-166Z',
};

/**
 * The order matters: the dark band across the head goes on the bare stone, moss covers the stone's
 * top, and the three tufts stand on the moss. Stones without an entry in MOSS stay bare.
 */
function paintStone(ctx: Ctx, name: string, { stone, moss }: Colours) {
  boulder(ctx, STONES[name], stone);
  if (name === 'head') fill(ctx, 'M-18-226L22-218L70-226L64-202L24-198L-14-204Z', withAlpha('#2A1E4A', 0.55));
  if (MOSS[name]) paint(ctx, MOSS[name], moss, { light: 0.35 });
  if (name === 'head')
    for (const [x, y] of [
      [10, -286],
      [21, -290],
      [32, -286],
    ]) {
      paint(
        ctx,
        `M${x - 4} ${y + 8}C${x - 8} ${y - 6} ${x} ${y - 14} ${x + 2} ${y - 20}C${x + 6} ${y - 8} ${x + 6} ${y} ${x + 4} ${y + 8}Z`,
        lighten(moss, 0.2),
        { contour: 1.2 },
      );
    }
}

/**
 * Open, shut and wide eyes differ in height alone. The white core is filled outside the glowing
 * call and scales along, so a shut eye of 1.6 keeps a core of 0.96.
 */
function paintEyes(ctx: Ctx, { glow }: Colours, height: number) {
  for (const [x, width] of [
    [4, 9],
    [46, 8],
  ]) {
    glowing(ctx, glow, 14, () => fill(ctx, ellipse(x, -212, width, height), glow));
    fill(ctx, ellipse(x - 1, -212, width * 0.5, height * 0.6), '#fff');
  }
}

const paintRune = (ctx: Ctx, { glow }: Colours) =>
  glowing(ctx, glow, 16, () => line(ctx, 'M-16-122H30M-16-102H0M14-102H30M-16-82H30', glow, 5));

/**
 * The feet hang from all, not from body, so the body can bob and lean while they stay planted.
 * Each fist hangs from its arm and the eyes from the head.
 */
const BONES = bonesAt({
  nearFoot: ['all', -38, -8],
  farFoot: ['all', 46, -8],
  body: ['all', 2, -60],
  rune: ['body', 7, -102],
  head: ['body', 18, -196],
  eyes: ['head', 25, -212],
  farArm: ['body', 80, -166],
  farFist: ['farArm', 102, -116],
  nearArm: ['body', -102, -168],
  nearFist: ['nearArm', -122, -112],
});

export function golem(wishes?: Partial<Colours>): Figure {
  const colours = { ...COLOURS, ...wishes };
  const layer = painted(colours);
  // One name serves as layer, bone and key of STONES, so a new stone needs the same name in both
  // tables.
  const stone = (name: string) => layer(name, name, (ctx) => paintStone(ctx, name, colours));
  const layers = [
    layer('shadow', 'shadow', (ctx) => paintShadow(ctx, 120), { coarse: 3, rimless: true }),
    ...['farArm', 'farFist', 'nearFoot', 'farFoot', 'body'].map(stone),
    layer('rune', 'rune', paintRune, { rimless: true, alpha: HEAVY_REST['rune.alpha'] }),
    stone('head'),
    layer(
      'eyes',
      'eyes',
      {
        // These three names are the looks that the heavy motions ask for; renaming one here means
        // renaming it there.
        open: (ctx) => paintEyes(ctx, colours, 6.5),
        shut: (ctx) => paintEyes(ctx, colours, 1.6),
        wide: (ctx) => paintEyes(ctx, colours, 9),
      },
      { rimless: true, alpha: HEAVY_REST['eyes.alpha'] },
    ),
    ...['nearArm', 'nearFist'].map(stone),
  ];
  return creature({ bones: BONES, layers, rest: HEAVY_REST, motions: heavyMotions });
}
