/** Encounters: now and then one of the server's people turns up on the player's road, and can be challenged there. */

import { numbersIn } from '../../../src/basics/numbers';
import { parseRewards } from '../../../src/config/kinds';
import { EncounterConfigVo } from '../../../src/config/world';
import { Rqst13204, Rspd13204 } from '../../../src/protocol/encounter';
import { MapTypeEnum, Rspd10103 } from '../../../src/protocol/scene';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { Random } from '../../core/Random';
import { on, onSecond, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { teamSide } from '../../fight/sides';
import { openingOf } from '../account/functions';
import { another, type Somebody, somebody } from '../account/somebody';
import { DUEL_MAP, fight } from '../battle/battle';
import { did, timesToday } from '../hud/deeds';
import { give } from '../items/bag';
import { wronged } from '../social/revenge';
import { companyOf, placeOf, populate } from '../world/scene';
import { drawSome, figureOf, matchesFor } from './duels';

/** The most who wait by the road, and from how many people of about the player's power they are drawn. */
const WAITING = 3;
const MATCHES = 30;
const tips = { GONE: 832, NO_REWARD_LEFT: 833 };

const opening = openingOf('ENCOUNTER');
const [{ notes }] = records(EncounterConfigVo);
const loot = parseRewards(notes.loot);
/** The percent with which each thing of the loot falls. */
const odds = numbersIn(notes.odds);

export const road = part('encounters', () => ({ met: [] as number[], next: 0 }));

populate((player, map) => {
  if (map.type !== MapTypeEnum.ASSIST) return {};
  return {
    users: road(player)
      .met.flatMap((id) => somebody(player, id) ?? [])
      .map(figureOf),
  };
});

function meet(player: Player) {
  const own = road(player);
  own.next = player.world.clock.now() + Number(notes.every);
  const strangers = matchesFor(player, MATCHES).filter(({ id }) => !own.met.includes(id));
  // A separate random sequence, so that encounters don't change the player's own.
  const newcomers = drawSome({ random: new Random({ chance: player.id + own.next }) }, strangers, 1);
  own.met.push(...newcomers.map(({ id }) => id));
  player.send(new Rspd10103({ playerdata: newcomers.map(figureOf) }));
}

onSecond((player) => {
  if (!opening.isOpen(player) || placeOf(player)?.map.type !== MapTypeEnum.ASSIST) return;
  const { met, next } = road(player);
  // Whoever waits by the road brings the rewards that their pop-up lists.
  const most = Math.min(WAITING, Number(notes.daily) - timesToday(player, 'encounter'));
  if (met.length < most && !player.world.clock.until(next, Number(notes.every)))
    player.world.act(player, () => meet(player));
});

/** Somebody who was sent to wait by the road, or another player on the same one. */
const isMet = (player: Player, foe: Somebody): boolean =>
  road(player).met.includes(foe.id) ||
  (placeOf(player)?.map.type === MapTypeEnum.ASSIST && companyOf(player).some((other) => other === foe));

on(Rqst13204, (player, { playerid }) => {
  opening.require(player);
  const foe = another(player, playerid);
  if (!isMet(player, foe)) throw new Refusal(tips.GONE);
  // Other players may still be about when everybody who brings a reward has been met.
  if (timesToday(player, 'encounter') >= Number(notes.daily)) throw new Refusal(tips.NO_REWARD_LEFT);
  fight(player, { map: DUEL_MAP, foe: teamSide(foe) }, ({ won }) => {
    const own = road(player);
    own.met = own.met.filter((id) => id !== playerid);
    const goods = won ? loot.filter((_, index) => player.random.between(1, 100) <= odds[index]) : [];
    give(player, goods);
    did(player, 'encounter');
    if (!won) wronged(player, foe);
    else if (foe instanceof Player) wronged(foe, player);
    player.send(new Rspd13204({ goods, state: Number(won) }));
  });
});
