import { checkDots } from '../../account/player/dotChecks';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { Rspd13400, Rspd13401 } from '../../protocol/stars';
import { StarModel } from './StarModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    STAR_INFO: [reply: Rspd13400];
    START_STRONG: [element: number];
  }
}

const tips = { LIT: 185, BROKEN_THROUGH: 186 };

const model = StarModel.instance;

/** Hears where the star maps stand. */
export class StarProxy extends ProxyBase {
  static readonly instance = new StarProxy();

  init() {
    ClientSocket.addRspd(Rspd13400, this, this.onRspd13400);
    ClientSocket.addRspd(Rspd13401, this, this.onRspd13401);
  }

  onRspd13400(rspd: Rspd13400) {
    model.initStarInfos(rspd.info);
    // Without any state the check would ask again, and for ever.
    if (model.hasData) checkDots(UIEnum.STAR);
    this.sendNotification(EventEnum.STAR_INFO, rspd);
  }

  onRspd13401({ stste, info: [state] }: Rspd13401) {
    TipManager.install.showTip(stste === 1 ? tips.BROKEN_THROUGH : tips.LIT);
    if (!state) return;
    model.updateStarInfos(state);
    checkDots(UIEnum.STAR);
    this.sendNotification(EventEnum.START_STRONG, state.id);
  }
}
