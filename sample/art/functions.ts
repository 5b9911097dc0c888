/** The main screen's function buttons, from the icon, colour and name in the table of functions. */
import { Sheet } from '../data/Sheet';
import { functionMedallion } from './parts/medallion';
import type { Enamel } from './parts/palette';
import type { Picture, Pictures } from './picture';

const table = 'sample/tables/function_open.tsv';

type Shape = Readonly<Record<'width' | 'height' | 'x' | 'y' | 'radius', number>>;

/** A medallion of the main screen, with room around it for its dot. Its caption is of one size whatever its own. */
export const barMedal = (
  { width, height, x, y, radius }: Shape,
  sign: string,
  colour: Enamel,
  caption: string,
): Picture => ({
  width,
  height,
  draw: (ctx) => functionMedallion(ctx, x, y, radius, colour, sign, caption),
});

/** A medallion for every function that has a button at one of the given places of the main screen. */
export function functionButtons(folder: string, from: number, to: number, shape: Shape): Pictures {
  const pictures: Pictures = {};
  for (const { cells } of new Sheet(table).rows) {
    const place = Number(cells.pos);
    if (place < from || place > to || !cells.btn || !cells['~icon']) continue;
    const colour = (cells['~enamel'] || 'azure') as Enamel;
    pictures[`${folder}/${cells.btn}.png`] = barMedal(shape, cells['~icon'], colour, cells.name);
  }
  return pictures;
}
