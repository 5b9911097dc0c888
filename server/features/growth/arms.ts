/** Emblems: sold for real money, each tier once and in order. */

import { ArmsVo } from '../../../src/config/arms';
import { Rqst12900, Rspd12900 } from '../../../src/protocol/arms';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on } from '../../core/registry';
import { records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { dotsFrom } from '../account/player';
import { payBack, sell } from '../economy/payment';
import { parseBonuses, totalsOf } from '../heroes/attributes';
import { teamShare } from '../heroes/heroes';

const DOT_TAB = 2;

const opening = openingOf('ARMS');
const tiers = records(ArmsVo);
const arms = part('arms', () => ({ tier: 0, hasLooked: false }));

const bonusesOf = (player: Player) =>
  tiers.slice(0, arms(player).tier).flatMap(({ notes }) => parseBonuses(notes.bonus));

function tellArms(player: Player) {
  player.send(new Rspd12900({ list: totalsOf(bonusesOf(player)), id: arms(player).tier }));
}

// Only a query, whatever tier it names: buying goes through `sell`.
on(Rqst12900, (player) => {
  arms(player).hasLooked = true;
  tellArms(player);
});

sell(
  tiers.map(({ payid }) => payid),
  {
    offers: (player, { id }) => opening.isOpen(player) && tiers[arms(player).tier]?.payid === id,
    deliver(player, product) {
      if (tiers[arms(player).tier]?.payid !== product.id) return payBack(player, product);
      arms(player).tier++;
      tellArms(player);
    },
  },
);

dotsFrom((player) => (opening.isOpen(player) && !arms(player).hasLooked ? [opening.dot(DOT_TAB)] : []));

teamShare(bonusesOf);

onVeteran((player) => {
  arms(player).tier = 3;
});
