/*
 * Lists the sky background and the ground picture of each constellation.
 */
import { constellations } from './constellations';

export const looseSkins = ['starUI/img_bg.jpg', ...constellations.map(({ word }) => `starUI/dd_${word}.png`)];
