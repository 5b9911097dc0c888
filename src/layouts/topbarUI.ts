import type { Entry } from '../formats/layout';

const purse = { y: 6, width: 152, height: 34 } as const;
const amount = {
  y: 6,
  width: 104,
  height: 34,
  align: 'right',
  valign: 'middle',
  fontSize: 20,
  color: '#fff6e0',
} as const;
const coin = { y: 5, width: 34, height: 34 } as const;

const outlined = { bold: true, color: '#fff6e0', stroke: 4, strokeColor: '#2a1420' } as const;
const power = { skin: 'topUI/fc_zdl.png', sheet: '0123456789.万亿', spaceX: -7, height: 40 } as const;

/** The bar at the head of the main screen: who the player is and what the purse holds. */
export const topbarUI = {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Image', props: { skin: 'topUI/img_hb.png', x: 236, ...purse } },
    { type: 'Image', props: { skin: 'topUI/img_hb.png', x: 398, ...purse } },
    { type: 'Image', props: { skin: 'topUI/img_hb.png', x: 560, ...purse } },
    { type: 'Image', props: { skin: 'icon/prop/4003.png', x: 236, ...coin } },
    { type: 'Image', props: { skin: 'icon/prop/4002.png', x: 398, ...coin } },
    { type: 'Image', props: { skin: 'icon/prop/4004.png', x: 560, ...coin } },
    { type: 'Label', props: { var: 'lb_coin', x: 270, ...amount } },
    { type: 'Label', props: { var: 'lb_gold', x: 432, ...amount } },
    { type: 'Label', props: { var: 'lb_chip', x: 594, ...amount } },
    {
      type: 'Box',
      props: { var: 'box_page', visible: false },
      child: [
        { type: 'Image', props: { skin: 'topUI/img_zl.png', x: 8, y: 5, width: 68, height: 34 } },
        { type: 'FontClip', props: { var: 'fc_page', x: 76, y: 3, width: 160, ...power } },
      ],
    },
    {
      type: 'Box',
      props: { var: 'box_state' },
      child: [
        {
          type: 'Box',
          props: { var: 'box_head', width: 360, height: 124 },
          child: [
            { type: 'Image', props: { skin: 'topUI/img_head.png', x: 5, y: 6, width: 100, height: 104 } },
            { type: 'Image', props: { var: 'img_tx', x: 13, y: 13, width: 84, height: 84 } },
            {
              type: 'Image',
              props: { var: 'img_exp', skin: 'topUI/img_exp.png', x: -1, y: 1, width: 112, height: 112 },
            },
            {
              type: 'Image',
              props: {
                skin: 'topUI/img_d.png',
                sizeGrid: '10,20,10,20',
                x: 23,
                y: 90,
                width: 64,
                height: 30,
              },
            },
            {
              type: 'Label',
              props: {
                var: 'lb_lv',
                x: 23,
                y: 90,
                width: 64,
                height: 29,
                align: 'center',
                valign: 'middle',
                fontSize: 20,
                ...outlined,
              },
            },
            {
              type: 'Label',
              props: {
                var: 'lb_name',
                x: 118,
                y: 46,
                height: 32,
                valign: 'middle',
                fontSize: 24,
                ...outlined,
              },
            },
            {
              type: 'Image',
              props: { var: 'img_gm', skin: 'topUI/img_gm.png', y: 46, width: 32, height: 32 },
            },
            { type: 'Image', props: { skin: 'topUI/img_zl.png', x: 114, y: 82, width: 68, height: 34 } },
            { type: 'FontClip', props: { var: 'fc_zdl', x: 184, y: 80, width: 260, ...power } },
          ],
        },
        { type: 'Box', props: { var: 'box_btn', x: 50, y: 140 } },
      ],
    },
  ],
} as const satisfies Entry;
