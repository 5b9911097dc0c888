/** Those with whom the player talks in private. */
import { button, card, column, line, list, portrait, richText, row, tabPage, text, vipTag } from '../../kit';
import { choice } from './parts';

export const partnerRowUI = card(
  { name: 'box_lb' },
  portrait(),
  column(
    line(text('lb_name', 'name'), vipTag('img_vip'), text('lb_lv', 'caption'), text('lb_zt', 'gain')),
    row(
      { name: 'box_nr', ground: 'plate', height: 46 },
      richText('txt_nr', 'light', { bold: false, stroke: 3, wordWrap: false, height: 38 }),
    ),
  ),
  button('btn_sl', '私聊', 'main', { size: 'small', width: 100 }),
);

export const chatprivateUIUI = tabPage(
  list('list_lb', partnerRowUI, { gap: 6, empty: '还没有私聊，去找好友说句话吧' }),
  row(
    { name: 'box_xy', gap: 20 },
    choice('lb_sllb', 'selectBox1', '私聊列表'),
    choice('lb_zjsl', 'selectBox2', '最近私聊'),
    choice('lb_qkjl', 'selectBox3', '清空记录'),
  ),
);
