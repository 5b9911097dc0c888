import type { Entry } from '../../formats/layout';

const line = { y: 6, fontSize: 22, font: 'SimHei', bold: true, stroke: 4, strokeColor: '#2a1420' } as const;

/** The new power, its increase and what it came from; it fades by itself. */
export const powerupUIUI = {
  type: 'Dialog',
  props: { width: 720, height: 1280 },
  child: [
    {
      type: 'Image',
      props: { var: 'img_d1', skin: 'popupUI/img_zld.png', x: 146, y: 402, width: 456, height: 112 },
    },
    {
      type: 'Image',
      props: { var: 'img_d2', skin: 'popupUI/img_jia.png', x: 421, y: 412, width: 26, height: 44 },
    },
    {
      type: 'Image',
      props: { var: 'img_zl', skin: 'popupUI/img_zl.png', x: 195, y: 458, width: 110, height: 48 },
    },
    {
      type: 'FontClip',
      props: {
        var: 'fc_ts',
        skin: 'popupUI/img_sz2.png',
        sheet: '0123456789',
        spaceX: -5,
        x: 443,
        y: 412,
        width: 130,
      },
    },
    {
      type: 'FontClip',
      props: {
        var: 'fc_zl',
        skin: 'popupUI/img_sz.png',
        sheet: '0123456789',
        spaceX: -5,
        x: 308,
        y: 460,
        width: 240,
      },
    },
    {
      type: 'List',
      props: { var: 'list', x: 274, y: 516, width: 188, height: 124, repeatX: 1, repeatY: 3, spaceY: 5 },
      child: [
        {
          type: 'Box',
          props: { renderType: 'render', width: 189, height: 38 },
          child: [
            {
              type: 'Image',
              props: { name: 'img_sxd', skin: 'popupUI/img_sxd.png', width: 189, height: 38 },
            },
            {
              type: 'Label',
              props: { name: 'lb_sx', x: 26, color: '#fff6e0', ...line },
            },
            {
              type: 'Label',
              props: { name: 'lb_jc', x: 80, width: 100, color: '#82fc58', align: 'left', ...line },
            },
            {
              type: 'Image',
              props: {
                name: 'img_xyd',
                skin: 'popupUI/img_sxd.png',
                sizeGrid: '5,50,5,50',
                x: -56,
                width: 300,
                height: 38,
              },
            },
            {
              type: 'Label',
              props: { name: 'lb_xy', x: -56, width: 300, color: '#fff6e0', align: 'center', ...line },
            },
          ],
        },
      ],
    },
  ],
} as const satisfies Entry;
