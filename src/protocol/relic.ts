/** The castle: workshops that produce by themselves, and the spirits who help in them. `num` are the relic points held. */
import { list, u8, u32 } from '../formats/kinds';
import { claim, inTurn, reply, request } from '../formats/message';
import { record } from '../formats/record';

/** A relic output building: kind, level, seconds left, output waiting, full period in seconds. */
export class StruckAdventureReward extends record({
  type: u8,
  skill_level: u8,
  next_time: u32,
  all_output_num: u32,
  all_output_tiem: u32,
}) {}

/** An activated relic strengthening: kind, grade, level, worn or not. */
export class StruckAdventureMember extends record({ type: u8, star: u8, lv: u8, if_fight: u8 }) {}

export class Rqst14000 extends request(14000) {}
export class Rspd14000 extends reply(14000, {
  level: u8,
  num: u32,
  skill_list: list(StruckAdventureReward),
  menber_list: list(StruckAdventureMember),
}) {}

/** A relic building's output (14001 only, which nobody sends). */
export class StruckRelicReward extends record({
  Type: u8,
  NextClearTim: u32,
  OutPutNumTime: u32,
  lv: u32,
  open: u32,
}) {}

/** Collects by id, 0 for all. No screen sends it. */
export class Rqst14001 extends request(14001, ['Id', u32]) {}
export class Rspd14001 extends reply(14001, { Relic_Reward: list(StruckRelicReward), Num: u32 }) {}

/** Collects a building's output. */
export class Rqst14002 extends claim(request(14002, ['type', u8])) {}
export class Rspd14002 extends reply(14002, { reward: list(StruckAdventureReward), num: u32 }) {}

/** Raises the castle. */
export class Rqst14003 extends inTurn(request(14003)) {}
export class Rspd14003 extends reply(14003, { lv: u8, num: u32 }) {}

/** Raises a building. */
export class Rqst14004 extends inTurn(request(14004, ['type', u8]), { until: [14004, 14000] }) {}
export class Rspd14004 extends reply(14004, { info: list(StruckAdventureReward), num: u32 }) {}

/** Activates or raises a spirit; `star` is its grade. */
export class Rqst14005 extends inTurn(request(14005, ['type', u8], ['star', u8])) {}
export class Rspd14005 extends reply(14005, { menber: list(StruckAdventureMember) }) {}

/** Wears a spirit in the place of the other grades of its type. */
export class Rqst14006 extends request(14006, ['type', u8], ['star', u8]) {}
export class Rspd14006 extends reply(14006, { info: list(StruckAdventureMember) }) {}
