import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rspd12203 } from '../../protocol/cards';
import { MoneyTypeEnum } from '../../protocol/things';
import { Rspd12200, Rspd12202, Rspd12204, Rspd12205, Rspd12206 } from '../../protocol/vip';
import { VipModel } from './VipModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    VIP_INFO: [info: Rspd12200];
    UPDATE_VIP_PACKAGE: [state: number];
    PRIVILEGE: [card: Rspd12203];
    UPDATE_VIP_GOLD: [];
    UPDATE_QQ_STAR: [count: number];
  }
}

/** Hears what the server tells of VIP levels, cards and top-ups. */
export class VipProxy extends ProxyBase {
  static readonly instance = new VipProxy();
  /** How many payments may still arrive, and the gold that the player has without them. */
  private _awaited = 0;
  private _gold = 0;

  init() {
    ClientSocket.addRspd(Rspd12200, this, this.onRspd12200);
    ClientSocket.addRspd(Rspd12202, this, this.onRspd12202);
    ClientSocket.addRspd(Rspd12203, this, this.onRspd12203);
    // A free level arrives like any other.
    ClientSocket.addRspd(Rspd12204, this, () => {});
    ClientSocket.addRspd(Rspd12205, this, this.onRspd12205);
    ClientSocket.addRspd(Rspd12206, this, this.onRspd12206);
    MessageManager.on(EventEnum.UPDATE_VIP, VipModel.instance, VipModel.instance.updateFreeVipDot);
    MessageManager.on(EventEnum.PAY_CALLBACK, this, this._await);
    MessageManager.on(EventEnum.UPDATE_MONEY, this, this._watch);
  }

  onRspd12200(rspd: Rspd12200) {
    for (const { id } of rspd.id_list) VipModel.instance.ids.add(id);
    this.sendNotification(EventEnum.VIP_INFO, rspd);
  }

  onRspd12202({ state }: Rspd12202) {
    this.sendNotification(EventEnum.UPDATE_VIP_PACKAGE, state);
  }

  onRspd12203(rspd: Rspd12203) {
    VipModel.instance.updateCardInfo(rspd);
    this.sendNotification(EventEnum.PRIVILEGE, rspd);
  }

  onRspd12205(rspd: Rspd12205) {
    VipModel.instance.updateGoldState(rspd);
    this.sendNotification(EventEnum.UPDATE_VIP_GOLD);
  }

  onRspd12206({ count }: Rspd12206) {
    this.sendNotification(EventEnum.UPDATE_QQ_STAR, count);
  }

  private _await() {
    this._awaited++;
    this._gold = UserModel.instance.userData?.gold ?? 0;
  }

  /** The server may confirm a payment long after the host, and tells nothing but the gold. */
  private _watch(type: number) {
    const gold = UserModel.instance.userData?.gold ?? 0;
    if (type !== MoneyTypeEnum.GOLD || !this._awaited) return;
    const hasCome = gold > this._gold;
    this._gold = gold;
    if (!hasCome) return;
    this._awaited--;
    this.sendNotification(EventEnum.PAID);
  }
}
