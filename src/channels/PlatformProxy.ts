import { assign } from '../basics/assign';
import { EventEnum } from '../core/EventEnum';
import { GameConfig } from '../core/GameConfig';
import { PlatformEnum } from '../core/host/PlatformEnum';
import { ClientSocket } from '../core/net/ClientSocket';
import { ProxyBase } from '../core/net/ProxyBase';
import { TraceUtils } from '../core/TraceUtils';
import {
  HostRewardAction,
  Rqst14505,
  Rspd14500,
  Rspd14501,
  Rspd14502,
  Rspd14504,
  Rspd14505,
  Rspd14506,
  Rspd14507,
  Rspd14508,
} from '../protocol/channels';
import { PlatformModel } from './PlatformModel';
import { payEnded, payTips } from './talk';

declare module '../core/EventEnum' {
  interface EventArgs {
    COLLOCT_STATE: [reward: Rspd14505];
  }
}

/** Hands the server's orders to the channel's adapter, and keeps the states of the hosts' rewards. */
export class PlatformProxy extends ProxyBase {
  static readonly instance = new PlatformProxy();

  init() {
    ClientSocket.addRspd(Rspd14500, this, this.onRspd14500);
    ClientSocket.addRspd(Rspd14501, this, this.onRspd14501);
    ClientSocket.addRspd(Rspd14502, this, this.onRspd14502);
    ClientSocket.addRspd(Rspd14504, this, this.onRspd14504);
    ClientSocket.addRspd(Rspd14505, this, this.onRspd14505);
    ClientSocket.addRspd(Rspd14506, this, this.onRspd14506);
    ClientSocket.addRspd(Rspd14507, this, this.onRspd14507);
    ClientSocket.addRspd(Rspd14508, this, this.onRspd14508);
  }

  /** Asks about a `HostReward`, or claims it unless that was done. */
  rqst14505(type: number, state: number) {
    if (state === HostRewardAction.CLAIM && PlatformModel.instance.states[type] > 0) return;
    new Rqst14505(type, state).send();
  }

  onRspd14500({ orderId }: Rspd14500) {
    this._goOn({ orderid: orderId });
  }

  onRspd14501({ orderId, sign }: Rspd14501) {
    this._goOn({ orderid: orderId, sign });
  }

  onRspd14502({ state }: Rspd14502) {
    TraceUtils.log(`应用宝14502:code = ${state}`);
    const { ordered } = PlatformEnum;
    if (!state) this._goOn({});
    payEnded(ordered, state ? payTips.FAILED : payTips.PAID);
  }

  onRspd14504({ state }: Rspd14504) {
    this._goOn({ sign: state });
  }

  onRspd14505(rspd: Rspd14505) {
    PlatformModel.instance.states[rspd.type] = rspd.result;
    this.sendNotification(EventEnum.COLLOCT_STATE, rspd);
    TraceUtils.log(`collect state: ${rspd.result}-type: ${rspd.type}`);
  }

  onRspd14506({ orderId, sign }: Rspd14506) {
    this._goOn({ orderid: orderId, sign });
  }

  onRspd14507({ sign }: Rspd14507) {
    PlatformEnum.loginCallback(sign);
  }

  onRspd14508({ orderId, sign, time }: Rspd14508) {
    this._goOn({ orderid: orderId, sign, time });
  }

  /** Adapters read the order among the page's arguments. */
  private _goOn(order: { orderid?: string; sign?: string | number; time?: number }) {
    assign(GameConfig.argsformat, order);
    const { ordered } = PlatformEnum;
    PlatformEnum.ordered = undefined;
    if (ordered) PlatformEnum.payCallBack(ordered);
  }
}
