/** The bar at the head of the main screen: the player, the money, the small map, the functions. */
import { medallions } from '../../../src/layouts/mainUI/parts';
import { barMedal, functionButtons } from '../functions';
import { line, Path2D } from '../kit/brush';
import { write } from '../kit/text';
import { icon } from '../parts/icon';
import { portraitFrame } from '../parts/medallion';
import { mapPin, smallMap } from '../parts/smallMap';
import {
  darkPlate,
  digits,
  face,
  label,
  medal,
  type Picture,
  type Pictures,
  purse,
  roundFace,
} from '../picture';

/**
 * Builds the table of pictures for the top bar, keyed by image path. Most entries come from shared
 * makers that need only a sign, a colour and a size; the map, the head frame, the arcs, the badge
 * and the flame are put together here. Those hold a size and a draw function, so painting waits
 * until draw is called with a context. The groove and the experience share one path, so they fit
 * when laid over each other.
 */
const map = (seed: number): Picture => ({
  width: 108,
  height: 112,
  draw: (ctx, { width, height }) =>
    smallMap(ctx, width / 2, height / 2 - 2, Math.min(width, height) / 2 - 5, seed),
});

const headFrame: Picture = {
  width: 100,
  height: 104,
  // Centre (50, 51) and radius 45: half the smaller side less a margin of 5.
  draw: (ctx, { width, height }) =>
    portraitFrame(ctx, width / 2, height / 2 - 1, Math.min(width, height) / 2 - 5),
};

/** The arc at the right of the head: its groove, and the experience that a mask fills it with. */
const arc = (colour: string, thickness: number): Picture => ({
  width: 120,
  height: 120,
  draw: (ctx) => {
    const path = new Path2D();
    // Angles run clockwise from the right, so the arc starts 32° above it, passes the right side
    // and ends 22° beyond the bottom. Radius 54 plus half of the groove's thickness of 10 reaches
    // 119 of the 120.
    path.arc(60, 60, 54, (-32 * Math.PI) / 180, (112 * Math.PI) / 180);
    // The experience is 6 thick on a groove of 10, which leaves 2 of the groove on each side.
    line(ctx, path, colour, thickness);
  },
});

/** The level is written into its right half. */
const vipBadge: Picture = {
  width: 76,
  height: 30,
  draw: (ctx, ...rest) => {
    // The rest arguments carry this badge's own size on to the label, whose own width and height
    // are not used.
    label('', 'hot').draw(ctx, ...rest);
    // Centred at 26 of 76, the letters stay left of the middle and leave room for the level.
    write(ctx, 'VIP', 26, 14, 18, '#FFFBEE', { align: 'center', stroke: '#7A1418', strokeWidth: 3 });
  },
};

const flame: Picture = {
  width: 38,
  height: 38,
  draw: (ctx) => icon(ctx, 'flame', 19, 19, 32, '#FFB84A', { ground: '#D8452F' }),
};

/**
 * The generated buttons come first, so an entry written out below replaces one with the same path.
 * Small medallions serve the numbers from 100 to 199, those of the top bar 200 to 299.
 */
export default {
  ...functionButtons('topUI', 100, 199, medallions.small),
  ...functionButtons('topUI', 200, 299, medallions.top),
  'topUI/btn_kszd.png': face('快速战斗', 'grand', { width: 150, height: 42, diamonds: false, size: 20 }),
  'topUI/btn_encounter.png': barMedal(medallions.small, 'sword-clash', 'red', '奇遇'),
  'topUI/btn_conquer.png': barMedal(medallions.small, 'wine-gourd', 'gold', '寻访'),
  'topUI/btn_map.png': map(5),
  'topUI/btn_sc.png': barMedal(medallions.top, 'bindle', 'jade', '新手礼包'),
  'topUI/btn_ly.png': barMedal(medallions.top, 'lacquer-box', 'plum', '六元礼包'),
  'topUI/map1.png': map(5),
  'topUI/map2.png': map(19),
  'topUI/img_head.png': headFrame,
  'topUI/img_groove.png': arc('#2A1430', 10),
  'topUI/img_exp.png': arc('#6FD6F4', 6),
  'topUI/img_zj.png': { width: 26, height: 34, draw: (ctx) => mapPin(ctx, 13, 31) },
  'topUI/img_ts1.png': medal('locked-chest', 'gold', '', 34),
  'topUI/img_ts2.png': medal('ogre', 'red', '', 28),
  'topUI/img_sz1.png': medal('cog', 'night', '', 40),
  'topUI/img_vip.png': vipBadge,
  'topUI/img_zl.png': flame,
  'topUI/fc_vip.png': digits('gold', { glyphs: '0123456789', cell: 16, height: 26 }),
  'topUI/fc_zdl.png': digits('gold', { glyphs: '0123456789.', cell: 24, height: 40 }),
  'topUI/fc_dw.png': digits('gold', { glyphs: '万亿', cell: 32, height: 40 }),
  'topUI/img_hb.png': purse(undefined, false),
  'topUI/img_d.png': darkPlate,
  'topUI/btn_zj.png': roundFace('plus', 'main', 30),
  'topUI/img_sj.png': roundFace('up', 'second', 40),
  'topUI/img_sz.png': roundFace('down', 'second', 40),
} satisfies Pictures;
