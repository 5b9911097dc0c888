import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Rspd11900, Rspd11901, Rspd11902, Rspd11903 } from '../../protocol/talisman';
import { Dots, LingBaoModel } from './LingBaoModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** The talisman whose figure is to be shown. */
    LINGBAO_AVATOR_UPDATE: [id: number];
    LINGBAO_EXPLAN_CHOICE: [type: number];
  }
}

const model = LingBaoModel.instance;

/** Hears of the talismans. A change that comes before their state is known is left to that state. */
export class LingBaoProxy extends ProxyBase {
  static readonly instance = new LingBaoProxy();

  init() {
    ClientSocket.addRspd(Rspd11900, this, this.onRspd11900);
    ClientSocket.addRspd(Rspd11901, this, this.onRspd11901);
    ClientSocket.addRspd(Rspd11902, this, this.onRspd11902);
    ClientSocket.addRspd(Rspd11903, this, this.onRspd11903);
  }

  onRspd11900(rspd: Rspd11900) {
    model.rspd = rspd;
    this._noteChoice(rspd.id);
    model.updateTip();
    this.sendNotification(EventEnum.LINGBAO_INFO_UPDATE);
    this.sendNotification(EventEnum.LINGBAO_AVATOR_UPDATE, rspd.id);
  }

  onRspd11901({ type, id, list }: Rspd11901) {
    if (!model.isChosen) {
      this._noteChoice(id);
      if (ClientSocket.isAwaited(Rspd11901)) UIManager.show(UIEnum.LINGBAO);
    } else if (model.rspd) {
      assign(model.rspd, { type, id, list });
      this.sendNotification(EventEnum.LINGBAO_INFO_UPDATE);
    } else return;
    this.sendNotification(EventEnum.LINGBAO_AVATOR_UPDATE, id);
    model.updateTip();
  }

  onRspd11902({ lv, star }: Rspd11902) {
    if (!model.rspd) return;
    const isNewStage = model.rspd.plv !== lv;
    assign(model.rspd, { plv: lv, pstar: star });
    this.sendNotification(EventEnum.LINGBAO_UPDATE_UPGRADE);
    model.updateTip(isNewStage ? Dots.BOTH : Dots.GOD_POWER);
  }

  onRspd11903({ lv }: Rspd11903) {
    if (!model.rspd) return;
    model.rspd.lv = lv;
    this.sendNotification(EventEnum.LINGBAO_UPDATE_UPGRADE);
    model.updateTip(Dots.LEVEL);
  }

  private _noteChoice(id: number) {
    const { userData } = UserModel.instance;
    if (userData) userData.lingbao ||= id;
  }
}
