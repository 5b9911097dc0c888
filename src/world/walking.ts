/** How figures find their way. */
import { Assist } from './Assist';
import type { ActionProxy } from './actors/ActionProxy';
import { PlayerAvatar } from './actors/PlayerAvatar';
import { MoveCmd, MoveMode } from './commands/MoveCmd';
import { GameMap } from './map/GameMap';
import { SceneModel } from './SceneModel';

/** Sends a figure on its way, to stop `offset` cells short of the goal. Returns whether it has a step to take. */
export function moveToPos(
  actor: ActionProxy,
  sx: number,
  sy: number,
  ex: number,
  ey: number,
  offset = 0,
  moveMode: number = MoveMode.WALK,
): boolean {
  const map = GameMap.instance;
  if (actor.isDie) return false;
  if (!map.ready) {
    // The player's own figure waits for the ground: a leap could end in the mountains.
    if (actor.isMy) return false;
    actor.headFor(ex, ey);
    if (actor instanceof PlayerAvatar || actor.isMonster()) actor.updatePos();
    return false;
  }
  const isStuck = SceneModel.install.map?.assist === 1 && !(map.walkabel(sx, sy) && map.walkabel(ex, ey));
  const path = isStuck ? map.beelinePath(sx, sy, ex, ey) : map.findPath(sx, sy, ex, ey);
  if (!path) return false;
  actor.clearAllAction();
  for (const cell of path.slice(offset, -1).reverse())
    if (cell) actor.addAction(MoveCmd.creat().init(actor, cell.world_x, cell.world_y, moveMode));
  if (!actor.queue.length) return false;
  actor.targetX = ex;
  actor.targetY = ey;
  return true;
}

export function myMove(x: number, y: number, offset = 0, moveMode: number = MoveMode.WALK): boolean {
  const my = Assist.master;
  return my !== undefined && moveToPos(my, my.posX, my.posY, x, y, offset, moveMode);
}
