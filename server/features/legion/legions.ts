/**
 * The legions of a server as they are kept, and who belongs to which. Other features ask here (`legionOf`,
 * `legionWith`, `legionsOf`, `membersOf`); the other `legion…` files answer the players.
 */

import { sumOf } from '../../../src/basics/numbers';
import { DAY, HOUR } from '../../../src/basics/seconds';
import { LeagueBossVo, LeagueConfigVo, LeagueLevelVo, LeagueWelfareVo } from '../../../src/config/legion';
import { sharedTips } from '../../../src/config/sharedTips';
import { Duty, LogKind, PeopleEvent, Rspd13600, Rspd13617 } from '../../../src/protocol/legion';
import type { Player } from '../../core/Player';
import { type Keeper, part } from '../../core/part';
import { onNewDay, Refusal } from '../../core/registry';
import { recordOf, records, rowsOf } from '../../core/sheets';
import type { World } from '../../core/World';
import { lookOf } from '../account/looks';
import { peopleOf } from '../account/people';
import { standing } from '../account/player';
import { isOnline, levelOf, mightOf, type Somebody, vipOf } from '../account/somebody';
import { income } from '../battle/income';
import { measure } from '../hud/deeds';
import { forgetLegionRoom } from '../social/chat';

export interface Member {
  id: number;
  duty: number;
  /** Contribution in all, and on the day `day`. */
  total: number;
  today: number;
  day: number;
  /** Set for a simulated member who has been inactive since then. */
  goneSince?: number;
}

export interface Thing {
  type: number;
  id: number;
  num: number;
}

interface LogLine {
  name: string;
  time: number;
  type: number;
  item_id?: number;
  item_num?: number;
}

export interface Chest {
  id: number;
  kind: number;
  time: number;
  giver: number;
  duty: number;
  /** Who belonged to the legion when it was given, and may open it. */
  members?: number[];
  shares: { id: number; time: number; things: Thing[] }[];
}

const blank = () => ({
  id: 0,
  sid: '',
  name: '',
  notice: '',
  icon: 1,
  skin: 1,
  lv: 1,
  /** Gathered towards the next level. */
  donate: 0,
  auto: false,
  members: [] as Member[],
  applicants: [] as number[],
  /** By `LogKind`, the newest first. */
  logs: {} as Record<number, LogLine[]>,
  skills: {} as Record<number, { lv: number; donate: number }>,
  depot: [] as Thing[],
  chests: [] as Chest[],
  nextChest: 1,
  /** The boss of the day `day`, and what each member did to it. */
  boss: { id: 0, day: 0, life: 0, hits: [] as { id: number; hurt: number; count: number }[] },
  /** The time up to which the simulated members have acted. */
  lived: 0,
});

export type Legion = ReturnType<typeof blank>;

/** The player's record holds a legion's id in one byte. */
const MOST_LEGIONS = 255;
const LOG_LINES = 40;

export const tips = {
  FULL: 88,
  HAS_LEGION: 760,
  NO_SUCH_LEGION: 761,
  NOT_LISTED: 763,
  NOT_ALLOWED: 764,
  TOO_MANY_LEGIONS: 766,
};

export const config = records(LeagueConfigVo)[0];
export const limitsOf = (legion: Legion): LeagueLevelVo => records(LeagueLevelVo)[legion.lv - 1];
export const isFull = (legion: Legion) => legion.members.length >= limitsOf(legion).people;

const freshDay = () => ({
  money: 0,
  heroes: 0,
  fights: 0,
  bought: {} as Record<number, number>,
  /** Whether a fallen boss has paid the player. */
  hasSpoils: false,
});

/** Saved with the player, not the legion, so that changing legions resets no daily limit. */
export const legionary = part('legionary', () => ({
  crystal: 0,
  skills: {} as Record<number, number>,
  /** When the player applied, by legion. */
  applied: {} as Record<number, number>,
  nextFight: 0,
  /** The percentage of the boss's life that the last challenge took, until the player is told. */
  blow: 0,
  nextLetter: 0,
  today: freshDay(),
}));

onNewDay((player) => {
  legionary(player).today = freshDay();
});

// Where legions are kept

const parts = new Map<string, (keeper: Keeper) => object>();

/** Each legion is a part of its own, so that a request saves or rolls back only those that it touched. */
function kept<T extends object>(world: World, name: string, empty: () => T, mend?: (saved: T) => void): T {
  if (!parts.has(name)) parts.set(name, part(name, empty, mend));
  return parts.get(name)!(world) as T;
}

