/*
 * Turns the server's defend replies into a notification: init ties the handlers to the socket, a
 * Rspd12400 is passed on as DEFEND_INFO, and a Rspd12401 makes the proxy ask for the state again
 * without reading that reply.
 */
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rqst12400, Rspd12400, Rspd12401 } from '../../protocol/defend';

declare module '../../core/EventEnum' {
  interface EventArgs {
    DEFEND_INFO: [state: number];
  }
}

/** Hears which pass is next, and asks for that after every fight and sweep. */
export class DefendProxy extends ProxyBase {
  static readonly instance = new DefendProxy();

  init() {
    ClientSocket.addRspd(Rspd12400, this, this.onRspd12400);
    ClientSocket.addRspd(Rspd12401, this, this.askState);
  }

  askState() {
    new Rqst12400().send();
  }

  onRspd12400({ state }: Rspd12400) {
    this.sendNotification(EventEnum.DEFEND_INFO, state);
  }
}
