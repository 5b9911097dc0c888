/*
 * Plays out one use of a skill entirely within the constructor, so the caller only has to read the
 * finished `blow`. The steps build on each other: a side is chosen, its targets are struck or
 * healed, and those whom the skill landed on are gathered in `_hit`, which then decides who may be
 * stunned or confused and who receives further effects. Chance comes from the one `Random` passed
 * in, so adding, dropping or reordering a draw changes the rest of the fight.
 */
import { BuffVo } from '../../src/config/skills';
import { HurtType, REVIVE } from '../../src/protocol/battle';
import type { Random } from '../core/Random';
import { recordOf } from '../core/sheets';
import { WHOLE } from '../features/heroes/attributes';
import { Blow } from './Blow';
import { Buff, type Combatant } from './Combatant';
import { type Skill, type SkillEffect, targetsOf } from './skills';
import { strike } from './strike';

const ANGER_WHEN_HIT = 12;
/** Skills with the keyword `extra` hit their first target twice when there are fewer enemies than this. */
const CROWD = 5;
/** For each control buff, the attribute that inflicts it on a hit and the one that resists it. */
const CONTROLS: Record<number, readonly ['stun' | 'confuse', 'stunResist' | 'confuseResist'] | undefined> = {
  [Buff.STUNNED]: ['stun', 'stunResist'],
  [Buff.CONFUSED]: ['confuse', 'confuseResist'],
};

/** One use of a skill: its hits or its healing, then what else it brings. */
export class Cast {
  readonly blow = new Blow();
  /**
   * Also keeps targets that the hit killed, which is how the `kill` effects find out. As a set, it
   * counts a target struck twice once, so anger and control rolls come once.
   */
  private readonly _hit = new Set<Combatant>();

  constructor(
    private readonly _user: Combatant,
    private readonly _skill: Skill,
    private readonly _field: readonly Combatant[],
    private readonly _random: Random,
  ) {
    const side = this._aimedAt();
    const targets = targetsOf(_skill, _user, side, _random);
    const isTwice = side.length < CROWD && _skill.effects.some(({ what }) => what === 'extra');
    for (const target of isTwice ? [...targets, targets[0]] : targets) this._reach(target);
    if (!_skill.helps && _skill.rate) for (const target of this._hit) this._afterHit(target);
    // Recipients are looked up afresh for each effect, so one effect sees what the previous did:
    // after a revival, the next `fallen` effect picks another fighter.
    for (const effect of _skill.effects) for (const who of this._whom(effect.whom)) this._bring(effect, who);
  }

  /** A confused fighter targets their own side half of the time. */
  private _aimedAt(): Combatant[] {
    const { _user: user, _skill: skill } = this;
    const living = this._field.filter((one) => one.isAlive);
    const meant = living.filter((one) => one.isWith(user) === skill.helps);
    // The draw is made only for a confused user. A helping skill that goes astray lands on the
    // foes.
    if (!user.buffs.has(Buff.CONFUSED) || this._random.fraction() < 0.5) return meant;
    const others = living.filter((one) => one !== user && !meant.includes(one));
    return others.length ? others : meant;
  }

  private _reach(target: Combatant) {
    const { blow, _user: user, _skill: skill } = this;
    if (!target.isAlive) return;
    blow.reach(target);
    if (skill.helps) blow.heal(target, user.att * skill.rate, HurtType.HEAL);
    // Helping skills and those without a rate can't miss; otherwise `strike` decides.
    if (skill.helps || !skill.rate || strike(blow, user, target, skill, this._random)) this._hit.add(target);
  }

  private _afterHit(target: Combatant) {
    if (!target.isAlive) return;
    target.addAnger(ANGER_WHEN_HIT);
    for (const buff of [Buff.STUNNED, Buff.CONFUSED]) {
      const chance = this._user.own[CONTROLS[buff]![0]] / WHOLE;
      if (chance) this._lay(target, buff, { amount: 0, rounds: 1, chance });
    }
  }

  private _whom(whom: string): Combatant[] {
    const allies = this._field.filter((one) => one.isWith(this._user));
    // Empty for a user who has died or, like a talisman, isn't in the field.
    const self = allies.filter((one) => one === this._user && one.isAlive);
    if (whom === 'hit') return [...this._hit].filter((one) => one.isAlive);
    if (whom === 'allies') return allies.filter((one) => one.isAlive);
    if (whom === 'fallen') return allies.filter((one) => !one.isAlive).slice(0, 1);
    if (whom === 'kill') return [...this._hit].some((one) => !one.isAlive) ? self : [];
    return self;
  }

  /** Applies a skill's effects. The keywords again, extra, finish and drain are handled with the hits. */
  private _bring(effect: SkillEffect, who: Combatant) {
    const { blow } = this;
    // Keywords become NaN, which is falsy, so those not handled below do nothing.
    const buff = Number(effect.what);
    if (effect.what === 'anger') {
      who.addAnger(effect.amount);
      blow.note(who, HurtType.ANGER, who.anger);
    } else if (effect.what === 'cleanse') {
      for (const id of [...who.buffs.keys()]) if (!recordOf(BuffVo, id)?.is_good) blow.lift(who, id);
    } else if (buff === REVIVE) {
      if (this._random.fraction() >= effect.chance) return;
      // Set directly because `Blow.heal` ignores the dead. With 1000 hp and an amount of 30, the
      // fighter returns with 300.
      who.life = Math.ceil((who.own.hp * effect.amount) / 100);
      blow.note(who, REVIVE, 1, effect.amount);
      blow.note(who, HurtType.HEAL, who.life);
    } else if (buff) this._lay(who, buff, effect);
  }

  private _lay(who: Combatant, buff: number, effect: Pick<SkillEffect, 'amount' | 'rounds' | 'chance'>) {
    const { amount, rounds, chance } = effect;
    const resist = CONTROLS[buff]?.[1];
    // A chance of 0.5 against a resistance of 0.2 succeeds on draws below 0.3.
    if (this._random.fraction() >= chance - (resist ? who.own[resist] / WHOLE : 0)) return;
    // Only a control that passed its roll uses up this buff, and it is then not applied.
    if (resist && who.buffs.has(Buff.AWAKE)) this.blow.lift(who, Buff.AWAKE);
    else this.blow.lay(who, buff, { strength: amount, rounds, points: (this._user.att * amount) / 100 });
  }
}
