import { GameConfig } from '../../core/GameConfig';
import { Layers } from '../../core/screens/Layers';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { Sprite } from '../../engine/controls/Sprite';
import { Stage } from '../../engine/Stage';

const PICTURE = { width: 1900, height: 1000 };
const TILE = 72;
const THREAD = { height: 3, colour: '#e9ae46' };

/** What lies behind full screens, and the lacquer that fills a tall phone above and below the bars. */
export class Backdrop {
  private readonly _picture = new Image();
  private readonly _bands = new Sprite();

  constructor() {
    this._picture.name = `${GameConfig.otherPath}bg_ui.jpg`;
    // It keeps taps from the scene beneath.
    this._picture.keepsTaps = true;
    this._bands.name = 'bands';
    this._bands.mouseEnabled = false;
    Layers.uiContainer.addChildAt(this._bands, 0);
  }

  get stands(): boolean {
    return !!this._picture.parent;
  }

  /** Lays it beneath everything else on a layer. */
  lay(layer: Control) {
    if (this._picture.parent === layer) return;
    this._picture.skin = this._picture.name;
    layer.addChildAt(this._bands, 0);
    layer.addChildAt(this._picture, 0);
  }

  remove() {
    this._picture.removeSelf();
    Layers.uiContainer.addChildAt(this._bands, 0);
  }

  /** Covers the stage; `top` and `bottom` are the edges of the bars' view on it. */
  fit(top: number, bottom: number) {
    const scale = Math.max(Stage.width / PICTURE.width, Stage.height / PICTURE.height);
    this._picture.size(PICTURE.width * scale, PICTURE.height * scale);
    const drawing = this._bands.drawing.clear();
    if (top < 1) return;
    const points: [number, number][] = [];
    for (let x = 0; x < Stage.width; x += TILE) {
      for (let y = top; y > 0; y -= TILE) points.push([x, y - TILE]);
      for (let y = bottom - 1; y < Stage.height; y += TILE) points.push([x, y]);
    }
    drawing.pictures(`${GameConfig.otherPath}bg_di.jpg`, points);
    for (const y of [top - THREAD.height, bottom])
      drawing.rect(0, y, Stage.width, THREAD.height, THREAD.colour);
  }
}
