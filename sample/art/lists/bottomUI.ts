/** The foot of the main screen: five tabs on a shelf, a row of functions, the stage, the task. */
import { TAB_SIGN } from '../../../src/layouts/mainUI/bottomUIUI';
import { medallions } from '../../../src/layouts/mainUI/parts';
import { barMedal, functionButtons } from '../functions';
import { area } from '../parts/area';
import { icon } from '../parts/icon';
import { mainTabs, shelf, TAB_RISE, tabArch, tabName, tabSign } from '../parts/mainTabs';
import {
  darkPlate,
  digits,
  face,
  label,
  meter,
  type Picture,
  type Pictures,
  paperRibbon,
  roundFace,
} from '../picture';

const WIDTH = 144;

/** A tab's piece of the shelf; the chosen one rises above it. */
const ground = (chosen: boolean): Picture => ({
  width: WIDTH,
  height: 130,
  draw: (ctx, { width, height }) => {
    const at = area(0, TAB_RISE + 1, width, height - TAB_RISE - 1);
    shelf(ctx, at);
    if (chosen) tabArch(ctx, at);
  },
});

const sign = (draw: Picture['draw']): Picture => ({ ...TAB_SIGN, draw });
const name = (text: string): Picture => ({
  width: 96,
  height: 36,
  draw: (ctx, { width, height }) => tabName(ctx, width / 2, height / 2, text, false),
});

/** The names that the five tabs have in layouts. */
const tabs = ['zc', 'zs', 'bz', 'zz', 'sj'];
const tabPictures: Pictures = Object.fromEntries(
  mainTabs.flatMap((tab, index) => [
    [`bottomUI/btn_${index + 1}.png`, ground(false)],
    [`bottomUI/btn_${index + 1}_1.png`, ground(true)],
    [
      `bottomUI/btn_${tabs[index]}.png`,
      sign((ctx, { width, height }) => tabSign(ctx, width / 2, height / 2, 58, tab)),
    ],
    [`bottomUI/${tabs[index]}.png`, name(tab.name)],
  ]),
);

/** Carries the shelf on to the edges of every stage. */
const shelfBeyond: Picture = {
  width: 24,
  height: 130,
  stretched: true,
  draw: (ctx, { width, height }) => {
    // Wider than the picture, so that its shadow is the same from side to side.
    const at = area(-40, TAB_RISE + 1, width + 80, height - TAB_RISE - 1);
    shelf(ctx, at, { line: false, scallops: false });
  },
};

const STAGE_BUTTON = { width: 116, height: 64, diamonds: false, size: 25 };

export default {
  ...functionButtons('bottomUI', 300, 410, medallions.bottom),
  ...tabPictures,
  // While a page is open, the first tab leads back.
  'bottomUI/btn_zc2.png': sign((ctx, { width, height }) =>
    icon(ctx, 'return-arrow', width / 2, height / 2, 56, '#FFD98A', { ground: '#B8452F' }),
  ),
  'bottomUI/zc2.png': name('返回'),
  'bottomUI/btn_zh.png': roundFace('swap', 'second', 66),
  'bottomUI/btn_fx.png': barMedal(medallions.bottom, 'paper-plane', 'azure', '分享'),
  'bottomUI/btn_hb.png': barMedal(medallions.bottom, 'red-packet', 'red', '红包'),
  'bottomUI/btn_hd6.png': barMedal(medallions.bottom, 'ogre', 'red', '限时BOSS'),
  'bottomUI/btn_hd8.png': barMedal(medallions.bottom, 'crossed-swords', 'night', '跨服战场'),
  'bottomUI/btn_tz.png': face('前往', 'main', { width: 96, height: 46 }),
  'bottomUI/btn_ldl.png': face('挑战', 'grand', STAGE_BUTTON),
  'bottomUI/btn_zdxy.png': face('自动', 'main', STAGE_BUTTON),
  'bottomUI/btn_qxzd.png': face('取消', 'danger', STAGE_BUTTON),
  'bottomUI/fc_gk.png': digits('gold', { glyphs: '0123456789第关', cell: 30, height: 34 }),
  'bottomUI/pb_jdt.png': meter('progress', 104, 20),
  'bottomUI/img_task.png': paperRibbon,
  'bottomUI/img_shelf.png': shelfBeyond,
  'bottomUI/img_main.png': label('主线', 'hot', 38),
  'bottomUI/img_plate.png': darkPlate,
} satisfies Pictures;
