/** VIP and top-up: the head with the player's level, and the two pages under it. */
import {
  at,
  button,
  column,
  cost,
  emblem,
  foot,
  goldTitle,
  heading,
  hidden,
  line,
  list,
  PAGE_WIDTH,
  page,
  part,
  picture,
  progress,
  rewards,
  round,
  row,
  spring,
  stack,
  tabPage,
  text,
  tile,
  value,
  words,
} from '../../kit';

/** The pages lie under the head and reach down to where tabs would be. */
const UNDER_HEAD = { above: 148, below: -74 };

export const vipmainUIUI = page(
  'VIP特权',
  row(
    { ground: 'lacquer', height: 136, gap: 8 },
    emblem('', 'queen-crown', 'gold', 84),
    line({ width: 150, gap: 0 }, goldTitle('VIP', 40), text('fc_num', 'gold', { fontSize: 40 })),
    column(
      stack(
        line(
          { name: 'box_next', justify: 'center', gap: 4 },
          words('再充', 'light'),
          text('lb_pay', 'lightGain'),
          words('升至', 'light'),
          text('lb_vip', 'lightGain'),
        ),
        hidden(text('lb_max', 'light', { text: '已达最高等级', align: 'center' })),
      ),
      progress('pb_jdt'),
    ),
  ),
  at(
    420,
    50,
    hidden(
      row(
        { name: 'box_xb', width: 200 },
        emblem('', 'round-star', 'gold', 36),
        value('lb_sl', '剩余：', { role: 'light' }),
      ),
    ),
  ),
);

export const privilegeRowUI = part(
  row(
    { width: PAGE_WIDTH - 28, height: 38, pad: [0, 8, 0, 8] },
    emblem('', 'round-star', 'gold', 26),
    text('lb_name'),
  ),
);

export const vipdetailUIUI = tabPage(
  UNDER_HEAD,
  row(
    { gap: 20 },
    round('btn_z', 'previous', 64),
    row(
      { ground: 'plate', width: 300 },
      line(
        { justify: 'center', gap: 0 },
        goldTitle('VIP', 34),
        text('fc_num', 'gold', { fontSize: 34 }),
        goldTitle('特权', 34),
      ),
    ),
    round('btn_y', 'next', 64),
  ),
  column({ ground: 'sunk' }, list('list_a', privilegeRowUI, { gap: 4 })),
  heading('专属礼包'),
  column(
    { ground: 'card' },
    rewards('list_item', 110),
    row(
      { name: 'box_price', width: 480 },
      stack(cost('lb_yj', { caption: '原价：', icon: 'img_yb1' }), picture('', 'vipUI/img_hx.png', 190, 10)),
      cost('lb_xj', { caption: '特价：', icon: 'img_yb2' }),
    ),
  ),
  foot(button('btn_cz', '前往充值', 'second', 'wide'), button('btn_gm', '购买礼包', 'grand', 'wide')),
);

export const topUpUI = tile(
  { gap: 2 },
  picture('spr_ybtb', 'vipUI/img_yb1.png', 160, 96),
  text('lb_pay', 'name', { align: 'center' }),
  line({ justify: 'center', gap: 2 }, picture('img_pk', '', 26), text('lb_zs', 'note')),
  button('btn_gm', '', 'grand', { size: 'small', width: 150 }),
  at(2, 2, picture('img_sb', 'vipUI/img_scsb.png', 104, 32)),
);

export const vippayUIUI = tabPage(
  { ...UNDER_HEAD, gap: 8 },
  list('list_pay', topUpUI, { gap: 4 }),
  row(words('每档首次充值，金币翻倍', 'caption'), spring(), button('btn_cktq', '查看特权', 'second')),
);
