/**
 * Pictures as files. Everything is WebP, a quarter of a PNG's size; the files keep the names that layouts give
 * them, since browsers go by the content.
 */
import type { Canvas } from './brush';

export function encode(canvas: Canvas, quality = 90): Uint8Array {
  return canvas.toBuffer('image/webp', quality);
}
