/** What stands on a map. Each is drawn around the middle of its foot, in daylight, and fills the cells of its plan. */
import {
  type Context,
  curveThrough,
  ellipse,
  fill,
  innerEdge,
  line,
  linear,
  outline,
  type Point,
  paint,
  placed,
  radial,
  roundedBox,
} from '../art/kit/brush';
import { type Chance, pick } from '../art/kit/chance';
import { type Hex, mix, withAlpha } from '../art/kit/colour';
import { pine } from '../art/land/ground';
import { hall, pagoda } from '../art/land/landmarks';
import type { Thing } from './plan';

const STONE = '#93A3A6';
const MOSS = '#6FAE6A';
const BARK = '#4A2A30';

/** A round shape with uneven edges. */
export function blob(
  chance: Chance,
  x: number,
  y: number,
  width: number,
  height: number,
  rough = 0.12,
  corners = 10,
) {
  // One `reach` serves both axes, so a corner moves only along its own ray: with `rough` 0.12 it
  // lies at 0.88 to 1.12 of the radius. Each corner takes one number from `chance`, so another
  // count of corners alters all that is drawn after it.
  const points = Array.from({ length: corners }, (_, corner): Point => {
    const angle = (corner / corners) * Math.PI * 2;
    const reach = 1 + (chance() - 0.5) * 2 * rough;
    return [x + Math.cos(angle) * width * reach, y + Math.sin(angle) * height * reach];
  });
  return curveThrough(points, true);
}

/**
 * The gradient is made for a circle and squashed with it, which keeps the fade even around the
 * flat ellipse. Up to half the radius the shade is constant.
 */
function shadow(ctx: Context, width: number, height = width * 0.34) {
  placed(ctx, { x: width * 0.12, y: -height * 0.15, stretchX: 1, stretchY: height / width }, () =>
    fill(
      ctx,
      ellipse(0, 0, width),
      radial(ctx, 0, 0, width, [
        [0.5, 'rgba(20,50,56,.36)'],
        [1, 'rgba(20,50,56,0)'],
      ]),
    ),
  );
}

/**
 * The line is drawn inside the stretch, so dividing its width by the root of `size` lets it grow
 * more slowly than the blades.
 */
export function tuft(ctx: Context, x: number, y: number, size: number, colour: string) {
  placed(ctx, { x, y, stretchX: size }, () =>
    line(ctx, 'M0 0Q-2-6-7-10M1 0Q1-8 0-14M2 0Q4-6 9-9', colour, 2 / size ** 0.5),
  );
}

/**
 * `x` and `y` are the middle of the foot, `width` is half the breadth. Corners are fractions of
 * the size; `lean` moves the three upper ones together, so the peak tilts while the foot stays.
 * Each height varies by a tenth either way.
 */
function rock(ctx: Context, chance: Chance, x: number, y: number, width: number, height: number) {
  const lean = (chance() - 0.5) * 0.3;
  const corners = [
    [-1, -0.08],
    [-0.9, -0.5],
    [-0.5 + lean, -0.92],
    [0.1 + lean, -1],
    [0.66 + lean, -0.74],
    [1, -0.16],
    [0.6, 0.04],
    [-0.5, 0.05],
  ];
  const shape = curveThrough(
    corners.map(([across, up]): Point => [x + across * width, y + up * height * (0.9 + chance() * 0.2)]),
    true,
    0.45,
  );
  paint(ctx, shape, mix(STONE, '#5F8796', chance() * 0.6), {
    shadeWidth: 1.8,
    pattern: () => {
      // Moss is centred on the top edge and moves with `lean`, so it follows the peak.
      fill(ctx, blob(chance, x + (lean - 0.2) * width, y - height, width * 0.75, height * 0.24, 0.3), MOSS);
      for (const across of [-0.35, 0.3])
        line(
          ctx,
          `M${x + across * width} ${y - height * 0.62}l${width * 0.1} ${height * 0.2}l${-width * 0.08} ${height * 0.26}`,
          'rgba(40,50,80,.25)',
          2.5,
        );
    },
  });
}

/**
 * Tufts stand 16 to 38 pixels apart, a little below the foot. Callers draw them last, so that they
 * overlap the base of the thing.
 */
function grassAtFoot(ctx: Context, chance: Chance, width: number) {
  for (let x = -width; x <= width; x += 16 + chance() * 22) tuft(ctx, x, 6, 1 + chance() * 0.5, '#3F8A5C');
}

