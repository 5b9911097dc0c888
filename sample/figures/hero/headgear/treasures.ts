/** Headgear of the two highest qualities: nobody else has anything like it. */
import {
  ellipse,
  fill,
  folds,
  GOLD,
  line,
  paint,
  placed,
  roundedBox,
  TRIM,
  VERMILION,
} from '../../../art/kit/brush';
import { lighten, withAlpha } from '../../../art/kit/colour';
import type { Ctx } from '../../rig/types';
import { COMMON } from './common';
import {
  bell,
  blossom,
  brim,
  cap,
  flame,
  gem,
  type HeadgearPaint,
  hairpin,
  leaf,
  paperLamp,
  squat,
  star,
} from './pieces';

/** A golden band that rises to a point over the brow. */
const diadem = (ctx: Ctx, colour = GOLD) =>
  paint(
    ctx,
    'M-47-262C-26-281-4-284 5-294L11-310L17-294C26-285 38-280 52-264L51-257C34-273-24-275-46-254Z',
    colour,
    {
      light: 0.5,
    },
  );

/** Five quills of a wing, from the temple up and back. */
const wing = (ctx: Ctx, x: number, y: number, size: number, colour: string) =>
  placed(ctx, { x, y, stretchX: size, stretchY: Math.abs(size) }, () => {
    // The quills fan out from one origin, 18 degrees apart, and the golden disc is painted last to
    // cover their stalks. A negative size mirrors the wing, since `stretchX` takes the sign and
    // `stretchY` does not: at -0.9 the quills lean to the right and still point up.
    for (const [turn, long] of [
      [-100, 44],
      [-82, 60],
      [-64, 72],
      [-46, 74],
      [-28, 62],
    ])
      leaf(ctx, 0, 0, turn, long, colour, 0.15);
    paint(ctx, ellipse(0, 0, 9), GOLD, { light: 0.5 });
  });

/** Six arms, each with two twigs. */
const snowflake = (ctx: Ctx, x: number, y: number, size: number) => {
  // The colour is the outer loop on purpose. The six blue arms are finished before the first white
  // one, so no blue edge cuts across white at the centre. Dividing the width by the size undoes
  // the scaling: at 1.25 a width of 6 is set as 4.8 and appears as 6 again. The size must
  // therefore not be 0.
  for (const [colour, width] of [
    ['#2F74B4', 6],
    ['#F4FCFF', 3],
  ] as const)
    for (let arm = 0; arm < 6; arm++)
      placed(ctx, { x, y, turn: arm * 60, stretchX: size }, () =>
        line(ctx, 'M0 0V-22M0-12L-6-18M0-12L6-18', colour, width / size),
      );
};

/**
 * Grouped by element, with the same stacking rule in each painter: later calls lie on top. Some
 * entries borrow from COMMON in two ways. `lotus` reads the veil's strand and painter while this
 * object is being built, so COMMON must be ready by the time this module runs, and an import cycle
 * between the two would break it. `comet` looks up the helmet when it paints. `twig` and `crown`
 * stand below the object; as function declarations they are hoisted and can be called from here.
 */
