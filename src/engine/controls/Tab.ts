/*
 * Builds a row or column of buttons from a list of captions and keeps one index as the choice.
 * Look settings are stored as well as passed on, so they may be set before or after the captions.
 * Taps and code both change the choice through selectedIndex, which marks the buttons and then
 * runs the handler. Changes of captions, size, spacing, direction or a button's own size place all
 * buttons again.
 */
import { assign } from '../../basics/assign';
import type { KindProps } from '../../formats/layout';
import type { Handler } from '../Handler';
import { Button } from './Button';
import { Control } from './Control';

/**
 * What is left out concerns the tab as a whole; the rest can be assigned to each button as it
 * stands.
 */
type Look = Omit<KindProps['Tab'], 'labels' | 'space' | 'direction' | 'selectedIndex'>;

/**
 * Buttons of which one is chosen. Choosing another, by tap or in code, runs the handler with its index. A tab that is
 * given a size shares it out among its buttons; else each is as large as its picture.
 */
export class Tab extends Control {
  /** What all buttons look like. */
  private readonly _look: Look = {};
  private _space = 0;
  private _direction: 'horizontal' | 'vertical' = 'horizontal';
  private _items: Button[] = [];
  /**
   * At -1 no button is chosen.
   */
  private _selectedIndex = -1;
  private _selectHandler: Handler<[index: number]> | undefined;
  private _againHandler: Handler | undefined;

  get items(): readonly Button[] {
    return this._items;
  }

  /** One button a caption, joined by commas. */
  get labels(): string {
    return this._items.map((item) => item.label).join(',');
  }

  set labels(value: string) {
    // New captions replace all buttons, but the chosen index stays, so the new button at that
    // place starts out selected. An empty text still gives one button, with an empty caption.
    for (const item of this._items) item.destroy();
    this._items = value.split(',').map((label, index) => {
      const item = this.addChild(new Button());
      assign(item, this._look, {
        label,
        name: `item${index}`,
        selected: index === this._selectedIndex,
      });
      item.listen('tap', item.node, this._choose, [index]);
      // Without this, a button that changes its size later would overlap its neighbour or leave a
      // gap.
      item.listen('resize', this, this._place);
      return item;
    });
    this._place();
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }

  set selectedIndex(value: number) {
    if (this._selectedIndex === value) return;
    // The index and the buttons are up to date before the handler runs, so it can read the new
    // state. An index without a button, such as -1, deselects all and still runs the handler.
    this._selectedIndex = value;
    this._items.forEach((item, index) => {
      item.selected = index === value;
    });
    this._selectHandler?.run(value);
  }

  get selectHandler() {
    return this._selectHandler;
  }

  set selectHandler(value) {
    this._selectHandler = value?.keep();
  }

  /** Runs when the chosen one is tapped again. */
  get againHandler() {
    return this._againHandler;
  }

  set againHandler(value) {
    this._againHandler = value?.keep();
  }

  get space(): number {
    return this._space;
  }

  set space(value: number) {
    this._space = value;
    this._place();
  }

  get direction() {
    return this._direction;
  }

  set direction(value) {
    this._direction = value;
    this._place();
  }

  get skin(): string {
    return this._look.skin ?? '';
  }

  set skin(value: string) {
    this._dress({ skin: value });
  }

  set sizeGrid(value: Look['sizeGrid']) {
    this._dress({ sizeGrid: value });
  }

  set stateNum(value: Look['stateNum']) {
    this._dress({ stateNum: value });
  }

  set labelSize(value: Look['labelSize']) {
    this._dress({ labelSize: value });
  }

  set labelFont(value: Look['labelFont']) {
    this._dress({ labelFont: value });
  }

  set labelColors(value: Look['labelColors']) {
    this._dress({ labelColors: value });
  }

  set labelStroke(value: Look['labelStroke']) {
    this._dress({ labelStroke: value });
  }

  set labelStrokeColor(value: Look['labelStrokeColor']) {
    this._dress({ labelStrokeColor: value });
  }

  set labelPadding(value: Look['labelPadding']) {
    this._dress({ labelPadding: value });
  }

  set labelAlign(value: Look['labelAlign']) {
    this._dress({ labelAlign: value });
  }

  set labelSpacing(value: Look['labelSpacing']) {
    this._dress({ labelSpacing: value });
  }

  set labelBold(value: Look['labelBold']) {
    this._dress({ labelBold: value });
  }

  protected override resized() {
    this._place();
  }

  private _dress(look: Look) {
    // Recorded for buttons that are made later, then given to those that exist. Only the changed
    // setting is passed on to these.
    assign(this._look, look);
    for (const item of this._items) assign(item, look);
  }

  private readonly _choose = (index: number) => {
    // Setting the same index again would do nothing, so a repeated tap gets a handler of its own.
    if (index === this._selectedIndex) this._againHandler?.run();
    else this.selectedIndex = index;
  };

  private _place() {
    const vertical = this._direction === 'vertical';
    const { givenWidth: width, givenHeight: height } = this;
    // The gaps come off before the division: a width of 320 with three buttons and a space of 10
    // gives each 100, at 0, 110 and 220. A size that isn't given stays undefined, and the button
    // then keeps its own.
    const share = (size: number | undefined) =>
      size && (size - this._space * (this._items.length - 1)) / this._items.length;
    let at = 0;
    for (const item of this._items) {
      const wide = vertical ? width : share(width);
      const high = vertical ? share(height) : height;
      if (wide) item.width = wide;
      if (high) item.height = high;
      if (vertical) item.pos(0, at);
      else item.pos(at, 0);
      // Reads the button's actual size, so buttons of different widths also stand one space apart.
      at += (vertical ? item.height : item.width) + this._space;
    }
  }
}
