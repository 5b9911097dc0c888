/** A picture cut into frames of one size, counted row by row. */
import type { Picture } from './Picture';

export class Sheet {
  constructor(
    readonly picture: Picture,
    readonly frameWidth: number,
    readonly frameHeight: number,
  ) {}

  draw(context: CanvasRenderingContext2D, frame: number, x: number, y: number) {
    const { frameWidth: width, frameHeight: height } = this;
    const columns = Math.max(1, Math.round(this.picture.width / width));
    const row = Math.floor(frame / columns);
    this.picture.drawPart(context, (frame - row * columns) * width, row * height, width, height, x, y);
  }
}
