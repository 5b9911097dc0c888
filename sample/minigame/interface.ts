/** Buttons, icons, panels and titles: sweets on a sunny day. */
import {
  alpha,
  at,
  box,
  type Context,
  darker,
  ellipse,
  fill,
  inside,
  lighter,
  paint,
  shape,
  soft,
  stroke,
} from './brush';
import { star } from './character';
import { type Drawing, frames, sized } from './drawing';
import { drawFace } from './hamster';
import { letters } from './lettering';
import { coin, cookie } from './track';

const YELLOW = '#ffc22e';
const GREEN = '#62c94a';
const BLUE = '#42b4ee';
const PINK = '#ff7aa2';
const RED = '#f4595f';
const WHITE = '#ffffff';

/**
 * Draws around the origin, which button has already moved to about the middle of its face.
 */
type Icon = (ctx: Context) => void;

/**
 * What distinguishes one frame of a button from another. The colour also yields the darker lip and
 * the gradient, so one value sets the whole button.
 */
interface Look {
  colour: string;
  icon: Icon;
  /** Pressed buttons sink onto their lip. */
  down?: boolean;
  hovered?: boolean;
  /**
   * Corner radius; without it, 0.36 of the shorter side is used.
   */
  radius?: number;
}

/** A button like a sweet: white rim, a thick lip below, gloss on top. */
function button(ctx: Context, width: number, height: number, { colour, icon, down, hovered, radius }: Look) {
  // Keeps 6 in width and 9 in height free for shadow, rim and lip, which must not cross into the
  // neighbouring frame. A button of 72 by 76 leaves 66 by 67 and a radius of about 23.8.
  const [w, h] = [width - 6, height - 9];
  const r = radius ?? Math.min(w, h) * 0.36;
  const tint = hovered ? lighter(colour, 0.3) : colour;
  const sink = down ? 3 : 0;
  fill(ctx, box(3, 6, w, h + 1, r), 'rgba(60,40,90,.25)');
  // Pressed, the lip starts 3 lower and is 3 shorter, so its lower edge stays at h + 5. The white
  // rim moves down onto it, and the visible lip shrinks from 3.5 to 0.5.
  fill(ctx, box(2, 1 + sink, w + 2, h + 4 - sink, r + 1), darker(colour, 0.5));
  fill(ctx, box(3.5, 2.5 + sink, w - 1, h - 1, r), WHITE);
  const face = box(6, 5 + sink, w - 6, h - 6, r - 2);
  const gradient = ctx.createLinearGradient(0, 5, 0, h);
  // A pressed face loses most of the light at its top, 0.05 instead of 0.35, and so looks flatter.
  gradient.addColorStop(0, lighter(tint, down ? 0.05 : 0.35));
  gradient.addColorStop(0.5, tint);
  gradient.addColorStop(1, darker(tint, 0.14));
  fill(ctx, face, gradient);
  // The gloss is centred on the face's upper edge, so only its lower half is seen.
  inside(ctx, face, () =>
    fill(ctx, ellipse(width / 2, 5 + sink, w * 0.52, h * 0.4), 'rgba(255,255,255,.28)'),
  );
  // The icon sinks with the face, otherwise it would seem to float when pressed.
  at(ctx, width / 2, (h + 3) / 2 + sink, () => icon(ctx));
}

/** White with a thin dark rim, so that it stands out from its sweet. */
function mark(ctx: Context, path: ReturnType<typeof shape>, colour: string, tint = WHITE) {
  // The stroke is centred on the path and the fill then covers its inner half, so 1.7 of the 3.4
  // remain as a rim. The other order would eat into the white.
  stroke(ctx, path, darker(colour, 0.5), 3.4);
  fill(ctx, path, tint);
}

/**
 * Like the icon makers after it, this takes the colour first and returns the function that draws.
 * The colour should be that of the button, since the rim is a darker shade of it.
 */
const house =
  (colour: string): Icon =>
  (ctx) =>
    mark(ctx, shape('M0 -13 L15 0 Q16 3 12 3 H11 V12 H4 V4 H-4 V12 H-11 V3 H-12 Q-16 3 -15 0 Z'), colour);

