/** Pairs of wings that beat. They are figures like any other: the feet of whoever wears them stand at (0, 0). */
import {
  curveThrough,
  ellipse,
  fill,
  GOLD,
  glowing,
  line,
  paint,
  placed,
  radial,
  VERMILION,
} from '../../art/kit/brush';
import { chanceOf } from '../../art/kit/chance';
import { withAlpha } from '../../art/kit/colour';
import { bonesAt } from '../monsters/creature';
import { key, poseByName } from '../monsters/named';
import { layer } from '../rig/layers';
import type { Figure, Painter } from '../rig/types';

/** Between the shoulder blades. */
const ROOT = { x: -6, y: -185 };
/**
 * Length of one full beat. The second key of the motion is set as a share of it, so changing this
 * number alters the speed and keeps the rhythm.
 */
const BEAT = 1200;

/** A pair from its right wing, painted from its root at (0, 0): up to 230 wide, 220 high and 170 low. */
export function wingPair(wing: Painter): Figure {
  // The layer and its bone go by the same name, `left` or `right`. The painter knows the right
  // wing alone; `to` = -1 mirrors it for the left, while `stretchY` stays 1 so that it is not
  // turned over.
  const side = (name: string, to: number) =>
    layer(name, name, (ctx) => placed(ctx, { ...ROOT, stretchX: to, stretchY: 1 }, wing), { rimless: true });
  // A mirrored wing has to turn the other way, so the left gets the opposite sign; width and
  // height are the same for both. A turn of 5 means 5 on the right and -5 on the left.
  const spread = (time: number, turn: number, wide: number, y: number) =>
    key(time, { right: { turn, wide, y }, left: { turn: -turn, wide, y } });
  // Both bones sit at ROOT, so the wings turn and narrow about the shoulder. The second key lies
  // at 720 of 1200, which leaves 480 for the way back: one stroke is slower than the other. The
  // 470 of the portrait is a little more than two wings of 230.
  return {
    portrait: [ROOT.x, ROOT.y - 10, 470],
    bones: bonesAt({ left: ['all', ROOT.x, ROOT.y], right: ['all', ROOT.x, ROOT.y] }),
    strands: [],
    layers: [side('left', -1), side('right', 1)],
    rest: {},
    pose: poseByName,
    motions: {
      wait: { lasts: BEAT, loops: true, keys: [spread(0, 5, 0, -3), spread(BEAT * 0.6, -9, -0.24, 3)] },
    },
  };
}

const kite: Painter = (ctx) => {
  // Ribbons come first, so that the panels cover their upper ends. The dark line is 3 wider than
  // the colour, an edge of 1.5 on both sides.
  for (const [way, colour] of [
    ['M60 60C90 90 50 120 84 158', VERMILION],
    ['M116 100C150 106 140 136 180 146', '#3E94D0'],
  ]) {
    line(ctx, way, '#5A2434', 11);
    line(ctx, way, colour, 8);
  }
  paint(ctx, 'M0 4L130 -14L84 26L124 108L0 36Z', '#2F6A9C', {
    dye: '#7FE0D0',
  });
  paint(
    ctx,
    'M0-10C40-90 130-150 222-150C206-120 204-96 210-70C186-60 176-40 174-14C120-18 60-8 0 10Z',
    '#FFF4DC',
    {
      // The red ellipse and its ring reach far past the tip of the wing, so just their inner part
      // shows on it. The gold dot follows the petals to hide where the five meet.
      pattern() {
        fill(ctx, ellipse(240, -110, 84, 120), VERMILION);
        line(ctx, ellipse(240, -110, 98, 136), '#2F9C9C', 12);
        for (let petal = 0; petal < 5; petal++)
          placed(ctx, { x: 96, y: -54, turn: petal * 72 }, () =>
            paint(ctx, ellipse(0, -15, 10, 14), '#F28AA0', { contour: 1 }),
          );
        fill(ctx, ellipse(96, -54, 7), GOLD);
      },
    },
  );
  // One path holds all three spars, and the uppermost follows the leading edge of the panel. It is
  // drawn twice, dark and then light, after both panels so that it lies across them.
  const spars = 'M0-8C40-90 130-150 222-150M0 0L208-70M0 6L172-14';
  line(ctx, spars, '#6A3A22', 5);
  line(ctx, spars, '#E0B070', 2.4);
};

