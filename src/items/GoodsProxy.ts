import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { ClientSocket } from '../core/net/ClientSocket';
import { goods } from '../core/values/goods';
import { Rqst10800, Rspd10800, Rspd10804, Rspd10805 } from '../protocol/bag';
import type { StruckGoods } from '../protocol/records';
import { GoodsTypeEnum } from '../protocol/things';

declare module '../core/EventEnum' {
  interface EventArgs {
    BAG_GOODS_INIT: [];
    BAG_GOODS_UPDATE: [];
  }
}

/** Knows what lies in the bag, so that prices can be checked. */
export class GoodsProxy {
  static readonly install = new GoodsProxy();

  private readonly _bag = new Map<string, StruckGoods>();

  init() {
    new Rqst10800().send();
    ClientSocket.addRspd(Rspd10800, this, this.onRspd10800);
    ClientSocket.addRspd(Rspd10804, this, this.onRspd10804);
    ClientSocket.addRspd(Rspd10805, this, this.onRspd10805);
    goods.count = (id, debris) => this.getGoodsCount(id, debris);
  }

  onRspd10800({ goodsInfo }: Rspd10800) {
    this._bag.clear();
    this._take(goodsInfo);
    MessageManager.event(EventEnum.BAG_GOODS_INIT);
  }

  onRspd10804({ idlist }: Rspd10804) {
    for (const { Id } of idlist) this._bag.delete(Id);
    MessageManager.event(EventEnum.BAG_GOODS_UPDATE);
  }

  onRspd10805({ goodslist }: Rspd10805) {
    this._take(goodslist);
    MessageManager.event(EventEnum.BAG_GOODS_UPDATE);
  }

  private _take(entries: StruckGoods[]) {
    for (const one of entries) this._bag.set(one.id, one);
  }

  getGoodsCount(id: number, debris = false): number {
    let count = 0;
    for (const one of this._bag.values())
      if (one.goods_id === id && (one.type === GoodsTypeEnum.GENERAL_DEBRIS) === debris) count += one.num;
    return count;
  }
}
