import { button, foot, POPUP_WIDTH, picture, popup, text, words } from '../../kit';

/** The offer of a free VIP level. */
export const presentvipUIUI = popup(
  '免费VIP',
  picture('img_res', 'presentvipUI/VIP1.png', POPUP_WIDTH, 300),
  text('lb_tj', 'name', { align: 'center' }),
  words('无需充值，VIP1至VIP3依次奉送', 'note'),
  foot(button('btn_lq', '立即领取', 'grand', 'wide')),
);
