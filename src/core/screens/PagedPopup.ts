import type { Control } from '../../engine/controls/Control';
import { View } from '../../engine/controls/View';
import { SCREEN } from '../../layouts/kit/look';
import { Layers } from './Layers';
import { UIBase } from './UIBase';

export type PageClass = new (container: Control) => UIBase;

/**
 * A screen without a layout of its own that shows one of several whole pop-ups. Each is made when it is first needed,
 * and closing it closes the screen.
 */
export abstract class PagedPopup extends UIBase {
  /** Its pop-up fades on it, in its place and size. */
  protected override motion = 'scene' as const;
  protected current: UIBase | undefined;
  private readonly _view = new View().size(SCREEN.width, SCREEN.height);
  private readonly _made = new Map<PageClass, UIBase>();

  constructor() {
    super(Layers.popContainer);
  }

  /** The pop-up of a page, counted from 0. */
  protected abstract classOf(page: number): PageClass;

  override getView() {
    return this._view;
  }

  override show() {
    this.jump(0);
  }

  override jump(page: number) {
    super.show();
    this._closePage();
    const Page = this.classOf(page);
    this.current = this._made.get(Page) ?? new Page(this._view);
    this._made.set(Page, this.current);
    this.current.getView().listen('removed', this, this.hide);
    this.current.show();
  }

  override hide() {
    this._closePage();
    super.hide();
  }

  private _closePage() {
    const { current } = this;
    this.current = undefined;
    current?.getView().unlisten('removed', this, this.hide);
    current?.hide();
  }
}
