/*
 * Takes in the six wing replies, writes them into `WingsModel` and passes them on as events. Apart
 * from the one for the worn look, the handlers keep one order: store, refresh the tab's dot,
 * notify. Listeners depend on it, since several read the model and not the event's argument. Full
 * states replace what the model holds, while upgrade replies for stars and skill are merged into
 * it.
 */
import { neighbours } from '../../account/player/neighbours';
import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import type { WingsVo } from '../../config/wing';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rspd11300, Rspd11301, Rspd11302, Rspd11303, Rspd11304, Rspd11305 } from '../../protocol/wing';
import { WingsModel } from './WingsModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    WING_MESSAGE: [state: Rspd11300];
    WINGSKILL_MESSAGE: [state: Rspd11302];
    WINGSKILL_UPGRADE: [reply: Rspd11303];
    WING_APPAREL: [reply: Rspd11304];
    /** Both follow every reply, which doesn't say what it answers. */
    WINGRUIHUA_MESSAGE: [state: Rspd11305];
    WINGRUIHUA_UPGRADE: [state: Rspd11305];
    /** A look was selected, to be looked at. */
    WING_CHOOSE: [look: WingsVo];
  }
}

const model = WingsModel.instance;

/** Hears how the wing grows. An upgrade of a state that isn't known yet is passed over. */
export class WingProxy extends ProxyBase {
  static readonly instance = new WingProxy();

  init() {
    ClientSocket.addRspd(Rspd11300, this, this.onRspd11300);
    ClientSocket.addRspd(Rspd11301, this, this.onRspd11301);
    ClientSocket.addRspd(Rspd11302, this, this.onRspd11302);
    ClientSocket.addRspd(Rspd11303, this, this.onRspd11303);
    ClientSocket.addRspd(Rspd11304, this, this.onRspd11304);
    ClientSocket.addRspd(Rspd11305, this, this.onRspd11305);
  }

  onRspd11300(state: Rspd11300) {
    model.wingsInfo = state;
    model.updateTip();
    this.sendNotification(EventEnum.WING_MESSAGE, state);
  }

  onRspd11301({ stage, star, exp }: Rspd11301) {
    if (!model.wingsInfo) return;
    // Merged into the stored state instead of replacing it, so fields that aren't named here, such
    // as `wing_app`, keep their values.
    assign(model.wingsInfo, { wing_stage: stage, wing_star: star, wing_exp: exp });
    model.updateTip();
    this.sendNotification(EventEnum.WING_UPGRADE);
  }

  onRspd11302(state: Rspd11302) {
    model.WingSkillInfo = state;
    model.updateSkillTip();
    this.sendNotification(EventEnum.WINGSKILL_MESSAGE, state);
  }

  onRspd11303(reply: Rspd11303) {
    if (!model.WingSkillInfo) return;
    // The reply's `stage` and `level` go by other names in the stored state, so they are mapped
    // one by one.
    assign(model.WingSkillInfo, { skill_stage: reply.stage, skill_level: reply.level });
    model.updateSkillTip();
    this.sendNotification(EventEnum.WINGSKILL_UPGRADE, reply);
  }

  onRspd11304(reply: Rspd11304) {
    const { userData } = UserModel.instance;
    // The worn look is kept in three places, and each is written only if it exists. The figure has
    // to be written before the event, because the wing page reads it to tell which look is worn.
    // No dot is refreshed, as `updateTip` doesn't depend on the look.
    const figure = neighbours.world?.my;
    if (model.wingsInfo) model.wingsInfo.wing_app = reply.app_id;
    if (userData) userData.wing_stge = reply.app_id;
    if (figure) figure.struck.wing_stage = reply.app_id;
    this.sendNotification(EventEnum.WING_APPAREL, reply);
  }

  onRspd11305(state: Rspd11305) {
    const { ruihua_max_rank, ruihua_max_lv } = model.wingConfigVo;
    // A rank above the configured top is brought down to it, and the level then becomes the top
    // level. With both limits at 10, rank 11 and level 0 turn into rank 10 and level 10, while
    // rank 10 and level 3 pass unchanged. `state` itself is altered, so model and events carry the
    // same capped values.
    if (state.rank > ruihua_max_rank) assign(state, { rank: ruihua_max_rank, lv: ruihua_max_lv });
    model.WingRuihuaInfo = state;
    model.updateRuihuaTip();
    this.sendNotification(EventEnum.WINGRUIHUA_MESSAGE, state);
    this.sendNotification(EventEnum.WINGRUIHUA_UPGRADE, state);
  }
}
