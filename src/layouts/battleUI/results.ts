/** How a fight has ended: a band of silk across the dimmed field. */
import type { Entry } from '../../formats/layout';
import { at, hidden, picture, SCREEN, text, words } from '../kit';
import { veil } from './veil';

const skin = (name: string) => `fightresultUI/${name}.png`;

const WIDE = { width: SCREEN.width, height: 36, align: 'center' } as const;
const CLOSER = { stateNum: 1, x: 240, width: 240, height: 74 } as const;

export const winUIUI = {
  type: 'Dialog',
  props: SCREEN,
  child: [
    veil,
    at(0, 180, picture('img_d1', skin('bt5'), 720, 790)),
    at(140, 458, picture('img_bt1', skin('bt11'), 440, 44)),
    { type: 'List', props: { var: 'list_item1', y: 514, repeatX: 3, repeatY: 2, spaceX: 80, spaceY: 14 } },
    at(140, 756, picture('img_bt2', skin('bt9'), 440, 44)),
    {
      type: 'List',
      props: {
        var: 'list_item2',
        y: 817,
        width: 427,
        height: 122,
        repeatY: 1,
        spaceX: 5,
        hScrollBarSkin: ' ',
      },
    },
    at(0, 846, text('lb_none', 'light', { ...WIDE, text: '本场战斗没有奖励' })),
    { type: 'Button', props: { var: 'btn_lq', skin: skin('btn_lqjl'), y: 987, ...CLOSER } },
    at(0, 1068, text('lb_js', 'light', WIDE)),
  ],
} as const satisfies Entry;

const shortcut = <N extends string>(name: N, column: number, row: number) =>
  ({
    type: 'Button',
    props: {
      var: name,
      skin: skin(name),
      stateNum: 1,
      x: 140 + 160 * column,
      y: 530 + 140 * row,
      width: 120,
      height: 122,
    },
  }) as const;

export const failUIUI = {
  type: 'Dialog',
  props: SCREEN,
  child: [
    veil,
    at(0, 180, picture('img_d1', skin('bt6'), 720, 660)),
    at(0, 470, words('提升实力，再来挑战', 'lightName', WIDE)),
    shortcut('btn_zr', 0, 0),
    shortcut('btn_yc', 1, 0),
    shortcut('btn_sj', 2, 0),
    shortcut('btn_zz', 0, 1),
    shortcut('btn_xx', 1, 1),
    shortcut('btn_bs', 2, 1),
    { type: 'Button', props: { var: 'btn_qd', skin: skin('btn_qd'), y: 860, ...CLOSER } },
    at(0, 941, text('lb_js', 'light', WIDE)),
    hidden(at(0, 941, text('lb_qw', 'light', { ...WIDE, text: '前往中……' }))),
  ],
} as const satisfies Entry;
