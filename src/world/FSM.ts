export interface State {
  enter(...params: unknown[]): void;
  tick(tick: number): void;
  exit(): void;
}

/** A state machine whose current state thinks once in a while. */
export class FSM {
  private _state: State | undefined;
  private _delay = 0;
  private _pastTime = 0;

  /** `delay`: milliseconds between two thoughts. */
  start(delay: number) {
    this._delay = delay;
    this._pastTime = 0;
  }

  update(tick: number) {
    this._pastTime += tick;
    if (!this._state || this._pastTime < this._delay) return;
    this._state.tick(tick);
    this._pastTime = 0;
  }

  changeState(state: State | undefined, ...params: unknown[]) {
    if (!state) return;
    this._state?.exit();
    this._state = state;
    state.enter(...params);
  }

  destory() {
    this._state?.exit();
    this._state = undefined;
  }
}
