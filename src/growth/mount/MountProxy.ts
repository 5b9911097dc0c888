import { neighbours } from '../../account/player/neighbours';
import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import type { MountVo } from '../../config/mount';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { Rspd11500, Rspd11501, Rspd11502, Rspd11503, Rspd11504 } from '../../protocol/mount';
import { MountModel } from './MountModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    MOUNT_MESSAGE: [reply: Rspd11500];
    MOUNT_UPGRADE: [reply: Rspd11501];
    MOUNTSKILL_MESSAGE: [reply: Rspd11502];
    MOUNTSKILL_UPGRADE: [reply: Rspd11503];
    MOUNT_APPAREL: [reply: Rspd11504];
    /** A look was selected, to be looked at. */
    MOUNT_CHOOSE: [look: MountVo];
  }
}

const model = MountModel.instance;

/** Hears how the mount grows. An upgrade of a state that isn't known yet is passed over. */
export class MountProxy extends ProxyBase {
  static readonly instance = new MountProxy();

  init() {
    ClientSocket.addRspd(Rspd11500, this, this.onRspd11500);
    ClientSocket.addRspd(Rspd11501, this, this.onRspd11501);
    ClientSocket.addRspd(Rspd11502, this, this.onRspd11502);
    ClientSocket.addRspd(Rspd11503, this, this.onRspd11503);
    ClientSocket.addRspd(Rspd11504, this, this.onRspd11504);
  }

  onRspd11500(reply: Rspd11500) {
    model.mountInfo = reply;
    model.setAppID(reply.app_id);
    model.updateTip();
    this.sendNotification(EventEnum.MOUNT_MESSAGE, reply);
  }

  onRspd11501(reply: Rspd11501) {
    if (!model.mountInfo) return;
    assign(model.mountInfo, { level: reply.level, exp: reply.exp });
    model.updateTip();
    this.sendNotification(EventEnum.MOUNT_UPGRADE, reply);
  }

  onRspd11502(reply: Rspd11502) {
    model.mountSkillInfo = reply;
    model.updateSkillTip();
    this.sendNotification(EventEnum.MOUNTSKILL_MESSAGE, reply);
  }

  onRspd11503(reply: Rspd11503) {
    if (!model.mountSkillInfo) return;
    assign(model.mountSkillInfo, { level: reply.stage, star: reply.star });
    model.updateSkillTip();
    this.sendNotification(EventEnum.MOUNTSKILL_UPGRADE, reply);
  }

  onRspd11504(reply: Rspd11504) {
    const { userData } = UserModel.instance;
    const figure = neighbours.world?.my;
    model.setAppID(reply.app_id);
    if (userData) userData.mounts_stage = reply.app_id;
    if (figure) figure.struck.month_state = reply.app_id;
    this.sendNotification(EventEnum.MOUNT_APPAREL, reply);
  }
}
