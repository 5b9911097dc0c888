/** The world map. */
import { PAGE } from '../../../src/layouts/modules/mapUI/mapUIUI';
import { ellipse, fill, radial } from '../kit/brush';
import { area } from '../parts/area';
import { functionMedallion } from '../parts/medallion';
import { plate } from '../parts/panel';
import { mapPin } from '../parts/smallMap';
import { type Picture, type Pictures, plaque, tabFace } from '../picture';
import { worldMapPage } from '../scenes/worldMap';

/**
 * The pages count from 0 and the files from 1, so map1 is page 0.
 */
const page = (index: number): Picture => ({
  width: PAGE.width,
  height: PAGE.height,
  draw: (ctx) => worldMapPage(ctx, index),
});

/**
 * One size for both titles lets them share a place.
 */
const title = (words: string) => plaque(words, { width: 250, height: 60, size: 28 });

export default {
  'mapUI/map1.png': page(0),
  'mapUI/map2.png': page(1),
  'mapUI/bt1.png': title('人间五境'),
  'mapUI/bt2.png': title('天外五境'),
  'mapUI/btn_1.png': tabFace('foot', '人间', { size: 24 }),
  'mapUI/btn_2.png': tabFace('foot', '天外', { size: 24 }),
  'mapUI/d.png': { width: 123, height: 28, draw: (ctx) => plate(ctx, area(19, 1, 85, 26)) },
  'mapUI/area.png': {
    width: 32,
    height: 32,
    stretched: true,
    // The outer colour is white as well, only without alpha, so the spot fades without a grey rim.
    // A radius of 16 just fills the 32 by 32 picture.
    draw: (ctx) =>
      fill(ctx, ellipse(16, 16, 16), radial(ctx, 16, 16, 16, ['#FFFFFF', 'rgba(255,255,255,0)'])),
  },
  'mapUI/bz.png': { width: 100, height: 60, draw: (ctx) => mapPin(ctx, 50, 54, 1.4) },
  'mapUI/boss.png': {
    width: 40,
    height: 42,
    // With a radius of 17 around (20, 19) the medallion leaves 3 at the sides, 2 above and 6
    // below, so there is little room to enlarge it.
    draw: (ctx) => functionMedallion(ctx, 20, 19, 17, 'red', 'oni'),
  },
} satisfies Pictures;
