/** The mind. */
import { u8, u16 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';

export const MindOrder = { ASK: 0, UPGRADE: 1, BUILD: 2 } as const;

export class Rqst14900 extends inTurn(request(14900, ['type', u8]), {
  free: ({ type }) => type === MindOrder.ASK,
}) {}
export class Rspd14900 extends reply(14900, { mind_level: u16, mind_stage: u16, mind_star: u8 }) {}
