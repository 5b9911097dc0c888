import { GameConfig } from '../../core/GameConfig';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { Sprite } from '../../engine/controls/Sprite';
import { Stage } from '../../engine/Stage';

const TILE = 72;
const BAND = { width: 720, height: 220 };
const WING = { width: 900, height: 1280 };

const pathOf = (name: string) => `${GameConfig.otherPath}bg_${name}.jpg`;

/** Frames the game in a window of another shape. Only the pictures that the window has room for are fetched. */
export class Surround extends Sprite {
  private readonly _bands = this.addChild(new Sprite());
  private readonly _eave = this._bands.addChild(new Image());
  private readonly _sea = this._bands.addChild(new Image());
  /** A world that fills the window needs none. */
  readonly wings = this.addChild(new Sprite());
  private readonly _left = this.wings.addChild(new Image());
  private readonly _right = this.wings.addChild(new Image());

  constructor() {
    super();
    this.name = 'surround';
    this.mouseEnabled = false;
  }

  /** Fills the stage around a bar's view. */
  fit({ x, y, width, height, scaleX: scale }: Control) {
    this.drawBackground(y, y + height * scale, scale);
    this._fitWings(x, x + width * scale);
  }

  private drawBackground(top: number, bottom: number, scale: number) {
    const drawing = this._bands.drawing.clear();
    this._bands.visible = top >= 1;
    if (!this._bands.visible) return;
    const [width, height] = [BAND.width * scale, BAND.height * scale];
    this._eave.pos(0, top - height).size(width, height).skin = pathOf('eave');
    this._sea.pos(0, bottom).size(width, height).skin = pathOf('sea');
    // Lacquer goes on where the pictures end.
    const points: [number, number][] = [];
    for (let x = 0; x < Stage.width; x += TILE)
      for (let far = height - 1; far < top; far += TILE)
        points.push([x, top - far - TILE], [x, bottom + far]);
    drawing.pictures(pathOf('di'), points);
  }

  private _fitWings(left: number, right: number) {
    this._left.visible = this._right.visible = left >= 1;
    if (left < 1) return;
    const scale = Math.max(left / WING.width, Stage.height / WING.height);
    const [width, height] = [WING.width * scale, WING.height * scale];
    const y = (Stage.height - height) / 2;
    this._left.pos(left - width, y).size(width, height).skin = pathOf('left');
    this._right.pos(right, y).size(width, height).skin = pathOf('right');
  }
}
