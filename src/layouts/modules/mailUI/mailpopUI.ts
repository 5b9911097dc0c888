/*
 * Shows one mail as a letter, with its subject, a scrolling text and the sender, above a strip of
 * attachments and the button that claims them.
 */
import {
  button,
  column,
  divider,
  foot,
  heading,
  holder,
  part,
  picture,
  popup,
  row,
  scroll,
  stack,
  strip,
  text,
  value,
} from '../../kit';
import { mailSkins } from './mailUIUI';

export const ATTACHMENT_WIDTH = 96;

/** As wide as the name below the item. */
export const attachmentUI = part(stack(holder('spr_item', ATTACHMENT_WIDTH, 126)));

/**
 * The height is fixed at 820, so the text scrolls in its panel and the attachments stay in view.
 */
export const mailpopUI = popup(
  '邮件',
  { height: 820 },
  column(
    { ground: 'letter' },
    row(picture('', mailSkins.opened, 96, 84), value('lb_bt', '主题：', { role: 'name' })),
    divider(),
    scroll('panel_nr', text('lb_nr', 'body', { fontSize: 26, leading: 14 })),
    row(value('lb_name', '发件人：', { justify: 'end' }), picture('', 'mailUI/seal.png', 60)),
  ),
  heading('附件'),
  stack(strip('list_item', attachmentUI, { gap: 20, empty: '没有附件' })),
  foot(button('btn_qd', '领取', 'grand', 'wide')),
);
