import { clamp } from '../../basics/numbers';
import type { Entry } from '../../formats/layout';
import { reportFault } from '../diagnostics/trace';
import type { Handler } from '../Handler';
import type { Ease } from '../time/ease';
import { timer } from '../time/time';
import { Box } from './Box';
import { Control } from './Control';
import type { Label } from './Label';
import { LinePlaces } from './LinePlaces';
import { ScrollBar } from './ScrollBar';
import { type Axis, Scroller } from './Scroller';

/** What a cell is: the layout's template, or a class with behaviour of its own. */
export type CellKind = Entry | (new () => Control);

/** Most redraw passes, for rows that change each other while they are drawn. */
const MAX_PASSES = 8;

/** This much of the picture at a short list's end may lie behind its rows. */
const COVERED = 0.45;

/** A cell fades over at most this many of its last pixels. */
const FADE = 90;

/**
 * A virtual list or grid: only the items in view have cells. With a scroll bar skin it scrolls, and a blank skin hides
 * the bar; without one it shows only as many items as fit.
 */
export class List<Item = unknown> extends Control {
  /** Makes a cell from a template; set by the builder of layouts. */
  static createCell: (template: Entry) => Control = () => new Box();

  /** Cells fade as they are scrolled over the edge. */
  fade = false;
  private readonly _sheet = this.addChild(new Box());
  private readonly _scroller = new Scroller(this, () => this._draw(false));
  private readonly _lines = new LinePlaces();
  private readonly _shown = new Map<number, Control>();
  private readonly _spare: Control[] = [];
  private _array: Item[] = [];
  private _selectedIndex = -1;
  private _selectEnable = true;
  private _itemRender: CellKind | undefined;
  private _renderHandler: Handler<[cell: Control, index: number]> | undefined;
  private _selectHandler: Handler<[index: number]> | undefined;
  private _repeatX: number | undefined;
  private _repeatY: number | undefined;
  private _spaceX = 0;
  private _spaceY = 0;
  private _vScrollBarSkin = '';
  private _hScrollBarSkin = '';
  private _paged = false;
  /** A cell's usual size. */
  private _cell = { width: 0, height: 0 };
  private _stale = false;
  private _busy = false;
  /** A redraw that was requested during a redraw. */
  private _wanted: 'places' | 'cells' | undefined;

  // ── Items and choice

  /** Without items the list shows its child `emptyNote`; where its rows leave room at the end, its child `ending`. */
  get array(): Item[] {
    return this._array;
  }

  set array(value: Item[]) {
    this._array = value ?? [];
    const note = this.getChildByName('emptyNote');
    if (note) note.visible = !this._array.length;
    this.refresh();
  }

  /**
   * Takes the items off while others are on their way: nothing old is tapped, no note says that there is nothing, and
   * the new ones begin at their first.
   */
  clear() {
    this.array = [];
    this.scrollTo(0);
    const note = this.getChildByName('emptyNote');
    if (note) note.visible = false;
  }

  /** Other words for `emptyNote`. */
  set emptyText(text: string) {
    const words = this.getChildByName('emptyNote')?.getChildByName<Label>('words');
    if (words) words.text = text;
  }

  get length(): number {
    return this._array.length;
  }

  /** Setting it runs the handler as a tap does, and only when it changes; -1 chooses nothing. */
  get selectedIndex(): number {
    return this._selectedIndex;
  }

  set selectedIndex(value: number) {
    if (this._selectedIndex === value) return;
    this._selectedIndex = value;
    this.refresh();
    this._selectHandler?.run(value);
  }

  get selectedItem(): Item | undefined {
    return this._array[this._selectedIndex];
  }

  /** Whether a tap on a cell chooses it. */
  get selectEnable(): boolean {
    return this._selectEnable;
  }

  set selectEnable(value: boolean) {
    if (this._selectEnable === value) return;
    this._selectEnable = value;
    for (const cell of [...this._shown.values(), ...this._spare]) this._offerChoice(cell);
  }

  /** Runs whenever a cell shows an item. */
  get renderHandler() {
    return this._renderHandler;
  }

