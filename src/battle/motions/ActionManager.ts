/*
 * Maps action codes to motion classes and keeps one pool for each code. A figure's setAction asks
 * here: a code from the table yields a motion for its list, while another code yields nothing and
 * is left to the base class.
 */
import { Pool } from '../../engine/Pool';
import { ActionEnum } from '../../world/actors/ActionEnum';
import type { ActionBase } from './ActionBase';
import { AgoAttackAct } from './AgoAttackAct';
import { AttactAct } from './AttactAct';
import { BackAct } from './BackAct';
import { BackAgoAct } from './BackAgoAct';
import { CounterattackAct } from './CounterattackAct';
import { EnlargeAct } from './EnlargeAct';
import { SufferAct } from './SufferAct';

const motions: Record<string, (new (pool: string) => ActionBase) | undefined> = {
  [ActionEnum.B_ATTACK]: AttactAct,
  [ActionEnum.B_BACKAGO]: BackAgoAct,
  [ActionEnum.B_AGOATTACK]: AgoAttackAct,
  [ActionEnum.B_ENLARGE]: EnlargeAct,
  [ActionEnum.B_SUFFER]: SufferAct,
  [ActionEnum.B_BACK]: BackAct,
  [ActionEnum.B_COUNTERATTACK]: CounterattackAct,
};

/** Hands out the motions of a fight by their codes. */
export class ActionManager {
  static isMotion(act: string): boolean {
    return act in motions;
  }

  /** Nothing for a plain action, such as waiting. */
  static addAction(act: string, ...setUp: Parameters<ActionBase['init']>): ActionBase | undefined {
    const Motion = motions[act];
    // The motion keeps this key and returns itself under it in recovery, so taking and giving must
    // use the same string.
    const pool = `act${act}`;
    return Motion && Pool.take(pool, () => new Motion(pool)).init(...setUp);
  }
}
