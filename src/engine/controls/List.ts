import type { Entry } from '../../formats/layout';
import type { Handler } from '../Handler';
import { Control } from './Control';

/** Rows or a grid of items, of which only those in view have cells. Dragging scrolls it. */
export class List<Item = unknown> extends Control {
  repeatX = 1;
  repeatY = 1;
  spaceX = 0;
  spaceY = 0;
  vScrollBarSkin = '';
  hScrollBarSkin = '';
  /** What a cell is: the layout's template, or a class with behaviour of its own. */
  itemRender?: Entry | (new () => Control);
  /** Runs whenever a cell shows an item. */
  renderHandler?: Handler<[cell: Control, index: number]>;
  /** Runs with the chosen index, whether a tap or code chose it. */
  selectHandler?: Handler<[index: number]>;
  /** Whether a tap on a cell chooses it. */
  selectEnable = true;
  private _array: Item[] = [];
  private _selectedIndex = -1;

  get array(): Item[] {
    return this._array;
  }

  set array(value: Item[]) {
    this._array = value ?? [];
    this.refresh();
  }

  get length(): number {
    return this._array.length;
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }

  set selectedIndex(value: number) {
    if (this._selectedIndex === value) return;
    this._selectedIndex = value;
    this.refresh();
    this.selectHandler?.run(value);
  }

  get selectedItem(): Item | undefined {
    return this._array[this._selectedIndex];
  }

  /** The cells there are, those in view. */
  get cells(): readonly Control[] {
    return this.children;
  }

  /** Index of the first item in view. */
  get startIndex(): number {
    return 0;
  }

  /** The cell that shows an item, while it is in view. */
  getCell(index: number): Control | undefined {
    return this.cells[index - this.startIndex];
  }

  /** Draws the cells in view again. */
  refresh() {}

  /** Brings an item to the upper or left edge, gliding when a time is given. */
  scrollTo(_index: number, _duration = 0) {}
}
