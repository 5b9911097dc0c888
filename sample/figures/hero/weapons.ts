/**
 * Weapons are painted upright with the gripping hand at (0, 0). `edge` is what leaves light behind in a fast blow,
 * `long` ones may be held with both hands, `butt` how far a shaft goes on below the hand.
 */
import {
  ellipse,
  fill,
  GOLD,
  glowing,
  line,
  paint,
  roundedBox,
  STEEL,
  TRIM,
  VERMILION,
} from '../../art/kit/brush';
import { lighten, mix, withAlpha } from '../../art/kit/colour';
import type { Ctx } from '../rig/types';
import type { Dyed, Weapon, WeaponName } from './types';

/**
 * Partly see-through, so the steel beneath still tints the line when spear, glaive and sword draw
 * it over their blades.
 */
const ENGRAVING = withAlpha('#51667A', 0.65);

/**
 * Three strokes share one vertical path. The dark one is 2.6 wider than the coloured one, which
 * leaves an outline of 1.3 on both sides, and the pale one sits 1.4 to the left as a highlight. y
 * grows downwards, so `top` is negative. Where a weapon gives a `butt`, it equals the `bottom`
 * passed here, so change the two together.
 */
function pole(ctx: Ctx, top: number, bottom: number, colour: string) {
  line(ctx, `M0 ${top}V${bottom}`, '#2A1420', 8.4);
  line(ctx, `M0 ${top}V${bottom}`, colour, 5.8);
  line(ctx, `M-1.400 ${top}V${bottom}`, withAlpha(lighten(colour, 0.6), 0.85), 1.5);
  // The cap runs from 12 above the shaft's end to 2 below it and so hides the blunt end of the
  // strokes.
  paint(ctx, roundedBox(-5, bottom - 12, 10, 14, 3), GOLD, { contour: 1.5 });
}

const RED_PLUME = '#DC4430';

