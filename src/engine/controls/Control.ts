import { Container, type FederatedPointerEvent, type PointData } from 'pixi.js';
import { Dispatcher } from '../Dispatcher';
import type { AnyMethod, Method } from '../Handler';
import { stageNode } from '../stageNode';

/** A finger or the mouse on a control; `x` and `y` are in stage pixels. */
export interface Touch {
  /** Tells several fingers apart. */
  readonly id: number;
  /** The innermost control that was hit. */
  readonly target: Control;
  readonly x: number;
  readonly y: number;
  /** Ends the way up: the controls around this one don't hear of it. */
  stop(): void;
}

/** What controls report, with what each notice brings. */
export interface Notices {
  tap: [touch: Touch];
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
  resize: [];
  /** The player changed a value: text, tick, slider. */
  change: [];
  focus: [];
  blur: [];
  /** Enter in a text field. */
  confirm: [];
  scrollstart: [];
  scroll: [];
  /** An animation came to the end of a pass. */
  end: [];
  link: [address: string];
}

const pointerEvents: Partial<Record<keyof Notices, string>> = {
  tap: 'pointertap',
  press: 'pointerdown',
  release: 'pointerup',
  move: 'globalpointermove',
  hover: 'pointerover',
  leave: 'pointerout',
};

/** Which control a node of the display tree belongs to. */
const owners = new WeakMap<Container, Control>();

/**
 * The base of everything on the display that layouts and screens handle: place and size in design pixels, a name,
 * children, notices, and the states grey and disabled.
 */
export class Control {
  parent: Control | null = null;
  private readonly _children: Control[] = [];
  private readonly _notices = new Dispatcher();
  private readonly _forwarded = new Set<string>();
  /** Where the children's nodes lie: in the control's own one, or in one that scrolls. */
  protected inside: Container;
  /** Nodes of the control's own picture, which lie beneath its children. */
  private _drawn = 0;
  private _width: number | undefined;
  private _height: number | undefined;
  private _anchorX: number | undefined;
  private _anchorY: number | undefined;
  private _disabled = false;
  private _gray = false;
  private _mask: Control | null = null;
  private _dataSource: unknown;

  /** `node` is the control in the display tree; only the engine touches it. */
  constructor(readonly node = new Container()) {
    this.inside = node;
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

  size(width: number, height: number): this {
    this.width = width;
    this.height = height;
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
    this.node.visible = value;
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
    const at = Math.max(0, Math.min(index, this._children.length));
    this._children.splice(at, 0, child);
    child.parent = this;
    this.inside.addChildAt(child.node, this._beneath + at);
    child.notify('added');
    return child;
  }

  /** Moves a child to another place in the order without taking it off. */
  setChildIndex(child: Control, index: number) {
    const from = this._children.indexOf(child);
    const at = Math.max(0, Math.min(index, this._children.length - 1));
    if (from < 0 || from === at) return;
    this._children.splice(from, 1);
    this._children.splice(at, 0, child);
    this.inside.setChildIndex(child.node, this._beneath + at);
  }

  getChildIndex(child: Control): number {
    return this._children.indexOf(child);
  }

  getChildAt<T extends Control = Control>(index: number): T {
    return this._children[index] as T;
  }

  /** A child by its layout name. The caller knows its kind. */
  getChildByName<T extends Control = Control>(name: string): T {
    return this._children.find((child) => child.name === name) as T;
  }

  contains(other: Control | null): boolean {
    for (let one = other; one; one = one.parent) if (one === this) return true;
    return false;
  }

  removeChild(child: Control) {
    const at = this._children.indexOf(child);
    if (at < 0) return;
    this._children.splice(at, 1);
    this.inside.removeChild(child.node);
    child.parent = null;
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
    this.removeSelf();
    for (const child of [...this._children]) child.destroy();
    this._notices.offAll();
    this.node.destroy();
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
    this._notices.on(type, caller, method, args);
    const own = pointerEvents[type];
    if (own && !this._forwarded.has(type)) {
      this._forwarded.add(type);
      if (this.node.eventMode !== 'none') this.node.eventMode = 'static';
      this.node.on(own, (event: FederatedPointerEvent) => this._notices.event(type, [touchOf(this, event)]));
    }
    return this;
  }

  unlisten<C>(type: keyof Notices, caller: C, method: AnyMethod<C>) {
    this._notices.off(type, caller, method);
  }

  unlistenAll(caller?: unknown) {
    this._notices.offAll(caller);
  }

  notify<K extends keyof Notices>(type: K, ...values: Notices[K]) {
    this._notices.event(type, values);
  }

  /** False lets taps through to what lies below, with all children. */
  get mouseEnabled(): boolean {
    return this.node.eventMode !== 'none';
  }

  set mouseEnabled(value: boolean) {
    this.node.eventMode = value ? 'static' : 'none';
  }

  /** Without colour, but still taking taps. */
  get gray(): boolean {
    return this._gray;
  }

  set gray(value: boolean) {
    this._gray = value;
  }

  /** Grey and deaf, with all children. */
  get disabled(): boolean {
    return this._disabled;
  }

  set disabled(value: boolean) {
    this._disabled = value;
    this.mouseEnabled = !value;
    this.gray = value;
  }

  /** Only what lies where the mask has colour is seen. The mask belongs to this control and moves with it. */
  get mask(): Control | null {
    return this._mask;
  }

  set mask(value: Control | null) {
    if (this._mask) this.node.removeChild(this._mask.node);
    this._mask = value;
    if (value) this.node.addChild(value.node);
    this.node.mask = value?.node ?? null;
  }

  /** A place on this control in stage pixels, and back. */
  toStage(x: number, y: number): PointData {
    return stageNode.toLocal({ x, y }, this.node);
  }

  fromStage(x: number, y: number): PointData {
    return this.node.toLocal({ x, y }, stageNode);
  }

  // ── For the kinds of controls

  /** Adds a node to the control's own picture, beneath its children. */
  protected draw<T extends Container>(node: T): T {
    this.node.addChildAt(node, this._drawn++);
    return node;
  }

  /** The size of the content, for a control without a size of its own. */
  protected measure(): { width: number; height: number } {
    let width = 0;
    let height = 0;
    for (const child of this._children) {
      if (!child.visible) continue;
      width = Math.max(width, child.x + child.width * Math.abs(child.scaleX));
      height = Math.max(height, child.y + child.height * Math.abs(child.scaleY));
    }
    return { width, height };
  }

  /** Redraws what depends on the size. */
  protected resized() {}

  /** After a change of the content: the size may follow it. */
  protected contentChanged() {
    this._anchor();
  }

  /** Nodes that lie beneath the children in the same container. */
  private get _beneath(): number {
    return this.inside === this.node ? this._drawn : 0;
  }

  private _sizeChanged() {
    this._anchor();
    this.resized();
    this.notify('resize');
  }

  private _anchor() {
    if (this._anchorX !== undefined) this.node.pivot.x = this._anchorX * this.width;
    if (this._anchorY !== undefined) this.node.pivot.y = this._anchorY * this.height;
  }
}

/** The control that a node of the display tree belongs to. */
export function controlOf(node: Container | null): Control | undefined {
  let one = node;
  while (one && !owners.has(one)) one = one.parent;
  return one ? owners.get(one) : undefined;
}

function touchOf(own: Control, event: FederatedPointerEvent): Touch {
  const { x, y } = stageNode.toLocal(event.global);
  return {
    id: event.pointerId,
    target: controlOf(event.target as Container) ?? own,
    x,
    y,
    stop: () => event.stopPropagation(),
  };
}
