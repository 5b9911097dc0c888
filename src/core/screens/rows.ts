import { type LayoutOf, layout } from '../../engine/build';
import type { Control, Touch } from '../../engine/controls/Control';
import type { List } from '../../engine/controls/List';
import { Handler } from '../../engine/Handler';
import { time } from '../../engine/time/time';
import type { Entry } from '../../formats/layout';

/** A list's cell that shows one item at a time. Cells are used again, so `draw` sets all that it ever changes. */
export interface Row<Item> extends Control {
  draw(item: Item, index: number): void;
}

type Tap<Item> = (item: Item, index: number) => void;

/**
 * Gives a list its row class and returns the same list, typed: set its `array`. `tap` hears every tap on a row that no
 * button in the row has taken.
 */
export function rows<Item>(list: List, RowClass: new () => Row<Item>, tap?: Tap<Item>): List<Item> {
  const typed = list as List<Item>;
  const tapped = (cell: Control, index: number, { target }: Touch) => {
    if (target === cell) tap?.(typed.array[index], index);
  };
  const shown = new WeakMap<Control, unknown>();
  const draw = (cell: Control, index: number) => {
    const id = idOf(typed.array[index]);
    if (shown.get(cell) !== id) {
      cell.changedAt = time.now();
      cell.notify('renewed');
    }
    shown.set(cell, id);
    if (tap) cell.listen('tap', list, tapped, [cell, index]);
    (cell as Row<Item>).draw(typed.array[index], index);
  };
  // The list may still hold items of another row class.
  if (list.length) list.array = [];
  list.itemRender = RowClass;
  list.renderHandler = Handler.create(undefined, draw);
  return typed;
}

/**
 * What tells an item from the others of its list, also when it comes anew from the server: its `id`, or else the first
 * field that ends so, its own or that of a record in it.
 */
export function idOf(item: unknown): unknown {
  if (typeof item !== 'object' || !item) return item;
  for (const record of [item, ...Object.values(item)])
    if (typeof record === 'object' && record) {
      if ('id' in record) return record.id;
      for (const name in record) if (/id$/i.test(name)) return record[name as keyof typeof record];
    }
  return undefined;
}

/** A row class for a row that only draws: `rowOf(rankRowUI, (row, rank: Rank) => { row.lb_name.text = rank.name })`. */
export function rowOf<const E extends Entry, Item>(
  entry: E,
  draw: (row: LayoutOf<E>, item: Item, index: number) => void,
): new () => Row<Item> {
  return class extends (layout(entry) as unknown as new () => Control) {
    draw(item: Item, index: number) {
      draw(this as unknown as LayoutOf<E>, item, index);
    }
  };
}

/** The buttons of these names in the rows that are seen, for `restDuring`. */
export const inRows =
  (list: List, ...names: string[]) =>
  (): Control[] =>
    list.cells.flatMap((cell) =>
      names.flatMap((name) => (cell as unknown as Record<string, Control>)[name] ?? []),
    );

/** Scrolls to the very end of a list, also of one whose rows learn their heights only when they are drawn. */
export function showEnd<Item>(list: List<Item>) {
  list.scrollTo(list.length - 1);
  for (let before = -1; list.scrollPosition > before; list.scrollPosition = Number.MAX_SAFE_INTEGER)
    before = list.scrollPosition;
}

/** Moves a list to the middle of the `stack` that holds it, while its cells are too few to fill one line. */
export function centreFew<Item>(list: List<Item>, cellWidth: number) {
  const used = list.length ? list.length * (cellWidth + list.spaceX) - list.spaceX : list.width;
  list.x = Math.max(0, Math.round((list.width - used) / 2));
}
