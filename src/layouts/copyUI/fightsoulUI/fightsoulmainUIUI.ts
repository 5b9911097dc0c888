import {
  at,
  banner,
  button,
  card,
  column,
  holder,
  line,
  list,
  medal,
  page,
  part,
  picture,
  progress,
  round,
  row,
  seal,
  stack,
  tag,
  text,
  value,
  words,
} from '../../kit';
import { boxSkin, cupSkins, opponent } from './parts';

export const fightsoulFoeUI = card(
  { width: 306, height: 152, pad: [8, 8, 12, 12] },
  opponent,
  at(174, 30, seal('img_lock', '已击败')),
);

const box = <N extends string>(name: N, number: number, caption: string) =>
  column({ width: 100, gap: 0 }, picture(name, boxSkin(number), 84), tag('', caption));

/** The hall: the player's dan, the boxes of a winning streak, six opponents. */
export const fightsoulmainUIUI = page(
  '斗魂殿',
  banner(
    { hour: 'night', seed: 122, height: 170 },
    row(
      { width: 564, gap: 20 },
      picture('img_segment', '', 120),
      column(
        { gap: 2 },
        line(
          picture('img_name', '', 86, 48),
          words('我的魂杯：', 'light'),
          picture('', cupSkins.lit, 32),
          text('lb_cup', 'light'),
        ),
        value('lb_integral', '我的积分：', { role: 'gold' }),
        value('lb_need', '晋升条件：', { role: 'lightGain' }),
      ),
    ),
  ),
  stack(
    { height: 120 },
    at(90, 34, progress('pb_jdt', { width: 440 })),
    row(
      { width: 560, justify: 'between' },
      box('btn_box1', 1, '二连胜'),
      box('btn_box2', 2, '四连胜'),
      box('btn_box3', 3, '六连胜'),
    ),
  ),
  list('list_a', fightsoulFoeUI, { repeatY: 3 }),
  row(
    column(
      { gap: 0 },
      line(words('挑战次数：', 'caption'), text('lb_count', 'name'), round('btn_jia', 'plus', 48)),
      value('lb_time', '冷却时间：'),
    ),
    button('btn_change', '换一批', 'second', 'wide'),
  ),
  row(
    { gap: 44 },
    medal('btn_rank', '排行', 'podium-winner', 'gold'),
    medal('btn_reward', '奖励', 'present', 'jade'),
    medal('btn_log', '战报', 'scroll-unfurled', 'azure'),
    medal('btn_shop', '商店', 'shop', 'red'),
  ),
);

export const fightsoulpreviewRowUI = part(
  row(
    { width: 210 },
    holder('spr_item', 68),
    column({ gap: 0 }, text('lb_name', 'light'), text('lb_num', 'light')),
  ),
);

/** What a box holds. */
export const fightsoulpreviewDialogUI = part(
  column({ ground: 'lacquer', width: 250 }, list('list', fightsoulpreviewRowUI, { repeatY: 3 })),
);
