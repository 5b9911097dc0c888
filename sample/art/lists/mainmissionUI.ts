/** The ladder of a chapter: four lanterns on a road, and the medallion for the boss's face behind its seal. */
import { FACE } from '../../../src/layouts/battleUI/mainmissionUI';
import { lantern } from '../frames';
import { ellipse, fill, line, outline, placed, radial, shadowed, within } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { writeGold } from '../kit/text';
import { area } from '../parts/area';
import { medallion } from '../parts/medallion';
import { goldRim, waves } from '../parts/ornament';
import type { Enamel } from '../parts/palette';
import type { Picture, Pictures } from '../picture';

/**
 * The numbered stop and the lit one have the same size, and their medallions the same centre and
 * radius, so one can replace the other without a jump.
 */
const stop = (number: string): Picture => ({
  width: 136,
  height: 136,
  draw: (ctx) => {
    medallion(ctx, 68, 66, 60, 'azure');
    writeGold(ctx, number, 68, 66, 62, { align: 'center' });
  },
});

const lit: Picture = {
  width: 136,
  height: 136,
  draw: (ctx) => {
    medallion(ctx, 68, 66, 60, 'gold');
    // The lantern is drawn at 0.7 of its size, 5 above the medallion's centre.
    placed(ctx, { x: 68, y: 61, stretchX: 0.7 }, () => lantern(ctx, 16));
  },
};

const halo: Picture = {
  width: 190,
  height: 190,
  draw: (ctx, { width }) => {
    const radius = width / 2;
    // Inside the first stop the colour is even, so with a radius of 95 there is a full disc of 57.
    // From there the light turns golden at about 68 and is gone at 95, the picture's edge.
    const light = radial(ctx, radius, radius, radius, [
      [0.6, '#FFF6C8'],
      [0.72, withAlpha('#FFC94A', 0.7)],
      [1, withAlpha('#FF9A3A', 0)],
    ]);
    fill(ctx, ellipse(radius, radius, radius), light);
  },
};

const boss = (colour: Enamel): Picture => ({
  width: 220,
  height: 220,
  draw: (ctx) => {
    // The medallion reaches from y 12 to 204, so the name at 188 is written across its lower part
    // and has to follow it.
    medallion(ctx, 110, 108, 96, colour);
    writeGold(ctx, '首领', 110, 188, 42, { align: 'center', spread: 4 });
  },
});

/** What is seen of the boss's face. */
const face: Picture = {
  width: FACE.size,
  height: FACE.seen,
  // The circle is a full one of FACE.size, while the picture is only FACE.seen high; whatever
  // reaches below that is cut off by the picture's edge.
  draw: (ctx) => fill(ctx, ellipse(FACE.size / 2, FACE.size / 2, FACE.size / 2), '#FFFFFF'),
};

/** The upper left quarter of a ring around the picture's lower right corner. */
const cover: Picture = {
  width: 160,
  height: 160,
  draw: (ctx, { width, height }) => {
    // The arc of radius 86 from (70, 156) to (156, 70) has its centre at (156, 156), just inside
    // the lower right corner. It forms the ring's inner edge, and the curves before it form the
    // scalloped outer one.
    const petal =
      'M156 8C120 4 96 30 78 34C60 36 44 36 36 36C36 44 36 60 34 78C30 96 4 120 8 156H70A86 86 0 0 1 156 70Z';
    // The colours spread from the lower right corner itself, so they lie as bands along the ring:
    // the palest up to 90 away, the middle tone at 135, the darkest at 180.
    fill(
      ctx,
      petal,
      radial(ctx, width, height, 180, [
        [0.5, '#FFE894'],
        [0.75, '#F6A93A'],
        [1, '#CE6A1E'],
      ]),
    );
    within(ctx, petal, () => waves(ctx, area(0, 0, width, height), withAlpha('#FFF6CF', 0.45), 24));
    // The dark line is 6 wide and the gold one over it 3, which leaves 1.5 of dark on both sides
    // of the gold.
    outline(ctx, petal, '#4A2010', 6);
    outline(ctx, petal, goldRim(ctx, 0, 0, width, height), 3);
  },
};

const road: Picture = {
  width: 620,
  height: 580,
  draw: (ctx) => {
    // The way bends through four corners, from upper left clockwise to lower left, then runs
    // straight to (310, 290), the middle of the picture.
    const way = 'M95 95Q310 10 525 95Q610 290 525 485Q310 570 95 485L310 290';
    shadowed(ctx, { blur: 6, down: 3 }, () => line(ctx, way, '#FFF1D0', 16));
    ctx.setLineDash([12, 14]);
    line(ctx, way, '#C98A45', 4);
    // The dashes would stay set on the context and break up later lines, so they are cleared as
    // soon as the path is drawn.
    ctx.setLineDash([]);
  },
};

export default {
  'mainmissionUI/stop1.png': stop('一'),
  'mainmissionUI/stop2.png': stop('二'),
  'mainmissionUI/stop3.png': stop('三'),
  'mainmissionUI/stop4.png': stop('四'),
  'mainmissionUI/lit.png': lit,
  'mainmissionUI/halo.png': halo,
  'mainmissionUI/face.png': face,
  'mainmissionUI/cover.png': cover,
  'mainmissionUI/road.png': road,
  'mainmissionUI/img_boss1.png': boss('red'),
  'mainmissionUI/img_boss2.png': boss('night'),
} satisfies Pictures;
