/*
 * Lays out the pop-up of marked foes under a banner. Each row comes from foe, with the remaining
 * challenges on its upper line and the buttons to remove or challenge on the lower.
 */
import { banner, button, card, goldTitle, list, onHills, POPUP_WIDTH, popup, value, words } from '../../kit';
import { foe } from './parts';

export const enemyRowUI = card(
  { width: POPUP_WIDTH, gap: 8 },
  ...foe(
    value('lb_cs', '剩余', { width: 92, justify: 'end' }),
    button('btn_yc', '移除', 'second', { size: 'small', width: 108 }),
    button('btn_tz', '挑战', 'danger', { size: 'small', width: 108 }),
  ),
);

export const enemyUIUI = popup(
  '仇敌',
  banner(
    { hour: 'dusk', seed: 33, hero: 1510, width: POPUP_WIDTH },
    goldTitle('冤家路窄', 44),
    words('记下的人，每天都能再战', 'light'),
  ),
  onHills(list('list_lb', enemyRowUI, { empty: '还没有标记仇敌' })),
);
