/**
 * The runner: a golden hamster with a red scarf, a white tummy and pink soles. It is drawn from behind, as the
 * player sees it run, and from the front, as it greets. Its feet stand at the origin; it is about 130 high.
 */
import {
  alpha,
  at,
  type Context,
  darker,
  edge,
  ellipse,
  fill,
  inside,
  lerp,
  paint,
  soft,
  stroke,
} from './brush';

const FUR = '#f7ab45';
const STRIPE = '#c9722c';
const CREAM = '#fff3dc';
const PINK = '#ff9fa4';
const SCARF = '#f04b4b';

/**
 * Each field is optional, and its default sits in the functions that read it. stance falls back to
 * 15 in both foot functions, so a new default has to be set in both. A flat above 0.5 switches the
 * drawing to the lying figure, while the positions in between are blended.
 */
export interface Pose {
  /** Height of the whole figure above its feet's ground. */
  lift?: number;
  /** Wider and lower above 0, longer and thinner below. */
  squash?: number;
  /**
   * Turn of the whole figure, applied together with lift and squash around everything that is
   * drawn.
   */
  lean?: number;
  /** How far it lies on its tummy, 0 to 1. */
  flat?: number;
  headTilt?: number;
  /**
   * Raises the head above its place on the body. The scarf's knot follows by 0.6 of it, so a lift
   * of 10 moves the knot by 6.
   */
  headLift?: number;
  /** Angles of the arms: 0 hanging, half a turn up. */
  armLeft?: number;
  /**
   * Both arms fall back to 0.4, a little off the body. The angle is mirrored for the left side, so
   * equal values give a symmetrical pose.
   */
  armRight?: number;
  /** How far each foot has swung up towards the viewer, 0 standing to 1. */
  footLeft?: number;
  footRight?: number;
  /** Distance of the feet from the middle. */
  stance?: number;
  /** Where the scarf's ends are in their flutter, in turns, and how high they fly. */
  scarf?: number;
  /**
   * 0 lets the ends hang almost straight, 1 swings them far round. Without a value it is 0.35.
   */
  scarfLift?: number;
  /** Something under the feet that the feet are drawn with. */
  shoe?: (ctx: Context, side: number) => void;
}

/**
 * Paints from far to near, so the order of the calls decides what hides what. y grows downwards,
 * hence the minus before lift. Squash widens by as much as it lowers: 0.1 gives 1.1 times the
 * width and 0.9 times the height.
 */
export function hamsterBack(ctx: Context, pose: Pose = {}) {
  const { lift = 0, squash = 0, lean = 0, flat = 0 } = pose;
  at(
    ctx,
    0,
    -lift,
    () => {
      // Lying down, the head is beyond the body and must be painted before it. The test here and
      // the one further down exclude each other, so the head is painted once, and exactly 0.5
      // still counts as upright.
      if (flat > 0.5) drawBackHead(ctx, pose);
      drawStandingFeet(ctx, pose);
      drawBackArms(ctx, pose);
      drawBackBody(ctx, pose);
      // Boots are worth seeing; bare heels hide below the fur.
      if (pose.shoe) drawStandingFeet(ctx, pose);
      // Soles face the viewer, so they come after the body.
      drawRaisedFeet(ctx, pose);
      if (flat <= 0.5) drawBackHead(ctx, pose);
      drawScarfEnds(ctx, pose);
    },
    { turn: lean, sx: 1 + squash, sy: 1 - squash },
  );
}

/**
 * Takes the feet that are on the ground or nearly so. Its limits, flat above 0.5 and a swing above
 * 0.25, are the counterpart of those in drawRaisedFeet. Change them together, or a foot is missing
 * or shown in both forms.
 */
function drawStandingFeet(ctx: Context, pose: Pose) {
  const { stance = 15, flat = 0, shoe } = pose;
  if (flat > 0.5) return;
  for (const side of [-1, 1]) {
    const up = (side < 0 ? pose.footLeft : pose.footRight) ?? 0;
    if (up > 0.25) continue;
    // A small swing only shifts the foot upwards: at 0.25, the last value handled here, it stands
    // at -8 instead of -4.
    at(ctx, side * stance, -4 - up * 16, () => {
      paint(ctx, ellipse(0, -8, 10, 13), FUR, { shade: 3 });
      paint(ctx, ellipse(side * 1.5, 0, 12, 6.5), PINK, { shade: 2, line: 1.8 });
      shoe?.(ctx, side);
    });
  }
}

