import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rspd13502, Rspd13503, Rspd14404, Rspd14408, ShopPage } from '../../protocol/copyShop';
import { CopyShopModel, type Shelf } from './CopyShopModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    COPY_SHOP_INFO_UPDATE: [];
  }
}

const model = CopyShopModel.instance;

/** Hears the shelves and the purchases of both shops. */
export class CopyShopProxy extends ProxyBase {
  static readonly install = new CopyShopProxy();

  init() {
    ClientSocket.addRspd(Rspd13502, this, this.onRspd13502);
    ClientSocket.addRspd(Rspd13503, this, this.onRspd13503);
    ClientSocket.addRspd(Rspd14404, this, this.onRspd14404);
    ClientSocket.addRspd(Rspd14408, this, this.onRspd14408);
  }

  onRspd13502(shelf: Rspd13502) {
    this._stocked(ShopPage.BOSS, shelf);
  }

  onRspd13503({ pos }: Rspd13503) {
    this._bought(ShopPage.BOSS, pos);
  }

  onRspd14404(shelf: Rspd14404) {
    this._stocked(ShopPage.FIGHT_SOUL, shelf);
  }

  onRspd14408({ pos }: Rspd14408) {
    this._bought(ShopPage.FIGHT_SOUL, pos);
  }

  private _stocked(page: number, shelf: Shelf) {
    model.rspd.set(page, shelf);
    this.sendNotification(EventEnum.COPY_SHOP_INFO_UPDATE);
  }

  private _bought(page: number, pos: number) {
    model.updateShopInfo(page, pos);
    this.sendNotification(EventEnum.COPY_SHOP_INFO_UPDATE);
  }
}
