import type { ScreenName } from '../../config/screens';
import { waitSign } from '../../engine/browser/waitSign';
import type { Control, Touch } from '../../engine/controls/Control';
import { Dialog } from '../../engine/controls/Dialog';
import type { Image } from '../../engine/controls/Image';
import { FadeOut } from '../../engine/FadeOut';
import type { AnyMethod } from '../../engine/Handler';
import { Stage } from '../../engine/Stage';
import { time } from '../../engine/time/time';
import { EventEnum } from '../EventEnum';
import { GameConfig } from '../GameConfig';
import { MessageManager, type ScreenRequest } from '../MessageManager';
import { firstAnswers } from '../net/firstAnswers';
import { mustBeFilled } from '../places';
import { TraceUtils } from '../TraceUtils';
import { Entrance, PAGE } from './Entrance';
import { Layers } from './Layers';
import { LayoutManager } from './LayoutManager';
import { UIEnum } from './UIEnum';
import { whereabouts } from './whereabouts';

declare module '../EventEnum' {
  interface EventArgs {
    /** A screen was put on its container, or taken off it. */
    SHOW: [screen: UIBase];
    HIDE: [screen: UIBase];
    /** The stage has a new size and the screens their new scale. */
    STAGE_RESIZE: [];
  }
}

/** Milliseconds in which a closed screen fades away. */
const PANEL_LEAVES = 140;
const SCENE_LEAVES = 180;

/** Whether a view is a page with its ground, which hides what lies beneath. */
export const hasGround = (view: Control) => !!view.getChildByName('img_ground');

/** What the guide is told: every screen that opens and every control that is tapped. */
export interface GuideNotices {
  opened(screen: string): void;
  /** The names of the screen, of the tapped control and of those around it, from the innermost on. */
  tapped(screen: string, controls: readonly string[]): void;
  /** Keeps the hand away while something plays that is worth watching. */
  waitWhile(isPlaying: () => boolean): void;
}

/**
 * The base of every screen: a view that is put on its container and taken off it, and that listens to the game only
 * meanwhile. On the stage or one of its layers it is scaled. A screen with a name is centred and answers the screen
 * manager's requests; one without stays where it was put, unless it is a pop-up on a layer.
 */
export abstract class UIBase {
  static guide: GuideNotices | undefined;
  static {
    mustBeFilled({ UIBase }, 'guide');
  }

  /** The open pop-ups on the layers. Those without a name are unknown to the screen manager. */
  static readonly popups = new Set<UIBase>();

  /** A full page, which hides the world: the bars make room for it. */
  showBg = false;
  /** The pages that stay open beneath it, though they have the same place among the screens: they lead here and back. */
  readonly returnsTo: readonly ScreenName[] = [];
  /** The screen waits for its pictures however slow the connection is. */
  needsPictures = false;
  /** It fills the middle of the stage with something to enjoy: toasts make room for it, and idle income keeps quiet. */
  celebrates = false;
  /** An operator's tool, which stays when the way leads to another screen. */
  readonly isTool: boolean = false;
  /** Scales the view with the stage wherever it lies. */
  protected _enableUI = false;
  /**
   * The opening and closing animation: a `panel` springs up and fades out, a `page` fades in, a `scene` appears at once
   * and fades out over the next one. By default pop-ups are panels and full pages are pages.
   */
  protected motion: 'panel' | 'page' | 'scene' | 'none' | undefined;
  private _name = '';
  private readonly _children = new Map<unknown, UIBase>();

  constructor(protected readonly container: Control) {}

  abstract getView(): Control;

  get name(): string {
    return this._name;
  }

  set name(value: string) {
    this._name = value;
    this.getView().name = value;
    this.init();
  }

  get isShow(): boolean {
    return !!this.getView().parent;
  }

  /** Whether it hides the world: the city, a battle, a page with its ground, or one that says so by `showBg`. */
  get isFullScreen(): boolean {
    const { showBg, name } = this;
    return showBg || name === UIEnum.CITY || name === UIEnum.BATTLE || hasGround(this.getView());
  }

  /** Lies among the pages, and none lies over it. */
  get isTopPage(): boolean {
    const pages = Layers.uiContainer.children;
    const own = pages.findIndex((page) => page.contains(this.getView()));
    return own >= 0 && !pages.slice(own + 1).some(hasGround);
  }

  /** Starts to listen to what the screen shows; its `unSubscribe` ends the same. */
  protected subscribe() {}

  protected unSubscribe() {}

  show() {
    if (this.isShow) return;
    const view = this.getView();
    TraceUtils.log(`show:${this._name}`);
    view.listen('added', this, this._added).listen('removed', this, this._removed);
    MessageManager.on(EventEnum.STAGE_RESIZE, this, this.layout);
    FadeOut.end(view);
    FadeOut.endWithin(view);
    view.keepsTaps = true;
    view.shownAt = time.now();
    this.layout();
    if (this._isPopup) UIBase.popups.add(this);
    if (this.isFullScreen) whereabouts.page++;
    this.container.addChild(view);
    this._enter();
    MessageManager.event(EventEnum.SHOW, this);
    if (!this._name) return;
    this.reportTaps();
    UIBase.guide?.opened(this._name);
  }

