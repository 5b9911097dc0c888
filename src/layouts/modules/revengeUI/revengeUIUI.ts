/*
 * Lays out the revenge page: a banner with three item stocks and the way to the chests, the list
 * of opponents, and buttons for foes and refreshing.
 */
import {
  banner,
  button,
  card,
  foot,
  goldTitle,
  list,
  onHills,
  page,
  row,
  space,
  spring,
  stack,
  tag,
} from '../../kit';
import { foe, stock } from './parts';

/**
 * foe requires an entry for its upper line, so an empty space fills it. Each button shares its
 * place with the tag that replaces it.
 */
export const revengeRowUI = card(
  ...foe(
    space(0),
    stack(button('btn_bj', '标记仇敌', 'second', 'small'), tag('img_cd', '仇敌', 'hot')),
    stack(button('btn_tz', '挑战', 'danger', 'small'), tag('img_done', '已复仇', 'past')),
  ),
);

export const revengeUIUI = page(
  '复仇',
  banner(
    { hour: 'night', seed: 32, height: 176, gap: 4 },
    row(goldTitle('有仇必报', 40), spring(), button('btn_open', '开宝箱', 'grand')),
    row(
      stock('spr_item', 'lb_sl', 'gold'),
      stock('img_ys1', 'lb_sl1', 'gold'),
      stock('img_ys2', 'lb_sl2', 'gold'),
    ),
  ),
  onHills(list('list_lb', revengeRowUI, { empty: '暂时没有要算的账' })),
  foot(button('btn_cd', '仇敌', 'second', 'wide'), button('btn_sx', '刷新', 'main', 'wide')),
);
