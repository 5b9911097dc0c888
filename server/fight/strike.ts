/** One hit: whether it lands, its damage, and what is reflected to the attacker. */

import { clamp } from '../../src/basics/numbers';
import { HurtType, isTalisman } from '../../src/protocol/battle';
import type { Random } from '../core/Random';
import { WHOLE } from '../features/heroes/attributes';
import type { Blow } from './Blow';
import { Buff, type Combatant } from './Combatant';
import { type Skill, shareOf } from './skills';

/** The base rates, before any bonus. */
const DODGE = 0.03;
const CRITICAL = 0.1;
const CRITICAL_DAMAGE = 1.5;
/** The cap on every rate of avoidance. */
const MOST_AVOIDED = 0.75;
const RESTRAINT = 1.25;
const ELEMENTS = 5;
/** Damage scatters by this much to either side. */
const SCATTER = 0.05;
/** Finishing skills count a target as weak below this share of its life. */
const WEAK = 0.3;
/** The career whose fighters counter. */
const DEFENDER = 7;
/** The chance that a defender counters a melee attack, and the share of their attack that it deals. */
const COUNTER = { chance: 0.3, rate: 0.6 };

const avoided = (share: number) => 1 - clamp(share, 0, MOST_AVOIDED);

/** Metal, wood, earth, water, fire: each beats the next. */
const beats = ({ entrant: one }: Combatant, { entrant: other }: Combatant) =>
  one.faction > 0 && (one.faction % ELEMENTS) + 1 === other.faction;

/** Defence as high as the attack halves the damage. */
function damageOf(from: Combatant, to: Combatant, rate: number): number {
  const att = from.att * avoided(to.own.breakAtt / WHOLE);
  const def = to.def * avoided(from.own.breakDef / WHOLE);
  const through = att * rate * (att / (att + def || 1) + from.own.extraDamage / WHOLE);
  const raised = (1 + from.own.damageBonus / WHOLE) / avoided(from.own.breakHp / WHOLE);
  return through * raised * avoided(to.own.damageReduction / WHOLE + to.share(Buff.TOUGH));
}

/** Returns whether it landed. */
export function strike(blow: Blow, from: Combatant, to: Combatant, skill: Skill, random: Random): boolean {
  if (random.fraction() > avoided(DODGE + (to.own.dodge - from.own.hit) / WHOLE)) {
    blow.note(to, HurtType.DODGE);
    return false;
  }
  const critical = CRITICAL + (from.own.crit - to.own.critResist) / WHOLE + from.share(Buff.CRITICAL_UP);
  const isCritical = random.fraction() < critical;
  let damage = damageOf(from, to, skill.rate) * (1 + SCATTER * (2 * random.fraction() - 1));
  if (isCritical) damage *= CRITICAL_DAMAGE + from.own.critDamage / WHOLE;
  if (beats(from, to)) damage *= RESTRAINT + from.own.restraint / WHOLE;
  if (to.life < WEAK * to.own.hp) damage *= 1 + shareOf(skill, 'finish');
  const thorns = to.own.reflect / WHOLE + to.share(Buff.THORNS);
  blow.wound(
    to,
    damage,
    isCritical ? HurtType.CRITICAL : beats(from, to) ? HurtType.RESTRAINT : HurtType.HIT,
  );
  if (isTalisman(from.pos)) return true;

  blow.heal(from, damage * (from.own.lifeSteal / WHOLE + shareOf(skill, 'drain')), HurtType.DRAIN, to);
  if (thorns > 0 && from.isAlive) blow.wound(from, damage * thorns, HurtType.REBOUND, to);
  const mayCounter = skill.isClose && to.entrant.career === DEFENDER && !to.buffs.has(Buff.STUNNED);
  if (mayCounter && to.isAlive && from.isAlive && random.fraction() < COUNTER.chance)
    blow.wound(from, damageOf(to, from, COUNTER.rate), HurtType.COUNTER, to);
  return true;
}
