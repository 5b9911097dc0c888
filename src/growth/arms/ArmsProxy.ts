import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rspd12900 } from '../../protocol/arms';
import { ArmsModel } from './ArmsModel';

/** Hears the highest emblem that was bought. */
export class ArmsProxy extends ProxyBase {
  static readonly instance = new ArmsProxy();

  init() {
    ClientSocket.addRspd(Rspd12900, this, this.onRspd12900);
    this.addNotification(EventEnum.REDDOT_UPDATE_INIT, this._dotsCame);
  }

  /** The dot says that the page hasn't been looked at. Where nothing can be paid it doesn't open. */
  private _dotsCame() {
    if (GameConfig.argsformat.closePay) ArmsModel.instance.clearDot();
  }

  onRspd12900({ id, list }: Rspd12900) {
    ArmsModel.instance.currentId = id;
    ArmsModel.instance.natures = list;
    this.sendNotification(EventEnum.ARMS_INFO);
  }
}
