/**
 * Simulated legion members: they apply, donate, top up, open chests and fight the boss. A legion is simulated lazily:
 * `live` catches up on the time since it was last read.
 */

import { clamp } from '../../../src/basics/numbers';
import { parseRewards } from '../../../src/config/kinds';
import { DONATIONS, LeagueBossVo, LeagueWelfareVo } from '../../../src/config/legion';
import { Duty, LogKind } from '../../../src/protocol/legion';
import type { Player } from '../../core/Player';
import { command, NotDone, onSecond } from '../../core/registry';
import { records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import type { World } from '../../core/World';
import { peopleOf } from '../account/people';
import { sendLetter } from '../social/mail';
import { bossOf, fullLife, summon, wound } from './legionBoss';
import {
  admit,
  appoint,
  config,
  contribute,
  dissolve,
  holders,
  isFull,
  type Legion,
  leaderOf,
  legionary,
  legionOf,
  legionsOf,
  limitsOf,
  log,
  type Member,
  release,
  seatOf,
  whoIs,
} from './legions';
import { addChest, chestsFor, shareOf, sharesLeft, stock, takeShare } from './legionWelfare';

/** Seconds between two simulated actions, and the most that are caught up on. */
const TURN = 300;
const MOST_TURNS = 60;
const MOST_APPLICANTS = 5;
/** The probability of each action in a turn. */
const chances = { APPLICANT: 0.3, TOP_UP: 0.06, OPENING: 0.3 };
/** The share of the boss's life that is left standing until a player has had a go, and the most that one blow takes. */
const SPARED = 0.5;
const BLOW = 0.04;
const VETERAN_CRYSTALS = 3000;
/** What a player must have contributed for a seat: some ten days, and some thirty, of the smallest donations. */
const seats = [
  { duty: Duty.ELITE, limit: 'elite', earnedBy: 1000, title: '精英' },
  { duty: Duty.DEPUTY, limit: 'deputy', earnedBy: 3000, title: '副会长' },
] as const;

/** One of the people without a legion applies. */
export function attract(world: World, legion: Legion) {
  if (isFull(legion) || legion.applicants.length >= MOST_APPLICANTS) return;
  const members = legionsOf(world, legion.sid).flatMap((one) => one.members.map(({ id }) => id));
  const taken = new Set([...members, ...legion.applicants]);
  const free = peopleOf(world, legion.sid).filter(({ id }) => !taken.has(id));
  if (!free.length) return;
  const { id } = world.random.pick(free);
  if (legion.auto) admit(world, legion, id);
  else legion.applicants.push(id);
}

function donate(world: World, legion: Legion, member: Member, time: number) {
  const day = world.clock.dayOf(time);
  if (member.day === day) return;
  const donation = world.random.pickWeighted(DONATIONS, ({ gain }) => 1 / gain ** 1.5);
  contribute(legion, member, donation.gain, day);
  const type = DONATIONS.indexOf(donation) + 1;
  log(legion, LogKind.DONATIONS, { name: whoIs(world, legion, member.id).name, time, type });
}

function strike(world: World, legion: Legion, { id }: Member) {
  const boss = bossOf(world, legion);
  if (!boss?.life || (boss.hits.find((hit) => hit.id === id)?.count ?? 0) >= config.copy_count) return;
  const whole = fullLife(boss.id);
  if (boss.life > whole * SPARED || boss.hits.some((hit) => world.player(hit.id)))
    wound(world, legion, id, whole * BLOW * (0.3 + 0.7 * world.random.fraction()));
}

/** A simulated leader gives free seats to players who have earned them, one step at a time. */
function promote(world: World, legion: Legion) {
  const leader = leaderOf(legion);
  if (world.player(leader.id) || leader.goneSince) return;
  for (const member of legion.members) {
    const seat = seats.find(({ duty }) => duty === member.duty + 1);
    const player = world.player(member.id);
    if (!player || !seat || member.total < seat.earnedBy) continue;
    if (holders(legion, seat.duty) >= limitsOf(legion)[seat.limit]) continue;
    appoint(world, legion, member, seat.duty);
    const text = `你为公会出了不少力，大家都看在眼里。从今天起，${legion.name}的${seat.title}由你来当。`;
    sendLetter(player, `升任${seat.title}`, text);
  }
}

function turn(world: World, legion: Legion, time: number) {
  const { random } = world;
  const happens = (what: keyof typeof chances) => random.fraction() < chances[what];
  // The people's own legions keep their free places for players.
  if (world.player(leaderOf(legion).id) && happens('APPLICANT')) attract(world, legion);
  const people = legion.members.filter(({ id, goneSince }) => !world.player(id) && !goneSince);
  if (!people.length) return;
  const member = random.pick(people);
  donate(world, legion, member, time);
  strike(world, legion, member);
  if (happens('TOP_UP'))
    addChest(
      world,
      legion,
      member,
      random.pickWeighted(records(LeagueWelfareVo), ({ id }) => 1 / id ** 2).id,
      time,
    );
  for (const chest of chestsFor(world, legion, member.id))
    if (sharesLeft(chest) > 1 && !shareOf(chest, member.id) && happens('OPENING'))
      takeShare(world, chest, member.id, time);
}

export function live(world: World, legion: Legion) {
  const now = world.clock.now();
  const hasPlayingOfficer = legion.members.some(
    ({ id, duty }) => duty >= Duty.DEPUTY && world.player(id)?.main,
  );
  if (!hasPlayingOfficer && !bossOf(world, legion)) summon(world, legion);
  const turns = Math.floor((now - legion.lived) / TURN);
  if (!turns) return;
  legion.lived = now;
  promote(world, legion);
  for (let ago = Math.min(turns, MOST_TURNS); ago > 0; ago--)
    turn(world, legion, now - world.random.between((ago - 1) * TURN, ago * TURN));
}

onSecond((player) => {
  const { world } = player;
  const legion = world.clock.now() % 60 === 0 && legionOf(player);
  if (legion) live(world, legion);
});

// For developers

function joinBest(player: Player, duty: number): Legion | undefined {
  const { world, sid } = player;
  const legion = legionOf(player) ?? legionsOf(world, sid).find((one) => !isFull(one));
  if (legion && !legionOf(player)) admit(world, legion, player.id, duty);
  return legion;
}

onVeteran((player) => {
  const { world } = player;
  const legion = joinBest(player, Duty.DEPUTY);
  if (!legion) return;
  legionary(player).crystal = VETERAN_CRYSTALS;
  live(world, legion);
  attract(world, legion);
  addChest(world, legion, leaderOf(legion), 3);
  for (const { notes } of records(LeagueBossVo).slice(0, 3)) stock(legion, parseRewards(notes.depot));
});

command(
  'legion lead',
  'The legion: "join" one, "lead" it, "leave" it, or "level 5"',
  (player, [what, level]) => {
    const { world } = player;
    const legion = joinBest(player, Duty.MEMBER);
    if (!legion) throw new NotDone('Every legion is full');
    const { member } = seatOf(player);
    if (what === 'lead') appoint(world, legion, member, Duty.LEADER);
    if (what === 'level') legion.lv = clamp(Math.floor(Number(level)) || 1, 1, config.max_lv);
    if (what === 'leave' && member.duty === Duty.LEADER) dissolve(world, legion);
    else if (what === 'leave') release(world, legion, player.id);
  },
);