export const WEAPONS: Record<WeaponName, Weapon> = {
  spear: {
    // Painted from the shaft outwards, so later parts hide the joints of earlier ones. The `edge`
    // lies across the blade, 18 wide at height -176, and not along it, so a thrust in the
    // direction of the shaft still sweeps a band.
    paint(ctx: Ctx) {
      pole(ctx, -146, 150, '#7A2E2A');
      paint(
        ctx,
        'M-8-138C-16-124-24-108-22-88C-14-94-10-100-7-108C-6-96-6-88-3-76C3-88 6-98 6-108C10-100 14-94 20-88C22-106 16-124 8-138Z',
        RED_PLUME,
        { dark: 0.45 },
      );
      paint(ctx, 'M-11-146C-7-172-4-196 0-216C4-196 7-172 11-146L5-136H-5Z', STEEL, { light: 0.6 });
      line(ctx, 'M0-206V-146', ENGRAVING, 1.5);
      // The second barb is the first with its x values negated. Move a point in one and the other
      // needs the same change.
      for (const barb of [
        'M-14-150C-18-160-20-166-18-176C-12-170-8-162-6-152Z',
        'M14-150C18-160 20-166 18-176C12-170 8-162 6-152Z',
      ])
        paint(ctx, barb, GOLD, { contour: 1.4 });
      // Comes last to cover the narrow foot of the blade, which ends at -136, exactly where this
      // collar ends (-146 + 10).
      paint(ctx, roundedBox(-8, -146, 16, 10, 3), GOLD);
    },
    long: true,
    butt: 150,
    edge: [
      [-9, -176],
      [9, -176],
    ],
    eager: 4,
  },
  glaive: {
    paint(ctx: Ctx, look: Dyed) {
      pole(ctx, -116, 148, '#4A2430');
      paint(ctx, 'M-3-104C-10-92-18-80-18-66C-10-72-5-78-1-86C0-76 3-70 8-62C12-78 9-92 5-104Z', RED_PLUME, {
        dark: 0.45,
      });
      paint(
        ctx,
        'M-8-116C-14-152-14-196 18-236C20-214 44-186 44-150C44-130 34-118 18-112C24-124 18-134 8-136L8-114Z',
        STEEL,
        { light: 0.6 },
      );
      // Follows the cutting side a little inside the outline, so the glint stays on the steel. The
      // engraving below it keeps to the back of the blade.
      line(ctx, 'M17-226C18-200 35-176 36-148C36-136 32-128 27-122', withAlpha('#FFFFFF', 0.95), 2.2);
      line(ctx, 'M-1-126C-5-160 0-188 10-208', ENGRAVING, 1.6);
      // The collar has to follow the blade and the plume, because it hides the blade's foot at
      // about -115 and the top of the plume.
      paint(ctx, 'M-13-120C-4-128 8-128 15-120L9-102H-8Z', GOLD);
      paint(ctx, ellipse(1, -113, 4.5), look.colours.glow, { contour: 1 });
    },
    long: true,
    butt: 148,
    edge: [
      [18, -234],
      [16, -122],
    ],
  },
  staff: {
    paint(ctx: Ctx, look: Dyed) {
      const { glow, cloth } = look.colours;
      pole(ctx, -116, 150, '#7A4E2E');
      // The ball has radius 14 around (2, -156), so it spans -170 to -142, the same two heights as
      // the staff's `edge`. Move the ball and the edge must move with it.
      glowing(ctx, glow, 16, () =>
        paint(ctx, ellipse(2, -156, 14), mix(glow, cloth, 0.3), { light: 0.75, contour: 1.3 }),
      );
      // Drawn outside the glowing call and after it, so the highlight stays crisp on the upper
      // left of the ball.
      fill(ctx, ellipse(-3, -162, 4, 3), 'rgba(255,255,255,.95)');
      // A crescent that is open at the top, from (-14, -180) round below the ball to (18, -170).
      // It cradles the ball and also covers the top of the pole at -116.
      paint(
        ctx,
        'M-3-108C-34-118-40-158-14-180C-22-160-18-142-4-134C12-128 26-142 18-170C40-152 36-112 6-106Z',
        GOLD,
      );
      line(ctx, 'M-26-124C-32-108-28-98-31-86M27-122C31-108 28-98 30-88', '#D99A3A', 1.8);
      // The beads sit on the lower ends of the two cords above: x is the same, and their tops at
      // -82 - 6 = -88 meet cords that stop at -86 and -88.
      for (const x of [-31, 30]) fill(ctx, ellipse(x, -82, 3.4, 6), '#E8553F');
    },
    butt: 150,
    edge: [
      [2, -170],
      [2, -142],
    ],
  },
  lamp: {
    paint(ctx: Ctx) {
      pole(ctx, -152, 150, '#7A4E2E');
      // The crook is one path stroked dark and then light, so both copies must stay equal. It
      // starts 2 below the pole's top to leave no gap and ends at (44, -158), which is also the
      // `at` of the pendant.
      line(ctx, 'M0-150C4-182 36-186 44-158', '#7A4412', 6.4);
      line(ctx, 'M0-150C4-182 36-186 44-158', '#F0BE58', 3.8);
    },
    // The lantern hangs from the crook and swings.
    pendant: { at: [44, -158], tip: [44, -60], paint: paintLantern },
    butt: 150,
    edge: [
      [0, -170],
      [0, -130],
    ],
  },
  bow: {
    // Paints no string. The `string` points give its two ends and the nock instead, with the ends
    // 4 inside the limb tips: -112 against -116 and 108 against 112.
    paint(ctx: Ctx, look: Dyed) {
      // Two curves that meet at (12, 0), where the grip is later painted over the join. Widths 10
      // and 7 leave an outline of 1.5.
      const arc = 'M-12-116C34-92 38-34 12 0C38 34 34 90-12 112';
      line(ctx, arc, '#2A1420', 10);
      line(ctx, arc, '#B55A32', 7);
      line(ctx, 'M-12-117C30-93 34-36 10-3', '#FFC878', 2);
      paint(ctx, roundedBox(5, -15, 13, 30, 5), look.colours.sash);
      // Mirrors the fittings about the hand: `side` -1 gives the upper limb and 1 the lower. The
      // spaces before the inserted numbers are needed, since a positive value would otherwise run
      // into the one before it.
      for (const side of [-1, 1]) {
        paint(
          ctx,
          `M-20 ${side * 122}C-10 ${side * 122} 0 ${side * 116} 6 ${side * 106}L-6 ${side * 100}Z`,
          GOLD,
        );
        // Halfway along its curve a limb passes near (27, ±62), so the stud lands on the wood.
        paint(ctx, ellipse(24, side * 62, 5), GOLD, { contour: 1.4 });
      }
    },
    string: { top: [-11, -112], nock: [-12, 0], bottom: [-11, 108] },
  },
  sword: {
    paint(ctx: Ctx) {
      // The blade's square foot at -14 shows until the guard is painted over it, so the blade goes
      // first. The `edge` starts at -50 and leaves the part near the hand without a trail.
      paint(ctx, 'M-7-14L-6-128L0-146L6-128L7-14Z', STEEL, { light: 0.65 });
      line(ctx, 'M0-136V-16', ENGRAVING, 1.5);
      paint(ctx, 'M-20-18C-10-24 10-24 20-18C12-8-12-8-20-18Z', GOLD);
      paint(ctx, roundedBox(-4, -11, 8, 27, 3), '#5A2A34');
      paint(ctx, ellipse(0, 19, 5.4), GOLD);
      // Starts at 24, just inside the lower rim of the pommel (19 + 5.4), so the tassel seems to
      // hang from it.
      line(ctx, 'M0 24C-4 36 2 44-3 56', VERMILION, 3);
    },
    edge: [
      [0, -144],
      [0, -50],
    ],
  },
  dagger: {
    paint(ctx: Ctx) {
      paint(ctx, 'M-6-10C-11-40-6-70 10-94C14-66 13-34 6-10Z', STEEL, { light: 0.65 });
      line(ctx, 'M9-86C12-60 10-34 4-14', withAlpha('#FFFFFF', 0.95), 1.8);
      // Spans -15 to -8 and so hides the foot of the blade at -10. The grip then starts at -9 to
      // overlap the guard.
      paint(ctx, roundedBox(-13, -15, 26, 7, 3), GOLD);
      paint(ctx, roundedBox(-4, -9, 8, 20, 3), '#4A2430');
      paint(ctx, ellipse(0, 13, 4.4), GOLD);
    },
    edge: [
      [8, -94],
      [0, -24],
    ],
  },
  hammer: {
    paint(ctx: Ctx, look: Dyed) {
      // The shaft ends at 50, a short way below the hand, and no `butt` is given. Its top at -84
      // disappears under the head, which reaches down to -78.
      pole(ctx, -84, 50, '#5A3428');
      paint(ctx, 'M-46-136H42L50-126V-88L42-78H-46L-54-88V-126Z', look.colours.metal, { light: 0.45 });
      // The bands are 12 wide, with centres at -32 and 28, so they lie evenly about the head's
      // middle at -2. They stand out by 3 above and below it: -139 to -75 against -136 to -78.
      for (const x of [-38, 22]) paint(ctx, roundedBox(x, -139, 12, 64, 3), GOLD);
      paint(ctx, ellipse(-2, -107, 15), GOLD);
      paint(ctx, ellipse(-2, -107, 9), look.colours.glow, { contour: 1.2, light: 0.6 });
    },
    edge: [
      [48, -134],
      [48, -84],
    ],
  },
  fan: {
    paint(ctx: Ctx, look: Dyed) {
      // Handed to `paint` as the sheet's `pattern` and not drawn by itself, because the cloth band
      // and the ribs reach past the sheet: the band starts at x -74, the sheet at -56.
      const ribs = () => {
        fill(ctx, 'M-74-76C-28-116 44-116 90-68L60-50C40-78-18-78-46-54Z', look.colours.cloth);
        for (let rib = 0; rib < 11; rib++) {
          // Angles in radians, fanned out from the hand. They run from -2.23 (up and left) to
          // -2.23 + 10 * 0.178 = -0.45 (right and slightly up); rib 5 at -1.34 ends near (27,
          // -117).
          const angle = -2.23 + rib * 0.178;
          line(
            ctx,
            `M0 0L${Math.cos(angle) * 120} ${Math.sin(angle) * 120}`,
            withAlpha('#6A4428', 0.45),
            1.1,
          );
        }
      };
      paint(ctx, 'M0 4L-56-68C-28-104 44-104 70-62Z', look.colours.lining, { light: 0.5, pattern: ribs });
      line(ctx, 'M-55-67C-28-102 44-102 69-61', TRIM, 2.8);
      // The pivot covers both the point where the ribs meet at (0, 0) and the sheet's lower corner
      // at (0, 4).
      paint(ctx, ellipse(0, 0, 5), GOLD);
      line(ctx, 'M-1 4C-7 18-1 28-9 42', VERMILION, 2.8);
    },
    edge: [
      [60, -78],
      [30, -40],
    ],
  },
  umbrella: {
    paint(ctx: Ctx, look: Dyed) {
      pole(ctx, -120, 50, '#8A5A30');
      // Water takes a fixed red where other factions take their sash. The test reads the look's
      // `faction`, not its colours, so a look with borrowed water colours doesn't pass it by those
      // alone.
      const silk = look.faction === 'water' ? '#D8503A' : look.colours.sash;
      const ribs = () => {
        // The three x values are the inner points of the scalloped hem at -104, so a rib runs from
        // the peak to where two scallops meet. The factor 0.6 bows it: for x 60 the first control
        // point is 4 + 56 * 0.6 = 37.6, while for x 4 the rib stays straight.
        for (const x of [-54, 4, 60])
          line(ctx, `M4-196C${4 + (x - 4) * 0.6}-170 ${x}-140 ${x}-104`, withAlpha('#5A1A20', 0.4), 1.5);
        line(ctx, 'M-100-122C-60-152 70-152 106-122', withAlpha(TRIM, 0.8), 2.5);
      };
      paint(
        ctx,
        'M-112-104C-84-160-30-190 4-196C40-190 92-160 118-104C96-112 76-112 60-104C40-114 22-114 4-104C-16-114-34-114-54-104C-72-112-92-112-112-104Z',
        silk,
        { light: 0.3, pattern: ribs },
      );
      // Sits over the peak at (4, -196), where both sides of the silk and the ribs come together.
      paint(ctx, ellipse(4, -200, 6), GOLD);
    },
    edge: [
      [0, -200],
      [0, -150],
    ],
  },
  shield: {
    covers: true,
    paint(ctx: Ctx, look: Dyed) {
      paint(ctx, 'M0-78C24-70 46-68 54-62C58-10 38 46 0 74C-38 46-58-10-54-62C-46-68-24-70 0-78Z', GOLD, {
        contour: 2.2,
      });
      // A smaller copy of the outline laid on the gold, which leaves the rim: 11 wide at the
      // shoulders (54 against 43), 13 at the top and 15 at the foot.
      paint(
        ctx,
        'M0-65C19-58 36-56 43-52C45-8 30 36 0 59C-30 36-45-8-43-52C-36-56-19-58 0-65Z',
        mix(look.colours.cloth, '#7A2E2A', 0.35),
        { contour: 1.3 },
      );
      paint(
        ctx,
        'M0-46C8-34 24-32 30-20C36-4 22 4 22 14C12 14 8 24 0 36C-8 24-12 14-22 14C-22 4-36-4-30-20C-24-32-8-34 0-46Z',
        GOLD,
        { contour: 1.3 },
      );
      paint(ctx, ellipse(0, -6, 12), look.colours.glow, { contour: 1.3, light: 0.6 });
      fill(ctx, ellipse(-4, -10, 3.5, 2.5), 'rgba(255,255,255,.9)');
    },
    edge: [
      [52, -60],
      [40, 30],
    ],
  },

  /** ---- everyday things as weapons, each of one hero ---- */

  /** The cook's dented wok. */
  wok: {
    covers: true,
    paint(ctx) {
      paint(ctx, 'M-64-14C-84-20-84 8-66 6Z', '#6A3A2A');
      paint(ctx, 'M64-14C84-20 84 8 66 6Z', '#6A3A2A');
      paint(ctx, ellipse(0, 0, 64), '#5A5260', { contour: 2.2, light: 0.45 });
      // Radius 50 on radius 64 leaves a darker rim 14 wide.
      paint(ctx, ellipse(0, 0, 50), '#7A7284', { contour: 1.4, light: 0.5 });
      // The dents are flattened to 0.7 of their width, so size 12 gives a height radius of 8.4.
      for (const [x, y, size] of [
        [-20, -14, 9],
        [18, 16, 12],
        [8, -26, 6],
      ])
        fill(ctx, ellipse(x, y, size, size * 0.7), withAlpha('#3A3244', 0.55));
      line(ctx, 'M-34-20C-26-34-8-42 8-40', withAlpha('#FFFFFF', 0.8), 4);
    },
    edge: [
      [60, -30],
      [50, 30],
    ],
  },
  /** The gatekeeper's door. */
  door: {
    covers: true,
    paint(ctx) {
      paint(ctx, 'M-44-88H44V80H-44Z', VERMILION, { contour: 2.2, dark: 0.45 });
      line(ctx, 'M0-86V78', '#7A1F2A', 2.4);
      // Five rows 33 apart, at -70, -37, -4, 29 and 62, in columns that mirror each other about
      // the seam at x 0.
      for (let row = 0; row < 5; row++)
        for (const x of [-30, -14, 14, 30]) paint(ctx, ellipse(x, -70 + row * 33, 5), GOLD, { contour: 1.2 });
      // Must follow the studs, since the plate overlaps the inner pair of the middle row.
      paint(ctx, ellipse(0, -6, 15), GOLD, { contour: 1.6 });
      // Stroked and not filled, so the middle of the ring stays open. Its top at 8 - 13 = -5 lies
      // near the plate's centre, which makes it look hung there.
      line(ctx, ellipse(0, 8, 13), '#8A5420', 7);
      line(ctx, ellipse(0, 8, 13), GOLD, 4);
    },
    edge: [
      [44, -70],
      [44, 60],
    ],
  },
  bricks: {
    covers: true,
    paint(ctx) {
      // This slab is the mortar. It shows wherever the bricks above leave gaps, so it has to come
      // first.
      paint(ctx, 'M-50-62H50V56H-50Z', '#8A7A78', { contour: 2.2 });
      for (let row = 0; row < 4; row++)
        for (const x of row % 2 ? [-50, -16, 18] : [-34, 0]) {
          // Odd rows hold three bricks in steps of 34, even rows two, which staggers the upright
          // joints. Width 30 leaves joints of 4 and width 32 joints of 2; a row step of 29 with
          // bricks 26 high leaves 3 between rows.
          const width = row % 2 ? 30 : 32;
          paint(
            ctx,
            roundedBox(x + 1, -60 + row * 29, width, 26, 3),
            row === 1 && x === -16 ? '#D98A5A' : '#B9664A',
            { contour: 1.2 },
          );
        }
      // The growth reaches down to -58 and so overlaps the top row of bricks, which starts at -60.
      paint(ctx, 'M-50-66C-34-78-10-70 4-74C20-80 40-72 50-66V-58H-50Z', '#7FB06A', { contour: 1.4 });
    },
    edge: [
      [50, -50],
      [50, 40],
    ],
  },
  anchor: {
    covers: true,
    paint(ctx, look) {
      paint(ctx, ellipse(0, -2, 58, 62), look.colours.cloth, { contour: 2.2 });
      line(ctx, ellipse(0, -2, 50, 54), GOLD, 4);
      // Shank, stock and arms are one path, so the whole dark stroke lies below the whole steel
      // one. Outlined part by part, dark lines would cut across the joints.
      const shape = 'M0-34V34M-18-18H18M-30 6C-28 28-12 36 0 36C12 36 28 28 30 6';
      line(ctx, shape, '#2A3446', 13);
      line(ctx, shape, STEEL, 8);
      line(ctx, ellipse(0, -40, 7), STEEL, 4.5);
    },
    edge: [
      [56, -40],
      [50, 30],
    ],
  },
  /** An oar. */
  oar: {
    paint(ctx) {
      pole(ctx, -120, 148, '#9A6A3E');
      // Covers the end of the pole, which stops at -120 inside the blade.
      paint(ctx, 'M-9-112C-18-140-22-190-16-222C-8-238 10-238 18-222C24-190 18-140 9-112Z', '#D8A860', {
        light: 0.45,
      });
      line(ctx, 'M0-226V-124', withAlpha('#7A4A1E', 0.6), 2.4);
      paint(ctx, 'M-17-196C-6-190 8-190 19-196L18-180C8-174-6-174-18-180Z', '#2F74B4', { contour: 1.3 });
    },
    long: true,
    butt: 148,
    edge: [
      [18, -222],
      [14, -130],
    ],
  },
  axe: {
    paint(ctx) {
      pole(ctx, -176, 140, '#7A4E2E');
      paint(ctx, 'M-4-190C20-200 44-210 62-214C72-180 70-146 54-122C36-134 16-142-4-144Z', STEEL, {
        light: 0.6,
      });
      line(ctx, 'M60-208C68-180 66-150 54-128', withAlpha('#FFFFFF', 0.95), 2.6);
      // The socket hides the pole's top at -176 and the straight back of the blade at x -4. The
      // green tuft that follows starts at its lower edge, -196 + 58 = -138.
      paint(ctx, roundedBox(-12, -196, 22, 58, 4), '#5A5260', { contour: 1.6 });
      paint(ctx, 'M-8-138C-14-126-16-112-10-100C-4-108 4-108 8-100C14-112 12-126 8-138Z', '#6DA04E', {
        contour: 1.3,
      });
    },
    long: true,
    butt: 140,
    edge: [
      [62, -206],
      [54, -128],
    ],
  },
  plough: {
    paint(ctx) {
      pole(ctx, -130, 148, '#8A5A34');
      paint(ctx, 'M-10-134C-8-176 14-212 46-232C50-200 42-160 14-126Z', STEEL, { light: 0.5 });
      paint(ctx, 'M-12-134C-34-146-42-166-40-186C-22-176-10-160-4-142Z', '#9A8A80');
      // Binds the steel and the paler plate to the pole: it spans -142 to -126, where both of them
      // end and the pole's top at -130 would show.
      paint(ctx, roundedBox(-9, -142, 20, 16, 4), GOLD);
    },
    long: true,
    butt: 148,
    edge: [
      [46, -230],
      [14, -134],
    ],
  },
  /** The letter writer's brush. */
  brush: {
    paint(ctx, look) {
      pole(ctx, -120, 150, '#B9825A');
      paint(ctx, 'M-14-122C-22-150-18-176 2-212C20-176 22-150 16-122Z', '#FFFBF2', { light: 0.5 });
      // Shares the point (2, -212) with the white bristles and colours their upper part, so a
      // change to the tip belongs in both paths.
      paint(
        ctx,
        'M-17-156C-12-180-6-196 2-212C12-196 17-180 19-158C8-166-6-164-17-156Z',
        look.colours.cloth,
        { contour: 1.2 },
      );
      paint(ctx, roundedBox(-13, -128, 28, 14, 4), GOLD);
      line(ctx, 'M10-112C22-100 14-88 22-76', VERMILION, 3);
    },
    butt: 150,
    edge: [
      [2, -206],
      [2, -160],
    ],
  },
  /** A branch in blossom. */
  blossom: {
    paint(ctx) {
      pole(ctx, -110, 150, '#6A4A34');
      line(
        ctx,
        'M0-108C-8-140 10-160 2-196M2-150C18-158 26-170 30-184M-2-138C-18-146-24-158-28-172',
        '#3A2420',
        8,
      );
      line(
        ctx,
        'M0-108C-8-140 10-160 2-196M2-150C18-158 26-170 30-184M-2-138C-18-146-24-158-28-172',
        '#8A6242',
        5,
      );
      // The three largest stand just beyond the twig ends at (2, -196), (30, -184) and (-28,
      // -172), and the two small ones cover the middle of the side twigs.
      for (const [x, y, size] of [
        [2, -200, 11],
        [32, -188, 9],
        [-30, -176, 9],
        [18, -160, 7],
        [-14, -148, 7],
      ]) {
        for (let petal = 0; petal < 5; petal++) {
          // About a fifth of a full turn (6.283 / 5). At size 11 the petals have radius 6.8 and
          // centres 7.7 from the middle, so neighbours overlap into one flower.
          const turn = petal * 1.257;
          paint(
            ctx,
            ellipse(x + Math.cos(turn) * size * 0.7, y + Math.sin(turn) * size * 0.7, size * 0.62),
            '#F9B4C0',
            { contour: 1 },
          );
        }
        // Fills the small hole that the petals leave in the middle and therefore comes after them.
        fill(ctx, ellipse(x, y, size * 0.4), '#FFD66B');
      }
    },
    butt: 150,
    edge: [
      [2, -200],
      [2, -150],
    ],
  },
  /** A teapot. */
  teapot: {
    paint(ctx) {
      // The same pole and crook as the lamp's, so the pendant hangs from the same point (44,
      // -158).
      pole(ctx, -152, 150, '#7A4E2E');
      line(ctx, 'M0-150C4-182 36-186 44-158', '#7A4412', 6.4);
      line(ctx, 'M0-150C4-182 36-186 44-158', '#F0BE58', 3.8);
    },
    pendant: { at: [44, -158], tip: [44, -60], paint: paintTeapot },
    butt: 150,
    edge: [
      [0, -170],
      [0, -130],
    ],
  },
};

