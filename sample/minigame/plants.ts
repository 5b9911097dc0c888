/** What grows beside the road. Everything stands at the origin. */
import {
  alpha,
  at,
  box,
  type Context,
  darker,
  dice,
  ellipse,
  fill,
  inside,
  lighter,
  paint,
  shape,
  soft,
  standingShadow,
  stroke,
} from './brush';

/** A cloud of leaves out of round tufts, lit from the upper left. */
function foliage(ctx: Context, x: number, y: number, rx: number, ry: number, colour: string, seed: number) {
  // Ring and clumps draw from one run of numbers, so the order of the calls is part of the look:
  // one more call in the ring changes every clump after it.
  const random = dice(seed);
  // The tufts sit on a ring at 0.62 of the radii. For a crown of 220 by 210 their radius starts at
  // 42, wide enough for neighbours to overlap.
  const tufts = Array.from({ length: 11 }, (_, index) => {
    const angle = (index / 11) * Math.PI * 2 + random() * 0.3;
    const size = 0.4 + random() * 0.12;
    return {
      x: x + Math.cos(angle) * rx * 0.62,
      y: y + Math.sin(angle) * ry * 0.62,
      r: Math.min(rx, ry) * size,
    };
  });
  // All outlines are stroked before any tuft is filled. The fills then cover the lines inside the
  // crown, and only the outer contour stays.
  for (const { x: tx, y: ty, r } of tufts) stroke(ctx, ellipse(tx, ty, r), darker(colour, 0.5), 5);
  // One gradient, laid across the whole crown, serves every tuft, so they read as one lit body and
  // not as separate balls.
  const gradient = ctx.createRadialGradient(x - rx * 0.4, y - ry * 0.5, rx * 0.1, x, y, rx * 1.25);
  gradient.addColorStop(0, lighter(colour, 0.42));
  gradient.addColorStop(0.45, colour);
  gradient.addColorStop(1, darker(colour, 0.32));
  for (const { x: tx, y: ty, r } of tufts) fill(ctx, ellipse(tx, ty, r), gradient);
  // Closes the middle, which the ring of tufts need not cover.
  fill(ctx, ellipse(x, y, rx * 0.75, ry * 0.75), gradient);
  // Single clumps catch the sun.
  for (let clump = 0; clump < 7; clump++) {
    const angle = random() * Math.PI * 2;
    const way = random() * 0.62;
    const [cx, cy] = [x + Math.cos(angle) * rx * way, y + Math.sin(angle) * ry * way];
    const r = Math.min(rx, ry) * (0.16 + random() * 0.1);
    // True on the upper left side of the diagonal through the middle: an offset of -30, 10 sums to
    // -20 and is lit, 30, -10 sums to 20 and gets a dark line.
    const lit = cx - x + cy - y < 0;
    ctx.beginPath();
    ctx.arc(cx, cy, r, Math.PI * 1.05, Math.PI * 1.75);
    ctx.lineWidth = 5;
    ctx.lineCap = 'round';
    ctx.strokeStyle = lit ? alpha(lighter(colour, 0.6), 0.55) : alpha(darker(colour, 0.5), 0.25);
    ctx.stroke();
  }
}

function trunk(ctx: Context, height: number, width: number, colour = '#a9693f') {
  // The foot is 1.7 times the given width and the top 0.84 times. For width 20 that is 34 below
  // and 16.8 above. The lower edge bows slightly under the ground line.
  const path = shape(
    `M${-width * 0.85} 0 Q${-width * 0.45} ${-height * 0.3} ${-width * 0.42} ${-height}` +
      ` L${width * 0.42} ${-height} Q${width * 0.45} ${-height * 0.3} ${width * 0.85} 0 Q0 6 ${-width * 0.85} 0 Z`,
  );
  paint(ctx, path, colour, { shade: 7 });
}

interface Tree {
  leaves: string;
  width: number;
  height: number;
  /**
   * The free part below the crown, not the whole trunk; the tree stands about trunkHeight + height
   * tall.
   */
  trunkHeight: number;
  fruit?: string;
  blossom?: string;
  seed: number;
}

