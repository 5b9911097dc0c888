/** The collection of heroes: the marks of its five elements. */
import { faction, type Pictures } from '../picture';

export default Object.fromEntries(
  [0, 1, 2, 3, 4].map((index) => [`handbookUI/sx${index + 1}.png`, faction(index, 84)]),
) satisfies Pictures;
