/** The pop-up of a worn piece, and its two pages. */
import { places } from './generalUI/parts';
import {
  attributes,
  button,
  card,
  change,
  column,
  field,
  foot,
  grid,
  heading,
  headTabs,
  holder,
  line,
  POPUP_WIDTH,
  part,
  popup,
  row,
  stack,
  text,
  value,
} from './kit';

const PAGE = { width: POPUP_WIDTH, height: 648, justify: 'start' } as const;
const GEM_LINE = 32;

export const equipmentUIUI = popup(
  '装备',
  row(
    { gap: 20 },
    holder('spr_zb', 80),
    column(
      { gap: 2 },
      text('lb_name', 'lightName'),
      row(value('lb_bw', '部位：'), value('lb_wj', '穿戴者：')),
    ),
  ),
  headTabs('tab_btn', ['属性', '符文']),
  holder('spr_page', PAGE.width, PAGE.height),
  foot(
    { gap: 16 },
    button('btn_xx', '卸下', 'second'),
    button('btn_gh', '更换'),
    button('btn_zz', '锻造', 'grand'),
  ),
);

export const equipGemUI = part(
  row({ width: POPUP_WIDTH, height: GEM_LINE }, text('lb_name2', 'caption'), text('lb_sx3', 'gain')),
);

const noGem = <N extends string>(name: N) => text(name, 'note', { text: '未镶嵌宝石', height: GEM_LINE });
const setPiece = <N extends string>(name: N) => text(name, 'light', { align: 'center' });
const tier = <T extends string, B extends string>(title: T, bonus: B) =>
  row(text(title, 'light', { width: 90 }), text(bonus, 'lightGain'));

export const equipBaseUI = change(
  part(
    column(
      PAGE,
      row(
        field('lb_qhdj', '强化等级'),
        row(
          { ground: 'sunk', height: 42, pad: [0, 14, 0, 14] },
          text('lb_sx1', 'caption'),
          text('lb_sz1', 'value', { align: 'right' }),
        ),
      ),
      row({ align: 'start' }, field('lb_jldj', '精炼等级'), attributes('list_sx2', 2)),
      heading('宝石'),
      stack(
        column({ gap: 0 }, noGem('lb_tips1'), noGem('lb_tips2'), noGem('lb_tips3')),
        places('list_sx3', equipGemUI, 1, 3, 0),
      ),
      heading('套装'),
      column(
        { ground: 'lacquer', gap: 10 },
        value('lb_jd', '已穿戴：', { role: 'light', justify: 'center' }),
        grid(4, setPiece('lb_zb1'), setPiece('lb_zb2'), setPiece('lb_zb3'), setPiece('lb_zb4')),
        tier('lb_sl1', 'lb_sx4'),
        tier('lb_sl2', 'lb_sx5'),
        tier('lb_sl3', 'lb_sx6'),
      ),
    ),
  ),
  { name: 'box_1' },
);

const runeLine = <N extends string, V extends string>(name: N, amount: V) =>
  line(text(name, 'caption'), text(amount, 'gain'));

export const equipRuneUI = card(
  { width: POPUP_WIDTH, height: 156, pad: [8, 20, 12, 20] },
  stack(
    text('lb_wxq', 'note', { text: '未镶嵌符文' }),
    column(
      { gap: 0 },
      text('lb_bt1', 'name', { fontSize: 24 }),
      grid(
        { columns: 2, gap: 0 },
        runeLine('lb_sx01', 'lb_sx07'),
        runeLine('lb_sx02', 'lb_sx08'),
        runeLine('lb_sx03', 'lb_sx09'),
        runeLine('lb_sx04', 'lb_sx10'),
        line(text('lb_sx05', 'caption', { text: '突破：' }), text('lb_sx11', 'value')),
        line(
          { gap: 2 },
          text('lb_sx06', 'caption', { text: '加成：' }),
          text('lb_sx12', 'value'),
          text('lb_sx13', 'gain'),
        ),
      ),
    ),
  ),
);

export const equipRunesUI = change(part(column(PAGE, places('list_fw', equipRuneUI, 1, 4, 8))), {
  name: 'box_2',
});
