/*
 * Takes in the server's three material messages, writes attempts and levels to the shared
 * `MaterialModel` and only then sends a notification, so a listener reads values that are already
 * new. A reward message updates no attempts itself but leads to a fresh request for the state.
 */
import { BattleModel } from '../../battle/BattleModel';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { TipManager } from '../../core/prompts/TipManager';
import { Attempt, Rqst12101, Rspd12100, Rspd12101, Rspd12102 } from '../../protocol/material';
import { MaterialModel } from './MaterialModel';

const model = MaterialModel.instance;

/** Hears the attempts, cleared levels and rewards of the material copies. */
export class MaterialProxy extends ProxyBase {
  static readonly instance = new MaterialProxy();

  init() {
    ClientSocket.addRspd(Rspd12100, this, this.onRspd12100);
    ClientSocket.addRspd(Rspd12101, this, this.onRspd12101);
    ClientSocket.addRspd(Rspd12102, this, this.onRspd12102);
  }

  askState() {
    new Rqst12101().send();
  }

  onRspd12100({ reward, type }: Rspd12100) {
    if (type === Attempt.SWEEP) TipManager.install.showPrompt(reward);
    else BattleModel.install.reward = reward;
    // The counts aren't adjusted here: `onRspd12101` brings the new attempts and cleared levels
    // once this request is answered.
    this.askState();
  }

  onRspd12101({ list }: Rspd12101) {
    model.updateMaterialInfo(list);
    this.sendNotification(EventEnum.SHOW_MATERIAL_STATE);
  }

  onRspd12102({ times }: Rspd12102) {
    model.updateMaterialTimes(times);
    this.sendNotification(EventEnum.UPDATE_MATERIAL_TIME);
  }
}
