/** The runner's sheets: on foot, on every ride and in its ball, and the entrance that begins a run. */
import {
  alpha,
  at,
  box,
  type Context,
  ellipse,
  fill,
  inside,
  lerp,
  paint,
  shape,
  soft,
  stroke,
} from './brush';
import { type Drawing, frames } from './drawing';
import { type Face, hamsterBack, hamsterFront, type Pose } from './hamster';

/**
 * The size of one frame, shared by the sheets that figure makes.
 */
const WIDTH = 150;
const HEIGHT = 180;
/**
 * The point on the ground below the runner, in the middle across. The 14 units beneath it leave
 * room for wheels and the near edge of a ride.
 */
const FEET = { x: 75, y: 166 };
/**
 * A full circle in radians. Phases here are counted in turns, so 0.5 * TURN is half a cycle.
 */
const TURN = Math.PI * 2;

type Figure = (ctx: Context, frame: number) => void;

/**
 * Moves the origin to the feet before drawing, so a drawing function works with y = 0 as the
 * ground and negative y as up, and can ignore the frame's size.
 */
function figure(count: number, draw: Figure): Drawing {
  return frames(WIDTH, HEIGHT, count, (ctx, frame) => {
    ctx.translate(FEET.x, FEET.y);
    draw(ctx, frame);
  });
}

/** One stride of each foot in a turn; a foot meets the ground at 2/7 and at 11/14. */
function running(turn: number): Pose {
  // The sign tells which foot is in the air: the left while positive, the right while negative.
  // The shift of 3/14 puts the zeros on whole frames of the 14-frame sheet: at frame 4, (4 + 3) /
  // 14 is half a turn, and at frame 11 a whole one. There the lift is 0 and the squash is at its
  // largest, 0.055.
  const swing = Math.sin((turn + 3 / 14) * TURN);
  const height = Math.abs(swing);
  // Both feet and arms come from the one swing. Math.max keeps one foot down while the other
  // rises, and the arms swing against each other between 0 and 1.5: with the left foot fully up,
  // the left arm is at 0 and the right at 1.5.
  return {
    lift: 7 * height,
    squash: 0.055 - 0.1 * height,
    lean: 0.045 * swing,
    headTilt: -0.06 * swing,
    headLift: 2.5 * Math.sin((turn + 0.1) * 2 * TURN),
    footLeft: Math.max(0, swing),
    footRight: Math.max(0, -swing),
    armLeft: 0.75 - 0.75 * swing,
    armRight: 0.75 + 0.75 * swing,
    scarf: turn,
    scarfLift: 0.45,
  };
}

/** Crouch, spring, float with all four in the air, reach for the ground, land. */
function jumping(frame: number): Pose {
  // Key poses by frame number, in rising order, which the search below depends on. The last key
  // must be no lower than the last frame drawn: a later frame finds no key and would be stretched
  // out from the first two.
  const poses: [at: number, pose: Required<Pick<Pose, 'squash' | 'armLeft' | 'footLeft' | 'scarfLift'>>][] = [
    [0, { squash: 0.14, armLeft: 0.1, footLeft: 0, scarfLift: 0.3 }],
    [1, { squash: -0.12, armLeft: 1.6, footLeft: 0, scarfLift: 0.1 }],
    [4, { squash: -0.07, armLeft: 2.5, footLeft: 0.75, scarfLift: 0.2 }],
    [8, { squash: 0.03, armLeft: 2.2, footLeft: 1, scarfLift: 0.6 }],
    [12, { squash: -0.02, armLeft: 2.7, footLeft: 0.9, scarfLift: 1 }],
    [14, { squash: -0.07, armLeft: 2.2, footLeft: 0, scarfLift: 1 }],
    [15, { squash: 0.03, armLeft: 1.4, footLeft: 0, scarfLift: 0.8 }],
    [16, { squash: 0.13, armLeft: 0.9, footLeft: 0, scarfLift: 0.6 }],
  ];
  // The first key at or after the frame ends the stretch. Frame 0 finds index 0, and the lower
  // limit of 1 gives it a key before it to start from.
  const next = Math.max(
    1,
    poses.findIndex(([time]) => time >= frame),
  );
  const [[from, a], [to, b]] = [poses[next - 1], poses[next]];
  // Frame 6 lies between the keys 4 and 8, so part is 0.5 and the squash is halfway from -0.07 to
  // 0.03, at -0.02.
  const part = (frame - from) / (to - from);
  const between = (key: keyof typeof a) => lerp(a[key], b[key], part);
  // The arms begin to flap at frame 8, by up to 0.3 either way on top of the blended pose.
  const flap = frame > 7 ? Math.sin(frame * 2.2) * 0.3 : 0;
  return {
    squash: between('squash'),
    armLeft: between('armLeft') + flap,
    armRight: between('armLeft') + flap,
    footLeft: between('footLeft'),
    footRight: between('footLeft') * 0.85,
    scarfLift: between('scarfLift'),
    scarf: frame / 8,
    headLift: 2,
  };
}