const pauseBars =
  (colour: string): Icon =>
  (ctx) => {
    // The bars span -8.5 to -2.5 and 2.5 to 8.5, so they are centred with a gap of 5.
    for (const x of [-8.5, 2.5]) mark(ctx, box(x, -8.5, 6, 17, 2.5), colour);
  };

const playMark =
  (colour: string): Icon =>
  (ctx) =>
    mark(ctx, shape('M-6 -9 Q-6 -11 -4 -10 L9 -1.6 Q11 0 9 1.6 L-4 10 Q-6 11 -6 9 Z'), colour);

const again =
  (colour: string): Icon =>
  (ctx) => {
    // The circle is left open at the upper right, where the arrow's head sits.
    const arc = (width: number, tint: string) => {
      ctx.beginPath();
      ctx.arc(0, 0.5, 10, -0.5, Math.PI * 1.45);
      ctx.lineWidth = width;
      ctx.lineCap = 'round';
      ctx.strokeStyle = tint;
      ctx.stroke();
    };
    const head = shape('M0 -18 L11 -9 L-1 -2 Z');
    // Both dark layers come before both white ones. Finishing the arc first would let the head's
    // dark rim cut across the white arc where they join.
    arc(8, darker(colour, 0.5));
    stroke(ctx, head, darker(colour, 0.5), 3.4);
    arc(4.8, WHITE);
    fill(ctx, head, WHITE);
  };

const speaker =
  (colour: string, waves: boolean): Icon =>
  (ctx) => {
    mark(ctx, shape('M-13 -5 H-7 L1 -12 V12 L-7 5 H-13 Z'), colour);
    // Without waves a cross stands for silence, and the function ends before the arcs.
    if (!waves) {
      stroke(ctx, shape('M6 -5 L15 5 M15 -5 L6 5'), darker(colour, 0.5), 6.4);
      stroke(ctx, shape('M6 -5 L15 5 M15 -5 L6 5'), WHITE, 3.6);
      return;
    }
    // The dark arcs come first and touch at radius 9, forming one ground for the two white ones.
    // Each white arc keeps a rim of 1.4 on either side.
    for (const [radius, width, tint] of [
      [6, 6, darker(colour, 0.5)],
      [12, 6, darker(colour, 0.5)],
      [6, 3.2, WHITE],
      [12, 3.2, WHITE],
    ] as const) {
      ctx.beginPath();
      ctx.arc(2, 0, radius, -0.75, 0.75);
      ctx.lineWidth = width;
      ctx.lineCap = 'round';
      ctx.strokeStyle = tint;
      ctx.stroke();
    }
  };

const question =
  (colour: string): Icon =>
  (ctx) => {
    const hook = 'M-6.5 -6 Q-6.5 -12.5 0 -12.5 Q7 -12.5 7 -6 Q7 -2 0 1.5 V4';
    stroke(ctx, shape(hook), darker(colour, 0.5), 7.6);
    // A small ring with a wide stroke makes a dark dot of radius 3.9, which leaves a rim of 1.1
    // around the white dot of 2.8.
    stroke(ctx, ellipse(0, 11, 1.4), darker(colour, 0.5), 5);
    stroke(ctx, shape(hook), WHITE, 4.4);
    fill(ctx, ellipse(0, 11, 2.8), WHITE);
  };

const basket =
  (colour: string): Icon =>
  (ctx) => {
    // Painted from back to front: handle, goods, basket. Coin and cookie are centred just above
    // the basket's edge at -8, so their lower parts vanish behind it.
    stroke(ctx, shape('M-12 -6 Q-10 -21 0 -21 Q10 -21 12 -6'), darker(colour, 0.5), 7);
    stroke(ctx, shape('M-12 -6 Q-10 -21 0 -21 Q10 -21 12 -6'), WHITE, 3.6);
    at(ctx, -7, -11, () => coin(ctx, 0, 7.5));
    at(ctx, 7, -12, () => cookie(ctx, 8));
    mark(
      ctx,
      shape('M-20 -8 H20 Q22 -8 21.5 -5 L17 16 Q16 19 13 19 H-13 Q-16 19 -17 16 L-21.5 -5 Q-22 -8 -20 -8 Z'),
      colour,
    );
    // The slats lean inwards, from 9 at the top to 7.65 at the bottom, to follow the tapering
    // sides.
    for (const x of [-9, 0, 9]) stroke(ctx, shape(`M${x} -2 L${x * 0.85} 13`), alpha(colour, 0.75), 3.6);
  };