function blossom(ctx: Context, chance: Chance) {
  // The pink stands twice in the list, so half of the trees get it.
  const colour: Hex = pick(chance, ['#F4A6B8', '#F4A6B8', '#F2B45C', '#E8705A']);
  shadow(ctx, 78);
  paint(ctx, 'M-15 0Q-4-30-10-62L-38-104L-30-108L-2-78L22-116L30-110L9-64Q6-28 16 0Z', BARK);
  for (const [x, y, size] of [
    [0, -160, 44],
    [-44, -132, 38],
    [46, -134, 38],
    [-20, -108, 32],
    [24, -110, 30],
  ]) {
    paint(ctx, blob(chance, x, y, size * 1.1, size * 0.82, 0.14, 14), colour, {
      contour: 1.2,
      shadeWidth: 1.5,
    });
    // The offsets 0.55 and 0.6 instead of 0.5 push the pale petals slightly to the upper left of
    // each cluster.
    for (let petal = 0; petal < 9; petal++)
      fill(
        ctx,
        ellipse(x + (chance() - 0.55) * size * 1.4, y + (chance() - 0.6) * size, 2 + chance() * 2),
        'rgba(255,248,236,.8)',
      );
  }
  for (let petal = 0; petal < 16; petal++)
    fill(ctx, ellipse((chance() - 0.5) * 150, (chance() - 0.4) * 50, 3, 1.8), withAlpha(colour, 0.85));
  grassAtFoot(ctx, chance, 16);
}

function bamboo(ctx: Context, chance: Chance) {
  shadow(ctx, 66);
  for (let cane = 0; cane < 8; cane++) {
    const height = 170 + chance() * 70;
    const green = mix('#3E9466', '#A6CC6E', chance());
    // The canes fan out: the first leans by -4.2 degrees and the last by 4.2, each plus up to 3.
    // Every other one stands 14 pixels further back.
    placed(
      ctx,
      { x: -40 + cane * 11.5, y: cane % 2 ? 0 : -14, turn: (cane - 3.5) * 1.2 + chance() * 3 },
      () => {
        paint(ctx, roundedBox(-4, -height, 8, height, 4), green, { contour: 1 });
        // Joints come every 36 pixels, leaves only above 45% of the height. A cane of 200 with its
        // first joint at 30 has leaves at 102, 138 and 174.
        for (let up = 26 + chance() * 14; up < height; up += 36) {
          line(ctx, `M-4 ${-up}h8`, '#2A5E4A', 2);
          if (up > height * 0.45)
            for (const turn of [-160, -20, chance() < 0.5 ? 25 : 160])
              placed(ctx, { y: -up, turn: turn + chance() * 20 }, () =>
                fill(ctx, 'M2 0Q16-7 36 0Q16 5 2 0Z', mix(green, '#1F6A54', chance() * 0.7)),
              );
        }
      },
    );
  }
  grassAtFoot(ctx, chance, 46);
}

/** Pixels above its foot at which a stone lantern shines. */
export const FLAME = 56;

function lantern(ctx: Context) {
  shadow(ctx, 34);
  for (const part of [
    roundedBox(-21, -12, 42, 14, 4),
    roundedBox(-8, -40, 16, 30, 3),
    roundedBox(-17, -45, 34, 8, 3),
  ])
    paint(ctx, part, '#B4AFA6');
  // The box reaches from 67 to 45 above the foot, so its middle is at `FLAME`, where the map's
  // glow is centred. Both use the constant and move together.
  paint(ctx, roundedBox(-12, -FLAME - 11, 24, 22, 3), '#FFD67A', { light: 0.7, shade: 0 });
  paint(ctx, 'M-28-70Q-12-70 0-90Q12-70 28-70Q22-62 0-64Q-22-62-28-70Z', '#4E7482');
  paint(ctx, ellipse(0, -92, 4), '#E6AE46');
}

/**
 * `width` is half the breadth. For a depth of 90 the dark block spans -76 to 8 and the light top
 * -86 to -10, which leaves 18 pixels of dark front; the two steps fill just that height.
 */
