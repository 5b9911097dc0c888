import type { Control } from '../../engine/controls/Control';
import type { Tab } from '../../engine/controls/Tab';
import { Handler } from '../../engine/Handler';
import type { UIBase } from './UIBase';

interface Options<Page> {
  /** The screen opens on the tab on which it was closed, instead of the first. */
  keep?: boolean;
  /** Where the pages lie, when not on the screen's view itself: a `holder` in a pop-up. */
  into?: Control;
  /** Runs after a tab's page was shown: to hand it what it shows. */
  shown?: (page: Page, index: number) => void;
  /** Whether the player may switch to a tab; it shows the reason for a refusal itself. */
  allow?: (index: number) => boolean;
}

/** The pages of a screen's tabs. Each is made when it is first chosen, and shown only while its screen is. */
export class TabPages<Page extends UIBase = UIBase> {
  private readonly _made: Page[] = [];
  private _index = -1;

  constructor(
    private readonly _host: UIBase,
    private readonly _tabs: Tab,
    private readonly _classes: readonly (new (container: Control) => NoInfer<Page>)[],
    private readonly _options: Options<Page> = {},
  ) {
    _tabs.selectHandler = Handler.create(this, this._turn);
    _host.getView().listen('added', this, this._opened).listen('removed', this, this._closed);
  }

  /** The page that is shown. */
  get current(): Page | undefined {
    return this._made[this._index];
  }

  /** Shows the screen on a tab: all that its `jump` has to do. */
  open(index: number) {
    this._tabs.selectedIndex = index;
    this._host.show();
  }

  private _opened() {
    if (this._tabs.selectedIndex < 0) this._tabs.selectedIndex = 0;
    else this._turn(this._tabs.selectedIndex);
  }

  private _closed() {
    this.current?.hide();
    this._index = -1;
    if (!this._options.keep) this._tabs.selectedIndex = -1;
  }

  private _turn(index: number) {
    if (!this._host.isShow || index === this._index) return;
    const PageClass = this._classes[index];
    if (!PageClass || this._options.allow?.(index) === false) {
      // Back to the page that is shown, or to the first when the screen is just opening.
      if (index !== 0 || this._index >= 0) this._tabs.selectedIndex = Math.max(0, this._index);
      return;
    }
    this.current?.hide();
    this._index = index;
    this._made[index] ??= new PageClass(this._options.into ?? this._host.getView());
    this._made[index].show();
    this._options.shown?.(this._made[index], index);
  }
}
