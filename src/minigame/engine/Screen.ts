/**
 * The canvas, fitted into the window in any orientation. The game area is always 640 high and at least 520 wide. A
 * broad window makes it broader; a tall one shows more sky above and more ground below it, which a level paints but
 * which no rule counts with. So nothing is cut off and nothing is framed.
 */
import { Picture } from './Picture';

const LEAST_WIDTH = 520;
const HEIGHT = 640;
/** How much of the spare height of a tall window lies above the game area. */
const SHARE_ABOVE = 0.55;
/** A cap on the canvas's pixels, for the fill rate of old phones. */
const MOST_PIXELS = 1_400_000;

export class Screen {
  width = LEAST_WIDTH;
  height = HEIGHT;
  /** Rows of the window's upper and lower edge, in game pixels. */
  upper = 0;
  lower = HEIGHT;
  /** CSS pixels per game pixel, and where the game area's left edge lies in the window. */
  zoom = 1;
  left = 0;
  context!: CanvasRenderingContext2D;
  private _canvas!: HTMLCanvasElement;

  attach(canvas: HTMLCanvasElement) {
    this._canvas = canvas;
    const context = canvas.getContext('2d', { alpha: false });
    if (!context) throw new Error('This browser draws no 2D pictures');
    this.context = context;
    this.fit(innerWidth, innerHeight, devicePixelRatio);
  }

  /** Takes the window's size; returns how far the game area's centre moved. */
  fit(windowWidth: number, windowHeight: number, density = 1): number {
    // A page in a collapsed iframe has no size.
    if (windowWidth < 1 || windowHeight < 1) return 0;
    const before = this.width / 2;
    const wide = windowWidth / windowHeight >= LEAST_WIDTH / HEIGHT;
    this.zoom = wide ? windowHeight / HEIGHT : windowWidth / LEAST_WIDTH;
    this.width = wide ? Math.round(windowWidth / this.zoom) : LEAST_WIDTH;
    const spare = wide ? 0 : Math.max(0, windowHeight / this.zoom - HEIGHT);
    this.upper = -Math.round(spare * SHARE_ABOVE);
    this.lower = HEIGHT + Math.ceil(spare * (1 - SHARE_ABOVE));
    this.left = Math.max(0, (windowWidth - this.width * this.zoom) / 2);
    this._sizeCanvas(density);
    return this.width / 2 - before;
  }

  /** Fills all that is seen, beyond the game area too. */
  cover(color: string, opacity: number) {
    if (opacity <= 0) return;
    const { context } = this;
    context.globalAlpha = opacity;
    context.fillStyle = color;
    context.fillRect(0, this.upper, this.width, this.lower - this.upper);
    context.globalAlpha = 1;
  }

  private _sizeCanvas(density: number) {
    const canvas = this._canvas;
    if (!canvas) return;
    const height = this.lower - this.upper;
    const finest = Math.sqrt(MOST_PIXELS / (this.width * height));
    const scale = Math.min(this.zoom * density, finest);
    canvas.width = Math.round(this.width * scale);
    canvas.height = Math.round(height * scale);
    canvas.style.left = `${this.left}px`;
    canvas.style.width = `${this.width * this.zoom}px`;
    canvas.style.height = `${height * this.zoom}px`;
    this.context.setTransform(scale, 0, 0, scale, 0, -this.upper * scale);
    this.context.imageSmoothingQuality = 'low';
    Picture.zoom = scale;
  }
}
