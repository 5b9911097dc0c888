/** Headgear that tells of a trade or a habit: each belongs to one hero. */
import {
  ellipse,
  fill,
  folds,
  GOLD,
  line,
  paint,
  placed,
  roundedBox,
  STEEL,
  TRIM,
  VERMILION,
} from '../../../art/kit/brush';
import { lighten, withAlpha } from '../../../art/kit/colour';
import { COMMON } from './common';
import { bell, brim, cap, gem, type HeadgearPaint, hairpin, leaf, squat } from './pieces';

const CLAY = '#C9824E';
/**
 * The wok's bowl and both of its handles share this value, so they stay one piece of metal when it
 * changes.
 */
const IRON = '#5E5A6E';
/**
 * Used for the barber's band and for the lion's fur and teeth. The highlight on the wok writes the
 * same colour out as a literal, so it does not follow a change made here.
 */
const CREAM = '#FFF6E6';

/**
 * The key names the headgear and the entry holds its painters and its flags. The shapes are given
 * in the coordinates of the head, where y falls on the way up and a brim runs near y -260. Within
 * a painter the order of the calls is the stacking order: what comes later covers what came
 * before, and many joints rely on that. The `satisfies` at the end checks the entries against
 * HeadgearPaint but keeps the exact keys and members, so a painter that an entry defines can be
 * called without testing whether it exists.
 */
