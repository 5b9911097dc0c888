import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { PackAction, PackState, PackType, packTab, Rqst14300, Rspd14300 } from '../../protocol/packs';
import { FirstChargeModel } from './FirstChargeModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    FIRST_RECHARGE: [pack: Rspd14300];
  }
}

const model = FirstChargeModel.instance;

/** Follows the lines of packs: when one is claimed, it asks about the next. */
export class FirstChargeProxy extends ProxyBase {
  static readonly instance = new FirstChargeProxy();

  init() {
    ClientSocket.addRspd(Rspd14300, this, this.onRspd14300);
  }

  /** Asks about the packs that begin a line. */
  askFirst() {
    if (ChannelFlags.isH5WanBa) this.ask(PackType.STARTER);
    this.ask(model.firstPack);
    this.ask(PackType.SUPER);
  }

  ask(type: number) {
    new Rqst14300(type, PackAction.ASK).send();
  }

  claim(type: number) {
    new Rqst14300(type, PackAction.CLAIM).send();
  }

  /** The dot of a pack: it can be claimed. */
  markDue(type: number) {
    const isDue = model.info[type] === PackState.READY;
    UserModel.instance.updateReddotStatus(UIEnum.FIRST_CHARGE, packTab(type), Number(isDue));
  }

  onRspd14300(rspd: Rspd14300) {
    const { type, code } = rspd;
    const wasReady = model.info[type] === PackState.READY;
    model.info[type] = code;
    if (code === PackState.CLAIMED && type === model.firstPack) this.ask(PackType.SECOND);
    if (code === PackState.CLAIMED && type === PackType.SUPER) this.ask(PackType.SUPER_2);
    if (wasReady || code === PackState.READY) this.markDue(type);
    this.sendNotification(EventEnum.FIRST_RECHARGE, rspd);
  }
}
