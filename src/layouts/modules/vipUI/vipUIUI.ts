/** VIP and top-up: the head with the player's level, and the two pages under it. */
import {
  at,
  banner,
  button,
  card,
  cost,
  emblem,
  foot,
  goldTitle,
  hidden,
  line,
  list,
  PAGE_WIDTH,
  page,
  picture,
  progress,
  rewards,
  richText,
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

export const HEAD = { width: PAGE_WIDTH, height: 180 };
export const GIFT = { width: PAGE_WIDTH, height: 256 };

/** The pages lie under the head and reach down to where tabs would be. */
const UNDER_HEAD = { above: HEAD.height + 12, below: -74 };

/** The sign and the enamel of each kind of privilege. */
export const privilegeSigns = {
  speed: ['fast-forward-button', 'azure'],
  auto: ['cycle', 'azure'],
  packets: ['red-packet', 'red'],
  stamina: ['heart-plus', 'jade'],
  realm: ['rolling-dices', 'jade'],
  team: ['muscle-up', 'red'],
  quick: ['sands-of-time', 'plum'],
  equipment: ['breastplate', 'night'],
  arena: ['crossed-swords', 'red'],
  coins: ['two-coins', 'earth'],
  market: ['shop', 'plum'],
  seals: ['official-seal', 'azure'],
  all: ['gold-crown', 'gold'],
} as const;
export type Privilege = keyof typeof privilegeSigns;
export const privilegeSkin = (kind: string) => `vipUI/sign_${kind}.png`;

export const vipmainUIUI = page(
  'VIP特权',
  banner(
    { skin: 'vipUI/head.png', ...HEAD, gap: 4, pad: [0, 36, 8, 226] },
    line({ justify: 'center', gap: 0 }, goldTitle('VIP', 52), text('fc_num', 'gold', { fontSize: 52 })),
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

export const privilegeRowUI = card(
  { width: 307, height: 66, gap: 6, pad: [0, 6, 4, 8] },
  picture('img_sign', '', 54),
  richText('lb_name', 'body', { lines: 2, fontSize: 20, leading: 2, valign: 'middle' }),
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
  list('list_a', privilegeRowUI, { gap: 2 }),
  banner(
    { skin: 'vipUI/gift.png', ...GIFT, gap: 4, pad: [8, 24, 16, 24], align: 'center' },
    goldTitle('专属礼包', 38),
    rewards('list_item', 110),
    row(
      { name: 'box_price', ground: 'plate', width: 520 },
      stack(
        cost('lb_yj', { caption: '原价：', icon: 'img_yb1', light: true }),
        picture('', 'vipUI/img_hx.png', 190, 10),
      ),
      cost('lb_xj', { caption: '特价：', icon: 'img_yb2', light: true }),
    ),
  ),
  foot(button('btn_cz', '前往充值', 'second', 'wide'), button('btn_gm', '购买礼包', 'grand', 'wide')),
);

export const topUpUI = tile(
  { gap: 2, pad: [8, 16, 8, 16] },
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
