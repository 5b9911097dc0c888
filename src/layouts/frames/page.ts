import type { Entry } from '../../formats/layout';

/** How far a page's ground reaches beyond the page, so that it fills the stage whatever its shape. */
const BEYOND = 800;

/**
 * A full page: ground, title strip, way back and a sheet of parchment, which leaves room for the bars above and
 * below. What is handed in lies on the sheet.
 */
export function page<const C extends readonly Entry[]>(title: string, ...child: C) {
  return {
    type: 'View',
    props: { width: 720, height: 1280 },
    child: [
      {
        type: 'Image',
        props: {
          name: 'img_ground',
          skin: 'publicUI/page_ground.png',
          sizeGrid: '8,8,8,8',
          x: -BEYOND,
          y: -BEYOND,
          width: 720 + 2 * BEYOND,
          height: 1280 + 2 * BEYOND,
        },
      },
      {
        type: 'Image',
        props: {
          name: 'img_strip',
          skin: 'publicUI/page_strip.png',
          sizeGrid: '0,20,0,20',
          x: -BEYOND,
          y: 45,
          width: 720 + 2 * BEYOND,
          height: 55,
        },
      },
      {
        type: 'Image',
        props: { name: 'img_bt', skin: `title/page_${title}.png`, x: 0, y: 41, width: 240, height: 66 },
      },
      {
        type: 'Image',
        props: {
          name: 'img_sheet',
          skin: 'publicUI/page_sheet.png',
          sizeGrid: '60,60,60,60',
          x: 14,
          y: 112,
          width: 692,
          height: 964,
        },
      },
      ...child,
      {
        type: 'Button',
        props: {
          var: 'btn_return',
          skin: 'publicUI/btn_return.png',
          stateNum: 1,
          x: 625,
          y: 46,
          width: 95,
          height: 54,
        },
      },
    ],
  } as const;
}