export const TRADES = {
  /** Comb and razor are at hand. */
  barber: {
    // Razor and comb have their own turned origins, so their shapes are written upright and moved
    // as a whole. The razor's handle and blade meet at local y -30. The comb's back runs from -34
    // to -23, which is where its teeth begin.
    front(ctx) {
      brim(ctx, CREAM, 10);
      placed(ctx, { x: -38, y: -282, turn: -24 }, () => {
        paint(ctx, roundedBox(-7, -30, 14, 32, 4), '#B8442E');
        paint(ctx, 'M-7-30L-5-58C4-56 9-46 8-30Z', STEEL, { light: 0.6 });
      });
      placed(ctx, { x: -20, y: -292, turn: -8 }, () => {
        paint(ctx, roundedBox(-5, -34, 24, 11, 3), '#E6B45A');
        line(ctx, 'M-2-23V-12M3-23V-12M8-23V-12M13-23V-12', '#C98A2B', 2.6);
      });
    },
  },
  arrow: {
    // The shaft is drawn twice along the same path: 6 wide in dark, then 3 wide in light, which
    // leaves a dark edge of 1.5 on either side. The golden knob has to lie on that line: it rises
    // 34 over 136 units, so at x 44 it is at about -324.5, and the knob sits at -324.
    front(ctx) {
      line(ctx, 'M-70-296L66-330', '#6A3A1C', 6);
      line(ctx, 'M-70-296L66-330', '#C98A4A', 3);
      paint(ctx, 'M62-340L88-336L66-318Z', STEEL);
      paint(ctx, 'M-66-306L-92-312L-84-294L-94-280L-64-288Z', VERMILION);
      paint(ctx, ellipse(44, -324, 7), GOLD);
    },
  },
  bells: {
    // The first five bells follow the curve of the brim and the last two hang higher, at the
    // sides. A bell is 28 wide at its foot, so about 22 at size 0.8, while the neighbours on the
    // brim stand 18 to 20 apart: they overlap a little, and the later one in the list lies on top.
    // The call reaches the imported `bell`, because the entry of that name below is a property and
    // shadows nothing.
    front(ctx) {
      brim(ctx, VERMILION, 5);
      for (const [x, y, size] of [
        [-42, -268, 0.8],
        [-24, -279, 0.8],
        [-4, -284, 0.8],
        [16, -284, 0.8],
        [35, -278, 0.75],
        [-54, -300, 1.1],
        [54, -304, 1],
      ])
        bell(ctx, x, y, size);
    },
  },
  /** The apprentice wears what he should have hung up. */
  bell: {
    covers: true,
    // The knob goes first. It reaches down to y -342 and the body starts at -346, so the body
    // hides the last 4 units and no gap shows.
    front(ctx) {
      paint(ctx, 'M4-362C18-362 18-342 4-342C-10-342-10-362 4-362Z', GOLD, { light: 0.4 });
      paint(
        ctx,
        'M4-346C42-346 46-306 50-286C52-274 58-266 66-258C36-272-26-272-58-256C-50-266-46-274-44-286C-40-310-34-346 4-346Z',
        '#D8983A',
        {
          light: 0.5,
          pattern() {
            line(ctx, 'M-46-290C-20-304 30-304 52-292M-38-316C-18-326 26-326 44-318', '#8A5414', 3);
            for (const x of [-26, -8, 12, 32]) fill(ctx, ellipse(x, -308, 3.4), '#FFE9A8');
          },
        },
      );
      // The band is narrower than the bell: it runs from x -46 to 51, while the lip flares out to
      // -58 and 66 and stays visible at both ends.
      brim(ctx, '#F6CC6A', 8);
    },
  },
  mirror: {
    // A golden disc of 34 under a glass of 26 leaves a frame 8 wide. The disc has to come first,
    // or it would cover the glass.
    behind(ctx) {
      paint(ctx, ellipse(-8, -322, 34), GOLD, { light: 0.5 });
      paint(ctx, ellipse(-8, -322, 26), '#CDEBEF', { light: 0.6, dark: 0.2 });
      line(ctx, 'M-24-322L-6-340M-18-312L6-336', 'rgba(255,255,255,.95)', 4);
    },
    // Just the two ends of the pin are drawn. Between x -30 and 34 there is a gap, so that the
    // hair shows there and the pin seems to run through it.
    front: (ctx) => {
      hairpin(ctx, 'M-52-300L-30-306M34-312L52-318');
      gem(ctx, 11, -282, 5, '#7FD0C0');
    },
  },
  acorn: {
    covers: true,
    // The stalk starts at y -336, which is 4 below the top of the cup, so the cup must be painted
    // after it to cover its foot.
    front(ctx) {
      line(ctx, 'M6-336C4-350 10-356 18-360', '#5A3A1C', 8);
      paint(ctx, 'M-58-262C-62-304-36-340 5-340C48-340 70-302 62-262C40-274-32-276-58-262Z', '#9A6A34', {
        light: 0.3,
        // Scales in five rows, 15 apart. Odd rows move 8 to the right, about half of the 17
        // between columns, so that a scale sits over the joint of two others: row 0, column 0
        // starts at x -8 and row 1, column 0 at x 0. A scale is 18 wide and so overlaps the next
        // by 1. The rows start at x -76 or -68 and end beyond 70, wider than the cup, so the shift
        // leaves no bare edge.
        pattern() {
          for (let row = 0; row < 5; row++)
            for (let column = -4; column < 5; column++)
              line(
                ctx,
                `M${column * 17 + (row % 2) * 8 - 8} ${-326 + row * 15}q9 12 18 0`,
                withAlpha('#4E2E14', 0.7),
                2.4,
              );
        },
      });
    },
  },
  herbs: {
    // The three leaves grow from one point, (-34, -296), and differ in turn and length.
    front(ctx) {
      hairpin(ctx, 'M-54-304L-10-322');
      for (const [turn, long] of [
        [-70, 34],
        [-36, 40],
        [-4, 34],
      ])
        leaf(ctx, -34, -296, turn, long, '#5FA84E');
      // The berries come after the leaves because they cover the place where the stalks meet; the
      // last one is centred about 1 unit from it.
      for (const [x, y] of [
        [-40, -290],
        [-30, -286],
        [-33, -297],
      ])
        paint(ctx, ellipse(x, y, 5), '#E8553F', { contour: 1.1 });
    },
  },
  /** Three inches taller overnight. */
  shoot: {
    covers: true,
    front(ctx) {
      // The shoot is drawn at its full height and pressed down by `squat`. With a share of 0.7 the
      // origin moves by -78.6, so the brow at y -262 stays where it is and the tip at -394 comes
      // down to about -354. Use the unpressed coordinates for anything added inside.
      squat(ctx, 0.7, () => {
        const sheath = (shape: string, colour: string) =>
          paint(ctx, shape, colour, {
            light: 0.35,
            // The three sheaths use the same ribs, each in its own colour, so that the lines run
            // on from one sheath to the next.
            pattern: () => folds(ctx, 'M4-380L-8-262M4-380L22-262M4-360L-30-266M6-360L44-270', colour, 1.6),
          });
        // From the tip down to the brow: each later sheath starts higher than the foot of the one
        // before and covers it. In the opposite order the feet would lie bare.
        sheath('M5-394C18-372 28-350 30-320H-20C-18-350-6-372 5-394Z', '#B8D468');
        sheath('M-34-296C-30-330-14-348-2-362C8-340 36-330 44-296Z', '#A88A4A');
        sheath('M-52-256C-52-292-30-312 10-334C30-312 58-296 56-256C34-272-28-274-52-256Z', '#8A6A38');
        fill(ctx, 'M5-394C10-386 13-380 16-372L4-374Z', '#E8F2A0');
      });
    },
  },
  /** A diver's hood of fish skin, with a fin. */
  fin: {
    hides: true,
    // The fin is painted before the hood, which then covers its root.
    front(ctx, wearer) {
      const skin = '#2E8C9C';
      paint(ctx, 'M-50-270C-84-300-70-350-34-376C-36-352-18-342 10-344C2-330 0-320 2-310Z', '#F2A03C', {
        pattern: () => folds(ctx, 'M-34-290L-58-330M-24-300L-40-352M-12-306L-16-340', '#F2A03C', 2.6),
      });
      paint(
        ctx,
        'M-52-206C-66-262-56-318-6-324C14-328 36-320 46-302C58-284 57-262 54-240C52-226 49-216 45-210C48-238 47-262 39-279C22-293-14-293-31-277C-39-256-37-230-31-200Z',
        skin,
        {
          // Nine rows 13 apart and eight columns 16 apart. A scale is as wide as the column step,
          // so a row has no gaps, and odd rows move by half a step, 8. Even rows run from x -60 to
          // 68, odd ones from -52 to 76.
          pattern() {
            for (let row = 0; row < 9; row++)
              for (let column = 0; column < 8; column++)
                line(
                  ctx,
                  `M${-60 + column * 16 + (row % 2) * 8} ${-318 + row * 13}q8 11 16 0`,
                  withAlpha('#BFF2EA', 0.55),
                  1.8,
                );
          },
        },
      );
      // This line follows the inner edge of the hood round the face, within a few units. The hood
      // is one outline that goes round the outside and comes back along the face, so whoever moves
      // that edge must move this line as well.
      line(
        ctx,
        'M-32-204C-38-234-39-256-31-276C-14-292 22-292 39-278C47-262 47-242 45-214',
        wearer.colours.glow,
        2.6,
      );
    },
  },
  /** It pinched the hat, and stayed. */
  crab: {
    front(ctx) {
      const shell = '#F0562E';
      // One half of the crab is written down and drawn twice, with x mirrored about x 4.
      // `stretchY` stays at 1, so nothing turns upside down. The pupil sits 1 unit further out
      // than the eye, and the mirroring makes both eyes look outwards.
      for (const side of [-1, 1])
        placed(ctx, { x: 4, y: -318, stretchX: side, stretchY: 1 }, () => {
          line(ctx, 'M22 2L44 14M18 8L38 24M24-4L46 2', '#A82E1C', 5);
          line(ctx, 'M22-10C34-14 36-24 38-28', '#A82E1C', 7);
          paint(ctx, 'M36-24C26-40 36-56 50-56C46-48 48-44 54-44C56-30 48-22 36-24Z', shell);
          line(ctx, 'M8-18V-30', '#A82E1C', 4);
          paint(ctx, ellipse(8, -33, 6), '#FFFBF0', { contour: 1.4 });
          fill(ctx, ellipse(9, -33, 2.6), '#2A1420');
        });
      // The shell comes after the two halves because it covers the inner ends of legs and claws.
      // The eyes stand at y -351, above its upper edge at -336, and stay free.
      paint(ctx, ellipse(4, -316, 33, 20), shell, { light: 0.4 });
      line(ctx, 'M-8-312C0-306 8-306 16-312', '#7A1C14', 2.4);
    },
  },
  moth: {
    front(ctx) {
      // Two feathered shapes, mirrored roughly through their turns. The branches leave the midrib
      // in pairs at 12, 26 and 40 units from the foot.
      for (const [x, turn] of [
        [-12, -30],
        [22, 24],
      ])
        placed(ctx, { x, y: -306, turn }, () => {
          paint(ctx, 'M0 0C-16-16-18-42 0-60C18-42 16-16 0 0Z', '#F6D08A', { contour: 1.4 });
          line(ctx, 'M0 0V-54M0-12L-9-22M0-12L9-22M0-26L-9-36M0-26L9-36M0-40L-6-48M0-40L6-48', '#A8642E', 2);
        });
      // Both wings start at local (0, 0) and end at (0, 12), so they share that seam. The left one
      // is larger, which is why its spot lies at -18 and the other at 14.
      placed(ctx, { x: -42, y: -288, turn: -20 }, () => {
        paint(ctx, 'M0 0C-30-24-40 2-22 12C-34 24-12 34 0 12Z', '#F2A03C');
        paint(ctx, 'M0 0C22-24 32-2 18 10C26 22 8 30 0 12Z', '#F2A03C');
        for (const x of [-18, 14]) fill(ctx, ellipse(x, 2, 4.4), '#7A1F2A');
      });
    },
  },
  /** Lit at both ends, like his speech. */
  crackers: {
    front(ctx) {
      brim(ctx, '#F2B441', 9);
      // Five pairs hang from the left end of the band, 15 lower and 2 further out each time, from
      // (-50, -266) to (-58, -206). A cracker is 21 long; turned by 50 degrees it reaches about
      // 13.5 down, a little less than the step, so the pairs stay legible.
      for (let cracker = 0; cracker < 5; cracker++)
        for (const side of [-1, 1])
          placed(ctx, { x: -50 - cracker * 2, y: -266 + cracker * 15, turn: side * 50 }, () => {
            paint(ctx, roundedBox(-4.5, 0, 9, 21, 2.5), '#E0342A');
            line(ctx, 'M-4 4H4M-4 17H4', TRIM, 2.4);
          });
    },
  },
  /** Horses run round it as long as the candle burns. */
  carousel: {
    covers: true,
    front(ctx) {
      // Pressed to 0.8, which brings the peak of the roof from y -368 to about -347. The parts
      // overlap by 4 where they meet: the drum covers the top of the base, and the roof covers the
      // top of the drum.
      squat(ctx, 0.8, () => {
        paint(ctx, 'M-62-262C-40-276 48-276 70-262L58-292H-50Z', '#B8242E');
        paint(ctx, roundedBox(-42, -334, 94, 46, 5), '#FFE2A0', { light: 0.6, dark: 0.15 });
        // At a scale of 0.9 a horse reaches 13.5 to the left and 14.4 to the right. That leaves 2
        // to 4 units between neighbours and keeps them on the drum, which spans x -42 to 52; a
        // larger scale would make them collide.
        for (const x of [-28, 4, 34])
          placed(ctx, { x, y: -312, stretchX: 0.9 }, () =>
            fill(
              ctx,
              'M-13 2C-8-4 2-2 6-6L10-14L16-10L14-6L10 0L12 12H9L6 5H-5L-8 12H-11L-10 4L-15 8Z',
              '#7A2A2A',
            ),
          );
        paint(ctx, 'M-56-330L5-368L68-330C40-338-26-338-56-330Z', '#D8402C', {
          pattern: () => line(ctx, 'M5-368L-22-330M5-368V-330M5-368L34-330', '#F6C45A', 2.6),
        });
        // Drawn last, because it hides the seam where the drum ends at y -288.
        line(ctx, 'M-50-286H60', GOLD, 5);
      });
    },
  },
  /** Whatever turns in the wind may also fly. */
  pinwheel: {
    front(ctx) {
      brim(ctx, '#8E1E30', 8);
      line(ctx, 'M-30-272L-18-312', '#8A5A2A', 5);
      // Six sails at 60 degrees close the circle. The number must stay even for the two colours to
      // alternate all the way round, and the turn has to change with it. The hub follows and
      // covers the point where the sails meet.
      for (let sail = 0; sail < 6; sail++)
        placed(ctx, { x: -16, y: -314, turn: sail * 60 }, () => {
          paint(ctx, 'M0 0L3-34L26-24Z', sail % 2 ? '#F6C040' : '#3EB0A8', { light: 0.4, contour: 1.4 });
        });
      paint(ctx, ellipse(-16, -314, 6), VERMILION, { contour: 1.4 });
      for (const [x, y] of [
        [-18, -236],
        [-12, -230],
        [33, -232],
      ])
        fill(ctx, ellipse(x, y, 4, 2.6), withAlpha('#3A2430', 0.4));
    },
  },
  wok: {
    covers: true,
    front(ctx) {
      // The handles go under the bowl: their inner ends lie at x -56 and 62, while the bowl
      // reaches out to -72 and 78.
      paint(ctx, 'M-56-286C-80-300-84-268-58-270Z', IRON, { light: 0.3 });
      paint(ctx, 'M62-286C88-300 92-268 64-270Z', IRON, { light: 0.3 });
      paint(ctx, 'M-72-272C-58-326-30-350 4-350C40-350 66-326 78-272C40-260-36-260-72-272Z', IRON, {
        light: 0.4,
        pattern() {
          line(ctx, 'M-40-314C-24-330-8-336 8-336', withAlpha('#FFF6E6', 0.5), 6);
          for (const [x, y] of [
            [26, -312],
            [-16, -296],
            [44, -290],
          ])
            fill(ctx, ellipse(x, y, 6, 4), withAlpha('#2A2434', 0.6));
        },
      });
      line(ctx, 'M-71-273C-36-261 40-261 77-273', '#8E8A9E', 5);
    },
  },
  /** The man in front; the other one is still waiting for supper. */
  lion: {
    hides: true,
    front(ctx) {
      const fur = (x: number, y: number, radius: number, colour: string) =>
        paint(ctx, ellipse(x, y, radius), colour, { light: 0.5, contour: 1.4 });
      // The side tufts come before the red cap, so the cap overlaps the upper ones and they seem
      // to grow out from under it.
      for (const [x, y] of [
        [-50, -216],
        [-58, -240],
        [-60, -266],
        [58, -224],
        [62, -248],
        [62, -272],
      ])
        fur(x, y, 15, CREAM);
      paint(ctx, 'M-60-264C-66-326-40-350 4-350C50-350 74-322 64-264C40-284-34-284-60-264Z', '#E83A28', {
        light: 0.3,
      });
      for (const [x, size] of [
        [-22, 17],
        [32, 15],
      ]) {
        // An eye is four discs from large to small. For a size of 17 they are gold 21, white 17,
        // pupil 8.5 and glint about 3. The pupil is shifted 4 to the right in both eyes, so they
        // look the same way.
        fur(x, -312, size + 4, GOLD);
        fur(x, -312, size, '#FFFFFF');
        fill(ctx, ellipse(x + 4, -311, size * 0.5), '#2A1420');
        fill(ctx, ellipse(x + 1, -315, size * 0.18), '#FFFFFF');
      }
      for (const x of [-44, 56]) leaf(ctx, x, -328, x < 0 ? -50 : 50, 30, '#F6A93A', 0.5);
      paint(ctx, ellipse(6, -346, 9), '#3EA868');
      // Seven teeth in an arch along the brow. The lift is (9 - tooth²) * 0.9: 8.1 for the middle
      // one, at y -278.1, and 0 for the outer two, at y -270. The 9 belongs to the limits of -3
      // and 3; with more teeth the ends would sink below -270.
      for (let tooth = -3; tooth < 4; tooth++)
        fur(5 + tooth * 17, -270 - (9 - tooth * tooth) * 0.9, 9, CREAM);
    },
  },
  /** Against sand: only the eyes look out. */
  desert: {
    hides: true,
    front(ctx, { colours }) {
      const cloth = '#E8CF9A';
      paint(
        ctx,
        'M-50-232C-62-282-46-326 4-328C52-328 66-284 55-232C52-252 48-264 41-272C22-284-16-284-34-272C-40-262-40-246-36-232Z',
        cloth,
        {
          pattern: () =>
            folds(
              ctx,
              'M-46-262C-30-296 14-312 52-286M-48-276C-30-310 10-322 46-302M-40-250C-36-270-28-276-18-282',
              cloth,
              2.6,
            ),
        },
      );
      // The second cloth covers the lower face and overlaps the ends of the hood. The eyes show in
      // the slit between the hood's inner edge, near y -272, and the top of this piece, near y
      // -230.
      paint(ctx, 'M-46-236C-24-226 10-222 46-234C50-214 40-194 12-184C-18-186-44-206-46-236Z', cloth, {
        pattern: () => folds(ctx, 'M-40-226C-14-212 20-210 44-222M-32-212C-10-198 18-198 38-208', cloth, 2.4),
      });
      line(ctx, 'M-34-273C-16-285 22-285 41-273', colours.sash, 5);
      gem(ctx, 11, -283, 5, '#3EB8B0');
    },
  },
  /** An umbrella that grows in the pond. */
  lotusLeaf: {
    front(ctx) {
      paint(
        ctx,
        'M-84-262C-92-300-48-332 4-334C58-334 100-300 92-264C78-274 70-258 58-266C46-274 36-260 22-268C8-274-2-262-16-268C-32-274-40-260-54-266C-66-272-74-258-84-262Z',
        '#4FA85A',
        {
          light: 0.4,
          pattern: () =>
            line(ctx, 'M4-330L-70-270M4-330L-36-268M4-330L2-268M4-330L40-268M4-330L76-272', '#A8DC8A', 2.4),
        },
      );
      // The stem starts at (4, -330), where the ribs of the leaf also meet; move the two together.
      line(ctx, 'M4-330C2-344 10-350 16-352', '#3A7A42', 6);
      fill(ctx, ellipse(34, -306, 6, 4), 'rgba(255,255,255,.85)');
    },
  },
  /** A rider's cap with fur and a hawk's feather. */
  rider: {
    covers: true,
    front(ctx) {
      // The feather stands first so that the crown of the cap covers its quill.
      placed(ctx, { x: -30, y: -306, turn: -38 }, () => {
        paint(ctx, 'M0 0C-12-26-10-60 4-80C14-58 14-24 0 0Z', '#F4E6C8');
        for (const y of [-22, -40, -58]) line(ctx, `M-7 ${y}L9 ${y - 6}`, '#7A4A2A', 4);
      });
      paint(ctx, 'M-44-270C-40-316-10-338 6-344C22-336 48-314 50-270Z', '#B8402E', {
        pattern: () => line(ctx, 'M6-344C-6-320-10-300-10-276M6-344C20-320 26-300 26-276', GOLD, 3),
      });
      for (let tuft = 0; tuft < 9; tuft++) {
        // Nine tufts from x -52 to 60 along half a sine wave: the ends lie at y -264 and the
        // middle one at -280. The divisor 8 is the number of tufts less one; change both, or the
        // arch ends lopsided.
        const x = -52 + tuft * 14;
        paint(ctx, ellipse(x, -264 - Math.sin((tuft / 8) * Math.PI) * 16, 12), '#8A5A3A', {
          light: 0.4,
          contour: 1.4,
        });
      }
    },
  },
  /** His wares stand in his hat. */
  dough: {
    covers: true,
    front(ctx) {
      squat(ctx, 0.84, () => {
        // The figures are painted before the cap, which hides the feet of their sticks. `as const`
        // keeps the rows as tuples; without it x and turn would be typed as number or string and
        // would not fit `placed`.
        for (const [x, turn, colour] of [
          [-26, -22, '#F27A9A'],
          [6, 0, '#6FC07A'],
          [34, 20, '#F6C040'],
        ] as const)
          placed(ctx, { x, y: -302, turn }, () => {
            line(ctx, 'M0 0V-26', '#8A5A2A', 4);
            paint(ctx, ellipse(0, -30, 12, 13), colour);
            paint(ctx, ellipse(0, -48, 9.5), '#FFE6CC');
            fill(ctx, ellipse(-3, -49, 1.6), '#4A1C22');
            fill(ctx, ellipse(4, -49, 1.6), '#4A1C22');
          });
        cap(ctx, '#F4E2C0');
        brim(ctx, CLAY, 11);
      });
    },
  },
  /** One foot in a thousand years. */
  stalagmite: {
    covers: true,
    front(ctx) {
      // Pressed to 0.78: the tip at y -392 comes down to about -363.
      squat(ctx, 0.78, () => {
        const stone = '#A89C94';
        paint(
          ctx,
          'M-52-256C-50-290-36-296-32-326L-24-312C-18-340-8-366 4-392C12-362 20-340 24-318L34-334C38-304 58-290 56-256C32-274-28-276-52-256Z',
          stone,
          {
            light: 0.45,
            pattern: () =>
              folds(
                ctx,
                'M4-384C-4-340-14-300-18-266M4-370C10-330 18-300 22-268M-34-310L-38-264M36-316L42-266',
                stone,
                2.6,
              ),
          },
        );
        fill(ctx, 'M-32-326L-24-312L-29-296C-33-306-34-314-32-326Z', withAlpha(lighten(stone, 0.7), 0.7));
        for (const [x, y] of [
          [-40, -272],
          [-30, -280],
          [44, -276],
        ])
          paint(ctx, ellipse(x, y, 8, 5), '#7FA85A', { contour: 1.1 });
      });
    },
  },
  /** The ladle is never far. */
  ladle: {
    covers: true,
    behind(ctx) {
      // The handle runs on under the bowl of the ladle, so the bowl has to follow it.
      line(ctx, 'M-20-290L34-352', '#5A3A1C', 9);
      line(ctx, 'M-20-290L34-352', '#C98A4A', 5);
      paint(ctx, ellipse(42, -350, 19, 15), '#A8683A', { light: 0.4 });
      fill(ctx, ellipse(42, -354, 13, 7), '#FFF6E0');
    },
    front(ctx) {
      cap(ctx, '#FFFDF6', () =>
        folds(
          ctx,
          'M-44-262C-30-290-6-306 20-308M-40-272C-20-296 20-300 48-284M-20-276C4-288 34-286 52-268',
          '#E8D8C0',
          2.6,
        ),
      );
      paint(
        ctx,
        'M-42-262C-60-276-74-270-76-258C-68-256-60-252-54-248C-64-242-68-232-66-222C-54-228-44-238-38-250Z',
        '#FFFDF6',
      );
      // The band comes last. It starts beside the knot at the left and covers the place where the
      // loose ends join the cap.
      line(ctx, 'M-44-260C-20-278 28-278 50-260', '#E8703A', 4);
    },
  },
  /** It was on its way to the shore, and thought better of it. */
  wave: {
    front(ctx) {
      const curl = (x: number, y: number, size: number) =>
        placed(ctx, { x, y, stretchX: size }, () => {
          paint(
            ctx,
            'M-34 26C-36-14-10-40 20-36C38-32 42-12 30-4C30-16 20-22 10-16C-2-8 2 12 22 24Z',
            '#2F74B4',
            {
              light: 0.4,
              pattern: () => line(ctx, 'M-24 22C-26-6-8-26 14-26M-12 22C-14 2-6-10 4-14', '#A4E9FF', 3.4),
            },
          );
          // The foam is placed in the curl's own coordinates, along its crest, and so grows and
          // shrinks with it.
          for (const [foamX, foamY, radius] of [
            [16, -36, 6],
            [27, -31, 7],
            [35, -20, 7],
            [32, -8, 5],
          ])
            paint(ctx, ellipse(foamX, foamY, radius), '#FFFFFF', { contour: 1.2, dark: 0.12 });
        });
      // The two outer curls first, then the largest in the middle on top of them. The brim closes
      // the row at the foot.
      curl(-26, -292, 0.9);
      curl(28, -294, 0.8);
      curl(4, -306, 1.1);
      brim(ctx, '#F0C05A', 7);
    },
  },
  /** It has never left the shore; neither has he. */
  stoneBoat: {
    front(ctx) {
      const stone = '#C4C8CC';
      // Built from back to front: the cabin ends at y -304, where the deck begins, and the roof
      // covers its upper edge. The hull comes last and closes the joint.
      paint(ctx, roundedBox(-24, -330, 52, 26, 2), '#E8DCC4', { light: 0.4 });
      for (const x of [-14, 2, 18])
        paint(ctx, roundedBox(x - 4, -324, 9, 14, 1), '#B8442E', { contour: 1.2 });
      paint(ctx, 'M-40-326C-28-332-18-338-14-348H18C22-338 32-332 44-326C20-322-16-322-40-326Z', '#3E6A8C', {
        light: 0.4,
      });
      paint(
        ctx,
        'M-62-322C-50-308-40-304-30-304H38C50-304 60-312 72-328C72-296 54-278 30-274H-22C-46-276-60-296-62-322Z',
        stone,
        {
          light: 0.5,
          pattern: () =>
            folds(
              ctx,
              'M-56-304C-30-292 40-292 66-308M-34-292V-276M-6-294V-274M22-294V-274M46-298L42-280',
              stone,
              2.4,
            ),
        },
      );
      fill(ctx, ellipse(50, -300, 4), '#2A1420');
    },
  },
  /** Pipes that nobody has heard to the end. */
  pipes: {
    topKnot: true,
    front(ctx) {
      for (const [x, long, colour] of [
        [-26, 34, '#C8B45A'],
        [-14, 48, '#A8C060'],
        [-2, 60, '#C8B45A'],
        [10, 66, '#A8C060'],
        [22, 54, '#C8B45A'],
        [34, 40, '#A8C060'],
      ] as const) {
        // The box starts at -286 less the length and is as tall as the length, so the pipes differ
        // at the top but end together at y -286. They stand 12 apart and are 11 wide, which leaves
        // a gap of 1. The mark moves with the length: for 60 it lies at y -315.
        paint(ctx, roundedBox(x - 5.5, -286 - long, 11, long, 3), colour, { light: 0.45 });
        line(ctx, `M${x - 4} ${-282 - long * 0.55}H${x + 4}`, '#6A6A24', 2);
      }
      paint(ctx, 'M-36-304C-16-314 24-314 46-303L43-287C24-298-16-298-34-288Z', '#B8442E', { light: 0.4 });
      gem(ctx, 8, -302, 4.5, '#8FD8B8');
    },
  },
  /** The wood that nobody finds him in. */
  thicket: {
    hides: true,
    front(ctx, wearer) {
      // The hood of the common headgear is the ground, and the wearer is passed on because that
      // painter takes it. The leaves must follow, or the hood would cover their stalks.
      COMMON.hood.front(ctx, wearer);
      for (const [x, y, turn, long] of [
        [-34, -300, -74, 38],
        [-34, -300, -36, 46],
        [-32, -302, 0, 44],
        [-30, -300, 36, 36],
        [34, -312, 14, 40],
        [36, -310, 56, 38],
      ])
        leaf(ctx, x, y, turn, long, '#9CCB4A', 0.16);
    },
  },
} satisfies Record<string, HeadgearPaint>;
