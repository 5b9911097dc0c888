import { attributes, emblem, list, part, row, words } from '../../kit';

export const totalCellUI = part(attributes('box_sx', 1, { width: 202 }));

const nothingYet = row(
  { ground: 'sunk', height: 120 },
  emblem('', 'muscle-up', 'earth', 72),
  words('激活后全队获得属性加成', 'caption'),
);

/** What all that was gained adds up to, three to a line; `showTotals` fills it. */
export const totals = <N extends string>(name: N, lines: number) =>
  list(name, totalCellUI, { repeatY: lines, gap: 6, empty: nothingYet });
