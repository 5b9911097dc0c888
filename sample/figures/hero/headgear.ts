/** What heroes wear on the head. `front` lies over the hair, `behind` under it; `loose` flutters along its strand. */
import type { Shape } from '../../art/kit/brush';
import { ellipse, fill, folds, GOLD, line, paint, TRIM, VERMILION } from '../../art/kit/brush';
import { withAlpha } from '../../art/kit/colour';
import type { Ctx, Point } from '../rig/types';
import type { Headgear, Look } from './types';

/**
 * Maps each headgear name to the callbacks that draw it, with the shapes written as path strings
 * in the coordinates of the head, where a smaller y is higher up. A caller looks up a name and
 * runs whichever parts the entry has; `none` has no parts at all. The callbacks keep no state
 * between calls: colours that vary with the wearer come from `look`, and the rest are fixed
 * numbers. Inside a callback the order of the calls is the order of the layers, so moving a line
 * changes what covers what.
 */
const hairpin = (ctx: Ctx, shape: Shape) => {
  line(ctx, shape, '#7A4412', 4.2);
  // The same path again, 2 narrower than the dark stroke below it, so that about 1 of the dark
  // shows along either side as an outline. In the other order the light would vanish.
  line(ctx, shape, '#FFE08A', 2.2);
};

function blossom(ctx: Ctx, x: number, y: number, radius: number, colour: string) {
  for (let petal = 0; petal < 5; petal++) {
    // 1.257 is a fifth of a full turn in radians, and -1.2 starts the ring up and to the right.
    // For radius 9 the first petal is centred about 3.3 to the right and 8.4 above the middle. Its
    // own radius of 7.65 is more than half the distance to its neighbour, so the petals overlap.
    const angle = petal * 1.257 - 1.2;
    paint(ctx, ellipse(x + Math.cos(angle) * radius, y + Math.sin(angle) * radius, radius * 0.85), colour, {
      contour: 1.1,
      light: 0.5,
    });
  }
  // Painted last, to cover the place where the five petals meet.
  paint(ctx, ellipse(x, y, radius * 0.55), '#FFD66B', { contour: 0.9 });
}

/**
 * Every part is optional, so the type makes a caller test for a part before using it.
 */
interface HeadgearPaint {
  front?: (ctx: Ctx, look: Look) => void;
  behind?: (ctx: Ctx, look: Look) => void;
  /**
   * The strand belongs to this drawing: in both entries that have one it starts where the piece
   * leaves the head and runs out to its tip. Whoever reshapes the piece has to move these points
   * with it.
   */
  loose?: { strand: Point[]; paint: (ctx: Ctx, look: Look) => void };
  /** The hair under a veil hangs along this line. */
  strand?: Point[];
  topKnot?: boolean;
}

export const HEADGEAR: Record<Headgear, HeadgearPaint> = {
  none: {},
  crown: {
    front(ctx: Ctx, look: Look) {
      // The pin goes down before the crown, which covers its middle, so that only the two ends
      // stick out.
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
      line(ctx, 'M-54-274C-58-262-55-254-57-244', '#D99A3A', 1.5);
      fill(ctx, ellipse(-57, -240, 3, 5), '#E8553F');
      fill(ctx, ellipse(-56, -256, 2.4), '#E8553F');
    },
  },
  helmet: {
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
            // The creases get the same colour as the plume itself, which is why it is held in a
            // constant.
            pattern: () => folds(ctx, 'M-8-322C-36-340-68-344-98-332M-8-314C-36-322-70-318-100-304', plume),
          },
        );
      },
    },
    front(ctx: Ctx, look: Look) {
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
    front(ctx: Ctx, look: Look) {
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
      line(ctx, 'M-32-204C-38-234-39-256-31-276C-14-292 22-292 39-278C47-262 47-242 45-214', TRIM, 2.2);
    },
  },
  hat: {
    front(ctx: Ctx) {
      const straw = () => {
        // Fifteen ribs fan out from the tip at 2, -348. Their feet are 14 apart, from -95 to 101,
        // which matches the width of the hat. The minus of -248 also parts the two numbers in the
        // path: rib -7 gives `M2-348L-95-248`. A positive y there would need a space before it.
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
      paint(ctx: Ctx, look: Look) {
        paint(
          ctx,
          'M-40-264C-72-262-96-244-116-250C-104-234-82-232-62-240C-74-224-90-210-106-208C-76-200-50-222-34-250Z',
          look.colours.sash,
          { dark: 0.45 },
        );
      },
    },
    front(ctx: Ctx, look: Look) {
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
    behind(ctx: Ctx, look: Look) {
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
      // The gold band runs within a unit or two of the edge of the silk over the brow, and so
      // hides that edge. If one path changes, the other must follow.
      line(ctx, 'M-31-289C-10-302 20-302 38-288', GOLD, 3.6);
      paint(ctx, 'M4-302C6-312 8-316 11-320C14-316 16-312 18-302L11-292Z', GOLD);
      paint(ctx, ellipse(11, -303, 3.6), VERMILION, { contour: 1 });
    },
  },
  ears: {
    front(ctx: Ctx, look: Look) {
      for (const ear of [
        'M-34-288C-52-312-54-340-42-358C-26-346-12-330-6-310Z',
        'M22-310C26-332 38-350 54-358C60-338 56-310 46-290Z',
      ])
        paint(ctx, ear, look.hairColour, { light: 0.3 });
      // A second loop, after both ears are done, lays the pink over the hair colour.
      for (const inside of [
        'M-34-300C-42-318-44-334-40-346C-30-338-20-326-16-312Z',
        'M30-310C34-326 42-338 50-346C52-330 48-312 42-300Z',
      ])
        fill(ctx, inside, '#F7B7A0');
    },
  },
};
