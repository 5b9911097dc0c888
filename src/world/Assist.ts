import { Tools } from '../core/values/Tools';
import { frameTimer } from '../engine/time/time';
import { StruckSceneUser } from '../protocol/records';
import { StruckSceneMon } from '../protocol/scene';
import type { ActionProxy } from './actors/ActionProxy';
import { DropAvator } from './actors/DropAvator';
import { MonsterAvatar } from './actors/MonsterAvatar';
import type { MyAvatar } from './actors/MyAvatar';
import { PlayerAvatar } from './actors/PlayerAvatar';
import type { CmdBase } from './commands/CmdBase';
import { MoveCmd } from './commands/MoveCmd';
import { getPlayer } from './figures';
import { SceneModel } from './SceneModel';

/** A figure, or the record of one. */
export type Target = ActionProxy | StruckSceneMon | StruckSceneUser;

/** Milliseconds between two looks around. */
const PERIOD = 500;

/** Auto-fight: the player's figure picks the nearest enemy and attacks it, then the next. */
export class Assist {
  static running = false;
  static master: MyAvatar | undefined;
  /** What the player's figure fights, collects or picks up. */
  static target: Target | undefined;
  /** The command that waits for the end of the walk. */
  static lastMyAttackCmd: CmdBase | undefined;
  /** Makes the player's figure go for a target (`orders.ts`). */
  static pursue: (target: Target | undefined) => void = () => {};
  /** Stages are challenged by themselves. */
  static auto = false;

  static start() {
    if (Assist.running || !Assist.master) return;
    Assist.running = true;
    frameTimer.loop(PERIOD, Assist, Assist.loop);
    Assist.loop();
  }

  static stop() {
    Assist.target = undefined;
    Assist.running = false;
    frameTimer.clear(Assist, Assist.loop);
  }

  static loop() {
    if (!Assist.hasTarget) Assist.target = Assist.findMonster();
    else if (!Assist._isOnItsWay) Assist.pursue(Assist.target);
  }

  /** Whether the target is still worth it. A monster is followed by its record from then on. */
  static get hasTarget(): boolean {
    const { allMonster, allPlayer } = SceneModel.install;
    const { target } = Assist;
    if (target instanceof DropAvator) return target.baseData !== undefined;
    if (target instanceof StruckSceneUser) return (getPlayer(target.playerid)?.hp ?? 0) > 0;
    if (target instanceof PlayerAvatar) return allPlayer.has(target.struck.playerid) && target.hp > 0;
    const monster = target instanceof MonsterAvatar ? target.struck : target;
    if (!(monster instanceof StruckSceneMon)) return false;
    const current = allMonster.get(monster.id);
    Assist.target = current;
    return (current?.hp ?? 0) > 0;
  }

  /** The nearest enemy; of two the one with the lower id. */
  static findMonster(): StruckSceneMon | undefined {
    const { master } = Assist;
    if (!master) return undefined;
    const steps = ({ x, y }: StruckSceneMon) => Tools.getDistance(master.posX, master.posY, x, y);
    return SceneModel.install.enemies.sort((a, b) => steps(a) - steps(b))[0];
  }

  private static get _isOnItsWay(): boolean {
    const { master, target } = Assist;
    const doing = master?.currentCmd;
    if (doing?.isAttack) return true;
    return doing instanceof MoveCmd && master?.targetX === target?.x && master?.targetY === target?.y;
  }
}
