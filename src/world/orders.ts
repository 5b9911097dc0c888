/** What figures are told to do: where to walk, and what the player's own figure goes for. */
import { TipManager } from '../core/prompts/TipManager';
import { StruckSceneUser } from '../protocol/records';
import { LookKind, StruckSceneMon } from '../protocol/scene';
import { Assist, type Target } from './Assist';
import { ActionProxy } from './actors/ActionProxy';
import { CollectAvatar } from './actors/CollectAvatar';
import { DropAvator } from './actors/DropAvator';
import { PlayerAvatar } from './actors/PlayerAvatar';
import { CollectCmd, collectAttackUpdate } from './commands/CollectCmd';
import { MyAttackCmd } from './commands/MyAttackCmd';
import { getMonster, getPlayer } from './figures';
import { GameMap } from './map/GameMap';
import { SceneModel } from './SceneModel';
import { moveToPos } from './walking';

/** The tip that says that somebody is in a fight already. */
const IS_FIGHTING = 256;

/**
 * The player has tapped the ground: the figure walks there and gives up whatever it was after. A tap on blocked ground
 * only ends auto-fight.
 */
export function steer(x: number, y: number) {
  const my = Assist.master;
  const map = GameMap.instance;
  if (!my || !map.inMapRange(x, y)) return;
  // Between two blocked corners the figure crosses a cell from which no way starts.
  const [sx, sy] = map.walkabel(my.posX, my.posY) ? [my.posX, my.posY] : [my.struck.x, my.struck.y];
  if (moveToPos(my, sx, sy, x, y)) collectAttackUpdate(0);
  else if (!Assist.running) return;
  Assist.stop();
  Assist.lastMyAttackCmd = undefined;
}

/** Makes the player's figure attack, collect or pick up a target. */
export function selectedTarget(target: Target | undefined) {
  const my = Assist.master;
  if (!my || (target instanceof ActionProxy && target.isDie)) return;
  // Collecting would begin anew with every tap, and never end for an impatient finger.
  if (target instanceof CollectAvatar && target === Assist.target && target.isAsked) return;
  if (target instanceof CollectAvatar || (target instanceof ActionProxy && target.isMonster())) {
    turnTo(target);
    my.forceClear();
    my.addAction(
      target instanceof CollectAvatar ? CollectCmd.install.init(target) : MyAttackCmd.creat().init(target),
    );
  } else if (target instanceof StruckSceneMon) attack(target, getMonster(target.id));
  else if (target instanceof StruckSceneUser) {
    if (SceneModel.isMyEnemy(target)) attack(target, getPlayer(target.playerid));
  } else if (target instanceof PlayerAvatar) challenge(target);
  else if (target instanceof DropAvator) attack(target, target);
  else if (!Assist.running) {
    collectAttackUpdate();
    Assist.target = undefined;
  }
}

/** Takes a figure off the map, and off the player's mind: the pool hands it out again as somebody else. */
export function dismiss(figure: ActionProxy | undefined) {
  if (Assist.target === figure) Assist.target = undefined;
  figure?.destory();
}

function challenge(player: PlayerAvatar) {
  if (player === Assist.master || !SceneModel.isMyEnemy(player.struck)) return;
  if (SceneModel.install.battlefieldRuns && player.struck.state === LookKind.FIGHTING)
    TipManager.install.showTip(IS_FIGHTING);
  else attack(player, player);
}

/** The figure gives up what it was after for something else. */
function turnTo(target: Target) {
  if (Assist.target instanceof CollectAvatar) Assist.target.collectUpdate(false);
  Assist.lastMyAttackCmd = undefined;
  Assist.target = target;
}

/** The step under way is finished first. */
function attack(target: Target, figure: ActionProxy | undefined) {
  const my = Assist.master;
  if (!my || !figure || figure.isDie || figure === my) return;
  turnTo(target);
  my.clearAllAction();
  my.addAction(MyAttackCmd.creat().init(figure));
}

Assist.pursue = selectedTarget;
