/** The mall: the marks of the eight classes. */
import { classMark, classSigns } from '../parts/marks';
import type { Picture, Pictures } from '../picture';

const mark = (sign: string): Picture => ({
  width: 64,
  height: 64,
  draw: (ctx) => classMark(ctx, 32, 31, 54, sign),
});

export default Object.fromEntries(
  classSigns.map((sign, index) => [`shopUI/zy${index + 1}.png`, mark(sign)]),
) satisfies Pictures;
