/** Heads, tails and backs of the little ones. A head is painted around (10, -196), about 120 wide. */
import { ellipse, paint } from '../../art/kit/brush';
import { darken } from '../../art/kit/colour';
import { SKULL, type Species } from './little';

export const IMP: Species = {
  head(ctx, { skin, hair }) {
    for (const ear of [
      'M-46-196C-84-208-98-198-106-214C-84-226-60-222-40-210Z',
      'M58-196C86-210 100-204 110-218C90-230 70-226 50-212Z',
    ])
      paint(ctx, ear, skin);
    paint(ctx, SKULL, skin, { light: 0.3, dark: 0.35 });
    paint(
      ctx,
      'M-52-206C-66-222-62-240-70-254C-54-252-50-260-54-276C-38-268-32-274-30-290C-18-278-8-282 0-298C8-284 20-284 32-294C32-280 40-274 56-276C52-264 58-256 74-256C66-244 72-226 68-206C60-222 44-232 30-226C22-236-4-236-12-226C-28-232-44-222-52-206Z',
      hair,
      { dark: 0.4 },
    );
    for (const horn of [
      'M-14-258C-26-272-26-290-16-304C-8-292 2-282 6-262Z',
      'M30-262C34-282 44-292 54-300C60-284 54-270 46-254Z',
    ])
      paint(ctx, horn, '#F3E2B8', { dark: 0.5 });
    paint(ctx, ellipse(18, -172, 7, 5), darken(skin, 0.2), { contour: 1.3 });
  },
  features: {
    eyes: [
      [-10, -192, 17],
      [40, -192, 14],
    ],
    mouth: [16, -152, 62],
    teeth: 'fangs',
    brow: 'stern',
  },
};
