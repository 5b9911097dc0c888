import { column, largeCell, popup, showcase, text, value } from '../kit';

/** What a thing is, and how many the player has. */
export const explainUIUI = popup(
  '道具说明',
  showcase(
    { hour: 'night', seed: 7, height: 190 },
    largeCell('spr_item'),
    text('lb_name', 'lightName', { fontSize: 34 }),
    value('lb_num', '拥有数量：', { role: 'light' }),
  ),
  column({ ground: 'sunk', pad: 20 }, text('lb_tips', 'message', { lines: 3, fontSize: 24 })),
);
