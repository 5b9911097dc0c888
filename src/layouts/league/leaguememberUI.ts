/** The legion's members, and those who want to be. */
import {
  button,
  card,
  column,
  hidden,
  line,
  list,
  menu,
  onHills,
  POPUP_WIDTH,
  page,
  picture,
  popup,
  progress,
  round,
  row,
  seal,
  stack,
  text,
  value,
  vipTag,
  words,
} from '../kit';
import { dutyBadge, head } from './parts';

/**
 * A function, so that each row which shows contributions gets pieces of its own instead of sharing
 * one object.
 */
export const contributions = () => row({ gap: 0 }, value('lb_gx1', '贡献：'), value('lb_gx2', '今日贡献：'));

export const memberRowUI = card(
  head(),
  column(
    { gap: 2 },
    line(dutyBadge(), text('lb_name', 'name'), vipTag('img_vip')),
    row(value('lb_zl', '战力：'), text('lb_zt', 'value', { width: 130, align: 'right' })),
    contributions(),
  ),
  round('btn_gd', 'more'),
);

/**
 * Scrolling is confined to the list; the member count and the button for applications stay below
 * it.
 */
export const leaguememberUIUI = page(
  '公会成员',
  onHills(list('list_lb', memberRowUI)),
  row(value('lb_sl', '公会成员：'), button('btn_sh', '入会审核')),
  menu('btn_cd', ['']),
);

/**
 * The two answers and the seal occupy the same 124 wide stack. The seal starts hidden, so code
 * that shows it should hide the buttons as well, and undo both when the list reuses the row for
 * another applicant.
 */
export const applicantRowUI = card(
  { width: POPUP_WIDTH },
  head(),
  column(
    { gap: 2 },
    line(text('lb_name1', 'name'), vipTag('img_vip')),
    value('fc_num', '战力：'),
    text('lb_zt', 'value'),
  ),
  stack(
    { width: 124 },
    column(button('btn_ty', '同意', 'main', 'small'), button('btn_jj', '拒绝', 'danger', 'small')),
    hidden(seal('img_ycl', '已处理', 'grey')),
  ),
);

/**
 * A knob of 46, the gap of 4 and a caption of 66 make 116, which fits the width of 120.
 */
const SWITCH = { width: 120, height: 64, gap: 4 };
const caption = (content: string) => words(content, 'light', { width: 66, align: 'center' });
/**
 * Built anew at each call, because both states of the switch need a knob.
 */
const knob = () => picture('', 'kitUI/knob.png', 46);

/**
 * The switch is two drawings over one bar: box_off has the knob on the left, and box_no, despite
 * its name, is the ON state with the knob on the right. Exactly one of them should be visible, so
 * flip both together.
 */
export const applylistUIUI = popup(
  '入会审核',
  list('list_lb', applicantRowUI, { empty: '暂时没有人申请' }),
  row(
    words('开启自动审核', 'caption'),
    stack(
      { width: SWITCH.width },
      progress('pgb_zt'),
      row({ name: 'box_off', ...SWITCH }, knob(), caption('OFF')),
      hidden(row({ name: 'box_no', ...SWITCH }, caption('ON'), knob())),
    ),
  ),
);
