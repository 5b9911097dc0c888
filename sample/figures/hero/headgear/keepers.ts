/** Each of the ten keepers wears the lamp of the place that it lights. */
import { ellipse, fill, folds, GOLD, glowing, line, paint, placed } from '../../../art/kit/brush';
import type { Ctx } from '../../rig/types';
import { bell, cap, flame, gem, type HeadgearPaint, leaf, paperLamp, star } from './pieces';

/** Where it stands on the crown of the head. */
const TOP = { x: 4, y: -288 };

const circlet = (ctx: Ctx, colour = GOLD) =>
  paint(ctx, 'M-48-264C-26-286 30-287 53-266L51-250C28-270-24-269-46-248Z', colour, { light: 0.5 });

const cloud = (ctx: Ctx, x: number, y: number, size: number) =>
  placed(ctx, { x, y, stretchX: size }, () => {
    paint(ctx, 'M-24 8C-34 6-34-8-22-9C-20-22 0-24 5-13C16-19 28-10 23 0C30 2 28 9 20 9Z', '#F4FBFF', {
      light: 0.5,
    });
    line(ctx, 'M-12 0C-12-9 2-9 2-1C2 5-6 5-6 1', '#8FB8DC', 2.4);
  });

export const KEEPERS = {
  /** Bamboo around a paper lamp: the valley where the road begins. */
  valleyLamp: {
    front(ctx) {
      circlet(ctx, '#7FB06A');
      for (const [x, turn] of [
        [-40, -74],
        [-26, -48],
        [34, 50],
        [48, 76],
      ])
        leaf(ctx, x, -266, turn, 52, '#5FB068', 0.2);
      paperLamp(ctx, TOP.x, -332, 1.35, '#F0B040');
    },
  },
  /** The bell that wakes the ridge. */
  bellLamp: {
    front(ctx) {
      circlet(ctx);
      for (let ray = -3; ray <= 3; ray++)
        placed(ctx, { ...TOP, turn: ray * 25 }, () =>
          paint(ctx, 'M-5-30L0-56L5-30Z', '#F6A93A', { contour: 1.2, light: 0.5 }),
        );
      paint(ctx, ellipse(TOP.x, -292, 31, 28), '#FFE08A', { light: 0.6 });
      bell(ctx, TOP.x, -304, 1.3);
    },
  },
  /** Fire out of the snow. */
  snowLamp: {
    covers: true,
    front(ctx) {
      flame(ctx, TOP.x - 2, -304, 1.25);
      cap(ctx, '#8FC3E0', () =>
        folds(ctx, 'M-20-314C-34-300-38-284-38-268M28-314C42-300 46-284 46-268', '#8FC3E0'),
      );
      for (let tuft = 0; tuft < 7; tuft++)
        paint(ctx, ellipse(-46 + tuft * 16.6, -258 - Math.sin((tuft / 6) * Math.PI) * 15, 13), '#FFFFFF', {
          contour: 1.2,
        });
    },
  },
  /** A roof of the old capital, its lamps still lit. */
  palaceLamp: {
    front(ctx) {
      circlet(ctx, '#C8402E');
      paint(ctx, 'M-26-278L-24-304H32L34-278C16-284-8-284-26-278Z', '#E8654A', { light: 0.4 });
      for (const x of [-12, 4, 20]) fill(ctx, ellipse(x, -291, 5, 8), '#FFE68A');
      paint(
        ctx,
        'M-52-298C-32-302-20-314-16-330H24C28-314 40-302 60-298C56-306 56-306 50-300H-42C-48-306-48-306-52-298Z',
        '#3E5A6E',
        {
          light: 0.4,
          pattern: () => folds(ctx, 'M-8-330L-22-300M4-330V-300M16-330L30-300', '#3E5A6E'),
        },
      );
      line(ctx, 'M-16-331H24', GOLD, 5);
    },
  },
  /** The pearl of the bay in its shell. */
  pearlLamp: {
    front(ctx) {
      paint(
        ctx,
        'M4-276C-40-280-50-308-42-326C-34-322-32-324-30-336C-22-332-18-334-14-344C-6-338 0-340 4-348C8-340 14-338 22-344C26-334 30-332 38-336C40-324 42-322 50-326C58-308 48-280 4-276Z',
        '#F2B8C8',
        {
          light: 0.6,
          pattern: () =>
            folds(ctx, 'M4-278L-28-328M4-278L-12-338M4-278V-342M4-278L20-338M4-278L36-328', '#D88AA8', 2.4),
        },
      );
      circlet(ctx, '#BFD8E4');
      glowing(ctx, '#FFFFFF', 12, () => paint(ctx, ellipse(TOP.x, -294, 15), '#FFF6EC', { light: 0.7 }));
    },
  },
  /** Clouds that carry a star. */
  cloudLamp: {
    front(ctx) {
      star(ctx, TOP.x, -322, 22, '#FFE68A');
      circlet(ctx, '#9CC8E8');
      for (const [x, y, size] of [
        [-42, -268, 0.9],
        [48, -270, 0.9],
        [-18, -288, 1],
        [28, -290, 1.05],
      ])
        cloud(ctx, x, y, size);
    },
  },
  /** A wheel of the city of machines, turned by its own flame. */
  wheelLamp: {
    front(ctx) {
      for (let tooth = 0; tooth < 10; tooth++)
        placed(ctx, { x: TOP.x, y: -306, turn: tooth * 36 }, () =>
          paint(ctx, 'M-6-26L-4-40H4L6-26Z', '#B9782A', { contour: 1.3 }),
        );
      paint(ctx, ellipse(TOP.x, -306, 30), '#D89A3E', { light: 0.5 });
      paint(ctx, ellipse(TOP.x, -306, 18), '#4A2A3E');
      flame(ctx, TOP.x - 1, -291, 0.62);
      circlet(ctx, '#B9782A');
      for (const x of [-32, 4, 40]) fill(ctx, ellipse(x, x === 4 ? -274 : -265, 3), '#FFE9B0');
    },
  },
  /** Red lilies from the bank where people forget. */
  lilyLamp: {
    front(ctx) {
      circlet(ctx, '#5A4A8E');
      for (const [x, y, size] of [
        [-34, -276, 1],
        [42, -278, 0.95],
        [4, -294, 1.25],
      ])
        placed(ctx, { x, y, stretchX: size }, () => {
          for (let petal = 0; petal < 7; petal++)
            placed(ctx, { turn: petal * 34 - 102 }, () => {
              line(ctx, 'M0 0C-7-14-4-26 8-30', '#7A1428', 8);
              line(ctx, 'M0 0C-7-14-4-26 8-30', '#F0463C', 5);
            });
          fill(ctx, ellipse(0, -3, 5), '#FFE08A');
        });
    },
  },
  /** The stars of the river in the sky. */
  starLamp: {
    front(ctx) {
      line(ctx, 'M-50-272C-34-336 42-338 58-274', '#2A2A5E', 9);
      line(ctx, 'M-50-272C-34-336 42-338 58-274', '#8F9CE8', 5);
      circlet(ctx, '#6A78C8');
      for (const [x, y, size] of [
        [-46, -290, 12],
        [-24, -315, 14],
        [4, -324, 19],
        [32, -316, 14],
        [54, -291, 12],
      ])
        star(ctx, x, y, size, '#FFF3B8');
      gem(ctx, TOP.x, -276, 7, '#8FE0F2');
    },
  },
  /** A board with strings of beads in the colours of all that there is. */
  summitLamp: {
    front(ctx) {
      paint(ctx, 'M-36-266C-38-286-34-300-26-308H36C44-300 46-286 43-268C24-280-18-279-36-266Z', '#3A2C5E', {
        light: 0.4,
      });
      circlet(ctx);
      gem(ctx, TOP.x, -290, 8, '#E8502E');
      paint(ctx, 'M-60-304L-48-318H62L74-304L68-297H-54Z', '#4A2A5E', { light: 0.4 });
      line(ctx, 'M-56-299H70', GOLD, 4.5);
      const beads = ['#E8502E', '#F6C23C', '#4FAE5E', '#FFF6E0', '#3E94D0'];
      for (const x of [-50, -38, 52, 64])
        for (const [index, colour] of beads.entries())
          paint(ctx, ellipse(x, -289 + index * 9, 4.4), colour, { contour: 1.1, light: 0.5 });
    },
  },
} satisfies Record<string, HeadgearPaint>;

/** In the order of the places. */
export const LAMPS = Object.keys(KEEPERS) as (keyof typeof KEEPERS)[];
