import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { Rspd13001, Rspd13002 } from '../../protocol/earnings';
import { EarningModel } from './EarningModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    PASS_QUICK_INFO: [fought: number];
  }
}

/** Hears how many instant battles were fought today. The red dot means that the free one is still there. */
export class EarningProxy extends ProxyBase {
  static readonly instance = new EarningProxy();

  init() {
    ClientSocket.addRspd(Rspd13001, this, ({ fast_num }: Rspd13001) => this._count(fast_num));
    ClientSocket.addRspd(Rspd13002, this, ({ num }: Rspd13002) => this._count(num));
  }

  private _count(fought: number) {
    EarningModel.instance.quickTimes = fought;
    UserModel.instance.updateReddotStatus(UIEnum.EARNING, 1, Number(fought < 1));
    this.sendNotification(EventEnum.PASS_QUICK_INFO, fought);
  }
}
