import { button, card, foot, input, list, POPUP_WIDTH, popup, row, text, words } from '../kit';

export const protocolFieldUI = card(
  { width: POPUP_WIDTH },
  text('lb_sr2', 'value', { width: 96 }),
  input('input_nr2', '输入值'),
  button('btn_sc', '删 除', 'danger', 'small'),
);

const fieldType = <N extends string>(name: N, type: string) =>
  button(name, type, 'second', { size: 'small', width: 110, labelSize: 20 });

/** A request made by hand: its id and its fields. */
export const TestProtocolUI = popup(
  '协议测试',
  { height: 960 },
  row(words('协议号:', 'caption', { name: 'lb_sr1' }), input('input_nr', '输入协议号')),
  row(
    { gap: 4 },
    fieldType('btn_type1', 'byte'),
    fieldType('btn_type2', 'short'),
    fieldType('btn_type3', 'int'),
    fieldType('btn_type4', 'string'),
    fieldType('btn_type5', 'float64'),
  ),
  list('list_lb', protocolFieldUI, { empty: '点击上方的类型添加字段' }),
  text('lb_ts', 'note'),
  foot(button('btn_qd', '确 定')),
);
