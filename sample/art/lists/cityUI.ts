/** The main city: its valley, its buildings, and the marks on them. */
import { HOUSE, houseSkin } from '../../../src/layouts/modules/cityUI/cityUIUI';
import { placed } from '../kit/brush';
import { area } from '../parts/area';
import { lacquerBox } from '../parts/panel';
import { medal, type Picture, type Pictures, thing } from '../picture';
import { cityValley } from '../scenes/city';
import { houses } from '../scenes/houses';

/** Room below a building's doorstep. */
const YARD = 22;

/**
 * Spreading HOUSE first keeps the size that the layout expects, so a building's picture and its
 * place in the valley stay in step.
 */
const house = (draw: (typeof houses)[number]): Picture => ({
  ...HOUSE,
  // Moves the origin to the middle of the width and YARD above the bottom edge, so a draw function
  // treats (0, 0) as its doorstep.
  draw: (ctx) => placed(ctx, { x: HOUSE.width / 2, y: HOUSE.height - YARD }, draw),
});

/**
 * The order of houses decides the skin: index 0 becomes houseSkin(1), so reordering that list
 * swaps buildings.
 */
export default {
  'cityUI/img_bg.jpg': cityValley,
  'cityUI/plaque.png': { width: 46, height: 146, draw: (ctx) => lacquerBox(ctx, area(3, 2, 40, 138), 10) },
  'cityUI/img_wjs.png': medal('padlock', 'night', '', 64),
  'cityUI/img_kjs.png': medal('claw-hammer', 'gold', '可建造', 80),
  'cityUI/img_ksj.png': medal('upgrade', 'jade', '升级', 80),
  'cityUI/img_sjz.png': thing('claw-hammer', ['#F4C868', '#C08A58']),
  ...Object.fromEntries(houses.map((draw, index) => [houseSkin(index + 1), house(draw)])),
} satisfies Pictures;
