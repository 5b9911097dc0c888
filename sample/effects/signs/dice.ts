/** A die: its faces, its roll and its result. */
import { type Context, ellipse, fill, paint, placed, roundedBox } from '../../art/kit/brush';
import { mix, withAlpha } from '../../art/kit/colour';
import type { Effect } from '../effect';
import { flare, glow, STUFF, shining, swing } from '../light';

const { lamp } = STUFF;

export const PIPS: [number, number][][] = [
  [[0, 0]],
  [
    [-1, -1],
    [1, 1],
  ],
  [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 0],
    [1, 0],
    [-1, 1],
    [1, 1],
  ],
];

/** One side of an ivory die around (0, 0), counted from 0. One and four are red. */
export function dieFace(ctx: Context, face: number, shade = 0) {
  const ground = mix('#FFF8E6', '#B98A6A', shade);
  paint(ctx, roundedBox(-30, -30, 60, 60, 9), ground, { contour: 2.2, shade: 0.5 });
  for (const [x, y] of PIPS[face]) {
    const red = face === 0 || face === 3;
    fill(ctx, ellipse(x * 16, y * 16, face ? 6 : 10), red ? '#C6302E' : '#3A2030');
  }
}

/** Three sides of a die: the top, and two in the shade. */
function die(ctx: Context, top: number, left: number, right: number) {
  const side = (face: number, matrix: [number, number, number, number, number, number], shade: number) => {
    ctx.save();
    ctx.transform(...matrix);
    dieFace(ctx, face, shade);
    ctx.restore();
  };
  side(left, [0.866, 0.5, 0, 1, -26, 15], 0.32);
  side(right, [0.866, -0.5, 0, 1, 26, 15], 0.55);
  side(top, [0.866, 0.5, -0.866, 0.5, 0, -30], 0);
}

export const rolling: Effect = {
  width: 170,
  height: 190,
  frames: 12,
  interval: 60,
  draw(ctx, time) {
    const bounce = Math.abs(Math.sin(time * Math.PI * 3)) * (1 - time);
    placed(ctx, { y: 62, stretchX: 1 - bounce * 0.3, stretchY: 0.28 }, () =>
      fill(ctx, ellipse(0, 0, 50), withAlpha('#1E0A24', 0.4)),
    );
    const step = Math.floor(time * 11);
    placed(ctx, { y: 10 - bounce * 62, turn: time * 720, stretchX: 0.92 }, () =>
      die(ctx, step % 6, (step + 2) % 6, (step + 4) % 6),
    );
  },
};

export const rolled: Effect = {
  width: 170,
  height: 190,
  frames: 4,
  interval: 110,
  loops: true,
  dirs: 6,
  draw(ctx, time, face) {
    placed(ctx, { y: 62, stretchX: 1, stretchY: 0.28 }, () =>
      fill(ctx, ellipse(0, 0, 50), withAlpha('#1E0A24', 0.4)),
    );
    shining(ctx, () => glow(ctx, 0, 0, 82, lamp.light, 0.45 + 0.15 * swing(time)));
    // Opposite sides add up to seven, so neither of the others is the top or its opposite.
    const beside = [0, 1, 2, 3, 4, 5].filter((each) => each !== face && each !== 5 - face);
    placed(ctx, { y: 10 }, () => die(ctx, face, beside[0], beside[1]));
    flare(ctx, 34, -46, 22 * Math.max(0, swing(time)), lamp, 1);
  },
};