/** A foot that swings up shows its sole, with the toes on top. */
function drawRaisedFeet(ctx: Context, pose: Pose) {
  const { stance = 15, flat = 0, shoe } = pose;
  for (const side of [-1, 1]) {
    // Lying down shows both soles in full, whatever the pose says about the feet.
    const up = Math.max((side < 0 ? pose.footLeft : pose.footRight) ?? 0, flat > 0.5 ? 1 : 0);
    if (up <= 0.25) continue;
    const x = side * lerp(stance, stance + 8, flat);
    // Standing, a full swing lifts the sole to -27. Lying, it rests at -13, close to the ground.
    const y = lerp(-6, flat > 0.5 ? -13 : -27, up);
    at(
      ctx,
      x,
      y,
      () => {
        // The sole opens with the swing from 7 to 13 in half height, as if it turned towards the
        // viewer. Pad and toes scale with the same value.
        paint(ctx, ellipse(0, 0, 11, lerp(7, 13, up)), PINK, { shade: 2.5, line: 1.8 });
        fill(ctx, ellipse(0, 3 * up, 5.5, 5 * up), '#ffc9c4');
        // The outer toes sit 2.1 lower than the middle one (6 * 0.35), which gives an arch.
        for (const toe of [-6, 0, 6])
          fill(ctx, ellipse(toe * 0.95, -7.5 * up + Math.abs(toe) * 0.35, 2.5, 2.4 * up), '#ffd6cf');
        shoe?.(ctx, side);
      },
      { turn: side * 0.18 },
    );
  }
}

/**
 * The origin is put at the shoulder and the arm drawn downwards from it, so the turn swings the
 * arm about the shoulder and the paw at 27 goes along.
 */
function drawBackArms(ctx: Context, pose: Pose) {
  const { flat = 0 } = pose;
  for (const side of [-1, 1]) {
    const angle = (side < 0 ? pose.armLeft : pose.armRight) ?? 0.4;
    at(
      ctx,
      side * lerp(26, 30, flat),
      lerp(-56, -34, flat),
      () => {
        paint(ctx, ellipse(0, 13, 8.5, 17), FUR, { shade: 3 });
        paint(ctx, ellipse(0, 27, 6.5, 6), PINK, { shade: 1.5, line: 1.6 });
      },
      { turn: -side * angle },
    );
  }
}

function drawBackBody(ctx: Context, pose: Pose) {
  const { flat = 0 } = pose;
  // Lying makes the body lower and wider but keeps it on the ground: the lower edge y + ry goes
  // from -3 to -1, while the half width grows from 34 to 39.
  const [y, rx, ry] = [lerp(-37, -25, flat), lerp(34, 39, flat), lerp(34, 24, flat)];
  const body = soft([
    [0, y - ry],
    [rx * 0.72, y - ry * 0.72],
    [rx, y + ry * 0.22],
    [rx * 0.72, y + ry * 0.86],
    [0, y + ry],
    [-rx * 0.72, y + ry * 0.86],
    [-rx, y + ry * 0.22],
    [-rx * 0.72, y - ry * 0.72],
  ]);
  paint(ctx, body, FUR, { shade: 6 });
  // The cream flanks have their centres 3 outside the half width, so only their inner parts show
  // along the sides.
  inside(ctx, body, () => {
    for (const side of [-1, 1])
      fill(ctx, ellipse(side * (rx + 3), y + ry * 0.55, 12, 20), alpha(CREAM, 0.95));
    const stripe = ellipse(0, y - ry * 0.55, 8, ry * 0.95);
    fill(ctx, stripe, alpha(STRIPE, 0.75));
  });
  edge(ctx, body, alpha(darker(FUR, 0.6), 0.25), -3, -5);
  paint(ctx, ellipse(0, y + ry * 0.5, 6, 5.5), CREAM, { line: 1.6, shade: 2, rim: 0 });
}

/**
 * The head sinks from -91 to -54 as the figure lies down. The tilt turns ears, head and scarf ring
 * as one, since all are drawn within it.
 */
