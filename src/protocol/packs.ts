/** Charge packs: paid for once, then claimed. */
import { u8 } from '../formats/kinds';
import { claim, reply, request } from '../formats/message';

/** On the WanBa host `STARTER` and `SIX_YUAN` take the place of `FIRST`. */
export const PackType = { FIRST: 1, SECOND: 2, SUPER: 3, SUPER_2: 4, STARTER: 5, SIX_YUAN: 6 } as const;
export const PackState = { UNPAID: 0, READY: 1, CLAIMED: 2 } as const;
export const PackAction = { ASK: 0, CLAIM: 1 } as const;

/** The tab of a pack's red dot. */
export const packTab = (type: number): number => (type >= PackType.STARTER ? 1 : type);

/** The request's `code` is an action, the reply's the pack's state. */
export class Rqst14300 extends claim(request(14300, ['type', u8], ['code', u8]), {
  free: ({ code }) => code === PackAction.ASK,
}) {}
export class Rspd14300 extends reply(14300, { type: u8, code: u8 }) {}
