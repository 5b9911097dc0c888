/** Headgear that anybody may wear. */
import { ellipse, fill, folds, GOLD, line, paint, placed, TRIM, VERMILION } from '../../../art/kit/brush';
import { withAlpha } from '../../../art/kit/colour';
import type { Ctx } from '../../rig/types';
import type { Wearer } from '../types';
import { blossom, brim, cap, type HeadgearPaint, hairpin } from './pieces';

/**
 * Draws the headgear that is not tied to one collection, each entry pairing callbacks with plain
 * data such as strands and the `covers`, `hides` and `topKnot` marks. The wearer's colours,
 * faction and hair colour come in through `look`, and nothing is remembered between two calls.
 * What belongs under the hair sits in `behind`, the rest in `front` or `loose`, and within each
 * callback later calls lie over earlier ones. The closing `satisfies` checks each entry but keeps
 * its exact shape, and `flags` relies on this when it borrows the helmet.
 */
export const COMMON = {
  none: {},
  crown: {
    front(ctx: Ctx, look: Wearer) {
      hairpin(ctx, 'M-50-314L46-330');
      paint(
        ctx,
        'M-24-304L-30-330C-22-328-18-330-16-336C-10-334-8-342-3-350C2-342 6-338 12-340C14-334 18-332 24-336L20-306C6-311-10-311-24-304Z',
        GOLD,
      );
      paint(ctx, ellipse(-2, -322, 5.5, 7), look.faction === 'fire' ? look.colours.glow : VERMILION, {
        contour: 1.3,
      });
    },
  },
  pin: {
    topKnot: true,
    front(ctx: Ctx) {
      hairpin(ctx, 'M-58-312L20-334');
      paint(ctx, ellipse(21, -334, 4), '#E8553F', { contour: 1.2 });
      blossom(ctx, -34, -297, 9, '#F9B4A8');
      blossom(ctx, -50, -280, 6, '#F9B4A8');
      // The cord ends at -57, -244, where the long bead at -240 hides its end, and the small bead
      // sits on it about halfway down. The three share these numbers and have to move together.
      line(ctx, 'M-54-274C-58-262-55-254-57-244', '#D99A3A', 1.5);
      fill(ctx, ellipse(-57, -240, 3, 5), '#E8553F');
      fill(ctx, ellipse(-56, -256, 2.4), '#E8553F');
    },
  },
  helmet: {
    covers: true,
    loose: {
      strand: [
        [-4, -322],
        [-52, -334],
        [-108, -318],
      ],
      paint(ctx: Ctx) {
        const plume = '#D8402C';
        paint(
          ctx,
          'M0-326C-24-366-74-366-110-334C-94-336-84-332-76-326C-92-322-104-312-112-298C-78-308-44-308-8-308Z',
          plume,
          {
            dark: 0.45,
            pattern: () => folds(ctx, 'M-8-322C-36-340-68-344-98-332M-8-314C-36-322-70-318-100-304', plume),
          },
        );
      },
    },
    front(ctx: Ctx, look: Wearer) {
      paint(
        ctx,
        'M-47-236C-57-290-38-326 4-326C46-326 58-292 52-246C48-262 47-274 41-283C24-291-14-291-31-281C-36-268-34-250-36-226Z',
        look.colours.metal,
        { light: 0.45 },
      );
      paint(ctx, 'M-43-270C-30-291 30-295 50-274L48-261C28-279-22-277-39-257Z', GOLD);
      paint(ctx, 'M0-296C4-312 6-316 11-320C16-316 18-312 22-296L11-276Z', GOLD);
      paint(ctx, ellipse(11, -296, 4.5), look.colours.cloth, { contour: 1.2 });
      paint(ctx, ellipse(4, -330, 6), GOLD);
    },
  },
  hood: {
    hides: true,
    front(ctx: Ctx, look: Wearer) {
      const cloth = look.colours.belt;
      paint(
        ctx,
        'M-54-206C-70-262-58-322-6-330C14-336 36-326 46-306C60-286 58-262 55-240C53-226 49-216 45-210C48-238 47-262 39-279C22-293-14-293-31-277C-39-256-37-230-31-200Z',
        cloth,
        {
          light: 0.25,
          pattern: () => folds(ctx, 'M-6-326C-34-312-46-276-44-230M14-326C-6-312-28-296-36-274', cloth, 2.4),
        },
      );
      // The opening for the face is part of the hood's outline, not a hole cut into it. This trim
      // retraces that inner edge to within a few units, so a new opening needs a new trim as well.
      line(ctx, 'M-32-204C-38-234-39-256-31-276C-14-292 22-292 39-278C47-262 47-242 45-214', TRIM, 2.2);
    },
  },
  hat: {
    covers: true,
    front(ctx: Ctx) {
      const straw = () => {
        for (let rib = -7; rib < 8; rib++)
          line(ctx, `M2-348L${rib * 14 + 3}-248`, withAlpha('#7A4A1E', 0.4), 1.1);
        line(
          ctx,
          'M-24-318C-10-312 14-312 30-318M-46-296C-16-286 24-286 54-294M-70-276C-24-264 34-264 78-275',
          withAlpha('#7A4A1E', 0.35),
          1.2,
        );
      };
      paint(
        ctx,
        'M-92-262C-54-286-26-322 2-346C32-322 60-284 100-266C64-254 32-252 4-252C-28-252-60-252-92-262Z',
        '#E0BA74',
        { pattern: straw },
      );
      line(ctx, 'M-44-258C-42-236-34-214-8-200M48-258C46-236 40-216 24-200', '#C6402F', 1.8);
    },
  },
  band: {
    loose: {
      strand: [
        [-42, -256],
        [-76, -240],
        [-112, -226],
      ],
      paint(ctx: Ctx, look: Wearer) {
        paint(
          ctx,
          'M-40-264C-72-262-96-244-116-250C-104-234-82-232-62-240C-74-224-90-210-106-208C-76-200-50-222-34-250Z',
          look.colours.sash,
          { dark: 0.45 },
        );
      },
    },
    front(ctx: Ctx, look: Wearer) {
      paint(ctx, 'M-47-262C-30-278 24-286 50-270L49-259C24-274-26-267-46-249Z', look.colours.sash);
      paint(ctx, 'M2-282C8-288 18-288 24-282L20-262H8Z', GOLD);
      paint(ctx, ellipse(13, -273, 4), look.colours.glow, { contour: 1 });
    },
  },
  horns: {
    front(ctx: Ctx) {
      for (const horn of [
        'M-26-298C-46-308-56-330-46-356C-38-334-24-318-6-310Z',
        'M28-308C40-318 48-334 44-358C60-338 60-312 44-296Z',
      ])
        paint(ctx, horn, '#F1E2C0', { dark: 0.5 });
      // Four separate strokes in a single path, two rings to each horn. They share one colour and
      // width, and come after the horns so as to lie on top of them.
      line(
        ctx,
        'M-40-306C-34-310-30-314-28-318M-48-320C-42-322-38-326-36-330M40-302C42-308 42-314 42-318M50-312C50-320 50-324 48-330',
        withAlpha('#8A5A3A', 0.6),
        1.6,
      );
    },
  },
  veil: {
    strand: [
      [-24, -280],
      [-50, -232],
      [-70, -186],
      [-116, -146],
    ],
    behind(ctx: Ctx, look: Wearer) {
      const silk = look.colours.lining;
      paint(
        ctx,
        'M-4-324C-56-322-72-282-72-240C-72-200-92-166-122-144C-84-142-52-170-44-212C-42-250-40-276-29-291C-10-302 20-302 37-289C48-301 32-326-4-324Z',
        silk,
        {
          light: 0.5,
          dark: 0.12,
          pattern: () =>
            folds(
              ctx,
              'M-40-300C-60-272-56-226-66-198C-74-176-90-158-106-150M-48-262C-46-226-54-186-84-158',
              silk,
            ),
        },
      );
    },
    front(ctx: Ctx) {
      line(ctx, 'M-31-289C-10-302 20-302 38-288', GOLD, 3.6);
      paint(ctx, 'M4-302C6-312 8-316 11-320C14-316 16-312 18-302L11-292Z', GOLD);
      paint(ctx, ellipse(11, -303, 3.6), VERMILION, { contour: 1 });
    },
  },
  ears: {
    front(ctx: Ctx, look: Wearer) {
      for (const ear of [
        'M-34-288C-52-312-54-340-42-358C-26-346-12-330-6-310Z',
        'M22-310C26-332 38-350 54-358C60-338 56-310 46-290Z',
      ])
        paint(ctx, ear, look.hairColour, { light: 0.3 });
      for (const inside of [
        'M-34-300C-42-318-44-334-40-346C-30-338-20-326-16-312Z',
        'M30-310C34-326 42-338 50-346C52-330 48-312 42-300Z',
      ])
        fill(ctx, inside, '#F7B7A0');
    },
  },
  /** A bandit's: the eye below is perfectly well. */
  patch: {
    covers: true,
    // `ctx` and `look` need no types of their own here, as the `satisfies` at the end supplies
    // them.
    front(ctx, look) {
      paint(
        ctx,
        'M-50-262C-56-300-24-322 6-320C42-320 60-294 54-262C30-280-20-282-50-262Z',
        look.colours.sash,
      );
      folds(ctx, 'M-34-300C-10-288 20-288 40-298', look.colours.sash);
      paint(ctx, 'M-50-276C-70-280-84-268-98-272C-88-258-72-254-56-260Z', look.colours.sash, {
        contour: 1.4,
      });
      // The strap must come after the cloth and before the patch. It slopes from -268 down to
      // -232, so at x 28 it passes at about -239, right behind the patch, which covers that
      // stretch and leaves the two ends showing.
      line(ctx, 'M-44-268L46-232', '#2A1420', 3.4);
      paint(ctx, 'M16-252C26-256 38-252 40-242C40-232 30-226 22-230C16-236 14-244 16-252Z', '#3A2434', {
        contour: 1.4,
      });
    },
  },
  /** An actor's: it never leaves the face. */
  mask: {
    front(ctx, look) {
      const mask =
        'M-33-266C-36-246-33-231-22-221C-12-212 0-205 10-204.500C19-205 31-216 37-230C41-241 41-252 41-264C36-288-26-288-33-266Z';
      paint(ctx, mask, '#FFF6EA', { light: 0.4 });
      fill(
        ctx,
        'M-30-262C-20-276 0-270 6-254C-6-256-16-250-20-238C-30-242-32-252-30-262Z',
        look.colours.cloth,
      );
      fill(
        ctx,
        'M38-262C30-276 16-270 12-254C22-256 30-250 32-238C38-242 40-252 38-262Z',
        look.colours.cloth,
      );
      // The second eye is drawn at 0.85 of the width, since the face is turned a little. For x 26
      // the slit runs from 17.5 to about 36.2, against -17 to 5 for the first. Only the corners
      // scale with `size`: the control points stay at fixed distances from x, and the heights are
      // the same for both.
      for (const [x, size] of [
        [-7, 1],
        [26, 0.85],
      ]) {
        fill(
          ctx,
          `M${x - 10 * size}-241C${x - 4}-248 ${x + 6}-248 ${x + 12 * size}-244C${x + 6}-236 ${x - 4}-235 ${x - 10 * size}-241Z`,
          '#2A1420',
        );
        // The glow lies on the dark slit, so it has to follow it. Its radius shrinks with the eye,
        // from 3 to 2.55.
        fill(ctx, ellipse(x + 1, -242, 3 * size), look.colours.glow);
      }
      fill(ctx, 'M4-216C8-213 18-213 22-217C19-210 8-209 4-216Z', '#B8242E');
      fill(ctx, 'M9-276C13-270 13-264 9-258C5-264 5-270 9-276Z', GOLD);
    },
  },
  /** A judge's hat, whose wings tremble when he reads. */
  official: {
    covers: true,
    front(ctx) {
      // The wings go first, so that the cap covers their inner ends and they seem to grow out from
      // behind it.
      for (const wing of [
        'M-40-290C-70-304-104-300-116-288C-104-276-70-276-42-280Z',
        'M46-290C74-304 106-300 118-288C106-276 74-276 48-280Z',
      ])
        paint(ctx, wing, '#3A3048', { light: 0.3 });
      paint(
        ctx,
        'M-48-258C-54-292-40-306-22-308C-20-330 30-332 34-308C50-304 60-288 54-258C30-276-22-278-48-258Z',
        '#3A3048',
        { light: 0.35 },
      );
      line(ctx, 'M-46-264C-20-282 30-282 52-264', TRIM, 3);
      paint(ctx, ellipse(8, -290, 8), '#7FD0C0', { contour: 1.4 });
    },
  },
  captain: {
    covers: true,
    front(ctx) {
      paint(
        ctx,
        'M-74-262C-60-296-34-316 4-318C44-318 70-296 84-260C60-268 44-272 40-284C20-296-12-296-30-282C-38-272-54-268-74-262Z',
        '#3E4A6A',
        { light: 0.3 },
      );
      line(ctx, 'M-72-263C-52-270-38-274-30-284C-12-298 20-298 40-286C46-274 60-270 82-262', TRIM, 3.4);
      paint(ctx, 'M-4-296L4-314L12-296L8-290H0Z', GOLD, { contour: 1.3 });
    },
  },
  /** A general of the stage wears his army on his back. */
  flags: {
    covers: true,
    behind(ctx, look) {
      // Each pair is the turn of a pole in degrees and its length. The two outer poles lean
      // furthest and are the shorter ones.
      for (const [turn, long] of [
        [-52, 132],
        [-22, 150],
        [16, 150],
        [44, 132],
      ])
        placed(ctx, { y: -214, turn }, () => {
          // Inside `placed` the foot of the pole is the origin, so it is drawn straight up, and
          // the turn does the leaning.
          line(ctx, `M0 0V${-long}`, '#7A4412', 5);
          // A pennant hangs from the top of its pole, 52 deep, with its point halfway down. The
          // point flies outwards, to the left for a negative turn and to the right otherwise. The
          // first pole, with turn -52 and length 132, gives `M2 -132L-62 -106L2 -80Z`.
          paint(ctx, `M2 ${-long}L${turn < 0 ? -62 : 62} ${-long + 26}L2 ${-long + 52}Z`, look.colours.sash);
        });
    },
    front(ctx, look) {
      // Naming `COMMON` inside its own definition works because this runs only when the hat is
      // drawn, long after the object is complete. Only the helmet's front is borrowed: its plume
      // sits in `loose`, which this entry lacks, so no plume appears among the flags.
      COMMON.helmet.front(ctx, look);
    },
  },
  merchant: {
    covers: true,
    front(ctx, look) {
      paint(
        ctx,
        'M-46-258C-50-296-28-318 6-318C40-318 60-296 54-258C30-274-22-276-46-258Z',
        look.colours.belt,
        { light: 0.3 },
      );
      line(ctx, 'M-44-264C-20-280 30-280 52-264', GOLD, 4);
      paint(ctx, ellipse(5, -322, 7), VERMILION, { contour: 1.4 });
    },
  },
  /** A cloth round the hair, knotted at the nape. */
  kerchief: {
    covers: true,
    behind: (ctx, { colours }) =>
      paint(
        ctx,
        'M-40-252C-60-250-76-236-88-216C-76-218-70-216-64-208C-58-224-48-232-34-236Z',
        colours.cloth,
      ),
    front(ctx, { colours }) {
      // The dots are handed over as a callback, not drawn afterwards. They are slightly
      // see-through, so a little of the cloth's colour tints them.
      cap(ctx, colours.cloth, () => {
        for (const [x, y] of [
          [-32, -284],
          [-12, -304],
          [12, -296],
          [34, -304],
          [42, -280],
          [-10, -282],
        ])
          fill(ctx, ellipse(x, y, 3.6), withAlpha('#FFFBEA', 0.85));
      });
      // Comes after the cap, so the creases run across the dots as well.
      folds(ctx, 'M-44-262C-30-284-10-296 8-300M-46-266C-40-284-32-298-18-310', colours.cloth);
    },
  },
  /** Rolled round the brow against sweat. */
  towel: {
    front(ctx) {
      brim(ctx, '#FFF6E6', 14);
      folds(ctx, 'M-36-274L-28-262M-18-280L-12-267M2-282L6-269M22-281L24-268M40-275L40-262', '#FFF6E6', 1.8);
      paint(
        ctx,
        'M-44-262C-58-276-70-274-74-264C-66-262-58-256-50-254C-62-248-68-240-66-230C-54-234-46-244-40-254Z',
        '#FFF6E6',
      );
    },
  },
  /** A man of letters wears it soft and black. */
  scholar: {
    covers: true,
    behind: (ctx) => {
      paint(ctx, 'M-40-262C-64-262-78-240-82-206C-72-210-66-208-60-202C-56-226-46-240-32-246Z', '#3A3450');
    },
    front(ctx) {
      // Built from the top down: the soft crown first, then the cap over its lower edge, then the
      // darker brim, and the jade last. Any other order would bury one of them.
      paint(ctx, 'M-30-300C-42-334-10-352 8-340C30-350 46-326 38-300Z', '#453E5C', { light: 0.35 });
      cap(ctx, '#453E5C');
      brim(ctx, '#2E2840', 7);
      paint(ctx, ellipse(11, -277, 5, 6), '#8FD8B8', { contour: 1.3 });
    },
  },
} satisfies Record<string, HeadgearPaint>;
