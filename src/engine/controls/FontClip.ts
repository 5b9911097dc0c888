import { Control } from './Control';
import { Label } from './Label';

/** Text in the glyphs of a picture: each cell of the sheet shows one character. */
export class FontClip extends Control {
  skin = '';
  /** The characters that the cells show, in order. */
  sheet = '';
  spaceX = 0;
  spaceY = 0;
  align: 'left' | 'center' | 'right' = 'left';
  direction: 'horizontal' | 'vertical' = 'horizontal';
  private readonly _label = this.addChild(new Label());

  get value(): string {
    return this._label.text;
  }

  set value(value: string | number) {
    this._label.text = String(value);
  }
}
