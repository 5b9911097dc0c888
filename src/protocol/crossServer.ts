/** The way to the servers that several game servers share: one for battles, one for chat. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { reply, request } from '../formats/message';

/** The address and login token of the shared game server, sent when the player enters a cross-server mode. */
export class Rspd10400 extends reply(10400, { ip: text, port: u16, token: text, mapid: u32 }) {}

/** Login on the shared game server with the token of 10400. */
export class Rqst10401 extends request(10401, ['playerid', u32], ['token', text]) {}
export class Rspd10401 extends reply(10401, {}) {}

/** Asks to enter the shared server for an activity. */
export class Rqst10402 extends request(10402, ['activityid', u8]) {}
export class Rspd10402 extends reply(10402, {}) {}

/** Asks for the address of the shared chat server, with a login that expires. */
export class Rqst10307 extends request(10307) {}
export class Rspd10307 extends reply(10307, { ip: text, port: u16, time: u32, sign: text }) {}

/** Login on the shared chat server with the values of 10307. */
export class Rqst10308 extends request(10308, ['playerid', u32], ['time', u32], ['sign', text]) {}
export class Rspd10308 extends reply(10308, {}) {}

/** Leaves the shared game server for the map of the world. */
export class Rqst10403 extends request(10403) {}
