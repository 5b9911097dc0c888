/*
 * Lays out what is drawn around a fighter: a ring, the place for the figure, name and bars, and a
 * column of buffs. Children are drawn in order, so the ring lies under the figure and the bars
 * over it. `cardUIUI` starts with the own side's life bar and leaves the ring's skin and the
 * buffs' x open; `sideLooks` holds those values for either side. The list names no cell, so
 * `buffCellUI` is joined to it outside these trees.
 */
import type { Entry } from '../../../formats/layout';
import { ink } from '../../kit/look';

/** The colours by which one tells the sides apart; buffs stand at a fighter's back. */
export const sideLooks = {
  own: { life: 'battleUI/img_jdt2.png', ring: 'battleUI/ring_own.png', buffsX: -4 },
  foe: { life: 'battleUI/img_jdt3.png', ring: 'battleUI/ring_foe.png', buffsX: 130 },
} as const;

/**
 * The list's size follows from this: four icons and three gaps of 2 need 102 of its 104.
 */
const ICON = 24;
/**
 * Spread it before any override: the buff's count sets `stroke: 3` afterwards, and the later value
 * wins.
 */
const stroked = { bold: true, color: ink.light, stroke: 4, strokeColor: ink.stroke } as const;
/**
 * 21 + 108 / 2 = 75, the x on which figure, ring and name are centred too.
 */
const bar = { x: 21, width: 108, sizeGrid: '2,6,2,6' } as const;

export const buffCellUI = {
  type: 'Box',
  props: { name: 'box_buff', width: ICON, height: ICON },
  child: [
    { type: 'Image', props: { var: 'img_buff', width: ICON, height: ICON } },
    {
      type: 'Label',
      props: { var: 'lb_sl', x: 4, y: 4, width: 28, fontSize: 20, align: 'right', ...stroked, stroke: 3 },
    },
  ],
} as const satisfies Entry;

/** What surrounds a fighter, whose feet stand at `box_figure`. */
export const cardUIUI = {
  type: 'View',
  props: { width: 130, height: 160 },
  child: [
    { type: 'Image', props: { var: 'img_ring', x: 11, y: 142, width: 128, height: 40 } },
    { type: 'Box', props: { var: 'box_figure', x: 75, y: 160 } },
    {
      type: 'Box',
      props: { var: 'box_bars' },
      child: [
        { type: 'Box', props: { var: 'box_fury' } },
        {
          type: 'Label',
          props: { var: 'lb_name', x: 0, y: -12, width: 150, fontSize: 20, align: 'center', ...stroked },
        },
        {
          type: 'ProgressBar',
          props: { var: 'pgb_hp', skin: sideLooks.own.life, ...bar, y: 17, height: 13 },
        },
        {
          type: 'ProgressBar',
          props: { var: 'pgb_nq', skin: 'battleUI/img_jdt1.png', ...bar, y: 29, height: 8 },
        },
      ],
    },
    {
      type: 'List',
      props: {
        var: 'list_buff',
        y: 50,
        width: ICON + 6,
        height: 4 * (ICON + 2),
        repeatX: 1,
        repeatY: 4,
        spaceY: 2,
      },
    },
  ],
} as const satisfies Entry;
