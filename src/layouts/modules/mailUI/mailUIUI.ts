import {
  button,
  card,
  change,
  column,
  emblem,
  foot,
  line,
  list,
  page,
  seal,
  stack,
  tag,
  text,
} from '../../kit';

export const mailRowUI = change(
  card(
    emblem('img_icon', 'envelope', 'red', 84),
    column(
      line(text('lb_bt', 'name'), emblem('img_fj', 'present', 'gold', 38)),
      line({ gap: 20 }, text('lb_fjr', 'caption'), text('lb_time1', 'note')),
    ),
    stack(
      tag('img_new', '新邮件', 'hot'),
      tag('img_get', '可领取', 'good'),
      seal('img_read', '已读', 'grey'),
    ),
  ),
  { name: 'box_dj' },
);

export const mailUIUI = page(
  '邮件',
  list('list_lb', mailRowUI, { empty: '暂无邮件' }),
  foot(button('btn_sc', '删除已读', 'second', 'wide'), button('btn_lq', '一键领取', 'grand', 'wide')),
);
