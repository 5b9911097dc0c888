/** Fashions: activated once against their price, then worn at will. All that are activated strengthen the team. */

import { Base_fashionVo } from '../../../src/config/fashion';
import {
  FashionAction,
  Rqst11004,
  Rqst11005,
  Rqst11006,
  Rspd11004,
  Rspd11005,
  Rspd11006,
} from '../../../src/protocol/fashion';
import { StruckIdList } from '../../../src/protocol/records';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, Refusal } from '../../core/registry';
import { recordOf } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { ALREADY_ACTIVATED, NOT_ACTIVATED } from '../account/looks';
import { parseBonuses, totalsOf } from '../heroes/attributes';
import { teamShare } from '../heroes/heroes';
import { measure } from '../hud/deeds';
import { take } from '../items/bag';
import { wear } from '../world/scene';

/** A body, a wing and a mount. */
const OF_A_VETERAN = [222, 232, 241];

const opening = openingOf('FASHION');
const wardrobe = part('fashion', () => ({ owned: [] as number[] }));

const fashionsOf = (player: Player) =>
  wardrobe(player).owned.flatMap((id) => recordOf(Base_fashionVo, id) ?? []);
const bonusesOf = (player: Player) => fashionsOf(player).flatMap(({ notes }) => parseBonuses(notes.bonus));

on(Rqst11004, (player) => player.send(new Rspd11004({ natures: totalsOf(bonusesOf(player)) })));

on(Rqst11005, (player, { type }) => {
  const ids = fashionsOf(player)
    .filter((one) => one.type === type)
    .map(({ id }) => new StruckIdList({ id }));
  player.send(new Rspd11005({ type, ids }));
});

on(Rqst11006, (player, { type, id }) => {
  opening.require(player);
  const fashion = recordOf(Base_fashionVo, id);
  const { owned } = wardrobe(player);
  if (!fashion) throw new Refusal(NOT_ACTIVATED);
  if (type === FashionAction.ACTIVATE) {
    if (owned.includes(id)) throw new Refusal(ALREADY_ACTIVATED);
    take(player, [fashion.price]);
    owned.push(id);
    player.send(new Rspd11006({ type, id }));
    return;
  }
  if (!owned.includes(id)) throw new Refusal(NOT_ACTIVATED);
  player.send(new Rspd11006({ type: FashionAction.WEAR, id }));
  wear(player, fashion.type, id);
});

teamShare(bonusesOf);
measure('fashion', (player) => fashionsOf(player).length);

onVeteran((player) => {
  wardrobe(player).owned = [...OF_A_VETERAN];
  for (const { type, id } of fashionsOf(player)) wear(player, type, id);
});
