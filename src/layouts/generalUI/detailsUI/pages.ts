/** The four pages of a hero's details. */
import {
  attributes,
  card,
  column,
  GAP,
  heading,
  line,
  list,
  PAGE_WIDTH,
  part,
  picture,
  row,
  scroll,
  tabPage,
  text,
} from '../../kit';
import { places } from '../parts';

export const skillRowUI = card(
  { pad: [6, 8, 10, 10], gap: GAP.small },
  picture('img_icon', '', 64),
  column(
    { gap: 0 },
    line(text('lb_name', 'name', { fontSize: 24 }), text('lb_skill1', 'value', { fontSize: 20 })),
    text('txt_skill1', 'body', { fontSize: 20, lines: 2, leading: 3 }),
  ),
);

export const effectRowUI = part(
  row(
    { width: PAGE_WIDTH, pad: [0, 14, 0, 14] },
    text('lb_xg', 'caption', { width: 80 }),
    text('txt_skill2'),
  ),
);

export const propertyUIUI = tabPage(
  { stage: true },
  scroll(
    'box_tips',
    column({ name: 'box_sx', gap: 2 }, heading('属性'), attributes('list_sx', 9, { columns: 3 })),
    column({ gap: 2 }, heading('技能'), places('list_skill', skillRowUI, 1, 2, 2)),
    column({ gap: 2 }, heading('效果'), places('list_skill2', effectRowUI, 1, 2, 0)),
  ),
);

export const bondRowUI = card(
  { height: 72, gap: 3 },
  text('lb_name', 'name', { width: 164 }),
  text('txt_yy'),
);

export const karmaUIUI = tabPage({ stage: true }, heading('仙缘'), list('list_yy', bondRowUI, { gap: 4 }));

export const talentRowUI = part(
  row(
    { width: 306, height: 44, ground: 'sunk', pad: [0, 14, 0, 14] },
    text('lb_name', 'caption', { width: 84 }),
    text('txt_tf', 'gain', { align: 'right' }),
  ),
);

export const talentUIUI = tabPage({ stage: true }, heading('天赋'), places('list_tf', talentRowUI, 2, 8, 5));

export const soulRowUI = card({ height: 84 }, text('txt_ys', 'name', { align: 'center' }));

export const soulUIUI = tabPage({ stage: true }, heading('元神'), list('list_ys', soulRowUI));
