import { EventEnum } from '../../../core/EventEnum';
import { ClientSocket } from '../../../core/net/ClientSocket';
import { ProxyBase } from '../../../core/net/ProxyBase';
import { Rspd14323 } from '../../../protocol/carnival';
import { HappySevenModel } from './HappySevenModel';

declare module '../../../core/EventEnum' {
  interface EventArgs {
    HAPPY_SEVEN_INFO: [];
  }
}

/** Hears how a day of the carnival stands: the server also says so after every claim and purchase. */
export class HappySevenProxy extends ProxyBase {
  private static _instance: HappySevenProxy | undefined;

  static get instance(): HappySevenProxy {
    HappySevenProxy._instance ??= new HappySevenProxy();
    return HappySevenProxy._instance;
  }

  protected override initNotify() {
    ClientSocket.addRspd(Rspd14323, this, this.onRspd14323);
  }

  onRspd14323(rspd: Rspd14323) {
    HappySevenModel.instance.updateDayInfo(rspd);
    this.sendNotification(EventEnum.HAPPY_SEVEN_INFO);
  }
}
