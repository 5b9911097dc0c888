/** Puts things on the road before the runner gets there: scenery, obstacles, pickups, and the bursts of what is hit. */

import { chance, pick } from '../engine/chance';
import { game } from '../game';
import { EntityGameBgObject } from './EntityGameBgObject';
import type { EntityGameControl } from './EntityGameControl';
import { COLLECT_BURST, EntityGameHiteffect } from './EntityGameHiteffect';
import { EntityGameObstacle } from './EntityGameObstacle';
import { EntityGamePickup } from './EntityGamePickup';
import { type EntityTrackObject, ObjectType } from './EntityTrackObject';
import { bgSetDefinitions, bgSetSize, type Entry, segmentDefinitions, tutorialDefinitions } from './track';

/**
 * Fills the road ahead in whole groups, background sets and segments, and adds single bursts at
 * the runner. The run control owns the lists and distances; this class reads and updates them. The
 * start lays out the first groups, after which the two update methods add another when the
 * distance run comes within one background set's size of the place where the next group begins.
 * Distances in the control count from the start of the run, so the distance already covered is
 * subtracted to get a depth in front of the camera.
 */
const TUTORIAL_START = 10;
const TUTORIAL_LENGTH = 120;
const RUN_START = 70;

interface Place {
  x: number;
  y: number;
  z: number;
}

export class Spawner {
  constructor(private readonly _run: EntityGameControl) {}

  /**
   * Returns undefined for a place nearer than the camera distance or for an unknown type, and then
   * nothing is added to the world or the list. The object is settled before it is listed, so the
   * list holds objects that already have their control and depth.
   */
  spawn(type: number, id: number, place: Place): EntityTrackObject | undefined {
    const run = this._run;
    if (run.cameraDistance > place.z) return undefined;
    const scale = run.cameraDistance / place.z;
    const object = make(type, id, run.screenX(place.x, scale), run.screenY(place.y, scale));
    if (!object) return undefined;
    this._settle(object, place);
    run.objects.push(object);
    return object;
  }

  private _settle(object: EntityTrackObject | EntityGameHiteffect, { x, y, z }: Place) {
    object.control = this._run;
    object.worldPos.x = x;
    object.worldPos.y = y;
    object.worldPos.z = z;
    object.zValue = z;
    // Ready must come last: track objects work out their draw order from zValue there.
    object.ready();
  }

  /**
   * A given type overrides the entries' own, and an entry without one is an obstacle. The test has
   * to be ?? because Background is 0, which || would pass over. Entries that could not be spawned
   * stay in the result as undefined.
   */
  private _spawnAll(entries: readonly Entry[], depth: number, type?: number) {
    game.world.sortLater();
    return entries.map(({ type: own = ObjectType.Obstacle, id, x, y, z }) =>
      this._run.spawnObject(type ?? own, id, x, y, depth + z),
    );
  }

  start() {
    const run = this._run;
    // A random start up to 30 behind the camera keeps the scenery from lining up the same way in
    // each run. The second set then follows directly on the first.
    run.lastBgSetDistance = -chance() * 30;
    this._spawnBgSet();
    this._spawnBgSet();
    if (run.tutorialMode) {
      run.segments.push(this._spawnAll(tutorialDefinitions[0], TUTORIAL_START));
      // The next segment begins at 130, behind the whole tutorial stretch.
      run.lastSegmentDistance = TUTORIAL_START + TUTORIAL_LENGTH;
    } else {
      run.lastSegmentDistance = RUN_START;
      this._spawnSegment();
    }
  }

  updateBgSets() {
    const run = this._run;
    if (run.totalDistance <= run.lastBgSetDistance - bgSetSize) return;
    // Dropping the oldest set just forgets it here; its objects leave the world by themselves once
    // they are far enough behind the camera.
    run.bgSets.shift();
    this._spawnBgSet();
  }

  private _spawnBgSet() {
    const run = this._run;
    // If the next set belongs at 140 and 100 have been run, it is placed 40 ahead.
    const depth = run.lastBgSetDistance - run.totalDistance;
    run.bgSets.push(this._spawnAll(pick(bgSetDefinitions), depth, ObjectType.Background));
    run.lastBgSetDistance += bgSetSize;
  }

  updateSegments() {
    const { segments, totalDistance, lastSegmentDistance } = this._run;
    // Counting down keeps the indices still to be visited valid when splice closes a gap. A
    // segment without entries counts as gone too.
    for (let index = segments.length - 1; index >= 0; index--)
      if (segments[index].every(isGone)) segments.splice(index, 1);
    if (totalDistance > lastSegmentDistance - bgSetSize) this._spawnSegment();
  }

  private _spawnSegment() {
    const run = this._run;
    const depth = run.lastSegmentDistance - run.totalDistance;
    run.segments.push(this._spawnAll(pick(segmentDefinitions), depth));
    // Moves the start of the next segment on by the fixed size plus a random whole number below
    // the variable part.
    run.lastSegmentDistance += run.segmentSize + Math.floor(chance() * run.segmentSizeVariable);
  }

  spawnCollectEffect(pickup: EntityGamePickup): EntityGameHiteffect {
    const { x, y } = pickup.worldPos;
    const effect = this._spawnEffect({ x, y, z: pickup.zValue });
    effect.setEffectId(COLLECT_BURST);
    // Gives -1 left of the middle, 1 right of it and 0 exactly on it, so the burst moves 10 pixels
    // away from the road's centre or stays put.
    const outwards = Math.sign(pickup.pos.x - game.screen.width / 2);
    effect.pos.x = pickup.pos.x + 10 * outwards;
    effect.pos.y = pickup.pos.y - 10;
    // The burst is ordered 15 below the runner. The order is set after settling and so needs the
    // sort that follows.
    effect.drawOrder = this._run.character.drawOrder - 15;
    game.world.sort();
    return effect;
  }

  /**
   * No effect id is set, so the burst keeps the default animation. Its x is the runner's from
   * spawning, and y is raised by 60 from the runner's own position.
   */
  spawnHitEffect(): EntityGameHiteffect {
    const { pos, zValue } = this._run.character;
    const effect = this._spawnEffect({ x: pos.x - game.screen.width / 2, y: 0, z: zValue });
    effect.pos.y = pos.y - 60;
    game.world.sortLater();
    return effect;
  }

  private _spawnEffect(place: Place): EntityGameHiteffect {
    const { pos } = this._run.character;
    const effect = game.world.spawn(EntityGameHiteffect, pos.x, pos.y);
    this._settle(effect, place);
    this._run.effects.push(effect);
    return effect;
  }
}

/**
 * The type is checked before anything is spawned in the last branch, so an unknown one leaves no
 * stray entity in the world.
 */
function make(type: number, id: number, x: number, y: number): EntityTrackObject | undefined {
  const { world } = game;
  if (type === ObjectType.Pickup) {
    const pickup = world.spawn(EntityGamePickup, x, y);
    pickup.setPickupId(id);
    return pickup;
  }
  if (type !== ObjectType.Background && type !== ObjectType.Obstacle) return undefined;
  const object =
    type === ObjectType.Obstacle
      ? world.spawn(EntityGameObstacle, x, y)
      : world.spawn(EntityGameBgObject, x, y);
  object.setImageId(id);
  return object;
}

/**
 * An entry that was never spawned counts as gone; otherwise its segment could not be removed.
 */
function isGone(object: EntityTrackObject | undefined): boolean {
  return !object || object.killed;
}
