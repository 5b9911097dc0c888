import { button, card, column, list, POPUP_WIDTH, popup, text, words } from '../../kit';
import { foe } from './parts';

export const enemyRowUI = card(
  { width: POPUP_WIDTH, gap: 8 },
  ...foe(),
  column(
    { width: 48, gap: 0 },
    words('剩余', 'note', { align: 'center' }),
    text('lb_cs', 'value', { align: 'center' }),
  ),
  column(
    { width: 124, gap: 2 },
    button('btn_tz', '挑战', 'danger', 'small'),
    button('btn_yc', '移除', 'second', 'small'),
  ),
);

export const enemyUIUI = popup('仇敌', list('list_lb', enemyRowUI, { empty: '还没有标记仇敌' }));
