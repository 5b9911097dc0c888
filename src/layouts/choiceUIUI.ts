import type { Entry } from '../formats/layout';

const plate = {
  skin: 'choiceUI/input_mz.png',
  sizeGrid: '0,5,0,5',
  x: 28,
  y: 306,
  width: 250,
  height: 44,
} as const;
const name = {
  x: 78,
  y: 310,
  width: 150,
  height: 36,
  align: 'center',
  valign: 'middle',
  wordWrap: true,
  fontSize: 26,
  bold: true,
  color: '#ffe14d',
  stroke: 4,
  strokeColor: '#2a1420',
} as const;
const holder = { x: 48, y: 85, width: 210, height: 250 } as const;
const card = { width: 306, height: 400 } as const;

/** A floating jade disc; a hero's feet stand on its middle, behind the name. */
const stand = { skin: 'choiceUI/stand.png', width: 480, height: 160 } as const;
const row = { x: 63, y: 356 } as const;
const mark = { skin: 'choiceUI/faction1.png', x: 32, y: 306, width: 44, height: 44 } as const;

const stars = [
  { type: 'Image', props: { skin: 'choiceUI/xx1.png', x: 0, width: 30, height: 30 } },
  { type: 'Image', props: { skin: 'choiceUI/xx1.png', x: 30, width: 30, height: 30 } },
  { type: 'Image', props: { skin: 'choiceUI/xx1.png', x: 60, width: 30, height: 30 } },
  { type: 'Image', props: { skin: 'choiceUI/xx1.png', x: 90, width: 30, height: 30 } },
  { type: 'Image', props: { skin: 'choiceUI/xx2.png', x: 120, width: 30, height: 30 } },
  { type: 'Image', props: { skin: 'choiceUI/xx2.png', x: 150, width: 30, height: 30 } },
] as const;

/** The first hero: three cards that turn like a carousel, the chosen one in front. */
export const choiceUIUI = {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Image', props: { var: 'img_bg', skin: 'loadingUI/bg.jpg', width: 720, height: 1280 } },
    {
      type: 'Rect',
      props: {
        name: 'rect_dusk',
        fillColor: '#1e0a24',
        alpha: 0.5,
        x: -1640,
        y: -1360,
        width: 4000,
        height: 4000,
      },
    },
    {
      type: 'Box',
      props: { var: 'box_all', width: 720, height: 1280 },
      child: [
        {
          type: 'Image',
          props: { var: 'img_bt', skin: 'choiceUI/bt.png', x: 231, y: 165, width: 258, height: 84 },
        },
        { type: 'Image', props: { name: 'img_stand1', ...stand, x: -9, y: 492, scaleX: 0.8, scaleY: 0.8 } },
        { type: 'Image', props: { name: 'img_stand2', ...stand, x: 345, y: 492, scaleX: 0.8, scaleY: 0.8 } },
        { type: 'Image', props: { name: 'img_stand3', ...stand, x: 120, y: 887 } },
        {
          type: 'Button',
          props: {
            var: 'btn_jryx',
            skin: 'choiceUI/btn_jr.png',
            stateNum: 1,
            x: 227,
            y: 1062,
            width: 266,
            height: 88,
          },
        },
        {
          type: 'Box',
          props: { var: 'box_1', x: 30, y: 303, ...card },
          child: [
            { type: 'Image', props: plate },
            { type: 'Sprite', props: { var: 'spr_general1', ...holder } },
            { type: 'Label', props: { var: 'lb_name1', ...name } },
            { type: 'Image', props: { var: 'img_sx1', ...mark } },
            { type: 'Box', props: { var: 'box_x1', ...row }, child: stars },
          ],
        },
        {
          type: 'Box',
          props: { var: 'box_2', x: 384, y: 303, ...card },
          child: [
            { type: 'Image', props: plate },
            { type: 'Sprite', props: { var: 'spr_general2', ...holder } },
            { type: 'Label', props: { var: 'lb_name2', ...name } },
            { type: 'Image', props: { var: 'img_sx2', ...mark } },
            { type: 'Box', props: { var: 'box_x2', ...row }, child: stars },
          ],
        },
        {
          type: 'Box',
          props: { var: 'box_3', x: 207, y: 651, ...card },
          child: [
            { type: 'Image', props: plate },
            { type: 'Sprite', props: { var: 'spr_general3', ...holder } },
            { type: 'Label', props: { var: 'lb_name3', ...name } },
            { type: 'Image', props: { var: 'img_sx3', ...mark } },
            { type: 'Box', props: { var: 'box_x3', ...row }, child: stars },
          ],
        },
      ],
    },
  ],
} as const satisfies Entry;
