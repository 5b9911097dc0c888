/** What players say to each other, and what the server says to all. The way to the chat server is in `crossServer.ts`. */
import { list, text, u8, u16, u32 } from '../formats/kinds';
import { reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckMallList } from './records';

/** In the order of the chat's tabs. Only `LOCAL` and `GANG` are named in messages. */
export const Channel = { WORLD: 1, LOCAL: 2, GANG: 3, PRIVATE: 4, NOTICES: 5 } as const;

/** What the list of private chats can be asked for. */
export const PartnerList = { ALL: 0, RECENT: 1, CLEAR: 2 } as const;

/** A chat line with its item links. */
export class StruckChatInfoData extends record({
  playerid: u32,
  name: text,
  head: u16,
  vip: u8,
  content: text,
  goods: list(StruckMallList),
}) {}

/** The things that a line links, in the order of its codes "{0}", "{1}": `id` holds the kind and `count` the id. */
const links = list(StruckMallList);
const lines = list(StruckChatInfoData);

/** The history of this server's or the legion's channel, oldest first. */
export class Rqst10300 extends request(10300, ['type', u8]) {}
export class Rspd10300 extends reply(10300, { type: u8, info: lines }) {}

/** A line in one of the two. The sender gets it back like everybody else. */
export class Rqst10301 extends request(10301, ['type', u8], ['content', text], ['goods', links]) {}
export class Rspd10301 extends reply(10301, { type: u8, info: lines }) {}

/** A private-chat partner with the last line (`state` 1 online). */
export class StruckPrivateChatList extends record({
  playerid: u32,
  name: text,
  head: u16,
  vip: u8,
  state: u8,
  lv: u16,
  content: text,
  goods: list(StruckMallList),
}) {}

export class Rqst10302 extends request(10302, ['type', u8]) {}
export class Rspd10302 extends reply(10302, { type: u8, list: list(StruckPrivateChatList) }) {}

/** The history with one partner. */
export class Rqst10303 extends request(10303, ['playerid', u32]) {}
export class Rspd10303 extends reply(10303, { list: lines, playerid: u32 }) {}

/** A private line. Both ends get it, each under the other's id. */
export class Rqst10304 extends request(10304, ['playerid', u32], ['content', text], ['goods', links]) {}
export class Rspd10304 extends reply(10304, { playerid: u32, info: lines }) {}

/** A notice: its line in `radio_content`, and its parameters joined by commas. Nobody asks for one. */
export class Rqst10305 extends request(10305) {}
export class Rspd10305 extends reply(10305, { id: u16, parm: text }) {}

/** A hero of another player's lineup, by hero record id. */
export class StruckGeneralLook extends record({ id: u32 }) {}

/** Another player's lineup. */
export class Rqst10306 extends request(10306, ['playerid', u32]) {}
export class Rspd10306 extends reply(10306, {
  playerid: u32,
  nickname: text,
  headId: u16,
  list: list(StruckGeneralLook),
}) {}

// On the chat server's connection.

/** Leaves the world channel; the connection stays. */
export class Rqst10309 extends request(10309, ['playerid', u32]) {}
export class Rspd10309 extends reply(10309, {}) {}

/** The world channel's history. New lines follow from here on. */
export class Rqst10310 extends request(10310, ['playerid', u32]) {}
export class Rspd10310 extends reply(10310, { info: lines }) {}

/** A line to the world. The server believes the connection's login, not what stands here about the sender. */
export class Rqst10311 extends request(
  10311,
  ['playerid', u32],
  ['name', text],
  ['head', u16],
  ['vip', u8],
  ['str', text],
  ['show_list', links],
) {}
export class Rspd10311 extends reply(10311, { chat_info: lines }) {}