/** Onto the tummy with a hop, along like a penguin, and up again. */
function sliding(frame: number, last: number): Pose {
  // Runs from 0 to 1 over the final six frames. With last = 18 it is 0 up to frame 12, 0.5 at
  // frame 15 and 1 at frame 18.
  const up = frame > last - 6 ? (frame - (last - 6)) / 6 : 0;
  // Rises over the first four frames and falls again as the runner gets up. The two ramps stay
  // apart only if last is at least 10.
  const flat = Math.min(frame / 4, 1) * (1 - up);
  // The first hop peaks at 14 on frame 2 and the one at the end at 10, halfway up. Squash jumps to
  // 0.08 on frames 4 and 5, the landing. Lean and arm wobble are weighted by flat, so they fade
  // out as the runner stands.
  return {
    flat,
    lift: frame < 4 ? Math.sin((frame / 4) * Math.PI) * 14 : Math.sin(up * Math.PI) * 10,
    squash: frame === 4 || frame === 5 ? 0.08 : 0.02 * Math.sin(frame * 1.8),
    lean: 0.05 * Math.sin(frame * 0.9) * flat,
    armLeft: lerp(0.6, 2.1 + 0.2 * Math.sin(frame * 1.5), flat),
    armRight: lerp(0.6, 2.1 - 0.2 * Math.sin(frame * 1.5), flat),
    scarf: frame / 6,
    scarfLift: 0.75,
  };
}

function dust(ctx: Context, frame: number, strength: number) {
  for (let puff = 0; puff < 6; puff++) {
    // Each puff lives six frames and starts again, and the six are a sixth of a life apart, so the
    // cloud stays equally thick. Puff 0 at frame 3 has age 0.5: it is 49 to the left and 6 up, at
    // half its first opacity.
    const age = (frame / 6 + puff / 6) % 1;
    const side = puff % 2 ? 1 : -1;
    const radius = (4 + age * 9) * strength;
    const cloud = ellipse(side * (36 + age * 26), 2 - age * 16, radius, radius * 0.85);
    // Strength scales both radius and opacity, so at 0 the dust disappears.
    fill(ctx, cloud, `rgba(255,250,235,${0.75 * (1 - age) * strength})`);
  }
}

/**
 * Takes the index of the last frame, not the count, hence the + 1: slide(18) makes 19 frames.
 * Without a shoe the feet stay as hamsterBack draws them.
 */
const slide = (last: number, shoe?: Pose['shoe']) =>
  figure(last + 1, (ctx, frame) => {
    const pose = sliding(frame, last);
    // Dust follows how flat the runner lies, so none shows on the first and last frame. It is
    // painted first to stay behind the body.
    dust(ctx, frame, (pose.flat ?? 0) * 0.9);
    hamsterBack(ctx, { ...pose, shoe });
  });

// The ball that cookies earn

