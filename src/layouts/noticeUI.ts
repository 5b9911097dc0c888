import type { Entry } from '../formats/layout';

/** The notice board over the pages before the game. */
export const noticeUI = {
  type: 'Dialog',
  props: { width: 720, height: 1280 },
  child: [
    {
      type: 'Image',
      props: { var: 'img_black', skin: 'noticeUI/img_bd.png', sizeGrid: '1,1,1,1', width: 720, height: 1280 },
    },
    {
      type: 'Image',
      props: { name: 'img_dd', skin: 'noticeUI/img_dd.png', x: 50, y: 380, width: 620, height: 470 },
    },
    {
      type: 'Label',
      props: {
        name: 'lb_bt',
        text: '公告',
        x: 260,
        y: 400,
        width: 200,
        align: 'center',
        fontSize: 34,
        bold: true,
        color: '#ffe9b0',
        stroke: 5,
        strokeColor: '#4a1626',
      },
    },
    {
      type: 'Panel',
      props: { var: 'pan_nr', x: 91, y: 490, width: 538, height: 233, vScrollBarSkin: ' ' },
      child: [
        {
          type: 'Text',
          props: {
            var: 'txt_nr',
            text: '    伟大的领主，这是两个文明之间的冲突！请带领你的族人，冲出地狱领主的掌控，召集世界上最强大的英雄。击败地狱领主，夺回属于你的领地！',
            width: 538,
            wordWrap: true,
            leading: 15,
            fontSize: 24,
            color: '#6e3713',
          },
        },
      ],
    },
    {
      type: 'Button',
      props: {
        var: 'btn_gb',
        skin: 'publicUI/btn_gb.png',
        stateNum: 1,
        x: 636,
        y: 394,
        width: 54,
        height: 54,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_qr',
        skin: 'publicUI/btn_qd.png',
        stateNum: 1,
        x: 279,
        y: 754,
        width: 162,
        height: 62,
      },
    },
    {
      type: 'Label',
      props: { var: 'lb_sm', text: '', visible: false, x: 91, y: 730, fontSize: 20, color: '#8a5a34' },
    },
    { type: 'Label', props: { var: 'lb_time', text: '', x: 91, y: 730, fontSize: 20, color: '#8a5a34' } },
  ],
} as const satisfies Entry;
