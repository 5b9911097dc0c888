/** Pictures of everything that comes along the road: scenery, obstacles, pickups and bursts. */
import { at, type Context, ellipse, fill, inside, lighter, paint, shape, soft, stroke } from './brush';
import * as town from './buildings';
import { star } from './character';
import { type Drawing, frames, sized } from './drawing';
import * as road from './obstacles';
import * as plants from './plants';

/** The road's ground lies a little above the lower edge, which leaves room for the shadow. */
const FOOT = 8;

/**
 * Wraps a drawing so that its origin is the middle of the ground line. For 250 by 310 that is
 * (125, 302): x runs to both sides and whatever stands up has negative y.
 */
function standing(width: number, height: number, draw: (ctx: Context) => void): Drawing {
  return {
    width,
    height,
    draw(ctx) {
      ctx.translate(width / 2, height - FOOT);
      draw(ctx);
    },
  };
}

/**
 * The position in this list becomes the number in the file name: the poplar is bg01. Inserting or
 * reordering entries renames the pictures after them, so new ones belong at the end.
 */
const scenery: Drawing[] = [
  standing(250, 310, (ctx) => plants.tree(ctx, plants.ROUND_TREE)),
  standing(130, 410, plants.poplar),
  standing(270, 310, (ctx) => plants.tree(ctx, plants.CHERRY_TREE)),
  standing(260, 310, (ctx) => plants.tree(ctx, plants.APPLE_TREE)),
  standing(170, 108, (ctx) => plants.bush(ctx, 150, '#5cb955')),
  standing(170, 108, (ctx) => plants.bush(ctx, 152, '#58b06a', '#fff6fa')),
  standing(150, 226, plants.sunflowers),
  standing(200, 100, plants.tulips),
  standing(330, 372, (ctx) => town.house(ctx, town.COTTAGE)),
  standing(310, 400, (ctx) => town.house(ctx, town.TALL_HOUSE)),
  standing(350, 360, (ctx) => town.house(ctx, { ...town.BROAD_HOUSE, awning: '#ff6b7d', sign: 'bread' })),
  standing(330, 470, town.windmill),
  standing(260, 262, town.cafe),
  standing(130, 330, town.lamp),
  standing(190, 104, town.bench),
  standing(276, 100, town.fence),
  standing(96, 144, town.mailbox),
  standing(120, 190, town.signpost),
  standing(250, 204, town.fountain),
  standing(212, 104, town.picnic),
  standing(160, 304, town.balloonBunch),
  standing(140, 88, plants.rock),
  standing(140, 132, plants.mushrooms),
  standing(250, 100, town.pond),
  standing(190, 166, (ctx) => town.bales(ctx)),
  standing(220, 264, town.iceCart),
  standing(250, 238, town.bunting),
  standing(190, 372, plants.fir),
];

/**
 * Numbered by position like the scenery; the washing is obstacle03.
 */
const obstacles: Drawing[] = [
  standing(140, 130, road.appleCrate),
  standing(130, 144, road.flowerPot),
  standing(144, 126, road.melons),
  standing(166, 404, road.washing),
  standing(162, 134, road.barrier),
  standing(162, 114, road.logs),
  standing(146, 136, road.hayBale),
  standing(150, 136, road.rubberDuck),
  standing(166, 162, (ctx) => road.car(ctx, '#ffb02e', false)),
  standing(166, 186, (ctx) => road.car(ctx, '#4fc3c9', true)),
  standing(170, 408, road.doubleDecker),
  standing(170, 408, road.iceVan),
];

/** A gold coin with a paw on it, turning about its upright axis. */
export function coin(ctx: Context, turn: number, radius: number) {
  // The turn counts full rotations. The cosine is 1 when the coin faces the viewer, 0 edge-on and
  // -1 from behind.
  const face = Math.cos(turn * Math.PI * 2);
  // Edge-on the face would have no width at all; 0.12 keeps a narrow strip visible.
  const width = Math.max(Math.abs(face), 0.12);
  // The root is the sine's size, so the rim shows most when the coin is edge-on: at radius 29 it
  // is shifted by 5.8, and not at all when seen from the front.
  const thickness = 0.2 * Math.sqrt(1 - face * face) * radius;
  const side = Math.sin(turn * Math.PI * 2) > 0 ? 1 : -1;
  // The darker rim goes first, since the face has to cover all but its outer edge.
  paint(ctx, ellipse(side * thickness, 0, radius * width, radius), '#d98a1c', {
    line: radius * 0.06,
    shade: 0,
    rim: 0,
  });
  paint(ctx, ellipse(0, 0, radius * width, radius), '#ffc62e', {
    line: radius * 0.05,
    shade: radius * 0.1,
    rim: radius * 0.07,
  });
  // Near the edge-on position the paw would be squeezed into a smear, so it is left out.
  if (width < 0.25) return;
  // Ring, paw and highlight are drawn as on a full round coin and squeezed to the face's width. As
  // that width is never negative, the back shows the same paw, not a mirrored one.
  at(
    ctx,
    0,
    0,
    () => {
      stroke(ctx, ellipse(0, 0, radius * 0.76), '#e89a1f', radius * 0.08);
      const mark = '#e08c17';
      fill(ctx, ellipse(0, radius * 0.2, radius * 0.27, radius * 0.22), mark);
      for (const [x, y] of [
        [-0.36, -0.06],
        [-0.13, -0.3],
        [0.13, -0.3],
        [0.36, -0.06],
      ])
        fill(ctx, ellipse(x * radius, y * radius, radius * 0.115, radius * 0.145), mark);
      fill(
        ctx,
        ellipse(-radius * 0.42, -radius * 0.5, radius * 0.2, radius * 0.09, -0.75),
        'rgba(255,255,255,.85)',
      );
    },
    { sx: width, sy: 1 },
  );
}

