/** What is kept of the battlefield: each player's day there, and the war zones, one for every bracket of levels. */
import { RunningConfigVo } from '../../../../src/config/battlefield';
import { FULL_HEALTH } from '../../../../src/protocol/battlefield';
import { Rspd10109, Rspd10110 } from '../../../../src/protocol/scene';
import type { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { on } from '../../../core/registry';
import { records } from '../../../core/sheets';
import type { Person } from '../../account/people';
import { placeOn, type Spot, tellMap } from '../../world/scene';

export const [config] = records(RunningConfigVo);

const LONGEST_RECORD = 20;

export interface RecordLine {
  type: number;
  rank: number;
  nickname: string;
  num: number;
}

/** What begins anew every day. */
export const freshDay = () => ({
  kills: 0,
  streak: 0,
  /** Seconds of income. */
  timeLeft: config.act_time,
  exp: 0,
  chests: 0,
  /** Attacks on bosses: in hand, bought and made. */
  attacks: config.attack_max,
  bought: 0,
  challenges: 0,
});

export const visit = part('battlefield', () => ({
  ...freshDay(),
  area: 1,
  hp: FULL_HEALTH,
  /** A `LookKind` while fighting or sprinting. */
  state: 0,
  /** The times of the last sprint, the last chat line and the next refilled attack. */
  sprinted: 0,
  spoke: 0,
  refillAt: 0,
  /** While dead: the seconds until a free revival, and its time. */
  reviveWait: 0,
  reviveAt: 0,
  record: [] as RecordLine[],
}));

export interface Boss {
  /** Points of life that it has lost. */
  hurt: number;
  /** When it is back; 0 while it stands. */
  back: number;
  /** Who has hurt it, the most first. They stay listed until it is back. */
  hunters: { id: number; name: string; count: number; hurt: number }[];
  /** By player. */
  cheers: Record<number, number>;
}

/** A simulated person on the battlefield. */
export interface Masked extends Spot {
  person: Person;
  hp: number;
  state: number;
  streak: number;
  /** Busy until then. */
  until: number;
  /** Where they are going, and the chest or boss that stands there. */
  errand?: Spot & { id: number };
}

export interface Zone {
  day: number;
  /** The last second simulated, and the zone's own random state. */
  lived: number;
  chance: number;
  bosses: Record<number, Boss>;
  /** The day's victors, the best first. */
  victors: { id: number; name: string; kills: number }[];
  folk: Masked[];
}

const zones = part('warZones', () => ({ byArea: {} as Record<number, Zone> }));

export const placeOnField = (player: Player) => placeOn(player, config.map_id);

export const areaOf = (player: Player): number => placeOnField(player)?.room ?? visit(player).area;

export function zoneOf(player: Player): Zone {
  const { byArea } = zones(player.world);
  const [area, day] = [areaOf(player), player.world.clock.day()];
  byArea[area] ??= { day, lived: 0, chance: area, bosses: {}, victors: [], folk: [] };
  if (byArea[area].day !== day) Object.assign(byArea[area], { day, victors: [] });
  return byArea[area];
}

/** Answers a request on the battlefield. One that comes after the player has left is dropped. */
export const onField: typeof on = (request, run) =>
  on(request, (player, rqst) => placeOnField(player) && run(player, rqst), 'cross');

/** Broadcasts to the map of `witness` that somebody has entered or left a state, by its `LookKind`. */
export const tellState = (witness: Player, playerid: number, type: number, isOn: boolean) =>
  tellMap(witness, new Rspd10110({ playerid, type, value: isOn ? type : 0 }));

export function setState(player: Player, state: number) {
  const own = visit(player);
  if (state || own.state) tellState(player, player.id, state || own.state, state !== 0);
  own.state = state;
}

export function setHealth(player: Player, hp: number) {
  visit(player).hp = Math.min(FULL_HEALTH, hp);
  tellMap(player, new Rspd10109({ playerid: player.id, hp: visit(player).hp }));
}

export function noteInRecord(player: Player, line: RecordLine) {
  visit(player).record = [line, ...visit(player).record].slice(0, LONGEST_RECORD);
}

export function countKill({ victors }: Zone, { id, name }: Player | Person) {
  const known = victors.find((one) => one.id === id);
  if (known) known.kills++;
  else victors.push({ id, name, kills: 1 });
  victors.sort((a, b) => b.kills - a.kills);
}

/** A place in a ranking as a byte carries it; 0 for none. */
export function placeIn(ranking: readonly { id: number }[], { id }: Player): number {
  const place = ranking.findIndex((one) => one.id === id) + 1;
  return place > 0xff ? 0 : place;
}
