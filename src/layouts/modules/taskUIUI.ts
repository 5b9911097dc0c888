/*
 * Lays out the task page: a list of task rows, a panel with the day's points, and a hidden box
 * that lists what a chest holds. `CHEST_POINTS` drives both the labels and the places of the
 * chests, which `chest` works out along the bar. The two tabs share the one list.
 */
import {
  at,
  button,
  card,
  column,
  GAP,
  hidden,
  holder,
  line,
  list,
  page,
  part,
  picture,
  progress,
  rewards,
  row,
  seal,
  spring,
  stack,
  tabs,
  text,
  value,
  words,
} from '../kit';

/** The day's points at which the three chests open; the last fills the bar. */
export const CHEST_POINTS = [100, 200, 260] as const;

const BAR = { x: 44, y: 112, width: 510 };
const CHEST = 84;

/**
 * The two buttons and the seal share one stack and none starts hidden, so the code that fills a
 * row must show the one that fits the task's state.
 */
export const taskRowUI = card(
  { height: 160, pad: [8, 16, 12, 16] },
  picture('img_icon', '', 96),
  column(
    { gap: 0 },
    line(text('lb_rwmc', 'name'), text('lb_jf1', 'gain', { fontSize: 20 })),
    text('lb_rwnr'),
    rewards('list_icon', 70),
  ),
  column(
    { width: 156, gap: 2 },
    progress('pgb_jd', { figures: 'lb_tj' }),
    stack(
      button('btn_lq', '领取', 'grand', 'small'),
      button('btn_qw', '前往', 'second', 'small'),
      seal('img_ylq', '已领取'),
    ),
  ),
);

export const chestRewardUI = part(
  row({ width: 230, height: 72, gap: GAP.normal }, holder('spr_item', 68), text('lb_name', 'light')),
);

/** A chest stands on the bar at its points. */
function chest<N extends string>(name: N, index: 0 | 1 | 2) {
  // The share of the last chest's points gives the place on the bar, and half a chest is taken off
  // to centre it there. For 100 of 260 points that is 44 + 196 - 42 = 198; the last chest, at 512,
  // is centred on the bar's end. The last entry must therefore stay the largest.
  const x = BAR.x + Math.round((BAR.width * CHEST_POINTS[index]) / CHEST_POINTS[2]) - CHEST / 2;
  return at(
    x,
    54,
    column(
      { width: CHEST, gap: 0 },
      words(String(CHEST_POINTS[index]), 'light', { align: 'center' }),
      picture(name, `taskUI/img_box${index + 1}.png`, CHEST),
    ),
  );
}

/** The tasks of the day above their points and chests, and the achievements. */
export const taskUIUI = page(
  '任务',
  list('list', taskRowUI, { gap: 4, empty: '今天的任务都完成了' }),
  column(
    { name: 'box_jf', ground: 'lacquer', height: 186, justify: 'start' },
    row(
      value('lb_jf', '当前积分：', { role: 'gold', width: 220 }),
      spring(),
      words('每日积分将在0:00重置', 'light', { fontSize: 20 }),
    ),
    at(BAR.x, BAR.y, progress('pro_bar', { width: BAR.width })),
    at(
      BAR.x - 14,
      BAR.y - 40,
      row({ ground: 'plate', width: 76, pad: 2 }, text('lb_jf2', 'light', { align: 'center' })),
    ),
    chest('btn_box1', 0),
    chest('btn_box2', 1),
    chest('btn_box3', 2),
  ),
  at(
    0,
    612,
    hidden(
      column(
        { name: 'box_jlyl', ground: 'lacquer', width: 270 },
        list('list_reward', chestRewardUI, { repeatY: 3, gap: 4 }),
      ),
    ),
  ),
  tabs('tab_btn', ['任 务', '成 就']),
);
