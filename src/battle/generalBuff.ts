/** What a blow does to one of its targets: bars and buffs change at once, the figure reacts, and the numbers follow. */
import { FULL, HurtType, type StruckBattle_Def, type StruckHurt_Info } from '../protocol/battle';
import { ActionEnum } from '../world/actors/ActionEnum';
import { BattleModel, type Fighter } from './BattleModel';
import { generals, isRage, skillOf } from './field';
import { BattleGeneralAvator } from './figures/BattleGeneralAvator';
import type { GeneralBase } from './figures/GeneralBase';
import { HitNumbers } from './HitNumbers';

const model = BattleModel.install;
const numbers = HitNumbers.install;

/**
 * A position whose figure is missing or isn't a BattleGeneralAvator is left alone.
 */
export function generalBuff(target: StruckBattle_Def, skill: number, attacker: Fighter | undefined) {
  const card = generals.get(target.pos);
  if (!(card instanceof BattleGeneralAvator)) return;
  if (model.isStory) hitInStory(card, target.hurt_info[0]?.number ?? 0, skill);
  else {
    // The report's totals go in first; an ANGER entry among the hurts may still replace mp.
    card.hp = target.hp;
    card.mp = target.anger;
    for (const hurt of target.hurt_info) showHurt(card, hurt, skill, attacker && generals.get(attacker.pos));
  }
  card.updateDie();
}

function showHurt(card: BattleGeneralAvator, hurt: StruckHurt_Info, skill: number, attacker?: GeneralBase) {
  const { type, number } = hurt;
  // Types above PRESSURE go to the buffs, so the branches below see only types up to it.
  if (type > HurtType.PRESSURE) card.updateBuff(hurt);
  else if (type === HurtType.ANGER) card.mp = number;
  else if (type === HurtType.DODGE) {
    card.setAction(ActionEnum.B_BACK);
    numbers.showDodge(card);
  } else if (type === HurtType.REBOUND || type === HurtType.COUNTER || type === HurtType.DRAIN) {
    if (type === HurtType.COUNTER) card.setAction(ActionEnum.B_COUNTERATTACK);
    // These numbers appear at the attacker, and without its figure none are shown.
    if (attacker) numbers.showAtAttacker(attacker, number, type);
  } else {
    numbers.showHit(card, number, type, skill);
    suffer(card, type, skill);
  }
}

/** The script gives damage in percent of the target's life; rage skills add to it. */
function hitInStory(card: BattleGeneralAvator, percent: number, skill: number) {
  const fighter = card.baseData;
  if (!fighter || card.isDie) return;
  const { anger, add } = model.plotConfig;
  const { life = FULL, life_max = FULL } = fighter;
  const type = skillOf(skill)?.isMedical ? HurtType.HEAL : HurtType.HIT;
  // With life_max 2000 and a percent of a quarter of FULL the amount is 500; a life of 300 then
  // stops at 0, and healing stops at life_max.
  const amount = Math.floor((life_max * (percent + (isRage(skill) ? add : 0))) / FULL);
  fighter.life = type === HurtType.HEAL ? Math.min(life_max, life + amount) : Math.max(0, life - amount);
  card.hp = Math.floor((fighter.life * FULL) / life_max);
  card.mp += anger;
  numbers.showHit(card, amount, type, skill);
  // Passing 0 keeps the skill that struck from deciding how long and hard the figure shakes.
  suffer(card, type, 0);
}

/**
 * Healing shakes the figure too, but without the flinch. The shake is dropped while another motion
 * plays or waits, so a counterattack queued by an earlier hurt goes on undisturbed.
 */
function suffer(card: BattleGeneralAvator, type: number, skill: number) {
  if (type !== HurtType.HEAL) card.flinch();
  card.setAction(ActionEnum.B_SUFFER, false, 0, undefined, skill);
}
