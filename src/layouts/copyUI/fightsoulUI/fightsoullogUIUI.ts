import {
  badges,
  button,
  card,
  column,
  headTabs,
  line,
  list,
  POPUP_WIDTH,
  popup,
  stack,
  text,
  tile,
  words,
} from '../../kit';
import { cups, opponent } from './parts';

export const fightsoulRevengeUI = tile(
  { width: 282, gap: 2, pad: [8, 6, 12, 10] },
  opponent,
  button('btn_fc', '复仇', 'danger', 'small'),
);

export const fightsoulLogRowUI = card(
  { width: POPUP_WIDTH, gap: 16 },
  badges('box_kind', { won: ['trophy-cup', 'gold'], lost: ['broken-shield', 'grey'] }),
  column({ gap: 0 }, text('lb_nr', 'value'), text('lb_time', 'note', { align: 'left' })),
);

const HEIGHT = 630;

export const fightsoullogUIUI = popup(
  '斗魂战报',
  line({ justify: 'center' }, words('我的魂杯', 'caption'), cups('list_wd', 48)),
  text('lb_detail', 'note', { lines: 2 }),
  headTabs('tab_a', ['复仇', '日志']),
  stack(
    { height: HEIGHT },
    list('list_a', fightsoulRevengeUI, { width: POPUP_WIDTH, height: HEIGHT, empty: '没有人夺走你的魂杯' }),
    list('list_nr', fightsoulLogRowUI, { width: POPUP_WIDTH, height: HEIGHT, empty: '还没有交过手' }),
  ),
  words('提示：只保留最近20条战斗记录', 'note'),
);
