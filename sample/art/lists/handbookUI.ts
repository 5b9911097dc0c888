/** The collection of heroes: the marks of its five elements, and the light around the chosen one. */
import { ellipse, fill, radial } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { faction, type Picture, type Pictures } from '../picture';

const halo: Picture = {
  width: 108,
  height: 108,
  draw: (ctx) =>
    fill(
      ctx,
      ellipse(54, 53, 53),
      radial(ctx, 54, 53, 53, [
        [0.8, '#FFF3B0'],
        [1, withAlpha('#FFC94A', 0)],
      ]),
    ),
};

export default {
  'handbookUI/halo.png': halo,
  ...Object.fromEntries(
    [0, 1, 2, 3, 4].map((index) => [`handbookUI/sx${index + 1}.png`, faction(index, 84)]),
  ),
} satisfies Pictures;
