/** The timed boss: the frame with its lair, and the two pages that lie over it. */
import {
  at,
  button,
  column,
  cost,
  field,
  goldTitle,
  holder,
  line,
  list,
  medal,
  page,
  part,
  picture,
  progress,
  rewards,
  round,
  row,
  text,
  words,
} from '../../kit';
import { overlay } from '../../mainUI/parts';

/** Where the boss stands or lies. */
export const LAIR = { x: 360, y: 580 };
const PANEL = { x: 20, y: 660, width: 680 };

export const bossmainUIUI = page(
  '限时BOSS',
  { scene: 'bossUI/img_bg.jpg' },
  at(640, 124, round('btn_tips', 'query')),
  at(616, 196, medal('lb_shop', '商店', 'shop', 'jade')),
);

const prizes = row({ gap: 4 }, words('挑战奖励：', 'caption'), rewards('box_jl', 68, 148));

export const bosswaitUIUI = overlay(
  '',
  at(LAIR.x, LAIR.y, holder('spr_card', 0)),
  at(150, 150, picture('', 'bossUI/img_sleep.png', 420, 130)),
  at(
    PANEL.x,
    PANEL.y,
    column(
      { ground: 'card', width: PANEL.width, height: 490, gap: 14, pad: [20, 30, 24, 30] },
      words('距离醒来还有', 'caption', { align: 'center' }),
      text('lb_name', 'big', { fontSize: 44 }),
      field('lb_name1', '上次伤害第一：'),
      field('lb_name2', '上次最终击杀：'),
      text('lb_sm', 'body', { lines: 3 }),
      prizes,
    ),
  ),
);

const RANKING = 640;

export const bossRankUI = part(
  row(
    { name: 'box_sh', ground: 'sunk', width: RANKING, height: 36, pad: [0, 20, 0, 20] },
    text('lb_pm', 'value', { width: 60, align: 'center' }),
    text('lb_name', 'body', { align: 'center' }),
    text('lb_sh', 'value', { width: 180, align: 'right' }),
  ),
);

export const bosscomeUIUI = overlay(
  '',
  at(LAIR.x, LAIR.y, holder('spr_card', 0)),
  at(
    130,
    112,
    column(
      { width: 460, gap: 2 },
      line({ justify: 'center' }, text('lb_lv', 'gold'), picture('img_name', '', 200, 50)),
      progress('pgb_jd', { figures: 'lb_hp', tone: 'enemy' }),
      text('lb_time2', 'light', { align: 'center' }),
    ),
  ),
  at(
    16,
    236,
    column({ width: 170, gap: 2, align: 'start' }, goldTitle('挑战奖励', 24), rewards('box_jl', 60, 128)),
  ),
  at(
    PANEL.x,
    PANEL.y,
    column(
      { ground: 'card', width: PANEL.width, gap: 6, pad: [10, 20, 16, 20] },
      row(
        { pad: [0, 20, 0, 20] },
        words('排名', 'caption', { width: 60, align: 'center' }),
        text('', 'caption', { text: '玩家', align: 'center' }),
        words('伤害', 'caption', { width: 180, align: 'right' }),
      ),
      list('list_sh', bossRankUI, { repeatY: 7, gap: 3 }),
      row(
        { pad: [0, 20, 0, 20], gap: 0 },
        text('lb_wdpm', 'name', { fontSize: 24 }),
        line({ justify: 'end', gap: 2 }, words('我的伤害：', 'caption'), text('lb_wdsh', 'gain')),
      ),
    ),
  ),
  at(
    90,
    1042,
    column(
      { width: 240, gap: 2 },
      button('btn_tz', '挑战', 'danger', 'wide'),
      text('lb_time', 'gold', { align: 'center' }),
    ),
  ),
  at(
    390,
    1042,
    column(
      { width: 240, gap: 2 },
      button('btn_sb', '五倍挑战', 'danger', 'wide'),
      cost('lb_xh', { icon: 'img_item', light: true }),
    ),
  ),
);