/** Frames: idle, hovered, pressed. */
const threeLooks = (width: number, height: number, colour: string, icon: Icon, radius?: number) =>
  frames(width, height, 3, (ctx, frame) =>
    button(ctx, width, height, { colour, icon, radius, hovered: frame === 1, down: frame === 2 }),
  );

/** Frames: up, down. */
const twoLooks = (width: number, height: number, colour: string, icon: Icon) =>
  frames(width, height, 2, (ctx, frame) => button(ctx, width, height, { colour, icon, down: frame === 1 }));

// Icons of the counters

function life(ctx: Context) {
  // The head is 90 wide, and 90 * 0.41 is about 37, which just fits the picture's 40.
  at(ctx, 20, 22, () => drawFace(ctx, { mouth: 0.4 }), { sx: 0.41 });
}

// Results and tutorial

const disc = (colour: string) =>
  sized(114, 114, (ctx) => {
    paint(ctx, ellipse(57, 57, 53), WHITE, { line: 2.4, shade: 4 });
    const inner = ellipse(57, 57, 46);
    paint(ctx, inner, colour, { line: 0, shade: 5 });
    inside(ctx, inner, () => {
      // Steps of 2 out of 12 give six rays of 30 degrees with equally wide gaps.
      for (let ray = 0; ray < 12; ray += 2) {
        const angle = (ray / 12) * Math.PI * 2;
        // The rays reach to 70, well beyond the disc's 46, so that their straight outer edges are
        // not seen.
        const reach = (turn: number) => `${57 + Math.cos(turn) * 70} ${57 + Math.sin(turn) * 70}`;
        fill(ctx, shape(`M57 57 L${reach(angle)} L${reach(angle + Math.PI / 6)} Z`), 'rgba(255,255,255,.28)');
      }
    });
  });

/** The hamster nibbles at a cookie: a lost run is no tragedy. */
function nibble(ctx: Context, frame: number) {
  // Three full bites over 15 frames, five frames each. Frame 15 would equal frame 0, so the
  // animation loops without a jump; another frame count needs the 15 changed here, in the crumbs
  // and in the table below.
  const bite = Math.sin((frame / 15) * Math.PI * 6);
  // The mouth swings around 0.25 by up to 0.2. At its lowest it falls below the limit in drawFace
  // and closes, so the chewing comes from that switch as well.
  at(ctx, 57, 55 + bite * 0.8, () => drawFace(ctx, { joy: true, mouth: 0.25 + 0.2 * bite }), {
    sx: 0.92 + 0.015 * bite,
    sy: 0.92 - 0.015 * bite,
  });
  // The cookie rises while the head sinks, so they meet at each bite. The paws use the same offset
  // and stay on the cookie.
  at(ctx, 57, 84 - bite * 1.2, () => cookie(ctx, 14.5));
  for (const side of [-1, 1])
    paint(ctx, ellipse(57 + side * 16, 87 - bite * 1.2, 7.5, 6.5, side * 0.4), '#ff9fa4', {
      line: 1.6,
      shade: 2,
    });
  // The crumbs are a quarter of a cycle apart, so at frame 0 their ages are 0, 0.25, 0.5 and 0.75.
  // Each one fades out towards age 1, which hides its jump back to the top.
  for (let crumb = 0; crumb < 4; crumb++) {
    const age = (frame / 15 + crumb / 4) % 1;
    fill(
      ctx,
      ellipse(57 + (crumb - 1.5) * 9 * (0.6 + age), 92 + age * 18, 2.1 * (1 - age * 0.5)),
      alpha('#c47a3c', 1 - age),
    );
  }
}

