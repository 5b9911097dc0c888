import type { Entry } from '../formats/layout';

const caption = { fontSize: 22, color: '#8a5a34', width: 110, height: 35, valign: 'middle' } as const;

const field = {
  skin: 'registerUI/input.png',
  sizeGrid: '10,14,10,14',
  x: 112,
  width: 205,
  height: 35,
  fontSize: 20,
  color: '#6e3713',
  padding: '0,10,0,10',
} as const;

/** Logging in and registering: the same panel with two fields or three. */
export const registerUI = {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Image', props: { name: 'img_bg', skin: 'loginUI/img_bg.jpg', width: 720, height: 1280 } },
    {
      type: 'Image',
      props: { name: 'img_lg', skin: 'other/logo.png', x: 140, y: 96, width: 440, height: 224 },
    },
    {
      type: 'Image',
      props: {
        var: 'img_tc',
        skin: 'registerUI/bg.png',
        sizeGrid: '90,80,80,80',
        x: 110,
        y: 545,
        width: 500,
        height: 346,
      },
    },
    {
      type: 'Label',
      props: {
        var: 'lb_bt2',
        text: '登录游戏',
        x: 260,
        y: 558,
        width: 200,
        align: 'center',
        fontSize: 30,
        bold: true,
        color: '#ffe9b0',
        stroke: 4,
        strokeColor: '#4a1626',
      },
    },
    {
      type: 'Label',
      props: {
        var: 'lb_bt1',
        text: '注册帐号',
        x: 260,
        y: 558,
        width: 200,
        align: 'center',
        fontSize: 30,
        bold: true,
        color: '#ffe9b0',
        stroke: 4,
        strokeColor: '#4a1626',
      },
    },
    {
      type: 'Box',
      props: { var: 'box_info', x: 207, y: 625 },
      child: [
        { type: 'Label', props: { var: 'lb_srzh', text: '输入帐号:', ...caption } },
        { type: 'TextInput', props: { var: 'input_srzh', text: '点击输入帐号', ...field } },
        { type: 'Label', props: { var: 'lb_srmm', text: '输入密码:', y: 50, ...caption } },
        { type: 'TextInput', props: { var: 'input_srmm', text: '点击输入密码', y: 50, ...field } },
      ],
    },
    {
      type: 'Box',
      props: { var: 'box_test', x: 207, y: 726 },
      child: [
        { type: 'Label', props: { var: 'lb_cfmm', text: '重复密码:', ...caption } },
        { type: 'TextInput', props: { var: 'input_cfmm', text: '重复输入密码', ...field } },
      ],
    },
    { type: 'Button', props: { var: 'btn_gb', stateNum: 1, x: 562, y: 536, width: 46, height: 46 } },
    {
      type: 'Button',
      props: {
        var: 'btn_zczh',
        skin: 'registerUI/btn_1.png',
        stateNum: 1,
        x: 179,
        y: 783,
        width: 162,
        height: 62,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_dlzh',
        skin: 'registerUI/btn_2.png',
        stateNum: 1,
        x: 379,
        y: 783,
        width: 162,
        height: 62,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_qq',
        skin: 'registerUI/btn_10.png',
        stateNum: 1,
        x: 179,
        y: 900,
        width: 162,
        height: 62,
        label: 'QQ登录',
        labelSize: 24,
        labelColors: '#ffffff',
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_wx',
        skin: 'registerUI/btn_10.png',
        stateNum: 1,
        x: 379,
        y: 900,
        width: 162,
        height: 62,
        label: '微信登录',
        labelSize: 24,
        labelColors: '#ffffff',
      },
    },
  ],
} as const satisfies Entry;
