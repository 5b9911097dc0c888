import { clamp } from '../../basics/numbers';
import type { Control } from '../../engine/controls/Control';
import type { Label } from '../../engine/controls/Label';
import type { List } from '../../engine/controls/List';

/** Runs a `pager`: hands a list its items, so many at a time. A button that can't turn the page is grey. */
export class Pager<Item> {
  private _items: readonly Item[] = [];
  private _page = 0;

  constructor(
    private readonly _view: { btn_syy: Control; btn_xyy: Control; lb_yq: Label },
    private readonly _list: List<Item>,
    private readonly _size: number,
  ) {
    _view.btn_syy.listen('tap', this, this._turn, [-1]);
    _view.btn_xyy.listen('tap', this, this._turn, [1]);
  }

  show(items: readonly Item[], { keepPage = false } = {}) {
    this._items = items;
    if (!keepPage) this._page = 0;
    this._turn(0);
  }

  /** Opens at the first page. The last visit's items can be turned at once, and new ones come to the page that is read. */
  restart() {
    if (this._items.length) this.show(this._items);
  }

  private _turn(step: number) {
    const pages = Math.ceil(this._items.length / this._size);
    const page = clamp(this._page + step, 0, pages - 1);
    this._page = page;
    this._list.array = this._items.slice(page * this._size, (page + 1) * this._size);
    this._view.lb_yq.text = `${Math.min(page + 1, pages)}/${pages}`;
    this._view.btn_syy.gray = page === 0;
    this._view.btn_xyy.gray = page + 1 >= pages;
  }
}
