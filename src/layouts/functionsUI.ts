import type { Entry } from '../formats/layout';
import { page } from './frames/page';

/** Every page of the game by its name. */
export const functionsUI = page('全部功能', {
  type: 'List',
  props: {
    var: 'list',
    x: 50,
    y: 150,
    width: 620,
    height: 890,
    repeatX: 3,
    repeatY: 12,
    spaceX: 10,
    spaceY: 12,
    vScrollBarSkin: ' ',
  },
  child: [
    {
      type: 'Box',
      props: { renderType: 'render', width: 200, height: 64 },
      child: [
        {
          type: 'Button',
          props: {
            name: 'btn_open',
            skin: 'publicUI/btn_list.png',
            stateNum: 1,
            width: 200,
            height: 64,
            labelSize: 22,
            labelBold: true,
            labelColors: '#ffffff',
            labelStroke: 4,
            labelStrokeColor: '#173c6c',
          },
        },
      ],
    },
  ],
}) satisfies Entry;
