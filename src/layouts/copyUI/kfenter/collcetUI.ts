/** A collectable object on the battlefield. The bar that fills as it is collected stands above the collector's name. */
import type { Entry } from '../../../formats/layout';
import { at, picture, text } from '../../kit';

export const collcetUI = {
  type: 'Dialog',
  props: { width: 130, height: 160 },
  child: [
    {
      type: 'Box',
      props: { var: 'box_collect', width: 129, height: 160.5 },
      child: [
        { type: 'Image', props: { var: 'img_cjw', skin: 'kfenterUI/img_cjw.png', y: 30 } },
        at(14, 76, picture('img_wp', '', 72)),
        at(-10, 48, text('lb_name', 'light', { fontSize: 20, align: 'center', width: 120, height: 28 })),
        {
          type: 'Image',
          props: {
            var: 'img_cjz',
            skin: 'kfenterUI/img_xz.png',
            x: 12,
            y: 30,
            scaleX: 1.5,
            scaleY: 1.5,
            visible: false,
          },
        },
        { type: 'Image', props: { var: 'img_xzk', skin: 'kfenterUI/img_xzk2.png', y: 30, visible: false } },
        {
          type: 'ProgressBar',
          props: { var: 'pb', skin: 'kfenterUI/img_jdt2.png', x: 17, y: -13, sizeGrid: '0,5,0,6', value: 1 },
        },
        {
          type: 'Label',
          props: {
            var: 'lb_cjz',
            text: '采集中...',
            x: 23,
            y: -39,
            width: 90,
            height: 20,
            font: 'SimHei',
            fontSize: 20,
            color: '#ffffff',
            stroke: 3,
            strokeColor: '#000000',
          },
        },
      ],
    },
  ],
} as const satisfies Entry;
