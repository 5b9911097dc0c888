import { button, column, grid, input, popup, row, text, words } from '../kit';

/** The operators' console: a command line, what it answered, and help. */
export const GMorderUIUI = popup(
  'GM命令',
  text('lb_nr', 'value', { text: '命令内容', overflow: 'hidden' }),
  row(
    words('输入指令:', 'caption', { name: 'lb_sr' }),
    input('input_nr', '点击输入内容'),
    button('btn_tips', 'TIPS', 'second', 'small'),
  ),
  column(
    { ground: 'sunk', gap: 2 },
    text('lb_nr1', 'name'),
    text('txt_nr', 'body', { lines: 5, fontSize: 20 }),
  ),
  grid(
    2,
    button('btn_lg', '信 息', 'second', 'wide'),
    button('btn_qx', '协议测试', 'second', 'wide'),
    button('btn_qc', '清除命令', 'danger', 'wide'),
    button('btn_qd', '确 定', 'main', 'wide'),
  ),
);
