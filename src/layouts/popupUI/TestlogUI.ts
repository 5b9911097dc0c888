import { button, foot, popup, scroll, text } from '../kit';

/** The lines of the client's log. */
export const TestlogUI = popup(
  '信息',
  { height: 1000 },
  scroll('panel_nr', text('txt_nr', 'body', { fontSize: 20 })),
  foot(button('btn_qd', '确定', 'main', { name: 'log_btnChk' })),
);