export const TREASURES = {
  /* ---- gold ---- */

  /** Black as the night that he would rather not walk through; so he brought a moon. */
  night: {
    hides: true,
    front(ctx) {
      const cloth = '#3A2C5E';
      // One outline that goes over two points, near x -44 and 44, and comes back round the face,
      // so the face stays open without a second path.
      paint(
        ctx,
        'M-54-204C-76-262-66-312-44-360C-34-340-22-332-4-332C16-334 30-338 44-356C62-318 62-276 56-240C54-226 50-216 46-210C49-238 47-262 39-277C22-290-14-290-31-275C-39-256-37-230-32-198Z',
        cloth,
        {
          light: 0.25,
          pattern: () => folds(ctx, 'M-8-326C-34-312-50-276-46-230M16-326C-6-312-28-296-38-272', cloth, 2.4),
        },
      );
      paint(ctx, 'M-33-232C-12-220 18-220 42-234C44-212 30-192 10-190C-12-192-32-210-33-232Z', cloth, {
        pattern: () => folds(ctx, 'M-28-222C-10-208 22-208 38-222', cloth, 2.2),
      });
      // This retraces the hood's inner edge and comes after the lower cloth, so that the gold runs
      // over both ends of it. If the opening changes, this path has to change too.
      line(ctx, 'M-33-202C-40-234-39-256-31-275C-14-290 22-290 39-277C47-262 49-238 46-212', GOLD, 3.4);
      paint(ctx, 'M16-318C2-322-8-308-2-296C4-286 18-286 24-294C12-294 4-304 16-318Z', '#FFE68A', {
        light: 0.6,
      });
    },
  },
  /** It fell on his head, whatever he says. */
  comet: {
    covers: true,
    loose: {
      strand: [
        [-4, -330],
        [-52, -348],
        [-108, -336],
      ],
      // The tail is drawn at rest, and the strand's three points run down the middle of it, from
      // the star out to the left. Shape and strand belong together: if just one is moved, the tail
      // bends along a line that it does not lie on.
      paint(ctx) {
        const tail = '#8FD4F2';
        paint(
          ctx,
          'M4-346C-30-384-80-380-124-350C-100-354-84-352-74-346C-94-340-112-328-122-312C-84-322-40-316 0-322Z',
          tail,
          {
            light: 0.6,
            pattern: () => folds(ctx, 'M-4-336C-36-356-72-360-108-346M-6-328C-40-336-76-332-108-318', tail),
          },
        );
      },
    },
    front(ctx, wearer) {
      // The helmet is repainted in another metal through a copy of the wearer and a copy of its
      // colours. Setting the colour on the wearer itself would leave it changed for whatever is
      // painted next.
      COMMON.helmet.front(ctx, { ...wearer, colours: { ...wearer.colours, metal: '#4A5A9C' } });
      star(ctx, 8, -334, 27, '#FFE27A');
      fill(ctx, ellipse(4, -338, 6), 'rgba(255,255,255,.9)');
    },
  },
  /** She wears the city that she is. */
  rampart: {
    front(ctx) {
      // Pressed to 0.82, which brings the ridge of the roof from y -360 down to about -342.
      squat(ctx, 0.82, () => {
        const wall = '#F0CE7E';
        paint(
          ctx,
          'M-46-264L-52-318H-38V-308H-26V-320H-12V-310H20V-322H34V-310H44V-320H58L53-264C30-281-24-282-46-264Z',
          wall,
          {
            light: 0.4,
            pattern() {
              // Four courses, 11 apart, at y -302, -291, -280 and -269.
              for (let row = 0; row < 4; row++)
                line(ctx, `M-60 ${-302 + row * 11}H64`, withAlpha('#8A5414', 0.55), 1.6);
              // A joint hangs from the course that the remainder by 4 selects. Brick 5 stands at x
              // -17 in the second course and runs from y -291 to -280, exactly to the next line.
              // Joints in one course are 28 apart and shift by 7 from course to course, so they do
              // not line up.
              for (let brick = 0; brick < 16; brick++)
                line(
                  ctx,
                  `M${-52 + brick * 7} ${-302 + (brick % 4) * 11}v11`,
                  withAlpha('#8A5414', 0.55),
                  1.6,
                );
            },
          },
        );
        // The gatehouse goes over the battlements in the middle. Its gate ends at y -304, level
        // with the foot of the house, and the roof hides the upper edge.
        paint(ctx, roundedBox(-14, -338, 38, 34, 2), '#E8503A');
        paint(ctx, 'M-32-334C-20-340-12-348-8-360H18C22-348 30-340 42-334C26-330-16-330-32-334Z', '#3E7A74', {
          light: 0.4,
        });
        line(ctx, 'M-8-360H18', GOLD, 5);
        paint(ctx, 'M-3-304V-318C-3-330 13-330 13-318V-304Z', '#5A1E2C', { contour: 1.3 });
      });
    },
  },
  /** The evening star and its moon. */
  evening: {
    behind(ctx) {
      paint(
        ctx,
        'M40-352C86-318 84-232 24-208C54-240 58-306 8-334C-30-352-64-330-74-296C-78-346-16-390 40-352Z',
        '#FFE08A',
        { light: 0.6 },
      );
    },
    front(ctx) {
      diadem(ctx, '#E9ECF4');
      // Four points make eight corners, 45 degrees apart, at 15 and 6.3 from the centre by turns.
      // The star is centred 10 below the peak of the diadem and covers it.
      star(ctx, 11, -300, 15, '#FFF6C0', 4);
    },
  },
  /** Swallows are slower. */
  swallow: {
    // The negative size mirrors the far wing to the right. It is a little smaller than the near
    // one and lies under the hair, which puts the head between the two.
    behind: (ctx) => wing(ctx, 44, -290, -0.9, '#FFF6DC'),
    loose: {
      strand: [
        [-42, -256],
        [-80, -236],
        [-122, -222],
      ],
      // The scarf is drawn along the strand, from the neck out to its two ends; keep outline and
      // strand in step.
      paint(ctx) {
        paint(
          ctx,
          'M-38-266C-72-262-96-240-130-246C-112-230-92-228-66-236C-78-218-96-204-116-202C-80-192-50-216-32-248Z',
          VERMILION,
          { dark: 0.45 },
        );
      },
    },
    front(ctx) {
      wing(ctx, -40, -274, 1.1, '#FFF6DC');
      diadem(ctx);
      star(ctx, 11, -290, 12, '#7FE0F0');
    },
  },
  /** The lamp that all others are lit from. */
  lotus: {
    strand: COMMON.veil.strand,
    behind: COMMON.veil.behind,
    front(ctx) {
      line(ctx, 'M-33-284C-12-298 22-298 40-283', GOLD, 5);
      // Petals from the outside in, so the steeper pair overlaps the flatter one. They share a
      // stalk point with small differences in length.
      for (const [turn, long] of [
        [-68, 40],
        [68, 38],
        [-42, 46],
        [42, 44],
      ])
        leaf(ctx, 9, -296, turn, long, '#FFC2CE', 0.34);
      flame(ctx, 8, -306, 1.05);
      // Two short petals after the flame: they stand in front of its foot, so it burns inside the
      // flower instead of before it. The gem then covers their stalks.
      for (const turn of [-18, 18]) leaf(ctx, 9, -292, turn, 32, '#FFE6EA', 0.4);
      gem(ctx, 10, -288, 5);
    },
  },

  /* ---- wood ---- */

  /** One twig is a farewell; a whole crown of them is a trade. */
  willow: {
    behind(ctx) {
      // Some twigs hang behind the hair and others, in `front`, before it, so the hair falls
      // between them.
      for (const [x, long] of [
        [-52, 120],
        [-62, 92],
        [52, 104],
      ])
        twig(ctx, x, -288, long);
    },
    front(ctx) {
      line(ctx, 'M-47-268C-24-290 30-290 52-268', '#6A4A24', 7);
      // Nine places from x -44 to 44. The cosine raises the wreath most near x 3: y is about -284
      // at x 0 and -273 at x -44. The turn grows with x, so the leaves lean outwards on both
      // sides: the pair at -44 is turned by -63.6 and -9.6, the one at 0 by -24 and 30.
      for (let at = -44; at <= 48; at += 11) {
        const y = -272 - Math.cos((at - 3) / 32) * 12;
        leaf(ctx, at, y, at * 0.9 - 24, 27, '#8CC83E', 0.24);
        leaf(ctx, at, y, at * 0.9 + 30, 22, '#C6E66A', 0.24);
      }
      for (const [x, long] of [
        [-44, 92],
        [-36, 62],
        [49, 70],
      ])
        twig(ctx, x, -272, long);
    },
  },
  /** Children of three villages have climbed it. */
  banyan: {
    covers: true,
    behind(ctx) {
      // Large dark crowns under the hair give depth to the smaller, brighter ones in `front`.
      for (const [x, y, radius] of [
        [-62, -300, 30],
        [66, -300, 27],
        [-42, -332, 34],
        [44, -334, 32],
      ])
        crown(ctx, x, y, radius, '#3E8A42');
    },
    front(ctx) {
      paint(
        ctx,
        'M-49-254C-48-280-40-292-44-318L-28-300C-20-312-14-324-16-342L2-310L16-342C18-322 24-310 34-300L50-320C46-294 56-280 54-254C40-274-28-276-49-254Z',
        '#8A5E3A',
        {
          pattern: () =>
            folds(
              ctx,
              'M-40-290C-30-280-26-272-26-264M-12-326C-8-300-6-284-8-270M12-326C10-300 14-284 16-270M44-300C38-284 38-274 38-266',
              '#8A5E3A',
              2.6,
            ),
        },
      );
      // The foliage comes after the trunk because it hides the bare ends of the branches. The two
      // smallest crowns follow the big one in the middle and break up its outline.
      for (const [x, y, radius] of [
        [-40, -314, 21],
        [46, -316, 20],
        [2, -342, 30],
        [-22, -330, 19],
        [28, -332, 18],
      ])
        crown(ctx, x, y, radius, '#5CAE4A');
      paperLamp(ctx, -56, -286, 0.8);
    },
  },
  /** The huntress's cap of leaves and pheasant feathers. */
  hunter: {
    covers: true,
    behind(ctx) {
      for (const [turn, colour] of [
        [-62, '#E8703A'],
        [-44, '#F2B441'],
      ] as const)
        placed(ctx, { x: -22, y: -308, turn }, () => {
          paint(ctx, 'M0 0C-12-30-8-70 8-96C16-66 14-26 0 0Z', colour);
          for (const y of [-24, -42, -60]) line(ctx, `M-8 ${y}L13 ${y - 6}`, '#4E2A1C', 3.6);
        });
    },
    front(ctx) {
      paint(
        ctx,
        'M-70-250C-50-276-46-318 2-330C44-326 54-296 90-272C60-276 46-282 34-282C10-290-16-286-32-274C-44-268-56-256-70-250Z',
        '#2F8A5E',
        {
          light: 0.35,
          pattern: () =>
            line(
              ctx,
              'M2-330C-10-306-36-280-62-256M2-330C6-310 4-296 2-284M2-330C30-310 56-288 80-274',
              '#9CD86A',
              2.4,
            ),
        },
      );
      // The trim follows the lower edge of the cap a few units inside it and needs the same change
      // when that edge moves.
      line(ctx, 'M-68-252C-54-260-44-270-32-277C-16-290 10-293 34-285C48-284 60-279 86-273', TRIM, 3.6);
      blossom(ctx, -30, -296, 7, '#C8A0F0');
    },
  },
  /** Spring comes a month early wherever she sits down. */
  peonies: {
    front(ctx) {
      for (const [x, y, turn] of [
        [-52, -280, -80],
        [-30, -316, -20],
        [34, -320, 24],
        [54, -284, 70],
      ])
        leaf(ctx, x, y, turn, 32, '#5CAE5A', 0.36);
      // The smaller white blossoms come last so that they lie on the large ones. The leaves above
      // are already painted and just their tips look out.
      for (const [x, y, size, colour] of [
        [-42, -282, 1, '#FF8FB0'],
        [48, -288, 0.86, '#FFB45A'],
        [4, -312, 1.3, '#F25A8A'],
        [-22, -300, 0.7, '#FFF0F4'],
        [30, -304, 0.7, '#FFF0F4'],
      ] as const) {
        // A peony is two blossoms on one centre. At size 1.3 the outer has seven petals set 15.6
        // from the centre and the inner five lighter ones at 7.8. The second call covers the
        // yellow heart of the first and paints its own, so the order matters.
        blossom(ctx, x, y, 12 * size, colour, 7);
        blossom(ctx, x, y, 6 * size, lighten(colour, 0.4), 5);
      }
      // One wing, drawn twice with x mirrored about the hinge at (-54, -316).
      for (const side of [-1, 1])
        placed(ctx, { x: -54, y: -316, turn: -16, stretchX: side, stretchY: 1 }, () =>
          paint(ctx, 'M0 0C10-22 28-16 20-2C28 8 12 16 0 4Z', '#7FD0F0', { contour: 1.3 }),
        );
    },
  },
  /** Antlers of lightning; the thunder follows when she is woken. */
  thunder: {
    front(ctx) {
      for (const [bolt, colour] of [
        ['M-26-300L-50-330L-40-334L-66-372L-30-340L-40-338L-10-308Z', '#FFE24A'],
        ['M32-308L48-336L40-338L70-378L58-338L66-338L46-298Z', '#FFE24A'],
      ]) {
        // The glow is a stroke 9 wide along the same closed outline. The bolt painted over it
        // hides the inner half, and about 4.5 shows round the edge.
        line(ctx, bolt, withAlpha('#9AF0FF', 0.55), 9);
        paint(ctx, bolt, colour, { light: 0.7 });
      }
      diadem(ctx, '#5A6AC8');
      gem(ctx, 11, -290, 6, '#9AF0FF');
    },
  },

  /* ---- water ---- */

  /** Tomorrow's weather, held to the ear. */
  nautilus: {
    front(ctx) {
      // Nine pearls from x -30 to 46.8 on an arch that rises from y -278 to -287 in the middle.
      // They are 9.2 across and 9.6 apart, so they nearly touch. The 8 in the sine is the number
      // of pearls less one.
      for (let pearl = 0; pearl < 9; pearl++)
        paint(ctx, ellipse(-30 + pearl * 9.6, -278 - Math.sin((pearl / 8) * Math.PI) * 9, 4.6), '#FFFDF8', {
          contour: 1.2,
          light: 0.6,
        });
      // The shell is painted after the pearls and covers the left end of the string.
      placed(ctx, { x: -44, y: -290, turn: -18 }, () => {
        paint(ctx, 'M30 12C34-22 8-40-18-32C-44-24-46 12-22 22C-8 28 12 24 30 12Z', '#FFD9B0', {
          light: 0.6,
          pattern() {
            line(
              ctx,
              'M28-2C14-8 2-6-4 2M22-18C8-20-4-14-8-4M6-30C-4-26-12-18-12-6M-14-32C-18-24-18-14-14-4M-34-14C-28-10-20-4-14 0M-36 6C-28 6-20 4-14 2',
              '#E8703A',
              4.4,
            );
            // The coil follows the stripes because it covers the place where their inner ends run
            // together.
            line(ctx, 'M-4 4C-12 10-20 2-14-4C-8-8-4-2-8 2', '#A8442E', 3);
          },
        });
      });
      leaf(ctx, -60, -272, -140, 26, '#5AC8C0', 0.2);
      paint(ctx, 'M-2-304C10-310 8-334-4-344C18-342 28-324 16-306Z', '#FF7A6A');
    },
  },
  /** Whoever lends money must first find his face. */
  boatman: {
    covers: true,
    behind(ctx) {
      // The sheet starts at y -272, above the rim of the hat, and is narrower than the hat on both
      // sides, so `front` hides its upper edge.
      paint(
        ctx,
        'M-84-272C-92-230-92-196-106-164C-76-166-52-180-34-206L40-206C58-190 72-186 88-190C82-216 88-244 90-270Z',
        '#BFE0EA',
        {
          light: 0.5,
          dark: 0.2,
          pattern: () =>
            folds(
              ctx,
              'M-72-262C-74-224-80-196-90-174M-56-262C-56-226-58-206-64-186M74-260C72-230 74-210 78-196',
              '#BFE0EA',
            ),
        },
      );
    },
    front(ctx) {
      paint(
        ctx,
        'M-98-262C-60-290-34-306-20-338C-12-350 18-350 26-338C40-306 66-288 106-264C64-252-58-250-98-262Z',
        '#3E5E8C',
        {
          light: 0.4,
          pattern: () => folds(ctx, 'M-6-344L-60-262M4-346L-24-256M8-346L36-256M16-344L74-262', '#3E5E8C', 2),
        },
      );
      line(ctx, 'M-94-262C-56-253 62-254 102-264', '#EAF5F6', 4);
      line(ctx, 'M-24-324C-8-316 18-316 32-324', VERMILION, 6);
      gem(ctx, 4, -350, 5, '#8FE0E0');
    },
  },
  /** Steam rises whenever two people stop quarrelling. */
  tea: {
    front(ctx) {
      hairpin(ctx, 'M-62-314L46-332');
      // The stalks stay within a few units of the pin, which slopes from y -314 to -332; that is
      // why the right pair sits higher than the left.
      for (const [x, y, turn] of [
        [-44, -312, -70],
        [-40, -314, -30],
        [34, -328, 40],
        [36, -326, 80],
      ])
        leaf(ctx, x, y, turn, 27, '#8CD06A', 0.28);
      line(ctx, 'M-34-284C-12-298 22-298 40-283', '#FFFDF6', 4);
      blossom(ctx, 11, -290, 6.5, '#FFFDF6');
      // The thread ends at y -262 and the bead, 7 tall either way from -256, begins at -263. It
      // covers the end of the thread by 1.
      for (const x of [-50, 50]) {
        line(ctx, `M${x} -280V-262`, GOLD, 2);
        paint(ctx, ellipse(x, -256, 5, 7), '#7FD0A0', { contour: 1.2 });
      }
    },
  },
  /** Cold iron, cold words; the fur is the truth. */
  frost: {
    front(ctx) {
      // Five spikes that lean outwards from the middle one, which is the tallest.
      for (const [x, turn, long] of [
        [-34, -30, 50],
        [-16, -14, 66],
        [6, 0, 80],
        [28, 14, 64],
        [44, 28, 46],
      ])
        placed(ctx, { x, y: -280, turn }, () => {
          // The shoulders are shares of the length, so short and long spikes keep the same taper:
          // for 80 they lie at -48 and -44.
          paint(ctx, `M-9 4L-7 ${-long * 0.6}L0 ${-long}L8 ${-long * 0.55}L9 4Z`, '#A8E6F8', { light: 0.6 });
          line(ctx, `M-2 0L0 ${-long * 0.85}`, 'rgba(255,255,255,.9)', 2);
        });
      // The fur comes after the ice and hides the blunt feet of the spikes, which end near y -276.
      // The tufts run from x -50 to 54 and arch up by 15 to y -279 in the middle.
      for (let tuft = 0; tuft < 9; tuft++)
        paint(ctx, ellipse(-50 + tuft * 13, -264 - Math.sin((tuft / 8) * Math.PI) * 15, 10), '#FFFFFF', {
          light: 0.3,
          dark: 0.16,
          contour: 1.3,
        });
      gem(ctx, 11, -279, 5, '#2F74D4');
    },
  },
  /** A letter is begun, and it snows. */
  snow: {
    behind(ctx) {
      placed(ctx, { x: -30, y: -300, turn: -34 }, () => {
        paint(ctx, 'M0 10C-24-20-24-70 12-104C26-70 20-20 0 10Z', '#FFFFFF', { dark: 0.16 });
        line(ctx, 'M0 16C2-20 6-60 11-94M2-20L-12-34M4-40L-10-56M5-30L16-46M7-54L17-70', '#8FB4D0', 2.2);
      });
    },
    front(ctx) {
      diadem(ctx, '#DCE8F4');
      // The large flake in the middle sits over the peak of the diadem, so the diadem has to be
      // painted first.
      for (const [x, y, size] of [
        [-36, -292, 0.8],
        [11, -316, 1.25],
        [46, -296, 0.7],
      ])
        snowflake(ctx, x, y, size);
      for (const [x, y] of [
        [-50, -268],
        [54, -266],
      ]) {
        line(ctx, `M${x} ${y}V${y + 26}`, '#DCE8F4', 2);
        // The bead reaches up to y + 23.5 and so covers the last 2.5 of a thread that is 26 long.
        paint(ctx, ellipse(x, y + 30, 4.5, 6.5), '#4FA8E8', { contour: 1.2 });
      }
    },
  },

  /* ---- fire ---- */

  /** Charcoal that glows again when he bends over it. */
  embers: {
    hides: true,
    front(ctx) {
      const coal = '#4A3238';
      paint(
        ctx,
        'M-56-204C-76-262-60-312-34-326L-26-344L-6-332L10-350L24-330L44-336C66-306 62-268 56-240C54-226 50-216 46-210C49-238 47-262 39-277C22-291-14-291-31-276C-39-256-37-230-32-198Z',
        coal,
        {
          light: 0.2,
          pattern() {
            // The same cracks twice: 6 wide in red, then 2.4 wide in yellow, which leaves a red
            // border of 1.8 on either side. The other way round the yellow would vanish.
            for (const [colour, width] of [
              ['#E8502E', 6],
              ['#FFC24A', 2.4],
            ] as const)
              line(
                ctx,
                'M-60-270L-46-286L-50-304L-30-318M-46-286L-34-292L-26-312M-8-330L-2-312L-14-300M-2-312L14-302L22-322M14-302L32-296L50-306M-56-236L-46-246L-50-262',
                colour,
                width,
              );
          },
        },
      );
      line(ctx, 'M-33-202C-40-234-39-256-31-276C-14-291 22-291 39-277C47-262 49-238 46-212', '#FF8A3A', 3.4);
    },
    behind(ctx) {
      // The flames start below the ragged top of the hood. As they are painted behind, the hood
      // covers their feet and they seem to rise out of the cracks.
      flame(ctx, -28, -326, 0.9);
      flame(ctx, 10, -334, 1.1);
      flame(ctx, 42, -320, 0.8);
    },
  },
  /** Her eyebrows have paid for it three times. */
  fireworks: {
    behind(ctx) {
      for (const [x, turn] of [
        [-18, -26],
        [26, 20],
      ])
        placed(ctx, { x, y: -306, turn }, () => {
          paint(ctx, roundedBox(-8, -46, 16, 44, 3), '#E0342A');
          line(ctx, 'M-7-36H7M-7-14H7', TRIM, 3.4);
          // The tip begins at -44, which is 2 below the top of the tube, and covers that edge.
          paint(ctx, 'M-12-44L0-66L12-44Z', '#F6C040');
        });
    },
    front(ctx) {
      brim(ctx, '#8E1E30', 6);
      for (const [x, y, size] of [
        [-40, -282, 1.1],
        [48, -288, 0.9],
      ]) {
        // The smaller blossom covers the yellow heart of the larger one and brings its own.
        blossom(ctx, x, y, 11 * size, '#F2502E', 6);
        blossom(ctx, x, y, 5 * size, '#FFB45A', 5);
      }
      star(ctx, 11, -281, 11, '#FFE27A', 8);
    },
  },
  /** The last one is always his. */
  jackpot: {
    covers: true,
    behind(ctx) {
      // Eleven rays, 18 degrees apart, fill the half circle from -90 to 90. Even ones reach 100
      // and odd ones 84; since the number is odd, both ends get a long ray. The remainder by 3
      // keeps the index within the three colours. A ray starts 40 from the centre, where the head
      // covers it.
      for (let ray = 0; ray < 11; ray++)
        placed(ctx, { x: 4, y: -290, turn: -90 + ray * 18 }, () => {
          paint(ctx, `M-6-40L0 ${ray % 2 ? -84 : -100}L6-40Z`, ['#FFD84A', '#F2582E', '#FF9A3A'][ray % 3], {
            light: 0.4,
            contour: 1.4,
          });
        });
    },
    front(ctx) {
      // The puffed top is first: the cap covers its flat foot at y -300, and the brim then covers
      // the edge of the cap.
      paint(ctx, 'M-32-300C-36-332-16-346 5-346C28-346 46-332 42-300Z', '#C8283A', { light: 0.35 });
      cap(ctx, '#C8283A');
      brim(ctx, GOLD, 11);
      paint(ctx, ellipse(6, -306, 15), GOLD, { light: 0.5 });
      // The square spans x 0 to 12 and y -312 to -300, so its middle is that of the golden disc,
      // (6, -306).
      paint(ctx, roundedBox(0, -312, 12, 12, 1), '#8A2436', { contour: 1.2 });
    },
  },
  /** A guess for each lantern; the fox knows, and says nothing. */
  riddles: {
    behind(ctx) {
      hairpin(ctx, 'M-74-322L74-326');
      // The lamps hang a few units below the pin, and their cords begin above the hanging point,
      // so they cross it near either end.
      paperLamp(ctx, -72, -318, 1.15);
      paperLamp(ctx, 72, -320, 1.05, '#F2A03C');
    },
    front(ctx) {
      placed(ctx, { x: -26, y: -292, turn: -20 }, () => {
        paint(
          ctx,
          'M-26 6C-32-14-32-34-26-46L-10-28H10L26-46C32-34 32-14 26 6C16 24 6 30 0 32C-6 30-16 24-26 6Z',
          '#FFFBF0',
          { light: 0.4 },
        );
        // What comes in pairs on the mask is written once and mirrored about its own axis. No x or
        // y is given, so the inner origin is that of the mask. Nose and brow mark lie on the axis
        // and stay outside the loop.
        for (const side of [-1, 1])
          placed(ctx, { stretchX: side, stretchY: 1 }, () => {
            fill(ctx, 'M-24-20L-24-38L-13-25Z', '#E0342A');
            line(ctx, 'M-18-4C-14-10-8-8-5-2', '#2A1420', 3.4);
            line(ctx, 'M-20 10L-10 12M-18 16L-10 16', '#E0342A', 2.4);
          });
        fill(ctx, ellipse(0, 22, 4, 3), '#2A1420');
        fill(ctx, 'M0-22C4-16 4-10 0-6C-4-10-4-16 0-22Z', '#E0342A');
      });
      gem(ctx, 24, -290, 5, '#FFC24A');
      line(ctx, 'M2-290C12-298 34-296 46-282', GOLD, 3.4);
    },
  },
  /** Horns for the mountain; cats are not impressed. */
  bull: {
    front(ctx) {
      for (const horn of [
        'M-30-290C-70-290-96-322-88-362C-76-340-56-326-16-318Z',
        'M38-306C70-312 84-334 78-368C108-334 96-292 52-282Z',
      ])
        paint(ctx, horn, '#5A3440', {
          light: 0.5,
          // One path holds the rings of both horns: the two strokes with negative x belong to the
          // left one and the two with positive x to the right one.
          pattern: () => line(ctx, 'M-60-292L-50-322M-78-304L-66-332M66-292L58-318M82-302L74-326', GOLD, 4),
        });
      paint(
        ctx,
        'M-49-258C-30-290-6-292 2-308L11-322L20-308C28-294 40-288 54-262L52-250C34-270-24-272-47-246Z',
        '#C8843A',
        { light: 0.5 },
      );
      flame(ctx, 10, -284, 0.62);
    },
  },

  /* ---- earth ---- */

  /** Whoever sat still for her sits there now. */
  figurines: {
    front(ctx) {
      squat(ctx, 0.84, () => {
        paint(ctx, 'M-40-290C-20-304 30-304 48-290L44-306C24-318-18-318-38-306Z', '#C8703E', { light: 0.4 });
        // The middle figure is larger than the others. At 1.12 its robe reaches about 13 to either
        // side and a small one about 10, so at a distance of 30 they do not touch.
        for (const [x, size, robe] of [
          [-26, 0.85, '#6FB0A4'],
          [5, 1.12, '#E8A23C'],
          [35, 0.85, '#D86A5A'],
        ] as const)
          placed(ctx, { x, y: -306, stretchX: size }, () => {
            paint(ctx, 'M-12 2C-12-16-8-24 0-26C8-24 12-16 12 2Z', robe);
            paint(ctx, ellipse(0, -32, 9.5), '#F2C08A');
            paint(ctx, ellipse(0, -43, 5), '#7A3E22', { contour: 1.2 });
            fill(ctx, ellipse(-3, -32, 1.5), '#4A1C22');
            fill(ctx, ellipse(4, -32, 1.5), '#4A1C22');
          });
        hairpin(ctx, 'M-62-286L-40-300M48-302L66-312');
        for (const [x, y] of [
          [-50, -270],
          [52, -272],
        ]) {
          // The beads have radii of 7 and 5 and lie 13 apart, which leaves 1 between them.
          paint(ctx, ellipse(x, y, 7), '#3E9C90', { contour: 1.4 });
          paint(ctx, ellipse(x, y + 13, 5), '#E8A23C', { contour: 1.3 });
        }
      });
    },
  },
  /** Few words go in, fewer come out. */
  physician: {
    covers: true,
    behind(ctx) {
      // Two side pieces that taper to the temples. Lying under the hair, they join the hat that
      // `front` paints.
      for (const shape of [
        'M-34-300C-66-292-78-250-76-206C-68-212-60-212-52-206C-54-240-46-266-26-280Z',
        'M44-298C66-284 72-250 68-216C62-222 56-220 50-216C54-244 48-268 36-280Z',
      ])
        paint(ctx, shape, '#3E7A74');
    },
    front(ctx) {
      paint(ctx, 'M-49-258L-58-334C-30-352 36-352 66-334L56-258C30-275-24-277-49-258Z', '#4E948C', {
        light: 0.35,
        pattern: () => folds(ctx, 'M-30-344L-24-272M36-344L32-272', '#4E948C', 3),
      });
      line(ctx, 'M-57-332C-30-348 36-348 65-332', '#F3DDAC', 4);
      brim(ctx, '#F3DDAC', 7);
      paint(ctx, 'M11-326L24-308L11-290L-2-308Z', GOLD, { light: 0.5 });
      // The leaf runs from y -298 up to -318 and so stays inside the golden plate, which spans
      // -290 to -326.
      leaf(ctx, 11, -298, 0, 20, '#3E9C62', 0.3);
    },
  },
  /** Snow lies on it all year. Nuts are cracked below. */
  peak: {
    covers: true,
    front(ctx) {
      const rock = '#6E6A80';
      paint(
        ctx,
        'M-54-254C-58-284-52-300-44-314L-30-334L-20-322L4-376L26-326L38-342L54-312C62-296 62-280 58-254C40-276-28-278-54-254Z',
        rock,
        {
          light: 0.35,
          pattern() {
            // The folds go first, and the snow covers their upper ends. Its peaks stand 2 to 4
            // higher than those of the rock, for instance -378 against -376, so no bare stone
            // shows at the tips.
            folds(ctx, 'M4-366L-10-322L-2-300L-14-276M-30-328L-38-300L-32-282M38-336L44-306L36-288', rock, 3);
            fill(ctx, 'M4-378L28-324L18-332L10-320L2-334L-8-322L-20-320Z', '#FFFFFF');
            fill(ctx, 'M-30-338L-18-320L-28-322L-42-310ZM38-346L56-310L42-322L34-320L28-326Z', '#FFFFFF');
          },
        },
      );
      brim(ctx, GOLD, 11);
      gem(ctx, 11, -277, 7, '#3EA8A0');
    },
  },
  /** Where no road leads, she brings her own light. */
  pathfinder: {
    behind(ctx) {
      // Three feathers from one foot, 22 degrees apart. `as const` keeps the turn a number beside
      // the colour string.
      for (const [turn, colour] of [
        [-58, '#3EA8A0'],
        [-36, '#E8502E'],
        [-14, '#F2B441'],
      ] as const)
        leaf(ctx, -18, -308, turn, 84, colour, 0.17);
    },
    front(ctx) {
      const cloth = '#2F9C94';
      paint(ctx, 'M-52-254C-64-290-40-328 4-330C50-330 70-292 56-254C34-276-26-278-52-254Z', cloth, {
        light: 0.35,
        pattern: () =>
          folds(
            ctx,
            'M-50-262C-34-300 14-312 60-292M-54-282C-30-316 20-324 52-308M-30-264C-10-292 30-296 58-276',
            cloth,
            3.2,
          ),
      });
      line(ctx, 'M-48-262C-20-288 30-292 56-276', GOLD, 3);
      // Eight rays at 45 degrees, from 14 to 30 units off the centre. The golden disc that follows
      // has a radius of 16 and covers their feet, so the rays seem to grow out of it. A smaller
      // disc would show a gap.
      for (let ray = 0; ray < 8; ray++)
        placed(ctx, { x: 12, y: -294, turn: ray * 45 }, () =>
          paint(ctx, 'M-5-14L0-30L5-14Z', '#FFD84A', { contour: 1.3 }),
        );
      paint(ctx, ellipse(12, -294, 16), GOLD, { light: 0.5 });
      paint(ctx, ellipse(12, -294, 10), '#FFFBD6', { contour: 1.3, light: 0.8, dark: 0 });
      bell(ctx, -54, -262, 0.6);
    },
  },
} satisfies Record<string, HeadgearPaint>;

