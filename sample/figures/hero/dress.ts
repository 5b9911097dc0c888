/** Clothes, one painter for each layer. Every layer reaches well under the next one, so that no gap opens when a joint turns. */
import type { Box } from '../../art/kit/brush';
import {
  ellipse,
  fill,
  folds,
  GOLD,
  hem,
  line,
  linear,
  Path2D,
  paint,
  placed,
  TRIM,
} from '../../art/kit/brush';
import { darken, lighten, mix, shadeOf, withAlpha } from '../../art/kit/colour';
import type { Ctx, Painter, Point } from '../rig/types';
import type { Build, Look, Side } from './types';

const SHOULDERS: Record<Build, number> = { child: 0.96, slight: 1, strong: 1.18, stout: 1.26, giant: 1.34 };
const shoulderWidth = ({ build }: Look) => SHOULDERS[build];
const broadened = (ctx: Ctx, look: Look, draw: Painter) =>
  placed(ctx, { x: 2 - 2 * shoulderWidth(look), stretchX: shoulderWidth(look), stretchY: 1 }, draw);

function crest(ctx: Ctx, x: number, y: number, radius: number, colour: string) {
  ctx.save();
  ctx.translate(x, y);
  ctx.strokeStyle = withAlpha(colour, 0.85);
  ctx.lineWidth = 1.5;
  ctx.stroke(ellipse(0, 0, radius));
  ctx.beginPath();
  for (let step = 0; step < 1.01; step += 0.06) {
    const angle = step * 9,
      distance = radius * 0.78 * (1 - step);
    ctx.lineTo(Math.cos(angle) * distance, Math.sin(angle) * distance);
  }
  ctx.stroke();
  ctx.restore();
}

const scales =
  (colour: string) =>
  (ctx: Ctx, { top, height }: Box) => {
    const rows = Math.ceil(height / 13) + 1;
    for (let row = rows; row >= 0; row--)
      for (let column = -9; column < 10; column++) {
        const x = column * 12 + (row % 2) * 6,
          y = top - 4 + row * 13;
        const scale = new Path2D(
          `M${x - 6} ${y}H${x + 6}V${y + 10}C${x + 6} ${y + 17} ${x - 6} ${y + 17} ${x - 6} ${y + 10}Z`,
        );
        fill(
          ctx,
          scale,
          linear(
            ctx,
            [0, y, 0, y + 18],
            [
              [0, darken(colour, 0.22)],
              [1, lighten(colour, 0.34)],
            ],
          ),
        );
        ctx.strokeStyle = withAlpha(shadeOf(colour), 0.7);
        ctx.lineWidth = 1;
        ctx.stroke(scale);
      }
  };

/* ---- torso: from the neck to the belt ---- */

export function paintTorso(ctx: Ctx, look: Look) {
  const { cloth, lining, sash } = look.colours;
  broadened(ctx, look, () => {
    paint(
      ctx,
      'M-14-209C-27-205-35-198-35-186C-34-168-24-158-21-134C-8-128 10-128 23-134C26-158 34-170 34-186C34-198 26-205 13-209Z',
      cloth,
      { dark: 0.3 },
    );
    paint(ctx, 'M-15-211C-8-188 6-168 20-148L28-160C18-176 6-192 1-211Z', lining, {
      contour: 1.3,
      light: 0.4,
      shadeWidth: 0.6,
    });
    paint(ctx, 'M17-211C11-190-4-166-23-146L-29-160C-14-174-2-192 3-211Z', lining, {
      contour: 1.5,
      light: 0.5,
      shadeWidth: 0.6,
    });
    line(ctx, 'M17-210C11-189-4-165-23-145', sash, 3);
  });
  if (look.dress === 'armour') paintBreastplate(ctx, look);
  paint(ctx, 'M-6-224C-6-208-8-203-13-200C-4-192 14-192 21-200C17-203 16-208 16-224Z', look.skin, {
    light: 0,
    dark: 0.4,
    contour: 1.4,
  });
  paintBelt(ctx, look);
}

