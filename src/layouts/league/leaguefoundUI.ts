/** For a player without a legion: founding one, or applying to one. */
import {
  at,
  banner,
  button,
  card,
  change,
  column,
  cost,
  foot,
  goldTitle,
  heading,
  input,
  link,
  list,
  POPUP_WIDTH,
  page,
  pager,
  picture,
  popup,
  row,
  stack,
  text,
  tile,
  value,
  words,
} from '../kit';
import { FLAG, flagSkin, paragraph, standard, totemSkin } from './parts';

/**
 * Both doors take this height. The ornament starts 90 down and its flag is 300 high, so it ends at
 * 390 and fits inside the 470; a lower door would have to move or shrink it.
 */
const DOOR = 470;

/**
 * Uses the flag's measures unscaled, whereas `standard` shrinks them. The totem is centred across
 * the cloth: (240 - 116) / 2 = 62 from the left, and 74 down.
 */
const ornament = (flag: number, totem: number) =>
  at(
    350,
    90,
    stack(
      picture('', flagSkin(flag), FLAG.width, FLAG.height),
      at((FLAG.width - FLAG.totem) / 2, FLAG.totemY, picture('', totemSkin(totem), FLAG.totem)),
    ),
  );

export const leaguechoiceUIUI = page(
  '公会',
  { justify: 'center', gap: 24 },
  banner(
    { name: 'img_jr', hour: 'dusk', seed: 23, height: DOOR },
    goldTitle('加入公会', 56),
    words('找一群同路的人', 'lightName'),
    words('学技能，打BOSS', 'light'),
    ornament(2, 3),
  ),
  banner(
    { name: 'img_cj', hour: 'dawn', seed: 8, lake: true, height: DOOR },
    goldTitle('创建公会', 56),
    words('挂起自己的旗帜', 'lightName'),
    words('招募成员，共闯山河', 'light'),
    ornament(1, 1),
  ),
);

/**
 * At a height of 220 the flag is scaled by 220 / 300: it becomes 176 wide, with a totem of 85 at
 * 45, 54. The height of 140 replaces the 170 that `paragraph` sets, because that helper spreads
 * the caller's props last.
 */
export const leaguefoundUIUI = popup(
  '创建公会',
  standard(220),
  link('lb_tx', '点击选择联盟图标'),
  input('input_name', '请输入联盟昵称', { maxChars: 32 }),
  paragraph('input_nr', '', { height: 140 }),
  text('lb_xz', 'caption', { align: 'right' }),
  cost('lb_sl', { caption: '消耗:', icon: 'img_icon' }),
  foot(button('btn_cj', '创建', 'grand', 'wide')),
);

/**
 * 96 by 120 keeps the 240 to 300 proportion of the full flag, so the cloth is not distorted in the
 * cell.
 */
export const flagCellUI = tile({ selectable: true, width: 136 }, picture('img_qz', '', 96, 120));
export const totemCellUI = tile({ selectable: true, width: 136 }, picture('img_tt', '', 88));

export const leagueIocnUIUI = popup(
  '联盟图标',
  heading('战旗'),
  list('list_qz', flagCellUI, { repeatY: 2 }),
  heading('图腾'),
  list('list_tt', totemCellUI, { repeatY: 2 }),
);

/**
 * Exported so that code which cuts the results into pages can use the same count as the list's
 * rows.
 */
export const JOIN_ROWS = 4;

/**
 * As wide as a popup because the row is listed in one. The flag of 110 comes out 88 wide.
 */
export const joinRowUI = card(
  { width: POPUP_WIDTH },
  standard(110),
  column(text('lb_name', 'name'), row(value('lb_lv', '等级：', { width: 120 }), value('lb_rs', '人数：'))),
  picture('img_bz', '', 124, 84),
);

/**
 * The search field takes 32 characters, the same limit as the name field for founding, so a name
 * that could be entered there can also be typed in full here.
 */
export const leaguelistUIUI = popup(
  '加入公会',
  row(
    input('input_name', '请输入仙盟昵称', { maxChars: 32 }),
    change(button('btn_ss', '搜索', 'second'), { width: 150 }),
  ),
  list('list_lb', joinRowUI, { repeatY: JOIN_ROWS, empty: '没有找到公会' }),
  pager(),
);
