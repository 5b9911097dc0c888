import { Graphics } from 'pixi.js';
import { Control } from './Control';

/** A drawn rectangle, mostly the mask of what lies beside it. */
export class Rect extends Control {
  private readonly _shape = this.draw(new Graphics());
  private _fillColor = '#ffffff';

  get fillColor(): string {
    return this._fillColor;
  }

  set fillColor(value: string) {
    this._fillColor = value;
    this.resized();
  }

  protected override resized() {
    this._shape.clear().rect(0, 0, this.width, this.height).fill(this._fillColor);
  }
}
