/** The battlefield that several servers share. */
import { BRACKET } from '../../../src/layouts/copyUI/kfenter/kfenterUI';
import { ellipse, fill, radial } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { writeGold } from '../kit/text';
import type { BackdropLook } from '../land/backdrop';
import { icon } from '../parts/icon';
import { functionMedallion } from '../parts/medallion';
import type { Enamel } from '../parts/palette';
import { choice, meter, type Picture, type Pictures, vista } from '../picture';

/** What is collected there: a chest in its own light. */
const treasure: Picture = {
  width: 100,
  height: 110,
  draw: (ctx) => {
    // The light goes down first, so that the shadow and the chest lie over it. Its circle of
    // radius 50 around (50, 60) touches both sides and the bottom of the 100 by 110 picture, and
    // the colour has faded to nothing by then, so no hard edge shows.
    fill(
      ctx,
      ellipse(50, 60, 50),
      radial(ctx, 50, 60, 50, [withAlpha('#FFE9A0', 0.8), withAlpha('#FFC94A', 0)]),
    );
    fill(ctx, ellipse(50, 96, 38, 10), 'rgba(24,16,40,.35)');
    icon(ctx, 'locked-chest', 50, 62, 78, ['#F2B84A', '#B8552E']);
  },
};

/** The banner of a bracket of levels. */
const bracket = (name: string, sign: string, enamel: Enamel, look: BackdropLook): Picture => ({
  ...BRACKET,
  // This method stands after the spread, so it would win over a draw in BRACKET, while the size
  // still comes from there.
  draw(ctx, at, state) {
    // The landscape has to be painted before the medallion and the name, or it would cover them.
    // It gets the same three arguments that this method was given.
    vista(look).draw(ctx, at, state);
    // The medallion follows the height of the picture, 4 above its middle, but the name below
    // keeps a fixed y of 80; another height in BRACKET would move the two apart.
    functionMedallion(ctx, 92, at.height / 2 - 4, 62, enamel, sign);
    writeGold(ctx, name, 174, 80, 46);
  },
});

export default {
  'kfenterUI/img_1.png': bracket('黄金战场', 'crossed-swords', 'gold', { hour: 'noon', seed: 301 }),
  'kfenterUI/img_2.png': bracket('铂金战场', 'swords-emblem', 'jade', {
    hour: 'dawn',
    seed: 302,
    lake: true,
  }),
  'kfenterUI/img_3.png': bracket('钻石战场', 'cut-diamond', 'azure', { hour: 'dusk', seed: 303 }),
  'kfenterUI/img_4.png': bracket('大师战场', 'gold-crown', 'red', { hour: 'night', seed: 304, lake: true }),
  'kfenterUI/img_cjw.png': treasure,
  'kfenterUI/img_xz.png': choice(50),
  'kfenterUI/img_xzk2.png': choice(100),
  'kfenterUI/img_jdt2.png': meter('life', 96, 14),
} satisfies Pictures;
