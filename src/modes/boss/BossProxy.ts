import { BattleModel } from '../../battle/BattleModel';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { ActivityModel } from '../../economy/activity/ActivityModel';
import { BossState, Rqst13500, Rspd13500, Rspd13501 } from '../../protocol/boss';
import { BossModel } from './BossModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    BOSS_INFO: [info: Rspd13500];
  }
}

/** Hears how the timed boss stands, and what an attack has brought. */
export class BossProxy extends ProxyBase {
  static readonly instance = new BossProxy();

  init() {
    ClientSocket.addRspd(Rspd13500, this, this.onRspd13500);
    ClientSocket.addRspd(Rspd13501, this, this.onRspd13501);
  }

  askState() {
    new Rqst13500().send();
  }

  onRspd13500(rspd: Rspd13500) {
    const event = BossModel.instance.runningEvent;
    // A boss that won't come again needs no notice.
    if (rspd.state === BossState.OVER && event && !event.hasTip) {
      event.hasTip = true;
      ActivityModel.instance.updateNoticeActivity();
    }
    this.sendNotification(EventEnum.BOSS_INFO, rspd);
  }

  onRspd13501({ reward }: Rspd13501) {
    this.askState();
    BattleModel.install.reward = reward;
    this.sendNotification(EventEnum.BOSS_RESULT);
  }
}
