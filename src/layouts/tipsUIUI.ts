import type { Entry } from '../formats/layout';

/** A long help text that scrolls on a panel; the panel's picture has 120 pixels of ornament above it. */
export const tipsUIUI = {
  type: 'Dialog',
  props: { width: 720, height: 1280 },
  child: [
    {
      type: 'Image',
      props: { var: 'img_black', skin: 'publicUI/img_bd.png', sizeGrid: '5,5,5,5', width: 720, height: 1280 },
    },
    { type: 'Image', props: { var: 'img_d2', width: 720, height: 1280 } },
    {
      type: 'Image',
      props: {
        var: 'img_d1',
        skin: 'publicUI/d2.png',
        sizeGrid: '100,100,100,100',
        x: 50,
        y: 360,
        width: 620,
        height: 500,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_gb',
        skin: 'publicUI/btn_gb.png',
        stateNum: 1,
        x: 627,
        y: 467,
        width: 54,
        height: 54,
      },
    },
    { type: 'Image', props: { var: 'img_bt', x: -101, y: 445 } },
    {
      type: 'List',
      props: {
        var: 'list_nr',
        x: 95,
        y: 541,
        width: 535,
        height: 284,
        repeatX: 1,
        repeatY: 1,
        vScrollBarSkin: ' ',
      },
      child: [
        {
          type: 'Text',
          props: {
            name: 'txt_nr',
            renderType: 'render',
            width: 535,
            height: 260,
            wordWrap: true,
            leading: 10,
            fontSize: 24,
            font: 'SimHei',
            color: '#6e3713',
            align: 'left',
          },
        },
      ],
    },
  ],
} as const satisfies Entry;
