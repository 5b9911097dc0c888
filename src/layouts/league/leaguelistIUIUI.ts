/** The ranking of legions. */
import { card, column, ink, list, page, pager, picture, row, spring, stack, text, value } from '../kit';
import { standard } from './parts';

/**
 * Must agree with the number of entries put on one page, since the list below shows this many
 * rows.
 */
export const RANKING_ROWS = 5;

/**
 * The rank's picture and its number share one stack, the number drawn over the picture. The flag
 * of 144 comes out 115 wide after rounding.
 */
export const rankingRowUI = card(
  stack(
    { width: 76 },
    picture('img_mc', '', 68),
    text('fc_pm', 'gold', { color: ink.light, align: 'center' }),
  ),
  standard(144),
  column(
    text('lb_name', 'name'),
    row(value('lb_lv', '等级：', { width: 130 }), value('lb_rs', '人数：')),
    value('lb_zl', '战力：'),
  ),
);

export const leaguelistIUIUI = page(
  '公会列表',
  list('list_lb', rankingRowUI, { repeatY: RANKING_ROWS }),
  spring(),
  pager(),
);
