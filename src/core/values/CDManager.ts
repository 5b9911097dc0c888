import { time } from '../../engine/time/time';

interface CoolDown {
  total: number;
  surplus: number;
  since: number;
}

/** Cool-downs by key, in milliseconds of the local clock. */
export class CDManager {
  private static readonly _running = new Map<string | number, CoolDown>();

  /** `cd` is the whole cool-down, `surplus` what is left of it now. */
  static setCD(key: string | number, cd: number, surplus: number) {
    CDManager._running.set(key, { total: cd, surplus, since: time.now() });
  }

  static isReady(key: string | number): boolean {
    return CDManager._left(key) <= 0;
  }

  /** The part of the cool-down that is left, from 1 to 0. */
  static surplusPercent(key: string | number): number {
    const left = CDManager._left(key);
    return left > 0 ? left / CDManager._running.get(key)!.total : 0;
  }

  private static _left(key: string | number): number {
    const cd = CDManager._running.get(key);
    return cd ? cd.surplus - (time.now() - cd.since) : 0;
  }
}