function drawBackHead(ctx: Context, pose: Pose) {
  const { flat = 0, headTilt = 0, headLift = 0 } = pose;
  at(
    ctx,
    0,
    lerp(-91, -54, flat) - headLift,
    () => {
      for (const side of [-1, 1]) drawEar(ctx, side, false);
      const head = headShape();
      paint(ctx, head, FUR, { shade: 6 });
      inside(ctx, head, () => {
        // From behind only the fullest part of the cheeks shows, white at both sides.
        for (const side of [-1, 1]) fill(ctx, ellipse(side * 45, 13, 14, 17), CREAM);
        fill(ctx, ellipse(0, -8, 9, 34), alpha(STRIPE, 0.75));
        fill(ctx, ellipse(-16, -19, 11, 5, -0.5), 'rgba(255,255,255,.4)');
      });
      edge(ctx, head, alpha(darker(FUR, 0.6), 0.25), -3, -5);
      // From behind the ring lies over the head's lower edge. drawFace does the opposite and
      // paints it before the head.
      drawScarfRing(ctx);
    },
    { turn: headTilt },
  );
}

/**
 * Shared by the back and the front view, so a change shows in both. The points mirror each other
 * about x = 0, and patches, eyes and scarf ring are placed by fixed numbers that fit this outline.
 */
function headShape() {
  return soft([
    [0, -35],
    [22, -29],
    [36, -11],
    [43, 10],
    [31, 26],
    [0, 31],
    [-31, 26],
    [-43, 10],
    [-36, -11],
    [-22, -29],
  ]);
}

function drawEar(ctx: Context, side: number, front: boolean) {
  at(
    ctx,
    side * 27,
    -27,
    () => {
      paint(ctx, ellipse(0, 0, 13.5, 14), front ? FUR : darker(FUR, 0.12), { shade: 3 });
      if (front) fill(ctx, ellipse(0, 2, 8.5, 9.5), PINK);
      else fill(ctx, ellipse(0, 3, 8, 9), alpha(STRIPE, 0.35));
    },
    { turn: side * 0.35 },
  );
}

function drawScarfRing(ctx: Context) {
  const ring = soft([
    [-33, 18],
    [0, 26],
    [33, 18],
    [35, 29],
    [0, 39],
    [-35, 29],
  ]);
  paint(ctx, ring, SCARF, { shade: 3.5 });
  inside(ctx, ring, () => {
    // The stripes run from 16 to 42, past the ring's 18 to 39, so that they cross its whole
    // breadth. Each outline returns through its own middle point and so stays as thin as a line.
    for (const x of [-24, -8, 8, 24])
      stroke(
        ctx,
        soft([
          [x - 1, 16],
          [x + 1, 28],
          [x, 42],
          [x + 1, 28],
        ]),
        alpha('#ffffff', 0.35),
        3,
      );
  });
}

/**
 * Two ends of different length hang from one knot. The wave repeats after a whole turn, so scarf
 * values of 0 and 1 look alike and a flutter can loop.
 */
function drawScarfEnds(ctx: Context, pose: Pose) {
  const { flat = 0, headLift = 0, scarf = 0, scarfLift = 0.35 } = pose;
  const wave = (shift: number) => Math.sin((scarf + shift) * 2 * Math.PI);
  at(ctx, lerp(8, 20, flat), lerp(-58, -45, flat) - headLift * 0.6, () => {
    for (const [length, spread] of [
      [40, 0.75],
      [33, 0.2],
    ]) {
      // With scarfLift at 0.35 the lerp gives 0.8, so the long end rests at -0.6 - 0.225 = -0.825
      // and the short one at -0.22. The wave adds at most 0.18 either way, shifted by spread so
      // that the ends do not swing in step.
      const turn = -lerp(0.1, 2.1, scarfLift) * spread - spread * 0.3 + wave(spread) * 0.18;
      at(
        ctx,
        0,
        0,
        () => {
          // The tip takes the full sway of up to 5, the middle about half and the knot's end none,
          // which bends the cloth instead of tipping it.
          const sway = wave(spread + 0.3) * 5;
          const end = soft(
            [
              [-5, -3],
              [5, -3],
              [8 + sway * 0.6, length * 0.5],
              [9 + sway, length],
              [-6 + sway, length + 2],
              [-6 + sway * 0.4, length * 0.5],
            ],
            0.8,
          );
          paint(ctx, end, SCARF, { shade: 3 });
          inside(ctx, end, () =>
            stroke(
              ctx,
              soft([
                [-12, length - 7],
                [14 + sway, length - 8],
              ]),
              alpha('#ffffff', 0.6),
              3.5,
            ),
          );
        },
        { turn },
      );
    }
    // The knot comes last and covers the place where both ends begin.
    paint(ctx, ellipse(0, 0, 8, 7.5), SCARF, { shade: 2.5 });
  });
}