function paintBreastplate(ctx: Ctx, look: Look) {
  const { metal, cloth } = look.colours;
  placed(ctx, { x: 2 - 2 * 1.12, stretchX: 1.12, stretchY: 1 }, () =>
    paint(
      ctx,
      'M-31-196C-20-187-8-184 1-184C10-184 22-187 31-196C38-178 34-160 26-148C10-141-10-141-26-148C-34-160-38-178-31-196Z',
      metal,
      {
        light: 0.5,
        dark: 0.35,
        pattern: () => folds(ctx, 'M-26-158C-10-150 10-150 26-158', metal),
      },
    ),
  );
  line(ctx, 'M-32-194C-20-185-6-182 3-182C12-182 26-185 36-194', TRIM, 3.6);
  paint(ctx, ellipse(5, -166, 14), GOLD);
  paint(ctx, ellipse(5, -166, 8.4), cloth, { contour: 1.2, light: 0.4 });
  fill(ctx, ellipse(2, -169, 2.6, 2), 'rgba(255,255,255,.85)');
}

function paintBelt(ctx: Ctx, look: Look) {
  broadened(ctx, look, () => {
    paint(ctx, 'M-23-156C-8-149 10-149 25-156L26-130C10-123-10-123-25-130Z', look.colours.belt, {
      contour: 1.6,
    });
    line(ctx, 'M-23-151C-8-144 10-144 25-151M-24-134C-10-127 10-127 25-134', TRIM, 2);
  });
}

/** The sash hangs in two tails, one blown aside under the belt, one before it with the buckle. */
export function paintSideSash(ctx: Ctx, look: Look) {
  paint(ctx, 'M-4-134C-20-108-38-84-70-66C-58-52-44-52-34-58C-18-78-2-104 8-134Z', look.colours.sash, {
    contour: 1.5,
    dark: 0.4,
  });
}

export function paintFrontSash(ctx: Ctx, look: Look) {
  paint(ctx, 'M6-134C4-104 2-82 6-58C12-56 18-57 22-60C22-84 20-106 16-134Z', look.colours.sash, {
    contour: 1.5,
    dark: 0.4,
  });
  paint(ctx, ellipse(9, -140, 10), GOLD, { contour: 1.6 });
  paint(ctx, ellipse(9, -140, 5.6), look.colours.glow, { contour: 1, light: 0.6 });
}

/* ---- below the belt ---- */

export const SKIRTS = {
  robe(ctx: Ctx, look: Look) {
    const { cloth, lining, sash } = look.colours,
      dye = look.colours.dye;
    paint(ctx, 'M-16-142C-20-92-32-46-50-12C-24 0 22 0 56-11C46-52 34-98 26-142Z', lining, {
      light: 0.4,
      dark: 0.2,
      pattern() {
        folds(
          ctx,
          'M-4-130C-10-84-18-46-28-10M4-130C2-84 0-46-4-6M12-130C14-84 18-46 22-6M18-130C26-84 34-50 42-14',
          lining,
          2.2,
        );
        line(ctx, 'M-54-19C-24-7 22-7 60-18', withAlpha(sash, 0.9), 2.4);
      },
    });
    paint(ctx, 'M-21-144C-36-108-60-66-100-34C-88-18-66-10-46-12C-34-54-14-98 6-142Z', cloth, {
      dark: 0.38,
      dye,
      dyeFrom: 0.3,
      pattern() {
        folds(ctx, 'M-14-130C-30-92-54-58-80-30M-6-130C-22-88-40-50-58-18', cloth, 2.2);
        hem(ctx, 'M-106-40C-88-22-66-15-44-18');
        line(ctx, 'M-98-46C-82-32-64-25-44-28', withAlpha(TRIM, 0.75), 1.4);
        crest(ctx, -54, -48, 12, TRIM);
      },
    });
    paint(ctx, 'M25-144C38-104 52-64 76-32C64-18 50-13 40-15C34-58 22-102 8-142Z', cloth, {
      dark: 0.38,
      dye,
      pattern() {
        folds(ctx, 'M20-130C32-92 46-56 58-24', cloth, 2.2);
        hem(ctx, 'M82-38C64-23 50-18 38-20');
      },
    });
  },
  armour(ctx: Ctx, look: Look) {
    const { cloth, sash } = look.colours;
    paint(ctx, 'M-26-144C-42-114-56-92-64-68C-48-56-28-56-12-62C-6-88 2-108 8-140Z', cloth, {
      pattern: scales(cloth),
      dark: 0.3,
    });
    paint(ctx, 'M30-144C42-114 54-92 62-70C48-57 34-56 20-61C16-88 12-108 6-140Z', cloth, {
      pattern: scales(cloth),
      dark: 0.3,
    });
    line(ctx, 'M-63-69C-48-58-28-58-13-63M21-62C34-58 48-59 61-71', TRIM, 4.2);
    paint(ctx, 'M-8-140C-13-104-14-78-10-50C0-42 14-42 24-50C28-78 26-104 20-140Z', sash, {
      dark: 0.4,
      pattern() {
        hem(ctx, 'M-14-57C0-49 14-49 28-57');
        crest(ctx, 7, -84, 11, mix(TRIM, '#FFFFFF', 0.3));
      },
    });
  },
  tunic(ctx: Ctx, look: Look) {
    const { cloth, lining, sash } = look.colours;
    paint(ctx, 'M-22-144C-44-118-78-104-112-104C-98-86-72-74-46-74C-30-76-14-78-4-82L10-140Z', cloth, {
      dark: 0.4,
      pattern() {
        folds(ctx, 'M-18-128C-40-108-66-96-92-92M-8-126C-24-102-40-88-56-80', cloth, 2.2);
        hem(ctx, 'M-114-101C-98-82-70-78-46-79C-30-80-14-83-4-87');
      },
    });
    paint(ctx, 'M28-144C38-120 48-100 56-82C42-72 30-72 18-78C16-98 12-118 6-140Z', cloth, {
      dark: 0.38,
      pattern: () => hem(ctx, 'M60-88C42-77 30-77 14-84'),
    });
    paint(ctx, 'M-8-140C-10-110-10-94-6-76C4-70 12-70 20-76C22-96 20-112 18-140Z', lining, {
      light: 0.45,
      pattern: () => line(ctx, 'M-10-82C4-76 12-76 24-82', sash, 2.4),
    });
  },
};

