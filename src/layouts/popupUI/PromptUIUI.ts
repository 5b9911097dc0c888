import type { Entry } from '../../formats/layout';

const caption = {
  labelSize: 26,
  labelBold: true,
  labelFont: 'Microsoft YaHei',
  labelColors: '#ffffff',
  labelStroke: 3,
} as const;

/** The alert: a message with one button or two. Its confirm button stands alone as `btn_center`. */
export const PromptUIUI = {
  type: 'Dialog',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Image', props: { var: 'img_d1', y: 0.5, sizeGrid: '20,20,20,20' } },
    {
      type: 'Image',
      props: { var: 'img_black', skin: 'PromptUI/img_bd.png', sizeGrid: '5,5,5,5', width: 720, height: 1280 },
    },
    { type: 'Image', props: { var: 'img_tc', x: -150, y: 366, sizeGrid: '118,134,141,129' } },
    {
      type: 'Image',
      props: { var: 'img_btd', skin: 'PromptUI/img_ts.png', x: 50, y: 310, width: 620, height: 545 },
    },
    { type: 'HTMLDivElement', props: { var: 'txt_content', x: 100, y: 480, width: 522, height: 242 } },
    {
      type: 'Button',
      props: {
        var: 'btn_qd',
        label: '确定',
        skin: 'PromptUI/btn_qd.png',
        stateNum: 1,
        x: 411,
        y: 767,
        width: 162,
        height: 62,
        ...caption,
        labelStrokeColor: '#009d06',
        labelPadding: '-2',
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_qx',
        label: '取消',
        skin: 'PromptUI/btn_qx.png',
        stateNum: 1,
        x: 148,
        y: 767,
        width: 162,
        height: 62,
        ...caption,
        labelStrokeColor: '#971015',
        labelPadding: '-2',
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_gb',
        skin: 'PromptUI/btn_gb.png',
        stateNum: 1,
        x: 626,
        y: 417,
        width: 54,
        height: 54,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_center',
        label: '确定',
        skin: 'PromptUI/btn_qd.png',
        stateNum: 1,
        x: 279,
        y: 767,
        width: 162,
        height: 62,
        ...caption,
        labelStrokeColor: '#009d06',
        labelPadding: '-2',
      },
    },
  ],
} as const satisfies Entry;
