/*
 * Turns camp messages into model updates and events. The handlers for the camp list and the
 * details store the data first, then work out the dots from it and send their event last, so
 * listeners find the new state in place.
 */
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import {
  Rqst14200,
  Rqst14201,
  Rspd14200,
  Rspd14201,
  Rspd14202,
  Rspd14203,
  Rspd14204,
} from '../../protocol/question';
import { QuestionModel } from './QuestionModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    QUESTION_OPEN: [camp: number];
  }
}

const model = QuestionModel.instance;

/** Hears of the camps. After a gift or a lesson it asks for the camp anew: only the details are ever drawn. */
export class QuestionProxy extends ProxyBase {
  static readonly instance = new QuestionProxy();

  init() {
    ClientSocket.addRspd(Rspd14200, this, this.onRspd14200);
    ClientSocket.addRspd(Rspd14201, this, this.onRspd14201);
    ClientSocket.addRspd(Rspd14202, this, this.onRspd14202);
    // Both replies go straight to `askDetails`, which needs nothing from them but the camp's
    // `type`.
    ClientSocket.addRspd(Rspd14203, this, this.askDetails);
    ClientSocket.addRspd(Rspd14204, this, this.askDetails);
  }

  askDetails({ type }: { type: number }) {
    new Rqst14201(type).send();
  }

  onRspd14200({ list }: Rspd14200) {
    model.updateLockStates(list);
    model.updateCampDots();
    this.sendNotification(EventEnum.QUESTION_INFO);
  }

  onRspd14201(details: Rspd14201) {
    model.buildInfo.set(details.type, details);
    model.updateCampDots();
    this.sendNotification(EventEnum.QUESTION_DETAILS);
  }

  onRspd14202({ type }: Rspd14202) {
    this.sendNotification(EventEnum.QUESTION_OPEN, type);
    // The event alone leaves `lockStates` untouched; the list requested here brings the states
    // that selection and dots rely on.
    new Rqst14200().send();
  }
}
