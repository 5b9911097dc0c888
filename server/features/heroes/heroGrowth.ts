/** What a hero's own training is worth, by the tables of levels, culture, talents and souls. */
import {
  type GeneralBaseVo,
  GeneralConfigVo,
  GeneralCultureVo,
  GeneralUpgradeVo,
  SoulVo,
  StrengVo,
} from '../../../src/config/heroes';
import { SoulForm } from '../../../src/protocol/heroes';
import { records } from '../../core/sheets';
import { type Bonus, type Figures, parseBonuses, percent, WHOLE } from './attributes';

export interface Training {
  lv: number;
  exp: number;
  /** The culture level, and the progress towards the next. */
  streng: number;
  progress: number;
  soul_lv: number;
  soul_star: number;
  /** A `SoulForm`. Without one, the attack form's values hold. */
  form: number;
  isGod: number;
  /** Something was spent on its aptitudes. */
  isRefined: boolean;
}

export const UNTRAINED: Training = {
  lv: 1,
  exp: 0,
  streng: 0,
  progress: 0,
  soul_lv: 0,
  soul_star: 0,
  form: 0,
  isGod: 0,
  isRefined: false,
};

/** A hero's figures by its star, level, culture and soul: what all other growth adds its percentages to. */
export function ownFigures(record: GeneralBaseVo, training: Training): Figures {
  const levels = records(GeneralUpgradeVo);
  const level = levels[Math.min(training.lv, levels.length) - 1];
  const gain = { att: WHOLE, def: WHOLE, hp: WHOLE };
  const add = (times: number, att: number, def: number, hp: number) => {
    gain.att += times * att;
    gain.def += times * def;
    gain.hp += times * hp;
  };
  for (const step of records(GeneralCultureVo))
    if (step.lv < training.streng) add(1, step.att, step.def, step.life);
  for (const step of records(SoulVo)) {
    if (step.id !== record.soul) continue;
    const times = timesTaken(step, training);
    if (training.form === SoulForm.DEFENCE) add(times, step.def_att, step.def_def, step.def_life);
    else add(times, step.att_att, step.att_def, step.att_life);
  }
  return {
    att: (record.att * level.att * gain.att) / WHOLE ** 2,
    def: (record.def * level.def * gain.def) / WHOLE ** 2,
    hp: (record.hp * level.life * gain.hp) / WHOLE ** 2,
  };
}

/** How often a hero has taken a step of its soul. */
export function timesTaken({ lv, type }: SoulVo, { soul_lv, soul_star }: Training): number {
  if (lv < soul_lv) return type ? 1 : records(GeneralConfigVo)[0].soul_star_max;
  return lv === soul_lv && !type ? soul_star : 0;
}

/** The talents that a hero has reached, the effects of its soul level, and its deifying. */
export function ownBonuses(record: GeneralBaseVo, { streng, soul_lv, form, isGod }: Training): Bonus[] {
  const talents = records(StrengVo).filter(({ id, lv }) => id === record.talent && lv <= streng);
  const soul = records(SoulVo).find(({ id, lv, type }) => id === record.soul && lv === soul_lv && !type);
  const divine = isGod * record.consume * Number(records(GeneralConfigVo)[0].notes.god_percent);
  return [
    ...percent(divine, divine, divine),
    ...talents.flatMap(({ notes }) => parseBonuses(notes.bonus)),
    ...parseBonuses(form === SoulForm.DEFENCE ? soul?.notes.def_bonus : soul?.notes.att_bonus),
  ];
}
