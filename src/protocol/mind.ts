/** The mind. */
import { u8, u16 } from '../formats/kinds';
import { reply, request } from '../formats/message';

export const MindOrder = { ASK: 0, UPGRADE: 1, BUILD: 2 } as const;

export class Rqst14900 extends request(14900, ['type', u8]) {}
export class Rspd14900 extends reply(14900, { mind_level: u16, mind_stage: u16, mind_star: u8 }) {}
