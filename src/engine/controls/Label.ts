import { CanvasTextMetrics, type Container, Graphics, Text as PixiText } from 'pixi.js';
import type { KindProps } from '../../formats/layout';
import { plainLook, styleOf, type TextLook, widthOf } from '../fonts';
import { wrapText } from '../richText/lines';
import { timer } from '../time/time';
import { Control } from './Control';
import { Scroller } from './Scroller';

type Props = KindProps['Label'];

/** By alignment: the position in the label, and the text's anchor, as shares of the size. */
const ACROSS = { left: 0, center: 0.5, right: 1 };
const DOWN = { top: 0, middle: 0.5, bottom: 1 };

/** A text that is too large for its label becomes smaller, down to this share of its size. */
export const MIN_SCALE = 0.6;
/** Broken lines do so in steps, since each size breaks them elsewhere. */
const WRAPPED_SCALES = [0.9, 0.8, 0.7, MIN_SCALE];

/** Plain text in one style. It is laid out once before the next frame, or when its size is read. */
export class Label extends Control {
  /** Text always uses the device's fonts; the name is only stored. */
  font = '';
  protected readonly field = this.addOwnNode(
    new PixiText({ text: '', style: styleOf(plainLook), roundPixels: true, label: '' }),
  );
  protected readonly look: TextLook = { ...plainLook };
  private _text = '';
  private _valign: 'top' | 'middle' | 'bottom' = 'top';
  private _wordWrap = false;
  private _overflow: NonNullable<Props['overflow']> = 'visible';
  private _padding = '';
  private _underline = false;
  private _underlineColor = '';
  private _line: Graphics | undefined;
  /** Masks a text that is cut off. */
  private _window: Graphics | undefined;
  /** The "…" behind a single line that is cut off. */
  private _more: PixiText | undefined;
  private _scroller: Scroller | undefined;
  private _laidOut = true;

  get text(): string {
    return this._text;
  }

  set text(value: string | number) {
    const text = String(value ?? '');
    if (this._text === text) return;
    this._text = text;
    this.changed();
  }

  /** The size of the text itself, ready as soon as the text is set. */
  get textWidth(): number {
    this.settle();
    return this.textSize().width;
  }

  get textHeight(): number {
    this.settle();
    return this.textSize().height;
  }

  /** Describes how the text overflows the label's size; empty when it fits, or is clipped on purpose. */
  get misfit(): string {
    if (!this._text || this._overflow !== 'visible') return '';
    // The layouts' own texts must fit at their full size.
    const textWidth = this.textWidth / this.field.scale.x;
    if (this.givenWidth && textWidth > this.width + this._slack)
      return `${Math.round(textWidth)} wide, the label ${Math.round(this.width)}`;
    if (this._isTooHigh || (this._wordWrap && this.field.scale.y < 1))
      return `${Math.round(this.textHeight / this.field.scale.y)} high, the label ${Math.round(this.height)}`;
    return '';
  }

  // ── Style

  get fontSize(): number {
    return this.look.fontSize;
  }

  set fontSize(value: number) {
    this._restyle('fontSize', value);
  }

  get color(): string {
    return this.look.color;
  }

  set color(value: string) {
    this._restyle('color', value);
  }

  get bold(): boolean {
    return this.look.bold;
  }

  set bold(value: boolean) {
    this._restyle('bold', value);
  }

  /** Width of the outline; half of it lies outside the characters. */
  get stroke(): number {
    return this.look.stroke;
  }

  set stroke(value: number) {
    this._restyle('stroke', value);
  }

  get strokeColor(): string {
    return this.look.strokeColor;
  }

  set strokeColor(value: string) {
    this._restyle('strokeColor', value);
  }

  get leading(): number {
    return this.look.leading;
  }

  set leading(value: number) {
    this._restyle('leading', value);
  }

  /** Pixels between characters. */
  get letterSpacing(): number {
    return this.look.spacing;
  }

  set letterSpacing(value: number) {
    this._restyle('spacing', value);
  }

