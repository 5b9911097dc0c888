/** The eight gates around their wheel, and the pop-ups of a step and of the chart. */
import type { Entry } from '../../../formats/layout';
import {
  arrow,
  at,
  button,
  column,
  field,
  foot,
  grid,
  hidden,
  holder,
  line,
  page,
  paintedStage,
  picture,
  popup,
  progress,
  row,
  seal,
  stack,
  text,
  value,
  words,
} from '../../kit';
import { landscape } from '../../kit/pictures';
import { piece } from '../../kit/piece';

/**
 * Size of a gate's picture; `gate` takes half of it off to turn a centre into a corner.
 */
export const GATE = { width: 132, height: 124 };
/**
 * Centre and half-axes of the ellipse on which the gates' centres lie. Gate 4 reaches down to 342
 * + 124 = 466, inside the stage's 488, so a larger `high` or `y` needs a higher stage.
 */
const CIRCLE = { x: 360, y: 240, wide: 288, high: 178 };
const WHEEL = 250;

/** Clockwise from the top. Selected, a gate stands open. */
function gate<K extends number>(lv: K) {
  // An eighth of a turn per gate, less half a step, so that gates 8 and 1 straddle the top: gate 1
  // stands at 22.5 degrees, gate 8 at 337.5.
  const angle = ((lv - 0.5) * Math.PI) / 4;
  // Sine goes with x and the minus before cosine with y, as angles count from the top and y grows
  // downwards. Gate 1: 360 + 110.2 - 66 gives x 404, and 240 - 164.5 - 62 gives y 14.
  const x = Math.round(CIRCLE.x + Math.sin(angle) * CIRCLE.wide - GATE.width / 2);
  const y = Math.round(CIRCLE.y - Math.cos(angle) * CIRCLE.high - GATE.height / 2);
  // Two states, plain and selected, are cut from one skin. With the mouse off, a gate only shows
  // its state and takes no clicks.
  const props = { skin: `bamenUI/gate${lv}.png`, stateNum: 2, mouseEnabled: false, x, y, ...GATE } as const;
  // `K` keeps the literal number, so the type knows the name `btn_1` and not just some string.
  // That is why the page calls `gate` eight times with literals; a loop over numbers would lose
  // the names.
  return piece<'Button', [`btn_${K}`, 'Button']>('Button', `btn_${lv}`, props);
}

const ladder = <N extends string, C extends string, B extends string>(
  name: N,
  cost: C,
  press: B,
  label: string,
) =>
  column(
    { ground: 'card', width: 304, gap: 4 },
    text(name, 'name', { align: 'center' }),
    text(cost, 'value', { align: 'center' }),
    button(press, label),
  );

/**
 * The wheel comes before the gates, so they lie over it. At the foot, `box_ksxl` and `box_xlsy`
 * share one spot and both start hidden: nothing shows there until one is revealed, and the fixed
 * height of 90 keeps the rest of the page from moving.
 */
export const bamenmainUI = page(
  '八门',
  { justify: 'between', gap: 4 },
  paintedStage(
    { skin: landscape('scene', { hour: 'night', seed: 33 }), height: 488 },
    at(CIRCLE.x - WHEEL / 2, CIRCLE.y - WHEEL / 2, picture('', 'bamenUI/wheel.png', WHEEL)),
    gate(1),
    gate(2),
    gate(3),
    gate(4),
    gate(5),
    gate(6),
    gate(7),
    gate(8),
  ),
  at(160, 360, hidden(text('lb_sy', 'gold', { width: 400, fontSize: 36, align: 'center' }))),
  line({ justify: 'center' }, words('修为', 'caption', { fontSize: 26 }), text('lb_xlds', 'big')),
  grid(
    { columns: 2, gap: 6 },
    field('lb_gjs1', '攻击'),
    field('lb_gjs2', '攻击'),
    field('lb_fys1', '防御'),
    field('lb_fys2', '防御'),
    field('lb_sms1', '生命'),
    field('lb_sms2', '生命'),
  ),
  row(
    ladder('lb_bmdj', 'lb_bmsw', 'btn_sj', '八门进阶'),
    ladder('lb_ztdj', 'lb_ztxw', 'btn_sji', '阵图升级'),
  ),
  stack(
    { height: 90 },
    hidden(row({ name: 'box_ksxl' }, button('btn_xl', '开始修炼', 'grand', 'wide'))),
    hidden(
      column(
        { name: 'box_xlsy' },
        line(
          { justify: 'center' },
          words('修炼收益', 'caption'),
          text('lb_xlxv', 'gain'),
          text('lb_zxl', 'caption', { text: '　剩余时间' }),
          text('lb_xlsj', 'value'),
        ),
        progress('pgb_jdt1', { tone: 'experience' }),
      ),
    ),
  ),
);

const side = <B extends string, T extends string, const C extends readonly Entry[]>(
  name: B,
  title: T,
  ...fields: C
) => column({ name, width: 254, gap: 6 }, text(title, 'name', { align: 'center' }), ...fields);

/**
 * The order is life, attack, defence, and the names are passed in that order; swapping two of them
 * puts a number under the wrong caption.
 */
const figures = <L extends string, A extends string, D extends string>(
  life: L,
  attack: A,
  defence: D,
  role: 'value' | 'gain',
) => column({ gap: 6 }, field(life, '生命', role), field(attack, '攻击', role), field(defence, '防御', role));

/**
 * Each side holds two blocks of three, so a value's successor is six labels on: `lb_1` becomes
 * `lb_7`. The seal starts hidden on the spot of `box_step`, which groups all the controls so that
 * they can be switched off together.
 */
export const jinjieUI = popup(
  '八门进阶',
  line(
    { justify: 'center' },
    side(
      'box_before',
      'lb_bt1',
      figures('lb_1', 'lb_2', 'lb_3', 'value'),
      figures('lb_4', 'lb_5', 'lb_6', 'value'),
    ),
    arrow('img_yl'),
    side(
      'box_after',
      'lb_xjdj',
      figures('lb_7', 'lb_8', 'lb_9', 'gain'),
      figures('lb_10', 'lb_11', 'lb_12', 'gain'),
    ),
  ),
  text('lb_smwz', 'message'),
  stack(
    hidden(seal('img_ymj', '功德圆满', 'green')),
    column(
      { name: 'box_step' },
      row(
        { ground: 'card' },
        holder('spr_item', 68),
        column({ gap: 0 }, text('lb_name', 'name'), text('lb_sm', 'body', { text: '每颗提高10%成功率' })),
        button('btn_qx', '使用', 'second', 'small'),
      ),
      value('lb_cgl', '进阶成功率：', { role: 'big', justify: 'center' }),
      button('btn_qd', '进 阶', 'grand', 'wide'),
      words('进阶失败返还一半修为', 'note'),
    ),
  ),
);

/**
 * With one block a side, the successor is three labels on: `lb_1` becomes `lb_4`. `lb_sm` is the
 * message here, while in `jinjieUI` it describes the item.
 */
export const shengjiUI = popup(
  '阵图升级',
  line(
    { justify: 'center' },
    side('box_before', 'lb_dqdj', figures('lb_1', 'lb_2', 'lb_3', 'value')),
    arrow('img_yl'),
    side('box_after', 'lb_xjdj', figures('lb_4', 'lb_5', 'lb_6', 'gain')),
  ),
  text('lb_sm', 'message'),
  foot(button('btn_qd', '升级', 'main', 'wide')),
);
