import { AttactAct } from './AttactAct';

const LIFE = 1100;

/** An attack that takes a little longer and doesn't wait for its animation. */
export class AgoAttackAct extends AttactAct {
  protected override get length(): number {
    return this.tuned(LIFE);
  }
}