  get align(): TextLook['align'] {
    return this.look.align;
  }

  set align(value: TextLook['align']) {
    this._restyle('align', value);
  }

  get valign() {
    return this._valign;
  }

  set valign(value) {
    this._valign = value;
    this.changed();
  }

  /** Breaks lines at the control's width. */
  get wordWrap(): boolean {
    return this._wordWrap;
  }

  set wordWrap(value: boolean) {
    this._wordWrap = value;
    this.changed();
  }

  /** What happens to text that is larger than the control: it stands out, is cut off or can be scrolled. */
  get overflow() {
    return this._overflow;
  }

  set overflow(value) {
    this._overflow = value;
    this.changed();
  }

  /** Room around the text: one number, or top, right, bottom, left. */
  get padding(): string {
    return this._padding;
  }

  set padding(value: string) {
    this._padding = value;
    this.changed();
  }

  get underline(): boolean {
    return this._underline;
  }

  set underline(value: boolean) {
    this._underline = value;
    this.changed();
  }

  /** The text's own colour when empty. */
  get underlineColor(): string {
    return this._underlineColor;
  }

  set underlineColor(value: string) {
    this._underlineColor = value;
    this.changed();
  }

  // ── For subclasses

  protected get room() {
    return readPadding(this._padding);
  }

  /** The width in which lines are broken, where they are. */
  protected get lineWidth(): number | undefined {
    const width = this.givenWidth;
    if (!this._wordWrap || !width) return undefined;
    return Math.max(1, width - this.room.left - this.room.right);
  }

  /** What is drawn for the text. */
  protected shownText(): string {
    return this._text;
  }

  protected shownLook(): TextLook {
    return this.look;
  }

  /** Marks the text for one layout before the next frame. */
  protected changed() {
    if (this._laidOut) {
      this._laidOut = false;
      timer.callLater(this, this.settle);
    }
    this.contentChanged();
  }

  /** Lays the text out now, when something has changed. */
  protected settle() {
    if (this._laidOut || this.destroyed) return;
    this._laidOut = true;
    this.compose();
    this._place();
  }

  /** Breaks the lines and hands them to the display. */
  protected compose() {
    const look = this.shownLook();
    const text = this.shownText();
    const width = this.lineWidth;
    const write = (scale: number) => {
      this.field.text = width
        ? wrapText(text, width / scale, (part) => widthOf(part, look)).join('\n')
        : text;
      this.field.scale.set(scale);
    };
    this.field.style = styleOf(look);
    this.field.visible = text !== '';
    write(1);
    if (!width) this._narrow();
    else for (const scale of WRAPPED_SCALES) if (this._isTooHigh) write(scale);
  }

  /** Names and numbers may be longer than any that the layout was made for. */
  private _narrow() {
    if (!this.givenWidth || this._overflow !== 'visible' || this._underline) return;
    const { width } = this.textSize();
    if (width > this.givenWidth + this._slack)
      this.field.scale.set(Math.max(MIN_SCALE, this.givenWidth / width));
  }

  private get _isTooHigh(): boolean {
    const { givenHeight, fontSize, stroke } = this;
    if (!givenHeight || this._overflow !== 'visible') return false;
    const { height } = this.textSize();
    // A single line's box is taller than its glyphs.
    return height > fontSize * 2 + stroke && height > givenHeight + 2 * this._slack;
  }

  /** What a text may stand out without being seen to. */
  private get _slack(): number {
    return this.stroke + this.fontSize / 4;
  }

  /** The size of what `compose` made. */
  protected textSize(): { width: number; height: number } {
    return this.field.visible ? this.field.getSize() : { width: 0, height: 0 };
  }

  /** The node that holds what `compose` made. */
  protected get textNode(): Container {
    return this.field;
  }

  /** Puts the text so that the given point of it stands there. */
  protected placeText(x: number, y: number, across: number, down: number) {
    this.field.anchor.set(across, down);
    this.field.position.set(x, y);
  }

