import type { Entry } from '../formats/layout';

const heading = { fontSize: 22, color: '#f4c868', bold: true } as const;
const note = { fontSize: 20, color: '#fff6e0' } as const;
const caption = { labelSize: 24, labelStroke: 4, labelStrokeColor: '#0b5a2c' } as const;

/** Every control that a finger can press or that shows a value, for the workbench. */
export const benchUI = {
  type: 'View',
  props: { width: 720, height: 1180 },
  child: [
    { type: 'Label', props: { text: 'Buttons', x: 24, y: 16, ...heading } },
    {
      type: 'Button',
      props: {
        var: 'btn_a',
        skin: 'benchUI/btn_a.png',
        label: '确定',
        x: 24,
        y: 56,
        width: 162,
        height: 62,
        ...caption,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_gray',
        skin: 'benchUI/btn_a.png',
        label: '灰色',
        x: 202,
        y: 56,
        width: 162,
        height: 62,
        ...caption,
      },
    },
    {
      type: 'Button',
      props: {
        var: 'btn_disabled',
        skin: 'benchUI/btn_a.png',
        label: '禁用',
        x: 380,
        y: 56,
        width: 162,
        height: 62,
        ...caption,
      },
    },
    { type: 'Button', props: { var: 'btn_gb', skin: 'publicUI/btn_gb.png', stateNum: 1, x: 566, y: 60 } },
    {
      type: 'Button',
      props: { var: 'btn_mirrored', skin: 'publicUI/btn_you.png', stateNum: 1, scaleX: -1, x: 696, y: 61 },
    },
    { type: 'Label', props: { var: 'lb_taps', text: 'Tap something', x: 24, y: 128, ...note } },

    { type: 'Label', props: { text: 'Tabs and ticks', x: 24, y: 176, ...heading } },
    {
      type: 'Tab',
      props: {
        var: 'tab_pages',
        skin: 'benchUI/tab_a.png',
        labels: '排 行,记 录,说 明',
        selectedIndex: 0,
        labelSize: 24,
        labelColors: '#fff6e0,#ffffff,#6e3713',
        x: 24,
        y: 212,
      },
    },
    {
      type: 'CheckBox',
      props: { var: 'cb_music', skin: 'benchUI/cb_a.png', selected: true, x: 430, y: 232 },
    },
    { type: 'Label', props: { text: '音乐', x: 478, y: 239, ...note } },
    { type: 'CheckBox', props: { var: 'cb_sound', skin: 'benchUI/cb_a.png', x: 560, y: 232 } },
    { type: 'Label', props: { text: '音效', x: 608, y: 239, ...note } },

    { type: 'Label', props: { text: 'Bars', x: 24, y: 318, ...heading } },
    {
      type: 'ProgressBar',
      props: { var: 'pgb_a', skin: 'benchUI/pgb_a.png', value: 0.6, x: 24, y: 358, width: 320, height: 24 },
    },
    {
      type: 'ProgressBar',
      props: {
        var: 'pgb_b',
        skin: 'benchUI/pgb_b.png',
        sizeGrid: '0,14,0,14',
        value: 0.6,
        x: 24,
        y: 398,
        width: 320,
        height: 24,
      },
    },
    {
      type: 'HSlider',
      props: { var: 'hs_a', skin: 'benchUI/hs_a.png', value: 40, x: 376, y: 374, width: 250, height: 20 },
    },
    { type: 'Label', props: { var: 'lb_slider', text: '40', x: 642, y: 372, ...note } },

    { type: 'Label', props: { text: 'Numbers', x: 24, y: 452, ...heading } },
    {
      type: 'FontClip',
      props: {
        var: 'fc_count',
        skin: 'numberUI/bjsh.png',
        sheet: '0123456789.-万亿',
        value: '1286.42万',
        spaceX: -16,
        x: 24,
        y: 486,
      },
    },
    {
      type: 'FontClip',
      props: {
        var: 'fc_right',
        skin: 'popupUI/img_sz.png',
        sheet: '0123456789',
        value: '12 34',
        spaceX: -5,
        align: 'right',
        x: 396,
        y: 496,
        width: 200,
      },
    },
    {
      type: 'FontClip',
      props: {
        var: 'fc_down',
        skin: 'popupUI/img_sz2.png',
        sheet: '0123456789',
        value: '678',
        spaceY: -8,
        direction: 'vertical',
        x: 640,
        y: 452,
      },
    },

    { type: 'Label', props: { text: 'Masks', x: 24, y: 594, ...heading } },
    {
      type: 'Image',
      props: { var: 'img_round', skin: 'loadingUI/bg.jpg', x: 24, y: 634, width: 150, height: 266 },
    },
    {
      type: 'Image',
      props: { var: 'img_window', skin: 'loadingUI/bg.jpg', x: 194, y: 634, width: 150, height: 266 },
      child: [{ type: 'Rect', props: { renderType: 'mask', x: 10, y: 20, width: 130, height: 110 } }],
    },
    {
      type: 'Image',
      props: { var: 'img_star', skin: 'loadingUI/bg.jpg', x: 364, y: 634, width: 150, height: 266 },
      child: [
        { type: 'Image', props: { renderType: 'mask', skin: 'benchUI/x1.png', width: 150, height: 150 } },
      ],
    },
    {
      type: 'Image',
      props: { var: 'img_cooldown', skin: 'benchUI/img_medal.png', x: 556, y: 648, width: 110, height: 110 },
    },

    { type: 'Label', props: { text: 'A hole in a cover, and two pages', x: 24, y: 812, ...heading } },
    {
      type: 'Button',
      props: {
        var: 'btn_below',
        skin: 'benchUI/btn_a.png',
        label: '洞下',
        x: 104,
        y: 900,
        width: 162,
        height: 62,
        ...caption,
      },
    },
    { type: 'Box', props: { var: 'box_cover', x: 24, y: 852, width: 322, height: 160 } },
    {
      type: 'Button',
      props: {
        var: 'btn_behind',
        skin: 'benchUI/btn_a.png',
        label: '后页',
        x: 392,
        y: 900,
        width: 162,
        height: 62,
        ...caption,
      },
    },
  ],
} as const satisfies Entry;

/** A second page that lies over the first: what falls on its sheet stays there. */
export const benchpageUI = {
  type: 'View',
  props: { width: 720, height: 1180 },
  child: [
    {
      type: 'Image',
      props: {
        name: 'img_sheet',
        skin: 'publicUI/d1.png',
        sizeGrid: '24,24,24,24',
        x: 480,
        y: 852,
        width: 216,
        height: 160,
      },
    },
    { type: 'Label', props: { text: '前页', x: 566, y: 918, fontSize: 24, color: '#6e3713' } },
  ],
} as const satisfies Entry;
