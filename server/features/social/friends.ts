/** Friends: applications, the day's gift, spars, and the log of both. The server's people join in by `friendsFolk.ts`. */
import { FriendsConfigVo } from '../../../src/config/friends';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  EVERYBODY,
  FriendOperation,
  FriendsDot,
  GiftCode,
  LogOrder,
  LogType,
  Rqst11400,
  Rqst11401,
  Rqst11402,
  Rqst11403,
  Rqst11404,
  Rqst11405,
  Rqst11407,
  Rqst11408,
  Rqst11409,
  Rspd11400,
  Rspd11401,
  Rspd11402,
  Rspd11403,
  Rspd11404,
  Rspd11405,
  Rspd11407,
  Rspd11408,
  Rspd11409,
  SparCode,
  StruckFellowSend,
  StruckFriendInfo,
} from '../../../src/protocol/friends';
import { Rspd11803 } from '../../../src/protocol/player';
import { StruckReward } from '../../../src/protocol/records';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onNewDay, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { type Side, teamSide } from '../../fight/sides';
import { openingOf } from '../account/functions';
import { peopleOf } from '../account/people';
import { dotsFrom } from '../account/player';
import {
  another,
  headOf,
  isOnline,
  levelOf,
  mightOf,
  type Somebody,
  somebody,
  vipOf,
} from '../account/somebody';
import { DUEL_MAP, fight } from '../battle/battle';
import { did } from '../hud/deeds';
import { give, money, shown, take } from '../items/bag';

interface LogEntry {
  type: number;
  code: number;
  id: number;
  /** Unique within a log, since it also identifies a spar for its replay. */
  time: number;
}

/** All that it takes to fight a spar again. */
interface Spar {
  own: Side;
  foe: Side;
  seed: number;
}

const tips = {
  APPLIED: 723,
  FRIENDS_ALREADY: 724,
  APPLIED_ALREADY: 725,
  FULL: 726,
  OTHER_FULL: 727,
  STRANGER: 728,
  GIFTED_ALREADY: 729,
  GIFTED: 730,
  NEW_FRIEND: 731,
  NO_REPLAY: 732,
};
const RECOMMENDED = 8;
/** Seconds until one of the people accepts an application, or returns a gift. */
const PEOPLE_TAKE = { accept: 2, thank: 20 };

export const opening = openingOf('FRIENDS');
const [config] = records(FriendsConfigVo);

export const friends = part('friends', () => ({
  ids: [] as number[],
  applicants: [] as number[],
  /** Who has had today's gift, also when the friendship has ended since. */
  gifted: [] as number[],
  log: [] as LogEntry[],
  logIsNew: false,
}));

/** Pending reactions of simulated people, each with its due time. */
export const awaited = part('friendsAwaited', () => ({
  acceptances: [] as { id: number; due: number }[],
  gifts: [] as { id: number; due: number }[],
}));

/** By the time of their entry in the log. */
const spars = part('spars', () => ({}) as Record<number, Spar>);

const known = (player: Player, ids: readonly number[]) => ids.flatMap((id) => somebody(player, id) ?? []);

export const friendsOf = (player: Player): Somebody[] => known(player, friends(player).ids);
export const isFriend = (player: Player, id: number): boolean => friends(player).ids.includes(id);

/** The friend whom a request names; it is refused for anybody else. */
export function friendOf(player: Player, id: number): Somebody {
  if (!isFriend(player, id)) throw new Refusal(tips.STRANGER);
  return another(player, id);
}

const hasRoom = (who: Somebody) => !(who instanceof Player) || friends(who).ids.length < config.fellow_limit;

// ── What the player is told

const describe = (player: Player, who: Somebody) =>
  new StruckFriendInfo({
    playerid: who.id,
    nickname: who.name,
    lv: levelOf(who),
    vip: vipOf(who),
    is_online: Number(isOnline(player.world, who)),
    iconId: headOf(who),
    is_send: Number(friends(player).gifted.includes(who.id)),
    fight: mightOf(who),
  });

function tellFriends(player: Player) {
  if (!player.main) return;
  const all = friendsOf(player).map((who) => describe(player, who));
  all.sort((a, b) => b.is_online - a.is_online || b.fight - a.fight);
  player.send(new Rspd11400({ friendLists: all }));
}

function tellApplicants(player: Player) {
  const applyFriendLists = known(player, friends(player).applicants).map((who) => describe(player, who));
  player.send(new Rspd11401({ applyFriendLists }));
}

dotsFrom((player) => {
  const { applicants, logIsNew } = friends(player);
  return [
    ...(applicants.length ? [opening.dot(FriendsDot.APPLICATIONS)] : []),
    ...(logIsNew ? [opening.dot(FriendsDot.LOG)] : []),
  ];
});

