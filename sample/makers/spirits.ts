/** `icon/xianfu/<type>.png`: the castle's spirits, each with the tool of its trade. */
import { SPIRIT } from '../../src/layouts/modules/relicUI/relicUIUI';
import { type Canvas, sheet } from '../art/kit/brush';
import type { Hex } from '../art/kit/colour';
import { twins } from '../art/kit/encode';
import { icon } from '../art/parts/icon';
import { coloursOf, type LittleColours, little, type Species } from '../figures/monsters/little';
import { BEAR, FROG, MOLE, MONKEY, RABBIT } from '../figures/monsters/species';
import { buildFigure } from '../figures/rig/build';
import { drawPose } from '../figures/rig/draw';
import { maker } from '../maker';

/** By type, from 0: who it is, the colours of its coat and its clothes, and its tool. */
const spirits: [species: Species, coat: Partial<LittleColours> & { skin: Hex }, cloth: Hex, tool: string][] =
  [
    [MOLE, { skin: '#A5763E' }, '#3E8FA6', 'war-pick'],
    [RABBIT, { skin: '#F6EEF2' }, '#E0A63E', 'wheat'],
    [MONKEY, { skin: '#D8945A' }, '#8A6AC0', 'feather'],
    [FROG, { skin: '#6DB858' }, '#C6402F', 'teapot'],
    [
      BEAR,
      { skin: '#FBF4E8', hair: '#3A3440', limbs: '#3A3440', hands: '#4E4654' },
      '#C98A45',
      'stone-wheel',
    ],
  ];

/** In figure units, with room for a rabbit's ears. */
const HEIGHT = 356;

/**
 * Draws the spirit at twice the icon's side, for make to scale down. HEIGHT units fill the whole
 * side, and the figure's origin sits 8 pixels above the lower edge, which is 4 in the finished
 * icon. The tool is not drawn here.
 */
function portrait([species, coat, cloth]: (typeof spirits)[number]): Canvas {
  const size = SPIRIT * 2;
  const built = buildFigure('spirit', little(species, coloursOf(coat.skin, { ...coat, cloth }), 'gold'));
  return drawPose(built, 'wait', 0, {
    width: size,
    height: size,
    x: size * 0.44,
    y: size - 8,
    scale: size / HEIGHT,
    without: ['farWeapon'],
  });
}

/**
 * The place in spirits decides the file: index 0 becomes 1.png, so a new spirit belongs at the
 * end, or those after it change their numbers.
 */
export default maker<number>({
  jobs: () => spirits.map((_, index) => ({ name: `spirit${index + 1}`, args: index })),
  make(index) {
    // Made outside the callback, so the figure is built once, whatever fineness is asked for.
    const picture = portrait(spirits[index]);
    return twins(`icon/xianfu/${index + 1}.png`, (fineness) =>
      sheet(
        SPIRIT,
        SPIRIT,
        (ctx) => {
          // The target size is needed because the picture is twice as large.
          ctx.drawImage(picture, 0, 0, SPIRIT, SPIRIT);
          // Drawn after the figure so that the tool lies on top; its place and size are fixed
          // numbers and don't follow SPIRIT.
          icon(ctx, spirits[index][3], 84, 76, 42, ['#F4C868', '#FFF6E0', '#A8603A']);
        },
        fineness,
      ),
    );
  },
});
