import { Container, type FederatedPointerEvent, type PointData, StencilMask, Texture } from 'pixi.js';
import { clamp } from '../../basics/numbers';
import { Dispatcher } from '../Dispatcher';
import type { AnyMethod, Method } from '../Handler';
import { Drawing } from '../pictures/Drawing';
import { PictureNode } from '../pictures/PictureNode';
import { markCut, markGray } from '../pictures/pictureMarks';
import { stageNode } from '../stageNode';
import { time, timer } from '../time/time';

/** A finger or the mouse on a control; `x` and `y` are in stage pixels. */
export interface Touch {
  /** The innermost control that was hit. */
  readonly target: Control;
  readonly x: number;
  readonly y: number;
  /** Tells the fingers on the stage apart. */
  readonly finger?: number;
  /** Stops bubbling: the controls around this one don't get the event. */
  stop(): void;
}

/** The events of controls, with their arguments. */
export interface Notices {
  tap: [touch: Touch];
  /** A tap that the control or one in it took. Listening for it doesn't make the control take taps. */
  tapWithin: [touch: Touch];
  press: [touch: Touch];
  release: [touch: Touch];
  move: [touch: Touch];
  hover: [touch: Touch];
  leave: [touch: Touch];
  wheel: [delta: number];
  dragstart: [touch: Touch];
  drag: [touch: Touch];
  dragend: [touch: Touch];
  /** The control was put on its container, or taken off it. */
  added: [];
  removed: [];
  /** Its size changed, also because its picture arrived. */
  resize: [];
  /** The player changed a value: text, tick, slider. */
  change: [];
  focus: [];
  blur: [];
  /** Enter in a text field. */
  confirm: [];
  scrollstart: [];
  scroll: [];
  /** A list's cell has come to show another item. */
  renewed: [];
  /** An animation came to the end of a pass. */
  end: [];
  link: [address: string];
}

/** The place where a control takes taps, in its own pixels. Anything that can tell inside from outside. */
export interface HitArea {
  contains(x: number, y: number): boolean;
}

const pointerEvents: Partial<Record<keyof Notices, string>> = {
  tap: 'pointertap',
  tapWithin: 'pointertap',
  press: 'pointerdown',
  release: 'pointerup',
  move: 'pointermove',
  hover: 'pointerover',
  leave: 'pointerout',
};

/** Pointer and wheel events. A control with a listener for one of them takes taps. */
const pointerNotices = new Set<string>([
  ...Object.keys(pointerEvents).filter((type) => type !== 'tapWithin'),
  'wheel',
  'dragstart',
  'drag',
  'dragend',
]);

/** Milliseconds for which a resting control keeps its colour: most answers come sooner. */
const SHORT_REST = 250;

/** Which control a node of the display tree belongs to. */
const owners = new WeakMap<Container, Control>();

const none: Control[] = [];

/** What was hidden for fewer milliseconds than this was never seen to go. */
const BLINK = 50;

/**
 * The base of everything on the display that layouts and screens handle: place and size in design pixels, a name,
 * children, notices, and the states grey and disabled.
 */
export class Control {
  parent: Control | null = null;
  /** Where the control takes taps, instead of its own size and its children's. */
  hitArea: HitArea | null = null;
  /** The least width and height of its tap area, which may reach over its neighbours. */
  minTapSize = 0;
  /** How far its drawing stands in from both sides: what marks its corner keeps to that. */
  inset = 0;
  /** Takes taps only on its visible content, not on its whole rectangle. */
  mouseThrough = false;
  /** Swallows taps on any of its visible content, so that nothing behind it is pressed by mistake. */
  keepsTaps = false;
  /** When it last came into sight, and when a list's cell got another item: see `input/haste.ts`. */
  shownAt = 0;
  changedAt = 0;
  /** For a button that only gives: a hasty finger may go on tapping it while its list moves up. */
  goesOn = false;
  private _hiddenAt = 0;
  private _children = none;
  private _notices: Dispatcher | undefined;
  private _forwarded: Set<string> | undefined;
  /** How many nodes are the control's own picture, beneath its children. */
  private _ownNodes = 0;
  private _drawing: Drawing | undefined;
  private _width: number | undefined;
  private _height: number | undefined;
  private _anchorX: number | undefined;
  private _anchorY: number | undefined;
  private _mouse: boolean | undefined;
  private _listensToTaps = false;
  private _disabled = false;
  private _resting = false;
  private _seenResting = false;
  private _gray = false;
  /** Whether it is drawn grey, by its own `gray` or an ancestor's. */
  private _seenGray = false;
  private _mask: Control | null = null;
  private _maskStencil: StencilMask | undefined;
  private _clipping: PictureNode | undefined;
  private _clipStencil: StencilMask | undefined;
  private _dataSource: unknown;

