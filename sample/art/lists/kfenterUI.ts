/** The battlefield that several servers share. */
import { ellipse, fill, radial } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { icon } from '../parts/icon';
import { choice, meter, type Picture, type Pictures } from '../picture';

/** What is collected there: a chest in its own light. */
const treasure: Picture = {
  width: 100,
  height: 110,
  draw: (ctx) => {
    fill(
      ctx,
      ellipse(50, 60, 50),
      radial(ctx, 50, 60, 50, [withAlpha('#FFE9A0', 0.8), withAlpha('#FFC94A', 0)]),
    );
    fill(ctx, ellipse(50, 96, 38, 10), 'rgba(24,16,40,.35)');
    icon(ctx, 'locked-chest', 50, 62, 78, ['#F2B84A', '#B8552E']);
  },
};

export default {
  'kfenterUI/img_cjw.png': treasure,
  'kfenterUI/img_xz.png': choice(50),
  'kfenterUI/img_xzk2.png': choice(100),
  'kfenterUI/img_jdt2.png': meter('life', 96, 14),
} satisfies Pictures;
