/** The defend copy: five passes a day in the city of the player's office. What was won once can be swept. */
import { DefendDataVo } from '../../../src/config/defend';
import { parseRewards } from '../../../src/config/kinds';
import {
  ALL_BROKEN,
  DefendDeed,
  PASSES,
  Rqst12400,
  Rqst12401,
  Rspd12400,
  Rspd12401,
} from '../../../src/protocol/defend';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onNewDay, Refusal } from '../../core/registry';
import { type Noted, recordOf } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { monsterSide } from '../../fight/sides';
import { openingOf } from '../account/functions';
import { fight, giveSpoils } from '../battle/battle';
import { timesLeft } from '../economy/activity/activityHub';
import { office } from '../growth/office';
import { did } from '../hud/deeds';
import { give, shown } from '../items/bag';
import { copyTips } from './copies';

const MAP = 126;
const tips = { ...copyTips, ALL_HELD: 842 };
const VETERAN_PASSES = 3;

type City = Noted<DefendDataVo>;

const opening = openingOf('DEFEND');

/** By city, so that a promotion begins anew: the passes broken today, and the most that ever were. */
const defend = part('defend', () => ({
  today: {} as Record<number, number>,
  best: {} as Record<number, number>,
}));

const brokenToday = (player: Player) => defend(player).today[office(player).rank] ?? 0;

/** Every pass brings `~reward`; the last one also `~last`. */
const rewardOf = ({ notes }: City, pass: number) => [
  ...parseRewards(notes.reward),
  ...parseRewards(pass === PASSES ? notes.last : ''),
];

function breakUpTo(player: Player, { id }: City, pass: number) {
  const { today, best } = defend(player);
  did(player, 'defend', pass - brokenToday(player));
  today[id] = pass;
  best[id] = Math.max(best[id] ?? 0, pass);
}

function hold(player: Player, city: City, broken: number) {
  const foe = monsterSide(city.notes.foes.split(';')[broken], Number(city.notes.str.split(',')[broken]));
  fight(player, { map: MAP, foe }, ({ won }) => {
    if (won) breakUpTo(player, city, broken + 1);
    giveSpoils(player, won, rewardOf(city, broken + 1));
    player.send(new Rspd12401());
  });
}

function sweep(player: Player, city: City, broken: number) {
  const best = defend(player).best[city.id] ?? 0;
  if (best <= broken) throw new Refusal(tips.NOT_CLEARED);
  const things = Array.from({ length: best - broken }, (_, index) => rewardOf(city, broken + index + 1));
  breakUpTo(player, city, best);
  give(player, things.flat(), shown.AT_ONCE);
  player.send(new Rspd12401());
}

on(Rqst12400, (player) => {
  const broken = brokenToday(player);
  player.send(new Rspd12400({ state: broken < PASSES ? broken + 1 : ALL_BROKEN }));
});

on(Rqst12401, (player, { code }) => {
  opening.require(player);
  const city = recordOf(DefendDataVo, office(player).rank);
  const broken = brokenToday(player);
  if (!city) throw new Refusal(tips.NO_SUCH_FIGHT);
  if (broken >= PASSES) throw new Refusal(tips.ALL_HELD);
  if (code === DefendDeed.SWEEP) sweep(player, city, broken);
  else hold(player, city, broken);
});

onNewDay((player) => {
  defend(player).today = {};
});

timesLeft('DEFEND', (player) => PASSES - brokenToday(player));

onVeteran((player) => {
  defend(player).best[office(player).rank] = VETERAN_PASSES;
});
