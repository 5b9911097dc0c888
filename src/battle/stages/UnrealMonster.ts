import { Pool } from '../../engine/Pool';
import { MonsterKind, type StruckSceneMon } from '../../protocol/scene';
import { Assist } from '../../world/Assist';
import type { ActionProxy } from '../../world/actors/ActionProxy';
import { MonsterAvatar } from '../../world/actors/MonsterAvatar';
import { AttackCmd } from '../../world/commands/AttackCmd';
import { MoveCmd } from '../../world/commands/MoveCmd';
import { moveToPos } from '../../world/walking';

const POOL = 'UnrealMonster';
/** In cells. */
const SIGHT = 10;
const REACH = 3;
/** Milliseconds between two looks at the player. */
const THINKING = 500;

/** A monster that only the client plays: while auto-fight runs it walks up to the player and strikes, for show. */
export class UnrealMonster extends MonsterAvatar {
  protected override readonly pool = POOL;
  private _freeTime = 0;

  static override create(): UnrealMonster {
    return Pool.take(POOL, () => new UnrealMonster());
  }

  override init(struck: StruckSceneMon) {
    super.init(struck);
    this._freeTime = 0;
  }

  override update(tick: number) {
    if (!Assist.running) return;
    super.update(tick);
    const target = Assist.master;
    if (!target || this.struck.mon_type !== MonsterKind.VIRTUAL || this._isBusyWith(target)) return;
    this._freeTime += tick;
    if (this._freeTime <= THINKING) return;
    this._freeTime = 0;
    if (this.distanceTo(target) <= SIGHT) this._fight(target);
  }

  private _isBusyWith({ posX, posY }: ActionProxy): boolean {
    const doing = this.currentCmd;
    if (doing instanceof MoveCmd) return this.targetX === posX && this.targetY === posY;
    return doing instanceof AttackCmd;
  }

  private _fight(target: ActionProxy) {
    if (this.distanceTo(target) <= REACH) return this.addAction(AttackCmd.creat().init(this, [target], 0));
    const short = 1 + Math.floor(Math.random() * REACH);
    moveToPos(this, this.posX, this.posY, target.posX, target.posY, short);
  }
}