  /** `node` is the control in the display tree; only the engine touches it. */
  constructor(readonly node = new Container()) {
    owners.set(node, this);
  }

  // ── Place and size

  get x(): number {
    return this.node.x;
  }

  set x(value: number) {
    this.node.x = value;
  }

  get y(): number {
    return this.node.y;
  }

  set y(value: number) {
    this.node.y = value;
  }

  pos(x: number, y: number): this {
    this.node.position.set(x, y);
    return this;
  }

  /** The size given by the layout or by code, else that of the content. */
  get width(): number {
    return this._width ?? this.measure().width;
  }

  set width(value: number) {
    if (this._width === value) return;
    this._width = value;
    this._sizeChanged();
  }

  get height(): number {
    return this._height ?? this.measure().height;
  }

  set height(value: number) {
    if (this._height === value) return;
    this._height = value;
    this._sizeChanged();
  }

  /** Whether the layout or code gave it a width. */
  get hasWidth(): boolean {
    return this._width !== undefined;
  }

  /** Whether the layout or code gave it a width and a height. */
  get isSized(): boolean {
    return this._width !== undefined && this._height !== undefined;
  }

  size(width: number, height: number): this {
    if (this._width === width && this._height === height) return this;
    this._width = width;
    this._height = height;
    this._sizeChanged();
    return this;
  }

  /** A negative scale mirrors. */
  get scaleX(): number {
    return this.node.scale.x;
  }

  set scaleX(value: number) {
    this.node.scale.x = value;
  }

  get scaleY(): number {
    return this.node.scale.y;
  }

  set scaleY(value: number) {
    this.node.scale.y = value;
  }

  scale(x: number, y = x): this {
    this.node.scale.set(x, y);
    return this;
  }

  get pivotX(): number {
    return this.node.pivot.x;
  }

  set pivotX(value: number) {
    this.node.pivot.x = value;
  }

  get pivotY(): number {
    return this.node.pivot.y;
  }

  set pivotY(value: number) {
    this.node.pivot.y = value;
  }

  /** The pivot as a part of the size; it follows the size. */
  get anchorX(): number {
    return this._anchorX ?? 0;
  }

  set anchorX(value: number) {
    this._anchorX = value;
    this._anchor();
  }

  get anchorY(): number {
    return this._anchorY ?? 0;
  }

  set anchorY(value: number) {
    this._anchorY = value;
    this._anchor();
  }

  /** In degrees. */
  get rotation(): number {
    return this.node.angle;
  }

  set rotation(value: number) {
    this.node.angle = value;
  }

  get alpha(): number {
    return this.node.alpha;
  }

  set alpha(value: number) {
    this.node.alpha = value;
  }

  get visible(): boolean {
    return this.node.visible;
  }

  set visible(value: boolean) {
    if (this.node.visible === value) return;
    this.node.visible = value;
    if (!value) this._hiddenAt = time.now();
    else if (time.now() - this._hiddenAt > BLINK) this.shownAt = time.now();
    this.parent?.childShownOrHidden();
  }

  /** Beyond the screen's edges: it isn't drawn and what plays in it rests, but for the game it is still visible. */
  get offScreen(): boolean {
    return this.node.culled;
  }

  set offScreen(value: boolean) {
    this.node.culled = value;
  }

  get name(): string {
    return this.node.label ?? '';
  }

  set name(value: string) {
    this.node.label = value;
  }

  /** In a list's cell: the item that it shows. A cell with behaviour of its own draws itself when this is set. */
  get dataSource(): unknown {
    return this._dataSource;
  }

  set dataSource(value: unknown) {
    this._dataSource = value;
  }

  // ── Children

  get children(): readonly Control[] {
    return this._children;
  }

  get numChildren(): number {
    return this._children.length;
  }