export function cookie(ctx: Context, radius: number) {
  const edge = soft(
    Array.from({ length: 20 }, (_, index): [number, number] => {
      const angle = (index / 20) * Math.PI * 2;
      // Points lie alternately a little outside and inside the circle, at radius 34 about 34.3 and
      // 33.5, which makes the edge uneven.
      const r = radius * (index % 2 ? 0.985 : 1.01);
      return [Math.cos(angle) * r, Math.sin(angle) * r];
    }),
  );
  paint(ctx, edge, '#e8a453', { line: radius * 0.07, shade: radius * 0.16, rim: radius * 0.08 });
  inside(ctx, edge, () => {
    // Chips as x, y and size, in shares of the radius, so the cookie can be drawn at any scale.
    for (const [x, y, r] of [
      [-0.42, -0.34, 0.17],
      [0.2, -0.52, 0.15],
      [0.5, 0.02, 0.18],
      [-0.05, 0.02, 0.17],
      [-0.52, 0.3, 0.15],
      [0.14, 0.52, 0.17],
    ]) {
      fill(ctx, ellipse(x * radius, y * radius, r * radius, r * radius * 0.9), '#6b3a2a');
      // A lighter spot up and to the left of each chip's middle makes it look raised.
      fill(ctx, ellipse((x - 0.05) * radius, (y - 0.06) * radius, r * radius * 0.35), '#b87457');
    }
    for (const [x, y] of [
      [-0.2, -0.6],
      [0.48, -0.34],
      [-0.66, -0.02],
      [0.42, 0.42],
      [-0.2, 0.42],
    ])
      fill(ctx, ellipse(x * radius, y * radius, radius * 0.05), 'rgba(140,80,40,.55)');
  });
}

/** Stars and sparks that fly apart: gold where something was collected. */
function collectBurst(ctx: Context, frame: number) {
  // Runs from 0 to 1 over frames 0 to 6; the divisor has to stay one less than the number of
  // frames asked for in `trackDrawings`.
  const part = frame / 6;
  ctx.translate(150, 150);
  // Fast at first, then slowing: 30 at the start, 97.5 at frame 3 and 120 at the end. With the
  // shrunken stars that stays inside the 300 pixel frame, whose middle is the origin.
  const reach = 30 + 90 * (1 - (1 - part) ** 2);
  const glow = ctx.createRadialGradient(0, 0, 0, 0, 0, 70);
  glow.addColorStop(0, `rgba(255,250,200,${0.9 * (1 - part)})`);
  glow.addColorStop(1, 'rgba(255,230,120,0)');
  fill(ctx, ellipse(0, 0, 70), glow);
  // The ring thins from 10 to 1 while it fades, and like the glow it is gone in the last frame.
  stroke(ctx, ellipse(0, 0, reach * 0.8), `rgba(255,255,255,${0.8 * (1 - part)})`, 9 * (1 - part) + 1);
  // Even rays are larger golden stars with five points, odd ones white with four. They shrink to
  // 30 % of their size but don't fade.
  for (let ray = 0; ray < 8; ray++) {
    const angle = (ray / 8) * Math.PI * 2;
    at(
      ctx,
      Math.cos(angle) * reach,
      Math.sin(angle) * reach,
      () =>
        fill(
          ctx,
          star(ray % 2 ? 4 : 5, (ray % 2 ? 13 : 19) * (1 - part * 0.7)),
          ray % 2 ? '#ffffff' : '#ffe14d',
        ),
      { turn: angle + part * 2 },
    );
  }
}

