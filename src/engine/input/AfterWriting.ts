import { timer } from '../time/time';
import { pointer } from './pointer';

/** Milliseconds in which another field may take the focus. */
const PAUSE = 450;

/**
 * Lowers what stood above a phone's keyboard. The press that ends the writing often goes to one of its buttons, so it
 * stays until the finger has left.
 */
export class AfterWriting {
  constructor(private readonly _lower: () => void) {}

  begin() {
    timer.once(PAUSE, this, this._try);
  }

  stop() {
    timer.clear(this, this._try);
  }

  private _try() {
    if (pointer.isPressed) this.begin();
    else this._lower();
  }
}