/** A branch that hangs down, leaf under leaf. */
function twig(ctx: Ctx, x: number, y: number, long: number) {
  // The stem bends by no more than 4 units from x, which is why the leaves can be set at x itself.
  line(
    ctx,
    `M${x} ${y}C${x - 4} ${y + long * 0.4} ${x + 3} ${y + long * 0.7} ${x - 2} ${y + long}`,
    '#5E8A2A',
    2.4,
  );
  // A pair of leaves at 12 and then at intervals of 14, as long as the place is above the end: a
  // twig of 62 gets four pairs, at 12, 26, 40 and 54. A turn of 152 to either side makes them
  // hang, since an unturned leaf points up. The remainder by 28 switches the colour from pair to
  // pair: 12 is light, 26 dark, 40 light again.
  for (let at = 12; at < long; at += 14)
    for (const turn of [-152, 152])
      leaf(ctx, x, y + at, turn, 20, at % 28 < 14 ? '#B4DC5A' : '#8CC83E', 0.22);
}

/** Foliage as a round cloud. */
function crown(ctx: Ctx, x: number, y: number, radius: number, colour: string) {
  // The cloud is a little flatter than a circle, 0.86 of its width.
  paint(ctx, ellipse(x, y, radius, radius * 0.86), colour, {
    light: 0.4,
    pattern() {
      // Nine leaflets on a spiral. A step of 2.4 radians, about 137.5 degrees, keeps them from
      // forming spokes, and the square root spreads them evenly over the area instead of crowding
      // the middle. The first lies at the centre; for a radius of 30 the last is about 21 away
      // from it, still inside the outline.
      for (let leaflet = 0; leaflet < 9; leaflet++) {
        const angle = leaflet * 2.4;
        const far = radius * 0.75 * Math.sqrt(leaflet / 9);
        fill(
          ctx,
          ellipse(x + Math.cos(angle) * far, y + Math.sin(angle) * far, radius * 0.17, radius * 0.11),
          withAlpha('#E6F6A0', 0.6),
        );
      }
    },
  });
}
