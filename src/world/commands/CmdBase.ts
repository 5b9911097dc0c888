/** One thing that an actor does, from its queue: a step, a blow. */
export abstract class CmdBase {
  /** Whether the player goes for a target by it. */
  readonly isAttack: boolean = false;
  /** Milliseconds that it has run. */
  protected _pastTime = 0;

  /** The actor asks at the start of every frame. */
  abstract get isOver(): boolean;

  /** Once, when its turn has come. It may clear its actor's queue, itself included: touch no field after that. */
  execute() {}

  update(tick: number) {
    this._pastTime += tick;
  }

  /** Once, when it leaves its actor, whether it has run or not. */
  recovery() {
    this._pastTime = 0;
  }
}