  hide() {
    if (!this.isShow) return;
    const view = this.getView();
    Entrance.end(view);
    if (this.isFullScreen) whereabouts.page++;
    const place = { parent: this.container, index: this.container.getChildIndex(view) };
    view.removeSelf();
    if (this._motion === 'panel') FadeOut.start(view, PANEL_LEAVES, this._isOnStage ? undefined : place);
    if (this._motion === 'scene') FadeOut.start(view, SCENE_LEAVES);
    if (this._motion === 'page') {
      if (this._isFollowed) FadeOut.start(view, PAGE, place);
      else FadeOut.endWithin(this.container);
    }
    // The parts of a screen that closes stay on it while it fades: without them it would be an empty frame.
    if (this._motion === 'none' && !this.container.onStage) FadeOut.start(view, PAGE, place);
    MessageManager.event(EventEnum.HIDE, this);
  }

  swap() {
    if (this.isShow) this.hide();
    else this.show();
  }

  /** Opens the screen at one of its pages; what the number means is the screen's own. */
  jump(_page: number) {
    this.show();
  }

  /** Takes what the caller of `UIManager.flushdata` hands over. */
  flushData(..._data: unknown[]) {}

  /** Scales the view, and centres it when the screen has a name, is a pop-up on a layer, or is forced. */
  layout(force = false) {
    const view = this.getView();
    Entrance.end(view);
    this.exeScale();
    if (this._name || force || this._isPopup) LayoutManager.pop(view);
    const backdrop = view.getChildByName('img_black') as Image | undefined;
    if (backdrop) this._cover(backdrop);
  }

  /** A pop-up or part of this screen: made when it is first needed, then kept, and closed with the screen. */
  protected child<One extends UIBase, Place extends unknown[]>(
    Class: new (...place: Place) => One,
    ...place: Place
  ): One {
    const one = (this._children.get(Class) as One | undefined) ?? new Class(...place);
    this._children.set(Class, one);
    return one;
  }

  /** Tells the guide of every tap in the view. A screen with a name does so by itself. */
  protected reportTaps() {
    this.getView().listen('tapWithin', this, this._tapped);
  }

  protected exeScale() {
    if (this._enableUI || (GameConfig.canUIScale && this._isOnStage)) this.getView().scale(GameConfig.xScale);
  }

  /** Disposes of the screen and removes its listeners. */
  destory() {
    for (const [type, method] of this._requests()) MessageManager.off(type, this, method);
    if (this.isShow) this.hide();
    else this.unSubscribe();
  }

  /** Listens to the screen manager's requests. */
  protected init() {
    for (const [type, method] of this._requests()) MessageManager.on(type, this, method);
  }

  /** Whether the view lies on the stage itself or on one of its layers. */
  private get _isOnStage(): boolean {
    return this.container === Stage.root || this.container.parent === Stage.root;
  }

  private get _isPopup(): boolean {
    return this._isOnStage && this.getView() instanceof Dialog;
  }

  private get _motion() {
    if (this.motion) return this.motion;
    if (!this._isOnStage) return 'none';
    if (this._isPopup) return 'panel';
    return this.container === Layers.uiContainer ? 'page' : 'none';
  }

  /** Whether another page is fading in, through which the dark backdrop would flash if this one went at once. */
  private get _isFollowed(): boolean {
    return this.container.children.some((page) => hasGround(page) && Entrance.isRunning(page));
  }

  private _enter() {
    const motion = this._motion;
    if (motion !== 'panel' && motion !== 'page') return;
    const view = this.getView();
    Entrance.start(view, motion === 'panel', view.getChildByName('img_black'));
  }

  private _requests(): [type: ScreenRequest, method: AnyMethod][] {
    // A page with a name of its own subscribes too, though nobody can ask for it.
    const name = this._name as ScreenName;
    return [
      [`${name}${EventEnum.SHOW}`, this.show],
      [`${name}${EventEnum.HIDE}`, this.hide],
      [`${name}${EventEnum.SWAP}`, this.swap],
      [`${name}${EventEnum.JUMP}`, this.jump],
      [`${name}${EventEnum.FLUSH_DATA}`, this.flushData],
    ];
  }

  private _added() {
    firstAnswers.during(this, () => this.subscribe());
  }

  private _removed() {
    UIBase.popups.delete(this);
    firstAnswers.end(this);
    // It may have opened without some of its pictures.
    waitSign.end(this._name);
    for (const child of this._children.values()) if (child.isShow) child.hide();
    this.unSubscribe();
    const view = this.getView();
    view.unlisten('added', this, this._added);
    view.unlisten('removed', this, this._removed);
    MessageManager.off(EventEnum.STAGE_RESIZE, this, this.layout);
  }

  /** Stretches the dimming backdrop over the whole stage, wherever the view lies and however it is scaled. */
  private _cover(backdrop: Image) {
    const { x, y, scaleX, scaleY } = this.getView();
    const from = this.container.fromStage(0, 0);
    const to = this.container.fromStage(Stage.width, Stage.height);
    backdrop.pos((from.x - x) / scaleX, (from.y - y) / scaleY);
    backdrop.size((to.x - from.x) / scaleX, (to.y - from.y) / scaleY);
    backdrop.sizeGrid ||= '1,1,1,1';
  }

  private _tapped({ target }: Touch) {
    if (!UIBase.guide) return;
    const names: string[] = [];
    for (let one: Control | null = target; one && one !== this.getView(); one = one.parent)
      if (one.name) names.push(one.name);
    UIBase.guide.tapped(this.getView().name, names);
  }
}
