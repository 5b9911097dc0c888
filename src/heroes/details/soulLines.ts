import type { GeneralBaseVo } from '../../config/heroes';
import { SoulForm } from '../../protocol/heroes';
import { GeneralModel } from '../GeneralModel';

const FULL_LEVEL = 10;
const NOTHING = ['-1', '0'];

/** The effects of a soul form at a level, by itself the highest. Without a form those of the attack form hold. */
export function soulLines({ soul }: GeneralBaseVo, form: number, level = FULL_LEVEL): string[] {
  const step = GeneralModel.instance.soulVos.get(`${soul}_${level}_0`);
  if (!step || NOTHING.includes(step.tips_att)) return [];
  return (form === SoulForm.DEFENCE ? step.tips_def : step.tips_att).split('|');
}
