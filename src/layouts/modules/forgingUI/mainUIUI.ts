/** The forge: an anvil at dusk, the lineup above it and the chosen hero's four slots at its side. */
import { levelOnCell, places } from '../../generalUI/parts';
import {
  at,
  change,
  column,
  holder,
  line,
  page,
  part,
  picture,
  row,
  stack,
  stage,
  tabs,
  text,
} from '../../kit';
import { CELL, chosenFrame } from './parts';

/**
 * Heroes and slots take the same square, which the widths and heights in the lists below count on.
 */
const SQUARE = { width: CELL, height: CELL };

/**
 * The frame starts 7 outside the cell and is 14 larger, so 80 becomes 94 with an even border
 * around the hero.
 */
export const forgeHeroUI = part(stack(SQUARE, holder('spr_wj', CELL), chosenFrame('selectBox_d')));

export const forgeSlotUI = part(
  stack(SQUARE, holder('spr_zb', CELL), chosenFrame('selectBox_xg'), levelOnCell('lb_lv1')),
);

/**
 * The four slots of 80 with three gaps of 10 fill exactly the 350 of their column, so a change to
 * CELL or to the gap needs a new height. lb_none carries its hint from the start and shares a line
 * with lb_name and lb_lv2, so code must show either the hint or the other two.
 */
export const mainUIUI = page(
  '锻造',
  stage(
    { figure: '', scene: { hour: 'dusk', seed: 19 } },
    at(360, 288, change(holder('spr_light'), { scaleX: 0.9, scaleY: 0.9 })),
    at(265, 290, picture('', 'forgingUI/smith.png', 190)),
    at(
      62,
      14,
      row(
        { name: 'list_black1', ground: 'plate', width: 596, height: 100 },
        places('list_wj', forgeHeroUI, 6, 1),
      ),
    ),
    at(18, 128, column({ width: CELL, height: 350 }, places('list_zb', forgeSlotUI, 1, 4, 10))),
    at(
      220,
      438,
      row(
        { name: 'label_bg', ground: 'plate', width: 280, height: 44 },
        line(
          { justify: 'center' },
          text('lb_name', 'lightName'),
          text('lb_lv2', 'lightGain'),
          text('lb_none', 'light', { text: '请先在阵容中穿戴装备' }),
        ),
      ),
    ),
  ),
  tabs('tab_btn', ['强化', '精炼', '宝石镶嵌', '宝石合成', '符文']),
);
