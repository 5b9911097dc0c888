import { Text as PixiText } from 'pixi.js';
import { Control } from './Control';

/** Plain text in one style. */
export class Label extends Control {
  protected readonly field = this.draw(new PixiText({ text: '', style: { fontSize: 12, fill: '#000000' } }));
  private _align: 'left' | 'center' | 'right' = 'left';
  private _valign: 'top' | 'middle' | 'bottom' = 'top';

  get text(): string {
    return this.field.text;
  }

  set text(value: string | number) {
    this.field.text = String(value);
    this.contentChanged();
    this.resized();
  }

  get textWidth(): number {
    return this.field.width;
  }

  get textHeight(): number {
    return this.field.height;
  }

  get fontSize(): number {
    return Number(this.field.style.fontSize);
  }

  set fontSize(value: number) {
    this.field.style.fontSize = value;
    this.resized();
  }

  get color(): string {
    return String(this.field.style.fill);
  }

  set color(value: string) {
    this.field.style.fill = value;
  }

  get align() {
    return this._align;
  }

  set align(value) {
    this._align = value;
    this.resized();
  }

  get valign() {
    return this._valign;
  }

  set valign(value) {
    this._valign = value;
    this.resized();
  }

  protected override measure() {
    return { width: this.field.width, height: this.field.height };
  }

  protected override resized() {
    const across = { left: 0, center: 0.5, right: 1 }[this._align];
    const down = { top: 0, middle: 0.5, bottom: 1 }[this._valign];
    this.field.position.set(
      (this.width - this.field.width) * across,
      (this.height - this.field.height) * down,
    );
  }
}