/** What of a robe trails behind the legs. */
export function paintTrain(ctx: Ctx, look: Look) {
  const { cloth, belt, dye } = look.colours;
  paint(ctx, 'M-18-140C-48-92-86-54-136-36C-124-16-92-4-58-6L0-8L18-140Z', mix(cloth, belt, 0.5), {
    dark: 0.5,
    dye: mix(dye, belt, 0.4),
    dyeFrom: 0.2,
    pattern() {
      folds(ctx, 'M-30-110C-52-74-84-48-118-34M-22-100C-38-66-60-36-84-16', cloth, 2.4);
      hem(ctx, 'M-140-40C-124-16-92-8-58-11', 4);
    },
  });
}

/* ---- legs: from the hip to the sole, the upper end rounded to turn under the clothes ---- */

interface Leg {
  joints: Point[];
  trousers: string;
  crease?: string;
  boot: string;
  cuff?: string;
}

const BOOTED: Record<Side, Leg> = {
  near: {
    joints: [
      [-4, -114],
      [-30, -70],
      [-38, -20],
      [-14, -4],
    ],
    trousers: 'M-18-122C-44-92-54-62-50-40C-40-34-26-34-16-40C-10-66 4-86 14-116C8-128-12-130-18-122Z',
    crease: 'M-20-96C-34-76-40-60-40-46M-8-92C-20-74-26-58-28-44',
    boot: 'M-50-46C-50-28-54-16-58-6C-52 3-26 4-12 1C-10-8-18-13-24-20C-23-30-20-38-17-45C-28-51-40-51-50-46Z',
    cuff: 'M-54-50C-40-56-26-55-14-48L-17-38C-28-45-42-46-53-40Z',
  },
  far: {
    joints: [
      [14, -112],
      [34, -70],
      [38, -20],
      [62, -4],
    ],
    trousers: 'M0-116C12-86 20-64 20-40C30-34 44-34 54-40C54-66 44-90 32-120C24-130 4-128 0-116Z',
    crease: 'M24-96C36-76 42-60 42-46',
    boot: 'M22-45C24-28 22-16 20-5C26 3 50 4 66 1C68-8 58-13 52-18C52-28 53-38 52-47C42-51 30-50 22-45Z',
    cuff: 'M18-48C30-55 44-56 56-50L55-40C44-46 32-45 20-38Z',
  },
};