  addChild<T extends Control>(child: T): T {
    return this.addChildAt(child, this._children.length);
  }

  addChildren(...children: Control[]) {
    for (const child of children) this.addChild(child);
  }

  /** Puts a child at a place in the order, also one that is already here. */
  addChildAt<T extends Control>(child: T, index: number): T {
    if (child.parent === this) {
      this.setChildIndex(child, index);
      return child;
    }
    child.removeSelf();
    if (this._children === none) this._children = [];
    const at = clamp(index, 0, this._children.length);
    this._children.splice(at, 0, child);
    child.parent = this;
    this.node.addChildAt(child.node, this._ownNodes + at);
    child._showGray(this._seenGray);
    child.notify('added');
    return child;
  }

  /** Moves a child to another place in the order without taking it off. */
  setChildIndex(child: Control, index: number) {
    const from = this._children.indexOf(child);
    const at = clamp(index, 0, this._children.length - 1);
    if (from < 0 || from === at) return;
    this._children.splice(from, 1);
    this._children.splice(at, 0, child);
    this.node.setChildIndex(child.node, this._ownNodes + at);
  }

  /** Puts all children in order at once, without taking any off: figures by how near they stand. */
  sortChildren(compare: (a: Control, b: Control) => number) {
    const sorted = [...this._children].sort(compare);
    sorted.forEach((child, index) => {
      if (this._children[index] !== child) this.setChildIndex(child, index);
    });
  }

  getChildIndex(child: Control): number {
    return this._children.indexOf(child);
  }

  getChildAt<T extends Control = Control>(index: number): T {
    return this._children[index] as T;
  }

  /** A child by its layout name. The caller knows its kind. */
  getChildByName<T extends Control = Control>(name: string): T | undefined {
    return this._children.find((child) => child.name === name) as T;
  }

  /** Whether it lies on the stage, however deep, seen or not. */
  get onStage(): boolean {
    return this.node === stageNode || (this.parent?.onStage ?? false);
  }

  contains(other: Control | null): boolean {
    for (let one = other; one; one = one.parent) if (one === this) return true;
    return false;
  }

  removeChild(child: Control) {
    const at = this._children.indexOf(child);
    if (at < 0) return;
    this._children.splice(at, 1);
    this.node.removeChild(child.node);
    child.parent = null;
    child._showGray(false);
    child.notify('removed');
  }

  removeChildren() {
    for (const child of [...this._children]) this.removeChild(child);
  }

  removeSelf(): this {
    this.parent?.removeChild(this);
    return this;
  }

  /** Frees the control with all its children; it can't be shown again. */
  destroy() {
    if (this.destroyed) return;
    this.removeSelf();
    for (const child of [...this._children]) child.destroy();
    this.mask = null;
    this._notices?.offAll();
    this.node.destroy({ children: true });
  }

  get destroyed(): boolean {
    return this.node.destroyed;
  }

  // ── Notices and taps

  /** Calls a method at every notice of the kind: bound arguments first, then what the notice brings. */
  listen<K extends keyof Notices, C, B extends unknown[] = []>(
    type: K,
    caller: C,
    method: Method<C, B, Notices[K]>,
    args?: [...B],
  ): this {
    this._notices ??= new Dispatcher();
    const own = pointerEvents[type];
    if (own && !this._forwarded?.has(type)) {
      this._forwarded ??= new Set();
      this._forwarded.add(type);
      if (this.node.eventMode !== 'none') this.node.eventMode = 'static';
      this.node.on(own, (event: FederatedPointerEvent) => {
        // An event that was stopped in the capture phase doesn't reach the stage's own listeners either.
        if (!event.propagationImmediatelyStopped) this._notices?.event(type, [touchOf(this, event)]);
      });
    }
    this._notices.on(type, caller, method, args);
    this._listensToTaps ||= pointerNotices.has(type);
    return this;
  }

  unlisten<C>(type: keyof Notices, caller: C, method: AnyMethod<C>) {
    this._notices?.off(type, caller, method);
    this._hearTaps();
  }

  /** Removes a caller's listeners, or everybody's. The control's own behaviour stays: buttons still react. */
  unlistenAll(caller?: unknown) {
    if (caller === undefined) this._notices?.offOthers(this.node);
    else this._notices?.offAll(caller);
    this._hearTaps();
  }

