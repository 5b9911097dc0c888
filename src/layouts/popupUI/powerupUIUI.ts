import type { Entry } from '../../formats/layout';

const line = { fontSize: 18, font: 'SimHei' } as const;

/** The new power, its increase and what it came from; it fades by itself. */
export const powerupUIUI = {
  type: 'Dialog',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Image', props: { var: 'img_d1', x: 161, y: 436 } },
    { type: 'Image', props: { var: 'img_d2', x: 396, y: 392 } },
    {
      type: 'Image',
      props: { var: 'img_zl', skin: 'popupUI/img_zl.png', x: 195, y: 458, width: 110, height: 48 },
    },
    {
      type: 'FontClip',
      props: { var: 'fc_ts', skin: 'popupUI/img_sz2.png', sheet: '0123456789', spaceX: -5, x: 443, y: 412 },
    },
    {
      type: 'FontClip',
      props: { var: 'fc_zl', skin: 'popupUI/img_sz.png', sheet: '0123456789', spaceX: -5, x: 308, y: 460 },
    },
    {
      type: 'List',
      props: { var: 'list', x: 274, y: 516, width: 188, height: 108, repeatX: 1, repeatY: 3, spaceY: 5 },
      child: [
        {
          type: 'Box',
          props: { renderType: 'render', width: 189, height: 31 },
          child: [
            {
              type: 'Image',
              props: { name: 'img_sxd', skin: 'popupUI/img_sxd.png', width: 189, height: 31 },
            },
            {
              type: 'Label',
              props: {
                name: 'lb_sx',
                x: 35,
                y: 7,
                color: '#ffffff',
                stroke: 3,
                strokeColor: '#000000',
                ...line,
              },
            },
            {
              type: 'Label',
              props: {
                name: 'lb_jc',
                x: 77,
                y: 7,
                width: 93,
                color: '#1cb000',
                stroke: 0.5,
                strokeColor: '#1cb000',
                align: 'left',
                ...line,
              },
            },
            {
              type: 'Image',
              props: {
                name: 'img_xyd',
                skin: 'popupUI/img_sxd.png',
                sizeGrid: '5,50,5,50',
                x: -56,
                width: 300,
                height: 31,
              },
            },
            {
              type: 'Label',
              props: {
                name: 'lb_xy',
                x: 1,
                y: 7,
                width: 186,
                color: '#ffffff',
                stroke: 2,
                strokeColor: '#000000',
                align: 'center',
                ...line,
              },
            },
          ],
        },
      ],
    },
  ],
} as const satisfies Entry;
