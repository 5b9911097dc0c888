/** What the pages of the forge share. Places count from the corner of the screen. */
import { at, button, change, column, grounds, hidden, holder, picture } from '../../kit';

export const CELL = 80;
export const ENLARGED = { scaleX: 1.4, scaleY: 1.4 };

/** The chosen piece, above the anvil. */
export const onAnvil = at(304, 332, change(holder('spr_zb', CELL), ENLARGED));

/** The frame around a chosen cell. */
export const chosenFrame = <N extends string>(name: N, side = CELL) =>
  at(-7, -7, hidden(picture(name, 'publicUI/selectBox_dj.png', side + 14)));

/** The same on parchment, where a golden frame is hardly seen: a card behind the whole cell. */
export const chosenCard = <N extends string>(name: N, width: number, height: number) =>
  at(0, 0, hidden(picture(name, grounds.chosen.skin, width, height, { sizeGrid: grounds.chosen.sizeGrid })));

/** What can be done with a gem or a rune that is set; its page moves it under the place. */
export const placeMenu = at(
  0,
  0,
  hidden(
    column(
      { name: 'box_btn', ground: 'lacquer', width: 164, height: 156 },
      button('btn_gh', '更换', 'main', 'small'),
      button('btn_xx', '卸下', 'second', 'small'),
    ),
  ),
);
