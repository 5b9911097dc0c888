import type { Entry } from '../../formats/layout';
import { ink } from '../kit/look';

/** What was just gained: cells on a band of silk. */
export const gainlistUIUI = {
  type: 'Dialog',
  props: { width: 720, height: 1280 },
  child: [
    {
      type: 'Image',
      props: { var: 'img_black', skin: 'publicUI/img_bd.png', sizeGrid: '5,5,5,5', width: 720, height: 1280 },
    },
    {
      type: 'Image',
      props: {
        var: 'img_bg',
        skin: 'popupUI/bg1.png',
        y: 256,
        width: 576,
        height: 560,
        scaleX: 1.25,
        scaleY: 1.25,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_qd',
        skin: 'publicUI/btn_qd.png',
        stateNum: 1,
        x: 279,
        y: 865,
        width: 162,
        height: 62,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_gb',
        skin: 'publicUI/btn_gb.png',
        stateNum: 1,
        x: 660,
        y: 410,
        width: 54,
        height: 54,
      },
    },
    {
      type: 'Label',
      props: {
        var: 'lb_more',
        x: 160,
        y: 806,
        width: 400,
        height: 30,
        align: 'center',
        fontSize: 22,
        color: ink.gold,
        stroke: 4,
        strokeColor: ink.stroke,
      },
    },
    {
      type: 'List',
      props: {
        var: 'list_item',
        x: 160,
        y: 509,
        width: 400,
        height: 294,
        repeatX: 4,
        repeatY: 2,
        spaceY: 20,
        vScrollBarSkin: ' ',
      },
      child: [
        {
          type: 'Box',
          props: { name: 'box_item', renderType: 'render', width: 90, height: 105 },
          child: [{ type: 'Sprite', props: { name: 'spr_item', width: 90, height: 90 } }],
        },
      ],
    },
  ],
} as const satisfies Entry;
