/** The month card and the lifelong card. */
import { u8, u32 } from '../formats/kinds';
import { reply, request } from '../formats/message';

/** There is no year card to buy. */
export const CardType = { MONTH: 1, YEAR: 2, LIFE: 3 } as const;

/** The paid product of each card. */
export const cardProducts: Readonly<Record<number, number>> = { [CardType.MONTH]: 11, [CardType.LIFE]: 12 };

/** `code` is 1 while the card is held, `time` the seconds that it still runs. */
export class Rqst12203 extends request(12203, ['card_type', u8]) {}
export class Rspd12203 extends reply(12203, { type: u8, code: u8, time: u32 }) {}
