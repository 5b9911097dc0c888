/** The channels of the chat: the world's on the chat server, a server's own, a legion's, and private ones. */

import { ChatConfigVo } from '../../../src/config/chat';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  Channel,
  PartnerList,
  Rqst10300,
  Rqst10301,
  Rqst10302,
  Rqst10303,
  Rqst10304,
  Rqst10306,
  Rqst10309,
  Rqst10310,
  Rqst10311,
  Rspd10300,
  Rspd10301,
  Rspd10302,
  Rspd10303,
  Rspd10304,
  Rspd10306,
  Rspd10309,
  Rspd10310,
  Rspd10311,
  StruckChatInfoData,
  StruckGeneralLook,
  StruckPrivateChatList,
} from '../../../src/protocol/chat';
import { Rspd11803 } from '../../../src/protocol/player';
import { StruckMallList } from '../../../src/protocol/records';
import { batches, Link } from '../../core/Link';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import type { World } from '../../core/World';
import { openingOf } from '../account/functions';
import { isSayable } from '../account/names';
import { dotsFrom, standing } from '../account/player';
import { another, headOf, isOnline, levelOf, type Somebody, somebody, vipOf } from '../account/somebody';
import { fightersOf } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { countOf } from '../items/bag';
import { friendsOf } from './friends';

/** What is said: a text with its codes, and the kind and id of each thing that it links. */
export interface Words {
  content: string;
  links: [type: number, id: number][];
}

interface Line extends Words {
  playerid: number;
  name: string;
  head: number;
  vip: number;
}

const tips = { TOO_SOON: 252, NO_SUCH_THING: 721 };
const MOST_PARTNERS = 20;
/** The channels' editions in which newcomers may speak on their own server. */
const FREE_AT_HOME = [8102, 8103];
/** Tolerance for the cooldown: the clock counts whole seconds, so a punctual line can seem one early. */
const SLACK = 1;

const [config] = records(ChatConfigVo);
const opening = openingOf('CHAT');

/** The newest lines of every room: the world, each server, each legion. */
const rooms = part('chatRooms', () => ({}) as Record<string, Line[]>);
/** By channel, the time from which the player may speak again. */
const coolDowns = part('chatCoolDowns', () => ({}) as Record<number, number>);
/** The latest conversation first. */
const talks = part('talks', () => ({ partners: [] as { id: number; lines: Line[]; isUnread?: boolean }[] }));

/** Connections that have asked for the world's or the server's history, and so get its new lines. */
const listening = new WeakSet<Link>();

/** Hooks by which simulated people take part (`chatFolk.ts`). */
export const bystanders = {
  /** Called before a player is shown a room that has no lines yet. */
  foundEmpty(_player: Player, _channel: number) {},
  heard(_player: Player, _channel: number, _words: Words, _partner?: Somebody) {},
};

/** The room that a channel is for a player; none for the legion's without a legion. */
export function roomOf(player: Player, channel: number): string | undefined {
  if (channel === Channel.WORLD) return 'world';
  if (channel === Channel.LOCAL) return player.sid;
  const { corps } = standing(player);
  return channel === Channel.GANG && corps ? legionRoom(player.sid, corps) : undefined;
}

const legionRoom = (sid: string, legion: number) => `${sid} legion ${legion}`;

/** A dissolved legion's id is reused, so its chat history must go. */
export function forgetLegionRoom(world: World, sid: string, legion: number) {
  delete rooms(world)[legionRoom(sid, legion)];
}

/** The legion's members always listen. */
export function isListening({ main, chat }: Player, channel: number): boolean {
  const link = channel === Channel.WORLD ? chat : main;
  return !!link && (channel === Channel.GANG || listening.has(link));
}

const lineOf = (who: Somebody, words: Words): Line => ({
  playerid: who.id,
  name: who.name,
  head: headOf(who),
  vip: vipOf(who),
  ...structuredClone(words),
});

const goodsOf = ({ links }: Words) => links.map(([id, count]) => new StruckMallList({ id, count }));
const describe = (line: Line) => {
  const { links: _links, ...fields } = line;
  return new StruckChatInfoData({ ...fields, goods: goodsOf(line) });
};

function keep(lines: Line[], line: Line) {
  lines.push(line);
  lines.splice(0, lines.length - config.record_limit);
}

const isFreeAtHome = ({ main }: Player) => !!main?.account && FREE_AT_HOME.includes(main.account.partid);

/** Repeats the client's checks of a line, and starts the cooldown. */
function admit(player: Player, channel: number, content: string, goods: readonly StruckMallList[]): Words {
  const { clock } = player.world;
  const coolTime = Math.max(1, config.coolTime(channel) / 1000 - SLACK);
  if (clock.until(coolDowns(player)[channel] ?? 0, coolTime)) throw new Refusal(tips.TOO_SOON);
  const isFree = channel > Channel.LOCAL || (channel === Channel.LOCAL && isFreeAtHome(player));
  if (!isFree && levelOf(player) < config.worldLimit)
    throw new Refusal(sharedTips.OPENS_AT_LEVEL, config.worldLimit);
  if (!isSayable(content, config.maxWord)) throw new Refusal(sharedTips.NOT_SAYABLE);
  const linked = goods.slice(0, content.match(/\{\d+\}/g)?.length ?? 0);
  if (linked.some(({ id: type, count: id }) => !countOf(player, type, id)))
    throw new Refusal(tips.NO_SUCH_THING);
  coolDowns(player)[channel] = clock.now() + coolTime;
  return { content, links: linked.map(({ id, count }) => [id, count]) };
}