on(Rqst11400, tellFriends);
on(Rqst11401, tellApplicants);

// ── Finding each other

/** Those nearest in level who could become friends: players first. */
export function strangersTo(player: Player): Somebody[] {
  const { world, sid } = player;
  const { ids, applicants } = friends(player);
  const taken = new Set([player.id, ...ids, ...applicants]);
  const players = [...world.players].filter((one) => one.sid === sid && one.main && opening.isOpen(one));
  const distance = (who: Somebody) => Math.abs(levelOf(who) - levelOf(player));
  return [players, peopleOf(world, sid)].flatMap((group: Somebody[]) =>
    group.filter(({ id }) => !taken.has(id)).sort((a, b) => distance(a) - distance(b)),
  );
}

on(Rqst11404, (player) => {
  const nearest = strangersTo(player).slice(0, RECOMMENDED);
  player.send(new Rspd11404({ recommendLists: nearest.map((who) => describe(player, who)) }));
});

on(Rqst11405, (player, { player_name }) => {
  const { world, sid } = player;
  const named = [
    world.playerNamed(player_name),
    peopleOf(world, sid).find(({ name }) => name === player_name),
  ];
  const found = named.filter((who) => who && who !== player && somebody(player, who.id)) as Somebody[];
  player.send(new Rspd11405({ friendList: found.map((who) => describe(player, who)) }));
});

/** Returns whether the player had room for the application. */
export function receiveApplication(player: Player, from: Somebody): boolean {
  const { applicants } = friends(player);
  if (!opening.isOpen(player) || applicants.length >= config.apply_limit) return false;
  applicants.push(from.id);
  tellApplicants(player);
  player.send(new Rspd11803({ list: [opening.dot(FriendsDot.APPLICATIONS)] }));
  return true;
}

/** Makes friends of two, as far as both have room; returns whether they are friends now. */
export function befriend(player: Player, other: Somebody): boolean {
  if (isFriend(player, other.id)) return true;
  if (!hasRoom(player) || !hasRoom(other)) return false;
  for (const [one, friend] of [
    [player, other],
    [other, player],
  ]) {
    if (!(one instanceof Player)) continue;
    const own = friends(one);
    own.ids.push(friend.id);
    own.applicants = own.applicants.filter((id) => id !== friend.id);
    one.tell(tips.NEW_FRIEND, friend.name);
    tellFriends(one);
  }
  return true;
}

function apply(player: Player, id: number) {
  const other = another(player, id);
  if (isFriend(player, id)) throw new Refusal(tips.FRIENDS_ALREADY);
  if (!hasRoom(player)) throw new Refusal(tips.FULL);
  did(player, 'friend_apply');
  // Two who ask each other needn't wait.
  if (friends(player).applicants.includes(id)) return accept(player, id);
  if (other instanceof Player) {
    if (friends(other).applicants.includes(player.id)) throw new Refusal(tips.APPLIED_ALREADY);
    if (!receiveApplication(other, player)) throw new Refusal(tips.OTHER_FULL);
  } else {
    const { acceptances } = awaited(player);
    if (acceptances.some((one) => one.id === id)) throw new Refusal(tips.APPLIED_ALREADY);
    acceptances.push({ id, due: player.world.clock.now() + PEOPLE_TAKE.accept });
  }
  player.tell(tips.APPLIED);
}

function accept(player: Player, id: number) {
  if (!friends(player).applicants.includes(id)) throw new Refusal(sharedTips.NOBODY_FOUND);
  if (!befriend(player, another(player, id)))
    throw new Refusal(hasRoom(player) ? tips.OTHER_FULL : tips.FULL);
}

function acceptAll(player: Player) {
  for (const other of known(player, friends(player).applicants)) befriend(player, other);
  if (friends(player).applicants.length) player.tell(hasRoom(player) ? tips.OTHER_FULL : tips.FULL);
}

function refuse(player: Player, id: number) {
  const own = friends(player);
  own.applicants = own.applicants.filter((one) => one !== id);
}

function unfriend(player: Player, id: number) {
  const other = friendOf(player, id);
  friends(player).ids = friends(player).ids.filter((one) => one !== id);
  if (!(other instanceof Player)) return;
  friends(other).ids = friends(other).ids.filter((one) => one !== player.id);
  tellFriends(other);
}

