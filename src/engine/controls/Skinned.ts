import type { Texture } from 'pixi.js';
import { wear } from '../pictures/skins';
import { Control } from './Control';

/** A control that is drawn with a picture: its skin. */
export abstract class Skinned extends Control {
  private _skin = '';

  get skin(): string {
    return this._skin;
  }

  set skin(value: string) {
    if (this._skin === value) return;
    this._skin = value ?? '';
    this.wear(this._skin, (texture) => this.dress(texture));
  }

  /** Draws the control with its skin's picture; with an empty one until that arrives. */
  protected abstract dress(texture: Texture): void;

  /** Shows a picture that belongs to the skin, as long as the control has this skin. */
  protected wear(picture: string, show: (texture: Texture) => void) {
    const skin = this._skin;
    wear(picture, show, () => this._skin === skin && !this.destroyed);
  }
}