/** Under a robe only the tips of the shoes show, until she jumps or falls. */
const SLIPPERED: Record<Side, Leg> = {
  near: {
    joints: [
      [-2, -112],
      [-6, -66],
      [-8, -16],
      [12, -4],
    ],
    trousers: 'M-16-116C-20-84-20-44-18-12C-10-8 0-8 6-12C10-44 14-84 14-114C8-124-10-126-16-116Z',
    boot: 'M-20-18C-20-8-20 1-16 2C-8 4 8 3 14 1C16-4 8-12 2-18Z',
  },
  far: {
    joints: [
      [16, -112],
      [24, -66],
      [30, -16],
      [50, -4],
    ],
    trousers: 'M2-114C8-84 16-44 20-12C28-8 38-8 42-12C42-44 36-84 32-116C26-126 8-124 2-114Z',
    boot: 'M18-18C17-8 18 1 22 2C30 4 44 3 50 0C51-6 44-12 38-18Z',
  },
};

export const legsOf = (look: Look) => (look.dress === 'robe' ? SLIPPERED : BOOTED);

export function paintLeg(ctx: Ctx, look: Look, side: Side) {
  const leg = legsOf(look)[side],
    { belt, lining, metal, sash } = look.colours;
  const trousers =
    look.dress === 'robe'
      ? mix(lining, '#C9A9B8', 0.3)
      : look.dress === 'armour'
        ? mix(belt, '#3A2440', 0.3)
        : mix(belt, '#2E2038', 0.35);
  const boots = look.dress === 'robe' ? sash : look.dress === 'armour' ? metal : mix('#8C5632', belt, 0.15);
  paint(ctx, leg.trousers, trousers, {
    dark: 0.4,
    pattern: () => folds(ctx, leg.crease ?? '', belt),
  });
  paint(ctx, leg.boot, boots, { light: 0.35, contour: look.dress === 'robe' ? 1.5 : 1.7 });
  if (leg.cuff) paint(ctx, leg.cuff, look.dress === 'armour' ? GOLD : sash, { contour: 1.4 });
}

/* ---- things that fly behind ---- */

export const CAPE_STRAND: Point[] = [
  [-16, -196],
  [-58, -146],
  [-92, -94],
  [-140, -44],
];

export function paintCape(ctx: Ctx, cape: string) {
  paint(
    ctx,
    'M-20-202C-54-196-70-156-88-118C-104-84-130-56-156-44C-124-30-96-34-74-30C-54-18-30-16-8-20L44-30L34-198Z',
    cape,
    {
      dark: 0.5,
      pattern() {
        folds(
          ctx,
          'M-34-188C-62-140-82-90-124-50M-22-186C-42-130-56-78-76-34M-8-180C-16-130-26-78-30-24',
          cape,
          3,
        );
        hem(ctx, 'M-160-49C-124-35-96-39-74-35C-54-23-30-21 10-27L60-40', 4.5);
      },
    },
  );
}

export const SCARF_STRAND: Point[] = [
  [-24, -184],
  [-66, -178],
  [-104, -172],
  [-142, -152],
];

export function paintScarfTail(ctx: Ctx, scarf: string) {
  paint(
    ctx,
    'M-18-194C-62-194-92-172-140-184C-122-164-98-156-74-160C-94-140-118-126-146-128C-104-106-52-128-12-176Z',
    scarf,
    {
      dark: 0.45,
      pattern: () => folds(ctx, 'M-30-184C-62-180-90-166-124-174M-28-176C-56-158-86-138-118-130', scarf),
    },
  );
}

export function paintScarf(ctx: Ctx, scarf: string) {
  paint(
    ctx,
    'M-37-208C-32-194 32-192 44-209C50-194 46-182 32-177C8-170-18-172-36-180C-45-187-44-200-37-208Z',
    scarf,
    { pattern: () => folds(ctx, 'M-36-194C-14-182 20-182 44-196', scarf) },
  );
}

export function paintQuiver(ctx: Ctx) {
  placed(ctx, { x: -34, y: -176, turn: -30 }, () => {
    for (const x of [-8, 0, 8]) {
      line(ctx, `M${x}-34V-68`, '#8A5A30', 2.6);
      paint(ctx, `M${x - 6}-62L${x}-82L${x + 6}-62L${x}-52Z`, x ? '#F4EBD2' : '#E8553F', { contour: 1.2 });
    }
    paint(
      ctx,
      new Path2D('M-15-31C-15-38-10-40-6-40H6C10-40 15-38 15-31V35C15 42 10 44 6 44H-6C-10 44-15 42-15 35Z'),
      '#9A522E',
    );
    line(ctx, 'M-14-29H14M-14 30H14', TRIM, 3.4);
  });
}
