import type { Entry } from '../formats/layout';

/** How far the shelf reaches beyond the view, so that it fills the foot of every stage. */
const BEYOND = 800;

/** The foot of the main screen: the task in hand, the functions of every day and the main tabs. */
export const bottombarUI = {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    {
      type: 'Image',
      props: {
        skin: 'bottomUI/img_shelf.png',
        sizeGrid: '126,2,2,2',
        x: -BEYOND,
        y: 1150,
        width: 720 + 2 * BEYOND,
        height: 130 + BEYOND,
      },
    },
    { type: 'Box', props: { var: 'box_ground', y: 1150 } },
    { type: 'Box', props: { var: 'box_tab', x: 72, y: 1172 } },
    {
      type: 'Box',
      props: { var: 'box_state' },
      child: [
        { type: 'Box', props: { var: 'box_btn', x: 54, y: 1046 } },
        {
          type: 'Button',
          props: {
            var: 'btn_qb',
            skin: 'bottomUI/btn_qb.png',
            stateNum: 1,
            x: 626,
            y: 1046,
            width: 80,
            height: 94,
          },
        },
        {
          type: 'Box',
          props: { var: 'box_task', width: 350, height: 66, visible: false },
          child: [
            { type: 'Image', props: { skin: 'bottomUI/img_task.png', width: 350, height: 66 } },
            {
              type: 'Image',
              props: { skin: 'bottomUI/img_main.png', x: 10, y: 13, width: 56, height: 38 },
            },
            {
              type: 'Label',
              props: {
                var: 'lb_nr',
                x: 76,
                y: 6,
                width: 180,
                height: 28,
                valign: 'middle',
                fontSize: 21,
                bold: true,
                color: '#4a2410',
                overflow: 'hidden',
              },
            },
            {
              type: 'Label',
              props: {
                var: 'lb_jl',
                x: 76,
                y: 33,
                width: 180,
                height: 25,
                valign: 'middle',
                fontSize: 18,
                color: '#8a5a34',
                overflow: 'hidden',
              },
            },
            {
              type: 'Label',
              props: {
                var: 'lb_zt',
                x: 254,
                y: 6,
                width: 66,
                height: 52,
                align: 'center',
                valign: 'middle',
                fontSize: 20,
                bold: true,
              },
            },
          ],
        },
      ],
    },
  ],
} as const satisfies Entry;
