import { PartBase } from '../../core/effects/PartBase';
import { GameConfig } from '../../core/GameConfig';
import { Layers } from '../../core/screens/Layers';
import type { Control } from '../../engine/controls/Control';
import { Sprite } from '../../engine/controls/Sprite';
import { createShadow } from './shadow';

const SCALE = 0.7;
/** Where it starts, from its owner's feet, and where its shadow lies from its own. */
const BESIDE = { x: 55, y: -5 };
const SHADOW = { x: -20, y: -8 };
/** How far it strays from its owner, and pixels a millisecond. */
const RANGE = 250;
const SPEED = 0.15;
/** The sequences of its atlas. */
const AWAY = 0;
const TOWARDS = 1;

/** A player's mount with its shadow: it roams about its owner in the scene layer, or stands beside the figure. */
export class Mount extends Sprite {
  private readonly _part = PartBase.create();
  /** Holds the picture, so that turning it keeps its size. */
  private readonly _facing = new Sprite();
  private _goalX = 0;
  private _goalY = 0;

  constructor(
    private readonly _owner: Control,
    private readonly _roams: boolean,
  ) {
    super();
    this.name = 'mount';
    this.addChild(createShadow()).pos(SHADOW.x, SHADOW.y);
    this.addChild(this._facing).scale(SCALE).addChild(this._part);
    if (_roams) {
      Layers.sceneContainer.addChild(this).pos(_owner.x + BESIDE.x, _owner.y + BESIDE.y);
      this.mount_action();
    } else _owner.addChild(this).pos(BESIDE.x, BESIDE.y);
  }

  get sort(): number {
    return this.y;
  }

  /** By the number of its pictures; none for 0. */
  wear(res: number) {
    if (res) this._part.loadAction(`${GameConfig.mountPath}${res}_${this._roams ? 'wait' : 'ui'}.atlas`);
  }

  /** One frame of its way; its owner asks for it. */
  roam(tick: number) {
    if (!this._roams) return;
    const dx = this._goalX - this.x;
    const dy = this._goalY - this.y;
    const part = Math.min(1, (tick * SPEED) / Math.hypot(dx, dy) || 0);
    this.pos(this.x + dx * part, this.y + dy * part);
    if (part === 1) this.mount_action();
  }

  /** Both its owner and a change of map may end it: the first counts. */
  destory() {
    if (this.destroyed) return;
    this._part.recovery();
    this.destroy();
  }

  /** Chooses the next goal near the owner, never beyond the map's left or upper edge. */
  private mount_action() {
    const near = (place: number) => {
      const least = place < RANGE ? 0 : -RANGE;
      return place + least + Math.floor(Math.random() * (RANGE - least));
    };
    this._goalX = near(this._owner.x);
    this._goalY = near(this._owner.y);
    this._part.dir = this._goalY < this.y ? AWAY : TOWARDS;
    this._facing.scaleX = this._goalX < this.x ? -SCALE : SCALE;
  }
}
