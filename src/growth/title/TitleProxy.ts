/*
 * Writes the title replies into TitleModel and the user data, then raises the events from which
 * TitleModule redraws. init has to run first, since it ties the four replies to their handlers.
 * Each handler changes the data before it notifies, so listeners read the new state.
 */
import { UserModel } from '../../account/player/UserModel';
import { TitleKind } from '../../config/title';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rqst11000, Rspd11000, Rspd11001, Rspd11002, Rspd11003, TitleAction } from '../../protocol/title';
import { RoleModel } from '../role/RoleModel';
import { TitleModel } from './TitleModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** The titles of a kind have changed. */
    TITLE_INFO: [kind: number];
  }
}

const model = TitleModel.instance;

/** Hears which titles are activated and worn, and how far the others are. */
export class TitleProxy extends ProxyBase {
  static readonly instance = new TitleProxy();

  init() {
    ClientSocket.addRspd(Rspd11000, this, this.onRspd11000);
    ClientSocket.addRspd(Rspd11001, this, this.onRspd11001);
    ClientSocket.addRspd(Rspd11002, this, this.onRspd11002);
    ClientSocket.addRspd(Rspd11003, this, this.onRspd11003);
  }

  onRspd11000({ natures }: Rspd11000) {
    model.allNatures = natures;
    this.sendNotification(EventEnum.TITLE_NATURE);
  }

  onRspd11001({ code, lst }: Rspd11001) {
    // Goes through the titles of all kinds, not just of kind code: an earned title missing from
    // lst is switched off.
    model.updateTitles(lst);
    if (code === TitleKind.SPECIAL || code === TitleKind.EVENT) {
      model.initAfter = true;
      RoleModel.instance.updateTitleTip();
    }
    this.sendNotification(EventEnum.TITLE_ACTIVE_DATA);
    this.sendNotification(EventEnum.TITLE_INFO, code);
  }

  onRspd11002({ id, type }: Rspd11002) {
    const title = model.titleDatas.get(id);
    const { userData } = UserModel.instance;
    // A reply for an id that the table lacks, or one that comes before there is user data, is
    // dropped whole.
    if (!title || !userData) return;
    if (type === TitleAction.ACTIVATE) {
      model.updateOneTitles(id);
      // A newly activated title adds attributes, so the totals are asked for again.
      new Rqst11000().send();
      this.sendNotification(EventEnum.TITLE_INFO, title.type);
      RoleModel.instance.updateTitleTip();
    } else {
      userData.title_id = id;
      this.sendNotification(EventEnum.TITLE_WEAR, id);
    }
  }

  onRspd11003({ id, value }: Rspd11003) {
    model.updateConditionData(id, value);
    this.sendNotification(EventEnum.TITLE_ACTIVE_DATA);
  }
}