const operations: Record<number, (player: Player, id: number) => void> = {
  [FriendOperation.DELETE]: unfriend,
  [FriendOperation.APPLY]: apply,
  [FriendOperation.ACCEPT]: accept,
  [FriendOperation.REFUSE]: refuse,
  [FriendOperation.ACCEPT_ALL]: acceptAll,
  [FriendOperation.REFUSE_ALL]: (player) => friends(player).applicants.splice(0),
};

on(Rqst11403, (player, { player_id, code }) => {
  opening.require(player);
  if (!operations[code]) return;
  operations[code](player, player_id);
  player.send(new Rspd11403({ type: code, playerId: player_id }));
});

// ── The log

function record(player: Player, type: number, code: number, other: Somebody, spar?: Spar) {
  const { log } = friends(player);
  const time = Math.max(player.world.clock.now(), (log.at(-1)?.time ?? 0) + 1);
  log.push({ type, code, id: other.id, time });
  if (spar) spars(player)[time] = structuredClone(spar);
  forget(player, log.length - config.log_limit);
}

function forget(player: Player, oldest: number) {
  for (const { type, time } of friends(player).log.splice(0, oldest))
    if (type === LogType.SPAR) delete spars(player)[time];
}

/** Records what another has done to the player. */
function report(player: Player, type: number, code: number, other: Somebody, spar?: Spar) {
  record(player, type, code, other, spar);
  friends(player).logIsNew = true;
  player.send(new Rspd11803({ list: [opening.dot(FriendsDot.LOG)] }));
}

on(Rqst11402, (player, { type: order }) => {
  const own = friends(player);
  if (order === LogOrder.CLEAR) forget(player, own.log.length);
  own.logIsNew = false;
  const logLists = own.log.flatMap(({ id, ...entry }) =>
    known(player, [id]).map(
      (who) =>
        new StruckFellowSend({
          ...entry,
          playerid: id,
          playerName: who.name,
          vip: vipOf(who),
          iconId: headOf(who),
          lv: levelOf(who),
          is_online: Number(isOnline(player.world, who)),
        }),
    ),
  );
  player.send(new Rspd11402({ logLists }));
});

// ── Gifts

export function receiveGift(player: Player, from: Somebody, how?: number) {
  const [type, id] = config.items;
  give(player, [new StruckReward({ type, id, num: 1 })], how);
  report(player, LogType.GIFT, GiftCode.RECEIVED, from);
}

on(Rqst11408, (player, { player_id }) => {
  const { world } = player;
  const { gifted } = friends(player);
  if (gifted.includes(player_id)) throw new Refusal(tips.GIFTED_ALREADY);
  const meant = player_id === EVERYBODY ? friendsOf(player) : [friendOf(player, player_id)];
  const left = Math.max(0, config.dailygive_limit - gifted.length);
  const receivers = meant.filter(({ id }) => !gifted.includes(id)).slice(0, left);
  if (!receivers.length) throw new Refusal(sharedTips.GIFTS_USED_UP);
  take(player, [money(MoneyTypeEnum.COIN, config.dailygive_cost * receivers.length)]);
  receivers.forEach((friend, index) => {
    gifted.push(friend.id);
    record(player, LogType.GIFT, GiftCode.GIVEN, friend);
    if (friend instanceof Player) world.act(friend, () => receiveGift(friend, player, shown.AT_ONCE));
    else
      awaited(player).gifts.push({ id: friend.id, due: world.clock.now() + PEOPLE_TAKE.thank * (index + 1) });
  });
  did(player, 'friend_gift', receivers.length);
  player.send(new Rspd11408());
  player.tell(tips.GIFTED);
});

onNewDay((player) => {
  friends(player).gifted = [];
});

// ── Spars

const play = (player: Player, spar: Spar, before: Rspd11407 | Rspd11409, asDefender = false) =>
  fight(player, { map: DUEL_MAP, asDefender, ...structuredClone(spar) }, () => player.send(before));

on(Rqst11407, (player, { player_id }) => {
  const friend = friendOf(player, player_id);
  const spar = { own: teamSide(player), foe: teamSide(friend), seed: player.random.between(0, 0xffffffff) };
  const { won } = play(player, spar, new Rspd11407());
  record(player, LogType.SPAR, won ? SparCode.I_WON : SparCode.I_LOST, friend, spar);
  if (friend instanceof Player)
    report(friend, LogType.SPAR, won ? SparCode.THEY_WON : SparCode.THEY_LOST, player, spar);
});

on(Rqst11409, (player, { playerid, time }) => {
  const spar = spars(player)[time];
  const entry = friends(player).log.find((one) => one.time === time && one.id === playerid);
  if (!spar || !entry) throw new Refusal(tips.NO_REPLAY);
  play(player, spar, new Rspd11409(), entry.code > SparCode.I_WON);
});
