/** Where heroes arrive: one alone under the night sky, ten in a grid, or one from a card of the tavern. */
import type { Entry } from '../../../formats/layout';
import { stars } from '../../generalUI/parts';
import {
  at,
  button,
  column,
  foot,
  goldTitle,
  hidden,
  holder,
  part,
  picture,
  row,
  SCREEN,
  stack,
  text,
} from '../../kit';
import { alone } from '../../kit/arrange';
import { type Piece, piece, type Within } from '../../kit/piece';

/** Where a hero who arrives stands. */
export const FEET = { x: 360, y: 790 };
export const TEN_CELL = { width: 128, height: 214 };

const whole = <N extends string>(name: N, skin: string) => picture(name, skin, SCREEN.width, SCREEN.height);
const across = <const C extends readonly Entry[]>(y: number, ...child: C) =>
  at(0, y, column({ width: SCREEN.width }, ...child));

function night<const C extends readonly Entry[]>(
  ...child: C
): Piece<'Dialog', Within<C> | ['img_black', 'Image']> {
  const veil = whole('img_black', 'publicUI/img_bd.png');
  return piece('Dialog', '', SCREEN, { child: [veil, ...child.map(alone)] });
}

/** A hero's quality, name and stars. `showHeroTitle` fills it. */
export const heroTitle = column(
  { name: 'box_xx', width: 400, gap: 2 },
  stack(
    { width: 400, height: 92 },
    picture('img_d2', 'recruitUI/plate.png', 400, 92),
    at(56, 8, picture('img_pz', '', 72)),
    at(143, 9, picture('img_name', '', 115, 67)),
  ),
  stars('list_xx', 50, 'center'),
);

/**
 * The skies lie over each other, so that the one that a hero calls for is there at once. Before a great hero it is dim,
 * and the page beneath must not show through.
 */
const arrival = stack(
  SCREEN,
  at(0, 0, piece('Rect', '', { ...SCREEN, fillColor: '#0c0612' })),
  at(
    0,
    0,
    stack(
      { name: 'img_d1', ...SCREEN },
      ...[0, 1, 2].map((rarity) => whole('', `recruitUI/sky${rarity}.jpg`)),
    ),
  ),
  at(0, 0, holder('spr_lamps', 0)),
  at(FEET.x, FEET.y - 250, holder('spr_rays', 0)),
  at(FEET.x, FEET.y, holder('spr_card', 0)),
  at(FEET.x, FEET.y - 220, holder('spr_burst', 0)),
  at(
    0,
    862,
    column(
      { name: 'box_who', width: SCREEN.width, gap: 4 },
      heroTitle,
      text('lb_motto', 'lightName', { align: 'center' }),
    ),
  ),
);

const flash = hidden(
  picture('img_flash', 'recruitUI/flash.png', SCREEN.width, SCREEN.height, { mouseEnabled: false }),
);

export const recruitshowUI = night(
  arrival,
  across(70, row({ name: 'img_bt' }, goldTitle('召唤成功', 64))),
  across(70, row({ name: 'box_great' }, goldTitle('仙缘降临', 72))),
  across(70, row({ name: 'box_came' }, goldTitle('英雄驾到', 64))),
  across(1116, button('btn_qd', '确定', 'grand', 'wide')),
  across(
    1108,
    column(
      { name: 'box_btn' },
      foot(button('btn_fh', '返回', 'second', 'wide'), button('btn_zc', '再召唤一次', 'grand', 'wide')),
      text('lb_sl', 'light', { align: 'center' }),
    ),
  ),
  flash,
);

export const openshowUI = night(
  arrival,
  across(70, goldTitle('酒馆相逢', 64)),
  across(
    1108,
    foot(button('btn_cx', '继续翻牌', 'second', 'wide'), button('btn_zm', '前往招募', 'grand', 'wide')),
  ),
  flash,
);

export const tenCellUI = part(
  column(
    { ...TEN_CELL, gap: 4 },
    at(-16, -16, hidden(picture('img_bz', 'recruitUI/bz1.png', TEN_CELL.width + 32, TEN_CELL.height + 32))),
    at(0, 0, picture('', 'recruitUI/cell.png', TEN_CELL.width, TEN_CELL.height)),
    holder('spr_wj', 112),
    text('lb_name', 'lightName', { align: 'center' }),
    stars('list_x', 19, 'center'),
  ),
);

export const recruittenUI = night(
  whole('img_bg', 'recruitUI/sky_ten.jpg'),
  across(190, row({ name: 'img_bt' }, goldTitle('十连召唤', 72))),
  at(20, 360, holder('list_wj', 680, 450)),
  across(
    1000,
    foot(button('btn_fh', '返回', 'second', 'wide'), button('btn_zc', '再召唤十次', 'grand', 'wide')),
    text('lb_sl', 'light', { align: 'center' }),
  ),
);
