/** The world map: two painted pages of five places each. */
import type { Entry } from '../../../formats/layout';
import { ink } from '../../kit/look';

/**
 * The names on the tuple's parts are for the reader; code takes them by position.
 */
type Area = readonly [x: number, y: number, width: number, height: number];

/** Where the painted page lies, and the boxes with the places of the first and the second page. */
export const PAGE = { x: 107, y: 487, width: 506, height: 322 } as const;
/**
 * The boxes differ by 1 across and 16 down, so the places of one page can't be counted from the
 * corner of the other.
 */
export const BOXES = [
  { x: 112, y: 494 },
  { x: 113, y: 478 },
] as const;

/** By map, within its box: what takes its taps, and the corner of its name. */
export const PLACES: readonly { area: Area; name: readonly [x: number, y: number] }[] = [
  { area: [149, 21, 115, 100], name: [164, 87] },
  { area: [309, 14, 144, 119], name: [338, 92] },
  { area: [20, 29, 104, 122], name: [38, 124] },
  { area: [311, 140, 132, 113], name: [339, 215] },
  { area: [76, 156, 169, 122], name: [118, 237] },
  { area: [23, 48, 161, 96], name: [61, 122] },
  { area: [183, 131, 120, 92], name: [201, 189] },
  { area: [20, 189, 118, 83], name: [37, 254] },
  { area: [327, 185, 104, 80], name: [337, 254] },
  { area: [380, 65, 93, 84], name: [384, 131] },
];

/**
 * Builds the plate, the name and the tap area of one map. The result is spread into a box's
 * children, and the const parameter keeps btn_map3 and the like as exact names.
 */
function place<const N extends number>(map: N) {
  // Maps count from 1 and the table from 0, so map 6 takes the sixth entry, the first on the
  // second page.
  const { area, name } = PLACES[map - 1];
  // Counted within the box: map 1 starts at 149, 21, which is 261, 515 before the whole map is
  // enlarged.
  const [x, y, width, height] = area;
  // The label sits centred on its plate: for map 1 it spans 164 to 249 and the plate 145 to 268,
  // both with their middle at 206.5. A change to one width needs a new offset of 19.
  const words = {
    x: name[0],
    y: name[1] - 4,
    width: 85,
    height: 28,
    fontSize: 20,
    bold: true,
    color: ink.light,
  };
  // The tap area comes last so that it lies over the plate and the name and takes their taps. It
  // stays faintly drawn at an alpha of 0.1.
  return [
    {
      type: 'Image',
      props: { skin: 'mapUI/d.png', x: name[0] - 19, y: name[1] - 4, width: 123, height: 28 },
    },
    { type: 'Label', props: { var: `lb_name${map}`, ...words, align: 'center', valign: 'middle' } },
    {
      type: 'Image',
      props: { var: `btn_map${map}`, skin: 'mapUI/area.png', x, y, width, height, alpha: 0.1 },
    },
  ] as const;
}

/**
 * With x at 252 and 364 the two buttons stand 8 apart and span 252 to 468, centred on 360; they
 * begin 9 below the painted page.
 */
const tab = { y: 818, width: 104, height: 52, stateNum: 2 } as const;
/** The whole map is shown larger than its places are counted, around its middle. */
const larger = { x: 360, y: 640, pivotX: 360, pivotY: 660, scaleX: 1.24, scaleY: 1.24 } as const;

/**
 * The dark ground stays outside the enlarged box, so it covers the screen at its own size. Inside,
 * a point's distance from 360, 660 grows by 1.24 and is laid around 360, 640: the panel's left
 * edge goes from 80 to 12.8 and its right from 640 to 707.2, still on the screen. Both map boxes
 * are there at once, so code shows the one that fits the page in img_map. The two markers ignore
 * the mouse, or they would catch taps meant for the place below them.
 */
export const mapUIUI = {
  type: 'Dialog',
  props: { width: 720, height: 1280 },
  child: [
    { type: 'Image', props: { var: 'img_black', skin: 'publicUI/img_bd.png', width: 720, height: 1280 } },
    {
      type: 'Box',
      props: { width: 720, height: 1280, ...larger },
      child: [
        {
          type: 'Image',
          props: {
            skin: 'publicUI/panel.png',
            x: 80,
            y: 455,
            width: 560,
            height: 438,
            sizeGrid: '80,80,80,80',
          },
        },
        { type: 'Image', props: { var: 'img_map', skin: 'mapUI/map1.png', ...PAGE } },
        { type: 'Image', props: { var: 'img_bt', skin: 'mapUI/bt1.png', x: 360, y: 425, anchorX: 0.5 } },
        {
          type: 'Box',
          props: { var: 'box_map1', ...BOXES[0] },
          child: [...place(1), ...place(2), ...place(3), ...place(4), ...place(5)],
        },
        {
          type: 'Box',
          props: { var: 'box_map2', ...BOXES[1] },
          child: [...place(6), ...place(7), ...place(8), ...place(9), ...place(10)],
        },
        { type: 'Image', props: { var: 'img_bz', skin: 'mapUI/bz.png', mouseEnabled: false } },
        { type: 'Image', props: { var: 'img_boss', skin: 'mapUI/boss.png', mouseEnabled: false } },
        { type: 'Button', props: { var: 'btn_1', skin: 'mapUI/btn_1.png', x: 252, ...tab } },
        { type: 'Button', props: { var: 'btn_2', skin: 'mapUI/btn_2.png', x: 364, ...tab } },
        {
          type: 'Button',
          props: {
            var: 'btn_gb',
            skin: 'publicUI/btn_gb.png',
            x: 596,
            y: 440,
            width: 46,
            height: 46,
            stateNum: 1,
          },
        },
      ],
    },
  ],
} as const satisfies Entry;
