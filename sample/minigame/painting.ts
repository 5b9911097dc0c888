/**
 * The hamster's valley on a summer morning, behind the main menu. Its left 540 pixels are a whole picture of their
 * own for upright phones; it goes on above and below for tall ones.
 */
import {
  at,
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
import * as town from './buildings';
import { type Drawing, sized } from './drawing';
import { hamsterFront } from './hamster';
import { letters } from './lettering';
import * as plants from './plants';
import { cloud, coin, cookie } from './track';

const WIDTH = 1600;
/**
 * The valley is one scene with y from -ABOVE to HEIGHT + BELOW, that is from -320 to 1020. The
 * main picture takes 0 to 640, and the strips above and below take the rest.
 */
const HEIGHT = 640;
const ABOVE = 320;
const BELOW = 380;

/**
 * Painted from far to near: each step covers parts of the ones before it, so the order is the
 * depth of the picture. The steps share nothing but the context.
 */
function valley(ctx: Context) {
  sky(ctx);
  hills(ctx);
  village(ctx);
  meadow(ctx);
  way(ctx);
  trees(ctx);
  foreground(ctx);
  hero(ctx);
}

function sky(ctx: Context) {
  const gradient = ctx.createLinearGradient(0, -ABOVE, 0, 400);
  gradient.addColorStop(0, '#3fa9ec');
  gradient.addColorStop(0.45, '#7fd0f6');
  gradient.addColorStop(1, '#e3f7ea');
  ctx.fillStyle = gradient;
  // The sky goes down to 420, past the meadow's edge at roughly 384 to 404, so no bare strip is
  // left between them.
  ctx.fillRect(0, -ABOVE, WIDTH, ABOVE + 420);
  const sun = ctx.createRadialGradient(60, -20, 10, 60, -20, 420);
  sun.addColorStop(0, 'rgba(255,252,214,1)');
  sun.addColorStop(0.1, 'rgba(255,248,190,.9)');
  sun.addColorStop(0.35, 'rgba(255,246,190,.3)');
  sun.addColorStop(1, 'rgba(255,246,190,0)');
  ctx.fillStyle = sun;
  // The glow ends 420 from its middle at 60, -20, with an opacity of 0. The rectangle reaches
  // further to the right and downwards, so its own edges can't be seen.
  ctx.fillRect(0, -ABOVE, 700, 900);
  // Clouds with a negative y belong to the part above the main picture; the cover shows some of
  // them as well.
  for (const [x, y, size] of [
    [30, 196, 1.25],
    [392, 178, 1.15],
    [300, -150, 1.7],
    [20, -250, 1.2],
    [640, 120, 1.5],
    [900, 40, 1.1],
    [1120, 150, 1.7],
    [1380, 70, 1.3],
    [1490, 190, 1],
    [760, -160, 1.9],
    [1240, -210, 1.6],
  ])
    at(ctx, x, y, () => cloud(ctx, 112, 52), { sx: size });
}

function hills(ctx: Context) {
  // Draws one chain of hills: each point rises above the base line y, so 330 with a rise of 96
  // gives a top at 234. Two points far below close the shape, and the ridge runs beyond both sides
  // of the picture, where its ends stay out of sight. The gradient grows paler downwards, like
  // haze in the valley.
  const range = (y: number, colour: string, points: [number, number][]) => {
    const ridge = soft(
      [...points.map(([x, rise]): [number, number] => [x, y - rise]), [1900, 700], [-300, 700]],
      0.9,
    );
    const gradient = ctx.createLinearGradient(0, y - 110, 0, y + 120);
    gradient.addColorStop(0, lighter(colour, 0.12));
    gradient.addColorStop(1, lighter(colour, 0.5));
    fill(ctx, ridge, gradient);
  };
  range(330, '#8cc9dd', [
    [-200, 60],
    [90, 96],
    [330, 40],
    [620, 110],
    [900, 50],
    [1200, 120],
    [1500, 60],
    [1800, 90],
  ]);
  range(362, '#84cdb0', [
    [-200, 40],
    [120, 26],
    [400, 78],
    [700, 30],
    [1010, 84],
    [1330, 30],
    [1620, 70],
    [1800, 40],
  ]);
}

function village(ctx: Context) {
  // Houses of another colour are spread copies, so the shared constants keep their own colours for
  // other pictures.
  const houses: [number, number, number, town.House][] = [
    [432, 398, 0.27, town.COTTAGE],
    [505, 404, 0.3, town.TALL_HOUSE],
    [92, 402, 0.27, town.BROAD_HOUSE],
    [1010, 404, 0.34, { ...town.COTTAGE, roof: '#f0a03d' }],
    [1118, 412, 0.38, { ...town.TALL_HOUSE, wall: '#ffe6ee', roof: '#4fb5a0' }],
    [1500, 410, 0.34, { ...town.BROAD_HOUSE, roof: '#f0655d' }],
  ];
  for (const [x, y, size, house] of houses) at(ctx, x, y, () => town.house(ctx, house), { sx: size });
  at(ctx, 24, 408, () => town.windmill(ctx), { sx: 0.4 });
  at(ctx, 1296, 414, () => town.windmill(ctx), { sx: 0.52 });
}

function meadow(ctx: Context) {
  const ground = soft(
    [
      [-250, 396],
      [60, 386],
      [380, 402],
      [760, 384],
      [1100, 404],
      [1450, 388],
      [1850, 400],
      [1900, 1500],
      [-300, 1500],
    ],
    0.8,
  );
  const gradient = ctx.createLinearGradient(0, 385, 0, HEIGHT + BELOW);
  gradient.addColorStop(0, '#c2e563');
  gradient.addColorStop(0.35, '#8fd04e');
  gradient.addColorStop(1, '#58ab4b');
  fill(ctx, ground, gradient);
  // Every view paints the whole valley anew, so the strips fit together only if the tufts fall on
  // the same spots each time. That is why the numbers come from dice with a fixed seed and not
  // from Math.random. An added or removed call shifts all tufts after it.
  const random = dice(7);
  for (let tuft = 0; tuft < 420; tuft++) {
    const depth = random();
    // One depth sets the place, the size and the line width together. The power crowds the tufts
    // near the horizon: depth 0.25 gives y 480 and size 5.25, depth 1 gives y 1005 and size 12.
    const [x, y] = [random() * WIDTH, 405 + depth ** 1.5 * 600];
    const size = 3 + depth * 9;
    stroke(
      ctx,
      shape(`M${x - size * 0.6} ${y - size} L${x} ${y} L${x + size * 0.6} ${y - size * 1.1}`),
      tuft % 2 ? 'rgba(255,255,200,.35)' : 'rgba(40,120,60,.3)',
      1 + depth * 1.6,
    );
  }
}

/** The sandy way that comes out of the village, passes the hero and leaves towards us. */
function way(ctx: Context) {
  const path = shape(
    'M300 396 Q330 420 262 452 Q150 500 120 580 Q90 700 20 1020 L560 1020 Q500 760 440 640 Q400 545 372 480 Q352 430 322 396 Z',
  );
  const gradient = ctx.createLinearGradient(0, 396, 0, 900);
  gradient.addColorStop(0, '#fff0c8');
  gradient.addColorStop(1, '#f2c98a');
  // The fill afterwards hides the inner half of this line, so a border of 4.5 remains outside the
  // path.
  stroke(ctx, path, 'rgba(120,150,50,.45)', 9);
  fill(ctx, path, gradient);
  inside(ctx, path, () => {
    // The pebbles have a run of numbers of their own, so changes to the grass don't move them.
    // They are thrown over the full width of 560, and the clip keeps those on the way.
    const random = dice(3);
    for (let pebble = 0; pebble < 90; pebble++) {
      const depth = random();
      fill(
        ctx,
        ellipse(random() * 560, 430 + depth * 560, 2 + depth * 8, 1 + depth * 3.4),
        pebble % 2 ? 'rgba(255,255,240,.6)' : 'rgba(190,130,70,.28)',
      );
    }
  });
}

function trees(ctx: Context) {
  // Size goes with y to give distance: the tree at 424 has 0.42, the one at 500 has 0.8. The list
  // order decides who covers whom, and the drawing waits in a function until its place is set.
  const standing: [number, number, number, () => void][] = [
    [560, 424, 0.42, () => plants.tree(ctx, plants.ROUND_TREE)],
    [470, 466, 0.62, () => plants.tree(ctx, plants.CHERRY_TREE)],
    [28, 486, 0.66, () => plants.tree(ctx, plants.APPLE_TREE)],
    [690, 470, 0.6, () => plants.tree(ctx, plants.APPLE_TREE)],
    [850, 430, 0.44, () => plants.poplar(ctx)],
    [884, 436, 0.4, () => plants.poplar(ctx)],
    [1220, 470, 0.62, () => plants.tree(ctx, plants.ROUND_TREE)],
    [1400, 452, 0.5, () => plants.tree(ctx, plants.CHERRY_TREE)],
    [1560, 500, 0.8, () => plants.tree(ctx, plants.APPLE_TREE)],
    [1030, 490, 0.7, () => plants.tree(ctx, plants.CHERRY_TREE)],
  ];
  for (const [x, y, size, draw] of standing) at(ctx, x, y, draw, { sx: size });
}

function foreground(ctx: Context) {
  // Entries with y above HEIGHT, like the tulips at 760, stand in the part below the main picture.
  // A plant may cross the line at 640, because both views paint it and each shows its own share.
  const things: [number, number, number, () => void][] = [
    [820, 540, 0.9, () => town.picnic(ctx)],
    [1180, 560, 0.9, () => town.fence(ctx)],
    [1420, 566, 0.9, () => town.fence(ctx)],
    [1300, 640, 0.9, () => plants.sunflowers(ctx)],
    [960, 612, 0.8, () => plants.bush(ctx, 152, '#58b06a', '#fff6fa')],
    [600, 606, 0.8, () => plants.tulips(ctx)],
    [500, 560, 0.7, () => plants.bush(ctx, 152, '#58b06a', '#ffe0ec')],
    [30, 640, 0.7, () => plants.sunflowers(ctx)],
    [520, 760, 1, () => plants.tulips(ctx)],
    [22, 830, 1, () => plants.mushrooms(ctx)],
  ];
  for (const [x, y, size, draw] of things) at(ctx, x, y, draw, { sx: size });
}

function hero(ctx: Context) {
  for (const [x, y, r, turn] of [
    [150, 330, 20, 0.06],
    [396, 300, 17, 0.9],
    [430, 392, 21, 0.04],
  ])
    at(ctx, x, y, () => coin(ctx, turn, r));
  at(ctx, 126, 424, () => cookie(ctx, 22), { turn: 0.3 });
  // The shadow must lie under the hamster. Its x of about 270 is the middle of the left 540
  // pixels, which upright phones show alone.
  standingShadow(ctx, 276, 536, 84, 15);
  at(
    ctx,
    270,
    534,
    () => hamsterFront(ctx, { armLeft: 0.7, armRight: 2.5, mouth: 0.95, headTilt: 0.06, lean: -0.02 }),
    { sx: 2.15 },
  );
}

/** A window onto the valley. */
const view = (top: number, height: number): Drawing => ({
  width: WIDTH,
  height,
  draw(ctx) {
    // Moves the line y = top to the upper edge of the canvas: for the strip above, top is -320 and
    // everything slides down by 320.
    ctx.translate(0, -top);
    valley(ctx);
  },
});

function title(ctx: Context) {
  for (const [x, y, size, turn] of [
    [44, 60, 13, 0.3],
    [372, 52, 15, -0.2],
    [352, 150, 10, 0.5],
  ])
    at(
      ctx,
      x,
      y,
      () =>
        paint(
          ctx,
          soft(
            [
              [0, -size],
              [size, 0],
              [0, size],
              [-size, 0],
            ],
            0.25,
          ),
          '#ffe14d',
          { line: 2, shade: 2 },
        ),
      { turn },
    );
  // The middle, 206 and 98, is half of the 412 by 196 the title picture measures. A change of one
  // needs a change of the other.
  letters(ctx, '仓鼠快跑', 206, 98, { size: 94, gap: 0.98, dance: 8 });
}

function cover(ctx: Context) {
  // Moves the valley down by 300, so a cover 960 high shows it from -300 to 660. The title is
  // placed in the same moved space, and 64 + 206 brings its middle to 270, half the cover's width.
  ctx.translate(0, ABOVE - 20);
  valley(ctx);
  at(ctx, 64, -10, () => title(ctx));
}

/** Asks to turn the device. */
function turnDevice(ctx: Context) {
  ctx.fillStyle = '#8fd6f7';
  ctx.fillRect(0, 0, 800, 600);
  fill(ctx, ellipse(400, 660, 620, 210), '#8fd04e');
  at(ctx, 260, 500, () => hamsterFront(ctx, { armRight: 2.2, mouth: 0.8 }), { sx: 2.1 });
  // The faint phone, turned by a quarter, is painted first and the solid upright one over it; in
  // the other order the ghost would veil the clear picture.
  for (const [turn, opacity] of [
    [Math.PI / 2, 0.35],
    [0, 1],
  ]) {
    ctx.globalAlpha = opacity;
    at(
      ctx,
      540,
      300,
      () => {
        paint(
          ctx,
          shape(
            'M-62 -118 Q-62 -130 -50 -130 H50 Q62 -130 62 -118 V118 Q62 130 50 130 H-50 Q-62 130 -62 118 Z',
          ),
          darker('#7a86c8', 0.2),
          { shade: 6 },
        );
        fill(ctx, shape('M-50 -106 H50 V106 H-50 Z'), '#fff6dc');
      },
      { turn },
    );
  }
  // Puts back full opacity, whatever the last entry of the list used.
  ctx.globalAlpha = 1;
}

/** Points to the browser's own menu, from which the page is passed on. */
function share(ctx: Context) {
  ctx.fillStyle = 'rgba(30,30,70,.82)';
  ctx.fillRect(0, 0, 540, 300);
  const arrow = shape('M300 190 Q440 190 462 78');
  // White at 16 under orange at 9 leaves a white edge of 3.5 on both sides. The arrowhead comes
  // last and covers the blunt end of the line.
  stroke(ctx, arrow, '#ffffff', 16);
  stroke(ctx, arrow, '#ffc22e', 9);
  paint(ctx, shape('M470 22 L500 92 L430 82 Z'), '#ffc22e', { line: 3, shade: 3 });
  letters(ctx, '告诉朋友', 290, 246, { size: 54, gap: 1 });
  at(ctx, 96, 280, () => hamsterFront(ctx, { joy: true, mouth: 0.9, armLeft: 2.2, armRight: 2.2 }), {
    sx: 1.7,
  });
}

const backgrounds = 'media/graphics/game/backgrounds/';

/**
 * The three views meet without gap or overlap: -320 to 0, 0 to 640 and 640 to 1020. They are built
 * from the same constants, so moving one border moves its neighbour too.
 */
export const paintingDrawings: Record<string, Drawing> = {
  [`${backgrounds}mainbg.jpg`]: view(0, HEIGHT),
  [`${backgrounds}mainbg-above.jpg`]: view(-ABOVE, ABOVE),
  [`${backgrounds}mainbg-below.jpg`]: view(HEIGHT, BELOW),
  [`${backgrounds}maintitle.png`]: sized(412, 196, title),
};

export const pageDrawings: Record<string, Drawing> = {
  'shareLogo.png': sized(540, 300, share),
  'media/graphics/splash/mobile/cover-start.jpg': sized(540, 960, cover),
  'media/graphics/orientate/landscape.jpg': sized(800, 600, turnDevice),
};
