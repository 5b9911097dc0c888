import { worldIsCovered } from '../../account/player/worldIsCovered';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Layers } from '../../core/screens/Layers';
import type { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TraceUtils } from '../../core/TraceUtils';
import { Assist } from '../../world/Assist';
import { SceneModel } from '../../world/SceneModel';
import type { BottomView } from '../bottom/BottomView';
import { Backdrop } from './Backdrop';
import { ScreenSlots } from './ScreenSlots';
import { Surround } from './Surround';

/** These leave the broadcast line in sight. */
const UNCOUNTED: readonly string[] = ['', UIEnum.CITY, UIEnum.RADIO, UIEnum.KF_CRAZY_FIGHT, UIEnum.FPS];

/** Keeps the main screen in step with every screen that shows or hides: the count, the slots, the backdrop, the bar. */
export class ScreenFrame {
  readonly backdrop = new Backdrop();
  readonly slots = new ScreenSlots();
  private readonly _surround = Layers.popContainer.addChildAt(new Surround(), 0);
  /** A set, since the login's screens close without having been counted. */
  private readonly _panels = new Set<UIBase>();

  constructor(private readonly _view: BottomView) {
    MessageManager.on(EventEnum.SHOW, this, this.uiShowHandler);
    MessageManager.on(EventEnum.HIDE, this, this.uiHideHandler);
    MessageManager.on(EventEnum.MAP_CHANGE, this, this._settleSurround);
  }

  /** Follows the stage's size and the bar's place on it. */
  fit() {
    this.backdrop.fit();
    this._surround.fit(this._view);
  }

  private uiShowHandler(screen: UIBase) {
    if (!UNCOUNTED.includes(screen.name)) this._count('Show', this._panels.add(screen));
    this.slots.take(screen);
    if (screen.isFullScreen) {
      if (!this.backdrop.stands) this.backdrop.lay(Layers.uiContainer);
      this._showBar(false, screen.name === UIEnum.CITY);
      if (SceneModel.install.onIdleMap) Assist.stop();
    }
    this._settleBackdrop();
  }

  private uiHideHandler(screen: UIBase) {
    if (this._panels.delete(screen)) this._count('Hide', this._panels);
    this.slots.free(screen);
    if (!screen.isFullScreen) return;
    if (worldIsCovered()) {
      this._settleBackdrop();
      this._showBar(false, !worldIsCovered(UIEnum.CITY));
      return;
    }
    this.backdrop.remove();
    this._drawCityTab();
    this._settleSurround();
    this._showBar(true, true);
    if (SceneModel.install.onIdleMap) Assist.start();
  }

  private _count(change: string, { size }: ReadonlySet<UIBase>) {
    SceneModel.install.panelCount = size;
    TraceUtils.log(`${change}-panelCount:${size}`);
  }

  private _showBar(state: boolean, toggle: boolean) {
    this._view.box_state.visible = state;
    this._view.btn_zh.visible = toggle;
  }

  /** During a battle the backdrop also covers the open screens and the bars. */
  private _settleBackdrop() {
    if (UIManager.isShow(UIEnum.BATTLE)) this.backdrop.lay(Layers.topContainer);
    else if (this.backdrop.stands) this.backdrop.lay(Layers.uiContainer);
    this._drawCityTab();
    this._settleSurround();
  }

  /** It lies above the pages and beneath the bars, or right behind a battle. Only a map to walk on needs no wings. */
  private _settleSurround() {
    const inBattle = UIManager.isShow(UIEnum.BATTLE);
    const layer = inBattle ? Layers.topContainer : Layers.popContainer;
    if (this._surround.parent !== layer) layer.addChildAt(this._surround, inBattle ? 1 : 0);
    const { wings } = this._surround;
    wings.visible = this.backdrop.stands || SceneModel.install.onIdleMap;
    this._view.img_shelf.visible = !wings.visible;
  }

  /** While the backdrop stands, the first tab leads back. */
  private _drawCityTab() {
    const look = this.backdrop.stands ? 'zc2' : 'zc';
    this._view.btn_zc.skin = `bottomUI/btn_${look}.png`;
    this._view.img_zc.skin = `bottomUI/${look}.png`;
  }
}