// ── Rooms

/** Somebody speaks in the room that this channel is for `member`. */
export function say(member: Player, channel: number, speaker: Somebody, words: Words) {
  const { world } = member;
  const room = roomOf(member, channel);
  if (!room) throw new Refusal(sharedTips.NO_LEGION);
  const line = lineOf(speaker, words);
  rooms(world)[room] ??= [];
  keep(rooms(world)[room], line);
  const info = [describe(line)];
  const hearers = [...world.players].filter(
    (player) => isListening(player, channel) && roomOf(player, channel) === room,
  );
  Link.sendAll(
    hearers.flatMap(({ main, chat }) => (channel === Channel.WORLD ? chat : main) ?? []),
    channel === Channel.WORLD ? new Rspd10311({ chat_info: info }) : new Rspd10301({ type: channel, info }),
    batches.TALK,
  );
  if (channel !== Channel.GANG) return;
  const dot = new Rspd11803({ list: [opening.dot(channel)] });
  for (const player of hearers) if (player !== speaker) player.send(dot);
}

function historyOf(player: Player, channel: number): StruckChatInfoData[] {
  const room = roomOf(player, channel);
  if (!room) return [];
  if (!rooms(player.world)[room]) bystanders.foundEmpty(player, channel);
  return (rooms(player.world)[room] ?? []).map(describe);
}

function listen({ world }: Player, link: Link | undefined) {
  world.afterwards(() => link && listening.add(link));
}

function speak(player: Player, channel: number, content: string, goods: readonly StruckMallList[]) {
  const words = admit(player, channel, content, goods);
  say(player, channel, player, words);
  bystanders.heard(player, channel, words);
}

const isOnGameServer = (channel: number) => channel === Channel.LOCAL || channel === Channel.GANG;

on(Rqst10300, (player, { type }) => {
  if (!isOnGameServer(type)) return;
  player.send(new Rspd10300({ type, info: historyOf(player, type) }));
  if (type === Channel.LOCAL) listen(player, player.main);
});

on(Rqst10301, (player, { type, content, goods }) => {
  if (isOnGameServer(type)) speak(player, type, content, goods);
});

// On the chat server the sender is whoever logged in on the connection, never what the request says.
on(
  Rqst10310,
  (player) => {
    player.sendChat(new Rspd10310({ info: historyOf(player, Channel.WORLD) }));
    listen(player, player.chat);
  },
  'chat',
);

on(
  Rqst10311,
  (player, { str, show_list }) => {
    speak(player, Channel.WORLD, str, show_list);
    did(player, 'world_chat');
  },
  'chat',
);

on(
  Rqst10309,
  (player) => {
    player.sendChat(new Rspd10309());
    if (player.chat) listening.delete(player.chat);
  },
  'chat',
);

// ── Private chat

/** Both ends keep the line, each under the other's id. */
export function whisper(from: Somebody, to: Somebody, words: Words) {
  for (const [end, { id }] of [
    [from, to],
    [to, from],
  ]) {
    if (!(end instanceof Player)) continue;
    const own = talks(end);
    const talk = talkWith(end, id) ?? { id, lines: [] };
    const line = lineOf(from, words);
    keep(talk.lines, line);
    own.partners = [talk, ...own.partners.filter((one) => one !== talk)].slice(0, MOST_PARTNERS);
    talk.isUnread = end === to;
    end.send(new Rspd10304({ playerid: id, info: [describe(line)] }));
    if (talk.isUnread) end.send(new Rspd11803({ list: [opening.dot(Channel.PRIVATE)] }));
  }
}

const talkWith = (player: Player, id: number) => talks(player).partners.find((one) => one.id === id);

dotsFrom((player) =>
  talks(player).partners.some(({ isUnread }) => isUnread) ? [opening.dot(Channel.PRIVATE)] : [],
);

/** The whole list also offers the friends with whom nothing has been said yet. */
on(Rqst10302, (player, { type }) => {
  const own = talks(player);
  if (type === PartnerList.CLEAR) own.partners = [];
  for (const talk of own.partners) talk.isUnread = false;
  const recent = own.partners.flatMap(({ id }) => somebody(player, id) ?? []);
  const partners = new Set([...recent, ...(type === PartnerList.RECENT ? [] : friendsOf(player))]);
  const list = [...partners].map((who) => {
    const last = talkWith(player, who.id)?.lines.at(-1) ?? { content: '', links: [] };
    return new StruckPrivateChatList({
      playerid: who.id,
      name: who.name,
      head: headOf(who),
      vip: vipOf(who),
      state: Number(isOnline(player.world, who)),
      lv: levelOf(who),
      content: last.content,
      goods: goodsOf(last),
    });
  });
  player.send(new Rspd10302({ type, list }));
});

on(Rqst10303, (player, { playerid }) => {
  const talk = talkWith(player, playerid);
  if (talk) talk.isUnread = false;
  player.send(new Rspd10303({ list: (talk?.lines ?? []).map(describe), playerid }));
});

on(Rqst10304, (player, { playerid, content, goods }) => {
  const partner = another(player, playerid);
  const words = admit(player, Channel.PRIVATE, content, goods);
  whisper(player, partner, words);
  bystanders.heard(player, Channel.PRIVATE, words, partner);
});

on(Rqst10306, (player, { playerid }) => {
  const who = playerid === player.id ? player : another(player, playerid);
  const list = fightersOf(who).map(({ hero }) => new StruckGeneralLook({ id: hero.id }));
  player.send(new Rspd10306({ playerid, nickname: who.name, headId: headOf(who), list }));
});
