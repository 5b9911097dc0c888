import { Texture } from 'pixi.js';
import { PictureNode } from '../pictures/PictureNode';
import { Control } from './Control';

/** A drawn rectangle, mostly the mask of what lies beside it. */
export class Rect extends Control {
  private readonly _shape = this.addOwnNode(new PictureNode(Texture.WHITE));
  private _fillColor = '#ffffff';
  private _lineWidth = 0;

  get fillColor(): string {
    return this._fillColor;
  }

  set fillColor(value: string) {
    this._fillColor = value;
    this._shape.tint = value;
  }

  /** The line runs along the edge in the same colour, half of it outside. */
  get lineWidth(): number {
    return this._lineWidth;
  }

  set lineWidth(value: number) {
    this._lineWidth = value;
    this.resized();
  }

  protected override resized() {
    const line = this._lineWidth;
    this._shape.position.set(-line / 2, -line / 2);
    this._shape.stretch(this.width + line, this.height + line);
  }
}
