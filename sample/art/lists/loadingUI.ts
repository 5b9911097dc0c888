/** What stands while the game loads. */
import { barFrame } from '../frames';
import { meter, type Pictures } from '../picture';
import { nightRiver } from '../scenes/nightRiver';

/**
 * The three backgrounds are one river scene: the first takes the scene's default values, the
 * others pass two numbers of their own.
 */
export default {
  'loadingUI/bg.jpg': nightRiver(),
  'loadingUI/bg1.jpg': nightRiver(64, 20),
  'loadingUI/bg_wb.jpg': nightRiver(87, 26),
  'loadingUI/img_jdt.png': meter('progress', 433, 16),
  'loadingUI/jdt.png': barFrame(),
} satisfies Pictures;
