/** The list of servers. */
import { titledFrame } from '../frames';
import { area } from '../parts/area';
import { field } from '../parts/row';
import { type Picture, type Pictures, paperRow, tabFace } from '../picture';

const panel = titledFrame(32, '服务器');

/** A panel with a sunk column on the left for the ranges of servers. */
const columns: Picture = {
  ...panel,
  draw: (ctx, at, state) => {
    panel.draw(ctx, at, state);
    field(ctx, area(20, 64, 232, at.height - 100), { radius: 14 });
  },
};

export default {
  'serversUI/d1.png': columns,
  'serversUI/btn_qf.png': tabFace('side'),
  'serversUI/btn_qfd.png': paperRow(),
} satisfies Pictures;
