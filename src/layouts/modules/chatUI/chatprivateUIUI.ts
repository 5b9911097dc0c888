/** Those with whom the player talks in private. */
import {
  button,
  card,
  column,
  hidden,
  line,
  list,
  onHills,
  portrait,
  richText,
  row,
  stack,
  tabPage,
  text,
  vipTag,
} from '../../kit';
import { choice } from './parts';

/**
 * Without word wrap the last message stays on one line, and the row keeps its height however long
 * the text is.
 */
export const partnerRowUI = card(
  { name: 'box_lb' },
  portrait(),
  column(
    line(text('lb_name', 'name'), vipTag('img_vip'), text('lb_lv', 'caption'), text('lb_zt', 'gain')),
    richText('txt_nr', 'body', { wordWrap: false, height: 42 }),
  ),
  button('btn_sl', '私聊', 'main', 'small'),
);

/** No list to choose, but what empties them. */
const WIPE = { size: 'small', width: 168, height: 60 } as const;

/**
 * The third choice is built by hand, as it is a button and no head tab. Both its faces take
 * `WIPE`, so the lit one covers the other exactly, and with its mouse off clicks still reach
 * `lb_qkjl` beneath.
 */
export const chatprivateUIUI = tabPage(
  row(
    { name: 'box_xy', gap: 4 },
    choice('lb_sllb', 'selectBox1', '私聊列表'),
    choice('lb_zjsl', 'selectBox2', '最近私聊'),
    stack(
      button('lb_qkjl', '清空记录', 'second', WIPE),
      hidden(button('selectBox3', '清空记录', 'second', { ...WIPE, selected: true, mouseEnabled: false })),
    ),
  ),
  onHills(list('list_lb', partnerRowUI, { gap: 6, empty: '还没有私聊，去找好友说句话吧' })),
);
