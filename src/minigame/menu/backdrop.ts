/** The painting behind the loading bar and the main menu, and the game's name on it. */
import { picture } from '../assets';
import { game } from '../game';

const folder = 'media/graphics/game/backgrounds/';
const bgImage = picture(`${folder}mainbg.jpg`);
const titleImage = picture(`${folder}maintitle.png`);
/** What a tall window shows above and below the painting, which goes on there. */
const aboveImage = picture(`${folder}mainbg-above.jpg`);
const belowImage = picture(`${folder}mainbg-below.jpg`);

export function drawBackdrop(context: CanvasRenderingContext2D) {
  const { width, height, upper, lower } = game.screen;
  // Windows that are broader or taller than the painting stretch it.
  const across = Math.max(bgImage.width, width);
  if (upper < 0) {
    const above = Math.max(aboveImage.height, -upper);
    // One row lies under the painting, so that no seam shows.
    aboveImage.draw(context, 0, -above, across, above + 1);
    belowImage.draw(context, 0, height - 1, across, Math.max(belowImage.height, lower - height) + 1);
  }
  bgImage.draw(context, 0, 0, across, bgImage.height);
}

export function drawTitle(context: CanvasRenderingContext2D) {
  titleImage.draw(context, (game.screen.width - titleImage.width) / 2, 0);
}

/** The pictures that must be there before anything else can be shown. */
export const splashPictures = [bgImage, titleImage, aboveImage, belowImage];
