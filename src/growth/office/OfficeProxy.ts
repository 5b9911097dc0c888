import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { TipManager } from '../../core/prompts/TipManager';
import { Rspd10600, Rspd10601 } from '../../protocol/office';
import { RoleModel } from '../role/RoleModel';
import { OfficeModel } from './OfficeModel';

const PROMOTED = 54;

const model = OfficeModel.instance;

/** Hears where the player stands in office. */
export class OfficeProxy extends ProxyBase {
  static readonly instance = new OfficeProxy();

  init() {
    ClientSocket.addRspd(Rspd10600, this, this.onRspd10600);
    ClientSocket.addRspd(Rspd10601, this, this.onRspd10601);
  }

  onRspd10600({ type, lv }: Rspd10600) {
    model.hasData = true;
    this._reach(type, lv);
  }

  onRspd10601({ step, lv }: Rspd10601) {
    TipManager.install.showTip(PROMOTED);
    this._reach(step, lv);
  }

  private _reach(rank: number, level: number) {
    model.currentStep = rank;
    model.currentLevel = level;
    RoleModel.instance.updateOfficTip();
    this.sendNotification(EventEnum.OFFICE_INFO);
  }
}