function ball(ctx: Context, frame: number) {
  const turn = frame / 22;
  const radius = 66;
  // The centre is one radius above the ground, so the ball rests on y = 0.
  const sphere = ellipse(0, -radius, radius);
  const glow = ctx.createRadialGradient(-22, -94, 8, 0, -radius, radius);
  glow.addColorStop(0, 'rgba(255,255,255,.15)');
  glow.addColorStop(0.72, 'rgba(150,226,255,.13)');
  glow.addColorStop(1, 'rgba(70,170,240,.6)');
  // A pale back wall first, then the runner, the bands and the glow with its highlights. This
  // order puts the runner inside the ball.
  fill(ctx, sphere, 'rgba(225,247,255,.42)');
  // Two whole strides fit into the 22 frames, so the sheet loops without a jump. The runner is
  // shrunk to 0.82 and raised 12 to clear the curve of the ball.
  at(ctx, 0, -12, () => hamsterBack(ctx, { ...running((frame * 2) / 22), lean: 0 }), { sx: 0.82 });
  inside(ctx, sphere, () => {
    // It rolls away from the viewer: what is on its near side climbs.
    for (let band = 0; band < 6; band++) {
      // Stays between 0 and PI, the near half of the ball. Its cosine takes a band from the bottom
      // to the top, where it starts again below. Band 1 is at PI / 3 on frame 0, 33 below the
      // centre, and at 5 * PI / 6 on frame 11, 57 above it. Over the sheet the angle advances by
      // one such cycle, which closes the loop.
      const angle = ((band / 6 + turn * 0.5) % 0.5) * TURN;
      const height = Math.cos(angle) * radius;
      const bend = Math.sin(angle) * 13;
      ctx.beginPath();
      ctx.moveTo(-radius, -radius + height - bend);
      ctx.quadraticCurveTo(0, -radius + height + bend * 1.6, radius, -radius + height - bend);
      ctx.strokeStyle = band % 2 ? 'rgba(255,126,150,.62)' : 'rgba(255,216,92,.72)';
      // Bands are 8 wide when facing the viewer and thin to 2 at the top and bottom, where they
      // turn away.
      ctx.lineWidth = 2 + 6 * Math.sin(angle);
      ctx.stroke();
    }
  });
  fill(ctx, sphere, glow);
  stroke(ctx, ellipse(0, -radius, radius - 1.5), '#3f9fd8', 3);
  stroke(ctx, ellipse(0, -radius, radius - 5), 'rgba(255,255,255,.55)', 2.5);
  fill(ctx, ellipse(-27, -100, 17, 9, -0.7), 'rgba(255,255,255,.85)');
  fill(ctx, ellipse(-44, -81, 5, 7, 0.4), 'rgba(255,255,255,.75)');
  fill(ctx, ellipse(34, -30, 14, 5, -0.75), 'rgba(255,255,255,.35)');
}

// Rides

/** A board's near end, its wheels below. */
function drawBoard(ctx: Context, turn: number) {
  // Wheels, axle and deck share one origin 8 above the ground, so turn tips them together. The
  // deck is last and covers the tops of the wheels.
  at(
    ctx,
    0,
    -8,
    () => {
      for (const side of [-1, 1]) {
        paint(ctx, box(side * 15 - 5, 1, 10, 10, 4), '#fff0c9', { line: 1.8, shade: 2 });
        fill(ctx, ellipse(side * 15, 6, 2, 2), '#e08a3c');
      }
      fill(ctx, box(-13, 3, 26, 3.5, 1), '#8a93a8');
      const deck = soft([
        [0, -12],
        [24, -9],
        [31, -1],
        [22, 4],
        [0, 5.5],
        [-22, 4],
        [-31, -1],
        [-24, -9],
      ]);
      paint(ctx, deck, '#35c3b5', { shade: 2.5 });
      inside(ctx, deck, () => fill(ctx, box(-6, -14, 12, 24), 'rgba(255,240,140,.9)'));
    },
    { turn },
  );
}

function skateboard(ctx: Context, frame: number) {
  const turn = frame / 16;
  // Only the positive half of the cycle is a push. With 16 frames the right foot is off the board
  // on frames 1 to 7 and back on it for the others.
  const push = Math.max(0, Math.sin(turn * TURN));
  const sway = Math.sin(turn * TURN);
  drawBoard(ctx, sway * 0.05);
  hamsterBack(ctx, {
    lift: 15 + Math.abs(sway),
    lean: -0.05 + 0.09 * sway,
    squash: 0.03 + 0.03 * Math.cos(turn * 2 * TURN),
    stance: 13,
    footRight: push > 0.3 ? push : 0,
    armLeft: 1.35 + 0.25 * sway,
    armRight: 1.35 - 0.35 * sway,
    headTilt: -0.07 * sway,
    scarf: turn,
    scarfLift: 0.6,
  });
}

/** The board turns once about its length below the feet. */
function skateboardJump(ctx: Context, frame: number) {
  // Held at 0 until frame 2 and at 1 from frame 12, with half a turn at frame 7. Without the upper
  // limit the board would go on turning while the runner lands.
  const flip = Math.min(Math.max((frame - 2) / 10, 0), 1);
  at(ctx, 0, -4 - Math.sin(flip * Math.PI) * 4, () => drawBoard(ctx, flip * TURN), {
    sx: 1,
    sy: 1,
  });
  // The lift follows the spread pose and adds up to 16 to the 15 of standing on the board, making
  // room for the flip below.
  hamsterBack(ctx, { ...jumping(frame), lift: 15 + Math.sin(flip * Math.PI) * 16 });
}