/** Five frames of talk, the last a smile that stays. */
function talk(ctx: Context, frame: number) {
  // Both tables are indexed by the frame and must have as many entries as the sheet has frames. A
  // missing hop would turn the position into NaN.
  const mouth = [0.9, 0.35, 1, 0.5, 0.45][frame];
  const hop = [3, 0, 2, 0, 0][frame];
  // The hop lifts the head and stretches it slightly: 3 gives a height of 53 and a vertical scale
  // of 0.968.
  at(ctx, 57, 56 - hop, () => drawFace(ctx, { mouth, joy: frame === 2, headTilt: 0 }), {
    sx: 0.95,
    sy: 0.95 + hop * 0.006,
  });
}

/**
 * The fingertip is at the top near x = 29.5, left of the picture's middle, which matters when it
 * has to point at something.
 */
function finger(ctx: Context) {
  const hand = shape(
    'M24 70 Q14 60 9 46 Q6 38 12 37 Q17 36 21 43 L23 46 V11 Q23 4 29.5 4 Q36 4 36 11 V31 Q38 27 43 28 Q47 29 48 33' +
      ' Q51 30 55 32 Q58 34 58 38 Q62 36 65 39 Q67 42 66 50 Q65 62 58 70 Z',
  );
  paint(ctx, hand, '#ffffff', { line: 2.6, shade: 5, dark: 0.12 });
  stroke(ctx, shape('M36 32 V43 M48 35 V45 M58 39 V47'), 'rgba(120,90,140,.45)', 2.2);
  // The cuff starts at 68 and covers the hand's straight lower edge at 70.
  paint(ctx, box(20, 68, 42, 13, 6), RED, { shade: 3 });
}

// The shop

/** The panel ends where the buy button begins: a second tap there must not put the new ride away. */
const PANEL = { w: 270, h: 242 };

/**
 * Both panel pictures come from here and differ in their two colours only. The rays and the floor
 * shadow use 135, half of PANEL.w, as a plain number, and so does ride, so a new width needs these
 * changed too.
 */
function shopPanel(ctx: Context, colour: string, rim: string) {
  fill(ctx, box(8, 10, PANEL.w - 16, PANEL.h - 12, 34), 'rgba(50,40,90,.25)');
  paint(ctx, box(5, 4, PANEL.w - 10, PANEL.h - 12, 34), rim, { shade: 5, rim: 2.5 });
  // Inset by 10 from the rim on all four sides, which sets the visible width of the frame.
  const inner = box(15, 14, PANEL.w - 30, PANEL.h - 32, 26);
  paint(ctx, inner, colour, { line: 1.5, shade: 0, light: 0.7, dark: 0.04 });
  inside(ctx, inner, () => {
    for (let ray = 0; ray < 16; ray += 2) {
      const angle = (ray / 16) * Math.PI * 2 + 0.1;
      // The farthest corner of the inner box is about 181 from the rays' centre, so 220 carries
      // them past it.
      const reach = (turn: number) => `${135 + Math.cos(turn) * 220} ${150 + Math.sin(turn) * 220}`;
      fill(ctx, shape(`M135 150 L${reach(angle)} L${reach(angle + Math.PI / 8)} Z`), 'rgba(255,255,255,.35)');
    }
    // The floor shadow lies 54 below the point at which ride places its drawing.
    fill(ctx, ellipse(135, 196, 84, 14), 'rgba(60,60,110,.13)');
  });
}

/** Rides as they stand in the shop, about the middle of the panel. */
const ride = (draw: (ctx: Context) => void) =>
  sized(PANEL.w, PANEL.h, (ctx) => at(ctx, 135, 142, () => draw(ctx)));

