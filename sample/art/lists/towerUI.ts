/** The tower: storeys that stack without end, before a sky above the hills. */
import { FLOOR, KEEPER } from '../../../src/layouts/copyUI/towerUI/towerUIUI';
import { glow } from '../../effects/light';
import { type Context, fill, fillBox, line, linear, paint, placed, radial, roundedBox } from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { backdrop, edgeShade } from '../land/backdrop';
import { eaves } from '../land/landmarks';
import { cloud } from '../land/sky';
import type { Picture, Pictures } from '../picture';
import { lantern } from '../scenes/houses';

/**
 * Draws the storeys of a tower and the sky behind them. The two storeys are one drawing with the
 * sign of its side turned: the door stands on that side and the stairs on the opposite one.
 * Coordinates count from the middle of the storey, so WALL is half the wall's width. Wall and
 * pillars run the full FLOOR.height, which lets one storey stand on the next.
 */
const WALL = 166;
const RED = '#B23A30';

function stairs(ctx: Context, side: number) {
  // The steps go from the outermost and highest inwards, since each is 34 wide but only 16 from
  // the next and must overlap the one behind. All end at 198: step 7 starts at 109 and is 89 high,
  // step 0 starts at 186 and is 12 high.
  for (let step = 7; step >= 0; step--)
    paint(ctx, roundedBox(-side * (22 + step * 16) - 17, 186 - step * 11, 34, 12 + step * 11, 2), '#A8603A', {
      contour: 0.8,
      shade: 0.5,
    });
  line(ctx, `M${-side * 12} 196V160L${-side * 150} 66`, '#7A2A2A', 4);
}

/** The keeper's doorway on one side, the stairs on the other. */
const storey = (side: number): Picture => ({
  ...FLOOR,
  draw: (ctx) =>
    placed(ctx, { x: FLOOR.width / 2 }, () => {
      // The light falls from the left on both storeys, as this gradient does not turn with the
      // side.
      fillBox(
        ctx,
        -WALL,
        0,
        2 * WALL,
        FLOOR.height,
        linear(ctx, [-WALL, 0, WALL, 0], ['#FAE8C8', '#EBCFA4', '#B8926E']),
      );
      const x = side * KEEPER.aside;
      // An opening 124 wide that rises straight to 116 and closes in an arch with its top at 62.
      const door = `M${x - 62} 198V116A62 54 0 0 1 ${x + 62} 116V198Z`;
      fill(ctx, door, radial(ctx, x, 150, 100, ['#FFE9A0', '#E8964A', '#7A3440']));
      line(ctx, door, '#7A2A2A', 5);
      stairs(ctx, side);
      for (const pillar of [-WALL, WALL])
        paint(ctx, roundedBox(pillar - 9, 0, 18, FLOOR.height, 1), RED, { contour: 1 });
      // Shade under the roof, fading from 40 to 74. It comes after door and pillars so that it
      // darkens them too, and before the eaves that cast it.
      fillBox(
        ctx,
        -WALL,
        40,
        2 * WALL,
        34,
        linear(ctx, [0, 40, 0, 74], [withAlpha('#3A1648', 0.5), withAlpha('#3A1648', 0)]),
      );
      eaves(ctx, 42, 208, WALL, 44, '#28607A', 1);
      // Seventeen ribs spread towards the lower edge: the outermost goes from 152 to 176 beside
      // the middle.
      for (let rib = -8; rib <= 8; rib++)
        line(ctx, `M${rib * 19} 2L${rib * 22} 42`, withAlpha('#12304A', 0.35), 2);
      // The slab starts at 196 and so covers the feet of door and stairs, which end at 198. It
      // stands out 24 beyond the wall on each side.
      paint(ctx, roundedBox(-190, 196, 380, 24, 3), '#D9C8AA', { contour: 1 });
      for (const end of [-196, 196]) lantern(ctx, end, 66, 1.4);
    }),
});

const sky: Picture = {
  width: 720,
  height: 1280,
  draw(ctx, { width, height }) {
    backdrop(ctx, width, height, { hour: 'dawn', seed: 12, horizon: 0.92, landmark: 'none' });
    for (const [x, y, size] of [
      [600, 400, 1.5],
      [40, 620, 1.6],
      [470, 900, 1.8],
      [690, 1010, 1.3],
    ])
      cloud(ctx, x, y, size, '#FFF6E4', 0.9);
    // Last, so that the shade at the edges also falls on the clouds.
    edgeShade(ctx, width, height);
  },
};

export default {
  'towerUI/img_bg.jpg': sky,
  'towerUI/d1.png': storey(-1),
  'towerUI/d2.png': storey(1),
  'towerUI/bz0.png': { width: 220, height: 200, draw: (ctx) => glow(ctx, 110, 104, 96, '#FFF3B0') },
} satisfies Pictures;
