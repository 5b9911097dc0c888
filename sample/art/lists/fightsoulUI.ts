/** The hall of fight souls. */
import { type Pictures, plaque } from '../picture';

export default {
  'fightsoulUI/img_success.png': plaque('连胜达成', { width: 452, height: 124, size: 60, spread: 8 }),
} satisfies Pictures;