export const ROUND_TREE: Tree = { leaves: '#6cc24f', width: 220, height: 210, trunkHeight: 74, seed: 1 };
export const CHERRY_TREE: Tree = {
  leaves: '#ff9fc2',
  width: 240,
  height: 200,
  trunkHeight: 84,
  seed: 3,
  blossom: '#fff0f5',
};
export const APPLE_TREE: Tree = {
  leaves: '#54b35a',
  width: 228,
  height: 204,
  trunkHeight: 80,
  seed: 4,
  fruit: '#f4474f',
};

export function tree(ctx: Context, { leaves, width, height, trunkHeight, fruit, blossom, seed }: Tree) {
  standingShadow(ctx, 8, -2, width * 0.42, 12);
  // The trunk runs on into the crown by a fifth of its height, and the foliage painted next hides
  // its end. For ROUND_TREE it is 74 + 42 = 116 long, while the crown nominally starts at 74.
  trunk(ctx, trunkHeight + height * 0.2, width * 0.12);
  const middle = -trunkHeight - height / 2;
  foliage(ctx, 0, middle, width / 2, height / 2, leaves, seed);
  // Another seed than the foliage has, so the fruit doesn't follow the pattern of the tufts.
  const random = dice(seed + 50);
  // Fruit wins over blossom when a tree has both; with neither, the loop doesn't run.
  const dots = fruit ? 9 : blossom ? 34 : 0;
  for (let dot = 0; dot < dots; dot++) {
    const angle = random() * Math.PI * 2;
    // The root spreads the dots evenly over the area; without it they would crowd in the middle.
    // The factor 0.78 keeps them off the rim: a draw of 0.25 gives 0.39 of the way out.
    const way = Math.sqrt(random()) * 0.78;
    const [x, y] = [(Math.cos(angle) * width * way) / 2, middle + (Math.sin(angle) * height * way) / 2];
    if (fruit) {
      paint(ctx, ellipse(x, y, 11, 10.5), fruit, { line: 1.6, shade: 3 });
      stroke(ctx, shape(`M${x} ${y - 9} l3 -6`), '#7a4b2a', 2.5);
    } else if (blossom) flower(ctx, x, y, 5 + random() * 3, blossom, '#fff2a0');
  }
}

export function poplar(ctx: Context) {
  standingShadow(ctx, 6, -2, 44, 10);
  // Reaches up to -70, behind the crown, which ends at -46.
  trunk(ctx, 70, 16);
  const crown = soft([
    [0, -392],
    [34, -320],
    [50, -200],
    [44, -90],
    [0, -46],
    [-44, -90],
    [-50, -200],
    [-34, -320],
  ]);
  paint(ctx, crown, '#5dbb56', { shade: 16, rim: 5, line: 2.5 });
  inside(ctx, crown, () => {
    for (let leaf = 0; leaf < 22; leaf++) {
      const y = -360 + leaf * 14;
      // Scatters the leaves by arithmetic instead of dice: leaves 0, 1, 2 and 3 land at -32, 5,
      // -18 and 19. Those left of the middle are light, the others dark, and the clip trims what
      // stands over the narrow tip.
      const x = ((leaf * 37) % 60) - 32;
      ctx.beginPath();
      ctx.arc(x, y, 13, Math.PI * 1.05, Math.PI * 1.8);
      ctx.lineWidth = 4.5;
      ctx.strokeStyle = x < 0 ? 'rgba(214,255,160,.45)' : 'rgba(30,90,70,.22)';
      ctx.stroke();
    }
  });
}

export function fir(ctx: Context) {
  standingShadow(ctx, 8, -2, 74, 12);
  trunk(ctx, 60, 20, '#8f5c3c');
  // From the lowest tier to the top, so that each tier covers the tip of the one below. The first
  // ends at -166 and the second starts at -112, an overlap of 54; a smaller height could open a
  // gap.
  for (const [y, width, height] of [
    [-36, 84, 130],
    [-112, 70, 120],
    [-186, 54, 108],
    [-250, 38, 104],
  ]) {
    const tier = shape(
      `M0 ${y - height} Q${width * 0.4} ${y - height * 0.4} ${width} ${y} Q${width * 0.75} ${y + 10} ${width * 0.5} ${y}` +
        ` Q${width * 0.25} ${y + 14} 0 ${y + 4} Q${-width * 0.25} ${y + 14} ${-width * 0.5} ${y}` +
        ` Q${-width * 0.75} ${y + 10} ${-width} ${y} Q${-width * 0.4} ${y - height * 0.4} 0 ${y - height} Z`,
    );
    paint(ctx, tier, '#3da37a', { shade: 13, rim: 4.5, line: 2.5, light: 0.3 });
  }
}

