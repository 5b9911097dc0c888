/** Packs pictures on one page. */
import { type Canvas, createCanvas } from '../../art/kit/brush';
import type { Place, Size } from '../../art/kit/pack';

/**
 * Keeps a skyline, the height already filled in every pixel column of the page, and lets each box
 * settle where the cost is least. Places come back under the index of their size, not in packing
 * order, so drawPage needs its pictures in the order in which their sizes went to pack.
 */
const GAP = 2;

/** Places boxes tallest first, each where it rises least above what already lies there. Null when they don't fit. */
export function pack(sizes: Size[], page: number, height = page): Place[] | null {
  const order = sizes
    .map((_, index) => index)
    .sort((one, other) => sizes[other].height - sizes[one].height || sizes[other].width - sizes[one].width);
  const skyline: number[] = new Array(page).fill(0);
  const places: Place[] = [];
  for (const index of order) {
    const box = { width: sizes[index].width + GAP, height: sizes[index].height + GAP };
    const place = lowestPlace(skyline, box, height);
    if (!place) return null;
    // The whole span rises to the top of the new box, so a hollow beneath it is never filled
    // later.
    skyline.fill(place.y + box.height, place.x, place.x + box.width);
    places[index] = { x: place.x + GAP / 2, y: place.y + GAP / 2 };
  }
  return places;
}

function lowestPlace(skyline: number[], { width, height }: Size, pageHeight: number): Place | null {
  let best: (Place & { cost: number }) | null = null;
  for (let x = 0; x + width <= skyline.length; x++) {
    let y = 0;
    let sum = 0;
    for (let column = x; column < x + width; column++) {
      if (skyline[column] > y) y = skyline[column];
      sum += skyline[column];
    }
    if (y + height > pageHeight) continue;
    // Hollows cost extra: over columns 0 and 4 a box costs 8 + 4 * 0.6 = 10.4, so a flat spot at
    // 5, costing 10, wins.
    const cost = y * width + (y * width - sum) * 0.6;
    if (!best || cost < best.cost) best = { x, y, cost };
  }
  return best;
}

export function drawPage(pictures: Canvas[], places: Place[], width: number, height = width): Canvas {
  const canvas = createCanvas(width, height);
  const ctx = canvas.getContext('2d');
  pictures.forEach((picture, index) => {
    ctx.drawImage(picture, places[index].x, places[index].y);
  });
  return canvas;
}