const butterfly: Painter = (ctx) => {
  const lobe = (shape: string, colour: string, veins: string, spots: number[][]) =>
    paint(ctx, shape, colour, {
      fill: radial(ctx, 0, 0, 230, ['#FFF0FA', '#7FD0F4', colour, '#4C2390']),
      // The border is the outline itself drawn 26 wide, so about half of it falls inside the wing.
      // It covers the ends of the veins, and the spots come last because they sit on it.
      pattern() {
        line(ctx, veins, withAlpha('#3A1C6A', 0.6), 2.6);
        line(ctx, shape, '#34185A', 26);
        for (const [x, y, size] of spots) fill(ctx, ellipse(x, y, size), '#FFE9B0');
      },
    });
  // The lower lobe is painted first so that the upper one overlaps it at the root. Both take their
  // gradient from (0, 0) with the same radius, which lets the colours run on from one to the
  // other.
  lobe(
    'M0 2C60-14 160 0 160 58C160 84 140 98 128 104C136 124 146 140 142 156C124 146 112 124 102 112C46 112 14 56 0 2Z',
    '#E070C0',
    'M0 2L150 44M0 2L128 96M0 2L74 100',
    [
      [150, 50, 4],
      [144, 80, 4],
      [116, 104, 4],
      [80, 101, 4],
    ],
  );
  lobe(
    'M0 0C20-90 110-184 196-178C232-172 214-112 192-76C170-24 80 6 0 0Z',
    '#9A5AE0',
    'M0 0Q80-120 176-170M0 0Q110-90 204-130M0 0Q110-50 186-76M0 0Q90-16 146-30',
    [
      [190, -170, 5],
      [207, -148, 5],
      [201, -116, 5],
      [187, -84, 5],
      [168, -54, 4],
      [140, -32, 4],
    ],
  );
};

const fireflies: Painter = (ctx) => {
  // Started afresh in every painting, so the left and the right wing draw the same numbers and
  // their sparks mirror each other. An extra call of `chance` would move all the sparks after it.
  const chance = chanceOf(5);
  // Counts down so that the longest plume is painted last and lies on top: stream 5 is 136 long at
  // 51 degrees, stream 0 is 236 long at -44.
  for (let stream = 5; stream >= 0; stream--) {
    const length = 236 - stream * 20;
    placed(ctx, { turn: -44 + stream * 19 }, () => {
      const plume = curveThrough(
        [
          [0, 0],
          [length * 0.5, -8],
          [length, -34],
          [length * 0.62, 22],
        ],
        true,
        0.6,
      );
      // The radius is the plume's own length, so short plumes pass through all four shades as
      // well.
      const light = radial(ctx, 0, 0, length, ['#1E6A78', '#2FB89A', '#B6F58A', '#FFFBC8']);
      glowing(ctx, '#8CFFB0', 10, () => paint(ctx, plume, '#2FB89A', { fill: light, shade: 0.4 }));
      for (let fly = 0; fly < 5; fly++) {
        // Sparks keep to the outer part, from 35% of the length to the tip, between 28 above and
        // 22 below the axis, with a radius from 2 to 5.
        const spark = ellipse(length * (0.35 + chance() * 0.65), chance() * 50 - 28, 2 + chance() * 3);
        glowing(ctx, '#FFF27A', 8, () => fill(ctx, spark, '#FFFDE0'));
      }
    });
  }
};

/** The wing fashions by their `resources`. */
export const FASHION_WINGS: Record<number, Painter> = { 101: kite, 102: butterfly, 103: fireflies };