/**
 * drawFace uses the mouth and passes the object on for the eyes. Lift, squash, lean, headTilt and
 * the arms take effect only through hamsterFront.
 */
export interface Face {
  lift?: number;
  squash?: number;
  lean?: number;
  headTilt?: number;
  armLeft?: number;
  armRight?: number;
  /** 0 closed to 1 wide open. */
  eyes?: number;
  /** Arcs of joy instead of open eyes. */
  joy?: boolean;
  /** One eye closed. */
  wink?: boolean;
  /** Spirals: it ran into something. */
  dizzy?: number;
  /**
   * How far the mouth is open, 0.3 without a value. Up to 1/11 it is drawn closed.
   */
  mouth?: number;
  scarf?: number;
}

/**
 * Painted from the feet up: the body covers the tops of the feet, the arms lie over the body, and
 * the head comes last over both.
 */
export function hamsterFront(ctx: Context, face: Face = {}) {
  const { lift = 0, squash = 0, lean = 0 } = face;
  at(
    ctx,
    0,
    -lift,
    () => {
      for (const side of [-1, 1]) paint(ctx, ellipse(side * 17, -6, 14, 8), PINK, { shade: 2.5 });
      drawFrontBody(ctx);
      drawFrontArms(ctx, face);
      at(ctx, 0, -91, () => drawFace(ctx, face), { turn: face.headTilt ?? 0 });
    },
    { turn: lean, sx: 1 + squash, sy: 1 - squash },
  );
}

function drawFrontBody(ctx: Context) {
  const body = soft([
    [0, -72],
    [24, -63],
    [34, -30],
    [25, -8],
    [0, -3],
    [-25, -8],
    [-34, -30],
    [-24, -63],
  ]);
  paint(ctx, body, FUR, { shade: 6 });
  inside(ctx, body, () => fill(ctx, ellipse(0, -28, 23, 29), CREAM));
  edge(ctx, body, alpha(darker(FUR, 0.6), 0.22), -3, -5);
}

function drawFrontArms(ctx: Context, face: Face) {
  for (const side of [-1, 1]) {
    const angle = (side < 0 ? face.armLeft : face.armRight) ?? 0.35;
    // A raised arm comes out beside the cheeks.
    const raised = Math.min(angle / 2, 1);
    // The shoulder moves out and up with the arm. The resting angle 0.35 gives raised 0.175 and x
    // = 28.1; from an angle of 2 on it stays at 38.
    at(
      ctx,
      side * (26 + 12 * raised),
      -54 - 4 * raised,
      () => {
        paint(ctx, ellipse(0, 12, 8.5, 16), FUR, { shade: 3 });
        paint(ctx, ellipse(0, 25, 7, 6.5), PINK, { shade: 1.5, line: 1.6 });
      },
      { turn: -side * angle },
    );
  }
}

