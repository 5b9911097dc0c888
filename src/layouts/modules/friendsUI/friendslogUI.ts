/*
 * Lists what friends have done, with one button per row whose caption is changed to suit the
 * entry.
 */
import { banner, button, column, goldTitle, list, onHills, tabPage, text, value } from '../../kit';
import { online, personCard } from './parts';

/**
 * Two lines of 21 with their leading stay below the 54 set here, so short and long entries keep
 * the same row height.
 */
export const logRowUI = personCard(
  text('lb_nr', 'body', { lines: 2, fontSize: 21, leading: 2, height: 54, valign: 'middle' }),
  column({ gap: 2, width: 108 }, online, button('btn_sq', '回赠', 'main', { size: 'small', width: 108 })),
);

/** What the button of an entry says. */
export const logActions = { giveBack: '回赠', giveAgain: '送礼', replay: '回放' };

export const friendslogUI = tabPage(
  banner(
    { skin: 'friendsUI/toast.png' },
    goldTitle('把酒言欢', 44),
    value('lb_num', '日志数量：', { role: 'gold' }),
  ),
  onHills(list('list_xx', logRowUI, { empty: '暂无互动日志！' })),
  button('btn_qkrz', '清空日志', 'danger'),
);
