import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rspd14900 } from '../../protocol/mind';
import { MindModel } from './MindModel';

/** Hears the state of the mind, which answers every request. */
export class MindProxy extends ProxyBase {
  static readonly instance = new MindProxy();

  init() {
    ClientSocket.addRspd(Rspd14900, this, this.onRspd14900);
  }

  onRspd14900(rspd: Rspd14900) {
    MindModel.instance.info = rspd;
    MindModel.instance.checkRedDot();
    this.sendNotification(EventEnum.UPDATE_MIND_INFO);
  }
}
