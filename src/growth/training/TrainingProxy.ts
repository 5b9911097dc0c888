import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { Rspd10905, Rspd10906, Rspd10907, Rspd10908, Rspd10909, Rspd10911 } from '../../protocol/training';

declare module '../../core/EventEnum' {
  interface EventArgs {
    GENERAL_UPGRADE_UPDATE: [reply: Rspd10905];
    GENERAL_CULTRUE_UPDATE: [reply: Rspd10906];
    GENERAL_STAR_UPDATE: [reply: Rspd10907];
    GENERAL_ATTR_UPDATE: [reply: Rspd10908];
    GENERAL_ATTR_RESET: [reply: Rspd10909];
    GENERAL_GOD_UPDATE: [reply: Rspd10911];
  }
}

/** Passes the replies of training on to the page that is shown. It keeps nothing. */
export class TrainingProxy {
  static readonly instance = new TrainingProxy();

  init() {
    ClientSocket.addRspd(Rspd10905, this, (rspd) =>
      MessageManager.event(EventEnum.GENERAL_UPGRADE_UPDATE, rspd),
    );
    ClientSocket.addRspd(Rspd10906, this, (rspd) =>
      MessageManager.event(EventEnum.GENERAL_CULTRUE_UPDATE, rspd),
    );
    ClientSocket.addRspd(Rspd10907, this, (rspd) =>
      MessageManager.event(EventEnum.GENERAL_STAR_UPDATE, rspd),
    );
    ClientSocket.addRspd(Rspd10908, this, (rspd) =>
      MessageManager.event(EventEnum.GENERAL_ATTR_UPDATE, rspd),
    );
    ClientSocket.addRspd(Rspd10909, this, (rspd) => MessageManager.event(EventEnum.GENERAL_ATTR_RESET, rspd));
    ClientSocket.addRspd(Rspd10911, this, (rspd) => MessageManager.event(EventEnum.GENERAL_GOD_UPDATE, rspd));
  }
}