function skateboard(ctx: Context) {
  at(
    ctx,
    0,
    6,
    () => {
      // Wheels and axles come first, so that the deck covers their upper edges.
      for (const x of [-52, 52]) {
        fill(ctx, box(x - 13, 10, 26, 10, 4), '#8a93a8');
        paint(ctx, ellipse(x, 27, 14), '#fff0c9', { shade: 4 });
        fill(ctx, ellipse(x, 27, 5), '#e08a3c');
      }
      const deck = shape(
        'M-98 -12 Q-90 -16 -80 -3 H80 Q90 -16 98 -12 Q102 -4 90 8 Q84 14 72 14 H-72 Q-84 14 -90 8 Q-102 -4 -98 -12 Z',
      );
      paint(ctx, deck, '#35c3b5', { shade: 5 });
      inside(ctx, deck, () => fill(ctx, box(-16, -20, 32, 40), '#ffe27a'));
    },
    { turn: -0.16 },
  );
}

function skates(ctx: Context) {
  // The first skate is smaller and is painted first, so the second overlaps it and seems nearer.
  for (const [x, y, size] of [
    [30, -16, 0.86],
    [-24, 8, 1],
  ])
    at(
      ctx,
      x,
      y,
      () => {
        paint(ctx, shape('M-34 -58 Q-12 -64 8 -58 L10 -18 Q36 -14 46 4 V22 H-36 Z'), '#4f8ff0', {
          shade: 7,
          rim: 3,
        });
        paint(ctx, box(-38, -66, 50, 17, 8), '#fff6e6', { shade: 3 });
        for (const lace of [-40, -28, -16]) stroke(ctx, shape(`M-4 ${lace} l13 4`), WHITE, 4.4);
        at(ctx, -16, -20, () => fill(ctx, star(5, 11), '#ffe25a'));
        paint(ctx, box(-40, 20, 90, 10, 4), '#e8edf6', { shade: 2 });
        for (const wheel of [-27, -2, 23, 41]) {
          paint(ctx, ellipse(wheel, 38, 10), '#ffc93f', { shade: 3 });
          fill(ctx, ellipse(wheel, 38, 3.4), WHITE);
        }
      },
      { sx: size },
    );
}

function rocket(ctx: Context) {
  at(
    ctx,
    0,
    6,
    () => {
      // Three flames from large to small, each painted over the last. They share the base at 46,
      // where the hull ends, and reach down to 92, about 78 and about 63.
      for (const [colour, size] of [
        ['#ff7a2e', 1],
        ['#ffc23d', 0.7],
        ['#fffbe0', 0.38],
      ] as const)
        fill(
          ctx,
          soft([
            [-16 * size, 46],
            [16 * size, 46],
            [10 * size, 46 + 28 * size],
            [0, 46 + 46 * size],
            [-10 * size, 46 + 28 * size],
          ]),
          colour,
        );
      // The fins are painted before the hull, which hides their inner edges. Multiplying each x by
      // side mirrors the shape.
      for (const side of [-1, 1])
        paint(ctx, shape(`M${side * 24} 4 Q${side * 50} 22 ${side * 46} 54 L${side * 18} 40 Z`), RED, {
          shade: 4,
        });
      const hull = shape('M0 -88 Q36 -52 32 6 Q30 34 20 46 H-20 Q-30 34 -32 6 Q-36 -52 0 -88 Z');
      paint(ctx, hull, '#fdf6ea', { shade: 9, rim: 3 });
      inside(ctx, hull, () => {
        // The red nose is drawn much wider than the hull; only its curved lower edge matters, as
        // the hull cuts off the rest.
        fill(ctx, shape('M-50 -58 Q0 -42 50 -58 V-100 H-50 Z'), RED);
        fill(ctx, box(-50, 26, 100, 9), '#ffc93f');
      });
      paint(ctx, ellipse(0, -18, 16), '#ffc93f', { shade: 2 });
      paint(ctx, ellipse(0, -18, 10.5), '#8fd8f2', { line: 1.2, shade: 0, light: 0.6 });
    },
    { turn: 0.42 },
  );
}