  notify<K extends keyof Notices>(type: K, ...values: Notices[K]) {
    this._notices?.event(type, values);
  }

  /** Whether the event has a listener. */
  listens(type: keyof Notices): boolean {
    return this._notices?.has(type) ?? false;
  }

  /**
   * False lets taps through to what lies below, for all children too. True stops them even without a listener. By
   * default a control takes taps when it has a listener for them.
   */
  get mouseEnabled(): boolean {
    return this._mouse !== false && !this.isDeaf;
  }

  set mouseEnabled(value: boolean | undefined) {
    this._mouse = value;
    this.node.eventMode = value === false ? 'none' : 'static';
  }

  /** Whether a tap on it ends here, unless a child takes it first. */
  get takesTaps(): boolean {
    return this.mouseEnabled && (this._mouse === true || this._listensToTaps);
  }

  /** True for the root of a screen: a tap on any of its controls doesn't reach the screens below. */
  get isView(): boolean {
    return false;
  }

  /** Whether something of the control itself is seen at a place, in its own pixels. */
  covers(x: number, y: number): boolean {
    return this._ownNodes > 0 && this.spans(x, y);
  }

  /** Whether a place lies within its size, or within `minTapSize` where that is more. */
  spans(x: number, y: number): boolean {
    const { width, height } = this;
    const aside = Math.max(0, this.minTapSize - width) / 2;
    const above = Math.max(0, this.minTapSize - height) / 2;
    return x >= -aside && y >= -above && x < width + aside && y < height + above;
  }

  // ── How it is drawn

  /** Without colour, with all that lies in it, but still taking taps. */
  get gray(): boolean {
    return this._gray;
  }

  set gray(value: boolean) {
    this._gray = value;
    this._showGray(this.parent?._seenGray ?? false);
  }

  /** Grey and ignoring input, with all children. */
  get disabled(): boolean {
    return this._disabled;
  }

  set disabled(value: boolean) {
    if (this._disabled === value) return;
    this._disabled = value;
    this._showGray(this.parent?._seenGray ?? false);
  }

  /** Ignoring input for a moment, besides what `disabled` says. It turns grey only when the moment grows long. */
  get resting(): boolean {
    return this._resting;
  }

  set resting(value: boolean) {
    if (this._resting === value) return;
    this._resting = value;
    this.node.cursor = value ? 'wait' : undefined;
    timer.clear(this, this._showRest);
    if (value) timer.once(SHORT_REST, this, this._showRest);
    else this._showRest();
  }

  /** Whether it ignores input, with all children. */
  get isDeaf(): boolean {
    return this._disabled || this._resting;
  }

  /**
   * Only what lies where the mask has colour is seen. The mask belongs to this control and moves with it. Any control
   * can serve: a `Rect`, a picture, a `Sprite` with a circle or a pie sector drawn on it.
   */
  get mask(): Control | null {
    return this._mask;
  }

  set mask(value: Control | null) {
    if (this._mask === value) return;
    if (this._mask) {
      markCut(this._mask.node, false);
      this.node.removeChild(this._mask.node);
    }
    this._mask = value;
    if (value) {
      value.removeSelf();
      // A mask is never drawn itself, so a hidden control can serve as one.
      value.visible = true;
      this.node.addChild(value.node);
      markCut(value.node, true);
    }
    this._maskStencil = this._cutOut(this._maskStencil, value?.node);
  }

  /** Whether what lies beyond its size is cut off. */
  get clip(): boolean {
    return this._clipping !== undefined;
  }

  set clip(value: boolean) {
    if (value === this.clip) return;
    if (value) {
      this._clipping = this.node.addChild(new PictureNode(Texture.WHITE));
      this._clipping.stretch(this.width, this.height);
    } else {
      this._clipping?.destroy();
      this._clipping = undefined;
    }
    this._clipStencil = this._cutOut(this._clipStencil, this._clipping);
  }

  /**
   * Makes the control a render group: changes in it don't rebuild the rest of the page's draw list, and moving it
   * costs nothing. For a few large parts, not for rows.
   */
  get layer(): boolean {
    return this.node.isRenderGroup;
  }

  set layer(value: boolean) {
    if (value) this.node.enableRenderGroup();
    else this.node.disableRenderGroup();
  }

