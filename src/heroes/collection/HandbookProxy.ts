/*
 * Collects the owned ids that the server sends into the model's set and then announces them.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { Rspd12000 } from '../../protocol/heroes';
import { HandbookModel } from './HandbookModel';

/** Hears which heroes of the collection are activated. */
export class HandbookProxy {
  static readonly instance = new HandbookProxy();

  init() {
    ClientSocket.addRspd(Rspd12000, this, this.onRspd12000);
  }

  onRspd12000({ IdLists }: Rspd12000) {
    // Ids that come again change nothing in a set. It is filled before the event, because
    // listeners read it at once.
    for (const { id } of IdLists) HandbookModel.instance.generals.add(id);
    MessageManager.event(EventEnum.HANDBOOK_INFO);
  }
}
