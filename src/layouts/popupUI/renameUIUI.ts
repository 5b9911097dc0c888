import type { Entry } from '../../formats/layout';

/** Changing a name for an item: the player's own or the legion's. The close button ends the title's ribbon. */
export const renameUIUI = {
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
        var: 'img_tc',
        skin: 'publicUI/d.png',
        sizeGrid: '100,100,100,100',
        x: 60,
        y: 482,
        width: 600,
        height: 315,
      },
    },
    { type: 'Image', props: { var: 'img_btd', x: -102, y: 373 } },
    {
      type: 'Image',
      props: { var: 'img_bt', skin: 'popupUI/bt1.png', x: 106, y: 356, width: 508, height: 170 },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_gb',
        skin: 'publicUI/btn_gb.png',
        stateNum: 1,
        x: 533,
        y: 437,
        width: 54,
        height: 54,
      },
    },
    {
      type: 'TextInput',
      props: {
        var: 'input_nr',
        skin: 'publicUI/name_role.png',
        sizeGrid: '10,20,10,20',
        text: '点击输入新角色名',
        fontSize: 20,
        promptColor: '#fff6e0',
        color: '#ffffff',
        stroke: 2,
        strokeColor: '#2a1420',
        align: 'center',
        x: 210,
        y: 556,
        width: 340,
        height: 50,
      },
    },
    {
      type: 'Label',
      props: { var: 'lb_xh', text: '消耗:', x: 273, y: 644, width: 60, fontSize: 22, color: '#8a5a34' },
    },
    { type: 'Image', props: { var: 'img_icon', x: 335, y: 642, width: 30, height: 30 } },
    { type: 'Label', props: { var: 'lb_sl', x: 374, y: 644, width: 80, fontSize: 22, color: '#2b3e59' } },
    {
      type: 'Button',
      props: {
        var: 'btn_qd',
        skin: 'publicUI/btn_qd.png',
        stateNum: 1,
        x: 279,
        y: 700,
        width: 162,
        height: 62,
      },
    },
  ],
} as const satisfies Entry;