  set renderHandler(value) {
    this._renderHandler = value?.keep();
    this._later();
  }

  /** Runs with the chosen index, whether a tap or code chose it. */
  get selectHandler() {
    return this._selectHandler;
  }

  set selectHandler(value) {
    this._selectHandler = value?.keep();
  }

  // ── Cells

  get itemRender() {
    return this._itemRender;
  }

  set itemRender(value) {
    if (this._itemRender === value) return;
    this._itemRender = value;
    for (const cell of [...this._shown.values(), ...this._spare]) cell.destroy();
    this._shown.clear();
    this._spare.length = 0;
    this._lines.clear();
    this._cell = { width: 0, height: 0 };
    this._later();
  }

  /** The cells there are, those in view, in the order of their items. */
  get cells(): readonly Control[] {
    this._settle();
    return [...this._shown].sort(([a], [b]) => a - b).map(([, cell]) => cell);
  }

  /** Index of the first item in view. */
  get startIndex(): number {
    this._settle();
    const { position } = this._scroller;
    const line = this._lines.lineAt(position);
    const gone = this._lines.startOf(line) + this._lines.lengthOf(line) <= position + 0.01;
    return (gone && line + 1 < this._lines.count ? line + 1 : line) * this._across;
  }

  /** The cell that shows an item, while it is in view. */
  getCell(index: number): Control | undefined {
    this._settle();
    return this._shown.get(index);
  }

  /** Draws the cells in view again. */
  refresh() {
    this._stale = false;
    this._draw(true);
  }

  // ── Places

  /** Cells side by side. Where the layout says nothing, as many as the list's size has room for. */
  get repeatX(): number {
    return this._repeatX ?? fit(this.givenWidth, this._cell.width, this._spaceX);
  }

  set repeatX(value: number) {
    this._repeatX = value;
    this._later();
  }

  get repeatY(): number {
    return this._repeatY ?? fit(this.givenHeight, this._cell.height, this._spaceY);
  }

  set repeatY(value: number) {
    this._repeatY = value;
    this._later();
  }

  get spaceX(): number {
    return this._spaceX;
  }

  set spaceX(value: number) {
    this._spaceX = value;
    this._later();
  }

  /** Negative: the rows overlap, later ones above earlier ones. */
  get spaceY(): number {
    return this._spaceY;
  }

  set spaceY(value: number) {
    this._spaceY = value;
    this._later();
  }

  // ── Scrolling

  get vScrollBarSkin(): string {
    return this._vScrollBarSkin;
  }

  set vScrollBarSkin(value: string) {
    this._vScrollBarSkin = value;
    this._later();
  }

  get hScrollBarSkin(): string {
    return this._hScrollBarSkin;
  }

  set hScrollBarSkin(value: string) {
    this._hScrollBarSkin = value;
    this._later();
  }

  /** How far the list is scrolled, in pixels. */
  get scrollPosition(): number {
    this._settle();
    return this._scroller.position;
  }

  set scrollPosition(value: number) {
    this._settle();
    this._scroller.scrollTo(value);
  }

  /** Brings an item to the upper or left edge, as far as the list can scroll, gliding when a time is given. */
  scrollTo(index: number, duration = 0, curve?: Ease) {
    this._settle();
    const line = Math.max(0, Math.floor(index / this._across));
    const place = () => this._lines.startOf(Math.min(line, this._lines.count));
    let target = place();
    this._scroller.scrollTo(target, duration, curve);
    if (duration > 0) return;
    // Rows seen for the first time may turn out longer than thought.
    for (let round = 0; round < MAX_PASSES && place() !== target; round++) {
      target = place();
      this._scroller.scrollTo(target);
    }
  }

  /** Ends scrolling where it is, also under the player's finger. */
  stopScroll() {
    this._scroller.stop();
  }

  /** Dragging comes to rest on whole pages only. */
  get paged(): boolean {
    return this._paged;
  }

  set paged(value: boolean) {
    this._paged = value;
    this._later();
  }

  override destroy() {
    timer.clearAll(this);
    for (const cell of this._spare) cell.destroy();
    super.destroy();
  }

