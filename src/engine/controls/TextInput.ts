import { Image } from './Image';
import { Label } from './Label';

/** A field that the player writes in. */
export class TextInput extends Label {
  prompt = '';
  promptColor = '#A9A9A9';
  /** Longest text in characters; 0 for any length. */
  maxChars = 0;
  type: 'text' | 'password' | 'number' = 'text';
  private readonly _back = this.addChild(new Image());

  get skin(): string {
    return this._back.skin;
  }

  set skin(value: string) {
    this._back.skin = value;
  }

  get focused(): boolean {
    return false;
  }

  focus() {}

  blur() {}
}
