import { FlyCompositeMagic } from './FlyCompositeMagic';

/** Several bursts, fanned out around a point of the host: a fan whose parts stay where they are and don't fade. */
export class LaunchCompositeMagic extends FlyCompositeMagic {
  protected override get fadingTime(): number {
    return 0;
  }

  protected override move() {}
}