/** A comic bang with puffs of dust. */
function hitBurst(ctx: Context, frame: number) {
  // Eight frames, so frame 7 reaches 1.
  const part = frame / 7;
  ctx.translate(150, 150);
  // Reaches its full 78 at a part of about 0.45, between frames 3 and 4; after that only the
  // factors below move things on.
  const size = 34 + 44 * Math.min(1, part * 2.2);
  // Opaque up to 0.55, then falling steadily: frame 6 has about 0.32 and frame 7 nothing. Set as
  // the global alpha, it applies to everything drawn below.
  const fade = part < 0.55 ? 1 : 1 - (part - 0.55) / 0.45;
  ctx.globalAlpha = fade;
  for (let puff = 0; puff < 9; puff++) {
    const angle = (puff / 9) * Math.PI * 2 + 0.3;
    const way = size * (0.55 + part * 0.62);
    fill(
      ctx,
      ellipse(Math.cos(angle) * way, Math.sin(angle) * way, 18 * (1 - part * 0.55)),
      'rgba(255,250,240,.85)',
    );
  }
  // Frame 5 is the last with the bang; from frame 6 only dust and small stars remain.
  if (part < 0.75) {
    // Outline, orange, yellow and white are laid over each other from large to small, so their
    // order matters. The inner ones shrink faster, which makes the bang cool from the middle.
    const bang = star(10, size * (1 - part * 0.25), 0.62);
    stroke(ctx, bang, '#e0553a', 6);
    fill(ctx, bang, '#ff9b3d');
    fill(ctx, star(10, size * 0.74 * (1 - part * 0.4), 0.62), '#ffe25a');
    fill(ctx, star(10, size * 0.42 * (1 - part), 0.66), '#ffffff');
  }
  // Starts at another angle than the dust puffs and lies farther out at first, so the stars aren't
  // lost among them.
  for (let ray = 0; ray < 6; ray++) {
    const angle = (ray / 6) * Math.PI * 2 + 0.9;
    const way = size * (0.8 + part * 0.5);
    at(
      ctx,
      Math.cos(angle) * way,
      Math.sin(angle) * way,
      () => fill(ctx, star(5, 13 * (1 - part * 0.5)), '#ffffff'),
      {
        turn: part * 4,
      },
    );
  }
}

/** Far hills with the town at their feet, broad enough for any window. */
function skyline(ctx: Context) {
  // Has to agree with the size given for the skyline in `trackDrawings`.
  const [width, height] = [1600, 150];
  // Draws one chain of hills. The product of sine and cosine stays within -1 and 1, so the ridge
  // lies between `base` and `base + rise` above the lower edge: for the first chain between 46 and
  // 108.
  const range = (base: number, rise: number, step: number, phase: number, colour: string) => {
    const points: [number, number][] = [];
    for (let x = -step; x <= width + step; x += step)
      points.push([
        x,
        height - base - rise * (0.5 + 0.5 * Math.sin(x * 0.0071 + phase) * Math.cos(x * 0.0031 + phase * 2)),
      ]);
    // The lower corners lie well outside the picture, so that their rounding can't be seen.
    const ridge = soft([...points, [width + 300, height + 60], [-300, height + 60]], 0.9);
    const gradient = ctx.createLinearGradient(0, height - base - rise, 0, height);
    gradient.addColorStop(0, lighter(colour, 0.2));
    gradient.addColorStop(1, lighter(colour, 0.55));
    fill(ctx, ridge, gradient);
  };
  // The farther, higher chain comes first, and the nearer one covers its foot.
  range(46, 62, 90, 0.6, '#8fcfd8');
  range(26, 50, 80, 2.2, '#86cfae');
  for (let house = 0; house < 46; house++) {
    // The remainders here and below scatter places and sizes without chance, so the skyline comes
    // out the same each time.
    const x = 12 + house * 35 + ((house * 53) % 17);
    // Houses within 46 of the middle stay only 8 high and leave the view open there.
    const near = Math.abs(x - width / 2) < 46;
    const w = 15 + ((house * 7) % 10);
    const h = near ? 8 : 15 + ((house * 29) % 21);
    const y = height - 3;
    // Every third place gets a round tree instead of a house.
    if (house % 3 === 0) {
      fill(ctx, ellipse(x, y - 12, 15, 14), '#7cc777');
      continue;
    }
    fill(ctx, shape(`M${x - w / 2} ${y} v${-h} h${w} v${h} Z`), ['#fff2dc', '#ffe7c2', '#e9f4fb'][house % 3]);
    fill(
      ctx,
      shape(`M${x - w / 2 - 3} ${y - h} L${x} ${y - h - 11} L${x + w / 2 + 3} ${y - h} Z`),
      ['#ef8f83', '#8fb4e6', '#f4b46a'][(house * 5) % 3],
    );
  }
  // A row of treetops from edge to edge, drawn last because it hides the feet of the houses.
  for (let tree = 0; tree < 92; tree++)
    fill(
      ctx,
      ellipse(tree * 17.6 + ((tree * 31) % 11), height - 1, 13, 8 + ((tree * 13) % 6)),
      tree % 2 ? '#8ccc63' : '#7fc25d',
    );
}

