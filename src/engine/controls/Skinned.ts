import type { Texture } from 'pixi.js';
import { showSkin } from '../pictures/skins';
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
    this.loadPicture(this._skin, (texture) => this.applySkin(texture));
  }

  /** Draws the control with its skin's picture; with an empty one until that arrives. */
  protected abstract applySkin(texture: Texture): void;

  /** Shows a picture that belongs to the skin, as long as the control has this skin. */
  protected loadPicture(picture: string, show: (texture: Texture) => void) {
    const skin = this._skin;
    showSkin(picture, show, () => this._skin === skin && !this.destroyed);
  }
}
