/** What the pages of the forge share. Places count from the corner of the screen. */
import type { Entry } from '../../../formats/layout';
import {
  at,
  button,
  column,
  grounds,
  hidden,
  largeCell,
  list,
  part,
  picture,
  row,
  stack,
  words,
} from '../../kit';

export const CELL = 80;
const TRAY_GAP = 4;

type Size = { width: number; height: number };

/** The chosen piece, above the anvil. */
export const onAnvil = at(304, 332, largeCell('spr_zb'));

/** The frame around a chosen cell. */
export const chosenFrame = <N extends string>(name: N, side = CELL) =>
  at(-7, -7, hidden(picture(name, 'publicUI/selectBox_dj.png', side + 14)));

/** A card on a `tray`; `selectBox_xg` frames the chosen one. */
export const trayCard = <const C extends readonly Entry[]>(size: Size, ...child: C) =>
  part(
    stack(
      { ...size, ground: 'card', pad: 0 },
      at(
        0,
        0,
        hidden(
          picture('selectBox_xg', grounds.chosen.skin, size.width, size.height, {
            sizeGrid: grounds.chosen.sizeGrid,
          }),
        ),
      ),
      ...child,
    ),
  );

/** A lacquer tray with two rows of hollows, in which the cards of a list lie. */
export function tray<N extends string>(name: N, cell: Entry, columns: number, empty: string) {
  const { width = 0, height = 0 } = cell.props ?? {};
  const hollow = () =>
    stack(
      { width, height },
      picture('', grounds.plate.skin, width - 4, height - 6, {
        sizeGrid: grounds.plate.sizeGrid,
        alpha: 0.7,
      }),
    );
  const hollows = () => row({ gap: TRAY_GAP }, ...Array.from({ length: columns }, hollow));
  const note = column(row({ ground: 'card', width: 320, height: 84 }, words(empty, 'message')));
  const inside = columns * (width + TRAY_GAP) - TRAY_GAP;
  return stack(
    { ground: 'lacquer', pad: [14, 0, 16, 0] },
    column({ gap: TRAY_GAP }, hollows(), hollows()),
    list(name, cell, {
      width: inside,
      repeatX: columns,
      repeatY: 2,
      gap: TRAY_GAP,
      fade: false,
      empty: note,
    }),
  );
}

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
