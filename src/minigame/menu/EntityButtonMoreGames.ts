/** Lays a link of the page over a part of the canvas: the way to the portal's other games. */
import { Entity } from '../engine/Entity';
import { game } from '../game';

export class EntityButtonMoreGames extends Entity {
  private _layer: HTMLElement | null = null;
  private _name = '';

  cover(layer: string, width: number, height: number) {
    this._name = layer;
    this.size.x = width;
    this.size.y = height;
  }

  override ready() {
    if (!globalThis.MORE_GAME) {
      game.world.remove(this);
      return;
    }
    this._layer = document.getElementById(this._name);
    if (!this._layer) return;
    this._layer.hidden = false;
    this.resized();
  }

  hide() {
    if (this._layer) this._layer.hidden = true;
  }

  override resized() {
    if (!this._layer) return;
    const { zoom, left, upper } = game.screen;
    const { style } = this._layer;
    style.left = `${left + this.pos.x * zoom}px`;
    style.top = `${(this.pos.y - upper) * zoom}px`;
    style.width = `${this.size.x * zoom}px`;
    // Two rows of two characters, whatever the zoom.
    style.fontSize = `${(this.size.x * zoom) / 3.6}px`;
    style.height = `${this.size.y * zoom}px`;
  }
}
