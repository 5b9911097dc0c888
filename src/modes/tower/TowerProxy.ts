import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rspd12500, Rspd12501 } from '../../protocol/tower';
import { TowerModel } from './TowerModel';

/** Hears how many floors are passed. */
export class TowerProxy extends ProxyBase {
  static readonly instance = new TowerProxy();

  init() {
    ClientSocket.addRspd(Rspd12500, this, this._reach);
    ClientSocket.addRspd(Rspd12501, this, this._reach);
  }

  private _reach({ layer }: Rspd12500 | Rspd12501) {
    TowerModel.instance.layer = layer;
    this.sendNotification(EventEnum.TOWER_INFO);
  }
}