function carpet(ctx: Context) {
  const rug = shape('M-62 -34 Q-20 -52 14 -36 Q44 -22 76 -38 L98 16 Q60 38 20 18 Q-24 -2 -92 24 Z');
  // Nine tassels at even distances from x = -90 to 96. The sine follows the wave of the carpet's
  // lower edge, and the carpet painted afterwards hides where they begin.
  for (let tassel = 0; tassel < 9; tassel++) {
    const part = tassel / 8;
    stroke(
      ctx,
      shape(`M${-90 + part * 186} ${20 + Math.sin(part * 6.3 + 0.4) * -9} l${-3 + part * 4} 17`),
      YELLOW,
      5,
    );
  }
  paint(ctx, rug, '#9a5be0', { shade: 7, rim: 3 });
  inside(ctx, rug, () => {
    // The outline is stroked within itself, so half of the 17 is cut off and a border of 8.5
    // remains.
    stroke(ctx, rug, '#ffd75e', 17);
    for (const [x, y] of [
      [-44, -12],
      [2, -16],
      [48, -4],
    ]) {
      fill(ctx, shape(`M${x} ${y - 14} l18 14 l-18 14 l-18 -14 Z`), '#ff7fa0');
      fill(ctx, ellipse(x, y, 6, 5), '#fff3c4');
    }
  });
}

function hoverboard(ctx: Context) {
  // The rings get lower, narrower and fainter: half widths 66, 50 and 34 with opacities 0.8, 0.58
  // and 0.36.
  for (let ring = 0; ring < 3; ring++)
    stroke(
      ctx,
      ellipse(0, 34 + ring * 13, 66 - ring * 16, 10 - ring * 2),
      `rgba(60,205,245,${0.8 - ring * 0.22})`,
      5,
    );
  const deck = soft([
    [-98, -6],
    [-58, -24],
    [0, -27],
    [58, -24],
    [98, -6],
    [58, 13],
    [0, 17],
    [-58, 13],
  ]);
  paint(ctx, deck, '#ff6fae', { shade: 7, rim: 3 });
  inside(ctx, deck, () => fill(ctx, box(-110, 4, 220, 6), '#fff2a8'));
  for (const side of [-1, 1]) paint(ctx, ellipse(side * 58, -6, 15, 8), '#c9fbff', { line: 1.5, shade: 1 });
  // Stretched sideways and flattened, so that the star seems to lie on the deck.
  at(ctx, 0, -7, () => fill(ctx, star(5, 13), '#fff2a8'), { sx: 1.3, sy: 0.8 });
}

function buyIcon(ctx: Context) {
  // The coin stands right of the middle, which leaves the left part of the button free.
  at(ctx, 27, -1, () => coin(ctx, 0, 14));
}

const ui = 'media/graphics/game/ui/game/';
const menu = 'media/graphics/game/ui/mainmenu/';

/**
 * Maps the path of each picture to its drawing. Building the table paints nothing; that happens
 * when a drawing's draw is called. A sheet's size follows from its frames: the 15 of nibble stand
 * in six columns and three rows, 684 by 342.
 */
