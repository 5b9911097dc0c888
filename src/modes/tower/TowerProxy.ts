/*
 * Sends tower requests and takes in their replies: the layer from either reply goes into the model
 * before TOWER_INFO is sent, so listeners read the new value. The deed of the latest request is
 * kept, since it decides whether a reply to it also counts as a sweep.
 */
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rqst12501, Rspd12500, Rspd12501, TowerDeed } from '../../protocol/tower';
import { TowerModel } from './TowerModel';

const model = TowerModel.instance;

/** Climbs and sweeps, and hears how many floors are passed. */
export class TowerProxy extends ProxyBase {
  static readonly instance = new TowerProxy();
  private _deed: number = TowerDeed.CLIMB;

  init() {
    ClientSocket.addRspd(Rspd12500, this, this._reach);
    ClientSocket.addRspd(Rspd12501, this, this.onRspd12501);
  }

  request(deed: number) {
    this._deed = deed;
    new Rqst12501(deed).send();
  }

  onRspd12501(reply: Rspd12501) {
    if (this._deed === TowerDeed.SWEEP) model.noteSweep();
    this._reach(reply);
  }

  private _reach({ layer }: Rspd12500 | Rspd12501) {
    model.layer = layer;
    this.sendNotification(EventEnum.TOWER_INFO);
  }
}
