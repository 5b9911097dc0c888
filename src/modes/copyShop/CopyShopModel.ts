import { renewed } from '../../account/player/renewed';
import { CopyShopConfigVo } from '../../config/copyShop';
import { Tables } from '../../core/data/Tables';
import type { Rspd13502 } from '../../protocol/copyShop';

export type Shelf = Pick<Rspd13502, 'list' | 'time'>;

/** The shelves of the boss's shop and the fight-soul hall's. They are kept apart, since their prices are in different coins. */
export class CopyShopModel {
  static readonly instance = renewed(new CopyShopModel());

  /** The last shelf of each page. */
  readonly rspd = new Map<number, Shelf>();

  get configVo(): CopyShopConfigVo {
    return Tables.one(CopyShopConfigVo);
  }

  updateShopInfo(page: number, pos: number) {
    const entry = this.rspd.get(page)?.list.find((one) => one.pos === pos);
    if (entry) entry.state = 1;
  }
}
