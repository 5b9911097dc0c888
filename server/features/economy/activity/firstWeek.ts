/** What the events of a server's first week share: its days, and what a player tops up on each. */
import { ServiceTotalVo } from '../../../../src/config/activities';
import { ActivityList } from '../../../../src/protocol/activities';
import { Rspd10004 } from '../../../../src/protocol/player';
import type { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { command, NotDone } from '../../../core/registry';
import { records } from '../../../core/sheets';
import type { World } from '../../../core/World';
import { openingOf } from '../../account/functions';
import { setOpenTime } from '../../account/servers';
import { onDeed } from '../../hud/deeds';
import { firstDay, openDay, tellList } from './calendar';

const WEEK = 7;

const limited = openingOf('ACTIVITY_LIMIT');

/** The midnight after a day of the player's server. */
export const endOfDay = (player: Player, day: number): number =>
  player.world.clock.startOf(firstDay(player) + day);

/** A player's state in an event, reset when the event's first day changes. */
export function eventPart<T extends object>(name: string, first: (player: Player) => number, empty: () => T) {
  const kept = part(name, () => ({ first: 0, state: empty() }));
  return (player: Player): T => {
    const own = kept(player);
    if (own.first !== first(player)) Object.assign(own, { first: first(player), state: empty() });
    return own.state;
  };
}

/** Also of a group that isn't listed any more. */
export const nameOfGroup = (group: number): string =>
  records(ServiceTotalVo).find(({ type }) => type === group)!.name;

export const recordsOfGroup = (group: number) =>
  records(ServiceTotalVo).filter(({ type, open }) => type === group && open);

/**
 * When a group of `open_total` ends, `later` days after its last record; undefined while it is closed to the player.
 */
export function groupEnds(player: Player, group: number, later = 0): number | undefined {
  const last = Math.max(...recordsOfGroup(group).map(({ timeup }) => timeup)) + later;
  return openDay(player) <= last && limited.isOpen(player) ? endOfDay(player, last) : undefined;
}

const payments = eventPart('firstWeek', firstDay, () => ({}) as Record<number, number>);

/** Yuan topped up on a day of the first week. */
export const paidOn = (player: Player, day: number): number => payments(player)[day] ?? 0;

onDeed('pay', (player, yuan) => {
  const day = openDay(player);
  if (day <= WEEK) payments(player)[day] = paidOn(player, day) + yuan;
});

/** Moves a server's opening, and with it the days of its events, and tells everybody there. */
export function moveOpening(world: World, sid: string, opentime: number) {
  setOpenTime(world, sid, opentime);
  for (const one of world.players) {
    if (one.sid !== sid || !one.main) continue;
    one.send(new Rspd10004({ opentime }));
    tellList(one, ActivityList.RUNNING);
  }
}

command(
  'openday 3',
  "Makes today that day of the server's life: the first week has its events",
  (player, [day = '1']) => {
    if (!(Number(day) >= 1)) throw new NotDone('Days count from 1');
    const { world, sid } = player;
    moveOpening(world, sid, world.clock.startOf(world.clock.day() - Number(day) + 1));
  },
);
