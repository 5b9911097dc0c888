/** What the pages of the games of chance are made of: a banner, and under it a board on which all is placed by hand. */
import type { Entry } from '../../formats/layout';
import { activityBanner } from '../activity/parts';
import { at, change, holder, type Prized, picture, row, stack, words } from '../kit';
import { BOARD, FOOT, type Place } from './places';

const RULES = { lines: 2, leading: 0, fontSize: 20 };

export const gameBanner = <const C extends readonly Entry[]>(
  title: string,
  look: Prized,
  rules: string,
  ...child: C
) => activityBanner(title, { ...look, height: 190 }, words(rules, 'light', RULES), ...child);

export const always = () => words('常驻活动，每天开放', 'lightGain');

export const board = <const C extends readonly Entry[]>(skin: string, ...child: C) =>
  stack(BOARD, at(0, 0, picture('', skin, BOARD.width, BOARD.height)), ...child);

/** The buttons at a board's lower edge. */
export const boardFoot = <const C extends readonly Entry[]>(...child: C) =>
  at(20, FOOT, row({ width: BOARD.width - 40, height: BOARD.height - FOOT - 12, gap: 16 }, ...child));

/** Stands with its middle at a place, and grows and turns about it. */
export const around = <E extends Entry>([x, y]: Place, entry: E) =>
  change(entry, { x, y, anchorX: 0.5, anchorY: 0.5 });

/** `spr_1` and on: the holders of the prizes. */
export const prizeHolders = (places: readonly Place[], sizeOf: (cell: number) => number) =>
  places.map((place, index) => around(place, holder(`spr_${index + 1}` as const, sizeOf(index + 1))));

/** The light around a cell of such a size. */
export const highlight = <N extends string>(name: N, cell: number) =>
  picture(name, 'chanceUI/light.png', cell + 44, cell + 44, { mouseEnabled: false });
