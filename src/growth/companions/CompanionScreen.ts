import { UserModel } from '../../account/player/UserModel';
import type { LevelRecord } from '../../config/ladder';
import { EventEnum } from '../../core/EventEnum';
import { PartBase } from '../../core/effects/PartBase';
import { Layers } from '../../core/screens/Layers';
import { Screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { TabPages } from '../../core/screens/TabPages';
import { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { LayoutOf } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import type { companionScreen } from '../../layouts/modules/companions';
import { LevelPage } from './LevelPage';

type View = LayoutOf<ReturnType<typeof companionScreen<''>>> & Control;

export interface CompanionPage extends UIBase {
  /** Those that raise what it shows. */
  buttons: readonly Control[];
  /** Greys them while they raise nothing of it. A tap then says why, or leads to what they raise. */
  drawButtons(): void;
}

export interface CompanionTab {
  /** Its `flushData` takes the screen's buttons: 0 for one step, 1 for all at once. */
  Page: new (
    container: Control,
  ) => CompanionPage;
  /** Its tab in the role's word of red dots. */
  dot: number;
  help: string;
  hasOwnButton?: boolean;
}

/** The frame of the mount's and the wing's screen: the figure, the tabs with their dots, help and the two buttons. */
export abstract class CompanionScreen<V extends View, R extends LevelRecord> extends Screen<V> {
  private readonly _pages: TabPages<CompanionPage>;
  private _figure: PartBase | undefined;
  private _atlas = '';

  constructor(
    view: V,
    private readonly _stand: Control,
    private readonly _tabs: readonly CompanionTab[],
  ) {
    super(view, Layers.uiContainer);
    this.showBg = true;
    const classes = _tabs.map(({ Page }) => Page);
    this._pages = new TabPages(this, view.tab_btn, classes, {
      shown: (page, index) => this._turned(page, index),
    });
    this.onTap(view.btn_sj1, this.UpGradeHandler, 0);
    this.onTap(view.btn_sj2, this.UpGradeHandler, 1);
    this.onTap(view.btn_tips, this._help);
  }

  /** Only the first tab puts a look on the stage by itself. */
  override jump(tab: number) {
    this._pages.open(tab);
    if (tab) this.onUpgrade();
  }

  /** Shows the mount or the wing as it is now, or the look that the player browses. */
  protected abstract onUpgrade(): void;

  protected override subscribe() {
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    this.updateRedDot(this.name);
  }

  protected override unSubscribe() {
    this._figure?.recovery();
    this._figure = undefined;
    this._atlas = '';
  }

  protected get browsed(): R | undefined {
    const page = this._pages.current;
    return page instanceof LevelPage ? page.browsed : undefined;
  }

  protected showFigure(atlas: string) {
    if (atlas === this._atlas) return;
    this._atlas = atlas;
    this._figure ??= this._stand.addChildAt(PartBase.create(), 0);
    this._figure.loadAction(atlas);
  }

  private _turned(page: CompanionPage, index: number) {
    const buttons = [this.view.btn_sj1, this.view.btn_sj2];
    const { hasOwnButton } = this._tabs[index];
    for (const button of buttons) button.visible = !hasOwnButton;
    if (!hasOwnButton) page.buttons = buttons;
    page.drawButtons();
  }

  /** The guide points at the second button, and is content with either. */
  private UpGradeHandler(kind: number) {
    this._pages.current?.flushData(kind);
    if (!kind) UIBase.guide?.tapped(this.name, [this.view.btn_sj2.name]);
  }

  private _help() {
    UIManager.flushdata(UIEnum.PANEL_TIP, this._tabs[this.view.tab_btn.selectedIndex].help);
  }

  private updateRedDot(name: string) {
    if (name !== this.name && name !== UIEnum.ROLE) return;
    for (const [index, { dot }] of this._tabs.entries())
      showDot(this.view.tab_btn.items[index], UserModel.instance.getReddotStatusBySub(this.name, dot));
  }
}
