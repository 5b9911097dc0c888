/** The records that several files share. Their fields stand in wire order, under the names that every reader uses. */
import { list, text, u8, u16, u32, u64 } from '../formats/kinds';
import { record } from '../formats/record';

/** One id of any kind. */
export class StruckIdList extends record({ id: u32 }) {}

export const idList = (ids: readonly number[]) => ids.map((id) => new StruckIdList({ id }));

/** One instance id. */
export class StruckStringList extends record({ Id: text }) {}

/**
 * A pair of small numbers: an item kind and item id in chat lines, else the id of a thing (shop row, activity, map,
 * map fragment) and its count.
 */
export class StruckMallList extends record({ id: u16, count: u16 }) {}

/** A gained thing: item kind, item id, count. For money `type` is 0 and `id` the money kind. */
export class StruckReward extends record({ type: u8, id: u32, num: u32 }) {}

/** A cost, as the client builds it from a cost string. */
export class StruckCostList extends record({ type: u8, id: u32, num: u32 }) {}

/** An attribute type and its value. */
export class StruckNatureVo extends record({ type: u8, value: u64 }) {}

/**
 * Three numbers with many uses:
 * - added attributes of an item or rune: line (0 when lines don't count), attribute type, value;
 * - a hero's figures before a step: 0, attribute type, value now or gain;
 * - a rune in an equipment item: hole, equipment position, rune instance id;
 * - a city building: building, level, server time at which its work ends.
 */
export class StruckGoodsAddInfo extends record({ pos: u8, add_module: u16, add_num: u64 }) {}

/** A bag entry or mail attachment; always all eight fields. */
export class StruckGoods extends record({
  id: text,
  goods_id: u32,
  num: u32,
  lv: u8,
  cell: text,
  GoodAddList: list(StruckGoodsAddInfo),
  type: u8,
  pow: u32,
}) {}

/** A hero that the player owns. */
export class StruckGeneral extends record({
  id: text,
  goods_id: u32,
  power: u64,
  equip: list(StruckStringList),
  lv: u8,
  pos: u8,
  godEquip: u32,
  state: u8,
  isGod: u8,
  streng: u8,
  soul_lv: u8,
  soul_star: u8,
  att: u64,
  def: u64,
  hp: u64,
}) {}

/** A hero instance and its assist slot 7 to 12 (0: has left it). */
export class StruckGeneralPos extends record({ id: text, pos: u8 }) {}

/** A player on a map. */
export class StruckSceneUser extends record({
  playerid: u32,
  nickname: text,
  x: u16,
  y: u16,
  lv: u16,
  vip: u8,
  sex: u8,
  wing_stage: u32,
  month_state: u32,
  skin: u32,
  title_id: u32,
  power: u64,
  hp: u32,
  state: u8,
}) {}

/** A running activity, or a goal of the level rush. */
export class StruckActivityList extends record({ id: u32, type: u8, time: u32 }) {}

/** A reward row of the carnival or the merge event: key, progress (also a power figure), 0 not yet, 1 claimable, 2 claimed. */
export class StruckCarnivalRewardList extends record({ id: u32, progress: u64, state: u8 }) {}

/** A row of a server-opening contest or the merge event's power ranking. */
export class StruckOpenRank extends record({ rank: u8, player_name: text, num_param: u64, player_lv: u32 }) {}

/** A row of the rankings and of the fight-soul ranking. */
export class StruckRankInfo extends record({
  rank: u16,
  nickname: text,
  level: u32,
  vip: u8,
  power: u64,
  value: u64,
  general_power: u64,
  general_level: u32,
  head: u16,
}) {}

/** A shelf slot of the hero market and the arena shop (`state` 1 bought). */
export class StruckShelfList extends record({
  local: u8,
  type: u8,
  id: u32,
  num: u32,
  price: u32,
  state: u8,
}) {}