/** Boots with a row of wheels, seen from behind or from below. */
const skate: NonNullable<Pose['shoe']> = (ctx) => {
  // The wheel reaches 12 below the shoe's origin; the running and jumping poses with skates are
  // lifted by at least 9 to make room for it.
  paint(ctx, box(-10, -9, 20, 13, 6), '#4f8ff0', { line: 1.6, shade: 2 });
  fill(ctx, box(-8, -3, 16, 3), 'rgba(255,255,255,.85)');
  paint(ctx, box(-4.5, 3, 9, 9, 3.5), '#ffd34f', { line: 1.5, shade: 1.5 });
};

function rollerskates(ctx: Context, frame: number) {
  const turn = frame / 5;
  const sway = Math.sin(turn * TURN);
  hamsterBack(ctx, {
    lift: 9 + Math.abs(sway) * 1.4,
    lean: 0.02 * sway,
    squash: 0.03,
    stance: 17,
    armLeft: 1.15 + 0.08 * sway,
    armRight: 1.15 - 0.08 * sway,
    scarf: turn,
    scarfLift: 0.65,
    shoe: skate,
  });
}

function flame(ctx: Context, frame: number, power: number) {
  // Two waves of different speed keep the flicker uneven, between 0.76 and 1.24.
  const flicker = 1 + 0.16 * Math.sin(frame * 2.4) + 0.08 * Math.cos(frame * 4.1);
  // The largest tongue comes first so the brighter, smaller ones lie on it. With power 1 at frame
  // 0 the flicker is 1.08 and they are about 39, 28 and 16 long.
  for (const [colour, size] of [
    ['#ff7a2e', 1],
    ['#ffc23d', 0.72],
    ['#fffbe0', 0.42],
  ] as const) {
    const length = 36 * size * flicker * power;
    const width = 17 * size;
    const tongue = soft([
      [-width, -4],
      [0, -11 * size],
      [width, -4],
      [width * 0.62, length * 0.5],
      [Math.sin(frame * 1.7) * 4, length],
      [-width * 0.62, length * 0.5],
    ]);
    fill(ctx, tongue, alpha(colour, 0.95));
  }
}

function rocket(ctx: Context, frame: number, tilt: number, power: number) {
  // Runner, fins, nozzle and flame hang from one pivot 32 above the ground and tilt as one. The
  // pack is painted after the runner because the back faces the viewer; the head turns half the
  // tilt the other way.
  at(
    ctx,
    0,
    -32,
    () => {
      at(
        ctx,
        0,
        13,
        () =>
          hamsterBack(ctx, {
            lift: 22,
            stance: 20,
            armLeft: 0.9,
            armRight: 0.9,
            squash: 0.02 * Math.sin(frame * 1.3),
            headTilt: -tilt * 0.5,
            scarf: frame / 7,
            scarfLift: 0.9,
          }),
        { sx: 0.86 },
      );
      for (const side of [-1, 1])
        paint(ctx, shape(`M${side * 20} -8 L${side * 44} 8 L${side * 42} 19 L${side * 17} 11 Z`), '#ff5a5f', {
          shade: 3,
        });
      paint(ctx, ellipse(0, 0, 27, 25), '#fdf6ea', { shade: 5 });
      paint(ctx, ellipse(0, 2, 17, 15.5), '#7f8fb5', { shade: 3 });
      fill(ctx, ellipse(0, 3, 12.5, 11), '#ffb53d');
      at(ctx, 0, 6, () => flame(ctx, frame, power), { sx: 0.8 });
    },
    { turn: tilt },
  );
}

function drawCarpet(ctx: Context, turn: number) {
  // One wave of height 5, read at different shifts for different points of the rug, so the ripple
  // travels across it.
  const wave = (shift: number) => Math.sin((turn + shift) * TURN) * 5;
  const rug = shape(
    `M-40 -26 Q0 ${-32 + wave(0)} 40 -26 L62 ${-6 + wave(0.3)} Q30 ${2 + wave(0.55)} 0 ${-4 + wave(0.4)}` +
      ` Q-30 ${-11 - wave(0.55)} -62 ${-6 - wave(0.2)} Z`,
  );
  for (let tassel = 0; tassel <= 10; tassel++) {
    const x = -60 + tassel * 12;
    // The tassels hang along the straight line between the two near corners, using the same terms
    // as the path above. At turn 0 the corners are at about -10.8 and -1.2 and the middle tassel
    // at -6. Change the two together.
    const y = lerp(-6 - wave(0.2), -6 + wave(0.3), tassel / 10);
    stroke(ctx, shape(`M${x} ${y - 1} l${Math.sin(turn * TURN + tassel) * 2} 10`), '#ffcf4a', 3.4);
  }
  paint(ctx, rug, '#9a5be0', { shade: 4 });
  inside(ctx, rug, () => {
    // The clip cuts off the outer half of this stroke, leaving a border 4 wide inside the edge.
    stroke(ctx, rug, '#ffd75e', 8);
    for (const x of [-26, 0, 26]) {
      fill(ctx, shape(`M${x} -25 l9 8 l-9 8 l-9 -8 Z`), '#ff7fa0');
      fill(ctx, ellipse(x, -17, 3, 2.6), '#fff3c4');
    }
  });
}

