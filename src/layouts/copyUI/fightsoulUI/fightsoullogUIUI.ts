import {
  badges,
  banner,
  button,
  card,
  column,
  headTabs,
  line,
  list,
  onHills,
  POPUP_WIDTH,
  popup,
  stack,
  text,
  words,
} from '../../kit';
import { cups, opponent, opponentHead } from './parts';

export const fightsoulRevengeUI = card(
  { width: POPUP_WIDTH, gap: 20 },
  opponentHead,
  opponent('start'),
  button('btn_fc', '复仇', 'danger'),
);

export const fightsoulLogRowUI = card(
  { width: POPUP_WIDTH, gap: 16 },
  badges('box_kind', { won: ['bronze-tripod', 'gold'], lost: ['broken-shield', 'grey'] }),
  column({ gap: 0 }, text('lb_nr', 'value'), text('lb_time', 'note', { align: 'left' })),
);

const ROOM = { width: POPUP_WIDTH, height: 552 };

export const fightsoullogUIUI = popup(
  '斗魂战报',
  banner(
    { hour: 'night', seed: 122, width: POPUP_WIDTH, height: 170, gap: 4 },
    line(words('我的魂杯', 'gold'), cups('list_wd', 56)),
    text('lb_detail', 'light', { lines: 2, fontSize: 20 }),
  ),
  headTabs('tab_a', ['复仇', '日志']),
  stack(
    { height: ROOM.height },
    onHills(list('list_a', fightsoulRevengeUI, { ...ROOM, empty: '没有人夺走你的魂杯' })),
    onHills(list('list_nr', fightsoulLogRowUI, { ...ROOM, empty: '还没有交过手' })),
  ),
  words('提示：只保留最近20条战斗记录', 'note'),
);
