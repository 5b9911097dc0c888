/*
 * Lays out the ranking page. The list repeats rankRowUI, whose rows can be selected, and the stage
 * has named places for the details of the player chosen there. The column of hero classes and the
 * worship medal start hidden, so the code behind the page has to show them for the rankings that
 * use them.
 */
import {
  at,
  button,
  card,
  change,
  column,
  hidden,
  line,
  list,
  medal,
  page,
  picture,
  rank,
  row,
  sideTabs,
  stack,
  stage,
  tabs,
  text,
  value,
  vipTag,
  words,
} from '../../kit';

/**
 * The order here is the order of the side tabs, so code that works with a tab's index depends on
 * it. The eight tabs share a height of 412.
 */
const CLASSES = ['刺客', '神箭', '群攻', '控制', '治疗', '穿透', '防御', '横扫'];

/**
 * The icon and the head lie in the same 76 by 76 stack, with the smaller head, 66, on top.
 */
export const rankRowUI = card(
  { name: 'box_pm', selectable: true, pad: [8, 16, 12, 12] },
  rank('img_rank'),
  stack({ width: 76, height: 76 }, picture('img_icon', '', 76), picture('img_head', '', 66)),
  column(
    { gap: 2 },
    line(text('lb_name', 'name'), vipTag('img_vip2')),
    row(value('lb_lv', '等级:'), value('lb_zl', '战力:')),
  ),
);

/** The chosen player on a stage, between the classes of heroes and the ways to share; the ranking below. */
export const rankingUIUI = page(
  '排行榜',
  stage(
    { figure: 'spr_man', scene: { hour: 'dusk', seed: 22, lake: true } },
    at(
      170,
      12,
      row(
        { ground: 'plate', width: 400, height: 48 },
        line(
          { justify: 'center' },
          vipTag('img_vip1'),
          text('lb_wjmc', 'lightName'),
          text('lb_wjdj', 'light'),
        ),
      ),
    ),
    at(
      140,
      438,
      row(
        { ground: 'plate', width: 460, height: 44 },
        line({ justify: 'center' }, text('lb_wjzl', 'gold', { fontSize: 24 })),
        line({ justify: 'center' }, words('公会', 'light'), text('lb_xm', 'lightGain')),
      ),
    ),
    at(8, 10, button('btn_sjb', '神将', 'second', 'small')),
    at(0, 70, hidden(change(sideTabs('tab_sub', CLASSES), { width: 128, height: 412 }))),
    at(604, 12, medal('btn_click', '分享', 'share', 'jade')),
    at(604, 116, medal('btn_yjfx', '一键分享', 'tied-scroll', 'gold')),
    at(604, 220, hidden(medal('btn_mb', '膜拜', 'plaque', 'plum'))),
  ),
  list('list_lb', rankRowUI, { gap: 4, empty: '虚位以待' }),
  value('lb_mc', '我的排名：', { justify: 'center' }),
  tabs('tab_main', ['战力', '等级', '灵宝', '坐骑', '魔法书']),
);
