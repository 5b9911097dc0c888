/**
 * In `icon/soul/`: of beast N its animation `N0`, its unlit and lit head `N1` and `N2`, and `N` for its wearer's slot;
 * `sx<type>` for every attribute that refining rolls.
 */
import { BEASTS } from '../../src/protocol/soulEquip';
import { sheet } from '../art/kit/brush';
import { encode, twins } from '../art/kit/encode';
import { icon } from '../art/parts/icon';
import { CREAM, portraitFrame } from '../art/parts/medallion';
import { type Enamel, enamel } from '../art/parts/palette';
import { rowsOf } from '../figures/cast';
import { soulBeast } from '../figures/looks/soulBeasts';
import { buildFigure } from '../figures/rig/build';
import { drawPose } from '../figures/rig/draw';
import { frameFiles } from '../figures/world';
import { type Files, maker } from '../maker';

/**
 * Makes one job for each beast and a single job for all attribute signs. A beast is built once,
 * and that build gives both its animation and a still face; the face is framed as the lit head,
 * from which the unlit one is derived.
 */
const HEAD = 240;
const SIGN = 64;

function beastFiles(number: number): Files {
  const { figure, tones } = soulBeast(number);
  const built = buildFigure(`beast${number}`, figure);
  const [x, y, units] = figure.portrait ?? [10, -150, 280];
  // With the fallback portrait the scale is 240 / 280 / 1.3, about 0.66, so some 364 units fit
  // across the picture. Subtracting x * scale and y * scale from the middle puts the portrait's
  // point at the centre.
  const [middle, scale] = [HEAD / 2, HEAD / units / 1.3];
  const face = drawPose(built, 'wait', 0, {
    width: HEAD,
    height: HEAD,
    x: middle - x * scale,
    y: middle - y * scale,
    scale,
    without: ['halo', 'shadow'],
  });
  const lit = sheet(HEAD, HEAD, (ctx) =>
    portraitFrame(ctx, middle, middle, middle - 10, () => ctx.drawImage(face, 0, 0), tones),
  );
  // The filter must be set before drawing, since it affects only what is drawn afterwards.
  const unlit = sheet(HEAD, HEAD, (ctx) => {
    ctx.filter = 'grayscale(0.9) brightness(0.7)';
    ctx.drawImage(lit, 0, 0);
  });
  // The lit head is written twice, under N2 and under plain N.
  return {
    ...frameFiles(built, `icon/soul/${number}0`, { animation: 'wait', count: 10, scale: 1, dirs: 1 }),
    [`icon/soul/${number}1.png`]: encode(unlit),
    [`icon/soul/${number}2.png`]: encode(lit),
    [`icon/soul/${number}.png`]: encode(lit),
  };
}

function signFiles(row: Record<string, string>): Files {
  const [light, , deep] = enamel[row['~enamel'] as Enamel];
  return twins(`icon/soul/sx${row.id}.png`, (fineness) =>
    sheet(
      SIGN,
      SIGN,
      (ctx) => icon(ctx, row['~icon'], SIGN / 2, SIGN / 2, SIGN - 10, [CREAM, light], { ground: deep }),
      fineness,
    ),
  );
}

export default maker<{ beast: number } | { signs: Record<string, string>[] }>({
  // Rows with an empty ~icon have no sign to draw and are left out.
  jobs: () => [
    ...BEASTS.map((beast) => ({ name: `${beast}`, args: { beast } })),
    { name: 'signs', args: { signs: rowsOf('soul_refine_probability', 'id').filter((row) => row['~icon']) } },
  ],
  make: (order) =>
    'beast' in order ? beastFiles(order.beast) : Object.assign({}, ...order.signs.map(signFiles)),
});
