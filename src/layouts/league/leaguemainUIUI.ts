/** The legion's hall: its flag between the ways to all its pages, then its figures and its notice. */
import {
  at,
  button,
  change,
  column,
  field,
  grid,
  hidden,
  line,
  medal,
  page,
  picture,
  progress,
  row,
  spring,
  stage,
  text,
  value,
  words,
} from '../kit';
import { currencies, standard } from './parts';

/**
 * Each of the three holdings on the page contains a picture named img_icon, so that name alone
 * does not tell them apart; reach the picture through its own row. The label's name is a type
 * parameter so that the literal survives into the page's type.
 */
const holding = <N extends string>(name: N, caption: string, skin: string) =>
  row(
    { ground: 'sunk', height: 46, pad: [0, 14, 0, 8], gap: 4 },
    picture('', skin, 32, 32, { name: 'img_icon' }),
    words(caption, 'caption'),
    text(name, 'value', { align: 'right' }),
  );

/**
 * Shared by both columns of medallions so that they mirror each other: on a view 720 wide the left
 * one starts at 18, and the right one ends at 598 + 104 = 702, also 18 from the edge.
 */
const WAYS = { width: 104, gap: 14 };

/**
 * The places on the stage are worked out around the middle, 360. A flag of 320 is 256 wide, so
 * from 232 it is centred and ends at 488, just short of btn_ck at 490; the name plate is centred
 * too, 170 + 380 / 2. Changing the flag's height therefore means moving its x. btn_ck starts
 * hidden and has to be shown by the screen's code. The notice has four lines and scrolls when its
 * text is longer.
 */
export const leaguemainUIUI = page(
  '公会',
  stage(
    { figure: '', scene: { hour: 'dusk', seed: 23 } },
    at(232, 116, standard(320)),
    at(
      170,
      22,
      row({ ground: 'plate', width: 380, height: 52 }, text('lb_name1', 'gold', { align: 'center' })),
    ),
    at(
      18,
      104,
      column(
        WAYS,
        medal('btn_jx', '捐献', 'receive-money'),
        medal('btn_jn', '技能', 'thread-bound-book', 'azure'),
        medal('btn_boss', 'BOSS', 'dragon-face', 'red'),
      ),
    ),
    at(
      598,
      104,
      column(
        WAYS,
        medal('btn_cy', '成员', 'three-friends', 'jade'),
        medal('btn_fl', '福利', 'lacquer-box', 'plum'),
        medal('btn_rz', '日志', 'scroll-unfurled', 'earth'),
      ),
    ),
    at(18, 4, medal('btn_lb', '列表', 'podium-winner', 'night')),
    at(490, 324, hidden(medal('btn_ck', '仓库', 'locked-chest'))),
    at(560, 20, change(button('btn_gm', '改名', 'second', 'small'), { width: 110 })),
  ),
  row(
    value('lb_lv', '公会等级：', { width: 200 }),
    progress('pgb_jd', { figures: 'lb_jd', tone: 'experience' }),
  ),
  grid(
    2,
    field('lb_name2', '会长：'),
    field('lb_cysl', '成员数量：'),
    holding('lb_xmb', '我的资产：', currencies.coins),
    holding('lb_sj', '我的水晶：', currencies.crystals),
  ),
  holding('lb_smgx', '联盟贡献：', currencies.contribution),
  column(
    { ground: 'card', gap: 0 },
    row(line(words('联盟宣言：', 'name')), button('btn_sr', '修改', 'second', 'small')),
    text('lb_xynr', 'body', { lines: 4, leading: 2, overflow: 'scroll' }),
  ),
  spring(),
  button('btn_tcxm', '退出公会', 'danger'),
);
