/** The chests that top-ups bring, and who got what of one. */
import {
  banner,
  card,
  column,
  heading,
  line,
  list,
  onHills,
  POPUP_WIDTH,
  page,
  part,
  picture,
  popup,
  portrait,
  round,
  row,
  text,
  value,
  vipTag,
  words,
} from '../kit';
import { dutyBadge, head } from './parts';

/**
 * Puts the duty badge under a bare portrait rather than using `head`, so this row has no lb_lv to
 * fill.
 */
export const chestRowUI = card(
  column({ width: 96, gap: 0 }, portrait(), dutyBadge()),
  column(
    { gap: 2 },
    line(text('lb_name', 'name'), vipTag('img_vip')),
    text('lb_tips'),
    row(value('lb_cs', '剩余数量：'), text('lb_time', 'note', { width: 120, align: 'right' })),
  ),
  column({ width: 110, gap: 0 }, picture('img_lq', '', 96), text('lb_zt', 'value', { align: 'center' })),
);

export const leaguewelfareUIUI = page(
  '公会福利',
  row(words('充值自动向公会发放宝箱，点击宝箱领取福利', 'caption'), round('btn_wh', 'query')),
  onHills(list('list_lb', chestRowUI, { empty: '还没有宝箱' })),
);

/**
 * Two columns of 252 take 504 before spacing, which bounds how wide this line may grow inside the
 * popup's banner.
 */
export const gainLineUI = part(
  row(
    { ground: 'plate', width: 252, height: 64, gap: 8, pad: [0, 8, 0, 12] },
    picture('img_icon', '', 52),
    text('lb_il1', 'light'),
  ),
);
/**
 * Two of these stand side by side in an opener's row and take 420, so a wider line would press on
 * the card's edge.
 */
export const shareLineUI = part(
  row({ width: 210, gap: 4 }, picture('img_icon', '', 32), text('lb_jl2', 'body', { fontSize: 20 })),
);

/**
 * The inner list shows at most four shares at a time, two by two. It takes no mouse events, so a
 * drag that starts on it can still scroll the outer list of openers.
 */
export const openerRowUI = card(
  { width: POPUP_WIDTH },
  head(),
  column(
    { gap: 2 },
    row(text('lb_name', 'name'), text('lb_time', 'note', { width: 120, align: 'right' })),
    list('list_lj2', shareLineUI, { repeatX: 2, repeatY: 2, gap: 0, mouseEnabled: false }),
  ),
);

/**
 * The height is fixed, so the popup keeps its size however many openers are recorded. The banner
 * takes 330 of the 940, and the records scroll in what remains. The list of gains is given a
 * light-coloured text for when it is empty, meaning that nothing was left for this player.
 */
export const informationUIUI = popup(
  '福利宝箱',
  { height: 940 },
  banner(
    {
      skin: 'leaguewelfareUI/banner.png',
      width: POPUP_WIDTH,
      height: 330,
      align: 'center',
      pad: [16, 28, 24, 28],
    },
    picture('img_open', '', 140),
    list('list_jl1', gainLineUI, {
      repeatX: 2,
      repeatY: 2,
      empty: words('来晚了一步', 'lightName', { align: 'center' }),
    }),
  ),
  heading('领取记录'),
  onHills(list('list_lb', openerRowUI)),
);