  protected override measure() {
    this._settle();
    const { width, height } = this._cell;
    return {
      width: span(this.repeatX, width, this._spaceX),
      height: span(this.repeatY, height, this._spaceY),
    };
  }

  protected override resized() {
    this._later();
  }

  // ── Drawing

  /** The axis along which the lines of cells follow each other. */
  private get _way(): Axis {
    if (this._hScrollBarSkin) return 'x';
    if (this._vScrollBarSkin) return 'y';
    return this.repeatY === 1 && this.repeatX > 1 ? 'x' : 'y';
  }

  /** Cells in a line. */
  private get _across(): number {
    return Math.max(1, this._way === 'y' ? this.repeatX : this.repeatY);
  }

  private _later() {
    if (this._stale) return;
    this._stale = true;
    timer.callLater(this, this._settle);
  }

  private _settle() {
    if (this._stale && !this.destroyed) this.refresh();
  }

  /** Gives every item in view its cell; `again` also draws the cells anew that show the same item as before. */
  private _draw(again: boolean) {
    if (this._busy) {
      this._wanted = this._wanted === 'cells' || again ? 'cells' : 'places';
      return;
    }
    this._busy = true;
    try {
      let all = again;
      for (let round = 0; round < MAX_PASSES; round++) {
        this._arrange();
        all ||= this._wanted === 'cells';
        this._wanted = undefined;
        this._fill(all);
        if (!this._wanted) return;
        all = false;
      }
    } finally {
      this._busy = false;
    }
  }

  /** Measures the list: its lines, its window and how far it can go. */
  private _arrange() {
    if (!this._cell.width && !this._spare.length && this._array.length && this._itemRender)
      this._spare.push(this._create());
    const upright = this._way === 'y';
    const { width, height } = this._cell;
    const length = upright ? height : width;
    const space = upright ? this._spaceY : this._spaceX;
    const skin = upright ? this._vScrollBarSkin : this._hScrollBarSkin;
    const given = skin ? (upright ? this.givenHeight : this.givenWidth) : undefined;
    const view = given ?? span(upright ? this.repeatY : this.repeatX, length, space);
    this._lines.set(Math.ceil(this._array.length / this._across), length, space);
    this._scroller.axis = skin ? this._way : undefined;
    if (skin.trim() && !this._scroller.bar) this._scroller.bar = this.addChild(new ScrollBar(this._scroller));
    const ending = this.getChildByName('ending');
    if (ending) {
      // The last rows may cover its top.
      ending.visible = this._lines.total <= ending.y + ending.height * COVERED;
      this.setChildIndex(ending, 0);
    }
    this._scroller.page = this._paged ? view + space : 0;
    this._scroller.measure(view, this._lines.total);
  }

  private _fill(again: boolean) {
    const lines = this._lines;
    const scroller = this._scroller;
    const across = this._across;
    const upright = this._way === 'y';
    // Overlapping rows are still seen when their own place has left the window.
    const beyond = (upright ? this._spaceY : this._spaceX) < 0 ? 1 : 0;
    const first = Math.max(0, lines.lineAt(scroller.position) - beyond);
    const last = lines.lineAt(scroller.position + scroller.view) + beyond;
    const free = this._release((index) => index < first * across || index >= (last + 1) * across);

    let line = first;
    let more = beyond;
    for (; line < lines.count; line++) {
      const start = lines.startOf(line);
      if (start > scroller.position + scroller.view - 0.5 && more-- <= 0) break;
      const longest = this._fillLine(line, free, again);
      if (!this._cell[upright ? 'height' : 'width']) this._adopt(longest);
      const before = lines.lengthOf(line);
      // When a row turns out longer, the visible rows below it must not jump.
      if (lines.measure(line, longest) && start < scroller.position - 0.5) scroller.shift(longest - before);
    }
    for (const cell of [...free, ...this._release((index) => index >= line * across)]) {
      cell.removeSelf();
      this._spare.push(cell);
    }
    if (beyond) this._sortCells();
    scroller.measure(scroller.view, lines.total);
    const position = -scroller.sharpPosition;
    this._sheet.pos(upright ? 0 : position, upright ? position : 0);
    // A list of whole cells that doesn't scroll needs no clipping, and its cells may overhang a little.
    const whole = lines.startOf(lines.lineAt(scroller.position)) === scroller.position;
    this.clip = scroller.max > 0 && !(scroller.axis === undefined && whole);
  }

