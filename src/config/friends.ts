import { numbersIn } from '../basics/numbers';
import { text, u8, u32 } from '../formats/kinds';
import { table } from './table';

export class FriendsConfigVo extends table('fellow_config', {
  /** The most friends, waiting applications and gifts a day. */
  fellow_limit: u8,
  apply_limit: u8,
  dailygive_limit: u8,
  /** The gift, `kind*id`, and its price in coins. */
  dailygive_item: text,
  dailygive_cost: u32,
  log_limit: u8,
}) {
  get items(): [type: number, id: number] {
    const [type, id] = numbersIn(this.dailygive_item, '*');
    return [type, id];
  }
}
