import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { TipManager } from '../../core/prompts/TipManager';
import { Rqst14700, Rspd14700, Rspd14701, Rspd14702, Rspd14703, Rspd14704 } from '../../protocol/gates';
import { EightModel } from './EightModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    EIGHT_MAP_RATE: [rate: number];
  }
}

const tips = { UPGRADED: 270, STEPPED_UP: 271, FAILED: 272 };

const model = EightModel.instance;

/** Hears the replies of the eight gates. */
export class EightProxy extends ProxyBase {
  static readonly instance = new EightProxy();

  init() {
    ClientSocket.addRspd(Rspd14700, this, this.onRspd14700);
    ClientSocket.addRspd(Rspd14701, this, this.onRspd14701);
    ClientSocket.addRspd(Rspd14702, this, this.onRspd14702);
    ClientSocket.addRspd(Rspd14703, this, this.onRspd14703);
    ClientSocket.addRspd(Rspd14704, this, this.onRspd14704);
  }

  onRspd14700(rspd: Rspd14700) {
    model.store(rspd);
    this.sendNotification(EventEnum.EIGHT_MAP_INFO);
  }

  onRspd14701({ state }: Rspd14701) {
    if (state === 1) SoundManager.playCue('success');
    this._spent(state === 1 ? tips.STEPPED_UP : tips.FAILED);
  }

  onRspd14702() {
    SoundManager.playCue('upgrade');
    this._spent(tips.UPGRADED);
  }

  onRspd14703({ time }: Rspd14703) {
    if (model.info) {
      model.info.time = time;
      model.updateDot();
    }
    this.sendNotification(EventEnum.EIGHT_MAP_INFO);
  }

  onRspd14704({ rate }: Rspd14704) {
    if (model.info) model.info.rate = rate;
    this.sendNotification(EventEnum.EIGHT_MAP_RATE, rate);
  }

  /** Neither reply tells the new state. */
  private _spent(tip: number) {
    TipManager.install.showTip(tip);
    new Rqst14700().send();
  }
}
