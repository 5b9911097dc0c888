import {
  button,
  check,
  column,
  divider,
  input,
  line,
  picture,
  popup,
  row,
  slider,
  spring,
  stack,
  value,
  words,
} from '../kit';

/** The player, the sound, and the field for gift codes. */
export const setupUIUI = popup(
  '设置',
  { gap: 20 },
  row(
    { ground: 'card', gap: 20 },
    stack(
      { width: 100, height: 104 },
      picture('', 'topUI/img_head.png', 100, 104),
      picture('img_head', '', 80),
    ),
    column(value('lb_name', '昵称：'), value('lb_lv', '等级：')),
  ),
  row(
    words('背景音效:', 'caption'),
    check('btn_xz1'),
    spring(),
    words('战斗音效:', 'caption'),
    check('btn_xz2'),
    spring(),
  ),
  row({ height: 44, justify: 'start' }, words('背景音量:', 'caption'), slider('hs_pro', 430)),
  divider(),
  row(
    words('礼包CDK:', 'caption', { name: 'lb_tips' }),
    input('input_nr', '输入礼包兑换码', { maxChars: 40 }),
  ),
  line({ justify: 'center', gap: 40 }, button('btn_qh', '切换账号', 'second'), button('btn_qd', '兑换')),
);
