/** What hangs in the sky: sun and moon, clouds of scrolls, lanterns, cranes. */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  line,
  linear,
  outline,
  Path2D,
  placed,
  radial,
  shadowed,
} from '../kit/brush';
import { type Hex, lighten, withAlpha } from '../kit/colour';

/**
 * The face fills most of the disc, the rim colours its outer part, and the halo is the glow around
 * it.
 */
export interface SunColours {
  face: Hex;
  rim: Hex;
  halo: Hex;
}

export const daySun: SunColours = { face: '#FFFBEA', rim: '#FFDF9A', halo: '#FFE7B0' };
/**
 * Passed to sun in place of daySun, it gives the same drawing in cooler light.
 */
export const moon: SunColours = { face: '#FFFDF0', rim: '#F3E9C8', halo: '#A9C4E8' };

export function sun(
  ctx: Context,
  x: number,
  y: number,
  radius: number,
  { face, rim, halo }: SunColours = daySun,
) {
  const glow = radial(
    ctx,
    x,
    y,
    radius * 4.6,
    [
      [0, withAlpha(halo, 0.85)],
      [0.25, withAlpha(halo, 0.4)],
      [1, withAlpha(halo, 0)],
    ],
    { from: radius * 0.8 },
  );
  // The box must hold the whole glow, or its edges would show. At radius 20 the glow ends 92 from
  // the middle and the box reaches 100.
  fillBox(ctx, x - radius * 5, y - radius * 5, radius * 10, radius * 10, glow);
  // Moves the brightest point to the upper left, about 0.42 of the radius from the middle and so
  // still inside the disc.
  const spot = [x - radius * 0.3, y - radius * 0.3] as const;
  fill(ctx, ellipse(x, y, radius), radial(ctx, x, y, radius, [face, face, rim], { spot }));
  outline(ctx, ellipse(x, y, radius - 1), withAlpha('#FFFFFF', 0.5), 1.5);
}

/** A cloud cut from paper, 210 wide at scale 1, with a fine lit edge and three scrolls. */
export function cloud(
  ctx: Context,
  x: number,
  y: number,
  scale: number,
  colour: Hex = '#FFF6E2',
  strength = 0.9,
  edge: Hex = '#E9B765',
) {
  // Clouds above scale 1.5 get a shadow of opacity 0, which means none.
  const big = scale > 1.5;
  placed(ctx, { x, y, stretchX: scale }, () => {
    ctx.globalAlpha = strength;
    const shape = new Path2D(
      'M-100 12C-84 10-84-4-66-4C-66-24-38-28-30-14C-26-44 18-46 22-18C36-30 60-20 56-2C74-6 82 10 110 12C60 18-60 18-100 12Z',
    );
    shadowed(ctx, { colour: withAlpha('#6B3352', big ? 0 : 0.22), blur: 10, right: 3, down: 6 }, () =>
      fill(
        ctx,
        shape,
        linear(
          ctx,
          [0, -40, 0, 16],
          [
            [0, lighten(colour, 0.5)],
            [0.5, colour],
            [0.85, withAlpha(colour, 0)],
          ],
        ),
      ),
    );
    outline(ctx, shape, linear(ctx, [0, -40, 0, 14], [withAlpha(edge, 0.95), withAlpha(edge, 0)]), 1.5);
    // The last number is the direction: -1 mirrors the scroll on the right, so that it curls
    // against the other two.
    for (const [middleX, middleY, radius, to] of [
      [-4, -22, 13, 1],
      [-48, -10, 9, 1],
      [42, -10, 9, -1],
    ])
      line(ctx, spiral(middleX, middleY, radius, to), withAlpha(edge, 0.6), 1.4);
  });
}

/**
 * Winds one and a quarter turns inwards, from the full radius to a quarter of it, as 20 short
 * straight lines. The first lineTo on an empty path only sets the starting point, so no moveTo is
 * needed.
 */
function spiral(x: number, y: number, radius: number, to: number): Path2D {
  const path = new Path2D();
  for (let step = 0; step <= 20; step++) {
    const part = step / 20;
    const angle = -Math.PI * 0.9 + part * Math.PI * 2.5;
    const reach = radius * (1 - part * 0.75);
    path.lineTo(x + Math.cos(angle) * reach * to, y + Math.sin(angle) * reach);
  }
  return path;
}

/** A sky lantern, 30 high at scale 1. */
export function skyLantern(ctx: Context, x: number, y: number, scale: number, lit = true) {
  placed(ctx, { x, y, stretchX: scale }, () => {
    const shape = 'M-9 11C-15-4-12-15 0-15C12-15 15-4 9 11Z';
    // An unlit lantern is a flat shape with a pale outline. It returns before the glow and the
    // flame's opening.
    if (!lit) {
      fill(ctx, shape, '#8E8296');
      outline(ctx, shape, '#FFF3D6', 1.6);
      return;
    }
    const glow = radial(ctx, 0, 0, 44, [
      withAlpha('#FFC565', 0.75),
      withAlpha('#FF9C4A', 0.22),
      withAlpha('#FF9C4A', 0),
    ]);
    // The glow ends at 44, inside this box, and is painted first so that the lantern stands before
    // it.
    fillBox(ctx, -46, -46, 92, 92, glow);
    fill(ctx, shape, linear(ctx, [0, -15, 0, 12], ['#FF9A4D', '#FFC766', '#FFF6C8']));
    outline(ctx, shape, withAlpha('#C25A20', 0.5), 0.8);
    fillBox(ctx, -6, 10, 12, 2.4, '#FFFDEB');
  });
}

export function crane(ctx: Context, x: number, y: number, scale: number, to = 1) {
  // With to at -1 the crane is mirrored. The height has its own stretch without that sign, or the
  // bird could end up upside down.
  placed(ctx, { x, y, stretchX: scale * to, stretchY: scale }, () => {
    const body =
      'M0 0C8-4 16-4 24-2L40-8 26 2C20 7 12 8 4 6L-14 12-4 4C-14 0-26-8-38-22-24-16-10-12 0-8 2-18 8-28 20-36 16-24 14-12 12-4Z';
    shadowed(ctx, { colour: 'rgba(60,30,60,.3)', blur: 4, right: 1, down: 3 }, () =>
      fill(ctx, body, '#FFFDF4'),
    );
    // Dark tips, laid over the ends of both wings and so drawn after the body.
    fill(
      ctx,
      'M-38-22C-30-18-24-15-18-13L-26-10C-31-13-35-17-38-22ZM20-36C17-29 15.5-23 14.5-17L11-22C13-27 16-32 20-36Z',
      '#3A2030',
    );
  });
}
