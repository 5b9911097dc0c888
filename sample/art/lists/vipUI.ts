/** VIP and top-ups: the crest, the signs of privileges, the silk under a gift, heaps of gold that grow with the price. */
import { GIFT, HEAD, privilegeSigns, privilegeSkin } from '../../../src/layouts/modules/vipUI/vipUIUI';
import { glow } from '../../effects/light';
import { ellipse, fill, line, outline, radial, roundedBox, within } from '../kit/brush';
import { area } from '../parts/area';
import { coin } from '../parts/coin';
import { icon } from '../parts/icon';
import { medallion } from '../parts/medallion';
import { corners, goldRim, rays, waves } from '../parts/ornament';
import { label, medal, type Picture, type Pictures } from '../picture';
import { poster } from '../scenes/poster';

/**
 * Paints the pictures of the VIP pages, with the sizes of crest and silk and the list of
 * privileges taken from the layout. Crest, silk and heaps are each built from back to front: light
 * or ground first, then the gold. The heaps share one function that turns a list of row lengths
 * into a pile, so a dearer offer needs only more coins and a smaller size.
 */
const crest = poster(
  { hour: 'night', seed: 88, landmark: 'none' },
  HEAD.height,
  (ctx, x, y) => {
    glow(ctx, x, y, 130, '#FFC860', 0.7);
    medallion(ctx, x, y - 2, 68, 'red');
    icon(ctx, 'gold-crown', x, y - 6, 96, ['#F4C040', '#FFE08A']);
  },
  0.2,
);

/** Red silk in rays, with gold spilt in its lower corners. */
const silk: Picture = {
  ...GIFT,
  draw(ctx, { width, height }) {
    const shape = roundedBox(2, 2, width - 4, height - 6, 16);
    // Rays, waves and coins reach beyond the silk and are cut at its edge.
    within(ctx, shape, () => {
      fill(ctx, shape, radial(ctx, width / 2, 110, 360, ['#F08A4A', '#BC3430', '#6A1630']));
      rays(ctx, width / 2, 110, [340, 250], 0.3);
      waves(ctx, area(0, height - 60, width, 60), 'rgba(248,208,128,.25)', 26);
      // Distances from the side and from the bottom. Each coin is mirrored to the other corner,
      // and the lowest comes last so that it lies in front.
      for (const [x, y] of [
        [40, 54],
        [22, 30],
        [66, 28],
        [44, 16],
      ])
        for (const side of [x, width - x]) coin(ctx, side, height - y, 42, 'gold');
    });
    // Outside the clip, which would cut off the outer half of the rim.
    outline(ctx, shape, goldRim(ctx, 0, 0, width, height), 3);
    corners(ctx, area(6, 6, width - 12, height - 14), 0.8);
  },
};

/** The coins in each row of a heap, from the top down, and their size. */
const heap = (rows: number[], size: number): Picture => ({
  width: 160,
  height: 96,
  draw(ctx, { width, height }) {
    const middle = width / 2;
    // Inside this method the name stands for a gradient and hides the imported glow function.
    const glow = radial(ctx, middle, height / 2, height / 2, ['rgba(255,200,80,.7)', 'rgba(255,200,80,0)']);
    fill(ctx, ellipse(middle, height / 2, height / 2), glow);
    rows.forEach((count, row) => {
      // The last row rests 6 above the lower edge, and each row before it lies 0.44 of a coin
      // higher. For [1, 2] at size 50 the rows are at 43 and 65. Upper rows are drawn first, so
      // lower ones overlap them.
      const y = height - 6 - size / 2 - (rows.length - 1 - row) * size * 0.44;
      // Centres the row: two coins of size 50 lie 16.5 to either side of the middle. More rows
      // need a smaller size to stay within 160 × 96.
      for (let place = 0; place < count; place++)
        coin(ctx, middle + (place - (count - 1) / 2) * size * 0.66, y, size, 'gold');
    });
  },
});

/**
 * The privileges' signs come from the layout's own table, so a privilege added there gets its
 * medal here under the path that privilegeSkin gives.
 */
export default {
  'vipUI/head.png': crest,
  'vipUI/gift.png': silk,
  ...Object.fromEntries(
    Object.entries(privilegeSigns).map(([kind, [sign, colour]]) => [
      privilegeSkin(kind),
      medal(sign, colour, '', 54),
    ]),
  ),
  'vipUI/img_yb1.png': heap([1], 62),
  'vipUI/img_yb2.png': heap([1, 2], 50),
  'vipUI/img_yb3.png': heap([2, 3], 48),
  'vipUI/img_yb4.png': heap([1, 2, 3], 44),
  'vipUI/img_yb5.png': heap([2, 3, 4], 43),
  'vipUI/img_yb6.png': heap([2, 3, 4, 5], 38),
  'vipUI/img_scsb.png': label('首充双倍', 'hot', 32),
  'vipUI/img_hx.png': {
    width: 190,
    height: 10,
    // Runs from (4, 7) to (186, 3), rising slightly to the right.
    draw: (ctx, { width }) => line(ctx, `M4 7L${width - 4} 3`, '#DC3A2E', 3),
  },
} satisfies Pictures;
