/** What headgear is made of: jewels, flowers, feathers, lamps. */
import type { Shape } from '../../../art/kit/brush';
import { ellipse, fill, GOLD, line, paint, placed, TRIM, VERMILION } from '../../../art/kit/brush';
import { lighten, withAlpha } from '../../../art/kit/colour';
import type { Ctx, Point } from '../../rig/types';
import type { Wearer } from '../types';

/** `front` lies over the hair, `behind` under it; `loose` flutters along its strand. */
export interface HeadgearPaint {
  front?: (ctx: Ctx, wearer: Wearer) => void;
  behind?: (ctx: Ctx, wearer: Wearer) => void;
  loose?: { strand: Point[]; paint: (ctx: Ctx, wearer: Wearer) => void };
  /** The hair under a veil hangs along this line. */
  strand?: Point[];
  topKnot?: boolean;
  /** Spiky hair doesn't fit under it. */
  covers?: boolean;
  /** All of the hair is under it. */
  hides?: boolean;
}

export const HAIRPIN_GOLD = '#FFE08A';

export const hairpin = (ctx: Ctx, shape: Shape) => {
  line(ctx, shape, '#7A4412', 4.2);
  line(ctx, shape, HAIRPIN_GOLD, 2.2);
};

export function gem(ctx: Ctx, x: number, y: number, radius: number, colour = VERMILION) {
  paint(ctx, ellipse(x, y, radius + 2), GOLD, { contour: 1.3 });
  paint(ctx, ellipse(x, y, radius), colour, { contour: 0.9, light: 0.5 });
  fill(ctx, ellipse(x - radius * 0.3, y - radius * 0.4, radius * 0.3), 'rgba(255,255,255,.9)');
}

export function blossom(ctx: Ctx, x: number, y: number, radius: number, colour: string, petals = 5) {
  for (let petal = 0; petal < petals; petal++) {
    const angle = (petal * Math.PI * 2) / petals - 1.2;
    paint(ctx, ellipse(x + Math.cos(angle) * radius, y + Math.sin(angle) * radius, radius * 0.85), colour, {
      contour: 1.1,
      light: 0.5,
    });
  }
  paint(ctx, ellipse(x, y, radius * 0.55), '#FFD66B', { contour: 0.9 });
}

/** From its stalk at (x, y) upwards, turned by degrees. */
export const leaf = (
  ctx: Ctx,
  x: number,
  y: number,
  turn: number,
  long: number,
  colour: string,
  wide = 0.3,
) =>
  placed(ctx, { x, y, turn }, () => {
    const half = long * wide;
    paint(
      ctx,
      `M0 0C${-half} ${-long * 0.3} ${-half} ${-long * 0.7} 0 ${-long}C${half} ${-long * 0.7} ${half} ${-long * 0.3} 0 0Z`,
      colour,
      { contour: 1.3 },
    );
    line(ctx, `M0 0V${-long * 0.8}`, withAlpha(lighten(colour, 0.6), 0.8), 1.2);
  });

export const flame = (ctx: Ctx, x: number, y: number, size: number) =>
  placed(ctx, { x, y, stretchX: size }, () => {
    paint(ctx, 'M0 0C-14-2-14-18-4-26C-4-34 0-40 6-46C4-34 14-26 13-12C12-4 8 0 0 0Z', '#F2682C', {
      contour: 1.4,
      light: 0.3,
    });
    fill(ctx, 'M1-2C-6-4-6-14 0-20C2-26 4-28 5-32C6-24 9-18 8-10C7-4 5-2 1-2Z', '#FFE27A');
  });

export const star = (ctx: Ctx, x: number, y: number, radius: number, colour = '#FFF0B0', points = 5) => {
  const corners = Array.from({ length: points * 2 }, (_, corner) => {
    const angle = (corner / points) * Math.PI - Math.PI / 2;
    const far = corner % 2 ? radius * 0.42 : radius;
    return `${x + Math.cos(angle) * far} ${y + Math.sin(angle) * far}`;
  });
  paint(ctx, `M${corners.join('L')}Z`, colour, { contour: 1.5, light: 0.5 });
};

/** A small paper lantern that hangs from (x, y). */
export const paperLamp = (ctx: Ctx, x: number, y: number, size: number, colour = '#E8452E') =>
  placed(ctx, { x, y, stretchX: size }, () => {
    line(ctx, 'M0-8V6M0 30V46', '#C6402F', 2);
    paint(ctx, ellipse(0, 18, 14, 13), colour, { light: 0.6, dark: 0.2 });
    fill(ctx, ellipse(-2, 18, 6, 8), withAlpha('#FFE9A0', 0.75));
    line(ctx, 'M-7 6H7M-7 30H7', TRIM, 3);
  });

/** A small bell that hangs from (x, y). */
export const bell = (ctx: Ctx, x: number, y: number, size: number) =>
  placed(ctx, { x, y, stretchX: size }, () => {
    paint(ctx, 'M0-2C10-2 9 10 14 18H-14C-9 10-10-2 0-2Z', GOLD, { light: 0.5 });
    paint(ctx, ellipse(0, 20, 4), '#8A5414', { contour: 1 });
  });

/** A round cap from brow to brow. */
export const cap = (ctx: Ctx, colour: string, pattern?: () => void) =>
  paint(ctx, 'M-49-256C-57-294-34-321 5-321C44-321 62-292 54-256C30-275-24-277-49-256Z', colour, {
    light: 0.3,
    pattern,
  });

/** A band along the lower edge of a cap. */
export const brim = (ctx: Ctx, colour: string, width = 9) => {
  line(ctx, 'M-46-260C-22-279 28-278 51-260', withAlpha('#3A1636', 0.8), width + 3);
  line(ctx, 'M-46-260C-22-279 28-278 51-260', colour, width);
};

/** A tall hat, pressed down towards the brow until it fits into a portrait. */
export const squat = (ctx: Ctx, share: number, draw: () => void) =>
  placed(ctx, { y: -262 * (1 - share), stretchX: 1, stretchY: share }, draw);
