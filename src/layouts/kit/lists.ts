/** Lists. Their cell is a layout of its own: a `card`, a `tile` or a `part`. */
import type { Entry } from '../../formats/layout';
import { alone, arrange, sizeOf } from './arrange';
import { column, row, stack } from './groups';
import { GAP, ink } from './look';
import { picture } from './pictures';
import { at, change, type Hinted, type Named, type Own, type Piece, piece } from './piece';
import { words } from './texts';

type ListOptions = Own<'List'> & {
  gap?: number;
  /** What it says while it has no items; on a picture, a group that can be read there. */
  empty?: string | Entry;
};

/** A list lower than this shows its note without the picture. */
const ROOM_FOR_PICTURE = 260;

/** How high the hills behind a list are, and how far they lift its note. */
const HILLS = { height: 360, lift: 150 };

function faintWords(content: string, width: number, height: number): Entry[] {
  const note = words(content, 'message', { name: 'words', color: ink.caption, width, align: 'center' });
  return height < ROOM_FOR_PICTURE
    ? [note]
    : [picture('', 'kitUI/empty.png', 150, 150, { alpha: 0.5 }), note];
}

function emptyNote(content: string | Entry, width: number, height: number): Entry {
  const child = typeof content === 'string' ? faintWords(content, width, height) : [content];
  return arrange(change(column(...child), { name: 'emptyNote', visible: false }), width, height);
}

function listOf(
  name: string,
  cell: Entry,
  sideways: boolean,
  { gap = GAP.small, empty, ...own }: ListOptions,
) {
  const template = change(alone(cell), { renderType: 'render' });
  const { width: cellWidth = 0, height: cellHeight = 0 } = template.props ?? {};
  const finish = (made: Entry, width: number, height: number): Entry => {
    const child = empty ? [template, emptyNote(empty, width, height)] : [template];
    if (sideways) return { ...made, child };
    // The columns of a grid spread over the list's width.
    const repeatX = own.repeatX ?? Math.max(1, Math.floor((width + gap) / (cellWidth + gap)));
    const spaceX =
      own.spaceX ?? (repeatX > 1 ? Math.floor((width - repeatX * cellWidth) / (repeatX - 1)) : 0);
    const fault =
      cellWidth > width ? `The cells of ${name} are ${cellWidth} wide, the list ${width}` : undefined;
    return { ...made, props: { ...made.props, repeatX, spaceX }, child, fault } as Entry;
  };
  const props = sideways
    ? { hScrollBarSkin: ' ', repeatY: 1, spaceX: gap, height: cellHeight }
    : { vScrollBarSkin: ' ', spaceY: gap };
  const span = (count: number | undefined, size: number) => count && count * (size + gap) - gap;
  const shown = sideways
    ? { width: span(own.repeatX, cellWidth) }
    : { height: span(own.repeatY, cellHeight) };
  return piece('List', name, { ...props, ...shown, fade: true, ...own }, { natural: {}, finish }) as never;
}

/**
 * Scrolls up and down, with as many cells side by side as find room. It takes the height that is left, unless it is
 * given one or a number of rows (`repeatY`).
 */
export function list<N extends string>(
  name: N,
  cell: Entry,
  options: ListOptions = {},
): Piece<'List', Named<N, 'List'>> {
  return listOf(name, cell, false, options);
}

/** Scrolls sideways. It takes the width that is left, unless it is given one or a number of cells (`repeatX`). */
export function strip<N extends string>(
  name: N,
  cell: Entry,
  options: ListOptions = {},
): Piece<'List', Named<N, 'List'>> {
  return listOf(name, cell, true, options);
}

/** Hills in pale ink at the foot of a list whose rows end above them, so that a short one leaves no blank sheet. */
export function onHills<E extends Hinted>(entry: E): E {
  // The note of an empty list stands in the sky above them.
  const finish = (plain: Entry, width: number, height: number): Entry => {
    const made = entry.finish?.(plain, width, height) ?? plain;
    const y = -Math.max(0, Math.min(HILLS.lift, (height - ROOM_FOR_PICTURE) / 2));
    const child = made.child?.map((one) => (one.props?.name === 'emptyNote' ? at(0, y, one) : one)) ?? [];
    const hills = picture('', 'kitUI/hills.png', width, HILLS.height, { name: 'ending' });
    return { ...made, child: [...child, at(0, height - HILLS.height, hills)] };
  };
  return { ...entry, finish };
}

/** A ranking of this many places. Those that nobody holds are seen as vacant. */
export function places<N extends string>(name: N, cell: Entry, count: number, gap = 4) {
  const [width = 0, height = 0] = [sizeOf(cell, 'width'), sizeOf(cell, 'height')];
  // A little smaller than a row, whose ground then covers it.
  const vacant = row(
    { ground: 'sunk', width: width - 12, height: height - 12, pad: 0 },
    words('虚位以待', 'caption', { bold: false }),
  );
  const all = Array.from({ length: count }, (_, place) =>
    at(6, place * (height + gap) + 4, change(vacant, { alpha: 0.45 })),
  );
  return stack(...all, list(name, cell, { repeatY: count, gap, vScrollBarSkin: '' }));
}
