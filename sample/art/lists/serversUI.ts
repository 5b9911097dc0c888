/** The list of servers. */
import { titledFrame } from '../frames';
import { area } from '../parts/area';
import { field } from '../parts/row';
import { type Picture, type Pictures, paperRow, tabFace } from '../picture';

const panel = titledFrame(10, '服务器', 33);

/** A panel with a sunk column on the left for the ranges of servers. */
const columns: Picture = {
  ...panel,
  draw: (ctx, at, state) => {
    panel.draw(ctx, at, state);
    field(ctx, area(22, 60, 230, at.height - 96), { radius: 14 });
  },
};

export default {
  'serversUI/d1.png': columns,
  'serversUI/btn_qf.png': tabFace('side'),
  'serversUI/btn_qfd.png': paperRow(),
} satisfies Pictures;