const stored = (world: World, sid: string, id: number) => kept(world, `legion ${sid} ${id}`, blank, mend);

function mend(legion: Legion) {
  legion.lv = Math.min(legion.lv, records(LeagueLevelVo).length);
  legion.chests = legion.chests.filter(({ kind }) => recordOf(LeagueWelfareVo, kind));
  // Without a day it is called anew.
  if (!recordOf(LeagueBossVo, legion.boss.id)) legion.boss = blank().boss;
}

function register(world: World, sid: string) {
  const own = kept(world, `legions ${sid}`, () => ({ isSettled: false, ids: [] as number[] }));
  if (!own.isSettled) {
    own.isSettled = true;
    settle(world, sid);
  }
  return own;
}

export const legionsOf = (world: World, sid: string): Legion[] =>
  register(world, sid).ids.map((id) => stored(world, sid, id));

export const legionById = (world: World, sid: string, id: number): Legion | undefined =>
  register(world, sid).ids.includes(id) ? stored(world, sid, id) : undefined;

export function legionOf(player: Player): Legion | undefined {
  const { corps } = standing(player);
  return corps ? stored(player.world, player.sid, corps) : undefined;
}

/** The legion of a player or of one of the server's people, by their id. */
export const legionWith = (world: World, sid: string, id: number): Legion | undefined =>
  legionsOf(world, sid).find((legion) => memberOf(legion, id));

/** What a ranking shows beside somebody on the asker's server; empty without a legion. */
export const legionNameOf = ({ world, sid }: Player, who: Somebody): string =>
  legionWith(world, sid, who.id)?.name ?? '';

export function found(world: World, sid: string, about: Partial<Legion>): Legion {
  const { ids } = register(world, sid);
  let id = 1;
  while (ids.includes(id)) id++;
  if (id > MOST_LEGIONS) throw new Refusal(tips.TOO_MANY_LEGIONS);
  ids.push(id);
  return Object.assign(stored(world, sid, id), blank(), about, { id, sid, lived: world.clock.now() });
}

export function dissolve(world: World, legion: Legion) {
  for (const { id } of legion.members) setCorps(world.player(id), 0);
  for (const id of legion.applicants) forgetApplication(world, legion, id);
  const own = register(world, legion.sid);
  own.ids = own.ids.filter((id) => id !== legion.id);
  forgetLegionRoom(world, legion.sid, legion.id);
  Object.assign(legion, blank());
}

/** Creates a server's initial legions of simulated people. */
function settle(world: World, sid: string) {
  const now = world.clock.now();
  const people = [...peopleOf(world, sid)];
  for (const row of rowsOf('~legions')) {
    const crew = people.splice(0, Number(row.members)).sort((a, b) => b.power - a.power);
    // Nobody is left to lead it.
    if (!crew.length) return;
    const [icon, skin, lv, away] = [row.icon, row.skin, row.lv, row.leader_away].map(Number);
    const legion = found(world, sid, { name: row.name, notice: row.notice, icon, skin, lv });
    const { deputy, exp } = limitsOf(legion);
    Object.assign(legion, { auto: row.auto === '1', donate: Math.round(exp / 4), lived: now - DAY / 2 });
    crew.forEach(({ id, name, lv: level }, place) => {
      // One deputy's seat stays free for a player to earn.
      const duty = !place
        ? Duty.LEADER
        : place < deputy
          ? Duty.DEPUTY
          : place <= 4
            ? Duty.ELITE
            : Duty.MEMBER;
      legion.members.push({ id, duty, total: 20 * lv * level, today: 0, day: 0 });
      const time = now - DAY - (crew.length - place) * 1777;
      log(legion, LogKind.PEOPLE, { name, time, type: PeopleEvent.JOINED });
    });
    if (away) legion.members[0].goneSince = now - away * DAY;
  }
}

// Members

export const holders = (legion: Legion, duty: number) =>
  legion.members.filter((one) => one.duty === duty).length;

export const memberOf = (legion: Legion, id: number) => legion.members.find((one) => one.id === id);
export const leaderOf = (legion: Legion) => legion.members.find(({ duty }) => duty === Duty.LEADER)!;

export const whoIs = (world: World, { sid }: Legion, id: number): Somebody =>
  world.player(id) ?? peopleOf(world, sid)[id - 1];

export const membersOf = (world: World, legion: Legion): Somebody[] =>
  legion.members.map(({ id }) => whoIs(world, legion, id));

export const playersOf = (world: World, legion: Legion): Player[] =>
  legion.members.flatMap(({ id }) => world.player(id) ?? []);

