import { PartBase } from '../../core/effects/PartBase';
import { Sprite } from '../../engine/controls/Sprite';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';

/** Milliseconds from one end of its sway to the other. */
const LEG = 2000;

export interface CompanionPlace {
  name: string;
  x: number;
  y: number;
  scale: number;
  /** Pixels by which it sways aside and back. */
  sway: number;
}

/** A small figure that floats beside a player: the wing, or the guard that wears the player's fashion. */
export class Companion extends Sprite {
  private readonly _part = this.addChild(PartBase.create());

  constructor({ name, x, y, scale, sway }: CompanionPlace) {
    super();
    this.name = name;
    this.pos(x, y).scale(scale);
    if (sway) this._drift(sway);
  }

  wear(atlas: string) {
    this._part.loadAction(atlas);
  }

  destory() {
    Tween.clearAll(this);
    this._part.recovery();
    this.destroy();
  }

  private _drift(by: number) {
    Tween.to<Companion>(this, { x: this.x + by }, LEG, ease.linear, Handler.create(this, this._drift, [-by]));
  }
}
