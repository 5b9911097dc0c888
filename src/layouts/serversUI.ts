import type { Entry } from '../formats/layout';

const legend = { y: 946, height: 24, valign: 'middle', fontSize: 20, color: '#8a5a34' } as const;
const mark = { y: 949, width: 18, height: 18 } as const;

/** All servers: their ranges on the left, the servers of the chosen range on the right. */
export const serversUI = {
  type: 'Dialog',
  props: { width: 720, height: 1280 },
  child: [
    {
      type: 'Image',
      props: { var: 'img_black', skin: 'PromptUI/img_bd.png', sizeGrid: '1,1,1,1', width: 720, height: 1280 },
    },
    { type: 'Image', props: { var: 'img_bt', x: -300, y: 300 } },
    { type: 'Image', props: { var: 'img_xfd', x: -300, y: 340 } },
    { type: 'Image', props: { var: 'img_fgx', x: -300, y: 380 } },
    {
      type: 'Image',
      props: {
        var: 'img_bg',
        skin: 'serversUI/d1.png',
        sizeGrid: '110,110,110,110',
        x: 20,
        y: 280,
        width: 680,
        height: 720,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_gb',
        skin: 'publicUI/btn_gb.png',
        stateNum: 1,
        x: 632,
        y: 252,
        width: 80,
        height: 80,
      },
    },
    {
      type: 'List',
      props: {
        var: 'list_qf',
        x: 44,
        y: 352,
        width: 220,
        height: 610,
        repeatX: 1,
        repeatY: 15,
        spaceY: 10,
        vScrollBarSkin: ' ',
      },
      child: [
        {
          type: 'Box',
          props: { renderType: 'render', width: 220, height: 66 },
          child: [
            {
              type: 'Button',
              props: {
                name: 'btn_qf',
                skin: 'serversUI/btn_qf.png',
                stateNum: 3,
                width: 220,
                height: 66,
                label: '青岚1-20',
                labelSize: 22,
                labelBold: true,
                labelColors: '#fff6e0,#fff6e0,#ffffff',
              },
            },
          ],
        },
      ],
    },
    {
      type: 'List',
      props: { var: 'list_fwq', x: 290, y: 352, width: 388, height: 570, repeatX: 1, repeatY: 8, spaceY: 5 },
      child: [
        {
          type: 'Box',
          props: { name: 'box_fwq', renderType: 'render', width: 388, height: 65 },
          child: [
            {
              type: 'Button',
              props: {
                name: 'btn_fwq',
                skin: 'serversUI/btn_qfd.png',
                sizeGrid: '20,20,20,20',
                stateNum: 1,
                width: 388,
                height: 65,
              },
            },
            { type: 'Image', props: { name: 'img_zt', x: 22, y: 24, width: 18, height: 18 } },
            {
              type: 'Label',
              props: {
                name: 'lb_qfwq',
                text: '1服 青岚初晓',
                x: 52,
                width: 322,
                height: 65,
                valign: 'middle',
                fontSize: 22,
                color: '#6e3713',
              },
            },
          ],
        },
      ],
    },
    {
      type: 'Label',
      props: {
        var: 'lb_empty',
        text: '还没有登录过的服务器\n请在左边选择区服',
        visible: false,
        x: 290,
        y: 580,
        width: 388,
        align: 'center',
        leading: 12,
        fontSize: 22,
        color: '#8a5a34',
      },
    },
    { type: 'Image', props: { var: 'img_hb', skin: 'loginUI/img_zth.png', x: 344, ...mark } },
    { type: 'Label', props: { var: 'lb_hb', text: '火爆', x: 368, ...legend } },
    { type: 'Image', props: { var: 'img_xf', skin: 'loginUI/img_ztx.png', x: 450, ...mark } },
    { type: 'Label', props: { var: 'lb_xf', text: '新服', x: 474, ...legend } },
    { type: 'Image', props: { var: 'img_wh', skin: 'loginUI/img_ztw.png', x: 556, ...mark } },
    { type: 'Label', props: { var: 'lb_wh', text: '维护', x: 580, ...legend } },
  ],
} as const satisfies Entry;
