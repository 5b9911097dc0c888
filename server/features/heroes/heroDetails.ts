/** What the details of a hero ask for, and the choice of its soul form. */

import { clamp, whole } from '../../../src/basics/numbers';
import { GeneralConfigVo } from '../../../src/config/heroes';
import {
  Rqst10900,
  Rqst10902,
  Rqst10903,
  Rqst10904,
  Rspd10900,
  Rspd10902,
  Rspd10903,
  Rspd10904,
  SOUL_FORM_LEVEL,
  SoulForm,
} from '../../../src/protocol/heroes';
import { StruckGoodsAddInfo, StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { command, on, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { take, tellPieces } from '../items/bag';
import { type Attributes, attributeTypes } from './attributes';
import { attributesOf, describeHero, heroOf, lineupOf, train } from './heroes';

/**
 * Answers questions about a single hero and lets the player choose its soul form. The questions
 * work out attributes through `attributesOf` and turn them into message entries with `listed`,
 * which the training replies use too. Only the choice of a form, and the command at the end,
 * change a hero, both through `train`.
 */
const WRONG_FORM = 544;

const FIGURES = ['att', 'def', 'hp'] as const;
const DETAILS = [...FIGURES, 'crit', 'critResist', 'hit', 'dodge', 'damageBonus', 'damageReduction'] as const;

/** Attributes as messages list them. */
export const listed = (attributes: Attributes, names: readonly (keyof Attributes)[] = FIGURES) =>
  names.map(
    (name) => new StruckGoodsAddInfo({ add_module: attributeTypes[name], add_num: attributes[name] }),
  );

on(Rqst10900, (player, { id }) =>
  player.send(new Rspd10900({ list: listed(attributesOf(player, heroOf(player, id)), DETAILS) })),
);

on(Rqst10902, (player, { id, type }) =>
  player.send(new Rspd10902({ list: [describeHero(player, heroOf(player, id))], type })),
);

/** Both forms with the soul fully grown. */
on(Rqst10903, (player, { id }) => {
  const { soul_max, soul_star_max } = records(GeneralConfigVo)[0];
  // A copy with the soul at its maximum, so the preview changes nothing on the hero itself.
  const grown = { ...heroOf(player, id), soul_lv: soul_max, soul_star: soul_star_max };
  const inForm = (form: number) => listed(attributesOf(player, { ...grown, form }));
  player.send(new Rspd10903({ att_list: inForm(SoulForm.ATTACK), def_list: inForm(SoulForm.DEFENCE) }));
});

on(Rqst10904, (player, { id, type }) => {
  const { record, soul_lv, form } = heroOf(player, id);
  const isForm = type === SoulForm.ATTACK || type === SoulForm.DEFENCE;
  // Refuses unknown forms, the form already chosen, heroes without a soul path, and souls below
  // the level that opens the forms.
  if (!isForm || type === form || !record.soul || soul_lv < SOUL_FORM_LEVEL) throw new Refusal(WRONG_FORM);
  const { soulchange } = records(GeneralConfigVo)[0];
  // The first choice is free, as `form` is still 0; each later change costs one item. It is taken
  // before `train`, so a player who can't pay keeps the old form.
  if (form) take(player, [new StruckReward({ type: GoodsTypeEnum.ITEM, id: soulchange, num: 1 })]);
  train(player, id, { form: type });
  // The client asks for the hero when it has the reply.
  tellPieces(player, [id]);
  player.send(new Rspd10904({ id }));
});

command('soul 5', "The soul level of the lineup's heroes that have a soul path", (player, [level]) => {
  // Kept within 0 and the highest soul level, so a larger number gives the maximum.
  const soul_lv = clamp(whole(level), 0, records(GeneralConfigVo)[0].soul_max);
  // Soul stars start again at 0, because they belong to the level that was replaced.
  for (const { id, record } of lineupOf(player))
    if (record.soul) train(player, id, { soul_lv, soul_star: 0 });
});
