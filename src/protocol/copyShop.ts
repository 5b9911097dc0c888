/** The shelves of the timed boss (13502, 13503) and of the fight-soul hall (14404, 14408). */
import { list, u8, u32 } from '../formats/kinds';
import { claim, inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';

/** The two shops, by the page numbers with which their one screen is opened. */
export const ShopPage = { BOSS: 2, FIGHT_SOUL: 3 } as const;

/** The `type` of a request for a shelf. */
export const ShelfWish = { ASK: 0, REFRESH: 1 } as const;

/** A shelf entry of the boss shop and the fight-soul shop (`state` 1 bought). */
export class StruckCommodityList extends record({
  pos: u8,
  type: u8,
  id: u32,
  num: u32,
  price: u32,
  state: u8,
}) {}

/** `time`: when the shelf is next renewed by itself. */
const shelf = { list: list(StruckCommodityList), time: u32 };

export class Rqst13502 extends inTurn(request(13502, ['type', u8]), {
  free: ({ type }) => type === ShelfWish.ASK,
}) {}
export class Rspd13502 extends reply(13502, shelf) {}

export class Rqst13503 extends claim(request(13503, ['pos', u8])) {}
export class Rspd13503 extends reply(13503, { pos: u8 }) {}

export class Rqst14404 extends inTurn(request(14404, ['type', u8]), {
  free: ({ type }) => type === ShelfWish.ASK,
}) {}
export class Rspd14404 extends reply(14404, shelf) {}

export class Rqst14408 extends claim(request(14408, ['pos', u8])) {}
export class Rspd14408 extends reply(14408, { pos: u8 }) {}
