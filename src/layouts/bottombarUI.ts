import type { Entry } from '../formats/layout';

const line = { x: 70, width: 250, valign: 'middle', fontSize: 20 } as const;

/** The foot of the main screen: the task in hand, the functions of every day and the main tabs. */
export const bottombarUI = {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Box', props: { var: 'box_tab', y: 1150 } },
    {
      type: 'Box',
      props: { var: 'box_world' },
      child: [
        { type: 'Box', props: { var: 'box_btn', x: 14, y: 1050 } },
        {
          type: 'Box',
          props: { var: 'box_task', y: 960, width: 350, height: 70 },
          child: [
            { type: 'Image', props: { skin: 'bottomUI/img_task.png', width: 350, height: 70 } },
            {
              type: 'Label',
              props: { var: 'lb_task', y: 8, height: 28, bold: true, color: '#6e3713', ...line },
            },
            { type: 'Label', props: { var: 'lb_state', y: 36, height: 26, color: '#9a2e2a', ...line } },
          ],
        },
        {
          type: 'Button',
          props: {
            var: 'btn_zh',
            skin: 'bottomUI/btn_zh.png',
            stateNum: 1,
            x: 640,
            y: 968,
            width: 66,
            height: 66,
          },
        },
      ],
    },
  ],
} as const satisfies Entry;
