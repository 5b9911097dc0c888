import { text, u8, u32 } from '../formats/kinds';
import { type GoodsTriple, GoodsTypeEnum } from '../protocol/things';
import { numbers, rewards } from './kinds';
import { table } from './table';

/** One of the five realms. */
export class FiveLinesInfoVo extends table('fivelines_info', {
  id: u8,
  name: text,
  detail: text,
  /** Unused: every retry has the price of `fivelines_config`. */
  reset_cost: u8,
  _reward_item: numbers,
  _rewardMonsters: numbers,
  /** The level of the realm's building in the city from which it can be entered. */
  city_open: u8,
}) {
  /** What can be won there: items first, then heroes. */
  getReward(): GoodsTriple[] {
    const one = (type: number, ids: number[]) =>
      ids.filter(Boolean).map((id): GoodsTriple => [String(type), String(id), '1']);
    return [
      ...one(GoodsTypeEnum.ITEM, this._reward_item),
      ...one(GoodsTypeEnum.GENERAL, this._rewardMonsters),
    ];
  }
}

export class FiveLinesConfigVo extends table('fivelines_config', {
  /** Challenges a day. */
  open_num: u8,
  /** Gold for one more challenge, and for a roll of a chosen face. */
  reset_cost: u8,
  dice_consume: u8,
  /** The VIP level from which the board rolls by itself. */
  automatic_limit: u8,
  /** Cells of a board. */
  step_max: u8,
  /** A box holds one of these. */
  box1_reward: rewards,
  box2_reward: rewards,
  tips: text,
}) {}

/** Who stands on a cell of a `type` in the realm `id`. */
export class FiveLinesVo extends table('fivelines', { id: u8, type: u8, monsterId: u32 }) {}
