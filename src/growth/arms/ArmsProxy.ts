import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rspd12900 } from '../../protocol/arms';
import { ArmsModel } from './ArmsModel';

/** Hears the highest emblem that was bought. */
export class ArmsProxy extends ProxyBase {
  static readonly instance = new ArmsProxy();

  init() {
    ClientSocket.addRspd(Rspd12900, this, this.onRspd12900);
  }

  onRspd12900({ id, list }: Rspd12900) {
    ArmsModel.instance.currentId = id;
    ArmsModel.instance.natures = list;
    this.sendNotification(EventEnum.ARMS_INFO);
  }
}