/**
 * Painted in the weapon's own coordinates, not relative to the pendant's `at`, which is why it all
 * centres on x 44. It must stay a function declaration: `WEAPONS` refers to it further up while
 * the module loads, and a `const` would not be ready then.
 */
function paintTeapot(ctx: Ctx, look: Dyed) {
  line(ctx, 'M44-160V-148M26-118C18-150 70-150 62-118', '#7A4412', 3);
  paint(ctx, 'M66-112C80-112 82-126 94-128C90-112 84-96 68-96Z', look.colours.cloth);
  // The body overlaps the root of the spout, so the spout comes first.
  paint(ctx, 'M16-104C16-124 72-124 72-104C74-80 58-72 44-72C30-72 14-80 16-104Z', look.colours.cloth, {
    light: 0.45,
  });
  paint(ctx, 'M26-118C28-128 60-128 62-118Z', lighten(look.colours.cloth, 0.3));
  paint(ctx, ellipse(44, -128, 5), GOLD, { contour: 1.3 });
  fill(ctx, ellipse(36, -100, 9, 6), withAlpha('#FFFFFF', 0.45));
}

/**
 * Like the teapot it uses the weapon's coordinates and relies on being hoisted. The paper has a
 * fixed colour; the look decides the light around it through `glow`.
 */
