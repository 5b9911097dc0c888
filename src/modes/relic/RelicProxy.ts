import { assign } from '../../basics/assign';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import {
  Rqst14000,
  Rspd14000,
  Rspd14002,
  Rspd14003,
  Rspd14004,
  Rspd14005,
  Rspd14006,
  type StruckAdventureReward,
} from '../../protocol/relic';
import { RelicModel } from './RelicModel';

const model = RelicModel.instance;

/** Hears the replies of the castle, from its first request on. */
export class RelicProxy extends ProxyBase {
  static readonly instance = new RelicProxy();

  init() {
    ClientSocket.addRspd(Rspd14000, this, this.onRspd14000);
    ClientSocket.addRspd(Rspd14002, this, this.onRspd14002);
    ClientSocket.addRspd(Rspd14003, this, this.onRspd14003);
    ClientSocket.addRspd(Rspd14004, this, this.onRspd14004);
    ClientSocket.addRspd(Rspd14005, this, this.onRspd14005);
    ClientSocket.addRspd(Rspd14006, this, this.onRspd14006);
  }

  ask() {
    new Rqst14000().send();
  }

  onRspd14000(rspd: Rspd14000) {
    model.updateRelicInfo(rspd);
    model.updateStrengthState(rspd.menber_list);
    this.sendNotification(EventEnum.RELIC_INFO);
    model.checkRedDot();
  }

  onRspd14002({ reward, num }: Rspd14002) {
    this._changeBuilding(reward[0], num);
  }

  onRspd14003({ lv, num }: Rspd14003) {
    if (!model.relicInfo) return;
    assign(model.relicInfo, { level: lv, num });
    SoundManager.playCue('success');
    this.sendNotification(EventEnum.RELIC_UPGRADE);
    this.ask();
  }

  onRspd14004({ info, num }: Rspd14004) {
    if (!model.relicInfo) return;
    SoundManager.playCue('upgrade');
    this._changeBuilding(info[0], num);
    this.ask();
  }

  onRspd14005({ menber }: Rspd14005) {
    model.updateStrengthState(menber);
    SoundManager.playCue('upgrade');
    this.sendNotification(EventEnum.RELIC_STRENGTH);
    model.checkRedDot();
  }

  onRspd14006({ info }: Rspd14006) {
    model.updateStrengthState(info);
    this.sendNotification(EventEnum.RELIC_STRENGTH);
  }

  private _changeBuilding(building: StruckAdventureReward | undefined, points: number) {
    if (!model.relicInfo) return;
    model.relicInfo.num = points;
    model.updateBuildInfo(building);
    this.sendNotification(EventEnum.RELIC_PROFIT);
    model.checkRedDot();
  }
}
