import type { Entry } from '../../formats/layout';

const WIDTH = 640;

/**
 * A pop-up: the dimmed stage, a panel in its middle with the title astride its upper edge, and the close button on
 * its corner. What is handed in is placed on the panel, from its upper left corner.
 */
export function popup<const C extends readonly Entry[]>(title: string, height: number, ...child: C) {
  const x = (720 - WIDTH) / 2;
  const y = Math.round((1280 - height) / 2);
  return {
    type: 'Dialog',
    props: { width: 720, height: 1280 },
    child: [
      {
        type: 'Image',
        props: {
          var: 'img_black',
          skin: 'publicUI/img_bd.png',
          sizeGrid: '5,5,5,5',
          width: 720,
          height: 1280,
        },
      },
      {
        type: 'Image',
        props: {
          name: 'img_panel',
          skin: 'publicUI/panel.png',
          sizeGrid: '80,80,80,80',
          x,
          y,
          width: WIDTH,
          height,
        },
      },
      {
        type: 'Image',
        props: {
          name: 'img_bt',
          skin: `title/pop_${title}.png`,
          x: 230,
          y: y - 16,
          width: 260,
          height: 72,
        },
      },
      { type: 'Box', props: { name: 'box_panel', x, y, width: WIDTH, height }, child },
      {
        type: 'Button',
        props: {
          var: 'btn_gb',
          skin: 'publicUI/btn_gb.png',
          stateNum: 1,
          x: x + WIDTH - 34,
          y: y - 20,
          width: 54,
          height: 54,
        },
      },
    ],
  } as const;
}