  /** Pictures and shapes drawn into the control, beneath its children. */
  get drawing(): Drawing {
    this._drawing ??= new Drawing((node, instead) => {
      if (!instead) this.addOwnNode(node);
      else {
        this.node.addChildAt(node, this.node.getChildIndex(instead));
        this.updateGray();
      }
    });
    return this._drawing;
  }

  /** A place on this control in stage pixels, and back. */
  toStage(x: number, y: number): PointData {
    return stageNode.toLocal({ x, y }, this.node);
  }

  fromStage(x: number, y: number): PointData {
    return this.node.toLocal({ x, y }, stageNode);
  }

  // ── For subclasses

  /** Registers the subclass's own reaction to an event, which `unlistenAll` leaves in place. */
  protected handle<K extends keyof Notices>(type: K, method: Method<this, [], Notices[K]>) {
    this.listen(type, this.node, (method as AnyMethod).bind(this));
  }

  /** Adds a node to the control's own picture, beneath its children. */
  protected addOwnNode<T extends Container>(node: T): T {
    this.node.addChildAt(node, this._ownNodes++);
    if (this._seenGray) markGray(node, true);
    return node;
  }

  /** Call it after adding nodes to the control's own picture other than by `addOwnNode`. */
  protected updateGray() {
    markGray(this.node, this._seenGray, this._ownNodes);
  }

  /** The size of the content, for a control without a size of its own. */
  protected measure(): { width: number; height: number } {
    let width = 0;
    let height = 0;
    for (const child of this._children) {
      if (!child.visible) continue;
      const { node } = child;
      width = Math.max(width, node.x + extent(child.width, node.pivot.x, node.scale.x));
      height = Math.max(height, node.y + extent(child.height, node.pivot.y, node.scale.y));
    }
    return { width, height };
  }

  protected childShownOrHidden() {}

  /** Redraws what depends on the size. */
  protected resized() {}

  /** After a change of the content: the size may follow it. */
  protected contentChanged() {
    this._anchor();
    if (this._width === undefined || this._height === undefined) this.notify('resize');
  }

  /** The size that the layout or code gave, where it gave one. */
  protected get givenWidth(): number | undefined {
    return this._width;
  }

  protected get givenHeight(): number | undefined {
    return this._height;
  }

  private _sizeChanged() {
    this._anchor();
    this.resized();
    this._clipping?.stretch(this.width, this.height);
    this.notify('resize');
  }

  private _anchor() {
    if (this._anchorX !== undefined) this.node.pivot.x = this._anchorX * this.width;
    if (this._anchorY !== undefined) this.node.pivot.y = this._anchorY * this.height;
  }

  private _hearTaps() {
    this._listensToTaps = false;
    for (const type of pointerNotices) this._listensToTaps ||= this.listens(type as keyof Notices);
  }

  private _cutOut(old: StencilMask | undefined, shape: Container | undefined): StencilMask | undefined {
    if (old) {
      this.node.removeEffect(old);
      old.destroy();
    }
    if (!shape) return undefined;
    const stencil = new StencilMask({ mask: shape });
    this.node.addEffect(stencil);
    return stencil;
  }

  private _showRest() {
    this._seenResting = this._resting;
    this._showGray(this.parent?._seenGray ?? false);
  }

  private _showGray(around: boolean) {
    const gray = around || this._gray || this._disabled || this._seenResting;
    if (gray === this._seenGray) return;
    this._seenGray = gray;
    markGray(this.node, gray, this._ownNodes);
    for (const child of this._children) child._showGray(gray);
  }
}

/** How far something reaches to the right of (or below) the place where it stands. */
function extent(size: number, pivot: number, scale: number): number {
  return scale < 0 ? pivot * -scale : (size - pivot) * scale;
}

/** The control that a node of the display tree belongs to. */
export function controlOf(node: Container | null): Control | undefined {
  let one = node;
  while (one && !owners.has(one)) one = one.parent;
  return one ? owners.get(one) : undefined;
}

function touchOf(own: Control, event: FederatedPointerEvent): Touch {
  const { x, y } = stageNode.toLocal(event.global);
  const target = controlOf(event.target as Container) ?? own;
  return { target, x, y, finger: event.pointerId, stop: () => event.stopPropagation() };
}
