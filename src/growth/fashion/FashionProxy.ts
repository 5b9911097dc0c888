/*
 * Writes the server's replies about fashions into the shared FashionModel, then notifies the
 * screens. The model is changed first in each handler, because listeners read it rather than get
 * the data with the event.
 */
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { FashionAction, Rqst11004, Rspd11004, Rspd11005, Rspd11006 } from '../../protocol/fashion';
import { RoleModel } from '../role/RoleModel';
import { FASHION_TYPES, FashionModel } from './FashionModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** The fashions of a type have changed. */
    FASHION_INFO: [type: number];
  }
}

const model = FashionModel.instance;

/** Hears which fashions are activated and worn. */
export class FashionProxy extends ProxyBase {
  static readonly instance = new FashionProxy();

  init() {
    ClientSocket.addRspd(Rspd11004, this, this.onRspd11004);
    ClientSocket.addRspd(Rspd11005, this, this.onRspd11005);
    ClientSocket.addRspd(Rspd11006, this, this.onRspd11006);
  }

  onRspd11004({ natures }: Rspd11004) {
    model.allNatures = natures;
    this.sendNotification(EventEnum.FASHION_NATURE);
  }

  onRspd11005({ type, ids }: Rspd11005) {
    model.updatefashions(ids);
    // Type 3 sets the bit 1 << 2 = 4; a repeated reply changes nothing.
    model.rqststate |= 1 << (type - 1);
    // The tip waits until each type has been told, whatever the order of the replies.
    if (FASHION_TYPES.every((one) => model.knows(one))) RoleModel.instance.updateFashionTip();
    this.sendNotification(EventEnum.FASHION_INFO, type);
    this.sendNotification(EventEnum.FASHION_ACTIVE_DATA);
  }

  onRspd11006({ type, id }: Rspd11006) {
    const fashion = model.fashionDatas.get(id);
    if (!fashion) return;
    // Holds for both actions: what is worn counts as activated too.
    fashion.state = 1;
    if (type === FashionAction.WEAR) {
      model.updateRoleFashions(fashion.type, id);
      this.sendNotification(EventEnum.MY_PLAYER_INIT);
    }
    this.sendNotification(EventEnum.FASHION_NATURE);
    this.sendNotification(EventEnum.FASHION_ACTIVE_DATA);
    // Asks for the totals anew; the reply raises FASHION_NATURE once more with the new numbers.
    new Rqst11004().send();
    this.sendNotification(EventEnum.FASHION_INFO, fashion.type);
    RoleModel.instance.updateFashionTip();
  }
}
