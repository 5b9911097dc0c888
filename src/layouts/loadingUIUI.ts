/*
 * Describes the loading screen as a plain tree of nodes, written without the kit's helpers. A
 * backdrop and a logo come first, then one box holds the two bars, the hint and the status line,
 * all placed relative to that box. `as const satisfies Entry` checks the tree's shape and still
 * keeps the names as literals.
 */
import type { Entry } from '../formats/layout';

/**
 * The size also fixes a place: lb_dlts has nine characters of 26, which make 234, the x where
 * lb_jdts continues the sentence. lb_jdts sets its green after spreading this; written before, it
 * would be overwritten.
 */
const hint = { fontSize: 26, color: '#fff6e0', stroke: 4, strokeColor: '#2a1420' } as const;

/**
 * Centred in a frame of 575 by 36: 71 + 433 + 71 across and 10 + 16 + 10 down. Move a bar and its
 * frame together.
 */
const bar = { skin: 'loadingUI/img_jdt.png', sizeGrid: '0,4,0,4', width: 433, height: 16, value: 0 } as const;

/** Waiting for the account, the servers and all that is loaded: two bars over a backdrop. */
export const loadingUIUI = {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Image', props: { var: 'img_bg', skin: 'loadingUI/bg.jpg', width: 720, height: 1280 } },
    { type: 'Image', props: { var: 'img_logo', x: 105, y: 137 } },
    {
      type: 'Box',
      props: { var: 'box_jd', x: 72, y: 983 },
      child: [
        {
          type: 'Box',
          props: { var: 'box_2', x: 118, y: -22 },
          child: [
            { type: 'Label', props: { var: 'lb_dlts', text: '如果无法进入游戏，', ...hint } },
            {
              type: 'Label',
              props: {
                var: 'lb_jdts',
                text: '点击刷新',
                x: 234,
                width: 112,
                ...hint,
                color: '#82fc58',
              },
            },
          ],
        },
        {
          type: 'Box',
          props: { var: 'box_1', y: 23 },
          child: [
            { type: 'ProgressBar', props: { var: 'prb_jdt1', x: 71, y: 10, ...bar } },
            { type: 'Image', props: { var: 'img_jdd1', skin: 'loadingUI/jdt.png', width: 575, height: 36 } },
          ],
        },
        {
          type: 'Image',
          props: { var: 'img_jdd', skin: 'loadingUI/jdt.png', y: 67, width: 575, height: 36 },
        },
        { type: 'ProgressBar', props: { var: 'prb_jdt', x: 71, y: 77, ...bar } },
        {
          type: 'Label',
          props: {
            var: 'lb_djsx',
            text: '正在加载画面，请耐心等待...100%',
            y: 114,
            width: 575,
            align: 'center',
            ...hint,
          },
        },
      ],
    },
  ],
} as const satisfies Entry;