/** What a tall window shows over the usual sky. */
function highSky(ctx: Context) {
  // The glow ends within the picture: a very tall window shows its upper edge.
  const sun = ctx.createRadialGradient(250, 104, 8, 250, 104, 104);
  sun.addColorStop(0, 'rgba(255,253,224,1)');
  // Up to here the sun is nearly solid, a disc of about 40 pixels' radius; beyond it the glow
  // thins out to nothing at 104.
  sun.addColorStop(0.33, 'rgba(255,250,205,.95)');
  sun.addColorStop(0.55, 'rgba(255,248,200,.35)');
  sun.addColorStop(1, 'rgba(255,248,200,0)');
  fill(ctx, ellipse(250, 104, 104), sun);
  // None at the sides, where the counters lie: white clouds would swallow them.
  for (const [x, y, size] of [
    [214, 122, 1.2],
    [156, 250, 0.8],
    [286, 204, 0.65],
  ])
    at(ctx, x, y, () => cloud(ctx, 112, 52), { sx: size });
}

/**
 * Draws a cloud from the origin to the right and down, its measures given as shares of width and
 * height.
 */
export function cloud(ctx: Context, width: number, height: number) {
  const puffs: [number, number, number][] = [
    [0.2, 0.66, 0.27],
    [0.42, 0.42, 0.4],
    [0.66, 0.52, 0.34],
    [0.84, 0.7, 0.22],
  ];
  const draw = (colour: string, down: number) => {
    // Height normally sets a puff's size; width takes over only for a cloud hardly wider than it
    // is high.
    for (const [x, y, r] of puffs)
      fill(ctx, ellipse(x * width, y * height + down, Math.min(r * height * 1.05, r * width)), colour);
    // Fills the gaps between the puffs and gives them a common base.
    fill(
      ctx,
      shape(
        `M${0.18 * width} ${0.62 * height + down} H${0.86 * width} V${0.92 * height + down} H${0.18 * width} Z`,
      ),
      colour,
    );
  };
  // The clip would otherwise hold for whatever is drawn next.
  ctx.save();
  ctx.beginPath();
  // Cuts the underside flat with rounded corners at 92 % of the height. Starting 20 above the
  // origin leaves the white tops untouched.
  ctx.roundRect(0, -20, width, height * 0.92 + 20, height * 0.24);
  ctx.clip();
  draw('#d5ecf6', 0);
  // The same shape again, moved up by 7 % of the height, 3.6 pixels for 52: the blue one stays
  // visible beneath as shade.
  draw('#ffffff', -height * 0.07);
  ctx.restore();
}

/** A cloud's white top rises a little over its height; without room there it would look cut off. */
const cloudPicture = (width: number, height: number) =>
  sized(width, height + 4, (ctx) => at(ctx, 0, 4, () => cloud(ctx, width, height)));
/**
 * Turns a list into file names and drawings, with the position padded to two digits, as in
 * bg00.png.
 */
const numbered = (stem: string, drawings: Drawing[]) =>
  Object.fromEntries(drawings.map((drawing, id) => [`${stem}${String(id).padStart(2, '0')}.png`, drawing]));

const folder = 'media/graphics/game/';

/**
 * Keys are the paths of the picture files. The coin's turn is frame / 10, so the frame after the
 * last would equal the first and the rotation loops smoothly; the bursts divide by one less than
 * their frames, since they end instead.
 */
export const trackDrawings: Record<string, Drawing> = {
  ...numbered(`${folder}objects/bg`, scenery),
  ...numbered(`${folder}objects/obstacle`, obstacles),
  [`${folder}pickups/coin_1x10.png`]: frames(
    70,
    66,
    10,
    (ctx, frame) => at(ctx, 35, 33, () => coin(ctx, frame / 10, 29)),
    10,
  ),
  [`${folder}pickups/cookie.png`]: sized(76, 76, (ctx) => at(ctx, 38, 38, () => cookie(ctx, 34))),
  [`${folder}effects/explosion_4x2.png`]: frames(300, 300, 7, collectBurst, 4),
  [`${folder}effects/explosion2_4x2.png`]: frames(300, 300, 8, hitBurst, 4),
  [`${folder}scenery/skyline.png`]: sized(1600, 150, skyline),
  [`${folder}scenery/highsky.png`]: sized(540, 320, highSky),
  [`${folder}scenery/cloud0.png`]: cloudPicture(112, 52),
  [`${folder}scenery/cloud1.png`]: cloudPicture(86, 38),
  [`${folder}scenery/cloud2.png`]: cloudPicture(70, 32),
};
