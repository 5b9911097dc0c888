/*
 * Feeds the mailbox replies into the shared `MailModel` and then announces the change. The model
 * always comes first, because the events carry at most a mail id and listeners read the rest back
 * from the model. `init` has to run before any reply can reach these methods.
 */
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rqst11700, Rspd11700, Rspd11701, Rspd11702, Rspd11703 } from '../../protocol/mail';
import { MailModel } from './MailModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    MAIL_INFO: [mailId: number];
  }
}

const model = MailModel.instance;

/** Hears the mailbox's replies. */
export class MailProxy extends ProxyBase {
  static readonly instance = new MailProxy();

  init() {
    ClientSocket.addRspd(Rspd11700, this, this.onRspd11700);
    ClientSocket.addRspd(Rspd11701, this, this.onRspd11701);
    ClientSocket.addRspd(Rspd11702, this, this.onRspd11702);
    ClientSocket.addRspd(Rspd11703, this, this.onRspd11703);
  }

  onRspd11700({ mailList }: Rspd11700) {
    model.setMailDatas(mailList);
    this._changed();
  }

  onRspd11701(details: Rspd11701) {
    model.addMailInfo(details);
    model.updateTip();
    this.sendNotification(EventEnum.MAIL_INFO, details.mail_id);
  }

  onRspd11702(rspd: Rspd11702) {
    model.updateMail(rspd);
    this._changed();
  }

  /** Which letters count as read is the server's to say: it may have deleted more, or fewer. */
  onRspd11703({ type, state }: Rspd11703) {
    model.updateAllDatas(type, state);
    this._changed();
    // A truthy `state` asks for the whole list again, so the local update only bridges the time
    // until `onRspd11700`.
    if (state) new Rqst11700().send();
  }

  /**
   * The tip is settled before the event, so listeners find the model complete.
   */
  private _changed() {
    model.updateTip();
    this.sendNotification(EventEnum.MAIL_DATA);
  }
}
