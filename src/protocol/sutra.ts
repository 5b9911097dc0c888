/** The sutra route. */
import { u8 } from '../formats/kinds';
import { inTurn, reply, request } from '../formats/message';

export const SutraDeed = { ASK: 0, FIGHT: 1 } as const;
export const SutraMode = { NORMAL: 1, HARD: 2 } as const;

/** `type` is a `SutraDeed`, `state` a `SutraMode`. */
export class Rqst13300 extends inTurn(request(13300, ['type', u8], ['state', u8]), {
  free: ({ type }) => type === SutraDeed.ASK,
}) {}
/** What is fought next in both modes; a chapter above the last when all are cleared. */
export class Rspd13300 extends reply(13300, { chapter: u8, level: u8, hard: u8 }) {}
