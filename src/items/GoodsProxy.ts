import { renewed } from '../account/player/renewed';
import { UserModel } from '../account/player/UserModel';
import { BaseItemVo } from '../config/items';
import { sharedTips } from '../config/sharedTips';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { ClientSocket } from '../core/net/ClientSocket';
import { TipManager } from '../core/prompts/TipManager';
import { UIEnum } from '../core/screens/UIEnum';
import { claim } from '../formats/message';
import { Rqst10800, Rqst10801, Rqst10803, Rspd10800, Rspd10804, Rspd10805 } from '../protocol/bag';
import type { StruckGoods } from '../protocol/records';
import { GoodsTypeEnum } from '../protocol/things';
import { GoodsModel } from './GoodsModel';

declare module '../core/EventEnum' {
  interface EventArgs {
    /** Entries came, changed or left. */
    BAG_GOODS_UPDATE: [];
  }
}

const model = GoodsModel.install;

// A stack answers every tap, but the last of it isn't asked for twice.
const until = [Rspd10804.id, Rspd10805.id];
claim(Rqst10801, {
  free: ({ id, type }) => {
    const record = model.getGoodBase(id, type);
    return !!record && model.getOwned(record) >= 2 * model.getNeeded(record);
  },
  until,
});
claim(Rqst10803, { free: ({ id }) => (model.goodslist.get(id)?.num ?? 0) > 1, until });

/** Asks for the bag once; from then on the server tells every change. */
export class GoodsProxy {
  static readonly install = renewed(new GoodsProxy());

  /** No bag has come yet since the player entered the game. */
  private _isFirst = true;

  init() {
    new Rqst10800().send();
    ClientSocket.addRspd(Rspd10800, this, this.onRspd10800);
    ClientSocket.addRspd(Rspd10804, this, this.onRspd10804);
    ClientSocket.addRspd(Rspd10805, this, this.onRspd10805);
  }

  /** Makes a hero or a piece of equipment of a stack of its fragments. */
  fuse({ goods_id, type }: StruckGoods) {
    new Rqst10801(goods_id, type).send();
  }

  /** Makes a gem of the next level, or tells why that can't be done. */
  compoundGem(id: number) {
    const step = model.gemCompoundData.get(id);
    if (!step) return;
    if (!step.nextID) TipManager.install.showTip(sharedTips.GEM_AT_TOP);
    else if (model.getGoodsCount(id) < step.cost) TipManager.install.showTip(sharedTips.TOO_FEW_GEMS);
    else new Rqst10801(id, GoodsTypeEnum.GEMSTONE).send();
  }

  /** The red dots wait for the first list of heroes, which follows. */
  onRspd10800({ goodsInfo, generalInfo, karma }: Rspd10800) {
    if (this._isFirst) this._forget();
    for (const entry of goodsInfo) model.store(entry);
    model.team?.fillSlots(generalInfo, karma);
  }

  onRspd10804({ idlist }: Rspd10804) {
    for (const { Id } of idlist) {
      const entry = model.goodslist.get(Id);
      if (entry) this._lose(entry);
    }
    MessageManager.event(EventEnum.BAG_GOODS_UPDATE);
  }

  onRspd10805({ goodslist }: Rspd10805) {
    for (const entry of goodslist) this._gain(entry);
    MessageManager.event(EventEnum.BAG_GOODS_UPDATE);
  }

  /** After a restart in place the bag is a new one. Its further replies only add: a full bag outgrows one frame. */
  private _forget() {
    this._isFirst = false;
    for (const entry of [...model.goodslist.values()]) model.remove(entry);
    model.team?.emptySlots();
  }

  private _lose(entry: StruckGoods) {
    model.remove(entry);
    const record = model.getGoodBase(entry.goods_id, entry.type);
    if (!(record instanceof BaseItemVo)) this._pieceChanged(entry);
    else if (record.is_use) model.updateTipModule(UIEnum.BAG);
    else this._itemChanged(entry, record);
  }

  private _gain(entry: StruckGoods) {
    model.store(entry);
    const record = model.getGoodBase(entry.goods_id, entry.type);
    if (!record) return;
    if (!(record instanceof BaseItemVo)) this._pieceChanged(entry);
    else if (record.is_use) UserModel.instance.updateReddotStatus(UIEnum.BAG, entry.type, 1);
    else this._itemChanged(entry, record);
  }

  private _itemChanged(entry: StruckGoods, { module }: BaseItemVo) {
    model.updateTipModule(module);
    model.updateItemTip(entry);
  }

  /** A hero, a piece of equipment or a gem came or left. The server's count of a hero's copies is then out of date. */
  private _pieceChanged({ goods_id, type }: StruckGoods) {
    model.team?.forgetCopies(goods_id);
    model.updateTipModule(type);
  }
}
