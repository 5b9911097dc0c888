import type { Entry } from '../../formats/layout';
import { popup } from '../frames/popup';

/** The lines of the client's log. */
export const TestlogUI = popup(
  '信息',
  1000,
  {
    type: 'Panel',
    props: { var: 'panel_nr', x: 36, y: 64, width: 568, height: 810, vScrollBarSkin: ' ' },
    child: [
      {
        type: 'Text',
        props: { var: 'txt_nr', width: 568, wordWrap: true, fontSize: 20, leading: 4, color: '#6e3713' },
      },
    ],
  },
  {
    type: 'Button',
    props: {
      var: 'btn_qd',
      name: 'log_btnChk',
      skin: 'publicUI/btn_qd.png',
      stateNum: 1,
      x: 239,
      y: 898,
      width: 162,
      height: 62,
    },
  },
) satisfies Entry;
