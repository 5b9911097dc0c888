import { button, column, list, row, tabPage, text, value } from '../../kit';
import { online, personCard } from './parts';

export const logRowUI = personCard(
  text('lb_nr', 'body', { lines: 2, fontSize: 21, leading: 2, height: 54, valign: 'middle' }),
  column({ gap: 2, width: 108 }, online, button('btn_sq', '回赠', 'main', { size: 'small', width: 108 })),
);

/** What the button of an entry says. */
export const logActions = { giveBack: '回赠', giveAgain: '送礼', replay: '回放' };

export const friendslogUI = tabPage(
  list('list_xx', logRowUI, { empty: '暂无互动日志！' }),
  row(value('lb_num', '日志数量：'), button('btn_qkrz', '清空日志', 'danger')),
);
