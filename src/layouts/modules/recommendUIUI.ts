import { heroPlaceUI, places } from '../generalUI/parts';
import { banner, column, divider, page, row, sideTabs, tabs, text } from '../kit';

/** Lineups worth trying: the level of play at the side, its lineups on the tabs below. */
export const recommendUIUI = page(
  '推荐阵容',
  row(
    sideTabs('tab_btn1', ['新手入门', '高手进阶', '顶级推荐', '终极组合']),
    column(
      { ground: 'card', height: 268, pad: 24, gap: 14, justify: 'start' },
      text('lb_bt', 'big'),
      divider(),
      text('txt_tips', 'body', { fontSize: 24, lines: 4 }),
    ),
  ),
  banner(
    { hour: 'noon', seed: 8, lake: true, bright: true, height: 644, pad: [24, 24, 24, 24] },
    places('list_lb', heroPlaceUI, 3, 2, 16),
  ),
  tabs('tab_btn2', ['均衡阵容', '强攻阵容', '防守阵容', '控制阵容']),
);
