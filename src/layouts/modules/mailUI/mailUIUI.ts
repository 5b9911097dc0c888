/*
 * Lists the mails and offers to delete those read or claim everything at once. A row's picture and
 * tag both tell the mail's state, and code has to change them together. The mail pop-up borrows
 * the opened picture from here.
 */
import {
  banner,
  button,
  card,
  change,
  column,
  emblem,
  foot,
  goldTitle,
  line,
  list,
  onHills,
  page,
  picture,
  seal,
  stack,
  tag,
  text,
  words,
} from '../../kit';

/** A mail before it is read, while its attachment waits, and when all is done. */
export const mailSkins = {
  sealed: 'mailUI/sealed.png',
  parcel: 'mailUI/parcel.png',
  opened: 'mailUI/opened.png',
};

/**
 * The three marks share one spot, so one is shown at a time. The outer change gives the finished
 * card its name.
 */
export const mailRowUI = change(
  card(
    picture('img_icon', mailSkins.sealed, 96, 84),
    column(
      line(text('lb_bt', 'name'), emblem('img_fj', 'lacquer-box', 'gold', 38)),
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
  banner({ skin: 'mailUI/banner.png' }, goldTitle('云中驿站', 44), words('山高水远，有信必达', 'light')),
  onHills(list('list_lb', mailRowUI, { empty: '暂无邮件' })),
  foot(button('btn_sc', '删除已读', 'second', 'wide'), button('btn_lq', '一键领取', 'grand', 'wide')),
);
