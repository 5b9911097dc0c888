/** The hall of fight souls. */
import { SoulReward } from '../../../src/config/fightSoul';
import { HALL } from '../../../src/layouts/copyUI/fightsoulUI/fightsoulmainUIUI';
import { danSkin, trophySkin } from '../../../src/layouts/copyUI/fightsoulUI/parts';
import { Sheet } from '../../data/Sheet';
import { flames, glow, STUFF } from '../../effects/light';
import { GOLD, paint, placed, roundedBox } from '../kit/brush';
import { backdrop } from '../land/backdrop';
import { hall } from '../land/landmarks';
import { area } from '../parts/area';
import { rays } from '../parts/ornament';
import type { Enamel } from '../parts/palette';
import { goldWords, medal, type Picture, type Pictures, plaque, thing } from '../picture';

/** Named by the weekly rewards: a badge and a name for each dan. */
const dans = new Sheet('sample/tables/fightsoul_reward.tsv').rows
  .map(({ cells }) => cells)
  .filter(({ type }) => Number(type) === SoulReward.DAN);

/**
 * Shared by closed and open chests, so one can take the other's place without a jump in size.
 */
const BOX = { size: 84 };

/** The cups of the first three places, and that of all others. */
const TROPHIES = ['#F4C040', '#C4D4E4', '#D98A4A', '#8FB8A0'] as const;

/** The hall by night between two braziers; the dan's badge hangs in the light before its door. */
const nightHall: Picture = {
  width: 720,
  height: HALL.height,
  // The order makes the depth: a wide violet glow behind the hall, then the hall, then rays and a
  // smaller warm glow over it. All the light is centred on (360, 140), where the badge is to hang.
  draw(ctx, { width, height }) {
    backdrop(ctx, width, height, { hour: 'night', seed: 122, horizon: 0.76, landmark: 'none' });
    glow(ctx, 360, 140, 300, '#B070F0', 0.6);
    hall(ctx, 360, 262, 2, { wall: '#8E2E3A', roof: '#4A3478' });
    rays(ctx, 360, 140, [170, 120], 0.5);
    glow(ctx, 360, 140, 130, '#FFD890', 0.8);
    // The braziers stand 196 to either side of the middle at 360.
    for (const x of [164, 556])
      placed(ctx, { x, y: 196 }, () => {
        glow(ctx, 0, -24, 80, '#FFB25A', 0.6);
        // x / 1000 gives 0.164 on the left and 0.556 on the right, so the two fires are not drawn
        // from the same value.
        flames(ctx, STUFF.fire, x / 1000, 50, 76, 4);
        paint(ctx, roundedBox(-7, 16, 14, 56, 4), '#8A5420');
        // The bowl comes last because it has to cover both the foot of the flames and the top of
        // the stem, which starts at 16 while the bowl hangs down to about 20.
        paint(ctx, 'M-32-2H32C28 28-28 28-32-2Z', GOLD);
      });
  },
};

/** A winning streak: laurels in the light above its name. */
const streak: Picture = {
  width: 452,
  height: 350,
  // Builds on two finished pictures by calling their draw with an area of its own and handing the
  // state on; the area it is given itself goes unused.
  draw(ctx, _at, state) {
    glow(ctx, 226, 130, 210, '#FFB25A', 0.6);
    rays(ctx, 226, 130, [225, 170], 0.6);
    // 131 is (452 - 190) / 2, so the medal is centred across, and its middle at 34 + 95 = 129
    // falls on the centre of the glow.
    placed(ctx, { x: 131, y: 34 }, () =>
      medal('laurels-trophy', 'gold', '', 190).draw(ctx, area(0, 0, 190, 190), state),
    );
    // 226 + 124 = 350, so the plaque ends exactly at the bottom edge.
    placed(ctx, { y: 226 }, () =>
      plaque('连胜达成', { size: 60, spread: 8 }).draw(ctx, area(0, 0, 452, 124), state),
    );
  },
};

/**
 * Trophies count from 1, and the fourth serves all places after the third. For a dan, the
 * condition column names both the written name and the badge. The cast to Enamel checks nothing at
 * run time, so the sheet must hold a name that the palette knows.
 */
export default {
  [HALL.skin]: nightHall,
  ...Object.fromEntries(
    TROPHIES.map((metal, index) => [trophySkin(index + 1), thing('bronze-tripod', metal, { size: 68 })]),
  ),
  'fightsoulUI/img_success.png': streak,
  'fightsoulUI/img_hb1.png': thing('bronze-tripod', '#F4C040', { size: 48 }),
  'fightsoulUI/img_hb2.png': thing('bronze-tripod', '#CDBBA8', { size: 48 }),
  'fightsoulUI/img_box1.png': thing('locked-chest', '#C08A52', BOX),
  'fightsoulUI/img_box2.png': thing('locked-chest', '#7FA8D8', BOX),
  'fightsoulUI/img_box3.png': thing('locked-chest', '#E0584A', BOX),
  'fightsoulUI/img_box4.png': thing('open-treasure-chest', '#F4C868', BOX),
  'fightsoulUI/img_box5.png': thing('open-treasure-chest', '#9FD8FF', BOX),
  ...Object.fromEntries(
    dans.flatMap(({ condition, ...row }) => [
      [`fightsoulUI/a${condition}.png`, goldWords(row['~name'], 34)],
      [danSkin(Number(condition)), medal(row['~icon'], row['~enamel'] as Enamel, '', 132)],
    ]),
  ),
} satisfies Pictures;
