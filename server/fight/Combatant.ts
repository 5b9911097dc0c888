import { clamp } from '../../src/basics/numbers';
import { FULL, isLeft } from '../../src/protocol/battle';
import type { Attributes } from '../features/heroes/attributes';
import type { Entrant } from './sides';

/** The rows of the table `buff` that the rules know. */
export const Buff = {
  ATTACK_UP: 11,
  DEFENCE_UP: 12,
  SHIELD: 13,
  REGROWTH: 14,
  CRITICAL_UP: 15,
  /** Cancels the next stun or confusion. */
  AWAKE: 16,
  THORNS: 17,
  TOUGH: 18,
  STUNNED: 21,
  /** No rage skill. */
  SEALED: 22,
  BURNING: 23,
  POISONED: 24,
  BLEEDING: 25,
  DEFENCE_DOWN: 26,
  ATTACK_DOWN: 27,
  NO_HEALING: 28,
  PRESSED: 29,
  CONFUSED: 30,
} as const;

export interface HeldBuff {
  /** In percent. */
  strength: number;
  stacks: number;
  /** Turns of its holder that it still lasts. */
  rounds: number;
  /** The strength as a share of its giver's attack: what it shields, heals or burns. */
  points: number;
}

const FIRST_ANGER = 25;
/** Debuffs leave at least this share of attack and defence. */
const WEAKEST = 0.2;

/** A fighter while it fights. */
export class Combatant {
  life: number;
  anger: number;
  /** Life that it has lost in this fight, whatever was healed. */
  lost = 0;
  readonly buffs = new Map<number, HeldBuff>();

  constructor(
    readonly entrant: Entrant,
    readonly pos: number,
  ) {
    this.life = Math.min(entrant.life ?? Number.POSITIVE_INFINITY, this.own.hp);
    this.anger = entrant.anger ?? FIRST_ANGER;
  }

  /** Its attributes without buffs. */
  get own(): Attributes {
    return this.entrant.attributes;
  }

  get isAlive(): boolean {
    return this.life > 0;
  }

  /** Rounded up, so that a living fighter never shows 0. */
  get percent(): number {
    return Math.min(FULL, Math.ceil((FULL * this.life) / this.own.hp));
  }

  get att(): number {
    return this.own.att * Math.max(WEAKEST, 1 + this.share(Buff.ATTACK_UP) - this.share(Buff.ATTACK_DOWN));
  }

  get def(): number {
    return this.own.def * Math.max(WEAKEST, 1 + this.share(Buff.DEFENCE_UP) - this.share(Buff.DEFENCE_DOWN));
  }

  isWith(other: Combatant): boolean {
    return isLeft(this.pos) === isLeft(other.pos);
  }

  /** All stacks of a buff together, 1 for a hundred percent. */
  share(buff: number): number {
    const held = this.buffs.get(buff);
    return held ? (held.strength * held.stacks) / 100 : 0;
  }

  addAnger(amount: number) {
    this.anger = clamp(this.anger + amount, 0, FULL);
  }
}
