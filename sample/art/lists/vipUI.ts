/** Top-ups: heaps of gold that grow with the price, the mark of a first one, and the stroke through an old price. */
import { ellipse, fill, line, radial } from '../kit/brush';
import { coin } from '../parts/coin';
import { label, type Picture, type Pictures } from '../picture';

/** The coins in each row of a heap, from the top down, and their size. */
const heap = (rows: number[], size: number): Picture => ({
  width: 160,
  height: 96,
  draw(ctx, { width, height }) {
    const middle = width / 2;
    const glow = radial(ctx, middle, height / 2, height / 2, ['rgba(255,200,80,.7)', 'rgba(255,200,80,0)']);
    fill(ctx, ellipse(middle, height / 2, height / 2), glow);
    rows.forEach((count, row) => {
      const y = height - 6 - size / 2 - (rows.length - 1 - row) * size * 0.44;
      for (let place = 0; place < count; place++)
        coin(ctx, middle + (place - (count - 1) / 2) * size * 0.66, y, size, 'gold');
    });
  },
});

export default {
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
    draw: (ctx, { width }) => line(ctx, `M4 7L${width - 4} 3`, '#DC3A2E', 3),
  },
} satisfies Pictures;
