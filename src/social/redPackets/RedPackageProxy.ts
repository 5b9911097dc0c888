/*
 * Passes the red packet replies to the shared model and on to the screens. A grab or a record
 * alters the stored list before it is announced, since listeners draw their figures from that
 * list. A new list also settles whether the tip is shown.
 */
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { TipManager } from '../../core/prompts/TipManager';
import { Rspd11600, Rspd11601, Rspd11603 } from '../../protocol/redPackets';
import { RedPackageModel } from './RedPackageModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    RED_PACKAGE_INFO: [packets: Rspd11600];
    RED_PACKAGE_REWARD: [grab: Rspd11601];
    RED_PACKAGE_LOG: [record: Rspd11603];
  }
}

const GRABBED = 12;

const model = RedPackageModel.instance;

/** Hears the list of red packets, a grab and a packet's record. */
export class RedPackageProxy extends ProxyBase {
  static readonly instance = new RedPackageProxy();

  init() {
    ClientSocket.addRspd(Rspd11600, this, this.onRspd11600);
    ClientSocket.addRspd(Rspd11601, this, this.onRspd11601);
    ClientSocket.addRspd(Rspd11603, this, this.onRspd11603);
  }

  onRspd11600(rspd: Rspd11600) {
    model.redInfos = rspd;
    this.sendNotification(EventEnum.RED_PACKAGE_INFO, rspd);
    this.sendNotification(EventEnum.RED_PACKAGE_TIP, model.getHasTip(rspd));
  }

  onRspd11601(rspd: Rspd11601) {
    // The amount is shown even when no list is stored, a case in which `grabbed` leaves the model
    // unchanged.
    TipManager.install.showTip(GRABBED, undefined, rspd.num);
    model.grabbed(rspd);
    this.sendNotification(EventEnum.RED_PACKAGE_REWARD, rspd);
  }

  onRspd11603(rspd: Rspd11603) {
    // The model takes the record first, because the log pop-up reads its totals from the stored
    // list.
    model.recorded(rspd);
    this.sendNotification(EventEnum.RED_PACKAGE_LOG, rspd);
  }
}
