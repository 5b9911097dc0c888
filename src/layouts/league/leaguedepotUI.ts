/** The depot, and the member who gets something of it. */
import {
  button,
  card,
  column,
  heading,
  holder,
  line,
  list,
  POPUP_WIDTH,
  page,
  pager,
  popup,
  round,
  row,
  spring,
  text,
  tile,
  value,
  vipTag,
  words,
} from '../kit';
import { contributions } from './leaguememberUI';
import { dutyBadge, head } from './parts';

export const DEPOT_CELLS = 8;

export const depotCellUI = tile(
  { width: 149, pad: [14, 4, 16, 4] },
  holder('spr_item1', 80),
  text('lb_name1', 'value', { align: 'center' }),
  value('lb_sl', '数量:', { justify: 'center' }),
);

const leap = <N extends string>(name: N, label: string) =>
  button(name, label, 'second', { size: 'small', width: 90 });

export const leaguedepotUIUI = page(
  '公会仓库',
  list('list_item', depotCellUI, { repeatY: 2, empty: '击败公会BOSS，仓库就会有收获' }),
  pager(),
  spring(),
  heading('分配'),
  row(
    { ground: 'card' },
    holder('spr_item2', 80),
    column(text('lb_name2', 'name'), value('lb_sl1', '仓库数量：')),
  ),
  row(
    { gap: 4 },
    leap('btn_min', '最少'),
    leap('btn_jian10', '-10'),
    round('btn_jian', 'minus'),
    row({ ground: 'sunk', height: 54, pad: 0 }, text('lb_sl2', 'value', { align: 'center' })),
    round('btn_jia', 'plus'),
    leap('btn_jia10', '+10'),
    leap('btn_max', '最多'),
  ),
  spring(),
  button('btn_xzcy', '选择成员', 'grand', 'wide'),
  words('仓库物品由盟主手动分配给成员', 'note'),
);

export const receiverRowUI = card(
  { width: POPUP_WIDTH },
  head(),
  column(
    { gap: 0 },
    line(dutyBadge(), text('lb_name1', 'name'), vipTag('img_vip')),
    row(value('lb_zl', '战力：'), button('btn_fp', '分配', 'main', 'small')),
    contributions(),
  ),
);

export const choicememberUIUI = popup(
  '选择成员',
  { height: 1000 },
  row(
    { ground: 'sunk' },
    holder('spr_item', 80),
    column(text('lb_name', 'name'), value('lb_sl', '分配数量：')),
  ),
  list('list_lb', receiverRowUI),
);