function carpet(ctx: Context, frame: number) {
  const turn = frame / 10;
  const bob = Math.sin(turn * TURN) * 2.5;
  drawCarpet(ctx, turn);
  hamsterBack(ctx, {
    lift: 17 + bob,
    stance: 17,
    armLeft: 1.5 + 0.15 * Math.sin(turn * TURN),
    armRight: 1.5 - 0.15 * Math.sin(turn * TURN),
    lean: 0.03 * Math.cos(turn * TURN),
    scarf: turn,
    scarfLift: 0.7,
  });
}

function hoverboard(ctx: Context, frame: number) {
  const turn = frame / 8;
  const bob = Math.sin(turn * TURN) * 2;
  for (let ring = 0; ring < 3; ring++) {
    // Three rings a third of a life apart: each widens from 25 to 39, sinks by 12 and fades to
    // nothing before it starts again.
    const age = (turn + ring / 3) % 1;
    const circle = ellipse(0, -8 + age * 12, 25 + age * 14, 5 + age * 4);
    stroke(ctx, circle, `rgba(90,235,255,${0.85 * (1 - age)})`, 3.2);
  }
  at(ctx, 0, -14 + bob, () => {
    const deck = soft([
      [0, -11],
      [34, -8],
      [47, 0],
      [30, 7],
      [0, 9],
      [-30, 7],
      [-47, 0],
      [-34, -8],
    ]);
    paint(ctx, deck, '#ff6fae', { shade: 3.5 });
    inside(ctx, deck, () => fill(ctx, box(-50, 2.5, 100, 3), '#fff2a8'));
    for (const side of [-1, 1]) fill(ctx, ellipse(side * 31, 0, 6, 3.6), '#c9fbff');
  });
  // Lift counts upwards and y downwards, so 20 - bob moves the runner the same way as the board
  // and keeps the distance between them at 6.
  hamsterBack(ctx, {
    lift: 20 - bob,
    stance: 18,
    lean: 0.05 * Math.sin(turn * TURN),
    armLeft: 1.4 + 0.2 * Math.sin(turn * TURN),
    armRight: 1.4 - 0.2 * Math.sin(turn * TURN),
    squash: 0.02,
    scarf: turn,
    scarfLift: 0.7,
  });
}

// The entrance: it pops up, greets, and turns to the road

const GREETING: [size: number, face: Face][] = [
  [0.25, { squash: -0.15, eyes: 0.1 }],
  [0.8, { squash: -0.2, joy: true, armLeft: 2.4, armRight: 2.4, mouth: 0.6 }],
  [1.06, { squash: 0.12, joy: true, armLeft: 1.6, armRight: 1.6, mouth: 0.8 }],
  [0.98, { squash: -0.05, mouth: 0.5 }],
  [1, { squash: 0.02, mouth: 0.3 }],
  [1, { eyes: 0.1, mouth: 0.3 }],
  [1, { armRight: 2, mouth: 0.9, headTilt: 0.06 }],
  [1, { armRight: 2.8, mouth: 1, headTilt: 0.1 }],
  [1, { armRight: 2.1, mouth: 0.9, headTilt: 0.06 }],
  [1, { armRight: 2.8, mouth: 1, headTilt: 0.1, wink: true }],
  [1, { armRight: 2.1, mouth: 0.6, headTilt: 0.05, wink: true }],
  [1, { mouth: 0.3, squash: 0.07 }],
];

/** Drawn at twice its size: the entrance is shown at half. */
function entrance(frame: number): Drawing {
  return {
    width: 252,
    height: 300,
    draw(ctx) {
      at(ctx, 126, 280, () => drawEntrance(ctx, frame), { sx: 2 });
    },
  };
}

