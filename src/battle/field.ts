/** Who stands where in the fight that is shown. */
import { SkillVo } from '../config/skills';
import { Tables } from '../core/data/Tables';
import { SoundManager } from '../core/effects/SoundManager';
import { GameConfig } from '../core/GameConfig';
import type { MagicDataVo } from '../skills/MagicDataVo';
import { MagicManager } from '../skills/MagicManager';
import { BattleModel } from './BattleModel';
import type { GeneralBase } from './figures/GeneralBase';

/** By position; the fallen stay until the map changes. */
export const generals = new Map<number, GeneralBase>();

/** Skills above this id are let loose by full anger. */
const LAST_ORDINARY = 2000;

export const isRage = (skill: number) => skill > LAST_ORDINARY;

export const skillOf = (id: number): SkillVo | undefined => Tables.byId(SkillVo).get(id);

/** The effect that a skill or a buff names, unless an operator tries out another. */
export function effectOf(key: number | undefined): MagicDataVo | undefined {
  return MagicManager.of((GameConfig.isGM && BattleModel.install.tried.magic) || (key ?? ''));
}

/** A blow's sound cuts off the one before. */
export function soundSkill(skill: SkillVo | undefined) {
  SoundManager.stopAllSound();
  if (skill?.sound) SoundManager.playSound(`${GameConfig.soundPath}${skill.sound}.wav`);
}
