/** The office: promotions for letters of recommendation or for money, and what the level reached adds to the team. */

import { OfficeConfigVo, OfficeDataVo } from '../../../src/config/office';
import { sharedTips } from '../../../src/config/sharedTips';
import { Promotion, Rqst10600, Rqst10601, Rspd10600, Rspd10601 } from '../../../src/protocol/office';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { placeLeft, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { teamShare } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { items, money, take } from '../items/bag';

const [config] = records(OfficeConfigVo);
const opening = openingOf('OFFICE');

export const office = part(
  'office',
  () => ({ rank: 1, lv: 1 }),
  (own) => {
    [own.rank, own.lv] = placeLeft(
      records(OfficeDataVo).map(({ rank, lv }) => [rank, lv]),
      [own.rank, own.lv],
    );
  },
);

const recordAt = ({ rank, lv }: { rank: number; lv: number }) =>
  records(OfficeDataVo).find((one) => one.rank === rank && one.lv === lv);

function tellOffice(player: Player) {
  const { rank, lv } = office(player);
  player.send(new Rspd10600({ type: rank, lv }));
}

on(Rqst10600, tellOffice);

on(Rqst10601, (player, { type }) => {
  opening.require(player);
  const own = office(player);
  const current = recordAt(own);
  const next = config.stepAfter(own.rank, own.lv);
  if (!current || !next) throw new Refusal(sharedTips.HIGHEST_LEVEL);
  take(player, [
    type === Promotion.NORMAL
      ? items(config.item_id, current.normal_cost)
      : money(config.moneyType, current.senior_cost),
  ]);
  [own.rank, own.lv] = next;
  did(player, 'office');
  player.send(new Rspd10601({ step: own.rank, lv: own.lv }));
});

teamShare((player) => (opening.isOpen(player) ? (recordAt(office(player))?.natures ?? []) : []));

command('office 3 10', 'An office by rank and level', (player, [rank, lv = '1']) => {
  const wanted = { rank: Number(rank), lv: Number(lv) };
  if (!recordAt(wanted)) throw new NotDone(`There is no office ${rank} ${lv}`);
  Object.assign(office(player), wanted);
  tellOffice(player);
});

onVeteran((player) => {
  Object.assign(office(player), { rank: 4, lv: 6 });
  tellOffice(player);
});
