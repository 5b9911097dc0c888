/**
 * Pictures as files. Everything is WebP, a quarter of a PNG's size; the files keep the names that layouts give
 * them, since browsers go by the content.
 */
import { DENSE, denseTwin } from '../../../src/formats/atlas';
import type { Files } from '../../maker';
import type { Canvas } from './brush';

/** Dense textures tolerate more compression. */
const DENSE_QUALITY = 0.88;

export function encode(canvas: Canvas, quality = 90): Uint8Array {
  return canvas.toBuffer('image/webp', quality);
}

/** A picture and its high-density version; `draw` gets the pixel ratio. */
export const twins = (path: string, draw: (fineness: number) => Canvas, quality = 90): Files => ({
  [path]: encode(draw(1), quality),
  [denseTwin(path)]: encode(draw(DENSE), quality * DENSE_QUALITY),
});
