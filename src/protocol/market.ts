/** The market: a shelf of heroes, a shop of equipment, and recycling. */
import { list, text, u8, u32 } from '../formats/kinds';
import { claim, inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';
import { StruckMallList, StruckReward, StruckShelfList } from './records';

/** The `code` of purchases and of recycling. */
export const MarketSide = { HEROES: 1, EQUIPMENT: 2 } as const;
export const Recycling = { LOOK: 1, TAKE: 2 } as const;
export const Rebirth = { LOOK: 0, TAKE: 1 } as const;
export const RECYCLING_SLOTS = 9;

/** Free refreshes held, paid ones left today, and seconds until the next free one (0: none is coming). */
const shelf = { list: list(StruckShelfList), f_count: u32, d_count: u32, cd: u32 };

export class Rqst11104 extends request(11104) {}
export class Rspd11104 extends reply(11104, shelf) {}

/** Refreshes the shelf: for free, else for a card, else for gold. */
export class Rqst11105 extends inTurn(request(11105)) {}
export class Rspd11105 extends reply(11105, shelf) {}

/** The purchases made in the equipment shop. */
export class Rqst11106 extends request(11106) {}
export class Rspd11106 extends reply(11106, { list: list(StruckMallList) }) {}

/** Buys. `id` is a slot of the shelf, which is sold once, or a record of the equipment shop. */
export class Rqst11107 extends claim(request(11107, ['code', u8], ['id', u32], ['num', u32]), {
  free: ({ code }) => code === MarketSide.EQUIPMENT,
}) {}
export class Rspd11107 extends reply(11107, {
  code: u8,
  welfare: list(StruckMallList),
  shelf: list(StruckShelfList),
}) {}

/** Recycles; `ids` names an instance once for each of its units. */
export class Rqst11108 extends claim(request(11108, ['code', u8], ['type', u8], ['ids', list(text)]), {
  free: ({ type }) => type === Recycling.LOOK,
}) {}
export class Rspd11108 extends reply(11108, { code: u8, reward: list(StruckReward), type: u8 }) {}

/** A hero's rebirth, from which it comes with a new instance id. */
export class Rqst11109 extends inTurn(request(11109, ['type', u8], ['general_id', text]), {
  free: ({ type }) => type === Rebirth.LOOK,
  onlyLast: true,
}) {}
export class Rspd11109 extends reply(11109, {
  reward: list(StruckReward),
  isGod: u8,
  type: u8,
  id: text,
  old_id: text,
}) {}

/** A market purchase (no message carries it). */
export class StruckMartLog extends record({
  player_id: u32,
  player_name: text,
  item_type: u8,
  item_id: u32,
  item_num: u32,
}) {}
