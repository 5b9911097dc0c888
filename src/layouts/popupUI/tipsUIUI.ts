import type { Entry } from '../../formats/layout';

/** One line of a toast: a plate as wide as its text, with the icon of what was gained. */
export const tipsUIUI = {
  type: 'View',
  props: { width: 720, height: 31 },
  child: [
    {
      type: 'Image',
      props: {
        var: 'img_bg',
        skin: 'popupUI/img_sxd.png',
        sizeGrid: '0,90,0,90',
        x: 265,
        width: 189,
        height: 38,
      },
    },
    { type: 'Image', props: { var: 'img_cion', x: 280, y: 0, width: 38, height: 38 } },
    { type: 'HTMLDivElement', props: { var: 'txt_content', y: 6, width: 720, height: 26 } },
  ],
} as const satisfies Entry;