function drawEntrance(ctx: Context, frame: number) {
  fill(ctx, ellipse(0, 0, 32, 8), 'rgba(0,0,0,.2)');
  // The greeting has 12 entries, so frames from 12 on find nothing here and go on to the turn
  // below.
  const greeting = GREETING[frame];
  if (greeting) {
    const [size, face] = greeting;
    at(ctx, 0, 0, () => hamsterFront(ctx, face), { sx: size });
    // Sparks fly on frames 1 to 3, right after the runner pops up.
    if (frame > 0 && frame < 4) drawSparks(ctx, frame);
    return;
  }
  const turned = frame - GREETING.length;
  // The turn is faked by squeezing the width: the front at 0.62 on frame 12, the back at 0.7 on
  // frame 13, then the back at full width with a squash on frame 14 before it settles.
  if (turned === 0) at(ctx, 0, -10, () => hamsterFront(ctx, { joy: true }), { sx: 0.62, sy: 1.05 });
  else if (turned === 1) at(ctx, 0, -7, () => hamsterBack(ctx), { sx: 0.7, sy: 1.04 });
  else hamsterBack(ctx, turned === 2 ? { squash: 0.1 } : { squash: 0.03, lean: 0.04, armLeft: 0.9 });
}

function drawSparks(ctx: Context, frame: number) {
  for (let spark = 0; spark < 7; spark++) {
    // Spreads the seven sparks over the upper half circle from left to right; spark 3 goes
    // straight up. They fly 43, 52 and 61 out on frames 1 to 3 while the stars shrink from 5.8 to
    // 3.4.
    const angle = Math.PI + (spark / 6) * Math.PI;
    const way = 34 + frame * 9;
    at(ctx, Math.cos(angle) * way * 0.85, -62 + Math.sin(angle) * way, () =>
      fill(ctx, star(5, 7 - frame * 1.2), spark % 2 ? '#ffe25a' : '#ffffff'),
    );
  }
}

export function star(points: number, radius: number, waist = 0.48) {
  return shape(
    Array.from({ length: points * 2 }, (_, index): [number, number] => {
      // Outer and inner corners alternate, so five points take ten corners. Taking off a quarter
      // turn puts the first point at the top.
      const angle = (index / (points * 2)) * TURN - Math.PI / 2;
      const far = index % 2 ? radius * waist : radius;
      return [Math.cos(angle) * far, Math.sin(angle) * far];
    }),
  );
}

const folder = 'media/graphics/game/character/';

/**
 * Maps each image path to its drawing. The counts belong to the divisors in the drawing functions:
 * a loop of 14 frames divides by 14, so its end leads into its start, while the rocket's jump has
 * 21 frames and divides by 20 to finish level. The entrance is 16 single images, grow00 to grow15.
 */
export const characterDrawings: Record<string, Drawing> = {
  [`${folder}run.png`]: figure(14, (ctx, frame) => hamsterBack(ctx, running(frame / 14))),
  [`${folder}jump.png`]: figure(17, (ctx, frame) => hamsterBack(ctx, jumping(frame))),
  [`${folder}slide.png`]: slide(18),
  [`${folder}ball.png`]: figure(22, ball),
  [`${folder}skateboard-run.png`]: figure(16, skateboard),
  [`${folder}skateboard-jump.png`]: figure(17, skateboardJump),
  [`${folder}rollerskate-run.png`]: figure(5, rollerskates),
  [`${folder}rollerskate-jump.png`]: figure(16, (ctx, frame) =>
    hamsterBack(ctx, { ...jumping(frame), lift: 9, shoe: skate }),
  ),
  [`${folder}rollerskate-slide.png`]: slide(17, skate),
  [`${folder}rocket-run.png`]: figure(14, (ctx, frame) =>
    rocket(ctx, frame, 0.05 * Math.sin((frame / 14) * TURN), 1),
  ),
  [`${folder}rocket-jump.png`]: figure(21, (ctx, frame) =>
    rocket(ctx, frame, 0.3 * Math.sin((frame / 20) * TURN), 1.5),
  ),
  [`${folder}carpet.png`]: figure(10, carpet),
  [`${folder}hoverboard.png`]: figure(8, hoverboard),
  ...Object.fromEntries(
    Array.from({ length: 16 }, (_, frame) => [
      `${folder}grow${String(frame).padStart(2, '0')}.png`,
      entrance(frame),
    ]),
  ),
};
