/** Arms. A tight arm is two stiff limbs with round ends that turn on each other; a wide sleeve is one cloth over both. */
import { curveThrough, ellipse, folds, GOLD, line, paint, placed, TRIM } from '../../art/kit/brush';
import { mix, withAlpha } from '../../art/kit/colour';
import { direction } from '../rig/geometry';
import type { Ctx, Point } from '../rig/types';
import type { Build, Limbs, Look, Side } from './types';

/** Where shoulder, elbow and hand are painted; the movements start from this bearing. */
const TIGHT: Limbs = {
  far: [
    [26, -190],
    [52, -166],
    [72, -156],
  ],
  near: [
    [-28, -188],
    [-60, -164],
    [-46, -134],
  ],
};
/** An archer's upper arm is short, so that the elbow points back when the string is drawn. */
const DRAWING: Limbs = {
  far: TIGHT.far,
  near: [
    [-28, -188],
    [-50, -172],
    [-42, -130],
  ],
};
const WIDE: Limbs = {
  far: [
    [26, -192],
    [62, -184],
    [92, -176],
  ],
  near: [
    [-26, -192],
    [-54, -154],
    [-89, -107],
  ],
};

export const armsOf = (look: Look) =>
  look.dress === 'robe' ? WIDE : look.weapon === 'bow' ? DRAWING : TIGHT;

function limb([fromX, fromY]: Point, [toX, toY]: Point, fromWidth: number, toWidth: number) {
  const reachX = toX - fromX;
  const reachY = toY - fromY;
  const length = Math.hypot(reachX, reachY);
  const along = [reachX / length, reachY / length];
  const across = [-along[1], along[0]];
  const middle = (fromWidth + toWidth) * 0.56;
  const point = (x: number, y: number, forward: number, sideways: number): Point => [
    x + along[0] * forward + across[0] * sideways,
    y + along[1] * forward + across[1] * sideways,
  ];
  const middleX = (fromX + toX) / 2;
  const middleY = (fromY + toY) / 2;
  return curveThrough(
    [
      point(fromX, fromY, 0, fromWidth),
      point(middleX, middleY, 0, middle),
      point(toX, toY, 0, toWidth),
      point(toX, toY, toWidth * 0.75, 0),
      point(toX, toY, 0, -toWidth),
      point(middleX, middleY, 0, -middle),
      point(fromX, fromY, 0, -fromWidth),
      point(fromX, fromY, -fromWidth * 0.85, 0),
    ],
    true,
  );
}

const THICKNESS: Record<Build, number> = { child: 0.92, slight: 1, strong: 1.1, stout: 1.16, giant: 1.32 };

export function paintUpperArm(ctx: Ctx, look: Look, side: Side) {
  const [shoulder, elbow] = armsOf(look)[side];
  const thick = THICKNESS[look.build];
  paint(ctx, limb(shoulder, elbow, 12.5 * thick, 10 * thick), look.colours.cloth);
}

export function paintForearm(ctx: Ctx, look: Look, side: Side) {
  const [, elbow, hand] = armsOf(look)[side];
  const bracer = look.dress === 'armour' ? look.colours.metal : mix('#8C5632', look.colours.belt, 0.2);
  const thick = THICKNESS[look.build];
  paint(ctx, limb(elbow, hand, 10.5 * thick, 8.5 * thick), bracer, { light: 0.35 });
  paintHand(ctx, look, hand, 9);
}

export function paintHand(ctx: Ctx, look: Look, [x, y]: Point, radius: number) {
  paint(ctx, ellipse(x, y, radius, radius * 0.95), look.skin, {
    light: 0.3,
    dark: 0.2,
    contour: 1.6,
    shadeWidth: 0.6,
  });
  folds(ctx, `M${x + 1} ${y - 4}C${x + 6} ${y - 3} ${x + 6} ${y + 1} ${x + 2} ${y + 1}`, '#C97A5A', 1.2);
}

/** The open hand of a caster, reaching out of her sleeve. */
export function paintPalm(ctx: Ctx, look: Look) {
  const [, elbow, hand] = WIDE.near;
  placed(ctx, { x: hand[0], y: hand[1], turn: direction(elbow, hand) }, () => {
    const skin = { light: 0.3, dark: 0.15, contour: 1.5, shadeWidth: 0.6 };
    paint(ctx, 'M20-6C22-13 27-17 31-16C34-14 32-10 29-8L26-3Z', look.skin, skin);
    paint(
      ctx,
      'M8-8C16-9 24-9 30-8L41-10C45-10 45-6 42-5L33-3.500L45-2.500C48-2 48 1.500 45 1.500L33 1.500L42 4.500C45 6 44 9 41 8.500L28 7C20 9 12 8 8 7Z',
      look.skin,
      skin,
    );
  });
}

export function paintWideSleeve(ctx: Ctx, look: Look, side: Side) {
  const { cloth, lining, dye } = look.colours;
  if (side === 'near') {
    paint(
      ctx,
      'M-66-138C-72-116-84-92-104-70C-88-60-70-66-56-80C-46-96-38-112-34-130Z',
      mix(lining, cloth, 0.15),
      { dark: 0.4 },
    );
    paint(
      ctx,
      'M-18-206C-34-204-44-192-52-174C-58-160-66-148-76-138C-80-112-92-90-112-70C-96-74-84-76-74-76C-56-92-36-112-24-136C-18-150-12-164-8-178C-6-194-10-204-18-206Z',
      cloth,
      {
        dark: 0.36,
        dye,
        dyeFrom: 0.2,
        pattern() {
          folds(ctx, 'M-30-192C-40-164-54-138-70-112M-18-190C-24-160-40-128-62-98', cloth, 2.2);
          line(ctx, 'M-80-140C-84-114-96-92-116-72', TRIM, 7);
          line(ctx, 'M-71-134C-76-110-88-88-104-72', withAlpha(TRIM, 0.8), 1.4);
        },
      },
    );
    return;
  }
  paint(
    ctx,
    'M14-204C36-206 50-196 64-190C76-186 84-184 90-182C92-158 96-136 112-112C92-110 74-118 62-132C48-144 34-152 18-164Z',
    cloth,
    {
      dark: 0.36,
      dye,
      dyeFrom: 0.9,
      pattern() {
        folds(ctx, 'M34-192C54-180 68-164 78-138M28-178C44-168 58-156 66-142', cloth, 2.2);
        line(ctx, 'M91-184C93-158 98-136 116-112', TRIM, 8);
        line(ctx, 'M82-182C85-158 89-136 104-114', withAlpha(TRIM, 0.8), 1.4);
      },
    },
  );
}

export function paintPauldron(ctx: Ctx, look: Look, side: Side) {
  const metal = look.colours.metal;
  const [x, y, mirror] = side === 'near' ? [-34, -184, 1] : [42, -186, -1];
  placed(ctx, { x, y, stretchX: mirror, stretchY: 1 }, () => {
    paint(ctx, 'M-32 30C-40 8-30-14-4-20C16-20 24-8 22 8C10 6-12 14-32 30Z', metal, { light: 0.5 });
    line(ctx, 'M-31 27C-12 12 8 4 21 6', TRIM, 3.4);
    paint(ctx, 'M-30 12C-34-8-20-24 0-24C16-24 22-14 20-2C6-2-12 2-30 12Z', metal, { light: 0.55 });
    paint(ctx, 'M-24-2C-26-18-14-28 0-28C12-28 18-20 17-10C4-12-10-10-24-2Z', GOLD, { dark: 0.4 });
  });
}
