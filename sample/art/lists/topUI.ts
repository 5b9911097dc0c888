/** The bar at the head of the main screen: the player, the money, the small map, the functions. */
import { functionButtons } from '../functions';
import { ellipse, outline } from '../kit/brush';
import { portraitFrame } from '../parts/medallion';
import { smallMap } from '../parts/smallMap';
import {
  darkPlate,
  digits,
  goldWords,
  label,
  medal,
  type Picture,
  type Pictures,
  purse,
  roundFace,
} from '../picture';

const map = (seed: number): Picture => ({
  width: 108,
  height: 112,
  draw: (ctx, { width, height }) =>
    smallMap(ctx, width / 2, height / 2 - 2, Math.min(width, height) / 2 - 5, seed),
});

const headFrame: Picture = {
  width: 100,
  height: 104,
  draw: (ctx, { width, height }) =>
    portraitFrame(ctx, width / 2, height / 2 - 1, Math.min(width, height) / 2 - 5),
};

/** Filled by a mask from the lower left on. */
const experienceRing: Picture = {
  width: 112,
  height: 112,
  draw: (ctx, { width, height }) => outline(ctx, ellipse(width / 2, height / 2, width / 2 - 5), '#6FD6F4', 5),
};

export default {
  ...functionButtons('topUI', 100, 299),
  'topUI/btn_sc.png': medal('bindle', 'jade', '新手礼包'),
  'topUI/btn_ly.png': medal('ring-box', 'plum', '六元礼包'),
  'topUI/map1.png': map(5),
  'topUI/map2.png': map(19),
  'topUI/img_head.png': headFrame,
  'topUI/img_exp.png': experienceRing,
  'topUI/img_gm.png': medal('quill', 'azure', '', 36),
  'topUI/img_vip.png': label('VIP', 'warm'),
  'topUI/img_zl.png': goldWords('战力', 26),
  'topUI/fc_vip.png': digits('gold', { glyphs: '0123456789', cell: 18, height: 30 }),
  'topUI/fc_zdl.png': digits('gold', { glyphs: '0123456789.万亿', cell: 24, height: 40 }),
  'topUI/img_hb.png': purse(undefined, false),
  'topUI/img_d.png': darkPlate,
  'topUI/btn_zj.png': roundFace('plus', 'main', 30),
  'topUI/img_sj.png': roundFace('up', 'second', 40),
  'topUI/img_sz.png': roundFace('down', 'second', 40),
} satisfies Pictures;
