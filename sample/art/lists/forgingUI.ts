/** The forge: the four kinds of runes, and a bar with only a rim, which lets the one behind it show. */
import { goldRim } from '../parts/ornament';
import { medal, meter, type Picture, type Pictures } from '../picture';

const openBar: Picture = {
  ...meter('experience', 120, 30),
  draw(ctx, { width, height }) {
    ctx.beginPath();
    ctx.roundRect(2, 2, width - 4, height - 4, height / 2);
    ctx.strokeStyle = goldRim(ctx, 0, 0, width, height);
    ctx.lineWidth = 2;
    ctx.stroke();
  },
};

export default {
  'forgingUI/img_fw1.png': medal('eagle-emblem', 'red'),
  'forgingUI/img_fw2.png': medal('turtle-shell', 'azure'),
  'forgingUI/img_fw3.png': medal('sea-dragon', 'jade'),
  'forgingUI/img_fw4.png': medal('tiger-head', 'gold'),
  'forgingUI/pb_front.png': openBar,
} satisfies Pictures;
