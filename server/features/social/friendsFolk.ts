/** The server's people as friends: they accept, return gifts, and now and then ask first. */
import { HOUR } from '../../../src/basics/seconds';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, onNewDay, onSecond } from '../../core/registry';
import { onVeteran } from '../../core/veteran';
import { somebody } from '../account/somebody';
import { shown } from '../items/bag';
import {
  awaited,
  befriend,
  friends,
  isFriend,
  opening,
  receiveApplication,
  receiveGift,
  strangersTo,
} from './friends';

/** Of the people's gifts and applications, this many come in a day. */
const A_DAY = { gifts: 5, applications: 3 };
/** Seconds of play between two applications. */
const BETWEEN_APPLICATIONS = 240;
const VETERAN = { friends: 6, gifts: 2, applicants: 3 };

const today = part('friendsFolk', () => ({ gifts: 0, applications: 0 }));
const played = new WeakMap<Player, number>();

const strangePeople = (player: Player) => strangersTo(player).filter((who) => !(who instanceof Player));

/** Removes the entries that are due from a list, and returns them. */
function takeDue(player: Player, list: { id: number; due: number }[]) {
  const index = list.findIndex(({ due }) => !player.world.clock.until(due, HOUR));
  return index < 0 ? undefined : somebody(player, list.splice(index, 1)[0].id);
}

function invite(player: Player, count: number) {
  for (const person of strangePeople(player).slice(0, count)) receiveApplication(player, person);
}

onSecond((player) => {
  if (!opening.isOpen(player)) return;
  const { acceptances, gifts } = awaited(player);
  const accepting = takeDue(player, acceptances);
  if (accepting) befriend(player, accepting);

  const thanking = takeDue(player, gifts);
  if (thanking && isFriend(player, thanking.id) && today(player).gifts++ < A_DAY.gifts)
    player.world.act(player, () => receiveGift(player, thanking, shown.AT_ONCE));

  const seconds = (played.get(player) ?? 0) + 1;
  played.set(player, seconds);
  if (seconds % BETWEEN_APPLICATIONS || friends(player).applicants.length >= A_DAY.applications) return;
  if (today(player).applications++ < A_DAY.applications) invite(player, 1);
});

onNewDay((player) => Object.assign(today(player), { gifts: 0, applications: 0 }));

onVeteran((player) => {
  if (friends(player).ids.length) return;
  const people = strangePeople(player).slice(0, VETERAN.friends);
  friends(player).ids = people.map(({ id }) => id);
  for (const person of people.slice(0, VETERAN.gifts)) receiveGift(player, person);
  invite(player, VETERAN.applicants);
});

command('applicants 3', 'So many people ask to be friends', (player, [count]) =>
  invite(player, Number(count) || 1),
);