export const powerOfLegion = (world: World, legion: Legion): number =>
  sumOf(membersOf(world, legion), mightOf);

/** The name, look and other fields that lists show of a player or person. */
export const faceOf = (who: Somebody) => ({
  name: who.name,
  sex: lookOf(who).sex,
  fashion: lookOf(who).skin,
  lv: levelOf(who),
  vip: vipOf(who),
});

/** When somebody left the game; 0 while they play. */
export function awaySince(world: World, legion: Legion, id: number): number {
  const player = world.player(id);
  if (player) return player.main ? 0 : income(player).paid || player.state.created;
  const gone = memberOf(legion, id)?.goneSince;
  if (gone || isOnline(world, whoIs(world, legion, id))) return gone ?? 0;
  return Math.floor(world.clock.now() / HOUR) * HOUR - ((id * 7919) % HOUR);
}

export function log(legion: Legion, kind: number, line: LogLine) {
  // What was noted while the clock was far ahead would stay on top until then.
  const before = (legion.logs[kind] ?? []).filter(({ time }) => time < line.time + DAY);
  legion.logs[kind] = [line, ...before].sort((a, b) => b.time - a.time).slice(0, LOG_LINES);
}

function logPeople(world: World, legion: Legion, id: number, type: number, item_id = 0) {
  log(legion, LogKind.PEOPLE, {
    name: whoIs(world, legion, id).name,
    time: world.clock.now(),
    type,
    item_id,
  });
}

function setCorps(player: Player | undefined, id: number) {
  player?.world.act(player, () => {
    standing(player).corps = id;
    player.send(new Rspd13617({ player_id: player.id, legion_id: id }));
  });
}

export function forgetApplication(world: World, legion: Legion, id: number) {
  legion.applicants = legion.applicants.filter((one) => one !== id);
  const player = world.player(id);
  if (player) delete legionary(player).applied[legion.id];
}

/** Takes somebody in who belongs to no legion. Their other applications lapse. */
export function admit(world: World, legion: Legion, id: number, duty: number = Duty.MEMBER) {
  if (isFull(legion)) throw new Refusal(tips.FULL);
  for (const other of legionsOf(world, legion.sid)) forgetApplication(world, other, id);
  legion.members.push({ id, duty, total: 0, today: 0, day: 0 });
  logPeople(world, legion, id, PeopleEvent.JOINED);
  setCorps(world.player(id), legion.id);
}

export function release(world: World, legion: Legion, id: number) {
  legion.members = legion.members.filter((one) => one.id !== id);
  logPeople(world, legion, id, PeopleEvent.LEFT);
  setCorps(world.player(id), 0);
}

export function appoint(world: World, legion: Legion, member: Member, duty: number) {
  if (duty === Duty.LEADER) appoint(world, legion, leaderOf(legion), Duty.MEMBER);
  member.duty = duty;
  logPeople(world, legion, member.id, PeopleEvent.APPOINTED, duty);
}

/** Adds to a member's contribution and to the legion's, which may rise by it. */
export function contribute(legion: Legion, member: Member, amount: number, day: number) {
  member.total += amount;
  member.today = (member.day === day ? member.today : 0) + amount;
  member.day = day;
  legion.donate += amount;
  while (legion.lv < config.max_lv && legion.donate >= limitsOf(legion).exp) {
    legion.donate -= limitsOf(legion).exp;
    legion.lv++;
  }
}

/** The player's legion and membership. Refuses a player without one, and with `tip` one whose duty is too low. */
export function seatOf(player: Player, duty: number = Duty.MEMBER, tip = tips.NOT_ALLOWED) {
  const legion = legionOf(player);
  const member = legion && memberOf(legion, player.id);
  if (!member) throw new Refusal(sharedTips.NO_LEGION);
  if (member.duty < duty) throw new Refusal(tip);
  return { legion, member };
}

/** The client opens the legion's screen on this reply, so send it only to the player who is acting. */
export function tellLegion(player: Player) {
  const { legion, member } = seatOf(player);
  const { id, name, lv, donate, icon, skin } = legion;
  player.send(
    new Rspd13600({
      ...{ id, name, lv, donate, icon, skin },
      member: legion.members.length,
      manifest: legion.notice,
      player_name: whoIs(player.world, legion, leaderOf(legion).id).name,
      duty: member.duty,
      crystal: legionary(player).crystal,
    }),
  );
}

measure('guild', (player) => Number(standing(player).corps > 0));
