import {
  at,
  card,
  column,
  holder,
  line,
  list,
  page,
  picture,
  portrait,
  rank,
  row,
  stage,
  text,
  value,
  vipTag,
  words,
} from '../../kit';

export const fightsoulRankRowUI = card(
  { selectable: true, gap: 8, pad: [6, 14, 10, 10] },
  rank('fc_pm'),
  portrait(80),
  column(
    { gap: 0 },
    line(text('lb_name', 'name', { fontSize: 24 }), vipTag('img_vip2')),
    row({ gap: 0 }, value('lb_lv', '等级:', { width: 104 }), value('lb_zl', '战力:')),
    value('lb_pm', '积分：'),
  ),
  column({ width: 76, gap: 0 }, picture('img_tb', '', 64), picture('img_mc', '', 61, 34)),
);

/** The ranking, under the figure of whoever is chosen in it. */
export const fightsoulrankingUI = page(
  '斗魂排行',
  { gap: 6 },
  stage(
    { figure: 'spr_man', scene: { hour: 'night', seed: 122 } },
    at(
      14,
      14,
      column(
        { ground: 'lacquer', width: 240, gap: 0 },
        text('lb_wjmc', 'lightName'),
        line(vipTag('img_vip1'), text('lb_wjdj', 'light')),
        text('lb_wjzl', 'light', { fontSize: 20 }),
        text('lb_jfy', 'lightGain', { fontSize: 20 }),
      ),
    ),
    at(253, 190, holder('btn_gy', 214, 235)),
  ),
  list('list_lb', fightsoulRankRowUI, { gap: 4 }),
  words('积分达到500才能上排行榜哦', 'note'),
  row(
    { ground: 'sunk', height: 48, pad: 0 },
    value('lb_wdpm', '我的排名：', { justify: 'center' }),
    value('lb_wdjf', '我的积分：', { justify: 'center' }),
  ),
);
