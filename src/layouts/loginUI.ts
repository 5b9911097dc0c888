/*
 * Describes the login page as a plain tree of nodes on a view of 720 by 1280. The server's choice
 * and the start button sit in box_login, whose children count from its top, so btn_ksyx at 92
 * stands at 1052 on the page. The status picture and the two labels are siblings placed after
 * btn_xf, which draws them over it; moving that button means moving all three. Both wide buttons
 * are centred by hand: 149 + 422 + 149 and 219 + 282 + 219 each make 720.
 */
import type { Entry } from '../formats/layout';

/**
 * Shared by the small lines at the top and the foot, which span the view and differ in their text
 * and y. It is spread last in each of them, so an x, width, colour or size written before the
 * spread would be lost; put an exception after it. lb_age carries `name` where its neighbours
 * carry `var`, so it does not become a field of the view as they do.
 */
const notice = { x: 0, width: 720, align: 'center', fontSize: 20, color: '#e8d6c0' } as const;

/** The last page before the game: its name, the chosen server and the start button. */
export const loginUI = {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Image', props: { var: 'img_bg', skin: 'loginUI/img_bg.jpg', width: 720, height: 1280 } },
    {
      type: 'Button',
      props: {
        var: 'btn_notice',
        skin: 'loginUI/btn_notice.png',
        stateNum: 1,
        x: 18,
        y: 54,
        width: 74,
        height: 86,
      },
    },
    { type: 'Image', props: { var: 'img_lg', x: 140, y: 96, width: 440, height: 224 } },
    {
      type: 'Box',
      props: { var: 'box_login', y: 960, width: 720, height: 190 },
      child: [
        {
          type: 'Button',
          props: {
            var: 'btn_xf',
            skin: 'loginUI/btn_xf.png',
            stateNum: 1,
            x: 149,
            y: 6,
            width: 422,
            height: 64,
          },
        },
        {
          type: 'Image',
          props: { var: 'img_zt', skin: 'loginUI/img_ztx.png', x: 178, y: 29, width: 18, height: 18 },
        },
        {
          type: 'Label',
          props: {
            var: 'lb_qf',
            text: '--',
            x: 204,
            y: 6,
            width: 236,
            height: 64,
            align: 'center',
            valign: 'middle',
            fontSize: 24,
            bold: true,
            color: '#fff6e0',
          },
        },
        {
          type: 'Label',
          props: {
            var: 'lb_xf',
            text: '选择服务器',
            x: 440,
            y: 6,
            width: 110,
            height: 64,
            align: 'right',
            valign: 'middle',
            fontSize: 20,
            color: '#f7d582',
          },
        },
        {
          type: 'Button',
          props: {
            var: 'btn_ksyx',
            skin: 'loginUI/btn_ksyx.png',
            stateNum: 1,
            x: 219,
            y: 92,
            width: 282,
            height: 92,
          },
        },
      ],
    },
    {
      type: 'Label',
      props: {
        var: 'lb_yxtx1',
        text: '抵制不良游戏，拒绝盗版游戏。 注意自我保护，谨防受骗上当。',
        y: 1174,
        ...notice,
      },
    },
    {
      type: 'Label',
      props: {
        var: 'lb_yxtx2',
        text: '适度游戏益脑，沉迷游戏伤身。 合理安排时间，享受健康生活。',
        y: 1201,
        ...notice,
      },
    },
    { type: 'Label', props: { name: 'lb_age', text: '本游戏适合18周岁以上的用户使用', y: 1228, ...notice } },
    { type: 'Label', props: { var: 'lb_tips1', text: '', y: 8, ...notice } },
    { type: 'Label', props: { var: 'lb_tips2', text: '', y: 34, ...notice } },
    { type: 'Label', props: { var: 'lb_tips3', text: '', y: 60, ...notice } },
    { type: 'Label', props: { var: 'lb_wb', text: '', y: 1252, ...notice } },
  ],
} as const satisfies Entry;
