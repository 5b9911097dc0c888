/** Buttons of functions: sign, enamel and name stand in the table that says when a function opens. */
import { Sheet } from '../data/Sheet';
import type { Enamel } from './parts/palette';
import { medal, type Pictures } from './picture';

const table = 'sample/tables/function_open.tsv';

/** The table's shorter word. */
const enamelOf = (word: string) => (word === 'azur' ? 'azure' : word) as Enamel;

/** A medallion for every function that has a button at one of the given places of the main screen. */
export function functionButtons(folder: string, from: number, to: number): Pictures {
  const pictures: Pictures = {};
  for (const { cells } of new Sheet(table).rows) {
    const place = Number(cells.pos);
    if (place < from || place > to || !cells.btn || !cells['~icon']) continue;
    const colour = enamelOf(cells['~enamel'] || 'azure');
    pictures[`${folder}/${cells.btn}.png`] = medal(cells['~icon'], colour, cells.name);
  }
  return pictures;
}
