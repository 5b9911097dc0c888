/** A channel: its lines, the bar to write in, and the faces to choose from. */
import type { Entry } from '../../../formats/layout';
import {
  at,
  button,
  column,
  divider,
  hidden,
  input,
  line,
  link,
  list,
  PAGE_WIDTH,
  part,
  picture,
  portrait,
  richText,
  row,
  stack,
  tabPage,
  text,
  vipTag,
} from '../../kit';

/** What stands over the field in each of the four channels; "{0}" is the partner. */
export const channelNotes = [
  '各城的人都听得见',
  '本城的人都听得见',
  '只有公会成员听得见',
  '正在和 {0} 说悄悄话',
];

/** The bubble of a line grows with its text: its upper edge, its distance from the row's side, the room around the text. */
export const BUBBLE = { y: 38, side: 92, text: 400, across: 20, tail: 12, down: 13, below: 6 };

const lineOf = <const C extends readonly Entry[]>(whose: 'own' | 'other', ...child: C) =>
  part(
    stack(
      { name: 'box_others', width: PAGE_WIDTH, height: 104 },
      at(whose === 'own' ? PAGE_WIDTH - 88 : 0, 4, portrait(88)),
      at(0, BUBBLE.y, picture('img_d2', `chatUI/bubble_${whose}.png`, 120, 60, { sizeGrid: '36,30,20,30' })),
      at(
        0,
        0,
        richText('txt_nr', 'light', {
          width: BUBBLE.text,
          fontSize: 24,
          bold: false,
          stroke: 0,
          leading: 6,
          valign: 'top',
        }),
      ),
      ...child,
    ),
  );

export const otherschatUIUI = lineOf(
  'other',
  at(108, 2, line({ width: 400 }, text('lb_name', 'caption'), vipTag('img_vip'))),
);
export const ownchatUIUI = lineOf(
  'own',
  at(112, 2, line({ width: 400, justify: 'end' }, text('lb_name', 'caption'), vipTag('img_vip'))),
);

const faceUI = part(stack({ width: 76, height: 76 }, picture('spr_face', '', 68)));
export const expressionUIUI = column(
  { name: 'img_d', ground: 'lacquer', width: 560, height: 280 },
  list('list_lb', faceUI, { repeatX: 6, repeatY: 3, vScrollBarSkin: '', fade: false }),
);
export { faceUI };

const tool = <N extends string>(name: N, skin: string) =>
  button(name, '', 'main', { skin, sizeGrid: '', stateNum: 1, width: 64, height: 64 });

export const chatmainUIUI = tabPage(
  { gap: 6 },
  list('list_content', otherschatUIUI, { gap: 6, empty: '还没有人说话' }),
  column(
    { name: 'box_xy', ground: 'card', gap: 6 },
    row(
      { pad: [0, 6, 0, 6] },
      text('lb_pd', 'note', { align: 'left' }),
      link('lb_sllb', '私聊列表', { width: 116, align: 'left', minTapSize: 80 }),
    ),
    divider(),
    row(
      { gap: 6 },
      tool('btn_zs', 'chatUI/btn_zs.png'),
      input('input_nr', '点击输入内容', { fontSize: 24 }),
      tool('btn_bq', 'chatUI/btn_bq.png'),
      button('btn_fs', '发送', 'main', { size: 'small', height: 64 }),
    ),
  ),
  at(80, 640, hidden(expressionUIUI)),
);