export function bush(ctx: Context, width: number, colour: string, blossom?: string) {
  standingShadow(ctx, 4, -1, width * 0.52, 9);
  // The width is also the seed, so bushes of equal width have the same leaves and differ only in
  // colour and blossom. Another width changes the form as well as the size.
  foliage(ctx, 0, -width * 0.3, width / 2, width * 0.26, colour, Math.round(width));
  if (!blossom) return;
  // Flowers stay within 0.41 of the width to either side and between 0.08 and 0.48 of it above the
  // ground. At width 152 that is about 62 sideways and 12 to 73 up.
  const random = dice(width);
  for (let index = 0; index < 15; index++)
    flower(ctx, (random() - 0.5) * width * 0.82, -width * (0.08 + random() * 0.4), 7 + random() * 3, blossom);
}

export function flower(
  ctx: Context,
  x: number,
  y: number,
  radius: number,
  colour: string,
  heart = '#ffcf3f',
) {
  // The dark petals, a little larger and 1.2 lower, form the edge. They need a loop of their own:
  // in a shared one, a petal's dark edge would fall on its finished neighbour.
  for (let petal = 0; petal < 5; petal++) {
    // The quarter turn back puts the first petal at the top.
    const angle = (petal / 5) * Math.PI * 2 - Math.PI / 2;
    fill(
      ctx,
      ellipse(x + Math.cos(angle) * radius * 0.7, y + Math.sin(angle) * radius * 0.7 + 1.2, radius * 0.62),
      darker(colour, 0.3),
    );
  }
  for (let petal = 0; petal < 5; petal++) {
    const angle = (petal / 5) * Math.PI * 2 - Math.PI / 2;
    fill(
      ctx,
      ellipse(x + Math.cos(angle) * radius * 0.7, y + Math.sin(angle) * radius * 0.7, radius * 0.56),
      colour,
    );
  }
  // Comes last to cover the place where the petals meet.
  fill(ctx, ellipse(x, y, radius * 0.42), heart);
}

export function sunflowers(ctx: Context) {
  standingShadow(ctx, 2, -1, 58, 8);
  // The tallest stands in the middle and is painted last, in front of the other two.
  for (const [x, height, size, lean] of [
    [-38, 130, 25, -0.1],
    [36, 144, 26, 0.12],
    [0, 172, 30, 0],
  ]) {
    at(ctx, x, 0, () => {
      // The lean moves only the control point, so the stem bows while its foot and head stay at x
      // 0. The lighter, thinner stroke after it leaves a dark edge of 1.75 on each side.
      stroke(ctx, shape(`M0 0 Q${lean * 60} ${-height / 2} 0 ${-height}`), '#3f8a3d', 9);
      stroke(ctx, shape(`M0 0 Q${lean * 60} ${-height / 2} 0 ${-height}`), '#69b84a', 5.5);
      for (const side of [-1, 1])
        paint(ctx, ellipse(side * 16, -height * 0.42 - side * 8, 17, 8, side * -0.5), '#6fc04d', {
          shade: 3,
          line: 1.6,
        });
      at(ctx, 0, -height, () => {
        // Each petal is drawn pointing up and then turned about the head's middle. Its inner end
        // is at 0.44 of the size, which the brown disc of 0.58 covers afterwards.
        for (let petal = 0; petal < 14; petal++)
          at(
            ctx,
            0,
            0,
            () =>
              paint(ctx, ellipse(0, -size * 0.86, size * 0.24, size * 0.42), '#ffc928', {
                line: 1.4,
                shade: 2,
                rim: 1,
              }),
            {
              turn: (petal / 14) * Math.PI * 2,
            },
          );
        paint(ctx, ellipse(0, 0, size * 0.58), '#8a5230', { shade: 4 });
        // Turning by 2.4 radians, close to the golden angle, and growing by the root sets the
        // seeds in an even spiral. The last one is at about 0.3 of the size, well within the disc.
        for (let seed = 0; seed < 12; seed++)
          fill(
            ctx,
            ellipse(
              Math.cos(seed * 2.4) * size * 0.09 * Math.sqrt(seed),
              Math.sin(seed * 2.4) * size * 0.09 * Math.sqrt(seed),
              1.9,
            ),
            '#e0a257',
          );
      });
    });
  }
}

