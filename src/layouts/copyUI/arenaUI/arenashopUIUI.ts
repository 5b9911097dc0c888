/** The arena's shop: a frame with two tabs, the shelf, the exchange, and the question before a purchase. */
import {
  button,
  card,
  column,
  cost,
  foot,
  headTabs,
  holder,
  line,
  list,
  POPUP_WIDTH,
  part,
  popup,
  rewards,
  row,
  seal,
  stack,
  text,
  value,
  words,
} from '../../kit';
import { offerHead } from '../../modules/shopUI/shopUIUI';
import { shelfTile } from '../copyshopUI';

const PAGE = { width: POPUP_WIDTH, height: 580 };

export const arenashopUIUI = popup(
  '竞技商城',
  headTabs('tab_btn', ['竞技商城', '荣誉兑换']),
  holder('spr_page', PAGE.width, PAGE.height),
  row({ ground: 'sunk', height: 52, pad: 0 }, cost('lb_num', { caption: '我的竞技币：', icon: 'img_jjb' })),
);

export const shopsaleTileUI = shelfTile(184);

export const shopsaleUIUI = part(
  column(
    { ...PAGE, justify: 'between' },
    value('lb_time', '下次刷新时间：', { justify: 'center' }),
    list('list', shopsaleTileUI, { repeatY: 2, gap: 10, empty: '暂无商品' }),
    foot(
      { gap: 16 },
      cost('lb_sl', { icon: 'img_jjb', width: 90, justify: 'end' }),
      button('btn_sx', '刷 新', 'second'),
    ),
  ),
);

export const shopexchangeRowUI = card(
  { width: POPUP_WIDTH },
  column({ gap: 4 }, value('lb_dqpm', '历史排名达到：'), rewards('list_icon', 104)),
  column(
    { width: 124, gap: 2 },
    cost('lb_jjb', { icon: 'img_jjb' }),
    stack(button('btn_lq', '', 'grand', 'small'), seal('img_lock', '未解锁', 'grey')),
  ),
);

export const shopexchangeUIUI = part(
  column(
    PAGE,
    line({ justify: 'center' }, words('您当前最高排名', 'caption'), text('lb_pm', 'name')),
    list('kist', shopexchangeRowUI, { empty: '暂无商品' }),
  ),
);

export const arenabuyUIUI = popup(
  '购买',
  { gap: 20 },
  offerHead,
  cost('lb_zj', { caption: '总价：', icon: 'img_yb' }),
  foot(button('btn_qrgm', '确认购买', 'grand', 'wide')),
);
