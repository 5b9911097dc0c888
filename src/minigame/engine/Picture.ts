/**
 * A picture of the game. It is measured in game pixels, whatever the density of its file, and keeps smaller copies
 * of itself: a far tree drawn from the full picture would cost as much as a near one, and shimmer.
 */
const SMALLEST_COPY = 24;
/** Milliseconds before a picture that was lost on its way is asked for again. */
const WAITS = [1000, 4000];

export class Picture {
  /** Display pixels per game pixel, kept by the screen. */
  static zoom = 1;

  width = 0;
  height = 0;
  private readonly _copies: CanvasImageSource[] = [];

  constructor(
    readonly path: string,
    /** File pixels per game pixel. */
    readonly density: number,
    /** Whether the picture is drawn at many sizes. */
    readonly scaled = false,
  ) {}

  async load(folder: string) {
    const image = await fetched(folder + this.path);
    this.width = image.naturalWidth / this.density;
    this.height = image.naturalHeight / this.density;
    this._copies.push(image);
    if (!this.scaled) return;
    let source: CanvasImageSource = image;
    let width = image.naturalWidth;
    let height = image.naturalHeight;
    while (Math.min(width, height) > SMALLEST_COPY) {
      width = Math.ceil(width / 2);
      height = Math.ceil(height / 2);
      source = halved(source, width, height);
      this._copies.push(source);
    }
  }

  /** Draws the whole picture into a rectangle. */
  draw(context: CanvasRenderingContext2D, x: number, y: number, width = this.width, height = this.height) {
    if (!this._copies.length) return;
    context.drawImage(this._copies[this._copyFor(width)], x, y, width, height);
  }

  /** Draws a part of the picture, given in game pixels, at its own size. */
  drawPart(
    context: CanvasRenderingContext2D,
    left: number,
    top: number,
    width: number,
    height: number,
    x: number,
    y: number,
  ) {
    if (!this._copies.length) return;
    const d = this.density;
    context.drawImage(this._copies[0], left * d, top * d, width * d, height * d, x, y, width, height);
  }

  /** The smallest copy that still has a pixel for every pixel of the display. */
  private _copyFor(width: number): number {
    let copy = 0;
    let pixels = (this.width * this.density) / 2;
    while (copy < this._copies.length - 1 && pixels >= width * Picture.zoom) {
      copy++;
      pixels /= 2;
    }
    return copy;
  }
}

async function fetched(address: string, [wait, ...later] = WAITS): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = address;
  try {
    await image.decode();
    return image;
  } catch (error) {
    if (!wait) throw error;
    await new Promise((resolve) => setTimeout(resolve, wait));
    return fetched(address, later);
  }
}

function halved(source: CanvasImageSource, width: number, height: number): CanvasImageSource {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  if (!context) return source;
  context.imageSmoothingQuality = 'high';
  context.drawImage(source, 0, 0, width, height);
  return canvas;
}