function paintLantern(ctx: Ctx, look: Dyed) {
  line(ctx, 'M44-160V-146', '#7A4412', 2);
  glowing(ctx, look.colours.glow, 20, () =>
    paint(ctx, 'M44-148C70-146 72-100 54-92H34C16-100 18-146 44-148Z', '#FFE9A4', {
      light: 0.7,
      contourColour: '#A2561E',
      shade: 0.4,
    }),
  );
  line(
    ctx,
    'M33-143C25-130 25-108 35-94M55-143C63-130 63-108 53-94M44-146V-93',
    withAlpha('#D87C2A', 0.55),
    1.6,
  );
  // The two caps hide the ends of the paper body and of its ribs, at -148 and about -92.
  paint(ctx, roundedBox(31, -150, 26, 8, 3), GOLD);
  paint(ctx, roundedBox(32, -95, 24, 7, 3), GOLD);
  line(ctx, 'M44-87V-74', VERMILION, 3);
  paint(ctx, 'M40-76H48L51-54H37Z', VERMILION, { contour: 1.2 });
}

/**
 * Unlike the weapons it lies along x, with the shaft's tail at (0, 0) and the point at 112. The
 * head starts at 88, before the shaft ends at 92, and the feathers cover the tail, so neither end
 * of the shaft shows.
 */
export function paintArrow(ctx: Ctx) {
  line(ctx, 'M0 0H92', '#4A2430', 4);
  line(ctx, 'M0 0H92', '#C98A50', 2.2);
  paint(ctx, 'M88-6L112 0L88 6L93 0Z', STEEL, { light: 0.6, contour: 1.3 });
  paint(ctx, 'M-4 0L-12-8H8L18 0L8 8H-12Z', '#F4EBD2', { contour: 1.2 });
}
