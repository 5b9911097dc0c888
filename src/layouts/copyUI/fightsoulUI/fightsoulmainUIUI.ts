import {
  at,
  button,
  change,
  column,
  holder,
  line,
  list,
  medal,
  page,
  paintedStage,
  part,
  picture,
  progress,
  round,
  row,
  seal,
  stack,
  tag,
  text,
  tile,
  value,
  words,
} from '../../kit';
import { boxSkin, opponent, opponentHead } from './parts';

export const HALL = { skin: 'fightsoulUI/hall.png', height: 330 };

export const fightsoulFoeUI = tile(
  { height: 230, gap: 4, pad: [10, 6, 14, 6] },
  opponentHead,
  opponent('center'),
  at(38, 16, seal('img_lock', '已击败')),
);

const box = <N extends string>(name: N, number: number, caption: string) =>
  stack(
    { width: 100, height: 104 },
    at(8, 0, picture(name, boxSkin(number), 84)),
    at(7, 70, change(tag('', caption), { mouseEnabled: false })),
  );

/** The hall: the player's dan, the boxes of a winning streak, six opponents. */
export const fightsoulmainUIUI = page(
  '斗魂殿',
  { gap: 8 },
  paintedStage(
    HALL,
    at(294, 66, picture('img_segment', '', 132)),
    at(
      296,
      180,
      row({ ground: 'lacquer', width: 128, height: 58, pad: [0, 0, 6, 0] }, picture('img_name', '', 86, 48)),
    ),
    at(
      140,
      238,
      column(
        { ground: 'plate', width: 440, gap: 0, pad: [6, 20, 6, 20] },
        row(
          value('lb_integral', '我的积分：', { role: 'gold', width: 196 }),
          line({ gap: 0, justify: 'end' }, words('我的魂杯：', 'light'), text('lb_cup', 'light')),
        ),
        value('lb_need', '晋升条件：', { role: 'lightGain', justify: 'center' }),
      ),
    ),
    at(
      12,
      60,
      column(
        { gap: 28 },
        medal('btn_rank', '排行', 'podium-winner', 'gold'),
        medal('btn_reward', '奖励', 'lacquer-box', 'jade'),
      ),
    ),
    at(
      604,
      60,
      column(
        { gap: 28 },
        medal('btn_log', '战报', 'scroll-unfurled', 'azure'),
        medal('btn_shop', '商店', 'shop', 'red'),
      ),
    ),
  ),
  stack(
    { height: 108 },
    at(90, 38, change(progress('pb_jdt', { width: 440 }), { scaleY: 0.5 })),
    row(
      { width: 560, justify: 'between' },
      box('btn_box1', 1, '二连胜'),
      box('btn_box2', 2, '四连胜'),
      box('btn_box3', 3, '六连胜'),
    ),
  ),
  list('list_a', fightsoulFoeUI, { repeatY: 2 }),
  row(
    { pad: [0, 8, 0, 12] },
    column(
      { gap: 0 },
      line(words('挑战次数：', 'caption'), text('lb_count', 'name'), round('btn_jia', 'plus', 48)),
      value('lb_time', '冷却时间：'),
    ),
    button('btn_change', '换一批', 'grand', 'wide'),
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
