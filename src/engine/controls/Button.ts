import { Container, Texture } from 'pixi.js';
import { assign } from '../../basics/assign';
import type { KindProps } from '../../formats/layout';
import { PictureNode } from '../pictures/PictureNode';
import { cutStates } from '../pictures/pictureParts';
import { ease } from '../time/ease';
import { Tween } from '../time/Tween';
import { readGrid } from './Image';
import { Label, readPadding } from './Label';
import { Skinned } from './Skinned';

/** The press animation: milliseconds down and back, and the scale while pressed. */
const PRESS = 80;
const RELEASE = 140;
const PRESSED_SIZE = 0.95;

/** A caption's size as a part of the button's height, where the layout gives none. */
const CAPTION_SIZE = 0.42;

const looks = ['normal', 'over', 'pressed'] as const;
type Look = (typeof looks)[number];
type Captions = KindProps['Button'];

/** A picture that is pressed, with a caption where the picture has none. */
export class Button extends Skinned {
  /** Face and caption, which shrink together under the finger. */
  private readonly _body = this.addOwnNode(new Container({ label: '' }));
  private readonly _face = this._body.addChild(new PictureNode());
  private _caption: Label | undefined;
  private _whole = Texture.EMPTY;
  private _sizeGrid = '';
  private _stateNum: 1 | 2 | 3 = 3;
  private _selected = false;
  private _look: Look = 'normal';
  private _labelSize: number | undefined;
  private _labelColors = '#ffffff';
  private _labelPadding = '';

  constructor() {
    super();
    this.handle('press', this._press);
    this.handle('release', this._release);
    this.handle('hover', this._enter);
    this.handle('leave', this._leave);
    this.handle('removed', this._rest);
  }

  get sizeGrid(): string {
    return this._sizeGrid;
  }

  set sizeGrid(value: string) {
    this._sizeGrid = value;
    this._face.grid = readGrid(value);
  }

  /** How many states are stacked in the skin, where its atlas doesn't say. */
  get stateNum(): 1 | 2 | 3 {
    return this._stateNum;
  }

  set stateNum(value: 1 | 2 | 3) {
    this._stateNum = value;
    this._showState();
    this.resized();
  }

  /** Chosen, and drawn in its last state. */
  get selected(): boolean {
    return this._selected;
  }

  set selected(value: boolean) {
    this._selected = value;
    this._showState();
  }

  override get disabled(): boolean {
    return super.disabled;
  }

  override set disabled(value: boolean) {
    super.disabled = value;
    // A button that is disabled while pressed must not stay pressed.
    if (value) this._rest();
  }

  // ── Caption

  get label(): string {
    return this._caption?.text ?? '';
  }

  set label(value: string | number) {
    if (value === '' && !this._caption) return;
    this._captioned().text = value;
  }

  get labelSize(): number {
    return this._labelSize ?? Math.round(this.height * CAPTION_SIZE);
  }

  set labelSize(value: number) {
    this._labelSize = value;
    this._captioned().fontSize = value;
  }

  /** One colour, or three for normal, over and pressed. */
  get labelColors(): string {
    return this._labelColors;
  }

  set labelColors(value: string) {
    this._labelColors = value;
    this._showState();
  }

  set labelFont(value: Captions['labelFont']) {
    this._write({ font: value });
  }

  set labelStroke(value: Captions['labelStroke']) {
    this._write({ stroke: value });
  }

  set labelStrokeColor(value: Captions['labelStrokeColor']) {
    this._write({ strokeColor: value });
  }

  set labelBold(value: Captions['labelBold']) {
    this._write({ bold: value });
  }

  set labelSpacing(value: number) {
    this._captioned().letterSpacing = value;
  }

  set labelAlign(value: Captions['labelAlign']) {
    this._write({ align: value });
  }

  /** Room around the caption: one number, or top, right, bottom, left. */
  get labelPadding(): string {
    return this._labelPadding;
  }

  set labelPadding(value: string) {
    this._labelPadding = value;
    this.resized();
  }

  // ── Size and states

  protected override applySkin(texture: Texture) {
    this._whole = texture;
    this._showState();
    this.contentChanged();
    this.resized();
  }

  protected override measure() {
    const { texture } = this._face;
    return texture === Texture.EMPTY ? { width: 0, height: 0 } : texture.orig;
  }

  protected override resized() {
    const { width, height } = this;
    this._face.stretch(width, height);
    // The body shrinks around its centre.
    this._body.pivot.set(width / 2, height / 2);
    this._body.position.set(width / 2, height / 2);
    if (!this._caption) return;
    const { top, right, bottom, left } = readPadding(this._labelPadding);
    this._caption.pos(left, top).size(width - left - right, height - top - bottom);
    if (this._labelSize === undefined) this._caption.fontSize = this.labelSize;
  }

  private _captioned(): Label {
    if (!this._caption) {
      const caption = new Label();
      this._caption = caption;
      this._write({ align: 'center', valign: 'middle', bold: true });
      this._body.addChild(caption.node);
      this.updateGray();
      this._showState();
      this.resized();
    }
    return this._caption;
  }

  private _write(style: KindProps['Label']) {
    assign(this._captioned(), style);
  }

  private _showState() {
    const states = cutStates(this._whole, this._stateNum);
    const look = this._selected ? 'pressed' : this._look;
    const at = looks.indexOf(look);
    // A skin with two states has normal and pressed, and no hover state.
    this._face.texture =
      states[states.length === 2 ? Number(look === 'pressed') : Math.min(at, states.length - 1)];
    if (!this._caption) return;
    const colors = this._labelColors.split(',');
    this._caption.color = colors[Math.min(at, colors.length - 1)];
  }

  private _show(look: Look) {
    if (this._look === look) return;
    this._look = look;
    this._showState();
  }

  private _press() {
    this._show('pressed');
    this._animateScale(PRESSED_SIZE, PRESS);
  }

  private _enter() {
    if (this._look === 'normal') this._show('over');
  }

  private _release() {
    this._rise();
    // Touch has no hover state after release.
    this._show(matchMedia('(hover: hover)').matches ? 'over' : 'normal');
  }

  private _leave() {
    this._rise();
    this._show('normal');
  }

  private _rise() {
    if (this._look === 'pressed') this._animateScale(1, RELEASE);
  }

  private _animateScale(size: number, duration: number) {
    const { scale } = this._body;
    Tween.clearAll(scale);
    Tween.to(scale, { x: size, y: size }, duration, size < 1 ? ease.quadOut : ease.backOut);
  }

  private _rest() {
    Tween.clearAll(this._body.scale);
    this._body.scale.set(1);
    this._show('normal');
  }
}
