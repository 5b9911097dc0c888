import { AttactAct } from './AttactAct';

const LIFE = 500;

/** A target strikes back. It hits nobody itself: its damage is part of the attack that it answers. */
export class CounterattackAct extends AttactAct {
  protected override get length(): number {
    return LIFE;
  }
}
