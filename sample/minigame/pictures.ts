/** Every picture of the mini-game by its path, and the making of its file. */
import { density } from '../../src/minigame/density';
import { createCanvas } from './brush';
import { characterDrawings } from './character';
import type { Drawing } from './drawing';
import { interfaceDrawings } from './interface';
import { pageDrawings, paintingDrawings } from './painting';
import { trackDrawings } from './track';

export const drawings: Record<string, Drawing> = {
  ...characterDrawings,
  ...trackDrawings,
  ...interfaceDrawings,
  ...paintingDrawings,
  ...pageDrawings,
};

/** WebP is a quarter of a PNG's size; browsers go by the content, not by the name. */
export function makePicture(path: string): Uint8Array {
  const { width, height, draw } = drawings[path];
  const scale = density(path);
  const canvas = createCanvas(Math.round(width * scale), Math.round(height * scale));
  const ctx = canvas.getContext('2d');
  ctx.scale(scale, scale);
  draw(ctx);
  return canvas.toBuffer('image/webp', 90);
}
