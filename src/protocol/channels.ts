/** Orders that the server makes for a channel's payment, and the rewards for keeping, following and sharing the game. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';

const order: typeof inTurn = (Request) => inTurn(Request, { isOrder: true });

/** An order whose product only the channel's confirmation names. */
export class Rqst14500 extends order(request(14500)) {}
export class Rspd14500 extends reply(14500, { orderId: text }) {}

/** An order for the JiuYou shell; `callbackInfo` is the product's id. */
export class Rqst14501 extends order(
  request(14501, ['callbackInfo', text], ['amount', text], ['accountId', text]),
) {}
export class Rspd14501 extends reply(14501, { orderId: text, sign: text }) {}

/** How a payment from a balance ended. Any other value is a refusal too. */
export const BalanceState = { ACCEPTED: 0, TOO_LOW: 1 } as const;

/** Pays for the product `tid` from the balance in Tencent's app store; `state` 0: accepted. */
export class Rqst14502 extends order(
  request(
    14502,
    ['session_id', text],
    ['session_type', text],
    ['openid', text],
    ['openkey', text],
    ['appid', text],
    ['pf', text],
    ['pfkey', text],
    ['zoneid', text],
    ['money', text],
    ['tid', u8],
    ['login_type', u8],
  ),
) {}
export class Rspd14502 extends reply(14502, { state: u8 }) {}

/** The payment of a mini program. The client never sends it. */
export class Rqst14503 extends request(
  14503,
  ['openid', text],
  ['zone_id', text],
  ['tid', u8],
  ['money', text],
  ['login_type', u8],
) {}
export class Rspd14503 extends reply(14503, { state: u8 }) {}

/** Pays for the product `tid` from the balance on the WanBa host; `state` 0: accepted. */
export class Rqst14504 extends order(
  request(
    14504,
    ['zoneid', u8],
    ['appid', text],
    ['itemid', text],
    ['count', u32],
    ['qua', text],
    ['openkey', text],
    ['pf', text],
    ['tid', u32],
  ),
) {}
export class Rspd14504 extends reply(14504, { state: u8 }) {}

export const HostReward = { COLLECT: 0, FOLLOW: 1, SHARE: 2 } as const;
export const HostRewardAction = { ASK: 0, CLAIM: 1 } as const;

/** Asks about a reward or claims it; `result` is 1 once it was claimed. */
export class Rqst14505 extends request(14505, ['type', u8], ['state', u8]) {}
export class Rspd14505 extends reply(14505, { result: u8, type: u8 }) {}

/** An order for the Fendry shell; `callbackInfo` is the product's id, `type` 1 on iOS. */
export class Rqst14506 extends order(
  request(
    14506,
    ['game_area', text],
    ['game_price', text],
    ['subject', text],
    ['callbackInfo', text],
    ['type', u8],
  ),
) {}
export class Rspd14506 extends reply(14506, { sign: text, orderId: text }) {}

/** The signature that the Brindle host wants with its report of a login. */
export class Rqst14507 extends request(14507, ['user_id', text], ['server_id', u16], ['server_name', text]) {}
export class Rspd14507 extends reply(14507, { sign: text }) {}

/** An order for the product `id` on a web host; the three texts are the host's own. */
export class Rqst14508 extends order(
  request(14508, ['pString1', text], ['pString2', text], ['pString3', text], ['id', u16]),
) {}
export class Rspd14508 extends reply(14508, { sign: text, orderId: text, time: u32 }) {}

/** Each begins the payments of some channels. */
export const ORDERS = [Rqst14500, Rqst14501, Rqst14502, Rqst14504, Rqst14506, Rqst14508];
