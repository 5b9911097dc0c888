import type { Entry } from '../formats/layout';

/** Making the role: its sex, its name and how it will stand in the world. */
export const createUIUI = {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Image', props: { var: 'img_bg', skin: 'createUI/img_bg.jpg', width: 720, height: 1280 } },
    {
      type: 'CheckBox',
      props: {
        var: 'cb_nan',
        skin: 'createUI/btn_nan.png',
        stateNum: 3,
        selected: true,
        x: 268,
        y: 845.5,
        width: 70,
        height: 70,
      },
    },
    {
      type: 'CheckBox',
      props: {
        var: 'cb_nv',
        skin: 'createUI/btn_nv.png',
        stateNum: 3,
        x: 384,
        y: 845.5,
        width: 70,
        height: 70,
      },
    },
    {
      type: 'TextInput',
      props: {
        var: 'input_mz',
        skin: 'createUI/input_mz.png',
        text: '角色名六个字',
        x: 208,
        y: 951.5,
        width: 312,
        height: 50,
        align: 'center',
        overflow: 'hidden',
        fontSize: 24,
        color: '#6e3713',
        padding: '0,44,0,20',
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_sj',
        skin: 'createUI/btn_sj.png',
        stateNum: 1,
        x: 484,
        y: 960.5,
        width: 34,
        height: 34,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_cj',
        skin: 'createUI/btn_cj.png',
        stateNum: 1,
        x: 227,
        y: 1037,
        width: 266,
        height: 88,
      },
    },
    {
      type: 'Label',
      props: {
        var: 'lb_tx',
        text: '允许中英文创建，最多输入12个字符',
        x: 203,
        y: 1137.5,
        width: 322,
        align: 'center',
        fontSize: 20,
        color: '#fff6e0',
        stroke: 3,
        strokeColor: '#2a1420',
      },
    },
    { type: 'Sprite', props: { var: 'spr_role', x: 520, y: 780, pivotX: 258, pivotY: 251 } },
  ],
} as const satisfies Entry;
