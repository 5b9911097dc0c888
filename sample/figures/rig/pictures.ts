/** Paints every layer of a figure on its own, in place, and cuts it out. Measures are figure units; `fineness` is pixels a unit. */
import { type Canvas, type Context, createCanvas } from '../../art/kit/brush';
import type { Layer, Painter, Picture } from './types';

const SHEET = { left: -330, top: -480, width: 640, height: 560 };
const RIM = { colour: '#FFE6AE', width: 2, strength: 0.9 };
const INVISIBLE = 10;

/** A layer's own pictures lie next to each other. A `coarse` layer, soft anyway, is kept so many times smaller. */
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
  const { x, y, width, height, shows } = paintedPart(ctx);
  const canvas = createCanvas(width, height);
  canvas.getContext('2d').drawImage(ctx.canvas, -x, -y);
  return {
    canvas,
    x,
    y,
    left: x / fineness + SHEET.left,
    top: y / fineness + SHEET.top,
    width: width / fineness,
    height: height / fineness,
    shows: (unitsX: number, unitsY: number) =>
      shows(Math.round(x + unitsX * fineness), Math.round(y + unitsY * fineness)),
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
  return { x: left, y: top, width: right - left + 1, height: bottom - top + 1, shows };
}

/** The rim light follows the outline of the whole figure at rest; each layer gets the part that lies on it. */
function lightRim(pictures: Picture[], fineness: number) {
  const blank = () => createCanvas(Math.ceil(SHEET.width * fineness), Math.ceil(SHEET.height * fineness));
  const whole = blank();
  const rim = blank();
  const above = blank();
  for (const { canvas, x, y } of pictures) whole.getContext('2d').drawImage(canvas, x, y);
  const offset = Math.max(1, RIM.width * fineness);
  const ctx = rim.getContext('2d');
  ctx.drawImage(whole, 0, 0);
  ctx.globalCompositeOperation = 'source-in';
  ctx.fillStyle = RIM.colour;
  ctx.fillRect(0, 0, rim.width, rim.height);
  ctx.globalCompositeOperation = 'destination-out';
  ctx.drawImage(whole, offset, offset);
  for (const picture of pictures.slice().reverse()) {
    const { canvas, x, y } = picture;
    const share = shareOf(rim, picture, above);
    const own = canvas.getContext('2d');
    above.getContext('2d').drawImage(canvas, x, y);
    own.globalAlpha = RIM.strength;
    own.drawImage(share, 0, 0);
  }
}

/** What of the rim lies on this picture and under none above it. */
function shareOf(rim: Canvas, { canvas, x, y }: Picture, above: Canvas): Canvas {
  const share = createCanvas(canvas.width, canvas.height);
  const ctx = share.getContext('2d');
  ctx.drawImage(rim, -x, -y);
  ctx.globalCompositeOperation = 'destination-in';
  ctx.drawImage(canvas, 0, 0);
  ctx.globalCompositeOperation = 'destination-out';
  ctx.drawImage(above, -x, -y);
  return share;
}
