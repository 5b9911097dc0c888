import { button, column, foot, holder, input, popup, round, row, text, value } from '../kit';

const leap = <N extends string>(name: N, label: string) =>
  button(name, label, 'second', { size: 'small', width: 92 });

/** How many of a stack are to be used. */
export const choiceUIUI = popup(
  '选择数量',
  row(
    { ground: 'lacquer' },
    holder('spr_item', 68),
    column({ gap: 0 }, text('lb_name', 'lightName'), value('lb_yysl', '拥有数量：', { role: 'light' })),
  ),
  row(
    { gap: 8 },
    leap('btn_jian10', '-10'),
    round('btn_jian', 'minus'),
    input('input_sl', '', { width: 150, align: 'center', type: 'number' }),
    round('btn_jia', 'plus'),
    leap('btn_jia10', '+10'),
  ),
  foot(leap('btn_min', '最少'), button('btn_qrgm', '确定', 'grand'), leap('btn_max', '最多')),
);