export function tulips(ctx: Context) {
  standingShadow(ctx, 0, -1, 88, 7);
  const colours = ['#ff5d73', '#ffb03b', '#f77fd0', '#ffe04d', '#ff5d73', '#b07bf0'];
  for (let index = 0; index < 11; index++) {
    // Eleven tulips from -78 to 78, centred on the origin; another count needs another start or
    // step.
    const x = -78 + index * 15.6;
    // The remainder makes the heights uneven without chance: 48, 61, 54, 67 and so on, none below
    // 48 or above 67.
    const height = 48 + ((index * 13) % 20);
    stroke(ctx, shape(`M${x} 0 L${x} ${-height}`), '#4da04a', 5);
    paint(ctx, ellipse(x + 6, -18, 5, 16, 0.35), '#69bd58', { line: 1.4, shade: 2 });
    const cup = shape(
      `M${x - 11} ${-height - 15} L${x - 5} ${-height - 8} L${x} ${-height - 18} L${x + 5} ${-height - 8} L${x + 11} ${-height - 15}` +
        ` Q${x + 12} ${-height + 6} ${x} ${-height + 6} Q${x - 12} ${-height + 6} ${x - 11} ${-height - 15} Z`,
    );
    // There are fewer colours than tulips, so the seventh starts again with the first colour.
    paint(ctx, cup, colours[index % colours.length], { line: 1.6, shade: 3 });
  }
}

export function mushrooms(ctx: Context) {
  standingShadow(ctx, 2, -1, 56, 8);
  for (const [x, height, size] of [
    [34, 42, 26],
    [-22, 66, 42],
  ]) {
    // The stem ends at -height and the cap hangs a few units lower, so the cap must follow to
    // cover the stem's top.
    paint(ctx, box(x - size * 0.28, -height, size * 0.56, height, size * 0.2), '#fff1da', { shade: 5 });
    const cap = shape(
      `M${x - size} ${-height + 4} Q${x - size} ${-height - size * 1.15} ${x} ${-height - size * 1.1}` +
        ` Q${x + size} ${-height - size * 1.15} ${x + size} ${-height + 4} Q${x} ${-height + 14} ${x - size} ${-height + 4} Z`,
    );
    paint(ctx, cap, '#f2545b', { shade: 7, rim: 3 });
    inside(ctx, cap, () => {
      // Spots are given in shares of the cap's size, so one list serves both: 0.55 is 14.3 on the
      // small cap and 23.1 on the large one.
      for (const [dx, dy, r] of [
        [-0.45, -0.45, 0.2],
        [0.2, -0.72, 0.17],
        [0.55, -0.25, 0.2],
        [-0.05, -0.15, 0.14],
      ])
        fill(ctx, ellipse(x + dx * size, -height + dy * size, r * size, r * size * 0.85), '#fff8ea');
    });
  }
}

export function rock(ctx: Context) {
  standingShadow(ctx, 4, -1, 66, 9);
  paint(
    ctx,
    soft(
      [
        [-58, -4],
        [-46, -46],
        [-8, -66],
        [36, -52],
        [58, -8],
        [0, 3],
      ],
      0.8,
    ),
    '#b7b3c6',
    { shade: 9, rim: 3 },
  );
  // The moss follows the rock's upper corners and goes slightly over the top one, -68 against -66,
  // so no grey shows above it there.
  paint(
    ctx,
    soft(
      [
        [-48, -40],
        [-8, -68],
        [34, -54],
        [18, -44],
        [4, -50],
        [-12, -38],
        [-28, -44],
      ],
      0.9,
    ),
    '#7cc35c',
    { shade: 3 },
  );
}
