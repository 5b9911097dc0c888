import { column, holder, popup, text, value } from '../kit';

/** What a thing is, and how many the player has. */
export const explainUIUI = popup(
  '道具说明',
  holder('spr_item', 80),
  text('lb_name', 'lightName', { align: 'center' }),
  value('lb_num', '拥有数量：', { justify: 'center' }),
  column({ ground: 'sunk', pad: 20 }, text('lb_tips', 'message', { lines: 3, fontSize: 24 })),
);
