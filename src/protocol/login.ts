/** Login to a game server and the signs of life between client and server. */
import { text, u8, u32 } from '../formats/kinds';
import { reply, request } from '../formats/message';

/** Login. `ftime` and `sign` prove what the account service answered; the server admits no account id without them. */
export class Rqst10000 extends request(
  10000,
  ['partid', u32],
  ['sid', text],
  ['uid', text],
  ['ftime', u32],
  ['indulge', u8],
  ['client', u8],
  ['sign', text],
  ['other', text],
) {}
/** `login_state`: 0 the account has a role here, 1 it has none yet, 2 refused. */
export class Rspd10000 extends reply(10000, { login_state: u8 }) {}

/** Heartbeat: every 20 seconds, before login too. */
export class Rqst10003 extends request(10003) {}
/** The server's time in seconds. */
export class Rspd10003 extends reply(10003, { unixtime: u32 }) {}

/**
 * The server ends the connection: 0 maintenance, 1 logged in elsewhere, 2 removed, 3 banned, 4 suspected of cheating,
 * 5 another anomaly.
 */
export class Rspd10005 extends reply(10005, { code: u8 }) {}
export class Rqst10005 extends request(10005) {}

/** The server's time in seconds, asked for once after login. */
export class Rqst10007 extends request(10007) {}
export class Rspd10007 extends reply(10007, { time: u32 }) {}
