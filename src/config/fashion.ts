/** Other looks for the body, the wing and the mount. */
import { text, u8, u16 } from '../formats/kinds';
import { StruckReward } from '../protocol/records';
import { GoodsTypeEnum } from '../protocol/things';
import { table } from './table';

/** Money types lie below this number, item ids from it on. */
const FIRST_ITEM = 10;

export class Base_fashionVo extends table('base_fashion', {
  /** Above 200, which tells it from a wing rank or a mount level. */
  id: u8,
  /** A `LookKind`: body, wing or mount. */
  type: u8,
  order: u8,
  /** Names the animation; that of a body has 100 × sex added. */
  resources: u16,
  /** The same for a body's head picture; 0 for none of its own. */
  res_head: u16,
  name: text,
  describe: text,
  /** Attribute lines: `name+value`, joined by "|". */
  instruction: text,
  /** 1 paid in diamonds, 2 in an item. */
  cost: u8,
  prop_id: u16,
  prop_num: u16,
  /** Not 0: also offered inside the QQ host. */
  qqNeed: u8,
}) {
  /** 1 once activated. */
  state = 0;

  get price(): StruckReward {
    const type = this.prop_id < FIRST_ITEM ? GoodsTypeEnum.MONEY : GoodsTypeEnum.ITEM;
    return new StruckReward({ type, id: this.prop_id, num: this.prop_num });
  }
}