/** The head alone, its middle at the origin: 90 wide with its ears. */
export function drawFace(ctx: Context, face: Face = {}) {
  const { mouth = 0.3 } = face;
  // The ring goes first and 5 lower, so that the head hides its upper part and it shows below the
  // chin.
  at(ctx, 0, 5, () => drawScarfRing(ctx));
  for (const side of [-1, 1]) drawEar(ctx, side, true);
  const head = headShape();
  paint(ctx, head, FUR, { shade: 6 });
  inside(ctx, head, () => {
    for (const side of [-1, 1]) fill(ctx, ellipse(side * 23, 15, 24, 19), CREAM);
    fill(ctx, ellipse(0, 12, 15, 22), CREAM);
    fill(ctx, ellipse(0, -34, 7, 18), alpha(STRIPE, 0.7));
    for (const side of [-1, 1]) fill(ctx, ellipse(side * 29, 13, 8.5, 6), 'rgba(255,122,122,.5)');
    fill(ctx, ellipse(-17, -21, 10, 4.5, -0.5), 'rgba(255,255,255,.5)');
  });
  edge(ctx, head, alpha(darker(FUR, 0.6), 0.2), -3, -5);
  for (const side of [-1, 1]) drawEye(ctx, side, face);

  // A mouth of 0.3 gives 3.3, so the hole reaches down to 17.3. At 1 or less the hole, tongue and
  // teeth are left out and the lip line alone remains.
  const open = mouth * 11;
  if (open > 1) {
    const hole = soft([
      [-6, 13],
      [0, 12],
      [6, 13],
      [4.5, 13 + open * 0.8],
      [0, 14 + open],
      [-4.5, 13 + open * 0.8],
    ]);
    fill(ctx, hole, '#8e2f3c');
    // The tongue's top is at 11 + open and the hole ends at 14 + open, so a strip about 3 high
    // shows at any opening.
    inside(ctx, hole, () => fill(ctx, ellipse(0, 16 + open, 5, 5), '#ff8d8d'));
    stroke(ctx, hole, '#6b2a2a', 1.4);
    fill(
      ctx,
      soft(
        [
          [-3, 12],
          [3, 12],
          [2.6, 16],
          [-2.6, 16],
        ],
        0.3,
      ),
      '#ffffff',
    );
  }
  ctx.strokeStyle = '#7a3b28';
  ctx.lineWidth = 1.8;
  ctx.lineCap = 'round';
  ctx.beginPath();
  ctx.moveTo(-9, 10);
  ctx.quadraticCurveTo(-6, 15, 0, 11);
  ctx.quadraticCurveTo(6, 15, 9, 10);
  ctx.stroke();
  paint(
    ctx,
    soft([
      [-4.5, 3],
      [0, 2],
      [4.5, 3],
      [0, 8.5],
    ]),
    '#f2707c',
    { line: 1, shade: 1, rim: 0.8 },
  );
}

/**
 * The states have a fixed precedence: dizzy beats joy and wink, these beat nearly closed eyes, and
 * only then is the open eye drawn.
 */
function drawEye(ctx: Context, side: number, face: Face) {
  const { eyes = 1, joy, wink, dizzy } = face;
  const x = side * 17;
  ctx.strokeStyle = '#4b2a2a';
  ctx.lineWidth = 3;
  ctx.lineCap = 'round';
  ctx.beginPath();
  // Compared with undefined because 0 is a valid start for the spiral; a plain truth test would
  // drop it.
  if (dizzy !== undefined) {
    // The radius grows with the turn to about 8.6, in steps of a tenth of a turn. On an empty path
    // the first lineTo just sets the starting point. side mirrors the two spirals, and raising
    // dizzy rotates them.
    for (let turn = 0; turn < 2.4; turn += 0.1) {
      const angle = (turn + dizzy) * 2 * Math.PI * side;
      ctx.lineTo(x + Math.cos(angle) * turn * 3.6, -4 + Math.sin(angle) * turn * 3.6);
    }
    ctx.lineWidth = 2;
    ctx.stroke();
  } else if (joy || (wink && side > 0)) {
    // Runs over the top of the circle, which gives an upward arch. A wink closes only the eye at
    // positive x.
    ctx.arc(x, -1, 7, Math.PI * 1.12, Math.PI * 1.88);
    ctx.stroke();
  } else if (eyes < 0.2) {
    ctx.moveTo(x - 7, -3);
    ctx.lineTo(x + 7, -3);
    ctx.stroke();
  } else {
    // Only the heights follow eyes, the widths stay. Below 0.2 the shapes would be too thin to
    // read, which is why the branch above draws a line.
    fill(ctx, ellipse(x, -4, 7.6, 9.4 * eyes), '#3a1f2b');
    fill(ctx, ellipse(x, -1, 5.6, 5 * eyes), '#7b3f3a');
    fill(ctx, ellipse(x - 2.4, -7.5, 3.1, 3.4 * eyes), '#ffffff');
    fill(ctx, ellipse(x + 2.8, -0.5, 1.5, 1.5 * eyes), 'rgba(255,255,255,.85)');
  }
}
