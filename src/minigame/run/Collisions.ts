/** Finds what the runner meets in a frame, and tells the run. */

import { clock } from '../engine/Clock';
import { aabbCheck, type Box } from '../engine/shapes';
import { game } from '../game';
import type { EntityGameControl } from './EntityGameControl';
import { EntityGameObstacle } from './EntityGameObstacle';
import { EntityGamePickup } from './EntityGamePickup';
import { type EntityTrackObject, ObjectType } from './EntityTrackObject';

/** In the air the runner clears whatever is no taller, however low the jump. */
const JUMP_CLEARS = 200;

export class Collisions {
  private readonly _runnerBox: Box = { x: 0, y: 0, w: 0, h: 0 };
  private readonly _objectBox: Box = { x: 0, y: 0, w: 0, h: 0 };

  constructor(private readonly _run: EntityGameControl) {}

  update() {
    const { character, segments } = this._run;
    const runner = this._runnerBox;
    const lift = character.jumpOffset < 0 ? JUMP_CLEARS : 0;
    runner.w = character.charWidth;
    runner.h = character.charHeight;
    runner.x = character.worldPos.x + character.pos.x - game.screen.width / 2 - runner.w / 2;
    runner.y = -(character.worldPos.y + lift) - runner.h;
    // Counted loops: iterators would leave garbage in every frame.
    for (let number = 0; number < segments.length; number++) {
      const segment = segments[number];
      for (let index = 0; index < segment.length; index++) {
        const object = segment[index];
        if (object && !object.hit && this._touches(object)) this._touch(object);
      }
    }
  }

  private _touches(object: EntityTrackObject): boolean {
    const { character, runSpeed, isSliding } = this._run;
    const { zValue, zWidth } = character;
    // The runner is at least as deep as one frame's movement, or a slow device would tunnel through a thin barrier.
    const depth = Math.max(zWidth, (runSpeed * clock.tick) / 2);
    const reach = object.objType === ObjectType.Pickup ? depth * 1.5 : depth;
    if (object.zValue + object.zWidth < zValue - reach || object.zValue > zValue + reach) return false;
    if (isSliding && object instanceof EntityGameObstacle && object.slidable) return false;
    const box = this._objectBox;
    box.w = object.contactRect.w;
    box.h = object.contactRect.h;
    box.x = object.worldPos.x - box.w / 2;
    box.y = -object.worldPos.y - box.h;
    return object.objType !== ObjectType.Background && aabbCheck(this._runnerBox, box);
  }

  private _touch(object: EntityTrackObject) {
    const run = this._run;
    object.hit = true;
    if (object instanceof EntityGamePickup) {
      object.killed = true;
      run.cleanObjects();
      game.world.remove(object);
      run.collectPickup(object.pickupId);
      run.spawnCollectEffect(object);
    } else if (object instanceof EntityGameObstacle && !run.character.isInvulnerable && !run.gameOver) {
      run.hitObstacle(object);
      run.spawnHitEffect();
      run.character.shake();
    }
  }
}
