/** The pop-ups of the aptitude page. */
import {
  button,
  check,
  column,
  cost,
  foot,
  GAP,
  holder,
  POPUP_WIDTH,
  part,
  popup,
  row,
  spring,
  strip,
  text,
  words,
} from '../../kit';

/**
 * One way to pay, with its own check box. The names are type parameters, so the pop-up's type
 * keeps 'cb_xz1' and 'cb_xz2' as literals.
 */
const way = <B extends string, I extends string, L extends string, C extends string>(
  name: B,
  item: I,
  count: L,
  box: C,
) =>
  row(
    { name, ground: 'card', height: 112, pad: [12, 24, 16, 24] },
    holder(item, 68),
    text(count, 'name'),
    check(box),
  );

export const destinybreakUIUI = popup(
  '资质突破',
  words('可选择不同的消耗方式进行突破，突破后资质洗炼上限大幅提升，是否确认突破？', 'message', {
    lines: 2,
    fontSize: 24,
  }),
  row(way('box_item1', 'spr_item1', 'lb_sl1', 'cb_xz1'), way('box_item2', 'spr_item2', 'lb_sl2', 'cb_xz2')),
  foot(button('btn_qx', '取消', 'danger'), button('btn_qd', '确定', 'grand')),
);

/**
 * The spring takes up the rest of the row, so the check boxes stand in line at the right however
 * long the captions are.
 */
const option = <N extends string>(caption: string, name: N) =>
  row({ ground: 'sunk', height: 68, pad: [0, 28, 0, 28] }, words(caption, 'name'), spring(), check(name));

/**
 * The three options are check boxes in spite of their `btn_` names, and can be ticked
 * independently.
 */
export const automaticUIUI = popup(
  '自动洗炼',
  option('攻击资质', 'btn_gj'),
  option('防御资质', 'btn_fy'),
  option('生命资质', 'btn_sm'),
  words('勾选后洗出负值不保留(只作用于普通洗炼)，材料不足或达到上限时停止', 'message', {
    lines: 2,
    fontSize: 22,
  }),
  cost('lb_sl3', { caption: '消耗:', icon: 'img_icon3' }),
  foot(button('btn_qd', '开始洗炼', 'grand', 'wide')),
);

/**
 * Wider than the 68 of its item, to leave room for a long amount below.
 */
export const refundUI = part(
  column({ width: 120, gap: 4 }, holder('spr_item1', 68), text('lb_sl1', 'value', { align: 'center' })),
);

/**
 * The strip may take the full width because its column has padding above and below but none at the
 * sides.
 */
export const resetUIUI = popup(
  '资质重置',
  column(
    { ground: 'sunk', pad: [GAP.large, 0, GAP.normal, 0] },
    strip('list_dj', refundUI, { width: POPUP_WIDTH }),
  ),
  words('重置后，100%返还所有消耗洗炼资质的材料；确认是否重置？', 'message', { lines: 2, fontSize: 24 }),
  cost('lb_sl3', { caption: '消耗:', icon: 'img_icon3' }),
  foot(button('btn_qd', '确定', 'danger', 'wide')),
);
