import type { Handler } from '../Handler';
import { Button } from './Button';
import { Control } from './Control';

/** Buttons of which one is chosen. Choosing another, by tap or in code, runs the handler with its index. */
export class Tab extends Control {
  selectHandler?: Handler<[index: number]>;
  skin = '';
  space = 0;
  direction: 'horizontal' | 'vertical' = 'horizontal';
  private _items: Button[] = [];
  private _selectedIndex = -1;

  get items(): readonly Button[] {
    return this._items;
  }

  get labels(): string {
    return this._items.map((item) => item.label).join(',');
  }

  set labels(value: string) {
    this.removeChildren();
    this._items = value.split(',').map((label, index) => {
      const item = this.addChild(new Button());
      item.label = label;
      item.listen('tap', this, this._choose, [index]);
      return item;
    });
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }

  set selectedIndex(value: number) {
    if (this._selectedIndex === value) return;
    this._selectedIndex = value;
    this._items.forEach((item, index) => {
      item.selected = index === value;
    });
    this.selectHandler?.run(value);
  }

  private _choose(index: number) {
    this.selectedIndex = index;
  }
}
