import { Control } from './Control';
import { Image } from './Image';
import { Label } from './Label';

/** A picture that is pressed, with a caption where the picture has none. */
export class Button extends Control {
  private readonly _face = this.addChild(new Image());
  private readonly _caption = this.addChild(new Label());
  /** How many states are stacked in the skin. */
  stateNum: 1 | 2 | 3 = 3;
  selected = false;

  constructor() {
    super();
    this._caption.align = 'center';
    this._caption.valign = 'middle';
    this.mouseEnabled = true;
  }

  get skin(): string {
    return this._face.skin;
  }

  set skin(value: string) {
    this._face.skin = value;
  }

  get label(): string {
    return this._caption.text;
  }

  set label(value: string) {
    this._caption.text = value;
  }

  protected override measure() {
    return { width: this._face.width, height: this._face.height };
  }

  protected override resized() {
    this._face.size(this.width, this.height);
    this._caption.size(this.width, this.height);
  }
}
