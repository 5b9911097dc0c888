/** What lies over the battlefield's map. Its middle stays free for walking and fighting. */
import {
  at,
  button,
  change,
  column,
  hidden,
  input,
  line,
  list,
  medal,
  part,
  picture,
  portrait,
  progress,
  round,
  row,
  SCREEN,
  text,
  value,
  words,
} from '../../kit';
import { type Named, type Piece, piece } from '../../kit/piece';

const BOSS_PANEL = { x: 8, y: 214, width: 316 };
const CHAT_PANEL = { x: 8, y: 1122, width: 470 };

/** Where the two toggles stand while their panel is shown and while it is hidden. */
export const BOSS_TOGGLE = { shown: BOSS_PANEL.x + BOSS_PANEL.width + 2, hidden: 8 };
export const CHAT_TOGGLE = { shown: CHAT_PANEL.y - 58, hidden: CHAT_PANEL.y + 90 };

export const kfbossRowUI = part(
  row(
    { width: BOSS_PANEL.width - 40, height: 62, gap: 4 },
    column({ gap: 0 }, text('lb_name', 'light'), text('lb_time', 'lightGain', { fontSize: 20 })),
    button('btn_jl', '记录', 'second', { size: 'small', width: 100 }),
  ),
);

export const kfchatRowUI = part(
  row({ width: CHAT_PANEL.width - 40, height: 32 }, text('lb_dialog', 'light')),
);

const kills: Piece<'FontClip', Named<'fc_sz', 'FontClip'>> = piece('FontClip', 'fc_sz', {
  skin: 'kffightUI/sz.png',
  sheet: '0123456789',
  value: '0',
  spaceX: -6,
  width: 66,
  height: 38,
});

const player = row(
  { ground: 'lacquer', width: 470, pad: [12, 18, 16, 14] },
  portrait(100),
  column(
    { gap: 2 },
    row({ gap: 4 }, text('lb_zq', 'gold', { fontSize: 26 }), words('击败', 'light'), kills),
    progress('pb', { tone: 'life' }),
    value('lb_jy', '累积经验：', { role: 'lightGain' }),
  ),
);

const smallMap = column(
  { ground: 'lacquer', width: 228, pad: [14, 14, 14, 14], gap: 2 },
  picture('img_map', 'kffightUI/map.jpg', 200, 160),
  words('收益时间：', 'light', { fontSize: 20, align: 'center' }),
  text('lb_time2', 'lightGain', { align: 'center' }),
);

const bosses = column(
  { name: 'box_boss', ground: 'lacquer', width: BOSS_PANEL.width, height: 484 },
  words('BOSS', 'gold', { align: 'center' }),
  list('list_a', kfbossRowUI, { repeatY: 5, gap: 4 }),
  button('btn_zw', '助威', 'main', 'small'),
);

const chat = column(
  { name: 'box_chat', ground: 'lacquer', width: CHAT_PANEL.width, gap: 4 },
  list('list_dialog', kfchatRowUI, { repeatY: 2, gap: 0 }),
  row(
    { name: 'box_1', gap: 6 },
    input('text_input', '点击输入文字', { height: 56, fontSize: 22 }),
    button('btn_fs', '发送', 'main', { size: 'small', width: 110 }),
  ),
);

export const kfmainUI = {
  ...part(
    column(
      SCREEN,
      at(8, 52, player),
      at(484, 52, smallMap),
      at(BOSS_PANEL.x, BOSS_PANEL.y, hidden(bosses)),
      at(
        BOSS_TOGGLE.hidden,
        BOSS_PANEL.y,
        line(
          { name: 'box_xz', width: 170, gap: 0 },
          round('btn_xz', 'more'),
          words('BOSS信息', 'light', { fontSize: 20 }),
        ),
      ),
      at(CHAT_PANEL.x, CHAT_PANEL.y, change(chat, { alpha: 0.92 })),
      at(CHAT_PANEL.x, CHAT_TOGGLE.shown, round('btn_xss', 'down')),
      at(608, 900, medal('btn_xx', '战报', 'scroll-unfurled', 'azure')),
      at(608, 1010, medal('btn_tp', '离开', 'exit-door', 'plum')),
      at(566, 1128, change(medal('btn_cc', '冲刺', 'sprint', 'red'), { scaleX: 1.4, scaleY: 1.4 })),
    ),
  ),
  type: 'View',
} as const;
