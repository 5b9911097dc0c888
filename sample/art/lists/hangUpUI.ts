/** The road of the main screen: its sky, and the pin that shows how far the player has come. */
import { fill, outline, shadowed } from '../kit/brush';
import { portraitFrame } from '../parts/medallion';
import type { Picture, Pictures } from '../picture';
import { sharedSky } from '../scenes/hangMap';
import { headPicture } from '../scenes/heroes';

/**
 * Leaves all the painting to sharedSky and only sets the size of the screen.
 */
const sky: Picture = {
  width: 720,
  height: 1280,
  draw: (ctx, { width, height }) => sharedSky(ctx, width, height),
};

const pin = (who: string): Picture => ({
  width: 68,
  height: 86,
  draw: (ctx) => {
    // The tip is at (34, 80), 6 above the bottom edge, so the shadow has room; that point marks
    // the place on the road.
    const drop = 'M34 80C26 68 4 58 4 34C4 16 18 4 34 4C50 4 64 16 64 34C64 58 42 68 34 80Z';
    shadowed(ctx, { colour: 'rgba(30,10,30,.6)', blur: 5, down: 3 }, () => fill(ctx, drop, '#B23328'));
    outline(ctx, drop, '#FFE6A4', 2.4);
    const head = headPicture(who);
    // The head is 46 wide from (11, 10), so its middle falls on (34, 33), the centre of the frame.
    portraitFrame(ctx, 34, 33, 24, () => ctx.drawImage(head, 11, 10, 46, 46));
  },
});

export default {
  'hangUpUI/common_bg.jpg': sky,
  'hangUpUI/head1.png': pin('role1'),
  'hangUpUI/head2.png': pin('role2'),
} satisfies Pictures;
