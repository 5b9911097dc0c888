/** Paints every layer of a figure on its own, in place, and cuts it out. Measures are figure units; `fineness` is pixels a unit. */
import type { ImageData } from '@napi-rs/canvas';
import { type Canvas, type Context, createCanvas } from '../../art/kit/brush';
import type { Layer, Painter, Picture } from './types';

const SHEET = { left: -330, top: -480, width: 640, height: 560 };
const RIM = { colour: '#FFE6AE', width: 2, strength: 0.9 };
const INVISIBLE = 10;

/** A layer's own pictures lie next to each other. A `coarse` layer, soft anyway, is kept this many times smaller. */
export function paintPictures(layers: Layer[], fineness: number): Picture[] {
  const pictures = layers.flatMap((layer) =>
    Object.entries(layer.pictures ?? {}).map(([name, paint], index) => ({
      layer,
      name,
      rimmed: index === 0 && !layer.rimless,
      ...cutOut(paint, fineness / (layer.coarse ?? 1)),
    })),
  );
  lightRim(
    pictures.filter((picture) => picture.rimmed),
    fineness,
  );
  return pictures.concat(layers.flatMap((layer) => shownAgain(layer, pictures)));
}

/** A layer that looks `like` an earlier one shows its picture again, on other bones. */
const shownAgain = (layer: Layer, pictures: Picture[]): Picture[] =>
  pictures
    .filter((picture) => picture.layer.name === layer.like)
    .map((picture) => ({ ...picture, layer, owner: picture.layer }));

/** A cache of the large scratch canvas, one for each resolution. */
const sheets = new Map<number, Canvas>();

function sheetOf(fineness: number): Context {
  let sheet = sheets.get(fineness);
  if (!sheet) {
    sheet = createCanvas(Math.ceil(SHEET.width * fineness), Math.ceil(SHEET.height * fineness));
    sheets.set(fineness, sheet);
  }
  const ctx = sheet.getContext('2d');
  ctx.resetTransform();
  ctx.globalAlpha = 1;
  ctx.globalCompositeOperation = 'source-over';
  ctx.clearRect(0, 0, sheet.width, sheet.height);
  return ctx;
}

function cutOut(paint: Painter, fineness: number) {
  const ctx = sheetOf(fineness);
  ctx.scale(fineness, fineness);
  ctx.translate(-SHEET.left, -SHEET.top);
  paint(ctx);
  const { x, y, width, height } = paintedPart(ctx);
  const part = ctx.getImageData(x, y, width, height);
  const { data } = part;
  const shows = (column: number, row: number) =>
    column >= 0 && column < width && data[(row * width + column) * 4 + 3] > INVISIBLE;
  return {
    canvas: canvasOf(part),
    x,
    y,
    left: x / fineness + SHEET.left,
    top: y / fineness + SHEET.top,
    width: width / fineness,
    height: height / fineness,
    shows: (unitsX: number, unitsY: number) =>
      shows(Math.round(unitsX * fineness), Math.round(unitsY * fineness)),
  };
}

function paintedPart(ctx: Context) {
  const { width, height } = ctx.canvas;
  const alphas = ctx.getImageData(0, 0, width, height).data;
  const shows = (x: number, y: number) => alphas[(y * width + x) * 4 + 3] > INVISIBLE;
  const rowShows = (y: number) => {
    for (let x = 0; x < width; x++) if (shows(x, y)) return true;
    return false;
  };
  let top = 0;
  let bottom = height - 1;
  let left = 0;
  let right = width - 1;
  while (top < bottom && !rowShows(top)) top++;
  while (bottom > top && !rowShows(bottom)) bottom--;
  const columnShows = (x: number) => {
    for (let y = top; y <= bottom; y++) if (shows(x, y)) return true;
    return false;
  };
  while (left < right && !columnShows(left)) left++;
  while (right > left && !columnShows(right)) right--;
  return { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
}

/** `drawImage` copies all of its source, however little it draws, so parts of a large sheet go by their pixels. */
function canvasOf(part: ImageData): Canvas {
  const canvas = createCanvas(part.width, part.height);
  canvas.getContext('2d').putImageData(part, 0, 0);
  return canvas;
}

/** The rim light follows the outline of the whole figure at rest; each layer gets the part that lies on it. */
function lightRim(pictures: Picture[], fineness: number) {
  if (!pictures.length) return;
  const left = Math.min(...pictures.map(({ x }) => x));
  const top = Math.min(...pictures.map(({ y }) => y));
  const right = Math.max(...pictures.map(({ x, canvas }) => x + canvas.width));
  const bottom = Math.max(...pictures.map(({ y, canvas }) => y + canvas.height));
  const blank = () => createCanvas(right - left, bottom - top).getContext('2d');
  const whole = blank();
  const rim = blank();
  for (const { canvas, x, y } of pictures) whole.drawImage(canvas, x - left, y - top);
  const offset = Math.max(1, RIM.width * fineness);
  rim.drawImage(whole.canvas, 0, 0);
  rim.globalCompositeOperation = 'source-in';
  rim.fillStyle = RIM.colour;
  rim.fillRect(0, 0, right - left, bottom - top);
  rim.globalCompositeOperation = 'destination-out';
  rim.drawImage(whole.canvas, offset, offset);
  // From the front: each picture takes what is left of the rim on it, and hides that from those behind.
  for (const { canvas, x, y } of pictures.toReversed()) {
    const share = canvasOf(rim.getImageData(x - left, y - top, canvas.width, canvas.height)).getContext('2d');
    share.globalCompositeOperation = 'destination-in';
    share.drawImage(canvas, 0, 0);
    rim.drawImage(canvas, x - left, y - top);
    const own = canvas.getContext('2d');
    own.globalAlpha = RIM.strength;
    own.drawImage(share.canvas, 0, 0);
  }
}
