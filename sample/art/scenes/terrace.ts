/** The temple terrace where fights take place: a disc of trigrams under an evening sky, pines to both sides. */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  innerEdge,
  keeping,
  line,
  linear,
  outline,
  placed,
  radial,
  within,
} from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { type Hex, withAlpha } from '../kit/colour';
import { pine } from '../land/ground';
import { type HillColours, hill, mist, range } from '../land/hills';
import { pagoda } from '../land/landmarks';
import { cloud, sun } from '../land/sky';

const far: HillColours = {
  top: '#7A6A9A',
  waist: '#B08AA0',
  foot: '#F0B896',
  mist: '#FFD0A0',
  light: '#FFDCA8',
  shade: '#4A3A7A',
  gold: '#FFE9B8',
};
const middle: HillColours = {
  top: '#44407A',
  waist: '#7A5A84',
  foot: '#C98A84',
  mist: '#F0B890',
  light: '#FFC890',
  shade: '#2A2258',
  gold: '#FFD9A0',
};

const HORIZON = 392;
const [WIDTH, HEIGHT] = [720, 1280];

export function terrace(ctx: Context) {
  const chance = chanceOf(17);
  fillBox(
    ctx,
    0,
    0,
    WIDTH,
    HEIGHT,
    linear(ctx, [0, 0, 0, 420], ['#3A3564', '#7E5A86', '#E39A7E', '#FFD9A0']),
  );
  sun(ctx, 360, 262, 62, { face: '#FFFBE8', rim: '#FFCF8A', halo: '#FFC98A' });
  range(ctx, chance, { left: -40, right: 760, base: 400, height: 210 }, far, {
    count: 8,
    cut: 'pillar',
    fat: 1.3,
    gold: 0.7,
    depth: 0.3,
    fold: 0.6,
  });
  cloud(ctx, 120, 210, 0.9, '#FFE2C4', 0.75, '#F2B070');
  cloud(ctx, 610, 180, 0.8, '#FFE2C4', 0.75, '#F2B070');
  for (const [x, base, height, width, cut] of [
    [30, 430, 240, 200, 'dome'],
    [700, 430, 260, 210, 'dome'],
    [170, 430, 130, 160, 'bell'],
    [560, 430, 140, 170, 'bell'],
  ] as const)
    hill(ctx, chance, { x, base, height, width }, middle, { cut, trees: 3 });
  pagoda(ctx, 360, 402, 0.9, 4, { wall: '#8A3A44', roof: '#3A3E6E' });
  mist(ctx, 400, 120, WIDTH, '#FFD9B0', 0.8);
  keeping(ctx, () => {
    floor(ctx);
    placed(ctx, { x: 360, y: 770, stretchX: 1, stretchY: 0.72 }, () => disc(ctx));
  });
  fillBox(
    ctx,
    0,
    400,
    WIDTH,
    800,
    radial(ctx, 360, 740, 520, [withAlpha('#FFD9A8', 0.35), withAlpha('#FFD9A8', 0)], { from: 40 }),
  );
  for (const [edge, to] of [
    [0, 150],
    [720, 570],
  ])
    fillBox(
      ctx,
      Math.min(edge, to),
      380,
      150,
      900,
      linear(ctx, [edge, 0, to, 0], [withAlpha('#1A1238', 0.55), withAlpha('#1A1238', 0)]),
    );
  const leaf = { trunk: '#3A1C34', leaf: '#3A5A74', lit: '#F0B8A0' };
  pine(ctx, 22, 520, 1, 1, leaf);
  pine(ctx, 698, 520, 1, -1, leaf);
}

const rowAt = (row: number) => HORIZON + (HEIGHT - HORIZON) * (row / 12) ** 1.45;
const columnAt = (column: number, y: number) =>
  360 + column * (50 + (80 * (y - HORIZON)) / (HEIGHT - HORIZON));

/** Flagstones in perspective; some are a little lighter or darker. Clips to the floor. */
function floor(ctx: Context) {
  const shape = 'M-20 412C120 388 600 388 740 412V1280H-20Z';
  const stone = [
    [0, '#FFD6A6'],
    [0.1, '#EBB08A'],
    [0.4, '#C98878'],
    [0.72, '#8E5A6E'],
    [1, '#4A2E58'],
  ] as const;
  fill(ctx, shape, linear(ctx, [0, HORIZON, 0, HEIGHT], stone));
  within(ctx, shape, () => {
    for (let row = 0; row <= 12; row++) {
      line(ctx, `M0 ${rowAt(row)}H720`, withAlpha('#2A2650', 0.28), 2);
      line(ctx, `M0 ${rowAt(row) + 2}H720`, withAlpha('#FFE0C0', 0.16), 2);
    }
    for (let column = -9; column <= 9; column++)
      line(
        ctx,
        `M${columnAt(column, HORIZON)} ${HORIZON}L${columnAt(column, HEIGHT)} ${HEIGHT}`,
        withAlpha('#2A2650', 0.28),
        2,
      );
    for (let row = 0; row < 12; row++)
      for (let column = -9; column < 9; column++) {
        if ((row * 7 + column * 13 + 400) % 5 >= 2) continue;
        const [top, foot] = [rowAt(row), rowAt(row + 1)];
        const slab = `M${columnAt(column, top)} ${top}H${columnAt(column + 1, top)}L${columnAt(column + 1, foot)} ${foot}H${columnAt(column, foot)}Z`;
        fill(ctx, slab, withAlpha((row + column) % 2 ? '#FFF0D0' : '#5A2A52', 0.07));
      }
  });
}

/** Eight trigrams around light and dark. */
function disc(ctx: Context) {
  const cream: Hex = '#FFE9B4';
  keeping(ctx, () => {
    ctx.globalAlpha = 0.86;
    fill(ctx, ellipse(0, 0, 326), linear(ctx, [-330, -330, 200, 330], ['#5FB8A8', '#2F7E86', '#2A5478']));
  });
  fill(ctx, ellipse(0, 0, 190), linear(ctx, [-190, -190, 120, 190], ['#F6DDB0', '#D9A27A', '#9A6470']));
  innerEdge(ctx, ellipse(0, 0, 326), withAlpha('#1E2A50', 0.5), { right: 3, down: 8, blur: 16 });
  for (const [radius, width, strength] of [
    [330, 3, 0.94],
    [312, 1.5, 0.77],
    [196, 2.4, 0.85],
    [184, 1.2, 0.68],
    [84, 2.4, 0.94],
  ])
    outline(ctx, ellipse(0, 0, radius), withAlpha(cream, strength), width * 1.3);
  for (let sign = 0; sign < 8; sign++)
    placed(ctx, { turn: sign * 45 }, () => {
      for (const bar of [0, 1, 2]) {
        const y = -278 + bar * 17;
        if ((sign >> bar) & 1) fillBox(ctx, -34, y, 68, 9, withAlpha(cream, 0.75));
        else for (const x of [-34, 6]) fillBox(ctx, x, y, 28, 9, withAlpha(cream, 0.75));
      }
    });
  fill(ctx, 'M0-80A80 80 0 0 1 0 80A40 40 0 0 1 0 0A40 40 0 0 0 0-80Z', withAlpha('#7A3E5A', 0.6));
  fill(ctx, ellipse(0, -40, 11), withAlpha('#7A3E5A', 0.6));
  fill(ctx, ellipse(0, 40, 11), '#F3D2A6');
}
