import { EventEnum } from '../../../core/EventEnum';
import { ClientSocket } from '../../../core/net/ClientSocket';
import { ProxyBase } from '../../../core/net/ProxyBase';
import type { PacketBase } from '../../../formats/PacketBase';
import { Rqst14323, Rspd14323 } from '../../../protocol/carnival';
import { HappySevenModel } from './HappySevenModel';

declare module '../../../core/EventEnum' {
  interface EventArgs {
    HAPPY_SEVEN_INFO: [];
  }
}

/** Hears how a day of the carnival stands. */
export class HappySevenProxy extends ProxyBase {
  static readonly instance = new HappySevenProxy();

  init() {
    ClientSocket.addRspd(Rspd14323, this, this.onRspd14323);
  }

  ask(day: number) {
    new Rqst14323(day).send();
  }

  /** Claims or buys something of a day. The reply doesn't say how the day stands then. */
  act(request: PacketBase, day: number) {
    request.send();
    this.ask(day);
  }

  onRspd14323(rspd: Rspd14323) {
    HappySevenModel.instance.updateDayInfo(rspd);
    this.sendNotification(EventEnum.HAPPY_SEVEN_INFO);
  }
}
