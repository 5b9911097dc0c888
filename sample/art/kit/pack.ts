/** Finds room for many pictures on one sheet. */

export interface Place {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

interface Ledge {
  x: number;
  y: number;
  width: number;
}

/**
 * Lays boxes on a sheet, tallest first, each where it ends highest up. Returns their places in the order given
 * and the size of the sheet. `gap` keeps neighbours from bleeding into each other when they are scaled.
 */
export function pack(boxes: readonly Size[], gap = 2): { places: Place[]; size: Size } {
  const area = boxes.reduce((sum, box) => sum + (box.width + gap) * (box.height + gap), 0);
  const widest = Math.max(...boxes.map((box) => box.width), 1) + gap;
  let best = packWithin(boxes, widest, gap);
  for (const share of [0.9, 1, 1.1, 1.25, 1.45, 1.7]) {
    const width = Math.min(2048, Math.max(widest, Math.ceil(Math.sqrt(area) * share)));
    const next = packWithin(boxes, width, gap);
    if (next.size.width * next.size.height < best.size.width * best.size.height || best.size.height > 2048)
      best = next;
  }
  return best;
}

function packWithin(boxes: readonly Size[], width: number, gap: number) {
  const places: Place[] = [];
  const order = boxes
    .map((box, index) => ({ box, index }))
    .sort((a, b) => b.box.height - a.box.height || b.box.width - a.box.width || a.index - b.index);
  let ledges: Ledge[] = [{ x: 0, y: 0, width }];
  const size = { width: 1, height: 1 };
  for (const { box, index } of order) {
    const place = lowest(ledges, box.width + gap, width);
    places[index] = place;
    ledges = cover(ledges, place, box.width + gap, box.height + gap);
    size.width = Math.max(size.width, place.x + box.width);
    size.height = Math.max(size.height, place.y + box.height);
  }
  return { places, size };
}

/** The highest place along the skyline that is wide enough. */
function lowest(ledges: Ledge[], width: number, room: number): Place {
  let best: Place = { x: 0, y: Number.POSITIVE_INFINITY };
  for (const { x } of ledges) {
    if (x + width > room) break;
    const y = Math.max(
      ...ledges.filter((ledge) => ledge.x < x + width && ledge.x + ledge.width > x).map((l) => l.y),
    );
    if (y < best.y) best = { x, y };
  }
  return best;
}

function cover(ledges: Ledge[], { x, y }: Place, width: number, height: number): Ledge[] {
  const end = x + width;
  const next: Ledge[] = [{ x, y: y + height, width }];
  for (const ledge of ledges) {
    if (ledge.x < x) next.push({ ...ledge, width: Math.min(ledge.width, x - ledge.x) });
    const ledgeEnd = ledge.x + ledge.width;
    if (ledgeEnd > end)
      next.push({ x: Math.max(ledge.x, end), y: ledge.y, width: ledgeEnd - Math.max(ledge.x, end) });
  }
  return next.sort((a, b) => a.x - b.x);
}
