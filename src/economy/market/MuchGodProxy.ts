import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import {
  MarketSide,
  Rspd11104,
  Rspd11105,
  Rspd11106,
  Rspd11107,
  Rspd11108,
  Rspd11109,
} from '../../protocol/market';
import { MuchGodModel } from './MuchGodModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** 1 after a purchase. */
    MARKET_SALE_INFO: [bought?: 1];
    MARKET_REBACK_REBIRTH: [reply: Rspd11109];
    /** A page says which coin it deals in, by its `Desk`. */
    UPDATE_GOD_MONEY: [desk: number];
  }
}

const model = MuchGodModel.instance;

/** Hears the market's replies. */
export class MuchGodProxy extends ProxyBase {
  static readonly instance = new MuchGodProxy();

  init() {
    ClientSocket.addRspd(Rspd11104, this, this.onRspd11104);
    ClientSocket.addRspd(Rspd11105, this, this.onRspd11105);
    ClientSocket.addRspd(Rspd11106, this, this.onRspd11106);
    ClientSocket.addRspd(Rspd11107, this, this.onRspd11107);
    ClientSocket.addRspd(Rspd11108, this, this.onRspd11108);
    ClientSocket.addRspd(Rspd11109, this, this.onRspd11109);
  }

  onRspd11104(rspd: Rspd11104) {
    model.storeShelf(rspd);
    this.sendNotification(EventEnum.MARKET_GENERAL_INFO);
  }

  onRspd11105(rspd: Rspd11105) {
    if (!model.generalInfo) return;
    model.storeShelf(rspd);
    this.sendNotification(EventEnum.MARKET_GENERAL_INFO);
  }

  onRspd11106({ list }: Rspd11106) {
    model.storePurchases(list);
    this.sendNotification(EventEnum.MARKET_SALE_INFO);
  }

  onRspd11107({ code, welfare, shelf: [slot] }: Rspd11107) {
    if (code === MarketSide.HEROES) {
      if (slot) model.updateGeneralInfo(slot);
      this.sendNotification(EventEnum.MARKET_GENERAL_INFO);
    } else if (code === MarketSide.EQUIPMENT) {
      model.equipSaleInfo(welfare);
      this.sendNotification(EventEnum.MARKET_SALE_INFO, 1);
    }
  }

  onRspd11108(rspd: Rspd11108) {
    model.rebackData = rspd;
    this.sendNotification(EventEnum.MARKET_REBACK);
  }

  onRspd11109(rspd: Rspd11109) {
    this.sendNotification(EventEnum.MARKET_REBACK_REBIRTH, rspd);
  }
}
