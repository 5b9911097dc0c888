/**
 * What comes towards the runner along the road: it stands at a point of the world, is seen through the run's
 * camera and leaves once it has passed behind it.
 */

import { clock } from '../engine/Clock';
import { Entity } from '../engine/Entity';
import { game } from '../game';
import type { EntityGameControl } from './EntityGameControl';

/** Depth behind the camera at which nothing of an object can be seen any more. */
const GONE = -10;

export enum ObjectType {
  Background = 0,
  Obstacle = 1,
  Pickup = 2,
}

export abstract class EntityTrackObject extends Entity {
  abstract readonly objType: ObjectType;
  /** Sideways from the middle of the road, above the ground, and the depth at which it was placed. */
  readonly worldPos = { x: 0, y: 0, z: 0 };
  /** Depth in front of the camera now. */
  zValue = 0;
  /** How far it reaches into the depth. */
  zWidth = 0;
  scaleModifier = 1;
  /** Touched by the runner: it never counts again. */
  hit = false;
  /** Finished: passed by, or collected. */
  killed = false;
  readonly contactRect = { w: 0, h: 0 };
  /** Set by the run control when it spawns the object. */
  control!: EntityGameControl;
  /** The point of the picture that stands on the ground. */
  protected readonly offset = { x: 0, y: 0 };
  /** Size at which it is drawn now. */
  protected scale = 0;

  override ready() {
    this.drawOrder = 1200 - this.zValue;
    game.world.sortLater();
  }

  override update() {
    if (this.control.trackMoves) this.moveForward(-this.control.runSpeed * clock.tick);
  }

  moveForward(distance: number) {
    this.zValue += distance;
    this.drawOrder = 1200 - this.zValue;
    game.world.sortLater();
  }

  /** Finds the place on the screen; false when there is nothing to draw. */
  protected project(shiftX = 0, shiftY = 0): boolean {
    if (this.zValue < GONE) {
      this.killed = true;
      this.control.cleanObjects();
      game.world.remove(this);
      return false;
    }
    if (this.zValue <= 0) return false;
    const { control, worldPos } = this;
    const scale = control.cameraDistance / this.zValue;
    this.pos.x = control.screenX(worldPos.x + shiftX, scale);
    this.pos.y = control.screenY(worldPos.y - shiftY, scale);
    this.scale = scale * this.scaleModifier;
    return true;
  }

  /** Its opacity: objects fade in below the horizon. */
  protected get haze(): number {
    const { horizonLine, distanceFogHeight } = this.control;
    const below = this.pos.y - horizonLine.y;
    if (below < 0) return 0;
    return below >= distanceFogHeight ? 1 : below / distanceFogHeight;
  }
}
