import { picture, SCREEN } from '../kit';

/** Dims the stage behind a pop-up that has no panel. */
export const veil = picture('img_black', 'publicUI/img_bd.png', SCREEN.width, SCREEN.height, {
  sizeGrid: '5,5,5,5',
});