  protected override measure() {
    const { top, right, bottom, left } = this.room;
    return { width: this.textWidth + left + right, height: this.textHeight + top + bottom };
  }

  protected override resized() {
    this.changed();
  }

  private _restyle<K extends keyof TextLook>(key: K, value: TextLook[K]) {
    if (this.look[key] === value) return;
    this.look[key] = value;
    this.changed();
  }

  private _place() {
    const { top, right, bottom, left } = this.room;
    const width = this.givenWidth;
    const height = this.givenHeight;
    // Without a size of its own the control is as large as the text, which then stands at its corner.
    const across = width === undefined ? 0 : ACROSS[this.look.align];
    const tall = this._cut();
    const down = height === undefined || tall ? 0 : DOWN[this._valign];
    const x = left + ((width ?? 0) - left - right) * across;
    const y = top + ((height ?? 0) - top - bottom) * down;
    this.placeText(x, y - (this._scroller?.position ?? 0), across, down);
    if (this._more?.visible) this._more.position.y = y - this._more.height * down;
    this._drawLine();
  }

  /** Cuts off what is too large, where that is wanted. Returns whether the text is higher than its room. */
  private _cut(): boolean {
    const { top, right, bottom, left } = this.room;
    const { width, height } = this.textSize();
    const wide = (this.givenWidth ?? Number.POSITIVE_INFINITY) - left - right;
    if (this._more) this._more.visible = false;
    const high = (this.givenHeight ?? Number.POSITIVE_INFINITY) - top - bottom;
    // A single line is never clipped vertically: its box is taller than its glyphs.
    const tall = height > high && height > this.fontSize * 2;
    if (this._overflow === 'scroll') {
      this._scroller ??= new Scroller(this, () => this._place());
      this._scroller.axis = 'y';
      this._scroller.measure(high, height);
    }
    if (this._overflow === 'visible' || (width <= wide && !tall)) {
      this._window?.clear();
      this.textNode.mask = null;
      return tall && this._overflow !== 'visible';
    }
    this._window ??= this.addOwnNode(new Graphics());
    const margin = tall ? 0 : this.fontSize;
    const more = tall || this.align !== 'left' ? 0 : this._showMore(left + wide);
    this._window
      .clear()
      .rect(left, top - margin, Math.min(wide, width + 1) - more, Math.min(high, height) + 2 * margin)
      .fill('#ffffff');
    this.textNode.mask = this._window;
    return tall;
  }

  /** Draws the "…" so that it ends at a place. Returns its width. */
  private _showMore(end: number): number {
    this._more ??= this.addOwnNode(new PixiText({ text: '…', roundPixels: true, label: '' }));
    this._more.style = styleOf(this.shownLook());
    this._more.visible = true;
    this._more.position.x = end - this._more.width;
    return this._more.width;
  }

  private _drawLine() {
    if (!this._underline) {
      if (this._line) this._line.visible = false;
      return;
    }
    this._line ??= this.addOwnNode(new Graphics());
    this._line.clear().visible = this.field.visible;
    const { x, y, anchor, text, style } = this.field;
    const { lines, lineWidths, lineHeight, width, height, fontProperties } = CanvasTextMetrics.measureText(
      text,
      style,
    );
    const thick = Math.max(1, this.fontSize / 16);
    lines.forEach((_, index) => {
      const indent = (width - lineWidths[index]) * ACROSS[this.look.align];
      const base = index * lineHeight + fontProperties.ascent + this.fontSize * 0.12;
      this._line?.rect(x - width * anchor.x + indent, y - height * anchor.y + base, lineWidths[index], thick);
    });
    this._line.fill(this._underlineColor || this.color);
  }
}

/** Room around a text as layouts write it: one number for all sides, or top, right, bottom, left. */
export function readPadding(text: string) {
  const [top = 0, right = top, bottom = top, left = right] = text ? String(text).split(',').map(Number) : [];
  return { top, right, bottom, left };
}