function terrace(ctx: Context, width: number, depth: number) {
  shadow(ctx, width * 1.3, depth * 0.7);
  paint(ctx, roundedBox(-width, -depth + 14, width * 2, depth - 6, 6), '#A2937E');
  paint(ctx, roundedBox(-width, -depth + 4, width * 2, depth - 14, 6), '#E0D2B4', { shade: 0.3 });
  for (const step of [0, 1])
    paint(ctx, roundedBox(-26 - step * 4, -10 + step * 9, 52 + step * 8, 9, 2), '#D2C4A6', { contour: 1 });
}

function pond(ctx: Context, chance: Chance) {
  // The foot is the lower edge of the ground taken, so the middle of the water lies well above it.
  const y = -110;
  fill(ctx, blob(chance, 0, y, 216, 138, 0.04, 14), withAlpha('#D9CC9A', 0.85));
  const water = blob(chance, 0, y, 198, 122, 0.04, 14);
  fill(ctx, water, linear(ctx, [0, y - 120, 0, y + 120], ['#3E8CA4', '#62B8BC', '#9AD8CC']));
  innerEdge(ctx, water, 'rgba(20,60,80,.55)', { down: 12, blur: 8 });
  outline(ctx, water, 'rgba(240,255,240,.7)', 2.5);
  // At most 135 aside and 70 up or down, which stays within the water's radii of 198 and 122 even
  // at the corners.
  const afloat = (): Point => [(chance() - 0.5) * 270, y + (chance() - 0.5) * 140];
  for (let glint = 0; glint < 12; glint++)
    line(ctx, `M${afloat().join(' ')}q12-4 24 0t20 0`, 'rgba(255,255,255,.4)', 2);
  for (let leaf = 0; leaf < 7; leaf++) {
    const [x, at] = afloat();
    paint(ctx, ellipse(x, at, 18, 10), '#58A868', { contour: 1 });
    // Leaves 0, 3 and 6 carry a flower.
    if (leaf % 3 === 0)
      paint(ctx, `M${x} ${at}q-14-4-12-16q8 2 8 4q0-8 4-12q4 4 4 12q0-2 8-4q2 12-12 16Z`, '#F8B4C4', {
        contour: 1,
      });
  }
  for (let stone = 0; stone < 7; stone++) {
    const angle = chance() * Math.PI * 2;
    // Stones sit on an ellipse slightly smaller than the water, moved 8 down, so they straddle the
    // bank.
    rock(
      ctx,
      chance,
      Math.cos(angle) * 190,
      y + Math.sin(angle) * 116 + 8,
      12 + chance() * 10,
      14 + chance() * 10,
    );
  }
}

/**
 * The record type demands an entry for each kind of the plan, so a new kind without a drawing does
 * not compile.
 */
export const scenery: Record<Thing['kind'], (ctx: Context, chance: Chance) => void> = {
  blossom,
  bamboo,
  lantern,
  pond,
  pine(ctx, chance) {
    shadow(ctx, 84);
    // A method's own name is not in scope in its body, so this calls the imported `pine` and does
    // not recurse; the same holds for `pagoda` and `hall` below.
    pine(ctx, 0, 0, 1.35 + chance() * 0.2, chance() < 0.5 ? 1 : -1);
    rock(ctx, chance, 0, 6, 22, 20);
    grassAtFoot(ctx, chance, 20);
  },
  boulder(ctx, chance) {
    shadow(ctx, 66);
    rock(ctx, chance, -10, -2, 40, 66 + chance() * 16);
    rock(ctx, chance, 28, 4, 23, 30);
    grassAtFoot(ctx, chance, 44);
  },
  crag(ctx, chance) {
    shadow(ctx, 140, 60);
    // The tall rocks come first, then the pine that stands before them, then the low rocks in
    // front.
    rock(ctx, chance, 40, -40, 56, 150 + chance() * 30);
    rock(ctx, chance, -30, -24, 66, 190 + chance() * 30);
    pine(ctx, 50, -120, 0.5, 1);
    rock(ctx, chance, 50, 2, 50, 80);
    rock(ctx, chance, -64, 4, 36, 50);
    grassAtFoot(ctx, chance, 92);
  },
  pagoda(ctx) {
    terrace(ctx, 76, 90);
    // The terrace must be there first: 24 pixels above the foot is on its light top, which ends at
    // 10.
    pagoda(ctx, 0, -24, 1.75, 4);
  },
  hall(ctx) {
    terrace(ctx, 150, 90);
    hall(ctx, 0, -22, 1.5);
  },
};