export const interfaceDrawings: Record<string, Drawing> = {
  [`${menu}playgame.png`]: threeLooks(
    110,
    64,
    GREEN,
    (ctx) => at(ctx, 0, 0, () => playMark(GREEN)(ctx), { sx: 1.75 }),
    27,
  ),
  [`${menu}shop.png`]: threeLooks(72, 76, PINK, basket(PINK)),
  [`${menu}info.png`]: threeLooks(54, 56, BLUE, question(BLUE)),
  [`${menu}mute.png`]: frames(54, 56, 4, (ctx, frame) => {
    // Frame 0 is the muted state, grey with a cross. Frames 1 to 3 are idle, hovered and pressed
    // with the sound on, so this order differs from that of threeLooks.
    const colour = frame === 0 ? '#a9a4bd' : YELLOW;
    button(ctx, 54, 56, {
      colour,
      icon: speaker(colour, frame !== 0),
      hovered: frame === 2,
      down: frame === 3,
    });
  }),

  [`${ui}pause.png`]: threeLooks(37, 40, YELLOW, (ctx) =>
    at(ctx, 0, 0, () => pauseBars(YELLOW)(ctx), { sx: 0.88 }),
  ),
  [`${ui}home.png`]: twoLooks(50, 50, BLUE, house(BLUE)),
  [`${ui}restart.png`]: twoLooks(48, 52, GREEN, again(GREEN)),
  [`${ui}arrow.png`]: twoLooks(50, 46, YELLOW, (ctx) =>
    at(ctx, 1, 0, () => playMark(YELLOW)(ctx), { sx: 1.1 }),
  ),
  [`${ui}shop-button.png`]: frames(119, 65, 2, (ctx, frame) =>
    button(ctx, 119, 65, { colour: GREEN, icon: buyIcon, down: frame === 1, radius: 24 }),
  ),

  [`${ui}lifeicon.png`]: sized(40, 40, life),
  [`${ui}coinicon.png`]: sized(41, 42, (ctx) => at(ctx, 20.5, 21, () => coin(ctx, 0, 18))),
  [`${ui}cookieicon.png`]: sized(35, 41, (ctx) => at(ctx, 17.5, 20.5, () => cookie(ctx, 15.5))),
  [`${ui}finger.png`]: sized(74, 86, finger),

  [`${ui}gameover.png`]: sized(333, 54, (ctx) =>
    letters(ctx, '跑得真棒！', 172, 26, { size: 42, gap: 1.02 }),
  ),
  [`${ui}paused-title.png`]: sized(260, 80, (ctx) =>
    letters(ctx, '休息一下', 130, 38, {
      size: 50,
      gap: 1,
      top: '#e6fbff',
      bottom: '#58c4f4',
      rim: '#2a568c',
    }),
  ),
  [`${ui}shop-title.png`]: sized(260, 84, (ctx) =>
    letters(ctx, '坐骑小店', 130, 40, {
      size: 52,
      gap: 0.98,
      top: '#ffe3ee',
      bottom: '#ff7aa2',
      rim: '#8a2f5c',
    }),
  ),
  [`${ui}gameover-panel.png`]: sized(202, 156, (ctx) => {
    fill(ctx, box(5, 9, 192, 146, 28), 'rgba(40,30,80,.3)');
    paint(ctx, box(4, 3, 194, 146, 28), '#ffb43d', { shade: 5, rim: 2.5 });
    paint(ctx, box(12, 11, 178, 130, 21), '#6b86c9', { line: 1.5, shade: 0, light: 0.2, dark: 0.2 });
    // Two dark slots with their middles at 48 and 104. The coin and cookie of the panel's icon
    // picture are the same 56 apart, at 27 and 83, so moving a slot means moving its icon as well.
    for (const y of [24, 80]) fill(ctx, box(22, y, 158, 48, 18), 'rgba(30,40,100,.3)');
  }),
  [`${ui}panel-icons.png`]: sized(49, 106, (ctx) => {
    at(ctx, 24, 27, () => coin(ctx, 0, 20));
    at(ctx, 24, 83, () => cookie(ctx, 20));
  }),
  [`${ui}gameover-bg.png`]: disc('#ffcf4a'),
  [`${ui}gameover-anim.png`]: frames(114, 114, 15, nibble),
  [`${ui}levelup-anim-bg.png`]: disc('#7fd4f7'),
  [`${ui}levelup-anim.png`]: frames(114, 114, 5, talk),

  [`${ui}shop-panel0.png`]: sized(PANEL.w, PANEL.h, (ctx) => shopPanel(ctx, '#dcdfe9', '#aeb3c6')),
  [`${ui}shop-panel1.png`]: sized(PANEL.w, PANEL.h, (ctx) => shopPanel(ctx, '#bfeaff', YELLOW)),
  [`${ui}skateboard.png`]: ride(skateboard),
  [`${ui}skates.png`]: ride(skates),
  [`${ui}rocket.png`]: ride(rocket),
  [`${ui}carpet.png`]: ride(carpet),
  [`${ui}hoverboard.png`]: ride(hoverboard),
};
