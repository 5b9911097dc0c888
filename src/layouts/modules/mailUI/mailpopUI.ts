import { button, column, foot, heading, holder, part, popup, scroll, strip, text, value } from '../../kit';

export const mailpopUI = popup(
  '邮件',
  { height: 760 },
  value('lb_bt', '主题：', { role: 'name' }),
  value('lb_name', '发件人：'),
  column(
    { ground: 'sunk', pad: 20 },
    scroll('panel_nr', text('lb_nr', 'body', { fontSize: 26, leading: 12 })),
  ),
  heading('附件'),
  strip('list_item', part(holder('', 96, 126)), { gap: 20, empty: '没有附件' }),
  foot(button('btn_qd', '领取', 'main', 'wide')),
);
