/** The painting behind the loading bar and the main menu, and the game's name on it. */
import { picture } from './assets';
import { game } from './game';

const folder = 'media/graphics/game/backgrounds/';
const bgImage = picture(`${folder}mainbg.jpg`);
const titleImage = picture(`${folder}maintitle.png`);
/** What a tall window shows above and below the painting, which goes on there. */
const aboveImage = picture(`${folder}mainbg-above.jpg`);
const belowImage = picture(`${folder}mainbg-below.jpg`);

export function drawBackdrop(context: CanvasRenderingContext2D) {
  const { width, height, upper } = game.screen;
  // Broader windows than the painting stretch it.
  const across = Math.max(bgImage.width, width);
  if (upper < 0) {
    aboveImage.draw(context, 0, -aboveImage.height, across, aboveImage.height);
    belowImage.draw(context, 0, height, across, belowImage.height);
  }
  bgImage.draw(context, 0, 0, across, bgImage.height);
}

export function drawTitle(context: CanvasRenderingContext2D) {
  titleImage.draw(context, (game.screen.width - titleImage.width) / 2, 0);
}

/** The pictures that must be there before anything else can be shown. */
export const splashPictures = [bgImage, titleImage, aboveImage, belowImage];
