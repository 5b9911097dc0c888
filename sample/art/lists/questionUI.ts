/** The five camps and their marks. */
import { CAMP, campSkin } from '../../../src/layouts/copyUI/questionUI/questionUIUI';
import { ellipse, glowing, outline } from '../kit/brush';
import { faction, type Picture, type Pictures } from '../picture';
import { camp, type Land, lands } from '../scenes/realms';

const campPicture = (look: Land): Picture => ({
  ...CAMP,
  draw: (ctx) => camp(ctx, look, CAMP.height, { x: CAMP.feetX, y: CAMP.feetY }),
});

const halo: Picture = {
  width: 108,
  height: 108,
  draw: (ctx) => glowing(ctx, '#FFC94A', 8, () => outline(ctx, ellipse(54, 53, 44), '#FFF8D0', 7)),
};

export default {
  'questionUI/img_xzk.png': halo,
  ...Object.fromEntries(
    lands.flatMap((look, index) => [
      [campSkin(index + 1), campPicture(look)],
      [`questionUI/btn_${index + 1}.png`, faction(look.faction, 84)],
    ]),
  ),
} satisfies Pictures;
