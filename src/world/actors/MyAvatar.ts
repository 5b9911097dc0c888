import { Assist } from '../Assist';
import { MoveCmd } from '../commands/MoveCmd';
import { PlayerAvatar } from './PlayerAvatar';

/** The player's own figure, one for the whole run. At the end of a walk it does what it walked there for. */
export class MyAvatar extends PlayerAvatar {
  /** A new level shows on the bars, not on the figure. */
  levelEffect() {}

  /** Where several arrive in one place, the player still sees the own figure. */
  override get sort(): number {
    return this.y + 0.5;
  }

  /** It only leaves its layer: no pool may hand it out as a stranger. */
  override destory() {
    this.forceClear();
    this.undress();
    this.removeSelf();
  }

  protected override findNext() {
    if (!this._queue.length && this._curCmd instanceof MoveCmd) this.waleCompleted();
    super.findNext();
  }

  private waleCompleted() {
    if (Assist.lastMyAttackCmd) this.addAction(Assist.lastMyAttackCmd, true);
    Assist.lastMyAttackCmd = undefined;
  }
}