  /** Returns the length of its longest cell. */
  private _fillLine(line: number, free: Control[], again: boolean): number {
    const across = this._across;
    const upright = this._way === 'y';
    const start = this._lines.startOf(line);
    let longest = 0;
    for (let index = line * across; index < Math.min(this._array.length, (line + 1) * across); index++) {
      const cell = this._cellFor(index, free, again);
      const length = upright ? cell.height : cell.width;
      longest = Math.max(longest, length);
      if (this.fade) cell.alpha = this._shareInView(start, length);
      const aside = index % across;
      if (upright) cell.pos(aside * (this._cell.width + this._spaceX), start);
      else cell.pos(start, aside * (this._cell.height + this._spaceY));
    }
    return longest;
  }

  /** 1 for a cell that is mostly in view, down to 0 for one that has left. */
  private _shareInView(start: number, length: number): number {
    const { position, view } = this._scroller;
    const seen = Math.min(start + length, position + view) - Math.max(start, position);
    return clamp(seen / clamp(length * 0.7, 1, FADE), 0, 1);
  }

  /** Takes the default cell size from a drawn cell, for cells that are sized by their content. */
  private _adopt(length: number) {
    const upright = this._way === 'y';
    this._cell[upright ? 'height' : 'width'] = length;
    this._lines.set(this._lines.count, length, upright ? this._spaceY : this._spaceX);
  }

  /** Frees the cells of these items for reuse. */
  private _release(which: (index: number) => boolean): Control[] {
    const free: Control[] = [];
    for (const [index, cell] of this._shown) {
      if (index < this._array.length && !which(index)) continue;
      this._shown.delete(index);
      free.push(cell);
    }
    return free;
  }

  private _cellFor(index: number, free: Control[], again: boolean): Control {
    const known = this._shown.get(index);
    const cell = known ?? free.pop() ?? this._spare.pop() ?? this._create();
    if (!known) {
      this._shown.set(index, cell);
      if (!cell.parent) this._sheet.addChild(cell);
    }
    if (!known || again) this._render(cell, index);
    return cell;
  }

  private _create(): Control {
    const kind = this._itemRender;
    const cell = typeof kind === 'function' ? new kind() : kind ? List.createCell(kind) : new Box();
    const { width, height } = cell;
    // A row keeps the size of its layout, whatever is hidden in it, until it is given another.
    if (width && height) cell.size(width, height);
    if (!this._cell.width) this._cell = { width, height };
    this._offerChoice(cell);
    return cell;
  }

  private _render(cell: Control, index: number) {
    try {
      cell.dataSource = this._array[index];
      const frame = cell.getChildByName('selectBox');
      if (frame) frame.visible = index === this._selectedIndex;
      this._renderHandler?.run(cell, index);
    } catch (error) {
      reportFault(error);
    }
  }

  private _sortCells() {
    for (const [index, cell] of this.cells.entries()) this._sheet.setChildIndex(cell, index);
  }

  private _offerChoice(cell: Control) {
    if (this._selectEnable) cell.listen('tap', cell.node, this._choose, [cell]);
    else cell.unlisten('tap', cell.node, this._choose);
  }

  private readonly _choose = (cell: Control) => {
    for (const [index, shown] of this._shown) if (shown === cell) this.selectedIndex = index;
  };
}

/** How many cells find room. */
function fit(room: number | undefined, cell: number, space: number): number {
  if (!room || !cell) return 1;
  return Math.max(1, Math.floor((room + space + 0.5) / (cell + space || 1)));
}

/** The length of this many cells with what lies between them. */
function span(count: number, cell: number, space: number): number {
  return Math.max(0, count * (cell + space) - space);
}
