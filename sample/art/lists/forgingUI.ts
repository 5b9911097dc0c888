/** The forge: the four kinds of runes, the setting of a gem, the smith's block, and a bar with only a rim, which lets the one behind it show. */
import { shrunk } from '../parts/area';
import { corners, goldRim } from '../parts/ornament';
import { lacquerBox } from '../parts/panel';
import { medal, meter, type Picture, type Pictures } from '../picture';
import { smithBlock } from '../scenes/smithy';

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

const socket: Picture = {
  width: 88,
  height: 88,
  draw(ctx, at) {
    lacquerBox(ctx, shrunk(at, 5), 14);
    corners(ctx, shrunk(at, 5), 0.45);
  },
};

export default {
  'forgingUI/smith.png': { width: 190, height: 190, draw: smithBlock },
  'forgingUI/socket.png': socket,
  'forgingUI/img_fw1.png': medal('eagle-emblem', 'red'),
  'forgingUI/img_fw2.png': medal('turtle-shell', 'azure'),
  'forgingUI/img_fw3.png': medal('sea-dragon', 'jade'),
  'forgingUI/img_fw4.png': medal('tiger-head', 'gold'),
  'forgingUI/pb_front.png': openBar,
} satisfies Pictures;
